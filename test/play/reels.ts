import { ReelSymbol } from '../../src/lib/qv_cc_ui'
import type { Game } from '../../src/slotgame/game'
import type { Strips } from '../../src/slotgame/math/game_rules'
import { CellSymbol } from '../../src/slotgame/reels/cell_symbol'
import { Ly_Reels } from '../../src/slotgame/reels/ly_reels'
import type { ReelWindow } from '../../src/slotgame/reels/reel_window'
import type { Table } from './play_game'

/** The reel window of the scene that plays. */
export function windowOf({ scene, controller }: Game): ReelWindow {
  return scene.groups[controller.group].children.find((node) => node instanceof Ly_Reels)!.window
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

/** What the symbols that a player sees are worth in cents, by their places. */
export function amounts(game: Game): Record<string, number> {
  const window = windowOf(game)
  const symbols = window.children.filter((node) => node instanceof CellSymbol && node.y > 0 && node.y < window.height)
  return Object.fromEntries(symbols.map((node) => [`${node.x} ${node.y}`, (node as CellSymbol).amount]))
}

/** Which reels move at the moment. */
export async function moving(table: Table): Promise<number[]> {
  const places = () => {
    const reels = new Map<number, string>()
    for (const { x, y } of windowOf(table.game).children) reels.set(x, `${reels.get(x)} ${y}`)
    return [...reels.entries()].sort(([a], [b]) => a - b).map(([, reel]) => reel)
  }
  const before = places()
  await table.until(() => false, 0.05)
  return places().flatMap((place, reel) => (place === before[reel] ? [] : [reel]))
}

/** The symbols in so many rows when a module's reels rest at these stops. */
export const rows = (strips: Strips, stops: readonly number[], count: number) =>
  strips.map((strip, reel) =>
    Array.from({ length: count }, (_, row) => strip.at((stops[reel]! - 1 + row) % strip.length)),
  )
