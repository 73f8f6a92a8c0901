import { type Action, animate, delay, forever, hide, Node, Sprite, sequence } from '../engine'
import { CentFormat } from '../lib/lib_func'
import { DIGITS } from '../lib/number_cells'
import { Alternator, NumberLabel } from '../lib/widgets'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Group, State } from '../slotgame/states'

/** The dearest sign, in total bets. */
const TOP_SIGN = 1000
/** Total bets from which a win sets off fireworks. */
const FIREWORKS_FROM = 10
/** By their lower-left corners. */
const FIREWORKS = [
  { clip: 'logo_firework_l', at: [229, 598] },
  { clip: 'logo_firework_r', at: [730, 509] },
] as const
/** The room for the prize on its sign. */
const WIDEST = 330

/** The signs above the reels: the game's name in turn with the highest prize, fireworks beside it, and news below. */
export class Marquee extends Node implements Receiver {
  private readonly prize: NumberLabel
  /** None in the free game. */
  private readonly fireworks: Sprite[] = []

  constructor(
    private readonly game: Game,
    group: Group,
  ) {
    super()
    const { res } = game
    const put = (parent: Node, picture: string, x: number, y: number) =>
      parent
        .add(new Sprite(res.picture(picture)))
        .setAnchor(0)
        .place(x, y)

    const logo = this.add(new Sprite(res.picture('logo')), 7).place(640, 655)
    const name = new Node()
    put(name, 'logo_1', 0, 0)
    const shine = res.clip('logo_shine')
    const light = name.add(new Sprite(shine.frames[0])).setAnchor(0)
    light.glow = true
    light.run(forever(sequence(animate(shine.frames, shine.frameTime), delay(2))))
    const prize = new Node()
    put(prize, 'logo_2', 0, 0)
    const digits = { picture: res.picture('logo_number'), width: 18, height: 56, cells: DIGITS }
    this.prize = prize.add(new NumberLabel(digits, 0, CentFormat)).setAnchor(0.5)
    this.prize.place(logo.width / 2, 68)
    const faces = [name, prize].map((node) => ({ node, seconds: 7 }))
    logo.add(new Alternator(faces, 0.5))

    if (group === 'free') return
    for (const { at } of FIREWORKS) {
      const firework = this.add(new Sprite(), 7).setAnchor(0).place(at[0], at[1])
      firework.glow = true
      firework.visible = false
      this.fireworks.push(firework)
    }
    const banner = put(this, 'banner_bg', 339, 588)
    const news = ['banner_01', 'banner_02'].map((picture) => {
      const node = new Node()
      put(node, picture, 0, 0)
      return { node, seconds: 3.5 }
    })
    banner.add(new Alternator(news, 0.5))
  }

  onNetReady(): void {
    this.onNumbers()
    if (!this.game.session.recover) this.burst((clip) => clip)
  }

  onNumbers(): void {
    this.prize.number = this.game.bets.cents * TOP_SIGN
    this.prize.fit(WIDEST)
  }

  onState(state: State): void {
    const { math, sounds } = this.game
    if (state === 'SPIN') for (const firework of this.fireworks) this.darken(firework)
    if (state !== 'SHOWWIN' || !this.fireworks.length || !math.current) return
    if (math.amounts.shown < FIREWORKS_FROM * math.current.bet.total) return
    this.burst(forever)
    sounds.play('sound_LOGO')
  }

  private burst(how: (clip: Action) => Action): void {
    this.fireworks.forEach((firework, i) => {
      const { frames, frameTime } = this.game.res.clip(FIREWORKS[i]!.clip)
      this.darken(firework)
      firework.visible = true
      firework.run(sequence(how(animate(frames, frameTime)), hide()))
    })
  }

  private darken(firework: Sprite): void {
    firework.stopActions()
    firework.visible = false
  }
}
