import {
  apart,
  around,
  down,
  fill,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  sparkle,
} from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { outlined, relief } from '../recipes/light'
import type { SkeletonDrawing } from '../recipes/skeleton'

const SIZE = 300

/** A round part of a body, lit from the upper left. */
function ball(pen: Pen, [x, y]: Point, [w, h]: Point, colour: string, turn = 0): void {
  apart(pen, {}, () => {
    pen.translate(x, y)
    pen.rotate(turn)
    pen.fillStyle = around(pen, [-w * 0.25, -h * 0.4], Math.max(w, h) * 1.5, [
      mix(colour, '#ffffff', 0.45),
      [0.45, colour],
      mix(colour, '#08102a', 0.5),
    ])
    pen.beginPath()
    pen.ellipse(0, 0, w, h, 0, 0, 7)
    pen.fill()
  })
}

function eyes(pen: Pen, x: number, y: number, apartBy: number, size: number, iris: string): void {
  for (const side of [-1, 1]) {
    const at = x + side * apartBy
    ball(pen, [at, y], [size, size * 1.2], '#f4f8ff')
    oval(pen, iris, [at - side * size * 0.2, y + size * 0.1], size * 0.66, size * 0.84)
    oval(pen, '#140a24', [at - side * size * 0.2, y + size * 0.14], size * 0.46, size * 0.62)
    oval(pen, '#ffffff', [at - side * size * 0.2 - size * 0.2, y - size * 0.24], size * 0.25)
  }
}

/** Tongues of fire around a point, from the outer red to the inner gold. */
export function flames(pen: Pen, at: Point, tongues: readonly (readonly [turn: number, long: number, wide: number])[]) {
  for (const [part, colour] of [
    [1, '#d8210c'],
    [0.8, '#ff6a12'],
    [0.56, '#ffb52e'],
    [0.32, '#fff0a0'],
  ] as const)
    for (const [turn, long, wide] of tongues)
      apart(pen, { fillStyle: colour }, () => {
        pen.translate(at[0], at[1])
        pen.rotate(turn)
        pen.beginPath()
        pen.moveTo(-wide * part, 0)
        pen.bezierCurveTo(-wide * 1.3 * part, -long * 0.5 * part, wide * 0.1, -long * 0.55 * part, 0, -long * part)
        pen.bezierCurveTo(wide * 1.1 * part, -long * 0.72 * part, wide * 1.5 * part, -long * 0.3 * part, wide * part, 0)
        pen.fill()
      })
}

/** A curl of sea with foam on it, as wide as a hero. */
function curl(pen: Pen, x: number, y: number, width: number): void {
  const w = width / 2
  const wave = () => {
    pen.beginPath()
    pen.moveTo(x - w, y)
    pen.bezierCurveTo(x - w * 1.16, y - w * 0.5, x - w * 0.72, y - w * 0.62, x - w * 0.5, y - w * 0.3)
    pen.bezierCurveTo(x - w * 0.3, y - w * 0.08, x - w * 0.1, y - w * 0.4, x + w * 0.12, y - w * 0.3)
    pen.bezierCurveTo(x + w * 0.34, y - w * 0.16, x + w * 0.42, y - w * 0.52, x + w * 0.7, y - w * 0.54)
    pen.bezierCurveTo(x + w * 1.14, y - w * 0.56, x + w * 1.12, y - w * 0.14, x + w, y)
    pen.bezierCurveTo(x + w * 0.5, y + w * 0.2, x - w * 0.5, y + w * 0.2, x - w, y)
  }
  wave()
  pen.fillStyle = down(pen, y - w * 0.6, y + w * 0.2, ['#b8fbff', [0.3, '#2fc9f2'], [0.7, '#1178dc'], '#0a3f9e'])
  pen.fill()
  apart(pen, { strokeStyle: '#f2feff', lineWidth: width * 0.034 }, () => {
    wave()
    pen.save()
    pen.clip()
    pen.stroke()
    pen.restore()
  })
  for (const [dx, dy, size] of [
    [-0.82, -0.5, 0.075],
    [-0.66, -0.56, 0.05],
    [0.82, -0.54, 0.08],
    [0.98, -0.44, 0.05],
    [0.6, -0.58, 0.045],
    [0.1, -0.36, 0.05],
  ] as const)
    ball(pen, [x + dx * w, y + dy * w], [size * width, size * width], '#dffaff')
}

