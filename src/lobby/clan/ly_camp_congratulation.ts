import { ease, Label, moveTo, type Node, scaleTo } from '../../engine'
import { campName } from '../../lib/lib_func'
import { CoinFountain, Timeline } from '../../lib/widgets'
import { PAGE_ID } from '../../model/g_variable'
import type { Camp } from '../../model/protocol'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { TITLE } from '../../ui/style'
import { campRes, campSky, SideDetail } from './camp_side'

/** Seconds for which it is shown. */
const STAY = 3
const STEP = 0.5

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
    // A fee is paid and forgotten.
    const banners = custom.camp_info.map((camp, side) =>
      panel.add(new SideDetail(app, res, side, camp, Math.max(0, camp.awardorcost)), 1).place(side ? 930 : 350, 350),
    )
    banners[campid]?.run(moveTo(STEP, 640, 330).ease(ease.cubicOut))
    banners[1 - campid]?.run(scaleTo(STEP, 0))
    new Timeline(this, [
      [STEP, () => this.greet(campid)],
      [STAY, () => this.vanish()],
    ])
  }

  private greet(campid: number): void {
    const { app, panel, opening } = this
    const { sound } = app.engine
    const { res, custom } = opening
    sound.effect(campid ? 'sound/sfx/OrcChoice.mp3' : 'sound/sfx/ElfChoice.mp3')
    const grow = <T extends Node>(node: T, x: number, y: number) => {
      panel.add(node, 3).place(x, y).setScale(0.3)
      node.run(scaleTo(0.35, 1).ease(ease.backOut))
    }
    grow(new Label('Congratulations!', { ...TITLE, size: 74 }), 640, 662)
    grow(new Label(`You play for the ${campName(campid)}`, { ...TITLE, size: 34, color: 0xffffff }), 640, 40)
    if (!((custom.camp_info[campid]?.awardorcost ?? 0) > 0)) return
    sound.effect('sound/sfx/Coin2.mp3')
    for (const x of [260, 1020])
      panel.add(new CoinFountain([res.picture('coin')], { speed: 820, size: 80, rates: [9] })).place(x, -60)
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
  res: { ...campRes, coin: 'story/coin.webp' },
  make: (opening) => new CongratulationPage(opening),
}
