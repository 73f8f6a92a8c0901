/** One end of a line that carries whole messages. */
export interface Line {
  send(message: string | Uint8Array): void
  close(): void
  onmessage?: (message: string | Uint8Array) => void
  onclose?: () => void
}

type Data = Record<string, unknown>

/** A player, as both servers know them. */
export interface Member {
  credit: number
  token: string
  nickname: string
  /** -1 before a clan was chosen. */
  campid: number
  isfinishstory: boolean
  /** The game that the lobby has let them into. */
  joined?: string
}

const SUCCESS = 0
const REQUEST_FAIL = 4
const RECALL = 1_000_000
const LOGIN = 1_000_001
const JOIN_GAME = 1_000_026

// Countdowns are seconds: 0 is due, -1 never. What both clans have is a text "blue,red". Prices are texts.

const somebody = { memberid: 7, nickname: 'Odette', avatar: '', flagcode: 'fr' }
const person = { ...somebody, campid: 1 }
const score = { rank: 1, amount: 219, ...person }
const fighter = {
  rank: 3,
  level: 29,
  contribution: 51_000,
  spinamount: 7654,
  totalbet: 88_000,
  weekreward: 9100,
  ...somebody,
}

/** The two who lead in a game, each with their value and themselves. */
const leader = (list: string, value: number) =>
  Object.fromEntries([[list, value], ...Object.entries(person).map(([key, one]) => [list + key, one])])
const gamelist = ['QVR-APP-00005', 'QVR-APP-00027', 'QVR-APP-00022'].map((gameid, i) => ({
  ...{ gameid, chapterid: 1, posindex: i + 1, enable: true, unlocklevel: [1, 1, 131][i], rerobject: { ger: '1.0.0' } },
  ...{ ...leader('topmultiplier', 345), ...leader('topwin', 67_800) },
}))

const wheel = (most: number) => Array.from({ length: 12 }, (_, i) => ({ type: 0, pay: most - i * 10 }))
const reel = (pay: number | string) => Array(8).fill({ sym: 1, pay })
const offer = (...pays: (number | string)[]) => pays.map((pay) => ({ pay, shopid: 'luckybuy_01' }))

