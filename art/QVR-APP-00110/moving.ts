import {
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  glow,
  type Pen,
  type Picture,
  paint,
  sparkle,
} from '../recipes/canvas'
import { halo } from '../recipes/light'
import { type Frames, held } from '../recipes/sheet'
import { symbolStill } from '../recipes/symbol'
import { knitted } from './knit'
import { soft, symbols, theme } from './theme'

export type Draw = (prefix: string, count: number) => Frames | Promise<Frames>
const [WIDE, HIGH] = [172, 152]
const out = (part: number) => 1 - (1 - Math.min(1, Math.max(0, part))) ** 3
export const between = (at: number, from: number, to: number) => Math.min(1, Math.max(0, (at - from) / (to - from)))

// Around and in the cells

/** Stitches run around a winning cell. */
export const seam: Draw = (prefix, count) =>
  held(prefix, count, 3, 1, (at) =>
    paint(WIDE + 6, HIGH + 6, (pen) => {
      const line = (width: number, colour: string, dash: readonly number[]) =>
        apart(pen, { strokeStyle: colour, lineWidth: width }, () => {
          pen.setLineDash([...dash])
          pen.lineDashOffset = -at * 4 * 27
          pen.beginPath()
          pen.roundRect(7, 7, WIDE - 8, HIGH - 8, 14)
          pen.stroke()
        })
      line(11, 'rgba(70,0,60,.75)', [])
      line(7, '#ff4d7e', [])
      line(5, '#ffffff', [15, 12])
    }),
  )

/** The heart beats faster while the third one is awaited. */
export const beating: Draw = async (prefix, count) => {
  const still = await symbolStill(symbols[1]!, { theme })
  return held(prefix, count, 3, 0.7, (at) =>
    paint(WIDE + 20, HIGH + 20, (pen) => {
      const beat = Math.max(0, Math.sin(2 * Math.PI * (2 * at + 2 * at * at))) ** 2
      const grown = 1.04 + 0.13 * beat
      const lit = halo(still, 7, '#ff9ab8', 0.5 + 0.5 * beat)
      glow(pen, [WIDE / 2 + 10, HIGH / 2 + 10], 92, '#ff6a94', 0.35 + 0.5 * beat)
      pen.translate(WIDE / 2 + 10, HIGH / 2 + 10)
      pen.scale(grown, grown)
      pen.drawImage(lit, -WIDE / 2, -HIGH / 2)
    }),
  )
}

/** A clean piece of knitting that fills a cell up to its round corners. */
const patch = (): Picture => {
  const flat = paint(WIDE, HIGH, (pen) => {
    pen.fillStyle = around(pen, [WIDE / 2, HIGH * 0.4], 110, ['#ffa8c8', '#d04a8a', '#8a2470'])
    pen.beginPath()
    pen.roundRect(10, 8, WIDE - 20, HIGH - 16, 46)
    pen.fill()
  })
  return knitted(flat, { stitch: 9, depth: 0.7, smooth: false })
}

/** The old piece is unravelled: its thread whirls, and clean wool covers the cell. */
export const unravelling: Draw = (prefix, count) => {
  const clean = patch()
  return held(prefix, count, 1, 0.75, (at) =>
    paint(WIDE, HIGH, (pen) => {
      const grown = out(between(at, 0.3, 1))
      apart(pen, { globalAlpha: grown }, () => {
        pen.translate(WIDE / 2, HIGH / 2)
        pen.scale(grown, grown)
        pen.drawImage(clean, -WIDE / 2, -HIGH / 2)
      })
      for (const [i, colour] of ['#ff4d7e', '#ffd24a', '#35d0c0'].entries())
        for (const [width, shade] of [
          [8, 'rgba(70,0,70,.6)'],
          [5, colour],
        ] as const)
          apart(pen, { strokeStyle: shade, lineWidth: width, globalAlpha: 1 - between(at, 0.8, 1) }, () => {
            pen.beginPath()
            const length = 40 + 60 * at
            for (let k = 0; k < length; k++) {
              const turn = k * 0.16 + at * 9 + i * 2.1
              const reach = (12 + k * 0.62) * (1.15 - 0.5 * at)
              pen.lineTo(WIDE / 2 + Math.cos(turn) * reach * 1.1, HIGH / 2 + Math.sin(turn) * reach * 0.9)
            }
            pen.stroke()
          })
    }),
  )
}

