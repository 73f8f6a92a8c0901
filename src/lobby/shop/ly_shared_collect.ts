import { Button, ease, forever, Label, Particles, rotateBy, Sprite, scaleTo, sequence } from '../../engine'
import { formatNumber } from '../../lib/lib_func'
import { PANEL_DIGITS } from '../../lib/number_cells'
import { NumberLabel } from '../../lib/widgets'
import { PAGE_ID } from '../../model/g_variable'
import { type PaidAward, SUBTITLES } from '../../ui/awards'
import { flyCoins } from '../../ui/coin_flight'
import { addHosts, HOSTS } from '../../ui/hosts'
import { LOBBYSOUND } from '../../ui/lobby_sound'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { TITLE } from '../../ui/style'

const RES = {
  // 900 x 510, with a bed for the amount
  congrats_bg_w: 'collect/congratulation.webp',
  collect_rays: 'collect/rays.webp',
  ...HOSTS,
  anm_ticker_tape_plist: 'collect/ticker_tape.particles.json',
  congrats_btn_up: 'collect/btn_up.webp',
  congrats_btn_down: 'collect/btn_down.webp',
  // Digits in cells of 50 x 186
  collect_num: 'collect/num_collect.webp',
}

/** Shows an award that the server has paid already. It closes by its button only. */
export class SharedCollectLayer extends Page<object, PaidAward> {
  private readonly amount: NumberLabel

  constructor(opening: Opening<object, PaidAward>) {
    super(opening)
    const { res, custom } = opening
    const { panel } = this
    const rays = panel.add(new Sprite(res.picture('collect_rays'))).place(640, 360)
    rays.setScale(3.2).glow = true
    rays.run(forever(rotateBy(30, 360)))
    for (const color of [0xff5aa8, 0xffd23c, 0x5ad1ff])
      panel.add(new Particles(res.particles('anm_ticker_tape_plist'))).place(640, 740).color = color
    addHosts(panel, res, this.app.engine)

    const board = panel.add(new Sprite(res.picture('congrats_bg_w')), 2).place(640, 354)
    if (custom.subtitleres)
      board
        .add(new Label(SUBTITLES[custom.subtitleres], { ...TITLE, size: 36 }))
        .place(450, 330)
        .fit(680)
    const font = { picture: res.picture('collect_num'), width: 50, height: 186, cells: PANEL_DIGITS }
    this.amount = board.add(new NumberLabel(font, 0, formatNumber)).place(450, 223)
    this.amount.number = Number(custom.num)
    this.amount.setScale(Math.min(0.74, 560 / (this.amount.width || 1)))
    const look = { normal: res.picture('congrats_btn_up'), pressed: res.picture('congrats_btn_down') }
    const button = board.add(new Button(look, () => this.close())).place(450, 92)
    button.run(forever(sequence(scaleTo(0.5, 1.05).ease(ease.sineInOut), scaleTo(0.5, 1).ease(ease.sineInOut))))
  }

  override onEnter(): void {
    const { sound } = this.app.engine
    sound.fadeMusic(0.1, 0.3)
    this.add(LOBBYSOUND.SharedCollect(sound)).play(true)
  }

  override onExit(): void {
    this.app.engine.sound.fadeMusic(1, 0.5)
  }

  protected override turnAway(): void {
    const { app } = this
    const { cur_pageid, subtitleres, onCollect } = this.opening.custom
    app.model.showCredit()
    app.engine.sound.effect('sound/sfx/BuyClick.mp3')
    if (subtitleres !== 'congrats_06') flyCoins(app, this.amount)
    this.vanish()
    onCollect?.()
    // The wheel goes on to its second turn.
    if (cur_pageid && cur_pageid !== PAGE_ID.DAILY_BONUS) app.pages.close(cur_pageid)
  }
}

export const page: PageModule = { res: RES, make: (opening) => new SharedCollectLayer(opening) }
