import type { Application } from '../application'
import { Button, Label, NO_PICTURE, Node, Sprite } from '../engine'
import { formatRecord } from '../lib/lib_func'
import { RemotePicture } from '../lib/widgets'
import { PAGE_ID } from '../model/g_variable'
import type { GameRecord } from '../model/protocol'
import { logoOf } from '../ui/resource'
import { Door } from './door'

/** Of the holder's clan; the last one is for those who have none. */
const BADGES = ['lobby_top_blue', 'lobby_top_red', 'lobby_flag_green']

/** A game's house on the street: its logo, today's record holders, and the door. */
export class GameItem extends Node {
  private readonly holders: { kind: 'topmultiplier' | 'topwin'; badge: Sprite; face: RemotePicture; amount: Label }[]

  constructor(
    private readonly app: Application,
    readonly record: GameRecord,
  ) {
    super()
    const { lobbyArt: art, engine } = app
    const { gameid, enable, unlocklevel } = record
    const house = this.add(new Sprite(art.picture('lobby_game_building'))).setAnchor(0.5, 0)
    const open = enable && app.model.md_Profile.profile_info.level >= unlocklevel
    const door = open ? new Door(app, record) : undefined
    this.holders = []
    this.add(new Button({ normal: art.picture(logoOf(gameid)) }, () => door?.enter()), 2).place(0, house.height * 0.73)
    if (!enable) {
      this.add(new Sprite(art.picture('lobby_comingsoon')), 3).place(0, house.height * 0.3)
      return
    }
    if (door) this.add(door, 3).place(0, 62)
    else {
      const lock = this.add(new Sprite(art.picture('lobby_btn_lock')), 3).place(0, 80)
      const size = unlocklevel < 1000 ? 30 : 25
      lock.add(new Label(unlocklevel, { font: 'Titan', size })).place(lock.width / 2, lock.height * 0.3)
    }
    this.holders = (['topmultiplier', 'topwin'] as const).map((kind, i) => {
      const badge = this.add(new Sprite(art.picture('lobby_flag_green')), 2).place(i ? 130 : -130, 170)
      const { width, height } = badge
      const face = badge.add(
        new RemotePicture(engine.pictures, app.art.picture('portrait_default'), { width: 58, height: 58 }),
      )
      face.place(width / 2, height * 0.62)
      const amount = badge.add(
        new Label('', { font: 'Titan', size: 20, color: 0xffe36a, outline: 2, outlineColor: 0x4a0d00 }),
      )
      const board = () => void app.pages.show(PAGE_ID.GAME_BOARD, { gameid, top_type: i })
      badge
        .add(new Button({ normal: NO_PICTURE }, board), 1)
        .setSize(width, height)
        .place(width / 2, height / 2)
      return { kind, badge, face, amount: amount.place(width / 2, height * 0.19) }
    })
    this.setTopPlayerData(record)
  }

  setTopPlayerData(record: GameRecord): void {
    for (const { kind, badge, face, amount } of this.holders) {
      badge.picture = this.app.lobbyArt.picture(BADGES[record[`${kind}campid`]] ?? BADGES[2]!)
      face.address = record[`${kind}avatar`]
      // News without an amount leave the one that stands there.
      amount.text = formatRecord(record[kind], kind === 'topmultiplier') || amount.text
      amount.fit(84)
    }
  }
}