/** The new piece grows row by row, and the wool around it goes. */
export const knitting =
  (symbol: number): Draw =>
  async (prefix, count) => {
    const [still, clean] = [await symbolStill(symbols[symbol]!, { theme }), patch()]
    return held(prefix, count, 2, 0.8, (at) =>
      paint(WIDE + 20, HIGH + 20, (pen) => {
        pen.translate(10, 10)
        const [grown, gone] = [between(at, 0, 0.5), between(at, 0.55, 0.85)]
        const edge = HIGH * (1 - grown)
        apart(pen, { globalAlpha: 1 - gone }, () => pen.drawImage(clean, 0, 0))
        if (gone > 0) glow(pen, [WIDE / 2, HIGH / 2], 96, '#ffe0a0', Math.sin(Math.PI * between(at, 0.5, 1)))
        apart(pen, {}, () => {
          if (grown < 1) {
            pen.beginPath()
            pen.rect(0, edge, WIDE, HIGH)
            pen.clip()
          }
          const leap = 1 + 0.14 * Math.sin(Math.PI * gone)
          pen.translate(WIDE / 2, HIGH / 2)
          pen.scale(leap, leap)
          pen.drawImage(still, -WIDE / 2, -HIGH / 2)
        })
        if (grown < 1)
          for (const side of [-1, 1])
            apart(pen, { strokeStyle: '#ffe6ba', lineWidth: 6, shadowColor: 'rgba(60,0,50,.6)', shadowBlur: 4 }, () => {
              const x = WIDE / 2 + side * 30 + 14 * Math.sin(at * 70)
              pen.beginPath()
              pen.moveTo(x - side * 40, edge + 4)
              pen.lineTo(x + side * 44, edge - 14)
              pen.stroke()
            })
      }),
    )
  }

// The evening

/** A knitted lantern is lit. Its cord ends at the upper edge. */
export const lantern: Draw = (prefix, count) => {
  const draw = (lit: number) => {
    const flat = paint(96, 128, (pen) => {
      pen.fillStyle = around(pen, [48, 74], 50, [
        lit > 0.5 ? '#fffbd0' : '#ffb0a0',
        [0.5, lit > 0.5 ? '#ffc24a' : '#d8507a'],
        lit > 0.5 ? '#ff6a5a' : '#8a2a6a',
      ])
      pen.beginPath()
      pen.ellipse(48, 74, 38, 32, 0, 0, 7)
      pen.fill()
    })
    const wool = soft(flat, 6)
    return paint(96, 128, (pen) => {
      apart(pen, { strokeStyle: '#fff1e6', lineWidth: 4 }, () => {
        pen.beginPath()
        pen.moveTo(48, 0)
        pen.lineTo(48, 40)
        pen.moveTo(48, 106)
        pen.lineTo(48, 124)
        pen.stroke()
      })
      pen.drawImage(wool, 0, 0)
      for (const y of [40, 104])
        fill(pen, down(pen, y - 5, y + 6, ['#fff0d0', '#b87a42']), () => pen.roundRect(30, y - 5, 36, 10, 4))
      glow(pen, [48, 74], 48, '#ffd98a', 0.6 * lit)
    })
  }
  const [dark, light] = [draw(0), draw(1)]
  return held(prefix, count, 3, 1, (at) => {
    // It flickers before it burns.
    const lit = at < 0.2 ? 0 : at < 0.3 ? 0.7 : at < 0.45 ? 0.2 : 1
    return paint(96, 128, (pen) => {
      pen.drawImage(dark, 0, 0)
      apart(pen, { globalAlpha: at > 0.9 ? 1 : lit }, () => pen.drawImage(light, 0, 0))
    })
  })
}
export const lanternLight: Draw = (prefix, count) =>
  held(prefix, count, 3, 0.5, (at) =>
    paint(260, 260, (pen) => glow(pen, [130, 130], 60 + 70 * out(between(at, 0.3, 1)), '#ffb04a', out(at * 1.2) * 0.8)),
  )

