import type { HelpBook, HelpPage } from '../../src/slotgame/help'
import { apart, type Pen, type Picture, paint } from './canvas'
import { type Recipes, still } from './files'
import { paragraph, write } from './lettering'
import { box } from './panel'
import { type AnySymbol, symbolStill } from './symbol'
import type { Theme } from './theme'

/** Size of a help page. Two lie side by side. */
const WIDTH = 540
const HEIGHT = 480
/** Words and small numbers are plain and light: gold fills up with its own outline. */
const LIGHT = '#fff3d6'

/** All pages of a game's help; its own art draws those that it has besides, by name. */
export function drawHelp(
  help: HelpBook,
  theme: Theme,
  symbols: readonly AnySymbol[],
  own: Readonly<Record<string, () => Picture | Promise<Picture>>> = {},
): Recipes {
  const pages = helpPages(theme, symbols)
  const { lines = [], rows, scatters } = help.rules
  const draw = (page: HelpPage): Picture | Promise<Picture> => {
    if ('own' in page) return own[page.own]!()
    if ('lines' in page) return pages.lines(lines, rows, ...page.lines)
    if ('special' in page) {
      const [rows] = help.rowsOf({ left: page.paying })
      return pages.beside(page.special, page.words, page.paying, page.title, rows, page.after)
    }
    if ('text' in page) return pages.told(page.title, page.text, page.company, page.worth?.[0])
    if ('scatters' in page) return pages.scatters(page.title, page.scatters)
    if ('counted' in page) return pages.counted(page.title, page.counted, scatters[0]!.spins!)
    const [leftRows, rightRows] = help.rowsOf(page)
    return pages.pays(page.left, page.right, leftRows, page.title, rightRows)
  }
  return Object.fromEntries(
    help.book.map((page, i) => [`help/help_${String(i + 1).padStart(2, '0')}.webp`, still(() => draw(page))]),
  )
}

