/**
 * What the lobby server and the application tell each other: a table of the calls, one of the news, and the records in
 * them. Amounts are whole coins, prices decimal texts, countdowns seconds (0 due, -1 none), and what both clans have is
 * a text "blue,red".
 */

type Nothing = Record<string, never>

/** What each call asks with, and what its reply brings when it succeeds. */
export interface Calls {
  /** GETServer: comes before the login. */
  1000000: { request: Nothing; reply: ServerState }
  /** Login */
  1000001: { request: LoginRequest; reply: LoginReply }
  /** GETProfile: the own one without an id. */
  1000002: { request: { memberid?: string }; reply: Required<Profile> }
  /** GETAward: what connecting a social account would bring. */
  1000003: { request: Nothing; reply: { award: number } }
  /** UpdateProfile */
  1000006: { request: { nickname: string } | { isfinishstory: true }; reply: Nothing }
  /** GETCamp: the blue clan, then the red one. */
  1000007: { request: Nothing; reply: { camp_info: Camp[] } }
  /** UpdateCamp */
  1000008: { request: { campid: number }; reply: { campid: number; credit: number } }
  /** GETDailyAward: the daily wheel and the bought one. */
  1000009: {
    request: Nothing
    reply: {
      wheelConfig: WheelSegment[]
      wheelConfig2: WheelSegment[]
      shopid: string
      costbonus2: string
      istodayspin: boolean
    }
  }
  /** DailyAward: turns the daily wheel. */
  1000010: { request: Nothing; reply: WheelAward & { credit: number } }
  /** GETDailyLogin: asking signs the day in. */
  1000011: { request: Nothing; reply: Calendar }
  /** GETLucyBuy */
  1000013: {
    request: Nothing
    reply: {
      wheel1data: LuckySymbol[]
      wheel2data: LuckySymbol[]
      wheel3data: LuckySymbol[]
      lastspinrng: number[]
      lastspinresult: LuckyOffer[]
      canbuy: boolean
      countdown: number
    }
  }
  /** SpinLuckyBuy: what was just drawn can be bought; pages up to version 1.5 want to hear it. */
  1000014: { request: Nothing; reply: { rng: number[]; num: LuckyOffer[]; canbuy: boolean; countdown: number } }
  /** WatchAD: for coins (0) or for minutes of double experience (1). Pages up to version 1.5 want to hear of the next. */
  1000015: {
    request: { name: string; currency: string; amount: number | string; awardtype: number }
    reply: {
      ad_awardtype: number
      award_watchad: number
      award_xp_min: number
      credit: number
      adaward: number
      adcountdown: number
    }
  }
  /** GETDailyQuest */
  1000016: {
    request: Nothing
    reply: { quests_info: Quest[]; quests_isgetallquests: boolean; quests_finishallquestsaward: number }
  }
  /** DailyQuest: collects one. */
  1000017: { request: { questsid: number }; reply: { isgetallquests: boolean; credit: number } }
  /** GETPiggyBank */
  1000018: { request: Nothing; reply: { piggycredit: number; cash: string; shopid: string; countdown: number } }
  /** GETShop */
  1000019: { request: Nothing; reply: { shop_content: ShopRow[] } }
  /** IAP */
  1000020: { request: Purchase; reply: PurchaseResult }
  /** IAPforTest */
  1000034: { request: Purchase; reply: PurchaseResult }
  /** GETMail */
  1000021: { request: Nothing; reply: { mail_info: Mail[] } }
  /** Mail: collects one, or with -1 all that carry coins. */
  1000022: { request: { inboxid: number }; reply: { credit: number } }
  /** Feedback */
  1000023: { request: { email: string; content: string; type_id: number }; reply: Nothing }
  /** GETChapter */
  1000024: { request: Nothing; reply: { chapterinfo: Chapter[] } }
  /** GETGameList */
  1000025: { request: { chapterid: number }; reply: { gamelist: GameRecord[] } }
  /** JoinGame: the ticket opens the record of the player's rounds. */
  1000026: { request: { gameid: string; mode: 0 }; reply: { ticket: string } }
  /** GETGameBoard */
  1000027: { request: { gameid: string }; reply: GameBoard }
  /** GETLeaderBoard */
  1000028: { request: Nothing; reply: LeaderBoard }
  /** GETFreeCoin */
  1000030: { request: Nothing; reply: { credit: number; countdown: number } }
  /** GETSettingsInfo: a text by its kind. */
  1000033: { request: { type: number }; reply: { content: string } }
  /** SecretOffer */
  1000035: { request: Nothing; reply: { buycredit: number; cost: string; shopid: string } }
  /** DownloadSign */
  1000036: { request: { sign: number }; reply: Nothing }
  /** GetOccupation */
  1000037: { request: Nothing; reply: Occupation }
}

