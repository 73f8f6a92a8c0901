import type { GameDef } from '../slotgame/definition'
import { guards, REFERENCE_FLOW, REFERENCE_PRESS, toWaitStart } from '../slotgame/flow'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { ANNOUNCED, BASE_MUSIC, EFFECTS, LONG, MUSIC, RINGS, TOTAL } from '../slotgame/sounds'
import type { StageNode } from '../slotgame/stage/scenery'
import { COUNT_SPEEDS } from '../slotgame/wins/count_speeds'
import { WAY_WORDS } from '../slotgame/wins/win_words'
import { appears, count, fades, fading, freePages, freeWin, spinCounter } from '../slotlib/free_pages'
import { randomWilds } from '../slotlib/random_wilds'
import { standard } from '../slotlib/standard'
import { files } from './resource'

const REELS = [640, 340] as const
/** The middle of what hangs beside them. */
const SIGNS = 88
const BANNER = [643, 357] as const
const FONT = files.font('fs_check_number_png')

/** The inside of the hive covers everything for news. */
const hive: readonly StageNode[] = [
  { name: 'hive', picture: 'fs_theme_png', opacity: 0, z: -1 },
  { in: 'hive', picture: 'trans_bg', at: REELS },
  { in: 'hive', picture: 'reel_frame', at: REELS },
  { in: 'hive', picture: 'logo_png', at: [640, 637] },
]

const scene = (name: 'bs' | 'fs'): readonly StageNode[] => [
  { picture: `${name}_theme_png`, z: -3 },
  { picture: `${name}_reel_bg_png`, at: REELS, z: -1 },
  { picture: 'reel_frame', at: REELS },
  { picture: 'game_png', at: [SIGNS, 318], z: 1 },
  { picture: 'logo_png', at: [640, 637], z: 2 },
  { skeleton: 'bear', play: 'wait', of: 'right', z: 3 },
  { skeleton: 'bees', play: 'fly', z: 3 },
]

const pages = freePages({
  ground: hive,
  steps: [{ at: 0, node: 'hive', do: 'fade', to: 255, time: 0.55, ease: 'sineOut' }],
  start: {
    when: guards.spinsLeft,
    ends: { state: 'F_WAIT_START', press: 0.5 },
    nodes: [
      { name: 'words', picture: 'fs_waitstartwords_png', at: BANNER },
      count(({ math }) => math.freeSpins.total, FONT, { name: 'spins', at: BANNER }),
      {
        name: 'start',
        // Its touch is silent.
        button: { up: 'fs_featurestartbtn_00_png', down: 'fs_featurestartbtn_01_png', sound: '' },
        at: [643, 148],
        opacity: 0,
      },
    ],
    // The base game dissolves into the hive.
    steps: [appears('hive', 0, 0), appears('start', 0.5, 0.25)],
    leave: [fades(['hive', 'words', 'spins', 'start'], 0, 0.33)],
  },
  total: fading(
    { picture: 'fs_checkwords_png', at: BANNER },
    count(freeWin, FONT, { at: [BANNER[0], BANNER[1] - 8], fit: 760 }),
  ),
  nothing: fading({ picture: 'fs_bonunscomplete_png', at: BANNER }),
})

const wilds = randomWilds({ clip: 'WW', falls: true, sound: 'sound_randomwild' })

/** Five reels, 243 ways. Three sunflowers lead into the hive, where honey drops onto the reels and makes them wild. */
export const game: GameDef = {
  ...standard,
  ...wilds,
  ...files,
  wayColors: LINES_50.map(({ color }) => color),
  nearWin: [{ role: 'scatter', need: 3, firstSound: 0, reels: [1, 2, 3] }],
  cap: 300,
  flow: [...toWaitStart, ...REFERENCE_FLOW],
  press: { ...REFERENCE_PRESS, F_WAIT_START: 'none', F_CHEKRESULT: 'next' },
  resumeAt: 'F_WAIT_START',
  blink: { base: 0.5, free: 0.4 },
  frame: 'line',
  strokes: [5, 2.5],
  words: { ...WAY_WORDS, F_RETRIGGER: '' },
  countBy: { F_SHOWSCATTERWIN: COUNT_SPEEDS },
  sounds: {
    ...standard.sounds,
    PRE_SHOWWIN: ANNOUNCED,
    'free counted': [EFFECTS, RINGS],
    'free cut': [RINGS],
    F_CHEKRESULT: [EFFECTS, LONG, MUSIC, TOTAL, BASE_MUSIC],
  },
  stage: { base: scene('bs'), free: scene('fs') },
  pages: [...pages, spinCounter([SIGNS, 132], 0x4a1c02)],
  // More free games are counted with the next one.
  climb: Infinity,
  steps: {
    ...wilds.steps,
    // Sunflowers that bring more free games move, and that is all.
    framesFor: ({ cells }, { controller }) =>
      controller.state === 'F_RETRIGGER' ? [] : cells.map((cell) => ({ cells: [cell] })),
  },
}