/** For every call: what it must say, and what it is answered. */
const CALLS: Record<number, readonly [asks: string, answer?: (member: Member, data: Data) => object]> = {
  // Before and with the login
  1000000: [
    '',
    () => ({
      ...{ serverstate: 0, androidver: '1.4.0', iosver: '1.4.0', androidurl: '', iosurl: '', needask: false },
      ...{ message_title: 'New version', message_detail: 'Please fetch it.' },
      rerobject: { '1.4.0': { rer: '1.0.0', rersize: 3 } },
    }),
  ],
  1000003: ['', () => ({ award: 50_000 })],
  1000036: ['sign'],
  1000001: [
    'deviceid fbid fbtoken fbavatar fbnickname fbemail ip platform devicedescription fcmtoken ver rer',
    ({ credit, token, campid, isfinishstory }) => ({
      ...{ memberid: 1, credit, level: 17, exppercent: 40, campid, avatar: '', isfinishstory },
      ...{ logintoken: token, gameserver: 'ws://games', gamelist, chapterstate: [true, true, false, false, false] },
      ...{ exptonextlevel: 900, maxbet: 5000, expboostdays: 0, expboosthours: 0, bindfb: 0, fblink: 'https://fans' },
      ...{ luckybuycountdown: 600, freecoinscountdown: 0, clanrewardcountdown: 5000, adcountdown: 0, adaward: 2500 },
      ...{ isspin: true, todaycomplete: true, specialactionurlnew: [], reddot: ['inbox'], occupiedpercent: '61,39' },
      ...{ feedbacktype: [{ comment: 'My coins' }], announcement: { groupid: 1, data: ['Be kind to each other'] } },
    }),
  ],

  // Players and clans
  1000002: [
    '',
    ({ credit, nickname, campid, isfinishstory }, { memberid }) => ({
      ...(memberid ? { ...person, credit: 7_777_777 } : { ...person, memberid: 1, credit, nickname, campid }),
      ...{ level: 18, exppercent: 40, rank: 812, higtestsiderank: 23, biggestmultiplier: 432, biggestwins: 987 },
      ...{ totaltopmultiplier: 50, totaltopwin: 64, viewed: 1357, buylevelbonus: 15, expboostcountdownseconds: 0 },
      ...{ isself: !memberid, todaycanchoose: true, isbindfb: false, iscompletedtutorial: true, isfinishstory },
    }),
  ],
  // One of "nickname" and "isfinishstory"
  1000006: ['', change],
  1000007: [
    '',
    () => ({
      camp_info: [
        { occupiedpercent: 62, todaytotalbet: 710_000, awardorcost: -1200 },
        { occupiedpercent: 38, todaytotalbet: 820_000, awardorcost: 0 },
      ],
    }),
  ],
  1000008: ['campid', (member, data) => ({ ...change(member, data), credit: pay(member, data.campid ? 0 : -1200) })],
  1000037: [
    '',
    () => ({
      ...{ occupiedpercent: '63,37', countdown: 5000, campid: 1 },
      ...{ pool: 765_000, selfreward: 4300, enemyreward: 2100, spinsleft: 94 },
    }),
  ],
  1000028: [
    '',
    () => ({
      camprankinfo: { camp0data: [fighter], camp1data: [{ ...fighter, nickname: 'Ruben' }] },
      richestrankinfo: [{ rank: 1, level: 30, credit: 91_000_000, ...person }],
      selfrankdata: { ...fighter, campid: 1, rank: 9045, richrank: 9046, credit: 1 },
      resetcountdown: 5000,
    }),
  ],

  // Streets and games
  1000024: [
    '',
    () => ({
      chapterinfo: [1, 2, 3, 4, 5].map((chapterid) => ({
        ...{ chapterid, topmultipilier: '3,2', topwin: '4,1', totaltopmultipilierwin: '57,53' },
      })),
    }),
  ],
  1000025: ['chapterid', () => ({ gamelist })],
  1000026: ['gameid mode'],
  1000027: [
    'gameid',
    () => ({
      gametodaytopmultipilierrankinfo: [score],
      gametodaytopwinrankinfo: [{ ...score, amount: 666 }],
      gamethismonthtopmultipilierrankinfo: [score],
      gamethismonthtopwinrankinfo: [{ ...score, amount: 778 }],
      gamehistorytopmultipilierrankinfo: [{ month: '202611', data: [score] }],
      gamehistorytopwinrankinfo: [{ month: '202611', data: [{ ...score, amount: 889 }] }],
      selftodaytopmultipilierrankinfo: { rank: 8, amount: 19 },
      selftodaytopwinrankinfo: { rank: 9, amount: 5120 },
      ...{ selfavatar: '', resetcountdown: 5000 },
    }),
  ],

  // What every day brings
  1000009: [
    '',
    () => ({
      ...{ wheelConfig: wheel(1320), wheelConfig2: wheel(84_000) },
      ...{ shopid: 'wheel_01', costbonus2: '3.49', istodayspin: false },
    }),
  ],
  1000010: ['', (member) => ({ id: 3, award: 1290, credit: pay(member, 1290) })],
  1000011: [
    '',
    ({ credit }) => ({
      ...{ dailyaward: 810, weekaward: [1510, 1520, 1530, 1540], getweekaward: 0, signallaward: 12_600, credit },
      ...{ dailystate: [2, ...Array(27).fill(0)], weekstate: [0, 0, 0, 0], todaycomplete: false, issignall: false },
    }),
  ],
  1000016: [
    '',
    () => ({
      quests_info: [
        {
          ...{ questsid: 1, queststype: 0, questscontent: 'Spin ten times', questsaward: 1230 },
          ...{ isfinish: true, finishstate: '10/10', getaward: false },
        },
        {
          ...{ questsid: 2, queststype: 1, questscontent: 'Win a lot', questsaward: 4560 },
          ...{ isfinish: false, finishstate: '1/3', getaward: false },
        },
      ],
      ...{ quests_isgetallquests: false, quests_finishallquestsaward: 7890 },
    }),
  ],
  1000017: ['questsid', (member) => ({ isgetallquests: false, credit: pay(member, 1230) })],
  1000030: ['', (member) => ({ countdown: 1800, credit: pay(member, 1111) })],
  1000015: [
    'name currency amount awardtype',
    (member, { awardtype }) => ({
      ...{ ad_awardtype: awardtype, award_watchad: 2500, award_xp_min: 10, credit: pay(member, 2500) },
    }),
  ],

  // Letters and words
  1000021: [
    '',
    () => ({
      mail_info: [
        {
          ...{ inboxid: 5, inboxtitle: 'A gift', inboxcontent: 'For you.\\nEnjoy!', inboxtype: 0, mailtype: 1 },
          ...{ award: 2220, receivestate: 1, expiredmonth: 12, expiredday: 31 },
        },
      ],
    }),
  ],
  1000022: ['inboxid', (member) => ({ credit: pay(member, 2220) })],
  1000023: ['email content type_id'],
  1000033: ['type', () => ({ content: 'How clans take streets' })],

  // What is sold
  1000013: [
    '',
    () => ({
      ...{ wheel1data: reel(640), wheel2data: reel(66_000), wheel3data: reel('2.99') },
      ...{ lastspinrng: [0, 1, 2], lastspinresult: offer(375, 31_000, '1.99'), canbuy: true, countdown: 0 },
    }),
  ],
  1000014: ['', () => ({ rng: [1, 2, 3], num: offer(640, 66_000, '2.99'), countdown: 3600 })],
  1000018: ['', () => ({ piggycredit: 333_000, cash: '4.99', shopid: 'piggybank_01', countdown: 0 })],
  1000019: [
    '',
    () => ({
      shop_content: [1, 2, 3, 4, 5, 6].map((index) => ({
        ...{ index, tagtype: index % 3, shopid: `shopmall_lv_0${index}`, cash: `${index}.77` },
        ...{ credit: index * 10_100, oricredit: index * 9000, offerpercent: 12, aftercredit: index * 20_200 },
        ...{ xpboostdays: 3, xpboosttype: 2 },
      })),
    }),
  ],
  1000035: ['', () => ({ buycredit: 244_000, cost: '0.88', shopid: 'secretoffer_01' })],
  1000020: ['platform content shopid num', sell],
  1000034: ['platform content shopid num', sell],
}

