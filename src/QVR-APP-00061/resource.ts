import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** The street behind the bus, and where on it the bus stands before a slide and after it. */
export const STREET = { width: 3012, height: 1038, from: 290, to: 2432 } as const

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00061', {
  symbols: 12,
  help,
  clips: { Logo: ['logolight', 45] },
  pictures: ['bs_bg', 'bs_reel_bg', 'reel_frame', 'logo', 'symbol_12', 'slidingbg'],
  soon: { clips: { Slidinganim: ['slidinganim', 45] } },
  later: {
    clips: {
      Wild: ['wild', 45, 0],
      Bonus: ['bonus', 45, 1],
      P1: ['p1', 45, 2],
      P2: ['p2', 45, 3],
      P3: ['p3', 45, 4],
      P4: ['p4', 45, 5],
      P5: ['p5', 45, 6],
      SymA: ['a', 45, 7],
      SymK: ['k', 45, 8],
      SymQ: ['q', 45, 9],
      SymJ: ['j', 45, 10],
      Sym10: ['10', 45, 11],
      Carlapse: ['carlapse', 42],
    },
    pictures: [
      'fs_bg',
      'fs_reel_bg',
      'fs_reel_frame',
      'closelight',
      'trans_bg',
      'trigger_info',
      'transition_start_up',
      'transition_start_down',
      'retrigger_info',
      'retrigger_max',
      'check_words',
      'not_win_end',
    ],
    fonts: { check_win_number: [62, 154] },
  },
})
