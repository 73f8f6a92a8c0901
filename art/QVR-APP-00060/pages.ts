import { button, type Look } from '../recipes/button'
import { around, fade, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { GOLD, type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { theme } from './theme'

const { face } = theme

/** Plain words among golden ones. */
const CREAM: Material = { fill: ['#ffffff', '#ffeec8'], rim: '#8a3420', edge: '#30040f' }

/** Her name, between the candles. */
export function logo(): Picture {
  const flat = paint(430, 129, (pen) => {
    glow(pen, [215, 70], 150, theme.bright, 0.4)
    write(pen, 'Madame', 212, 56, { size: 54, face, material: theme.letters, weight: 0.9, fit: 236 })
    write(pen, 'Macaw', 212, 117, { size: 70, face, material: theme.letters, weight: 0.9, fit: 290 })
    sparkle(pen, [352, 40], 15, theme.bright)
    sparkle(pen, [78, 46], 12, theme.bright)
  })
  return relief(flat, { depth: 3, strength: 0.3 })
}

/** Lines of letters in a soft shade, each with its foot and its size. */
function words(
  width: number,
  height: number,
  lines: readonly (readonly [text: string, y: number, size: number, plain?: boolean])[],
): Picture {
  return paint(width, height, (pen) => {
    pen.save()
    pen.translate(width / 2, height / 2)
    pen.scale(1, height / width)
    pen.fillStyle = around(pen, [0, 0], width / 2, [
      fade('#22030f', 0.85),
      [0.6, fade('#22030f', 0.6)],
      fade('#22030f', 0),
    ])
    pen.fillRect(-width / 2, -width / 2, width, width)
    pen.restore()
    for (const [text, y, size, plain] of lines)
      if (plain)
        write(pen, text, width / 2, y, { size, face: 'lilita', material: CREAM, fit: width * 0.86, weight: 0.62 })
      else write(pen, text, width / 2, y, { size, face, material: GOLD, fit: width * 0.86, weight: 0.9 })
  })
}

export const triggerInfo = () =>
  words(580, 400, [
    ['I see in your cards', 74, 38, true],
    ['10', 214, 150],
    ['Free games', 298, 72],
    ['and cards that fill the reels', 352, 28, true],
  ])
export const retriggerInfo = () =>
  words(620, 400, [
    ['The stars smile once more', 82, 38, true],
    ['+10', 228, 150],
    ['Free games', 318, 72],
  ])
export const retriggerMax = () =>
  words(620, 400, [
    ['All the stars smile', 92, 40, true],
    ['999', 232, 140],
    ['Free games, no more', 318, 56],
  ])
/** The amount stands in the middle. */
export const checkWords = () =>
  words(1000, 440, [
    ['Your fortune', 106, 82],
    ['All free games together', 352, 38, true],
  ])

export const startButton = (look: Look) =>
  button({ width: 420, height: 100, theme, word: 'SHOW ME', letters: CREAM }, look)
