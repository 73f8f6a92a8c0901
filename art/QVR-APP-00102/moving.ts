/*
 * Paints the moving pictures of the game, frame by frame. Each maker gets a file prefix and a
 * number of frames and hands them to held with a function that paints one frame from its progress
 * or its index. Slow or random things, such as loaded figures and the lists of sparks, are made
 * once before the frames, so they stay the same from one frame to the next. Sizes and shapes come
 * from the frame and the stage, which keeps the lights on the beam, the sign and the route in step
 * with the stills.
 */
import { rays } from '../recipes/backdrop'
import {
  along,
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  glow,
  oval,
  type Picture,
  type Point,
  paint,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import { gleam, relief } from '../recipes/light'
import { type Frames, held } from '../recipes/sheet'
import { biplane } from './company'
import { REELS, sign } from './frame'
import { cloud, dots } from './stage'
import { theme } from './theme'

// The name over the reels

const LOGO = [500, 126] as const

/**
 * Paints cloud, plane and lettering in that order, so the words lie on top, and then gives the
 * whole picture a relief.
 */
export async function logo(): Promise<Picture> {
  const plane = await biplane(150)
  return relief(
    paint(...LOGO, (pen) => {
      const { face, letters: material } = theme
      // All of the cloud lies within the picture: high screens show sky above it.
      pen.save()
      // Flattens the cloud. The scale also moves it: its base at 224 comes to lie at about 94 of
      // the 126 pixels.
      pen.scale(1, 0.42)
      cloud(pen, [250, 224], 440, '#ffffff', '#9fd0ee', 4)
      pen.restore()
      apart(pen, { shadowColor: 'rgba(10,30,70,.5)', shadowBlur: 6, shadowOffsetY: 4 }, () => {
        pen.translate(418, 38)
        pen.rotate(-0.16)
        pen.drawImage(plane, -75, -38)
      })
      write(pen, 'Propeller', 190, 51, { size: 54, face, material, weight: 0.8, fit: 290 })
      write(pen, 'Penguin', 250, 100, { size: 59, face, material, weight: 0.8, fit: 330 })
    }),
    { depth: 2, strength: 0.2 },
  )
}

/** Light runs over the name, and the plane's propeller glitters. */
export async function logoShine(prefix: string, count: number): Promise<Frames> {
  // The finished name is the base from which the gleam of every frame is made, so the light
  // follows the letters.
  const name = await logo()
  return held(prefix, count, 2, 0.8, (at) =>
    paint(...LOGO, (pen) => {
      if (at > 0 && at < 0.95) pen.drawImage(gleam(name, at), 0, 0)
      // The three sparkles follow one another: the first shines until about 0.59 of the run, the
      // second from 0.18 to 0.76, the third from 0.35 to 0.94. Negative parts of the sine are cut
      // to zero.
      for (const [i, [x, y]] of (
        [
          [56, 30],
          [300, 20],
          [486, 34],
        ] as const
      ).entries())
        sparkle(
          pen,
          [x, y],
          18 * Math.max(0, Math.sin((at * 1.7 - i * 0.3) * Math.PI)) * (at < 0.95 ? 1 : 0),
          theme.bright,
        )
    }),
  )
}

// Symbols that change

const CELL = [216, 170] as const
const MIDDLE: Point = [CELL[0] / 2, CELL[1] / 2]
/** The part of the change after which the new symbol is there. */
const SWAP = 30 / 56

/** A propeller blows a symbol away, and out of the clouds comes another. */
export const change = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 0.75, (at) =>
    paint(...CELL, (pen) => {
      // Two clocks split the run at SWAP. The first climbs from 0 to 1 and then stays there, the
      // second waits at 0 and climbs afterwards. At 0.25 they show about 0.47 and 0; halfway
      // through the second part they show 1 and 0.5.
      const before = Math.min(1, at / SWAP)
      const after = Math.max(0, (at - SWAP) / (1 - SWAP))
      // Both formulas give 1 at the swap, so the cover is densest there and does not jump.
      const strength = after ? (1 - after) ** 1.4 : before ** 0.7
      for (let i = 0; i < 11; i++) {
        // Steps of 2.4 radians scatter the puffs around the middle instead of lining them up in
        // spokes.
        const turn = i * 2.4 + at * 5
        const reach = 52 * (0.4 + (i % 3) * 0.25) + after * 46
        const [x, y] = [MIDDLE[0] + Math.cos(turn) * reach, MIDDLE[1] + Math.sin(turn) * reach * 0.7]
        // A puff grows from 20.4 to 34 until the swap and shrinks to 17 by the end.
        const size = 34 * (0.6 + 0.4 * before) * (1 - after * 0.5)
        pen.fillStyle = around(pen, [x, y], size, [
          fade('#ffffff', 0.95 * strength),
          [0.6, fade('#dff2ff', 0.7 * strength)],
          fade('#bfe4ff', 0),
        ])
        pen.beginPath()
        pen.arc(x, y, size, 0, 7)
        pen.fill()
      }
      apart(pen, { globalAlpha: strength }, () => {
        pen.translate(...MIDDLE)
        // The square makes the propeller speed up to 24 radians at the swap; the second part
        // starts from that angle and adds 6 more.
        pen.rotate(before ** 2 * 24 + after * 6)
        const reach = 66 * (0.4 + 0.6 * before)
        for (let blade = 0; blade < 3; blade++) {
          pen.rotate((2 * Math.PI) / 3)
          pen.fillStyle = along(pen, [0, 0], [reach, 0], ['#8a3a10', '#ffb45a', '#fff0cc'])
          pen.beginPath()
          pen.ellipse(reach * 0.5, 0, reach * 0.5, 11, 0, 0, 7)
          pen.fill()
        }
        oval(pen, around(pen, [-3, -3], 16, ['#ffffff', '#ffcf4a', '#8a4f08']), [0, 0], 14)
      })
      // The flash is full at the swap and gone 0.12 before and after it.
      const flash = Math.max(0, 1 - Math.abs(at - SWAP) / 0.12)
      if (flash) glow(pen, MIDDLE, 100, '#fff6d0', flash)
      // Five steps of 1.26 radians go round once. The sparkles have no size before the swap and
      // are largest midway through the second part.
      for (let i = 0; i < 5; i++)
        sparkle(
          pen,
          [MIDDLE[0] + Math.cos(i * 1.26) * (30 + 60 * after), MIDDLE[1] + Math.sin(i * 1.26) * (26 + 46 * after)],
          after ? 16 * Math.sin(after * Math.PI) : 0,
          theme.bright,
        )
    }),
  )

