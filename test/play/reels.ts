import type { ClipNode } from '../../src/engine'
import { ReelSymbol } from '../../src/lib/qv_cc_ui'
import type { Game } from '../../src/slotgame/game'
import { Ly_Reels } from '../../src/slotgame/reels/ly_reels'

/** The reel window of the scene that plays. */
function windowOf({ scene, controller }: Game): ClipNode {
  const layer = scene.groups[controller.group].children.find((node) => node instanceof Ly_Reels)!
  return layer.children[0] as ClipNode
}

/** The symbols that a player sees, reel by reel from the top: whatever lies within the window. */
export function seen(game: Game): (number | undefined)[][] {
  const window = windowOf(game)
  const reels = new Map<number, ReelSymbol[]>()
  for (const node of window.children)
    if (node instanceof ReelSymbol && node.y > 0 && node.y < window.height)
      reels.set(node.x, [...(reels.get(node.x) ?? []), node])
  return [...reels.entries()]
    .sort(([a], [b]) => a - b)
    .map(([, column]) => column.sort((a, b) => b.y - a.y).map(({ id }) => id))
}

/** Which reels move within a moment. */
export async function moving(game: Game, pass: (seconds: number) => Promise<unknown>): Promise<number[]> {
  const places = () => {
    const columns = new Map<number, string>()
    for (const { x, y } of windowOf(game).children) columns.set(x, `${columns.get(x)} ${y}`)
    return [...columns.entries()].sort(([a], [b]) => a - b).map(([, column]) => column)
  }
  const before = places()
  await pass(0.05)
  return places().flatMap((column, reel) => (column === before[reel] ? [] : [reel]))
}
