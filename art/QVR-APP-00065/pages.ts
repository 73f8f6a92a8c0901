import { rays } from '../recipes/backdrop'
import { button, type Look } from '../recipes/button'
import { apart, around, down, fade, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { GOLD, type Material, paragraph, write } from '../recipes/lettering'
import { toned } from '../recipes/light'
import { type Frames, sequence } from '../recipes/sheet'
import { alight } from './city'
import { neonSign, neonText, tube } from './neon'
import { GAS, theme } from './theme'
import { gecko } from './walls'

// Above the reels

const LOGO = [480, 130] as const

/** What both faces of the sign hang on. */
export const logoBoard = (): Picture =>
  paint(...LOGO, (pen) => {
    const path = () => pen.roundRect(14, 6, 452, 88, 26)
    apart(pen, { shadowColor: 'rgba(0,0,0,.8)', shadowBlur: 14, shadowOffsetY: 4, fillStyle: '#10062e' }, () => {
      pen.beginPath()
      path()
      pen.fill()
    })
    pen.fillStyle = around(pen, [240, 50], 250, ['#4a1f9c', [0.6, '#230d5c'], '#10062e'])
    pen.beginPath()
    path()
    pen.fill()
    tube(pen, path, GAS.cyan, 5)
  })

export const nameFace = (): Picture =>
  paint(...LOGO, (pen) => neonText(pen, theme.name, 240, 72, { size: 68, colour: GAS.pink, fit: 410 }))

export const prizeFace = (): Picture =>
  paint(...LOGO, (pen) =>
    neonText(pen, 'THE BRIGHTEST SIGN PAYS', 240, 33, { size: 20, colour: GAS.lime, face: 'lilita' }),
  )

/** Light that runs through the name, added to it. */
export async function nameShine(count: number): Promise<Frames> {
  const letters = paint(...LOGO, (pen) => {
    pen.font = `68px ${theme.face}`
    pen.textAlign = 'center'
    pen.fillStyle = '#fff'
    pen.translate(240, 72)
    const { width } = pen.measureText(theme.name)
    if (width > 410) pen.scale(410 / width, 1)
    pen.fillText(theme.name, 0, 0)
  })
  return sequence('logo_shine_', count, (at) => ({
    picture: paint(...LOGO, (pen) => {
      const x = -60 + at * 600
      pen.fillStyle = around(pen, [x, 50], 78, ['#ffffff', [0.4, fade(GAS.cyan, 0.8)], fade(GAS.cyan, 0)])
      pen.fillRect(0, 0, 480, 130)
      pen.globalCompositeOperation = 'destination-in'
      pen.drawImage(letters, 0, 0)
      pen.globalCompositeOperation = 'source-over'
      if (at > 0.05 && at < 0.95) sparkle(pen, [x, 30 + 14 * Math.sin(at * 9)], 15, '#ffffff', at * 5)
    }),
    stored: 0.6,
  }))
}

/** News run along the upper edge of the frame. */
export const banner = (): Picture =>
  paint(602, 38, (pen) => {
    pen.fillStyle = down(pen, 0, 38, ['#1a0c4a', '#07031c'])
    pen.beginPath()
    pen.roundRect(3, 3, 596, 32, 14)
    pen.fill()
    tube(pen, () => pen.roundRect(4, 4, 594, 30, 13), GAS.violet, 3)
  })
export const news = (text: string): Picture =>
  paint(602, 38, (pen) =>
    apart(pen, { shadowColor: GAS.amber, shadowBlur: 7 }, () =>
      paragraph(pen, text, 301, 26, { size: 20, face: 'lilita', colour: '#ffe9a8', width: 590 }),
    ),
  )

// Signs that fly in behind the words of the free game

export function backdrop(): Picture {
  const city = alight()
  return paint(1280, 720, (pen) => {
    pen.filter = 'blur(7px) brightness(0.5) saturate(1.2)'
    pen.drawImage(city, -20, -20, 1320, 760)
    pen.filter = 'none'
    rays(pen, [640, 345], 820, '#ff8ad0', { count: 24, strength: 0.3 })
    pen.fillStyle = around(pen, [640, 345], 520, [
      fade('#12053a', 0.82),
      [0.65, fade('#12053a', 0.6)],
      fade('#12053a', 0),
    ])
    pen.fillRect(0, 0, 1280, 720)
  })
}

/** The gecko's own sign. */
export async function geckoAd(): Promise<Picture> {
  const [sign, palm] = [await neonSign('🦎', 300, GAS.lime, { body: 0.4 }), await neonSign('🌴', 230, GAS.pink)]
  return paint(520, 420, (pen) => {
    pen.drawImage(palm, 300, 20)
    pen.translate(275, 142)
    pen.rotate(0.6)
    pen.drawImage(sign, -150, -150)
  })
}

/** A ball of golden mirrors. */
export async function ball(): Promise<Picture> {
  const mirrors = toned(await figure('🪩', 256), ['#5a2200', [0.4, '#d98200'], [0.7, '#ffd23a'], '#fffbe0'])
  return paint(360, 360, (pen) => {
    glow(pen, [180, 180], 178, GAS.amber, 0.8)
    pen.drawImage(mirrors, 40, 40, 280, 280)
    for (const [x, y, size] of [
      [110, 110, 34],
      [236, 140, 24],
      [170, 236, 28],
    ] as const)
      sparkle(pen, [x, y], size, '#fff3c0', x)
  })
}

const [WIDE, HIGH] = [860, 430]
const title = (pen: Pen, text: string, y: number, size: number, colour: string = GAS.pink) =>
  neonText(pen, text, WIDE / 2, y, { size, colour, fit: 800 })
const plain = (pen: Pen, text: string, y: number, size = 36) =>
  paragraph(pen, text, WIDE / 2, y, { size, colour: '#fff3fb', width: 780, face: 'lilita' })

export const triggerInfo = () =>
  paint(WIDE, HIGH, (pen) => {
    title(pen, 'FREE GAMES', 262, 112)
    plain(pen, 'More signs are alight on every reel', 316, 32)
  })
export const retriggerInfo = () =>
  paint(WIDE, HIGH, (pen) => {
    title(pen, 'MORE POWER!', 118, 96, GAS.lime)
    title(pen, 'FREE GAMES', 396, 92)
  })
export const retriggerMax = () =>
  paint(WIDE, HIGH, (pen) => {
    title(pen, 'FULL POWER!', 130, 104, GAS.lime)
    plain(pen, 'The city can take no more than', 210)
    title(pen, '200 FREE GAMES', 320, 74)
  })
export const checkWords = () =>
  paint(WIDE, HIGH, (pen) => {
    title(pen, 'WHAT A NIGHT!', 84, 84)
    plain(pen, 'The free games have won', 136)
    plain(pen, 'coins', 400, 44)
  })
export const nothingWon = () =>
  paint(WIDE, HIGH, (pen) => {
    title(pen, 'LIGHTS OUT', 170, 104, GAS.cyan)
    plain(pen, 'The free games are over.\nThe next night will be brighter!', 250)
  })

export const count = (spins: number) =>
  paint(320, 170, (pen) =>
    write(pen, String(spins), 160, 142, { size: 158, face: 'titan', material: GOLD, weight: 0.8 }),
  )

const WHITE: Material = { fill: ['#ffffff', '#fff0f8'], rim: '#a3005a', edge: '#4a0030' }
export const startButton = (look: Look) =>
  button({ width: 400, height: 92, theme, word: 'LIGHT IT UP', letters: WHITE }, look)

/** The game's house on the street. */
export async function streetLogo(): Promise<Picture> {
  const hero = await gecko()
  const bars = await Promise.all(
    (
      [
        ['🌴', GAS.pink],
        ['🍸', GAS.cyan],
        ['🎷', GAS.amber],
        ['🍒', GAS.lime],
      ] as const
    ).map(([what, colour]) => neonSign(what, 84, colour, { body: 0.25 })),
  )
  return paint(320, 170, (pen) => {
    const inside = () => pen.roundRect(8, 7, 304, 152, 24)
    pen.save()
    pen.beginPath()
    inside()
    pen.clip()
    pen.fillStyle = down(pen, 0, 170, ['#12083c', '#4a1a9c', '#c02a8c'])
    pen.fillRect(0, 0, 320, 170)
    rays(pen, [160, 70], 220, '#8af2ff', { count: 18, strength: 0.3 })
    glow(pen, [160, 66], 110, GAS.lime, 0.6)
    for (const [i, sign] of bars.entries()) pen.drawImage(sign, [14, 66, 180, 228][i]!, [36, 10, 10, 36][i]!)
    pen.save()
    pen.translate(160, 66)
    pen.rotate(0.5)
    pen.drawImage(hero, -64, -64, 128, 128)
    pen.restore()
    pen.fillStyle = down(pen, 90, 165, [fade('#10042e', 0), fade('#10042e', 0.85)])
    pen.fillRect(0, 90, 320, 80)
    pen.restore()
    tube(pen, inside, GAS.cyan, 6)
    neonText(pen, theme.name, 160, 148, { size: 48, colour: GAS.pink, fit: 284 })
  })
}
