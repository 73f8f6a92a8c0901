import { fireflies, ground, mist, rays, ridge, sky, stars, vignette } from '../recipes/backdrop'
import {
  along,
  apart,
  around,
  beyond,
  chance,
  down,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  type Stops,
  scenery,
} from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { dimmed } from '../recipes/light'

/** The farm fits a lying and an upright screen. Beyond the upright frame it goes on for `aside` on both sides. */
interface Format {
  width: number
  height: number
  aside: number
  horizon: number
  /** Where the barn and the windmill stand, and how large they are. */
  barn: readonly [x: number, foot: number, size: number]
  mill: readonly [x: number, foot: number, size: number]
  /** Between the sides and the reels, or beyond the frame, two animals are seen on wide screens alone. */
  strays: readonly [left: number, right: number]
  /** Where the moon stands at night, too. */
  sun: Point
  /** Where the meadow begins, and where the fence stands. */
  meadow: number
  fence: number
}
export const LYING: Format = {
  width: 1280,
  height: 720,
  aside: 0,
  horizon: 400,
  barn: [112, 500, 1],
  mill: [1196, 490, 1],
  strays: [222, 1056],
  sun: [1004, 114],
  meadow: 512,
  fence: 590,
}
export const UPRIGHT: Format = {
  width: 720,
  height: 1280,
  aside: 120,
  horizon: 320,
  barn: [130, 384, 0.86],
  mill: [612, 372, 0.82],
  strays: [-70, 790],
  sun: [380, 176],
  meadow: 400,
  fence: 806,
}

interface Hour {
  night: boolean
  sky: Stops
  far: readonly [string, string]
  field: readonly string[]
  furrow: readonly [string, string]
  near: readonly [string, string]
  red: readonly [string, string]
  white: string
  haze: string
}
const MORNING: Hour = {
  night: false,
  sky: ['#2f9df0', [0.35, '#8fd8ff'], [0.6, '#fff3c8']],
  far: ['#8fcf7a', '#4fa050'],
  field: ['#ffe27a', '#f0a92a', '#c97a18'],
  furrow: ['#fff0a0', '#b8700f'],
  near: ['#7fd04a', '#1f6a2a'],
  red: ['#e8492c', '#8a1c14'],
  white: '#fffaf0',
  haze: '#fff6d0',
}
const HARVEST_MOON: Hour = {
  night: true,
  sky: ['#141046', [0.35, '#4a2380'], [0.6, '#e0704a']],
  far: ['#6a3a7a', '#38205a'],
  field: ['#d88a3a', '#8a4430', '#3a1c3c'],
  furrow: ['#ffb85a', '#4a2034'],
  near: ['#3a5a5a', '#101c38'],
  red: ['#a82c34', '#421030'],
  white: '#e0c8c0',
  haze: '#ff9a5a',
}

const shape = (pen: Pen, style: Pen['fillStyle'], points: readonly Point[]): void =>
  fill(pen, style, () => {
    for (const [x, y] of points) pen.lineTo(x, y)
  })

/** A red barn with white boards; its gate is open, and somebody has left the light on. */
function barn(pen: Pen, [x, foot, size]: Format['barn'], { red, white, night }: Hour): void {
  pen.save()
  pen.translate(x, foot)
  pen.scale(size, size)
  const front: readonly Point[] = [
    [-120, 0],
    [-120, -150],
    [-88, -216],
    [0, -262],
    [88, -216],
    [120, -150],
    [120, 0],
  ]
  // The long side behind the front
  shape(pen, down(pen, -150, 0, [red[1], mix(red[1], '#1c0610', 0.4)]), [
    [-300, 0],
    [-300, -146],
    [-120, -150],
    [-120, 0],
  ])
  shape(pen, along(pen, [0, -262], [0, -146], [night ? '#4a3a6a' : '#9a8478', night ? '#241c44' : '#5c443c']), [
    [-300, -146],
    [-276, -212],
    [-190, -258],
    [0, -262],
    [-88, -216],
    [-120, -150],
  ])
  shape(pen, down(pen, -262, 0, [mix(red[0], '#ffffff', 0.12), red[0], red[1]]), front)
  apart(pen, { strokeStyle: red[1], lineWidth: 1.6, globalAlpha: 0.55 }, () => {
    for (let at = -104; at < 120; at += 16) {
      pen.beginPath()
      pen.moveTo(at, 0)
      pen.lineTo(at, -170 - 80 * (1 - Math.abs(at) / 120))
      pen.stroke()
    }
  })
  const boards = (lineWidth: number, path: readonly Point[], closed = false) =>
    apart(
      pen,
      { strokeStyle: white, lineWidth, shadowColor: 'rgba(40,0,0,.5)', shadowBlur: 4, shadowOffsetY: 2 },
      () => {
        pen.beginPath()
        for (const [px, py] of path) pen.lineTo(px, py)
        if (closed) pen.closePath()
        pen.stroke()
      },
    )
  const light = night ? '#ffb83a' : '#5a1c14'
  glow(pen, [0, -50], 120, '#ffc84a', night ? 0.8 : 0)
  shape(pen, around(pen, [0, -40], 90, night ? ['#fff0a8', '#ffb02e', '#a84a14'] : ['#7a3a1c', '#3c140c']), [
    [-50, 0],
    [-50, -104],
    [50, -104],
    [50, 0],
  ])
  boards(9, [
    [-50, 0],
    [-50, -104],
    [50, -104],
    [50, 0],
  ])
  // Open doors
  for (const side of [-1, 1]) {
    shape(pen, red[0], [
      [side * 54, 0],
      [side * 54, -102],
      [side * 104, -96],
      [side * 104, 4],
    ])
    boards(
      6,
      [
        [side * 56, -2],
        [side * 102, -92],
        [side * 102, 0],
        [side * 56, -98],
        [side * 56, -2],
        [side * 102, 0],
        [side * 102, -92],
        [side * 56, -98],
      ],
      false,
    )
  }
  shape(pen, light, [
    [-20, -150],
    [-20, -192],
    [20, -192],
    [20, -150],
  ])
  boards(
    7,
    [
      [-20, -150],
      [-20, -192],
      [20, -192],
      [20, -150],
    ],
    true,
  )
  boards(13, front.slice(1, 6))
  pen.restore()
}

