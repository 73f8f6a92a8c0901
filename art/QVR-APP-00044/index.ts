import { files } from '../../src/QVR-APP-00044/resource'
import { gameArt } from '../recipes/game'
import { farm } from './farm'
import { LYING, UPRIGHT } from './formats'
import { news, tile } from './pages'
import { barnInside, bursting, gate, leftHatches, rightHatches, trembling, twinkling } from './show'
import { flash, frame, line, logo, lowSign, nest, reels, sign, sitting, tick, waiting } from './stage'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  sharp: 6,
  pictures: {
    bs_bg: () => farm(LYING),
    bs_bg_m: () => farm(UPRIGHT),
    fs_bg: () => farm(LYING, true),
    fs_bg_m: () => farm(UPRIGHT, true),
    reel_bg: reels,
    reel_frame: frame,
    logo,
    game: sign,
    game_m: lowSign,
    trigger_trans_bg: () => barnInside(1280, 720),
    trigger_trans_bg_m: () => barnInside(720, 1280),
    chicken: sitting,
    egg: waiting,
    flash_box: flash,
    nest,
    tick,
    trans_bg: gate,
    tile,
    ...news,
  },
  moving: {
    line,
    starloop: twinkling,
    gold_egg_c: trembling,
    gold_egg_l: leftHatches,
    gold_egg_r: rightHatches,
    gold_gg: bursting,
  },
  fonts: { win_number_png: { size: 100, material: theme.letters } },
})
