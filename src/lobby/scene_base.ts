import type { Application } from '../application'
import { Cover, fadeOut, hide, Scene, sequence } from '../engine'
import { LobbyBottomUi, LobbyUpperUi } from '../ui/panels/lobby_ui'
import type { PlayerStrip } from '../ui/panels/player_strip'
import { playRes } from '../ui/resource'
import { getMapBinaryData } from './clan/binarydata'
import { ThemeLayer } from './ly_theme'
import { playing } from './visit'

/** The lobby: a street of games with its panels. It stays while a game covers it. */
export class LobbyScene extends Scene {
  readonly theme: ThemeLayer
  readonly player: PlayerStrip
  private readonly cover: Cover
  private changes = 0

  constructor(private readonly app: Application) {
    super()
    this.theme = this.add(new ThemeLayer(app))
    this.add(new LobbyUpperUi(app), 100)
    this.player = this.add(new LobbyBottomUi(app), 100).player
    this.cover = this.add(new Cover(app.engine.margin, this, 0x05010c), 150)
    this.cover.touch = { anywhere: true }
    void getMapBinaryData(app)
  }

  override onEnter(): void {
    const { app, theme } = this
    const follow = () => theme.refresh()
    app.model.changed.add(follow)
    this.onExit = () => app.model.changed.delete(follow)
    void this.setChapter(app.model.md_Map.locate_chapterid).then(() => {
      app.flow.enter()
      void this.keep()
    })
  }

  /** Once the street is whole, what all games share comes too; then all of it stays on the phone. */
  private async keep(): Promise<void> {
    const { engine, platform } = this.app
    void playing().catch(() => {})
    await this.app.art.load(Object.keys(playRes))
    await engine.packs.quiet()
    await engine.packs.ahead(['slotui'])
    await platform.updates?.install().catch((error) => console.warn('installing', error))
  }

  /** Goes to a street. */
  setChapter(chapter: number): Promise<void> {
    return this.inTheDark(() => this.theme.setChapter(chapter))
  }

  /** The street was cleared away for a game. */
  comeBack(): Promise<void> {
    return this.inTheDark(() => this.theme.comeBack())
  }

  private async inTheDark(build: () => Promise<void>): Promise<void> {
    const { cover } = this
    const change = ++this.changes
    cover.stopActions()
    cover.visible = true
    cover.opacity = 255
    await build()
    // Meanwhile the player may have chosen another.
    if (change === this.changes) cover.run(sequence(fadeOut(0.3), hide()))
  }
}
