import { animate, fadeTo, forever, Node, Sprite } from '../engine'
import type { Receiver } from '../slotgame/definition'
import { cameFrom } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { Group, State } from '../slotgame/states'
import type { WinData } from '../slotgame/win_data'
import { wildReels } from './wild_reels'

const WILD = 0
/** Seconds in which a volcano grows. */
const GROWS = 46 / 30
/** Seconds between the last reel's rest, or its eruption, and the wins. */
const PAUSE = 0.1
/** Until then the symbols can be seen below what grows over them. */
const GROWING: readonly State[] = ['SPINSTOPING', 'F_SPINSTOPING']

/** When the reels of a scene turn, their wins are shown, and are over. */
const STATES: Record<Group, Record<'spin' | 'wins' | 'over', State>> = {
  base: { spin: 'SPINSTOPING', wins: 'SHOWWIN', over: 'IDLE' },
  free: { spin: 'F_SPIN', wins: 'F_SHOWWIN', over: 'F_WAIT' },
}

/** The reels of a result that turn wild as a whole. */
export function expandingReels({ stages }: WinData, { grid }: Game): readonly number[] {
  const { window, entries } = stages[0]!
  const reels = Array.from({ length: grid.cols }, (_, reel) => grid.cellsOf(reel).map((cell) => window[cell]!))
  const won = entries.flatMap(({ cells }) => cells.map((cell) => grid.reelOf(cell)))
  return wildReels(reels, WILD, won)
}

const isExpanding = (reel: number, game: Game): boolean =>
  game.math.current !== undefined && expandingReels(game.math.current, game).includes(reel)

/** The wins wait until a reel has turned wild. */
export const expansionTime = (reel: number, game: Game): number => PAUSE + (isExpanding(reel, game) ? GROWS : 0)

export function expandedCells(result: WinData, game: Game): readonly number[] {
  if (GROWING.includes(game.controller.state)) return []
  return expandingReels(result, game).flatMap((reel) => game.grid.cellsOf(reel))
}

/** A wild grows over its whole reel as that comes to rest, and stands there until the reels turn again. */
export class Cpn_ExpaningAnm extends Node implements Receiver {
  private readonly reels: readonly Sprite[]

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    const { cols, rows } = game.grid
    this.reels = Array.from({ length: cols }, (_, reel) => {
      const { x } = game.grid.centreOf(reel * rows)
      const sprite = this.add(new Sprite()).place(x, game.grid.centre.y)
      sprite.setScale(game.scale).opacity = 0
      return sprite
    })
  }

  onReelRest(reel: number): void {
    const { game, group } = this
    if (game.controller.group !== group || !isExpanding(reel, game)) return
    const sprite = this.reels[reel]!
    const { frames, frameTime } = game.res.clip('WILDEXPAND')
    sprite.stopActions()
    sprite.opacity = 255
    sprite.run(animate(frames, frameTime))
    game.sounds.play(`sound_ex${reel + 1}`)
  }

  onState(state: State): void {
    const { group, game } = this
    // Who comes back on the way into the free game finds them grown.
    if (group === 'base' && state === 'F_TRANSLATE' && cameFrom('SHOWJP')(game)) this.stand()
    if (game.controller.group !== group) return
    const { spin, wins, over } = STATES[group]
    if (state === spin) this.close()
    else if (state === wins) this.stand(true)
    else if (state === over) this.stand()
  }

  private close(): void {
    for (const sprite of this.reels) {
      sprite.stopActions()
      sprite.run(fadeTo(0.15, 0))
    }
  }

  /** While wins are shown, those erupt that a line may reach. */
  private stand(wins = false): void {
    const { math, res } = this.game
    const { frames, frameTime } = res.clip('WILD')
    const result = math.result(this.group)
    const longest = Math.max(0, ...(result?.stages[0]?.entries ?? []).map(({ cells }) => cells.length))
    for (const reel of result ? expandingReels(result, this.game) : []) {
      const sprite = this.reels[reel]!
      sprite.stopActions()
      sprite.opacity = 255
      if (frames[0]) sprite.picture = frames[0]
      if (wins && reel < longest && frames.length) sprite.run(forever(animate(frames, frameTime)))
    }
  }
}
