import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00073', {
  // The last six are the parts of the dancers.
  symbols: 18,
  help,
  clips: {
    Wild5: ['wild5', 45, 0],
    Bonus: ['bonus', 45, 1],
    P1: ['p1_1x1', 45, 2],
    P2: ['p2', 45, 3],
    P3: ['p3', 45, 4],
    P4: ['p4', 45, 5],
    P5: ['p5', 45, 6],
  },
  skeletons: ['company'],
  particles: ['snow'],
  pictures: [['bs_theme_png', 'bs_theme'], 'bs_bg_1', 'reel_frame', ['gametype_png', 'gametype'], ['logo_png', 'logo']],
  later: {
    clips: {
      P2ExpendR1: ['p1_1x3_w', 45],
      P2ExpendR5: ['p1_1x3_m', 45],
      WildAppear: ['showwild1x1', 45],
      WidthWildAppear: ['showwild1x3', 45],
      BigWildApear: ['showwildbig', 65],
      Outlineloop: ['outline_loop', 30],
      Outlineopen: ['outline_open', 65],
      fullMCenterAin: ['wild3x5', 45],
    },
    particles: ['sugar'],
    pictures: [
      ['fs_theme_png', 'fs_theme'],
      'fs_bg_1',
      'trigger_info',
      'ts_button_up',
      'ts_button_down',
      'check_words',
      ['fs_bonunscomplete_png', 'not_win_end'],
      ['sym_0_2_png', 'sym_0_2'],
    ],
    fonts: { fs_check_number_png: [57, 244] },
  },
  sounds: { sound_P1: 'P1', sound_wild11: 'Wild11', sound_wild13: 'Wild13', sound_wild33: 'Wild33' },
})
