import type { ClipEntry } from '../engine'

const COMMON = 'slotui/common/'
const BIG_WIN = `${COMMON}bigwin/`

const files = (folder: string, names: Readonly<Record<string, string>>): Record<string, string> =>
  Object.fromEntries(Object.entries(names).map(([key, name]) => [key, folder + name]))

const numbered = (key: string, file: string, count: number): Record<string, string> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`${key}${i + 1}`, `${file}${i + 1}.mp3`]))

/** What every game shows. Sizes in design pixels. */
const pictures = files(COMMON, {
  // Coins for fountains, 64 x 64
  cbw_token0_png: 'token_01.webp',
  cbw_token1_png: 'token_02.webp',
  cbw_token2_png: 'token_03.webp',
  // Looping clips "blue_172_152", "blue_172_126", "yellow_172_126" and "pink_172_152", named by the cell they go around
  game_frame_json: 'gameframe/game_frame.skel.json',
  // The same around a whole reel: "blue_172_456"
  game_frame_big_json: 'gameframe/game_frame_big.skel.json',
})

/** Help pages, and what they are turned with. */
const help = {
  ...files(COMMON, {
    // Behind two help pages of 540 x 480, which lie at (96, 116) and (636, 116) of the screen
    ui_info_bg_png: 'info/info_bg.webp',
    ui_help_next_up_png: 'info/next.webp',
    ui_help_next_down_png: 'info/next.webp',
    ui_help_prev_up_png: 'info/prev.webp',
    ui_help_prev_down_png: 'info/prev.webp',
    ui_help_return_up_png: 'info/close_up.webp',
    ui_help_return_down_png: 'info/close_down.webp',
    // Digits in cells of 7 x 24, two a digit
    help_number_png: 'help_number.webp',
  }),
  // With words: a hint below the pages, and tabs 586 x 62 for games that have pages for each kind of game
  ...files('slotui/eng/info/', {
    ui_notice_png: 'help_tip_yollow.webp',
    bs_up_btn: 'bs_up_btn.webp',
    bs_down_btn: 'bs_down_btn.webp',
    fs_up_btn: 'fs_up_btn.webp',
    fs_down_btn: 'fs_down_btn.webp',
  }),
}

export const helpPictures: readonly string[] = Object.keys(help)

/** The show for a big, mega or super win. */
const bigWin = files(BIG_WIN, {
  // Each with the clips "bigwin_begin", "bigwin_loop" and "bigwin_end", and the same for "megawin" and "superwin"
  anm_win_bg_json: 'anm/an_000_bg.skel.json',
  anm_lightning_json: 'anm/an_000_lightning.skel.json',
  anm_particular_json: 'anm/an_000_particular.skel.json',
  anm_bomb_json: 'anm/an_000_bomb.skel.json',
  anm_explosion_json: 'anm/an_000_explosion.skel.json',
  // The titles, each with its own three clips
  anm_bigwin_json: 'anm/an_000_bigwin.skel.json',
  anm_megawin_json: 'anm/an_000_megawin.skel.json',
  anm_superwin_json: 'anm/an_000_superwin.skel.json',
  // Digits in cells of 40 x 134, two a digit
  num_win_number_png: 'num/win_number.webp',
  money_plist: 'anm/money.sheet.json',
  star_01: 'anm/star_01.webp',
  star_02: 'anm/star_02.webp',
})

/** The show for a jackpot, with sounds for each pool, from the smallest to the largest. */
const jackpot = {
  ...files(`${COMMON}jp/`, {
    // Names, light and a coin that turns
    jp_show: 'show.sheet.json',
    // Digits in cells of 42 x 134, two a digit
    ui_jp_win_number: 'win_number.webp',
  }),
  ...files('sound/jackpot/', {
    ...numbered('sound_jp_hush', 'Hush', 4),
    ...numbered('sound_jp_name', 'Name', 4),
    ...numbered('sound_jp_count', 'Count', 4),
    ...numbered('sound_jp_end', 'End', 4),
  }),
}

