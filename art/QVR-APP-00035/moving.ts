/*
 * Builds two frame sequences: the game's name with a gleam and a nodding hat, and a chest that
 * lands and is opened by two arms. Costly pieces, such as the lettering and the stages of the
 * chest, are made once and reused in the frames. Both sequences end on a still picture, so that
 * the animation can stop without a jump.
 */
import { apart, glow, type Pen, type Picture, type Point, paint, sparkle } from '../recipes/canvas'
import { shine } from '../recipes/light'
import { logo } from '../recipes/logo'
import { type Frames, sequence } from '../recipes/sheet'
import { symbolStill } from '../recipes/symbol'
import { arm, captainsHat, SKIN } from './captain'
import { chest, coin } from './chest'
import { symbols, theme } from './theme'

const [WIDTH, HEIGHT] = [600, 150]

/** The name: light runs over it, and the captain's hat greets. */
export async function nameFrames(): Promise<Frames> {
  // The feet of p and y need room.
  const letters = logo(theme.name, theme, { width: 560, height: HEIGHT + 8, size: 98, bow: 12 })
  const hat = await captainsHat(104)
  const draw = (gleam: number, greet: number, at: number): Picture =>
    paint(WIDTH, HEIGHT, (pen) => {
      pen.drawImage(shine(letters, gleam), 20, -8)
      apart(pen, { shadowColor: 'rgba(0,10,30,.7)', shadowBlur: 6, shadowOffsetY: 4 }, () => {
        // The hat hops and rocks about its own place. At greet = 0.5 it is 14 higher with its
        // usual tilt; at 0 and 1 it is back in the resting pose.
        pen.translate(84, 36 - 14 * Math.sin(Math.PI * greet))
        pen.rotate(-0.24 + 0.3 * Math.sin(2 * Math.PI * greet))
        pen.drawImage(hat, -52, -22)
      })
      for (const [x, y, when] of [
        [196, 50, 0.3],
        [388, 60, 0.45],
        [546, 44, 0.6],
      ] as const)
        sparkle(pen, [x, y], 20 * Math.max(0, 1 - Math.abs(at - when) / 0.12), theme.bright, at * 3)
    })
  // With these arguments no sparkle has any size and the hat is at rest.
  const rest = draw(0, 0, 0)
  let last = rest
  return sequence('logo_', 90, (at, i) => {
    // Returns the same picture for the start and the last quarter, by which time the hat and
    // sparkles have settled.
    if (i < 2 || at > 0.75) return rest
    // Draws on even frames and repeats on odd ones, so `last` relies on frames being made in
    // order. The greeting runs from 0.45 to 0.75.
    if (i % 2 === 0) last = draw(at / 0.6, Math.max(0, Math.min(1, (at - 0.45) / 0.3)), at)
    return { picture: last, stored: 0.75 }
  })
}

/** Two arms that come from behind a chest and take hold of its lid, which they have lifted so far. */
function grip(pen: Pen, [x, y]: Point, reach: number, lifted: number, from: number): void {
  // Reach is negative before the arms appear and after they have gone.
  if (reach <= 0) return
  for (const side of [-1, 1]) {
    const start: Point = [x + side * 40, y + 34]
    // Moves a target from the shoulder towards its final place, so the whole curve unfolds from
    // one point. At half reach, a tip meant for 42 above the middle is 4 above it.
    const towards = (out: number, up: number): Point => [
      start[0] + (x + side * out - start[0]) * reach,
      start[1] + (y - up - start[1]) * reach,
    ]
    arm(pen, [start, towards(112, -30), towards(106, 62 + lifted), towards(40, 42 + lifted)], 14, SKIN, from)
  }
}

/** A closed chest lands on the reels, and arms open it. It ends as the wild stands on the reels. */
export async function chestFrames(): Promise<Frames> {
  const room = 32
  const wild = symbols[0]!
  // Seven stages from shut to open, with a blank for the word, which appears later with the
  // finished still.
  const opening = await Promise.all(
    Array.from({ length: 7 }, (_, i) => symbolStill({ ...wild, word: ' ', figure: () => chest(i / 6) }, { theme })),
  )
  const still = await symbolStill(wild, { theme })
  const [width, height] = [still.width + 2 * room, still.height + 2 * room]
  return sequence('wild2_', 30, (_, i) => {
    const at = i / 29
    return paint(width, height, (pen) => {
      // The last frame is the plain still without effects, inset by the margin.
      if (i === 29) return pen.drawImage(still, room, room)
      // Opens between 0.45 and 0.65.
      const open = Math.min(1, Math.max(0, (at - 0.45) / 0.2))
      const landed = Math.min(1, 0.3 + at / 0.25)
      const burst = Math.sin(Math.PI * Math.min(1, Math.max(0, (at - 0.45) / 0.5)))
      const shaken = at > 0.3 && at < 0.5 ? Math.sin((at - 0.3) * 75) * 0.06 : 0
      // Arms stretch out from 0.12 to 0.32, hold until 0.7 and are gone at 0.9.
      const reach = Math.min(1, (at - 0.12) / 0.2, (0.9 - at) / 0.2)
      const hold = (from: number) => grip(pen, [width / 2, height / 2], reach, 22 * open, from)
      glow(pen, [width / 2, height / 2 - 10], 104, '#ffd75e', burst)
      hold(0)
      apart(pen, {}, () => {
        // The pivot is 50 below the middle, so the chest grows and shakes from near its foot. The
        // same 50 is taken off when drawing.
        pen.translate(width / 2, height / 2 + 50)
        pen.rotate(shaken)
        const size = landed * (1 + 0.12 * Math.sin(Math.PI * landed) + 0.1 * burst)
        pen.scale(size, size * (1 + 0.06 * burst))
        pen.drawImage(at > 0.8 ? still : opening[Math.round(open * 6)]!, -still.width / 2, -still.height / 2 - 50)
      })
      // The tips are painted again over the chest, so the arms start behind it but grasp the lid
      // in front.
      if (reach > 0.75) hold(0.72)
      if (burst > 0)
        for (let n = 0; n < 9; n++) {
          const flight = (at - 0.45) / 0.55
          const x = width / 2 + (n - 4) * 30 * flight
          // Each coin is thrown up and pulled back by the squared term; the three launch speeds
          // are 210, 250 and 290. The opacity below fades it over the last third of its flight.
          const y = height / 2 - 8 - (210 + 40 * (n % 3)) * flight + 230 * flight * flight
          apart(pen, { globalAlpha: Math.min(1, 3 * (1 - flight)) }, () =>
            coin(pen, [x, y], 8, Math.abs(Math.cos(n + flight * 9)) * 0.8 + 0.2, n),
          )
        }
    })
  })
}
