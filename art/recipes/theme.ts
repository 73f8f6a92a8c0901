import type { Stops } from './canvas'
import { type Face, GOLD, type Material } from './lettering'

/** What frames, plates and buttons are edged with. */
export interface Metal {
  /** From the top to the bottom of a border. */
  shine: Stops
  light: string
  dark: string
}

export const BRASS: Metal = {
  shine: [
    '#fff6c2',
    [0.18, '#f3b73a'],
    [0.36, '#a3620f'],
    [0.5, '#ffe795'],
    [0.68, '#d8921d'],
    [0.86, '#8a4b08'],
    '#ffd763',
  ],
  light: '#fff9d8',
  dark: '#3a1503',
}
export const STEEL: Metal = {
  shine: [
    '#ffffff',
    [0.2, '#b9c7e0'],
    [0.38, '#66759a'],
    [0.5, '#eef4ff'],
    [0.7, '#9dadcc'],
    [0.88, '#55648a'],
    '#dfe8fa',
  ],
  light: '#ffffff',
  dark: '#11162e',
}
export const COPPER: Metal = {
  shine: [
    '#ffe1c4',
    [0.2, '#e08848'],
    [0.38, '#8a3d17'],
    [0.5, '#ffc795'],
    [0.7, '#c76a2e'],
    [0.88, '#702c0d'],
    '#f3a063',
  ],
  light: '#fff0de',
  dark: '#2c0d02',
}

/**
 * What makes a game look like itself and no other. All recipes take their colours, metal and letters from it:
 * `const theme: Theme = { ...DUSK, name: 'COMET FOX', deep: '#0b0a2e', ... }`.
 */
export interface Theme {
  /** As written on the logo. */
  name: string
  /** The darkest colour, behind everything. */
  deep: string
  /** The colour of panels and reels. */
  main: string
  /** The colour of lights and edges. */
  bright: string
  /** The colour of what is to be pressed. */
  accent: string
  metal: Metal
  face: Face
  letters: Material
}

/** The street at dusk: what all games share, and the lobby. */
export const DUSK: Theme = {
  name: '',
  deep: '#160733',
  main: '#4a1f8f',
  bright: '#ffd76a',
  accent: '#2fbf4a',
  metal: BRASS,
  face: 'lilita',
  letters: GOLD,
}
