import { EMERALD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { cat, crystalBall, fanOfCards, madame, moon, star, sun } from './company'

/** Letters like candle flames. */
const FLAME: Material = {
  fill: ['#fffbe0', [0.4, '#ffdf6e'], [0.54, '#ff8f2a'], [0.8, '#ffb84a'], '#fff0b8'],
  rim: '#fff2c4',
  edge: '#4a0a1e',
}
const SAFFRON: Material = {
  fill: ['#fff6d0', [0.42, '#ffc63f'], [0.54, '#e87f0c'], '#ffd27a'],
  rim: '#fff8e0',
  edge: '#4a1f02',
}

/** A macaw tells fortunes by candlelight, in a tent of silk. */
export const theme: Theme = {
  name: 'Madame Macaw',
  deep: '#1d0316',
  main: '#6a1440',
  bright: '#ffd27a',
  accent: '#0e9c94',
  metal: BRASS,
  face: 'ribeye',
  letters: FLAME,
}

/** By symbol id. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => crystalBall(144), colour: '#12b5ad', shape: 'round', word: 'Wild', size: 0.96 },
  { figure: () => fanOfCards(150), colour: '#ff9f2e', word: 'Bonus', size: 1 },
  { figure: () => madame(150), colour: '#f2a01f', shape: 'tablet', size: 0.94 },
  { figure: () => cat(150), colour: '#1fb7a6', shape: 'tablet', size: 0.9 },
  { figure: () => sun(150), colour: '#d42a4c', shape: 'tablet', size: 0.88 },
  { figure: () => moon(150), colour: '#2c4fc4', shape: 'tablet', size: 0.88 },
  { figure: () => star(150), colour: '#8a2fc0', shape: 'tablet', size: 0.88 },
  { letter: 'A', colour: '#ff5a6e', material: RUBY },
  { letter: 'K', colour: '#ffb84a', material: SAFFRON },
  { letter: 'Q', colour: '#c78bff', material: VIOLET },
  { letter: 'J', colour: '#6fd0ff', material: ICE },
  { letter: '10', colour: '#7be07a', material: EMERALD },
]

/** What stands on the cards of the pictures 2 to 6. */
export const TITLES = ['The Seer', 'The Cat', 'The Sun', 'The Moon', 'The Star'] as const
