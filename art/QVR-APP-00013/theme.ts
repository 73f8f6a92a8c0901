/*
 * Sets the look of the game: its theme and the art of its symbols, listed by id, so the order of
 * that list matters. Figures are laid out by `scene` on a grid of 150 units, which lets the tanuki
 * serve as a symbol, in the logo and on the poster at different sizes. Emoji are loaded first and
 * drawn afterwards inside a synchronous callback. The picture symbols hold functions that draw on
 * demand, while the cards name a letter and a material.
 */
import { apart, type Picture, paint } from '../recipes/canvas'
import { emoji, figure } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import { relief, toned } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { paperLantern } from './lanterns'
import { AMBER, CRIMSON, fallen, MAGIC, SCARLET } from './leaves'

/** A raccoon dog with a magic leaf, a temple garden in autumn, and its lantern festival at night. */
export const theme: Theme = {
  name: 'Maple Tanuki',
  deep: '#150a2c',
  main: '#3b2a86',
  bright: '#ffd27a',
  accent: '#e03a1f',
  metal: BRASS,
  face: 'shojumaru',
  letters: GOLD,
}

/**
 * The stops at 0.42 and 0.54 lie close together, so the light pink turns dark in a narrow band and
 * the letter looks glossy. PERSIMMON has its stops at the same places, which keeps the shine of Q
 * and K at one height.
 */
const BLOSSOM: Material = {
  fill: ['#fff0f6', [0.42, '#ff9cc8'], [0.54, '#dd3c86'], '#ffb4d4'],
  rim: '#fff3f9',
  edge: '#4a0630',
}
const PERSIMMON: Material = {
  fill: ['#fff2c8', [0.42, '#ffac3a'], [0.54, '#dd5a0a'], '#ffbe62'],
  rim: '#fff4d4',
  edge: '#461502',
}

/**
 * Side of the grid that the drawings in `scene` are measured on, and the size of a symbol.
 */
const SIZE = 150

/** A picture of 150 pixels, at any size. */
const scene = (size: number, draw: (pen: Parameters<Parameters<typeof paint>[2]>[0]) => void): Picture =>
  paint(size, size, (pen) => {
    // At 256 the factor is about 1.71, so the head of the tanuki, 134 units wide, comes out about
    // 229 pixels wide.
    pen.scale(size / SIZE, size / SIZE)
    draw(pen)
  })

/** The hero with the leaf on his head that every raccoon dog needs for his tricks. */
export async function tanuki(size = SIZE): Promise<Picture> {
  // Runs from near black through orange in the middle to near white.
  const fur = ['#1a0806', [0.24, '#4a1c0e'], [0.5, '#e08a38'], [0.76, '#ffd592'], '#fffdf4'] as const
  // Coloured before the relief, so that its light and shade fall on the new fur and are not
  // recoloured with it.
  const head = relief(toned(await emoji('🦝', 256), fur), { depth: 8, strength: 0.4 })
  return scene(size, (pen) => {
    pen.drawImage(head, 8, 18, 134, 134)
    // Canvas shadows ignore the scale of the pen, so the blur is scaled by hand: 6 at size 150
    // becomes 10.24 at 256. The leaf comes after the head to lie on top of it.
    apart(pen, { shadowColor: 'rgba(30,0,10,.6)', shadowBlur: 6 * (size / SIZE), shadowOffsetY: 3 }, () =>
      fallen(pen, [78, 32], 35, { turn: 0.35, flat: 0.86, foliage: SCARLET }),
    )
  })
}

/** An animal or a thing among leaves. */
const among =
  (
    who: string,
    [x, y, wide, turn]: readonly [x: number, y: number, size: number, turn: number],
    leaves: readonly (readonly [x: number, y: number, radius: number, turn: number, foliage?: typeof SCARLET])[],
  ) =>
  async (): Promise<Picture> => {
    // Loaded before `scene`, whose callback can't wait.
    const drawn = await figure(who, 256)
    return scene(SIZE, (pen) => {
      apart(pen, {}, () => {
        // Moving, then turning, then drawing from minus half the width makes x and y the middle of
        // the figure and the point it turns about. The deer, 130 wide at (74, 76), covers 9 to 139
        // across and 11 to 141 down.
        pen.translate(x, y)
        pen.rotate(turn)
        pen.drawImage(drawn, -wide / 2, -wide / 2, wide, wide)
      })
      // Drawn after the figure, so the leaves lie in front. A leaf without a fifth value is
      // scarlet.
      for (const [at, high, radius, lean, foliage = SCARLET] of leaves)
        apart(pen, { shadowColor: 'rgba(30,0,10,.55)', shadowBlur: 4 }, () =>
          fallen(pen, [at, high], radius, { turn: lean, foliage }),
        )
    })
  }

const magicLeaf = (): Picture =>
  scene(SIZE, (pen) => {
    apart(pen, { shadowColor: 'rgba(60,10,0,.7)', shadowBlur: 7, shadowOffsetY: 3 }, () =>
      fallen(pen, [75, 80], 68, { turn: 0.12, foliage: MAGIC }),
    )
  })

const festivalLantern = (): Picture =>
  scene(SIZE, (pen) => {
    paperLantern(pen, [75, 72], { width: 104, height: 94, colour: '#ff2a14', lit: 1 })
    // Shares its middle with the lantern and must follow it, or the lantern would cover the leaf.
    fallen(pen, [75, 72], 33, { foliage: MAGIC })
  })

/** By symbol id: wild, scatter, the tanuki and his friends, the tea that he pours, and the cards. */
export const symbols: readonly SymbolArt[] = [
  { figure: magicLeaf, colour: '#7a2bd0', shape: 'round', word: 'Wild', size: 0.94 },
  { figure: festivalLantern, colour: '#1b2f9e', shape: 'round', word: 'Bonus', size: 0.96 },
  { figure: () => tanuki(), colour: '#ff3a22', shape: 'square', size: 0.94 },
  {
    figure: among(
      '🦌',
      [74, 76, 130, 0],
      [
        [22, 128, 20, -0.5],
        [128, 124, 24, 0.6, AMBER],
        [126, 28, 17, 2.2, CRIMSON],
      ],
    ),
    colour: '#12a87a',
    shape: 'square',
    size: 0.92,
  },
  {
    figure: among(
      '🐗',
      [74, 78, 128, 0],
      [
        [126, 126, 22, 0.5],
        [30, 28, 19, -0.6, AMBER],
      ],
    ),
    colour: '#ffb414',
    shape: 'square',
    size: 0.92,
  },
  {
    figure: among(
      '🦋',
      [75, 72, 122, 0.12],
      [
        [26, 124, 21, -0.4, AMBER],
        [124, 126, 19, 0.7],
      ],
    ),
    colour: '#2f9cff',
    shape: 'square',
    size: 0.92,
  },
  {
    figure: among('🫖', [74, 74, 126, 0], [[118, 122, 22, 0.5, AMBER]]),
    colour: '#9a48ea',
    shape: 'square',
    size: 0.92,
  },
  { letter: 'A', colour: '#ff6a4a', material: RUBY },
  { letter: 'K', colour: '#ffb04a', material: PERSIMMON },
  { letter: 'Q', colour: '#ff9cc8', material: BLOSSOM },
  { letter: 'J', colour: '#c78bff', material: VIOLET },
  { letter: '10', colour: '#6fd0ff', material: ICE },
  { letter: '9', colour: '#7be07a', material: EMERALD },
]
