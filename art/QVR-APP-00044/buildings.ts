import { along, apart, around, down, fill, glow, mix, oval, type Pen, type Point } from '../recipes/canvas'
import type { Format, Hour } from './formats'

const shape = (pen: Pen, style: Pen['fillStyle'], points: readonly Point[]): void =>
  fill(pen, style, () => {
    for (const [x, y] of points) pen.lineTo(x, y)
  })

/** A red barn with white boards; its gate is open, and somebody has left the light on. */
export function barn(pen: Pen, [x, foot, size]: Format['barn'], { red, white, night }: Hour): void {
  pen.save()
  pen.translate(x, foot)
  pen.scale(size, size)
  const front: readonly Point[] = [
    [-120, 0],
    [-120, -150],
    [-88, -216],
    [0, -262],
    [88, -216],
    [120, -150],
    [120, 0],
  ]
  // The long side behind the front
  shape(pen, down(pen, -150, 0, [red[1], mix(red[1], '#1c0610', 0.4)]), [
    [-300, 0],
    [-300, -146],
    [-120, -150],
    [-120, 0],
  ])
  shape(pen, along(pen, [0, -262], [0, -146], [night ? '#4a3a6a' : '#9a8478', night ? '#241c44' : '#5c443c']), [
    [-300, -146],
    [-276, -212],
    [-190, -258],
    [0, -262],
    [-88, -216],
    [-120, -150],
  ])
  shape(pen, down(pen, -262, 0, [mix(red[0], '#ffffff', 0.12), red[0], red[1]]), front)
  apart(pen, { strokeStyle: red[1], lineWidth: 1.6, globalAlpha: 0.55 }, () => {
    for (let at = -104; at < 120; at += 16) {
      pen.beginPath()
      pen.moveTo(at, 0)
      pen.lineTo(at, -170 - 80 * (1 - Math.abs(at) / 120))
      pen.stroke()
    }
  })
  const boards = (lineWidth: number, path: readonly Point[], closed = false) =>
    apart(
      pen,
      { strokeStyle: white, lineWidth, shadowColor: 'rgba(40,0,0,.5)', shadowBlur: 4, shadowOffsetY: 2 },
      () => {
        pen.beginPath()
        for (const [px, py] of path) pen.lineTo(px, py)
        if (closed) pen.closePath()
        pen.stroke()
      },
    )
  const light = night ? '#ffb83a' : '#5a1c14'
  glow(pen, [0, -50], 120, '#ffc84a', night ? 0.8 : 0)
  shape(pen, around(pen, [0, -40], 90, night ? ['#fff0a8', '#ffb02e', '#a84a14'] : ['#7a3a1c', '#3c140c']), [
    [-50, 0],
    [-50, -104],
    [50, -104],
    [50, 0],
  ])
  boards(9, [
    [-50, 0],
    [-50, -104],
    [50, -104],
    [50, 0],
  ])
  // Open doors
  for (const side of [-1, 1]) {
    shape(pen, red[0], [
      [side * 54, 0],
      [side * 54, -102],
      [side * 104, -96],
      [side * 104, 4],
    ])
    boards(
      6,
      [
        [side * 56, -2],
        [side * 102, -92],
        [side * 102, 0],
        [side * 56, -98],
        [side * 56, -2],
        [side * 102, 0],
        [side * 102, -92],
        [side * 56, -98],
      ],
      false,
    )
  }
  shape(pen, light, [
    [-20, -150],
    [-20, -192],
    [20, -192],
    [20, -150],
  ])
  boards(
    7,
    [
      [-20, -150],
      [-20, -192],
      [20, -192],
      [20, -150],
    ],
    true,
  )
  boards(13, front.slice(1, 6))
  pen.restore()
}

export function windmill(pen: Pen, [x, foot, size]: Format['mill'], { red, white, night }: Hour): void {
  pen.save()
  pen.translate(x, foot)
  pen.scale(size, size)
  shape(pen, along(pen, [-50, 0], [50, 0], [mix(white, '#8a6a5a', 0.15), white, mix(white, '#5a3a5a', 0.45)]), [
    [-54, 0],
    [-34, -190],
    [34, -190],
    [54, 0],
  ])
  shape(pen, along(pen, [-40, 0], [40, 0], [red[0], red[1]]), [
    [-44, -186],
    [-26, -226],
    [26, -226],
    [44, -186],
  ])
  for (const y of [-140, -70]) {
    if (night) glow(pen, [0, y], 40, '#ffb83a', 0.8)
    shape(pen, night ? '#ffe08a' : '#4a7a9a', [
      [-10, y + 14],
      [-10, y - 14],
      [10, y - 14],
      [10, y + 14],
    ])
  }
  pen.translate(0, -202)
  pen.rotate(0.35)
  for (let i = 0; i < 4; i++) {
    pen.rotate(Math.PI / 2)
    apart(pen, { strokeStyle: mix(white, '#7a4a2a', 0.5), lineWidth: 6 }, () => {
      pen.beginPath()
      pen.moveTo(0, 0)
      pen.lineTo(0, -150)
      pen.stroke()
    })
    apart(pen, { fillStyle: white, globalAlpha: 0.9, strokeStyle: red[0], lineWidth: 3 }, () => {
      pen.beginPath()
      pen.rect(3, -148, 32, 112)
      pen.fill()
      pen.stroke()
      for (let row = -130; row < -40; row += 18) {
        pen.beginPath()
        pen.moveTo(3, row)
        pen.lineTo(35, row)
        pen.stroke()
      }
    })
  }
  oval(pen, red[1], [0, 0], 12)
  pen.restore()
}
