/*
 * Ties the names of the game's picture files to the functions that paint them. Stills, moving
 * pictures and fonts go to gameArt in one object, together with the theme and the symbols.
 */
import { files, lowSymbols } from '../../src/QVR-APP-00102/resource'
import { gameArt } from '../recipes/game'
import { symbolStill } from '../recipes/symbol'
import { shadow } from './company'
import { beam, beamLight, frame, glass, highFrame, highReels, jet, lid, lidPlane, reels, sign } from './frame'
import {
  burningBeam,
  change,
  flame,
  flyingSparks,
  lineOfLight,
  logo,
  logoShine,
  moreWays,
  searchlight,
  sparks,
  stretch,
  sunrise,
} from './moving'
import { littlePlane, news, roundLight, tile } from './pages'
import { airfield, evening } from './stage'
import { symbols, theme } from './theme'

/**
 * The symbols take their file names from lowSymbols by position, so both lists must keep the same
 * order. They are spread in first; an entry further down with the same name would replace them.
 */
export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    ...Object.fromEntries(symbols.map((art, id) => [lowSymbols[id]!, () => symbolStill(art, { theme, height: 126 })])),
    bs_bg: airfield,
    fs_bg: evening,
    bs_reel_bg: reels,
    fs_reel_bg: highReels,
    bs_reel_frame: frame,
    fs_reel_frame: highFrame,
    logo,
    // Wrapped in a function because sign needs its text; light and narrow keep their defaults,
    // which gives the number at rest.
    ways_243: () => sign('243'),
    aircraft: lidPlane,
    aircraft_background: lid,
    aircraft_glass: glass,
    aircraft_shadow: shadow,
    rod: beam,
    rod_light_1: beamLight(60, 1),
    rod_light_2: beamLight(130, 0.6),
    light_output: jet,
    small_aircraft: littlePlane,
    round_light: roundLight,
    tile,
    ...news,
  },
  moving: {
    logo: logoShine,
    change01: change,
    change02: sunrise,
    leftlight: searchlight,
    littlefire: flame,
    spark: sparks,
    rodfire_particular: burningBeam,
    fire_line: lineOfLight,
    line_particular: flyingSparks,
    ways_trans: moreWays,
    redline_one: stretch(0),
    redline_two: stretch(1),
    redline_three: stretch(2),
    redline_four: stretch(3),
    redline_five: stretch(4),
  },
  fonts: { trigger_num: { size: 150, weight: 0.7 } },
})
