/*
 * Holds the colours of the theatre and the list of its symbols, on which the other pictures of the
 * game rely. Most figures are composed from emoji by one helper that loads them and lays them over
 * each other, and the feathered masks add a fan of their own. Figures are given as functions, so
 * nothing is loaded before a symbol is drawn. A symbol's place in the list is its id, so a new one
 * in between would shift those after it.
 */
import { type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { fan } from './feathers'

/** A grand old theatre that belongs to a peacock, its stars, and its curtain of red velvet. */
export const theme: Theme = {
  name: 'Velvet Peacock',
  deep: '#05161f',
  main: '#0d5a66',
  bright: '#ffd884',
  accent: '#c3123f',
  metal: BRASS,
  face: 'limelight',
  letters: GOLD,
}

/** The curtain's colours. */
export const VELVET = { deep: '#2a0210', main: '#a80f35', light: '#ff5a6e' } as const

/**
 * The stops at 0.42 and 0.54 lie close together, so the light upper half turns dark in a narrow
 * band.
 */
const ROSE: Material = {
  fill: ['#fff0f5', [0.42, '#ff9ac2'], [0.54, '#e0407f'], '#ffb3d0'],
  rim: '#fff2f7',
  edge: '#4d0426',
}

/** Figures laid one over the other: each with its middle, as a part of the picture, its size and its turn in degrees. */
async function company(
  ...players: readonly (readonly [who: string, x: number, y: number, size: number, turn?: number])[]
): Promise<Picture> {
  const size = 138
  // The results keep the order of the players, whichever loads first, so each picture meets its
  // own place below.
  const drawn = await Promise.all(players.map(([who]) => figure(who, 256)))
  return paint(size, size, (pen) => {
    players.forEach(([, x, y, part, turn = 0], i) => {
      pen.save()
      // Places and sizes are parts of 138. The crown at 0.4 and 0.13 with size 0.27 stands at 55.2
      // and 17.9 and is 37.3 wide.
      pen.translate(x * size, y * size)
      pen.rotate((turn * Math.PI) / 180)
      pen.drawImage(drawn[i]!, (-part * size) / 2, (-part * size) / 2, part * size, part * size)
      pen.restore()
    })
  })
}

const masks = () => company(['🎭', 0.5, 0.48, 0.98])

async function starringMasks(): Promise<Picture> {
  const front = await figure('🎭', 256)
  const behind = fan(90, 9, 156)
  return paint(172, 138, (pen) => {
    // The fan is about 205 wide and the picture 172, so its sides are cut. Its foot stands at 108,
    // behind the masks, which reach down to 122.
    pen.drawImage(behind, 86 - behind.width / 2, 108 - behind.height)
    pen.drawImage(front, 38, 26, 96, 96)
  })
}

/** By symbol id. The last is the wild in the limelight. */
export const symbols: readonly SymbolArt[] = [
  { figure: masks, colour: '#ff3d5e', shape: 'shield', word: 'Wild', size: 0.94 },
  { figure: () => company(['🎫', 0.5, 0.46, 1, -14]), colour: '#ffb429', shape: 'round', word: 'Bonus' },
  { figure: () => company(['🦚', 0.5, 0.54, 0.95], ['👑', 0.4, 0.13, 0.27, -8]), colour: '#6b2fc4', shape: 'arch' },
  {
    figure: () => company(['🦁', 0.5, 0.44, 0.9], ['🎀', 0.5, 0.88, 0.46]),
    colour: '#d8741a',
    shape: 'arch',
    size: 0.96,
  },
  {
    figure: () => company(['🦢', 0.53, 0.52, 0.9], ['🎀', 0.26, 0.47, 0.3, 14]),
    colour: '#2a74d8',
    shape: 'arch',
    size: 0.96,
  },
  { figure: () => company(['🎻', 0.5, 0.5, 0.98]), colour: '#178a55', shape: 'arch', size: 0.92 },
  { figure: () => company(['🩰', 0.5, 0.5, 0.9, 8]), colour: '#8c1d74', shape: 'arch', size: 0.9 },
  { letter: 'A', colour: '#ff5a6e', material: RUBY },
  { letter: 'K', colour: '#c78bff', material: VIOLET },
  { letter: 'Q', colour: '#ff8ab8', material: ROSE },
  { letter: 'J', colour: '#6fd0ff', material: ICE },
  { letter: '10', colour: '#7be07a', material: EMERALD },
  { figure: starringMasks, colour: '#ffc24a', word: 'Wild' },
]
