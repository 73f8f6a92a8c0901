import { delay, ease, Label, Sprite, scaleTo, sequence } from '../../engine'
import { addHosts, HOSTS } from '../../ui/hosts'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { BODY, TITLE } from '../../ui/style'
import { TextButton } from '../../ui/text_button'

const RES = {
  ru_frame: 'rate_us/frame.webp',
  btn_ru_go_up: 'rate_us/btn_go_up.webp',
  btn_ru_go_down: 'rate_us/btn_go_down.webp',
  ...HOSTS,
  star: 'slotui/common/bigwin/anm/star_01.webp',
}

/** Asks for a rating and leads to the store. */
export class RateUsLayer extends Page {
  constructor(opening: Opening) {
    super(opening)
    const { res } = opening
    const { panel } = this
    addHosts(panel, res, this.app.engine)
    const frame = panel.add(new Sprite(res.picture('ru_frame')), 1).place(640, 360)
    frame.add(new Label('Do you like it here?', TITLE)).place(390, 424)
    for (let i = 0; i < 5; i++) {
      const star = frame.add(new Sprite(res.picture('star'))).place(390 + (i - 2) * 104, 306 + (i % 2 ? 6 : 0))
      star.setScale(0)
      star.run(sequence(delay(0.35 + i * 0.13), scaleTo(0.3, 1.15).ease(ease.backOut)))
    }
    const text = 'A rating in the store helps us to build more streets and games.'
    frame.add(new Label(text, { ...BODY, size: 27, wrap: 600 })).place(390, 206)
    const look = { normal: res.picture('btn_ru_go_up'), pressed: res.picture('btn_ru_go_down') }
    frame.add(new TextButton(look, 'RATE US', () => this.go()), 1).place(390, 92)
    this.addClose(1010, 566)
  }

  /** A web page has no store to go to. */
  private go(): void {
    const { platform, model } = this.app
    if (!platform.native) return
    const { iosurl = '', androidurl = '' } = model.md_Server.state ?? {}
    this.vanish()
    if (platform.system === 'ios') platform.openStore(`${iosurl}?action=write-review`)
    else if (platform.system === 'android') platform.openStore(androidurl)
  }
}

export const page: PageModule = { res: RES, make: (opening) => new RateUsLayer(opening) }
