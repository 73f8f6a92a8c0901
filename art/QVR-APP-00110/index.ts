import { files } from '../../src/QVR-APP-00110/resource'
import { gameArt } from '../recipes/game'
import { GOLD } from '../recipes/lettering'
import { pecking, walking } from './bird'
import { blanket, cover, news, openLeaf, wool } from './blanket'
import { frame, logoWave, reels, sign } from './board'
import { clicks, leaps, rises, sinks } from './expecting'
import { hills, LYING, UPRIGHT } from './hills'
import { beating, burst, cloud, flare, glint, knitting, lantern, lanternLight, seam, unravelling } from './moving'
import { beams, bigWin, changeLight, fiveSigns, fiveWords, glowOf, light, thrown } from './party'
import { symbols, theme } from './theme'
import { pattern, turns } from './turning'

export const pictures = gameArt(files, {
  theme,
  symbols,
  sharp: 4,
  pictures: {
    bs_theme: () => hills(LYING),
    bs_theme_m: () => hills(UPRIGHT),
    fs_theme: () => hills(LYING, true),
    fs_theme_m: () => hills(UPRIGHT, true),
    trans_theme: () => wool(LYING),
    trans_theme_m: () => wool(UPRIGHT),
    bs_reel_bg: reels,
    bs_reel_frame: frame,
    gametype: sign(124, 104, ['243', 'WAYS']),
    gametype_m: sign(230, 58, ['243', 'WAYS']),
    trans_door_a: blanket,
    ...news,
    menu_bg: cover,
    menu_turn_end: openLeaf,
    change_symbol_light: changeLight,
    smoke: cloud,
    ...thrown,
    ...bigWin,
    win5line_light1: light(150, 90, '#ff9ad0'),
    win5line_light2: light(170, 80, '#ffd24a'),
    win5line_light3: light(180, 96, '#7a2fd0'),
    win5line_radial_light: beams,
    win5line_top_light: light(90, 30, '#ffffff'),
    win5line_text_eng: fiveWords,
    win5line_text_eng_shine: glowOf(fiveWords),
    win5line_text_chi: fiveSigns,
    win5line_text_chi_shine: glowOf(fiveSigns),
  },
  moving: {
    line: seam,
    logo: logoWave,
    c1_wait: beating,
    bird_walk: walking,
    bird_eat: pecking,
    expect_a: clicks,
    expect_b: rises,
    expect_c: sinks,
    expect_d: leaps,
    lantern,
    lantern_bg: lanternLight,
    light_a: flare('#ffd24a'),
    light_b: flare('#ff8ac0'),
    light_c: flare('#8ad8ff'),
    turn_a: turns(0, 0.4),
    turn_b: turns(0.4, 0.75),
    turn_c: turns(0.75, 1),
    change_p: unravelling,
    ...Object.fromEntries(
      [1, 2, 3, 4, 5].flatMap((piece) => [
        [`turn_p${piece}`, pattern(piece + 1)],
        [`change_p${piece}`, knitting(piece + 1)],
      ]),
    ),
    bomb: burst,
    shine_a: glint(0.2),
    shine_b: glint(0.9),
  },
  fonts: { fs_check_number_png: { size: 116, material: GOLD }, win_number_png: { size: 100, material: GOLD } },
})
