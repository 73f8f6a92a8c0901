import { glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { type Figure, notices } from '../recipes/notices'
import { mirrorBall } from './mirror_ball'
import { DOLLY, dancer, GOLDIE } from './singers'
import { SUNSET, theme } from './theme'

const { face } = theme

const CREAM: Material = { fill: ['#ffffff', '#ffe6c8'], rim: '#a31450', edge: '#3d0822' }

/** The name over the reels, between two mirror balls. */
export function logo(): Picture {
  const [width, height] = [532, 178]
  const ball = mirrorBall(120, 0.3)
  const flat = paint(width * 2, height * 2, (pen) => {
    pen.scale(2, 2)
    for (const x of [130, 266, 402]) glow(pen, [x, 70], 104, '#ff9ac6', 0.4)
    for (const x of [130, 358]) pen.drawImage(ball, x, 6, 44, 44)
    write(pen, 'FUNKY', width / 2, 45, { size: 45, face, material: CREAM, weight: 0.9 })
    write(pen, 'FLAMINGO', width / 2, 116, { size: 86, face, material: SUNSET, fit: 500, weight: 0.75 })
    sparkle(pen, [34, 62], 13, theme.bright)
    sparkle(pen, [500, 104], 12, theme.bright)
  })
  const lit = relief(flat, { depth: 4, strength: 0.3 })
  return paint(width, height, (pen) => pen.drawImage(lit, 0, 0, width, height))
}

const { words, button } = notices({ ...theme, letters: SUNSET }, CREAM)
const SCREEN = [1280, 720] as const

/** Two of the singers beside what is read. */
const singers: readonly Figure[] = [
  { draw: async () => (await dancer(DOLLY, 400, 'right'))({ lean: 0.5, dip: 0 }), x: 4, y: 236 },
  { draw: async () => (await dancer(GOLDIE, 400, 'left'))({ lean: 0.5, dip: 0 }), x: 945, y: 236 },
]

/** What free games say of themselves. The game writes numbers between the words. */
export const news = {
  Transition_01: words(SCREEN, [
    ['SHOWTIME!', 168, 100],
    ['FREE GAMES', 358, 58],
  ]),
  Transition_02: words(
    SCREEN,
    [
      ['ENCORE!', 170, 112],
      ['The crowd throws', 246, 40, 'plain'],
      ['coins onto the stage', 500, 40, 'plain'],
    ],
    singers,
  ),
  Transition_03: words(
    SCREEN,
    [
      ['SHY AUDIENCE', 296, 80],
      ['No coins tonight, but the singers', 392, 40, 'plain'],
      ['will be back for another show.', 446, 40, 'plain'],
    ],
    singers,
  ),
  Transition_04: words(
    SCREEN,
    [
      ['ONE MORE SONG!', 168, 92],
      ['MORE FREE GAMES', 358, 58],
    ],
    singers,
  ),
  Transition_05: words(
    SCREEN,
    [
      ['ALL NIGHT LONG!', 296, 74],
      ['You have all 300 free games', 392, 44, 'plain'],
      ['that fit into one night.', 448, 44, 'plain'],
    ],
    singers,
  ),
  ...button(['transition_start_up', 'transition_start_down'], [310, 88], 'LET’S DANCE', {
    look: 'plain',
    colour: '#f2287c',
  }),
}
