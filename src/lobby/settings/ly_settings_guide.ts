import { Button, Label, ScrollArea } from '../../engine'
import { ScrollBar } from '../../lib/widgets'
import { SETTING_TYPE } from '../../model/g_variable'
import type { App } from '../../ui/app'
import { clanPicture } from '../../ui/clan_picture'
import { awaited } from '../../ui/ly_waiting'
import { inner, type Opening, Page, type PageModule } from '../../ui/page'
import { BODY } from '../../ui/style'
import { TextButton } from '../../ui/text_button'

const TITLES: Readonly<Record<number, string>> = {
  [SETTING_TYPE.TREMS]: 'Terms',
  [SETTING_TYPE.PRIVACY]: 'Privacy',
  [SETTING_TYPE.GUIDE_CLAN]: 'Clans',
  [SETTING_TYPE.GUIDE_LADDER]: 'Ladder',
  [SETTING_TYPE.GUIDE_OCCUPATION]: 'The war of the clans',
  [SETTING_TYPE.GUIDE_LEADERBOAARDS]: 'Record holders',
  [SETTING_TYPE.GUIDE_PIGGY]: 'Piggy bank',
}

/** Shows a text of the lobby server over whatever opened it. */
export class SettingsContent extends Page {
  constructor(app: App, type: number, text: string) {
    super(inner(app), TITLES[type] ?? '')
    const { width, height } = this.panel
    const [w, h] = [width - 160, height - 160]
    const view = this.panel.add(new ScrollArea(w, h)).place(80, 50)
    const label = new Label(text, { ...BODY, size: 28, lineHeight: 38, align: 'left', wrap: w - 20 })
    view.setContentSize(w, label.height + 20)
    view.content
      .add(label)
      .setAnchor(0, 1)
      .place(0, view.content.height - 10)
    view.add(new ScrollBar(view, 5), 1)
  }
}

/** Opens a text of a kind over the page that asks for it, and that takes it along when it goes. */
export async function guide(app: App, type: number, opener: Page): Promise<void> {
  const text = await awaited(app, app.model.getText(type))
  if (text) opener.cover(() => new SettingsContent(app, type, text))
}

/** The button that explains a page. */
export function infoButton(app: App, type: number, page: Page): Button {
  const look = { normal: clanPicture(app, 'gp_btn_help_*_up'), pressed: clanPicture(app, 'gp_btn_help_*_down') }
  return new Button(look, () => void guide(app, type, page))
}

/** The kinds that the guide menu offers; the others are reached from the settings. */
const GUIDES = Object.entries(TITLES).filter(([type]) => Number(type) >= SETTING_TYPE.GUIDE_CLAN)

/** One button for each guide. */
export class SettingsGuideLayer extends Page {
  constructor(opening: Opening) {
    super(opening, 'Guide')
    const { app } = opening
    const look = { normal: opening.res.picture('s_btn_up'), pressed: opening.res.picture('s_btn_down') }
    GUIDES.forEach(([type, title], i) => {
      const button = new TextButton(look, title, () => void guide(app, Number(type), this))
      this.panel.add(button).place(this.panel.width / 2, this.panel.height - 148 - i * 88)
    })
  }
}

export const page: PageModule = {
  res: { s_btn_up: 'settings/s_btn_up.webp', s_btn_down: 'settings/s_btn_down.webp' },
  make: (opening) => new SettingsGuideLayer(opening),
}
