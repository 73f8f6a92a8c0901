import { figure } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { balloon, bonusPlane, CREAM, POPPY, parachutist, portrait } from './company'

/** Painted on canvas, as on the old planes. */
export const PAINTED: Material = {
  fill: ['#fffdf0', [0.42, '#ffe9b0'], [0.54, '#ffb52e'], [0.8, '#ffd978'], '#fff6d0'],
  rim: '#e5392b',
  edge: '#4a0710',
}

/** A penguin who wanted to fly, and the airfield where he learned it. */
export const theme: Theme = {
  name: 'Propeller Penguin',
  deep: '#082240',
  main: '#1766ad',
  bright: '#ffe9a6',
  accent: POPPY,
  metal: BRASS,
  face: 'sansita',
  letters: PAINTED,
}

/** By symbol id: wild, bonus, what flies, and the cards. */
export const symbols: readonly SymbolArt[] = [
  { figure: portrait, colour: '#ffd24a', word: 'Wild', size: 1 },
  { figure: bonusPlane, colour: '#8fe0ff', word: 'Bonus', size: 1 },
  { figure: () => balloon(134, [POPPY, CREAM]), colour: '#f2a81f', shape: 'round', size: 0.94 },
  { figure: parachutist, colour: '#8a3fd0', shape: 'round', size: 0.78 },
  { figure: () => figure('🚁', 128), colour: '#12a08a', shape: 'round', size: 0.9 },
  { figure: () => figure('🪁', 128), colour: '#e0528a', shape: 'round', size: 0.86 },
  { figure: () => figure('🧳', 128), colour: '#e0722a', shape: 'round', size: 0.86 },
  { letter: 'A', colour: '#ff7a5e', material: RUBY },
  { letter: 'K', colour: '#ffc94a', material: GOLD },
  { letter: 'Q', colour: '#c78bff', material: VIOLET },
  { letter: 'J', colour: '#6fd0ff', material: ICE },
  { letter: '10', colour: '#7be07a', material: EMERALD },
]
