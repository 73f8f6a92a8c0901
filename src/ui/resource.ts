const numbered = (key: string, path: string, from: number, to: number): Record<string, string> =>
  Object.fromEntries(
    Array.from({ length: to - from + 1 }, (_, i) => String(from + i).padStart(2, '0')).map((number) => [
      `${key}${number}`,
      `${path}${number}.webp`,
    ]),
  )

/** Both clans have the same pictures in their own style. */
const clans = (keys: readonly string[]): Record<string, string> =>
  Object.fromEntries(
    keys.flatMap((key) =>
      ['elf', 'orc'].map((clan) => [key.replace('*', clan), `panel/${key.replace('*', clan)}.webp`]),
    ),
  )

const named = (keys: readonly string[]): Record<string, string> =>
  Object.fromEntries(keys.map((key) => [key, `panel/${key}.webp`]))

/** The panels of lobby and games. Sizes in design pixels. */
export const panelRes: Record<string, string> = {
  // The strip along the bottom, 1280 x 104; what stands on it leaves room for a round button in its middle.
  // A flag 78 x 214 hangs at the upper left; on it stand the buttons, home 64 x 64, volume and help 54 x 54.
  ...clans([
    'gp_ui_*',
    'gp_btn_help_*_up',
    'gp_btn_help_*_down',
    // The bar along the top of the lobby, 1280 x 66; a head 64 x 64
    'lobby_ui_upper_*',
    'clan_*',
    // A groove 150 x 20 for the level's bar
    'gp_lv_bar_*',
  ]),
  ...named([
    // Buttons that open a page: "BUY" 132 x 68, round ones 96 x 96, two with lamps 132 x 132
    'btn_buy',
    'btn_lucky',
    'btn_piggy',
    'btn_quest',
    'btn_map',
    'btn_login',
    'btn_inbox',
    'btn_settings',
    'btn_ranking',
    'btn_ad',
    'btn_leaderboards',
    'btn_freecoin',
    // The frame of the player's face 100 x 100; signs with room for words, 200 x 62 and 226 x 62
    'btn_face',
    'btn_clanwar',
    'btn_chapter',
    // Something new waits, 34 x 34
    'gp_notice_dot',
    // A sparkle for the end of the level bar
    'fx_exp',
    // What the next level brings, 380 x 190 with a tip that points at the level
    'lobby_board_lv_detail',
    // How much of the land each clan holds: a groove 430 x 34 with two fillings 418 x 20
    'war_frame',
    'war_blue',
    'war_red',
  ]),
  // Boxes for numbers: credit and win 270 x 62, bet 210 x 62
  gp_credit: 'panel/gp_credit.webp',
  // Level: a star 58 x 58 for the number, and what fills the bar
  gp_ui_lv: 'panel/gp_ui_lv.webp',
  lobby_percent_bar: 'panel/lobby_percent_bar.webp',
  lobby_percent_bar_xp_boost: 'panel/lobby_percent_bar_xp_boost.webp',
  // Digits for credit, bet and win: cells 11 x 34 in warm white, two a digit, with all marks and letters
  gp_num: 'panel/gp_num.webp',
  // The time that is left, in cells of 8 x 32, without signs after the colon
  gp_clock: 'panel/gp_clock.webp',
  // The card of a record holder 290 x 84, blue and red, and its badge "No. 1" 68 x 28
  gp_no1: 'panel/gp_no1.webp',
  top_card_blue: 'panel/top_card_blue.webp',
  top_card_red: 'panel/top_card_red.webp',
  // A face for whoever has none, 84 x 84, round
  portrait_default: 'panel/portrait_default.webp',
  // Players' flags 44 x 32, each by its country: `flag_se`; `flag_un` for the others
  flag_all: 'panel/flags.sheet.json',
  // The ribbon of announcements, 560 x 46
  banner: 'panel/banner.webp',
  // Pages: a panel 980 x 600 with a title bar, a close button 72 x 72, a button 250 x 84
  page_bg: 'panel/page_bg.webp',
  page_close_up: 'panel/page_close_up.webp',
  page_close_down: 'panel/page_close_down.webp',
  page_btn_up: 'panel/page_btn_up.webp',
  page_btn_down: 'panel/page_btn_down.webp',
  // Stars that burst from a closing page, and bubbles that rise in the buttons with lamps
  zoom_out: 'panel/zoom_out.particles.json',
  bubbles: 'panel/bubbles.particles.json',
  // 64 x 64
  coin: 'slotui/common/token_01.webp',
}

