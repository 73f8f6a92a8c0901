/** What the lobby server and the application tell each other. Amounts are whole coins, countdowns seconds. */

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
  rerobject: Record<string, { rer: string; rersize: number }>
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
  occupiedpercent: string
  luckybuycountdown: number
  freecoinscountdown: number
  isspin: boolean
  todaycomplete: boolean
  specialactionurlnew: string[]
  gamelist: GameRecord[]
  adaward: number
  adcountdown: number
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
  announcement: Announcement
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
  rerobject: { ger: string }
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

export interface Profile {
  nickname?: string
  avatar: string
  campid: number
  level: number
  exppercent: number
  credit: number
  isfinishstory: boolean
  memberid: string
  isself?: boolean
  todaycanchoose?: boolean
}

export interface ProgressPush {
  exppercent?: number
  exptonextlevel?: number
  maxbet?: number
  expboostdays?: number
  expboosthours?: number
  expboostseconds?: number
  levelup?: number
  level?: number
  levelupbonus?: number
  levelupaftercredit?: number
  luckybuycountdown?: number
  freecoinscountdown?: number
  clientdata?: { reddot?: string[]; piggycountdown?: number }
}

export interface BroadcastPush {
  announcement?: Announcement
  headline?: string[]
}

export interface GameRankPush {
  occupiedpercent?: string
  clanrewardcountdown?: number
  gamelist?: GameRecord[]
}

export interface BigWin {
  gameid: string
  type: number
  amount: number
  memberid: string
  campid: number
  nickname: string
  avatar: string
}
