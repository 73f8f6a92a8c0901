import { rays } from '../recipes/backdrop'
import { apart, around, down, fade, fill, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { helpPages } from '../recipes/help_page'
import { GOLD, ICE, type Material, paragraph, RUBY, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { type Line, notices } from '../recipes/notices'
import { border } from '../recipes/panel'
import { board } from './frame'
import { curtain } from './land'
import { AURORA, symbols, theme } from './theme'

const { face } = theme
/** Notices cover the reels up to the name. */
const [WIDTH, HEIGHT] = [876, 468]
const SNOW: Material = { fill: ['#ffffff', '#d8fbff'], rim: '#0f6585', edge: '#03263a' }

export function logo(): Picture {
  const flat = paint(354, 136, (pen) => {
    apart(pen, {}, () => {
      pen.translate(177, 68)
      pen.scale(1, 0.4)
      glow(pen, [0, 0], 170, '#2fe0a8', 0.4)
    })
    write(pen, 'Aurora', 177, 57, { size: 64, face, material: AURORA, weight: 0.9, fit: 300 })
    write(pen, 'Wolf', 177, 112, { size: 68, face, material: AURORA, weight: 0.9, fit: 300 })
    sparkle(pen, [300, 26], 15, theme.bright)
    sparkle(pen, [72, 104], 12, theme.bright)
  })
  return relief(flat, { depth: 3, strength: 0.3 })
}

const SIZE = [WIDTH, HEIGHT] as const
const { words, button } = notices(theme, SNOW)
/** Lines on a board that covers the reels. */
const notice = (...lines: readonly Line[]) => words(SIZE, lines, [{ draw: newsBoard, x: 0, y: 0 }])

const newsBoard = () => board(WIDTH, HEIGHT)
/** Both wolves are seen beside it. */
const START = [520, HEIGHT] as const
export const startBoard = () => board(...START)

export const news = {
  trigger_info: words(START, [
    ['The wolf has called the lights', 94, 35, 'plain'],
    ['Free Games', 328, 76],
  ]),
  // The number stands on the right.
  retrigger_info: notice(
    ['More lights!', 192, 80, 'letters', 330],
    ['The night goes on', 282, 44, 'plain', 330],
    ['with more free games', 342, 44, 'plain', 330],
  ),
  retrigger_max: notice(
    ['The longest night', 156, 78],
    ['200 free games are the most', 250, 44, 'plain'],
    ['that one night can have.', 308, 44, 'plain'],
    ['Enjoy them all', 404, 56],
  ),
  check_words: notice(['The lights brought you', 122, 56], ['in your free games', 396, 40, 'plain']),
  fs_bonunscomplete_png: notice(
    ['The lights fade', 196, 84],
    ['The free games are over.', 276, 42, 'plain'],
    ['The wolf will call again!', 332, 42, 'plain'],
  ),
  ...button(['ts_button_up', 'ts_button_down'], [274, 84], 'START', { look: 'plain' }),
}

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

const materialOf = (value: number): Material => (value >= 8 ? RUBY : value >= 5 ? GOLD : ICE)

/** A multiplier by its value: plain until it counts. */
export function multiplier(value: number, lit: boolean, size = 60): Picture {
  const words = `×${value}`
  return paint(size, size, (pen) => {
    pen.scale(size / 60, size / 60)
    if (!lit) {
      const high = value < 10 ? 29 : 25
      return paragraph(pen, words, 30, 30 + 0.36 * high, { size: high, face: 'lilita', colour: '#9cc3d2' })
    }
    pen.fillStyle = around(pen, [30, 30], 29, ['#ffffff', [0.35, fade('#9fffe6', 0.8)], fade('#2fe0a8', 0)])
    pen.fillRect(0, 0, 60, 60)
    write(pen, words, 30, 41, { size: 32, face: 'titan', material: materialOf(value), fit: 46, weight: 0.7 })
  })
}

/** What comes over the multiplier that a fall has lit. */
export const badge = (value: number): Picture =>
  paint(60, 60, (pen) => {
    glow(pen, [30, 30], 27, theme.bright, 0.9)
    // It swells, and leaves the numbers beside it in sight.
    const disc = () => pen.arc(30, 30, 18, 0, 7)
    fill(pen, down(pen, 12, 48, ['#0f7f96', '#053a58']), disc)
    border(pen, disc, { top: 12, bottom: 48, width: 3, metal: theme.metal })
    write(pen, `×${value}`, 30, 39, { size: 25, face: 'titan', material: materialOf(value), fit: 32, weight: 0.7 })
  })

/** The help page of the multipliers, with the words that explain them. */
export async function helpTrail(): Promise<Picture> {
  const page = await helpPages(theme, symbols).told('The trail of lights', [
    'In free games every fall lights the next multiplier. All wins that follow are worth so many times more.',
  ])
  const pen = page.getContext('2d')
  for (const [i, value] of [1, 2, 3, 5, 8].entries()) pen.drawImage(multiplier(value, true, 76), 60 + i * 86, 296)
  return page
}
