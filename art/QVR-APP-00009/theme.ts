/*
 * Sets the colours, lettering and symbol art for one game. The metal and the letter material go
 * into the theme, while the card materials dress the letters in the symbol list. A symbol's place
 * in that list is its id, so a change of order changes which art an id gets. Figures are wrapped
 * in functions, so building the list draws nothing yet.
 */
import { EMERALD, type Material, VIOLET } from '../recipes/lettering'
import type { SymbolArt } from '../recipes/symbol'
import type { Metal, Theme } from '../recipes/theme'
import { batMoon, cauldron, magician, potion, rabbitHat, snail, toadstools } from './company'

/** Old gold from the bottom of a pond. */
const MOSSY: Metal = {
  shine: [
    '#fbffc4',
    [0.18, '#c9dc3f'],
    [0.36, '#5f8412'],
    [0.5, '#f0ff9a'],
    [0.68, '#9dbb24'],
    [0.86, '#3f5f0c'],
    '#d4ea5a',
  ],
  light: '#fdffdc',
  dark: '#13240a',
}

/**
 * A bare colour at either end of a fill has no offset, and the ones between carry theirs. The
 * quick drop from light at 0.4 to dark at 0.54 makes a sharp band across the letters.
 */
const SLIME: Material = {
  fill: ['#faffa0', [0.4, '#b8ee2a'], [0.54, '#3f9a0e'], [0.78, '#84d420'], '#dcff7a'],
  rim: '#f8ffb8',
  edge: '#260a4a',
}

/** A frog who can do magic, at home in a swamp full of wonders. */
export const theme: Theme = {
  name: 'Hocus Croakus',
  deep: '#150a33',
  main: '#4a2a8f',
  bright: '#e6ff7a',
  accent: '#7a35d8',
  metal: MOSSY,
  face: 'berkshire',
  letters: SLIME,
}

/**
 * This and the next two materials share the stops 0.42 and 0.54, so the cards look like one set in
 * different hues. The colour at 0.42 is repeated as the colour of the matching card below, such as
 * #ff5aa0 for A, so change both together.
 */
const BERRY: Material = {
  fill: ['#ffe0f0', [0.42, '#ff5aa0'], [0.54, '#c4125e'], '#ff8fc0'],
  rim: '#fff0f6',
  edge: '#45001f',
}
const AMBER: Material = {
  fill: ['#fff6cf', [0.42, '#ffb83a'], [0.54, '#d9680a'], '#ffd277'],
  rim: '#fffbe0',
  edge: '#451a00',
}
const POND: Material = {
  fill: ['#f0ffff', [0.42, '#5fe0f5'], [0.54, '#0f86b8'], '#98f0ff'],
  rim: '#f4ffff',
  edge: '#032a45',
}

/** By symbol id: wild, scatter, five who help with the magic, and the cards. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => magician(), colour: '#9ad81f', word: 'Wild', size: 0.93 },
  { figure: () => cauldron(), colour: '#8cf03a', word: 'Bonus' },
  { figure: () => rabbitHat(), colour: '#d81f7a', shape: 'round', size: 0.93 },
  { figure: () => batMoon(), colour: '#1f5fd0', shape: 'round', size: 0.93 },
  { figure: () => snail(), colour: '#e8920f', shape: 'round', size: 0.9 },
  { figure: () => toadstools(), colour: '#0f9488', shape: 'round', size: 0.9 },
  { figure: () => potion(), colour: '#7a2fd8', shape: 'round', size: 0.9 },
  { letter: 'A', colour: '#ff5aa0', material: BERRY },
  { letter: 'K', colour: '#ffb83a', material: AMBER },
  { letter: 'Q', colour: '#5fe0f5', material: POND },
  { letter: 'J', colour: '#c77bff', material: VIOLET },
  { letter: '10', colour: '#6be04f', material: EMERALD },
]
