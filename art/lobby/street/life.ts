/*
 * Paints small sprites and builds from three of them the endless particle recipes for smoke, gulls
 * and snow. The painters are handed over as functions, and the moods pick one recipe each.
 */
import { apart, around, glow, type Picture, paint } from '../../recipes/canvas'
import { particles } from '../../recipes/particles'

/** A soft round light for lamps that breathe. */
export const lamplight = (): Picture => paint(128, 128, (pen) => glow(pen, [64, 64], 64, '#ffd27a'))

export const puff = (): Picture =>
  paint(64, 64, (pen) => {
    // The radius is half the picture, so the puff is fully clear before it meets the sides and
    // shows no square edge. The last two stops differ only in opacity, which keeps the hue steady.
    pen.fillStyle = around(pen, [32, 32], 32, [
      'rgba(240,225,255,.75)',
      [0.5, 'rgba(220,200,250,.35)'],
      'rgba(220,200,250,0)',
    ])
    pen.fillRect(0, 0, 64, 64)
  })

const gull = (): Picture =>
  paint(64, 28, (pen) =>
    apart(pen, { strokeStyle: '#ffffff', lineWidth: 4 }, () => {
      pen.beginPath()
      pen.moveTo(4, 12)
      pen.quadraticCurveTo(20, 0, 32, 18)
      pen.quadraticCurveTo(44, 0, 60, 12)
      pen.stroke()
    }),
  )

export const flake = (): Picture =>
  paint(32, 32, (pen) => {
    pen.fillStyle = around(pen, [16, 16], 15, ['#ffffff', [0.45, 'rgba(255,255,255,.85)'], 'rgba(255,255,255,0)'])
    pen.fillRect(0, 0, 32, 32)
  })

const FOR_EVER = { duration: -1 } as const

/**
 * Smoke alone changes on its way: it swells from 18 to 86 while its opacity falls from 0.5 to 0.
 */
export const smoke = particles(puff, {
  ...FOR_EVER,
  count: 26,
  life: [9, 2],
  spreadX: 820,
  spreadY: 20,
  angle: [80, 8],
  speed: [22, 6],
  startSize: [18, 6],
  endSize: [86, 20],
  startColor: [1, 1, 1, 0.5],
  endColor: [1, 1, 1, 0],
})

export const gulls = particles(gull, {
  ...FOR_EVER,
  count: 9,
  life: [26, 6],
  spreadX: 860,
  spreadY: 70,
  angle: [4, 6],
  speed: [42, 14],
  startSize: [30, 10],
  startColor: [1, 1, 1, 0.9],
})

export const snow = particles(flake, {
  ...FOR_EVER,
  count: 50,
  life: [13, 3],
  spreadX: 860,
  spreadY: 20,
  angle: [-90, 14],
  speed: [58, 20],
  startSize: [11, 6],
  startColor: [1, 1, 1, 0.9],
})
