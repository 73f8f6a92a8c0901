import { apart, around, down, fade, fill, oval, type Pen, type Picture, type Point, paint } from '../recipes/canvas'
import { reelFrame, reelGround } from '../recipes/frame'
import { EMERALD, GOLD, ICE, type Material, paragraph, RUBY, VIOLET, write } from '../recipes/lettering'
import { type Frames, held } from '../recipes/sheet'
import { knitted } from './knit'
import { purl } from './sheep'
import { letter, theme } from './theme'

export const reels = (): Picture => knitted(reelGround(theme), { stitch: 11, depth: 0.3 })

/** A cord of two colours along a way. */
export function cord(pen: Pen, way: readonly Point[], thick: number, colours: readonly [string, string]): void {
  const twist = thick * 0.62
  let turn = 0
  for (const [i, to] of way.entries()) {
    const from = way[i - 1]
    if (!from) continue
    const length = Math.hypot(to[0] - from[0], to[1] - from[1])
    const lean = Math.atan2(to[1] - from[1], to[0] - from[0])
    const count = Math.max(1, Math.round(length / twist))
    for (let k = 0; k < count; k++, turn++)
      apart(pen, {}, () => {
        pen.translate(from[0] + ((to[0] - from[0]) * k) / count, from[1] + ((to[1] - from[1]) * k) / count)
        pen.rotate(lean - 0.75)
        const colour = colours[turn % 2]!
        oval(pen, 'rgba(50,0,50,.5)', [0, 0], thick * 0.66, thick * 0.4)
        pen.fillStyle = down(pen, -thick * 0.34, thick * 0.34, ['#ffffff', [0.35, colour], colour, fade('#5a0a4a', 1)])
        pen.beginPath()
        pen.ellipse(0, 0, thick * 0.6, thick * 0.33, 0, 0, 7)
        pen.fill()
      })
  }
}

const CLOTH = ['#ff4d7e', '#35c0d0', '#ffc83a', '#8a5ae0'] as const

/** Needles frame the reels, with a cord between them and a button at each corner. */
export const frame = (): Picture =>
  reelFrame({ ...theme, bright: '#ffffff' }, { inlay: '#a8285a' }, (pen, width, height) => {
    const [near, far] = [-12, 12]
    const round: Point[] = [
      [near + 6, near],
      [width + far - 6, near],
      [width + far, near + 6],
      [width + far, height + far - 6],
      [width + far - 6, height + far],
      [near + 6, height + far],
      [near, height + far - 6],
      [near, near + 6],
      [near + 6, near],
    ]
    cord(pen, round, 15, ['#ff5a8a', '#fff1e6'])
    for (const [i, [x, y]] of [
      [near, near],
      [width + far, near],
      [width + far, height + far],
      [near, height + far],
    ].entries())
      knob(pen, [x!, y!], 25, CLOTH[i]!)
  })

/** A button of the kind that is sewn on. */
function knob(pen: Pen, [x, y]: Point, radius: number, colour: string): void {
  apart(pen, { shadowColor: 'rgba(30,0,40,.7)', shadowBlur: 9, shadowOffsetY: 4 }, () => {
    pen.fillStyle = around(pen, [x - radius * 0.4, y - radius * 0.5], radius * 2, [
      '#ffffff',
      [0.25, colour],
      '#3a0a4a',
    ])
    pen.beginPath()
    pen.arc(x, y, radius, 0, 7)
    pen.fill()
  })
  apart(pen, { strokeStyle: 'rgba(255,255,255,.6)', lineWidth: 2.5 }, () => {
    pen.beginPath()
    pen.arc(x, y, radius * 0.72, 0, 7)
    pen.stroke()
  })
  apart(pen, { strokeStyle: '#fff6e0', lineWidth: 3.4 }, () => {
    for (const side of [-1, 1]) {
      pen.beginPath()
      pen.moveTo(x - side * radius * 0.22, y - radius * 0.22)
      pen.lineTo(x + side * radius * 0.22, y + radius * 0.22)
      pen.stroke()
    }
  })
}

const WOOLS: readonly Material[] = [RUBY, GOLD, EMERALD, ICE, VIOLET]
const [WIDE, HIGH] = [560, 132]
/** The letters of the name with the places of their middles; Purl stands between the words. */
const NAME = [
  ['L', 36],
  ['u', 92],
  ['c', 143],
  ['k', 195],
  ['y', 247],
  ['E', 404],
  ['w', 470],
  ['e', 532],
] as const

/** The name on its thread; while it moves a wave runs through the letters, and Purl enjoys it. */
function name(): (at: number) => Picture {
  const letters = NAME.map(([text], i) => letter(text, WOOLS[i % WOOLS.length]!, 82))
  const [calm, glad] = [purl(112), purl(112, 'laughs')]
  return (at) =>
    paint(WIDE, HIGH, (pen) => {
      const wave = (x: number) => {
        const part = at * 1.7 - x / WIDE / 1.4
        return part > 0 && part < 0.5 ? Math.sin(Math.PI * 2 * part) : 0
      }
      apart(pen, { shadowColor: 'rgba(30,0,40,.6)', shadowBlur: 5, shadowOffsetY: 4 }, () => {
        for (const [i, [, x]] of NAME.entries())
          apart(pen, {}, () => {
            pen.translate(x, 80 - 20 * wave(x))
            pen.rotate((i % 2 ? 0.05 : -0.05) + 0.12 * wave(x))
            const one = letters[i]!
            pen.drawImage(one, -one.width / 2, -one.height / 2)
          })
        const hop = wave(326)
        pen.translate(326, 62 - 8 * hop)
        pen.rotate(0.12 * Math.sin(Math.PI * 4 * at) * Math.sin(Math.PI * at))
        pen.drawImage(hop > 0.1 ? glad : calm, -56, -56)
      })
    })
}
export const logoWave = (prefix: string, count: number): Frames => {
  const draw = name()
  return held(prefix, count, 4, 0.7, draw)
}

/** How many ways there are, on a patch that is sewn on. */
export const sign = (width: number, height: number, words: readonly [string, string]) => (): Picture => {
  const lying = width > 180
  const cloth = paint(width, height, (pen) =>
    fill(pen, down(pen, 0, height, ['#ff7a9c', '#d8306a']), () => pen.roundRect(8, 6, width - 16, height - 16, 14)),
  )
  return paint(width, height, (pen) => {
    apart(pen, { shadowColor: 'rgba(30,0,40,.6)', shadowBlur: 7, shadowOffsetY: 4 }, () =>
      pen.drawImage(knitted(cloth, { stitch: 7, depth: 0.7 }), 0, 0),
    )
    apart(pen, { strokeStyle: '#fff3e0', lineWidth: 3 }, () => {
      pen.setLineDash([9, 7])
      pen.beginPath()
      pen.roundRect(14, 12, width - 28, height - 28, 10)
      pen.stroke()
    })
    const look = { face: theme.face, material: GOLD, weight: 0.8 }
    if (lying) paragraph(pen, words.join(' '), width / 2, height / 2 + 7, { size: 27, colour: '#d9d9d9' })
    else {
      write(pen, words[0], width / 2, height * 0.53, { size: 42, ...look })
      paragraph(pen, words[1], width / 2, height * 0.79, { size: 25, colour: '#fff8ea' })
    }
  })
}
