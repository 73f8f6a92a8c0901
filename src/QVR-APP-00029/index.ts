import { DIGITS } from '../lib/number_cells'
import type { GameDef, SymbolInfo } from '../slotgame/definition'
import { guards, hasFreeWin, REFERENCE_FLOW, REFERENCE_HOLD, REFERENCE_PRESS, toWaitStart } from '../slotgame/flow'
import { FREE_MUSIC_AT_ONCE, REFERENCE_CUES } from '../slotgame/game_sounds'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { FontDef, StageNode } from '../slotgame/stage/scenery'
import { randomWilds } from '../slotlib/random_wilds'
import { standard } from '../slotlib/standard'
import { help } from './pay_table_config'
import { animation, later, res } from './resource'

const symbols: SymbolInfo[] = [
  { animation: 'WW', role: 'wild' },
  { animation: 'C1', role: 'scatter', order: 1 },
  { animation: 'P1' },
  { animation: 'P2' },
  { animation: 'P3' },
  { animation: 'P4' },
  { animation: 'P5' },
  ...Array.from({ length: 5 }, () => ({})),
].map((symbol, id) => ({ pic: `symbol_${String(id).padStart(2, '0')}`, ...symbol }))

const REELS = [640, 340] as const
/** The panel's large button reaches into the reels' window. */
const BANNER = [643, 368] as const
const FONT: FontDef = { picture: 'fs_check_number_png', cell: [48, 136], cells: DIGITS }

const logo: StageNode = { picture: 'logo_png', at: [640, 637], z: 2 }

const scene = (name: 'bs' | 'fs'): readonly StageNode[] => [
  { picture: `${name}_theme_png`, z: -3 },
  { picture: `${name}_reel_bg_png`, at: REELS, z: -1 },
  { picture: 'reel_frame', at: REELS },
  { picture: 'game_png', at: [82, 318], z: 1 },
  logo,
  { skeleton: 'bees', play: 'fly', z: 3 },
]

/** It leaps when flowers bring more free games. */
const spinCounter: StageNode = {
  at: [82, 132],
  z: 2,
  text: {
    text: ({ panel: { freeSpins } }) => (freeSpins ? `${freeSpins.current} of ${freeSpins.total}` : ''),
    style: { font: 'Titan', size: 40, color: 0xfff1b8, outline: 5, outlineColor: 0x4a1c02 },
    fit: 132,
  },
  rows: [{ on: 'F_SHOW_RETIGGER', do: 'swell' }],
}

// The inside of the hive covers everything for news.

const cover: readonly StageNode[] = [
  { name: 'cover', picture: 'fs_theme_png', opacity: 0 },
  { in: 'cover', picture: 'trans_bg', at: REELS },
  { in: 'cover', picture: 'reel_frame', at: REELS },
  { in: 'cover', picture: 'logo_png', at: [640, 637] },
]
const covers: Step = { at: 0, node: 'cover', do: 'fade', to: 255, time: 0.55, ease: 'sineOut' }

const start: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  when: guards.spinsLeft,
  closes: 'F_SPIN',
  ends: { state: 'F_WAIT_START', press: 0.5 },
  nodes: [
    ...cover,
    { name: 'words', picture: 'fs_waitstartwords_png', at: BANNER },
    {
      name: 'spins',
      number: { font: FONT, value: ({ math }) => math.freeSpins.total },
      at: [BANNER[0], BANNER[1] + 6],
    },
    {
      name: 'start',
      button: { up: 'fs_featurestartbtn_00_png', down: 'fs_featurestartbtn_01_png' },
      at: [643, 176],
      scale: 0,
    },
  ],
  steps: [
    covers,
    { at: 0.5, node: 'start', do: 'scale', to: 1, time: 0.3, ease: 'backOut' },
    { at: 1.2, node: 'start', do: 'scale', to: 1.06, time: 0.5, ease: 'sineInOut', again: 0.5 },
    { at: 1.7, node: 'start', do: 'scale', to: 1, time: 0.5, ease: 'sineInOut', again: 0.5 },
  ],
  leave: [
    ...['words', 'spins', 'start'].map((node): Step => ({ at: 0, node, do: 'hide' })),
    { at: 0, node: 'cover', do: 'fade', to: 0, time: 0.33 },
  ],
}

const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  when: hasFreeWin,
  closes: 'SHOWWIN',
  nodes: [
    ...cover,
    { picture: 'fs_checkwords_png', at: [BANNER[0], BANNER[1] - 20] },
    {
      at: [BANNER[0], BANNER[1] - 8],
      number: {
        font: FONT,
        value: ({ math }) => math.cents(math.freeSpins.credit),
        fit: 700,
      },
    },
  ],
  steps: [covers],
}
const nothing: PageDef = {
  ...total,
  when: (game) => !hasFreeWin(game),
  nodes: [...cover, { picture: 'fs_bonunscomplete_png', at: BANNER }],
}

/** Five reels, 243 ways. Three sunflowers lead into the hive, where honey drops onto the reels and makes them wild. */
export const game: GameDef = {
  ...standard,
  ...randomWilds({ clip: 'WW', falls: true, sound: 'sound_randomwild' }),
  id: 'QVR-APP-00029',
  symbols,
  nearWin: [{ role: 'scatter', need: 3, reels: [1, 2, 3] }],
  cap: 300,
  res,
  clips: animation,
  later,
  help,
  // Who comes back to no free games at all finds their end.
  flow: [
    { from: 'F_WAIT_START', when: (game) => !guards.spinsLeft(game), to: 'F_CHEKRESULT' },
    ...toWaitStart,
    ...REFERENCE_FLOW,
  ],
  // More free games are news for the counter alone.
  hold: { ...REFERENCE_HOLD, F_SHOW_RETIGGER: 1.5 },
  press: { ...REFERENCE_PRESS, F_WAIT_START: 'none', F_CHEKRESULT: 'next' },
  betIn: ['IDLE'],
  sceneAt: 'F_TRANSLATE',
  resumeAt: 'F_WAIT_START',
  blink: { base: 0.5, free: 0.4, inWait: false },
  frame: 'line',
  soundCues: [
    ...REFERENCE_CUES,
    ...FREE_MUSIC_AT_ONCE,
    { on: 'F_CHEKRESULT', do: [{ music: 'sound_basebackground' }] },
  ],
  stage: { base: scene('bs'), free: [...scene('fs'), spinCounter] },
  pages: [start, total, nothing],
}
