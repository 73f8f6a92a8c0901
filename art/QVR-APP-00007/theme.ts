import { apart, mix, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import { COPPER, type Theme } from '../recipes/theme'
import { fan } from './plumes'

const MANGO: Material = {
  fill: ['#fff7c2', [0.4, '#ffd02e'], [0.54, '#ff7a12'], [0.78, '#ff9d24'], '#ffe07a'],
  rim: '#fff4cf',
  edge: '#4b0a2a',
}
const HIBISCUS: Material = {
  fill: ['#ffe1f0', [0.42, '#ff62a8'], [0.54, '#d40f68'], '#ff86b8'],
  rim: '#fff0f7',
  edge: '#43032b',
}
const LAGOON: Material = {
  fill: ['#e4fff8', [0.42, '#3fe0d0'], [0.54, '#0a8f9c'], '#7bf2de'],
  rim: '#f0fffb',
  edge: '#03303a',
}
const LIME: Material = {
  fill: ['#f7ffd0', [0.42, '#a8e32e'], [0.54, '#4c9a0c'], '#c9f25e'],
  rim: '#fbffe6',
  edge: '#183303',
}
const ORCHID: Material = {
  fill: ['#f6e4ff', [0.42, '#b872ff'], [0.54, '#6a22c4'], '#cf9aff'],
  rim: '#faf0ff',
  edge: '#240448',
}

/** When the sun goes down over the jungle, its animals put on their feathers and dance. */
export const theme: Theme = {
  name: 'Roarnival',
  deep: '#16061f',
  main: '#0b5a50',
  bright: '#ffcf5c',
  accent: '#f0246f',
  metal: COPPER,
  face: 'luckiest',
  letters: MANGO,
}

interface Player {
  who: string
  /** Its middle, from the upper left, and its size. */
  at: readonly [x: number, y: number, size: number]
  turn?: number
}

/** Dancers in their feathers: the first fan stands behind all of them. */
export async function dancer(
  players: readonly Player[],
  plumes?: {
    at: readonly [x: number, y: number]
    length: number
    count?: number
    spread?: number
    turn?: number
    colours?: readonly string[]
  },
  size = 150,
): Promise<Picture> {
  const drawn = await Promise.all(players.map(({ who }) => figure(who, 256)))
  return paint(size, size, (pen) => {
    pen.scale(size / 150, size / 150)
    if (plumes) fan(pen, plumes.at, plumes.length, plumes)
    for (const [i, { at, turn = 0 }] of players.entries()) {
      const [x, y, wide] = at
      apart(pen, { shadowColor: 'rgba(20,0,30,.5)', shadowBlur: 5 }, () => {
        pen.translate(x, y)
        pen.rotate((turn * Math.PI) / 180)
        pen.drawImage(drawn[i]!, -wide / 2, -wide / 2, wide, wide)
      })
    }
  })
}

export const tiger = (size?: number) =>
  dancer([{ who: '🐯', at: [75, 92, 108] }], { at: [75, 84], length: 82, count: 9, spread: 170 }, size)
export const elephant = (size?: number) =>
  dancer(
    [
      { who: '🐘', at: [78, 92, 112] },
      { who: '🌺', at: [92, 66, 40], turn: 12 },
    ],
    { at: [60, 58], length: 60, count: 5, spread: 110, turn: -6, colours: ['#ffd23a', '#ff2f8e', '#19c7c0'] },
    size,
  )
export const flamingo = (size?: number) =>
  dancer(
    [
      { who: '🦩', at: [70, 82, 128] },
      { who: '🪇', at: [116, 112, 56], turn: 14 },
    ],
    { at: [66, 36], length: 36, count: 3, spread: 60, colours: ['#ffd23a', '#19c7c0'] },
    size,
  )
export const monkey = (size?: number) =>
  dancer(
    [
      { who: '🐵', at: [75, 90, 112] },
      { who: '🕶️', at: [75, 82, 62] },
    ],
    { at: [75, 62], length: 58, count: 5, spread: 110, colours: ['#19c7c0', '#ffd23a', '#ff2f8e'] },
    size,
  )
export const frog = (size?: number) =>
  dancer(
    [
      { who: '🐸', at: [68, 84, 106] },
      { who: '🎺', at: [108, 112, 68], turn: 100 },
    ],
    { at: [68, 46], length: 44, count: 3, spread: 70, colours: ['#ff9a1f', '#a23bff'] },
    size,
  )
const zebra = (size?: number) =>
  dancer(
    [{ who: '🦓', at: [78, 88, 122] }],
    { at: [42, 46], length: 46, count: 3, spread: 70, turn: -8, colours: ['#ff2f8e', '#ffd23a'] },
    size,
  )
const drum = () =>
  dancer([
    { who: '🪘', at: [75, 78, 134] },
    { who: '🌺', at: [38, 108, 48], turn: -14 },
    { who: '🌺', at: [112, 108, 48], turn: 18 },
  ])

/** A card in the colours of a feather that is stuck behind it. */
function card(letter: string, material: Material, colours: readonly string[]): SymbolArt {
  const draw = () => {
    const letters = relief(
      paint(176, 164, (pen) =>
        write(pen, letter, 88, 126, { size: 120, face: theme.face, material, fit: 122, weight: 0.8 }),
      ),
      { depth: 4, light: '#ffffff', strength: 0.45 },
    )
    return paint(176, 164, (pen) => {
      fan(pen, [88, 130], 124, { count: 5, spread: 128, colours })
      pen.drawImage(letters, 0, 0)
    })
  }
  return { figure: draw, colour: mix(colours[0]!, '#2a0636', 0.35), size: 0.9 }
}

/** By symbol id: wild, scatter, five dancers, and the cards. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => tiger(), colour: '#ff2f8e', word: 'WILD', size: 1.06 },
  { figure: drum, colour: '#ffab1f', shape: 'round', word: 'BONUS', size: 0.94 },
  { figure: () => elephant(), colour: '#c9145f', shape: 'hexagon', size: 0.98 },
  { figure: () => flamingo(), colour: '#0a8fa8', shape: 'hexagon', size: 0.96 },
  { figure: () => monkey(), colour: '#e0701a', shape: 'hexagon', size: 0.92 },
  { figure: () => frog(), colour: '#7a2fd0', shape: 'hexagon', size: 0.94 },
  { figure: () => zebra(), colour: '#5a9a14', shape: 'hexagon', size: 0.94 },
  card('A', HIBISCUS, ['#ff2f8e', '#ff9a1f']),
  card('K', MANGO, ['#ff9a1f', '#ffd23a']),
  card('Q', ORCHID, ['#a23bff', '#ff2f8e']),
  card('J', LAGOON, ['#19c7c0', '#a8e32e']),
  card('10', LIME, ['#8fd02a', '#19c7c0']),
]
