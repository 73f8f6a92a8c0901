import type { SlotAssetsManagerGroup } from '../assetsmanager/SlotAssetsManager'
import type { Bundle, Engine, SoundHandle } from '../engine'
import type { DataModel } from '../model/datamodel'
import type { PFMIF } from '../PlatformIF'
import type { Platform } from '../platform/platform'
import type { Game } from '../slotgame/game'
import type { AdMob } from './AdMob'
import type { IAP } from './IAP'
import type { Dialogs } from './ly_error'
import type { PageController } from './page_controller'
import type { PlayerStrip } from './panels/player_strip'

/** What pages and panels may use of the application that holds them. */
export interface App {
  readonly engine: Engine
  readonly platform: Platform
  readonly pfm: PFMIF
  readonly model: DataModel
  /** Pictures of dialogs and panels, which stay, and of the login. */
  readonly art: Bundle
  /** Pictures of the street. */
  readonly lobbyArt: Bundle
  readonly dialogs: Dialogs
  readonly pages: PageController
  readonly iap: IAP
  readonly adMob: AdMob
  /** A build for trying out: purchases need no store. */
  readonly debug: boolean
  /** The player's level and credit, on the panel that is there now. */
  readonly player?: PlayerStrip
  readonly slotAssets: SlotAssetsManagerGroup
  /** The player wants new levels to be collected without a press. */
  LV_AUTO_COLLECT: boolean
  /** What greets a player on the way to the street. */
  readonly flow: { readonly finished: boolean; enter(): void; next(): void }
  /** The way into a game and back. */
  readonly visits: {
    readonly game?: Game
    readonly history?: string
    launch(gameid: string): Promise<void>
    goHome(): Promise<void>
  }
  /** The street, from the first login on. */
  readonly lobby?: { setChapter(chapter: number): Promise<void> }
  readonly supervisor: { logOut(): Promise<void> }

  /**
   * The click of a button that does something, or closes something. Buttons that only open or close a page don't call it:
   * `pages.show` and the page do.
   */
  click(open?: boolean): SoundHandle
  /** Keeps a running game from spinning while something lies over it. */
  hold(holder: string, on: boolean, stopsAutoplay?: boolean): void
  /** @param keep also for the next start */
  setSound(on: boolean, keep?: boolean): void
  /** The place where the player is has its own music again. */
  resumeMusic(): void
  /** The balance doesn't cover what the player wants. */
  lowBalance(): void
}
