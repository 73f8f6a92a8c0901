import { ease, Label, moveTo, type Node, Shape, Sprite, scaleTo } from '../../engine'
import { PAGE_ID, SETTING_TYPE } from '../../model/g_variable'
import type { Camp } from '../../model/protocol'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { TITLE } from '../../ui/style'
import { infoButton } from '../settings/ly_settings_guide'
import { campRes, campSky, SideDetail } from './camp_side'

/** Seconds until the banners hang, and can be pressed. */
const BANNERS = 0.5

/** The choice between the clans. Whoever has none yet must choose, unless that doesn't work. */
export class CampLayer extends Page<{ camp_info: Camp[] }> {
  private cross?: Node
  private asking = false

  constructor(opening: Opening<{ camp_info: Camp[] }>) {
    super(opening)
    const { app, panel } = this
    const { res, data } = opening
    panel.add(campSky(app, res))
    panel.add(new Shape()).rect(636, 66, 8, 566, 0xf0b53a, 1, 4).rect(638, 70, 3, 558, 0xfff3bd)
    const sparks = panel
      .add(new Sprite(res.picture('sparks')))
      .place(640, 360)
      .setScale(0)
    sparks.run(scaleTo(BANNERS, 1).ease(ease.backOut))
    panel.add(new Label('Choose your clan', { ...TITLE, size: 58 }), 1).place(640, 676)
    panel.add(new Label('Tap a banner to play for it', { ...TITLE, size: 28, color: 0xffffff }), 1).place(640, 34)
    panel.add(infoButton(app, SETTING_TYPE.GUIDE_CLAN, this), 2).place(60, 672)
    const { md_IsFirstPlay, md_Profile } = app.model
    if (!md_IsFirstPlay || md_Profile.profile_info.campid >= 0) this.letGo()
    this.after(BANNERS, () => this.hang(data.camp_info))
  }

  protected override get closable(): boolean {
    return this.cross !== undefined
  }

  /** The player may turn away without a choice. */
  letGo(): void {
    this.cross ??= this.addClose(1220, 672)
  }

  private hang(camps: readonly Camp[]): void {
    const { app, panel, opening } = this
    const { campid } = app.model.md_Profile.profile_info
    camps.forEach((camp, side) => {
      const own = campid === side
      const choose = () => void this.choose(camps, side)
      const banner = panel.add(new SideDetail(app, opening.res, side, camp, own ? 0 : camp.awardorcost, choose), 1)
      if (own) {
        banner.enabled = false
        banner.add(new Label('Your clan', TITLE), 1).place(banner.width / 2, 108)
      }
      // From below: the words above stay free.
      banner.place(side ? 930 : 350, 280)
      banner.run(moveTo(0.35, banner.x, 350).ease(ease.backOut))
    })
  }

  private async choose(camps: readonly Camp[], side: number): Promise<void> {
    if (this.asking) return
    this.asking = true
    const custom = { camp_info: camps, chooseSide: side, refused: () => this.letGo() }
    if (!(await this.app.pages.show(PAGE_ID.CHECK, custom))) this.letGo()
    this.asking = false
  }
}

export const page: PageModule = {
  res: { ...campRes, sparks: 'story/sparks.webp' },
  make: (opening) => new CampLayer(opening),
}
