import { rays } from '../recipes/backdrop'
import { apart, around, down, fade, fill, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { notices } from '../recipes/notices'
import { box } from '../recipes/panel'
import { garland, leaf, palm } from './jungle'
import { fan, PLUMES } from './plumes'
import { theme, tiger } from './theme'

const { face, letters } = theme

const CREAM: Material = { fill: ['#ffffff', '#ffeecb'], rim: '#fff6dc', edge: '#2c0634' }

/** The name on a fan of feathers, with the one who roars. */
export async function logo(): Promise<Picture> {
  const [width, height] = [308, 116]
  const hero = await tiger(240)
  const drawn = paint(width * 2, height * 2, (pen) => {
    pen.scale(2, 2)
    glow(pen, [154, 60], 120, theme.bright, 0.5)
    fan(pen, [154, 104], 104, { count: 11, spread: 150 })
    pen.drawImage(hero, 108, -4, 92, 92)
    write(pen, theme.name.toUpperCase(), 154, 106, { size: 56, face, material: letters, fit: 284, weight: 0.95 })
  })
  const lit = relief(drawn, { depth: 5, strength: 0.3 })
  return paint(width, height, (pen) => {
    pen.drawImage(lit, 0, 0, width, height)
    sparkle(pen, [36, 68], 9, theme.bright)
    sparkle(pen, [276, 74], 11, theme.bright)
  })
}

/** What news stands on: a clearing at night, as large as the reels' window. */
export function tile(): Picture {
  const [width, height] = [876, 504]
  return paint(width, height, (pen) => {
    pen.fillStyle = down(pen, 0, height, ['#2a0a5e', [0.45, '#8a1a86'], [0.8, '#d8316a'], '#4a0f3a'])
    pen.fillRect(0, 0, width, height)
    rays(pen, [width / 2, 300], 620, '#ffd27a', { count: 26, strength: 0.34 })
    glow(pen, [width / 2, 270], 420, '#ff8ad0', 0.45)
    for (const side of [0, 1])
      apart(pen, {}, () => {
        if (side) {
          pen.translate(width, 0)
          pen.scale(-1, 1)
        }
        palm(pen, [70, 540], 400, 30, { trunk: '#3a1248', fronds: '#1a5a62', light: '#ff7ab0', seed: 3 })
        fan(pen, [20, height + 20], 240, { count: 7, spread: 110, turn: 38, seed: 2 })
        for (const [turn, colour] of [
          [62, '#0f7a55'],
          [14, '#1f9a52'],
          [38, '#3fae3a'],
        ] as const)
          leaf(pen, [-10, height + 16], 150, turn, { colour })
      })
    garland(pen, [-10, 6], [width / 2, 2], 34, PLUMES, { size: 26, lit: true })
    garland(pen, [width / 2, 2], [width + 10, 6], 34, PLUMES, { size: 26, lit: true })
    pen.fillStyle = around(pen, [width / 2, height / 2], 420, [
      fade('#1c0430', 0.72),
      [0.6, fade('#1c0430', 0.55)],
      fade('#1c0430', 0),
    ])
    pen.fillRect(0, 0, width, height)
  })
}

const { words, line, button } = notices(theme, CREAM)

/** What is written over it. */
export const news = {
  Transition_01: words(
    [700, 300],
    [
      ['The drums are calling!', 44, 40, 'plain'],
      ['10 FREE GAMES', 160, 112],
      ['4 more tigers in every game,', 226, 38, 'plain'],
      ['up to 40', 276, 42, 'plain'],
    ],
  ),
  Transition_02: words(
    [700, 400],
    [
      ['WHAT A PARTY!', 64, 74],
      ['The carnival has won', 112, 36, 'plain'],
      ['coins', 316, 44, 'plain'],
    ],
  ),
  Transition_04: words(
    [700, 320],
    [
      ['Nobody goes home yet:', 46, 42, 'plain'],
      ['10 MORE', 168, 128],
      ['FREE GAMES', 290, 104],
    ],
  ),
  ...button(['transition_fsup_btn', 'transition_fsdown_btn'], [340, 100], 'LET’S DANCE', {
    letters: { ...CREAM, rim: CREAM.edge },
  }),
}

/** The tigers that have come to the reels are counted on this. */
export async function added(): Promise<Picture> {
  const hero = await tiger(160)
  return paint(150, 226, (pen) => {
    box(pen, 5, 32, 140, 186, { theme, colour: '#7a1478', edge: 7, radius: 22, lit: 0.5 })
    pen.drawImage(hero, 34, 0, 82, 82)
    fill(pen, fade(theme.deep, 0.5), () => pen.roundRect(22, 78, 106, 72, 14))
    line(pen, 'EXTRA', 75, 177, 28, 'plain', 118)
    line(pen, 'TIGERS', 75, 205, 31, 'plain', 118)
  })
}

/** Which free game is played is written on this. */
export const counter = (): Picture =>
  paint(164, 62, (pen) => box(pen, 4, 4, 156, 52, { theme, colour: '#3d0f66', edge: 5, radius: 20, lit: 0.3 }))
