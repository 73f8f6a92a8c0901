import { apart, around, down, fade, glow, mix, type Pen, type Picture, paint } from '../recipes/canvas'
import { BRASS } from '../recipes/theme'

const RED = { deep: '#4a0806', main: '#c12a17', light: '#ff7a4d' }

/** A golden half-ball, as they stand in rows on temple doors. */
export function stud(pen: Pen, x: number, y: number, size: number): void {
  apart(pen, { shadowColor: 'rgba(20,0,0,.7)', shadowBlur: size * 0.5, shadowOffsetY: size * 0.3 }, () => {
    pen.fillStyle = around(pen, [x - size * 0.3, y - size * 0.35], size * 1.35, [
      '#fffbe0',
      [0.35, '#ffc93f'],
      [0.75, '#b36a10'],
      '#5c2c04',
    ])
    pen.beginPath()
    pen.arc(x, y, size, 0, 7)
    pen.fill()
  })
}

/** Lacquered boards, one beside the other. */
export function boards(pen: Pen, x: number, y: number, width: number, height: number, count: number): void {
  const wide = width / count
  for (let i = 0; i < count; i++) {
    const left = x + i * wide
    const shade = pen.createLinearGradient(left, 0, left + wide, 0)
    for (const [at, colour] of [
      [0, RED.deep],
      [0.08, mix(RED.main, RED.light, 0.3)],
      [0.4, RED.main],
      [0.9, mix(RED.main, RED.deep, 0.45)],
      [1, RED.deep],
    ] as const)
      shade.addColorStop(at, colour)
    pen.fillStyle = shade
    pen.fillRect(left, y, wide + 0.5, height)
  }
  pen.fillStyle = down(pen, y, y + height, ['rgba(255,190,120,.22)', [0.4, 'rgba(0,0,0,0)'], 'rgba(20,0,0,.5)'])
  pen.fillRect(x, y, width, height)
}

/** A bar of gold. */
export function gold(pen: Pen, x: number, y: number, width: number, height: number): void {
  apart(pen, { shadowColor: 'rgba(20,0,0,.6)', shadowBlur: 6, shadowOffsetY: 2 }, () => {
    pen.fillStyle = width > height ? down(pen, y, y + height, BRASS.shine) : sideways(pen, x, width)
    pen.fillRect(x, y, width, height)
  })
}

function sideways(pen: Pen, x: number, width: number) {
  const shine = pen.createLinearGradient(x, 0, x + width, 0)
  for (const [i, stop] of BRASS.shine.entries())
    typeof stop === 'string' ? shine.addColorStop(i ? 1 : 0, stop) : shine.addColorStop(stop[0], stop[1])
  return shine
}

/** A roof of glazed tiles whose ends rise. `eave` is where its lower edge runs in the middle. */
export function roof(
  pen: Pen,
  {
    middle,
    eave,
    width,
    height,
    rise,
    ribs = 40,
    colour = '#0f8f72',
  }: { middle: number; eave: number; width: number; height: number; rise: number; ribs?: number; colour?: string },
): void {
  const half = width / 2
  /** The lower edge, and the ridge above it, at a place from -1 to 1. */
  const low = (at: number) => eave - rise * Math.abs(at) ** 2.6
  const top = (at: number) => eave - height - rise * 0.35 * Math.abs(at) ** 3
  const x = (at: number, up: number) => middle + at * half * (1 - 0.1 * up)
  const thick = (2 * half) / ribs
  apart(
    pen,
    {
      shadowColor: 'rgba(0,10,10,.7)',
      shadowBlur: height * 0.2,
      shadowOffsetY: height * 0.08,
      fillStyle: mix(colour, '#00110f', 0.6),
    },
    () => {
      pen.beginPath()
      for (let i = -20; i <= 20; i++) pen.lineTo(x(i / 20, 0), low(i / 20))
      for (let i = 20; i >= -20; i--) pen.lineTo(x(i / 20, 1), top(i / 20))
      pen.fill()
    },
  )
  for (let i = 0; i <= ribs; i++) {
    const at = (2 * i) / ribs - 1
    for (const [wide, tone] of [
      [0.72, mix(colour, '#00110f', 0.35)],
      [0.5, colour],
      [0.18, mix(colour, '#ffffff', 0.55)],
    ] as const)
      apart(pen, { strokeStyle: tone, lineWidth: thick * wide, lineCap: 'butt' }, () => {
        pen.beginPath()
        pen.moveTo(x(at, 1), top(at))
        pen.quadraticCurveTo(x(at, 0.35), (top(at) + low(at)) / 2 + height * 0.14, x(at, 0), low(at))
        pen.stroke()
      })
  }
  for (let i = 0; i <= ribs; i++) {
    const at = (2 * i) / ribs - 1
    stud(pen, x(at, 0), low(at), thick * 0.36)
  }
  for (const [wide, tone] of [
    [height * 0.16, '#3a1503'],
    [height * 0.12, '#e0a02c'],
    [height * 0.035, '#fff2b8'],
  ] as const)
    apart(pen, { strokeStyle: tone, lineWidth: wide }, () => {
      pen.beginPath()
      for (let i = -20; i <= 20; i++)
        pen.lineTo(x((i / 20) * 1.03, 1), top(i / 20) - Math.abs(i / 20) ** 6 * height * 0.2)
      pen.stroke()
    })
}

/** A small temple with its doors ajar, and light behind them. */
export function templeDoor(size: number): Picture {
  return paint(size, size, (pen) => {
    pen.scale(size / 200, size / 200)
    glow(pen, [100, 120], 96, '#ffcf5a', 0.8)
    gold(pen, 24, 66, 152, 120)
    pen.fillStyle = around(pen, [100, 130], 62, ['#ffffff', [0.3, '#fff0a0'], [0.7, '#ffb52e'], '#e06a0c'])
    pen.fillRect(33, 74, 134, 108)
    for (const side of [-1, 1])
      apart(pen, {}, () => {
        pen.translate(100 + side * 67, 74)
        pen.scale(-side, 1)
        // The open leaf is seen at a slant.
        pen.beginPath()
        pen.moveTo(0, 0)
        pen.lineTo(46, 9)
        pen.lineTo(46, 101)
        pen.lineTo(0, 108)
        pen.clip()
        boards(pen, 0, 0, 46, 108, 3)
        for (let row = 0; row < 4; row++)
          for (let column = 0; column < 3; column++) stud(pen, 8 + column * 14, 20 + row * 23 + column, 4.4)
        pen.fillStyle = fade('#fff0a0', 0.9)
        pen.fillRect(43, 0, 3, 108)
      })
    gold(pen, 18, 180, 164, 9)
    roof(pen, { middle: 100, eave: 72, width: 196, height: 42, rise: 22, ribs: 13, colour: '#12a582' })
  })
}
