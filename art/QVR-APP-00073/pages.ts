import { button, type Look } from '../recipes/button'
import { apart, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { GOLD, type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { couple } from './dancers'
import { icing, mint } from './sweets'
import { theme } from './theme'

const { face, letters } = theme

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
  const name = paint(width * 2, height * 2, (pen) => {
    pen.scale(2, 2)
    write(pen, theme.name, width / 2, 120, { size: 80, face, material: PLUM, fit: 500, weight: 0.85 })
    apart(pen, { globalCompositeOperation: 'source-atop' }, () => icing(pen, [20, 52], 560, 24, 40))
  })
  const flat = paint(width * 2, height * 2, (pen) => {
    pen.scale(2, 2)
    glow(pen, [width / 2, 78], 220, '#ffd0a8', 0.4)
    apart(pen, { shadowColor: 'rgba(50,0,30,.7)', shadowBlur: 8, shadowOffsetY: 4 }, () => {
      pen.drawImage(mice, width / 2 - 42, -6, 84, 84)
      pen.drawImage(sweet, 4, 74, 50, 50)
      pen.drawImage(sweet, width - 54, 74, 50, 50)
    })
    pen.drawImage(name, 0, 0, width, height)
    sparkle(pen, [84, 56], 12, theme.bright)
    sparkle(pen, [498, 50], 13, theme.bright)
  })
  const lit = relief(flat, { depth: 4, strength: 0.25 })
  return paint(width, height, (pen) => pen.drawImage(lit, 0, 0, width, height))
}

type Line = readonly [text: string, foot: number, size: number, plain?: boolean]

/** Lines of letters, each with its foot and its size. */
const words = (height: number, lines: readonly Line[], more?: (pen: Pen) => void): Picture =>
  paint(800, height, (pen) => {
    more?.(pen)
    for (const [text, foot, size, plain] of lines)
      write(pen, text, 400, foot, {
        size,
        face: plain ? 'lilita' : face,
        material: plain ? CREAM : letters,
        fit: 760,
        weight: plain ? 0.5 : 0.9,
      })
  })

/** Somebody at each side of what is read. */
const beside = async (left: string | Picture, right: string, top = 118): Promise<(pen: Pen) => void> => {
  const [one, other] = await Promise.all([left, right].map((who) => (typeof who === 'string' ? figure(who, 256) : who)))
  return (pen) =>
    apart(pen, { shadowColor: 'rgba(40,0,30,.7)', shadowBlur: 10, shadowOffsetY: 4 }, () => {
      pen.drawImage(one!, 40, top, 150, 150)
      pen.drawImage(other!, 610, top, 150, 150)
    })
}

// The number stands in the middle of both.

export const triggerInfo = async () =>
  words(
    360,
    [
      ['The curtain rises for', 72, 44, true],
      ['Free Games', 312, 72],
    ],
    await beside(await couple(256), '🩰'),
  )
export const checkWords = async () =>
  words(
    440,
    [
      ['Bravo!', 116, 78],
      ['The dance has earned', 162, 36, true],
      ['coins', 364, 50, true],
    ],
    await beside('💐', '🎁', 284),
  )
export const notWinEnd = async () =>
  words(
    400,
    [
      ['The Curtain Falls', 110, 76],
      ['No sweets this time.', 300, 40, true],
      ['The dancers will be back!', 348, 40, true],
    ],
    await beside('🎭', '🍬', 126),
  )

export const startButton = (look: Look) =>
  button({ width: 330, height: 84, theme, word: 'MAY I DANCE?', letters: GOLD }, look)
