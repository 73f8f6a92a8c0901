import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00097', {
  // After those of the server: the ball of the free game, the three parts of the goat that is as high as a reel, and the
  // spot of a ball that was shot.
  symbols: 17,
  info: {
    0: { role: 'wild' },
    1: { role: 'scatter', order: 1 },
    12: { order: 1 },
    13: { role: 'wild' },
    14: { role: 'wild' },
    15: { role: 'wild' },
    16: { role: 'scatter' },
  },
  help,
  clips: {
    Wild: ['wild', 45, 0],
    Bonus: ['bonus', 45, 1],
    P1: ['p1', 45, 2],
    P2: ['p2', 45, 3],
    P3: ['p3', 45, 4],
    P4: ['p4', 45, 5],
    P5: ['p5', 45, 6],
  },
  pictures: ['bs_bg', 'bs_reel_bg', 'reel_frame', 'logo'],
  later: {
    clips: {
      Scatter: ['scatter', 45, 12],
      Football: ['football', 15],
      Wild_drop: ['wild_drop', 30],
      Wild_1x3: ['wild_1x3', 45],
      R3_confett: ['r3_confett', 60],
    },
    pictures: [
      ...[0, 1, 2].flatMap((level) => [`fs_bg_${level}`, `fs_reel_bg_${level}`, `trigger_info_${level}`]),
      'meter_0',
      'meter_1',
      ...[1, 2, 3, 4].map((reel) => `letter_${reel}`),
      'light',
      'transition_start_up',
      'transition_start_down',
      'retrigger_info',
      'check_words',
    ],
    fonts: { check_win_number: [34, 130] },
  },
  sounds: {
    sound_featurebackground: 'FeatureBackground01',
    sound_featurebackground00: 'FeatureBackground01',
    sound_featurebackground01: 'FeatureBackground02',
    sound_featurebackground02: 'FeatureBackground03',
    ...Object.fromEntries([1, 2, 3].map((i) => [`sound_reeleffect${i}`, `Rollingeffect0${i}`])),
    ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((i) => [`sound_counter${i}`, `Counter0${i}`])),
    sound_full1: 'Full01',
    sound_full2: 'Full02',
    sound_FeatureStartButton: 'FeatureStartButton',
    sound_wild: 'Wild',
    sound_scatter: 'Scatter',
    sound_trans: 'Trans',
  },
})
