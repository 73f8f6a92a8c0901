import { apart, down, fade, glow, type Pen, type Picture, paint } from '../recipes/canvas'
import { GOLD } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { notices } from '../recipes/notices'
import type { Format } from './hills'
import { knitted } from './knit'
import { purl } from './sheep'
import { heart, mittens, socks, theme } from './theme'

/** A row of hearts, stars or waves, one figure after the other. */
function row(pen: Pen, width: number, y: number, ground: string, colour: string, sign: number): void {
  pen.fillStyle = ground
  pen.fillRect(0, y, width, 48)
  pen.fillStyle = colour
  for (let x = 24; x < width; x += 48) {
    pen.beginPath()
    if (sign === 0) {
      pen.moveTo(x, y + 40)
      pen.bezierCurveTo(x - 32, y + 16, x - 12, y, x, y + 14)
      pen.bezierCurveTo(x + 12, y, x + 32, y + 16, x, y + 40)
    } else if (sign === 1) {
      pen.moveTo(x, y + 6)
      pen.lineTo(x + 18, y + 24)
      pen.lineTo(x, y + 42)
      pen.lineTo(x - 18, y + 24)
    } else {
      pen.moveTo(x - 24, y + 34)
      pen.lineTo(x, y + 8)
      pen.lineTo(x + 24, y + 34)
      pen.lineTo(x + 24, y + 48)
      pen.lineTo(x, y + 22)
      pen.lineTo(x - 24, y + 48)
    }
    pen.fill()
  }
}

/** The blanket that comes down over the reels; pompons hang from it. */
export const blanket = (): Picture => {
  const [width, height] = [896, 476]
  const flat = paint(width, height, (pen) => {
    pen.fillStyle = down(pen, 0, height, ['#8a1f5c', [0.5, '#b82a66'], '#7a1a54'])
    pen.fillRect(0, 0, width, height)
    row(pen, width, 12, '#fff1e6', '#e0305c', 0)
    row(pen, width, 60, '#2a8a9c', '#fff1e6', 1)
    row(pen, width, height - 108, '#2a8a9c', '#fff1e6', 1)
    row(pen, width, height - 60, '#fff1e6', '#e0305c', 0)
  })
  const wool = knitted(flat, { stitch: 10, depth: 0.8, smooth: false })
  return paint(width, height, (pen) => {
    pen.drawImage(wool, 0, 0)
    for (const side of [0, 1]) {
      pen.fillStyle = pen.createLinearGradient(side ? width : 0, 0, side ? width - 160 : 160, 0)
      ;(pen.fillStyle as CanvasGradient).addColorStop(0, 'rgba(50,0,50,.55)')
      ;(pen.fillStyle as CanvasGradient).addColorStop(1, 'rgba(50,0,50,0)')
      pen.fillRect(0, 0, width, height)
    }
    glow(pen, [width / 2, height / 2], 330, '#ff9ab8', 0.35)
  })
}

/** Wool covers the whole world for a moment. It is so even that three quarters of its size are enough. */
export const wool = ({ width, height }: Format): Picture => {
  const flat = paint(width * 0.75, height * 0.75, (pen) => {
    pen.scale(0.75, 0.75)
    pen.fillStyle = down(pen, 0, height, ['#ffb0c8', [0.5, '#e05a8c'], '#8a2a7c'])
    pen.fillRect(0, 0, width, height)
    for (let y = 14, sign = 0; y < height; y += 156, sign++)
      row(pen, width, y, fade('#ffffff', 0.16), fade('#fff1e6', 0.5), sign % 3)
  })
  return knitted(flat, { stitch: 20, depth: 0.4 })
}

const SIZE = [820, 420] as const
const { words, button } = notices(theme)

