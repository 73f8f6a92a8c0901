import type { HelpBook, HelpPage } from '../../src/slotgame/help'
import { fill, type Pen, type Picture, paint } from './canvas'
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
/** How far the right column of pays is from the left one. */
const COLUMN = 269
/** Where cards begin, and how high they are. Those with many rows are higher. */
const [TOP, USUAL] = [70, 322]

/** How far a card reaches below the middle of its last pay. */
const FOOT = 36

/** All pages of a game's help; its own art draws those that it has besides, by name. */
export function drawHelp(
  help: HelpBook,
  theme: Theme,
  symbols: readonly AnySymbol[],
  own: Readonly<Record<string, () => Picture | Promise<Picture>>> = {},
): Recipes {
  const pages = helpPages(theme, symbols)
  const { lines = [], rows, scatters } = help.rules
  /** Where the pays of a page stand, from its bottom. */
  const placesOn = (page: number) => help.pays.filter((pay) => pay.page === page).map(({ at }) => at)
  const draw = (page: HelpPage, number: number): Picture | Promise<Picture> => {
    // Two pages are seen together.
    const isSecond = number % 2 === 1
    const other = isSecond ? number - 1 : number + 1
    const places = placesOn(number)
    // Their cards end together, below the last pay.
    const last = Math.min(...[...places, ...placesOn(other)].map(([, y]) => y))
    const high = Math.max(USUAL, HEIGHT - last + FOOT - TOP)
    if ('own' in page) return own[page.own]!()
    if ('lines' in page) return pages.lines(lines, rows, ...page.lines)
    // Two pages with the same words are one sentence.
    const beside = help.book[other]
    const same = isSecond && beside && isOfPays(beside) && titleOf(beside) === titleOf(page)
    const title = same && titleOf(page).startsWith('What') ? 'for so many alike' : titleOf(page)
    if ('text' in page) return pages.told(title, page.text, page.company, page.worth?.[0], high)
    if ('scatters' in page) return pages.scatters(title, page.scatters, places, high)
    if ('counted' in page) return pages.counted(title, page.counted, scatters[0]!.spins!, places, high)
    const columns = [places.filter(([x]) => x < COLUMN), places.filter(([x]) => x > COLUMN)].map((column) =>
      column.map(([, y]) => y),
    )
    if ('special' in page) return pages.beside(page.special, page.words, page.paying, title, columns, high)
    return pages.pays([page.left, page.right ?? []], columns, title, high)
  }
  return Object.fromEntries(
    help.book.map((page, i) => [`help/help_${String(i + 1).padStart(2, '0')}.webp`, still(() => draw(page, i))]),
  )
}

const isOfPays = (page: HelpPage) => 'left' in page || 'special' in page
const titleOf = (page: HelpPage): string => ('title' in page && page.title) || 'What they pay'

