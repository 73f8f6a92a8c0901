import { rays } from '../recipes/backdrop'
import { button, type Look } from '../recipes/button'
import { around, chance, fade, type Picture, paint } from '../recipes/canvas'
import { FIVE_BY_THREE, windowSize } from '../recipes/frame'
import { GOLD, type Material, write } from '../recipes/lettering'
import { chest, coin } from './chest'
import { bubbles, put } from './sea'
import { theme } from './theme'

/** Plain words among those of gold. */
const FOAM: Material = { fill: ['#ffffff', '#c8f4ff'], rim: '#f4ffff', edge: '#04204a' }

/** What news of the free game is read on, as large as the reels' window: the hold of the wreck, full of gold. */
export async function hold(): Promise<Picture> {
  const [width, height] = windowSize(FIVE_BY_THREE)
  const picture = paint(width, height, (pen) => {
    pen.fillStyle = around(pen, [width / 2, height * 0.42], 520, ['#2f8fe0', [0.45, '#1a4fae'], '#0a1450'])
    pen.fillRect(0, 0, width, height)
    rays(pen, [width / 2, height * 0.42], 620, '#a8f0ff', { count: 24, strength: 0.22 })
    bubbles(pen, [0, 0], width, height * 0.8, 46, 3)
    pen.fillStyle = around(pen, [width / 2, height * 0.45], 420, [
      fade('#04103a', 0.6),
      [0.7, fade('#04103a', 0.25)],
      fade('#04103a', 0),
    ])
    pen.fillRect(0, 0, width, height)
    const random = chance(4)
    const heap = Array.from({ length: 420 }, () => {
      const x = random() * width
      const side = Math.abs((2 * x) / width - 1)
      return [x, height + 8 - random() * (26 + 74 * side ** 2.4), random() * 0.8 - 0.4] as const
    })
    for (const [x, y, turn] of heap.sort((a, b) => a[1] - b[1]))
      coin(pen, [x, y], 13, 0.55 + 0.3 * Math.abs(turn), turn)
  })
  const pen = picture.getContext('2d')
  await put(pen, [
    [chest(), 84, height - 106, 150, -4],
    ['👑', width - 76, height - 104, 92, 10],
    ['🪸', width - 22, height - 70, 90],
  ])
  return picture
}

type Line = readonly [text: string, foot: number, size: number, plain?: boolean]

/** Lines of letters, each with its foot and its size. The number stands between them. */
const words = (...lines: readonly Line[]): Picture =>
  paint(820, 400, (pen) => {
    for (const [text, foot, size, plain] of lines)
      write(pen, text, 410, foot, {
        size,
        face: theme.face,
        material: plain ? FOAM : GOLD,
        fit: 780,
        weight: plain ? 0.5 : 0.85,
      })
  })

export const triggerInfo = () => words(['A wreck full of gold!', 70, 52, true], ['FREE GAMES', 300, 74])
export const retriggerInfo = () => words(['There is more below!', 80, 54, true], ['MORE FREE GAMES', 306, 58])
export const retriggerMax = () =>
  words(['THE HOLD IS FULL', 170, 82], ['No ship can carry more free games.', 240, 40, true])
export const checkWords = () => words(['WHAT A HAUL!', 86, 82], ['coins for the captain', 304, 46, true])
export const notWinEnd = () =>
  words(
    ['ONLY SEAWEED!', 160, 86],
    ['The captain will dive again:', 232, 42, true],
    ['next time there is gold.', 280, 42, true],
  )

export const startButton = (look: Look) =>
  button(
    {
      width: 300,
      height: 84,
      theme,
      sign: (pen) => write(pen, 'DIVE!', 0, 16, { size: 46, face: theme.face, material: GOLD, weight: 0.7 }),
    },
    look,
  )
