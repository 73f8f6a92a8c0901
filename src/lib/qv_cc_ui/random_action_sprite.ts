import { type Action, type Running, Sprite, STEP } from '../../engine'
import { RandomTrigger } from '../qv'

/** Plays an action at random moments: a gleam on a logo, a bag that shakes. */
export class RandomActionSprite extends Sprite {
  private running?: Running
  private readonly trigger: RandomTrigger

  /** @param average mean seconds from the end of one run to the start of the next */
  constructor(
    private readonly action: Action,
    average: number,
    random?: () => number,
  ) {
    super()
    this.trigger = new RandomTrigger(STEP / average, random)
  }

  override update(): void {
    if (this.running) {
      if (this.running.ended) this.running = undefined
    } else if (this.trigger.CanTrigger()) this.TriggerAction()
  }

  /** Plays the action now. */
  TriggerAction(): void {
    this.running = this.run(this.action)
  }
}
