import { dbgLog } from './dbg_log'

const pad = (value: number): string => String(value).padStart(2, '0')

/** Whole seconds as hours, minutes and seconds; the hours go on beyond a day. */
export function timeFormat(seconds: number): string {
  const t = Math.max(0, Math.floor(seconds) || 0)
  return [Math.floor(t / 3600), Math.floor(t / 60) % 60, t % 60].map(pad).join(':')
}

export function timeFormatNoHour(seconds: number): string {
  const t = Math.max(0, Math.floor(seconds) || 0)
  return [Math.floor(t / 60), t % 60].map(pad).join(':')
}

/** 1 when the server's version is newer, -1 when it is older, 0 when they are equal; nothing for different lengths. */
export function compareVersionNumber(server: string, local: string): number | undefined {
  const theirs = server.split('.')
  const ours = local.split('.')
  if (theirs.length !== ours.length) {
    dbgLog('function compareNumber()  Error!! Length is different.')
    return undefined
  }
  for (const [i, part] of theirs.entries()) {
    const a = Number.parseInt(part, 10)
    const b = Number.parseInt(ours[i]!, 10)
    if (a !== b) return a > b ? 1 : -1
  }
  return 0
}

export const isNewVersionFound = (server: string, local: string): boolean => compareVersionNumber(server, local) === 1

/** Groups the digits before the point by three. What is no number answers not-a-number. */
export function formatNumber(value: number | string, glue = ','): string | number {
  if (value === '' || Number.isNaN(Number(value))) return Number.NaN
  const [whole = '', ...rest] = String(value).split('.')
  const text = [whole.replace(/\B(?=(...)+$)/g, glue), ...rest].join('.')
  return text === '0.00' ? '0' : text
}

/** Amounts are shown as they are: one cent is one coin. */
export const CentFormat = (amount: number): string => String(formatNumber(amount))

/** Fixed decimals, halves away from zero, with marks between groups of three on both sides of the point. */
export function NumberFormat(num: number | string, precision = 0, decimalMark = '.', thousandsMark = ','): string {
  const digits = Math.min(20, Math.max(0, Math.trunc(Number(precision)) || 0))
  const [whole = '', fraction = ''] = Number(num).toFixed(digits).split('.')
  const left = whole.replace(/\B(?=(\d{3})+$)/g, thousandsMark || ',')
  const right = fraction.replace(/(\d{3})(?=\d)/g, `$1${thousandsMark || ','}`)
  return fraction ? `${left}${decimalMark || '.'}${right}` : left
}

const UNITS = ['', 'K', 'M', 'B', 'T']

/** At most four digits and one decimal, cut off, before the letter of the unit. */
export function formatNumberandUnit(value: number, isBlank = false, isDecimalPoint = true, glue = ','): string {
  const v = Number(value)
  const found = UNITS.findIndex((_, i) => v / 1000 ** i <= 9999)
  const i = found < 0 ? UNITS.length - 1 : found
  const unit = 1000 ** i
  const whole = Math.floor(v / unit)
  const tenth = Math.floor(((v - whole * unit) * 10) / unit)
  const decimals = isDecimalPoint && (tenth || i) ? `.${tenth}` : ''
  return `${formatNumber(`${whole}${decimals}`, glue)}${isBlank ? ' ' : ''}${UNITS[i]}`
}

const MONTHS = 'January February March April May June July August September October November December'.split(' ')

/** A date that begins with year and month as "2026 January", or "2026 Jan" for any type but 0. */
export function formatDate(type: number | '', date: string | number): string {
  const text = String(date)
  const month = MONTHS[Number(text.slice(4, 6)) - 1] ?? ''
  return `${text.slice(0, 4)} ${type ? month.slice(0, 3) : month}`
}

/** The name, or as much of its head as fits, with two dots. */
export function formatName(name: string, width: (text: string) => number, limit: number): string {
  if (width(name) <= limit) return name
  let head = name
  while (head && width(head) > limit) head = head.slice(0, -1)
  return `${head}..`
}

export const campName = (campid: number): string => ['Long Ears', 'Buck Teeth'][campid] ?? ''

/** The codes of all letters in a row. */
export const stringToASCII = (text: string): string =>
  Array.from({ length: text.length }, (_, i) => text.charCodeAt(i)).join('')
