/*
 * Paints the two scenes behind the reels, a market street and a kitchen, and builds the skeleton
 * of lanterns and steam that moves over a stall. Both scenes are layered from back to front: sky
 * and glow first, then buildings or tiles, then the things at the two side positions, and a
 * vignette over everything. Figures load asynchronously while the scenery painters run straight
 * through, so pictures are either loaded before such a painter starts or drawn on its finished
 * canvas afterwards. Repainting in another order changes what covers what.
 */
import { fireflies, rays, sky, stars, vignette } from '../recipes/backdrop'
import {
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
  paint,
  scenery,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import type { SkeletonDrawing } from '../recipes/skeleton'
import { board, steamers, wok } from './kitchen'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]
/** The street shows left and right of the reels. */
const SIDES = [92, 1188] as const

/**
 * Gives -1 for the left half and 1 for the right, the sign by which a stall mirrors its offsets.
 */
const sideOf = (x: number) => (x < WIDTH / 2 ? -1 : 1)

/**
 * Stacks pieces from the bottom up, 62 high in steps of 64, so a gap of 2 shows as the joint. From
 * 840 to -140 that makes sixteen pieces. Each takes nine random numbers for its three leaves, so
 * one more call would change the leaves that follow.
 */
function bamboo(pen: Pen, x: number, top: number, bottom: number, width: number, seed: number): void {
  const random = chance(seed)
  for (let y = bottom; y > top; y -= 64) {
    const light = pen.createLinearGradient(x - width / 2, 0, x + width / 2, 0)
    for (const [at, colour] of [
      [0, '#0f4a1c'],
      [0.35, '#b6ee62'],
      [1, '#1c6a24'],
    ] as const)
      light.addColorStop(at, colour)
    fill(pen, light, () => pen.roundRect(x - width / 2, y - 62, width, 62, 5))
    for (let i = 0; i < 3; i++)
      apart(pen, { fillStyle: mix('#1c7a2c', '#8fdc4a', random()) }, () => {
        const side = random() > 0.5 ? 1 : -1
        pen.translate(x + (side * width) / 2, y - 62)
        // The sign of the angle follows the side, so leaves on the left and on the right both
        // droop outwards, by 0.2 to 1.1 radians.
        pen.rotate(side * (0.2 + random() * 0.9))
        pen.beginPath()
        // An end angle of 7 is more than a full round of about 6.28, so the ellipse closes.
        pen.ellipse(side * 30, 0, 32, 6, 0, 0, 7)
        pen.fill()
      })
  }
}

/** Roofs with bent eaves and lit windows, far behind. */
function roofs(pen: Pen, y: number, colour: string, seed: number): void {
  const random = chance(seed)
  // Houses are 130 to 200 wide but start 120 to 180 apart, so some overlap and others leave a gap.
  for (let x = -40; x < WIDTH; x += 120 + random() * 60) {
    const [wide, high] = [130 + random() * 70, 70 + random() * 90]
    const top = y - high
    // Has to be set for each house again, because the windows leave a yellow behind in fillStyle.
    pen.fillStyle = colour
    // The walls run 300 below y, so their lower ends do not show at the roof line where a nearer
    // row or a stall begins.
    pen.fillRect(x + 14, top, wide - 28, high + 300)
    pen.beginPath()
    pen.moveTo(x - 16, top + 8)
    pen.quadraticCurveTo(x + 22, top, x + wide * 0.3, top - 36)
    pen.lineTo(x + wide * 0.7, top - 36)
    pen.quadraticCurveTo(x + wide - 22, top, x + wide + 16, top + 8)
    pen.fill()
    for (let i = 0; i < 3; i++) {
      pen.fillStyle = fade('#ffd27a', 0.5 + random() * 0.5)
      pen.fillRect(x + 28 + i * (wide * 0.26), top + 20, 16, 24)
    }
  }
}

