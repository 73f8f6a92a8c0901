import { type Picture, Sprite } from '../engine'
import type { App } from './app'

const clan = (app: App): string => (app.model.md_Profile.profile_info.campid === 1 ? 'orc' : 'elf')
export const clanPicture = (app: App, key: string): Picture => app.art.picture(key.replace('*', clan(app)))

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
    const now = clan(this.app)
    if (now !== this.clan) this.picture = clanPicture(this.app, this.key)
    this.clan = now
  }
}
