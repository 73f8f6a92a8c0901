/*
 * Draws the game's name, its small and large boards and a sheet that darkens what lies under it.
 * The small boards share one panel of 160 by 74, and themeOf recolours the theme for one kind of
 * free games, numbered 0 to 2. Pictures that come as promises are awaited before paint, whose
 * callback draws at once and cannot wait. ofKind hands out its pictures under names that end in
 * the kind.
 */
import { apart, glow, type Pen, type Picture, paint } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { GOLD, type Material, write } from '../recipes/lettering'
import { logo } from '../recipes/logo'
import { notices } from '../recipes/notices'
import { box } from '../recipes/panel'
import type { SkeletonDrawing } from '../recipes/skeleton'
import type { Theme } from '../recipes/theme'
import { firebird, turtle } from './heroes'
import { mask } from './masks'
import { theme } from './theme'

const { face } = theme

/** Plain words among coloured ones. */
const CREAM: Material = { fill: ['#ffffff', '#fff0cc'], rim: '#3a1030', edge: '#1c0618' }

/** How the three kinds of free games look: of water, of fire, of both. */
const KINDS = [
  { main: '#1258b4', deep: '#04184a', bright: '#8ff2ff', accent: '#12a0e0', name: 'WAVE' },
  { main: '#a8281a', deep: '#2a0408', bright: '#ffc04a', accent: '#f2600c', name: 'FIRE' },
  { main: '#5a2a9a', deep: '#16063a', bright: '#ffb0e0', accent: '#c43aa8', name: 'WAVE & FIRE' },
] as const
/**
 * The order of the spreads matters: the kind's four colours replace the theme's, then name is put
 * back, or kind 1 would carry FIRE as the name of the whole game.
 */
const themeOf = (kind: number): Theme => ({ ...theme, ...KINDS[kind]!, name: theme.name })

export async function sign(): Promise<Picture> {
  const flower = await emoji('🌺', 90)
  const name = logo(theme.name, theme, { width: 500, height: 116, size: 92, bow: 10 })
  return paint(500, 116, (pen) => {
    pen.drawImage(name, 0, 0)
    pen.drawImage(flower, 232, 66, 40, 40)
  })
}

const BOARD = [160, 74] as const
const small = (draw: (pen: Pen) => void): Picture =>
  paint(BOARD[0], BOARD[1], (pen) => {
    // The panel ends at 67 of 74, which leaves 7 below it and 3 on the other sides. draw comes
    // after it, in the coordinates of the whole board, so 80 is the middle.
    box(pen, 3, 3, BOARD[0] - 6, BOARD[1] - 10, { theme, edge: 6, radius: 16, lit: 0.4 })
    draw(pen)
  })

export const ways = (): Picture =>
  small((pen) => {
    write(pen, '1024', 80, 39, { size: 38, face, material: GOLD, weight: 0.7 })
    write(pen, 'WAYS', 80, 60, { size: 20, face, material: CREAM, weight: 0.6 })
  })

/** Three masks call a hero: small pictures that take turns. */
export function banner(): SkeletonDrawing {
  const [wave, flame] = [mask('wave', 76), mask('flame', 76)]
  const told = [
    [[wave, wave, wave], 'WAVE GAMES'],
    [[flame, flame, flame], 'FIRE GAMES'],
    [[wave, flame], 'BOTH GAMES'],
  ] as const
  // The same strings name the frames, the pictures, the slots and the tracks of the animation;
  // they must agree, or a board loses its frame or its fading.
  const names = told.map((_, i) => `banner${i}`)
  // How long a board stands, so one round lasts 15. banner1 rises from 5 to 5.3, holds until 9.999
  // and is gone at 10.3, while banner2 rises from 10 to 10.3. banner0 has a track of its own,
  // since it is visible at 0 and comes back from 14.7 to 15.
  const stay = 5
  return {
    quality: 88,
    frames: Object.fromEntries(
      told.map(([masks, words], i) => [
        names[i]!,
        small((pen) => {
          // 61 is the middle, 80, less half a mask of 38. Three masks land at 21, 61 and 101, two
          // at 41 and 81.
          for (const [n, one] of masks.entries()) pen.drawImage(one, 61 + (n - (masks.length - 1) / 2) * 40, 5, 38, 38)
          write(pen, words, 80, 62, { size: 22, face, material: CREAM, weight: 0.6, fit: 136 })
        }),
      ]),
    ),
    bones: [{ name: 'root' }],
    slots: names.map((name, i) => ({ name, bone: 'root', picture: name, alpha: i ? 0 : 1 })),
    pictures: Object.fromEntries(names.map((name) => [name, { frame: name }])),
    animations: {
      turn: {
        length: 3 * stay,
        slots: Object.fromEntries(
          names.map((name, i) => [
            name,
            {
              alpha: (i
                ? [
                    [i * stay, 0],
                    [i * stay + 0.3, 1],
                    [(i + 1) * stay - 0.001, 1],
                    [(i + 1) * stay + 0.3, 0],
                  ]
                : [
                    [0, 1],
                    [stay, 1],
                    [stay + 0.3, 0],
                    [3 * stay - 0.3, 0],
                    [3 * stay, 1],
                  ]) as [number, number][],
            },
          ]),
        ),
      },
    },
  }
}

