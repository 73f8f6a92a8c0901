/*
 * Paints the palace in two lights, the grounds behind the reels and a frame with roses. One
 * function paints both times of day: it takes an Hour of colours, waits for the guard and the
 * flowers, then works from back to front, so that later steps cover earlier ones: sky, hills,
 * path, wings, towers, trees, figures. Stars, fireflies and lit windows depend on the Hour being
 * the EVENING object itself, so a copy with equal colours would be painted as daytime.
 */
import { fireflies, ground, mist, rays, ridge, sky, stars, vignette } from '../recipes/backdrop'
import {
  ABOVE,
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  glow,
  mix,
  type Pen,
  type Picture,
  type Point,
  type Stops,
  scenery,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame, reelGround } from '../recipes/frame'
import { sentinel } from './sentry'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]

/**
 * The lawn needs at least two pairs: the first colours the upper hill and the box trees, the
 * second the ground drawn over that hill.
 */
interface Hour {
  sky: Stops
  stone: readonly [light: string, main: string, dark: string]
  roof: readonly [string, string]
  window: string
  lawn: readonly (readonly [string, string])[]
  rim: string
}
const AFTERNOON: Hour = {
  sky: ['#3f8fe0', [0.4, '#9ad0ff'], [0.68, '#fff0c8'], '#ffd9a0'],
  stone: ['#fff3dc', '#e0c9a6', '#a8835c'],
  roof: ['#5a7ab0', '#2a3f70'],
  window: '#7fb4e0',
  lawn: [
    ['#8fd45a', '#4a9a3a'],
    ['#6cc03f', '#22702a'],
  ],
  rim: '#eaffb0',
}
const EVENING: Hour = {
  sky: ['#0a0c38', [0.36, '#2c2a86'], [0.62, '#8a3f9c'], '#ff9a6a'],
  stone: ['#9a84c8', '#5f4c96', '#2a1f58'],
  roof: ['#3a2f7a', '#171040'],
  window: '#ffd27a',
  lawn: [
    ['#3a4a86', '#1f2a5c'],
    ['#26356a', '#0d1434'],
  ],
  rim: '#b9a4ff',
}

/** A wing of the palace with rows of windows; (x, y) is its lower left corner. */
function wing(pen: Pen, [x, y]: Point, width: number, floors: number, hour: Hour): void {
  const [light, main, dark] = hour.stone
  // A floor takes 58, and 20 more make the base: 4 floors give a wall 252 high, with the roof's 46
  // on top of that.
  const high = floors * 58 + 20
  pen.fillStyle = down(pen, y - high, y, [light, main, dark])
  pen.fillRect(x, y - high, width, high)
  fill(pen, down(pen, y - high - 46, y - high, [...hour.roof]), () => {
    pen.moveTo(x - 6, y - high)
    pen.lineTo(x + 18, y - high - 46)
    pen.lineTo(x + width - 18, y - high - 46)
    pen.lineTo(x + width + 6, y - high)
  })
  pen.fillStyle = light
  // There is one ledge more than there are floors. With 4 floors the last lies 4 * 58 = 232 below
  // the wall's top, which leaves the 20 of the base under it.
  for (let floor = 0; floor <= floors; floor++) pen.fillRect(x - 3, y - high + floor * 58, width + 6, 5)
  // Only whole columns of 42 are used. A width of 500 holds 11 of them, 462 in all, and the 38
  // left over are halved into 19 at either end. In its column a window 20 wide has 11 free on both
  // sides. Below a width of 42 there are no windows.
  const columns = Math.floor(width / 42)
  for (let floor = 0; floor < floors; floor++)
    for (let i = 0; i < columns; i++) {
      const left = x + (width - columns * 42) / 2 + i * 42 + 11
      const top = y - high + floor * 58 + 16
      // The glow comes before the pane, which would otherwise be covered by it.
      if (hour === EVENING) glow(pen, [left + 10, top + 16], 24, hour.window, 0.5)
      pen.fillStyle = down(pen, top, top + 34, [mix(hour.window, '#ffffff', 0.5), hour.window])
      pen.beginPath()
      pen.roundRect(left, top, 20, 34, [10, 10, 2, 2])
      pen.fill()
      pen.strokeStyle = fade(dark, 0.8)
      pen.lineWidth = 2
      pen.stroke()
    }
}

/** A round tower with a flag in the wind. */
function tower(pen: Pen, [x, y]: Point, high: number, hour: Hour): void {
  const [light, main, dark] = hour.stone
  // The colours run across the tower with the light at 0.35, which makes the flat wall look round.
  // The battlements reach 4 past both ends of the gradient, where the canvas goes on with the end
  // colours.
  const stone = pen.createLinearGradient(x - 34, 0, x + 34, 0)
  for (const [at, colour] of [
    [0, main],
    [0.35, light],
    [1, dark],
  ] as const)
    stone.addColorStop(at, colour)
  pen.fillStyle = stone
  pen.fillRect(x - 34, y - high, 68, high)
  for (let i = 0; i < 4; i++) pen.fillRect(x - 38 + i * 21, y - high - 12, 13, 14)
  fill(pen, down(pen, y - high - 92, y - high - 8, [...hour.roof]), () => {
    pen.moveTo(x - 30, y - high - 10)
    pen.lineTo(x, y - high - 92)
    pen.lineTo(x + 30, y - high - 10)
  })
  pen.strokeStyle = dark
  pen.lineWidth = 3
  pen.beginPath()
  // The pole starts 4 below the tip of the roof, so no gap shows between them.
  pen.moveTo(x, y - high - 88)
  pen.lineTo(x, y - high - 132)
  pen.stroke()
  fill(pen, theme.accent, () => {
    pen.moveTo(x, y - high - 132)
    pen.quadraticCurveTo(x + 22, y - high - 140, x + 42, y - high - 126)
    pen.quadraticCurveTo(x + 24, y - high - 116, x, y - high - 108)
  })
  for (const up of [60, 130]) {
    // A window that would come too near the foot is left out: a tower 150 high keeps the one at 60
    // but not the one at 130, since 130 + 30 is more than 150.
    if (up + 30 > high) continue
    if (hour === EVENING) glow(pen, [x, y - high + up], 26, hour.window, 0.6)
    fill(pen, hour.window, () => pen.roundRect(x - 9, y - high + up - 18, 18, 34, [9, 9, 2, 2]))
  }
}

