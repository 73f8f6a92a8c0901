import type { Application } from '../application'
import { fadeTo, Scene, Shape } from '../engine'
import { Top_3_Layer } from '../ui/big_win_toast'
import { LobbyBottomUi, LobbyUpperUi } from '../ui/lobby_ui'
import { ThemeLayer } from './ly_theme'

/** The lobby: a street of games with its panels. It stays while a game covers it. */
export class LobbyScene extends Scene {
  readonly theme: ThemeLayer

  constructor(private readonly app: Application) {
    super()
    this.theme = this.add(new ThemeLayer(app))
    this.add(new LobbyUpperUi(app), 100)
    this.add(new LobbyBottomUi(app), 100)
    this.add(new Top_3_Layer(app), 110)
  }

  override onEnter(): void {
    const { app, theme } = this
    const cover = this.add(new Shape(), 150)
    cover.rect(0, 0, 1280, 720, 0x05010c)
    const follow = () => theme.refresh()
    app.model.changed.add(follow)
    this.onExit = () => app.model.changed.delete(follow)
    void theme.setChapter(app.model.md_Map.locate_chapterid).then(() => {
      cover.run(fadeTo(0.3, 0))
      cover.after(0.3, () => cover.remove())
      app.flow.enter()
    })
  }
}
