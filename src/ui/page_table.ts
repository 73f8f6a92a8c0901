import type { Application } from '../application'
import { COMMAND, PAGE_ID, type PageId } from '../lobby/g_variable'
import type { Calls } from '../lobby/protocol'

/** How a page comes and goes, and what it needs before. */
export interface PageRow {
  /** The call that brings its data, if it needs any. */
  request?: keyof Calls
  /** How dark it gets behind the page, in percent; 'art' covers the whole screen. */
  backdrop: number | 'art'
  /** Grows from the middle, or is simply there; a timeline is the page's own. */
  opening: 'zoom' | 'plain' | 'timeline'
  /** Also opens over a game. */
  inGame?: boolean
  /** One of those that greet a player before the lobby: when it closes, the next one follows. */
  flow?: boolean
  stopsAutoplay?: boolean
  /** Without it the page stays away. */
  needs?: (app: Application) => boolean
  /** A game below goes on by itself, if this says so when the page opens. */
  playsOn?: (app: Application) => boolean
  /** Plays while it is open. */
  music?: string
}

/** Every page of the application. A page is opened by its number; what it looks like belongs to its class. */
export const PAGES: Partial<Record<PageId, PageRow>> = {
  [PAGE_ID.DAILY_BONUS]: {
    request: COMMAND.GETDailyAward,
    backdrop: 80,
    opening: 'timeline',
    flow: true,
    music: 'sound/bgm/DailyBackground.mp3',
  },
  [PAGE_ID.DAILY_LOGIN_EVENT]: { request: COMMAND.GETDailyLogin, backdrop: 80, opening: 'zoom', flow: true },
  [PAGE_ID.PROFILE]: { request: COMMAND.GETProfile, backdrop: 80, opening: 'zoom', inGame: true },
  [PAGE_ID.LUCK_BUY]: {
    request: COMMAND.GETLucyBuy,
    backdrop: 'art',
    opening: 'plain',
    inGame: true,
    music: 'sound/bgm/LuckyBuyBackground.mp3',
  },
  [PAGE_ID.PIGGY_BANK]: { request: COMMAND.GETPiggyBank, backdrop: 80, opening: 'plain', inGame: true },
  [PAGE_ID.SHOP]: { request: COMMAND.GETShop, backdrop: 80, opening: 'zoom', inGame: true },
  [PAGE_ID.WORLD_MAP]: {
    request: COMMAND.GETChapter,
    backdrop: 'art',
    opening: 'timeline',
    music: 'sound/bgm/WorldmapBackground.mp3',
  },
  [PAGE_ID.DAILY_QUESTS]: { request: COMMAND.GETDailyQuest, backdrop: 90, opening: 'zoom', inGame: true },
  [PAGE_ID.INBOX]: { request: COMMAND.GETMail, backdrop: 60, opening: 'zoom' },
  [PAGE_ID.SETTINGS]: {
    backdrop: 60,
    opening: 'plain',
    // The form below them needs something to write about.
    needs: ({ model }) => model.feedbacktype.length > 0,
  },
  [PAGE_ID.CAMP]: {
    request: COMMAND.GETCamp,
    backdrop: 'art',
    opening: 'timeline',
    flow: true,
    music: 'sound/bgm/ChoiceBackground.mp3',
  },
  [PAGE_ID.AD]: { backdrop: 80, opening: 'plain', stopsAutoplay: true },
  [PAGE_ID.LEADER_BOARDS]: { request: COMMAND.GETLeaderBoard, backdrop: 60, opening: 'zoom' },
  [PAGE_ID.LEVEL_UP]: {
    backdrop: 80,
    opening: 'timeline',
    inGame: true,
    stopsAutoplay: true,
    playsOn: (app) => app.LV_AUTO_COLLECT,
  },
  [PAGE_ID.CHECK]: { backdrop: 'art', opening: 'plain' },
  [PAGE_ID.SETTINGS_GUIDE]: { backdrop: 60, opening: 'plain' },
  [PAGE_ID.SETTINGS_SUPPORT]: { backdrop: 60, opening: 'plain' },
  [PAGE_ID.FBAWARD]: { backdrop: 0, opening: 'plain', flow: true },
  [PAGE_ID.TODAYSPECIAL]: { backdrop: 50, opening: 'plain', flow: true },
  [PAGE_ID.GAME_BOARD]: { request: COMMAND.GETGameBoard, backdrop: 80, opening: 'zoom', inGame: true },
  [PAGE_ID.CAMP_CONGRATULATION]: { backdrop: 'art', opening: 'plain', flow: true },
  [PAGE_ID.SHARED_COLLECT]: { backdrop: 50, opening: 'plain', inGame: true },
  [PAGE_ID.SECRET_OFFER]: {
    request: COMMAND.SecretOffer,
    backdrop: 80,
    opening: 'timeline',
    inGame: true,
    stopsAutoplay: true,
  },
  [PAGE_ID.COLLECT]: { backdrop: 70, opening: 'timeline', inGame: true },
  [PAGE_ID.STORY]: { backdrop: 60, opening: 'plain', flow: true, music: 'sound/bgm/TeachingBackground.mp3' },
  [PAGE_ID.OCCUPATION]: { request: COMMAND.GetOccupation, backdrop: 'art', opening: 'plain' },
  [PAGE_ID.RATEUS]: { backdrop: 80, opening: 'zoom', inGame: true },
}