/** A light that flares up and dies away. */
export const flare =
  (colour: string): Draw =>
  (prefix, count) =>
    held(prefix, count, 2, 0.8, (at) =>
      paint(90, 90, (pen) => {
        const life = Math.sin(Math.PI * at) ** 2
        glow(pen, [45, 45], 44 * life + 1, colour, 0.9 * life)
        sparkle(pen, [45, 45], 36 * life, colour, at * 1.6)
      }),
    )

// A large win

/** The colours of Purl's wool. */
export const WOOLS = ['#ff4d7e', '#ffb52e', '#35c08a', '#3aa8ff', '#a86aff']

/** Wool that bursts out of a cloud; it is shown four times as large. */
export const burst: Draw = (prefix, count) =>
  held(prefix, count, 1, 1, (at) =>
    paint(200, 150, (pen) => {
      const random = chance(12)
      pen.translate(100, 75)
      for (let i = 0; i < 26; i++) {
        const [turn, speed, colour] = [random() * 7, 0.55 + 0.45 * random(), ['#ff9ab8', '#ffe27a', '#8ae0ff'][i % 3]!]
        const far = 96 * out(at * 1.2) * speed
        apart(pen, { strokeStyle: fade(colour, 1 - at), lineWidth: 3.4 * (1 - at) + 0.6 }, () => {
          pen.beginPath()
          for (let k = 0; k < 7; k++) {
            const reach = Math.max(0, far - k * 4)
            const sway = 2.4 * Math.sin(k * 1.6 + at * 14)
            pen.lineTo(
              Math.cos(turn) * reach - Math.sin(turn) * sway,
              0.72 * (Math.sin(turn) * reach + Math.cos(turn) * sway),
            )
          }
          pen.stroke()
        })
      }
    }),
  )
export const glint =
  (turn: number): Draw =>
  (prefix, count) =>
    held(prefix, count, 1, 1, (at) =>
      paint(110, 110, (pen) => sparkle(pen, [55, 55], 50 * Math.sin(Math.PI * at), '#fff3c0', turn + at)),
    )

/** A wreath of wool around a night in which letters of all colours shine. It is shown four times as large. */
export const cloud = (): Picture =>
  paint(280, 180, (pen: Pen) => {
    pen.save()
    pen.translate(140, 90)
    pen.scale(1, 0.6)
    const night = (alpha: number) => `rgba(44,8,82,${alpha})`
    pen.fillStyle = around(pen, [0, 0], 122, [night(0.97), [0.78, night(0.95)], night(0)])
    pen.fillRect(-140, -150, 280, 300)
    for (const [i, colour] of [...WOOLS, ...WOOLS, ...WOOLS].entries()) {
      pen.save()
      pen.rotate((i / 15) * 2 * Math.PI)
      fill(pen, around(pen, [0, 0], 108, [fade(colour, 0.85), [0.5, fade(colour, 0.45)], fade(colour, 0)]), () => {
        pen.moveTo(0, 0)
        pen.lineTo(118, -13)
        pen.lineTo(118, 13)
      })
      pen.restore()
    }
    pen.restore()
    const puffs = 26
    for (let i = 0; i < puffs; i++) {
      const turn = (i / puffs) * 2 * Math.PI
      const [x, y] = [140 + 114 * Math.cos(turn), 90 + 66 * Math.sin(turn)]
      const radius = 21 + 4 * Math.sin(i * 2.4)
      pen.fillStyle = around(pen, [x, y], radius, [
        'rgba(255,240,252,.95)',
        [0.5, 'rgba(255,206,238,.85)'],
        'rgba(220,120,220,0)',
      ])
      pen.fillRect(x - radius, y - radius, 2 * radius, 2 * radius)
    }
  })
