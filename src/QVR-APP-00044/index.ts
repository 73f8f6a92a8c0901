import type { GameDef } from '../slotgame/definition'
import { cameFrom } from '../slotgame/flow'
import { ALL_KEYS, quietMinus } from '../slotgame/keys'
import { reelOf, rowOf } from '../slotgame/math/cells'
import { OPTION_MODE } from '../slotgame/protocol/game_pb'
import { EFFECTS, LONG, RINGS } from '../slotgame/sounds'
import type { StageNode } from '../slotgame/stage/scenery'
import type { Group } from '../slotgame/states'
import { WAY_WORDS } from '../slotgame/wins/win_words'
import { gridPick } from '../slotlib/grid_pick'
import { awaitsWilds } from '../slotlib/random_wilds'
import { standard } from '../slotlib/standard'
import { fitted, HEN, pages, REELS, SCALE } from './pages'
import { CHICKS, files } from './resource'
import { NESTS } from './rules'

/** The twelve nests, as cells of the window. */
const picks = {
  mode: OPTION_MODE.eGetLockPattern,
  items: NESTS.length,
  cells: NESTS.map((nest) => reelOf(nest) * 3 + rowOf(nest)),
}

/** A chick in its nest, behind which the reel turns. */
const nested = CHICKS.map((chick) => ({ ...files.symbols[chick]!, back: 'fs_nest_png' }))

const scene = (group: Group): readonly StageNode[] => [
  {
    picture: group === 'base' ? fitted('bs_theme_png', 'bs_theme_m_png') : fitted('fs_theme_png', 'fs_theme_m_png'),
    z: -2,
  },
  { picture: 'bs_reel_bg_png', at: REELS, scale: SCALE, z: -1 },
  { picture: 'reel_frame_png', at: REELS, scale: SCALE },
  { picture: 'gametype_png', at: [88, 340], scale: { landscape: 1, portrait: 0 } },
  { picture: 'ui_game_bg_png', at: [360, 946], scale: { landscape: 0, portrait: 1 } },
  {
    picture: 'logo_png',
    at: { landscape: [684, 649], portrait: [360, 1044] },
    // Nearly as wide as the screen.
    scale: { landscape: 1, portrait: 1.1 },
    z: 2,
    ...(group === 'free' && {
      hidden: true,
      rows: [
        { on: 'F_SPIN', do: 'show' },
        { on: 'F_CHEKRESULT', do: 'hide' },
      ],
    }),
  },
  { clip: 'StarLoop', pause: 9, atOnce: true, at: { landscape: [638, 655], portrait: [360, 1044] }, glow: true, z: 3 },
]

/** The hen's eggs, of which two are picked. */
const nests = gridPick({
  title: [
    {
      picture: 'fs_choose_png',
      at: { landscape: [640, 650], portrait: [365, 1045] },
      scale: { landscape: 1, portrait: 1.2 },
    },
    HEN,
  ],
  option: 'fs_wild_select_btn',
  under: 'fs_nest_png',
  frame: 'fs_wild_select_frame',
  tick: 'tick',
  symbol: (reel) => files.symbols.length + reel,
  sound: 'sound_FsBtnClick',
  darkness: 120,
  comes: { at: 4, ready: 6.3 },
})

/** Five reels, 243 ways. Three egg baskets: the hen lays twelve eggs, and the chicks of two stay on the reels. */
export const game: GameDef = {
  ...standard,
  ...files,
  // A server may name more wilds for a free spin.
  ...awaitsWilds(1, nests),
  orientations: ['landscape', 'portrait'],
  lying: ['bs_theme_png', 'fs_theme_png', 'trigger_trans_bg'],
  symbols: [...files.symbols, ...nested],
  look: (id, reel, group) => (id === 0 && group === 'free' ? CHICKS[reel]! : id),
  wayColors: [0x00ffff, 0xffff00, 0xff0000, ...Array<number>(7).fill(0x00ff00)],
  nearWin: [{ role: 'scatter', need: 3, firstSound: 0, reels: [1, 2, 3] }],
  cap: 300,
  keys: ALL_KEYS,
  // Nothing clicks from the total on until the base game counts its win.
  quiet: (game, code) =>
    quietMinus(game, code) || game.controller.state === 'F_CHEKRESULT' || cameFrom('F_CHEKRESULT')(game),
  picks: { F_PRE_WAIT_START: picks, F_WAIT_START: picks },
  resumeAt: 'F_PRE_WAIT_START',
  blink: { base: 0.5, free: 0.4 },
  frame: { clip: 'Line' },
  movesOn: ['F_CHEKRESULT'],
  words: WAY_WORDS,
  sounds: {
    ...standard.sounds,
    F_WAIT: [LONG, EFFECTS],
    'free cut': [EFFECTS, RINGS],
  },
  stage: { base: scene('base'), free: scene('free') },
  pages,
  climb: Infinity,
}