/** What is written on the blanket. Numbers stand in the middle. */
export const news = {
  fs_trigger_words: words(
    SIZE,
    [
      ['Come in, it is warm!', 116, 66],
      ['7', 250, 150, GOLD],
      ['free games', 332, 62],
    ],
    [{ draw: () => purl(180), x: [40, 624], y: 150, width: 156 }],
  ),
  fs_retriggerwords: words(
    SIZE,
    [
      ['One more row!', 122, 72],
      ['+7', 264, 150, GOLD],
      ['free games', 340, 62],
    ],
    [{ draw: () => heart(140), x: [90, 590], y: 160 }],
  ),
  fs_retrigger_max_words: words(
    SIZE,
    [
      ['Out of wool!', 122, 76],
      ['No more than', 300, 46, 'plain'],
      ['70 free games', 352, 54, 'plain'],
    ],
    [{ draw: () => purl(130, 'winks'), x: 345, y: 132 }],
  ),
  fs_checkwords: words(SIZE, [
    ['Purl has knitted you', 112, 62],
    ['coins', 344, 62],
  ]),
  fs_no_win_words: words(
    SIZE,
    [
      ['It came undone', 112, 66],
      ['No coins this time.', 344, 46, 'plain'],
    ],
    [
      { draw: () => mittens(110), x: 110, y: 156 },
      { draw: () => socks(110), x: 600, y: 156 },
    ],
  ),
  ...button(['fs_featurestartbtn_00', 'fs_featurestartbtn_01'], [330, 100], 'Pull the thread!', {
    colour: '#ff4d7e',
    size: 38,
  }),
}

// Purl's book of patterns

const [WIDE, HIGH] = [184, 226]

const leaf = (pen: Pen, inset = 0): void => {
  pen.beginPath()
  pen.roundRect(7 + inset, 20 + inset, WIDE - 14 - 2 * inset, HIGH - 28 - 2 * inset, 10)
}
/** Rings hold the leaves together. */
function rings(pen: Pen): void {
  for (let x = 26; x < WIDE - 10; x += 22)
    apart(pen, { strokeStyle: '#5a2a4a', lineWidth: 5 }, () => {
      for (const [thick, colour] of [
        [5.5, '#4a1a3c'],
        [3, '#fff0d0'],
      ] as const) {
        pen.lineWidth = thick
        pen.strokeStyle = colour
        pen.beginPath()
        pen.arc(x, 20, 8, Math.PI * 0.75, Math.PI * 2.4)
        pen.stroke()
      }
    })
}
const book = (draw: (pen: Pen) => void): Picture => paint(WIDE, HIGH, draw)
const shadow = { shadowColor: 'rgba(30,0,40,.6)', shadowBlur: 8, shadowOffsetY: 4 }

/** A leaf of squared paper. */
export const openLeaf = (): Picture =>
  book((pen) => {
    apart(pen, { ...shadow, fillStyle: '#a8285a' }, () => {
      leaf(pen, -3)
      pen.fill()
    })
    pen.save()
    leaf(pen, 3)
    pen.clip()
    pen.fillStyle = down(pen, 20, HIGH, ['#fffdf4', '#ffe9d0'])
    pen.fillRect(0, 0, WIDE, HIGH)
    pen.strokeStyle = 'rgba(80,150,190,.3)'
    for (let at = 0; at < HIGH; at += 9) {
      pen.beginPath()
      pen.moveTo(at, 0)
      pen.lineTo(at, HIGH)
      pen.moveTo(0, at)
      pen.lineTo(WIDE, at)
      pen.stroke()
    }
    pen.restore()
    rings(pen)
  })

/** The cover, with a sheep for a seal. */
export const cover = (): Picture => {
  const cloth = paint(WIDE, HIGH, (pen) => {
    leaf(pen, -3)
    pen.fillStyle = down(pen, 20, HIGH, ['#ff7a9c', '#c8245c'])
    pen.fill()
  })
  const face = relief(purl(104), { depth: 2, strength: 0.2 })
  return book((pen) => {
    apart(pen, shadow, () => pen.drawImage(knitted(cloth, { stitch: 7, depth: 0.7 }), 0, 0))
    apart(pen, { strokeStyle: '#fff3e0', lineWidth: 3 }, () => {
      pen.setLineDash([9, 7])
      leaf(pen, 7)
      pen.stroke()
    })
    pen.drawImage(face, 40, 84)
    rings(pen)
  })
}
