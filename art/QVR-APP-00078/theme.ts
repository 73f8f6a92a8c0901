/*
 * Holds the look of the game: the shared theme and the art of its symbols. Symbols are listed in
 * the order of their ids, so moving an entry gives its picture to another symbol. Heroes, masks
 * and cards sit behind functions, so they are drawn when a figure is asked for and not while the
 * module loads. The cards differ only in what is passed to card: a letter, its material, a colour
 * and a growth.
 */
import { apart, paint } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { EMERALD, ICE, type Material, RUBY, VIOLET, write } from '../recipes/lettering'
import { outlined, relief } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import type { Metal, Theme } from '../recipes/theme'
import { firebird, turtle } from './heroes'
import { mask } from './masks'

/** Split bamboo, which edges everything on the island. */
export const BAMBOO: Metal = {
  shine: [
    '#fdffd0',
    [0.18, '#d9d265'],
    [0.36, '#86802a'],
    [0.5, '#f6f3a2'],
    [0.68, '#bcb04a'],
    [0.86, '#665c18'],
    '#e3dc7c',
  ],
  light: '#ffffe4',
  dark: '#2a2206',
}

export const MANGO: Material = {
  fill: ['#fffbc0', [0.36, '#ffd23a'], [0.58, '#ff8a1f'], [0.8, '#ff4f5a'], '#ff8fa0'],
  rim: '#fff6d8',
  edge: '#4a0d2a',
}

/** A turtle who rides the waves, a firebird from the volcano, and the totem masks that call them. */
export const theme: Theme = {
  name: 'TIKI TURTLE',
  deep: '#06222e',
  main: '#0e6f78',
  bright: '#ffe08a',
  accent: '#ff5a3c',
  metal: BAMBOO,
  face: 'luckiest',
  letters: MANGO,
}

/**
 * Must stand above symbols, which hands it to card while the module loads.
 */
const AMBER: Material = {
  fill: ['#fff6d0', [0.42, '#ffb84a'], [0.54, '#d9600e'], '#ffc066'],
  rim: '#fff4d0',
  edge: '#461502',
}

/** A card's letter with something from the island on it. */
const card = (letter: string, material: Material, colour: string, growth: string): SymbolArt => ({
  colour,
  figure: async () => {
    const [width, height] = [170, 150]
    const grown = outlined(await emoji(growth, 66), 1.5, material.edge)
    const flat = paint(width, height, (pen) => {
      // Two characters need more room: 10 is written at 112 instead of 126, and its growth sits at
      // x 140 instead of 122.
      const size = letter.length > 1 ? 112 : 126
      write(pen, letter, width / 2, 118, { size, face: 'luckiest', material, weight: 0.72 })
      apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 5, shadowOffsetY: 2 }, () => {
        // With the origin at the growth's middle it turns about itself, and drawing from -25
        // centres its 50.
        pen.translate(letter.length > 1 ? 140 : 122, 108)
        pen.rotate(0.2)
        pen.drawImage(grown, -25, -25, 50, 50)
      })
    })
    // Raised last, so letter and growth become one piece.
    return relief(flat, { depth: 4, strength: 0.45 })
  },
})

/** By symbol id; the last two of the game are the halves of a pole. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => turtle(150, false), colour: '#1b9fd8', shape: 'shield', word: 'WILD' },
  { figure: () => mask('wave', 142), colour: '#35c8ff', size: 1.06 },
  { figure: () => mask('flame', 142), colour: '#ff6a1c', size: 1.06 },
  { figure: async () => firebird(146, false), colour: '#7a2390', shape: 'shield' },
  { figure: '🌋', colour: '#e0892c', shape: 'shield', size: 0.94 },
  { figure: '🪘', colour: '#1f8f5a', shape: 'shield', size: 0.94 },
  { figure: '🍍', colour: '#c43a6a', shape: 'shield', size: 0.94 },
  { figure: '🐠', colour: '#14788c', shape: 'shield', size: 0.9 },
  card('A', RUBY, '#ff6a4a', '🌺'),
  card('K', AMBER, '#ffb04a', '🥥'),
  card('Q', VIOLET, '#c78bff', '🌸'),
  card('J', ICE, '#6fd0ff', '🐚'),
  card('10', EMERALD, '#7be07a', '🌴'),
  card('9', MANGO, '#ff9a7a', '🌼'),
]
