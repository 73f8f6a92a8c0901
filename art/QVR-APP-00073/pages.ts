/*
 * Draws the logo and sets up the notices, which pair rows of text with an optional figure at
 * either side. The logo passes through four canvases: the iced name, a flat picture that puts this
 * name over the mice and sweets, the relief, and the shrink to final size. The notices share
 * `words` and `button`, both bound beforehand to the theme and the cream lettering.
 */
import { apart, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { GOLD, type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { type Figure, notices } from '../recipes/notices'
import { couple } from './dancers'
import { icing, mint } from './sweets'
import { theme } from './theme'

const { face } = theme

/** Plain words among those of sugar. */
const CREAM: Material = { fill: ['#ffffff', '#ffe9d2'], rim: '#fffaf2', edge: '#4a0526' }
const PLUM: Material = {
  fill: ['#ff9cc8', [0.44, '#f0287e'], [0.56, '#a80a52'], '#f0559a'],
  rim: '#fff6fa',
  edge: '#4a0526',
}

/** The name under sugar icing, with a sweet on each side. */
export async function logo(): Promise<Picture> {
  const [width, height] = [600, 144]
  const mice = await couple(200)
  const sweet = mint(120)
  // Name and flat picture are painted at twice the size, 1200 by 288, with the pen scaled to
  // match, so the coordinates stay in units of 600 by 144.
  const name = paint(width * 2, height * 2, (pen) => {
    pen.scale(2, 2)
    write(pen, theme.name, width / 2, 120, { size: 80, face, material: PLUM, fit: 500, weight: 0.85 })
    // `source-atop` lets the icing fall only where letters are already painted. That is why the
    // name has a canvas of its own: on the flat picture the icing would also stick to the mice,
    // the sweets and the glow.
    apart(pen, { globalCompositeOperation: 'source-atop' }, () => icing(pen, [20, 52], 560, 24, 40))
  })
  const flat = paint(width * 2, height * 2, (pen) => {
    pen.scale(2, 2)
    glow(pen, [width / 2, 78], 220, '#ffd0a8', 0.4)
    apart(pen, { shadowColor: 'rgba(50,0,30,.7)', shadowBlur: 8, shadowOffsetY: 4 }, () => {
      pen.drawImage(mice, width / 2 - 42, -6, 84, 84)
      pen.drawImage(sweet, 4, 74, 50, 50)
      // The sweet runs from 546 to 596, which leaves 4 units free as on the left.
      pen.drawImage(sweet, width - 54, 74, 50, 50)
    })
    pen.drawImage(name, 0, 0, width, height)
    sparkle(pen, [84, 56], 12, theme.bright)
    sparkle(pen, [498, 50], 13, theme.bright)
  })
  const lit = relief(flat, { depth: 4, strength: 0.25 })
  return paint(width, height, (pen) => pen.drawImage(lit, 0, 0, width, height))
}

const { words, button } = notices(theme, CREAM)

/** Somebody at each side of what is read. */
const beside = (left: () => Picture | Promise<Picture>, right: string, y = 118): Figure[] => [
  { draw: left, x: 40, y, width: 150 },
  { draw: () => figure(right, 256), x: 610, y, width: 150 },
]

/** What is read in the land of sweets. */
export const news = {
  trigger_info: words(
    [800, 360],
    [
      ['The land of sweets invites you to', 52, 42, 'plain'],
      ['10', 214, 150, 'number'],
      ['Free Games', 318, 84],
    ],
    beside(() => couple(256), '🩰'),
  ),
  check_words: words(
    [800, 440],
    [
      ['Bravo!', 102, 76],
      ['The dance has earned', 152, 36, 'plain'],
      ['coins', 384, 52, 'plain'],
    ],
    beside(() => figure('💐', 256), '🎁', 290),
  ),
  not_win_end: words(
    [800, 360],
    [
      ['The dance is over', 190, 84],
      ['Not one sweet was left this time.', 252, 40, 'plain'],
    ],
  ),
  ...button(['ts_button_up', 'ts_button_down'], [330, 84], 'MAY I DANCE?', { look: 'plain', letters: GOLD }),
}
