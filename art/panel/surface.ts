import { apart, around, down, fade, mix, oval, type Pen, type Stops } from '../recipes/canvas'

/** A rectangle with round corners. */
export interface Box {
  x: number
  y: number
  width: number
  height: number
  radius: number
}

/** Polished gold from the top to the bottom. */
export const GILT: Stops = [
  '#fff8d2',
  [0.14, '#ffdf70'],
  [0.42, '#e8a21d'],
  [0.6, '#a9650c'],
  [0.8, '#f0b53a'],
  '#fff0ae',
]
/** Gold in the shade, for what lies deeper. */
export const OLD_GILT: Stops = ['#8a4d0b', [0.5, '#c98619'], '#ffdc77']
/** The velvet of all panels. */
export const VELVET: Stops = ['#7a35c4', [0.35, '#4c1b8f'], '#240a52']

/** The same box, smaller by a margin on every side. */
export function inset({ x, y, width, height, radius }: Box, by: number): Box {
  return { x: x + by, y: y + by, width: width - 2 * by, height: height - 2 * by, radius: Math.max(0, radius - by) }
}

export function boxPath(pen: Pen, { x, y, width, height, radius }: Box): void {
  pen.beginPath()
  pen.roundRect(x, y, width, height, radius)
}

export function fillBox(pen: Pen, box: Box, stops: Stops): void {
  boxPath(pen, box)
  pen.fillStyle = down(pen, box.y, box.y + box.height, stops)
  pen.fill()
}

/** Draws inside the box only. */
export function within(pen: Pen, box: Box, draw: () => void): void {
  pen.save()
  boxPath(pen, box)
  pen.clip()
  draw()
  pen.restore()
}

/** Darkness that falls into the box from its upper edge. */
export function sunk(pen: Pen, box: Box, depth: number, strength = 0.75): void {
  within(pen, box, () =>
    apart(pen, { shadowColor: `rgba(5,0,20,${strength})`, shadowBlur: depth, shadowOffsetY: depth * 0.45 }, () => {
      // The rim of a larger plate throws the shadow; the plate itself is cut off.
      boxPath(pen, box)
      pen.rect(box.x - 60, box.y - 60, box.width + 120, box.height + 120)
      pen.fillStyle = '#0a0220'
      pen.fill('evenodd')
    }),
  )
}

/** Light on the upper half, as on glass. */
export function gloss(pen: Pen, box: Box, strength = 0.4): void {
  const { x, y, width, height, radius } = box
  const top = { x: x + height * 0.05, y: y + height * 0.04, width: width - height * 0.1, height: height * 0.46, radius }
  within(pen, box, () =>
    fillBox(pen, top, [
      fade('#ffffff', strength),
      [0.7, fade('#ffffff', strength * 0.32)],
      fade('#ffffff', strength * 0.14),
    ]),
  )
}

export interface Plate {
  /** Width of the golden frame. */
  rim?: number
  body?: Stops
  /** How far the plate stands out. */
  shadow?: number
}

/** A golden frame around a sunk body: the plate that all panels are made of. */
export function plate(pen: Pen, box: Box, { rim = 10, body = VELVET, shadow = 12 }: Plate = {}): void {
  apart(pen, { shadowColor: 'rgba(4,0,16,.75)', shadowBlur: shadow, shadowOffsetY: shadow * 0.4 }, () =>
    fillBox(pen, box, ['#5c2500', '#2c0d00']),
  )
  const frame = inset(box, 1.5)
  fillBox(pen, frame, GILT)
  // A bright edge outside and a dark groove along the middle make the frame round.
  apart(pen, { strokeStyle: 'rgba(255,255,240,.75)', lineWidth: Math.max(1, rim * 0.13) }, () => {
    boxPath(pen, inset(frame, rim * 0.14))
    pen.stroke()
  })
  if (rim >= 7)
    apart(pen, { strokeStyle: 'rgba(110,50,0,.5)', lineWidth: rim * 0.14 }, () => {
      boxPath(pen, inset(frame, rim * 0.56))
      pen.stroke()
    })
  const hole = inset(frame, rim * 0.8)
  fillBox(pen, hole, ['#3a1400', '#7c4208'])
  const bed = inset(frame, rim)
  fillBox(pen, bed, body)
  sunk(pen, bed, rim * 1.3)
}

