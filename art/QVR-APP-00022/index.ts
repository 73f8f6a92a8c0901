import { files } from '../../src/QVR-APP-00022/resource'
import { reelGround } from '../recipes/frame'
import { gameArt } from '../recipes/game'
import { layers } from '../recipes/skeleton'
import { curtain, logo, news, spins, winBoard } from './pages'
import { house, show } from './stage'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    logo,
    trans_early: () => curtain('early'),
    trans_late: () => curtain('late'),
    win_bg: winBoard,
    ...news,
    ...spins,
  },
  skeletons: {
    bs_bg: async () => layers({ house: await house() }),
    fs_bg: async () => layers({ show: await show() }),
    reel_bg: () => layers({ reels: reelGround(theme) }),
  },
})
