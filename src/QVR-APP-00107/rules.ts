import type { GameRules, Spin } from '../slotgame/math/game_rules'
import { alongPath, worth } from '../slotgame/math/kinds'
import { pathWins } from '../slotgame/math/pays'
import { strips } from '../slotgame/math/spread'

const [NIGHT, BAT, APPLE, LARGE_APPLE, PUMPKIN] = [0, 1, 2, 3, 4]

/** A strip with one bat among so many symbols. */
const oneBat = (length: number) => [BAT, ...Array<number>(length - 1).fill(NIGHT)]
const RESPINS = [30, 18]

/** What three and four bats bring on average, free games included, in bet steps. */
const BATS = [1550, 4700]
/** The part of the price of a respin that comes back. */
const FAIR = 0.95

const isOpen = (column: readonly number[]) => !column.includes(BAT)

/** Bats may come to the open reels; what is joined on the others pays once more. */
function priceOf(spin: Spin, reels: readonly number[]): number {
  const window = spin.window.map((column, reel) => (reels.includes(reel) ? column.map(() => NIGHT) : column))
  const again = pathWins(rules, { ...spin, window }, () => 0).reduce((sum, { credit }) => sum + credit, 0)
  const chance = 3 / RESPINS[spin.fields.respinReels![reels[0]!]!]!
  const won = 2 * chance * (1 - chance) * BATS[0]! + chance ** 2 * BATS[1]!
  return Math.ceil((again / spin.stake.bet + won) / FAIR)
}

/** Half of the base spins are played on reels with fewer, but larger apples. */
const SETS = [
  strips({ [NIGHT]: 30, [BAT]: 2, [APPLE]: [17, 17, 16, 16], [LARGE_APPLE]: [0, 1, 0, 1], [PUMPKIN]: [0, 0, 1, 0] }),
  strips({ [NIGHT]: 31, [BAT]: 2, [APPLE]: [13, 13, 12, 12], [LARGE_APPLE]: [1, 1, 2, 1], [PUMPKIN]: [0, 0, 0, 1] }),
]

export const rules: GameRules = {
  ...alongPath(4, 3),
  id: 'QVR-APP-00107',
  path: {
    [APPLE]: worth(0, 40000, 28000, 19000, 10000, 2000, 1000),
    [LARGE_APPLE]: worth(0, 0, 0, 0, 3000, 3000, 2600, 900, 400, 90, 10),
  },
  paysAllValues: PUMPKIN,
  scatters: [
    {
      symbol: BAT,
      pays: [0, 0, 2, 5],
      spins: [0, 0, 12, 25],
      opens: ({ module, window }) => (module !== 'BS' ? module : window.some(isOpen) ? 'FS' : 'FS1'),
    },
  ],
  strips: {
    BS: SETS[0]!,
    FS: strips({ [NIGHT]: 20, [BAT]: 1, [APPLE]: [25, 25, 24, 24], [LARGE_APPLE]: 1, [PUMPKIN]: [0, 1, 1, 1] }),
    FS1: strips({ [NIGHT]: 18, [BAT]: 1, [APPLE]: 24, [LARGE_APPLE]: 2, [PUMPKIN]: [0, 1, 1, 1] }),
  },
  sets: { BS: SETS },
  drawSet: (random) => Math.floor(random() * 2),
  respins: {
    strips: RESPINS.map((length) => [oneBat(length), oneBat(length)]),
    open: ({ window }) => {
      const reels = [...window.keys()].filter((reel) => isOpen(window[reel]!))
      return reels.length === 2 ? reels : undefined
    },
    price: priceOf,
  },
}
