import { ground, mist, rays, ridge, sky, stars, vignette } from '../recipes/backdrop'
import {
  apart,
  around,
  chance,
  down,
  fade,
  fillAll,
  glow,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  scenery,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame, reelGround, type Window, windowSize } from '../recipes/frame'
import { toned } from '../recipes/light'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import { bat } from './apples'
import { GLOW, theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]
const WINDOW: Window = { cols: 4, rows: 3, cell: [200, 152], gap: 6 }

/** A tree without leaves, from its foot up. */
function bareTree(pen: Pen, foot: Point, size: number, lean: number, seed: number): void {
  const random = chance(seed)
  const branch = ([x, y]: Point, angle: number, length: number, thick: number): void => {
    const bend = angle + (random() - 0.5) * 0.5
    const end: Point = [x + Math.cos(bend) * length, y + Math.sin(bend) * length]
    apart(pen, { strokeStyle: '#120522', lineWidth: thick }, () => {
      pen.beginPath()
      pen.moveTo(x, y)
      pen.quadraticCurveTo(x + Math.cos(angle) * length * 0.6, y + Math.sin(angle) * length * 0.6, ...end)
      pen.stroke()
    })
    if (thick < 2) return
    for (const turn of [-0.55, 0.1, 0.6])
      if (random() > 0.14)
        branch(end, bend + turn + (random() - 0.5) * 0.3, length * (0.62 + random() * 0.18), thick * 0.62)
  }
  branch(foot, -Math.PI / 2 + lean, size, size * 0.2)
}

function moon(pen: Pen, [x, y]: Point, radius: number): void {
  glow(pen, [x, y], radius * 3, '#ffcf7a', 0.6)
  pen.fillStyle = around(pen, [x - radius * 0.3, y - radius * 0.3], radius * 1.6, [
    '#fffbe0',
    [0.45, '#ffe49a'],
    '#f09a3a',
  ])
  pen.beginPath()
  pen.arc(x, y, radius, 0, 7)
  pen.fill()
  for (const [dx, dy, size] of [
    [-0.35, 0.2, 0.2],
    [0.3, -0.3, 0.15],
    [0.25, 0.4, 0.24],
    [-0.15, -0.5, 0.11],
  ] as const)
    oval(pen, 'rgba(190,110,40,.28)', [x + dx * radius, y + dy * radius], size * radius)
}

/** The orchard by full moon. */
export async function orchard(): Promise<Picture> {
  const [house, grave] = await Promise.all([figure('🏚️', 256), figure('🪦', 128)])
  const haunted = toned(house, ['#0c0320', [0.45, '#2b1150'], [0.75, '#6b3a9a'], '#ffb84a'])
  const stone = toned(grave, ['#12052a', [0.5, '#3f2670'], '#9a7cc9'])
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#1b0a4a', [0.35, '#5a1f8a'], [0.62, '#c4477a'], [0.8, '#ff8a3a'], '#ffb04a'])
    stars(pen, WIDTH, 330, 120, 6)
    const far = ridge(500, 70, 4)
    ground(pen, WIDTH, HEIGHT, far, ['#5a2380', '#2b0f52'], '#ff9a5a')
    mist(pen, WIDTH, 520, 120, '#ffb07a', 0.35)
    pen.drawImage(haunted, 1040, 344, 216, 216)
    const near = ridge(575, 46, 9)
    ground(pen, WIDTH, HEIGHT, near, ['#3a1566', '#12042a'], '#b06aff')
    bareTree(pen, [52, 640], 96, 0.12, 5)
    bareTree(pen, [1252, 650], 76, -0.2, 14)
    for (const [x, y, size] of [
      [150, 520, 78],
      [1060, 540, 70],
    ] as const)
      pen.drawImage(stone, x, y, size, size)
    mist(pen, WIDTH, 640, 130, GLOW.slime, 0.22)
    vignette(pen, WIDTH, HEIGHT, '#0c0220', 0.6)
    moon(pen, [128, 150], 82)
  })
}

