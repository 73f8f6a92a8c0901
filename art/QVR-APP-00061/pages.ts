import { apart, around, fade, type Picture, paint } from '../recipes/canvas'
import { helpPages } from '../recipes/help_page'
import { type Material, paragraph, write } from '../recipes/lettering'
import { type Line, notices } from '../recipes/notices'
import { stillBus } from './bus'
import { corgi } from './corgi'
import { clock, symbols, theme } from './theme'

const { face, letters: material } = theme
export const LOGO = [412, 134] as const

/** His name, and he himself. */
export const logo = (): Picture =>
  paint(...LOGO, (pen) => {
    write(pen, 'Conductor', 264, 46, { size: 46, face, material, weight: 0.85, fit: 270 })
    write(pen, 'Corgi', 264, 109, { size: 72, face, material, weight: 0.8, fit: 262 })
    apart(pen, { shadowColor: 'rgba(10,5,40,.6)', shadowBlur: 8, shadowOffsetY: 4 }, () =>
      pen.drawImage(corgi(256), 2, 4, 126, 126),
    )
  })

/** Plain words in the light of a lamp. */
const LAMPLIGHT: Material = { fill: ['#ffffff', '#ffe9b0'], rim: '#14224e', edge: '#060a24' }
const { words, button } = notices(theme, LAMPLIGHT)

const shade = (width: number, height: number): Picture =>
  paint(width, height, (pen) => {
    pen.scale(width / 2, height / 2)
    pen.fillStyle = around(pen, [1, 1], 1, [fade('#060a30', 0.8), [0.6, fade('#060a30', 0.55)], fade('#060a30', 0)])
    pen.fillRect(0, 0, 2, 2)
  })

type Figures = NonNullable<Parameters<typeof words>[2]>
const told = (width: number, height: number, lines: readonly Line[], figures: Figures = []) =>
  words([width, height], lines, [{ draw: () => shade(width, height), x: 0, y: 0 }, ...figures])

/** What he calls out. Amounts stand in the middle. */
export const news = {
  trigger_info: told(
    900,
    480,
    [
      ['The night bus is here!', 192, 52],
      ['10 free games', 296, 94],
    ],
    [{ draw: () => clock(134), x: 383, y: 4 }],
  ),
  retrigger_info: told(900, 420, [
    ['Once more round the town!', 84, 54],
    ['+10', 250, 160, 'number'],
    ['free games', 340, 54],
  ]),
  // The bus stands beside the last line.
  retrigger_max: told(900, 420, [
    ['The bus is full: no more than', 84, 54],
    ['999', 250, 150, 'number'],
    ['free games', 340, 54],
  ]),
  check_words: told(1100, 440, [
    ['Last stop!', 112, 92],
    ['won on the night bus', 362, 40, 'plain'],
  ]),
  not_win_end: told(900, 420, [
    ['Last stop!', 130, 92],
    ['Nothing found tonight.', 226, 48, 'plain'],
    ['The next bus comes soon.', 296, 48, 'plain'],
  ]),
  ...button(['transition_start_up', 'transition_start_down'], [330, 96], 'All aboard!', { size: 46 }),
}

/** The help begins with the bus itself, and with what it does. */
export async function helpBus(): Promise<Picture> {
  const { page, card } = helpPages(theme, symbols)
  const bus = await stillBus()
  return page('Bus 61', (pen) => {
    card(pen, 30, 70, 480, 322)
    pen.drawImage(bus, 50, 82, 113, 299)
    const look = { size: 25, width: 310, colour: '#fff3d6', line: 1.26 }
    const next = paragraph(
      pen,
      'In every game the red bus stops on one of the five reels and makes all of it WILD.',
      332,
      122,
      look,
    )
    paragraph(pen, 'The conductor is WILD, too. Both stand for every symbol but BONUS.', 332, next + 10, look)
  })
}
