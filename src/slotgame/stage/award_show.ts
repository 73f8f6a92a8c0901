import { fadeTo, Label, Node, Shape, type Timer } from '../../engine'
import { CentFormat } from '../../lib/lib_func'
import type { Receiver } from '../definition'
import type { Game } from '../game'
import type { State } from '../states'

/** How long an award stays, unless the player closes it. */
const SHOWN = 2

/** Shows jackpots and lucky draws that were won meanwhile, one after the other, and adds them to the balance. */
export class AwardShow extends Node implements Receiver {
  private panel?: Node
  private timer?: Timer

  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    const { controller } = this.game
    if (state !== 'SHOWJP' || !controller.awards.length || this.game.scene.shown !== 'base') return
    controller.takes('awards', Infinity)
    this.next()
  }

  onCloseAward(): void {
    if (this.panel) this.next()
  }

  private next(): void {
    const { controller, host, sounds, scene } = this.game
    this.timer?.stop()
    this.panel?.remove()
    this.panel = undefined
    const award = controller.awards.shift()
    if (!award) return controller.done('SHOWJP', 'awards')
    award.seen()
    host.wallet.balance += award.cents
    controller.tell('onNumbers')
    sounds.play('sound_Superwin')
    const panel = this.add(new Node()).place(scene.width / 2, scene.height / 2)
    panel.add(new Shape()).rect(-scene.width / 2, -110, scene.width, 220, 0x12031f, 0.85)
    const title = award.kind === 'jackpot' ? 'JACKPOT' : 'LUCKY BONUS'
    panel.add(new Label(title, { font: 'Lilita', size: 56, color: 0xffe36a, outline: 5, outlineColor: 0x4a0d00 })).y =
      48
    panel.add(
      new Label(CentFormat(award.cents), {
        font: 'Titan',
        size: 72,
        color: 0xffc526,
        outline: 6,
        outlineColor: 0x4a0d00,
      }),
    ).y = -38
    panel.opacity = 0
    panel.run(fadeTo(0.25, 255))
    this.panel = panel
    this.timer = this.after(SHOWN, () => this.next())
  }
}
