/*
 * Paints a small theatre front from back to front: wall and columns, the lit door with its
 * curtains, a niche on either side, the steps and finally the sign with its ring of lamps. The
 * parts are separate functions that share the pen and a fixed space of 390 by 430, and later ones
 * cover the raw edges of earlier ones, so their order matters. Most shapes are placed from the
 * middle line, with a side of -1 or 1 for the mirrored half.
 */
import { type Box, boxPath, bulbs, fillBox, GILT, inset, OLD_GILT, plate, within } from '../panel/surface'
import {
  along,
  apart,
  around,
  down,
  fade,
  fill,
  glow,
  mix,
  type Pen,
  type Picture,
  paint,
  sparkle,
  starPath,
} from '../recipes/canvas'

const box = (x: number, y: number, width: number, height: number, radius = 0): Box => ({ x, y, width, height, radius })
/**
 * Half of the picture's width of 390; door, niches, steps and star are placed from it.
 */
const MIDDLE = 195
/** Where the steps begin. */
const FOOT = 402

/** A game's house: a small theatre. The game's poster hangs in the frame above the door, record holders beside it. */
export function building(): Picture {
  return paint(390, 430, (pen) => {
    front(pen)
    door(pen)
    // The niches are centred at x 65 and 325, each between two columns.
    for (const side of [-1, 1]) niche(pen, MIDDLE + side * 130)
    stairs(pen)
    marquee(pen)
  })
}

function front(pen: Pen): void {
  const wall = box(22, 150, 346, FOOT - 150)
  fillBox(pen, wall, ['#4a1c92', [0.45, '#7a35c0'], '#a04ac0'])
  // Damask
  apart(pen, { fillStyle: 'rgba(255,190,255,.08)' }, () => {
    // Every other row starts 13 px further right. Row 214 gives 8.23, so 0 and x 30; row 240 gives
    // 9.23, so 1 and x 43.
    for (let y = 214; y < FOOT; y += 26)
      for (let x = 30 + (((y / 26) % 2) | 0) * 13; x < 362; x += 26) {
        pen.beginPath()
        pen.moveTo(x, y - 10)
        pen.quadraticCurveTo(x + 8, y, x, y + 10)
        pen.quadraticCurveTo(x - 8, y, x, y - 10)
        pen.fill()
      }
  })
  pen.fillStyle = along(
    pen,
    [22, 0],
    [368, 0],
    ['rgba(16,2,50,.5)', [0.14, 'rgba(16,2,50,0)'], [0.86, 'rgba(16,2,50,0)'], 'rgba(16,2,50,.6)'],
  )
  pen.fillRect(22, 150, 346, FOOT - 150)
  // The shadow that the sign casts on the wall. It starts at 205, above the sign's lower edge at
  // 215, so no bright strip is left between them.
  pen.fillStyle = down(pen, 205, 262, ['rgba(12,0,40,.75)', 'rgba(12,0,40,0)'])
  pen.fillRect(22, 205, 346, 60)
  // Two pairs around the middle, 77 and 171 px away from it.
  for (const x of [24, 118, 272, 366]) column(pen, x)
}

function column(pen: Pen, x: number): void {
  const half = 8
  pen.fillStyle = along(pen, [x - half, 0], [x + half, 0], ['#b06a10', [0.3, '#fff0b0'], [0.55, '#e8a21d'], '#6a3204'])
  pen.fillRect(x - half, 214, 2 * half, FOOT - 214)
  // Three grooves from y 222 to 388, between the capital and the base that are drawn over the
  // shaft afterwards.
  apart(pen, { fillStyle: 'rgba(90,36,0,.35)' }, () => {
    for (const shift of [-3.5, 0.5, 4]) pen.fillRect(x + shift, 222, 1.3, FOOT - 236)
  })
  fillBox(pen, box(x - half - 4, 208, 2 * half + 8, 11, 3), GILT)
  fillBox(pen, box(x - half - 4, FOOT - 13, 2 * half + 8, 13, 3), GILT)
}