function windmill(pen: Pen, [x, foot, size]: Format['mill'], { red, white, night }: Hour): void {
  pen.save()
  pen.translate(x, foot)
  pen.scale(size, size)
  shape(pen, along(pen, [-50, 0], [50, 0], [mix(white, '#8a6a5a', 0.15), white, mix(white, '#5a3a5a', 0.45)]), [
    [-54, 0],
    [-34, -190],
    [34, -190],
    [54, 0],
  ])
  shape(pen, along(pen, [-40, 0], [40, 0], [red[0], red[1]]), [
    [-44, -186],
    [-26, -226],
    [26, -226],
    [44, -186],
  ])
  for (const y of [-140, -70]) {
    if (night) glow(pen, [0, y], 40, '#ffb83a', 0.8)
    shape(pen, night ? '#ffe08a' : '#4a7a9a', [
      [-10, y + 14],
      [-10, y - 14],
      [10, y - 14],
      [10, y + 14],
    ])
  }
  pen.translate(0, -202)
  pen.rotate(0.35)
  for (let i = 0; i < 4; i++) {
    pen.rotate(Math.PI / 2)
    apart(pen, { strokeStyle: mix(white, '#7a4a2a', 0.5), lineWidth: 6 }, () => {
      pen.beginPath()
      pen.moveTo(0, 0)
      pen.lineTo(0, -150)
      pen.stroke()
    })
    apart(pen, { fillStyle: white, globalAlpha: 0.9, strokeStyle: red[0], lineWidth: 3 }, () => {
      pen.beginPath()
      pen.rect(3, -148, 32, 112)
      pen.fill()
      pen.stroke()
      for (let row = -130; row < -40; row += 18) {
        pen.beginPath()
        pen.moveTo(3, row)
        pen.lineTo(35, row)
        pen.stroke()
      }
    })
  }
  oval(pen, red[1], [0, 0], 12)
  pen.restore()
}

function cloud(pen: Pen, [x, y]: Point, size: number, night: boolean): void {
  const [light, shade] = night ? ['#a86a9a', '#5a2f7a'] : ['#ffffff', '#cfe8fb']
  apart(pen, { globalAlpha: night ? 0.55 : 0.92, filter: 'blur(1.5px)' }, () =>
    fill(pen, down(pen, y - 1.8 * size, y + 0.8 * size, [light, [0.55, light], shade]), () => {
      for (const [dx, dy, radius] of [
        [-1.9, 0.1, 0.6],
        [-1, -0.35, 0.95],
        [0.2, -0.6, 1.2],
        [1.3, -0.2, 0.9],
        [2.1, 0.15, 0.55],
      ] as const) {
        pen.moveTo(x + dx * size, y)
        pen.arc(x + dx * size, y + dy * size, radius * size, 0, 7)
      }
    }),
  )
}

/** Rows of corn that run towards the horizon. */
function field(pen: Pen, from: number, to: number, top: number, foot: number, { field, furrow }: Hour): void {
  pen.fillStyle = down(pen, top, foot, field)
  pen.fillRect(from, top, to - from, foot - top)
  const middle = (from + to) / 2
  for (let i = -34; i <= 34; i++)
    for (const [side, colour] of [
      [0, furrow[1]],
      [0.36, furrow[0]],
    ] as const)
      apart(pen, { strokeStyle: colour, globalAlpha: 0.5, lineWidth: 3 }, () => {
        pen.beginPath()
        pen.moveTo(middle + (i + side) * 22, top)
        pen.lineTo(middle + (i + side) * 120, foot)
        pen.stroke()
      })
}

