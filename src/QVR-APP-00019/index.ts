import type { GameDef } from '../slotgame/definition'
import { cameFrom, changeWins, guards, REFERENCE_FLOW, REFERENCE_HOLD } from '../slotgame/flow'
import { ALL_KEYS, betOrSpin } from '../slotgame/keys'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { ANNOUNCED, BASE_MUSIC, CHANGES, EFFECTS, FREE_MUSIC, LONG, MUSIC, RINGS, TOTAL } from '../slotgame/sounds'
import type { PageDef } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { WAY_WORDS } from '../slotgame/wins/win_words'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { standard } from '../slotlib/standard'
import { files } from './resource'

/** The middle of the reels. */
const REELS = [640, 340] as const
const LOGO = [635, 652] as const
/** A leaf of the doors once they have closed. */
const SHUT = 'trans_45'

const scene = (background: string): readonly StageNode[] => [
  { picture: background, z: -2 },
  { picture: 'reel_bg', at: REELS, z: -1 },
  { picture: 'reel_frame', at: REELS },
  { picture: 'game', at: [161, 337], z: 1 },
  { picture: 'logo', at: LOGO, z: 2 },
  { clip: 'Logo', pause: 5, at: LOGO, z: 2 },
]

/** The court stays around the doors until they open. */
const outside: StageNode = {
  picture: 'bs_bg',
  z: -1.5,
  opacity: 0,
  rows: [
    { on: 'F_WAIT_START', do: 'show' },
    { on: 'F_SPIN', when: cameFrom('F_WAIT_START'), do: 'hide', time: 0.5 },
  ],
}

/** The doors of the tomb close over the reels, and a scroll on them tells what was won. */
const doors: PageDef = {
  group: 'base',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  ends: { state: 'F_PRE_WAIT_START', press: 0, early: true },
  nodes: [
    { name: 'left', clip: 'Trans', at: [640.5, 340], anchor: [1, 0.5] },
    { name: 'right', clip: 'Trans', at: [639.5, 340], anchor: [1, 0.5], scale: [-1, 1] },
    { name: 'scroll', picture: 'trans_bg', at: REELS, opacity: 0 },
    { in: 'scroll', picture: 'trigger_info' },
    { in: 'scroll', button: { up: 'transition_start_up', down: 'transition_start_down' }, at: [438, 53] },
  ],
  steps: [
    { at: 0, node: '', do: 'sound', to: 'sound_door' },
    { at: 0, node: ['left', 'right'], do: 'clip', to: 'Trans' },
    { at: 1.5, node: 'scroll', do: 'fade', to: 255, time: 0.5 },
  ],
}

/** They swing open on the night in the tomb. */
const opening: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  when: cameFrom('F_PRE_WAIT_START'),
  closes: 'F_SPIN',
  nodes: [
    { name: 'left', picture: SHUT, at: [200.5, 340], anchor: [0, 0.5] },
    { name: 'right', picture: SHUT, at: [1079.5, 340], anchor: [0, 0.5], scale: [-1, 1] },
    { name: 'scroll', picture: 'trans_bg', at: REELS },
    { in: 'scroll', picture: 'trigger_info' },
    { in: 'scroll', picture: 'transition_start_up', at: [438, 53] },
  ],
  leave: [
    fades('scroll', 0, 0.2),
    { at: 0.1, node: ['left', 'right'], do: 'scale', to: [0, 1], time: 0.5, ease: 'sineIn' },
  ],
}

const news = freePages({
  ground: [{ name: 'scroll', picture: 'trans_bg', at: REELS, opacity: 0 }],
  steps: [appears('scroll', 0, 0.25)],
  more: [{ in: 'scroll', picture: 'retrigger_info' }],
  total: [
    { in: 'scroll', picture: 'check_words' },
    count(freeWin, files.font('check_number'), { in: 'scroll', fit: 700 }),
  ],
})

const LIGHTS = ['one', 'other']

/** Light runs around the reels when changed symbols win on all five. */
const outline: PageDef = {
  group: 'free',
  depth: 2,
  opens: 'F_CHANGESYB_PRESHOWWIN',
  when: guards.fiveReels,
  closes: ['F_SPIN', 'PRE_SHOWWIN'],
  nodes: [2, -2].map((scale, i) => ({ name: LIGHTS[i], clip: 'outline_open', at: REELS, scale })),
  steps: [
    { at: 0, node: LIGHTS, do: 'clip', to: 'outline_open' },
    { at: 1.1, node: LIGHTS, do: 'clip', to: 'outline_loop', loop: true },
  ],
  leave: [fades(LIGHTS, 0, 0.25)],
}

/** Five reels, 243 ways. Three scarabs open a tomb whose treasures turn into one and pay again, from both sides. */
export const game: GameDef = {
  ...standard,
  ...files,
  stills: { rise: true },
  wayColors: LINES_50.map(({ color }) => color),
  nearWin: [{ role: 'scatter', need: 3, inSequence: true }],
  flow: [...changeWins, ...REFERENCE_FLOW],
  hold: { ...REFERENCE_HOLD, F_TRANSLATE: 2 },
  keys: { ...ALL_KEYS, ...betOrSpin('IDLE') },
  wayIn: 'covered',
  blink: { base: 0.5, free: 0.4 },
  // A free spin may show wins twice.
  turnsFor: 4,
  frame: 'line',
  strokes: [5, 5],
  words: WAY_WORDS,
  change: { clip: 'Change', goes: 'hides', swap: 0.89, end: 1.5 },
  sounds: {
    ...standard.sounds,
    ...CHANGES,
    PRE_SHOWWIN: [...ANNOUNCED, BASE_MUSIC],
    F_TRANSLATE: [LONG, FREE_MUSIC],
    'free counted': [EFFECTS, RINGS],
    F_CHEKRESULT: [MUSIC, TOTAL],
  },
  stage: { base: scene('bs_bg'), free: [...scene('fs_bg'), outside] },
  pages: [doors, opening, ...news, outline],
  climb: 0.2,
}
