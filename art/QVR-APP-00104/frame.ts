import { apart, down, fill, type Picture, paint } from '../recipes/canvas'
import { reelFrame, reelGround } from '../recipes/frame'
import { paragraph, write } from '../recipes/lettering'
import { logo as named } from '../recipes/logo'
import { border, box } from '../recipes/panel'
import type { Theme } from '../recipes/theme'
import { theme } from './theme'

/** The reels in the night. */
const night: Theme = { ...theme, deep: '#1c0614', main: '#7a1c3c', bright: '#ff9a3a' }
export const reels = (): Picture => reelGround(theme)
export const nightReels = (): Picture => reelGround(night)

/** Four claws hold the frame. */
export const frame = (): Picture =>
  reelFrame({ ...theme, bright: '#ffb02e' }, { inlay: '#7a4a24' }, (pen, width, height) => {
    for (const [x, y, turn] of [
      [0, 0, 0],
      [width, 0, 90],
      [width, height, 180],
      [0, height, 270],
    ] as const)
      apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 8, shadowOffsetY: 3 }, () => {
        pen.translate(x, y)
        pen.rotate((turn * Math.PI) / 180)
        for (const [side, length] of [
          [1, 74],
          [0, 74],
        ] as const)
          apart(pen, {}, () => {
            if (!side) pen.transform(0, 1, 1, 0, 0, 0)
            fill(pen, down(pen, -40, -4, ['#fffdf0', [0.5, '#f0dfb4'], '#a5855a']), () => {
              pen.moveTo(-30, -34)
              pen.quadraticCurveTo(length * 0.5, -44, length, -12)
              pen.quadraticCurveTo(length * 0.4, -20, -12, -8)
              pen.closePath()
            })
          })
      })
  })

/** The slab on which Rex stamps; when it is lit, fire shines through its cracks. */
export const emblem = (lit = false): Picture =>
  paint(280, 62, (pen) => {
    const shape = () => {
      pen.moveTo(18, 8)
      pen.lineTo(262, 6)
      pen.lineTo(274, 30)
      pen.lineTo(252, 54)
      pen.lineTo(26, 55)
      pen.lineTo(6, 32)
      pen.closePath()
    }
    apart(pen, { shadowColor: lit ? '#ff7a1a' : 'rgba(0,0,0,.7)', shadowBlur: lit ? 14 : 6 }, () =>
      fill(pen, down(pen, 6, 55, lit ? ['#c88a6a', '#5a2420'] : ['#a8988c', [0.5, '#6a5a58'], '#33262e']), shape),
    )
    const crack = (width: number, colour: string) =>
      apart(pen, { strokeStyle: colour, lineWidth: width }, () => {
        for (const way of [
          [
            [24, 20],
            [52, 32],
            [70, 22],
            [98, 40],
            [128, 28],
          ],
          [
            [128, 28],
            [150, 44],
            [176, 26],
            [210, 38],
            [256, 20],
          ],
          [
            [98, 40],
            [108, 53],
          ],
          [
            [176, 26],
            [182, 10],
          ],
        ]) {
          pen.beginPath()
          for (const [x, y] of way) pen.lineTo(x!, y!)
          pen.stroke()
        }
      })
    crack(lit ? 7 : 5, lit ? '#ff5a10' : '#1c1016')
    crack(lit ? 3 : 1.5, lit ? '#fff0a0' : '#7a6a64')
    border(pen, shape, { top: 6, bottom: 55, width: 5, metal: theme.metal })
  })

export const logo = (): Picture => named(theme.name, theme, { width: 520, height: 122, size: 88, bow: 10 })

/** How many lines there are. */
export const sign = (): Picture =>
  paint(124, 150, (pen) => {
    box(pen, 6, 4, 112, 134, { theme, colour: '#7a4a24', edge: 7 })
    write(pen, '25', 62, 84, { size: 62, face: theme.face, material: theme.letters, weight: 0.8 })
    paragraph(pen, 'LINES', 62, 118, { size: 25, colour: '#fff6dc' })
  })
export const lowSign = (): Picture =>
  paint(220, 52, (pen) => {
    box(pen, 5, 3, 210, 42, { theme, colour: '#7a4a24', edge: 5 })
    paragraph(pen, '25 LINES', 110, 34, { size: 27, colour: '#ffd800' })
  })
