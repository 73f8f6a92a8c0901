import { rays } from '../recipes/backdrop'
import { button, type Look } from '../recipes/button'
import { apart, around, fade, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { ASH, GOLD, ICE, type Material, RUBY, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { border } from '../recipes/panel'
import { board } from './frame'
import { curtain } from './land'
import { AURORA, moon, theme, wolf } from './theme'

const { face } = theme
/** Notices cover the reels. */
const [WIDTH, HEIGHT] = [876, 496]
const SNOW: Material = { fill: ['#ffffff', '#d8fbff'], rim: '#0f6585', edge: '#03263a' }

export function logo(): Picture {
  const flat = paint(354, 136, (pen) => {
    glow(pen, [177, 76], 170, '#2fe0a8', 0.4)
    write(pen, 'Aurora', 177, 64, { size: 70, face, material: AURORA, weight: 0.9, fit: 300 })
    write(pen, 'Wolf', 177, 127, { size: 76, face, material: AURORA, weight: 0.9, fit: 300 })
    sparkle(pen, [300, 26], 15, theme.bright)
    sparkle(pen, [72, 104], 12, theme.bright)
  })
  return relief(flat, { depth: 3, strength: 0.3 })
}

type Words = readonly (readonly [text: string, y: number, size: number, plain?: boolean])[]

function words(pen: Pen, x: number, width: number, lines: Words): void {
  for (const [text, y, size, plain] of lines)
    if (plain) write(pen, text, x, y, { size, face: 'lilita', material: SNOW, fit: width, weight: 0.6 })
    else write(pen, text, x, y, { size, face, material: GOLD, fit: width, weight: 0.9 })
}

const notice = (lines: Words, x = WIDTH / 2, width = 740): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    pen.drawImage(board(WIDTH, HEIGHT), 0, 0)
    words(pen, x, width, lines)
  })

export const startBoard = () => board(WIDTH, HEIGHT)
export const triggerInfo = () =>
  paint(WIDTH, HEIGHT, (pen) =>
    words(pen, WIDTH / 2, 720, [
      ['The wolf has called the lights', 98, 44, true],
      ['Free Games', 342, 76],
    ]),
  )
export const startButton = (look: Look) => button({ width: 274, height: 84, theme, word: 'START', letters: SNOW }, look)

export const retriggerInfo = () =>
  notice(
    [
      ['More lights!', 176, 76],
      ['The night goes on', 256, 42, true],
      ['with more free games', 314, 42, true],
    ],
    330,
    480,
  )
export const retriggerMax = () =>
  notice([
    ['The longest night', 170, 78],
    ['200 free games are the most', 264, 44, true],
    ['that one night can have.', 322, 44, true],
    ['Enjoy them all', 418, 56],
  ])
export const checkWords = () =>
  notice([
    ['The lights brought you', 136, 56],
    ['in your free games', 410, 40, true],
  ])
export const complete = () =>
  notice([
    ['The lights fade', 210, 84],
    ['The free games are over.', 290, 42, true],
    ['The wolf will call again!', 346, 42, true],
  ])

/** Northern light over the dark reels. */
export const luckyLight = (): Picture =>
  paint(888, 456, (pen) => {
    pen.save()
    pen.beginPath()
    pen.rect(0, 0, 888, 456)
    pen.clip()
    curtain(pen, [-60, 250], 1000, 260, 5, undefined, 0.7)
    curtain(pen, [-60, 430], 1000, 300, 12, undefined, 0.7)
    rays(pen, [444, 228], 460, theme.bright, { count: 22, strength: 0.2 })
    pen.restore()
  })
export const luckyWords = (): Picture =>
  paint(800, 330, (pen) => {
    write(pen, 'Lucky you!', 400, 164, { size: 160, face, material: GOLD, fit: 760 })
    write(pen, 'The lights bring free games', 400, 260, { size: 56, material: SNOW, fit: 740, weight: 0.7 })
    for (const [x, y, size] of [
      [60, 60, 30],
      [738, 82, 34],
      [690, 196, 18],
    ] as const)
      sparkle(pen, [x, y], size, theme.bright)
  })

/** A multiplier by its value: dim until it counts. */
export function multiplier(value: number, lit: boolean): Picture {
  const material = !lit ? ASH : value >= 8 ? RUBY : value >= 5 ? GOLD : ICE
  return paint(84, 84, (pen) => {
    if (lit) {
      pen.fillStyle = around(pen, [42, 42], 41, ['#ffffff', [0.35, fade('#9fffe6', 0.8)], fade('#2fe0a8', 0)])
      pen.fillRect(0, 0, 84, 84)
    }
    write(pen, `×${value}`, 42, 56, { size: 42, face: 'titan', material, fit: 62, weight: 0.7 })
  })
}

/** The game's house on the street of games. */
export async function streetLogo(): Promise<Picture> {
  const [head, full, firs] = [await wolf(), await moon(), await figure('🌲', 160)]
  return paint(320, 170, (pen) => {
    const inside = () => pen.roundRect(8, 6, 304, 154, 24)
    pen.save()
    pen.beginPath()
    inside()
    pen.clip()
    pen.fillStyle = around(pen, [160, 60], 200, ['#1b8f9a', '#0b4a6c', '#03121f'])
    pen.fillRect(0, 0, 320, 170)
    curtain(pen, [-40, 84], 400, 90, 3, undefined, 0.9)
    curtain(pen, [-40, 130], 420, 110, 8, undefined, 0.7)
    apart(pen, { globalAlpha: 0.95 }, () => pen.drawImage(full, 206, 8, 84, 78))
    for (const [x, size] of [
      [4, 92],
      [44, 70],
      [226, 74],
      [254, 96],
    ] as const)
      pen.drawImage(firs, x, 148 - size, size, size)
    pen.drawImage(head, 87, 2, 146, 138)
    pen.restore()
    border(pen, inside, { top: 6, bottom: 160, width: 8, metal: theme.metal })
    write(pen, theme.name, 160, 150, { size: 48, face, material: AURORA, fit: 284 })
  })
}
