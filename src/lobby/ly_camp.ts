import { Button, ease, Label, moveTo, Shape, Sprite } from '../engine'
import { type Opening, Page, type PageModule } from '../ui/page'
import { TITLE } from '../ui/style'
import { campRes, campSky, SideDetail } from './camp_side'
import { PAGE_ID, SETTING_TYPE } from './g_variable'
import { guide } from './ly_settings_guide'
import type { Camp } from './protocol'

/** Seconds until the banners hang, and can be pressed. */
const BANNERS = 0.5

/** The choice between the clans. Whoever has none yet must choose, unless the server won't have it. */
export class CampLayer extends Page<{ camp_info: Camp[] }> {
  constructor(opening: Opening<{ camp_info: Camp[] }>) {
    super(opening)
    const { app, panel } = this
    const { res, data } = opening
    panel.add(campSky(res))
    panel.add(new Shape()).rect(636, 66, 8, 566, 0xf0b53a, 1, 4).rect(638, 70, 3, 558, 0xfff3bd)
    panel.add(new Sprite(res.picture('sparks'))).place(640, 360)
    panel.add(new Label('Choose your clan', { ...TITLE, size: 58 }), 1).place(640, 676)
    panel.add(new Label('Tap a banner to play for it', { ...TITLE, size: 28, color: 0xffffff }), 1).place(640, 34)
    const look = { normal: app.art.picture('gp_btn_help_elf_up'), pressed: app.art.picture('gp_btn_help_elf_down') }
    panel.add(new Button(look, () => void guide(app, SETTING_TYPE.GUIDE_CLAN)), 2).place(60, 672)
    const first = app.model.md_IsFirstPlay && app.model.md_Profile.profile_info.campid < 0
    if (!first) this.addClose(1220, 672)
    this.onKey = (code, down) => {
      if (code === 'Escape' && down && !first) this.close()
      return true
    }
    this.after(BANNERS, () => this.hang(data.camp_info))
  }

  private hang(camps: readonly Camp[]): void {
    const { app, panel, opening } = this
    const { campid } = app.model.md_Profile.profile_info
    camps.forEach((camp, side) => {
      const own = campid === side
      const refused = () => this.addClose(1220, 672)
      const choose = () => void app.pages.show(PAGE_ID.CHECK, { camp_info: camps, chooseSide: side, refused })
      const banner = panel.add(new SideDetail(app, opening.res, side, camp, own ? 0 : camp.awardorcost, choose), 1)
      if (own) {
        banner.enabled = false
        banner.add(new Label('Your clan', TITLE), 1).place(banner.width / 2, 108)
      }
      banner.place(side ? 930 : 350, 420)
      banner.run(moveTo(0.35, banner.x, 350).ease(ease.backOut))
    })
  }
}

export const page: PageModule = {
  res: { ...campRes, sparks: 'story/sparks.webp' },
  make: (opening) => new CampLayer(opening),
}
