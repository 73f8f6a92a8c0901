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
    this.add(new WebView(1180, 620, address), 1).place(640, 340)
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
