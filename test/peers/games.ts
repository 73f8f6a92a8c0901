import type { Message } from './messages'

/** What a pick asks for, as its request numbers it. */
const SPINS = 1
const MULTIPLIER = 2
const CELL = 4
export const COIN = 5

/** Modules without reels are played by picking something. */
export const PICKED: Readonly<Record<string, number>> = { CB: MULTIPLIER, JP: COIN }

type Counter = Message<'BonusTimesCounter'>
type Reading = (counters: readonly Counter[], module: string) => readonly Counter[]

/** Which counters of an interrupted round are read for the free spins that were played, and those that are left. */
const own: Reading = (counters, module) => counters.filter(({ module_id }) => module_id === module)
const first: Reading = (counters) => counters.slice(0, 1)
const second: Reading = (counters) => counters.slice(1, 2)
const all: Reading = (counters) => counters.filter(({ module_id }) => !(module_id in PICKED))
const last: Reading = (counters, module) => all(counters, module).slice(-1)

/** How a game speaks with its server. */
export interface Way {
  /** What is picked before the first free spin. */
  picks?: readonly number[]
  /** Goes with every request for a spin. */
  command?: readonly number[]
  /** Strips are looked for in sets, not beside them. */
  inSets?: true
  counters: Reading
  /**
   * Where an interrupted round tells the last free spin: always at one place, or at that of its module. Without it the
   * entries are searched for the module.
   */
  lastSpin?: number | readonly string[]
}

/** How pages read any round that phones have kept. */
export const KEPT: Way = { counters: all }

export const GAMES: Readonly<Record<string, Way>> = {
  'QVR-APP-00005': { picks: [MULTIPLIER, SPINS], counters: own, lastSpin: 1 },
  'QVR-APP-00007': { counters: all },
  'QVR-APP-00009': { counters: first, lastSpin: 0 },
  'QVR-APP-00013': { counters: own },
  'QVR-APP-00016': { counters: own },
  'QVR-APP-00019': { counters: first, lastSpin: 0 },
  'QVR-APP-00022': { counters: first, lastSpin: 0 },
  'QVR-APP-00025': { counters: first, lastSpin: 0 },
  'QVR-APP-00027': { counters: second },
  'QVR-APP-00029': { counters: all },
  'QVR-APP-00034': { counters: first, lastSpin: 0 },
  'QVR-APP-00035': { counters: first, lastSpin: 0 },
  'QVR-APP-00044': { picks: [CELL, CELL], counters: own, lastSpin: 1 },
  'QVR-APP-00050': { counters: all },
  'QVR-APP-00060': { counters: all },
  'QVR-APP-00061': { counters: first, lastSpin: 0 },
  'QVR-APP-00065': { counters: first, lastSpin: 0 },
  'QVR-APP-00066': { counters: last },
  'QVR-APP-00073': { counters: last },
  'QVR-APP-00078': { counters: own },
  'QVR-APP-00080': { picks: [SPINS], counters: own },
  'QVR-APP-00085': { counters: first, lastSpin: 0 },
  'QVR-APP-00086': { picks: [CELL], counters: own },
  'QVR-APP-00097': { counters: own },
  'QVR-APP-00102': { counters: all, lastSpin: ['FS1', 'FS2'] },
  'QVR-APP-00104': { counters: all },
  // The middle one of three volatilities, which has the second counter.
  'QVR-APP-00105': { command: [8, 2, 16, 1], counters: second, lastSpin: 0 },
  'QVR-APP-00107': { command: [8, 3, 16, 0], inSets: true, counters: own, lastSpin: 0 },
  'QVR-APP-00110': { counters: first, lastSpin: 0 },
  'QVR-APP-00112': { counters: all },
}
