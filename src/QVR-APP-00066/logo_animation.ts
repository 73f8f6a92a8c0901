import { fadeTo, Node, Sprite } from '../engine'
import { Alternator } from '../lib/widgets'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { State } from '../slotgame/states'

/** Seconds for which each text stands. */
const STAY_TIME = 5
/** Seconds in which the plate goes, or comes back. */
const FADES = 0.25
const HIDES: readonly State[] = ['F_TRIGGER', 'F_SHOWSCATTERWIN', 'SHOWWIN', 'WAIT']
const SHOWS: readonly State[] = ['SPIN', 'ENDGAME']

/** What the game has to tell, on a plate above the reels. It makes room while wins are shown. */
export class LogoAnimation extends Node implements Receiver {
  constructor({ res }: Game) {
    super()
    const faces = [1, 2, 3, 4].map((i) => {
      const node = new Node()
      node.add(new Sprite(res.picture(`logo${i}`))).setAnchor(0)
      return { node, seconds: STAY_TIME }
    })
    this.add(new Alternator(faces, 0.3)).place(438, 577)
  }

  onState(state: State): void {
    const hides = HIDES.includes(state)
    if (!hides && !SHOWS.includes(state)) return
    this.stopActions()
    this.run(fadeTo(FADES, hides ? 0 : 255))
  }
}
