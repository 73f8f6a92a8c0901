import { gameFiles } from '../slotui/game_files'
import { help } from './help'

const series = (name: string, count: number): string[] => Array.from({ length: count }, (_, i) => `${name}_${i}_png`)

/** What flies out of a large win: pictures of the same kind leave together. */
export const THROWN = [5, 1, 3, 3, 2, 2, 2].map((count, kind) => series(`shoot_obj${kind}`, count))

const named = (keys: readonly string[]) => keys.map((key) => [key, key.replace(/_png$/, '')] as const)

/** Pictures, animations and sounds of the game's own. */
export const files = gameFiles('QVR-APP-00110', {
  symbols: 12,
  help,
  clips: {
    LineRect: ['line', 30],
    Wild: ['wild', 45, 0],
    C1: ['c1', 45, 1],
    P1: ['p1', 45, 2],
    P2: ['p2', 45, 3],
    Logo: ['logo', 60],
    BirdWalk: ['bird_walk', 25],
    BirdEat: ['bird_eat', 50],
  },
  pictures: named(['bs_theme_png', 'bs_reel_bg_png', 'bs_reel_frame_png', 'gametype_png', 'gametype_m_png']),
  upright: { pictures: named(['bs_theme_m_png', 'fs_theme_m_png', 'trans_theme_m_png']) },
  soon: {
    clips: {
      C1_Wait: ['c1_wait', 45],
      BonusExpectA: ['expect_a', 46],
      BonusExpectB: ['expect_b', 52],
      BonusExpectC: ['expect_c', 36],
      BonusExpectD: ['expect_d', 55],
    },
    pictures: [
      ...named([
        'win5line_light1_png',
        'win5line_light2_png',
        'win5line_light3_png',
        'win5line_radial_light_png',
        'win5line_top_light_png',
        'win5line_text_eng_png',
        'win5line_text_eng_shine_png',
      ]),
      // Both ways of writing Chinese have the same signs for it.
      ...['sch', 'tch'].flatMap((language) => [
        [`win5line_text_${language}_png`, 'win5line_text_chi'] as const,
        [`win5line_text_${language}_shine_png`, 'win5line_text_chi_shine'] as const,
      ]),
    ],
  },
  later: {
    clips: {
      Lantern: ['lantern', 31],
      LanternBg: ['lantern_bg', 31],
      LightA: ['light_a', 31],
      LightB: ['light_b', 31],
      LightC: ['light_c', 31],
      MenuTurnA: ['turn_a', 9],
      MenuTurnB: ['turn_b', 6],
      MenuTurnC: ['turn_c', 6],
      MenuTurnP1: ['turn_p1', 50],
      MenuTurnP2: ['turn_p2', 50],
      MenuTurnP3: ['turn_p3', 50],
      MenuTurnP4: ['turn_p4', 50],
      MenuTurnP5: ['turn_p5', 50],
      ChangeP: ['change_p', 15],
      ChangeP1: ['change_p1', 29],
      ChangeP2: ['change_p2', 29],
      ChangeP3: ['change_p3', 29],
      ChangeP4: ['change_p4', 29],
      ChangeP5: ['change_p5', 29],
      Bomb: ['bomb', 20],
      ShineA: ['shine_a', 21],
      ShineB: ['shine_b', 21],
    },
    pictures: named([
      'fs_theme_png',
      'trans_theme_png',
      'trans_door_a_png',
      'fs_trigger_words_png',
      'fs_retriggerwords_png',
      'fs_retrigger_max_words_png',
      'fs_checkwords_png',
      'fs_no_win_words_png',
      'fs_featurestartbtn_00_png',
      'fs_featurestartbtn_01_png',
      'menu_bg_png',
      'menu_turn_end',
      'change_symbol_light',
      'big_win_text_png',
      'mega_win_text',
      'super_win_text',
      'smoke_png',
      ...THROWN.flat(),
    ]),
    fonts: { fs_check_number_png: [45, 140], win_number_png: [31, 100] },
  },
  sounds: {
    sound_5line: '5line',
    sound_cook: 'Knitting',
    sound_put_up: 'PutUp',
    sound_take_away: 'TakeAway',
    sound_take_noodles: 'PullThread',
    sound_door: 'DoorUp',
    sound_door2: 'DoorDown',
    sound_page: 'Page',
    sound_tear: 'Tear',
    sound_changesyb: 'Unravel',
  },
})
