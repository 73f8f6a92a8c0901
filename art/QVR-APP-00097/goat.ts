/*
 * Draws a goat from plain curves, either as a head alone or as a whole footballer with a ball on
 * its head. The head is laid out on a square of 256 and is shared by both pictures; the whole
 * figure shrinks it onto a body with its own coordinates. Mood and pose arrive as numbers that
 * shift control points, so in-between values give in-between drawings. Parts are painted from back
 * to front, and relief is added once the parts are together, so that they look like one piece.
 */
import { apart, around, down, fill, mix, oval, type Pen, type Picture, type Point, paint } from '../recipes/canvas'
import { relief } from '../recipes/light'

const FUR = ['#ffffff', '#fbeed8', '#d9b98e'] as const
const HORN = ['#ffe9b8', '#c98a3c', '#7a4517'] as const
const SHIRT = ['#ff6a5a', '#e0222c', '#9a0a1c'] as const

/** What the goat does. */
export interface Mood {
  /** It winks with its left eye. */
  winks?: boolean
  /** How far its mouth is open, from 0 to 1. */
  cheers?: number
}

/**
 * The callback should just trace the outline. The shadow falls by half its blur, and the default
 * of 0 gives none, as suits details that lie flat on the fur.
 */
const shape = (pen: Pen, colour: Pen['fillStyle'], draw: () => void, shadow = 0) =>
  apart(pen, { shadowColor: 'rgba(60,25,0,.5)', shadowBlur: shadow, shadowOffsetY: shadow / 2 }, () =>
    fill(pen, colour, draw),
  )
/**
 * Callbacks need a moveTo or a shape of their own to begin, since the path is emptied right before
 * they run.
 */
const stroke = (pen: Pen, colour: string, width: number, draw: () => void) =>
  apart(pen, { strokeStyle: colour, lineWidth: width }, () => {
    pen.beginPath()
    draw()
    pen.stroke()
  })

/** The captain of the village team. */
export function goat(size = 256, mood: Mood = {}): Picture {
  const drawn = paint(256, 256, (pen) => head(pen, mood))
  // Relief is worked out at 256 and then scaled with the drawing, so its thickness keeps the same
  // proportion at any size.
  return paint(size, size, (pen) => pen.drawImage(relief(drawn, { depth: 5, strength: 0.32 }), 0, 0, size, size))
}

function head(pen: Pen, { winks = false, cheers = 0 }: Mood): void {
  // Horn and ear are described for the right side, with x counted from the middle. A scale of -1
  // mirrors them, so x = 62 lands on 190 and on 66.
  for (const side of [-1, 1] as const)
    apart(pen, {}, () => {
      pen.translate(128, 0)
      pen.scale(side, 1)
      horn(pen)
      ear(pen)
    })
  // The order hides the joins: the face covers the top of the beard and the roots of horns and
  // ears, and the band goes on last across the forehead.
  beard(pen, cheers)
  face(pen)
  // The test on x picks the eye at 96, on the left of the picture.
  for (const x of [96, 160]) eye(pen, x, winks && x < 128)
  mouth(pen, cheers)
  band(pen)
}

/** To the right of the middle. */
function horn(pen: Pen): void {
  const curve = () => {
    pen.moveTo(14, 84)
    pen.bezierCurveTo(16, 20, 66, -6, 104, 34)
    pen.bezierCurveTo(116, 48, 116, 66, 106, 78)
    pen.bezierCurveTo(100, 50, 72, 36, 56, 84)
  }
  shape(pen, around(pen, [50, 30], 84, HORN), curve, 6)
  pen.save()
  pen.beginPath()
  curve()
  // The ridges run past the edge of the horn and the clip trims them. The clip has to be undone by
  // the restore below, or the ear drawn next would be cut to the shape of the horn.
  pen.clip()
  for (const [x, y, toX, toY] of [
    [16, 52, 54, 66],
    [30, 28, 62, 54],
    [52, 12, 76, 46],
    [78, 10, 90, 46],
  ] as const)
    stroke(pen, 'rgba(90,45,10,.5)', 5, () => {
      pen.moveTo(x, y)
      pen.lineTo(toX, toY)
    })
  pen.restore()
}

