import { Button, type ButtonLook, Label, Sprite, Toggle } from '../../engine'
import { dbgLog } from '../../lib/dbg_log'
import { PAGE_ID, SETTING_TYPE } from '../../model/g_variable'
import { native_setNotification } from '../../reflectionCallStaticMethod'
import type { App } from '../../ui/app'
import { inner, type Opening, Page, type PageModule } from '../../ui/page'
import { SmallPage } from '../../ui/small_page'
import { BODY, BUTTON } from '../../ui/style'
import { WebPage } from '../../ui/web_page'
import { guide } from './ly_settings_guide'

const COLUMNS = [276, 704] as const
const TOP = 452
const ROW = 87

const ABOUT = `A street full of games, two clans that can’t agree who plays better, and a light in every window.

Everything here is play. The coins can’t be bought back, paid out or exchanged, and they bring luck nowhere else.`

/** Offers the story once more. */
class SettingsIntroduction extends SmallPage {
  constructor(app: App) {
    super(app, 'Introduction', 'Shall we tell you once more how it all began?', [
      {
        word: 'YES',
        onPress: () => {
          dbgLog('Yes Btn!')
          void app.pages.show(PAGE_ID.STORY)
        },
      },
      { word: 'NO', onPress: () => this.close() },
    ])
  }
}

/** Who made this, and which version it is. */
class SettingsAbout extends Page {
  constructor(app: App) {
    super(inner(app), 'About')
    const { width, height } = this.panel
    const { appVersion } = app.platform
    this.panel
      .add(new Sprite(app.art.picture('login_lg_logo')))
      .place(width / 2, height - 176)
      .setScale(0.7)
    const text = appVersion ? `${ABOUT}\n\nVersion ${appVersion}` : ABOUT
    this.panel.add(new Label(text, { ...BODY, wrap: width - 180 })).place(width / 2, 174)
  }
}

/** What a player can choose about the application, and ways to know more about it. */
export class SettingsLayer extends Page {
  constructor(opening: Opening) {
    super(opening, 'Settings')
    const { app } = this
    const { storage } = app.platform
    this.addSwitch(0, 'sound', 'Sound', 'Sound', (on) => app.setSound(on))
    this.addSwitch(1, 'notification', 'Notifications', 'Notification', (on) => {
      app.click()
      storage.set('Notification', String(on))
      native_setNotification(app.platform, on)
    })
    this.addButton(2, 'introduction', 'Introduction', () => this.cover(() => new SettingsIntroduction(app)))
    this.addButton(3, 'guide', 'Guide', () => void app.pages.show(PAGE_ID.SETTINGS_GUIDE))
    this.addButton(4, 'support', 'Support', () => void app.pages.show(PAGE_ID.SETTINGS_SUPPORT))
    this.addButton(5, 'about', 'About', () => this.cover(() => new SettingsAbout(app)))
    this.addButton(6, 'terms', 'Terms', () => void guide(app, SETTING_TYPE.TREMS, this))
    this.addButton(7, 'policy', 'Privacy', () => void guide(app, SETTING_TYPE.PRIVACY, this))
    this.addButton(8, 'visit', 'Our fans', () => this.visit())
    const logOut = () => {
      app.click()
      void app.supervisor.logOut()
    }
    this.addButton(9, 'logout', 'Log out', logOut, 'btn_logout')
  }

  private visit(): void {
    const { fblink } = this.app.model.md_Facebook
    if (/^https?:/.test(fblink)) this.cover(() => new WebPage(inner(this.app, 80), fblink))
  }

  /** Rows are counted from the upper left. */
  private addRow(node: Button | Sprite, row: number, icon: string, word: string): void {
    const { panel, opening } = this
    panel.add(node).place(COLUMNS[row % 2 ? 1 : 0], TOP - Math.floor(row / 2) * ROW)
    const middle = node.height / 2 + 3
    node.add(new Sprite(opening.res.picture(`s_icon_${icon}`)), 1).place(46, middle)
    node
      .add(new Label(word, { ...BUTTON, size: 30, outlineColor: 0x2a0a52 }), 1)
      .setAnchor(0, 0.5)
      .place(84, middle + 2)
      .fit(node instanceof Button ? 280 : 152)
  }

  private addSwitch(row: number, icon: string, word: string, key: string, onChange: (on: boolean) => void): void {
    const { app } = this
    const { res } = this.opening
    const node = new Sprite(res.picture('s_row'))
    this.addRow(node, row, icon, word)
    const looks = { on: { normal: res.picture('s_btn_on') }, off: { normal: res.picture('s_btn_off') } }
    const on = app.platform.storage.get(key) === 'true'
    node.add(new Toggle(looks, on, onChange), 1).place(node.width - 82, node.height / 2)
  }

  private addButton(row: number, icon: string, word: string, onPress: () => void, picture = 'btn'): void {
    const { res } = this.opening
    const look: ButtonLook = { normal: res.picture(`s_${picture}_up`), pressed: res.picture(`s_${picture}_down`) }
    this.addRow(new Button(look, onPress), row, icon, word)
  }
}

const KEYS = [
  ...['s_btn_up', 's_btn_down', 's_btn_logout_up', 's_btn_logout_down', 's_row', 's_btn_on', 's_btn_off'],
  ...['sound', 'notification', 'introduction', 'guide', 'support', 'about', 'terms', 'policy', 'visit', 'logout'].map(
    (icon) => `s_icon_${icon}`,
  ),
]

export const page: PageModule = {
  res: Object.fromEntries(KEYS.map((key) => [key, `settings/${key}.webp`])),
  make: (opening) => new SettingsLayer(opening),
}
