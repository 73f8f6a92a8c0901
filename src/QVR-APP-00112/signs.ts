import { Label, Node, Sprite } from '../engine'
import { CentFormat } from '../lib/lib_func'
import { Alternator } from '../lib/widgets'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Group } from '../slotgame/states'

/** The dearest ball, in total bets. */
const DEAREST = 1000
/** On the upper beam of the frame, from the middle of the reels. */
const [NEWS, PRICE] = [-314, 314]
const HEIGHT = 268

/**
 * The signs on the frame: what is new, or that the games are free, and in a lying game what the dearest ball pays for
 * the player's bet. They don't shrink with the reels, so that they can be read on a phone.
 */
export class Signs extends Node implements Receiver {
  private readonly price?: Label

  constructor(
    private readonly game: Game,
    group: Group,
  ) {
    super()
    const upright = game.orientation === 'portrait'
    if (group === 'base') {
      const news = ['banner_01', 'banner_02'].map((picture) => ({
        node: new Sprite(game.res.picture(picture)).setAnchor(0),
        seconds: 3.5,
      }))
      this.put('banner_bg', upright ? 0 : NEWS).add(new Alternator(news, 0.5))
    } else if (upright) this.put('game_type', 0)
    if (upright) return
    const sign = this.put('price_sign', PRICE)
    const style = { font: 'Titan', size: 25, color: 0xffe45c, outline: 4, outlineColor: 0x4a0a10 }
    this.price = sign.add(new Label('', style)).place(sign.width * 0.7, sign.height / 2)
    this.onNumbers()
  }

  private put(picture: string, x: number): Sprite {
    const { grid, scale, res } = this.game
    const sign = this.add(new Sprite(res.picture(picture)))
    return sign.place(grid.centre.x + x * scale, grid.centre.y + HEIGHT * scale)
  }

  onNumbers(): void {
    if (!this.price) return
    this.price.text = CentFormat(this.game.bets.cents * DEAREST)
    this.price.fit(130)
  }
}
