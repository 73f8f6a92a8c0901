import {
  type Bundle,
  type Engine,
  ease,
  fadeTo,
  forever,
  Label,
  Node,
  rotateTo,
  Shape,
  Sprite,
  scaleTo,
  sequence,
} from '../engine'
import { ORDER } from './order'
import { fitOver } from './over_upright'
import { BODY, SMALL, TITLE } from './style'
import { TextButton } from './text_button'

export interface Notice {
  title: string
  text: string
  /** A number for the support, or what went wrong in words. */
  code?: number | string
  /** Without a button the dialog waits for whoever opened it. */
  button?: string
  onPress?: () => void
  /** Its button makes no sound. */
  silent?: boolean
}

/** A question or bad news over everything, loading screens included. Nothing behind it can be touched. */
export class ErrorLayer extends Node {
  private readonly panel: Node
  private readonly text: Label
  private button?: Node
  /** Stands in place of the panel while the servers are looked after. */
  private closed?: Node

  constructor(
    private readonly res: Bundle,
    private readonly click: () => void,
    private readonly notice: Notice,
  ) {
    super()
    this.setSize(1280, 720)
    this.touch = { anywhere: true }
    this.onKey = () => true
    this.add(new Shape()).rect(-2000, -2000, 5280, 4720, 0x05010c, 0.72)
    this.panel = this.add(new Sprite(res.picture('error_bg'))).place(640, 360)
    const { width, height } = this.panel
    this.panel
      .add(new Label(notice.title, TITLE))
      .place(width / 2, height - 78)
      .fit(width - 100)
    const style = { ...BODY, size: 30, lineHeight: 38, wrap: width - 130 }
    this.text = this.panel.add(new Label(notice.text, style)).place(width / 2, height / 2 + 26)
    if (notice.code) this.panel.add(new Label(`Error code ${notice.code}`, SMALL)).place(width / 2, height / 2 - 56)
    if (notice.button) this.offer(notice.button, notice.onPress)
    this.panel.setScale(0.8).opacity = 0
    this.panel.run(scaleTo(0.18, 1))
    this.panel.run(fadeTo(0.18, 255))
  }

  say(text: string): void {
    this.closed?.remove()
    this.closed = undefined
    this.panel.visible = true
    this.text.text = text
  }

  /** The street is closed for a while: its own picture tells it, until there is something else to say. */
  async tellMaintenance(): Promise<void> {
    const { res } = this
    if (this.closed) return
    this.say('The street is being swept. We will be back soon.')
    await res.load(['login_maintenance'])
    if (this.ended || this.closed || !res.has('login_maintenance')) return
    this.panel.visible = false
    this.closed = this.add(new Sprite(res.picture('login_maintenance'))).place(640, 370)
    const sway = (degrees: number) => rotateTo(1.6, degrees).ease(ease.sineInOut)
    this.closed.run(forever(sequence(sway(1.2), sway(-1.2))))
  }

  /** Adds the way on, or changes it. */
  offer(label: string, onPress?: () => void): void {
    this.button?.remove()
    const look = { normal: this.res.picture('error_btn_up'), pressed: this.res.picture('error_btn_down') }
    const button = new TextButton(look, label, () => {
      // Once is enough, however often it is pressed.
      button.enabled = false
      if (!this.notice.silent) this.click()
      onPress?.()
    })
    this.button = this.panel.add(button, 1).place(this.panel.width / 2, 82)
  }
}

/** What a dialog takes of the screen. */
const WIDTH = 800

/** Opens dialogs, one above the other. */
export class Dialogs {
  /** A dialog came or went; games wait meanwhile. */
  onChange?: (open: boolean) => void
  private readonly open = new Set<ErrorLayer>()

  constructor(
    private readonly engine: Engine,
    private readonly res: Bundle,
    private readonly click: () => void,
  ) {}

  get any(): boolean {
    return this.open.size > 0
  }

  show(notice: Notice): ErrorLayer {
    const dialog = new ErrorLayer(this.res, this.click, notice)
    fitOver(this.engine, dialog, { width: WIDTH })
    this.engine.top.add(dialog, ORDER.dialog)
    this.open.add(dialog)
    this.onChange?.(true)
    return dialog
  }

  /** Something to read and put away. */
  tell(title: string, text: string, code?: number): void {
    const dialog = this.show({ title, text, code, button: 'OK', onPress: () => this.close(dialog) })
  }

  close(dialog: ErrorLayer | undefined): void {
    if (!dialog || !this.open.delete(dialog)) return
    dialog.remove()
    this.onChange?.(this.open.size > 0)
  }
}
