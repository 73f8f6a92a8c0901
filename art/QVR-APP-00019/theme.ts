/*
 * Holds the colours, metal and lettering that the painters share, and the list of symbols. A
 * symbol is either a figure from the court, given as a function so that it is not painted on
 * import, or a letter with a material. The place in the list is the symbol's id, so a changed
 * order gives ids other pictures.
 */
import { EMERALD, GOLD, type Material, VIOLET } from '../recipes/lettering'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { camel, cobra, falcon, pharaoh, scarab, templeCat, vase } from './court'

/** A cat who rules over the Nile, his court, and a tomb full of treasures. */
export const theme: Theme = {
  name: 'Purring Pharaoh',
  deep: '#071a3d',
  main: '#1b4fa0',
  bright: '#ffe08a',
  accent: '#0fa3a3',
  metal: BRASS,
  face: 'cinzel',
  letters: GOLD,
}

/**
 * A material for lettering, apart from the stone of the same name in court that gem is given
 * elsewhere.
 */
const CARNELIAN: Material = {
  fill: ['#ffe6cf', [0.42, '#ff7a4a'], [0.54, '#c42a12'], '#ff9a6a'],
  rim: '#fff0d2',
  edge: '#470d02',
}
/**
 * The second fill colour returns as the colour of the K, as it does for the A and the J, so change
 * both together.
 */
const LAPIS: Material = {
  fill: ['#e2efff', [0.42, '#5a9bff'], [0.54, '#1d49c9'], '#8dbcff'],
  rim: '#fff3c4',
  edge: '#05123f',
}
const TURQUOISE: Material = {
  fill: ['#eafffb', [0.42, '#4fe6d6'], [0.54, '#0a938f'], '#8ff5e6'],
  rim: '#fbffee',
  edge: '#02302f',
}

/** By symbol id: wild, scatter, five of the court, and the cards. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => pharaoh(), colour: '#ffb62e', word: 'Wild', size: 1.02 },
  { figure: () => scarab(), colour: '#ffb62e', word: 'Bonus' },
  { figure: () => templeCat(), colour: '#f2a71b', shape: 'pylon', size: 0.97 },
  { figure: () => falcon(), colour: '#c93a1e', shape: 'pylon', size: 0.97 },
  { figure: () => cobra(), colour: '#7a2fb8', shape: 'pylon', size: 0.97 },
  { figure: () => camel(), colour: '#1767cf', shape: 'pylon', size: 0.97 },
  { figure: () => vase(), colour: '#0c8f86', shape: 'pylon', size: 0.97 },
  { letter: 'A', colour: '#ff7a4a', material: CARNELIAN },
  { letter: 'K', colour: '#5a9bff', material: LAPIS },
  { letter: 'q', colour: '#c78bff', material: VIOLET },
  { letter: 'J', colour: '#4fe6d6', material: TURQUOISE },
  { letter: '10', colour: '#7be07a', material: EMERALD },
]
