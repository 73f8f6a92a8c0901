import { Label, Node, Sprite } from '../../engine'
import { formatBalance, formatNumber, formatNumberandUnit } from '../../lib/lib_func'
import { Tabs } from '../../lib/widgets'
import { SETTING_TYPE } from '../../model/g_variable'
import type { LadderRow, LeaderBoard, RichestRow } from '../../model/protocol'
import { timeLeft } from '../../ui/digits'
import type { Opening, PageModule } from '../../ui/page'
import { infoButton } from '../settings/ly_settings_guide'
import {
  AMOUNT,
  BoardPage,
  boardList,
  boardRes,
  CAPTION,
  type Colour,
  type Column,
  type Listed,
  NAME,
  PlayerRow,
  tabButton,
} from './board_parts'

const res = { ...boardRes, ladder: 'boards/mail_ladder.webp', purse: 'boards/purse.webp' }

const WIDTH = 888
const ROW = 58
/** Rows in sight, above the player's own. */
const ROWS = 8

/** A list: its rows, the player's own place in it, and what stands behind the names. */
interface Ladder<Row extends Listed> {
  colour: Colour
  rows: readonly Row[]
  own?: Row
  headings: readonly (readonly [at: number, text: string])[]
  columns(row: Row): Column[]
}

const WHITE = { ...NAME, font: 'Titan', size: 20 }

const CAMP = {
  headings: [
    [364, 'Level'],
    [438, 'Spins'],
    [540, 'Total bet'],
    [654, 'Contribution'],
    [796, 'Reward'],
  ],
  columns: ({ level, spinamount, totalbet, contribution, weekreward }: LadderRow): Column[] => [
    { at: 364, width: 44, text: String(level), style: WHITE },
    { at: 438, width: 80, text: String(spinamount), style: WHITE },
    { at: 540, width: 98, text: formatNumberandUnit(totalbet, true), style: WHITE },
    { at: 654, width: 98, text: formatNumberandUnit(contribution, true), style: WHITE },
    { at: 796, width: 140, text: String(formatNumber(weekreward)) },
  ],
} as const

const RICHEST = {
  headings: [
    [364, 'Clan'],
    [430, 'Level'],
    [700, 'Coins'],
  ],
  columns: ({ campid, level, credit }: RichestRow): Column[] => [
    { at: 364, width: 45, picture: campid === 0 ? 'clan_blue' : 'clan_red' },
    { at: 430, width: 60, text: String(level), style: WHITE },
    { at: 700, width: 320, text: formatBalance(credit), style: { size: 26 } },
  ],
} as const

/** The ladders of both clans, and the richest of all. */
export class LeaderBoardsLayer extends BoardPage<LeaderBoard> {
  constructor(opening: Opening<LeaderBoard>) {
    super(opening, 'Clan ladder')
    const { app, res, panel } = this
    const { camprankinfo, richestrankinfo, selfrankdata, resetcountdown } = opening.data
    panel.add(infoButton(app, SETTING_TYPE.GUIDE_LADDER, this), 1).place(58, 676)
    this.bed(302, 36, 918, 578)

    const camp = (campid: 0 | 1): Ladder<LadderRow> => ({
      ...CAMP,
      colour: campid ? 'red' : 'blue',
      rows: campid ? camprankinfo.camp1data : camprankinfo.camp0data,
      own: selfrankdata.campid === campid ? selfrankdata : undefined,
    })
    const richest: Ladder<RichestRow> = {
      ...RICHEST,
      colour: 'green',
      rows: richestrankinfo,
      own: { ...selfrankdata, rank: selfrankdata.richrank },
    }
    const tab = (text: string, icon: string, i: number) =>
      panel.add(tabButton(app, res, text).mark(res.picture(icon), 62)).place(182, 562 - i * 84)
    const tabs = new Tabs([
      { make: () => this.makeList(camp(0)), button: tab('Long Ears', 'clan_blue', 0) },
      { make: () => this.makeList(camp(1)), button: tab('Buck Teeth', 'clan_red', 1) },
      { make: () => this.makeList(richest), button: tab('Richest', 'purse', 2) },
    ])
    panel.add(tabs).place(316, 46)

    panel.add(new Sprite(res.picture('ladder'))).place(178, 262)
    panel.add(new Label('Next reward in', { ...CAPTION, size: 21 })).place(178, 192)
    // Without a countdown the time stands at its end.
    panel.add(timeLeft(app, Math.max(0, resetcountdown), new Label('', { ...AMOUNT, size: 32 }))).place(178, 158)
    const text = 'Every spin wins ground for your clan. The best of both are rewarded each week.'
    panel.add(new Label(text, { ...CAPTION, wrap: 220, lineHeight: 21 })).place(178, 90)
  }

  private makeList<Row extends Listed>({ colour, rows, own, headings, columns }: Ladder<Row>): Node {
    const { app, res } = this
    const layer = new Node()
    for (const [at, text] of headings) layer.add(new Label(text, CAPTION)).place(at, 546)
    const makeRow = (row: Row, look: { dark?: boolean; own?: boolean }) =>
      new PlayerRow(app, res, row, { width: WIDTH, height: ROW, colour, ...look }, columns(row))
    const list = boardList(app, [WIDTH, ROWS * ROW], ROW, rows.length, (i) => {
      const row = rows[i]!
      return makeRow(row, { dark: i % 2 === 1, own: own !== undefined && own.rank === row.rank })
    })
    layer.add(list).place(0, ROW + 6)
    if (own) layer.add(makeRow(own, {})).place(0, 0)
    return layer
  }
}

export const page: PageModule = { res, make: (opening) => new LeaderBoardsLayer(opening) }