function door(pen: Pen): void {
  // Lays the doorway's path, wider by the given amount on the sides and the arch, while the foot
  // stays on the ground. Called with 9, 8, 1.5 and 0, each filling leaves a border of the one
  // before: a thin dark line, gilt, then a brown edge.
  const arch = (by: number) => {
    pen.beginPath()
    pen.moveTo(MIDDLE - 52 - by, FOOT)
    pen.lineTo(MIDDLE - 52 - by, 268)
    pen.arc(MIDDLE, 268, 52 + by, Math.PI, 0)
    pen.lineTo(MIDDLE + 52 + by, FOOT)
    pen.closePath()
  }
  glow(pen, [MIDDLE, 300], 150, '#ffa040', 0.55)
  arch(9)
  pen.fillStyle = '#3a1400'
  pen.fill()
  arch(8)
  pen.fillStyle = down(pen, 208, FOOT, GILT)
  pen.fill()
  arch(1.5)
  pen.fillStyle = '#5a2400'
  pen.fill()
  arch(0)
  pen.fillStyle = around(pen, [MIDDLE, 296], 120, ['#fffbe0', [0.25, '#ffe28a'], [0.6, '#ff9a34'], '#a82a2a'])
  pen.fill()
  pen.save()
  // The path of arch(0) is still current, so rays and curtains are cut to the opening.
  pen.clip()
  // The stage inside, in rays of light
  apart(pen, { fillStyle: 'rgba(255,255,230,.2)' }, () => {
    pen.translate(MIDDLE, 300)
    for (let i = 0; i < 14; i++) {
      // The turns add up: 14 steps of about 25.7 degrees make a full circle. A ray is about 12
      // degrees wide, so light and gap are nearly equal.
      pen.rotate(Math.PI / 7)
      pen.beginPath()
      pen.moveTo(0, 0)
      pen.lineTo(120, -13)
      pen.lineTo(120, 13)
      pen.fill()
    }
  })
  for (const side of [-1, 1]) curtain(pen, side)
  pen.restore()
  // The first number counts from the middle, the second is a plain height in the picture. The same
  // goes for the lights in the tree.
  for (const [dx, dy, size] of [
    [-18, 262, 9],
    [14, 286, 7],
    [2, 246, 5],
  ] as const)
    sparkle(pen, [MIDDLE + dx, dy], size, '#fff2c0')
}

function curtain(pen: Pen, side: number): void {
  pen.beginPath()
  // The curtain reaches 56 px out, past the opening's 52, so the clip gives it a clean outer edge.
  // At the top it goes 2 px beyond the middle, and the two halves overlap there.
  pen.moveTo(MIDDLE + side * 56, 206)
  pen.lineTo(MIDDLE - side * 2, 206)
  pen.quadraticCurveTo(MIDDLE + side * 14, 286, MIDDLE + side * 40, 318)
  pen.quadraticCurveTo(MIDDLE + side * 32, 350, MIDDLE + side * 30, FOOT)
  pen.lineTo(MIDDLE + side * 56, FOOT)
  pen.closePath()
  pen.fillStyle = along(
    pen,
    [MIDDLE, 0],
    [MIDDLE + side * 56, 0],
    ['#ff4a6a', [0.3, '#c2143c'], [0.5, '#f03a58'], [0.7, '#980c34'], '#d42a4a'],
  )
  pen.fill()
  apart(pen, { strokeStyle: '#ffd65a', lineWidth: 2.4 }, () => pen.stroke())
  // A box grows to the right from its x, so the left tie has to start at -58 to mirror the right
  // one, which spans 36 to 58.
  fillBox(pen, box(MIDDLE + (side > 0 ? 36 : -58), 314, 22, 8, 4), GILT)
}

/** A dark alcove behind a record holder's badge. */
function niche(pen: Pen, x: number): void {
  // The radius is half the width, which makes the ends round.
  const alcove = box(x - 37, 222, 74, 166, 37)
  glow(pen, [x, 250], 70, '#c77bff', 0.3)
  // A negative inset makes the box larger, so 4 px of old gilt show around the alcove.
  fillBox(pen, inset(alcove, -4), OLD_GILT)
  fillBox(pen, alcove, ['#1c0848', [0.7, '#43198a'], '#7a35b4'])
  tree(pen, x)
}

