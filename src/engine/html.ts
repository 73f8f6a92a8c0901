import { drawing } from './environment'
import { PLAIN } from './label'
import { Node } from './node'
import { isOpen } from './touch'

/**
 * A node that a page element covers: it follows the node's place, size and turn. An element lies over all that is drawn, so it
 * is shown only where nothing that takes all touches lies over its node.
 */
class ElementNode<E extends HTMLElement> extends Node {
  protected readonly element?: E
  private placed = ''

  constructor(width: number, height: number, make: () => E) {
    super()
    this.setSize(width, height).setAnchor(0.5)
    if (drawing) {
      this.element = make()
      Object.assign(this.element.style, { position: 'absolute', border: '0', margin: '0', boxSizing: 'border-box' })
    }
  }

  /** Whether its element is on the screen. */
  get shown(): boolean {
    return isOpen(this)
  }

  override onExit(): void {
    this.element?.remove()
  }

  override update(): void {
    const { element, scene } = this
    if (!element || !scene?.overlay) return
    if (element.parentElement !== scene.overlay) scene.overlay.append(element)
    const middle = this.toScene(this.width / 2, this.height / 2)
    const right = this.toScene(this.width, this.height / 2)
    const [x, y] = [right.x - middle.x, right.y - middle.y]
    const scale = Math.hypot(x, y) / (this.width / 2)
    const [width, height] = [this.width * scale, this.height * scale]
    const pixels = (length: number) => `calc(${length} * var(--pixel))`
    const placed = [
      `left:${pixels(middle.x - width / 2)}`,
      `bottom:${pixels(middle.y - height / 2)}`,
      `width:${pixels(width)}`,
      `height:${pixels(height)}`,
      `rotate:${-Math.atan2(y, x)}rad`,
      `--scale:${scale}`,
      `display:${this.shown ? 'block' : 'none'}`,
    ].join(';')
    if (placed === this.placed) return
    this.placed = placed
    element.style.cssText += `;${placed}`
  }
}

export interface EditBoxOptions {
  placeholder?: string
  maxLength?: number
  lines?: boolean
  size?: number
  color?: string
}

/** A field that a player writes in. */
export class EditBox extends ElementNode<HTMLInputElement | HTMLTextAreaElement> {
  onChange?: (text: string) => void
  private _text = ''

  constructor(width: number, height: number, options: EditBoxOptions = {}) {
    super(width, height, () => {
      const field = document.createElement(options.lines ? 'textarea' : 'input')
      field.placeholder = options.placeholder ?? ''
      if (options.maxLength) field.maxLength = options.maxLength
      Object.assign(field.style, {
        background: 'transparent',
        color: options.color ?? '#fff',
        font: `calc(${options.size ?? 24} * var(--scale) * var(--pixel)) ${PLAIN}`,
        outline: 'none',
        resize: 'none',
        padding: 'calc(8 * var(--scale) * var(--pixel))',
        pointerEvents: 'auto',
      })
      // The game must not take these keys for its own.
      for (const kind of ['keydown', 'keyup'] as const) field.addEventListener(kind, (event) => event.stopPropagation())
      field.addEventListener('input', () => {
        this._text = field.value
        this.onChange?.(field.value)
      })
      return field
    })
  }

  /** Whether the player can write in it. */
  set enabled(enabled: boolean) {
    if (!this.element) return
    this.element.style.pointerEvents = enabled ? 'auto' : 'none'
    if (!enabled) this.element.blur()
  }

  get text(): string {
    return this._text
  }
  set text(text: string) {
    this._text = text
    if (this.element) this.element.value = text
  }
}

/** Another page inside this one. */
export class WebView extends ElementNode<HTMLIFrameElement> {
  /** @param page its address, or the page itself */
  constructor(width: number, height: number, page: string) {
    super(width, height, () => {
      const frame = document.createElement('iframe')
      frame[page.startsWith('<') ? 'srcdoc' : 'src'] = page
      frame.style.background = '#fff'
      // Its last dots may be covered by half, and shine.
      frame.style.clipPath = 'inset(1px)'
      frame.style.pointerEvents = 'auto'
      return frame
    })
  }
}