/** An awning in stripes with a scalloped edge. */
function awning(pen: Pen, x: number, y: number, width: number, colours: readonly [string, string]): void {
  const count = 8
  const step = width / count
  apart(pen, { shadowColor: 'rgba(0,0,0,.55)', shadowBlur: 14, shadowOffsetY: 8 }, () => {
    for (let i = 0; i < count; i++) {
      const colour = colours[i % 2]!
      fill(pen, down(pen, y, y + 92, [mix(colour, '#ffffff', 0.25), colour, mix(colour, '#2a0505', 0.35)]), () => {
        // The upper edge is drawn in to nine tenths of the width, which makes the stripes fan out.
        // At a width of 240 it runs from 15.24 to 231.24, while the lower edge runs from 0 to 240.
        pen.moveTo(x + (i + 0.12) * step * 0.9 + width * 0.05, y)
        pen.lineTo(x + (i + 1.12) * step * 0.9 + width * 0.05, y)
        pen.lineTo(x + (i + 1) * step, y + 72)
        // Goes from the right end of the stripe through the bottom to the left end. It starts just
        // where the last line stopped, so the outline has no extra edge.
        pen.arc(x + (i + 0.5) * step, y + 72, step / 2, 0, Math.PI)
        pen.closePath()
      })
    }
  })
}

/** A stall of the market: shelves in warm light, an awning, and a counter with its food. */
async function stall(
  pen: Pen,
  x: number,
  food: readonly (readonly [who: string, x: number, y: number, size: number])[],
) {
  // Food offsets count outwards from the middle of the stall. An offset of 46 lands at 92 - 46 =
  // 46 on the left, and 44 lands at 1188 + 44 = 1232 on the right, so one layout works for both
  // sides.
  const side = sideOf(x)
  const [left, width] = [x - 106, 212]
  pen.fillStyle = down(pen, 200, 520, ['#5a230c', '#b5561a', '#ffb04a'])
  pen.fillRect(left, 190, width, 340)
  glow(pen, [x, 330], 190, '#ffc45a', 0.7)
  for (const y of [330, 420]) {
    pen.fillStyle = down(pen, y, y + 12, ['#e09a4a', '#7a3810'])
    pen.fillRect(left, y, width, 12)
  }
  for (const post of [left + 6, left + width - 18]) {
    pen.fillStyle = down(pen, 180, 540, ['#c4311c', '#7a120a'])
    pen.fillRect(post, 180, 12, 360)
  }
  // Promise.all keeps the order of the list, so things[i] belongs to food[i] whichever figure is
  // ready first.
  const things = await Promise.all(food.map(([who]) => figure(who, 160)))
  steamers(pen, [x + side * 14, 532], 104, 4)
  // The y of a dish is its lower edge. With 332 and 422 it sinks 2 into the shelves at 330 and 420
  // and so seems to stand on them.
  for (const [i, [, at, y, size]] of food.entries())
    apart(pen, { shadowColor: 'rgba(60,15,0,.6)', shadowBlur: 8, shadowOffsetY: 3 }, () =>
      pen.drawImage(things[i]!, x + side * at - size / 2, y - size, size, size),
    )
  // Painted after the food, since the counter starts at 526 and has to hide the feet of the dishes
  // that reach down to 534.
  board(pen, left - 6, 526, width + 12, 130, 10)
  // Comes last so that its scallops hang over the tops of the posts and the back wall.
  awning(pen, left - 14, 124, width + 28, ['#e0301c', '#fff0d2'])
}

