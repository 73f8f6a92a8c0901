import { files } from '../../src/QVR-APP-00104/resource'
import { gameArt } from '../recipes/game'
import { emblem, frame, logo, lowSign, nightReels, reels, sign } from './frame'
import {
  besideBurns,
  besideOnce,
  besideOpens,
  bigFire,
  dancing,
  erupting,
  growing,
  roar,
  smallFire,
  stamping,
  topBurns,
  topOnce,
  topOpens,
} from './moving'
import { dark, news, slab, times } from './pages'
import { symbols, theme } from './theme'
import { LYING, UPRIGHT, valley } from './valley'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_theme: () => valley(LYING),
    bs_theme_m: () => valley(UPRIGHT),
    fs_theme: () => valley(LYING, true),
    fs_theme_m: () => valley(UPRIGHT, true),
    bs_reel_bg: reels,
    fs_reel_bg: nightReels,
    reel_frame: frame,
    logo,
    gametype: sign,
    gametype_m: lowSign,
    anm_grifol: () => emblem(),
    anm_grifol_light: () => emblem(true),
    multiple_x: times,
    bg_hidden: dark,
    fs_tile: slab,
    ...news,
  },
  moving: {
    wild: erupting,
    wildexpand: growing,
    burn_b: besideOnce,
    burn_b_open: besideOpens,
    burn_b_loop: besideBurns,
    burn_s: topOnce,
    burn_s_open: topOpens,
    burn_s_loop: topBurns,
    fire_s: smallFire,
    fire_bon: bigFire,
    people_open: stamping,
    people_loop: dancing,
  },
  skeletons: { anm_bigwin: roar },
  fonts: {
    fs_check_number_png: { size: 118, material: theme.letters },
    multiple_num_png: { size: 74, material: theme.letters },
  },
})
