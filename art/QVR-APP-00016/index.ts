/*
 * Joins all the art of one game into a single `gameArt` call, where each key names a picture,
 * animation, skeleton, font or particle file. Most entries are functions, so they are handed over
 * undrawn. Row 0 of `litCell` goes to fs_reel_bg_01, one higher than its index, and emit_1 uses
 * `ribbon(0)` in the same way.
 */
import { files } from '../../src/QVR-APP-00016/resource'
import { reelGround } from '../recipes/frame'
import { gameArt } from '../recipes/game'
import { particles } from '../recipes/particles'
import { dancers, fireworks } from './moving'
import { lineSign, logoFrames, news, nextRound, ribbon } from './pages'
import { frame, lanternFrames, night, partyNight, plaza } from './plaza'
import { eruptFrames, litCell, reelComes, reelDances } from './reel'
import { symbols, theme } from './theme'

/**
 * The eight emitters match the eight colours of `ribbon`; a ninth would ask for a colour that
 * isn't there.
 */
export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_bg: () => plaza(),
    // One function draws both grounds; the flag chooses the one for the free games.
    fs_bg: () => plaza(true),
    bs_reel_bg: () => reelGround(theme),
    fs_reel_bg: () => reelGround(night),
    ...Object.fromEntries([0, 1, 2].map((row) => [`fs_reel_bg_0${row + 1}`, () => litCell(row)])),
    bs_reel_frame: frame,
    game: lineSign,
    fs_bg_1: partyNight,
    extra_spins: nextRound,
    ...news,
  },
  moving: {
    logo: logoFrames,
    lantern: lanternFrames,
    reel_comes: reelComes,
    reel_dances: reelDances,
    erupt: eruptFrames,
  },
  skeletons: { grifol: dancers, firework: fireworks },
  fonts: {
    fs_extraspin_number_png: { marks: '.,:++', size: 40 },
    fs_check_number_png: { size: 94, material: theme.letters },
  },
  others: Object.fromEntries(
    Array.from({ length: 8 }, (_, i) => [
      `anm/emit_${i + 1}.particles.json`,
      particles(() => ribbon(i), {
        count: 9,
        duration: -1,
        life: [5, 1.5],
        spreadX: 660,
        angle: [270, 25],
        speed: [120, 50],
        gravityY: -25,
        startSize: [22, 8],
        startSpin: [0, 180],
        endSpin: [300, 300],
      }),
    ]),
  ),
})
