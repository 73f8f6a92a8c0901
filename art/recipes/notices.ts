import { type ButtonArt, button } from './button'
import { mix, type Pen, type Picture, paint } from './canvas'
import { type Letters, type Material, write } from './lettering'
import type { Theme } from './theme'

type Size = readonly [width: number, height: number]

/** A line of a notice: its foot, its height, and where its middle is if it isn't that of the picture. */
export type Line = readonly [text: string, foot: number, size: number, look?: Look | Material, middle?: number]
/** Lines are written in the game's own letters, also of other material; plain ones and numbers stand among them. */
type Look = 'letters' | 'plain' | 'number'

/** Something beside the words, once or several times, by its upper-left corner. */
export interface Figure {
  draw: () => Picture | Promise<Picture>
  x: number | readonly number[]
  y: number
  /** Its width; as large as it is drawn when left out. */
  width?: number
}

/** Plain words that go with a theme's letters. */
const plainLetters = ({ bright, deep }: Theme): Material => ({
  fill: ['#ffffff', mix(bright, '#ffffff', 0.7)],
  rim: deep,
  edge: deep,
})

/** What a free game says of itself in the letters of its theme: notices, and their buttons. */
export function notices(theme: Theme, plain: Material = plainLetters(theme)) {
  const looks: Record<Look, Omit<Letters, 'size'>> = {
    letters: { face: theme.face, material: theme.letters, weight: 0.88 },
    // A light rim would fill small letters.
    plain: { material: { ...plain, rim: plain.edge }, weight: 0.62 },
    number: { face: 'titan', material: theme.letters, weight: 0.72 },
  }
  const lettersOf = (look: Look | Material) =>
    typeof look === 'string' ? looks[look] : { ...looks.letters, material: look }
  return {
    line: (pen: Pen, text: string, x: number, foot: number, size: number, look: Look = 'letters', fit?: number): void =>
      write(pen, text, x, foot, { size, fit, ...looks[look] }),

    /** Draws lines in a picture of this size, and figures beside them. */
    words:
      (size: Size, lines: readonly Line[], figures: readonly Figure[] = []) =>
      async (): Promise<Picture> => {
        const drawn = await Promise.all(figures.map(({ draw }) => draw()))
        return paint(...size, (pen) => {
          figures.forEach(({ x, y, width }, i) => {
            const picture = drawn[i]!
            const wide = width ?? picture.width
            for (const left of [x].flat())
              pen.drawImage(picture, left, y, wide, (wide * picture.height) / picture.width)
          })
          for (const [text, foot, high, look = 'letters', x = size[0] / 2] of lines)
            write(pen, text, x, foot, { size: high, fit: 1.88 * Math.min(x, size[0] - x), ...lettersOf(look) })
        })
      },

    /** Both looks of a button, by the names of their pictures; its word in the game's letters or in plain ones. */
    button: (
      [up, down]: readonly [up: string, down: string],
      [width, height]: Size,
      word: string,
      { look = 'letters', ...more }: Partial<ButtonArt> & { look?: 'letters' | 'plain' } = {},
    ): Record<string, () => Picture> => {
      const { face, material: letters } = looks[look]
      const art: ButtonArt = { width, height, theme, word, face, letters, ...more }
      return { [up]: () => button(art), [down]: () => button(art, 'pressed') }
    },
  }
}

/** Pictures of single numbers, by the names of their files. */
export const numbers = (
  name: string,
  values: readonly number[],
  [width, height]: Size,
  letters: Partial<Letters> = {},
): Record<string, () => Picture> =>
  Object.fromEntries(
    values.map((value) => [
      `${name}${value}`,
      () =>
        paint(width, height, (pen) =>
          write(pen, String(value), width / 2, height * 0.85, { size: height, face: 'titan', weight: 0.8, ...letters }),
        ),
    ]),
  )
