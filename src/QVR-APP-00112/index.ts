import type { GameDef, LayerSlot } from '../slotgame/definition'
import {
  freeIntroState,
  freePreShow,
  introState,
  noStopWhile,
  preShowAfterRetrigger,
  REFERENCE_ENDS,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  REFERENCE_PRESS,
  toWaitStart,
} from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { ANNOUNCED, BAND, BASE_MUSIC, RINGS } from '../slotgame/sounds'
import { Scenery, type StageNode } from '../slotgame/stage/scenery'
import type { Group } from '../slotgame/states'
import { LINE_WORDS } from '../slotgame/wins/win_words'
import { appears, count, fades, freePages, freeWin, spinCounter } from '../slotlib/free_pages'
import { pathGame } from '../slotlib/path_game'
import { type PathArt, PathReveal } from '../slotlib/path_reveal'
import { BASE_LAYERS, FREE_LAYERS, GRID_5X4, standard } from '../slotlib/standard'
import { BonusFlash } from './bonus_flash'
import { Expectation } from './expectation'
import { Fireworks, Sky, WaterDance } from './harbour'
import { Lights } from './lights'
import { files } from './resource'
import { rules } from './rules'
import { Signs } from './signs'

const [BLANK, BLUE, RED, GOLDEN] = [0, 2, 3, 4]
/** Every reel has its own picture for cells without a ball. */
const BLANKS = [BLANK, 5, 6, 7, 8]

const expectation = new Expectation({
  from: 2,
  shows: {
    [BLUE]: { wait: 0.627, stays: 0.198 },
    [RED]: { wait: 0.627, stays: 0.198 },
    [GOLDEN]: { wait: 0.825, stays: 0.165 },
  },
  clips: [['absorb'], ['shine_coin'], ['shine_coin'], ['shine_coin_big'], ['emit_cycle', 'exp_burst']],
  sound: 'sound_bighit',
})

const path: PathArt = {
  over: {
    start: { clip: 'dlight' },
    right: { clip: 'lightrun' },
    down: { clip: 'lightrun', turn: 90 },
    up: { clip: 'lightrun', turn: -90 },
  },
  under: {
    start: { clip: 'dbg' },
    right: { clip: 'neobase' },
    down: { clip: 'neobaser', turn: 180 },
    up: { clip: 'neobaser' },
  },
  lead: 14 / 30,
  step: 10 / 30,
  rest: 0.8,
  sounds: { start: 'sound_cash', run: 'sound_Expending', runEvery: 10 / 30 },
  covered: expectation.stays,
  burst: ['exp_burst', 'emit_cycle'],
  opening: {
    look: GOLDEN,
    begin: 'p3_begin',
    loop: 'p3_loop',
    under: { clip: 'p3_bg' },
    value: [0, 0],
    valueScale: 32 / 26,
    valueAt: 0.95,
    sound: 'sound_Gold_Diamon',
    soundAt: 0.01,
    alone: ['base', 'free'],
    together: true,
  },
}

// The stage

const REELS = { landscape: GRID_5X4.landscape.centre, portrait: GRID_5X4.portrait.centre } as const
/** Upright the reels are smaller. */
const SMALL = GRID_5X4.portrait.cell[0] / GRID_5X4.landscape.cell[0]
const scale = { landscape: 1, portrait: SMALL }

/** The same picture in another shape for upright screens. */
const fitted =
  (picture: string) =>
  ({ orientation }: Game) =>
    orientation === 'portrait' ? `${picture}_m` : picture

const stage = (group: Group): readonly StageNode[] => [
  { picture: fitted(group === 'base' ? 'bs_bg' : 'fs_bg'), z: -1 },
  { picture: group === 'base' ? 'bs_frame' : 'fs_frame', at: REELS, scale },
  {
    clip: 'logo',
    pause: 3,
    // Upright it is as wide as the screen, below the ribbon with the news.
    at: { landscape: [640, 676], portrait: [360, 1090] },
    scale: { landscape: 1, portrait: 1.36 },
  },
]

const BOARDS = { landscape: 1, portrait: 0.6 }
/** What stands before the sky and its fireworks. At night lanterns hang on arms beside the reels. */
const quay = (group: Group): readonly StageNode[] => [
  { picture: 'board_left', at: { landscape: [90, 190], portrait: [66, 996] }, scale: BOARDS },
  { picture: 'board_right', at: { landscape: [1154, 196], portrait: [654, 992] }, scale: BOARDS },
  ...(group === 'free'
    ? ([-1, 1] as const).map((side): StageNode => {
        const place = [640 + 510 * side, 470] as const
        return { picture: 'arm', at: place, scale: { landscape: [side, 1], portrait: 0 } }
      })
    : []),
  { picture: group === 'base' ? 'bs_reel_bg' : 'fs_reel_bg', at: REELS, scale },
]

