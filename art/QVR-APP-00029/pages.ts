import { button, type Look } from '../recipes/button'
import { apart, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { drips } from './honey'
import { theme } from './theme'

const { face, letters } = theme

/** Plain words among those of honey. */
const CREAM: Material = { fill: ['#ffffff', '#fff0c4'], rim: '#fff8e0', edge: '#3f1602' }

/** As brown as a bear, so that the honey on it shows. */
const FUR: Material = {
  fill: ['#ffb45e', [0.42, '#d8651a'], [0.56, '#8a3208'], '#e08434'],
  rim: '#fff4d2',
  edge: '#3f1602',
}

/** The name under honey, and those who came for it. */
export async function logo(): Promise<Picture> {
  const [width, height] = [560, 144]
  const [bee, bear] = await Promise.all([figure('🐝', 200), figure('🐻', 200)])
  const name = paint(width * 2, height * 2, (pen) => {
    pen.scale(2, 2)
    apart(pen, { letterSpacing: '3px' }, () =>
      write(pen, theme.name, width / 2, 130, { size: 80, face, material: FUR, fit: 520, weight: 0.85 }),
    )
    apart(pen, { globalCompositeOperation: 'source-atop' }, () => drips(pen, [10, 60], 540, 30, { count: 30, seed: 6 }))
  })
  const flat = paint(width * 2, height * 2, (pen) => {
    pen.scale(2, 2)
    glow(pen, [width / 2, 78], 200, '#fff3b0', 0.35)
    apart(pen, { shadowColor: 'rgba(50,16,0,.7)', shadowBlur: 8, shadowOffsetY: 4 }, () => {
      pen.drawImage(bear, 252, 0, 86, 86)
      pen.translate(488, 42)
      pen.rotate(0.2)
      pen.drawImage(bee, -30, -30, 60, 60)
    })
    pen.drawImage(name, 0, 0, width, height)
    sparkle(pen, [46, 62], 12, theme.bright)
    sparkle(pen, [416, 50], 10, theme.bright)
  })
  const lit = relief(flat, { depth: 4, strength: 0.25 })
  return paint(width, height, (pen) => pen.drawImage(lit, 0, 0, width, height))
}

type Line = readonly [text: string, foot: number, size: number, plain?: boolean]

/** Lines of letters, each with its foot and its size. */
const words = (height: number, lines: readonly Line[], more?: (pen: Pen) => void): Picture =>
  paint(760, height, (pen) => {
    more?.(pen)
    for (const [text, foot, size, plain] of lines)
      write(pen, text, 380, foot, {
        size,
        face: plain ? 'lilita' : face,
        material: plain ? CREAM : letters,
        fit: 720,
        weight: plain ? 0.5 : 0.9,
      })
  })

/** Somebody at each side of what is read. */
const beside = async (left: string, right: string, top = 118): Promise<(pen: Pen) => void> => {
  const [one, other] = await Promise.all([figure(left, 256), figure(right, 256)])
  return (pen) =>
    apart(pen, { shadowColor: 'rgba(40,12,0,.7)', shadowBlur: 10, shadowOffsetY: 4 }, () => {
      pen.drawImage(one, 36, top, 150, 150)
      pen.drawImage(other, 574, top, 150, 150)
    })
}

// The number stands in the middle of both.

export const triggerInfo = async () =>
  words(
    360,
    [
      ['The hive is open!', 76, 46, true],
      ['FREE GAMES', 306, 68],
    ],
    await beside('🐻', '🌻'),
  )
export const checkWords = async () =>
  words(
    440,
    [
      ['SWEET HARVEST!', 82, 74],
      ['The bees have gathered', 130, 38, true],
      ['coins', 328, 56, true],
    ],
    await beside('🍯', '🐻', 284),
  )
export const notWinEnd = async () =>
  words(
    400,
    [
      ['THE POT IS EMPTY', 100, 66],
      ['The bees fly out again:', 312, 38, true],
      ['next time there will be honey.', 358, 38, true],
    ],
    await beside('🍯', '🐝'),
  )

export const startButton = (look: Look) =>
  button({ width: 330, height: 84, theme, colour: '#3fae2a', word: 'HONEY, PLEASE', letters: CREAM }, look)
