import type { GameDef, LayerSlot } from '../slotgame/definition'
import {
  freePreShow,
  guards,
  introState,
  preShowAfterRetrigger,
  REFERENCE_ENDS,
  REFERENCE_FLOW,
  REFERENCE_HOLD,
  toWaitStart,
} from '../slotgame/flow'
import {
  ANNOUNCED,
  EFFECTS,
  FREE_MUSIC,
  LONG,
  REFERENCE_SOUNDS,
  RINGS,
  SOFTLY,
  scattersPay,
  when,
} from '../slotgame/sounds'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { Place, StageNode } from '../slotgame/stage/scenery'
import { LINE_WORDS } from '../slotgame/wins/win_words'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { GRID_4X3, pathGame, welcome } from '../slotlib/path_game'
import { type PathArt, PathReveal } from '../slotlib/path_reveal'
import { BASE_LAYERS, FREE_LAYERS } from '../slotlib/standard'
import { Marquee } from './marquee'
import { files } from './resource'
import { rules } from './rules'

const [DARK, BLUE, RED, GOLDEN] = [0, 2, 3, 4]

/** Signs without light are others on every reel. */
const DARK_SIGNS = [DARK, 5, 6, 7]

const path: PathArt = {
  over: {
    start: { clip: '1dlight' },
    right: { clip: 'lightrun2' },
    down: { clip: 'lightrun1', turn: 180 },
    up: { clip: 'lightrun1' },
  },
  under: {
    start: { clip: '1dbg' },
    right: { clip: 'neonbaser' },
    down: { clip: 'neonbase', turn: 180 },
    up: { clip: 'neonbase' },
  },
  lead: 14 / 30,
  step: 10 / 30,
  rest: 0.8,
  sounds: { start: 'sound_cash', run: 'sound_Expending', runEvery: 0.4 },
  opening: {
    look: GOLDEN,
    begin: 'p3_begin',
    loop: 'p3_loop',
    under: { clip: 'p3_bg' },
    value: [0, -33],
    valueScale: 1.25,
    valueAt: 0.95,
    sound: 'sound_Gold_Diamon',
    soundAt: 0.3,
  },
}

const scene = (name: 'bs' | 'fs'): readonly StageNode[] => [
  { picture: `${name}_bg`, z: -2 },
  { skeleton: `${name}_signs`, play: 'life', z: -2 },
  { picture: 'reel_bg', at: GRID_4X3.centre, z: -1 },
  { picture: 'reel_frame', at: GRID_4X3.centre },
]

/** Signs that fly in from the corners. */
const SIGNS: readonly { name: string; of?: StageNode['of']; from: Place; to: Place }[] = [
  { name: 'trans_bg', of: 'screen', from: [132, 644], to: [640, 360] },
  { name: 'trans_neonad', from: [1768, 302], to: [1010, 170] },
  { name: 'trans_goldball', from: [-245, 1004], to: [115, 630] },
]

const words = (picture: string): StageNode => ({ name: 'words', picture, at: [640, 375], opacity: 0 })
/** How many free spins were won, among the words. */
const award = (y: number): StageNode => ({
  in: 'words',
  at: [430, y],
  picture: ({ math }) => `spins_${math.freeSpins.award}`,
})

const NAMES = SIGNS.map(({ name }) => name)
const news = (...nodes: readonly StageNode[]) => ({
  nodes,
  steps: [appears(['words', 'sum'], 0, 0.25)],
  leave: [fades(['words', ...NAMES], 0, 0.3)],
})
/** The base game goes on with the total when it has nothing to light up. */
const closes: PageDef['closes'] = ['PRE_SHOWWIN', 'SHOW_NEWBIGWIN', 'SHOWWIN']

const pages = freePages({
  ground: SIGNS.map(({ name, of, from }) => ({ name, of, picture: name, at: from, scale: 1.8, opacity: 0 })),
  steps: [
    appears(NAMES, 0, 0.25),
    ...SIGNS.flatMap(({ name, to }): Step[] => [
      { at: 0, node: name, do: 'move', to, time: 1 },
      { at: 0, node: name, do: 'scale', to: 1, time: 1 },
    ]),
  ],
  start: {
    nodes: [
      words('trigger_info'),
      award(337),
      { name: 'start', in: 'words', button: { up: 'start_up', down: 'start_down' }, at: [430, 39] },
    ],
    // The base game fades over them.
    steps: [appears(NAMES, 0, 0), appears('words', 1.5, 0.2)],
    leave: [fades('start', 0, 0.1), fades(['words', ...NAMES], 0.09, 0.3)],
  },
  more: news(words('retrigger_info'), award(192)),
  full: news(words('retrigger_max')),
  total: {
    ...news(
      words('check_words'),
      count(freeWin, files.font('check_number'), { name: 'sum', at: [640, 345], opacity: 0, fit: 620 }),
    ),
    closes,
  },
  nothing: { ...news(words('not_win_end')), closes },
})

/** Above the reels, and the current that runs below and over them. */
const layers: readonly LayerSlot[] = [
  { make: (game, group) => new PathReveal(game, group, path, 'under'), depth: -0.5 },
  { make: (game, group) => new PathReveal(game, group, path, 'over'), depth: 5 },
  { make: (game, group) => new Marquee(game, group), depth: 7 },
]

/** Signs with values on four reels. Current runs from the second cell of the first reel to the right, up and down. */
export const game: GameDef = {
  ...pathGame(rules, { looks: [GOLDEN, RED, BLUE], font: files.font('symbol_number'), fit: 156 }),
  ...files,
  layers: { base: [...BASE_LAYERS, ...layers], free: [...FREE_LAYERS, ...layers] },
  look: (id, reel) => (id === DARK ? DARK_SIGNS[reel]! : id),
  opening: welcome([0, 0, 1250, 150, 1250, 100, 0, 0, 0, 2000, 1250, 2000]),
  words: LINE_WORDS,
  flow: [...toWaitStart, ...freePreShow, ...preShowAfterRetrigger, ...introState, ...REFERENCE_FLOW],
  ends: { ...REFERENCE_ENDS, F_SHOWSCATTERWIN: { by: ['count'], after: 0.3 } },
  announceIf: { PRE_SHOWWIN: guards.lineWin, F_PRE_SHOWWIN: guards.lineWin },
  hold: { ...REFERENCE_HOLD, F_SHOW_RETIGGER: 5 },
  resumeAt: 'F_WAIT_START',
  mask: ['F_TRIGGER', 'F_RETRIGGER', 'F_SHOW_RETIGGER'],
  introIn: ['SHOW_NEWBIGWIN'],
  scattersMoveIn: ['F_SHOW_RETIGGER', 'F_PRE_SHOWWIN', 'PRE_SHOWWIN', 'SHOW_NEWBIGWIN'],
  sounds: {
    ...REFERENCE_SOUNDS,
    PRE_SHOWWIN: [],
    SHOW_NEWBIGWIN: [...ANNOUNCED, SOFTLY],
    F_TRIGGER: [EFFECTS, { play: 'sound_trigger' }],
    // Counts roll on until the next state.
    'scatters counted': [],
    F_TRANSLATE: [EFFECTS, LONG, FREE_MUSIC, ...when(scattersPay, RINGS)],
    'free counted': [],
    F_WAIT: when(guards.hasWin, EFFECTS, RINGS),
    F_RETRIGGER: [EFFECTS, { play: 'sound_retrigger' }],
  },
  stage: { base: scene('bs'), free: scene('fs') },
  pages,
}
