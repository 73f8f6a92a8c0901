import {
  type Bundle,
  type Button,
  delay,
  ease,
  fadeTo,
  forever,
  Label,
  moveBy,
  Node,
  ProgressBar,
  Sprite,
  Stretched,
  scaleTo,
  sequence,
} from '../../engine'
import { formatNumber } from '../../lib/lib_func'
import { Tabs, Timeline, textLines } from '../../lib/widgets'
import { COMMAND, LobbyStatus, PAGE_ID } from '../../model/g_variable'
import type { Calls, Quest } from '../../model/protocol'
import type { App } from '../../ui/app'
import type { PaidAward } from '../../ui/awards'
import { clanPicture } from '../../ui/clan_picture'
import type { Opening, PageModule } from '../../ui/page'
import { sway } from '../../ui/sway'
import { TextButton } from '../../ui/text_button'
import { AMOUNT, BoardPage, boardRes, CAPTION, coinBurst, NAME, tabButton } from './board_parts'

const { bar_violet, own, tab_up, tab_down, tab_on } = boardRes
const res = {
  ...{ bar_violet, own, tab_up, tab_down, tab_on },
  /** 1100 x 690 with a head of 84 */
  sign: 'boards/quest_sign.webp',
  collect_up: 'boards/collect_up.webp',
  collect_down: 'boards/collect_down.webp',
  coin: 'slotui/common/token_01.webp',
  /** 240 wide; 208 high, and 420 for those who want more */
  card: 'boards/card.webp',
  card_tall: 'boards/card_tall.webp',
  check: 'boards/check.webp',
  giver: 'boards/giver.webp',
  scroll: 'boards/scroll.webp',
}

const SOUNDS = {
  press: 'sound/sfx/Claer.mp3',
  tick: 'sound/sfx/Tick.mp3',
  few: 'sound/sfx/Coin1.mp3',
  many: 'sound/sfx/Coin2.mp3',
}

type Quests = Calls[1000016]['reply']

/** Where the rows of cards begin, and how far apart these stand. */
const ROWS = [
  [372, 374],
  [372, 161],
] as const
const PITCH = 246
const ADVANCED = { row: [379, 124], pitch: 244 } as const
/** The middle of the cards. */
const MIDDLE = 738
/** The first three records stand in the upper row. */
const UPPER = 3

const isMain = ({ queststype }: Quest): boolean => queststype === 0

/** What a day asks of a player, and what it pays. */
export class QuestsLayer extends BoardPage<Quests> {
  private readonly tabs: Tabs
  private busy = false
  /** Shown once all main quests of the day are done. */
  private allDone?: { frame: Node; check: Node }

  constructor(opening: Opening<Quests>) {
    super(opening, 'Daily quests', [1176, 662])
    const { app, res, panel, title } = this
    // The frame is lower than that of other boards.
    title.restyle({ size: 38 })
    title.place(640, 664)
    sway(title)
    void app.engine.sound.load(Object.values(SOUNDS))
    const giver = panel.add(new Sprite(res.picture('giver'))).place(228, 330)
    giver.run(forever(sequence(moveBy(1.4, 0, 12).ease(ease.sineInOut), moveBy(1.4, 0, -12).ease(ease.sineInOut))))
    const [main, advanced] = ['Main', 'Advanced'].map((text, i) =>
      panel
        .add(tabButton(app, res, text), 1)
        .setScale(0.86)
        .place(507 + i * 376, 616),
    ) as [TextButton, TextButton]
    panel.add(new Label('New quests come every day', { ...CAPTION, size: 20 })).place(MIDDLE, 66)
    this.tabs = panel.add(
      new Tabs([
        { make: () => this.makeMain(), button: main },
        { make: () => this.makeAdvanced(), button: advanced },
      ]),
    )
  }

  private makeMain(): Node {
    const layer = new Node()
    const { quests_info: all } = this.opening.data
    const rows = [all.slice(0, UPPER).filter(isMain), all.slice(UPPER).filter(isMain)]
    for (const [row, quests] of rows.entries()) this.line(layer, quests, ROWS[row]!, PITCH)
    this.makeAward(layer)
    return layer
  }

  private makeAdvanced(): Node {
    const layer = new Node()
    const quests = this.opening.data.quests_info.filter(({ queststype }) => queststype === 1)
    this.line(layer, quests, ADVANCED.row, ADVANCED.pitch)
    return layer
  }

  private line(layer: Node, quests: Quest[], [x, y]: readonly [number, number], pitch: number): void {
    quests.forEach((quest, i) => {
      layer.add(new QuestBox(this.app, this.res, quest, (box) => this.collect(quest, box))).place(x + i * pitch, y)
    })
  }

  /** The bar below the main quests: what all of them together pay. */
  private makeAward(layer: Node): void {
    const { res, opening } = this
    const { quests_isgetallquests, quests_finishallquestsaward } = opening.data
    const bar = layer.add(new Node()).place(MIDDLE, 130)
    bar.add(new Stretched(res.picture('bar_violet'), 24, 736, 58))
    bar.add(new Label('All main quests', { ...NAME, size: 30 })).place(-130, 2)
    bar
      .add(new Sprite(res.picture('coin')))
      .place(128, 2)
      .setScale(0.7)
    const award = bar.add(new Label(formatNumber(quests_finishallquestsaward), { ...AMOUNT, size: 36 }))
    award.setAnchor(0, 0.5).place(156, 2)
    const frame = bar.add(new Stretched(res.picture('own'), 30, 752, 72))
    const check = bar
      .add(new Sprite(res.picture('check')), 1)
      .place(-313, 4)
      .setScale(0.7)
    frame.visible = check.visible = quests_isgetallquests
    this.allDone = { frame, check }
  }

