import type { Material } from '../recipes/lettering'
import type { Metal, Theme } from '../recipes/theme'

/** The colours of Halloween: what glows in pumpkins, what ghosts leave behind, and the night around them. */
export const GLOW = {
  pumpkin: '#ff8a1c',
  candle: '#ffd05a',
  slime: '#9dff3a',
  violet: '#a45cff',
  ghost: '#dff6ff',
} as const

const OLD_IRON: Metal = {
  shine: [
    '#e6d2ff',
    [0.18, '#9a72c9'],
    [0.36, '#43256e'],
    [0.5, '#c9a8f0'],
    [0.7, '#70489f'],
    [0.88, '#2c1450'],
    '#a884d6',
  ],
  light: '#f6eaff',
  dark: '#14052a',
}

const PUMPKIN: Material = {
  fill: ['#fff6b0', [0.42, '#ffb52e'], [0.54, '#f26a08'], [0.8, '#ff9a24'], '#ffe27a'],
  rim: '#fff0b8',
  edge: '#34063a',
}

/** What apples are worth, readable on all of them. */
export const SUGAR: Material = {
  fill: ['#ffffff', [0.5, '#fffbe2'], [0.6, '#ffe08a'], '#fff6cf'],
  rim: '#ffffff',
  edge: '#22052e',
}

export const SLIME: Material = {
  fill: ['#fbffd0', [0.42, '#b6f53a'], [0.54, '#4fa80c'], '#c4f765'],
  rim: '#f8ffd4',
  edge: '#1b0a33',
}

/** Halloween in a haunted orchard, where a bat keeps the lanterns. */
export const theme: Theme = {
  name: "Bat O'Lantern",
  deep: '#150627',
  main: '#4b2183',
  bright: '#ffb43a',
  accent: '#5fb51a',
  metal: OLD_IRON,
  face: 'skranji',
  letters: PUMPKIN,
}
