import type { PAGE_ID } from '../../model/g_variable'
import type { Orientation } from '../../slotgame/definition'

/** Where something stands on its panels, and how large. */
export type Place = readonly [x: number, y: number, scale?: number]

/**
 * Where the buttons stand that open a page, beside each other on the street, in a column in games. Where a game lies and
 * needs the upper right corner for itself, they stand low; an upright game has one more in the bar above it. The place
 * of AD is that of the free coins, or of the ads in games.
 */
export const BUTTONS: Record<
  'street' | 'low' | 'corner' | Orientation,
  Partial<Record<keyof typeof PAGE_ID, Place>>
> = {
  street: {
    SHOP: [348, 36, 1],
    LUCK_BUY: [460, 62],
    PIGGY_BANK: [544, 62],
    DAILY_QUESTS: [628, 62],
    WORLD_MAP: [712, 62],
    AD: [817, 80],
    DAILY_LOGIN_EVENT: [922, 62],
    INBOX: [1006, 62],
    SETTINGS: [1090, 62],
    LEADER_BOARDS: [1204, 84, 0.94],
  },
  landscape: {
    SHOP: [1202, 638, 0.94],
    LUCK_BUY: [1226, 562, 0.82],
    PIGGY_BANK: [1226, 481, 0.82],
    DAILY_QUESTS: [1226, 400, 0.82],
    AD: [1226, 319, 0.82],
    GAME_BOARD: [1226, 238, 0.82],
  },
  low: {
    SHOP: [1185, 434, 0.94],
    LUCK_BUY: [1226, 366, 0.82],
    PIGGY_BANK: [1144, 366, 0.82],
    DAILY_QUESTS: [1226, 285, 0.82],
    AD: [1144, 285, 0.82],
    GAME_BOARD: [1185, 210, 0.82],
  },
  portrait: {
    LUCK_BUY: [70, 222, 0.98],
    PIGGY_BANK: [180, 222, 0.98],
    DAILY_QUESTS: [540, 222, 0.98],
    GAME_BOARD: [650, 222, 0.98],
  },
  corner: { SHOP: [624, 1232, 1.26] },
}

/** The strip below a game. Upright its pieces are larger, as the whole screen is drawn smaller. */
export const LOWER = {
  landscape: {
    ground: 'gp_ui_*',
    player: [0, 0],
    bet: [424, 40],
    win: [856, 40],
    spin: [1180, 84, 1],
    times: [640, 34],
    line: [640, 76],
    lineWidth: 168,
  },
  portrait: {
    ground: 'gp_dashboard_*',
    player: [0, 4, 1.3],
    bet: [545, 48, 1.3],
    win: [360, 364, 1.4],
    spin: [360, 217, 1.24],
    times: [636, 364, 1.3],
    line: [360, 470, 1.3],
    lineWidth: 520,
  },
} satisfies Record<Orientation, Record<string, Place | string | number>>

/** The controls above a game: on a pennant at the upper left, or on a bar along the top. */
export const UPPER = {
  landscape: {
    ground: 'gp_flag_*',
    corner: [7, 430],
    home: [46, 670, 1.1],
    sound: [46, 594, 1.24],
    help: [46, 518, 1.24],
    cards: [229, 668],
    banner: [1080, 704, 0.7],
    letters: 30,
  },
  portrait: {
    ground: 'gp_pelmet_*',
    // As wide as the widest upright screen
    corner: [-120, 1178],
    home: [50, 1232, 1.3],
    sound: [140, 1232, 1.5],
    help: [228, 1232, 1.5],
    cards: [404, 1232, 0.9],
    banner: [360, 1150],
    letters: 22,
  },
} satisfies Record<Orientation, Record<string, Place | string | number>>
