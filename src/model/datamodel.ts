import type { Clock } from '../engine'
import { Countdown } from '../lib/widgets'
import type { PFMIF } from '../PlatformIF'
import type { Connect, Reply } from './connect'
import { COMMAND, type DownloadSign, LobbyStatus, PUSH } from './g_variable'
import type {
  BigWin,
  BroadcastPush,
  Calls,
  GameRankPush,
  GameRecord,
  LoginReply,
  LoginRequest,
  Profile,
  ProgressPush,
  Pushes,
  ServerState,
} from './protocol'

const NOBODY: Profile = {
  avatar: '',
  campid: -1,
  level: 1,
  exppercent: 0,
  credit: 0,
  isfinishstory: false,
  memberid: '',
}

/** Too few coins and a lost connection have words of their own, and a second tap needs none. */
const TOLD: readonly number[] = [LobbyStatus.BalanceError, LobbyStatus.Disconnect, LobbyStatus.Busy]

/** What these bring is added when the player has seen it: the page that shows it calls `showCredit`. */
const SHOWN_LATER: readonly number[] = [COMMAND.DailyAward, COMMAND.GETDailyLogin, COMMAND.WatchAD]

/** So many wins, and lines for the banner, wait to be shown. */
const WINS = 3
const LINES = 10

/** Adds what is new; of all that nobody has seen yet only the latest stays. */
function keep<T>(list: T[], news: readonly T[] = [], most = WINS): void {
  list.push(...news)
  list.splice(0, list.length - most)
}

/** A level was reached: what it brings, and the balance with it. */
export interface LevelUp {
  newlevel: number
  levelup_bonus: number
  levelup_credit: number
  maxbet: number
  contribution: number
}

/**
 * What the lobby knows of its server. Pages and panels read it and are told when something changed; they never see a
 * reply. Only a reply with status 0 changes anything.
 */
export class DataModel {
  /** Called after every change. */
  readonly changed = new Set<() => void>()
  onLevelUp?: (levelUp: LevelUp) => void
  /** The server refused something because the coins don't cover it. */
  onTooFewCoins?: () => void
  /** The server refused what the player wanted: another try wouldn't help. */
  onRefused?: () => void
  /** What the player wanted got no answer. */
  onUnanswered?: () => void

  /** While a lost connection is looked for: what is asked meanwhile waits for it. */
  returning?: Promise<void>

  /** The balance of lobby and games. While a game runs only its session changes it. */
  readonly wallet = { balance: 0 }
  /** A game runs: what the lobby is told of coins reaches the game by its own server. */
  inGame = false

  readonly md_Server: { state?: ServerState } = {}
  readonly md_Profile: {
    profile_info: Profile
    level_info: { exptonextlevel: number; maxbet: number }
    /** While it runs, bets bring double experience. */
    boost: Countdown
  }
  /** The player has come without a clan; it lasts until one is chosen and greeted. */
  md_IsFirstPlay = false
  readonly md_Camp = { occupiedpercent: [50, 50] }
  readonly md_Game = { gamelist: [] as GameRecord[] }
  readonly md_Map = { locate_chapterid: 1, chapterstate: [true] as boolean[] }
  readonly md_Facebook = { isfirstbindfb: false, award: 0, fblink: '' }
  readonly md_DailyBonus = { istodayspin: true }
  readonly md_DailyLogin = { istodaysignin: true }
  readonly md_FreeCoin: { countdown: Countdown }
  readonly md_LuckyBuy: { countdown: Countdown }
  readonly clanWar: Countdown
  readonly ad: { award: number; countdown: Countdown }
  /** While it runs, the piggy bank burns. */
  readonly mdMsg_PiggyCountDown: Countdown
  readonly mdMsg_RedDot = { piggyIsnew: false, inboxIsnew: false, questIsnew: false }
  readonly mdEvent_ServerBroadcastMsg = {
    groupid: 0,
    isnew: false,
    announcement: [] as string[],
    headline: [] as string[],
  }
  readonly bigWins: BigWin[] = []
  /** Good places that the player has taken on lists of the day. No page tells of them so far. */
  readonly mdEvent_ServerPersonalRankMsg = { datalist: [] as Pushes[3000007]['ranking'] }
  specials: string[] = []
  feedbacktype: { comment: string }[] = []

