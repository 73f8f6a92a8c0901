import type { PurchasePage } from './protocol'

/** Status of a reply. `Disconnect`, `TimeOut` and `Busy` arise here, when no answer comes. */
export const LobbyStatus = {
  Success: 0,
  Disconnect: 1,
  NoLogin: 2,
  BalanceError: 3,
  RequestFail: 4,
  TimeOut: 5,
  /** The same call is still on its way, and wanted only once: no failure. */
  Busy: 6,
} as const

/** The calls of the lobby server; each reply has the number plus a million. */
export const COMMAND = {
  GETServer: 1_000_000,
  Login: 1_000_001,
  GETProfile: 1_000_002,
  GETAward: 1_000_003,
  UpdateProfile: 1_000_006,
  GETCamp: 1_000_007,
  UpdateCamp: 1_000_008,
  GETDailyAward: 1_000_009,
  DailyAward: 1_000_010,
  GETDailyLogin: 1_000_011,
  GETLucyBuy: 1_000_013,
  SpinLuckyBuy: 1_000_014,
  WatchAD: 1_000_015,
  GETDailyQuest: 1_000_016,
  DailyQuest: 1_000_017,
  GETPiggyBank: 1_000_018,
  GETShop: 1_000_019,
  IAP: 1_000_020,
  GETMail: 1_000_021,
  Mail: 1_000_022,
  Feedback: 1_000_023,
  GETChapter: 1_000_024,
  GETGameList: 1_000_025,
  JoinGame: 1_000_026,
  GETGameBoard: 1_000_027,
  GETLeaderBoard: 1_000_028,
  GETFreeCoin: 1_000_030,
  GETSettingsInfo: 1_000_033,
  IAPforTest: 1_000_034,
  SecretOffer: 1_000_035,
  DownloadSign: 1_000_036,
  GetOccupation: 1_000_037,
} as const

/** Calls that change nothing: whoever asks again gets an answer, too. */
export const READING: ReadonlySet<number> = new Set([
  COMMAND.GETServer,
  COMMAND.GETProfile,
  COMMAND.GETAward,
  COMMAND.GETCamp,
  COMMAND.GETDailyAward,
  COMMAND.GETLucyBuy,
  COMMAND.GETDailyQuest,
  COMMAND.GETPiggyBank,
  COMMAND.GETShop,
  COMMAND.GETMail,
  COMMAND.GETChapter,
  COMMAND.GETGameList,
  COMMAND.JoinGame,
  COMMAND.GETGameBoard,
  COMMAND.GETLeaderBoard,
  COMMAND.GETSettingsInfo,
  COMMAND.SecretOffer,
  COMMAND.GetOccupation,
])

/** How far the update of the lobby is, as its server is told. */
export const DownloadSign = { AlreadyToDate: 0, NewVersionFound: 1, Downloading: 2, FinishDownload: 3 } as const
export type DownloadSign = (typeof DownloadSign)[keyof typeof DownloadSign]

export const PUSH = {
  broadcast: 3_000_001,
  progress: 3_000_002,
  gameRank: 3_000_003,
  bigWin: 3_000_006,
  personalRank: 3_000_007,
} as const

/** Pages by the number that messages carry. */
export const PAGE_ID = {
  DAILY_BONUS: 3,
  DAILY_LOGIN_EVENT: 4,
  PROFILE: 5,
  LUCK_BUY: 6,
  PIGGY_BANK: 7,
  SHOP: 8,
  WORLD_MAP: 9,
  DAILY_QUESTS: 10,
  INBOX: 11,
  SETTINGS: 12,
  CAMP: 14,
  AD: 15,
  LEADER_BOARDS: 16,
  LEVEL_UP: 17,
  CHECK: 20,
  SETTINGS_GUIDE: 21,
  SETTINGS_SUPPORT: 22,
  FBAWARD: 24,
  TODAYSPECIAL: 25,
  GAME_BOARD: 26,
  CAMP_CONGRATULATION: 27,
  SHARED_COLLECT: 28,
  SECRET_OFFER: 29,
  COLLECT: 30,
  STORY: 31,
  OCCUPATION: 32,
  RATEUS: 33,
  HISTORY: 34,
} as const
export type PageId = (typeof PAGE_ID)[keyof typeof PAGE_ID]

/** How the ids of products begin, page by page, in the order in which the lobby server counts the pages that sell. */
const PRODUCTS = ['shop', 'luckybuy', 'piggy', 'secretoffer', 'wheel']

/** The page that sells a product, as the lobby server counts them; null when nobody knows the product. */
export function sellerOf(product: string): PurchasePage | null {
  const page = PRODUCTS.findIndex((kind) => product.startsWith(kind))
  return page < 0 ? null : (page as PurchasePage)
}

/** What the text page can show. */
export const SETTING_TYPE = {
  TREMS: 2,
  PRIVACY: 5,
  GUIDE_CLAN: 6,
  GUIDE_LADDER: 7,
  GUIDE_OCCUPATION: 8,
  GUIDE_LEADERBOAARDS: 9,
  GUIDE_PIGGY: 10,
} as const

/** The streets by name, from the first chapter on. */
export const CHAPTERS = ['Old Town', 'Harbour', 'Snow Peak', 'Green Isle', 'Sunset Bay'] as const
