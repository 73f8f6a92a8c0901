import { STEP } from '../engine'
import type { GameDef } from '../slotgame/definition'
import { cameFrom, changeWins, REFERENCE_ENDS, REFERENCE_FLOW, REFERENCE_HOLD, toWaitStart } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { ALL_KEYS } from '../slotgame/keys'
import { CHANGES, EFFECTS, FREE_MUSIC, LONG, MUSIC, RINGS, TOTAL } from '../slotgame/sounds'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { WAY_WORDS } from '../slotgame/wins/win_words'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { standard } from '../slotlib/standard'
import { files } from './resource'

/** The middle of the reels, and of the name above them. */
const REELS = [640, 340] as const
const LOGO = [640, 624] as const

/** How many ways there are, on a bottle that stands before the frame. */
const ways: StageNode = { picture: 'game', at: [173, 340], z: 2 }

const scene = (background: string, fireflies: string): readonly StageNode[] => [
  { picture: background, z: -2 },
  { picture: 'reel_bg', at: REELS, z: -1 },
  { picture: 'reel_frame', at: REELS },
  ways,
  { clip: fireflies, at: [1080, 683], turn: 90, z: 1 },
  { clip: fireflies, at: [360, 683], turn: 90, z: 1 },
  { clip: fireflies, at: [1192, 496], turn: 180, z: 1 },
  { clip: fireflies, at: [87, 496], z: 1 },
  ...[
    { clip: 'LogoBack' },
    { clip: 'LogoMid', pause: 2, atOnce: true },
    { picture: 'logo' },
    { clip: 'LogoFront', pause: [10, 14] as const, atOnce: true },
  ].map((part): StageNode => ({ ...part, at: LOGO, z: 2, scale: 0.9 })),
]

/** Fog that crosses the scene: where it begins and ends, its size, and when it goes. */
const FOG = [
  { name: 'fog1', from: [1267, 154], to: [115, 154], scale: 1.6, goes: 1.941, time: 0.627 },
  { name: 'fog2', from: [10, 476], to: [1160, 476], scale: -2, goes: 2.046, time: 0.495 },
  { name: 'fog3', from: [1340, 480], to: [65, 480], scale: 1, goes: 1.941, time: 0.627 },
] as const
const CROSSING = 2.97

const tile: StageNode = { name: 'tile', picture: 'tile', at: [640, 335] }
/** News lies over the reels, within their frame. */
const ground: readonly StageNode[] = [{ picture: 'reel_bg', at: REELS }, { picture: 'reel_frame', at: REELS }, ways]
const news = (...told: readonly StageNode[]): Pick<PageDef, 'nodes' | 'steps'> => ({
  nodes: [{ ...tile, opacity: 0 }, ...told],
  steps: [appears('tile', 0, 0.25)],
})
const paid: readonly StageNode[] = [
  { in: 'tile', picture: 'check_words', at: [446, 255] },
  count(freeWin, files.font('check_number'), { in: 'tile', at: [446, 255], fit: 480 }),
]

const pages = freePages({
  // Out of the fog comes a tile that tells what was won.
  start: {
    // Who comes back has seen it.
    ends: { state: 'F_WAIT_START', press: (game) => (cameFrom('SHOWJP')(game) ? 0 : CROSSING) },
    nodes: [
      ...ground,
      { ...tile, scale: 0, opacity: 0 },
      { in: 'tile', picture: 'trigger_words', at: [446, 277] },
      { in: 'tile', button: { up: 'start_up', down: 'start_down' }, at: [446, 80] },
      ...FOG.map(
        ({ name, from, scale }): StageNode => ({
          name,
          of: 'screen',
          picture: 'trans_cloud',
          at: from,
          scale,
          color: 0xd0b8ff,
          opacity: 0,
        }),
      ),
    ],
    steps: [
      ...FOG.flatMap(({ name, to, goes, time }): Step[] => [
        { at: 0, node: name, do: 'move', to, time: CROSSING },
        appears(name, 0, 0.495),
        fades(name, goes, time),
      ]),
      appears('tile', 1.32, 0.33),
      { at: 1.32, node: 'tile', do: 'scale', to: 1, time: 1.65 },
    ],
  },
  more: news({ in: 'tile', picture: 'retrigger_words', at: [446, 329] }),
  total: news(...paid),
})
const burns = (node: string): readonly Step[] => [
  { at: 0, node, do: 'clip', to: 'outlineopen' },
  { at: 1.1, node, do: 'clip', to: 'outlineloop', loop: true },
]

/** The frame burns when the spell changes many symbols. */
const outline: PageDef = {
  group: 'free',
  depth: 6,
  opens: 'F_CHANGESYB_PRESHOWWIN',
  when: ({ math }) => math.changes.size >= 5,
  closes: 'F_WAIT',
  nodes: [
    { name: 'one', clip: 'outlineopen', at: REELS, scale: 2 },
    { name: 'other', clip: 'outlineopen', at: REELS, scale: -2 },
  ],
  steps: [...burns('one'), ...burns('other')],
  leave: [fades(['one', 'other'], 0, 0.25)],
}

const BLINK = 0.4
/** Each win of changed symbols blinks four times, and all of them have a second turn. No third one begins. */
const twoTurns = ({ math }: Game): number =>
  Math.min(4, 8 * BLINK * (math.current?.stages[math.stage]?.entries.length ?? 0)) - STEP

/** Five reels, 243 ways. Three cauldrons brew free games in which a spell turns symbols into one, and all pays both ways. */
export const game: GameDef = {
  ...standard,
  ...files,
  nearWin: [{ role: 'scatter', need: 3, inSequence: true }],
  flow: [...toWaitStart, ...changeWins, ...REFERENCE_FLOW],
  keys: ALL_KEYS,
  resumeAt: 'F_WAIT_START',
  hold: { ...REFERENCE_HOLD, F_CHANGESYB_SHOWWIN: twoTurns },
  ends: { ...REFERENCE_ENDS, F_WAIT_START: { by: ['page'], after: 0.2 } },
  blink: { base: 0.5, free: BLINK },
  frame: { clip: 'LineRect' },
  words: { ...WAY_WORDS, color: 0xffffff },
  change: { clip: 'ChangeSym', swap: 0.957, end: 0.957 },
  sounds: {
    ...standard.sounds,
    ...CHANGES,
    'scatters counted': [EFFECTS, LONG],
    'scatters cut': [EFFECTS, RINGS],
    F_TRANSLATE: [],
    F_WAIT_START: [FREE_MUSIC],
    'free counted': [EFFECTS, LONG],
    'free cut': [EFFECTS, RINGS],
    F_CHEKRESULT: [MUSIC, TOTAL],
  },
  stage: { base: scene('bs_bg', 'bsfly'), free: scene('fs_bg', 'fsfly') },
  pages: [...pages, outline],
  climb: 0.2,
}
