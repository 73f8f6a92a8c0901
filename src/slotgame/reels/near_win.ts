import type { NearWin } from '../definition'
import type { Game } from '../game'
import type { WinData } from '../win_data'

/** What the reels do to announce a feature: the landing sound of each reel (-1: the plain one), and slow stops. */
export interface Cues {
  sounds: number[]
  slow: boolean[]
}

/** How the reels announce what a result may become. Once the cap is reached there is nothing to announce. */
export function cuesOf(game: Game, result: WinData): Cues {
  const { def, math } = game
  const grid = game.gridOf(result.module)
  const all = [...Array(grid.cols).keys()]
  const cues: Cues = { sounds: all.map(() => -1), slow: all.map(() => false) }
  if (math.freeSpins.total >= def.cap) return cues
  const window = result.stages[0]?.window ?? []
  const covered = def.steps.covers?.(result, game) ?? []
  const sound = (reel: number, number: number) => {
    cues.sounds[reel] = Math.max(cues.sounds[reel]!, number)
  }

  const announce = ({ role, need, inSequence, reels, firstSound = 1, sounds }: NearWin) => {
    const counts = (reel: number) =>
      (!reels || reels.includes(reel)) && grid.cellsOf(reel).some((cell) => !covered.includes(cell))
    const on = (reel: number, kind = role) =>
      counts(reel) ? grid.cellsOf(reel).filter((cell) => def.symbols[window[cell]!]?.role === kind).length : 0
    if (inSequence) {
      const gap = all.findIndex((reel) => !on(reel))
      for (const reel of all.slice(0, gap < 0 ? undefined : gap)) sound(reel, reel)
      if ((gap < 0 || gap >= need - 1) && counts(need - 1)) cues.slow[need - 1] = true
      return
    }
    // Reels that stand count before those that turn again.
    const turns = (reel: number) => math.turning?.includes(reel) === true
    const order = [...all.filter((reel) => !turns(reel)), ...all.filter(turns)]
    let seen = 0
    for (const [i, reel] of order.entries()) {
      if (reel > 0 && seen >= need - 1 && counts(reel)) cues.slow[reel] = true
      seen += on(reel)
      const possible = seen + order.slice(i + 1).filter(counts).length
      // Whichever kind lands, it is heard how many there are of the one that has most.
      const lands = def.nearWin.some((other) => !other.inSequence && on(reel, other.role))
      if (seen && lands && possible >= need) sound(reel, sounds?.(game)[seen - 1] ?? seen - 1 + firstSound)
    }
  }
  for (const rule of def.nearWin) announce(rule)
  return cues
}
