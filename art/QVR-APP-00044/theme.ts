import { type Picture, paint } from '../recipes/canvas'
import { figure, group } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import type { AnySymbol } from '../recipes/symbol'
import type { Metal, Theme } from '../recipes/theme'
import { egg, hatching } from './eggs'

/** The white boards on a red barn. */
const BOARDS: Metal = {
  shine: ['#ffffff', [0.3, '#f4ead8'], [0.42, '#cdb998'], [0.5, '#fffaf0'], [0.8, '#e6d8bd'], '#b8a27c'],
  light: '#ffffff',
  dark: '#4a1408',
}

const CORN: Material = {
  fill: ['#fffde0', [0.4, '#ffe14a'], [0.54, '#ffae0c'], [0.8, '#ffc933'], '#fff09a'],
  rim: '#fffdf2',
  edge: '#8f1d10',
}

/** A farm at harvest time, and the hen who runs it. */
export const theme: Theme = {
  name: 'Harvest Hen',
  deep: '#0d1b46',
  main: '#3568b8',
  bright: '#ffe27a',
  accent: '#d63a1f',
  metal: BOARDS,
  face: 'sansita',
  letters: CORN,
}

/** She runs the farm. */
export const hen = (size = 256): Promise<Picture> => figure('🐔', size)

/** A basket with golden eggs. */
const basket = async (): Promise<Picture> => {
  const golden = await egg(160)
  const behind = await group(
    [
      [golden, 46, 62, 58, -16],
      [golden, 104, 62, 58, 16],
      [golden, 75, 54, 62],
    ],
    150,
  )
  const woven = await figure('🧺', 150)
  return paint(150, 150, (pen) => {
    // The handle stands behind the eggs, the basket before them.
    pen.drawImage(woven, 0, 0, 150, 62, 0, 0, 150, 62)
    pen.drawImage(behind, 0, 4)
    pen.drawImage(woven, 0, 62, 150, 88, 0, 62, 150, 88)
  })
}

/** By symbol id: a chick, the egg basket, who lives and what grows on the farm, cards, and the chicks of three reels. */
export const symbols: readonly AnySymbol[] = [
  hatching('👒'),
  { figure: basket, colour: '#ffcf3a', word: 'EGGS', material: RUBY, size: 0.98 },
  { figure: () => hen(136), colour: '#e0402a', shape: 'round', size: 0.92 },
  { figure: '🐮', colour: '#38b6c8', shape: 'round', size: 0.92 },
  { figure: '🐷', colour: '#8a5ad8', shape: 'round', size: 0.9 },
  { figure: '🚜', colour: '#ffb52e', size: 1 },
  { figure: '🌽', colour: '#8fd84a', size: 1 },
  { letter: 'A', colour: '#ff6a5a', material: RUBY },
  { letter: 'K', colour: '#ffd45c', material: GOLD },
  { letter: 'Q', colour: '#c78bff', material: VIOLET },
  { letter: 'J', colour: '#6fe08a', material: EMERALD },
  { letter: '10', colour: '#6fd0ff', material: ICE },
  hatching('🧢'),
  hatching('🎩'),
  hatching('👑'),
]