/** Draws a figure in its own measure, with a line around it and light on it. */
function drawn(size: number, edge: string, draw: (pen: Pen) => void): Picture {
  const scale = size / SIZE
  const flat = paint(size, size, (pen) => {
    pen.scale(scale, scale)
    draw(pen)
  })
  return relief(outlined(flat, 3 * scale, edge), { depth: 6 * scale, strength: 0.4 })
}

/** The turtle with a wreath of flowers; without its wave when something else carries it. */
export async function turtle(size = SIZE, wave = true): Promise<Picture> {
  const flower = await emoji('🌺', 128)
  return drawn(size, '#062a3a', (pen) => {
    ball(pen, [150, 176], [112, 100], '#0f8f5a')
    apart(pen, { strokeStyle: '#c8f06a', lineWidth: 7 }, () => {
      pen.beginPath()
      pen.ellipse(150, 176, 106, 94, 0, 0, 7)
      pen.stroke()
    })
    for (const side of [-1, 1]) {
      ball(pen, [150 + side * 96, 150], [25, 52], '#6fcf3a', side * 0.75)
      ball(pen, [150 + side * 50, 256], [32, 20], '#6fcf3a', side * 0.2)
    }
    ball(pen, [150, 196], [62, 64], '#ffd76a')
    apart(pen, { strokeStyle: 'rgba(176,96,20,.55)', lineWidth: 4 }, () => {
      for (const y of [198, 224]) {
        pen.beginPath()
        pen.ellipse(150, y - 12, 56, 18, 0, 0.3, Math.PI - 0.3)
        pen.stroke()
      }
    })
    ball(pen, [150, 92], [74, 64], '#7bdc3f')
    ball(pen, [150, 114], [52, 34], '#a9ee62')
    eyes(pen, 150, 82, 31, 23, '#1c8f6a')
    for (const side of [-1, 1]) oval(pen, 'rgba(255,110,130,.5)', [150 + side * 56, 112], 12, 8)
    fill(pen, '#7a1230', () => {
      pen.moveTo(122, 112)
      pen.quadraticCurveTo(150, 124, 178, 112)
      pen.quadraticCurveTo(172, 144, 150, 144)
      pen.quadraticCurveTo(128, 144, 122, 112)
    })
    ball(pen, [150, 138], [14, 7], '#ff6f8a')
    for (const [x, y, high] of [
      [92, 140, 44],
      [116, 156, 46],
      [150, 163, 50],
      [184, 156, 46],
      [208, 140, 44],
    ] as const)
      pen.drawImage(flower, x - high / 2, y - high / 2, high, high)
    pen.drawImage(flower, 192, 8, 56, 56)
    if (wave) curl(pen, 150, 272, 248)
  })
}

