/** Times are seconds since 1970; days, weeks and months begin at midnight, universal time. */
export const DAY = 86_400
const WEEK = 7 * DAY

/** Days since 1970. */
export const dayOf = (seconds: number): number => Math.floor(seconds / DAY)

/** The clans' week runs from Monday to Sunday. */
export const weekOf = (seconds: number): number => Math.floor((seconds + 3 * DAY) / WEEK)

/** The first moment after a week. */
export const endOfWeek = (week: number): number => (week + 1) * WEEK - 3 * DAY

/** A day as "yyyymmdd". */
export const dateOf = (seconds: number): string =>
  new Date(seconds * 1000).toISOString().slice(0, 10).replaceAll('-', '')

/** The month so many months ago, as "yyyymm". */
export function monthOf(now: number, back = 0): string {
  const date = new Date(now * 1000)
  return dateOf(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() - back) / 1000).slice(0, 6)
}
