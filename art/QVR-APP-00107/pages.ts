import { rays } from '../recipes/backdrop'
import { apart, around, down, fill, glow, type Pen, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { paragraph, write } from '../recipes/lettering'
import { relief, shine } from '../recipes/light'
import { notices, numbers } from '../recipes/notices'
import { border, box } from '../recipes/panel'
import { type Frames, held } from '../recipes/sheet'
import { bat } from './apples'
import { GLOW, SLIME, SUGAR, theme } from './theme'

const { words, button } = notices(theme, SUGAR)

/** The game's name, in which a pumpkin is the O. */
async function name(width: number, height: number, size: number): Promise<Picture> {
  const pumpkin = await figure('🎃', 256)
  const flat = paint(width, height, (pen) => {
    pen.font = `${size}px ${theme.face}`
    const [before, behind] = theme.name.split('O') as [string, string]
    const [left, right] = [pen.measureText(before).width, pen.measureText(behind).width]
    const round = size * 0.95
    const whole = left + round + right
    const fit = Math.min(1, (width - size * 0.4) / whole)
    pen.translate(width / 2, height / 2 + size * 0.34 * fit)
    pen.scale(fit, fit)
    const letters = { size, face: theme.face, material: theme.letters, align: 'left' } as const
    write(pen, before, -whole / 2, 0, letters)
    write(pen, behind, -whole / 2 + left + round, 0, letters)
    pen.drawImage(pumpkin, -whole / 2 + left - round * 0.08, -size * 0.84, round * 1.16, round * 1.16)
  })
  return relief(flat, { depth: 3, strength: 0.4 })
}

/** The logo: bats hold up the name, and light runs through it. */
export async function logo(prefix: string, count: number): Promise<Frames> {
  const [letters, flyer] = [await name(440, 118, 78), await bat(128)]
  return held(prefix, count, 2, 1, (at) =>
    paint(450, 126, (pen) => {
      const flap = Math.sin(at * 6 * Math.PI)
      apart(pen, {}, () => {
        pen.translate(225, 62)
        pen.scale(3.5, 1)
        glow(pen, [0, 0], 62, GLOW.violet, 0.45)
      })
      glow(pen, [170, 62], 62, GLOW.pumpkin, 0.5 + 0.4 * Math.sin(at * Math.PI))
      for (const side of [-1, 1])
        apart(pen, {}, () => {
          pen.translate(225 + side * 186, 31 - 4 * flap)
          pen.rotate(side * (0.22 + 0.14 * flap))
          pen.drawImage(flyer, -32, -28, 64, 64)
        })
      pen.drawImage(shine(letters, at * 1.2 - 0.1), 5, 6)
    }),
  )
}

/** The board on which the highest prize is written. */
export const prizeBoard = (): Picture =>
  paint(330, 88, (pen) => {
    box(pen, 6, 4, 318, 78, { theme, edge: 6, radius: 22, colour: '#5a1a66' })
    paragraph(pen, 'TOP APPLE PAYS', 165, 27, { size: 18, colour: GLOW.slime, face: 'lilita' })
  })

/** News run along the upper edge of the frame. */
export const banner = (): Picture =>
  paint(602, 38, (pen) => {
    const path = () => pen.roundRect(5, 4, 592, 30, 14)
    fill(pen, down(pen, 0, 38, ['#3a1466', '#12042a']), path)
    border(pen, path, { top: 3, bottom: 35, width: 4, metal: theme.metal })
  })
export const news = (text: string): Picture =>
  paint(602, 38, (pen) => paragraph(pen, text, 301, 26, { size: 20, face: 'lilita', colour: '#ffe2a0', width: 570 }))

// The offer to turn two reels again

export async function offerBoard(): Promise<Picture> {
  const flyer = await bat(128)
  return paint(840, 136, (pen) => {
    box(pen, 6, 5, 828, 122, { theme, edge: 7, radius: 30, colour: '#40186e' })
    pen.drawImage(flyer, 22, 12, 54, 54)
    pen.drawImage(flyer, 252, 12, 54, 54)
    write(pen, 'Two bats!', 164, 52, { size: 35, face: theme.face, material: theme.letters, weight: 0.7, fit: 170 })
    paragraph(pen, 'Turn the other two reels again?', 164, 96, {
      size: 18,
      width: 285,
      colour: '#f4e6ff',
      face: 'lilita',
    })
    fill(pen, 'rgba(0,0,0,.4)', () => pen.roundRect(318, 22, 164, 88, 20))
    paragraph(pen, 'FOR', 400, 44, { size: 17, width: 150, colour: GLOW.candle, face: 'lilita' })
  })
}
export const lastChance = (): Picture =>
  paint(284, 46, (pen) => {
    box(pen, 3, 2, 278, 38, { theme, edge: 4, radius: 14, colour: '#b8202a' })
    write(pen, 'Last chance!', 142, 31, { size: 27, face: theme.face, material: SUGAR, weight: 0.6 })
  })
const cross = (pen: Pen) =>
  apart(pen, { strokeStyle: '#fff4e6', lineWidth: 10 }, () => {
    pen.beginPath()
    for (const side of [-1, 1]) {
      pen.moveTo(-14 * side, -14)
      pen.lineTo(14 * side, 14)
    }
    pen.stroke()
  })

/** The buttons that take the offer and refuse it. */
export const respin = {
  ...button(['respin_up', 'respin_down'], [196, 92], 'RESPIN', { look: 'plain' }),
  ...button(['respin_cancel_up', 'respin_cancel_down'], [92, 92], '', { colour: '#b8202a', sign: cross }),
}

// What the free game tells

/** Darkness with a lantern in it. */
export const lantern = (): Picture =>
  paint(1280, 720, (pen) => {
    pen.fillStyle = around(pen, [640, 360], 760, ['#3f0f4a', [0.6, '#260836'], '#0f031c'])
    pen.fillRect(0, 0, 1280, 720)
    rays(pen, [640, 350], 640, GLOW.pumpkin, { count: 22, strength: 0.2 })
  })

/** Who came to see, on the left of it. */
export async function guests(): Promise<Picture> {
  const [pumpkin, ghost, flyer] = await Promise.all([figure('🎃', 256), figure('👻', 256), bat()])
  return paint(480, 720, (pen) => {
    for (const [who, x, y, size, turn, light] of [
      [pumpkin, 176, 460, 210, -0.12, GLOW.pumpkin],
      [ghost, 160, 250, 150, -0.2, GLOW.ghost],
      [flyer, 300, 84, 120, -0.15, GLOW.violet],
    ] as const)
      apart(pen, {}, () => {
        glow(pen, [x, y], size * 0.85, light, 0.55)
        pen.translate(x, y)
        pen.rotate(turn)
        pen.drawImage(who, -size / 2, -size / 2, size, size)
      })
  })
}

const SIZE = [860, 430] as const

/** What is written before the lantern. */
export const told = {
  trigger_info: words(SIZE, [
    ['Inside the great lantern', 118, 54, SLIME],
    ['Free Games', 362, 84],
  ]),
  retrigger_info: words(SIZE, [
    ['More bats!', 96, 84, SLIME],
    ['More free games', 180, 62],
  ]),
  retrigger_max: words(SIZE, [
    ['Full of bats!', 150, 96, SLIME],
    ['The lantern can hold no more than', 224, 36, 'plain'],
    ['200 Free Games', 322, 76],
  ]),
  check_words: words(SIZE, [
    ['Trick or treat!', 84, 80, SLIME],
    ['The free games have brought', 134, 34, 'plain'],
  ]),
  not_win_end: words(SIZE, [
    ['Only tricks!', 190, 96, SLIME],
    ['No treats this time. The next night will come!', 262, 34, 'plain'],
  ]),
  ...button(['start_up', 'start_down'], [250, 92], 'START', { look: 'plain' }),
  ...numbers('spins_', [12, 25], [260, 150], { material: SUGAR }),
}
