import { call, fadeTo, Node, Sprite, sequence } from '../engine'
import type { Game } from '../slotgame/game'

/** Its lower left corner: behind the name, as record holders are shown before it, and below the news of the street. */
export const SIGNPOST = [814, 612] as const
const SIGNS = ['logo1', 'logo2', 'logo3', 'logo4']
/** Seconds that each is there, and in which one goes or comes. */
const [STAYS, FADES] = [5, 0.3]

/** The signpost behind the name, which tells of one thing after the other. */
export class Signs extends Node {
  private shown = 0

  constructor(game: Game) {
    super()
    const pictures = SIGNS.map((name) => game.res.picture(name))
    const sign = this.add(new Sprite(pictures[0]))
      .setAnchor(0)
      .place(...SIGNPOST)
    this.every(STAYS, () => {
      this.shown = (this.shown + 1) % SIGNS.length
      const next = pictures[this.shown]!
      sign.run(
        sequence(
          fadeTo(FADES, 0),
          call(() => {
            sign.picture = next
          }),
          fadeTo(FADES, 255),
        ),
      )
    })
  }
}
