import type { ClipData, Key2 } from '../../src/engine/formats'
import { type Box, boxPath, fillBox, GILT, gloss, inset, plate, within } from '../panel/surface'
import {
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  type Stops,
  sparkle,
} from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { relief, toned } from '../recipes/light'
import type { SkeletonDrawing } from '../recipes/skeleton'
import { drawCoin, GOLD_COIN } from '../slotui/coin'

const [WIDTH, HEIGHT] = [560, 470]
const MIDDLE: Point = [270, 250]

const SKIN: Stops = ['#ffe3ef', [0.22, '#ffb0d2'], [0.55, '#ff6fae'], [0.82, '#d93584'], '#92125a']

/** The piggy bank: glazed, well fed, and without a care. */
export function piggy(): Picture {
  const clay = paint(WIDTH, HEIGHT, (pen) => {
    tail(pen)
    for (const [x, y] of [
      [142, 396],
      [398, 396],
    ] as const)
      foot(pen, x, y, 0.9)
    for (const side of [-1, 1]) ear(pen, side)
    oval(pen, around(pen, [196, 152], 330, SKIN), MIDDLE, 212, 178)
    for (const [x, y] of [
      [190, 410],
      [350, 410],
    ] as const)
      foot(pen, x, y, 1)
  })
  return paint(WIDTH, HEIGHT, (pen) => {
    pen.drawImage(relief(clay, { depth: 10, light: '#fff0fa', dark: '#7a0a5e', strength: 0.5 }), 0, 0)
    face(pen)
    slot(pen)
    // Light on the glaze
    apart(pen, { filter: 'blur(5px)' }, () => oval(pen, 'rgba(255,255,255,.75)', [160, 150], 62, 30, -0.6))
    oval(pen, 'rgba(255,255,255,.75)', [118, 214], 9, 15, 0.35)
    apart(pen, { filter: 'blur(7px)' }, () => oval(pen, 'rgba(255,190,240,.4)', [400, 330], 24, 60, 0.7))
  })
}

function foot(pen: Pen, x: number, y: number, size: number): void {
  const box: Box = { x: x - 34 * size, y: y - 50, width: 68 * size, height: 88, radius: 26 }
  fillBox(pen, box, ['#ff7fb6', [0.6, '#e2458f'], '#9c155e'])
  fillBox(pen, { ...box, y: y + 14, height: 24, radius: 12 }, ['#a3175f', '#5e0838'])
}

function ear(pen: Pen, side: number): void {
  apart(pen, {}, () => {
    pen.translate(MIDDLE[0] + side * 132, 106)
    pen.scale(side, 1)
    pen.rotate(0.32)
    const flap = (grow: number) => {
      pen.beginPath()
      pen.moveTo(-52 * grow, 44 * grow)
      pen.quadraticCurveTo(-46 * grow, -66 * grow, 34 * grow, -80 * grow)
      pen.quadraticCurveTo(66 * grow, -20 * grow, 46 * grow, 52 * grow)
      pen.closePath()
    }
    flap(1)
    pen.fillStyle = down(pen, -80, 50, ['#ffa5cd', '#f0559f', '#b81f70'])
    pen.fill()
    flap(0.62)
    pen.fillStyle = down(pen, -50, 40, ['#c92a7c', '#ff86bd'])
    pen.fill()
  })
}

function tail(pen: Pen): void {
  const curl = () => {
    pen.beginPath()
    pen.moveTo(462, 262)
    pen.bezierCurveTo(520, 262, 536, 210, 506, 204)
    pen.bezierCurveTo(476, 200, 480, 248, 516, 240)
    pen.bezierCurveTo(540, 234, 546, 206, 540, 186)
    pen.stroke()
  }
  apart(pen, { strokeStyle: '#a3175f', lineWidth: 23 }, curl)
  apart(pen, { strokeStyle: '#ff8dc0', lineWidth: 15 }, curl)
}

