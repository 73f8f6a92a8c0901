import { files } from '../../src/QVR-APP-00050/resource'
import { gameArt } from '../recipes/game'
import { layers } from '../recipes/skeleton'
import { doors, firework, news, river } from './pages'
import { morning, night, nightReels, reels } from './stage'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  cell: { width: 172, height: 126 },
  pictures: { reel_bg: reels, reel_fs: nightReels, ...news },
  moving: { riverloop: river, firework },
  skeletons: {
    bs_bg: async () => ({ ...layers({ morning: await morning() }), quality: 86 }),
    fs_bg: async () => ({ ...layers({ night: await night() }), quality: 86 }),
    tile: doors,
  },
})