  constructor(
    private readonly connect: Connect,
    private readonly pfm: PFMIF,
    clock: Clock,
  ) {
    const level_info = { exptonextlevel: 0, maxbet: 0 }
    this.md_Profile = { profile_info: NOBODY, level_info, boost: new Countdown(clock) }
    this.md_FreeCoin = { countdown: new Countdown(clock) }
    this.md_LuckyBuy = { countdown: new Countdown(clock) }
    this.clanWar = new Countdown(clock)
    this.ad = { award: 0, countdown: new Countdown(clock) }
    this.mdMsg_PiggyCountDown = new Countdown(clock)
    connect.onPush = (commandid, data) => this.push(commandid, data)
    connect.onLate = (commandid, reply) => this.take(commandid, reply)
  }

  // Requests

  /**
   * Asks the lobby server. What the reply says of coins, clan and countdowns is taken here; the rest is for the caller,
   * who gets nothing when the server refused or didn't answer in time. The player is told so.
   */
  async call<C extends keyof Calls>(command: C, request: Calls[C]['request']): Promise<Calls[C]['reply'] | undefined> {
    const { status, data } = await this.ask(command, request)
    if (status === LobbyStatus.Success) return data as Calls[C]['reply']
    this.explain(status)
    return undefined
  }

  /** Tells the player why a call has failed. */
  explain(status: number): void {
    if (status === LobbyStatus.TimeOut) this.onUnanswered?.()
    else if (!TOLD.includes(status)) this.onRefused?.()
  }

  /** The same for callers who want to know why there is no answer, and who tell the player themselves. */
  async ask<C extends keyof Calls>(
    command: C,
    request: Calls[C]['request'],
  ): Promise<Reply<Partial<Calls[C]['reply']>>> {
    await this.returning
    const reply = await this.connect.request<Calls[C]['reply']>(command, request)
    this.take(command, reply)
    if (reply.status === LobbyStatus.BalanceError) this.onTooFewCoins?.()
    return reply
  }

  async getServerState(): Promise<ServerState | undefined> {
    const { status, data } = await this.connect.request<ServerState>(COMMAND.GETServer)
    if (status !== LobbyStatus.Success) return undefined
    this.md_Server.state = data as ServerState
    return this.md_Server.state
  }

  /** Tells the server how far the update of the lobby is. */
  sendDownloadSign(sign: DownloadSign): void {
    this.connect.send(COMMAND.DownloadSign, { sign })
  }

  /** Answers the status; only 0 is a login. */
  async login(request: LoginRequest): Promise<number> {
    const reply = await this.connect.request<LoginReply>(COMMAND.Login, request)
    try {
      if (reply.status === LobbyStatus.Success) this.takeLogin(reply.data as LoginReply)
      return reply.status
    } catch (error) {
      // What can't be understood is no answer.
      console.warn('login', error)
      return LobbyStatus.TimeOut
    }
  }

  /** Fetches the own profile. The server books a finished round first, so the balance is the true one. */
  async getProfile(): Promise<boolean> {
    return (await this.ask(COMMAND.GETProfile, {})).status === LobbyStatus.Success
  }

  async getGameList(chapterid: number): Promise<GameRecord[] | undefined> {
    const { status, data } = await this.ask(COMMAND.GETGameList, { chapterid })
    if (status !== LobbyStatus.Success || !data.gamelist) return undefined
    const list = [...data.gamelist].sort((a, b) => a.posindex - b.posindex)
    this.md_Game.gamelist = list
    this.tell()
    return list
  }

  /**
   * Asks for a game. Answers a ticket for the record of the player's rounds in it, which is empty where the server has
   * none, or nothing when the game may not be opened.
   */
  async join(gameid: string): Promise<string | undefined> {
    const { status, data } = await this.ask(COMMAND.JoinGame, { gameid, mode: 0 })
    return status === LobbyStatus.Success ? (data.ticket ?? '') : undefined
  }

