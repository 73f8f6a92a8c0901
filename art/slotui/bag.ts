import { rays } from '../recipes/backdrop'
import {
  apart,
  around,
  chance,
  down,
  fill,
  glow,
  oval,
  type Pen,
  type Picture,
  paint,
  sparkle,
} from '../recipes/canvas'
import { border } from '../recipes/panel'
import { BRASS } from '../recipes/theme'
import { drawCoin, GOLD_COIN } from './coin'

const SIZE = 240
const VELVET = ['#ff7ab0', '#c41a6a', '#5a0636'] as const

interface Pose {
  /** Wider and lower, or the other way round. */
  squash?: number
  turn?: number
  lift?: number
  /** 0 is tied, 1 wide open. */
  open?: number
}

/** The belly of the bag, with its folds. (0, 0) is the middle of its foot. */
function belly(pen: Pen): void {
  const path = () => {
    pen.moveTo(-20, -84)
    pen.bezierCurveTo(-66, -72, -74, -8, -46, 0)
    pen.quadraticCurveTo(0, 9, 46, 0)
    pen.bezierCurveTo(74, -8, 66, -72, 20, -84)
    pen.closePath()
  }
  apart(pen, { shadowColor: 'rgba(20,0,20,.6)', shadowBlur: 9, shadowOffsetY: 4 }, () => fill(pen, '#3a0224', path))
  pen.save()
  pen.beginPath()
  path()
  pen.clip()
  pen.fillStyle = around(pen, [-16, -54], 92, VELVET)
  pen.fillRect(-80, -100, 160, 120)
  pen.strokeStyle = 'rgba(70,0,45,.4)'
  pen.lineWidth = 4
  for (const x of [-2.4, -1.1, 1.1, 2.4]) {
    pen.beginPath()
    pen.moveTo(x * 7, -86)
    pen.quadraticCurveTo(x * 17, -62, x * 19, -40)
    pen.stroke()
  }
  oval(pen, 'rgba(255,255,255,.28)', [-36, -50], 9, 20, 0.35)
  pen.restore()
  pen.strokeStyle = '#3a0224'
  pen.lineWidth = 3
  pen.beginPath()
  path()
  pen.stroke()
  apart(pen, {}, () => {
    pen.translate(4, -36)
    drawCoin(pen, 25, GOLD_COIN)
  })
}

/** The mouth above the cord: a ruff, or open with gold in it. */
function mouth(pen: Pen, open: number): void {
  const wide = 26 + 24 * open
  pen.fillStyle = down(pen, -120, -84, [VELVET[0], VELVET[1], VELVET[2]])
  pen.strokeStyle = '#3a0224'
  pen.lineWidth = 3
  pen.beginPath()
  pen.moveTo(-18, -84)
  pen.quadraticCurveTo(-wide * 0.8, -98, -wide, -114 + 6 * open)
  for (let i = 0; i < 5; i++) {
    const x = -wide + (2 * wide * (i + 1)) / 5
    pen.quadraticCurveTo(x - wide / 5, -124 + 6 * open, x, -113 + 6 * open)
  }
  pen.quadraticCurveTo(wide * 0.8, -98, 18, -84)
  pen.closePath()
  pen.fill()
  pen.stroke()
  if (open > 0.15) {
    oval(pen, '#3a0a10', [0, -109 + 6 * open], wide * 0.84, 9 * open)
    glow(pen, [0, -112], 56 * open, '#ffd23a', 1)
  }
  const cord = () => pen.roundRect(-24, -91, 48, 10, 5)
  border(pen, cord, { top: -91, bottom: -81, width: 5, metal: BRASS })
}

/** A velvet bag with a coin on it. */
export const bag = ({ squash = 0, turn = 0, lift = 0, open = 0 }: Pose = {}): Picture =>
  paint(SIZE, SIZE, (pen) => {
    pen.translate(SIZE / 2, 178 - lift)
    pen.rotate((turn * Math.PI) / 180)
    pen.scale(1 + squash, 1 - squash)
    mouth(pen, open)
    belly(pen)
    border(pen, () => pen.roundRect(-22, -90, 44, 8, 4), { top: -90, bottom: -82, width: 5, metal: BRASS })
  })

/** It trembles, swells and bursts open; coins leap out of the light. */
export function openBag(at: number): Picture {
  const tremble = Math.min(1, at / 0.4)
  const open = Math.max(0, Math.min(1, (at - 0.4) / 0.12))
  const pose = {
    turn: at < 0.42 ? Math.sin(at * 90) * 7 * tremble : 0,
    squash: at < 0.42 ? 0.1 * tremble * Math.abs(Math.sin(at * 40)) : -0.1 * Math.cos((at - 0.42) * 18) * (1 - at),
    open,
  }
  const random = chance(11)
  return paint(SIZE, SIZE, (pen) => {
    if (open) {
      rays(pen, [SIZE / 2, 74], 118, '#ffe27a', { count: 14, strength: 0.85 * open, turn: at * 2 })
      glow(pen, [SIZE / 2, 70], 100, '#ffd23a', open)
    }
    pen.drawImage(bag(pose), 0, 0)
    const since = (at - 0.42) / 0.58
    if (since <= 0 || since >= 1) return
    for (let i = 0; i < 14; i++) {
      const [aside, high, turn] = [random() * 2 - 1, 0.5 + random() * 0.5, random()]
      const x = SIZE / 2 + aside * 100 * since
      const y = 74 - high * 4 * 62 * since * (1 - since) + 20 * since
      apart(pen, { globalAlpha: Math.min(1, (1 - since) * 4) }, () => {
        pen.translate(x, y)
        drawCoin(pen, 11, GOLD_COIN, turn + since * 1.5)
      })
      sparkle(pen, [x + 12, y - 8], 7 * (1 - since), '#fff3b0')
    }
  })
}
