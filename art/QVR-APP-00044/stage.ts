import {
  apart,
  around,
  chance,
  down,
  fade,
  glow,
  oval,
  type Pen,
  type Picture,
  paint,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { FIVE_BY_THREE, reelFrame, reelGround, windowSize } from '../recipes/frame'
import { paragraph, write } from '../recipes/lettering'
import { halo } from '../recipes/light'
import { logo as named } from '../recipes/logo'
import { box } from '../recipes/panel'
import { type Frames, held } from '../recipes/sheet'
import { egg } from './eggs'
import { hen, theme } from './theme'

/** The reels are made of the cloth that farmers wear. */
export function denim(pen: Pen, width: number, height: number): void {
  apart(pen, { strokeStyle: 'rgba(255,255,255,.075)', lineWidth: 1.6 }, () => {
    for (let x = -height; x < width; x += 5) {
      pen.beginPath()
      pen.moveTo(x, height)
      pen.lineTo(x + height, 0)
      pen.stroke()
    }
  })
}

export const reels = (): Picture => {
  const [width, height] = windowSize(FIVE_BY_THREE)
  const ground = reelGround(theme)
  return paint(width, height, (pen) => {
    pen.drawImage(ground, 0, 0)
    denim(pen, width, height)
    // Seams
    apart(pen, { strokeStyle: '#f0a93a', lineWidth: 2.4, globalAlpha: 0.75 }, () => {
      pen.setLineDash([11, 7])
      for (let reel = 1; reel < 5; reel++)
        for (const side of [-7, 7]) {
          pen.beginPath()
          pen.moveTo(reel * 176 - 2 + side, 0)
          pen.lineTo(reel * 176 - 2 + side, height)
          pen.stroke()
        }
    })
  })
}

/** Red boards with white edges, and sunflowers at the corners. */
export async function frame(): Promise<Picture> {
  const [flower, corn] = await Promise.all([figure('🌻', 200), figure('🌾', 160)])
  const head = paint(200, 128, (pen) => pen.drawImage(flower, 0, 0))
  return reelFrame({ ...theme, bright: '#ffd45c' }, { inlay: '#c8321e' }, (pen, width, height) => {
    apart(pen, { shadowColor: 'rgba(30,10,0,.6)', shadowBlur: 7, shadowOffsetY: 3 }, () => {
      for (const side of [-1, 1])
        apart(pen, {}, () => {
          pen.translate(side < 0 ? 0 : width, 0)
          pen.scale(-side, 1)
          for (const [x, y, turn] of [
            [-24, height + 12, -0.5],
            [-8, height + 20, 0.5],
          ] as const)
            apart(pen, {}, () => {
              pen.translate(x, y)
              pen.rotate(turn)
              pen.drawImage(corn, -40, -70, 80, 80)
            })
          for (const [x, y, size, turn] of [
            [-14, -12, 78, -0.4],
            [-16, height + 10, 92, 0.3],
          ] as const)
            apart(pen, {}, () => {
              pen.translate(x, y)
              pen.rotate(turn)
              pen.drawImage(head, -size / 2, -size * 0.34, size, size * 0.64)
            })
        })
    })
  })
}

/** Harvest Hen and her golden egg, beside her name. */
export async function logo(): Promise<Picture> {
  const name = named(theme.name, theme, { width: 484, height: 116, size: 81, bow: 10 })
  const [hero, golden] = await Promise.all([hen(256), egg(160)])
  return paint(640, 124, (pen) =>
    apart(pen, { shadowColor: 'rgba(40,10,0,.6)', shadowBlur: 7, shadowOffsetY: 3 }, () => {
      pen.drawImage(name, 84, 6)
      pen.drawImage(hero, 2, 10, 104, 104)
      pen.translate(592, 66)
      pen.rotate(0.2)
      pen.drawImage(golden, -46, -46, 92, 92)
    }),
  )
}

/** How many ways there are. */
export const sign = (): Picture =>
  paint(124, 150, (pen) => {
    box(pen, 6, 4, 112, 134, { theme, colour: '#c8321e', edge: 7 })
    write(pen, '243', 62, 78, { size: 47, face: 'titan', material: theme.letters, weight: 0.8 })
    paragraph(pen, 'WAYS', 62, 116, { size: 26, colour: '#fffaf0' })
  })
export const lowSign = (): Picture =>
  paint(220, 52, (pen) => {
    box(pen, 5, 3, 210, 42, { theme, colour: '#c8321e', edge: 5 })
    paragraph(pen, '243 WAYS', 110, 34, { size: 30, colour: '#ffd800' })
  })

const [WIDTH, HEIGHT] = FIVE_BY_THREE.cell

const ring = (pen: Pen, inset: number, lineWidth: number, strokeStyle: Pen['strokeStyle']) =>
  apart(pen, { lineWidth, strokeStyle }, () => {
    pen.beginPath()
    pen.roundRect(inset, inset, WIDTH - 2 * inset, HEIGHT - 2 * inset, 16)
    pen.stroke()
  })

/** A rope of gold around a cell that wins; its strands run. */
export const line = (prefix: string, count: number): Frames =>
  held(prefix, count, 3, 1, (at) =>
    paint(WIDTH, HEIGHT, (pen) => {
      apart(pen, { filter: 'blur(4px)' }, () => ring(pen, 7, 9, '#ffb01a'))
      ring(pen, 6, 9, '#7a2c06')
      ring(pen, 6, 6, down(pen, 0, HEIGHT, ['#fff6b0', '#ffc02a', '#fff0a0', '#f09a10']))
      pen.setLineDash([9, 11])
      pen.lineDashOffset = -at * 60
      ring(pen, 6, 5, '#fffdf0')
    }),
  )

/** Around an egg that may be picked. */
export const flash = (): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    apart(pen, { filter: 'blur(5px)' }, () => ring(pen, 7, 10, '#ffe27a'))
    ring(pen, 6, 6, '#fff6c4')
  })

