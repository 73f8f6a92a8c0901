import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** One for each kind of free games: of water, of fire, of both. */
const ofKinds = (...names: readonly string[]) => names.flatMap((name) => [0, 1, 2].map((kind) => `${name}_${kind}`))

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00078', {
  symbols: 16,
  info: {
    0: { role: 'wild' },
    1: { role: 'scatter', order: 1 },
    2: { role: 'bonus', order: 1 },
    // Both masks on one pole
    14: { role: 'scatter', order: 1 },
    15: { role: 'bonus', order: 1 },
  },
  help,
  clips: {
    Wild: ['wild', 46, 0],
    P1: ['p1', 46, 3],
    Bonus: ['scatter1', 46, 1],
    Bonus2: ['scatter2', 46, 2],
    Bonus3: ['scatter3', 46, 14],
    Bonus3Foot: ['scatter3foot', 46, 15],
  },
  skeletons: [
    ['turtle_json', 'turtle'],
    ['firebird_json', 'firebird'],
    ['banner_json', 'banner'],
  ],
  pictures: ['bs_bg', 'bs_reel_bg', 'frame', 'logo', 'ways'],
  later: {
    clips: { WaterColEff: ['column_water', 55], FireColEff: ['column_fire', 55] },
    pictures: [
      ...ofKinds('fs_bg', 'fs_reel_bg', 'bonus_icon', 'tile', 'trigger_info', 'start_up', 'start_down'),
      'shade',
      'retrigger_info',
      'retrigger_max',
      'check_words',
    ],
    fonts: { bonus_add_number: [14, 56], check_win_number: [40, 148] },
  },
  sounds: {
    sound_featurebackground2: 'FeatureBackground2',
    sound_trigger2: 'Trigger2',
    sound_singlein: 'SingleIn',
    sound_doublein: 'DoubleIn',
    sound_transfire: 'TransFire',
    sound_transwater: 'TransWater',
  },
})
