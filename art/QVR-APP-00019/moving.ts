/*
 * Paints the moving parts of the game: the logo, the doors, the change of a symbol and the light
 * around the reels. Each exported clip maker takes a name prefix and a frame count and hands a
 * callback to held or sequence, which turns it into frames. What stays the same through a clip,
 * such as figures, dust and grains, is made once before the frames, so that it does not jump from
 * one to the next. The doors and the change split their time at one moment, before which things
 * gather and after which they fade.
 */
import { rays } from '../recipes/backdrop'
import {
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
  type Point,
  paint,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import { gleam, relief } from '../recipes/light'
import { border } from '../recipes/panel'
import { HALF_ROUND, halfRound, onRound } from '../recipes/round'
import { type Frames, held, sequence } from '../recipes/sheet'
import { CARNELIAN, gem, pharaoh, TURQUOISE, wing } from './court'
import { masonry, SANDSTONE, writing } from './temple'
import { theme } from './theme'

// The name over the reels

const LOGO = [560, 138] as const

/** The name alone. */
export const letters = (): Picture =>
  relief(
    paint(...LOGO, (pen) => {
      const { face, letters: material } = theme
      glow(pen, [70, 72], 78, theme.bright, 0.45)
      write(pen, 'Purring', 338, 62, { size: 56, face, material, weight: 0.85, fit: 300 })
      write(pen, 'Pharaoh', 338, 122, { size: 70, face, material, weight: 0.9, fit: 410 })
    }),
    { depth: 3, strength: 0.3 },
  )

/** What moves beside and over it: the ruler purrs, then light runs through the letters. */
export async function logo(prefix: string, count: number): Promise<Frames> {
  // The name is painted once here and reused for each step of the light.
  const [name, ruler] = [letters(), await pharaoh(256)]
  const draw = (purr: number, light = 0) =>
    paint(...LOGO, (pen) => {
      // At light 0 the name is not drawn, so the picture from letters has to lie beneath this
      // clip.
      if (light) pen.drawImage(gleam(name, light), 0, 0)
      apart(pen, { shadowColor: 'rgba(40,10,0,.6)', shadowBlur: 7, shadowOffsetY: 3 }, () => {
        pen.translate(70, 70)
        // The tilt makes a full sine turn and the size half of one, from 130 to 134 and back. Both
        // are at rest for purr 0 and 1, so the eight pictures join into a loop.
        pen.rotate(0.05 * Math.sin(purr * Math.PI * 2))
        const size = 130 + 4 * Math.sin(purr * Math.PI)
        pen.drawImage(ruler, -size / 2, -size / 2, size, size)
      })
      // The sparkles follow each other by 0.3: the first shines for light 0 to 0.625, the second
      // from about 0.19 to 0.81, the third from 0.375 to 1. Outside its span the sine is negative
      // and max makes the size 0, so a purring frame has none.
      for (const [i, [x, y]] of (
        [
          [214, 26],
          [440, 20],
          [522, 66],
        ] as const
      ).entries())
        sparkle(pen, [x, y], 17 * Math.max(0, Math.sin((light * 1.6 - i * 0.3) * Math.PI)), theme.bright)
    })
  // In frames: 64 of purring, 44 of light, and rest from frame 108 on.
  const [purrs, shines] = [64, 44]
  const rest = draw(0)
  const purring = Array.from({ length: 8 }, (_, i) => draw(i / 8))
  let last = rest
  return sequence(prefix, count, (_, i) => {
    // Each picture stays for two frames, so a purr takes 16 frames and fits four times into 64.
    // Frame 17 gives floor(8.5) % 8 = 0, the first picture again.
    if (i < purrs) return purring[Math.floor(i / 2) % 8]!
    if (i >= purrs + shines) return rest
    // A new picture is drawn for even frames and odd ones repeat it through last. This needs the
    // frames to be asked for in rising order, and purrs to be even so that the first frame of
    // light draws its own.
    if (i % 2 === 0) last = draw(0, (i - purrs) / shines)
    return last
  })
}

// The doors of the tomb

const LEAF = [440, 456] as const

/** The left half of the doors: the seal in their middle is whole when they are shut. */
function leaf(): Picture {
  const [width, height] = LEAF
  return paint(width, height, (pen) => {
    masonry(pen, 0, 0, width, height, SANDSTONE, 12)
    pen.fillStyle = down(pen, 0, height, ['rgba(90,35,5,.2)', 'rgba(90,35,5,0)', 'rgba(60,20,0,.4)'])
    pen.fillRect(0, 0, width, height)
    // Both rects run past the right edge, to 482 and 505 on a leaf 440 wide, so the borders have
    // no upright where the two leaves meet.
    const inner = () => pen.rect(22, 22, width + 40, height - 44)
    fill(pen, fade('#8a3a08', 0.25), inner)
    for (const [i, x] of [60, 112, 164].entries()) {
      writing(pen, [x, 66], 15, 9, '#5a2608', i + 21)
      pen.fillStyle = 'rgba(80,35,5,.5)'
      pen.fillRect(x + 25, 34, 2, height - 68)
    }
    // From here on the seal is centred on the right edge, so half of it falls outside the picture
    // and the other leaf has to complete it.
    rays(pen, [width, height / 2], 260, theme.bright, { count: 28, strength: 0.35 })
    wing(pen, [width - 44, height / 2 - 6], -1, 196)
    for (const [radius, colours] of [
      [92, ['#ffe9a8', '#d98a12', '#7a3d08']],
      [74, ['#4f9bff', '#123a92', '#05103a']],
    ] as const)
      oval(pen, around(pen, [width, height / 2], radius, colours), [width, height / 2], radius)
    gem(pen, [width, height / 2], 46, CARNELIAN)
    border(pen, inner, { top: 22, bottom: height - 22, width: 10, metal: theme.metal })
    border(pen, () => pen.rect(5, 5, width + 60, height - 10), { top: 0, bottom: height, width: 7, metal: theme.metal })
    for (const y of [40, height - 40]) gem(pen, [40, y], 12, TURQUOISE)
    // The dark gap between the leaves comes last, as it must also cut through the seal and the
    // borders.
    pen.fillStyle = 'rgba(30,10,0,.7)'
    pen.fillRect(width - 2, 0, 2, height)
  })
}

/** A leaf comes out of the frame's side, meets the other one, and dust falls. */
export function doorLeaf(prefix: string, count: number): Frames {
  const [width, height] = LEAF
  const whole = leaf()
  const random = chance(5)
  const dust = Array.from({ length: 26 }, () => [random(), random(), random()] as const)
  // The frame in which the leaves meet; the glow and the dust count from it.
  const shut = 30
  const frames = held(prefix, count - 1, 2, 0.6, (_, i) =>
    paint(width, height, (pen) => {
      const part = Math.min(1, i / shut)
      // A dying swing after the blow. Two frames on it is about -2.6, and the abs below turns both
      // directions into a step back to the left, so the leaf does not cross the middle.
      const jolt = i > shut ? 5 * Math.exp(-(i - shut) / 3) * Math.cos((i - shut) * 1.6) : 0
      // The power makes the leaf start slowly and gather speed: at frame 15 it is still 305 of its
      // 440 pixels away, at frame 30 it is home.
      pen.drawImage(whole, -width * (1 - part ** 1.7) - Math.abs(jolt), 0)
      if (i < shut) return
      const after = (i - shut) / (count - shut)
      glow(pen, [width, height / 2], 230, theme.bright, 0.9 * (1 - after))
      for (const [x, y, size] of dust) {
        pen.fillStyle = fade('#ffe2ac', 0.5 * (1 - after))
        pen.beginPath()
        // Squaring x crowds the dust at the seam: 0.5 lands 27.5 pixels from it, not 55. Grains
        // sink by 40 pixels and grow while they fade. The end angle 7 is more than a full turn,
        // which gives a whole circle.
        pen.arc(width - x * x * 110, y * height + after * 40, (5 + size * 16) * (0.5 + after), 0, 7)
        pen.fill()
      }
    }),
  )
  // The last name gets the plain leaf, so the clip ends without shift, glow or dust.
  return { ...frames, [`${prefix}${count}`]: whole }
}

// Symbols that change

const SPIN = 1.75 * 2 * Math.PI

/** A symbol falls to golden sand, a scarab flies through it, and in a flash there is another. */
export async function change(prefix: string, count: number): Promise<Frames> {
  const [width, height] = [216, 196]
  const middle: Point = [width / 2, height / 2]
  const beetle = await figure('🪲', 128)
  const random = chance(17)
  const grains = Array.from({ length: 90 }, () => ({ turn: random() * 7, far: 0.25 + random() * 0.75, size: random() }))
  /** The part of the clip after which the new symbol is there. */
  const flash = 26 / 45
  return held(prefix, count, 2, 0.75, (at) =>
    paint(width, height, (pen) => {
      // before climbs to 1 at the flash and stays there, while after leaves 0 only then. Halfway
      // through the second part after is 0.5 and strength about 0.35.
      const before = Math.min(1, at / flash)
      const after = Math.max(0, (at - flash) / (1 - flash))
      const strength = after ? (1 - after) ** 1.5 : 1
      // What hides the change: a cloud that becomes light
      pen.fillStyle = around(pen, middle, 96, [
        fade(mix('#ffcf5a', '#ffffff', before ** 3), 0.95 * strength),
        [0.55, fade(mix('#e8981c', '#fff0b0', before ** 2), 0.75 * strength)],
        fade('#e8981c', 0),
      ])
      pen.fillRect(0, 0, width, height)
      for (const { turn, far, size } of grains) {
        // Inner grains circle faster: with far 0.25 a grain makes about two turns before the
        // flash, with far 1 only 0.7.
        const angle = turn + before * SPIN * (1.4 - far) + after * 0.8
        // The swirl shrinks to 45% at the flash and then bursts: a grain with far 1 goes from 86
        // to 38.7 and out to 108.7, by which time strength is 0.
        const reach = 86 * far * (1 - 0.55 * before ** 2) + after * 70
        const [x, y] = [middle[0] + Math.cos(angle) * reach, middle[1] + Math.sin(angle) * reach * 0.86]
        apart(pen, { globalAlpha: strength }, () =>
          oval(pen, size > 0.6 ? '#fff6cf' : '#ffb52e', [x, y], 1.4 + size * 3.4),
        )
      }
      // The beetle belongs to the first part alone. It is fully visible from before 0.2 on, and
      // the sixth power fades it out just ahead of the flash, so that it does not vanish at a
      // stroke.
      if (!after) {
        const size = 46 + 66 * before
        apart(
          pen,
          { globalAlpha: Math.min(1, before * 5) * (1 - before ** 6), shadowColor: '#a85a00', shadowBlur: 10 },
          () => {
            pen.translate(middle[0], middle[1])
            pen.rotate(before * SPIN)
            // This shift comes after the turn, so it points along the turned axis: the beetle
            // spirals in from 40 pixels away and reaches the middle at the flash.
            pen.translate(0, -40 * (1 - before))
            pen.drawImage(beetle, -size / 2, -size / 2, size, size)
          },
        )
      }
      // Peaks at the flash and is 0 from 0.16 of the clip to either side, about 0.42 to 0.74.
      const burst = Math.max(0, 1 - Math.abs(at - flash) / 0.16)
      if (burst) {
        rays(pen, middle, 108, '#fff3b8', { count: 14, strength: 0.8 * burst, turn: at * 3 })
        glow(pen, middle, 96, '#ffffff', burst)
      }
      // Five sparkles, 1.26 radians or a fifth of a turn apart. They have size 0 until the flash,
      // then swell and shrink as they drift outwards.
      for (let i = 0; i < 5; i++)
        sparkle(
          pen,
          [
            middle[0] + Math.cos(i * 1.26 + 0.4) * (34 + 50 * after),
            middle[1] + Math.sin(i * 1.26 + 0.4) * (30 + 44 * after),
          ],
          after ? 17 * Math.sin(after * Math.PI) : 0,
          theme.bright,
          at * 4,
        )
    }),
  )
}

// The light around the reels

/** Two streams of light from the lower left corner on, so long, which carry a stone along. */
function streams(pen: Pen, length: number, wave: number): void {
  // A shift of 1 and of -1 swing to opposite sides, so the two streams cross each other, and 0
  // follows the plain outline. A whole step of wave brings the same curve back.
  const trace = (shift: number) => {
    pen.beginPath()
    for (let way = 0; way <= length; way += 3) {
      pen.lineTo(...onRound(way, shift * 4.5 * Math.sin(way / 17 - wave * 2 * Math.PI)))
    }
  }
  // Painted from the back: a wide blurred glow, the two coloured streams, then a thin bright core
  // on each.
  for (const [shift, lineWidth, strokeStyle, globalAlpha, blur] of [
    [0, 17, '#ff9a1f', 0.55, 6],
    [1, 6, '#ffb52e', 1, 0],
    [-1, 5, '#2fe6d8', 1, 0],
    [1, 2, '#fffbe0', 1, 0],
    [-1, 1.6, '#eafffb', 1, 0],
  ] as const)
    apart(pen, { lineWidth, strokeStyle, globalAlpha, filter: `blur(${blur}px)` }, () => {
      trace(shift)
      pen.stroke()
    })
  // The stone sits at the exact length, which also covers the end of the lines, as their steps of
  // 3 may stop a little short.
  const at = onRound(length)
  glow(pen, at, 32, '#fff0a8', 0.95)
  gem(pen, at, 8, CARNELIAN)
}

/**
 * The streams grow from 20 to the full HALF_ROUND, which they reach at about 0.96 of the clip. At
 * its end wave nears 2, a whole number of swings, so outlineLoops can take over at wave 0 without
 * a jump.
 */
export const outlineOpens = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 1, (at) =>
    halfRound((pen) => streams(pen, 20 + (HALF_ROUND - 20) * Math.min(1, at * 1.04) ** 0.8, at * 2)),
  )

/**
 * The length stays full and wave makes one whole swing, so the end runs into the beginning.
 */
export const outlineLoops = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 1, (at) => halfRound((pen) => streams(pen, HALF_ROUND, at)))
