import { button, type Look } from '../recipes/button'
import { glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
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

type Line = readonly [text: string, foot: number, size: number, plain?: boolean]

/** Lines of letters, each with its foot and its size, on a picture of the whole screen. */
const words = (lines: readonly Line[], more?: (pen: Pen) => void): Picture =>
  paint(1280, 720, (pen) => {
    more?.(pen)
    for (const [text, foot, size, plain] of lines)
      write(pen, text, 640, foot, {
        size,
        face: plain ? 'lilita' : face,
        material: plain ? CREAM : SUNSET,
        weight: plain ? 0.5 : 0.85,
      })
  })

/** Two of the singers beside what is read. */
async function between(): Promise<(pen: Pen) => void> {
  const [one, other] = await Promise.all([dancer(DOLLY, 400, 'right'), dancer(GOLDIE, 400, 'left')])
  const [left, right] = [one({ lean: 0.5, dip: 0 }), other({ lean: 0.5, dip: 0 })]
  return (pen) => {
    pen.drawImage(left, 4, 236)
    pen.drawImage(right, 1276 - right.width, 236)
  }
}

// The game writes the numbers of these between their words.

export const triggerInfo = () =>
  words([
    ['SHOWTIME!', 168, 100],
    ['FREE GAMES', 358, 58],
  ])
export const checkWords = async () =>
  words(
    [
      ['ENCORE!', 170, 112],
      ['The crowd throws', 246, 40, true],
      ['coins onto the stage', 500, 40, true],
    ],
    await between(),
  )
export const retriggerInfo = async () =>
  words(
    [
      ['ONE MORE SONG!', 168, 92],
      ['FREE GAMES', 358, 58],
    ],
    await between(),
  )

export const retriggerMax = async () =>
  words(
    [
      ['ALL NIGHT LONG!', 296, 74],
      ['You have all 300 free games', 392, 44, true],
      ['that fit into one night.', 448, 44, true],
    ],
    await between(),
  )
export const notWinEnd = async () =>
  words(
    [
      ['SHY AUDIENCE', 296, 80],
      ['No coins tonight, but the singers', 392, 40, true],
      ['will be back for another show.', 446, 40, true],
    ],
    await between(),
  )

export const startButton = (look: Look) =>
  button({ width: 310, height: 88, theme, colour: '#f2287c', word: 'LET’S DANCE', letters: CREAM }, look)
