/*
 * Paints the whole background of 1280 by 720, once for the evening and once for the shower. Both
 * go through `night` and differ only in their Mood, which holds colours and the number of falling
 * stars. `night` first waits for all its figures and then paints strictly from back to front: sky,
 * ridges with mist between them, moon, tower, and at last figures and grass. Moving a step changes
 * what hides what. `fallingStar` serves the moving meteor too.
 */
import { fireflies, firs, ground, mist, nebula, rays, ridge, sky, stars, vignette } from '../recipes/backdrop'
import {
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  fillAll,
  glow,
  type Pen,
  type Picture,
  type Point,
  type Stops,
  scenery,
  sparkle,
} from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { observatory } from './observatory'
import { fox, owl } from './theme'

const WIDTH = 1280
const HEIGHT = 720

/**
 * All that sets one night apart from the other. `clouds` needs at least one colour and `hills`
 * three pairs, since `night` reads them by place.
 */
interface Mood {
  sky: Stops
  clouds: readonly string[]
  /** Hills from the far to the near one. */
  hills: readonly (readonly [light: string, dark: string])[]
  rim: string
  mist: string
  /**
   * Both the number of stars and the number given to `chance`, so changing it also moves the
   * stars.
   */
  falling: number
}

/** An evening like any other, with a clear sky. */
const EVENING: Mood = {
  sky: ['#060720', '#141a5c', [0.5, '#3b2f8f'], [0.72, '#8a4a9c'], '#e08a7a'],
  clouds: ['#4b6bff', '#8a4dff', '#ff6ec7'],
  hills: [
    ['#5a4aa6', '#3d3388'],
    ['#37337f', '#241f5c'],
    ['#1c2158', '#0c0f33'],
  ],
  rim: '#b9a4ff',
  mist: '#b98ad8',
  falling: 3,
}
/** The night on which the stars come down. */
const SHOWER: Mood = {
  sky: ['#12021f', '#4a0c4f', [0.45, '#a31f5a'], [0.7, '#f0622d'], '#ffd27a'],
  clouds: ['#ff4d6e', '#ff9a2e', '#b03dff'],
  hills: [
    ['#8f2c66', '#5f1c56'],
    ['#56194f', '#350f3d'],
    ['#2b0c3a', '#12041f'],
  ],
  rim: '#ffb070',
  mist: '#ff9a5a',
  falling: 11,
}

/** A falling star with its tail; `turn` in radians, 0 falls to the right. */
export function fallingStar(pen: Pen, [x, y]: Point, length: number, colour: string, turn = 2.6): void {
  apart(pen, { globalCompositeOperation: 'lighter' }, () => {
    // The head becomes the origin and the tail lies along negative x. With a turn of 2.6 the star
    // heads left and down, and the tail trails to the upper right.
    pen.translate(x, y)
    pen.rotate(turn)
    const tail = pen.createLinearGradient(0, 0, -length, 0)
    tail.addColorStop(0, '#ffffff')
    tail.addColorStop(0.12, fade(colour, 0.9))
    tail.addColorStop(1, fade(colour, 0))
    fill(pen, tail, () => {
      pen.moveTo(0, -length * 0.022)
      pen.quadraticCurveTo(length * 0.04, 0, 0, length * 0.022)
      pen.lineTo(-length, 0)
    })
  })
  // Outside the turned block, so the place is again given in the picture's own coordinates.
  glow(pen, [x, y], length * 0.16, colour, 0.9)
  sparkle(pen, [x, y], length * 0.09, colour, 0.3)
}

/** Blades of grass along a line. */
function grass(
  pen: Pen,
  from: number,
  to: number,
  line: (x: number) => number,
  [light, dark]: readonly string[],
): void {
  const random = chance(14)
  for (let x = from; x < to; x += 3) {
    // Blades are 8 to 24 high and bend up to 7 to either side.
    const [high, lean] = [8 + random() * 16, (random() - 0.5) * 14]
    // About two blades in five are light. The root lies 5 below the line, so no gap shows where
    // the ground curves.
    fill(pen, random() > 0.6 ? light! : dark!, () => {
      pen.moveTo(x - 2.5, line(x) + 5)
      pen.quadraticCurveTo(x, line(x) - high * 0.6, x + lean, line(x) - high)
      pen.quadraticCurveTo(x + 2, line(x) - high * 0.4, x + 2.5, line(x) + 5)
    })
  }
}

