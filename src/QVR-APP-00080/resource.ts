import { gameFiles } from '../slotui/game_files'
import { help } from './help'

const five = (name: string) => [0, 1, 2, 3, 4].map((i) => [`feature_${name}_0${i}_png`, `${name}_0${i}`] as const)

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00080', {
  // A tower as the help shows it, what the server names, the golden wild, and the parts of a tower.
  symbols: 20,
  info: {
    0: { role: 'wild' },
    1: { role: 'wild' },
    2: { role: 'scatter', order: 1 },
    15: { role: 'wild' },
    ...Object.fromEntries([16, 17, 18, 19].map((part) => [part, { role: 'wild' }])),
  },
  help,
  clips: {
    NormalWild: ['wild', 45, 1],
    Bonus: ['bonus', 45, 2],
    P1: ['p1', 45, 3],
    P2: ['p2', 45, 4],
    P3: ['p3', 45, 5],
    P4: ['p4', 45, 6],
    P5: ['p5', 45, 7],
    GoldenWild: ['goldenwild', 45, 15],
  },
  pictures: [
    ['bs_bg_png', 'bs_bg'],
    ['bs_reel_bg_png', 'bs_reel_bg'],
    'reel_frame',
    ['main_logo_png', 'main_logo'],
    ['gametype_png', 'gametype'],
    'logo1',
    'logo2',
    'logo3',
    'logo4',
  ],
  later: {
    clips: {
      WildN: ['wild_1x4', 44],
      nudgeWild: ['nudgewild', 45],
      highLightUp: ['highlight_up', 45],
      highLightDown: ['highlight_down', 45],
    },
    pictures: [
      ['fs_theme_png', 'fs_theme'],
      ['fs_reel_bg_png', 'fs_reel_bg'],
      ['bs_reel_bg_1_png', 'bs_reel_bg_1'],
      ['sym_0_png', 'sym_0'],
      'logo5',
      ['trans_bg_png', 'trans_bg'],
      ['feature_bell_rope_png', 'bell_rope'],
      ['feature_bell_shell_front_png', 'bell_shell_front'],
      ['feature_bell_shell_front_glow_png', 'bell_shell_front_glow'],
      ['feature_bell_clapper_png', 'bell_clapper'],
      ['feature_board_glow_png', 'board_glow'],
      ['feature_red_light_png', 'red_light'],
      ...five('bell_text'),
      ...five('board'),
      ...five('board_text'),
      ['fs_checkwords_png', 'checkwords'],
      ['fs_bonunscomplete_png', 'bonuscomplete'],
      ['fs_maxspins_png', 'maxspins'],
      ['fs_retriggerwords_png', 'retriggerwords'],
    ],
    fonts: { check_win_number_png: [57, 142] },
  },
  sounds: {
    sound_Luckydraw_background: 'Luckydraw_background',
    sound_FSBtnClick: 'FSBtnClick',
    sound_Wild: 'Wild',
    sound_NudgeWild: 'NudgeWild',
    sound_Luckydraw1: 'Luckydraw1',
    sound_Luckydraw1End: 'Luckydraw1End',
    sound_Luckydraw2: 'Luckydraw2',
    sound_Luckydraw2End: 'Luckydraw2End',
    sound_LuckydrawMove: 'LuckydrawMove',
  },
})
