import {
  animate,
  delay,
  fadeTo,
  forever,
  moveTo,
  Node,
  Shape,
  Sprite,
  scaleTo,
  sequence,
  show,
  together,
} from '../engine'
import type { Receiver } from '../slotgame/definition'
import { guards } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { darken } from '../slotgame/stage/ly_theme'
import type { State } from '../slotgame/states'
import { type WinData, winMapOf } from '../slotgame/win_data'

/** How far above the reels the goat jumps off, and its seconds in the air. */
const [HEIGHT, FALL] = [1220, 0.396]
/** Seconds until it stands still, and in which the reels go dark for it, and bright again. */
const [DROP, DIMS] = [1, 0.15]
/** The upper of its three parts on a reel. */
const PARTS = 13
/** Where the letter is on its shirt, from the middle of the reel. */
const CHEST = -34

/** The reels that the server has made wild from top to bottom. */
export function wildReels({ fields }: WinData, { grid: { cols, rows } }: Game): readonly number[] {
  return Array.from({ length: cols }, (_, reel) => reel).filter((reel) => fields.wildCells?.includes(reel * rows))
}

export const wildCells = (result: WinData, game: Game): readonly number[] =>
  wildReels(result, game).flatMap((reel) => game.grid.cellsOf(reel))

/** The parts of the goat stand on the reel behind it, and go out with the next spin. */
export function withGoats(result: WinData, game: Game): WinData {
  const cells = wildCells(result, game)
  if (!cells.length) return result
  const stages = result.stages.map((stage) => {
    const window = stage.window.map((id, cell) => (cells.includes(cell) ? PARTS + (cell % game.grid.rows) : id))
    return { ...stage, window, winMap: winMapOf(window, stage.entries) }
  })
  return { ...result, stages }
}

/** The reels go on turning below the goats until they stand. */
export const dropTime = (result: WinData, game: Game): number => (wildReels(result, game).length ? DROP : 0)

/** A goat that is as high as a reel. */
class SlideWildFs extends Node {
  private readonly goat = this.add(new Sprite())
  private readonly letter: Sprite

  constructor(
    private readonly game: Game,
    reel: number,
  ) {
    super()
    this.letter = this.add(new Sprite(game.res.picture(`letter_${reel}`)), 1).place(0, CHEST)
    this.letter.visible = false
  }

  dropAnimation(): void {
    const { frames, frameTime } = this.game.res.clip('Wild_drop')
    this.goat.place(0, HEIGHT)
    this.goat.run(together(moveTo(FALL, 0, 0), animate(frames, frameTime)))
    this.letter.setScale(2)
    this.letter.opacity = 0
    this.letter.run(sequence(delay(1.5 * FALL), show(), together(scaleTo(0.2, 1), fadeTo(0.1, 255))))
  }

  playAnimationForever(): void {
    const { frames, frameTime } = this.game.res.clip('Wild_1x3')
    this.goat.stopActions()
    this.goat.place(0, 0)
    this.goat.run(forever(animate(frames, frameTime)))
  }
}

/** Goats jump on whole reels while these turn, and cheer when something wins. */
export class WildReels extends Node implements Receiver {
  private readonly mask = this.add(new Shape())
  private goats: readonly SlideWildFs[] = []

  constructor(private readonly game: Game) {
    super()
    this.mask.opacity = 0
  }

  onState(state: State): void {
    if (state === 'F_SPINSTOPING') this.drop()
    else if ((state === 'F_SHOWWIN' || state === 'F_RETRIGGER') && guards.lineWin(this.game))
      for (const goat of this.goats) goat.playAnimationForever()
    // Until then the pitch of the next match, or of the total, covers them.
    else if (state === 'F_SPIN' || state === 'ENDGAME') this.clear()
  }

  private clear(): void {
    for (const goat of this.goats) goat.remove()
    this.goats = []
  }

  private drop(): void {
    const { game, mask } = this
    const { current } = game.math
    const reels = current ? wildReels(current, game) : []
    if (!reels.length) return
    darken(mask, game)
    mask.stopActions()
    mask.run(sequence(fadeTo(DIMS, 255), delay(DROP - 2 * DIMS), fadeTo(DIMS, 0)))
    game.sounds.play('sound_wild')
    this.goats = reels.map((reel) => {
      const goat = this.add(new SlideWildFs(game, reel), 1).place(game.grid.cellCentre(reel, 0).x, game.grid.centre.y)
      goat.dropAnimation()
      return goat
    })
  }
}
