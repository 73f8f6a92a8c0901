import type { Material } from '../recipes/lettering'
import type { Metal, Theme } from '../recipes/theme'

/** The colours of the gas in the tubes. */
export const GAS = { cyan: '#31e3ff', pink: '#ff2f92', lime: '#a8ff2e', amber: '#ffb020', violet: '#b06bff' } as const

const CHROME: Metal = {
  shine: [
    '#f6e9ff',
    [0.18, '#a58be0'],
    [0.36, '#4b3596'],
    [0.5, '#e4d4ff'],
    [0.7, '#8168cf'],
    [0.88, '#33217a'],
    '#c3aef5',
  ],
  light: '#ffffff',
  dark: '#0b0428',
}

const PINK_LIGHT: Material = {
  fill: ['#ffffff', [0.45, '#ffe3f2'], [0.56, '#ff86c0'], '#ffd0e8'],
  rim: '#ff2f92',
  edge: '#2a0030',
}

/** What signs are worth, readable on glass of every colour. */
export const WHITE_HOT: Material = {
  fill: ['#ffffff', [0.48, '#fff9d6'], [0.56, '#ffd04a'], '#fff3b8'],
  rim: '#ffffff',
  edge: '#1d0538',
}

/** A city at night whose signs are kept alight by a gecko. */
export const theme: Theme = {
  name: 'Neon Gecko',
  deep: '#0a0522',
  main: '#23136b',
  bright: '#5ef0ff',
  accent: '#ff2f92',
  metal: CHROME,
  face: 'sansita',
  letters: PINK_LIGHT,
}
