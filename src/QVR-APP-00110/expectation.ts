import { animate, call, delay, fadeTo, Node, Sprite, sequence } from '../engine'
import { SlotSprite } from '../lib/qv_cc_ui'
import type { Receiver } from '../slotgame/definition'
import { cameFrom, guards, isFull } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { Group, State } from '../slotgame/states'
import type { WinData } from '../slotgame/win_data'

const BONUS = 1
/** The reels that announce a free game. */
const FIRST = 2

const STATES = {
  base: { spin: 'SPIN', stop: 'SPINSTOPING', trigger: 'F_TRIGGER', win: 'SHOWWIN' },
  free: { spin: 'F_SPIN', stop: 'F_SPINSTOPING', trigger: 'F_RETRIGGER', win: 'F_SHOWWIN' },
} as const satisfies Record<Group, Record<string, State>>
const STOPPING: readonly State[] = [STATES.base.stop, STATES.free.stop]

/** The bonus symbols of a reel. */
const bonusOn = ({ stages }: WinData, reel: number, { grid }: Game): readonly number[] =>
  grid.cellsOf(reel).filter((cell) => stages[0]?.window[cell] === BONUS)

/** Bonus symbols that wait for the third one while the reels stop; the expectation draws them. */
export function waitingCells(result: WinData, game: Game): readonly number[] {
  if (!STOPPING.includes(game.controller.state) || isFull(game)) return []
  const [first, second] = [0, 1].map((reel) => bonusOn(result, reel, game))
  if (!first?.length || first.length + (second?.length ?? 0) < FIRST) return []
  return [...first, ...second!]
}

/** Whether a bonus symbol on every reel so far still promises a free game. Then nobody stops the reels. */
export const isChanceScatter = ({ scene }: Game): boolean =>
  scene.receivers.some((one) => one instanceof BonusExpect && one.alive)

/** Purl knits faster and faster while a third bonus symbol may come, and holds up what became of it. */
export class BonusExpect extends Node implements Receiver {
  alive = false
  private step: '' | 'A' | 'B' | 'C' | 'D' = ''
  /** The free game has no room for more: she rests until the next one. */
  private rests = false
  private readonly waiting = this.add(new Node())
  private readonly back?: Sprite
  private readonly action?: Sprite

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    if (game.orientation === 'portrait') return
    for (const part of ['back', 'action'] as const) {
      const sprite = this.add(new Sprite()).place(game.scene.width, 0).setAnchor(1, 0)
      sprite.opacity = 0
      this[part] = sprite
    }
  }

  onState(state: State): void {
    const { game, group } = this
    const { spin, stop, trigger, win } = STATES[group]
    if (state === spin) this.step = ''
    else if (state === stop) {
      const { current } = game.math
      this.alive = current !== undefined && waitingCells(current, game).length > 0
    } else if (state === trigger) this.push()
    else if (state === win) {
      if (cameFrom('F_CHEKRESULT')(game)) this.reset()
      else if (this.step === 'B' && !guards.trigger(game)) this.takeAway()
    } else if (state === 'F_WAIT_START' || state === 'F_TRANSLATE') this.reset()
    // She shows what became of the spin that fills the free game, and nothing after that.
    if (group === 'free' && (state === win || state === trigger || cameFrom('SHOWJP')(game))) this.rests = isFull(game)
    if (!STOPPING.includes(state)) this.alive = false
    if (state === win || state === trigger || state === spin) this.waiting.removeChildren()
  }

  onReelRest(reel: number): void {
    const { game, group, alive } = this
    const { current } = game.math
    if (!alive || !current || game.controller.group !== group) return
    const cells = bonusOn(current, reel, game)
    this.alive = cells.length > 0
    if (!this.alive || reel >= FIRST) return
    const { frames, frameTime } = game.res.clip('C1_Wait')
    for (const { x, y } of cells.map((cell) => game.grid.centreOf(cell)))
      this.waiting.add(new SlotSprite(frames[0], game)).place(x, y).run(animate(frames, frameTime))
    if (reel === 0) this.knit()
    else this.putUp()
  }

  private reset(): void {
    this.step = ''
    this.rests = false
    for (const sprite of [this.back, this.action]) {
      sprite?.stopActions()
      if (sprite) sprite.opacity = 0
    }
  }

  private knit(): void {
    this.step = 'A'
    const again = this.group === 'free' ? [this.clip('BonusExpectA')] : []
    this.play(this.back, 'sound_cook', this.clip('BonusExpectA'), ...again, fadeTo(0, 0))
  }

  private putUp(): void {
    this.step = 'B'
    if (this.action) this.action.visible = true
    this.play(this.action, 'sound_put_up', this.clip('BonusExpectB'))
  }

  private takeAway(): void {
    this.step = 'C'
    this.play(this.action, 'sound_take_away', this.clip('BonusExpectC'), fadeTo(0, 0))
  }

  /** The third one has come. Who hasn't seen her put up two only hears it. */
  private push(): void {
    if (this.step !== 'B' && this.action) this.action.visible = false
    this.step = 'D'
    this.play(this.action, 'sound_take_noodles', this.clip('BonusExpectD'), fadeTo(0, 0))
  }

  private clip(name: string) {
    const { frames, frameTime } = this.game.res.clip(name)
    return animate(frames, frameTime)
  }

  private play(sprite: Sprite | undefined, sound: string, ...actions: Parameters<typeof sequence>): void {
    if (!sprite || this.rests) return
    sprite.stopActions()
    sprite.opacity = 255
    sprite.run(
      sequence(
        delay(0),
        call(() => this.game.sounds.play(sound)),
        ...actions,
      ),
    )
  }
}