/** The board on which everything about a kind of free games is told. */
const tile = (kind: number): Picture =>
  paint(700, 420, (pen) => {
    const own = themeOf(kind)
    box(pen, 8, 6, 684, 400, { theme: own, edge: 18, radius: 46, lit: 0.6 })
    glow(pen, [350, 190], 300, own.bright, 0.3)
  })

const SIZE = [700, 420] as const
const { words } = notices(theme, CREAM)

/** What is written on every board; numbers stand between the lines. */
export const news = {
  retrigger_info: words(SIZE, [
    ['ONCE MORE!', 100, 66],
    ['MORE FREE GAMES', 346, 50, 'plain'],
  ]),
  retrigger_max: words(SIZE, [
    ['THE MOST THERE IS!', 130, 60],
    ['200 FREE GAMES', 230, 60],
    ['Enjoy them all', 320, 44, 'plain'],
  ]),
  check_words: words(SIZE, [
    ['THE ISLAND GIVES YOU', 100, 52],
    ['COINS', 346, 52, 'plain'],
  ]),
}

/** What a kind of free games has for itself. */
export const ofKind = (kind: number) => ({
  // Icon and tile are painted only when their function is called. In the words below, kind 0 gets
  // two wave masks, kind 1 two flames and kind 2 one of each, with a margin of 92 on both sides.
  [`bonus_icon_${kind}`]: () => waitingBoard(kind),
  [`tile_${kind}`]: () => tile(kind),
  [`trigger_info_${kind}`]: words(
    SIZE,
    [
      [kind < 2 ? `${KINDS[kind]!.name} GAMES` : KINDS[kind]!.name, 92, 68],
      ['FREE GAMES', 302, 48, 'plain'],
    ],
    [
      { draw: () => mask(kind === 1 ? 'flame' : 'wave', 150), x: 92, y: 108 },
      { draw: () => mask(kind === 0 ? 'wave' : 'flame', 150), x: 458, y: 108 },
    ],
  ),
  ...notices(themeOf(kind), CREAM).button([`start_up_${kind}`, `start_down_${kind}`], [250, 84], 'START', {
    look: 'plain',
  }),
})

/** Free games that wait: their hero on a board of its element. How often they come is told beside it. */
async function waitingBoard(kind: number): Promise<Picture> {
  // The index is the kind: 0 the turtle, 1 the firebird. Both are drawn whichever kind is asked
  // for, because kind 2 shows the two together.
  const heroes = [await turtle(128, false), firebird(128, false)]
  const own = themeOf(kind)
  return paint(164, 92, (pen) => {
    box(pen, 3, 3, 158, 82, { theme: own, edge: 6, radius: 20, lit: 0.5 })
    glow(pen, [46, 44], 44, own.bright, 0.7)
    const put = (hero: Picture, x: number, size: number) =>
      apart(pen, { shadowColor: 'rgba(0,0,20,.8)', shadowBlur: 4 }, () =>
        pen.drawImage(hero, x - size / 2, 44 - size / 2, size, size),
      )
    if (kind < 2) put(heroes[kind]!, 46, 72)
    else {
      put(heroes[0]!, 32, 52)
      put(heroes[1]!, 64, 52)
    }
    write(pen, 'NEXT', 118, 33, { size: 24, face, material: CREAM, weight: 0.6 })
  })
}

/** Darkness over a scene. */
export const shade = (): Picture =>
  paint(16, 9, (pen) => {
    // One even colour, so 16 by 9 is enough and stretching it over a scene loses nothing.
    pen.fillStyle = 'rgba(2,4,22,.78)'
    pen.fillRect(0, 0, 16, 9)
  })
