/*
 * Paints the gate of a street back to front on one canvas: a low wing, the tower, its clock, the
 * archway, steps and bushes, and last the street's name on a plate. The mood settles the name, the
 * wall and roof colours and whether snow lies about. Wing and tower share the helpers for walls
 * and roofs, so a change there shows on both. The order of the calls decides what covers what.
 */
import { bulbs, fillBox, GILT, inset, plate } from '../panel/surface'
import {
  along,
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  paint,
  sparkle,
} from '../recipes/canvas'
import { write } from '../recipes/lettering'
import { pane } from './street/house'
import type { Mood } from './street/mood'

/** The middle of the tower; left of it there is room for the way back. */
const MIDDLE = 232
/**
 * Walls and archway end here; the 24 pixels below, down to HIGH, are left for the steps and the
 * lower part of the bushes.
 */
const FOOT = 456
const HIGH = 480

/** The first house of a street: a tower with a clock and a gate, and the street's name on it. */
export function gate(mood: Mood): Picture {
  // Both tables are keyed by the mood's build, so another way of building needs an entry in each,
  // or its gate has neither name nor wall colour.
  const name = { timbered: 'OLD TOWN', stepped: 'HARBOUR', chalet: 'SNOW PEAK' }[mood.build]
  const wall = { timbered: '#a8568c', stepped: '#4a7ab8', chalet: '#8a5244' }[mood.build]
  return paint(330, HIGH, (pen) => {
    wing(pen, mood, wall)
    tower(pen, mood, wall)
    clock(pen, 148)
    arch(pen, wall)
    garden(pen, mood)
    // 140 plus half of 186 is 233, which is why the name is centred on MIDDLE + 1.
    const sign = { x: 140, y: 198, width: 186, height: 56, radius: 18 }
    plate(pen, sign, { rim: 11, body: ['#a0286a', '#4a0a44'], shadow: 10 })
    bulbs(pen, inset(sign, 6), 30, 2.6, ['#ffe27a', '#ff9d4a'])
    write(pen, name, MIDDLE + 1, 237, { size: 31, fit: 142, weight: 0.9 })
  })
}

/** Hewn walls, dark towards the sky and warm above the lamps. */
function wallOf(pen: Pen, wall: string, x: number, y: number, width: number): void {
  pen.fillStyle = along(
    pen,
    [x, 0],
    [x + width, 0],
    [mix(wall, '#2a0f5c', 0.15), [0.3, mix(wall, '#ffd0b0', 0.3)], [0.62, wall], mix(wall, '#1c0a48', 0.6)],
  )
  pen.fillRect(x, y, width, FOOT - y)
  const random = chance(x + width)
  pen.fillStyle = fade('#ffe0d0', 0.11)
  // Rows stand 17 apart with stones 13 high, which leaves a joint of 4, and every other row starts
  // 14 further right. The last row begins above FOOT - 14, so no stone reaches below the wall.
  for (let row = y + 8, i = 0; row < FOOT - 14; row += 17, i++)
    for (let at = x + 4 + (i % 2) * 14; at < x + width - 24; at += 30)
      if (random() > 0.45) {
        pen.beginPath()
        pen.roundRect(at, row, 26, 13, 4)
        pen.fill()
      }
  // This shade has to come after the stones, so that they darken and warm together with the wall.
  pen.fillStyle = down(pen, y, FOOT, [fade('#2a1068', 0.62), [0.45, fade('#2a1068', 0.2)], fade('#ff9a4a', 0.28)])
  pen.fillRect(x, y, width, FOOT - y)
}

function wing(pen: Pen, mood: Mood, wall: string): void {
  // The wing spans 18 to 168 and the tower begins at 162, so painting the tower afterwards hides
  // the wing's right edge and the end of its roof.
  wallOf(pen, wall, 18, 292, 150)
  const frame = mix(mood.trim, '#12042e', 0.3)
  for (const x of [36, 118]) pane(pen, x, 388, 26, 44, 1, frame, 13)
  cone(pen, mood, 93, 296, 92, 96)
  pane(pen, 116, 314, 24, 36, 0.9, frame, 12)
  pane(pen, 38, 314, 24, 36, 0.9, frame, 12)
}

