import { rays } from '../recipes/backdrop'
import { button, type Look } from '../recipes/button'
import { apart, around, down, fade, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { GOLD, type Material, SILVER, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { border, box } from '../recipes/panel'
import { garland, leaf, palm } from './jungle'
import { fan, PLUMES } from './plumes'
import { flamingo, monkey, theme, tiger } from './theme'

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

/** The game on the street of games. */
export async function streetLogo(): Promise<Picture> {
  const [hero, left, right] = [await tiger(300), await monkey(240), await flamingo(240)]
  return paint(320, 170, (pen) => {
    const inside = () => pen.roundRect(7, 6, 306, 156, 22)
    pen.save()
    pen.beginPath()
    inside()
    pen.clip()
    pen.fillStyle = down(pen, 0, 170, ['#5a1678', [0.35, '#e23a62'], [0.62, '#ff9a3a'], '#6a1f3f'])
    pen.fillRect(0, 0, 320, 170)
    rays(pen, [160, 76], 260, '#ffe9a0', { count: 20, strength: 0.5 })
    glow(pen, [160, 74], 130, '#ffe08a', 0.9)
    palm(pen, [22, 170], 150, 18, { seed: 2 })
    palm(pen, [298, 170], 150, -18, { seed: 4 })
    garland(pen, [-8, 4], [328, 4], 16, PLUMES, { size: 15, lit: true })
    fan(pen, [160, 128], 116, { count: 11, spread: 190 })
    for (const [one, x, size, flip] of [
      [left, 64, 88, 1],
      [right, 256, 92, -1],
    ] as const)
      apart(pen, { shadowColor: 'rgba(20,0,30,.7)', shadowBlur: 9 }, () => {
        pen.translate(x, 84)
        pen.scale(flip, 1)
        pen.drawImage(one, -size / 2, -size / 2, size, size)
      })
    apart(pen, { shadowColor: 'rgba(20,0,30,.7)', shadowBlur: 12 }, () => pen.drawImage(hero, 98, 2, 124, 124))
    pen.fillStyle = down(pen, 96, 164, [fade('#2a0430', 0), fade('#2a0430', 0.85)])
    pen.fillRect(0, 96, 320, 70)
    pen.restore()
    border(pen, inside, { top: 6, bottom: 162, width: 8, metal: theme.metal })
    write(pen, theme.name.toUpperCase(), 160, 148, { size: 50, face, material: letters, fit: 284 })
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

type Line = readonly [text: string, foot: number, size: number, plain?: boolean]

const words = (width: number, height: number, lines: readonly Line[], more?: (pen: Pen) => void): Picture =>
  paint(width, height, (pen) => {
    more?.(pen)
    for (const [text, foot, size, plain] of lines)
      write(pen, text, width / 2, foot, {
        size,
        face: plain ? 'lilita' : face,
        material: plain ? CREAM : letters,
        fit: width * 0.95,
        weight: plain ? 0.7 : 0.9,
      })
  })

export const triggerWords = () =>
  words(700, 300, [
    ['The drums are calling!', 44, 40, true],
    ['10 FREE GAMES', 160, 112],
    ['4 more tigers in every game,', 226, 38, true],
    ['up to 40', 276, 42, true],
  ])
export const checkWords = () =>
  words(700, 400, [
    ['WHAT A PARTY!', 64, 74],
    ['The carnival has won', 112, 36, true],
    ['coins', 330, 44, true],
  ])
export const retriggerWords = () =>
  words(700, 320, [
    ['Nobody goes home yet:', 46, 42, true],
    ['10 MORE', 168, 128],
    ['FREE GAMES', 290, 104],
  ])

export const startButton = (look: Look) =>
  button({ width: 340, height: 100, theme, word: 'LET’S DANCE', letters: SILVER }, look)

/** The tigers that have come to the reels are counted on this. */
export async function added(): Promise<Picture> {
  const hero = await tiger(160)
  return paint(150, 226, (pen) => {
    box(pen, 5, 32, 140, 186, { theme, colour: '#7a1478', edge: 7, radius: 22, lit: 0.5 })
    pen.drawImage(hero, 34, 0, 82, 82)
    pen.fillStyle = fade(theme.deep, 0.5)
    pen.beginPath()
    pen.roundRect(22, 78, 106, 72, 14)
    pen.fill()
    const line = { face, material: GOLD, fit: 112, weight: 0.7 } as const
    write(pen, 'EXTRA', 75, 174, { ...line, size: 22 })
    write(pen, 'TIGERS', 75, 200, { ...line, size: 26 })
  })
}