function sell(member: Member) {
  const bought = { xpboostdays: 3, levelbonuspercent: 10, levelbonuscredit: 2000, buycredit: 20_000 }
  // What the bought wheel has drawn; other pages pass it over.
  const content = { id: 4, award: 20_000 }
  return { result: SUCCESS, ...bought, content, credit: pay(member, 22_000) }
}

/** Answers what has changed. */
function change(member: Member, data: Data): Data {
  Object.assign(member, data)
  return data
}

/** Answers the new balance. */
function pay(member: Member, coins: number): number {
  member.credit += coins
  return member.credit
}

/** What may be said before the login. */
const BEFORE = [1_000_000, LOGIN, 1_000_003, 1_000_036]

/** A lobby server that takes everything by the letter. */
export class Lobby {
  readonly member: Member = {
    credit: 555_000,
    token: 'm1.token',
    nickname: 'Wilma',
    campid: 1,
    isfinishstory: true,
  }
  /** All that was said. */
  readonly heard: [commandid: number, data: Data][] = []
  /** Where a client didn't keep to the protocol. */
  readonly faults: string[] = []
  /** What calls are answered besides, or in another way; without what is undefined here. */
  readonly also: Record<number, object> = {}
  /** Refuses the next call of a kind with a status. */
  readonly refusals = new Map<number, number>()
  /** Refuses every call of a kind. */
  readonly broken = new Map<number, number>()
  /** Heartbeats aren't answered. */
  deaf = false
  /** Receipts are taken as texts alone, as older servers do. */
  wantsTexts = false
  /** Whether somebody has logged in on each line. */
  private readonly lines = new Map<Line, boolean>()

  accept(line: Line): void {
    this.lines.set(line, false)
    line.onmessage = (message) => this.hear(line, String(message))
    line.onclose = () => this.lines.delete(line)
  }

  /** Tells everybody something unasked. */
  push(commandid: number, data: object): void {
    this.tell({ commandid, data })
  }

  /** Says anything to everybody. */
  tell(message: object): void {
    for (const line of this.lines.keys()) line.send(JSON.stringify(message))
  }

  /** What is said to a call that succeeds. */
  answer(commandid: number, data: Data): object {
    return { ...CALLS[commandid]?.[1]?.(this.member, data), ...this.also[commandid] }
  }

  private hear(line: Line, text: string): void {
    if (text === 'x') {
      if (!this.deaf) line.send('y')
      return
    }
    const { commandid, commandnum, data } = JSON.parse(text)
    this.heard.push([commandid, data])
    const isWhole = commandnum === 0 && CALLS[commandid]?.[0].split(' ').every((key) => !key || key in data)
    if (!isWhole || !(this.lines.get(line) || BEFORE.includes(commandid))) this.faults.push(text)
    const isTaken =
      isWhole && !('content' in data && 'shopid' in data && (typeof data.content === 'string') !== this.wantsTexts)
    const refusal = this.broken.get(commandid) ?? this.refusals.get(commandid)
    const statuscode = refusal ?? (isTaken ? SUCCESS : REQUEST_FAIL)
    this.refusals.delete(commandid)
    if (statuscode === SUCCESS && commandid === LOGIN) this.lines.set(line, true)
    if (statuscode === SUCCESS && commandid === JOIN_GAME) this.member.joined = data.gameid
    const reply = statuscode === SUCCESS ? this.answer(commandid, data) : {}
    line.send(JSON.stringify({ commandid: commandid + RECALL, statuscode, data: reply }))
  }
}