/** What the server tells unasked. */
export interface Pushes {
  3000001: BroadcastPush
  3000002: ProgressPush
  3000003: GameRankPush
  3000006: { bigprize: BigWin[] }
  3000007: { ranking: (BigWin & { rank: number })[] }
}

export interface ServerState {
  /** 0 while the servers are open. */
  serverstate: number
  androidver: string
  iosver: string
  message_title: string
  message_detail: string
  androidurl: string
  iosurl: string
  needask: boolean
  /** The newest files for each version of the application. */
  rerobject?: Record<string, { rer: string; rersize: number }>
}

export interface LoginRequest {
  deviceid: string
  fbid: string | null
  fbtoken: string | null
  fbavatar: string | null
  fbnickname: string | null
  fbemail: string | null
  ip: string | null
  platform: number
  devicedescription: string
  fcmtoken: string
  ver: string
  rer: string | null
  chapterid?: number
  /** Another one at each start of the application: a player may have it open in several places. */
  place: string
  /** The application comes back by itself after a loss. */
  returning: boolean
}

export interface LoginReply {
  credit: number
  level: number
  exppercent: number
  /** -1 before a clan was chosen. */
  campid: number
  avatar: string
  isfinishstory: boolean
  memberid: string
  /** "blue,red" in percent. */
  occupiedpercent?: string
  luckybuycountdown: number
  freecoinscountdown: number
  isspin: boolean
  todaycomplete: boolean
  specialactionurlnew: string[]
  gamelist: GameRecord[]
  adaward?: number
  adcountdown?: number
  adxpmin: number
  clanrewardcountdown: number
  reddot: string[]
  feedbacktype: { comment: string }[]
  logintoken: string
  gameserver: string
  exptonextlevel: number
  maxbet: number
  expboostdays: number
  expboosthours: number
  fblink: string
  announcement?: Partial<Announcement>
  bindfb: number
  bindfbaward: number
  bindfbbeforecredit: number
  chapterstate: boolean[]
}

export interface Announcement {
  groupid: number
  data: string[]
}

/** A game on the street, with today's two record holders. */
export interface GameRecord {
  gameid: string
  chapterid: number
  posindex: number
  enable: boolean
  unlocklevel: number
  /** Its newest files. */
  rerobject?: { ger: string }
  topmultiplier: number
  topmultipliercampid: number
  topmultipliernickname: string
  topmultiplieravatar: string
  topmultiplierflagcode: string
  topmultipliermemberid: string
  topwin: number
  topwincampid: number
  topwinnickname: string
  topwinavatar: string
  topwinflagcode: string
  topwinmemberid: string
}

/** A player. After the login only the required part of the own one is known, until it is asked for. */
export interface Profile {
  avatar: string
  campid: number
  level: number
  exppercent: number
  credit: number
  isfinishstory: boolean
  memberid: string
  nickname?: string
  /** Among all players by coins. */
  rank?: number
  /** On the ladder of the own clan; -1 without one. */
  higtestsiderank?: number
  biggestmultiplier?: number
  biggestwins?: number
  /** The clan may be changed today. */
  todaycanchoose?: boolean
  /** Games in which the player leads today. */
  totaltopmultiplier?: number
  totaltopwin?: number
  isbindfb?: boolean
  iscompletedtutorial?: boolean
  /** What purchases bring on top, in percent. */
  buylevelbonus?: number
  flagcode?: string
  isself?: boolean
  /** How often others looked. */
  viewed?: number
  expboostcountdownseconds?: number
}

export interface Camp {
  occupiedpercent: number
  todaytotalbet: number
  /** Above 0 an award for joining, below 0 a fee. */
  awardorcost: number
}

export interface WheelSegment {
  /** 0: coins. */
  type: number
  pay: number
}

export interface WheelAward {
  /** The segment, counted from 0. */
  id: number
  award: number
}

/** 0 to come, 1 signed, 2 today, or for a week filled today, 3 missed. */
export type DayState = 0 | 1 | 2 | 3

export interface Calendar {
  dailyaward: number
  weekaward: number[]
  dailystate: DayState[]
  weekstate: DayState[]
  /** What a week filled today paid. */
  getweekaward: number
  /** Today was signed before. */
  todaycomplete: boolean
  issignall: boolean
  signallaward: number
  credit: number
}

/** The first reel shows days of double experience, the second coins, the third prices. */
export interface LuckySymbol {
  sym: number
  pay: number | string
}

