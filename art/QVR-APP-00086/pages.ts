import { rays } from '../recipes/backdrop'
import { apart, around, chance, down, fade, glow, mix, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import type { Material } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { notices } from '../recipes/notices'
import { border } from '../recipes/panel'
import { type Frames, held } from '../recipes/sheet'
import { marshal, sign, star, theme, wanted } from './theme'

/** Plain words among golden ones. */
const CREAM: Material = { fill: ['#ffffff', '#ffeec8'], rim: '#6b2c12', edge: '#2a0a08' }

/** The marshal beside the name. */
export async function logo(): Promise<Picture> {
  const hero = await marshal(256)
  const name = relief(
    paint(440, 116, (pen) => {
      sign(pen, 'Marshal', 220, 42, 42)
      sign(pen, 'Mustang', 220, 94, 64)
    }),
    { depth: 3, strength: 0.3 },
  )
  return paint(450, 116, (pen) => {
    glow(pen, [62, 58], 70, theme.bright, 0.6)
    apart(pen, { shadowColor: 'rgba(30,5,20,.65)', shadowBlur: 7, shadowOffsetY: 3 }, () =>
      pen.drawImage(hero, 0, 3, 112, 112),
    )
    pen.drawImage(name, 50, 0)
  })
}

function wood(pen: Pen, width: number, height: number, high: number, seed: number): void {
  const random = chance(seed)
  for (let y = 0; y < height; y += high) {
    const tone = mix('#8a4a22', '#5c2a14', random())
    pen.fillStyle = down(pen, y, y + high, [mix(tone, '#ffcf8a', 0.22), [0.12, tone], mix(tone, '#1c0608', 0.3)])
    pen.fillRect(0, y, width, high)
    for (let i = 0; i < 7; i++) {
      const [x, at] = [random() * width, y + 6 + random() * (high - 12)]
      apart(pen, { strokeStyle: 'rgba(40,10,5,.3)', lineWidth: 1.6 }, () => {
        pen.beginPath()
        pen.moveTo(x, at)
        pen.quadraticCurveTo(x + 60, at - 5, x + 60 + random() * 160, at)
        pen.stroke()
      })
    }
    pen.fillStyle = 'rgba(20,4,6,.75)'
    pen.fillRect(0, y, width, 3)
  }
}

const [WIDE, HIGH] = [1120, 440]

/** The board at the marshal's office. */
export function board(): Picture {
  const badge = star(120)
  return paint(WIDE, HIGH, (pen) => {
    const edge = () => pen.roundRect(14, 14, WIDE - 28, HIGH - 28, 26)
    pen.save()
    pen.beginPath()
    edge()
    pen.clip()
    wood(pen, WIDE, HIGH, 55, 4)
    rays(pen, [WIDE / 2, 190], 720, theme.bright, { count: 26, strength: 0.16 })
    pen.fillStyle = around(pen, [WIDE / 2, 190], 640, [fade('#ffb45a', 0.3), fade('#1c0608', 0.65)])
    pen.fillRect(0, 0, WIDE, HIGH)
    pen.restore()
    border(pen, edge, { top: 14, bottom: HIGH - 14, width: 13, metal: theme.metal })
    for (const x of [4, WIDE - 124]) for (const y of [4, HIGH - 124]) pen.drawImage(badge, x, y)
  })
}

/** A poster that hangs a little askew. */
const poster = (turn: number) => async () => {
  const bandit = await wanted(150, 176)
  return paint(190, 216, (pen) =>
    apart(pen, { shadowColor: 'rgba(10,0,0,.7)', shadowBlur: 12, shadowOffsetY: 5 }, () => {
      pen.translate(95, 108)
      pen.rotate(turn)
      pen.drawImage(bandit, -75, -88)
    }),
  )
}

const { words, button } = notices(theme, CREAM)

/** What is written on the board. */
export const news = {
  /** What three posters have opened, over the place of the button. */
  trigger_info: words(
    [WIDE, HIGH],
    [
      ['The bandits are in town!', 76, 36, 'plain'],
      ['10 Free Games', 172, 68],
      ['Pin your star to the reels.', 238, 32, 'plain'],
      ['It stays WILD in every game.', 282, 32, 'plain'],
    ],
    [
      { draw: poster(-0.12), x: 110, y: 110 },
      { draw: poster(0.12), x: WIDE - 300, y: 110 },
    ],
  ),
  check_words: words(
    [WIDE, HIGH],
    [
      ['Reward', 112, 70],
      ['Peace has come back to town.', 392, 34, 'plain'],
    ],
  ),
  nothing_won: words(
    [WIDE, HIGH],
    [
      ['They got away!', 220, 84],
      ['Better luck next time, marshal.', 296, 38, 'plain'],
    ],
  ),
  ...button(['ts_button_up', 'ts_button_down'], [270, 92], 'START', { look: 'plain' }),
}

export const choose = () => paint(760, 104, (pen) => sign(pen, 'Pin your star!', 380, 76, 66, 700))

/** Covers the screen when it is as large. */
export const dark = () =>
  paint(16, 9, (pen) => {
    pen.fillStyle = '#000'
    pen.fillRect(0, 0, 16, 9)
  })

const CELL = [172, 126] as const

/** Around a cell where the star may be pinned. */
export const cellFrame = () =>
  paint(...CELL, (pen) => {
    const path = () => pen.roundRect(7, 7, CELL[0] - 14, CELL[1] - 14, 14)
    apart(pen, { shadowColor: '#ffd24a', shadowBlur: 10, strokeStyle: '#ffc93a', lineWidth: 5 }, () => {
      pen.beginPath()
      path()
      pen.stroke()
    })
    border(pen, path, { top: 7, bottom: CELL[1] - 7, width: 6, metal: theme.metal })
  })

/** The piece of wood to which it is pinned; the reel turns behind it. */
export const cellBoard = () =>
  paint(...CELL, (pen) => {
    const [width, height] = CELL
    wood(pen, width, height, 42, 9)
    pen.fillStyle = around(pen, [width / 2, height / 2], 110, [fade('#ffd24a', 0.75), fade('#d9421c', 0.25)])
    pen.fillRect(0, 0, width, height)
    border(pen, () => pen.roundRect(4, 4, width - 8, height - 8, 8), {
      top: 4,
      bottom: height - 4,
      width: 6,
      metal: theme.metal,
    })
  })

/** Dust whirls up over a cell, and lies down when the symbol is another one. */
export function dust(prefix: string, count: number): Frames {
  const random = chance(8)
  const puffs = Array.from({ length: 26 }, () => ({
    turn: random() * 7,
    far: 0.25 + random() * 0.75,
    size: 26 + random() * 24,
    tone: mix('#fff0c8', '#d99a56', random()),
  }))
  return held(prefix, count, 2, 0.6, (at) =>
    paint(220, 176, (pen) => {
      const thick = at < 0.3 ? at / 0.3 : Math.max(0, 1 - Math.max(0, at - 0.38) / 0.5)
      const spread = 0.35 + 0.65 * Math.min(1, at * 2.4)
      for (const { turn, far, size, tone } of puffs) {
        const [x, y] = [
          110 + Math.cos(turn + at * 3) * far * 74 * spread,
          88 + Math.sin(turn + at * 3) * far * 50 * spread,
        ]
        const radius = size * (0.7 + at * 0.5)
        pen.fillStyle = around(pen, [x, y], radius, [
          fade(tone, 0.9 * thick),
          [0.6, fade(tone, 0.6 * thick)],
          fade(tone, 0),
        ])
        pen.fillRect(x - radius, y - radius, 2 * radius, 2 * radius)
      }
      for (let i = 0; i < 6; i++)
        sparkle(
          pen,
          [110 + Math.cos(i * 2.4) * 78 * spread, 88 + Math.sin(i * 2.4) * 56 * spread],
          16 * Math.max(0, Math.sin(Math.PI * Math.min(1, Math.max(0, at * 1.6 - 0.4 - i * 0.06)))),
          theme.bright,
        )
    }),
  )
}
