import { Node } from './node'
import { cut, NO_PICTURE, type Picture } from './pictures'
import { PixiSprite } from './renderer'

/** A picture cut into equal cells, row by row: the letters of a picture font. */
export class CellFont {
  private readonly cells: Picture[] = []

  constructor(
    readonly picture: Picture,
    readonly width: number,
    readonly height: number,
  ) {}

  cell(index: number): Picture {
    const { picture, width, height } = this
    if (picture === NO_PICTURE) return picture
    let cell = this.cells[index]
    if (!cell) {
      const columns = Math.max(1, Math.floor(picture.width / width))
      const [column, row] = [index % columns, Math.floor(index / columns)]
      cell = this.cells[index] = cut(picture, column * width, row * height, width, height)
    }
    return cell
  }
}

/** A row of cells of a picture font. Its size is that of the row. */
export class CellText extends Node {
  private readonly sprites: PixiSprite[] = []

  constructor(
    private readonly font: CellFont,
    cells: readonly number[] = [],
  ) {
    super()
    this.setAnchor(0.5)
    this.show(cells)
  }

  show(cells: readonly number[]): void {
    if (this.ended) return
    for (let i = 0; i < Math.max(cells.length, this.sprites.length); i++) {
      let sprite = this.sprites[i]
      if (!sprite) {
        sprite = new PixiSprite({ anchor: { x: 0, y: 1 }, x: i * this.font.width })
        this.sprites.push(sprite)
        this.view.addChildAt(sprite, i)
        this.under++
      }
      sprite.visible = i < cells.length
      if (sprite.visible) sprite.texture = this.font.cell(cells[i]!)
    }
    this.setSize(cells.length * this.font.width, this.font.height)
  }
}