function ear(pen: Pen): void {
  // Gives the outline drawn in by the given amount. With 8 the tip moves from 126 to 118 and the
  // base from 104–126 to 112–118, which leaves a border of fur around the pink.
  const leaf = (inner: number) => () => {
    pen.moveTo(62, 104 + inner)
    pen.bezierCurveTo(92, 84 + inner, 122, 92 + inner, 126 - inner, 116)
    pen.bezierCurveTo(112, 138 - inner, 84, 140 - inner, 62, 126 - inner)
  }
  shape(pen, around(pen, [80, 100], 60, FUR), leaf(0), 5)
  shape(pen, around(pen, [90, 112], 40, ['#ffc4b4', '#e88f86']), leaf(8))
}

function face(pen: Pen): void {
  shape(
    pen,
    around(pen, [112, 110], 150, FUR),
    () => {
      // The right half runs down and the left half back up with mirrored points, such as 176 and
      // 80 around 128. Change both together to keep the face even.
      pen.moveTo(128, 62)
      pen.bezierCurveTo(176, 60, 204, 92, 200, 132)
      pen.bezierCurveTo(198, 158, 184, 176, 178, 196)
      pen.bezierCurveTo(170, 222, 150, 230, 128, 230)
      pen.bezierCurveTo(106, 230, 86, 222, 78, 196)
      pen.bezierCurveTo(72, 176, 58, 158, 56, 132)
      pen.bezierCurveTo(52, 92, 80, 60, 128, 62)
    },
    8,
  )
  // the muzzle
  shape(pen, around(pen, [120, 176], 60, ['#ffffff', [0.55, '#ffe6cc'], '#eebf98']), () =>
    pen.ellipse(128, 190, 47, 36, 0, 0, 7),
  )
}

function eye(pen: Pen, x: number, shut: boolean): void {
  // Points away from the nose: -1 for the left eye and 1 for the right, so one set of offsets
  // serves both.
  const out = x < 128 ? -1 : 1
  if (shut)
    stroke(pen, '#4a2412', 7, () => {
      // Canvas angles run clockwise with y downwards, so this stretch passes over the top and the
      // closed eye arches upwards.
      pen.arc(x, 140, 15, Math.PI * 1.12, Math.PI * 1.88)
    })
  else {
    shape(pen, '#ffffff', () => pen.ellipse(x, 134, 18, 20, 0, 0, 7), 2)
    // Iris and pupil move 2 towards the nose, to 98 for the eye at 96. The white glint below uses
    // a plain x - 6 instead, because the light falls from the same side on both eyes.
    shape(pen, around(pen, [x, 134], 15, ['#ffd24a', '#e8920c']), () => pen.arc(x - out * 2, 136, 14, 0, 7))
    shape(pen, '#241008', () => pen.roundRect(x - out * 2 - 11, 128, 22, 15, 7))
    shape(pen, '#ffffff', () => pen.arc(x - 6, 128, 5.2, 0, 7))
  }
  // a sure look
  stroke(pen, '#8a5a34', 7, () => {
    pen.moveTo(x - out * 15, 108)
    pen.quadraticCurveTo(x + out * 4, 101, x + out * 18, 112)
  })
}

function mouth(pen: Pen, cheers: number): void {
  shape(pen, around(pen, [122, 166], 26, ['#f09a8c', '#b8544c']), () => {
    pen.moveTo(108, 168)
    pen.bezierCurveTo(110, 158, 146, 158, 148, 168)
    pen.bezierCurveTo(146, 178, 134, 182, 128, 182)
    pen.bezierCurveTo(122, 182, 110, 178, 108, 168)
  })
  // Guides the lower edge of the open mouth, from 204 up to 226. The curve covers three quarters
  // of the way to its control points at low + 8, so at full cheer it ends near 224.5 and not at
  // 234.
  const low = 204 + 22 * cheers
  // Below this a gap would be a mere sliver, so the closed smile is drawn instead.
  if (cheers > 0.05) {
    shape(pen, '#5a1018', () => {
      pen.moveTo(98, 196)
      pen.quadraticCurveTo(128, 206, 158, 196)
      pen.bezierCurveTo(154, low + 8, 102, low + 8, 98, 196)
    })
    shape(pen, '#ff8a90', () => pen.ellipse(128, low - 2, 16, 8 * cheers, 0, 0, 7))
    // The teeth reach their full height of 8 at half a cheer; from there on just the jaw drops
    // further.
    shape(pen, '#ffffff', () => pen.roundRect(112, 199, 32, 8 * Math.min(1, 2 * cheers), 3))
    return
  }
  stroke(pen, '#7a3a24', 6, () => {
    pen.moveTo(128, 182)
    pen.lineTo(128, 194)
    pen.moveTo(96, 194)
    pen.quadraticCurveTo(114, 210, 132, 203)
    // The right end at 186 is higher than the left one at 194, which makes the smile lopsided.
    pen.quadraticCurveTo(150, 206, 164, 186)
  })
}

