import type { HelpBook } from '../../src/slotgame/help'
import { apart, fill, type Picture } from './canvas'
import { helpPages } from './help_page'
import { paragraph, write } from './lettering'
import { type AnySymbol, symbolStill } from './symbol'
import type { Theme } from './theme'

/** Room for seven amounts below each other. */
const HIGH = 342

export interface PathPages {
  theme: Theme
  symbols: readonly AnySymbol[]
  cell: { width: number; height: number }
  /** Around the symbols that pay. */
  light: string
  /** A win as it runs over the reels, by symbols. */
  way: { title: string; text: string; window: readonly (readonly number[])[] }
  /** What symbols may be worth: those of small, middle and great worth. */
  worth: { title: string; symbols: readonly number[] }
}

/** The help pages that games have in common which pay along a path. */
export function pathPages({ rules }: HelpBook, { theme, symbols, cell, light, way, worth }: PathPages) {
  const { page, card } = helpPages(theme, symbols)
  const still = (id: number) => symbolStill(symbols[id]!, { theme, ...cell })

  return {
    async way(): Promise<Picture> {
      const { title, text, window } = way
      const pictures = await Promise.all(window.map((column) => Promise.all(column.map(still))))
      const paying = joined((reel, row) => rules.path![window[reel]?.[row] ?? -1] !== undefined)
      const [left, top, width, height] = [104, 84, 352 / window.length, 204 / window[0]!.length]
      return page(title, (pen) => {
        card(pen, 24, 70, 492, HIGH)
        pictures.forEach((column, reel) => {
          column.forEach((picture, row) => {
            const [x, y] = [left + reel * width, top + row * height]
            const on = paying.has(`${reel} ${row}`)
            apart(pen, { globalAlpha: on ? 1 : 0.35 }, () =>
              pen.drawImage(picture, x + 3, y + 3, width - 6, height - 6),
            )
            if (on)
              apart(pen, { strokeStyle: light, lineWidth: 3, shadowColor: light, shadowBlur: 8 }, () => {
                pen.beginPath()
                pen.roundRect(x + 2, y + 2, width - 4, height - 4, 12)
                pen.stroke()
              })
          })
        })
        write(pen, '➤', left - 26, top + height * 1.5 + 12, { size: 34, face: 'paytone' })
        paragraph(pen, text, 270, 318, { size: 23, width: 450, colour: '#fff3d6', line: 1.25 })
      })
    },

    /** The game writes the amounts below the symbols. */
    async worth(): Promise<Picture> {
      const pictures = await Promise.all(worth.symbols.map(still))
      return page(worth.title, (pen) => {
        card(pen, 24, 70, 492, HIGH)
        pictures.forEach((picture, i) => {
          pen.drawImage(picture, 46 + i * 154, 82, 140, (140 * cell.height) / cell.width)
          fill(pen, 'rgba(0,0,0,.38)', () => pen.roundRect(46 + i * 154, 194, 140, 208, 14))
        })
      })
    },
  }
}

/** The cells that a win reaches: from the second one of the first reel to the right, up and down. */
function joined(pays: (reel: number, row: number) => boolean): Set<string> {
  const cells = new Set(['0 1'])
  // What is added on the way has its turn too.
  for (const cell of cells) {
    const [reel, row] = cell.split(' ').map(Number) as [number, number]
    for (const [x, y] of [
      [reel + 1, row],
      [reel, row - 1],
      [reel, row + 1],
    ] as const)
      if (pays(x, y)) cells.add(`${x} ${y}`)
  }
  return cells
}