/** The street of the night market, when its lights go on. */
export async function market(): Promise<Picture> {
  const picture = scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#0b3f52', [0.12, '#1a7f78'], [0.28, '#f0a35a'], '#c4432a'])
    stars(pen, WIDTH, 90, 50, 5)
    glow(pen, [640, 110], 460, '#ffd98a', 0.75)
    rays(pen, [640, 120], 800, '#fff0b8', { count: 26, strength: 0.2 })
    roofs(pen, 170, '#155a5e', 7)
    // The darker row stands lower and is painted over the paler one, which gives the depth.
    roofs(pen, 230, '#0c3a40', 3)
    for (const [x, width, seed] of [
      [14, 20, 2],
      [196, 16, 5],
      [1086, 16, 8],
      [1264, 20, 9],
    ] as const)
      bamboo(pen, x, -140, 840, width, seed)
  })
  // The stalls wait for their figures, so they cannot be painted inside the callback above. They
  // go on the same canvas once the backdrop is done, one after the other.
  const pen = picture.getContext('2d')
  await stall(pen, SIDES[0], [
    ['🥟', 46, 332, 62],
    ['🍡', -34, 332, 70],
    ['🫖', -42, 422, 72],
    ['🍵', 42, 422, 66],
    ['🍜', -54, 534, 88],
  ])
  await stall(pen, SIDES[1], [
    ['🥡', 44, 332, 70],
    ['🧄', -36, 332, 62],
    ['🍄', 44, 422, 62],
    ['🌽', -38, 422, 70],
    ['🍲', -54, 534, 88],
  ])
  const pepper = await figure('🌶️', 96)
  for (const x of SIDES) for (let i = 0; i < 4; i++) pen.drawImage(pepper, x - 82 + i * 42, 560 + (i % 2) * 8, 40, 40)
  fireflies(pen, [0, 90], WIDTH, 500, 34, '#ffd86b', 6)
  // Stays last, so the stalls darken towards the edges together with the street.
  vignette(pen, WIDTH, HEIGHT, '#02161c', 0.5)
  return picture
}

/** Lanterns swing over a stall, and steam rises from its counter. */
export async function marketMoves(): Promise<SkeletonDrawing> {
  const lamp = await figure('🏮', 128)
  // The cord starts at the upper edge, and the picture is later set 95 lower, half its height of
  // 190. That puts the bone at the top of the cord, and turning it swings the lantern like a
  // pendulum.
  const lantern = paint(150, 190, (pen) => {
    apart(pen, { strokeStyle: '#3a1206', lineWidth: 3 }, () => {
      pen.beginPath()
      pen.moveTo(75, 0)
      pen.lineTo(75, 66)
      pen.stroke()
    })
    glow(pen, [75, 112], 74, '#ff9a3a', 0.8)
    pen.drawImage(lamp, 31, 62, 88, 88)
  })
  const steam = paint(120, 120, (pen) => {
    // The white fades to nothing at a radius of 58, inside the half width of 60, so the filled
    // square shows no border.
    pen.fillStyle = around(pen, [60, 60], 58, [
      'rgba(255,255,255,.6)',
      [0.5, 'rgba(255,255,255,.25)'],
      'rgba(255,255,255,0)',
    ])
    pen.fillRect(0, 0, 120, 120)
  })
  const lamps = [-52, 62]
  const puffs = [-48, 8]
  const length = 6
  return {
    frames: { lantern, steam },
    bones: [
      { name: 'root' },
      ...lamps.map((x, i) => ({ name: `lamp${i}`, parent: 'root', x, y: 366 - i * 26 })),
      ...puffs.map((x, i) => ({ name: `puff${i}`, parent: 'root', x, y: -110 })),
    ],
    slots: [
      ...puffs.map((_, i) => ({ name: `puff${i}`, bone: `puff${i}`, picture: 'steam', alpha: 0 })),
      ...lamps.map((_, i) => ({ name: `lamp${i}`, bone: `lamp${i}`, picture: 'lantern' })),
    ],
    pictures: { lantern: { frame: 'lantern', y: -95 }, steam: { frame: 'steam' } },
    animations: {
      bsg: {
        length,
        bones: {
          ...Object.fromEntries(
            lamps.map((_, i) => {
              // Neighbouring lanterns start on opposite sides. The keys lie at 0, 1.5, 3, 4.5 and
              // 6 seconds, and the last equals the first, so the swing can repeat without a jerk.
              const far = i % 2 ? -5 : 5
              return [
                `lamp${i}`,
                {
                  turn: [
                    [0, far, 'inOut'],
                    [length / 4, -far, 'inOut'],
                    [length / 2, far, 'inOut'],
                    [(3 * length) / 4, -far, 'inOut'],
                    [length, far],
                  ],
                },
              ]
            }),
          ),
          ...Object.fromEntries(
            puffs.map((_, i) => {
              // The puffs start at 0 and 1.5 seconds and rise for 3, so the later one ends at 4.5,
              // well within the length of 6.
              const from = (i * length) / 4
              return [
                `puff${i}`,
                {
                  move: [
                    [from, 0, 0],
                    [from + 3, i % 2 ? 16 : -16, 190],
                  ],
                  scale: [
                    [from, 0.5, 0.5],
                    [from + 3, 1.7, 1.7],
                  ],
                },
              ]
            }),
          ),
        },
        slots: Object.fromEntries(
          puffs.map((_, i) => {
            // Must be the same start as in the bones above. Alpha is 0 at both ends of the rise,
            // so nobody sees a puff jump back to the counter.
            const from = (i * length) / 4
            return [
              `puff${i}`,
              {
                alpha: [
                  [from, 0],
                  [from + 0.8, 0.85],
                  [from + 3, 0],
                ],
              },
            ]
          }),
        ),
      },
    },
  }
}

