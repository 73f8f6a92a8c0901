import type { Application } from '../application'
import { type LobbyAssetsManager, SlotUpdateStatus } from '../assetsmanager/SlotAssetsManager'
import { Label, Node, ProgressBar, Sprite } from '../engine'
import { PANEL_DIGITS } from '../lib/number_cells'
import { NumberLabel } from '../lib/widgets'
import { WORD } from '../ui/style'

/** Seconds that the bar takes at least. */
const SHORTEST = 2
const TIPS = [
  'Each house on the street is a game of its own.',
  'Free coins come back again and again.',
  'Every bet helps your clan to win land.',
  'A round that was cut off goes on when you return.',
]

/** Shows how far the update of the lobby is. The bar moves evenly and never runs ahead of the download. */
export class UpdateBar extends Node {
  /** The bar is full and nothing is waited for any more, or the update has failed. */
  onDone?: () => void
  private readonly bar: ProgressBar
  private readonly percent: NumberLabel
  private readonly status: Label
  private shown = 0
  private time = 0
  private storeReady = false

  /**
   * @param size in megabytes
   * @param store settles when the phone's store has woken up
   */
  constructor(
    { art }: Application,
    private readonly assets: LobbyAssetsManager,
    size: string,
    store: Promise<unknown>,
  ) {
    super()
    this.add(new Sprite(art.picture('login_loadingbar')))
    this.bar = this.add(new ProgressBar(art.picture('login_loadingbar_100')), 1)
    const font = { picture: art.picture('login_num_loading'), width: 8, height: 33, cells: PANEL_DIGITS }
    this.percent = this.add(new NumberLabel(font, 0, (part) => `${part}%`), 2)
    this.status = this.add(new Label('', WORD)).setAnchor(0, 0.5).place(-310, 44)
    const tip = this.add(new Label(TIPS[0]!, WORD)).place(0, -48)
    let dots = 0
    let tips = 0
    const tell = () => {
      if (this.shown < 100) this.status.text = `DOWNLOADING${'.'.repeat(dots++ % 4)}(${size} MB)`
    }
    tell()
    this.every(0.3, tell)
    this.every(2, () => {
      tip.text = TIPS[++tips % TIPS.length]!
    })
    void store.then(() => {
      this.storeReady = true
    })
  }

  override update(dt: number): void {
    const { assets, bar, percent } = this
    const { mStatus, mPercent } = assets
    if (mStatus === SlotUpdateStatus.FAILED) return this.onDone?.()
    if (this.shown === 100) {
      if (mStatus === SlotUpdateStatus.FINISHED && this.storeReady) return this.onDone?.()
      this.status.text = 'Please wait a moment...'
      return
    }
    this.time += dt
    this.shown = Math.min(this.shown + 1, Math.ceil((this.time / SHORTEST) * 100), Math.ceil(mPercent))
    bar.part = this.shown / 100
    percent.number = this.shown
  }
}
