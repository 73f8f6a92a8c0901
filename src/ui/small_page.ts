import { Label, Sprite } from '../engine'
import type { App } from './app'
import { inner, Page } from './page'
import { BODY, TITLE } from './style'
import { TextButton } from './text_button'

export interface Choice {
  word: string
  onPress(): void
}

/** A few words on a small panel, over the page that adds it. */
export class SmallPage extends Page {
  constructor(app: App, title: string, text: string, choices: readonly Choice[]) {
    super(inner(app))
    const { art } = app
    const board = this.panel.add(new Sprite(art.picture('error_bg'))).place(640, 360)
    const { width, height } = board
    board.add(new Label(title, TITLE)).place(width / 2, height - 78)
    board
      .add(new Label(text, { ...BODY, size: 30, lineHeight: 38, wrap: width - 130 }))
      .place(width / 2, height / 2 + 10)
    const look = { normal: art.picture('error_btn_up'), pressed: art.picture('error_btn_down') }
    choices.forEach(({ word, onPress }, i) => {
      board.add(new TextButton(look, word, onPress), 1).place(width / 2 + (i - (choices.length - 1) / 2) * 310, 82)
    })
  }
}