  /** A text of the help menu. */
  async getText(type: number): Promise<string | undefined> {
    return (await this.call(COMMAND.GETSettingsInfo, { type }))?.content
  }

  /** The player goes to another street. */
  goTo(chapter: number): void {
    this.md_Map.locate_chapterid = chapter
    this.tell()
  }

  // Replies and news

  private take(commandid: number, { status, data }: Reply<Record<string, unknown> | object>): void {
    if (status !== LobbyStatus.Success) return
    const { profile_info } = this.md_Profile
    const { credit, countdown = -1, adcountdown, adaward, campid = -1 } = data as Partial<Record<string, number>>
    switch (commandid) {
      case COMMAND.GETProfile:
        // Somebody else's coins are not ours.
        if (!(data as Profile).isself) return
        this.md_Profile.profile_info = data as Profile
        break
      case COMMAND.UpdateCamp:
        profile_info.campid = campid
        break
      case COMMAND.GETFreeCoin:
        this.md_FreeCoin.countdown.start(countdown)
        break
      case COMMAND.GETLucyBuy:
      case COMMAND.SpinLuckyBuy:
        this.md_LuckyBuy.countdown.start(countdown)
        break
      case COMMAND.WatchAD:
        // Servers may leave both as the login told them.
        if (adcountdown !== undefined) this.ad.countdown.start(adcountdown)
        this.ad.award = adaward ?? this.ad.award
        break
      case COMMAND.GETPiggyBank:
        // How long a burning piggy has left the news tell; the page's answer counts only while there were none. Some
        // servers write the number as a text.
        if (this.mdMsg_PiggyCountDown.left <= 0) this.mdMsg_PiggyCountDown.start(Number(countdown))
        break
      case COMMAND.GetOccupation:
        this.clanWar.start(countdown)
        break
      case COMMAND.DailyAward:
        this.md_DailyBonus.istodayspin = true
        break
      case COMMAND.GETDailyLogin:
        this.md_DailyLogin.istodaysignin = true
        break
    }
    if (credit !== undefined) {
      this.md_Profile.profile_info.credit = credit
      if (!SHOWN_LATER.includes(commandid)) this.showCredit()
    }
    this.tell()
  }

  private setCredit(credit: number): void {
    this.md_Profile.profile_info.credit = credit
    this.showCredit()
  }

  /** The balance shown becomes the one that the server told. */
  showCredit(): void {
    if (!this.inGame) this.wallet.balance = this.md_Profile.profile_info.credit
  }

  private takeLogin(data: LoginReply): void {
    const { pfm } = this
    const { credit, level, exppercent, campid, avatar, isfinishstory, memberid } = data
    this.md_Profile.profile_info = { credit, level, exppercent, campid, avatar, isfinishstory, memberid }
    this.setCredit(credit)
    this.md_IsFirstPlay ||= campid < 0
    if (data.occupiedpercent) this.takeCamps(data.occupiedpercent)
    this.md_LuckyBuy.countdown.start(data.luckybuycountdown)
    this.md_FreeCoin.countdown.start(data.freecoinscountdown)
    this.md_DailyBonus.istodayspin = data.isspin
    this.md_DailyLogin.istodaysignin = data.todaycomplete
    this.specials = data.specialactionurlnew ?? []
    this.md_Game.gamelist = data.gamelist
    this.ad.award = data.adaward ?? 0
    this.ad.countdown.start(data.adcountdown ?? -1)
    this.clanWar.start(data.clanrewardcountdown)
    this.takeDots(data.reddot)
    this.feedbacktype = data.feedbacktype
    pfm.setAccInf('account', memberid)
    pfm.setAccInf('passwd', data.logintoken)
    pfm.setAccInf('access_token', data.logintoken)
    pfm.setAccInf('gameserverUrl', data.gameserver)
    const { exptonextlevel, maxbet } = data
    this.md_Profile.level_info = { exptonextlevel, maxbet }
    this.md_Profile.boost.start((data.expboostdays * 24 + data.expboosthours) * 3600)
    this.takeNews({ announcement: data.announcement })
    // The award for connecting is added when the player has seen it.
    if (data.bindfb === 1) this.wallet.balance = data.bindfbbeforecredit ?? credit
    Object.assign(this.md_Facebook, {
      fblink: data.fblink,
      isfirstbindfb: data.bindfb === 1,
      award: data.bindfb === 1 ? (data.bindfbaward ?? 0) : 0,
    })
    // Without streets there is nothing to enter: this fails then, like any answer that can’t be understood.
    this.md_Map.chapterstate = [...data.chapterstate]
    this.tell()
  }