function tower(pen: Pen, mood: Mood, wall: string): void {
  wallOf(pen, wall, MIDDLE - 70, 100, 140)
  fillBox(pen, { x: MIDDLE - 78, y: 94, width: 156, height: 13, radius: 5 }, GILT)
  cone(pen, mood, MIDDLE, 98, 86, 86)
}

/** A pointed roof, lit by the moon, with snow where there is some. */
function cone(pen: Pen, mood: Mood, x: number, foot: number, half: number, high: number): void {
  // The peak lies at foot - high, which is 12 for the tower. The base sags by 0.08 of half, about
  // 7 pixels there.
  pen.beginPath()
  pen.moveTo(x - half, foot)
  pen.quadraticCurveTo(x - half * 0.3, foot - high * 0.42, x, foot - high)
  pen.quadraticCurveTo(x + half * 0.3, foot - high * 0.42, x + half, foot)
  pen.quadraticCurveTo(x, foot + half * 0.16, x - half, foot)
  pen.closePath()
  const colour = mix(mood.roofs[0]!, '#e0487a', mood.build === 'stepped' ? 0.1 : 0.4)
  pen.fillStyle = along(
    pen,
    [x - half, 0],
    [x + half, 0],
    [colour, [0.34, mix(colour, '#ffb8c8', 0.5)], mix(colour, '#12042e', 0.55)],
  )
  pen.fill()
  // The outline just filled is still current and becomes the clip, so no new path may begin in
  // between. Tiles and snow run past the roof and are cut by it.
  pen.save()
  pen.clip()
  apart(pen, { strokeStyle: fade('#1c0636', 0.3), lineWidth: 2 }, () => {
    // An arc from 0 to π is the lower half of a circle, so the tiles hang like scales, and odd
    // rows shift by half a tile. The rows go on below the eaves to fill the sag.
    for (let y = foot - high, row = 0; y < foot + 10; y += 11, row++)
      for (let at = x - half - 8 + (row % 2) * 8; at < x + half; at += 16) {
        pen.beginPath()
        pen.arc(at, y, 8, 0, Math.PI)
        pen.stroke()
      }
  })
  if (mood.ground === 'snow')
    fill(pen, down(pen, foot - high, foot, ['#ffffff', [0.4, '#e8e8ff'], fade('#b0b0f4', 0.9)]), () => {
      pen.moveTo(x, foot - high - 4)
      pen.lineTo(x + half * 0.3, foot - high * 0.42)
      pen.quadraticCurveTo(x + half * 0.14, foot - high * 0.26, x + 4, foot - high * 0.44)
      pen.quadraticCurveTo(x - half * 0.1, foot - high * 0.12, x - half * 0.32, foot - high * 0.3)
      pen.quadraticCurveTo(x - half * 0.5, foot - 2, x - half - 4, foot)
    })
  pen.restore()
  // The knob stands 8 pixels above the peak, where the clip would cut it off, so it waits for the
  // restore.
  fillBox(pen, { x: x - 4, y: foot - high - 8, width: 8, height: 11, radius: 4 }, GILT)
}

function clock(pen: Pen, y: number): void {
  glow(pen, [MIDDLE, y], 76, '#ffb45a', 0.7)
  // The discs go from large to small, each covering the middle of the one before; the gold of 37.5
  // stays visible as a ring down to 30.
  const disc = (radius: number, colour: Pen['fillStyle']) => oval(pen, colour, [MIDDLE, y], radius)
  disc(39, '#4a1c00')
  disc(37.5, down(pen, y - 37, y + 37, GILT))
  disc(30, '#7a3a04')
  disc(29, around(pen, [MIDDLE, y], 32, ['#fffbe6', [0.6, '#ffe9a8'], '#ffb652']))
  apart(pen, { strokeStyle: '#4a1640', fillStyle: '#4a1640' }, () => {
    for (let hour = 0; hour < 12; hour++) {
      // Angles run clockwise from three o'clock, and every third dot is larger. The end angle of 7
      // is more than a full turn of 6.28, so each dot closes.
      const turn = (hour * Math.PI) / 6
      pen.beginPath()
      pen.arc(MIDDLE + Math.cos(turn) * 24, y + Math.sin(turn) * 24, hour % 3 ? 1.4 : 2.7, 0, 7)
      pen.fill()
    }
    // Almost time for the evening's show
    for (const [turn, long, thick] of [
      [-2.2, 13, 4.6],
      [-1.95, 20, 3.2],
    ] as const) {
      // Twelve o'clock is at -1.57. The short hand at -2.2 stands 36 degrees before it, near 10.8
      // hours, and the long one at -1.95 stands 22 degrees before it, near 56 minutes.
      pen.lineWidth = thick
      pen.beginPath()
      pen.moveTo(MIDDLE, y)
      pen.lineTo(MIDDLE + Math.cos(turn) * long, y + Math.sin(turn) * long)
      pen.stroke()
    }
  })
  sparkle(pen, [MIDDLE + 26, y - 27], 10)
}

