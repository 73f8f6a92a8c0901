import { gameFiles } from '../slotui/game_files'
import { help } from './help'

/** The ribbons that fall over the pages, in eight colours. */
export const RIBBONS = Array.from({ length: 8 }, (_, i) => `emit_${i + 1}`)

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00016', {
  symbols: 12,
  // The last is the firecracker of the free game, which brings spins for the next round.
  info: { 0: { role: 'wild' }, 1: { role: 'scatter', order: 1 }, 11: { order: 1 } },
  help,
  clips: {
    Symbol_00: ['wild', 45, 0],
    Symbol_01: ['firecracker', 45, 1],
    Symbol_02: ['llama', 45, 2],
    Symbol_03: ['parrot', 45, 3],
    Symbol_04: ['trumpet', 30, 4],
    Symbol_05: ['taco', 30, 5],
    Logo: ['logo', 90],
    Lentern: ['lantern', 60],
  },
  pictures: [
    ['bs_bg_png', 'bs_bg'],
    ['bs_reel_bg_png', 'bs_reel_bg'],
    ['bs_reel_frame_png', 'bs_reel_frame'],
    ['gametype_png', 'game'],
  ],
  later: {
    clips: {
      Symbol_01_1: ['next_firecracker', 45, 11],
      Firecracker_1X3: ['reel_comes', 45],
      Dance_1X3: ['reel_dances', 45],
      Erupt: ['erupt', 44],
    },
    skeletons: [
      ['grifol_json', 'grifol'],
      ['firework_json', 'firework'],
    ],
    particles: RIBBONS,
    pictures: [
      ['fs_bg_png', 'fs_bg'],
      ['fs_reel_bg_png', 'fs_reel_bg'],
      ...[1, 2, 3].map((row) => [`fs_reel_bg_0${row}_png`, `fs_reel_bg_0${row}`] as const),
      ['trans_bg_w', 'fs_bg_1'],
      ['fs_trigger_info', 'trigger_info'],
      ['fs_retrigger_info', 'retrigger_info'],
      ['fs_startbtn0_png', 'transition_start_up'],
      ['fs_startbtn1_png', 'transition_start_down'],
      ['fs_checkwords_png', 'check_words'],
      ['fs_bonuscomplete_png', 'not_win_end'],
      ['fs_extra_spins_bg_png', 'extra_spins'],
    ],
    fonts: { fs_extraspin_number_png: [16, 46], fs_check_number_png: [38, 114] },
  },
  sounds: { sound_Wild: 'Wild', sound_Trans: 'Trans' },
})