/** Colours of a button's face. */
export interface Candy {
  light: string
  main: string
  deep: string
}
export const GREEN: Candy = { light: '#c8ff6a', main: '#3fc422', deep: '#0b6a1e' }
export const ORANGE: Candy = { light: '#ffe66b', main: '#ff9a16', deep: '#b83c00' }
export const BLUE: Candy = { light: '#8fdcff', main: '#2a83f2', deep: '#0c2f96' }
export const PINK: Candy = { light: '#ffb0e0', main: '#ec2f8f', deep: '#7d0a58' }
export const PURPLE: Candy = { light: '#e5b0ff', main: '#9a3df0', deep: '#46109a' }
export const GREY: Candy = { light: '#b9b2c9', main: '#77708b', deep: '#3a3450' }

/** A thick glossy button in a golden frame; pressed, it sinks into it. */
export function candyButton(pen: Pen, box: Box, { light, main, deep }: Candy, pressed = false): void {
  const rim = Math.max(4, box.height * 0.065)
  plate(pen, box, { rim, body: [deep, mix(deep, '#000000', 0.45)], shadow: pressed ? 4 : box.height * 0.1 })
  const bed = inset(box, rim + 2.5)
  const lip = bed.height * (pressed ? 0.03 : 0.11)
  const dim = (colour: string) => (pressed ? mix(colour, deep, 0.32) : colour)
  fillBox(pen, bed, [deep, mix(deep, '#000000', 0.3)])
  const face = { ...bed, y: bed.y + (pressed ? lip * 1.6 : 0), height: bed.height - lip - (pressed ? lip * 1.6 : 0) }
  fillBox(pen, face, [dim(light), [0.3, dim(mix(light, main, 0.7))], [0.62, dim(main)], dim(mix(main, deep, 0.45))])
  within(pen, face, () => {
    // Light comes back from below.
    const low = { ...face, y: face.y + face.height * 0.72, height: face.height * 0.5 }
    fillBox(pen, low, [fade(light, 0), fade(light, pressed ? 0.15 : 0.5)])
  })
  gloss(pen, inset(face, face.height * 0.05), pressed ? 0.18 : 0.55)
  apart(pen, { strokeStyle: fade('#ffffff', pressed ? 0.15 : 0.55), lineWidth: 1.5 }, () => {
    boxPath(pen, inset(face, 1))
    pen.stroke()
  })
}

/** A small lamp of a marquee. */
export function bulb(pen: Pen, x: number, y: number, size: number, colour = '#ffd873'): void {
  const disc = (radius: number, fill: Pen['fillStyle'], shift = 0) => oval(pen, fill, [x, y + shift], radius)
  disc(size * 1.22, mix(colour, '#6b2a00', 0.72), size * 0.14)
  apart(pen, { shadowColor: colour, shadowBlur: size * 2.6 }, () => disc(size, mix(colour, '#ffffff', 0.3)))
  disc(
    size,
    around(pen, [x, y - size * 0.15], size * 1.05, ['#ffffff', [0.45, '#fffbe0'], mix(colour, '#ffffff', 0.12)]),
  )
}

/** Lamps along the edge of a box, evenly spread. */
export function bulbs(pen: Pen, box: Box, count: number, size: number, colours: readonly string[] = ['#ffd873']): void {
  const { x, y, width, height, radius } = box
  const [w, h, arc] = [width - 2 * radius, height - 2 * radius, (Math.PI / 2) * radius]
  const sides = [w, arc, h, arc, w, arc, h, arc]
  const total = sides.reduce((sum, side) => sum + side, 0)
  for (let i = 0; i < count; i++) {
    let rest = (i * total) / count
    let side = 0
    while (rest > sides[side]! && side < 7) rest -= sides[side++]!
    const quarter = side >> 1
    const corner = [
      [x + width - radius, y + radius],
      [x + width - radius, y + height - radius],
      [x + radius, y + height - radius],
      [x + radius, y + radius],
    ][quarter]!
    let at: readonly number[]
    if (side % 2) {
      const turn = -Math.PI / 2 + (quarter * Math.PI) / 2 + rest / radius
      at = [corner[0]! + Math.cos(turn) * radius, corner[1]! + Math.sin(turn) * radius]
    } else
      at = [
        [x + radius + rest, y],
        [x + width, y + radius + rest],
        [x + width - radius - rest, y + height],
        [x, y + height - radius - rest],
      ][quarter]!
    bulb(pen, at[0]!, at[1]!, size, colours[i % colours.length])
  }
}
