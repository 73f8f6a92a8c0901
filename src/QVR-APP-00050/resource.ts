import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00050', {
  symbols: 13,
  help,
  skeletons: ['bs_temple'],
  pictures: ['bs_bg', 'reel_bg'],
  later: {
    clips: {
      Wild: ['wild', 45, 0],
      Scatter: ['scatter', 45, 1],
      Bonus: ['bonus', 45, 2],
      P1: ['p1', 45, 3],
      P2: ['p2', 45, 4],
      P3: ['p3', 45, 5],
      P4: ['p4', 45, 6],
      P5: ['p5', 45, 7],
      firework: ['firework', 60],
      riverloop: ['riverloop', 45],
    },
    skeletons: ['fs_temple', 'doors', ['tile_json', 'tile']],
    pictures: [
      'fs_bg',
      'reel_fs',
      'Transition_01',
      'Transition_02',
      'Transition_04',
      'Transition_05',
      'transition_start_up',
      'transition_start_down',
    ],
    fonts: { win_number: [49, 166] },
  },
  sounds: {
    sound_door: 'doorsound',
    sound_reeleffect1: 'Rollingeffect01',
    sound_reeleffect2: 'Rollingeffect02',
    sound_reeleffect3: 'Rollingeffect03',
    sound_FeatureStartButton: 'FeatureStartButton',
  },
})