export interface LuckyOffer {
  pay: number | string
  shopid: string
}

export interface Quest {
  questsid: number
  /** 0 main, 1 advanced. */
  queststype: number
  questscontent: string
  questsaward: number
  isfinish: boolean
  finishstate: string
  getaward: boolean
}

export interface ShopRow {
  /** The place in the list, counted from 1. */
  index: number
  /** 1 best, 2 most bought, 0 neither. */
  tagtype: number
  credit: number
  oricredit: number
  offerpercent: number
  aftercredit: number
  xpboostdays: number
  /** 1 best, 2 normal. */
  xpboosttype: number
  cash: string
  shopid: string
}

/** Where a product is sold: 0 shop, 1 lucky buy, 2 piggy bank, 3 secret offer, 4 bought wheel. */
export type PurchasePage = 0 | 1 | 2 | 3 | 4

export interface Purchase {
  platform: number
  /** The store's record. */
  content: unknown
  /** Null, as `num` may be, when the store told of the payment later and only its record says what was bought. */
  shopid: string | null
  num: PurchasePage | null
}

/** A refused purchase brings the result alone. */
export interface PurchaseResult {
  /** The status once more. */
  result: number
  xpboostdays: number
  levelbonuspercent: number
  levelbonuscredit: number
  buycredit: number
  credit: number
  /** Of the bought wheel. */
  content?: WheelAward
}

export interface Mail {
  inboxid: number
  inboxtitle: string
  /** A backslash and an n stand for a new line. */
  inboxcontent: string
  /** 0 and 3 carry coins. */
  inboxtype: number
  /** Its picture, 0 to 7. */
  mailtype: number
  award: number
  /** 1 waiting, 0 collected, -1 expired. */
  receivestate: number
  expiredmonth: number
  expiredday: number
}

export interface Chapter {
  chapterid: number
  topmultipilier: string
  topwin: string
  totaltopmultipilierwin: string
}

export interface RankEntry {
  rank: number
  amount: number
  memberid: string
  campid: number
  nickname: string
  avatar: string
  flagcode: string
}

export interface RankMonth {
  /** "yyyymm" */
  month: string
  data: RankEntry[]
}

/** The best of a game; a rank is -1 for nobody's. */
export interface GameBoard {
  gametodaytopmultipilierrankinfo: RankEntry[]
  gametodaytopwinrankinfo: RankEntry[]
  gamethismonthtopmultipilierrankinfo: RankEntry[]
  gamethismonthtopwinrankinfo: RankEntry[]
  gamehistorytopmultipilierrankinfo: RankMonth[]
  gamehistorytopwinrankinfo: RankMonth[]
  selfavatar: string
  selftodaytopmultipilierrankinfo: { rank: number; amount: number }
  selftodaytopwinrankinfo: { rank: number; amount: number }
  resetcountdown: number
}

interface Ranked {
  rank: number
  memberid: string
  nickname: string
  avatar: string
  flagcode: string
  level: number
}

export interface LadderRow extends Ranked {
  contribution: number
  spinamount: number
  totalbet: number
  weekreward: number
}

export interface RichestRow extends Ranked {
  campid: number
  credit: number
}

export interface LeaderBoard {
  camprankinfo: { camp0data: LadderRow[]; camp1data: LadderRow[] }
  richestrankinfo: RichestRow[]
  selfrankdata: LadderRow & RichestRow & { richrank: number }
  resetcountdown: number
}

/** The war of the clans. */
export interface Occupation {
  occupiedpercent: string
  countdown: number
  pool: number
  campid: number
  /** What a fighter of the own clan and of the other one would get now. */
  selfreward: number
  enemyreward: number
  /** Spins to go this week before there is a reward. */
  spinsleft: number
}

/** The player's progress. */
export interface ProgressPush {
  exppercent: number
  exptonextlevel: number
  maxbet: number
  expboostdays: number
  expboosthours: number
  expboostseconds: number
  /** Levels gained, with the four fields after it. */
  levelup?: number
  level?: number
  levelupbonus?: number
  levelupaftercredit?: number
  contribution: number
  luckybuycountdown: number
  freecoinscountdown: number
  clientdata: { reddot: string[]; piggycountdown?: number }
}

export interface BroadcastPush {
  announcement?: Partial<Announcement>
  headline?: string[]
}

export interface GameRankPush {
  occupiedpercent: string
  clanrewardcountdown: number
  /** Only when somebody took a lead. */
  gamelist?: GameRecord[]
}

export interface BigWin {
  gameid: string
  /** 0 times the bet, 1 coins. */
  type: number
  amount: number
  memberid: string
  campid: number
  nickname: string
  avatar: string
}
