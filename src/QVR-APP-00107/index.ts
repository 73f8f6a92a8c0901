import { CentFormat } from '../lib/lib_func'
import type { GameDef, LayerSlot } from '../slotgame/definition'
import {
  type FlowRow,
  freeIntroState,
  freePreShow,
  guards,
  introState,
  noStopWhile,
  preShowAfterRetrigger,
  REFERENCE_ENDS,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  REFERENCE_PRESS,
  toWaitStart,
} from '../slotgame/flow'
import { quietMinus } from '../slotgame/keys'
import { moduleCommand } from '../slotgame/protocol/codec'
import { ModuleCommandID, SpinIndexCommandSchema } from '../slotgame/protocol/module_command_pb'
import { ANNOUNCED, BAND, BASE_MUSIC, EFFECTS, REFERENCE_SOUNDS, when } from '../slotgame/sounds'
import type { Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { GRID_4X3, pathGame, welcome } from '../slotlib/path_game'
import { type PathArt, PathReveal } from '../slotlib/path_reveal'
import { BASE_LAYERS, FREE_LAYERS, slowInTurbo } from '../slotlib/standard'
import { passing } from './passing'
import { isCalled, PumpkinCall } from './pumpkin_call'
import { ReelLight } from './reel_light'
import { files } from './resource'
import { offerOf, RespinOffer } from './respin_offer'
import { rules } from './rules'
import { Sign } from './sign'

const [NIGHT, BLUE, RED, GOLDEN] = [0, 2, 3, 5]
/** Other things stand in the dark on every reel. */
const IN_THE_DARK = [NIGHT, 6, 7, 8]

const swirl = { clip: 'swirl', loop: 'swirl_loop' }
const path: PathArt = {
  over: {
    start: { clip: 'ghost_start' },
    right: { clip: 'ghost_right' },
    down: { clip: 'ghost_down' },
    up: { clip: 'ghost_up' },
  },
  under: { start: swirl, right: swirl, down: swirl, up: swirl },
  lead: 1,
  step: 1.1,
  rest: 0.8,
  sounds: { start: 'sound_cash', run: 'sound_Expending', runEvery: 1.1 },
  call: { is: isCalled, after: 2.5 },
  opening: {
    look: GOLDEN,
    begin: 'golden_apple_start',
    loop: 'golden_apple',
    under: { clip: 'golden_apple_bg', loop: 'golden_apple_bg' },
    value: [0, -14],
    valueAt: 0.8,
    sound: 'sound_Gold_Diamon',
    soundAt: 0.3,
    alone: ['base'],
    stillFrom: 25,
  },
}

const more: readonly LayerSlot[] = [
  { make: (game, group) => new ReelLight(game, group), depth: -0.6 },
  { make: (game, group) => new PathReveal(game, group, path, 'under'), depth: -0.5 },
  { make: (game, group) => new PathReveal(game, group, path, 'over'), depth: 5 },
  { make: (game, group) => new PumpkinCall(game, group), depth: 6 },
  { make: (game, group) => new Sign(game, group), depth: 7 },
]

const scene = (name: 'bs' | 'fs', reels: string): readonly StageNode[] => [
  { picture: `${name}_bg`, z: -3 },
  { skeleton: `${name}_life`, play: 'life', z: -2 },
  { picture: 'stone', at: [640, 349], z: -1.5 },
  { picture: reels, at: GRID_4X3.centre, z: -1 },
  { picture: 'reel_frame', at: GRID_4X3.centre },
]

/** Words before a lantern whose light closes in, and who came to see on both sides of it. */
const words = (picture: string, y = 395): StageNode => ({ name: 'words', picture, at: [640, y], opacity: 0 })
/** How many free spins were won, among the words. */
const award = (y: number): StageNode => ({
  in: 'words',
  at: [430, y],
  picture: ({ math }) => `spins_${math.freeSpins.award}`,
})
const guests = ['guests_left', 'guests_right']
const swoosh: Step = { at: 0, node: '', do: 'sound', to: 'sound_trans' }
const told = [swoosh, appears('words', 0, 0.25)]

const closes = ['PRE_SHOWWIN', 'SHOW_NEWBIGWIN', 'SHOWWIN'] as const

const pages = freePages({
  ground: [
    { name: 'lantern', of: 'screen', picture: 'lantern', at: [640, 360], opacity: 0, scale: 1.5 },
    { name: 'guests_left', picture: 'guests', at: [240, 360], opacity: 0 },
    { name: 'guests_right', picture: 'guests', at: [1040, 360], opacity: 0, scale: [-1, 1] },
  ],
  steps: [
    appears(['lantern', ...guests], 0, 0.4),
    { at: 0, node: 'lantern', do: 'scale', to: 1, time: 1, ease: 'cubicOut' },
  ],
  start: {
    nodes: [
      words('trigger_info'),
      award(212),
      { name: 'start', button: { up: 'start_up', down: 'start_down' }, at: [639, 184], opacity: 0 },
    ],
    closes: 'F_WAIT_START_2',
    ends: { state: 'F_WAIT_START', press: 2 },
    // The base game dissolves into the lantern.
    steps: [appears(['lantern', ...guests], 0, 0), swoosh, appears('words', 1), appears('start', 1, 1)],
    leave: [fades('start', 0, 0.2), fades(['words', 'lantern', ...guests], 0.15, 0.2)],
  },
  more: { nodes: [words('retrigger_info'), award(148)], steps: told },
  full: { nodes: [words('retrigger_max', 375)], steps: told },
  total: {
    nodes: [
      words('check_words'),
      count(freeWin, files.font('check_number'), { in: 'words', at: [430, 201], fit: 820 }),
    ],
    steps: [appears('words', 0, 0.25)],
    closes,
  },
  nothing: { nodes: [words('not_win_end')], steps: [appears('words', 0, 0.25)], closes },
})

/** The start page closes before the first free spin turns. */
const closeStart: readonly FlowRow[] = [
  { from: 'F_WAIT_START', to: 'F_WAIT_START_2' },
  { from: 'F_WAIT_START_2', to: 'F_SPIN' },
]

/** The title of a large win leaves the music half of its volume. */
const announced = [...ANNOUNCED, ...when(guards.tier, { duck: 0.5 })]

const apples = pathGame(rules, { looks: [GOLDEN, RED, BLUE], font: files.font('symbol_number'), fit: 144 })

/** Apples with values on four reels. A ghost floats from the middle of the first reel to the right, up and down. */
export const game: GameDef = {
  ...apples,
  ...files,
  values: { ...apples.values, weights: passing, format: CentFormat },
  // Bats that stand have been heard. The third of a spin sounds as large as the fourth.
  nearWin: [{ role: 'scatter', need: 3, sounds: ({ math }) => (math.turning ? [1, 1, 2, 4] : [1, 2, 4, 4]) }],
  quiet: (game, code) => quietMinus(game, code) || game.controller.state === 'F_WAIT_START_2',
  soundStyle: 'jazz-4lv',
  layers: {
    base: [...BASE_LAYERS, ...more, { make: (game) => new RespinOffer(game), depth: 8 }],
    free: [...FREE_LAYERS, ...more],
  },
  look: (id, reel) => (id === NIGHT ? IN_THE_DARK[reel]! : id),
  opening: welcome([0, 0, 0, 50, 100, 100, 150, 2500, 2000, 0, 0, 0]),
  flow: [
    ...toWaitStart,
    ...closeStart,
    ...freePreShow,
    ...preShowAfterRetrigger,
    ...introState,
    ...freeIntroState,
    ...REFERENCE_FLOW,
  ],
  ends: { ...REFERENCE_ENDS, F_SHOWWIN: { by: ['count'] } },
  announceIf: { F_PRE_SHOWWIN: guards.lineWin },
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 0.3, F_WAIT_START_2: 0.4, F_SHOW_RETIGGER: 5 },
  press: {
    ...REFERENCE_PRESS,
    F_WAIT_START_2: 'next',
    ...noStopWhile(({ math }) => math.turning !== undefined),
    F_SHOW_RETIGGER: 'none',
    IDLE: (game, seconds) => (offerOf(game)?.keeps(seconds) ? 'none' : 'spin'),
  },
  wayIn: 'announced',
  freeOpening: ({ grid }) => Array(grid.cells).fill(NIGHT),
  resumeAt: 'F_WAIT_START',
  resumesAfter: 1,
  passes: { alone: 12 },
  slowSound: (reel, game) =>
    game.math.turning ? `sound_Reslowmotion_${game.speedUp._speed_up_mode ? 2 : 1}` : slowInTurbo(reel, game),
  introIn: ['SHOW_NEWBIGWIN', 'F_SHOW_NEWBIGWIN'],
  stage: { base: scene('bs', 'reel_bg'), free: scene('fs', 'fs_reel_bg') },
  sounds: {
    ...REFERENCE_SOUNDS,
    PRE_SHOWWIN: [BASE_MUSIC],
    SHOW_NEWBIGWIN: announced,
    F_SHOW_NEWBIGWIN: announced,
    F_SHOWWIN: BAND,
    'free counted': [EFFECTS, { end: 'band' }],
  },
  pages,
  steps: {
    commands: (game) => [
      moduleCommand(SpinIndexCommandSchema, {
        id: ModuleCommandID.kSpinIndex,
        spinIdx: offerOf(game)?.spin.number ?? 0,
      }),
    ],
    turningReels: (game) => offerOf(game)?.spin.reels,
    /** Four for each of two sets, then two for each respin. */
    stripsFor: (strips, reel, { stripIndex = 0, respinReels = [] }) => {
      const respin = respinReels[reel] ?? 0
      if (respin !== 1 && respin !== 2) return strips[4 * stripIndex + reel]
      return strips[6 + 2 * respin + (respinReels.indexOf(respin) === reel ? 0 : 1)]
    },
  },
}
