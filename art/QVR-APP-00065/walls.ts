/*
 * Builds the lit signs on the walls beside the reels and the animated layer that holds them. Each
 * sign is a picture with the place of its middle; `life` turns a list of them into frames, bones
 * and one looping clip, together with the climbing gecko. Sign lists come in two sets, and either
 * can be passed to `life`.
 */
import type { ClipData, Key1 } from '../../src/engine/formats'
import { apart, around, chance, fade, fill, glow, mix, type Picture, type Point, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { dimmed, outlined } from '../recipes/light'
import type { Frame, Frames } from '../recipes/sheet'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import { neonSign, neonText, tube } from './neon'
import { GAS, theme } from './theme'

/** The keeper of the lights. */
export async function gecko(): Promise<Picture> {
  const body = await figure('🦎', 256)
  return outlined(
    paint(272, 272, (pen) => pen.drawImage(body, 8, 8)),
    4,
    '#04301c',
  )
}

/** What hangs on a wall, by its middle from the upper-left corner of the screen. */
interface Hanging {
  at: Point
  picture: Picture
}

/** Letters one below the other. */
function upright(text: string, colour: string, at: Point): Hanging {
  const size = 45
  // Five letters of 45 give a board about 56 wide and 240 high. The picture adds 20 pixels on
  // every side for the glow and the shadow.
  const [width, height] = [size * 1.24, text.length * size * 0.95 + 26]
  const picture = paint(width + 40, height + 40, (pen) => {
    const path = () => pen.roundRect(20, 20, width, height, 18)
    apart(pen, { shadowColor: 'rgba(0,0,0,.8)', shadowBlur: 16 }, () => fill(pen, mix(theme.deep, colour, 0.14), path))
    tube(pen, path, colour, 5)
    for (const [i, letter] of [...text].entries())
      neonText(pen, letter, 20 + width / 2, 34 + (i + 0.82) * size * 0.95, {
        size,
        colour: mix(colour, '#ffffff', 0.15),
        face: 'lilita',
      })
  })
  return { at, picture }
}

async function hung(what: string, size: number, colour: string, at: Point): Promise<Hanging> {
  const sign = await neonSign(what, size, colour, { body: 0.3 })
  // The margin of 0.15 on each side makes 1.3 times the size and leaves the sign in the middle.
  const picture = paint(size * 1.3, size * 1.3, (pen) => {
    // Nothing of the houses shows behind the tubes.
    const middle: Point = [size * 0.65, size * 0.65]
    pen.fillStyle = around(pen, middle, middle[0], [theme.deep, [0.6, fade(theme.deep, 0.85)], fade(theme.deep, 0)])
    pen.fillRect(0, 0, size * 1.3, size * 1.3)
    pen.drawImage(sign, size * 0.15, size * 0.15)
  })
  return { at, picture }
}

/**
 * `Promise.all` takes finished values beside promises and keeps their order, which later numbers
 * the signs.
 */
export const nightSigns = () =>
  Promise.all([
    upright('HOTEL', GAS.pink, [148, 250]),
    hung('🌴', 124, GAS.lime, [1128, 152]),
    upright('JAZZ', GAS.cyan, [1122, 320]),
    hung('🍔', 108, GAS.amber, [1126, 488]),
  ])
export const partySigns = () =>
  Promise.all([
    upright('PARTY', GAS.lime, [148, 250]),
    hung('🎧', 116, GAS.cyan, [1128, 132]),
    upright('DANCE', GAS.amber, [1122, 318]),
    hung('🍹', 100, GAS.lime, [1126, 502]),
  ])

/** Now and then a sign loses its light for a moment. */
function flicker(length: number, seed: number): Key1[] {
  const random = chance(seed)
  const keys: Key1[] = [[0, 1, 'step']]
  // Each dip lasts 0.18 and ends at full light. The next comes at least 2.5 later and none starts
  // in the last second, so the keys stay in order and the clip ends lit.
  for (let at = 1 + random() * 3; at < length - 1; at += 2.5 + random() * 4)
    for (const [i, alpha] of [0.1, 0.9, 0.25, 1].entries()) keys.push([at + i * 0.06, alpha, 'step'])
  return keys
}

/** The signs, each with its dark self behind it, and the gecko that climbs beside the reels. */
export async function life(signs: readonly Hanging[], length = 12): Promise<SkeletonDrawing> {
  const climber = await gecko()
  const climbing = paint(330, 330, (pen) => {
    glow(pen, [165, 165], 164, GAS.lime, 0.5)
    apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 16, shadowOffsetY: 10 }, () => {
      pen.translate(165, 165)
      pen.rotate(0.49)
      pen.drawImage(climber, -113, -113, 226, 226)
    })
  })
  const frames: Frames = {}
  const bones: SkeletonDrawing['bones'] = []
  // Frame and bone are registered together under one name.
  const hang = (name: string, [x, y]: Point, frame: Frame) => {
    frames[name] = frame
    // Screen places count from the upper left, bones from the middle with y upwards: [148, 250]
    // becomes [-492, 110].
    bones.push({ name, parent: 'root', x: x - 640, y: 360 - y })
  }
  for (const [i, { at, picture }] of signs.entries()) {
    // The dark copy hangs at the same point and has no flicker of its own, so it is what remains
    // when the lit one drops out.
    hang(`dark${i + 1}`, at, { picture: dimmed(picture, 0.3, 0.6), stored: 0.5 })
    hang(`sign${i + 1}`, at, { picture })
  }
  hang('gecko', [112, 494], { picture: climbing })
  // A different seed for each sign keeps them from flickering together; four signs use 28 to 31.
  const slots = Object.fromEntries(
    signs.map((_, i) => [`sign${i + 1}`, { alpha: flicker(length, i + signs.length * 7) }]),
  )
  // A few steps up, a look around, and down again
  const gait = Array.from({ length: 9 }, (_, i) => (i * length) / 8)
  // Nine values, one for each time in `gait`. Both lists start and end at 0, so the loop closes
  // without a jump.
  const climbs: ClipData['bones'] = {
    gecko: {
      move: gait.map((at, i) => [at, 0, [0, 7, 13, 19, 19, 16, 11, 5, 0][i]!, 'inOut']),
      turn: gait.map((at, i) => [at, [0, 6, -5, 5, -8, 8, -4, 5, 0][i]!, 'inOut']),
    },
  }
  // `bones` follows the spread and so replaces any bones that `layers` returns. The root stands
  // before its children.
  return {
    ...layers(frames, { life: { length, slots, bones: climbs } }),
    bones: [{ name: 'root' }, ...bones],
    quality: 84,
  }
}