function face(pen: Pen): void {
  for (const side of [-1, 1]) {
    const x = MIDDLE[0] + side * 82
    apart(pen, { filter: 'blur(6px)' }, () => oval(pen, 'rgba(255,60,120,.55)', [x + side * 34, 286], 32, 19))
    oval(pen, '#2a0620', [x, 222], 25, 32)
    oval(pen, around(pen, [x, 244], 26, ['#a04bd8', '#4a1278', '#22061c']), [x, 228], 20, 24)
    oval(pen, '#ffffff', [x - 7, 210], 9.5, 11)
    oval(pen, 'rgba(255,255,255,.85)', [x + 8, 236], 4.5, 5)
    apart(pen, { strokeStyle: '#9c155e', lineWidth: 7 }, () => {
      pen.beginPath()
      pen.arc(x, 206, 36, -Math.PI / 2 - 0.62 + side * 0.15, -Math.PI / 2 + 0.62 + side * 0.15)
      pen.stroke()
    })
  }
  apart(pen, { strokeStyle: '#8c0f52', lineWidth: 8 }, () => {
    pen.beginPath()
    pen.arc(MIDDLE[0], 316, 56, 0.45, Math.PI - 0.45)
    pen.stroke()
  })
  apart(pen, { shadowColor: 'rgba(110,5,70,.7)', shadowBlur: 12, shadowOffsetY: 7 }, () =>
    oval(pen, '#d43b86', [MIDDLE[0], 290], 66, 48),
  )
  oval(pen, around(pen, [MIDDLE[0] - 22, 266], 92, ['#ffe9f3', [0.45, '#ffb3d4'], '#f5679f']), [MIDDLE[0], 287], 64, 45)
  for (const side of [-1, 1]) {
    oval(pen, '#7d0a48', [MIDDLE[0] + side * 24, 290], 11, 16)
    oval(pen, '#b01f69', [MIDDLE[0] + side * 24, 294], 8, 11)
  }
  apart(pen, { filter: 'blur(2px)' }, () => oval(pen, 'rgba(255,255,255,.8)', [MIDDLE[0] - 16, 257], 30, 7, -0.12))
}

/** The slot in its back, in gold, and a coin that wants in. */
function slot(pen: Pen): void {
  apart(pen, {}, () => {
    pen.translate(MIDDLE[0], 62)
    pen.scale(1, 0.92)
    drawCoin(pen, 46, GOLD_COIN, 0.03)
  })
  const rim: Box = { x: MIDDLE[0] - 78, y: 74, width: 156, height: 34, radius: 17 }
  fillBox(pen, rim, GILT)
  fillBox(pen, inset(rim, 7), ['#2c0618', '#7a1048'])
  apart(pen, {}, () => {
    boxPath(pen, { x: rim.x, y: 40, width: rim.width, height: 51, radius: 0 })
    pen.clip()
    pen.translate(MIDDLE[0], 62)
    pen.scale(1, 0.92)
    drawCoin(pen, 46, GOLD_COIN, 0.03)
  })
}

/** Its eyes while they are closed. */
function lids(): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    for (const side of [-1, 1]) {
      const x = MIDDLE[0] + side * 82
      oval(pen, around(pen, [x - 10, 200], 60, ['#ff9cc8', '#f4649f']), [x, 222], 28, 35)
      apart(pen, { strokeStyle: '#7d0a48', lineWidth: 7 }, () => {
        pen.beginPath()
        pen.arc(x, 212, 24, 0.35, Math.PI - 0.35)
        pen.stroke()
      })
    }
  })
}

/** Where the hammer meets it, and the rings of pieces around that place. */
const HIT: Point = [270, 120]
const RINGS = [0, 120, 235, 460]
const PIECES = [5, 8, 10]

/** The pieces that it breaks into, each with its middle. */
function shards(whole: Picture): { picture: Picture; at: Point }[] {
  const random = chance(11)
  const corners = PIECES.map((count) =>
    Array.from({ length: count }, (_, i) => ((i + 0.3 * random()) * 2 * Math.PI) / count),
  )
  return PIECES.flatMap((count, ring) =>
    corners[ring]!.map((from, i) => {
      const to = i + 1 < count ? corners[ring]![i + 1]! : corners[ring]![0]! + 2 * Math.PI
      const point = (turn: number, far: number): Point => [HIT[0] + Math.cos(turn) * far, HIT[1] + Math.sin(turn) * far]
      const [near, far] = [RINGS[ring]!, RINGS[ring + 1]!]
      const middle = (from + to) / 2
      const edge = [point(from, near), point(from, far), point(middle, far * 1.12), point(to, far), point(to, near)]
      const at = point(middle, near + (Math.min(far, 330) - near) * 0.55)
      const size = 250
      return {
        at,
        picture: paint(size, size, (pen) => {
          pen.translate(size / 2 - at[0], size / 2 - at[1])
          const outline = () => {
            pen.beginPath()
            for (const [x, y] of edge) pen.lineTo(x, y)
            pen.closePath()
          }
          pen.save()
          outline()
          pen.clip()
          pen.drawImage(whole, 0, 0)
          pen.restore()
          // The broken edge shows the pale clay.
          apart(pen, { globalCompositeOperation: 'source-atop', strokeStyle: '#ffe9dc', lineWidth: 9 }, () => {
            outline()
            pen.stroke()
          })
        }),
      }
    }),
  )
}

const BREAK = 2.8

