import { animate, delay, fadeTo, forever, Node, repeat, Sprite, sequence } from '../engine'
import { CentFormat } from '../lib/lib_func'
import { DIGITS } from '../lib/number_cells'
import { Alternator, NumberLabel } from '../lib/widgets'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Group, State } from '../slotgame/states'
import { offerOf } from './respin_offer'

/** The dearest apple, in total bets. */
const TOP_APPLE = 100
/** Total bets from which a win sets off the logo. */
const PARTY_FROM = 10
/** The room for the prize on its board. */
const WIDEST = 270

/** The game's name and its highest prize above the reels, and news below them in turn. */
export class Sign extends Node implements Receiver {
  readonly title: Node
  private readonly logo: Sprite
  private readonly prize: NumberLabel
  readonly news?: Node
  /** The name has made room for an offer. */
  private away = false

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    const { res } = game
    this.title = this.add(new Node())
    // The card of the record holder stands to the left of it.
    this.logo = this.title
      .add(new Sprite(res.clip('logo').frames[0]))
      .place(551, 656)
      .setScale(0.86)
    const board = this.add(new Sprite(res.picture('prize'))).place(894, 643)
    const font = { picture: res.picture('prize_number'), width: 18, height: 56, cells: DIGITS }
    this.prize = board.add(new NumberLabel(font, 0, CentFormat)).setAnchor(0.5)
    this.prize.place(board.width / 2, 35)
    this.play(1)
    if (group === 'free') return
    const banner = this.add(new Sprite(res.picture('banner_bg'))).place(640, 586)
    this.news = banner
    const news = ['banner_01', 'banner_02'].map((name) => ({ node: new Sprite(res.picture(name)), seconds: 3.5 }))
    banner.add(new Alternator(news, 0.5)).place(banner.width / 2, banner.height / 2)
  }

  onNetReady(): void {
    this.onNumbers()
  }

  onNumbers(): void {
    this.prize.number = this.game.bets.cents * TOP_APPLE
    this.prize.fit(WIDEST)
  }

  override update(): void {
    const asks = offerOf(this.game)?.asks ?? false
    if (this.group !== 'base' || asks === this.away) return
    this.away = asks
    this.title.run(fadeTo(asks ? 0.3 : 0.5, asks ? 0 : 255))
  }

  onState(state: State): void {
    const { math, sounds } = this.game
    // News stays away from an offer until what it brings has been played.
    if (state === 'SHOWWIN' || state === 'IDLE') this.news?.run(fadeTo(0.25, offerOf(this.game)?.offered ? 0 : 255))
    if (this.group !== 'base' || state !== 'SHOWWIN' || !math.current) return
    if (math.amounts.shown < PARTY_FROM * math.current.bet.total) return
    sounds.play('sound_LOGO')
    this.play(4)
  }

  /** Plays so many times at once, and then now and again. */
  private play(times: number): void {
    const { frames, frameTime } = this.game.res.clip('logo')
    const once = () => animate(frames, frameTime)
    this.logo.stopActions()
    this.logo.run(sequence(repeat(once(), times), forever(sequence(delay(12), once()))))
  }
}
