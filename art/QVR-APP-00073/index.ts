/*
 * Gathers all that is drawn for this game and hands it to gameArt in one call, together with the
 * list of files. Stills, moving pictures, the skeleton and the particles are keyed by name.
 */
import { files } from '../../src/QVR-APP-00073/resource'
import { gameArt } from '../recipes/game'
import { particles } from '../recipes/particles'
import {
  bigWild,
  bigWildAppears,
  danceOf,
  grandFinale,
  outlineLoops,
  outlineOpens,
  thirds,
  wideWildAppears,
  wildAppears,
  wildWins,
} from './moving'
import { logo, news } from './pages'
import { candyland, candyReels, dancers, frame, parlour, parlourReels, snowflake, sugar, ways } from './stage'
import { reels, symbols, theme } from './theme'

/**
 * The thirds of the dancers come after the game's own symbols, so the ids the help pages count on
 * do not move. The room of 20 equals ROOM in moving.ts.
 */
export const pictures = gameArt(files, {
  theme: reels,
  symbols: [...symbols, ...thirds('ballerina'), ...thirds('prince')],
  cell: { room: 20 },
  pictures: {
    bs_theme: parlour,
    fs_theme: candyland,
    bs_bg_1: parlourReels,
    fs_bg_1: candyReels,
    reel_frame: frame,
    logo,
    gametype: ways,
    sym_0_2: bigWild,
    ...news,
  },
  moving: {
    wild5: wildWins,
    // Wrapped, because danceOf must also be told who dances; the name becomes the prefix of the
    // frames.
    p1_1x3_w: (name) => danceOf('ballerina', name),
    // The same dance with the other dancer.
    p1_1x3_m: (name) => danceOf('prince', name),
    showwild1x1: wildAppears,
    showwild1x3: wideWildAppears,
    showwildbig: bigWildAppears,
    wild3x5: grandFinale,
    outline_open: outlineOpens,
    outline_loop: outlineLoops,
  },
  skeletons: { company: dancers },
  fonts: { fs_check_number_png: { material: theme.letters, size: 148 } },
  helpTheme: { ...reels, face: theme.face },
  others: {
    'anm/snow.particles.json': particles(snowflake, {
      count: 70,
      duration: -1,
      life: [11, 2],
      spreadX: 660,
      spreadY: 8,
      angle: [-90, 12],
      speed: [62, 22],
      startSize: [11, 6],
      startColor: [1, 1, 1, 0.85],
    }),
    'anm/sugar.particles.json': particles(sugar, {
      count: 46,
      duration: -1,
      life: [3, 1.5],
      spreadX: 640,
      spreadY: 300,
      angle: [-90, 30],
      speed: [22, 12],
      startSize: [6, 4],
      endSize: [26, 12],
      startSpin: [0, 90],
      endSpin: [120, 90],
      endColor: [1, 1, 1, 0],
      glow: true,
    }),
  },
})