/** Stands and blinks, until it is broken. */
export function livingPiggy(): SkeletonDrawing {
  const whole = piggy()
  const pieces = shards(whole)
  const random = chance(4)
  const names = pieces.map((_, i) => `shard${i}`)
  const place = ([x, y]: Point) => ({ x: x - WIDTH / 2, y: HEIGHT / 2 - y })
  const fly: NonNullable<ClipData['bones']> = {}
  for (const [i, { at }] of pieces.entries()) {
    const [dx, dy] = [at[0] - HIT[0], HIT[1] - at[1]]
    const far = Math.hypot(dx, dy) || 1
    const speed = 520 + 420 * random()
    const [vx, vy] = [(dx / far) * speed, (dy / far) * speed * 0.6 + 420 + 300 * random()]
    const move = Array.from({ length: 17 }, (_, step): Key2 => {
      const t = step * 0.08
      return [t, vx * t, vy * t - 1100 * t * t]
    })
    fly[names[i]!] = {
      move,
      turn: [
        [0, 0],
        [1.3, (random() - 0.5) * 900],
      ],
    }
  }
  const breathe = (x: number, y: number, at: number): Key2 => [at, x, y, 'inOut']
  return {
    frames: {
      whole,
      lids: lids(),
      ...Object.fromEntries(pieces.map(({ picture }, i) => [names[i]!, { picture, stored: 0.8 }])),
    },
    quality: 80,
    bones: [
      { name: 'root' },
      { name: 'body', parent: 'root', y: -HEIGHT / 2 },
      ...pieces.map(({ at }, i) => ({ name: names[i]!, parent: 'root', ...place(at) })),
    ],
    slots: [
      { name: 'whole', bone: 'body', picture: 'whole' },
      { name: 'lids', bone: 'body', picture: 'lids', alpha: 0 },
      ...names.map((name) => ({ name, bone: name, picture: name, alpha: 0 })),
    ],
    pictures: {
      whole: { frame: 'whole', y: HEIGHT / 2 },
      lids: { frame: 'lids', y: HEIGHT / 2 },
      ...Object.fromEntries(names.map((name) => [name, { frame: name }])),
    },
    animations: {
      piggy_standby: {
        length: 3.2,
        bones: {
          body: {
            scale: [
              breathe(1, 1, 0),
              breathe(1.015, 0.975, 0.8),
              breathe(1, 1, 1.6),
              breathe(1.015, 0.975, 2.4),
              [3.2, 1, 1],
            ],
            turn: [
              [0, -0.8, 'inOut'],
              [1.6, 0.8, 'inOut'],
              [3.2, -0.8],
            ],
          },
        },
        slots: {
          lids: {
            alpha: [
              [0, 0, 'step'],
              [1.1, 1, 'step'],
              [1.24, 0, 'step'],
              [2.7, 1, 'step'],
              [2.82, 0],
            ],
          },
        },
      },
      piggy_body_buy: {
        length: BREAK,
        bones: fly,
        slots: {
          whole: { alpha: [[0, 0]] },
          ...Object.fromEntries(
            names.map((name) => [
              name,
              {
                alpha: [
                  [0, 1, 'step'],
                  [1, 1],
                  [1.28, 0],
                ],
              },
            ]),
          ),
        },
      },
    },
  }
}

/** A hammer of gold. */
export async function hammer(): Promise<Picture> {
  const plain = await emoji('🔨', 256)
  return relief(toned(plain, ['#5c2500', '#c9780f', '#ffc93c', '#fff3b0']), { depth: 8, strength: 0.6 })
}

/** On which it stands, with a window for what is inside. */
export function pedestal(): Picture {
  return paint(700, 190, (pen) => {
    const foot: Box = { x: 24, y: 60, width: 652, height: 116, radius: 30 }
    plate(pen, foot, { rim: 10, body: ['#7a35c4', [0.4, '#4a1a8f'], '#220950'], shadow: 16 })
    gloss(pen, inset(foot, 12), 0.16)
    const cushion: Box = { x: 84, y: 8, width: 532, height: 66, radius: 33 }
    plate(pen, cushion, { rim: 5, body: ['#ff5fae', [0.5, '#c81f7c'], '#7a0a55'], shadow: 10 })
    within(pen, inset(cushion, 6), () =>
      fillBox(pen, { ...cushion, y: 12, height: 24 }, [fade('#ffffff', 0.4), fade('#ffffff', 0.04)]),
    )
    const window: Box = { x: 120, y: 82, width: 460, height: 82, radius: 30 }
    plate(pen, window, { rim: 5, body: ['#0a0220', [0.55, '#1c0a45'], '#3a1a78'], shadow: 5 })
  })
}

