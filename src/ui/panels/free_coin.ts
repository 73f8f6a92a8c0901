import { Button, delay, ease, forever, Label, Node, Particles, rotateTo, sequence } from '../../engine'
import { Alternator } from '../../lib/widgets'
import { COMMAND, LobbyStatus, PAGE_ID } from '../../model/g_variable'
import type { App } from '../app'
import { clanOf } from '../clan_picture'
import { flyCoins } from '../coin_flight'
import { clock } from '../digits'
import { WORD } from '../style'

/** Seconds for which the time that is left, and the offer of an ad, are shown in turn. */
const TURN = 4
/** Below the button, in one line with the words of its neighbours. */
const WORDS = -67

/** Of the words that call a player to free coins. */
const COLOURS = { elf: 0x9fe4ff, orc: 0xffb08a } as const

/** They rise for ever in a round button, from below its middle. */
export const bubbles = (app: App): Node => {
  const glass = new Node()
  glass.add(new Particles(app.art.particles('bubbles'))).place(0, -34)
  return glass
}

/** Free coins every half hour, and ads for those who can't wait. */
export class FreeCoin_and_AD extends Node {
  readonly button: Button
  private readonly ready: Label
  private readonly faces: Alternator

  constructor(private readonly app: App) {
    super()
    const { art, model, platform } = app
    this.button = this.add(new Button({ normal: art.picture('btn_freecoin') }, () => void this.press()))
    this.add(bubbles(app), 1)
    this.ready = this.add(new Label('FREE COINS', { ...WORD, size: 21, color: 0xffffff, outline: 4 }), 1).place(
      0,
      WORDS,
    )
    const time = clock(app, model.md_FreeCoin.countdown, 20)
    // A web page has no ads.
    const offers = platform.native ? [time, new Label('WATCH AD', { ...WORD, size: 20 })] : [time]
    const faces = offers.map((node) => ({ node, seconds: TURN }))
    this.faces = this.add(new Alternator(faces), 1).place(0, WORDS)
    // The word is as good a place to press.
    this.button.alsoAt(0, WORDS, 112, 26)
    const tilt = (degrees: number) => rotateTo(0.12, degrees).ease(ease.sineInOut)
    this.button.run(forever(sequence(delay(1.6), tilt(-7), tilt(7), tilt(-5), tilt(0))))
    this.update()
  }

  private get due(): boolean {
    return this.app.model.md_FreeCoin.countdown.left <= 0
  }

  override update(): void {
    const { due, ready, faces, button } = this
    ready.color = COLOURS[clanOf(this.app)]
    if (ready.visible === due && faces.visible !== due) return
    ready.visible = due
    faces.visible = !due
    if (due) button.resume()
    else {
      button.pause()
      button.rotation = 0
    }
  }

  private async press(): Promise<void> {
    const { app, button } = this
    if (!this.due) {
      if (app.platform.native) void app.pages.show(PAGE_ID.AD)
      return
    }
    const { model } = app
    button.enabled = false
    const { status } = await model.ask(COMMAND.GETFreeCoin, {})
    // Perhaps only the answer was lost: then the coins are there, and the next ones take their time.
    if (status !== LobbyStatus.Success) await model.getProfile()
    button.enabled = true
    if (this.due) return model.explain(status)
    app.engine.sound.effect('sound/sfx/Coin2.mp3')
    flyCoins(app, button)
  }
}
