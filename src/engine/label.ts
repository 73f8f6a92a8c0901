import { drawing } from './environment'
import { Node } from './node'
import type { Packs } from './packs'
import { Container, PixiText } from './renderer'

/** For whatever is to be read; names may need letters that it doesn't have. */
export const PLAIN = 'Baloo, sans-serif'

export interface TextStyle {
  /** A font family that the page has, or one of `loadFont`; plain letters when left out. */
  font?: string
  size?: number
  color?: number
  /** Width and colour of the line around the letters. */
  outline?: number
  outlineColor?: number
  align?: 'left' | 'center' | 'right'
  /** Breaks lines at this width. */
  wrap?: number
  lineHeight?: number
  shadow?: boolean
}

/** A text. Its size is that of the text as drawn. */
export class Label extends Node {
  private _text = ''

  constructor(
    text: string | number = '',
    private style: TextStyle = {},
  ) {
    super(drawing ? new PixiText({ text: '', resolution: 2, anchor: { x: 0, y: 1 } }) : new Container())
    this.setAnchor(0.5)
    this.restyle(style)
    this.text = String(text)
  }

  get text(): string {
    return this._text
  }
  set text(text: string) {
    if (text === this._text) return
    this._text = text
    if (this.view instanceof PixiText) this.view.text = text
    this.measure()
  }

  /** Height of its letters. */
  get size(): number {
    return this.style.size ?? 24
  }

  /** Changes what is named and leaves the rest. */
  restyle(style: TextStyle): void {
    this.style = { ...this.style, ...style }
    const { font = PLAIN, size = 24, color = 0xffffff, outline = 0, outlineColor = 0, align = 'center' } = this.style
    if (this.view instanceof PixiText)
      this.view.style = {
        fontFamily: font,
        fontSize: size,
        fill: color,
        align,
        ...(outline ? { stroke: { color: outlineColor, width: outline * 2, join: 'round' } } : {}),
        ...(this.style.wrap ? { wordWrap: true, breakWords: true, wordWrapWidth: this.style.wrap } : {}),
        ...(this.style.lineHeight ? { lineHeight: this.style.lineHeight } : {}),
        ...(this.style.shadow
          ? { dropShadow: { color: 0, alpha: 0.6, blur: 3, distance: Math.max(2, size / 14), angle: Math.PI / 2 } }
          : {}),
      }
    this.measure()
  }

  /** Makes the letters smaller until the text is no wider than this. */
  fit(width: number): this {
    this.setScale(this.width > width ? width / this.width : 1)
    return this
  }

  private measure(): void {
    if (this.view instanceof PixiText) {
      const { width, height } = this.view.bounds
      this.setSize(width, height)
    } else {
      const { width, height } = guess(this._text, this.style.size ?? 24)
      this.setSize(width, height)
    }
  }
}

function guess(text: string, size: number): { width: number; height: number } {
  const lines = text.split('\n')
  return {
    width: Math.max(...lines.map((line) => line.length)) * size * 0.55,
    height: lines.length * size * 1.15,
  }
}

/** Makes a font file usable under a family name. Always ends; a missing font is replaced by the browser's. */
export async function loadFont(packs: Packs, family: string, path: string): Promise<void> {
  if (!drawing) return
  try {
    document.fonts.add(await new FontFace(family, await (await packs.read(path)).arrayBuffer()).load())
  } catch {
    console.warn(`font ${path} is missing`)
  }
}
