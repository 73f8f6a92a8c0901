import { DIGITS_X } from '../lib/number_cells'
import type { GameDef } from '../slotgame/definition'
import { cameFrom, type Guard, guards, nextRound, REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { ALL_KEYS, BET_AT_REST } from '../slotgame/keys'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { ANNOUNCED, BASE_MUSIC, EFFECTS, LONG, MUSIC, RINGS, TOTAL, when } from '../slotgame/sounds'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { WAY_WORDS } from '../slotgame/wins/win_words'
import { appears, count, fades, freePages, freeWin, spinCounter } from '../slotlib/free_pages'
import { standard } from '../slotlib/standard'
import { files } from './resource'

/** Free spins by lantern. */
const SPINS = [25, 20, 15, 13, 10]
/** The module of the pick, which waits as often as more lanterns were won. */
const PICK = 'CB'

const REELS = [640, 340] as const

const scene = (background: string): readonly StageNode[] => [
  { picture: background, z: -2 },
  { picture: 'bs_reel_bg_png', at: REELS, z: -1 },
  { picture: 'reel_frame', at: REELS },
  { picture: 'logo_png', at: [640, 646], z: 1 },
]

/** What wilds have multiplied in this spin. */
const wildsMultiplied = ({ math }: Game) => Number(math.current?.fields.multiplierAlone) || 1
const badge: readonly StageNode[] = [
  {
    name: 'badge',
    picture: 'fs_upper_feature_x_png',
    at: [1196, 430],
    z: 2,
    hidden: true,
    rows: [
      { on: ['F_WAIT_START', 'F_SPIN', 'F_CHEKRESULT'], do: 'hide' },
      { on: 'F_SHOWWIN', when: (game) => guards.hasWin(game) && wildsMultiplied(game) > 1, do: 'show', time: 0.5 },
    ],
  },
  {
    in: 'badge',
    at: [82, 72],
    number: {
      font: { ...files.font('fs_upper_feature_number_png'), cells: DIGITS_X },
      value: wildsMultiplied,
      prefix: 'X',
      fit: 118,
    },
  },
]

/** Lanterns that are still to be picked. One that was just won counts from the news of it on. */
const owed = ({ math, controller: { state } }: Game): number => math.queued(PICK) - (state === 'F_RETRIGGER' ? 1 : 0)
const isOwed: Guard = (game) => owed(game) > 0
const owedRounds: readonly StageNode[] = [
  {
    name: 'owed',
    picture: 'fs_icon_png',
    at: [94, 280],
    z: 2,
    hidden: true,
    rows: [
      { on: ['F_WAIT_START', 'F_SPIN'], do: 'hide' },
      { on: ['F_SPIN', 'F_SHOW_RETIGGER'], when: isOwed, do: 'show' },
    ],
  },
  { in: 'owed', at: [76, 54], number: { font: files.font('fs_extra_round_number_png'), value: owed, fit: 90 } },
]

/** Where gusts of leaves come to rest, and from where they come. */
const LEAVES = [
  { at: [540, 514], from: [540, 764] },
  { at: [418, 186], from: [168, 186] },
  { at: [685, 360], from: [935, 360] },
] as const
const leaf = (i: number): string => `bs_leaf_0${i}_png`

/** Three of them cover the garden. It is night when they have gone. */
const leaves: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: LEAVES.map(({ from }, i) => ({ name: leaf(i), of: 'screen', picture: leaf(i), at: from, opacity: 0 })),
  steps: LEAVES.flatMap(({ at }, i): Step[] => [
    appears(leaf(i), 0.5 * (i + 1), 0.25),
    { at: 0.5 * (i + 1), node: leaf(i), do: 'move', to: at, time: 0.3, ease: 'sineOut' },
  ]),
}

