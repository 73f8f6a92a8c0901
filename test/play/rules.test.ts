import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00022'
import { rules } from '../../src/QVR-APP-00022/rules'
import { singleCells, wholeReels } from '../../src/slotgame/math/cells'
import type { GameRules } from '../../src/slotgame/math/game_rules'
import { playGame } from './play_game'

const always = (value: number) => [{ value, weight: 1 }]
const MIDDLE = [1, 2, 3]

/** Rules that no open game has yet, on the reels of one that has few. */
test.each<[name: string, own: Partial<GameRules>]>([
  ['ways that tell their number', { lines: undefined }],
  [
    'a wild reel and two wild cells with a multiplier',
    {
      modules: {
        FS: {
          puts: [
            { symbol: 0, places: wholeReels(MIDDLE, 3), count: always(1) },
            { symbol: 0, places: singleCells(MIDDLE, 3), count: always(2) },
          ],
          multiplier: { values: always(3), ofWilds: true },
        },
      },
    },
  ],
  ['pays of cells and stacks', { cellPays: { 0: 3 }, stackPays: { 0: [5, 10, 20, 30, 40] } }],
])('%s: nothing hangs, no coin is lost', async (_name, own) => {
  // Two scatters will do, so that there are many free games.
  const scatters = [{ symbol: 1, pays: [0, 1], spins: [0, 3] }]
  const report = await playGame(game, 250, 5, { rules: [{ ...rules, scatters, cap: 30, ...own }] })
  expect(report).toMatchObject({ hung: 0, lostCents: 0, alarms: 0 })
  expect(report.features).toBeGreaterThan(5)
})
