import { animate, delay, fadeTo, hide, NO_PICTURE, Node, Sprite, sequence, show } from '../engine'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { State } from '../slotgame/states'

const APPEARS = 0.3
const GOES = 0.25
/** Seconds until the pattern comes to light below the lifted page, and from there until it is torn out. */
const LIFTS = 0.3
const TORN = 0.7
/** Seconds in which it is drawn. */
const DRAWN = 50 / 30

/** Purl's book of patterns. Its page turns and shows what everything will be knitted into. */
export class PatternBook extends Node implements Receiver {
  private readonly leaf = this.sheet()
  private readonly pattern = this.sheet()
  private readonly page = this.sheet()
  /** It goes over with the first page. */
  private readonly cover = this.sheet()

  constructor(private readonly game: Game) {
    super()
    this.visible = game.orientation === 'landscape'
    this.place(8, 112)
  }

  private sheet(): Sprite {
    return this.add(new Sprite()).setAnchor(0)
  }

  onState(state: State): void {
    if ((state === 'F_TRANSLATE' || state === 'F_SPIN') && this.cover.picture === NO_PICTURE) this.close()
    if (state === 'F_WAIT_START') {
      this.opacity = 0
      this.run(fadeTo(APPEARS, 255))
    }
    if (state === 'F_CHANGESYB_MENUSHOW') this.turn(state)
  }

  /** It lies there closed until the first turn. */
  private close(): void {
    const { res } = this.game
    this.leaf.picture = res.picture('menu_turn_end')
    this.cover.picture = res.picture('menu_bg_png')
  }

  private turn(state: State): void {
    const { game, pattern, page, cover } = this
    const { math, controller, res, sounds } = game
    const clip = (name: string) => animate(res.clip(name).frames, res.clip(name).frameTime)
    const [symbol = 2] = math.changes.values()
    controller.takes('page', LIFTS + DRAWN)
    this.after(LIFTS + DRAWN, () => controller.done(state, 'page'))
    sounds.play('sound_page')
    cover.run(fadeTo(LIFTS / 2, 0))
    page.run(sequence(show(), clip('MenuTurnA'), clip('MenuTurnB'), clip('MenuTurnC'), hide()))
    pattern.opacity = 255
    pattern.run(sequence(delay(LIFTS), show(), clip(`MenuTurnP${symbol - 1}`), fadeTo(GOES, 0), hide()))
    this.after(LIFTS + TORN, () => sounds.play('sound_tear'))
  }
}
