import { group } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'

const ROSE: Material = {
  fill: ['#fff0f4', [0.42, '#ff9ab4'], [0.54, '#d63a68'], '#ffb4c6'],
  rim: '#fff4f7',
  edge: '#4a0a1e',
}

/** A puppy has inherited a palace with all its guards, and tea is always at four. */
export const theme: Theme = {
  name: 'Palace Puppy',
  deep: '#0e1230',
  main: '#1f3a8a',
  bright: '#ffe08a',
  accent: '#c4122f',
  metal: BRASS,
  face: 'berkshire',
  letters: GOLD,
}

/** His Majesty. */
export const puppy = (size?: number) =>
  group(
    [
      ['🐶', 75, 88, 122],
      ['👑', 76, 27, 66, -6],
    ],
    size,
  )
export const tea = (size?: number) =>
  group(
    [
      ['☕', 68, 84, 118],
      ['🍰', 116, 108, 64, 8],
    ],
    size,
  )

/** Words that stand out from gold and from towers. */
const ROYAL: Material = {
  fill: ['#cfe0ff', [0.42, '#4f86ff'], [0.54, '#1c3fc4'], '#6f9dff'],
  rim: '#ffffff',
  edge: '#0a0a3c',
}

/** By symbol id: wild, scatter, the court, and the cards. */
export const symbols: readonly SymbolArt[] = [
  { figure: '💂', colour: '#c4122f', shape: 'arch', word: 'Wild', material: ROYAL, size: 0.98 },
  { figure: '🏰', colour: '#7a48d8', shape: 'round', word: 'Bonus', material: ROYAL, size: 1.02 },
  { figure: () => puppy(), colour: '#f0a01e', shape: 'shield', size: 0.98 },
  { figure: () => tea(), colour: '#0f9a8c', shape: 'shield', size: 0.94 },
  { figure: '🦢', colour: '#2a74d8', shape: 'shield', size: 0.94 },
  { figure: '🌹', colour: '#2f8a3a', shape: 'shield', size: 0.98 },
  { letter: 'A', colour: '#ff5a6e', material: RUBY },
  { letter: 'K', colour: '#7fb0ff', material: ICE },
  { letter: 'Q', colour: '#ff9ab4', material: ROSE },
  { letter: 'J', colour: '#7be07a', material: EMERALD },
  { letter: '10', colour: '#c78bff', material: VIOLET },
]