/** The firebird of the volcano; without its flames when something else carries it. */
export function firebird(size = SIZE, blaze = true): Picture {
  return drawn(size, '#4a0a06', (pen) => {
    flames(
      pen,
      [150, 210],
      [
        [-1.35, 146, 26],
        [1.35, 146, 26],
        [-1.02, 164, 30],
        [1.02, 164, 30],
        [-0.68, 158, 28],
        [0.68, 158, 28],
      ],
    )
    flames(
      pen,
      [150, 74],
      [
        [-0.5, 62, 14],
        [0.5, 62, 14],
        [0, 66, 18],
      ],
    )
    ball(pen, [150, 188], [72, 78], '#f2430f')
    ball(pen, [150, 206], [50, 56], '#ffc23a')
    apart(pen, { strokeStyle: 'rgba(210,70,10,.6)', lineWidth: 4 }, () => {
      for (const [y, count] of [
        [188, 3],
        [208, 4],
        [228, 3],
      ] as const)
        for (let i = 0; i < count; i++) {
          pen.beginPath()
          pen.arc(150 + (i - (count - 1) / 2) * 22, y, 10, 0.25, Math.PI - 0.25)
          pen.stroke()
        }
    })
    ball(pen, [150, 108], [70, 62], '#ff5a1c')
    for (const side of [-1, 1]) ball(pen, [150 + side * 28, 104], [34, 36], '#ffd05a')
    eyes(pen, 150, 100, 29, 23, '#b3261c')
    apart(pen, { strokeStyle: '#8a1408', lineWidth: 8 }, () => {
      for (const side of [-1, 1]) {
        pen.beginPath()
        pen.moveTo(150 + side * 14, 76)
        pen.lineTo(150 + side * 50, 64)
        pen.stroke()
      }
    })
    fill(pen, down(pen, 112, 156, ['#fff2a8', [0.4, '#ffb01f'], '#c4620a']), () => {
      pen.moveTo(126, 122)
      pen.quadraticCurveTo(150, 102, 174, 122)
      pen.quadraticCurveTo(164, 150, 150, 156)
      pen.quadraticCurveTo(136, 150, 126, 122)
    })
    pen.fillStyle = '#8a2a08'
    pen.fillRect(134, 128, 32, 3)
    if (!blaze) return
    flames(
      pen,
      [150, 284],
      [
        [-0.9, 104, 22],
        [0.9, 104, 22],
        [-0.5, 84, 26],
        [0.5, 84, 26],
        [-0.1, 62, 30],
      ],
    )
    ball(pen, [150, 276], [32, 15], '#ffd86b')
  })
}

/** How large a hero is at home. */
const AT_HOME = 172

/** A hero who breathes at "rest", and shows what it can in "trans". */
function moving(picture: Picture, spark: string): SkeletonDrawing {
  const light = paint(48, 48, (pen) => sparkle(pen, [24, 24], 22, spark))
  const sparks = Array.from({ length: 6 }, (_, i) => `spark${i}`)
  return {
    quality: 86,
    frames: { hero: { picture, zoom: AT_HOME / picture.width }, light: { picture: light, zoom: 0.5 } },
    bones: [
      { name: 'root' },
      { name: 'hero', parent: 'root', y: -AT_HOME / 2 },
      ...sparks.map((name, i) => ({
        name,
        parent: 'root',
        x: Math.cos(i * 1.05) * 82,
        y: Math.sin(i * 1.05) * 70,
      })),
    ],
    slots: [
      { name: 'hero', bone: 'hero', picture: 'hero' },
      ...sparks.map((name) => ({ name, bone: name, picture: 'light', alpha: 0, glow: true })),
    ],
    pictures: { hero: { frame: 'hero', y: AT_HOME / 2 }, light: { frame: 'light' } },
    animations: {
      rest: {
        length: 3,
        bones: {
          hero: {
            scale: [
              [0, 1, 1, 'inOut'],
              [0.75, 1.025, 0.97, 'inOut'],
              [1.5, 1, 1, 'inOut'],
              [2.25, 0.985, 1.03, 'inOut'],
              [3, 1, 1],
            ],
            turn: [
              [0, -2.5, 'inOut'],
              [1.5, 2.5, 'inOut'],
              [3, -2.5],
            ],
          },
        },
      },
      trans: {
        length: 1.533,
        bones: {
          hero: {
            scale: [
              [0, 1, 1, 'inOut'],
              [0.25, 1.12, 0.86, 'out'],
              [0.55, 0.9, 1.14, 'inOut'],
              [0.85, 1.06, 0.95, 'inOut'],
              [1.15, 0.98, 1.03, 'inOut'],
              [1.533, 1, 1],
            ],
            turn: [
              [0, -2.5, 'inOut'],
              [0.5, 9, 'inOut'],
              [1, -7, 'inOut'],
              [1.533, -2.5],
            ],
          },
        },
        slots: Object.fromEntries(
          sparks.map((name, i) => [
            name,
            {
              alpha: [
                [0.1 + i * 0.14, 0],
                [0.3 + i * 0.14, 1],
                [0.6 + i * 0.14, 0],
              ] as [number, number][],
            },
          ]),
        ),
      },
    },
  }
}
export const movingTurtle = async () => moving(await turtle(480), '#8ff2ff')
export const movingFirebird = async () => moving(firebird(480), '#ffd76a')
