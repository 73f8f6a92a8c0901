import { type SlotAssetsManager, SlotUpdateStatus } from '../assetsmanager/SlotAssetsManager'
import { Button, Label, Node, Sprite } from '../engine'
import type { GameRecord } from '../model/protocol'
import type { App } from '../ui/app'
import { lobbyres } from '../ui/resource'

/** Seconds between two looks at a download. */
const POLL = 0.5

/** The door of a game: PLAY opens it, GET first brings its files up to date and tells how far that is. */
export class Door extends Node {
  private readonly button: Button
  private readonly light: Sprite
  private readonly percent: Label
  private readonly assets?: SlotAssetsManager
  private watching = false

  constructor(
    private readonly app: App,
    readonly record: GameRecord,
  ) {
    super()
    const { lobbyArt: art, slotAssets } = app
    this.assets = slotAssets.get_assetsmanager(record.gameid)
    this.button = this.add(new Button({ normal: art.picture('lobby_start_btn') }, () => this.enter()))
    this.button.name = record.gameid
    this.light = this.add(new Sprite(art.picture('lamplight')), 1).place(0, 72)
    this.light.visible = false
    this.percent = this.add(new Label('', { font: 'Titan', size: 34, outline: 4, outlineColor: 0x0a1f66 }), 2)
    this.percent.place(0, 72)
  }

  override onEnter(): void {
    if (!this.assets) return
    // It takes a moment to know which files are there.
    this.button.visible = this.assets.isLocalManifestLoaded()
    void this.assets.loaded.then(() => this.look())
  }

  /** Opens the game if its files are there, else fetches them. */
  enter(): void {
    const { app, assets, record } = this
    if (!assets || assets.mStatus === SlotUpdateStatus.FINISHED) {
      void app.visits.launch(record.gameid)
      // Not before: what is on its way then has to wait.
      app.engine.sound.effect(lobbyres.EnterClick!)
    } else if (!assets.running && assets.run()) this.look()
  }

  /** Shows what can be done now. */
  private look(): void {
    const { app, assets, button, record } = this
    if (!assets || this.ended) return
    assets.compare(record.rerobject?.ger)
    const ready = assets.mStatus === SlotUpdateStatus.FINISHED
    button.setLook({ normal: app.lobbyArt.picture(ready ? 'lobby_start_btn' : 'lobby_download_btn') })
    button.visible = true
    button.enabled = !assets.running
    if (assets.running && !this.watching) this.watch(assets)
  }

  /** Tells again and again how much has come; the whole stands there for a moment too. */
  private watch(assets: SlotAssetsManager): void {
    const { app, light, percent } = this
    let shown = 0
    this.watching = true
    const poll = this.every(POLL, () => {
      const failed = assets.mStatus === SlotUpdateStatus.FAILED
      this.watching = assets.running || (shown < 100 && !failed)
      light.visible = this.watching
      shown = Math.floor(assets.mPercent)
      percent.text = this.watching ? `${shown}%` : ''
      if (this.watching) return
      poll.stop()
      this.look()
      if (failed) app.dialogs.tell('One moment', 'The game didn’t come through. Please try again.')
    })
  }
}
