import {
  apart,
  around,
  down,
  fill,
  glow,
  oval,
  type Pen,
  type Picture,
  paint,
  type Stops,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import { ring } from './cards'
import { rays } from './page'
import { ball } from './round_button'
import { lampRing } from './spin_button'
import { BLUE, type Box, bulbs, type Candy, candyButton, fillBox, gloss, inset, plate, VELVET, within } from './surface'

/** A little thing in front of what was drawn, with its shadow. */
function put(pen: Pen, thing: Picture, x: number, y: number, size: number): void {
  apart(pen, { shadowColor: 'rgba(20,0,40,.75)', shadowBlur: size / 10, shadowOffsetY: size / 20 }, () =>
    pen.drawImage(thing, x - size / 2, y - size / 2, size, size),
  )
}

/** A round button with a little thing that looks out of it. */
export async function porthole(thing: string, colours: Candy, size = 64): Promise<Picture> {
  const one = await figure(thing, 256)
  return paint(96, 96, (pen) => {
    apart(pen, {}, () => {
      pen.translate(48, 47)
      ball(pen, 43, colours, 'up', 0.12)
    })
    put(pen, one, 48, 45, size)
    sparkle(pen, [72, 22], 9)
  })
}

/** A larger one with lamps around it. */
export async function lampHole(thing: string, colours: Candy): Promise<Picture> {
  const one = await figure(thing, 256)
  return paint(132, 132, (pen) => {
    apart(pen, {}, () => {
      pen.translate(66, 64)
      lampRing(pen, 60, false)
      ball(pen, 47, colours, 'up', 0.09)
    })
    put(pen, one, 66, 61, 78)
    sparkle(pen, [94, 32], 12)
  })
}

/** A bubble that rises in one of those. */
export const bubble = (): Picture =>
  paint(48, 48, (pen) => {
    oval(
      pen,
      around(pen, [24, 24], 22, ['rgba(255,255,255,.1)', [0.62, 'rgba(255,255,255,.2)'], '#ffffff']),
      [24, 24],
      22,
    )
    oval(pen, '#ffffff', [16, 15], 5.5, 4)
  })

/** The way to more coins. */
export async function buyButton(colours: Candy): Promise<Picture> {
  const coin = await figure('🪙', 128)
  return paint(132, 68, (pen) => {
    candyButton(pen, { x: 5, y: 4, width: 122, height: 56, radius: 28 }, colours)
    put(pen, coin, 31, 31, 40)
    const material = { fill: ['#ffffff', [0.6, '#fffbe0'], '#ffe79a'] as const, rim: '#7a2a00', edge: '#4a1600' }
    write(pen, 'BUY', 82, 43, { size: 32, material, weight: 0.95, fit: 66 })
  })
}

/** The frame of the player's own face. */
export const faceRing = (): Picture => paint(100, 100, (pen) => ring(pen, 50, 49, 46, 6))

/** A sign with a little thing at its left end and room for words. */
export async function sign(thing: string, width: number, body: Candy): Promise<Picture> {
  const one = await figure(thing, 128)
  return paint(width, 62, (pen) => {
    candyButton(pen, { x: 8, y: 4, width: width - 16, height: 50, radius: 18 }, body)
    put(pen, one, 36, 28, 44)
  })
}

/** Says that something new waits. */
export const noticeDot = (): Picture =>
  paint(34, 34, (pen) => {
    pen.translate(17, 16)
    ball(pen, 14, { light: '#ff9a8a', main: '#ff2a2a', deep: '#8a0018' }, 'up', 0.16)
    fill(pen, '#ffffff', () => {
      pen.roundRect(-2.2, -7.5, 4.4, 9, 2)
      pen.roundRect(-2.2, 3.4, 4.4, 4.4, 2.2)
    })
  })

/** The board that tells of the next level; it points at the star below it. */
export const levelBoard = (): Picture =>
  paint(380, 190, (pen) => {
    const board: Box = { x: 6, y: 4, width: 368, height: 160, radius: 20 }
    const tip = (by: number) => {
      pen.beginPath()
      pen.moveTo(18 + by, 160)
      pen.lineTo(34, 186 - by * 1.6)
      pen.lineTo(50 - by, 160)
      pen.closePath()
    }
    apart(pen, { fillStyle: down(pen, 158, 186, ['#e8a21d', '#a9650c']) }, () => {
      tip(0)
      pen.fill()
    })
    plate(pen, board, { rim: 7, body: VELVET, shadow: 10 })
    gloss(pen, inset(board, 8), 0.12)
    for (const y of [58, 106]) fillBox(pen, { x: 28, y, width: 324, height: 2, radius: 1 }, ['rgba(255,220,255,.25)'])
  })

/** The board for the player's own big win. */
export const winBoard = (cloth: Stops): Picture =>
  paint(620, 470, (pen) => {
    const board: Box = { x: 8, y: 6, width: 604, height: 450, radius: 40 }
    plate(pen, board, { rim: 16, body: cloth, shadow: 14 })
    within(pen, inset(board, 18), () => {
      for (let i = 0; i < 4; i++) rays(pen, 310, 150, 480)
      glow(pen, [310, 150], 330, '#ffffff', 0.3)
    })
    bulbs(pen, inset(board, 8.5), 54, 3.4, ['#ffe27a', '#ff9d4a'])
  })

/** The card for another player's. */
export const winCard = (cloth: Stops): Picture =>
  paint(168, 250, (pen) => {
    const card: Box = { x: 8, y: 6, width: 152, height: 230, radius: 20 }
    plate(pen, card, { rim: 7, body: cloth, shadow: 7 })
    gloss(pen, inset(card, 9), 0.14)
  })

/** A thumb up for somebody's win. */
export async function likeButton(look: 'up' | 'down'): Promise<Picture> {
  const thumb = await figure('👍', 128)
  return paint(112, 44, (pen) => {
    candyButton(pen, { x: 5, y: 4, width: 102, height: 32, radius: 16 }, BLUE, look === 'down')
    put(pen, thumb, 56, look === 'down' ? 21 : 19, 28)
  })
}

/** For one of the best three. */
export async function medal(): Promise<Picture> {
  const one = await figure('🥉', 128)
  return paint(88, 88, (pen) => put(pen, one, 44, 42, 78))
}
