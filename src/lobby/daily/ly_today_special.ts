import { type Bundle, ease, fadeTo, Sprite, scaleTo } from '../../engine'
import { type Opening, Page, type PageModule } from '../../ui/page'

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
  }

  private show(): void {
    if (this.closed || !this.offer.has('offer')) return
    const picture = this.panel.add(new Sprite(this.offer.picture('offer'))).place(640, 360)
    const size = Math.min(1, WIDTH / picture.width, HEIGHT / picture.height)
    picture.setScale(size * 0.7).opacity = 0
    picture.run(scaleTo(0.3, size).ease(ease.backOut))
    picture.run(fadeTo(0.2, 255))
    this.addClose(640 + (picture.width * size) / 2 - 26, 360 + (picture.height * size) / 2 - 24)
  }

  override onEnd(): void {
    this.offer.release()
  }
}

export const page: PageModule = { make: (opening) => new TodaySpecialLayer(opening) }
