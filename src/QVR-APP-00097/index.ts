import type { GameDef } from '../slotgame/definition'
import {
  type FlowRow,
  freePreShow,
  type Guard,
  lineWinOrTier,
  nextRound,
  REFERENCE_FLOW,
  toWaitStart,
} from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { ALL_KEYS } from '../slotgame/keys'
import { EFFECTS, FREE_MUSIC, LONG, REEL_EFFECTS, RINGS, when } from '../slotgame/sounds'
import type { PageDef } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { FREE_LAYERS, standard } from '../slotlib/standard'
import { GoalMeter, levelOf, shootingTime, withSpots } from './goal_meter'
import { files } from './resource'
import { BALL } from './rules'
import { dropTime, WildReels, wildCells, withGoats } from './wild_reels'

/** How a ball looks in the free game, where it is shot. */
const SHOT_BALL = 12

const REELS = [640, 340] as const
/** What is told stands here, by its lower-left corner. */
const WORDS = [346, 174] as const

/** From the village cup (0) to the final (2). */
const isFinal: Guard = (game) => levelOf(game) === 2
const ofLevel = (picture: string) => (game: Game) => `${picture}_${levelOf(game)}`

const scene = (background: StageNode['picture'], reels: StageNode['picture']): readonly StageNode[] => [
  { picture: background, z: -2 },
  { picture: reels, at: REELS, z: -1 },
  { picture: 'reel_frame', at: REELS },
  { picture: 'logo', at: [474, 558], anchor: [0, 0], z: 1 },
]

/** Rains down on both sides of the name, in the final. */
const confetti = (x: number): StageNode => ({
  at: [x, 572],
  anchor: [0, 0],
  hidden: true,
  rows: [
    { on: ['F_WAIT_START', 'F_SPIN'], when: (game) => !isFinal(game), do: 'hide' },
    { on: ['F_WAIT_START', 'F_SPIN'], when: isFinal, do: 'play', clip: 'R3_confett', loop: true },
  ],
})

const told = (picture: StageNode['picture']): StageNode => ({
  name: 'words',
  picture,
  at: WORDS,
  anchor: [0, 0],
  opacity: 0,
})

/** An empty pitch hides the symbols. */
const pitch: StageNode = { name: 'pitch', picture: ofLevel('fs_reel_bg'), at: REELS }

/** The match follows another one: only the ground changes, behind the same reels. */
const goesUp: Guard = (game) => levelOf(game) > 0
const ofLast = (picture: string) => (game: Game) => `${picture}_${levelOf(game) - 1}`
/** The ground of the match before fades away behind the reels. */
const lastGround: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  when: goesUp,
  closes: 'F_SPIN',
  depth: -0.5,
  nodes: [
    { name: 'last', picture: ofLast('fs_bg'), z: -1 },
    { name: 'field', picture: ofLast('fs_reel_bg'), at: REELS },
  ],
  // Then the empty pitch covers the field.
  steps: [fades('last', 0, 0.4), fades('field', 0.4, 0)],
  leave: [fades(['last', 'field'], 0, 0.25)],
}

const news = freePages({
  start: {
    nodes: [
      {
        ...pitch,
        // It stands there at once, but comes over the field of the match before.
        rows: [
          { on: 'F_WAIT_START', when: goesUp, do: 'hide', time: 0 },
          { on: 'F_WAIT_START', when: goesUp, do: 'show', time: 0.4 },
        ],
      },
      told(ofLevel('trigger_info')),
      {
        name: 'start',
        button: {
          up: 'transition_start_up',
          down: 'transition_start_down',
          sound: 'sound_FeatureStartButton',
        },
        at: [535, 108],
        anchor: [0, 0],
        opacity: 0,
      },
    ],
    steps: [appears(['words', 'start'], 0, 1)],
    leave: [fades(['pitch', 'words', 'start'], 0, 0.25)],
  },
  more: {
    nodes: [{ ...pitch, opacity: 0 }, told('retrigger_info')],
    steps: [appears(['pitch', 'words'], 0)],
    leave: [fades(['pitch', 'words'], 0, 0.25)],
  },
  total: {
    nodes: [
      { ...pitch, opacity: 0 },
      told('check_words'),
      count(freeWin, files.font('check_win_number'), { name: 'number', at: [640, 360], opacity: 0, fit: 768 }),
    ],
    steps: [appears('pitch', 0, 0.25), appears(['words', 'number'], 0.8)],
  },
})

/** Balls are shot before the wins of a free spin are shown. */
const flow: readonly FlowRow[] = [
  { from: 'F_PRE_SHOWWIN', to: 'F_SHOW_LINE' },
  { from: 'F_SHOW_LINE', to: 'F_SHOWWIN' },
]

/** Seconds in which the wins of a free spin, and what comes before them, are shown. */
const SHOWN = 6

/** Five reels, 30 lines. A goat plays its way from the village cup to the final, one goal after the other. */
export const game: GameDef = {
  ...standard,
  ...files,
  modules: {
    FS1: { music: 'sound_featurebackground00' },
    FS2: { music: 'sound_featurebackground01' },
    FS3: { music: 'sound_featurebackground02' },
  },
  layers: {
    ...standard.layers,
    free: [
      ...FREE_LAYERS,
      // It jumps down before the name and the frame.
      { make: (game) => new WildReels(game), depth: 1.5 },
      { make: (game) => new GoalMeter(game), depth: 3.5 },
    ],
  },
  look: (id, _reel, group) => (id === BALL && group === 'free' ? SHOT_BALL : id),
  nearWin: [{ role: 'scatter', need: 3, reels: [0, 2, 4] }],
  cap: Infinity,
  climb: Infinity,
  retrigger: 'perModule',
  flow: [...flow, ...nextRound(), ...toWaitStart, ...freePreShow, ...REFERENCE_FLOW],
  announceIf: { PRE_SHOWWIN: lineWinOrTier },
  keys: ALL_KEYS,
  movesOn: ['F_RETRIGGER'],
  fastStop: (group) => (group === 'free' ? 'chain' : 'early'),
  resumeAt: 'F_WAIT_START',
  turnsFor: (game) => SHOWN - (game.controller.group === 'free' ? shootingTime(game.math.current!, game) : 0),
  sounds: {
    ...standard.sounds,
    SPINSTOPING: [REEL_EFFECTS],
    F_TRANSLATE: [EFFECTS, LONG],
    F_WAIT_START: [...when(goesUp, { play: 'sound_trans' }), LONG, FREE_MUSIC],
    'free cut': [EFFECTS, RINGS],
  },
  stage: {
    base: scene('bs_bg', 'bs_reel_bg'),
    free: [...scene(ofLevel('fs_bg'), ofLevel('fs_reel_bg')), confetti(125), confetti(751)],
  },
  pages: [lastGround, ...news],
  steps: {
    deriveResult: (result, game) => withSpots(withGoats(result, game), game),
    beforeFirstStop: dropTime,
    covers: wildCells,
    // The server tells all spins of a level.
    awardOf: ({ module, times }, { math }) =>
      times - (module === math.shown ? math.freeSpins.total : math.queued(module)),
  },
}