/** Inside of a lantern as large as a house: through its eyes one sees the night. */
export const inside = (): Picture =>
  scenery((pen) => {
    pen.fillStyle = around(pen, [640, 380], 820, ['#ffd45a', [0.3, '#ff9a1c'], [0.65, '#d9560a'], '#6a1c06'])
    fillAll(pen)
    for (let rib = -6; rib <= 6; rib++) {
      for (const [colour, width, aside] of [
        ['rgba(110,30,0,.42)', 16, 0],
        ['rgba(255,220,120,.32)', 6, 13],
      ] as const)
        apart(pen, { strokeStyle: colour, lineWidth: width, filter: 'blur(2px)' }, () => {
          pen.beginPath()
          pen.moveTo(640 + rib * 30 + aside, -140)
          pen.quadraticCurveTo(640 + rib * 173 + aside, 360, 640 + rib * 43 + aside, HEIGHT + 140)
          pen.stroke()
        })
    }
    const hole = (points: readonly Point[]) => {
      const path = () => {
        pen.beginPath()
        for (const point of points) pen.lineTo(...point)
        pen.closePath()
      }
      apart(pen, { strokeStyle: '#ffe08a', lineWidth: 20, shadowColor: '#7a2400', shadowBlur: 16 }, () => {
        path()
        pen.stroke()
      })
      pen.save()
      path()
      pen.clip()
      sky(pen, WIDTH, HEIGHT, ['#12063a', '#3b1478', '#8a2f9a'])
      stars(pen, WIDTH, HEIGHT, 420, 8)
      if (points[0]![0] < 640) moon(pen, [126, 236], 34)
      pen.restore()
    }
    hole([
      [118, 110],
      [196, 316],
      [34, 286],
    ])
    hole([
      [1162, 110],
      [1246, 286],
      [1084, 316],
    ])
    for (const left of [true, false]) {
      const x = (value: number) => (left ? value : WIDTH - value)
      hole([
        [x(22), 420],
        [x(84), 470],
        [x(104), 440],
        [x(150), 500],
        [x(172), 474],
        [x(208), 530],
        [x(200), 580],
        [x(160), 556],
        [x(140), 590],
        [x(90), 530],
        [x(70), 552],
      ])
    }
    rays(pen, [640, 380], 900, '#fff0a0', { count: 20, strength: 0.1 })
    vignette(pen, WIDTH, HEIGHT, '#3a0a00', 0.5)
  })

export const nightGround = (): Picture => reelGround(theme, WINDOW, '#43207a')
export const lanternGround = (): Picture => reelGround({ ...theme, deep: '#220522' }, WINDOW, '#7a2460')

/** The frame of the reels. A ghost waits where every win begins. */
export async function frame(): Promise<Picture> {
  const [pumpkin, web, ghost] = await Promise.all([figure('🎃', 128), figure('🕸️', 128), figure('👻', 128)])
  const cobweb = toned(web, ['#8a6ac0', '#ffffff'])
  const [width, height] = windowSize(WINDOW)
  return reelFrame(theme, { window: WINDOW, inlay: '#e0660c', thick: 22 }, (pen) => {
    apart(pen, { globalAlpha: 0.75 }, () => {
      pen.drawImage(cobweb, width - 36, -46, 84, 84)
      pen.drawImage(cobweb, -50, -46, 84, 84)
    })
    for (const x of [-11, width + 11]) {
      glow(pen, [x, height + 4], 62, GLOW.pumpkin, 0.7)
      pen.drawImage(pumpkin, x - 36, height - 34, 72, 72)
    }
    glow(pen, [-16, height / 2], 52, GLOW.slime, 0.8)
    pen.drawImage(ghost, -50, height / 2 - 32, 64, 64)
  })
}

/** A block of stone behind the reels, with moss on it. */
export const stone = (): Picture => {
  const [width, height] = [968, 566]
  const random = chance(21)
  const edge: Point[] = []
  const along = (from: Point, to: Point, steps: number) => {
    for (let i = 0; i < steps; i++) {
      const part = i / steps
      const rough = () => (random() - 0.5) * 14
      edge.push([from[0] + (to[0] - from[0]) * part + rough(), from[1] + (to[1] - from[1]) * part + rough()])
    }
  }
  const [left, right, top, bottom] = [16, width - 16, 16, height - 18]
  along([left + 26, top], [right - 26, top], 11)
  along([right, top + 26], [right, bottom - 26], 7)
  along([right - 26, bottom], [left + 26, bottom], 11)
  along([left, bottom - 26], [left, top + 26], 7)
  return paint(width, height, (pen) => {
    const path = () => {
      pen.beginPath()
      for (const point of edge) pen.lineTo(...point)
      pen.closePath()
    }
    apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 16, shadowOffsetY: 6 }, () => {
      pen.fillStyle = down(pen, 0, height, ['#8f7cb4', [0.2, '#5d4a86'], '#2a1a4a'])
      path()
      pen.fill()
    })
    pen.save()
    path()
    pen.clip()
    for (let i = 0; i < 260; i++)
      oval(
        pen,
        fade(i % 2 ? '#d9c8ff' : '#12042a', 0.08 + 0.1 * random()),
        [random() * width, random() * height],
        4 + 18 * random(),
        2 + 6 * random(),
      )
    for (let i = 0; i < 46; i++)
      oval(
        pen,
        fade('#7fbf3a', 0.45),
        [random() * width, i % 2 ? top + 8 : bottom - 4],
        10 + 18 * random(),
        5 + 6 * random(),
      )
    apart(pen, { strokeStyle: 'rgba(255,255,255,.25)', lineWidth: 5 }, () => {
      path()
      pen.stroke()
    })
    pen.restore()
  })
}

