import { apart, around, down, fill, oval, type Picture, type Point, paint } from '../recipes/canvas'
import { figure, group } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import { relief } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { corgi } from './corgi'

/** White enamel with a red line, as on old street signs. */
const ENAMEL: Material = {
  fill: ['#ffffff', [0.45, '#fff6e0'], [0.55, '#ffdc9a'], '#fff8ea'],
  rim: '#d81e26',
  edge: '#3a0410',
}

/** A town of fog, tea and tall red buses, and the corgi who drives the last one home. */
export const theme: Theme = {
  name: 'Conductor Corgi',
  deep: '#0a1030',
  main: '#234a8c',
  bright: '#ffdf8a',
  accent: '#d81e26',
  metal: BRASS,
  face: 'paytone',
  letters: ENAMEL,
}

/** The great clock at midnight; `at` moves its hands by a whole hour. */
export function clock(size = 150, at = 0): Picture {
  const drawn = paint(150, 150, (pen) => {
    const disc = (radius: number, colour: typeof pen.fillStyle) => oval(pen, colour, [75, 75], radius)
    apart(pen, { shadowColor: 'rgba(0,0,20,.6)', shadowBlur: 8, shadowOffsetY: 3 }, () =>
      disc(70, down(pen, 5, 145, BRASS.shine)),
    )
    disc(60, '#14224e')
    disc(56, around(pen, [66, 62], 74, ['#ffffff', [0.6, '#fff3cc'], '#f0c064']))
    for (let hour = 0; hour < 12; hour++)
      apart(pen, { fillStyle: '#14224e' }, () => {
        pen.translate(75, 75)
        pen.rotate((hour * Math.PI) / 6)
        pen.fillRect(hour % 3 ? -2 : -4, -52, hour % 3 ? 4 : 8, hour % 3 ? 9 : 15)
      })
    for (const [turn, length, width] of [
      [2 * Math.PI * at + 0.12, 42, 7],
      [(Math.PI / 6) * at - 0.12, 28, 9],
    ] as const)
      apart(pen, { fillStyle: '#14224e' }, () => {
        pen.translate(75, 75)
        pen.rotate(turn)
        pen.beginPath()
        pen.moveTo(-width / 2, 8)
        pen.lineTo(-width / 2, -length * 0.6)
        pen.lineTo(0, -length)
        pen.lineTo(width / 2, -length * 0.6)
        pen.lineTo(width / 2, 8)
        pen.fill()
      })
    disc(7, '#d81e26')
  })
  return paint(size, size, (pen) => pen.drawImage(relief(drawn, { depth: 4, strength: 0.3 }), 0, 0, size, size))
}

/** A red box to speak from, 100 wide and 190 high. */
export function phoneBox(width = 100, lit = 1): Picture {
  const drawn = paint(100, 190, (pen) => {
    const red = (y: number, high: number) => down(pen, y, y + high, ['#ff7a62', [0.3, '#d81e26'], '#8a0a16'])
    const slab = (x: number, y: number, wide: number, high: number, radius = 3) =>
      fill(pen, red(y, high), () => pen.roundRect(x, y, wide, high, radius))
    apart(pen, { shadowColor: 'rgba(0,0,20,.6)', shadowBlur: 6, shadowOffsetY: 3 }, () => slab(12, 18, 76, 166))
    slab(8, 4, 84, 20, 12)
    slab(4, 176, 92, 12)
    pen.fillStyle = '#fff6e0'
    pen.fillRect(22, 24, 56, 13)
    pen.fillStyle = '#14224e'
    for (let i = 0; i < 5; i++) pen.fillRect(27 + i * 10, 28, 6, 5)
    for (let row = 0; row < 6; row++)
      for (let column = 0; column < 3; column++) {
        const [x, y]: Point = [23 + column * 19, 46 + row * 21]
        pen.fillStyle = down(pen, y, y + 17, lit ? ['#fff8d8', '#ffc862'] : ['#d8f0ff', '#7ab0d8'])
        pen.fillRect(x, y, 16, 17)
      }
  })
  return paint(width, width * 1.9, (pen) =>
    pen.drawImage(relief(drawn, { depth: 3, strength: 0.3 }), 0, 0, width, width * 1.9),
  )
}

/** A high picture in the middle of a square. */
export const inSquare = (picture: Picture): Picture =>
  paint(picture.height, picture.height, (pen) => pen.drawImage(picture, (picture.height - picture.width) / 2, 0))

/** By symbol id. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => corgi(150), colour: '#ffd24a', word: 'Wild', size: 0.88 },
  { figure: () => clock(142), colour: '#8fd0ff', word: 'Bonus', size: 0.9 },
  { figure: () => figure('👑', 134), colour: '#7a2fd0', shape: 'shield', size: 0.92 },
  { figure: () => inSquare(phoneBox(72)), colour: '#2f8ae0', shape: 'shield', size: 0.9 },
  { figure: () => figure('💂', 134), colour: '#1f9a5a', shape: 'shield', size: 0.92 },
  { figure: () => figure('🫖', 134), colour: '#12a0a0', shape: 'shield', size: 0.88 },
  {
    figure: () =>
      group(
        [
          ['☂️', 78, 70, 122, 8],
          ['🎩', 48, 106, 72, -10],
        ],
        134,
      ),
    colour: '#f0a020',
    shape: 'shield',
    size: 0.92,
  },
  { letter: 'A', colour: '#ff5a6e', material: RUBY },
  { letter: 'K', colour: '#ffc94a', material: GOLD },
  { letter: 'Q', colour: '#c78bff', material: VIOLET },
  { letter: 'J', colour: '#6fd0ff', material: ICE },
  { letter: '10', colour: '#7be07a', material: EMERALD },
]
