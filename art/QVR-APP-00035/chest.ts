/*
 * Paints a treasure chest at any stage of opening, and the coins that other pictures scatter. What
 * lies behind comes first: the raised lid with its lining and the gold, then the box, then the
 * closing lid and the lock. The finished drawing gets its relief as a whole, and sparkles are
 * added afterwards. The gold is laid out from a fixed seed, so successive stages show the same
 * heap.
 */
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
  type Point,
  paint,
  sparkle,
} from '../recipes/canvas'
import { relief } from '../recipes/light'
import { border } from '../recipes/panel'
import { BRASS } from '../recipes/theme'

const [WIDTH, HEIGHT] = [168, 150]
/**
 * The box is centred on x = 84, half of WIDTH. That 84 is written out in the treasure, lining and
 * lock, so these edges cannot move alone.
 */
const [LEFT, RIGHT, RIM, FOOT] = [20, 148, 76, 134]
const PLANKS = ['#c9793a', [0.4, '#9a4d1c'], '#5a270b'] as const

/**
 * Fills the full width and 4 beyond each end, so callers must clip to the shape they want. Three
 * planks from 76 to 134 get seams at about 95.3 and 114.7.
 */
function planks(pen: Pen, top: number, bottom: number, count: number): void {
  pen.fillStyle = down(pen, top, bottom, PLANKS)
  pen.fillRect(0, top - 4, WIDTH, bottom - top + 8)
  for (let i = 1; i < count; i++) {
    const y = top + ((bottom - top) * i) / count
    pen.fillStyle = 'rgba(40,12,0,.55)'
    pen.fillRect(0, y, WIDTH, 2)
    pen.fillStyle = 'rgba(255,214,160,.3)'
    pen.fillRect(0, y + 2, WIDTH, 1.4)
  }
}

/**
 * A brass strip over a wider dark one, which leaves 1.5 showing on each side as an outline.
 */
function band(pen: Pen, x: number, top: number, bottom: number): void {
  pen.fillStyle = '#3a1503'
  pen.fillRect(x - 8, top, 16, bottom - top)
  pen.fillStyle = down(pen, top, bottom, BRASS.shine)
  pen.fillRect(x - 6.5, top, 13, bottom - top)
  for (const y of [top + 9, bottom - 9]) oval(pen, around(pen, [x - 1, y - 1], 4, ['#fffbe0', '#a3620f']), [x, y], 3)
}

export function coin(pen: Pen, [x, y]: Point, radius: number, flat = 1, turn = 0): void {
  apart(pen, {}, () => {
    pen.translate(x, y)
    pen.rotate(turn)
    // Scaling is set last and so acts first: the coin is flattened along its own height, then
    // turned, then moved into place.
    pen.scale(1, flat)
    // A dark disc set slightly lower shows beneath the face as the coin's edge.
    oval(pen, '#7a3f04', [0, radius * 0.22], radius)
    pen.fillStyle = around(pen, [-radius * 0.3, -radius * 0.4], radius * 1.5, ['#fffbd0', [0.4, '#ffd23a'], '#e08a08'])
    pen.beginPath()
    pen.arc(0, 0, radius, 0, 7)
    pen.fill()
    pen.strokeStyle = '#b4660a'
    // The floor of 0.8 takes effect for radii below about 6.2, where the ring would become too
    // thin to see.
    pen.lineWidth = Math.max(0.8, radius * 0.13)
    pen.beginPath()
    pen.arc(0, 0, radius * 0.66, 0, 7)
    pen.stroke()
  })
}

/** The outline of a lid that bends over the chest, so high above its rim. */
function lid(pen: Pen, foot: number, high: number, wider: number): void {
  // A negative `wider` draws the outline inside the box's sides, as the lining needs.
  const [left, right, top] = [LEFT - wider, RIGHT + wider, foot - high]
  pen.beginPath()
  pen.moveTo(left, foot)
  pen.bezierCurveTo(left, top + high * 0.3, left + 14, top, left + 34, top)
  pen.lineTo(right - 34, top)
  pen.bezierCurveTo(right - 14, top, right, top + high * 0.3, right, foot)
  pen.closePath()
}