/** A string of lamps around the reels, and light between them. */
export const lamps = (): Picture => {
  const [width, height] = windowSize(WINDOW)
  return paint(width, height, (pen) => {
    for (const [lineWidth, colour, filter] of [
      [16, fade(GLOW.candle, 0.5), 'blur(6px)'],
      [3, GLOW.candle, 'none'],
    ] as const)
      apart(pen, { lineWidth, strokeStyle: colour, filter }, () => {
        pen.strokeRect(5, 5, width - 10, height - 10)
        pen.beginPath()
        for (let reel = 1; reel < WINDOW.cols; reel++) {
          const x = reel * (WINDOW.cell[0] + WINDOW.gap) - WINDOW.gap / 2
          pen.moveTo(x, 5)
          pen.lineTo(x, height - 5)
        }
        pen.stroke()
      })
    const lamp = (x: number, y: number) => {
      glow(pen, [x, y], 15, GLOW.pumpkin, 0.9)
      oval(pen, '#fff3c0', [x, y], 4.5)
    }
    for (let i = 0; i <= 20; i++) for (const y of [7, height - 7]) lamp(7 + (i * (width - 14)) / 20, y)
    for (let i = 1; i < 11; i++) for (const x of [7, width - 7]) lamp(x, 7 + (i * (height - 14)) / 11)
  })
}

/** The light around a reel that may be turned once more. */
export const openReel = (): Picture =>
  paint(250, 506, (pen) => {
    const trace = (lineWidth: number, strokeStyle: string, filter = 'none') =>
      apart(pen, { lineWidth, strokeStyle, filter }, () => {
        pen.beginPath()
        pen.roundRect(29, 29, 192, 448, 16)
        pen.stroke()
      })
    trace(20, GLOW.slime, 'blur(9px)')
    trace(9, GLOW.slime)
    trace(4, '#ffffff')
    pen.fillStyle = down(pen, 30, 476, [fade(GLOW.slime, 0.24), fade(GLOW.slime, 0), fade(GLOW.slime, 0.24)])
    pen.fillRect(29, 29, 192, 448)
  })

interface Inhabitant {
  who: string
  at: Point
  size: number
  /** How far it flies or floats, and how often in a round. */
  drift: Point
  times: number
  light?: string
}

/** Who moves around the reels. */
async function life(inhabitants: readonly Inhabitant[], length = 12): Promise<SkeletonDrawing> {
  const names = inhabitants.map((_, i) => `one${i}`)
  const pictures = await Promise.all(
    inhabitants.map(async ({ who, size, light }) => {
      const body = who === '🦇' ? await bat() : await figure(who, 256)
      return paint(size * 1.6, size * 1.6, (pen) => {
        if (light) glow(pen, [size * 0.8, size * 0.8], size * 0.8, light, 0.75)
        pen.drawImage(body, size * 0.3, size * 0.3, size, size)
      })
    }),
  )
  const whole = layers(Object.fromEntries(names.map((name, i) => [name, pictures[i]!])))
  const keys = Array.from({ length: 25 }, (_, i) => i / 24)
  whole.animations = {
    life: {
      length,
      bones: Object.fromEntries(
        inhabitants.map(({ at: [x, y], drift, times }, i) => {
          Object.assign(whole.bones[i + 1]!, { x: x - 640, y: 360 - y })
          const wave = (part: number, phase = 0) => Math.sin((part * times + phase) * 2 * Math.PI)
          return [
            names[i]!,
            {
              move: keys.map((part) => [
                part * length,
                drift[0] * wave(part, i / 5),
                drift[1] * wave(part, i / 3),
                'inOut',
              ]),
              turn: keys.map((part) => [part * length, 7 * wave(part, i / 4), 'inOut']),
            },
          ]
        }),
      ),
    },
  }
  return { ...whole, quality: 84 }
}

export const nightLife = () =>
  life([
    { who: '🦇', at: [176, 104], size: 84, drift: [26, 14], times: 3 },
    { who: '🦇', at: [1142, 96], size: 66, drift: [34, 16], times: 2 },
    { who: '👻', at: [1150, 300], size: 96, drift: [16, 20], times: 2, light: GLOW.ghost },
    { who: '🎃', at: [112, 600], size: 150, drift: [0, 3], times: 4, light: GLOW.pumpkin },
    { who: '🎃', at: [1176, 604], size: 132, drift: [0, 3], times: 3, light: GLOW.pumpkin },
  ])
export const lanternLife = () =>
  life([
    { who: '👻', at: [112, 380], size: 118, drift: [18, 30], times: 3, light: GLOW.ghost },
    { who: '👻', at: [1166, 396], size: 118, drift: [18, 30], times: 2, light: GLOW.ghost },
    { who: '🦇', at: [150, 70], size: 88, drift: [30, 16], times: 4 },
    { who: '🦇', at: [1130, 66], size: 88, drift: [30, 16], times: 3 },
    { who: '🕯️', at: [84, 620], size: 120, drift: [0, 2], times: 6, light: GLOW.candle },
    { who: '🕯️', at: [1196, 620], size: 120, drift: [0, 2], times: 5, light: GLOW.candle },
  ])
