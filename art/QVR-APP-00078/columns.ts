/*
 * Builds two animations of 55 frames, in which water or fire covers a reel and leaves it again.
 * Both hand a drawing function to `column`, which paints it for the time `at`. The random numbers
 * are drawn once, before the first frame, so each streak or spark keeps its identity and moves
 * only with `at`.
 */
import { apart, chance, down, fade, glow, oval, type Pen, type Picture, paint } from '../recipes/canvas'
import { type Frames, sequence } from '../recipes/sheet'
import { flames } from './heroes'

/** A reel, drawn at seven tenths of its size. */
const [WIDTH, HEIGHT] = [128, 358]
const FRAMES = 55

/** When a column hides its reel: it has risen, and begins to go. */
const [RISEN, GOES, GONE] = [0.36, 0.5, 0.94]
const eased = (part: number) => 1 - (1 - Math.min(1, Math.max(0, part))) ** 2

/** Every picture lasts two frames. */
function column(prefix: string, draw: (pen: Pen, at: number) => void): Frames {
  let last: Picture | undefined
  return sequence(prefix, FRAMES, (at, i) => {
    // Odd frames reuse the picture of the even one before, so 28 pictures serve 55 frames. This
    // relies on the frames being asked for in order.
    if (i % 2 === 0 || !last) last = paint(WIDTH, HEIGHT, (pen) => draw(pen, at))
    return { picture: last, zoom: 10 / 7 }
  })
}

/** Water shoots up a reel, and falls back. */
export const waterColumn = (): Frames => {
  const random = chance(7)
  const streaks = Array.from({ length: 46 }, () => [random(), random(), random()] as const)
  return column('column_water_', (pen, at) => {
    // The water stands full from 0.36 to 0.5, then falls with growing speed: at 0.72 half the time
    // of the fall is over and the height is still 0.75. After 0.94 it is below 0 and nothing is
    // drawn.
    const high = at < GOES ? eased(at / RISEN) : 1 - ((at - GOES) / (GONE - GOES)) ** 2
    if (high <= 0 || at === 0) return
    const top = HEIGHT * (1 - high) - 34 * high
    const edge = (x: number) => top + 12 + 7 * Math.sin(x / 13 + at * 30) + 4 * Math.sin(x / 6 - at * 40)
    const body = () => {
      pen.beginPath()
      for (let x = 0; x <= WIDTH; x += 4) pen.lineTo(x, edge(x))
      pen.lineTo(WIDTH, HEIGHT)
      pen.lineTo(0, HEIGHT)
      pen.closePath()
    }
    body()
    pen.fillStyle = down(pen, top, HEIGHT + 40, ['#d4fdff', [0.12, '#4ad4fa'], [0.5, '#1a86e4'], '#0a46b0'])
    pen.fill()
    pen.save()
    body()
    pen.clip()
    for (const [x, y, strength] of streaks)
      apart(pen, { globalAlpha: 0.2 + strength * 0.5, strokeStyle: '#e8feff', lineWidth: 1.5 + strength * 4 }, () => {
        // `%` keeps the sign of a negative number, so 1 is added and the remainder taken again: y
        // 0.2 at time 0.5 gives -1.1, then -0.1, then 0.9. The streak rises and comes back in at
        // the bottom.
        const from = (((y - at * 2.6) % 1) + 1) % 1
        pen.beginPath()
        pen.moveTo(x * WIDTH, from * HEIGHT)
        pen.lineTo(x * WIDTH + 5 * Math.sin(y * 20 + at * 20), from * HEIGHT + 24 + 40 * strength)
        pen.stroke()
      })
    pen.restore()
    for (let i = 0; i < 16; i++) {
      const x = (i + 0.5) * (WIDTH / 16)
      oval(pen, i % 3 ? '#ffffff' : '#d4f6ff', [x, edge(x) + 2], 6 + 4 * Math.sin(i * 5 + at * 26))
    }
  })
}

/** Fire climbs a reel, and burns away upwards. */
export const fireColumn = (): Frames => {
  const random = chance(9)
  const sparks = Array.from({ length: 30 }, () => [random(), random(), random()] as const)
  return column('column_fire_', (pen, at) => {
    if (at === 0 || at >= GONE) return
    const top = HEIGHT * (1 - eased(at / RISEN) * 1.25)
    // The lower edge waits 60 below the picture, then climbs 508 to reach -90 at GONE, so the fire
    // leaves through the top.
    const bottom = at < GOES ? HEIGHT + 60 : HEIGHT + 60 - (HEIGHT + 150) * ((at - GOES) / (GONE - GOES)) ** 1.3
    // Layers go from dark outside to light inside. A larger `lag` starts lower and ends higher, so
    // a rim of the layer before stays in view.
    for (const [lag, shift, colours] of [
      [0, 0, ['#d8210c', '#8f0f0a']],
      [34, 2, ['#ff6a12', '#d8300c']],
      [72, 4, ['#ffb52e', '#ff7a1c']],
      [118, 6, ['#ffd86b', '#ffa02e']],
    ] as const) {
      const tongue = (x: number, pace: number) =>
        30 * Math.abs(Math.sin(x / 15 + shift + at * pace)) ** 0.7 + 12 * Math.sin(x / 7 + shift - at * pace)
      pen.fillStyle = down(pen, Math.max(-40, top), HEIGHT, colours)
      pen.beginPath()
      for (let x = 0; x <= WIDTH; x += 3)
        pen.lineTo(x, Math.max(top + lag, at < RISEN ? -999 : lag * 0.7 - 70) + tongue(x, 26))
      for (let x = WIDTH; x >= 0; x -= 3) pen.lineTo(x, bottom - lag * 0.6 - tongue(x, 20))
      if (bottom - lag * 0.6 > top + lag) pen.fill()
    }
    // Tongues that climb within the fire
    for (const [x, y, size] of sparks) {
      const foot = ((((x * 3 - at * 2.2) % 1) + 1) % 1) * (HEIGHT + 120)
      if (foot - 90 < top + 40 || foot > bottom - 60) continue
      apart(pen, { globalAlpha: 0.55 }, () =>
        flames(pen, [y * WIDTH, foot], [[0.16 * Math.sin(foot / 30 + x * 9), 60 + 60 * size, 8 + 8 * size]]),
      )
    }
    // The same triples serve again with their parts swapped: here x is the place across and y the
    // height, while the tongues took their height from x.
    for (const [x, y, size] of sparks) {
      const up = (((y - at * 1.8) % 1) + 1) % 1
      if (up * HEIGHT < top || up * HEIGHT > bottom) continue
      glow(pen, [x * WIDTH, up * HEIGHT], 5 + size * 9, '#ffe08a', 0.9)
      oval(pen, fade('#fffbe0', 0.9), [x * WIDTH, up * HEIGHT], 1 + size * 1.6)
    }
  })
}
