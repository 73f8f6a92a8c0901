import type { Application } from '../application'
import { fadeTo, Scene, Sprite } from '../engine'

/** Who made this. It leaves as soon as the login is ready, after a moment at least. */
export class CompanyLogoScene extends Scene {
  constructor(app: Application) {
    super()
    const logo = this.add(new Sprite(app.art.picture('login_lg_logo'))).place(640, 360)
    logo.opacity = 0
    logo.run(fadeTo(0.5, 255))
  }
}
