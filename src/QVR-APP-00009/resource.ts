import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00009', {
  symbols: 12,
  help,
  clips: {
    Wild: ['wild', 45, 0],
    Bonus: ['bonus', 45, 1],
    P1: ['p1', 45, 2],
    P2: ['p2', 45, 3],
    P3: ['p3', 45, 4],
    LineRect: ['line', 45],
    LogoBack: ['logo_cloud_loop', 90],
    LogoMid: ['logo_frame', 60],
    LogoFront: ['logo', 90],
    bsfly: ['bugfly_bs', 45],
  },
  pictures: ['bs_bg', 'reel_bg', 'reel_frame', 'game', 'logo'],
  later: {
    clips: {
      fsfly: ['bugfly_fs', 45],
      ChangeSym: ['change', 45],
      outlineopen: ['outline_open', 33],
      outlineloop: ['outline_loop', 16],
    },
    pictures: [
      'fs_bg',
      'tile',
      'trigger_words',
      'retrigger_words',
      'check_words',
      'start_up',
      'start_down',
      ['trans_cloud', 'cloud'],
    ],
    fonts: { check_number: [38, 132] },
  },
  sounds: { sound_changesyb: 'changesyb' },
})
