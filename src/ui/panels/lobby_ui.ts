import { Button, Edge, Label, ProgressBar, Sprite, type TextStyle } from '../../engine'
import { timeFormat } from '../../lib/lib_func'
import { Alternator, CountdownLabel, RemotePicture } from '../../lib/widgets'
import { CHAPTERS, PAGE_ID } from '../../model/g_variable'
import type { App } from '../app'
import { ClanSprite, clanPicture } from '../clan_picture'
import { Banner } from './banner'
import { LvDetail } from './lv_detail'
import { PanelButtons } from './panel_buttons'
import { PlayerStrip } from './player_strip'

/** Seconds for which the war's name and its countdown are shown in turn. */
const TURN = 6
const SIGN: TextStyle = { font: 'Lilita', size: 22, outline: 3, outlineColor: 0x3a0a42 }
const SHARE: TextStyle = { font: 'Titan', size: 20, outline: 3, outlineColor: 0x14062e }

/** Along the bottom of the street: the player's level and credit, free coins, and the way to most pages. */
export class LobbyBottomUi extends Edge {
  readonly player: PlayerStrip

  constructor(app: App) {
    super(app.engine.margin, 'lower')
    const detail = new LvDetail(app)
    this.add(new ClanSprite(app, 'gp_ui_*')).setAnchor(0.5, 0).place(640, 0)
    this.player = this.add(new PlayerStrip(app, () => detail.toggle()))
    this.add(new PanelButtons(app, 'street'), 1)
    this.add(detail, 3).place(36, 110)
  }
}

/** Along the top: the player's face, the war of the clans, the street's name, and the news. */
export class LobbyUpperUi extends Edge {
  private readonly bar: Sprite
  private readonly face: RemotePicture
  private readonly front: ProgressBar
  private readonly shares: Label[]
  private readonly chapter: Label

  constructor(private readonly app: App) {
    super(app.engine.margin, 'upper')
    const { art, engine, model } = app
    this.bar = this.add(new Sprite()).setAnchor(0.5, 1).place(640, 720)

    const profile = new Button({ normal: art.picture('btn_face') }, () => void app.pages.show(PAGE_ID.PROFILE))
    this.add(profile, 2).place(58, 668)
    const mask = art.picture('portrait_default')
    this.face = profile.add(new RemotePicture(engine.pictures, mask, { mask }))
    this.face.place(50, 51).setScale(0.95)

    this.add(new Sprite(art.picture('war_frame')), 1).place(640, 698)
    this.add(new Sprite(art.picture('war_red')), 1).place(640, 699)
    this.front = this.add(new ProgressBar(art.picture('war_blue')), 1).place(640, 699)
    this.shares = ['elf', 'orc'].map((clan, i) => {
      const side = i ? 1 : -1
      this.add(new Sprite(art.picture(`clan_${clan}`)), 2).place(640 + side * 232, 690)
      return this.add(new Label('', SHARE), 2).place(640 + side * 160, 699)
    })
    this.addWar()

    const map = new Button({ normal: art.picture('btn_chapter') }, () => void app.pages.show(PAGE_ID.WORLD_MAP))
    this.add(map, 2).place(1148, 680).setScale(1.1)
    this.chapter = map.add(new Label('', SIGN), 1).place(132, 34)
    this.add(new Banner(app), 1).place(640, 612)
    model.changed.add(this.follow)
    this.onEnd = () => model.changed.delete(this.follow)
    this.follow()
  }

  private addWar(): void {
    const { app } = this
    const open = () => void app.pages.show(PAGE_ID.OCCUPATION)
    const war = new Button({ normal: app.art.picture('btn_clanwar') }, open)
    this.add(war, 3).place(640, 656).setScale(1.1)
    // The bar above it is as good a place for a thumb.
    war.alsoAt(640, 700, 520, 40)
    const { clanWar } = app.model
    const left = new CountdownLabel(clanWar, new Label('', SIGN), timeFormat)
    const faces = [new Label('CLAN WAR', SIGN), left].map((node) => ({ node, seconds: TURN }))
    const sign = war.add(new Alternator(faces, 0.5), 1)
    sign.place(118, 34)
    // Without a countdown the name stays.
    this.every(1, () => clanWar.left < 0 && sign.show(0, 0))
  }

  private readonly follow = (): void => {
    const { md_Profile, md_Camp, md_Map } = this.app.model
    const [blue = 50, red = 50] = md_Camp.occupiedpercent
    this.bar.picture = clanPicture(this.app, 'lobby_ui_upper_*')
    this.face.address = md_Profile.profile_info.avatar
    this.front.part = blue / Math.max(1, blue + red)
    for (const [i, share] of [blue, red].entries()) this.shares[i]!.text = `${share}%`
    this.chapter.text = CHAPTERS[md_Map.locate_chapterid - 1]?.toUpperCase() ?? ''
  }
}