function beard(pen: Pen, cheers: number): void {
  // The beard sinks with the jaw by up to 12, but its tip stays near 255, since the canvas ends at
  // 256. A wide cheer therefore squashes it instead of cutting it off.
  const y = 12 * cheers
  shape(
    pen,
    down(pen, 210, 256, FUR),
    () => {
      pen.moveTo(98, 212 + y)
      pen.quadraticCurveTo(104, 238 + y, 118, 240 + y)
      pen.quadraticCurveTo(122, 254, 134, 255)
      pen.quadraticCurveTo(134, 246 + y / 2, 142, 240 + y / 2)
      pen.quadraticCurveTo(154, 234 + y, 158, 212 + y)
    },
    5,
  )
}

/** It keeps the sweat away, and looks good. */
function band(pen: Pen): void {
  shape(
    pen,
    down(pen, 66, 104, SHIRT),
    () => {
      pen.moveTo(70, 84)
      pen.quadraticCurveTo(128, 58, 186, 84)
      pen.lineTo(193, 106)
      pen.quadraticCurveTo(128, 80, 63, 106)
    },
    4,
  )
  stroke(pen, '#ffffff', 5, () => {
    pen.moveTo(67, 95)
    // The bend matches the band's edges: in all three curves the control point lies 26 above the
    // ends.
    pen.quadraticCurveTo(128, 69, 189, 95)
  })
}

/** A ball of leather. */
export function ball(pen: Pen, [x, y]: Point, radius: number, turn = 0, colour = '#1c2f6e'): void {
  // The ball's body and shadow come before the clip, which would otherwise cut the shadow away.
  apart(pen, { shadowColor: 'rgba(0,0,0,.45)', shadowBlur: radius / 5, shadowOffsetY: radius / 10 }, () => {
    pen.fillStyle = around(pen, [x - radius * 0.35, y - radius * 0.4], radius * 1.6, [
      '#ffffff',
      [0.5, '#eef2fb'],
      '#8a97bd',
    ])
    pen.beginPath()
    pen.arc(x, y, radius, 0, 7)
    pen.fill()
  })
  pen.save()
  pen.beginPath()
  pen.arc(x, y, radius, 0, 7)
  pen.clip()
  pen.translate(x, y)
  // Rotates the patches and seams alone. The shading of the leather and the final glint are
  // painted outside this state, so the light stays put while the ball spins.
  pen.rotate(turn)
  const patch = (px: number, py: number, size: number, spin: number) => {
    pen.beginPath()
    for (let i = 0; i < 5; i++) {
      const angle = spin + (i * 2 * Math.PI) / 5
      pen.lineTo(px + Math.cos(angle) * size, py + Math.sin(angle) * size)
    }
    pen.closePath()
    pen.fill()
  }
  pen.fillStyle = around(pen, [-radius * 0.3, -radius * 0.3], radius * 1.5, [mix(colour, '#ffffff', 0.25), colour])
  pen.strokeStyle = colour
  pen.lineWidth = radius * 0.07
  patch(0, 0, radius * 0.36, -Math.PI / 2)
  for (let i = 0; i < 5; i++) {
    const angle = -Math.PI / 2 + (i * 2 * Math.PI) / 5
    pen.beginPath()
    pen.moveTo(Math.cos(angle) * radius * 0.36, Math.sin(angle) * radius * 0.36)
    pen.lineTo(Math.cos(angle) * radius * 0.74, Math.sin(angle) * radius * 0.74)
    pen.stroke()
    // Centres near the rim let the clip cut off the outer part, which makes the ball look round.
    // The added half turn points a corner inwards, at 0.98 - 0.34 = 0.64 of the radius, so the
    // seam ending at 0.74 runs safely beneath the patch.
    patch(Math.cos(angle) * radius * 0.98, Math.sin(angle) * radius * 0.98, radius * 0.34, angle + Math.PI)
  }
  pen.restore()
  oval(pen, 'rgba(255,255,255,.75)', [x - radius * 0.4, y - radius * 0.52], radius * 0.22, radius * 0.12, -0.6)
}