async function night(mood: Mood): Promise<Picture> {
  // Promise.all keeps the order of the list, which is what binds each name to its character.
  const [moon, mushroom, lantern, coat] = await Promise.all(['🌕', '🍄', '🏮', '🧥'].map((one) => emoji(one)))
  const [host, guest] = [await fox(200), await owl(150)]
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, mood.sky)
    nebula(pen, [-60, 260], [WIDTH + 60, -40], 170, mood.clouds, 7)
    nebula(pen, [250, 90], [1050, 60], 70, ['#ffffff', mood.clouds[0]!], 9)
    nebula(pen, [-60, -30], [WIDTH, -110], 110, mood.clouds, 13)
    stars(pen, WIDTH, HEIGHT * 0.6, 420, 5)

    // Each ridge is a function that gives the height y of the ground at x. The firs get the same
    // function as their hill and so stand on it.
    const [far, middle, near] = [ridge(430, 120, 3), ridge(500, 90, 8), ridge(590, 56, 12)]
    const [a, b, c] = mood.hills
    // Hill, firs, then mist: the mist fades a layer before the nearer one is painted over it,
    // which gives the depth.
    ground(pen, WIDTH, HEIGHT, far, a!, mood.rim)
    firs(pen, WIDTH, far, { count: 60, size: 62, colour: a![1], light: mood.rim, seed: 1 })
    mist(pen, WIDTH, 470, 190, mood.mist, 0.4)
    ground(pen, WIDTH, HEIGHT, middle, b!, mood.rim)
    firs(pen, WIDTH, middle, { count: 44, size: 112, colour: b![1], light: mood.rim, seed: 4 })
    mist(pen, WIDTH, 560, 150, mood.mist, 0.28)

    ground(pen, WIDTH, HEIGHT, near, c!, mood.rim)
    firs(pen, 190, near, { count: 3, size: 320, colour: c![1], light: b![0], seed: 6 })

    // Darkens what is painted so far. Moon, tower and figures come later and keep their full
    // light.
    vignette(pen, WIDTH, HEIGHT, '#05031a', 0.4)
    pen.fillStyle = around(pen, [640, 380], 620, [fade('#05031a', 0.5), fade('#05031a', 0)])
    fillAll(pen)

    // The middle of the moon: 1074 + 58 = 1132 and 34 + 58 = 92. Move all three together.
    glow(pen, [1132, 92], 230, '#ffe2a8', 0.6)
    rays(pen, [1132, 92], 420, '#ffe9c0', { count: 18, strength: 0.08 })
    pen.drawImage(moon!, 1074, 34, 116, 116)
    const random = chance(mood.falling)
    for (let i = 0; i < mood.falling; i++)
      fallingStar(
        pen,
        [40 + random() * 1150, 20 + random() * 100 + (i % 3) * 30],
        70 + random() * 130,
        i % 2 ? '#9fd4ff' : '#ffcf7a',
      )

    // The observatory stands on a knoll of its own.
    apart(pen, {}, () => {
      pen.translate(1170, 484)
      pen.scale(0.98, 0.98)
      observatory(pen)
    })
    // The near ridge, lifted to exactly 474 at x = 1150 and left as it is far from there. The
    // fourth power gives a flat top with steep sides. Painted after the tower, whose foot stands
    // at 484, it buries the lowest part.
    const knoll = (x: number) => near(x) - (near(1150) - 474) * Math.exp(-(((x - 1150) / 190) ** 4))
    ground(pen, WIDTH, HEIGHT, knoll, [b![0], c![1]], mood.rim)

    // who is at home, beside the reels
    const stand = (picture: Picture, x: number, y: number, size: number) =>
      apart(pen, { shadowColor: 'rgba(4,0,20,.7)', shadowBlur: 16, shadowOffsetY: 6 }, () => {
        pen.drawImage(picture, x, y, size, size)
      })
    fireflies(pen, [0, 330], 200, 290, 22, '#ffd86b', 4)
    fireflies(pen, [1090, 330], 190, 290, 18, '#ffd86b', 5)
    glow(pen, [1196, 590], 130, '#ffb45a', 0.5)
    // The coat comes first, the host over it, and the slope over both, so the order makes one
    // figure of them.
    stand(coat!, 1126, 538, 136)
    stand(host, 1114, 412, 160)
    // Grass on the near slope reaches to the host's chest.
    const slope = (x: number) => 744 - 122 * Math.exp(-(((x - 1200) / 170) ** 2))
    // The slope peaks at 744 - 122 = 622 for x = 1200 and sinks below the picture's edge of 720
    // about 217 to either side.
    ground(pen, WIDTH, HEIGHT, slope, c!, mood.rim)
    // Begins at 960, where the slope is still hidden at about 727, because the tips of the blades
    // can already be seen there.
    grass(pen, 960, WIDTH, slope, b!)
    glow(pen, [60, 520], 120, '#ff8a3a', 0.55)
    stand(lantern!, 8, 470, 84)
    stand(guest, 58, 478, 122)
    stand(mushroom!, 10, 560, 54)
    pen.fillStyle = down(pen, HEIGHT - 110, HEIGHT, [fade('#05031a', 0), fade('#05031a', 0.95)])
    pen.fillRect(0, HEIGHT - 110, WIDTH, HEIGHT)
  })
}

export const evening = () => night(EVENING)
export const shower = () => night(SHOWER)
