import type { State } from './states'

/** When the free scene comes into sight, and what is seen of the base game then. */
interface Comes {
  state: State
  /** Seconds after the state has begun. */
  after?: number
  /** Seconds in which the last picture of the base game, with all that stands on it, fades over the free scene. */
  dissolve?: number
  /** The symbols of the base game go before it, and come back after the free game. */
  symbolsFade?: true
}

/** How the free game comes into sight. Its reels stand as they stood last, or at the first stops of their own strips. */
export const WAYS_IN = {
  /** The base game dissolves into it. */
  dissolves: { state: 'F_TRANSLATE', dissolve: 0.4 },
  /** The same when F_TRANSLATE is over: what has announced it on the base game dissolves with that. */
  announced: { state: 'F_WAIT_START', dissolve: 0.4 },
  /** A page hides the whole screen first: nobody sees one take the place of the other. */
  covered: { state: 'F_WAIT_START' },
  /** A page begins with the picture of the base game, and leads on from there. */
  continues: { state: 'F_TRANSLATE' },
  /** Doors close over the base game, and open on the free game. */
  doors: { state: 'F_TRANSLATE', after: 0.45, dissolve: 0.4 },
  /** Smoke rises, and hides the change. */
  smoke: { state: 'F_TRANSLATE', after: 0.9, symbolsFade: true },
} as const satisfies Record<string, Comes>

export type WayIn = keyof typeof WAYS_IN

export const comesIn = (way: WayIn): Comes => WAYS_IN[way]
