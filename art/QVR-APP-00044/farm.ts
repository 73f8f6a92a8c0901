import { fireflies, ground, mist, rays, ridge, sky, stars, vignette } from '../recipes/backdrop'
import {
  apart,
  around,
  beyond,
  chance,
  down,
  fill,
  glow,
  mix,
  type Pen,
  type Picture,
  type Point,
  scenery,
} from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { dimmed } from '../recipes/light'
import { barn, windmill } from './buildings'
import { type Format, HARVEST_MOON, type Hour, MORNING } from './formats'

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