/** A small tree with lights in it, in a golden urn. */
function tree(pen: Pen, x: number): void {
  fillBox(pen, box(x - 2, 336, 4, 26), ['#a8683a', '#4a2318'])
  apart(pen, { shadowColor: 'rgba(10,0,34,.8)', shadowBlur: 6, shadowOffsetY: 3 }, () =>
    fill(pen, around(pen, [x - 5, 332], 22, ['#a8f07a', [0.45, '#2f9a54'], '#0c4a48']), () => {
      // Eleven small circles around the crown give it a leafy edge. They share one path with the
      // large circle, so the gradient runs across the whole tree.
      for (let leaf = 0; leaf < 11; leaf++) {
        const turn = (leaf * 2 * Math.PI) / 11
        pen.arc(x + Math.cos(turn) * 13, 342 + Math.sin(turn) * 12, 5.5, 0, 7)
      }
      pen.arc(x, 342, 13, 0, 7)
    }),
  )
  for (const [dx, dy, colour] of [
    [-7, 335, '#ffe27a'],
    [5, 330, '#ff9ab0'],
    [8, 342, '#ffe27a'],
    [-3, 346, '#8ae8ff'],
    [0, 337, '#ffe27a'],
  ] as const) {
    glow(pen, [x + dx, dy], 6, colour, 0.8)
    pen.fillStyle = '#fffbe4'
    pen.fillRect(x + dx - 1, dy - 1, 2, 2)
  }
  fill(pen, along(pen, [x - 14, 0], [x + 14, 0], ['#b06a10', [0.3, '#fff0b0'], [0.55, '#e8a21d'], '#6a3204']), () => {
    // The urn comes after the trunk and hides its lower end, which reaches down to y 362.
    pen.moveTo(x - 14, 358)
    pen.lineTo(x + 14, 358)
    pen.quadraticCurveTo(x + 12, 374, x + 5, 379)
    pen.lineTo(x + 9, 386)
    pen.lineTo(x - 9, 386)
    pen.lineTo(x - 5, 379)
    pen.quadraticCurveTo(x - 12, 374, x - 14, 358)
  })
}

function stairs(pen: Pen): void {
  for (const [i, half] of [172, 183, 194].entries()) {
    // The steps start at 400, 410 and 420, so the last ends on the picture's lower edge at 430.
    // The first begins 2 px above FOOT and covers the foot of wall, columns and door.
    const y = FOOT - 2 + i * 10
    fillBox(pen, box(MIDDLE - half, y, 2 * half, 10, 2), [
      mix('#e0b8ff', '#8a5ac8', i * 0.2),
      [0.3, '#8a5ac0'],
      '#3c1a7c',
    ])
    // The carpet widens by 5 px a side with each step, from 120 to 130 to 140. Its gilt borders
    // lie inside that width: the right one starts at 56 and ends at 60 on the first step.
    fillBox(pen, box(MIDDLE - 60 - i * 5, y, 120 + i * 10, 10), ['#ff6a80', [0.3, '#d0203f'], '#8a0c30'])
    fillBox(pen, box(MIDDLE - 60 - i * 5, y, 4, 10), GILT)
    fillBox(pen, box(MIDDLE + 56 + i * 5, y, 4, 10), GILT)
  }
}

/** The frame of lamps around the poster, with a star on top. */
function marquee(pen: Pen): void {
  const board = box(17, 15, 356, 200, 26)
  // This box is there for its warm shadow; the plate drawn next covers the same area.
  apart(pen, { shadowColor: 'rgba(255,170,70,.75)', shadowBlur: 13 }, () => fillBox(pen, board, GILT))
  plate(pen, board, { rim: 17, body: ['#2a0d5c', [0.5, '#4a1c92'], '#2a0d5c'], shadow: 10 })
  const screen = inset(board, 19)
  within(pen, screen, () => {
    // Closed curtains, for a house without a game
    for (let x = screen.x; x < screen.x + screen.width; x += 26) {
      pen.fillStyle = along(pen, [x, 0], [x + 26, 0], ['#5c1a9c', [0.4, '#8f3fd8'], '#3c0f78'])
      // Folds are 26 px apart but painted 27 wide, so no seam shows between them. The last one may
      // run past the screen, where it is cut off.
      pen.fillRect(x, screen.y, 27, screen.height)
    }
    pen.fillStyle = down(pen, screen.y, screen.y + screen.height, [
      fade('#12042e', 0.6),
      [0.4, fade('#12042e', 0)],
      fade('#12042e', 0.5),
    ])
    pen.fillRect(screen.x, screen.y, screen.width, screen.height)
  })
  boxPath(pen, inset(board, 4))
  bulbs(pen, inset(board, 8.5), 44, 4.1, ['#ffe27a', '#ff8a5a'])
  apart(
    pen,
    { shadowColor: 'rgba(255,190,80,.9)', shadowBlur: 12, fillStyle: '#7a3a04', strokeStyle: '#7a3a04', lineWidth: 6 },
    () => {
      // The outline is stroked on a slightly smaller star. The golden one, drawn over it at 16,
      // hides the inner part of the line.
      starPath(pen, [MIDDLE, 19], 15, 5, 0.52)
      pen.stroke()
    },
  )
  pen.fillStyle = around(pen, [MIDDLE - 4, 13], 22, ['#fffbe0', [0.4, '#ffd24a'], '#f08a0a'])
  starPath(pen, [MIDDLE, 19], 16, 5, 0.52)
  pen.fill()
}
