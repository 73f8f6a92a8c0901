import { apart, down, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { GOLD, ICE, type Material, RUBY, VIOLET, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { captain } from './captain'
import { chest, coin } from './chest'

/** An octopus is captain of a pirate ship. What sank with others, he fetches. */
export const theme: Theme = {
  name: 'Captain Inky',
  deep: '#04203a',
  main: '#0f7fa6',
  bright: '#ffe08a',
  accent: '#f2542e',
  metal: BRASS,
  face: 'skranji',
  letters: GOLD,
}
/** On the floor of the sea. */
export const abyss: Theme = { ...theme, deep: '#0b0f3f', main: '#2f49b8' }

const CORAL: Material = {
  fill: ['#fff0d8', [0.42, '#ff9a5a'], [0.54, '#e8452a'], '#ffb070'],
  rim: '#fff3dc',
  edge: '#4a1206',
}
const PALM: Material = {
  fill: ['#f4ffc8', [0.42, '#8be04f'], [0.54, '#1f9a3d'], '#b8f06a'],
  rim: '#fbffd8',
  edge: '#03331c',
}

type Piece = readonly [who: string | (() => Promise<Picture>), x: number, y: number, size: number, turn?: number]

/** Figures laid one over the other: each with its middle and its size, of 150, and its turn in degrees. */
async function crew(pieces: readonly Piece[]): Promise<Picture> {
  const drawn = await Promise.all(pieces.map(([who]) => (typeof who === 'string' ? figure(who, 256) : who())))
  return paint(150, 150, (pen) => {
    for (const [i, [, x, y, wide, turn = 0]] of pieces.entries())
      apart(pen, { shadowColor: 'rgba(0,16,40,.55)', shadowBlur: 5 }, () => {
        pen.translate(x, y)
        pen.rotate((turn * Math.PI) / 180)
        pen.drawImage(drawn[i]!, -wide / 2, -wide / 2, wide, wide)
      })
  })
}

const doubloon = async (): Promise<Picture> => paint(128, 128, (pen) => coin(pen, [64, 60], 52))

/** A letter that stands in the sea: a wave breaks at its foot. */
function card(letter: string, material: Material, colour: string, shift: number): SymbolArt {
  const draw = () => {
    const [width, height] = [170, 150]
    const flat = paint(width, height, (pen) => {
      write(pen, letter, width / 2, 118, { size: 122, face: theme.face, material, fit: 136, weight: 0.72 })
      apart(pen, { globalCompositeOperation: 'source-atop' }, () => {
        pen.beginPath()
        for (let x = -10; x <= width + 10; x += 2)
          pen.lineTo(x, 97 + Math.sin(x / 13 + shift) * 6 + Math.sin(x / 7 + shift * 2) * 2)
        pen.strokeStyle = '#ffffff'
        pen.lineWidth = 7
        pen.stroke()
        pen.lineTo(width + 10, height)
        pen.lineTo(-10, height)
        pen.fillStyle = down(pen, 88, 130, ['rgba(80,235,255,.55)', 'rgba(14,150,216,.8)', 'rgba(10,79,170,.85)'])
        pen.fill()
      })
    })
    return relief(flat, { depth: 4, strength: 0.5 })
  }
  return { figure: draw, colour }
}

/** By symbol id: wild, scatter, the captain and his crew, his gear, and the cards. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => chest(), colour: '#ffb52e', word: 'WILD', size: 1.06 },
  { figure: '🧭', colour: '#ff5a3c', word: 'BONUS', size: 1.04 },
  { figure: () => captain(), colour: '#12a8a0', shape: 'round', size: 0.94 },
  {
    figure: () =>
      crew([
        ['🦜', 76, 74, 126],
        [doubloon, 112, 118, 44, 12],
      ]),
    colour: '#f0a01c',
    shape: 'round',
    size: 0.98,
  },
  { figure: '🦈', colour: '#d8402e', shape: 'round' },
  { figure: '🦀', colour: '#2b62d8', shape: 'round', size: 0.97 },
  {
    figure: () =>
      crew([
        ['🛟', 75, 76, 128],
        ['⚓', 75, 76, 104],
      ]),
    colour: '#7a3fc9',
    shape: 'round',
    size: 0.92,
  },
  card('A', RUBY, '#ff6a5a', 0),
  card('K', VIOLET, '#c78bff', 1.4),
  card('Q', CORAL, '#ffae6a', 2.6),
  card('J', PALM, '#9be86a', 3.9),
  card('10', ICE, '#7fd8ff', 5.1),
]
