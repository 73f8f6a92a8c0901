import {
  ease,
  fadeTo,
  forever,
  jumpTo,
  Label,
  moveTo,
  Node,
  rotateBy,
  rotateTo,
  Sprite,
  scaleTo,
  sequence,
} from '../../engine'
import { campName } from '../../lib/lib_func'
import { CoinFountain, Timeline } from '../../lib/widgets'
import { PAGE_ID } from '../../model/g_variable'
import type { Camp } from '../../model/protocol'
import { HOSTS } from '../../ui/hosts'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { TITLE } from '../../ui/style'
import { AwardOrCost, campRes, campSky, SideDetail, Standing } from './camp_side'

/** Seconds in which the new clan's banner comes to the middle, until which its figures stay, and until all is over. */
const STEP = 0.5
const FIGURES = 2.5
const STAY = 3

interface Joined {
  camp_info: readonly Camp[]
}

/** Welcomes a player to the new clan. It closes by itself. */
export class CongratulationPage extends Page<object, Joined> {
  constructor(opening: Opening<object, Joined>) {
    super(opening)
    const { app, panel } = this
    const { res, custom } = opening
    const { campid } = app.model.md_Profile.profile_info
    panel.add(campSky(app, res, campid, campid))
    panel.add(new Label('Congratulations!', { ...TITLE, size: 74 }), 3).place(640, 662)
    const words = `You play for the ${campName(campid)}`
    panel.add(new Label(words, { ...TITLE, size: 34, color: 0xffffff }), 3).place(640, 28)
    const banners = custom.camp_info.map((camp, side) =>
      panel.add(new SideDetail(app, res, side, camp, camp.awardorcost), 1).place(side ? 930 : 350, 350),
    )
    banners[campid]?.run(moveTo(STEP, 640, 350).ease(ease.cubicOut))
    banners[1 - campid]?.run(scaleTo(STEP, 0))
    const figures = panel.add(new Node(), 3).place(640, 188)
    new Timeline(this, [
      [
        STEP,
        () => {
          for (const banner of banners) banner.remove()
          this.greet(campid)
          this.addFigures(figures, custom.camp_info[campid])
        },
      ],
      [FIGURES, () => figures.run(fadeTo(0.25, 0))],
      [STAY, () => this.vanish()],
    ])
  }

  /** The clan's own host jumps for joy. */
  private greet(campid: number): void {
    const { app, panel, opening } = this
    const { res } = opening
    app.engine.sound.effect(campid ? 'sound/sfx/OrcChoice.mp3' : 'sound/sfx/ElfChoice.mp3')
    const rays = panel.add(new Sprite(res.picture('rays')), 1).place(640, 390)
    rays.setScale(0).glow = true
    rays.run(scaleTo(0.4, 2.6).ease(ease.cubicOut))
    rays.run(forever(rotateBy(20, 360)))
    const host = panel.add(new Sprite(res.picture(campid ? 'host_orc' : 'host_elf')), 2).setAnchor(0.5, 0)
    // Where it is cut off stays behind the figures, however high it jumps.
    host.place(640, 172).setScale(0.3)
    host.run(scaleTo(0.35, 1.15).ease(ease.backOut))
    host.run(forever(jumpTo(0.5, 640, 172, 40)))
    host.run(forever(sequence(rotateTo(0.25, 7).ease(ease.sineInOut), rotateTo(0.25, -7).ease(ease.sineInOut))))
  }

  /** How the clan stands, and what it gives to whoever joins. A fee is paid and forgotten. */
  private addFigures(figures: Node, camp: Camp | undefined): void {
    const { app, panel, opening } = this
    const { res } = opening
    figures.add(new Sprite(res.picture('cc_reward_bg'))).setScale(1.36, 1.45)
    figures.add(new Standing(app, camp)).place(0, 6)
    const award = camp?.awardorcost ?? 0
    if (!(award > 0)) return
    figures.add(new AwardOrCost(app, res, award)).place(0, -92)
    app.engine.sound.effect('sound/sfx/Coin2.mp3')
    for (const x of [260, 1020])
      panel.add(new CoinFountain([res.picture('coin')], { speed: 820, size: 80, rates: [9] })).place(x, -60)
    app.model.showCredit()
  }

  override vanish(): void {
    if (this.closed) return
    const { model, pages } = this.app
    const first = model.md_IsFirstPlay
    model.md_IsFirstPlay = false
    super.vanish()
    void model.getProfile().then(() => {
      if (first) return
      // The profile from which the player came shows the new clan.
      pages.close(PAGE_ID.PROFILE)
      pages.queue(PAGE_ID.PROFILE)
    })
  }
}

export const page: PageModule = {
  res: { ...campRes, ...HOSTS, rays: 'collect/rays.webp', coin: 'story/coin.webp' },
  make: (opening) => new CongratulationPage(opening),
}
