import { type Bundle, delay, ease, fadeTo, Label, Sprite, scaleTo, sequence } from '../engine'
import { type Opening, Page, type PageModule } from '../ui/page'
import { BUTTON } from '../ui/style'

/** As much of the screen as an offer may take. */
const [WIDTH, HEIGHT] = [1200, 640]

/** One of today's offers, a picture from the server's address. A touch anywhere closes it. */
export class TodaySpecialLayer extends Page<object, { address?: string }> {
  private readonly offer: Bundle

  constructor(opening: Opening<object, { address?: string }>) {
    super(opening)
    const { app, custom } = opening
    this.touch = { anywhere: true, end: () => this.close() }
    this.offer = app.engine.pictures.bundle(custom.address ? { offer: custom.address } : {})
    void this.offer.load().then(() => this.show())
    const hint = this.add(new Label('Tap to go on', { ...BUTTON, size: 24 }), 1).place(640, 88)
    hint.opacity = 0
    hint.run(sequence(delay(1), fadeTo(0.4, 255)))
  }

  private show(): void {
    if (this.ended || !this.offer.has('offer')) return
    const picture = this.panel.add(new Sprite(this.offer.picture('offer'))).place(640, 384)
    const size = Math.min(1, WIDTH / picture.width, HEIGHT / picture.height)
    picture.setScale(size * 0.7).opacity = 0
    picture.run(scaleTo(0.3, size).ease(ease.backOut))
    picture.run(fadeTo(0.2, 255))
  }

  override onEnd(): void {
    this.offer.release()
  }
}

export const page: PageModule = { make: (opening) => new TodaySpecialLayer(opening) }
