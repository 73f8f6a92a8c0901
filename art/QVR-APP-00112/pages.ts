import { rays } from '../recipes/backdrop'
import { apart, down, fill, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { GOLD, type Material, paragraph } from '../recipes/lettering'
import { shine } from '../recipes/light'
import { logo } from '../recipes/logo'
import { notices, numbers } from '../recipes/notices'
import { border, box } from '../recipes/panel'
import { type Frames, held } from '../recipes/sheet'
import { BLUE, drawBall, GOLD as GOLDEN, RED } from './balls'
import { seal, theme } from './theme'

/** The game's name, over which light runs; the balls beside it roll. */
export function name(prefix: string, count: number): Frames {
  const letters = logo(theme.name, theme, { width: 480, height: 96, size: 70, bow: 8 })
  return held(prefix, count, 2, 1, (at) =>
    paint(500, 108, (pen) => {
      pen.drawImage(shine(letters, at * 1.3), 10, 8)
      if (at > 0.1 && at < 0.75) sparkle(pen, [30 + at * 590, 30], 14 * Math.sin((at - 0.1) * 4.8), '#ffffff', at * 4)
    }),
  )
}

const WIDE = 250
const plate = (draw: (pen: Pen) => void): Picture =>
  paint(WIDE, 36, (pen) => {
    const path = () => pen.roundRect(4, 4, WIDE - 8, 28, 13)
    fill(pen, down(pen, 4, 32, ['#1d4fc8', '#0a1f7a']), path)
    border(pen, path, { top: 4, bottom: 32, width: 4, metal: theme.metal })
    draw(pen)
  })
export const banner = (): Picture => plate(() => {})
export const news = (text: string): Picture =>
  paint(WIDE, 36, (pen) =>
    paragraph(pen, text, WIDE / 2, 25, { size: 19, face: 'lilita', colour: '#fff3c4', width: 400 }),
  )
export const gameType = (): Picture =>
  plate((pen) => paragraph(pen, 'FREE GAMES', WIDE / 2, 26, { size: 23, face: 'lilita', colour: '#fff3c4' }))
export const priceSign = (): Picture =>
  plate((pen) => {
    apart(pen, {}, () => {
      pen.translate(24, 18)
      drawBall(pen, 12, GOLDEN, 20, 0)
    })
    paragraph(pen, 'PAYS', 66, 25, { size: 19, face: 'lilita', colour: '#fff3c4' })
  })

// What is told in the free game

const SIZE = [900, 470] as const
const WHITE: Material = { fill: ['#ffffff', '#fff0f0'], rim: '#9a0418', edge: '#5a0010' }
const { words, button } = notices(theme, WHITE)

export async function tile(): Promise<Picture> {
  const artist = await seal(256)
  return paint(...SIZE, (pen) => {
    box(pen, 40, 34, 820, 412, { theme, radius: 60, edge: 14, lit: 0.4 })
    pen.save()
    pen.beginPath()
    pen.roundRect(56, 50, 788, 380, 46)
    pen.clip()
    rays(pen, [450, 230], 560, '#8fd0ff', { count: 24, strength: 0.3 })
    pen.restore()
    for (const [x, y, size, art, turn] of [
      [62, 398, 46, RED, 12],
      [126, 428, 34, BLUE, 30],
      [838, 402, 44, BLUE, 24],
      [776, 430, 32, GOLDEN, 50],
    ] as const) {
      pen.save()
      pen.translate(x, y)
      drawBall(pen, size, art, turn, 0)
      pen.restore()
    }
    apart(pen, { shadowColor: 'rgba(4,8,60,.7)', shadowBlur: 12, shadowOffsetY: 6 }, () =>
      pen.drawImage(artist, 0, -4, 150, 150),
    )
    pen.save()
    pen.translate(838, 66)
    drawBall(pen, 44, GOLDEN, 20, 0)
    pen.restore()
  })
}

/** What is written on the tile. */
export const told = {
  trigger_info: words(SIZE, [
    ['FREE GAMES', 128, 80],
    ['More balls roll over every reel', 336, 34, 'plain'],
  ]),
  retrigger_info: words(SIZE, [
    ['ENCORE!', 148, 96],
    ['more free games', 372, 50, 'plain'],
  ]),
  retrigger_max: words(SIZE, [
    ['FULL HOUSE!', 170, 96],
    ['There is no room for more than', 250, 38, 'plain'],
    ['200 FREE GAMES', 350, 70],
  ]),
  check_words: words(SIZE, [
    ['BRAVO!', 138, 92],
    ['The free games have won', 186, 38, 'plain'],
    ['coins', 376, 48, 'plain'],
  ]),
  not_win_end: words(SIZE, [
    ['SEE YOU SOON!', 200, 88],
    ['The free games are over.', 272, 38, 'plain'],
    ['The next ball will be a golden one!', 322, 38, 'plain'],
  ]),
  ...button(['start_up', 'start_down'], [380, 92], 'ROLL THE BALLS', { look: 'plain' }),
  ...numbers('spins_', [10, 20], [300, 160], { material: GOLD, size: 142 }),
}