/** Where it is in its show: `up` lifts its arms, `bounce` the ball on its head, `crouch` bends its knees; all from 0 to 1. */
export interface Pose extends Mood {
  up?: number
  bounce?: number
  crouch?: number
  /**
   * In radians, and not limited to 0 to 1.
   */
  turn?: number
}

/** The whole captain with the ball on its head, 172 wide and 456 high. */
export function captain({ up = 0, bounce = 0, crouch = 0, turn = 0, ...mood }: Pose = {}): Picture {
  const drawn = paint(172, 456, (pen) => {
    const low = 26 * crouch
    // The legs are drawn before the shift and get the depth as a number, because the shoes must
    // stay on the ground while everything above sinks by up to 26.
    legs(pen, low)
    pen.translate(0, low)
    for (const side of [-1, 1] as const) arm(pen, side, up)
    body(pen)
    // The head needs its own canvas, as its coordinates run to 256. At 168 wide and 2 from the
    // left it is centred on 86, like the body.
    pen.drawImage(
      paint(256, 256, (on) => head(on, mood)),
      2,
      62,
      168,
      168,
    )
  })
  const lit = relief(drawn, { depth: 4, strength: 0.3 })
  return paint(172, 456, (pen) => {
    pen.drawImage(lit, 0, 0)
    // This pen has not been shifted, so the crouch is added again and must match the 26 above. A
    // full bounce lifts the middle from 78 to 34, which leaves the ball's top at 7, still inside
    // the picture.
    ball(pen, [86, 78 + 26 * crouch - 44 * bounce], 27, turn)
  })
}

function arm(pen: Pen, side: 1 | -1, up: number): void {
  apart(pen, {}, () => {
    pen.translate(86 + side * 42, 246)
    // The arm hangs down from the shoulder and swings outwards, mirrored by side. It goes from
    // 0.42 radians, about 24 degrees, to 2.52, about 144, which points it up and out.
    pen.rotate(-side * (0.42 + 2.1 * up))
    shape(pen, down(pen, 0, 70, FUR), () => pen.roundRect(-11, 0, 22, 72, 11), 4)
    shape(pen, down(pen, 0, 36, SHIRT), () => pen.roundRect(-16, -10, 32, 42, 12), 3)
    shape(pen, '#5a3a28', () => pen.roundRect(-12, 60, 24, 17, 7))
  })
}

function body(pen: Pen): void {
  shape(
    pen,
    down(pen, 226, 336, SHIRT),
    () => {
      pen.moveTo(42, 240)
      pen.quadraticCurveTo(86, 216, 130, 240)
      pen.lineTo(126, 334)
      pen.lineTo(46, 334)
    },
    6,
  )
  shape(pen, '#fff6e0', () => pen.arc(86, 262, 31, 0, 7))
  stroke(pen, '#f6b72e', 5, () => pen.arc(86, 262, 31, 0, 7))
}

function legs(pen: Pen, low: number): void {
  for (const side of [-1, 1] as const) {
    // Knees spread as the body sinks, from 22 to 29.8 either side of the middle.
    const x = 86 + side * (22 + low * 0.3)
    shape(pen, down(pen, 340, 424, FUR), () => pen.roundRect(x - 12, 340, 24, 86, 9), 3)
    shape(pen, '#ffffff', () => pen.roundRect(x - 14, 384, 28, 26, 5))
    shape(pen, '#e0222c', () => pen.rect(x - 14, 389, 28, 6))
    shape(
      pen,
      down(pen, 408, 438, ['#ffd84a', '#e08a10']),
      () => {
        // Shifted 5 outwards, so the toes point away from each other.
        pen.roundRect(x - 15 + side * 5, 408, 32, 24, [10, 10, 5, 5])
      },
      3,
    )
  }
  // The shorts come after the legs and slide down over them. The shorter stretch of leg left
  // showing is what reads as bent knees, since no joint is drawn.
  shape(
    pen,
    down(pen, 326 + low, 372 + low, ['#ffffff', '#c9d4ee']),
    () => {
      pen.moveTo(44, 326 + low)
      pen.lineTo(128, 326 + low)
      pen.lineTo(134, 372 + low)
      pen.lineTo(92, 374 + low)
      pen.lineTo(86, 352 + low)
      pen.lineTo(80, 374 + low)
      pen.lineTo(38, 372 + low)
    },
    4,
  )
}
