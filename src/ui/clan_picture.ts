import { type Picture, Sprite } from '../engine'
import type { App } from './app'

/** The clan in whose style the player sees things; who has none yet sees them as the first one does. */
export const clanOf = (app: App): 'elf' | 'orc' => (app.model.md_Profile.profile_info.campid === 1 ? 'orc' : 'elf')
export const clanPicture = (app: App, key: string): Picture => app.art.picture(key.replace('*', clanOf(app)))

/** A panel's ground in the style of the player's clan, which may change. */
export class ClanSprite extends Sprite {
  private clan?: string

  constructor(
    private readonly app: App,
    private readonly key: string,
  ) {
    super(clanPicture(app, key))
  }

  override update(): void {
    const now = clanOf(this.app)
    if (now !== this.clan) this.picture = clanPicture(this.app, this.key)
    this.clan = now
  }
}
