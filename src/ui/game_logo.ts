import { type Engine, NO_PICTURE } from '../engine'
import { RemotePicture } from '../lib/widgets'
import { logoOf } from './resource'

/** The poster of any game, 320 x 170. It comes when it is asked for: only those of one street are there. */
export class GameLogo extends RemotePicture {
  constructor({ pictures }: Engine, gameid?: string) {
    super(pictures, NO_PICTURE, { width: 320, height: 170 })
    if (gameid) this.gameid = gameid
  }

  set gameid(gameid: string) {
    this.address = logoOf(gameid)
  }
}