/** Gold that fills the chest, and what glitters in it. */
function treasure(pen: Pen, full: number): void {
  const random = chance(7)
  apart(pen, {}, () => {
    pen.beginPath()
    pen.rect(LEFT + 6, 0, RIGHT - LEFT - 12, RIM + 14)
    pen.clip()
    const heap = Array.from({ length: 60 }, () => {
      // Each coin takes four random numbers whatever `full` is. Its place across, turn and
      // flatness therefore stay the same while its height grows. In the middle it can rise 44
      // above y = 84, at the sides no more than 8.8.
      const across = random() * 2 - 1
      const high = (1 - across * across * 0.8) * 44 * full * random()
      return { x: 84 + across * 58, y: RIM + 8 - high, turn: random() * 0.8 - 0.4, flat: 0.6 + random() * 0.35 }
    })
    // Sorted by height so that lower coins overlap those behind them.
    for (const { x, y, turn, flat } of heap.sort((a, b) => a.y - b.y)) coin(pen, [x, y], 10, flat, turn)
    for (const [x, y, colour] of [
      [50, 60, '#ff3d6e'],
      [114, 54, '#2fd0ff'],
      [84, 44, '#46e08a'],
    ] as const) {
      // The gems rise with the gold: at half full they are still 15 lower than their final place.
      const at = y + 30 * (1 - full)
      fill(pen, around(pen, [x - 3, at - 3], 13, ['#ffffff', [0.3, colour], '#20104a']), () => {
        for (let i = 0; i < 6; i++)
          pen.lineTo(x + Math.cos((i * Math.PI) / 3) * 9, at + Math.sin((i * Math.PI) / 3) * 8)
      })
    }
  })
}

/** A treasure chest: shut at 0, wide open at 1. */
export function chest(open = 1): Picture {
  const flat = paint(WIDTH, HEIGHT, (pen) => {
    // The two lids overlap in time. The closing one is gone from about open = 0.42, the raised one
    // begins after 0.3. At 0.35, shut is 0.16 and up is about 0.07, so both are drawn.
    const shut = Math.max(0, 1 - open * 2.4)
    const up = Math.max(0, (open - 0.3) / 0.7)
    if (up > 0) {
      // The lid leans back and shows its lining.
      const high = 58 * up
      lid(pen, RIM + 4, high + 6, 4)
      pen.fillStyle = down(pen, RIM - high, RIM, PLANKS)
      pen.fill()
      border(pen, () => lid(pen, RIM + 4, high + 3, 2), { top: RIM - high, bottom: RIM, width: 6, metal: BRASS })
      apart(pen, {}, () => {
        lid(pen, RIM + 4, high - 4, -6)
        pen.clip()
        pen.fillStyle = around(pen, [84, RIM], 84, ['#ffdf6a', [0.35, '#e0452a'], '#5a0a24'])
        pen.fillRect(0, 0, WIDTH, HEIGHT)
      })
      treasure(pen, up)
      glow(pen, [84, RIM - 8], 66, '#ffe27a', 0.5 * up)
    }
    // The box comes after the gold so that its front hides the foot of the heap.
    apart(pen, {}, () => {
      pen.beginPath()
      pen.roundRect(LEFT, RIM, RIGHT - LEFT, FOOT - RIM, [3, 3, 10, 10])
      pen.clip()
      planks(pen, RIM, FOOT, 3)
      for (const x of [LEFT + 9, RIGHT - 9, 54, 114]) band(pen, x, RIM, FOOT)
    })
    border(pen, () => pen.roundRect(LEFT, RIM, RIGHT - LEFT, FOOT - RIM, [3, 3, 10, 10]), {
      top: RIM,
      bottom: FOOT,
      width: 6,
      metal: BRASS,
    })
    if (shut > 0) {
      const high = 18 + 30 * shut
      // While the chest opens, this lid gets flatter and lifts off: fully shut it is 48 high with
      // its foot at 79, and near the end 18 high with its foot at 63.
      const foot = RIM + 3 - (1 - shut) * 16
      apart(pen, {}, () => {
        lid(pen, foot, high, 3)
        pen.clip()
        planks(pen, foot - high, foot, 3)
        for (const x of [LEFT + 9, RIGHT - 9, 54, 114]) band(pen, x, foot - high, foot)
      })
      border(pen, () => lid(pen, foot, high, 3), { top: foot - high, bottom: foot, width: 6, metal: BRASS })
    }
    // The lock
    pen.fillStyle = down(pen, RIM - 4, RIM + 26, BRASS.shine)
    pen.strokeStyle = '#3a1503'
    pen.lineWidth = 2
    pen.beginPath()
    pen.roundRect(72, RIM - 3, 24, 28, [5, 5, 12, 12])
    pen.fill()
    pen.stroke()
    fill(pen, '#2c0d02', () => {
      pen.arc(84, RIM + 8, 4, 0, 7)
      pen.rect(82, RIM + 9, 4, 9)
    })
  })
  const lit = relief(flat, { depth: 4, strength: 0.4 })
  return paint(WIDTH, HEIGHT, (pen) => {
    pen.drawImage(lit, 0, 0)
    // Needs exactly 1, so a chest that is nearly open has no sparkles.
    if (open === 1) {
      sparkle(pen, [58, 36], 13, '#fff3b0')
      sparkle(pen, [116, 34], 10, '#fff3b0')
    }
  })
}
