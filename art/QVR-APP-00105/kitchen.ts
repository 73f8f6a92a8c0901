/*
 * Draws the cook, the wok, steamers, flames, peppers and boards from which other pictures of the
 * game are put together. Some functions return a finished picture, while `steamers` and `board`
 * paint on a pen that the caller owns. Emoji figures have to be awaited, which makes their users
 * asynchronous. `fire` waits only once and gives back a plain painting function, so a frame can be
 * drawn without waiting.
 */
import { apart, down, fade, fill, oval, type Pen, type Picture, type Point, paint } from '../recipes/canvas'
import { figure, group } from '../recipes/emoji'
import { relief } from '../recipes/light'
import { border } from '../recipes/panel'
import { BRASS } from '../recipes/theme'

/** Who cooks and who eats at the night market, and what things are cooked in. */

/** The cook's hat: three puffs over a band. */
function toque(): Picture {
  const flat = paint(170, 140, (pen) => {
    const puffs = () => {
      for (const [x, y, radius] of [
        [42, 56, 36],
        [128, 56, 36],
        [85, 44, 42],
      ] as const) {
        pen.beginPath()
        // An angle of 7 is a little more than a full turn, which closes the circle. The puffs are
        // filled one by one in whatever fill style is set, so the same function serves the shade
        // and the white.
        pen.arc(x, y, radius, 0, 7)
        pen.fill()
      }
    }
    // The same puffs, 4 lower and darker, peep out beneath the white ones as their shade.
    apart(pen, { fillStyle: '#c9d6ea' }, () => {
      pen.translate(0, 4)
      puffs()
    })
    pen.fillStyle = down(pen, 0, 100, ['#ffffff', [0.6, '#f4f7ff'], '#c3d0e6'])
    puffs()
    pen.fillRect(38, 66, 94, 30)
    apart(pen, { strokeStyle: '#b9c7e0', lineWidth: 4 }, () => {
      for (const x of [62, 85, 108]) {
        pen.beginPath()
        pen.moveTo(x, 62)
        pen.lineTo(x, 92)
        pen.stroke()
      }
    })
    fill(pen, down(pen, 90, 130, ['#ff5a3a', '#d8180f', '#8a0a0a']), () => pen.roundRect(32, 92, 106, 36, 9))
    pen.fillStyle = '#ffd86a'
    pen.fillRect(34, 107, 102, 5)
  })
  return relief(flat, { depth: 6, strength: 0.45 })
}

/** The cook, with a pepper behind his ear. */
export const panda = (size?: number) =>
  group(
    [
      ['🌶️', 127, 82, 50, 34],
      ['🐼', 75, 94, 108],
      [toque(), 75, 37, 84, -3],
    ],
    size,
  )

/** A wok in flames, with what is tossed in it. */
export async function wok(size = 150): Promise<Picture> {
  const [blaze, shrimp, leaf, pepper, mushroom] = await Promise.all(
    ['🔥', '🦐', '🥬', '🌶️', '🍄'].map((one) => figure(one, 256)),
  )
  return paint(size, size, (pen) => {
    // All numbers below are for a square of 150; the scale fits them to any `size`.
    pen.scale(size / 150, size / 150)
    // Places a figure by its middle, turned by degrees. The pen is moved and turned inside
    // `apart`, so the next figure starts from the plain coordinates again.
    const put = (who: Picture, x: number, y: number, wide: number, turn = 0) =>
      apart(pen, { shadowColor: 'rgba(70,10,0,.6)', shadowBlur: 4 }, () => {
        pen.translate(x, y)
        pen.rotate((turn * Math.PI) / 180)
        pen.drawImage(who, -wide / 2, -wide / 2, wide, wide)
      })
    put(blaze!, 36, 62, 70, -14)
    put(blaze!, 114, 62, 70, 14)
    put(blaze!, 75, 46, 92)
    // Strokes a part of the wok's opening. With y running downwards, the angles from PI to 2 * PI
    // are the far half and those from 0 to PI the near half.
    const rim = (lineWidth: number, strokeStyle: Pen['strokeStyle'], from: number, to: number) =>
      apart(pen, { lineWidth, strokeStyle }, () => {
        pen.beginPath()
        pen.ellipse(75, 88, 62, 15, 0, from, to)
        pen.stroke()
      })
    oval(pen, '#1a0d0a', [75, 88], 62, 15)
    // The far half of the rim goes before the food and the near half after the bowl, which makes
    // the food look as if it lay inside.
    rim(5, down(pen, 72, 104, BRASS.shine), Math.PI, 2 * Math.PI)
    put(leaf!, 44, 76, 44, -20)
    put(mushroom!, 100, 74, 40, 16)
    put(pepper!, 78, 66, 42, 40)
    put(shrimp!, 70, 80, 48, -8)
    // The handles come before the bowl, which then hides the inner part of each ring.
    for (const side of [-1, 1])
      apart(pen, { lineWidth: 7, strokeStyle: down(pen, 80, 112, BRASS.shine) }, () => {
        pen.beginPath()
        pen.arc(75 + side * 62, 100, 9, 0, 7)
        pen.stroke()
      })
    const bowl = () => {
      pen.beginPath()
      // Runs anticlockwise from the left end, so the bowl's upper edge follows the near half of
      // the opening. The other way round the bowl would cover the opening and the food in it.
      pen.ellipse(75, 88, 62, 15, 0, Math.PI, 0, true)
      pen.bezierCurveTo(134, 124, 106, 143, 75, 143)
      pen.bezierCurveTo(44, 143, 16, 124, 13, 88)
    }
    pen.fillStyle = down(pen, 90, 144, ['#6d7890', [0.35, '#353c50'], '#0d0f1a'])
    bowl()
    pen.fill()
    apart(pen, { strokeStyle: 'rgba(255,255,255,.35)', lineWidth: 4 }, () => {
      pen.beginPath()
      pen.ellipse(75, 96, 50, 32, 0, 2.2, 2.8)
      pen.stroke()
    })
    rim(6, down(pen, 84, 106, BRASS.shine), 0, Math.PI)
  })
}