const lantern = (i: number): string => `lantern${i}`
/** Where the posts of the gate stand. */
const POSTS = [32, 1248]
const GATE = ['night', 'lintel', ...POSTS.map((x) => `post${x}`), ...SPINS.map((_, i) => lantern(i))]
const lanterns: PageDef = {
  group: 'free',
  depth: 13,
  opens: 'F_WAIT_START',
  closes: 'F_SPIN',
  ends: { state: 'F_WAIT_START' },
  nodes: [
    { name: 'night', of: 'screen', picture: 'fs_tile_bg_png', opacity: 0 },
    ...POSTS.map((x): StageNode => ({ name: `post${x}`, picture: 'post', at: [x, 610], anchor: [0.5, 1], opacity: 0 })),
    { name: 'lintel', picture: 'lintel', at: [640, 720], anchor: [0.5, 1], opacity: 0 },
    ...SPINS.map(
      (_, i): StageNode => ({
        name: lantern(i),
        // It hangs on the gate.
        at: [169 + 234 * i, 585],
        anchor: [0.5, 1],
        opacity: 0,
        button: { up: `fs_opt${i + 1}_png`, down: `fs_opt${i + 1}_1_png`, item: i },
      }),
    ),
  ],
  steps: [
    appears(GATE, 0, 0.25),
    // They sway in the wind.
    ...SPINS.flatMap((_, i) =>
      [1, -1].map(
        (side, turn): Step => ({
          at: 0.3 * i + 1.6 * turn,
          node: lantern(i),
          do: 'turn',
          to: 1.2 * side,
          time: 1.6,
          ease: 'sineInOut',
          again: 1.6,
        }),
      ),
    ),
  ],
  leave: [fades(GATE, 0, 0.25)],
  touched: (item) =>
    SPINS.flatMap((_, i): Step[] =>
      i === item ? [] : [{ at: 0, node: lantern(i), do: 'tint', to: 0x554466, time: 0.2 }],
    ),
}

const news = freePages({
  ground: [
    { name: 'clearing', picture: 'bs_reel_bg_png', at: REELS, opacity: 0 },
    { name: 'panel', picture: 'fs_tile_png', at: REELS, opacity: 0 },
  ],
  steps: [appears(['clearing', 'panel'], 0, 0.25)],
  more: [{ in: 'panel', picture: 'fs_retriggerwords_png' }],
  total: [
    { in: 'panel', picture: 'fs_checkwords_png' },
    count(freeWin, files.font('fs_check_number_png'), { in: 'panel', fit: 680 }),
  ],
})

/** Five reels, 243 ways. Three lanterns bring the night, in which the player picks one: many free games, or strong wilds. */
export const game: GameDef = {
  ...standard,
  ...files,
  wayColors: LINES_50.map(({ color }) => color),
  nearWin: [{ role: 'scatter', need: 3, inSequence: true }],
  stills: { hide: false },
  cap: Infinity,
  retrigger: 'perModule',
  soundStyle: 'chinese-4lv',
  flow: [...nextRound(), ...toWaitStart, ...REFERENCE_FLOW],
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 2 },
  keys: { ...ALL_KEYS, ...BET_AT_REST },
  wayIn: 'announced',
  picks: { F_WAIT_START: { mode: 2, items: SPINS.length, spins: SPINS, after: 0.5 } },
  resumeAt: 'F_WAIT_START',
  frame: 'line',
  strokes: [5, 2.5],
  words: WAY_WORDS,
  sounds: {
    ...standard.sounds,
    PRE_SHOWWIN: ANNOUNCED,
    'base counted': [RINGS],
    'base cut': standard.sounds['base counted'],
    F_TRANSLATE: [EFFECTS, LONG, { play: 'sound_leafeffect' }],
    // Who comes back at the pick hears the music of the free game.
    F_WAIT_START: when((game) => !cameFrom('SHOWJP')(game), { music: 'sound_fs5options' }),
    'free cut': [EFFECTS, RINGS],
    F_CHEKRESULT: [MUSIC, TOTAL, BASE_MUSIC],
  },
  stage: { base: scene('bs_theme_png'), free: [...scene('fs_theme_png'), ...badge, ...owedRounds] },
  pages: [leaves, lanterns, ...news, spinCounter([86, 140], 0x2a0614, { besideTotal: true })],
}