  /** Answers whether it was paid. */
  private async collect(quest: Quest, box: QuestBox): Promise<boolean> {
    const { app, opening } = this
    if (this.busy) return false
    this.busy = true
    app.engine.sound.effect(SOUNDS.press)
    const { status, data } = await app.model.ask(COMMAND.DailyQuest, { questsid: quest.questsid })
    this.busy = false
    if (status !== LobbyStatus.Success) {
      await this.askAgain(status, quest)
      return false
    }
    quest.getaward = true
    if (data.isgetallquests && isMain(quest)) {
      opening.data.quests_isgetallquests = true
      if (!box.ended) this.celebrate(box)
    }
    return true
  }

  /** Belongs to the box: it ends when the player looks at something else. */
  private celebrate(box: QuestBox): void {
    const { app, opening, res } = this
    const { frame, check } = this.allDone!
    const custom: PaidAward = {
      num: opening.data.quests_finishallquestsaward,
      subtitleres: 'congrats_01',
      cur_pageid: PAGE_ID.DAILY_QUESTS,
    }
    new Timeline(box, [
      [
        0.833,
        () => {
          frame.visible = check.visible = true
          stamp(check)
          app.engine.sound.effect(SOUNDS.tick)
        },
      ],
      [
        1.333,
        () => {
          app.engine.sound.effect(SOUNDS.many)
          check.parent?.add(coinBurst(res, true), 2).place(130, 0)
        },
      ],
      [3.233, () => app.pages.queue(PAGE_ID.SHARED_COLLECT, custom)],
    ])
  }

  /** A collection failed, or only its answer was lost: shows what the server has now. */
  private async askAgain(status: number, { questsid }: Quest): Promise<void> {
    const { model } = this.app
    const [fresh] = await Promise.all([model.ask(COMMAND.GETDailyQuest, {}), model.getProfile()])
    if (this.closed) return
    this.opening.data = { ...this.opening.data, ...fresh.data }
    const { quests_info } = this.opening.data
    if (!quests_info.find((one) => one.questsid === questsid)?.getaward) model.explain(status)
    this.tabs.show(this.tabs.index)
  }
}

/** A check mark comes down like a stamp. */
function stamp(check: Node): void {
  const size = check.scaleX
  check.setScale(2.4 * size).opacity = 0
  check.run(scaleTo(0.3, size).ease(ease.backOut))
  check.run(fadeTo(0.15, 255))
}

/** A quest with its award, and how far the player is. */
class QuestBox extends Node {
  private readonly card: Sprite
  private readonly state: Node

  constructor(
    private readonly app: App,
    private readonly res: Bundle,
    private readonly quest: Quest,
    /** Answers whether it was paid. */
    private readonly onCollect: (box: QuestBox) => Promise<boolean>,
  ) {
    super()
    const tall = !isMain(quest)
    this.card = this.add(new Sprite(res.picture(tall ? 'card_tall' : 'card')))
    const { width, height } = this.card
    this.setSize(width, height)
    this.card.place(width / 2, height / 2)
    if (tall) this.add(new Sprite(res.picture('scroll'))).place(width / 2, height - 120)
    const text = textLines(quest.questscontent).join('\n')
    const content = this.add(new Label(text, { ...NAME, size: 23, wrap: 212, lineHeight: 27 }).fit(204))
    content.place(width / 2, tall ? 180 : height - 52)
    const award = this.add(new Label(formatNumber(quest.questsaward), { ...AMOUNT, size: 30 }))
    award.fit(160).place(width / 2 + 20, 100)
    this.add(new Sprite(res.picture('coin')))
      .setScale(0.66)
      .place(width / 2 - 4 - (award.width * award.scaleX) / 2, 101)
    this.state = this.add(new Node(), 1).place(width / 2, 51)
    this.show()
  }

  private show(): void {
    const { quest, state, res } = this
    state.removeChildren()
    this.card.color = quest.getaward ? 0x8a80a8 : 0xffffff
    if (quest.isfinish && !quest.getaward) {
      const look = { normal: res.picture('collect_up'), pressed: res.picture('collect_down') }
      const button = state.add(new TextButton(look, 'COLLECT', () => void this.collect(button))).setScale(1.12)
      button.run(forever(sequence(delay(1.6), scaleTo(0.15, 1.2), scaleTo(0.25, 1.12))))
    } else if (quest.isfinish) {
      state.add(new Label('Completed', { ...NAME, size: 24 })).place(-16, 0)
      state
        .add(new Sprite(res.picture('check')))
        .place(66, 4)
        .setScale(0.42)
    } else {
      const { art } = this.app
      const [have = 0, need = 0] = quest.finishstate.split('/').map(Number)
      if (need > 0) {
        const bar = state
          .add(new Sprite(clanPicture(this.app, 'gp_lv_bar_*')))
          .setScale(1.2, 0.85)
          .place(0, -12)
        bar.add(new ProgressBar(art.picture('lobby_percent_bar'), have / need)).place(bar.width / 2, bar.height / 2)
      }
      const counted = state.add(new Label(quest.finishstate, { ...NAME, size: 21 }), 1)
      counted.fit(180).place(0, need > 0 ? 10 : 0)
    }
  }

  private async collect(button: Button): Promise<void> {
    button.enabled = false
    const paid = await this.onCollect(this)
    if (this.ended) return
    button.enabled = true
    if (!paid) return
    this.show()
    const main = isMain(this.quest)
    this.app.engine.sound.effect(main ? SOUNDS.few : SOUNDS.many)
    this.add(coinBurst(this.res, !main), 3).place(this.width / 2, this.height / 2)
  }
}

export const page: PageModule = { res, make: (opening) => new QuestsLayer(opening) }