  private push(commandid: number, data: unknown): void {
    if (commandid === PUSH.broadcast) this.takeNews(data as BroadcastPush)
    else if (commandid === PUSH.progress) this.takeProgress(data as ProgressPush)
    else if (commandid === PUSH.gameRank) this.takeRank(data as GameRankPush)
    // They wait for the player to come home.
    else if (commandid === PUSH.bigWin) keep(this.bigWins, (data as { bigprize?: BigWin[] }).bigprize)
    else if (commandid === PUSH.personalRank)
      keep(this.mdEvent_ServerPersonalRankMsg.datalist, (data as Partial<Pushes[3000007]>).ranking)
    this.tell()
  }

  private takeProgress(push: ProgressPush): void {
    const { profile_info, level_info } = this.md_Profile
    profile_info.exppercent = push.exppercent ?? profile_info.exppercent
    if (push.exptonextlevel)
      Object.assign(level_info, { exptonextlevel: push.exptonextlevel, maxbet: push.maxbet ?? 0 })
    this.md_Profile.boost.start(push.expboostseconds ?? -1)
    if (push.clientdata) {
      const { reddot, piggycountdown } = push.clientdata
      this.takeDots(reddot)
      if (piggycountdown !== undefined) this.mdMsg_PiggyCountDown.start(Number(piggycountdown))
    }
    if (push.luckybuycountdown) this.md_LuckyBuy.countdown.start(push.luckybuycountdown)
    if (push.freecoinscountdown) this.md_FreeCoin.countdown.start(push.freecoinscountdown)
    if (!push.levelup || !push.level) return
    profile_info.level = push.level
    const credit = push.levelupaftercredit ?? profile_info.credit
    this.setCredit(credit)
    this.onLevelUp?.({
      newlevel: push.level,
      levelup_bonus: push.levelupbonus ?? 0,
      levelup_credit: credit,
      maxbet: push.maxbet ?? 0,
      contribution: push.contribution ?? 0,
    })
  }

  private takeRank({ occupiedpercent, clanrewardcountdown, gamelist }: GameRankPush): void {
    if (occupiedpercent) this.takeCamps(occupiedpercent)
    if (clanrewardcountdown !== undefined) this.clanWar.start(clanrewardcountdown)
    if (gamelist) this.md_Game.gamelist = gamelist.filter(({ chapterid }) => chapterid === this.md_Map.locate_chapterid)
  }

  private takeNews({ announcement, headline }: BroadcastPush): void {
    const news = this.mdEvent_ServerBroadcastMsg
    if (announcement?.groupid && announcement.data) {
      const { groupid, data } = announcement
      Object.assign(news, { groupid, announcement: [...data], isnew: news.isnew || groupid > news.groupid })
    }
    keep(news.headline, headline, LINES)
  }

  private takeCamps(percent: string): void {
    this.md_Camp.occupiedpercent = percent.split(',').map(Number)
  }

  private takeDots(dots: readonly string[] | undefined): void {
    if (!dots) return
    Object.assign(this.mdMsg_RedDot, {
      piggyIsnew: dots.includes('piggy'),
      inboxIsnew: dots.includes('inbox'),
      questIsnew: dots.includes('quests'),
    })
  }

  private tell(): void {
    for (const listener of [...this.changed]) listener()
  }
}