/** A box tree cut into three balls. */
function topiary(pen: Pen, [x, y]: Point, size: number, green: readonly [string, string]): void {
  pen.fillStyle = '#7a4a2a'
  pen.fillRect(x - size * 0.04, y - size, size * 0.08, size)
  for (const [up, radius] of [
    [0.3, 0.26],
    [0.68, 0.2],
    [0.98, 0.14],
  ] as const) {
    // The bright spot sits up and to the left of the ball's middle, by 0.3 of its radius.
    pen.fillStyle = around(pen, [x - radius * size * 0.3, y - up * size - radius * size * 0.3], radius * size * 1.5, [
      mix(green[0], '#ffffff', 0.25),
      green[0],
      green[1],
    ])
    pen.beginPath()
    // An angle of 7 is more than a full turn of about 6.28, so the circle closes.
    pen.arc(x, y - up * size, radius * size, 0, 7)
    pen.fill()
  }
}

async function view(hour: Hour): Promise<Picture> {
  // Both pictures must be there before painting starts, because the callback below draws without
  // waiting.
  const [guard, roses] = await Promise.all([sentinel(), figure('💐', 128)])
  const evening = hour === EVENING
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, hour.sky)
    if (evening) stars(pen, WIDTH, 340, 170, 6)
    rays(pen, [640, 320], 1100, evening ? '#ffd27a' : '#ffffff', { count: 26, strength: evening ? 0.14 : 0.3 })
    ground(pen, WIDTH, HEIGHT, ridge(430, 60, 5), [...hour.lawn[0]!], hour.rim)
    mist(pen, WIDTH, 470, 90, evening ? '#c78bff' : '#ffffff', 0.35)
    ground(pen, WIDTH, HEIGHT, ridge(560, 26, 11), [...hour.lawn[1]!], hour.rim)
    // A path of pale gravel leads to the steps.
    fill(pen, down(pen, 560, HEIGHT, [fade('#fff0d0', 0.9), fade('#c9a878', 0.9)]), () => {
      // Both ends of the path are centred on 640: 560 to 720 at the top, 105 to 1175 below the
      // screen's lower edge.
      pen.moveTo(560, 560)
      pen.lineTo(720, 560)
      pen.lineTo(1175, HEIGHT + ABOVE)
      pen.lineTo(105, HEIGHT + ABOVE)
    })
    const foot = 566
    wing(pen, [-180, foot], 500, 4, hour)
    wing(pen, [960, foot], 500, 4, hour)
    // The towers mirror each other around 640 and come after the wings, so that they stand in
    // front of them.
    for (const x of [132, 1148]) tower(pen, [x, foot], 270, hour)
    // Those beside the reels are seen on wide screens.
    for (const [x, size] of [
      [14, 130],
      [216, 120],
      [1064, 120],
      [1268, 130],
    ] as const)
      topiary(pen, [x, 640], size, hour.lawn[0] as readonly [string, string])
    if (evening) {
      const random = chance(4)
      for (let i = 0; i < 26; i++) sparkle(pen, [random() * WIDTH, 20 + random() * 200], 4 + random() * 9, '#ffe2a0')
      fireflies(pen, [0, 480], WIDTH, 180, 60, '#ffd86b', 7)
    }
    // Here (x, y) is the middle of the picture's lower edge. The width follows from the height: a
    // guard of 172 by 456 drawn 258 high becomes about 97 wide.
    const stand = (picture: Picture, x: number, y: number, high: number) =>
      apart(pen, { shadowColor: 'rgba(10,10,40,.6)', shadowBlur: 14, shadowOffsetY: 5 }, () => {
        const wide = (high * picture.width) / picture.height
        pen.drawImage(picture, x - wide / 2, y - high, wide, high)
      })
    for (const x of [120, 1160]) stand(guard, x, 634, 258)
    for (const x of [216, 1064]) stand(roses, x, 672, 84)
    vignette(pen, WIDTH, HEIGHT, '#0a0a2c', evening ? 0.3 : 0.12)
  })
}

export const afternoon = () => view(AFTERNOON)
export const evening = () => view(EVENING)

export const reels = () => reelGround(theme)
/**
 * The spread makes a new theme with another depth, and the shared one stays as it is.
 */
export const eveningReels = () => reelGround({ ...theme, deep: '#16082c' }, undefined, '#6a1f6e')

/** Gilded, with a rose at each corner. */
export async function frame(): Promise<Picture> {
  const rose = await figure('🌹', 128)
  return reelFrame(theme, { inlay: '#a8122c' }, (pen, w, h) => {
    // The turns are radians. They point the top of each rose out of its corner, and drawing at -40
    // instead of -34 moves it 6 further that way. The loop relies on apart to undo the shift and
    // the turn before the next rose.
    for (const [x, y, turn] of [
      [-12, -12, -0.8],
      [w + 12, -12, 0.8],
      [-12, h + 12, -2.3],
      [w + 12, h + 12, 2.3],
    ] as const)
      apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 7, shadowOffsetY: 3 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        pen.drawImage(rose, -34, -40, 68, 68)
      })
  })
}
