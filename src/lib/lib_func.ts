import { dbgLog } from './dbg_log'

const pad = (value: number): string => String(value).padStart(2, '0')

/** Whole seconds from nothing on; what is no time counts as nothing. */
const seconds = (time: number): number => (time > 0 && time < Infinity ? Math.floor(time) : 0)

/** Whole seconds as hours, minutes and seconds; the hours go on beyond a day. */
export function timeFormat(time: number): string {
  const t = seconds(time)
  return [Math.floor(t / 3600), Math.floor(t / 60) % 60, t % 60].map(pad).join(':')
}

export function timeFormatNoHour(time: number): string {
  const t = seconds(time)
  return [Math.floor(t / 60), t % 60].map(pad).join(':')
}

/** 1 when the server's version is newer, -1 when it is older, 0 when they are equal; nothing for different lengths. */
export function compareVersionNumber(server: string | number, local: string | number): number | undefined {
  const theirs = String(server).split('.')
  const ours = String(local).split('.')
  if (theirs.length !== ours.length) {
    dbgLog('function compareNumber()  Error!! Length is different.')
    return undefined
  }
  const numbers = theirs.map((part, i) => [Number.parseInt(part, 10), Number.parseInt(ours[i]!, 10)] as const)
  const [a, b] = numbers.find(([their, our]) => their !== our) ?? [0, 0]
  const result = a > b ? 1 : a === b ? 0 : -1
  dbgLog(`function compareNumber()  , result = ${result}`)
  return result
}

export function isNewVersionFound(server: string | number, local: string | number): boolean {
  dbgLog('function isNewVersionFound() ')
  return compareVersionNumber(server, local) === 1
}

/** The digits before the point in groups of three, and what stands behind it. What is no number answers not-a-number. */
export function formatNumberWithoutDecimalPoint(value: number | string, glue = ','): string[] | number {
  const text = String(value).trim()
  if (text === '' || Number.isNaN(Number(text))) return Number.NaN
  const [whole = '', ...rest] = text.split('.')
  return [whole.replace(/\B(?=(\d{3})+$)/g, glue), ...rest]
}

/** Groups the digits before the point by three. What is no number answers not-a-number. */
export function formatNumber(value: number | string, glue = ','): string | number {
  const parts = formatNumberWithoutDecimalPoint(value, glue)
  if (typeof parts === 'number') return parts
  const text = parts.join('.')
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

/**
 * An amount in money, with the marks that a hosting page asks for.
 *
 * @param flags two characters: "1" first leaves out the decimals, "1" second swaps point and comma
 */
export function DollarFormat(amount: number | string, flags = '00'): string {
  const [decimal, thousands] = flags[1] === '1' ? [',', '.'] : ['.', ',']
  return NumberFormat(amount, flags[0] === '1' ? 0 : 2, decimal, thousands)
}

/** The letter for a power of ten. */
export const func_UnitString = (power: number): string => ({ 3: 'K', 6: 'M', 9: 'B', 12: 'T' })[power] ?? ''

/** So many powers of ten in a value, cut off. */
export const func_IntNum = (value: number, power: number): number => Math.floor(value / 10 ** power)

/** The first decimal of what remains, as a tenth, cut off. */
export const func_DotNum = (value: number, whole: number, power: number): number =>
  Math.floor(((value - whole * 10 ** power) * 10) / 10 ** power) / 10

/** At most four digits and one decimal, cut off, before the letter of the unit. */
export function formatNumberandUnit(value: number, isBlank = false, isDecimalPoint = true, glue = ','): string {
  const v = Number(value)
  if (!Number.isFinite(v)) return String(v)
  if (v < 0) return `-${formatNumberandUnit(-v, isBlank, isDecimalPoint, glue)}`
  const power = [0, 3, 6, 9].find((one) => v / 10 ** one <= 9999) ?? 12
  const whole = func_IntNum(v, power)
  const tenth = func_DotNum(v, whole, power)
  const text = isDecimalPoint && (tenth || power) ? (whole + tenth).toFixed(1) : String(whole)
  return `${formatNumber(text, glue)}${isBlank ? ' ' : ''}${func_UnitString(power)}`
}

/** A player's coins wherever they stand: to the last one, for it is by the last ones that they move. */
export const formatBalance = (coins: number): string => String(formatNumber(coins))

/** A record of a game, the same on its house, in the game and on every board; no text while there is none. */
export function formatRecord(amount: number, isMultiplier: boolean): string {
  if (!(amount > 0)) return ''
  return isMultiplier ? `${amount}x` : formatNumberandUnit(amount, false, false)
}

export const MONTHS = 'January February March April May June July August September October November December'.split(' ')

/** A date that begins with year and month as "2026 January", or "2026 Jan" for any type but 0. */
export function formatDate(type: number | '', date: string | number): string {
  const text = String(date)
  const month = MONTHS[Number(text.slice(4, 6)) - 1] ?? ''
  return `${text.slice(0, 4)} ${type ? month.slice(0, 3) : month}`
}

/** The name, or as much of its head as fits, with two dots. */
export function formatName(name: string, width: (text: string) => number, limit: number): string {
  if (width(name) <= limit) return name
  // By whole characters: half of a pictogram would be drawn as a box.
  const letters = [...name]
  while (letters.length && width(letters.join('')) > limit) letters.pop()
  return `${letters.join('')}..`
}

export const campName = (campid: number): string => ['Long Ears', 'Buck Teeth'][campid] ?? ''

/** The codes of all letters in a row. */
export const stringToASCII = (text: string): string =>
  Array.from({ length: text.length }, (_, i) => text.charCodeAt(i)).join('')
