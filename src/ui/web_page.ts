import { Shape, WebView } from '../engine'
import type { App } from './app'
import { inner, Page } from './page'

/** A page of the web: the record of a game, or our fans. */
export class WebPage extends Page {
  constructor(app: App, address: string) {
    super(inner(app, 80))
    // Seen around the page, and in its place while a dialog hides it.
    const frame = this.panel.add(new Shape()).rect(42, 22, 1196, 636, 0xf0b53a, 1, 12)
    frame.rect(50, 30, 1180, 620, 0x1b0633)
    const show = (page: string) => void this.panel.add(new WebView(1180, 620, page)).place(640, 340)
    // Servers inside the page have it, but no address where a frame would find it.
    if (app.platform.offline) void app.platform.http(address).then(show)
    else show(address)
    this.addClose(1236, 676)
  }
}