/** The sun rises behind the symbol. */
export const sunrise = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 0.75, (at) =>
    paint(172, 126, (pen) => {
      // The strength follows the progress, so the first light is clear and the last is the
      // strongest; it does not fade again.
      pen.fillStyle = around(pen, [86, 63], 90, [
        fade('#ffe9a0', 0.9 * at),
        [0.5, fade('#ff9a4a', 0.7 * at)],
        fade('#e5392b', 0.1 * at),
      ])
      pen.beginPath()
      pen.roundRect(3, 3, 166, 120, 14)
      pen.fill()
      rays(pen, [86, 63], 84, '#fff3c0', { count: 16, strength: 0.7 * at, turn: at })
    }),
  )

// The reels get a fourth row

/** A searchlight on the left side sweeps through the evening. */
export const searchlight = (prefix: string, count: number): Frames =>
  held(prefix, count, 3, 0.5, (at) =>
    paint(300, 260, (pen) => {
      // Swings between 0 and -1 radian, where negative points upwards. Start and end are both
      // -0.5, so the sweep can repeat without a jump.
      const turn = -0.5 + 0.5 * Math.sin(at * 2 * Math.PI)
      pen.translate(30, 230)
      pen.rotate(turn)
      // The colours have faded out at 260, before the cone ends at 270, so its far edge does not
      // show.
      fill(pen, along(pen, [0, 0], [260, 0], [fade('#fff6c8', 0.95), fade('#ffe08a', 0.4), fade('#ffe08a', 0)]), () => {
        pen.moveTo(0, -6)
        pen.lineTo(270, -50)
        pen.lineTo(270, 50)
        pen.lineTo(0, 6)
      })
      glow(pen, [0, 0], 34, '#fff6d0', 1)
    }),
  )

/** An engine spits flames. */
export async function flame(prefix: string, count: number): Promise<Frames> {
  const fire = await figure('🔥', 96)
  return held(prefix, count, 2, 0.75, (at) =>
    paint(120, 130, (pen) => {
      // The flames are back at zero from about 0.94 of the run on, and very low ones are left out,
      // which leaves those frames empty.
      const high = Math.sin(Math.min(1, at * 1.06) * Math.PI)
      if (high < 0.05) return
      glow(pen, [60, 92], 37, '#ff9a2e', high)
      for (const [x, size] of [
        [38, 0.7],
        [82, 0.75],
        [60, 1],
      ] as const) {
        // The lower edge stays at 116 while the size changes, so the fire grows upwards from its
        // place. The largest flame comes last and lies in front.
        const reach = 84 * size * high
        pen.drawImage(fire, x - reach / 2, 116 - reach, reach, reach)
      }
    }),
  )
}

/**
 * The fixed seed gives the same sparks on every run. Each keeps its direction, speed and size
 * through all frames.
 */
export function sparks(prefix: string, count: number): Frames {
  const random = chance(8)
  const all = Array.from({ length: 26 }, () => [random() * 7, 0.3 + random() * 0.7, random()] as const)
  return held(prefix, count, 2, 0.75, (at) =>
    paint(190, 190, (pen) => {
      glow(pen, [95, 95], 60, '#ffd86b', 1 - at)
      for (const [turn, speed, size] of all) {
        // The power makes the sparks start fast and slow down: at half time they have gone about
        // 0.66 of their way and fallen 6.5 pixels.
        const reach = 90 * speed * at ** 0.6
        const place: Point = [95 + Math.cos(turn) * reach, 95 + Math.sin(turn) * reach + 26 * at * at]
        sparkle(pen, place, (4 + size * 9) * (1 - at), '#ffd86b')
      }
    }),
  )
}

