import { DIGITS } from '../lib/number_cells'
import type { GameDef, SymbolInfo } from '../slotgame/definition'
import { hasFreeWin, isFull, REFERENCE_FLOW, REFERENCE_PRESS, toWaitStart } from '../slotgame/flow'
import { FREE_MUSIC_AT_ONCE, REFERENCE_CUES } from '../slotgame/game_sounds'
import { LINES_50 } from '../slotgame/math/pay_lines'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { FontDef, StageNode } from '../slotgame/stage/scenery'
import { randomWilds } from '../slotlib/random_wilds'
import { standard } from '../slotlib/standard'
import { help } from './pay_table_config'
import { animation, later, res } from './resource'

const symbols: SymbolInfo[] = [
  { animation: 'Wild', role: 'wild' },
  { animation: 'Bonus', role: 'scatter', order: 3 },
  { animation: 'P1', order: 3 },
  { animation: 'P2' },
  { animation: 'P3' },
  { animation: 'P4' },
  ...Array.from({ length: 6 }, () => ({})),
].map((symbol, id) => ({ pic: `sym_${id}_png`, ...symbol }))

const REELS = [640, 340] as const
const FONT: FontDef = { picture: 'fs_check_number_png', cell: [50, 131], cells: DIGITS }

const scene = (name: 'bs' | 'fs', company: StageNode): readonly StageNode[] => [
  { picture: `${name}_theme_png`, z: -3 },
  { picture: `${name}_bg_1_png`, at: REELS, z: -1 },
  { picture: 'reel_frame_png', at: REELS },
  { picture: 'gametype_png', at: [84, 318], z: 1 },
  { clip: 'Logo', pause: 5, at: [640, 645], z: 2 },
  { ...company, z: 3 },
]

/** News stand in the hold of the wreck, above the panel's large button. */
const news = (...nodes: readonly StageNode[]): readonly StageNode[] => [
  { name: 'hold', picture: 'fs_tile_png', at: REELS },
  ...nodes,
]
const WORDS = [640, 362] as const
const NUMBER = [640, 384] as const
const appears: Step = { at: 0, node: 'hold', do: 'fade', to: 255, time: 0.3 }

const INTRO = ['words', 'spins', 'start']

/** The water closes over the ship, the captain dives, and at the wreck he waits for the player. */
const start: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  closes: 'F_SPIN',
  ends: { state: 'F_WAIT_START', press: 1.98 },
  nodes: [
    ...news(
      { name: 'words', picture: 'fs_waitstartwords_png', at: WORDS, opacity: 0 },
      { name: 'spins', number: { font: FONT, value: ({ math }) => math.freeSpins.total }, at: NUMBER, opacity: 0 },
      {
        name: 'start',
        button: { up: 'fs_featurestartbtn_00_png', down: 'fs_featurestartbtn_01_png' },
        at: [640, 184],
        opacity: 0,
      },
    ),
    { name: 'dive', skeleton: 'tran', hidden: true },
    { name: 'splash', picture: 'tran_bg' },
  ],
  steps: [
    { at: 0.495, node: 'splash', do: 'fade', to: 0, time: 0.33 },
    { at: 0.495, node: 'dive', do: 'show' },
    { at: 0.495, node: 'dive', do: 'clip', to: 'animation' },
    { at: 1.485, node: 'dive', do: 'fade', to: 0, time: 0.495 },
    ...INTRO.map((node): Step => ({ at: 1.485, node, do: 'fade', to: 255, time: 0.495 })),
  ],
  leave: ['hold', ...INTRO].map((node) => ({ at: 0, node, do: 'fade', to: 0, time: 0.495 })),
}

const retrigger: PageDef = {
  group: 'free',
  opens: 'F_SHOW_RETIGGER',
  when: (game) => !isFull(game),
  closes: 'F_SHOWWIN',
  nodes: news(
    { picture: 'fs_retriggerwords_png', at: WORDS },
    { number: { font: FONT, value: ({ math }) => math.freeSpins.award }, at: NUMBER },
  ),
  steps: [appears],
}
const retriggerMax: PageDef = {
  ...retrigger,
  when: isFull,
  nodes: news({ picture: 'fs_retriggermax_png', at: WORDS }),
}

const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  when: hasFreeWin,
  closes: 'SHOWWIN',
  nodes: news(
    { picture: 'fs_checkwords_png', at: WORDS },
    {
      at: NUMBER,
      number: {
        font: FONT,
        value: ({ math }) => math.cents(math.freeSpins.credit),
        fit: 788,
      },
    },
  ),
  steps: [appears],
}
const nothing: PageDef = {
  ...total,
  when: (game) => !hasFreeWin(game),
  nodes: news({ picture: 'fs_bonunscomplete_png', at: WORDS }),
}

/** Five reels, 243 ways. Three compasses lead to a wreck, where treasure chests open one by one and make the reels wild. */
export const game: GameDef = {
  ...standard,
  ...randomWilds({ clip: 'Wild2', every: 1, sound: 'sound_randomwild' }),
  id: 'QVR-APP-00035',
  symbols,
  wayColors: LINES_50.map(({ color }) => color),
  nearWin: [{ role: 'scatter', need: 3, reels: [0, 2, 4] }],
  res,
  clips: animation,
  later,
  help,
  flow: [...toWaitStart, ...REFERENCE_FLOW],
  press: { ...REFERENCE_PRESS, F_SPINSTOPING: 'none' },
  sceneAt: 'F_TRANSLATE',
  resumeAt: 'F_WAIT_START',
  frame: 'line',
  soundCues: [...REFERENCE_CUES, ...FREE_MUSIC_AT_ONCE],
  stage: {
    base: scene('bs', { skeleton: 'company', play: 'watch' }),
    free: scene('fs', { skeleton: 'depths', play: 'dive' }),
  },
  pages: [start, retrigger, retriggerMax, total, nothing],
  climb: 0.05,
}
