import { Label } from '../../engine'
import { campName } from '../../lib/lib_func'
import { COMMAND, LobbyStatus, PAGE_ID } from '../../model/g_variable'
import type { Camp } from '../../model/protocol'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { TITLE } from '../../ui/style'
import { TextButton } from '../../ui/text_button'
import { AwardOrCost, campRes, campSky, SideDetail } from './camp_side'

interface Choice {
  camp_info: readonly Camp[]
  chooseSide: number
  /** Called when the server didn't take the choice. */
  refused?: () => void
}

/** Asks once more before a clan is joined. */
export class CheckLayer extends Page<object, Choice> {
  private readonly yes_btn: TextButton
  private readonly no_btn: TextButton
  private readonly trouble: Label

  constructor(opening: Opening<object, Choice>) {
    super(opening)
    const { app, panel } = this
    const { res, custom } = opening
    const { chooseSide: side } = custom
    panel.add(campSky(app, res, side, side))
    panel.add(new SideDetail(app, res, side, custom.camp_info[side]), 1).place(330, 360)
    panel.add(new Label('Do you want to play for the', { ...TITLE, size: 38, color: 0xffffff }), 1).place(860, 520)
    panel.add(new Label(`${campName(side)}?`, { ...TITLE, size: 84 }), 1).place(860, 440)
    if (this.cost < 0) panel.add(new AwardOrCost(app, res, this.cost), 1).place(860, 340)
    const yes = { normal: res.picture('btn_yes_up'), pressed: res.picture('btn_yes_down') }
    const no = { normal: app.art.picture('error_btn_up'), pressed: app.art.picture('error_btn_down') }
    this.yes_btn = panel.add(new TextButton(yes, 'YES', () => void this.check_window_yes()), 1).place(700, 230)
    this.no_btn = panel.add(new TextButton(no, 'NO', () => this.check_window_no()), 1).place(1020, 230)
    this.trouble = panel.add(new Label('', { ...TITLE, size: 26, color: 0xffffff }), 1).place(860, 140)
  }

  /** Below 0 it is a fee. */
  private get cost(): number {
    const { camp_info, chooseSide } = this.opening.custom
    return camp_info[chooseSide]?.awardorcost ?? 0
  }

  private async check_window_yes(): Promise<void> {
    const { app } = this
    const { model, pages } = app
    app.click()
    if (model.md_IsFirstPlay || model.md_Profile.profile_info.credit >= -this.cost) return this.handle_updateCamp()
    pages.queue(PAGE_ID.SHOP)
    this.vanish()
  }

  private async handle_updateCamp(): Promise<void> {
    const { app, yes_btn, no_btn, trouble } = this
    const { model, pages } = app
    const { camp_info, chooseSide, refused } = this.opening.custom
    yes_btn.enabled = no_btn.enabled = false
    trouble.text = ''
    const { status } = await model.ask(COMMAND.UpdateCamp, { campid: chooseSide })
    // Perhaps only the answer was lost: then the player is in the clan, and couldn't join it again.
    if (status !== LobbyStatus.Success) await model.getProfile()
    if (this.closed) return
    if (model.md_Profile.profile_info.campid === chooseSide) {
      // These stay until the greeting covers them.
      if (!(await pages.show(PAGE_ID.CAMP_CONGRATULATION, { camp_info })))
        pages.queue(PAGE_ID.CAMP_CONGRATULATION, { camp_info })
      this.vanish()
      pages.close(PAGE_ID.CAMP)
      return
    }
    yes_btn.enabled = no_btn.enabled = true
    if (status === LobbyStatus.RequestFail) trouble.text = 'The clan can’t take you right now.'
    else if (status !== LobbyStatus.BalanceError) trouble.text = 'The clan didn’t answer. Please try again.'
    refused?.()
  }

  /** Only an answer leads on. */
  protected override get closable(): boolean {
    return false
  }

  private check_window_no(): void {
    this.turnAway()
    // A player with a clan has come from the own profile, and turns back to the street.
    if (!this.app.model.md_IsFirstPlay) this.app.pages.close(PAGE_ID.PROFILE)
  }
}

export const page: PageModule = {
  res: { ...campRes, btn_yes_up: 'story/btn_go_up.webp', btn_yes_down: 'story/btn_go_down.webp' },
  make: (opening) => new CheckLayer(opening),
}