/** The way into the street. */
function arch(pen: Pen, wall: string): void {
  // A larger value widens the opening at the sides and the top but leaves its foot in place.
  // Painting 11, 9, 2 and 0 in turn leaves a dark edge of 2, a gold band of 7 and a brown line of
  // 2.
  const shape = (by: number) => {
    pen.beginPath()
    pen.moveTo(MIDDLE - 46 - by, FOOT)
    pen.lineTo(MIDDLE - 46 - by, 334)
    pen.arc(MIDDLE, 334, 46 + by, Math.PI, 0)
    pen.lineTo(MIDDLE + 46 + by, FOOT)
    pen.closePath()
  }
  glow(pen, [MIDDLE, 380], 130, '#ff9a3c', 0.5)
  shape(11)
  pen.fillStyle = mix(wall, '#12042e', 0.6)
  pen.fill()
  shape(9)
  pen.fillStyle = down(pen, 280, FOOT, GILT)
  pen.fill()
  shape(2)
  pen.fillStyle = '#5a2400'
  pen.fill()
  shape(0)
  pen.fillStyle = around(pen, [MIDDLE, 406], 130, ['#fff6c8', [0.35, '#ffc65a'], [0.7, '#e0602f'], '#7a1f4a'])
  pen.fill()
  // The opening spans 186 to 278, so the outer house fronts, which start at 184 and end at 280,
  // are trimmed by this clip.
  pen.save()
  pen.clip()
  // More of the street shows through the gate.
  for (const [x, width, top] of [
    [184, 30, 360],
    [212, 26, 384],
    [246, 34, 368],
  ] as const) {
    fill(pen, down(pen, top - 20, FOOT, [fade('#7a2058', 0.75), fade('#c2503a', 0.2)]), () => {
      pen.moveTo(x, top)
      pen.lineTo(x + width / 2, top - 20)
      pen.lineTo(x + width, top)
      pen.lineTo(x + width, FOOT)
      pen.lineTo(x, FOOT)
    })
    pen.fillStyle = '#fff0a8'
    for (const y of [14, 34]) pen.fillRect(x + width / 2 - 3, top + y, 6, 9)
  }
  pen.restore()
}

/** Bushes along the wall, and the steps of the gate. */
function garden(pen: Pen, mood: Mood): void {
  const random = chance(mood.seed)
  const leaves = mood.ground === 'snow' ? ['#ffffff', '#b8c0ff'] : ['#4fb070', '#0f4a4c']
  // The steps widen downwards: 108 wide at 454, then 128 wide at 465, overlapping by one pixel so
  // that no gap shows.
  for (const [i, half] of [54, 64].entries())
    fillBox(pen, { x: MIDDLE - half, y: FOOT - 2 + i * 11, width: 2 * half, height: 12, radius: 3 }, [
      '#e0b8ff',
      [0.3, '#8a5ac0'],
      '#3c1a7c',
    ])
  for (const [from, to] of [
    [14, 160],
    [304, 322],
  ] as const)
    for (let x = from; x < to; x += 11) {
      // The middles of the bushes keep out of 168 to 296, where the lower step lies: the last on
      // the left stands at 157, the first on the right at 304.
      const size = 11 + random() * 6
      oval(pen, down(pen, FOOT - 12, FOOT + 22, leaves), [x, FOOT + 10 - random() * 8], size)
      if (random() > 0.5) glow(pen, [x, FOOT + 4 - random() * 8], 6, '#ffd65a', 0.9)
    }
}