/** What the street opens without: the panels of games. */
export const playRes: Record<string, string> = {
  ...clans(['gp_flag_*', 'gp_btn_home_*_up', 'gp_btn_volume_*_on', 'gp_btn_volume_*_off', 'gp_bet_*']),
  // The round spin button 176 x 176, and its captions 120 x 40: "SPIN", "STOP", "FREE SPINS"
  gp_btn_spin_up: 'panel/gp_btn_spin_up.webp',
  gp_btn_spin_down: 'panel/gp_btn_spin_down.webp',
  gp_btn_free_up: 'panel/gp_btn_free_up.webp',
  gp_btn_free_down: 'panel/gp_btn_free_down.webp',
  gp_spin_start: 'panel/gp_spin_start.webp',
  // Over it when the coins don't cover the bet, 72 x 72
  gp_spin_locked: 'panel/gp_spin_locked.webp',
  gp_spin_stop: 'panel/gp_spin_stop.webp',
  gp_free_spins: 'panel/gp_free_spins.webp',
  gp_win: 'panel/gp_win.webp',
  // 62 x 62 each; black when nothing is left to choose
  gp_btn_plus_up: 'panel/gp_btn_plus_up.webp',
  gp_btn_plus_down: 'panel/gp_btn_plus_down.webp',
  gp_btn_plus_black: 'panel/gp_btn_plus_black.webp',
  gp_btn_minus_up: 'panel/gp_btn_minus_up.webp',
  gp_btn_minus_down: 'panel/gp_btn_minus_down.webp',
  gp_btn_minus_black: 'panel/gp_btn_minus_black.webp',
  // Captions above the boxes, 110 x 24: "WIN", "TOTAL BET", "MAX BET"
  win_str: 'panel/win_str.webp',
  gp_total_bet: 'panel/gp_total_bet.webp',
  gp_max_bet: 'panel/gp_max_bet.webp',
}

/**
 * What tells of big wins, which no place shows: the board for the player's own 620 x 470, the card for another's
 * 168 x 250 with its button 112 x 44, and a medal 88 x 88.
 */
export const toastRes: Record<string, string> = {
  ...clans(['top3_self_*', 'top3_side_*']),
  ...named(['gp_ranking_3', 'btn_like_up', 'btn_like_down']),
}

/** What upright games have besides: the lower part of the screen 720 x 500, and a bar along the top 720 x 102. */
export const uprightRes: Record<string, string> = clans(['gp_dashboard_*', 'gp_pelmet_*'])

const street = (c: number): Record<string, string> => ({
  [`bg${c}_sky`]: `lobby/street${c}/sky.webp`,
  ...numbered(`bg${c}_layer3_`, `lobby/street${c}/far_`, 3, 14),
  ...numbered(`bg${c}_layer2_`, `lobby/street${c}/middle_`, 2, 15),
  ...numbered(`bg${c}_layer1_`, `lobby/street${c}/near_`, 0, 17),
  // The first house, 330 x 480, at the street's left end
  [`bg${c}_main`]: `lobby/street${c}/main.webp`,
  [`bg${c}_life`]: `lobby/street${c}/life.particles.json`,
})

/** The street of games and the lobby's own panels. */
export const lobbyres: Record<string, string> = {
  lamplight: 'lobby/lamplight.webp',
  // Three streets. The sky is 1280 x 720; the layers are strips of 320 x 720 that continue each other, drawn one above
  // the other: far roofs, the opposite side of the street, and the pavement on which the games' houses stand.
  ...street(1),
  ...street(2),
  ...street(3),
  // To the streets before and behind, 170 x 300
  lobby_btn_back_up: 'lobby/btn_back_up.webp',
  lobby_btn_back_down: 'lobby/btn_back_down.webp',
  lobby_btn_next_up: 'lobby/btn_next_up.webp',
  lobby_btn_next_down: 'lobby/btn_next_down.webp',
  lobby_btn_comingsoon: 'lobby/btn_comingsoon.webp',
  // A game's house, 390 x 430: above the door there is room for the game's logo (320 x 170), on both sides of the door
  // for a record holder, below it for the enter button
  lobby_game_building: 'lobby/game_building.webp',
  // 200 x 70: "PLAY", "GET"; a board "COMING SOON" 260 x 130; a lock 120 x 130 with room for a number
  lobby_start_btn: 'lobby/start_btn.webp',
  lobby_download_btn: 'lobby/download_btn.webp',
  lobby_comingsoon: 'lobby/comingsoon.webp',
  lobby_btn_lock: 'lobby/btn_lock.webp',
  // A record holder's badge 96 x 140: a face above, an amount below
  lobby_top_blue: 'lobby/top_blue.webp',
  lobby_top_red: 'lobby/top_red.webp',
  lobby_flag_green: 'lobby/top_green.webp',
  EnterClick: 'sound/sfx/EnterClick.mp3',
}

/** The street by night, 1280 x 720: behind the login, and on the way into a game. */
export const NIGHT = 'launch/login_bg.webp'
/** Somebody from each clan in a fine coat, 300 x 360: at the login, and in the story. */
export const HOSTS = { elf: 'launch/elf.webp', orc: 'launch/orc.webp' } as const
/** The poster of a game on its house, 320 x 170. */
export const logoOf = (gameid: string): string => `${gameid}/poster.webp`