/** Fire runs along the beam while it rises. */
export async function burningBeam(prefix: string, count: number): Promise<Frames> {
  const fire = await figure('🔥', 96)
  return held(prefix, count, 3, 0.5, (at, i) =>
    paint(REELS, 110, (pen) => {
      // The root lifts the sine, so the fire is bright for most of the run and dark at both ends.
      const strength = Math.sin(at * Math.PI) ** 0.5
      pen.fillStyle = down(pen, 20, 108, [fade('#ff9a2e', 0), fade('#ffd86b', 0.9 * strength), fade('#ff5a1e', 0)])
      pen.fillRect(0, 20, REELS, 88)
      apart(pen, { globalAlpha: strength }, () => {
        for (let flame = 0; flame < 22; flame++) {
          // Sizes lie between 20 and 72. The frame index makes each flame flicker, and the counter
          // sets neighbours apart; inside this loop flame is that counter, not the function above.
          const size = 46 + 26 * Math.sin(flame * 2.3 + i * 1.1)
          pen.drawImage(fire, flame * 40, 90 - size, size, size)
        }
      })
    }),
  )
}

/** Light runs from the middle of the frame's upper edge to its ends. */
export const lineOfLight = (prefix: string, count: number): Frames =>
  held(prefix, count, 1, 0.5, (at) =>
    paint(REELS + 60, 60, (pen) => {
      // The light reaches the ends at about 0.71 of the run and stays there while it fades.
      const half = (REELS / 2) * Math.min(1, at * 1.4)
      const middle = REELS / 2 + 30
      const strength = 1 - at ** 3
      pen.fillStyle = down(pen, 18, 42, [fade('#ffb52e', 0), fade('#fffbe0', strength), fade('#ffb52e', 0)])
      pen.fillRect(middle - half, 18, 2 * half, 24)
      for (const x of [middle - half, middle + half]) sparkle(pen, [x, 30], 30 * strength, '#ffe9a0')
    }),
  )

/** Sparks fly off that light. */
export function flyingSparks(prefix: string, count: number): Frames {
  const random = chance(5)
  const all = Array.from({ length: 46 }, () => [random(), random() * 2 - 1, 0.3 + random() * 0.7] as const)
  return held(prefix, count, 1, 0.5, (at) =>
    paint(REELS + 60, 170, (pen) => {
      for (const [place, way, size] of all) {
        // Uses the same growth as the line of light, so the sparks keep between its two ends. The
        // 30 is the margin that both pictures have on each side.
        const x = REELS / 2 + 30 + (place - 0.5) * REELS * Math.min(1, at * 1.4)
        sparkle(pen, [x, 85 + way * 76 * at ** 0.7], 20 * size * (1 - at), '#ffe9a0')
      }
    }),
  )
}

/** The number of ways turns over: 243 becomes 1024. */
export const moreWays = (prefix: string, count: number): Frames =>
  held(prefix, count, 1, 1, (_, i) => {
    // Counted from the index so that the last frame is exactly 1. This needs at least two frames,
    // as one would divide zero by zero.
    const at = i / (count - 1)
    // Five half turns end at 0.8 with the number at full height. The sign of the cosine is dropped
    // below, because the back shows the number upright too.
    const turn = Math.cos(Math.min(1, at / 0.8) * 5 * Math.PI)
    // The light climbs to 0.4, leaps to 0.9 when the turning ends and dies away. The first and
    // last frames are therefore plain signs at rest.
    const light = at < 0.8 ? at * 0.5 : Math.max(0, (1 - at) / 0.2) * 0.9
    return sign(at > 0.5 ? '1024' : '243', light, Math.abs(turn))
  })

/** The stretch of the route that is flown in a free spin lights up. */
export const stretch =
  (index: number) =>
  (prefix: string, count: number): Frames =>
    held(prefix, count, 3, 1, (_, i) =>
      paint(100, 580, (pen) => {
        // The route counts upwards from the lower left corner, so the origin has to move to the
        // bottom edge.
        pen.translate(0, 580)
        // Starts three steps ahead, so the first frame already has dots and the last three show
        // the whole stretch. With 12 frames the first part is 0.25, which gives three dots.
        const part = Math.min(1, (i + 3) / count)
        // Three layers of shrinking dots, a faint red rim, a red disc and a pale core, make each
        // dot look lit.
        dots(pen, index, part, fade('#ff5a3c', 0.45), 8)
        dots(pen, index, part, '#ff4a2e', 5)
        dots(pen, index, part, '#fff0cc', 2)
      }),
    )