/** The meter, for games that have room for it. */
export const jackpotMeter = files(`${COMMON}jp/`, {
  ui_jp_qv_pool_mini: 'mini.webp',
  ui_jp_qv_pool_minor: 'minor.webp',
  ui_jp_qv_pool_major: 'major.webp',
  ui_jp_qv_pool_grand: 'grand.webp',
  ui_jp_qv_logo_bg_png: 'meter.webp',
  ui_jp_qv_logo_bg_m_png: 'meter_m.webp',
  ui_jp_qv_logo_png: 'title.webp',
  // Digits from above, 28 high, with a further 0 below the 9
  ui_jp_qv_number_jp: 'digits.webp',
  ui_jp_qv_number_comma: 'comma.webp',
  ui_jp_qv_winby: 'winby.webp',
  ui_jp_qv_winby_number: 'winby_number.webp',
})

const clips: Record<string, ClipEntry> = {
  money: { prefix: 'FX_money', count: 17 },
  jp_coin: { prefix: 'jp_coin_', count: 12 },
}

/** The sounds of a style, a folder below `sound/`. */
export function soundsOf(style: string): Record<string, string> {
  const chinese = style === 'chinese'
  return files(`sound/${style}/`, {
    ...numbered('sound_winRolling00', 'WinRolling1-', chinese ? 5 : 3),
    ...numbered('sound_particle00', 'particle1-', chinese ? 4 : 3),
    ...numbered('sound_Bigwin_Particle00', 'particle1-', chinese ? 4 : 3),
    sound_Bigwin: 'Preparticle1.mp3',
    sound_Megawin: 'Preparticle2.mp3',
    sound_Superwin: 'Preparticle3.mp3',
    ...(chinese
      ? { sound_particleend: 'particleEnd.mp3' }
      : {
          ...numbered('sound_Megawin_Particle00', 'particle2-', 3),
          ...numbered('sound_Superwin_Particle00', 'particle3-', 5),
          sound_Bigwin_Particle_end: 'particle1End.mp3',
          sound_Megawin_Particle_end: 'particle2End.mp3',
          sound_Superwin_Particle_end: 'particle3End.mp3',
        }),
    sound_btnclick: 'BtnClick.mp3',
    sound_betclick: 'BetClick.mp3',
    sound_checkclick: 'CheckClick.mp3',
    sound_festbet: 'FestBet.mp3',
    ...Object.fromEntries([0, 1, 2, 3, 4].map((i) => [`sound_sc${i}`, `SC0${i + 1}.mp3`])),
    sound_trigger: 'Trigger.mp3',
    sound_retrigger: 'ReTrigger.mp3',
    sound_slowmotion: 'slowmotion.mp3',
    sound_slowmotion2: 'slowmotion2.mp3',
    ...Object.fromEntries([1, 2, 3, 4, 5].map((reel) => [`sound_r${reel}stop`, `S_R${reel}Stop.mp3`])),
    sound_winrollingend: 'WinRollingEnd.mp3',
  })
}

interface Resources {
  res: Readonly<Record<string, string>>
  clips: Readonly<Record<string, ClipEntry>>
  later?: readonly string[]
  soundStyle: string
}

/** The music of large wins. */
const BANDS = /^sound_(particle|Bigwin|Megawin|Superwin)/

/** A game's definition with the pictures and sounds that all games share. */
export function withSlotResources<Game extends Resources>(game: Game): Game {
  const sounds = soundsOf(game.soundStyle)
  const bands = Object.keys(sounds).filter((key) => BANDS.test(key))
  return {
    ...game,
    res: { ...game.res, ...sounds, ...pictures, ...help, ...bigWin, ...jackpot },
    clips: { ...game.clips, ...clips },
    later: [...Object.keys(help), ...(game.later ?? []), ...Object.keys({ ...bigWin, ...jackpot }), ...bands],
  }
}