/** The kitchen behind the stalls, at full flame. */
export async function kitchen(): Promise<Picture> {
  // The wok is the first result and the rest keep their order. All of them are loaded here because
  // the painter below cannot wait.
  const [pan, ...hanging] = await Promise.all([wok(300), ...['🧄', '🌶️', '🌽', '🧅'].map((one) => figure(one, 128))])
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#160504', [0.3, '#5e1207'], [0.7, '#c8400c'], '#ffab2e'])
    for (let row = -3; row < 13; row++)
      for (let i = 0; i < 20; i++) {
        // Odd rows shift by half a tile, as in a brick wall. The bit test also gives 1 for row -3,
        // where a remainder would give -1 and shift the wrong way.
        const x = i * 68 - (row & 1) * 34
        // Adding 18 keeps the sum positive for the rows above 0: tile 0 in row -3 gives 3 instead
        // of -15. The remainder of 0 to 8 then mixes in at most 8/22, about 0.36, of the orange.
        pen.fillStyle = fade(mix('#2a0804', '#ff7a2a', ((i * 7 + row * 5 + 18) % 9) / 22), 0.45)
        pen.beginPath()
        pen.roundRect(x + 2, row * 42 + 2, 64, 38, 5)
        pen.fill()
      }
    glow(pen, [640, 90], 520, '#ff8a2a', 0.6)
    rays(pen, [640, 100], 900, '#ffd27a', { count: 28, strength: 0.22 })
    for (const x of SIDES) {
      glow(pen, [x, 470], 260, '#ff9a2e', 0.9)
      pen.fillStyle = down(pen, 92, 104, theme.metal.shine)
      pen.fillRect(x - 110, 92, 220, 11)
      for (const [i, thing] of hanging.entries()) {
        // Four things hang at -78, -26, 26 and 78 from the middle, every second one 22 lower.
        const at: Point = [x - 78 + i * 52, 104 + (i % 2) * 22]
        apart(pen, { strokeStyle: '#f2c46a', lineWidth: 2.5 }, () => {
          pen.beginPath()
          pen.moveTo(at[0], 98)
          pen.lineTo(at[0], at[1] + 12)
          pen.stroke()
        })
        // Drawn after its string, whose last 8 pixels it covers, so the thing seems to hang from
        // it.
        pen.drawImage(thing, at[0] - 27, at[1] + 4, 54, 54)
      }
      board(pen, x - 112, 570, 224, 110, 10)
      // The wok reaches down to 592 and the board begins at 570, so it has to follow the board to
      // stand in front of it.
      pen.drawImage(pan, x - 92, 408, 184, 184)
    }
    fireflies(pen, [0, 60], WIDTH, 560, 70, '#ff9a3a', 9)
    vignette(pen, WIDTH, HEIGHT, '#120202', 0.6)
  })
}
