import { group } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { panda, wok } from './kitchen'

const CHILI: Material = {
  fill: ['#fff0c4', [0.3, '#ffb03a'], [0.52, '#f2400f'], [0.78, '#e0200c'], '#ff8a3a'],
  rim: '#fff6dc',
  edge: '#3f0508',
}
const GINGER: Material = {
  fill: ['#fff6d0', [0.42, '#ffc24a'], [0.54, '#e8780c'], '#ffd488'],
  rim: '#fff9e6',
  edge: '#4a2002',
}

/** Gold on the signs of the market: a dark line keeps its letters apart. */
export const SIGN: Material = { ...GOLD, rim: '#8f1a08', edge: '#2c0303' }

/** A panda who cooks at the night market, as hot as his guests can bear it. */
export const theme: Theme = {
  name: 'Pepper Panda',
  deep: '#03201d',
  main: '#0d6b58',
  bright: '#ffe08a',
  accent: '#e0301c',
  metal: BRASS,
  face: 'lilita',
  letters: CHILI,
}

/** What the levels of spice are called, and their colours. */
export const LEVELS = [
  { word: 'MILD', colour: '#5fb52a' },
  { word: 'MEDIUM', colour: '#f0960f' },
  { word: 'HOT', colour: '#e0240f' },
] as const
const [MILD, MEDIUM, HOT] = LEVELS.map(({ colour }) => colour) as [string, string, string]

/** Guests sit in a frame, dishes stand on plates. */
const guest = (who: string, colour: string): SymbolArt => ({
  figure: () => group([[who, 75, 76, 136]]),
  colour,
  shape: 'arch',
  size: 0.94,
})
const dish = (colour: string, ...members: Parameters<typeof group>[0]): SymbolArt => ({
  figure: () => group(members),
  colour,
  shape: 'round',
  size: 0.9,
})

/** By symbol id: wild, scatter, the mild menu, tea and cookie, the cards, the medium and the hot menu. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => panda(), colour: '#16a085', shape: 'square', word: 'WILD', size: 0.9 },
  { figure: () => wok(), colour: '#ff8a1f', word: 'BONUS', size: 1.02 },
  guest('🐰', MILD),
  dish(MILD, ['🍚', 75, 76, 128]),
  dish(MILD, ['🥟', 75, 76, 132]),
  dish('#2a7fe0', ['🫖', 75, 75, 126]),
  dish('#9a45d8', ['🥠', 77, 75, 124]),
  { letter: 'A', colour: '#ff5a4a', material: RUBY },
  { letter: 'K', colour: '#ffb35c', material: GINGER },
  { letter: 'Q', colour: '#c78bff', material: VIOLET },
  { letter: 'J', colour: '#6fd0ff', material: ICE },
  { letter: '10', colour: '#8be07a', material: EMERALD },
  guest('🐯', MEDIUM),
  dish(MEDIUM, ['🍜', 75, 72, 134]),
  dish(MEDIUM, ['🍤', 75, 76, 128]),
  guest('🐲', HOT),
  dish(HOT, ['🔥', 48, 46, 70, -10], ['🔥', 102, 46, 70, 10], ['🍲', 75, 84, 118]),
  dish(HOT, ['🌶️', 116, 52, 62, 20], ['🦞', 70, 78, 126]),
]