/** Where a pay stands, from the bottom of the page. */
type Place = readonly [x: number, y: number]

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

  /** A dark strip to write on. */
  const strip = (pen: Pen, x: number, y: number, width: number, height: number) =>
    fill(pen, 'rgba(0,0,0,.35)', () => pen.roundRect(x, y, width, height, 11))

  return {
    page,
    card,

    /** Words, with some symbols above them; what these pay stands below, from (271, 44) on. */
    async told(
      title: string,
      text: readonly string[],
      company: readonly number[] = [],
      worth?: string,
      high = USUAL,
    ): Promise<Picture> {
      const pictures = await stillsOf(company)
      return page(title, (pen) => {
        card(pen, 30, TOP, 480, high)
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
        const foot = TOP + high - (worth ? 68 : 28)
        const fits = (size: number) => draw(paint(1, 1, () => {}).getContext('2d'), size) - size * 1.56 < foot
        draw(pen, [30, 28, 26, 24, 22].find(fits) ?? 20)
        if (!worth) return
        strip(pen, 120, 418, 300, 36)
        paragraph(pen, worth, 262, 445, { size: 24, colour: theme.bright, align: 'right' })
      })
    },

    /** Three scatters and what they open. Below the game writes what they pay, at the places. */
    async scatters(title: string, text: string, places: readonly Place[], high: number): Promise<Picture> {
      const [scatter] = await stillsOf([1])
      return page(title, (pen) => {
        card(pen, 30, TOP, 480, high)
        for (const x of [60, 202, 344]) pen.drawImage(scatter!, x, 84, 136, 120)
        paragraph(pen, text, WIDTH / 2, 250, { size: 26, width: 440, colour: LIGHT, line: 1.26 })
        const look = { size: 24, colour: theme.bright, align: 'right' } as const
        const tall = places.length > 1 ? 26 : 36
        for (const [i, [x, y]] of places.entries()) {
          strip(pen, 120, HEIGHT - y - tall / 2, 300, tall)
          paragraph(pen, places.length > 1 ? `${5 - i} pay` : 'They pay', x - 12, HEIGHT - y + 9, look)
        }
      })
    },

    /** Scatters and the free games that so many of them open, the most first; their pays go to the places. */
    async counted(
      title: string,
      name: string,
      spins: readonly number[],
      places: readonly Place[],
      high: number,
    ): Promise<Picture> {
      const [scatter] = await stillsOf([1])
      return page(title, (pen) => {
        card(pen, 30, TOP, 480, high)
        pen.drawImage(scatter!, 184, 82)
        const words = `${name[0]!.toUpperCase()}${name.slice(1)} pay anywhere on the reels.`
        paragraph(pen, words, WIDTH / 2, 262, { size: 21, colour: LIGHT })
        const look = { size: 22, colour: theme.bright }
        const opening = [...spins.entries()].filter(([, number]) => number > 0).reverse()
        for (const [row, [others, number]] of opening.entries()) {
          const middle = HEIGHT - places[row]![1]
          strip(pen, 56, middle - 17, 428, 34)
          paragraph(pen, `${others + 1} ${name} pay`, 76, middle + 8, { ...look, align: 'left' })
          paragraph(pen, `${number} games`, 474, middle + 8, { ...look, align: 'right' })
        }
      })
    },

    /**
     * What symbols pay, two columns with up to three symbols each. The game writes the numbers on their rows, which are
     * measured from the bottom, for five of a kind, four and so on.
     */
    async pays(
      symbols: readonly (readonly number[])[],
      rows: readonly (readonly number[])[],
      title: string,
      high: number,
    ): Promise<Picture> {
      const columns = await Promise.all(symbols.map(stillsOf))
      return page(title, (pen) =>
        columns.forEach((pictures, column) => {
          if (!pictures.length) return
          const x = column * COLUMN
          card(pen, x + 24, TOP, 230, high)
          const step = pictures.length > 2 ? 66 : 100
          const size = pictures.length > 1 ? step * 0.0066 : 1.08
          pictures.forEach((picture, i) => {
            const middle = x + 139 + (i - (pictures.length - 1) / 2) * step
            pen.drawImage(picture, middle - 86 * size, 178 - 76 * size, 172 * size, 152 * size)
          })
          rows[column]!.forEach((row, i) => {
            const middle = HEIGHT - row
            strip(pen, x + 46, middle - 13, 186, 26)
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

    /** A symbol with its words, in the column that has no pays. */
    async beside(
      special: number,
      words: string,
      paying: readonly number[],
      title: string,
      rows: readonly (readonly number[])[],
      high: number,
    ): Promise<Picture> {
      const isRight = rows[0]!.length > 0
      const whole = await this.pays(isRight ? [paying, []] : [[], paying], rows, title, high)
      const [picture] = await stillsOf([special])
      const x = isRight ? COLUMN : 0
      return paint(WIDTH, HEIGHT, (pen) => {
        pen.drawImage(whole, 0, 0)
        card(pen, x + 24, TOP, 230, high)
        pen.drawImage(picture!, x + 53, 84)
        paragraph(pen, words, x + 139, 262, { size: 20, width: 190, colour: LIGHT, line: 1.28 })
      })
    },
  }
}
