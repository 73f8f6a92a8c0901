/*
 * Paints what the game tells in words: the logo, the notices between matches, the row that counts
 * goals and the letters of the goat. The notices come from told, which lays a coloured board under
 * its lines and figures and leaves the rest to words. The meter and its light share STEP, so a lit
 * goal is exactly as large as one cell of the row.
 */
import { rays } from '../recipes/backdrop'
import { apart, around, down, fade, glow, oval, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { type Line, notices } from '../recipes/notices'
import { box } from '../recipes/panel'
import { ball, goat } from './goat'
import { fireball, theme } from './theme'

const { face, letters: material } = theme

/** The captain and the name. */
export function logo(): Picture {
  const flat = paint(332, 140, (pen) => {
    apart(pen, {}, () => {
      // Stretches the round glow into an oval, centred at 190 and reaching 140 sideways but 70 up
      // and down. It sits in its own apart so that the lettering is not stretched too.
      pen.scale(2, 1)
      glow(pen, [95, 70], 70, theme.bright, 0.35)
    })
    write(pen, 'Golazo', 222, 56, { size: 50, face, material, weight: 0.85, fit: 200 })
    write(pen, 'Goat', 222, 124, { size: 76, face, material, weight: 0.8, fit: 206 })
    apart(pen, { shadowColor: 'rgba(0,20,0,.6)', shadowBlur: 8, shadowOffsetY: 4 }, () =>
      pen.drawImage(goat(256), 0, 8, 124, 124),
    )
  })
  return relief(flat, { depth: 3, strength: 0.25 })
}

const LIGHT: Material = { fill: ['#ffffff', '#fff0c0'], rim: '#1c0410', edge: '#1c0410' }
const { words, button } = notices(theme, LIGHT)

const SIZE = [588, 360] as const
/**
 * Taken from the third parameter of words, so it follows any change made in the recipe.
 */
type Figures = NonNullable<Parameters<typeof words>[2]>

/** The board of the grounds, in the colours of a match. */
const board = (colour: string) => (): Picture =>
  paint(...SIZE, (pen) => {
    // The box ends 12 above the foot of the picture but only 6 from the other sides.
    box(pen, 6, 6, SIZE[0] - 12, SIZE[1] - 18, { theme, colour, edge: 11, radius: 26, lit: 0.5 })
    pen.beginPath()
    pen.roundRect(24, 24, SIZE[0] - 48, SIZE[1] - 54, 14)
    // Keeps the rays off the edge of the board. The clip is never lifted, so anything drawn after
    // it would be cut as well.
    pen.clip()
    rays(pen, [SIZE[0] / 2, 120], 460, theme.bright, { count: 22, strength: 0.16 })
  })

/**
 * The board must come first in the list for the figures to lie on top of it.
 */
const told = (colour: string, lines: readonly Line[], figures: Figures = []) =>
  words(SIZE, lines, [{ draw: board(colour), x: 0, y: 0 }, ...figures])

/** Each match in the colours of its grounds. */
const COLOURS = ['#1e7a34', '#1a5ab0', '#8a1a6a'] as const

/** Beside the grounds of any match. */
const NIGHT = '#14203c'

/** What wins the next match. */
const goals = (count: number): Line => [`${count} goals, and we are through!`, 296, 32, 'plain']

/**
 * A pair in x sets the same figure on both sides: 10 and 486 at width 92 leave 10 free at either
 * end of the 588.
 */
export const news = {
  trigger_info_0: told(
    COLOURS[0],
    [['The village cup', 96, 54], ['10 free games', 232, 68], goals(5)],
    [{ draw: () => fireball(92), x: [10, 486], y: 92, width: 92 }],
  ),
  trigger_info_1: told(
    COLOURS[1],
    [['The semi-final!', 96, 58], ['8 free games', 232, 74], goals(8)],
    [{ draw: () => fireball(92), x: [10, 486], y: 92, width: 92 }],
  ),
  trigger_info_2: told(
    COLOURS[2],
    [
      ['The final!!!', 104, 76],
      ['8 free games', 232, 76],
      ['The goat comes every time!', 296, 34, 'plain'],
    ],
    [{ draw: () => figure('🏆', 128), x: [22, 484], y: 88, width: 82 }],
  ),
  retrigger_info: told(COLOURS[0], [
    ['Extra time!', 110, 76],
    ['+8', 228, 112, 'number'],
    ['free games', 300, 48],
  ]),
  check_words: told(
    NIGHT,
    [
      ['Full time!', 100, 72],
      ['What a match!', 302, 40, 'plain'],
    ],
    [{ draw: () => goat(128), x: 8, y: 16, width: 96 }],
  ),
  ...button(['transition_start_up', 'transition_start_down'], [210, 72], 'Kick off!', { size: 38 }),
}

// The board above the reels

const [STEP, RIM] = [36, 10]

/** With room for so many goals. */
export const meter = (goals: number): Picture => {
  // Five goals make a picture 200 wide, eight make one of 308.
  const width = goals * STEP + 2 * RIM
  return paint(width, STEP + 2 * RIM, (pen) => {
    box(pen, 2, 2, width - 4, STEP + 2 * RIM - 6, { theme, colour: NIGHT, edge: 5, radius: 15, lit: 0.15 })
    for (let i = 0; i < goals; i++) {
      // The middle of cell i: 28 for the first, 64 for the second.
      const at = [RIM + (i + 0.5) * STEP, RIM + STEP / 2] as const
      oval(pen, around(pen, at, 15, ['#04081c', [0.8, '#1a2a52'], '#5a78b8']), at, 14.5)
    }
  })
}

/** A goal on it. */
export const light = (): Picture =>
  paint(STEP, STEP, (pen) => {
    // Fades to nothing at 18, the edge of the cell, so the glow shows no square outline.
    pen.fillStyle = around(pen, [18, 18], 18, ['#ffffff', [0.8, '#ffe14a'], fade('#ffb01e', 0)])
    pen.fillRect(0, 0, STEP, STEP)
    ball(pen, [18, 18], 13.5, 0.3, '#ff7a1e')
  })

/** On the shirts of four goats side by side. */
export const letters = Object.fromEntries(
  [...'GOAT'].map((letter, i) => [
    `letter_${i + 1}`,
    () =>
      paint(64, 64, (pen) => {
        oval(pen, down(pen, 0, 64, ['#fffdf0', '#ffe9a8']), [32, 32], 28)
        write(pen, letter, 32, 50, { size: 50, face, material, weight: 0.6 })
      }),
  ]),
)