const layersOf = (group: Group): readonly LayerSlot[] => [
  ...(group === 'base' ? BASE_LAYERS : FREE_LAYERS),
  { make: (game) => new Sky(game), depth: -0.9 },
  { make: (game) => new Fireworks(game, group), depth: -0.8 },
  ...(group === 'free' ? [{ make: (game: Game) => new WaterDance(game), depth: -0.7 }] : []),
  { make: (game) => new Scenery(game, quay(group)), depth: -0.6 },
  { make: (game) => new PathReveal(game, group, path, 'under'), depth: -0.5 },
  { make: (game) => new Lights(game, group), depth: 2 },
  { make: (game) => new Signs(game, group), depth: 2 },
  { make: (game) => new BonusFlash(game, group), depth: 4 },
  { make: expectation.layer, depth: 4.5 },
  { make: (game) => new PathReveal(game, group, path, 'over'), depth: 5 },
]

// What is told in the free game stands on a tile before the lit harbour.

const MIDDLE = { landscape: [640, 372], portrait: [360, 728] } as const
const words = (picture: string): StageNode => ({ in: 'tile', picture })
/** How many free games were won. */
const award = (y: number): StageNode => ({
  in: 'tile',
  at: [450, y],
  picture: ({ math }) => `spins_${math.freeSpins.award}`,
})

const night: StageNode = { name: 'night', picture: fitted('fs_bg'), z: -1 }
const tile: StageNode = {
  name: 'tile',
  picture: 'trans_tile',
  at: MIDDLE,
  scale: { landscape: 1, portrait: 0.8 },
  opacity: 0,
}
/** The tile comes over the reels, once the show of a last large win has gone. */
const told = (...nodes: readonly StageNode[]) => ({
  nodes: [{ ...night, opacity: 0 }, tile, ...nodes],
  steps: [appears('night', 0, 0.3), appears('tile', 0.4, 0.2)],
})
const leave = [fades(['night', 'tile'], 0, 0.3)]

const pages = freePages({
  start: {
    nodes: [
      night,
      tile,
      words('trigger_info'),
      award(258),
      { name: 'start', in: 'tile', button: { up: 'start_up', down: 'start_down' }, at: [450, 82] },
    ],
    steps: [appears('tile', 0, 0.2)],
    leave: [fades('start', 0, 0.1), fades(['night', 'tile'], 0.09, 0.3)],
  },
  more: { ...told(words('retrigger_info'), award(214)), leave },
  full: { ...told(words('retrigger_max')), leave },
  total: {
    ...told(words('check_words'), count(freeWin, files.font('check_number'), { in: 'tile', at: [450, 210], fit: 720 })),
    closes: 'PRE_SHOWWIN',
  },
  nothing: { ...told(words('not_win_end')), closes: 'PRE_SHOWWIN' },
})

/** Balls with values on five reels. A win spreads from the second cell of the first reel to the right, up and down. */
export const game: GameDef = {
  ...pathGame(rules, { looks: [GOLDEN, RED, BLUE], font: files.font('symbol_number'), fit: 134 }),
  ...files,
  soundStyle: 'jazz-4lv',
  grid: GRID_5X4,
  orientations: ['landscape', 'portrait'],
  lying: ['bs_bg', 'fs_bg', 'spotlight', 'price_sign'],
  layers: { base: layersOf('base'), free: layersOf('free') },
  look: (id, reel) => (id === BLANK ? BLANKS[reel]! : id),
  words: { ...LINE_WORDS, offLine: 0xffffff },
  nearWin: [{ role: 'scatter', need: 3, reels: [0, 1, 2, 3] }],
  flow: [...toWaitStart, ...freePreShow, ...preShowAfterRetrigger, ...introState, ...freeIntroState, ...REFERENCE_FLOW],
  ends: { ...REFERENCE_ENDS, F_SHOWSCATTERWIN: { by: ['count'], after: 0.7 } },
  hold: { ...REFERENCE_HOLD, F_SHOW_RETIGGER: 5 },
  press: {
    ...REFERENCE_PRESS,
    ...noStopWhile((game) => expectation.stays(game) !== undefined),
    F_SHOW_RETIGGER: 'none',
  },
  introIn: ['SHOW_NEWBIGWIN', 'F_SHOW_NEWBIGWIN'],
  sounds: {
    ...standard.sounds,
    PRE_SHOWWIN: [{ ...BASE_MUSIC, fade: 0.5 }],
    SHOW_NEWBIGWIN: ANNOUNCED,
    'base counted': [RINGS],
    'scatters counted': [RINGS],
    F_SHOW_NEWBIGWIN: ANNOUNCED,
    F_SHOWWIN: BAND,
  },
  stage: { base: stage('base'), free: stage('free') },
  pages: [...pages, spinCounter({ landscape: [84, 344], portrait: [176, 966] }, 0x14063a)],
  steps: { onReelRest: expectation.onReelRest },
}
