import type { GameDef } from '../slotgame/definition'
import { REFERENCE_ENDS, REFERENCE_FLOW, REFERENCE_PRESS, toWaitStart } from '../slotgame/flow'
import { ANNOUNCED, EFFECTS, RINGS, SOFTLY } from '../slotgame/sounds'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, fading, freePages, freeWin, spinsWon } from '../slotlib/free_pages'
import { randomWilds } from '../slotlib/random_wilds'
import { standard } from '../slotlib/standard'
import { files } from './resource'

/** Mirror balls hang from the ceiling, wherever that is. */
const BALLS: StageNode = { skeleton: 'balls', play: 'turn', of: 'upper' }

const scene = (hall: string, guests: string): readonly StageNode[] => [
  { skeleton: hall, play: 'shine', of: 'screen', z: -4 },
  { ...BALLS, z: -3 },
  { skeleton: guests, play: 'dance', of: 'lower', z: -2 },
  { picture: 'reel_bg', at: [640, 340], z: -1 },
  { picture: 'logo_corvela', at: [374, 542], anchor: [0, 0], z: 1 },
]

const FONT = files.font('win_number')
/** So many free games were won, as the words around it say. */
const award = count(spinsWon, FONT, { name: 'award', at: [640, 480] })

/** The singers come onto the stage from the right to the left. */
const SINGERS = [
  { name: 'Transgirl1', at: [206, 260], comes: 1.5 },
  { name: 'Transgirl2', at: [375, 281], comes: 1 },
  { name: 'Transgirl3', at: [1035, 278], comes: 0.5 },
] as const

const MENU = ['title', 'award', 'start']

const STAGE: readonly StageNode[] = [
  { name: 'stage', picture: 'trans_bg', of: 'screen' },
  { ...BALLS, name: 'balls' },
]
/** News is read between two of the singers. */
const SHOW: readonly StageNode[] = [
  ...STAGE,
  { clip: 'Transgirl1', at: [150, 262], of: 'lower' },
  { clip: 'Transgirl3', at: [1130, 262], of: 'lower' },
]
const total = [...SHOW, { picture: 'Transition_02' }, count(freeWin, FONT, { fit: 1152 })]

const pages = freePages({
  resumed: 0.5,
  start: {
    // Nobody interrupts the entrance of the singers.
    ends: { state: 'F_WAIT_START', press: 2 },
    nodes: [
      ...STAGE,
      ...SINGERS.map(({ name, at }): StageNode => ({ name, clip: name, at, of: 'lower', opacity: 0 })),
      { name: 'title', picture: 'Transition_01', opacity: 0 },
      { ...award, opacity: 0 },
      {
        name: 'start',
        button: { up: 'transition_start_up', down: 'transition_start_down' },
        at: [640, 152],
        opacity: 0,
      },
    ],
    steps: [...SINGERS.map(({ name, comes }) => appears(name, comes)), appears(MENU, 0.5, 0.25)],
    leave: [fades(['stage', 'balls', ...MENU, ...SINGERS.map(({ name }) => name)], 0, 0.2)],
  },
  more: fading(...SHOW, { picture: 'Transition_04' }, award),
  full: fading(...SHOW, { picture: 'Transition_05' }),
  total: fading(...total),
  nothing: fading(...SHOW, { picture: 'Transition_03' }),
})

/** Five reels, 243 ways. Three microphones call the singers, and mirror balls come down to the reels one by one. */
export const game: GameDef = {
  ...standard,
  ...randomWilds({ clip: 'Wildopen', every: 1, bright: [1, 2], sound: 'sound_randomwild' }),
  ...files,
  nearWin: [{ role: 'scatter', need: 3, firstSound: 0, reels: [1, 2, 3] }],
  cap: 300,
  flow: [...toWaitStart, ...REFERENCE_FLOW],
  ends: { ...REFERENCE_ENDS, F_WAIT_START: { by: ['page'], after: 0.2 } },
  press: { ...REFERENCE_PRESS, F_SPINSTOPING: 'none' },
  resumeAt: 'F_WAIT_START',
  blink: { base: 0.5, free: 0.4 },
  frame: { skeleton: 'game_frame_json', clip: 'pink_172_152' },
  sounds: {
    ...standard.sounds,
    PRE_SHOWWIN: [EFFECTS, ...ANNOUNCED, SOFTLY],
    'free counted': [EFFECTS, RINGS],
  },
  stage: { base: scene('bs_bg_json', 'visitors'), free: scene('fs_bg_json', 'singers') },
  pages,
  climb: 0.2,
}