/** Draws single pages, for those that are a game's own too. */
export function helpPages(theme: Theme, symbols: readonly AnySymbol[]) {
  const stillsOf = (ids: readonly number[]) => Promise.all(ids.map((id) => symbolStill(symbols[id]!, { theme })))

  const page = (title: string, draw: (pen: Pen) => void): Picture =>
    paint(WIDTH, HEIGHT, (pen) => {
      write(pen, title, WIDTH / 2, 50, { size: 40, face: theme.face, material: theme.letters, weight: 0.85, fit: 440 })
      draw(pen)
    })
  const card = (pen: Pen, x: number, y: number, width: number, height: number) =>
    box(pen, x, y, width, height, { theme, edge: 5, radius: 18, lit: 0.22 })

  /** How high a card is with these rows of pays. */
  const highOf = (rows: readonly number[]) => Math.max(322, HEIGHT - 46 - Math.min(...rows))

  return {
    page,
    card,

    /** Words, with some symbols above them; what these pay stands on a tag below, from (271, 44) on. */
    async told(
      title: string,
      text: readonly string[],
      company: readonly number[] = [],
      worth?: string,
    ): Promise<Picture> {
      const pictures = await stillsOf(company)
      return page(title, (pen) => {
        card(pen, 30, 70, 480, 322)
        pictures.forEach((picture, i) => {
          const x = WIDTH / 2 + (i - (pictures.length - 1) / 2) * 142
          pen.drawImage(picture, x - 68, 80, 136, 120)
        })
        const top = pictures.length ? 206 : 84
        const draw = (on: Pen, size: number) =>
          text.reduce((y, part) => {
            const look = { size, width: 440, colour: LIGHT, line: 1.26 }
            return paragraph(on, part, WIDTH / 2, y, look) + size * 0.3
          }, top + size)
        // As large as the card allows: phones are small.
        const fits = (size: number) => draw(paint(1, 1, () => {}).getContext('2d'), size) - size * 1.56 < 372
        draw(pen, [30, 28, 26, 24, 22].find(fits) ?? 20)
        if (!worth) return
        card(pen, 112, 402, 316, 66)
        paragraph(pen, worth, 262, 444, { size: 24, colour: theme.bright, align: 'right' })
      })
    },

    /** Three scatters and what they open. Below the game writes what they pay, around (270, 121). */
    async scatters(title: string, text: string): Promise<Picture> {
      const [scatter] = await stillsOf([1])
      return page(title, (pen) => {
        card(pen, 30, 70, 480, 322)
        for (const x of [60, 202, 344]) pen.drawImage(scatter!, x, 84, 136, 120)
        paragraph(pen, text, WIDTH / 2, 250, { size: 26, width: 440, colour: LIGHT, line: 1.26 })
        apart(pen, { fillStyle: 'rgba(0,0,0,.35)' }, () => {
          pen.beginPath()
          pen.roundRect(120, 341, 300, 36, 11)
          pen.fill()
        })
        paragraph(pen, 'They pay', 206, 368, { size: 24, colour: theme.bright })
      })
    },

    /** Scatters and the free games that so many of them open, the most first; their pays go around 142, 102 and 62. */
    async counted(title: string, name: string, spins: readonly number[]): Promise<Picture> {
      const [scatter] = await stillsOf([1])
      return page(title, (pen) => {
        card(pen, 30, 70, 480, 388)
        pen.drawImage(scatter!, 184, 82)
        const words = `${name[0]!.toUpperCase()}${name.slice(1)} pay anywhere on the reels.`
        paragraph(pen, words, WIDTH / 2, 262, { size: 21, colour: LIGHT })
        const look = { size: 22, colour: theme.bright }
        const opening = [...spins.entries()].filter(([, number]) => number > 0).reverse()
        for (const [row, [others, number]] of opening.entries()) {
          const middle = 338 + row * 40
          apart(pen, { fillStyle: 'rgba(0,0,0,.35)' }, () => {
            pen.beginPath()
            pen.roundRect(56, middle - 17, 428, 34, 11)
            pen.fill()
          })
          paragraph(pen, `${others + 1} ${name} pay`, 76, middle + 8, { ...look, align: 'left' })
          paragraph(pen, `${number} games`, 474, middle + 8, { ...look, align: 'right' })
        }
      })
    },

    /**
     * What symbols pay, two columns with up to three symbols each. The game writes the numbers on them,
     * `rows` from the bottom, for five of a kind, four and so on; `others` for the right column.
     */
    async pays(
      left: readonly number[],
      right: readonly number[] = [],
      rows: readonly number[] = [173, 143, 113],
      title = 'What they pay',
      others = rows,
    ): Promise<Picture> {
      const columns = await Promise.all([left, right].map(stillsOf))
      return page(title, (pen) =>
        columns.forEach((pictures, column) => {
          if (!pictures.length) return
          const x = column * 269
          card(pen, x + 24, 70, 230, highOf([...rows, ...others]))
          const step = pictures.length > 2 ? 70 : 100
          const size = pictures.length > 1 ? step * 0.0066 : 1.08
          pictures.forEach((picture, i) => {
            const middle = x + 139 + (i - (pictures.length - 1) / 2) * step
            pen.drawImage(picture, middle - 86 * size, 178 - 76 * size, 172 * size, 152 * size)
          })
          ;(column ? others : rows).forEach((row, i) => {
            const middle = HEIGHT - row
            apart(pen, { fillStyle: 'rgba(0,0,0,.35)' }, () => {
              pen.beginPath()
              pen.roundRect(x + 46, middle - 13, 186, 26, 9)
              pen.fill()
            })
            paragraph(pen, String(5 - i), x + 74, middle + 9, { size: 25, colour: LIGHT })
          })
        }),
      )
    },

    /** The ways of the lines over so many rows, from one number to another: fifteen large ones, or more that are small. */
    lines(paths: readonly (readonly number[])[], rows: number, from: number, to: number): Picture {
      const large = to - from < 15
      const [columns, left, across, down] = large ? [3, 68, 154, 60] : [5, 64, 92, 60]
      const [width, height] = [large ? 22 : 12, 50 / rows]
      // They stand in the middle of the card.
      const top = 206 - (Math.ceil((to - from + 1) / columns) - 1) * (down / 2)
      return page(`Lines ${from} to ${to}`, (pen) => {
        card(pen, 22, 70, 496, 322)
        paths.slice(from - 1, to).forEach((path, i) => {
          const [x, y] = [left + (i % columns) * across, top + Math.floor(i / columns) * down]
          const look = { size: large ? 23 : 17, colour: LIGHT }
          paragraph(pen, String(from + i), x - (large ? 18 : 14), y + (large ? 34 : 31), look)
          path.forEach((row, reel) => {
            for (let cell = 0; cell < rows; cell++) {
              pen.fillStyle = cell === row ? theme.bright : theme.deep
              pen.beginPath()
              pen.roundRect(x + reel * width, y + cell * height, width - 1.5, height - 1.5, 2.5)
              pen.fill()
            }
          })
        })
      })
    },

    /** A symbol with its words before some that pay, or after them. */
    async beside(
      special: number,
      words: string,
      paying: readonly number[],
      title: string,
      rows: readonly number[] = [173, 143, 113],
      after = false,
    ): Promise<Picture> {
      const [left, right] = after ? [paying, []] : [[], paying]
      const [[picture], whole] = [await stillsOf([special]), await this.pays(left, right, rows, title)]
      return paint(WIDTH, HEIGHT, (pen) => {
        pen.drawImage(whole, 0, 0)
        if (after) pen.translate(269, 0)
        card(pen, 24, 70, 230, highOf(rows))
        pen.drawImage(picture!, 53, 84)
        paragraph(pen, words, 139, 262, { size: 20, width: 190, colour: LIGHT, line: 1.28 })
      })
    },
  }
}