/** Straw, deep enough for an egg. */
export async function nest(): Promise<Picture> {
  const straw = ['#fff0a0', '#f0b93a', '#c8801a', '#8f5410']
  return paint(WIDTH, HEIGHT, (pen) => {
    pen.fillStyle = down(pen, 0, HEIGHT, ['#7a3c10', '#4a1f0a'])
    pen.fillRect(0, 0, WIDTH, HEIGHT)
    const random = chance(12)
    for (let i = 0; i < 620; i++) {
      // They lie around the middle like a wreath.
      const turn = 7 * random()
      const far = 0.66 + 0.62 * random()
      const [x, y] = [WIDTH / 2 + Math.cos(turn) * far * 98, HEIGHT / 2 + 6 + Math.sin(turn) * far * 84]
      const way = turn + Math.PI / 2 + random() - 0.5
      apart(pen, { strokeStyle: straw[i % 4]!, lineWidth: 2.6, globalAlpha: 0.9 }, () => {
        pen.beginPath()
        pen.moveTo(x - Math.cos(way) * 17, y - Math.sin(way) * 17)
        pen.lineTo(x + Math.cos(way) * 17, y + Math.sin(way) * 17)
        pen.stroke()
      })
    }
    const dark = pen.createRadialGradient(WIDTH / 2, HEIGHT / 2 + 8, 10, WIDTH / 2, HEIGHT / 2 + 8, 112)
    dark.addColorStop(0, fade('#2a0f04', 0.9))
    dark.addColorStop(0.5, fade('#2a0f04', 0.55))
    dark.addColorStop(0.8, fade('#2a0f04', 0))
    dark.addColorStop(1, fade('#2a0f04', 0.55))
    pen.fillStyle = dark
    pen.fillRect(0, 0, WIDTH, HEIGHT)
  })
}

