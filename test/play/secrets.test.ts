import { expect, test } from 'vitest'
import { Label, type Node } from '../../src/engine'
import { NumberLabel } from '../../src/lib/widgets'
import { MultiplierShow } from '../../src/QVR-APP-00104/multiplier_show'
import type { GameDef } from '../../src/slotgame/definition'
import { CellSymbol } from '../../src/slotgame/reels/cell_symbol'
import { games } from './games'
import { Table } from './play_game'

/** Everything that can be read, but for what symbols are worth, and for a multiplier that is told before. */
function textsIn(node: Node): string[] {
  if (!node.visible || !node.opacity || node instanceof CellSymbol || node instanceof MultiplierShow) return []
  const own = node instanceof Label || node instanceof NumberLabel ? [node.text] : []
  return [...own, ...node.children.flatMap(textsIn)]
}

/** In this free game some cells are wild, and every spin wins. */
const ALWAYS_WINS = 'QVR-APP-00044'

/** What the player reads in the third free spin, step by step, while its reels turn. */
async function read(def: GameDef, seed: number, result?: string): Promise<string[]> {
  const least = def.id === ALWAYS_WINS ? 'win' : 'nothing'
  const table = new Table(def, seed)
  const { controller, scene, panel } = await table.open()
  table.server.test.results.push('feature', least, least, result ?? least)
  controller.press()
  const told: string[] = []
  let [spins, steps, turning] = [0, 0, false]
  await table.until(() => {
    const turned = turning
    turning = controller.state === 'F_SPINSTOPING'
    if (turning && !turned) spins++
    if (spins < 3 && ++steps % 20 === 0) table.press(0)
    if (spins === 3 && turning)
      told.push([panel.win, panel.notice, panel.line?.text, panel.freeSpins?.total, ...textsIn(scene)].join('|'))
    return told.length > 0 && !turning
  }, 300)
  return told
}

test.each(games.map((def) => [def.id, def] as const))(
  '%s: what a free spin wins is unknown until its reels stand',
  async (_, def) => {
    const early: string[] = []
    for (const seed of [3, 5, 7]) {
      const nothing = await read(def, seed)
      for (const result of ['feature', 'win']) {
        const won = await read(def, seed, result)
        const steps = Math.min(nothing.length, won.length)
        expect(steps).toBeGreaterThan(10)
        const at = won.slice(0, steps).findIndex((text, i) => text !== nothing[i])
        if (at >= 0) early.push(`${result}, step ${at} of ${steps}: ${won[at]} in place of ${nothing[at]}`)
      }
    }
    expect(early).toEqual([])
  },
  30_000,
)
