/*
 * Holds the look of the game as data: its colours, its lettering and its list of symbols. The
 * figures are functions, so nothing is painted until someone calls them, and the same llama,
 * parrot and taco serve the symbols and the poster. The order of the symbols is part of the
 * contract: the place is the id, from 0 for WILD to 11 for NEXT, and the firecracker animation
 * takes the last entry.
 */
import { group } from '../recipes/emoji'
import { EMERALD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { pinata, sombrero } from './pinata'

/**
 * The theme's own letters, also used for the WILD on the llama's reel. The pairs fix where a
 * colour sits, and the short step from 0.4 to 0.54 gives a hard edge between yellow and orange.
 */
const CORN: Material = {
  fill: ['#fffde0', [0.4, '#ffe14a'], [0.54, '#ff9a12'], [0.8, '#ffc42e'], '#fff0a0'],
  rim: '#b0124f',
  edge: '#3a0424',
}
/**
 * Only the K wears it; the other letters take imported materials.
 */
const MANGO: Material = {
  fill: ['#fff3d6', [0.42, '#ffb347'], [0.54, '#f2660c'], '#ffc27a'],
  rim: '#fff6e6',
  edge: '#4a1c02',
}

/** A llama's fiesta on a plaza in Mexico: all colours that tissue paper has. */
export const theme: Theme = {
  name: 'Llama Fiesta',
  deep: '#2b062c',
  main: '#8a1d74',
  bright: '#ffe066',
  accent: '#0fa79b',
  metal: BRASS,
  face: 'luckiest',
  letters: CORN,
}

/**
 * The symbols call this without a size and the poster with 256; either way the value goes on to
 * group unchanged. The hat is a painted picture among emoji, made anew on each call.
 */
export const llama = (size?: number) =>
  group(
    [
      ['🦙', 79, 82, 132],
      [sombrero(240), 38, 21, 76, -10],
    ],
    size,
  )
export const parrot = (size?: number) =>
  group(
    [
      ['🦜', 66, 76, 128],
      ['🪇', 112, 96, 74, 12],
    ],
    size,
  )
export const taco = (size?: number) =>
  group(
    [
      ['🌶️', 108, 44, 78, 24],
      ['🌮', 72, 84, 128],
    ],
    size,
  )

/** By symbol id. The last is the firecracker of the free game. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => pinata(150, 150), colour: '#ffb31a', shape: 'square', word: 'WILD', size: 0.96 },
  { figure: () => group([['🧨', 72, 72, 138]]), colour: '#16b3c9', shape: 'round', word: 'BONUS', size: 0.94 },
  { figure: () => llama(), colour: '#f0541e', shape: 'arch' },
  { figure: () => parrot(), colour: '#2f9e3a', shape: 'arch', size: 0.98 },
  { figure: () => group([['🎺', 75, 76, 142]]), colour: '#2a6be0', shape: 'arch', size: 0.96 },
  { figure: () => taco(), colour: '#8a3be0', shape: 'arch', size: 0.96 },
  { letter: 'A', colour: '#ff5a6e', material: RUBY },
  { letter: 'K', colour: '#ffb35c', material: MANGO },
  { letter: 'Q', colour: '#c78bff', material: VIOLET },
  { letter: 'J', colour: '#6fd0ff', material: ICE },
  { letter: '10', colour: '#8be07a', material: EMERALD },
  { figure: () => group([['🧨', 72, 72, 138]]), colour: '#ffc21a', shape: 'round', word: 'NEXT', size: 0.94 },
]
