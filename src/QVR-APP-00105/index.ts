import type { GameDef } from '../slotgame/definition'
import { changeWins, REFERENCE_FLOW, REFERENCE_PRESS, toWaitStart } from '../slotgame/flow'
import { moduleCommand } from '../slotgame/protocol/codec'
import { ModuleCommandID, SelectVolatileCommandSchema } from '../slotgame/protocol/module_command_pb'
import { ANNOUNCED, BASE_MUSIC, CHANGES, EFFECTS, FREE_MUSIC, LONG, MUSIC, RINGS, TOTAL } from '../slotgame/sounds'
import type { PageDef } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { standard } from '../slotlib/standard'
import { files } from './resource'
import { resumed, SpiceMenu, served, signs, spiceOf } from './spice_menu'

/** What stands in the window before the first order, reel by reel. */
const WELCOME = [5, 2, 9, 3, 0, 7, 1, 2, 4, 8, 0, 3, 6, 2, 10]

/** The middle of the reels. */
const REELS = standard.grid.landscape.centre
/** Where it says from which sides wins pay, above the number of ways. */
const SIDES = [161, 498] as const

const scene = (background: string, reels: string, moving: readonly StageNode[]): readonly StageNode[] => [
  { picture: background, z: -2 },
  { picture: reels, at: REELS, z: -1 },
  ...moving,
  { picture: 'reel_frame', at: REELS },
  { picture: 'gametype', at: [161, 337], z: 1 },
]

/** What moves on both sides of the street, the right one turned round. */
const onSides = (y: number, node: StageNode): readonly StageNode[] => [
  { ...node, of: 'left', at: [92, y], z: -1 },
  { ...node, of: 'right', at: [1188, y], scale: [-1, 1], z: -1 },
]

/** The kitchen catches fire with joy, dishes fly up, and the cook waits for a sign. */
const start = {
  ends: { state: 'F_WAIT_START', press: 3 },
  nodes: [
    { name: 'glow', of: 'screen', skeleton: 'anm_trigger_b_json' },
    { name: 'flames', of: 'screen', skeleton: 'anm_coin_b_json', z: 1 },
    { name: 'dishes', skeleton: 'anm_coin_a_json', z: 2 },
    { name: 'cook', skeleton: 'anm_trigger_a_json', at: [640, 402], scale: 0.9, z: 3 },
    { name: 'start', button: { up: 'wait_btn_up', down: 'wait_btn_down' }, at: [640, 162], z: 4, opacity: 0 },
  ],
  steps: [
    { at: 0, node: '', do: 'sound', to: 'sound_trans' },
    { at: 0, node: ['glow', 'cook'], do: 'clip', to: 'info' },
    { at: 0, node: ['dishes', 'flames'], do: 'clip', to: 'begin' },
    { at: 2.8, node: ['dishes', 'flames'], do: 'clip', to: 'loop', loop: true },
    appears('start', 3, 0.25),
  ],
  leave: [
    { at: 0, node: '', do: 'sound', to: 'sound_start' },
    fades('start', 0, 0.1),
    { at: 0, node: 'glow', do: 'fade', to: 0, time: 0.5 },
    { at: 0, node: 'cook', do: 'scale', to: 0, time: 0.5, ease: 'backIn' },
    { at: 0.166, node: 'dishes', do: 'move', to: [640, -360], time: 0.4 },
    { at: 0.2, node: 'flames', do: 'move', to: [640, -720], time: 0.4 },
  ],
} satisfies Partial<PageDef>

/** A board with words pops up. */
const notice = (words: string) =>
  ({
    nodes: [
      { name: 'tile', picture: 'tile', at: REELS, scale: 0, opacity: 0 },
      { name: 'words', picture: words, at: REELS, scale: 0, opacity: 0 },
    ],
    steps: [
      { at: 0, node: ['tile', 'words'], do: 'fade', to: 255, time: 0.2 },
      { at: 0, node: ['tile', 'words'], do: 'scale', to: 1.2, time: 0.2 },
      { at: 0.2, node: ['tile', 'words'], do: 'scale', to: 1, time: 0.2 },
    ],
    leave: [{ at: 0, node: ['tile', 'words'], do: 'fade', to: 0, time: 0.5 }],
  }) satisfies Partial<PageDef>

const news = freePages({
  start,
  more: notice('fs_retriggerwords'),
  full: notice('retrigger_max'),
  total: {
    nodes: [
      { name: 'tile', picture: 'tile', at: REELS, opacity: 0 },
      { name: 'words', picture: 'fs_checkwords', at: REELS, opacity: 0 },
      count(freeWin, files.font('fs_check_number'), { name: 'sum', at: [640, 322], opacity: 0, fit: 630 }),
    ],
    steps: [{ at: 0, node: ['tile', 'words', 'sum'], do: 'fade', to: 255, time: 0.2, ease: 'sineIn' }],
  },
})

/** Five reels, 243 ways. The player says how hot; three woks on fire open a kitchen whose dishes turn into one. */
export const game: GameDef = {
  ...standard,
  ...files,
  soundStyle: 'chinese-4lv',
  layers: {
    base: [...standard.layers.base, { make: (game) => new SpiceMenu(game), depth: 5 }],
    free: standard.layers.free,
  },
  look: (id, _reel, _group, game) => served(id, game),
  opening: (game) => (resumed(game) ? undefined : { window: WELCOME }),
  // The dishes that have opened the kitchen.
  freeOpening: ({ math }) => math.result('base')?.stages.at(-1)?.window ?? [],
  nearWin: [{ role: 'scatter', need: 3, inSequence: true }],
  cap: 70,
  flow: [...toWaitStart, ...changeWins, ...REFERENCE_FLOW],
  press: { ...REFERENCE_PRESS, F_SHOWSCATTERWIN: 'none', F_SHOW_RETIGGER: 'none' },
  resumesAfter: 1,
  blink: { base: 0.5, free: 0.4 },
  clearsWins: 'all',
  change: { clip: 'BEF_CHANGESYB', under: 'AFT_CHANGESYB', goes: 'shrinks', swap: 1, end: 1.7 },
  sounds: {
    ...standard.sounds,
    ...CHANGES,
    PRE_SHOWWIN: [...ANNOUNCED, BASE_MUSIC],
    F_TRANSLATE: [LONG],
    F_WAIT_START: [LONG, FREE_MUSIC],
    // Oil hisses a moment after the flames have closed over the dishes.
    F_CHANGESYB_PRESHOWWIN: [LONG, { play: 'sound_changesyb', after: 0.2 }],
    'free cut': [EFFECTS, RINGS],
    F_CHEKRESULT: [MUSIC, TOTAL],
  },
  stage: {
    base: [
      ...scene('bs_bg', 'reel_bg', onSides(360, { skeleton: 'anm_background_json', play: 'bsg' })),
      { picture: 'bs_gametype', at: SIDES, z: 1 },
    ],
    free: [
      ...scene('fs_bg', 'fs_reel_bg', onSides(318, { clip: 'BGANM' })),
      { picture: 'fs_gametype', at: SIDES, z: 1 },
      ...signs,
    ],
  },
  pages: news,
  climb: 0.2,
  steps: {
    // The base game has five strips for each level.
    stripsFor: (strips, reel, { stripIndex }, game) =>
      strips[strips.length > 5 ? reel + 5 * (stripIndex ?? spiceOf(game)) : reel],
    commands: (game) => [
      moduleCommand(SelectVolatileCommandSchema, { id: ModuleCommandID.kSelectVolatile, volatileId: spiceOf(game) }),
    ],
  },
}
