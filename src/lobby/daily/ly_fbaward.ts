import { PAGE_ID } from '../../model/g_variable'
import { type Opening, Page, type PageModule } from '../../ui/page'

/** The award for connecting a social account. The congratulation page shows it, and closes this one. */
export class FBAwardLayer extends Page {
  constructor(opening: Opening) {
    super(opening)
    this.touch = this.onKey = undefined
  }

  override onEnter(): void {
    const { pages, model } = this.app
    const num = model.md_Facebook.award
    pages.queue(PAGE_ID.SHARED_COLLECT, { cur_pageid: PAGE_ID.FBAWARD, num, subtitleres: 'congrats_04' })
    this.expectPage(PAGE_ID.SHARED_COLLECT, () => this.vanish())
  }

  override onEnd(): void {
    // It is offered once, and counts from now on even if nobody could be told.
    const { model } = this.app
    model.md_Facebook.award = 0
    model.showCredit()
  }
}

export const page: PageModule = { make: (opening) => new FBAwardLayer(opening) }
