import { Label, Shape, WebView } from '../engine'
import { type Opening, Page, type PageModule } from './page'
import { BODY } from './style'

/** A page of the web: the record of a game, or our fans. */
export class WebPage extends Page {
  /** @param address without one the player reads that the record can't be shown */
  constructor(opening: Opening, address?: string) {
    super(opening)
    const { platform } = this.app
    // Seen around the page, and in its place while a dialog hides it.
    const frame = this.panel.add(new Shape()).rect(42, 22, 1196, 636, 0xf0b53a, 1, 12)
    frame.rect(50, 30, 1180, 620, 0x1b0633)
    const show = (page: string) => void this.panel.add(new WebView(1180, 620, page)).place(640, 340)
    if (!address) this.panel.add(new Label('The record of your rounds can’t be shown here.', BODY)).place(640, 340)
    // Servers inside the page have it, but no address where a frame would find it.
    else if (platform.offline) void platform.http(address).then(show)
    else show(address)
    this.addClose(1236, 676)
  }
}

/** The record of the player's rounds in the game that runs. */
export const page: PageModule = { make: (opening) => new WebPage(opening, opening.app.visits.history) }
