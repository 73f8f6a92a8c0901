import { CellFont, CellText, type Picture } from '../../engine'

/** Which cells of a picture font draw a character. */
export type CellMap = Readonly<Record<string, readonly number[]>>

/** A picture font: a picture cut into equal cells, and which of them draw what. */
export interface NumberFont {
  picture: Picture
  /** Size of a cell. */
  width: number
  height: number
  cells: CellMap
}

export type NumberFormat = (value: number) => string | number

/** A number drawn with a picture font. */
export class NumberLabel extends CellText {
  private _number = 0
  private _text = ''
  private _format: NumberFormat

  constructor(
    private readonly letters: NumberFont,
    number: number | string = 0,
    format: NumberFormat = String,
  ) {
    super(new CellFont(letters.picture, letters.width, letters.height))
    this._format = format
    if (typeof number === 'string') this.text = number
    else this.number = number
  }

  get number(): number {
    return this._number
  }
  set number(number: number) {
    this._number = number
    this.text = String(this._format(number))
  }

  /** What is drawn. A text set here is drawn as it stands; characters that the font lacks are left out. */
  get text(): string {
    return this._text
  }
  set text(text: string) {
    if (text === this._text) return
    this._text = text
    const { cells } = this.letters
    this.show([...text].flatMap((character) => cells[character] ?? []))
  }

  /** Turns the number into the text to draw; the number shown is written anew. */
  get format(): NumberFormat {
    return this._format
  }
  set format(format: NumberFormat) {
    this._format = format
    this.number = this._number
  }

  /** Makes the number smaller until it is no wider than this. */
  fit(width: number): this {
    return this.setScale(this.width > width ? width / this.width : 1)
  }
}
