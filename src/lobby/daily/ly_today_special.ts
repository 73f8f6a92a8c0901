import { type Bundle, Sprite } from '../../engine'
import { type Opening, Page, type PageModule } from '../../ui/page'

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
    if (!this.closed && this.offer.has('offer')) this.panel.add(new Sprite(this.offer.picture('offer'))).place(640, 360)
  }

  override onEnd(): void {
    this.offer.release()
  }
}

export const page: PageModule = { make: (opening) => new TodaySpecialLayer(opening) }
