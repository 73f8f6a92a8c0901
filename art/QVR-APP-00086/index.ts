import { files } from '../../src/QVR-APP-00086/resource'
import { gameArt } from '../recipes/game'
import { board, cellBoard, cellFrame, choose, dark, dust, logo, news } from './pages'
import { lights, night, nightReels, noon, reels } from './stage'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  cell: { width: 172, height: 126 },
  pictures: {
    bs_bg: noon,
    fs_bg: night,
    bs_reel_bg: reels,
    fs_reel_bg: nightReels,
    logo,
    cell_frame: cellFrame,
    cell_board: cellBoard,
    choose,
    dark,
    board,
    ...news,
  },
  moving: { change_anm: dust, reels_xmas_light: lights },
  fonts: { check_win_number: { size: 164 } },
})
