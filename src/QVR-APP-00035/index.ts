import type { GameDef } from '../slotgame/definition'
import { REFERENCE_ENDS, REFERENCE_FLOW, REFERENCE_PRESS, toWaitStart } from '../slotgame/flow'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { ANNOUNCED, EFFECTS, RINGS, SOFTLY } from '../slotgame/sounds'
import type { StageNode } from '../slotgame/stage/scenery'
import { WAY_WORDS } from '../slotgame/wins/win_words'
import { count, fading, freePages, freeWin, spinsWon } from '../slotlib/free_pages'
import { randomWilds } from '../slotlib/random_wilds'
import { standard } from '../slotlib/standard'
import { files } from './resource'

const REELS = [640, 340] as const
const FONT = files.font('fs_check_number_png')

const scene = (name: 'bs' | 'fs', company: StageNode): readonly StageNode[] => [
  { picture: `${name}_theme_png`, z: -3 },
  { picture: `${name}_bg_1_png`, at: REELS, z: -1 },
  { picture: 'reel_frame_png', at: REELS },
  { picture: 'gametype_png', at: [84, 370], z: 1 },
  { clip: 'Logo', pause: 5, atOnce: true, at: [640, 640], z: 2 },
  { ...company, z: 3 },
]

const INTRO = ['words', 'spins', 'start']

const HOLD: StageNode = { picture: 'fs_tile_png', at: REELS }
const total = [HOLD, { picture: 'fs_checkwords_png', at: REELS }, count(freeWin, FONT, { at: [640, 296], fit: 796 })]

const pages = freePages({
  // The water closes over the ship, the captain dives, and at the wreck he waits for the player.
  resumed: 0,
  start: {
    ends: { state: 'F_WAIT_START', press: 1.98 },
    nodes: [
      { ...HOLD, name: 'hold' },
      { name: 'words', picture: 'fs_waitstartwords_png', at: [640, 341], opacity: 0 },
      count(({ math }) => math.freeSpins.total, FONT, { name: 'spins', at: [640, 307], opacity: 0 }),
      {
        name: 'start',
        button: { up: 'fs_featurestartbtn_00_png', down: 'fs_featurestartbtn_01_png' },
        at: [640, 144],
        opacity: 0,
      },
      { name: 'light', picture: 'tran_light', scale: 4, glow: true, of: 'screen', hidden: true },
      { name: 'dive', skeleton: 'tran', hidden: true },
      { name: 'splash', picture: 'tran_bg', of: 'screen' },
    ],
    steps: [
      { at: 0.495, node: 'splash', do: 'fade', to: 0, time: 0.33 },
      { at: 0.495, node: ['light', 'dive'], do: 'show' },
      { at: 0.495, node: 'dive', do: 'clip', to: 'animation' },
      { at: 1.485, node: ['light', 'dive'], do: 'fade', to: 0, time: 0.495 },
      { at: 1.485, node: INTRO, do: 'fade', to: 255, time: 0.495 },
    ],
    // It goes with the press.
    headline: ['hold', ...INTRO],
  },
  more: fading(HOLD, { picture: 'fs_retriggerwords_png', at: REELS }, count(spinsWon, FONT, { at: [640, 306] })),
  full: fading(HOLD, { picture: 'fs_retriggermax_png', at: REELS }),
  total: fading(...total),
  nothing: fading(HOLD, { picture: 'fs_bonunscomplete_png', at: REELS }),
})

/** Five reels, 243 ways. Three compasses lead to a wreck, where treasure chests open one by one and make the reels wild. */
export const game: GameDef = {
  ...standard,
  ...randomWilds({ clip: 'Wild2', every: 1, bright: [1, 2], sound: 'sound_randomwild' }),
  ...files,
  wayColors: LINES_50.map(({ color }) => color),
  nearWin: [{ role: 'scatter', need: 3, firstSound: 0, reels: [0, 2, 4] }],
  flow: [...toWaitStart, ...REFERENCE_FLOW],
  ends: { ...REFERENCE_ENDS, F_WAIT_START: { by: ['page'], after: 0.2 } },
  press: { ...REFERENCE_PRESS, F_SPINSTOPING: 'none' },
  resumeAt: 'F_WAIT_START',
  frame: 'line',
  strokes: [3.75, 1.5],
  words: WAY_WORDS,
  clearsWins: 'frames',
  sounds: {
    ...standard.sounds,
    PRE_SHOWWIN: [EFFECTS, ...ANNOUNCED, SOFTLY],
    'free counted': [EFFECTS, RINGS],
  },
  stage: {
    base: scene('bs', { skeleton: 'company', play: 'watch' }),
    free: scene('fs', { skeleton: 'depths', play: 'dive' }),
  },
  pages,
  climb: 0.05,
}