function fence(pen: Pen, from: number, to: number, y: number, { white }: Hour): void {
  const board = down(pen, y - 60, y + 20, [white, mix(white, '#8a5a4a', 0.35)])
  apart(pen, { fillStyle: board, shadowColor: 'rgba(20,10,0,.45)', shadowBlur: 5, shadowOffsetY: 3 }, () => {
    for (const rail of [-40, -12]) pen.fillRect(from, y + rail, to - from, 10)
    for (let x = from + 12; x < to; x += 44) {
      pen.beginPath()
      for (const [px, py] of [
        [0, 14],
        [0, -52],
        [9, -64],
        [18, -52],
        [18, 14],
      ] as const)
        pen.lineTo(x + px, y + py)
      pen.fill()
    }
  })
}

/** The farm in the morning, or under the harvest moon. */
export async function farm(format: Format, night = false): Promise<Picture> {
  const { width, height, aside, horizon, sun, meadow, strays } = format
  const hour = night ? HARVEST_MOON : MORNING
  const [sunflower, cow, sheep, pig, tree, bale] = await Promise.all(
    ['🌻', '🐄', '🐑', '🐖', '🌳', '🌾'].map(async (one) => {
      const plain = await emoji(one, 256)
      return night ? dimmed(plain, 0.62, 0.85) : plain
    }),
  )
  const random = chance(44)
  const draw = (pen: Pen) => {
    const all = width + 2 * aside
    sky(pen, all, height, hour.sky)
    if (night) stars(pen, all, horizon * 0.7, 120, 5)
    pen.translate(aside, 0)
    if (night) {
      glow(pen, sun, 330, '#ff9a3a', 0.9)
      pen.fillStyle = around(pen, [sun[0] - 20, sun[1] - 20], 110, ['#fff6d0', [0.6, '#ffd27a'], '#ff9a3a'])
      pen.beginPath()
      pen.arc(sun[0], sun[1], 84, 0, 7)
      pen.fill()
    } else {
      rays(pen, sun, 900, '#fffbe0', { count: 24, strength: 0.28 })
      glow(pen, sun, 260, '#fffbe0', 1)
    }
    for (let i = 0; i < 9; i++) {
      const at = [-aside + random() * all, horizon * (0.14 + 0.5 * random())] as const
      const size = 22 + 26 * random()
      // None hides the moon.
      if (!night || Math.hypot(at[0] - sun[0], at[1] - sun[1]) > 84 + 2.4 * size) cloud(pen, at, size, night)
    }
    const wide = (draw: () => void) =>
      apart(pen, {}, () => {
        pen.translate(-aside, 0)
        draw()
      })
    wide(() => ground(pen, all, height, ridge(horizon - 30, 80, 3), hour.far, night ? '#ffb07a' : '#e8ffc0'))
    for (let i = 0; i < 26; i++) {
      const size = 34 + 26 * random()
      pen.drawImage(tree!, -aside + random() * all, horizon - 4 - size + 18 * random(), size, size)
    }
    wide(() => mist(pen, all, horizon + 6, 90, hour.haze, 0.55))
    field(pen, -aside, width + aside, horizon + 22, height + beyond(pen), hour)
    windmill(pen, format.mill, hour)
    barn(pen, format.barn, hour)
    wide(() => ground(pen, all, height, ridge(meadow, 26, 8), hour.near, night ? '#ffb07a' : '#d8ff9a'))
    for (const [picture, x, y, size] of [
      [cow, 0.02 * width, 0, 120],
      [sheep, 0.905 * width, 6, 92],
      [pig, 0.975 * width, 22, 84],
      [sheep, strays[0], 14, 100],
      [cow, strays[1], -4, 118],
    ] as const)
      pen.drawImage(picture!, x - size / 2, meadow + y - size * 0.6, size, size)
    fence(pen, -aside, width + aside, format.fence, hour)
    // High screens see a second row below the reels.
    for (const foot of [format.fence + 66, height + 60])
      for (let x = -aside - 20, i = 0; x < width + aside; x += 74, i++) {
        const size = (aside ? 1.45 : 1) * (96 + 44 * random())
        pen.drawImage(i % 3 === 1 ? bale! : sunflower!, x, foot - size, size, size)
      }
    wide(() => {
      fireflies(pen, [0, horizon], all, height - horizon, night ? 110 : 24, night ? '#ffd05a' : '#fff8c0', 7)
      vignette(pen, all, height, night ? '#0c0626' : '#123a5a', night ? 0.6 : 0.3)
    })
  }
  return scenery(draw, aside ? 'upright' : 'lying')
}
