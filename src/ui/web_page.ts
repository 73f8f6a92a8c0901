import { Button, Node, Shape, WebView } from '../engine'
import type { App } from './app'

/** A page of the web over everything else: the record of a game, or our fans. */
export class WebPage extends Node {
  constructor(app: App, address: string) {
    super()
    const { art } = app
    this.setSize(1280, 720)
    this.touch = { anywhere: true }
    this.onKey = (code, down) => {
      if (code === 'Escape' && down) this.close()
      return true
    }
    this.add(new Shape()).rect(-2000, -2000, 5280, 4720, 0x05010c, 0.8)
    const show = (page: string) => void this.add(new WebView(1180, 620, page), 1).place(640, 340)
    // Servers inside the page have it, but no address where a frame would find it.
    if (app.platform.offline) void app.platform.http(address).then(show)
    else show(address)
    const look = { normal: art.picture('page_close_up'), pressed: art.picture('page_close_down') }
    const press = () => {
      app.click(false)
      this.close()
    }
    this.add(new Button(look, press), 2).place(1236, 676)
  }

  close(): void {
    this.remove()
  }
}
