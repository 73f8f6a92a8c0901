/*
 * Paints a glowing frame for each name it is given and makes a looping clip of the same name. The
 * names carry the data, colour and size, and serve as keys for frames, pictures and clips. The
 * skeleton and the spark are shared: a clip picks its frame by setting the picture of two slots,
 * and sends the sparks along a path that fits its size.
 */
import type { ClipData, SkeletonFile } from '../../src/engine/formats'
import { apart, down, mix, type Picture, paint, sparkle } from '../recipes/canvas'
import type { Frames } from '../recipes/sheet'
import type { SkeletonDrawing } from '../recipes/skeleton'

const COLOURS: Record<string, string> = { blue: '#3fb4ff', yellow: '#ffc531', pink: '#ff5fb4' }
const ROOM = 14

/** A frame of light around a cell. */
function ring(width: number, height: number, colour: string): Picture {
  // `ROOM` leaves 14 pixels on each side for the blur to spill over. The sharp strokes run 5
  // inside the cell and are at most 10 wide, so their outer edge falls on the cell's edge.
  return paint(width + 2 * ROOM, height + 2 * ROOM, (pen) => {
    const path = (inset: number) => {
      pen.beginPath()
      pen.roundRect(ROOM + inset, ROOM + inset, width - 2 * inset, height - 2 * inset, 15)
    }
    apart(pen, { filter: 'blur(6px)', strokeStyle: colour, lineWidth: 11 }, () => {
      path(4)
      pen.stroke()
    })
    for (const [wide, tone] of [
      [10, mix(colour, '#05001a', 0.75)],
      [7, down(pen, ROOM, height + ROOM, [mix(colour, '#ffffff', 0.75), colour, mix(colour, '#ffffff', 0.5), colour])],
      [2, '#ffffff'],
    ] as const) {
      pen.lineWidth = wide
      pen.strokeStyle = tone
      path(5)
      pen.stroke()
    }
  })
}

/**
 * Frames for winning cells, each a looping clip named by its colour and the size of the cell: the frame pulses
 * while two sparks run around it.
 */
export function cellFrames(names: readonly string[]): SkeletonDrawing {
  const frames: Frames = {
    spark: paint(64, 64, (pen) => sparkle(pen, [32, 32], 28, '#ffffff', 0.3)),
  }
  const pictures: SkeletonFile['pictures'] = { spark: { frame: 'spark' } }
  const animations: Record<string, ClipData> = {}
  for (const name of names) {
    // `blue_160_120` gives a blue frame of 160 by 120. The cast checks nothing, so a name needs
    // three parts with a key of `COLOURS` in front.
    const [colour, width, height] = name.split('_') as [string, string, string]
    const [w, h] = [Number(width), Number(height)]
    frames[name] = ring(w, h, COLOURS[colour]!)
    pictures[name] = { frame: name }
    const [x, y] = [w / 2 - 5, h / 2 - 5]
    const whole = 4 * (x + y)
    const length = 1.2
    const corners = [
      [-x, y],
      [x, y],
      [x, -y],
      [-x, -y],
      [-x, y],
    ] as const
    // Times follow the distance covered, so the speed is even on long and short sides. For 160 by
    // 120, x is 75, y is 55 and the way around 520; the keys fall at 0, 0.346, 0.6, 0.946 and 1.2,
    // the fifth back on the first corner. `lap(2)` starts at the opposite corner and stays half a
    // round away.
    const lap = (from: number): [number, number, number][] => {
      let way = 0
      const keys = Array.from({ length: 5 }, (_, i): [number, number, number] => {
        const [a, b] = [corners[(i + from) % 4]!, corners[(i + from + 1) % 4]!]
        const key: [number, number, number] = [(way / whole) * length, a[0], a[1]]
        way += Math.abs(a[0] - b[0]) + Math.abs(a[1] - b[1])
        return key
      })
      return keys
    }
    animations[name] = {
      length,
      bones: { one: { move: lap(0) }, two: { move: lap(2) } },
      slots: {
        ring: { picture: [[0, name]], alpha: [[0, 1]] },
        light: {
          picture: [[0, name]],
          alpha: [
            [0, 0.1],
            [length / 2, 0.75, 'inOut'],
            [length, 0.1, 'inOut'],
          ],
        },
        one: { alpha: [[0, 1]] },
        two: { alpha: [[0, 1]] },
      },
    }
  }
  return {
    frames,
    quality: 82,
    bones: [{ name: 'root' }, { name: 'one', parent: 'root' }, { name: 'two', parent: 'root' }],
    slots: [
      { name: 'ring', bone: 'root', alpha: 0 },
      { name: 'light', bone: 'root', alpha: 0, glow: true },
      { name: 'one', bone: 'one', picture: 'spark', alpha: 0, glow: true },
      { name: 'two', bone: 'two', picture: 'spark', alpha: 0, glow: true },
    ],
    pictures,
    animations,
  }
}
