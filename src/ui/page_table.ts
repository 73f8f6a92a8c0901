import { PAGE_ID, type PageId } from '../lobby/g_variable'

/** How a page comes and goes, and what it needs before. */
export interface PageRow {
  /** The call that brings its data, if it needs any. */
  request?: number
  /** How dark it gets behind the page, in percent; 'art' covers the whole screen. */
  backdrop: number | 'art'
  /** Grows from the middle, or is simply there; a timeline is the page's own. */
  opening: 'zoom' | 'plain' | 'timeline'
  /** Also opens over a game. */
  inGame?: boolean
  /** One of those that greet a player before the lobby: when it closes, the next one follows. */
  flow?: boolean
  stopsAutoplay?: boolean
}

/** Every page of the application. A page is opened by its number; what it looks like belongs to its class. */
export const PAGES: Partial<Record<PageId, PageRow>> = {
  [PAGE_ID.DAILY_BONUS]: { request: 1_000_009, backdrop: 80, opening: 'timeline', flow: true },
  [PAGE_ID.DAILY_LOGIN_EVENT]: { request: 1_000_011, backdrop: 80, opening: 'zoom', flow: true },
  [PAGE_ID.PROFILE]: { request: 1_000_002, backdrop: 80, opening: 'zoom', inGame: true },
  [PAGE_ID.LUCK_BUY]: { request: 1_000_013, backdrop: 'art', opening: 'plain', inGame: true },
  [PAGE_ID.PIGGY_BANK]: { request: 1_000_018, backdrop: 80, opening: 'plain', inGame: true },
  [PAGE_ID.SHOP]: { request: 1_000_019, backdrop: 80, opening: 'zoom', inGame: true },
  [PAGE_ID.WORLD_MAP]: { request: 1_000_024, backdrop: 'art', opening: 'timeline' },
  [PAGE_ID.DAILY_QUESTS]: { request: 1_000_016, backdrop: 90, opening: 'zoom', inGame: true },
  [PAGE_ID.INBOX]: { request: 1_000_021, backdrop: 60, opening: 'zoom' },
  [PAGE_ID.SETTINGS]: { backdrop: 60, opening: 'plain' },
  [PAGE_ID.CAMP]: { request: 1_000_007, backdrop: 'art', opening: 'timeline' },
  [PAGE_ID.AD]: { backdrop: 80, opening: 'plain', stopsAutoplay: true },
  [PAGE_ID.LEADER_BOARDS]: { request: 1_000_028, backdrop: 60, opening: 'zoom' },
  [PAGE_ID.LEVEL_UP]: { backdrop: 80, opening: 'timeline', inGame: true, stopsAutoplay: true },
  [PAGE_ID.CHECK]: { backdrop: 'art', opening: 'plain' },
  [PAGE_ID.SETTINGS_GUIDE]: { backdrop: 60, opening: 'plain' },
  [PAGE_ID.SETTINGS_SUPPORT]: { backdrop: 60, opening: 'plain' },
  [PAGE_ID.FBAWARD]: { backdrop: 0, opening: 'plain', flow: true },
  [PAGE_ID.TODAYSPECIAL]: { backdrop: 50, opening: 'plain', flow: true },
  [PAGE_ID.GAME_BOARD]: { request: 1_000_027, backdrop: 80, opening: 'zoom', inGame: true },
  [PAGE_ID.CAMP_CONGRATULATION]: { backdrop: 'art', opening: 'plain', flow: true },
  [PAGE_ID.SHARED_COLLECT]: { backdrop: 50, opening: 'plain', inGame: true },
  [PAGE_ID.SECRET_OFFER]: { request: 1_000_035, backdrop: 80, opening: 'timeline', inGame: true, stopsAutoplay: true },
  [PAGE_ID.COLLECT]: { backdrop: 70, opening: 'timeline', inGame: true },
  [PAGE_ID.STORY]: { backdrop: 60, opening: 'plain', flow: true },
  [PAGE_ID.OCCUPATION]: { request: 1_000_037, backdrop: 'art', opening: 'plain' },
  [PAGE_ID.RATEUS]: { backdrop: 80, opening: 'zoom', inGame: true },
}