/** Bamboo steamers, one on the other, with their lowest edge in the middle of `at`. */
export function steamers(pen: Pen, [x, y]: Point, width: number, count: number): void {
  const high = width * 0.26
  for (let i = 0; i < count; i++) {
    // The first steamer is the lowest. With a width of 100 and y at 200 the tops lie at 174, 148
    // and so on; each body is 2 shorter than its step, which leaves a gap.
    const top = y - (i + 1) * high
    const light = pen.createLinearGradient(x - width / 2, 0, x + width / 2, 0)
    for (const [at, colour] of [
      [0, '#8a4d12'],
      [0.3, '#ffdf9a'],
      [0.7, '#e2a046'],
      [1, '#6a340a'],
    ] as const)
      light.addColorStop(at, colour)
    apart(pen, { shadowColor: 'rgba(30,10,0,.5)', shadowBlur: 5 }, () =>
      fill(pen, light, () => pen.roundRect(x - width / 2, top, width, high - 2, 5)),
    )
    for (const [at, colour] of [
      [0.22, '#7a3c08'],
      [0.68, '#fff0c4'],
    ] as const) {
      pen.fillStyle = fade(colour, 0.6)
      pen.fillRect(x - width / 2 + 2, top + high * at, width - 4, 3)
    }
  }
}

/** Flames side by side, from their foot upwards; they begin anew without a jump when `at` goes from 1 to 0. */
export type Fire = (pen: Pen, at: number, foot: Point, width: number, height: number, tongues?: number) => void

export async function fire(): Promise<Fire> {
  const flame = await figure('🔥', 256)
  return (pen, at, [x, y], width, height, tongues = 3) => {
    // Each `pace` must be a whole number, or the flames would jump when `at` starts again. The
    // shift of 0.37 keeps the tongues out of step.
    const wave = (i: number, pace: number) => Math.sin(2 * Math.PI * (at * pace + i * 0.37))
    // From the sides to the middle, which is the highest
    const order = Array.from({ length: tongues }, (_, i) => (tongues > 1 ? (2 * i) / (tongues - 1) - 1 : 0))
    // Three tongues have `far` at -1, 0 and 1 and are painted as -1, 1, 0, so the middle one lies
    // on top. `i` counts in this painting order, not from left to right.
    for (const [i, far] of order.sort((a, b) => Math.abs(b) - Math.abs(a)).entries()) {
      const high = height * (1 - 0.3 * far * far) * (0.88 + 0.12 * wave(i, 2))
      // Three tongues in a width of 170 are about 81 wide each, and the outer ones sit 44.5 from
      // the middle, so they overlap and still end at the edges. A single tongue takes the full
      // width.
      const wide = (width / (0.55 * tongues + 0.45)) * (1 + 0.05 * wave(i + 1, 3))
      apart(pen, {}, () => {
        pen.translate(x + (far * (width - wide)) / 2, y)
        // This slants the flame around its foot: the foot stays where it is and the tip sways by
        // up to a tenth of the height.
        pen.transform(1, 0, 0.1 * wave(i + 2, 1), 1, 0, 0)
        pen.drawImage(flame, -wide / 2, -high * 0.97, wide, high)
      })
    }
  }
}

/** So many peppers in a row, around the middle. */
export async function peppers(count: number, size: number): Promise<Picture> {
  const one = await figure('🌶️', 128)
  const step = size * 0.62
  // The picture has room for three peppers whatever `count` is, so rows of one, two or three have
  // the same size and the same middle. At size 46 a step is 28.52 and a single pepper starts
  // there.
  return paint(size + 2 * step, size, (pen) => {
    for (let i = 0; i < count; i++) pen.drawImage(one, step + (i - (count - 1) / 2) * step, 0, size, size)
  })
}

/** A wooden board with a brass edge. */
export function board(pen: Pen, x: number, y: number, width: number, height: number, radius = 14): void {
  const path = () => pen.roundRect(x, y, width, height, radius)
  apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 12, shadowOffsetY: 5 }, () => fill(pen, '#3a1606', path))
  pen.save()
  pen.beginPath()
  path()
  pen.clip()
  // The division by a rounded number makes the planks fill the height evenly: 398 gives 7 planks
  // of about 57.
  const plank = Math.max(26, height / Math.round(height / 60))
  for (let top = y; top < y + height; top += plank) {
    pen.fillStyle = down(pen, top, top + plank, ['#b5642a', [0.1, '#95481a'], [0.9, '#7c3812'], '#4a1c06'])
    pen.fillRect(x, top, width, plank)
    for (let i = 0; i < 4; i++) {
      pen.fillStyle = 'rgba(50,16,0,.22)'
      // The grain is scattered by arithmetic on the plank's place instead of by chance, so a board
      // looks the same each time. Strokes that run over the side are cut by the clip.
      pen.fillRect(x + ((i * 131 + top * 7) % width) - 40, top + plank * (0.2 + 0.18 * i), width * 0.4, 1.6)
    }
  }
  pen.restore()
  border(pen, path, { top: y, bottom: y + height, width: 7, metal: BRASS })
}