/** An egg that waits in its nest. */
export async function waiting(): Promise<Picture> {
  const golden = await egg(256)
  return paint(WIDTH, HEIGHT, (pen) =>
    apart(pen, { shadowColor: 'rgba(20,5,0,.8)', shadowBlur: 9, shadowOffsetY: 5 }, () =>
      pen.drawImage(golden, 13.5, 15.5, 145, 122.5),
    ),
  )
}

/** The round window of the hen house, and the evening outside. */
function windowPane(pen: Pen, x: number, y: number, radius: number): void {
  apart(pen, {}, () => {
    pen.translate(x, y)
    glow(pen, [0, 0], 1.9 * radius, '#ffb45c', 0.7)
    oval(pen, down(pen, -radius, radius, ['#3a2470', '#a8468a', '#ffb05c']), [0, 0], radius)
    for (const [atX, atY, size] of [
      [-20, -20, 11],
      [19, -26, 8],
      [24, 8, 7],
    ] as const)
      sparkle(pen, [atX, atY], size, '#fffbe0')
    const boards = (lineWidth: number, strokeStyle: Pen['strokeStyle']) =>
      apart(pen, { lineWidth, strokeStyle }, () => {
        pen.beginPath()
        pen.moveTo(-radius, 0)
        pen.lineTo(radius, 0)
        pen.moveTo(0, -radius)
        pen.lineTo(0, radius)
        pen.stroke()
        pen.lineWidth = 1.6 * lineWidth
        pen.beginPath()
        pen.arc(0, 0, radius, 0, 7)
        pen.stroke()
      })
    boards(9, '#6a2410')
    boards(6, '#f4ead8')
  })
}

/** She sits on the whole first reel, in straw. */
export async function sitting(): Promise<Picture> {
  const [straw, hero] = await Promise.all([nest(), hen(256)])
  const high = 3 * HEIGHT
  return paint(WIDTH, high, (pen) => {
    pen.save()
    pen.beginPath()
    pen.roundRect(3, 3, WIDTH - 6, high - 6, 16)
    pen.clip()
    pen.fillStyle = down(pen, 0, high, ['#a82a18', '#5a1410'])
    pen.fillRect(0, 0, WIDTH, high)
    apart(pen, { strokeStyle: 'rgba(40,0,0,.5)', lineWidth: 3 }, () => {
      for (let x = 34; x < WIDTH; x += 35) {
        pen.beginPath()
        pen.moveTo(x, 0)
        pen.lineTo(x, high)
        pen.stroke()
      }
    })
    pen.fillStyle = around(pen, [WIDTH / 2, 240], 190, [fade('#ffd45c', 0.75), fade('#ffd45c', 0)])
    pen.fillRect(0, 0, WIDTH, high)
    windowPane(pen, WIDTH / 2, 108, 50)
    const floor = 2 * HEIGHT - 4
    pen.drawImage(straw, 0, floor)
    const roomy = halo(
      paint(300, 300, (to) => to.drawImage(hero, 22, 22)),
      14,
      '#ffd45c',
      0.9,
    )
    pen.drawImage(roomy, -18, floor - 52, 208, 208)
    // The straw before her
    pen.drawImage(straw, 0, 124, WIDTH, HEIGHT - 124, 0, floor + 124, WIDTH, HEIGHT - 124)
    pen.restore()
  })
}

/** On an egg that was picked. */
export const tick = (): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    pen.translate(WIDTH - 34, 32)
    apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 5, shadowOffsetY: 2 }, () =>
      oval(pen, down(pen, -22, 22, ['#9df06a', '#2fa02a']), [0, 0], 21),
    )
    apart(pen, { strokeStyle: '#ffffff', lineWidth: 3 }, () => {
      pen.beginPath()
      pen.arc(0, 0, 20, 0, 7)
      pen.stroke()
      pen.lineWidth = 6.5
      pen.beginPath()
      pen.moveTo(-9, 1)
      pen.lineTo(-2, 9)
      pen.lineTo(10, -8)
      pen.stroke()
    })
  })
