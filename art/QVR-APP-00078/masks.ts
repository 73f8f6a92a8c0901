import {
  apart,
  around,
  down,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
} from '../recipes/canvas'
import { outlined, relief, shine } from '../recipes/light'
import type { DrawnSymbol } from '../recipes/symbol'
import { flames } from './heroes'

export type Element = 'wave' | 'flame'

const WOOD = {
  wave: { light: '#7ff0ff', main: '#128fc4', deep: '#063a78', eye: '#eaffff', paint: '#c8fff4' },
  flame: { light: '#ffc46a', main: '#d8401c', deep: '#5a0c12', eye: '#fff6c0', paint: '#ffe27a' },
} as const

/** Foam that curls over a mask's brow. */
function crest(pen: Pen): void {
  for (const [x, size, side] of [
    [52, 27, -1],
    [148, 27, 1],
    [100, 33, 1],
  ] as const)
    apart(
      pen,
      { lineWidth: size * 0.42, strokeStyle: down(pen, 0, 60, ['#f4ffff', [0.5, '#66dcff'], '#0f7ad8']) },
      () => {
        pen.beginPath()
        for (let i = 0; i <= 26; i++) {
          const turn = (i / 26) * 5.2
          const far = size * (1 - i / 34)
          pen.lineTo(x - side * Math.cos(turn + 0.4) * far, 42 - Math.sin(turn + 0.4) * far)
        }
        pen.stroke()
      },
    )
}

/** A totem mask, 200 x 200, carved for the sea or for the volcano. */
function carve(pen: Pen, element: Element): void {
  const { light, main, deep, eye, paint: colour } = WOOD[element]
  if (element === 'wave') crest(pen)
  else
    flames(
      pen,
      [100, 66],
      [
        [-0.85, 62, 16],
        [0.85, 62, 16],
        [-0.42, 64, 17],
        [0.42, 64, 17],
        [0, 66, 18],
      ],
    )
  const head = () => {
    pen.beginPath()
    pen.moveTo(28, 62)
    pen.quadraticCurveTo(100, 34, 172, 62)
    pen.quadraticCurveTo(182, 120, 160, 178)
    pen.quadraticCurveTo(100, 206, 40, 178)
    pen.quadraticCurveTo(18, 120, 28, 62)
  }
  head()
  pen.fillStyle = around(pen, [82, 84], 130, [mix(main, light, 0.75), [0.45, main], deep])
  pen.fill()
  pen.save()
  head()
  pen.clip()
  // Painted bands
  for (const [y, wide] of [
    [60, 10],
    [190, 14],
  ] as const)
    apart(pen, { strokeStyle: colour, lineWidth: wide }, () => {
      pen.beginPath()
      pen.moveTo(10, y + 10)
      pen.quadraticCurveTo(100, y - 14, 190, y + 10)
      pen.stroke()
    })
  pen.restore()
  // Brows over round eyes
  for (const side of [-1, 1]) {
    const x = 100 + side * 36
    oval(pen, deep, [x, 102], 29, 25)
    oval(pen, around(pen, [x, 102], 24, ['#ffffff', [0.55, eye], light]), [x, 104], 21, 18)
    oval(pen, '#12081e', [x - side * 3, 105], 9.5)
    apart(pen, { strokeStyle: colour, lineWidth: 9 }, () => {
      pen.beginPath()
      pen.moveTo(x - side * 22, 88)
      pen.quadraticCurveTo(x + side * 6, 68, x + side * 32, element === 'wave' ? 92 : 78)
      pen.stroke()
    })
  }
  fill(pen, down(pen, 96, 138, [light, main]), () => {
    pen.moveTo(92, 98)
    pen.lineTo(108, 98)
    pen.quadraticCurveTo(124, 134, 100, 136)
    pen.quadraticCurveTo(76, 134, 92, 98)
  })
  // A mouth full of teeth
  fill(pen, '#1c0612', () => pen.roundRect(50, 142, 100, 36, 16))
  pen.fillStyle = '#fffdf0'
  for (let i = 0; i < 5; i++) {
    pen.beginPath()
    pen.roundRect(57 + i * 17.6, 145, 15.4, 14, 3)
    pen.roundRect(57 + i * 17.6, 161, 15.4, 13, 3)
    pen.fill()
  }
}

export function mask(element: Element, size = 140): Picture {
  const scale = size / 200
  const flat = paint(size, size, (pen) => {
    pen.scale(scale, scale)
    carve(pen, element)
  })
  return relief(outlined(flat, 3.5 * scale, '#150a1c'), { depth: 7 * scale, strength: 0.5 })
}

// Both masks on one pole, two cells high. Each stays in its own cell: it may win alone, or stand at the edge.

const [WIDTH, HEIGHT] = [172, 252]

const masks = { wave: mask('wave', 128), flame: mask('flame', 128) }

function pole(life: number, at: number): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    const middle = WIDTH / 2
    glow(pen, [middle, 70], 110, '#3fd0ff', 0.5 + 0.5 * life)
    glow(pen, [middle, 182], 110, '#ff7a1c', 0.5 + 0.5 * life)
    pen.fillStyle = down(pen, 0, HEIGHT, ['#c98a3c', [0.5, '#7a4318'], '#a8672a'])
    pen.beginPath()
    pen.roundRect(middle - 42, 14, 84, HEIGHT - 20, 16)
    pen.fill()
    const put = (element: Element, [x, y]: Point, turn: number) =>
      apart(pen, { shadowColor: 'rgba(10,0,20,.8)', shadowBlur: 8, shadowOffsetY: 4 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        pen.scale(1 - 0.05 * life * Math.sin(at * 18), 1 + 0.05 * life * Math.sin(at * 18))
        pen.drawImage(shine(masks[element], (at - 0.2) / 0.4), -64, -64)
      })
    put('flame', [middle, 190], -0.07 * life * Math.sin(at * 6 * Math.PI))
    put('wave', [middle, 64], 0.07 * life * Math.sin(at * 6 * Math.PI))
  })
}

/** Its upper cell, or the one below. */
export const poleHalf =
  (part: 0 | 1): DrawnSymbol =>
  ({ life, at }) =>
    paint(WIDTH, HEIGHT / 2, (pen) => pen.drawImage(pole(life, at), 0, (-part * HEIGHT) / 2))