/** All that was in it. */
export function pile(): Picture {
  const [width, height] = [720, 280]
  const random = chance(21)
  const coins = Array.from({ length: 230 }, () => {
    const x = random()
    const top = Math.sin(x * Math.PI) ** 1.3 * 200
    return {
      x: 26 + x * (width - 52),
      y: height - 24 - random() * top,
      turn: (random() - 0.5) * 3,
      tilt: random() * 0.2,
    }
  })
  return paint(width, height, (pen) => {
    // No gap looks through it.
    fill(pen, down(pen, 60, height, ['#b8660a', '#7a3a02']), () => {
      for (let x = 0; x <= 1; x += 0.05)
        pen.lineTo(60 + x * (width - 120), height - 24 - Math.sin(x * Math.PI) ** 1.3 * 150)
    })
    for (const { x, y, turn, tilt } of coins.sort((a, b) => a.y - b.y))
      apart(pen, { shadowColor: 'rgba(60,20,0,.6)', shadowBlur: 3, shadowOffsetY: 2 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        drawCoin(pen, 23, GOLD_COIN, tilt)
      })
    for (const [x, y, size] of [
      [250, 130, 22],
      [420, 90, 26],
      [560, 190, 18],
      [130, 220, 16],
    ] as const)
      sparkle(pen, [x, y], size)
  })
}

/** A beam that looks for the one who has the hammer. Soft, so it is shown much larger. */
export const beam = (): Picture =>
  paint(160, 400, (pen) => {
    pen.filter = 'blur(6px)'
    fill(pen, down(pen, 0, 400, [fade('#ffd9ff', 0), [0.4, fade('#f0b0ff', 0.22)], fade('#fff0ff', 0.6)]), () => {
      pen.moveTo(14, 0)
      pen.lineTo(146, 0)
      pen.lineTo(88, 394)
      pen.lineTo(72, 394)
    })
  })

/** What it has to say. */
export function bubble(): Picture {
  return paint(330, 190, (pen) => {
    const shape = (grow: number) => {
      pen.beginPath()
      pen.roundRect(14 - grow, 14 - grow, 288 + 2 * grow, 144 + 2 * grow, 44 + grow)
      pen.fill()
      pen.beginPath()
      pen.moveTo(232, 146)
      pen.quadraticCurveTo(280, 166, 318 + grow, 164 + grow)
      pen.quadraticCurveTo(290, 140 - grow, 290 + grow, 104)
      pen.fill()
    }
    apart(pen, { shadowColor: 'rgba(4,0,16,.6)', shadowBlur: 12, shadowOffsetY: 5, fillStyle: '#8a4d0b' }, () =>
      shape(6),
    )
    apart(pen, { fillStyle: down(pen, 0, 180, GILT) }, () => shape(5))
    apart(pen, { fillStyle: down(pen, 10, 170, ['#ffffff', '#fff0fa', '#ffd6ee']) }, () => shape(0))
  })
}

/** A bang in which the time that it still burns is written. */
export function explosion(): Picture {
  return paint(320, 260, (pen) => {
    const burst = (size: number, colour: Pen['fillStyle']) =>
      fill(pen, colour, () => {
        for (let i = 0; i < 28; i++) {
          const far = size * (i % 2 ? 0.74 : i % 4 ? 0.92 : 1.04)
          const turn = (i * Math.PI) / 14 + 0.1
          pen.lineTo(160 + Math.cos(turn) * far * 150, 130 + Math.sin(turn) * far * 118)
        }
        pen.closePath()
      })
    apart(pen, { shadowColor: 'rgba(20,0,0,.7)', shadowBlur: 12, shadowOffsetY: 5 }, () => burst(1, '#6a0a10'))
    burst(0.96, down(pen, 10, 250, ['#fff0a0', '#ffb01f', '#ff5a1a']))
    burst(0.86, around(pen, [160, 130], 150, ['#ff6a2a', [0.5, '#d81f3c'], '#7a0a3c']))
    apart(
      pen,
      { font: '25px lilita', textAlign: 'center', strokeStyle: '#4a0410', lineWidth: 6, fillStyle: '#fff3c0' },
      () => {
        pen.strokeText('BURNS DOWN IN', 160, 104)
        pen.fillText('BURNS DOWN IN', 160, 104)
      },
    )
  })
}

/** A soft spot, for flames and glitter. */
export const spot = (): Picture =>
  paint(48, 48, (pen) => {
    pen.fillStyle = around(pen, [24, 24], 24, ['#ffffff', [0.3, 'rgba(255,255,255,.75)'], 'rgba(255,255,255,0)'])
    pen.fillRect(0, 0, 48, 48)
  })
