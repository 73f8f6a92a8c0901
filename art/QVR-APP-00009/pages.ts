/*
 * Makes what the player reads around the free games: a framed tile of night and fog, and the words
 * and the button that go with it. The tile is painted in layers, from its shadow through the
 * clipped inside to the border and the figures on its corners. The words are given as lines with a
 * place and a size, and the figures beside them as functions, to be painted by the shared notices
 * recipe.
 */
import { rays } from '../recipes/backdrop'
import { apart, around, chance, fade, fill, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import type { Material } from '../recipes/lettering'
import { notices } from '../recipes/notices'
import { border } from '../recipes/panel'
import { cauldron, magician } from './company'
import { theme } from './theme'

/**
 * Shared by the notices and the button, which takes the dark edge for its rim as well.
 */
const CREAM: Material = { fill: ['#ffffff', '#f0ffd0'], rim: '#f6ffe0', edge: '#1c0840' }

const [WIDTH, HEIGHT] = [892, 482]
const MIDDLE = WIDTH / 2

/** What the crystal ball shows: night, fog and stars, on which all news of the free game stands. */
export async function tile(): Promise<Picture> {
  const [cap, lotus] = await Promise.all([figure('🍄', 128), figure('🪷', 128)])
  return paint(WIDTH, HEIGHT, (pen) => {
    // One outline for the shadowed ground, the clip and the border, so that the three fit exactly.
    const path = () => pen.roundRect(16, 14, WIDTH - 32, HEIGHT - 30, 46)
    // Painted before the clip, which would cut the shadow away.
    apart(pen, { shadowColor: 'rgba(0,0,0,.75)', shadowBlur: 14, shadowOffsetY: 5 }, () => fill(pen, theme.deep, path))
    // A clip can be taken back just by a restore, so the save has to come before it.
    pen.save()
    pen.beginPath()
    path()
    pen.clip()
    pen.fillStyle = around(pen, [MIDDLE, HEIGHT * 0.45], 480, ['#9a4af0', [0.45, '#4a1a9c'], '#12052e'])
    pen.fillRect(0, 0, WIDTH, HEIGHT)
    rays(pen, [MIDDLE, HEIGHT * 0.45], 480, '#d8ff8a', { count: 22, strength: 0.2 })
    // One row of random numbers feeds the fog and then the stars: another number of fog patches
    // would also move the stars.
    const random = chance(6)
    for (let i = 0; i < 46; i++) {
      const [x, size] = [random() * WIDTH, 40 + random() * 60]
      // The fog lies along the foot and climbs towards the sides: at the very edge it stands 446 *
      // 0.06, about 27, higher than in the middle.
      const y = HEIGHT - 6 - random() * 46 + Math.abs(x - MIDDLE) * -0.06
      // One patch in three is pale.
      const colour = i % 3 ? '#6ad82a' : '#c8ffa0'
      pen.fillStyle = around(pen, [x, y], size, [fade(colour, 0.34), fade(colour, 0)])
      pen.fillRect(x - size, y - size, 2 * size, 2 * size)
    }
    for (let i = 0; i < 22; i++)
      sparkle(pen, [40 + random() * (WIDTH - 80), 30 + random() * 300], 3 + random() * 8, '#ffe86a')
    // Ends the clip, so that the outer half of the border and the figures on the corners are not
    // cut.
    pen.restore()
    // Top and bottom are those of the outline: 14, and 14 + 482 - 30 = 466.
    border(pen, path, { top: 14, bottom: HEIGHT - 16, width: 12, metal: theme.metal })
    for (const [picture, x, y, size] of [
      [cap, 42, 34, 62],
      [cap, WIDTH - 42, 34, 62],
      [lotus, 42, HEIGHT - 38, 62],
      [lotus, WIDTH - 42, HEIGHT - 38, 62],
    ] as const)
      apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 6 }, () =>
        pen.drawImage(picture, x - size / 2, y - size / 2, size, size),
      )
  })
}

/**
 * Both makers come from one call and so share the theme and the letters.
 */
const { words, button } = notices(theme, CREAM)
/**
 * The size of the first words; the other two bring their own. The const keeps it a pair, not a
 * list of any length.
 */
const SIZE = [660, 264] as const

/** What the magician says. */
export const news = {
  trigger_words: words(
    SIZE,
    [
      ['Abracadabra!', 50, 52],
      ['7', 170, 130, 'number'],
      ['Free Games', 238, 62],
    ],
    [
      { draw: () => magician(170), x: 4, y: 54 },
      { draw: () => cauldron(160), x: 496, y: 62 },
    ],
  ),
  // Nothing stands below it, so it takes the middle of the tile.
  retrigger_words: words(
    [660, 400],
    [
      ['The brew boils over!', 182, 46],
      ['+7', 306, 130, 'number'],
      ['Free Games', 374, 62],
    ],
    [{ draw: () => cauldron(170), x: [0, 490], y: 186 }],
  ),
  // The total stands in the middle.
  check_words: words(
    [820, 330],
    [
      ['Ribbit! You won', 58, 62],
      ['coins in free games', 302, 38, 'plain'],
    ],
    [
      { draw: () => magician(166), x: 0, y: 84 },
      { draw: () => cauldron(162), x: 656, y: 88 },
    ],
  ),
  ...button(['start_up', 'start_down'], [330, 88], 'Cast the spell', {
    colour: '#5fb81a',
    letters: { ...CREAM, rim: CREAM.edge },
  }),
}
