import { rays } from '../recipes/backdrop'
import { button, type Look } from '../recipes/button'
import { apart, down, fade, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { GOLD, type Material, paragraph, write } from '../recipes/lettering'
import { shine } from '../recipes/light'
import { logo } from '../recipes/logo'
import { border, box } from '../recipes/panel'
import { type Frames, held } from '../recipes/sheet'
import { BLUE, drawBall, GOLD as GOLDEN, RED } from './balls'
import { day } from './scenery'
import { PAINT, seal, theme } from './theme'

/** The game's name, over which light runs; the balls beside it roll. */
export function name(prefix: string, count: number): Frames {
  const letters = logo(theme.name, theme, { width: 480, height: 96, size: 70, bow: 8 })
  return held(`${prefix}_`, count, 2, 1, (at) =>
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
    pen.fillStyle = down(pen, 4, 32, ['#1d4fc8', '#0a1f7a'])
    pen.beginPath()
    path()
    pen.fill()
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

const [WIDTH, HEIGHT] = [900, 470]
const words = (draw: (pen: Pen) => void): Picture => paint(WIDTH, HEIGHT, draw)
const title = (pen: Pen, text: string, y: number, size: number) =>
  write(pen, text, WIDTH / 2, y, { size, face: theme.face, material: theme.letters, fit: 760 })
const plain = (pen: Pen, text: string, y: number, size = 34) =>
  paragraph(pen, text, WIDTH / 2, y, { size, colour: '#fff6df', width: 740, face: 'lilita' })

export async function tile(): Promise<Picture> {
  const artist = await seal(256)
  return words((pen) => {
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

export const triggerInfo = () =>
  words((pen) => {
    title(pen, 'FREE GAMES', 128, 80)
    plain(pen, 'More balls roll over every reel', 336, 30)
  })
export const retriggerInfo = () =>
  words((pen) => {
    title(pen, 'ENCORE!', 148, 96)
    plain(pen, 'more free games', 372, 44)
  })
export const retriggerMax = () =>
  words((pen) => {
    title(pen, 'FULL HOUSE!', 170, 96)
    plain(pen, 'There is no room for more than', 250)
    title(pen, '200 FREE GAMES', 350, 70)
  })
export const checkWords = () =>
  words((pen) => {
    title(pen, 'BRAVO!', 138, 92)
    plain(pen, 'The free games have won', 186)
    plain(pen, 'coins', 376, 42)
  })
export const nothingWon = () =>
  words((pen) => {
    title(pen, 'SEE YOU SOON!', 200, 88)
    plain(pen, 'The free games are over.\nThe next ball will be a golden one!', 272)
  })

export const count = (spins: number) =>
  paint(300, 160, (pen) =>
    write(pen, String(spins), 150, 134, { size: 142, face: 'titan', material: GOLD, weight: 0.8 }),
  )

const WHITE: Material = { fill: ['#ffffff', '#fff0f0'], rim: '#9a0418', edge: '#5a0010' }
export const startButton = (look: Look) =>
  button({ width: 380, height: 92, theme, word: 'ROLL THE BALLS', letters: WHITE }, look)

/** The game's house on the street. */
export async function streetLogo(): Promise<Picture> {
  const artist = await seal(256)
  const harbour = day()
  return paint(320, 170, (pen) => {
    const inside = () => pen.roundRect(8, 7, 304, 152, 24)
    pen.save()
    pen.beginPath()
    inside()
    pen.clip()
    pen.drawImage(harbour, 0, 60, 1280, 660, 0, 0, 320, 166)
    rays(pen, [160, 74], 230, '#fff6c0', { count: 20, strength: 0.4 })
    glow(pen, [160, 70], 100, '#ffffff', 0.4)
    for (const [x, y, size, art, turn] of [
      [48, 62, 30, BLUE, 10],
      [270, 60, 31, RED, 36],
    ] as const) {
      pen.save()
      pen.translate(x, y)
      drawBall(pen, size, art, turn, 0)
      pen.restore()
    }
    apart(pen, { shadowColor: 'rgba(4,8,60,.8)', shadowBlur: 9, shadowOffsetY: 4 }, () => {
      pen.translate(160, 74)
      pen.scale(-1, 1)
      pen.drawImage(artist, -60, -52, 120, 120)
    })
    pen.save()
    pen.translate(190, 28)
    drawBall(pen, 19, GOLDEN, 20, 0)
    pen.restore()
    pen.fillStyle = down(pen, 96, 165, [fade(PAINT.navy, 0), fade(PAINT.navy, 0.85)])
    pen.fillRect(0, 96, 320, 74)
    pen.restore()
    border(pen, inside, { top: 7, bottom: 159, width: 7, metal: theme.metal })
    write(pen, theme.name, 160, 147, { size: 42, face: theme.face, material: theme.letters, fit: 276 })
  })
}
