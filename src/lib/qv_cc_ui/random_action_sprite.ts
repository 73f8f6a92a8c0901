import { type Action, type Running, Sprite, STEP } from '../../engine'

/** Plays an action at random moments: a gleam on a logo, a bag that shakes. */
export class RandomActionSprite extends Sprite {
  private running?: Running

  constructor(
    private readonly action: Action,
    /** Mean seconds from the end of one run to the start of the next. */
    private readonly average: number,
    private readonly random: () => number = Math.random,
  ) {
    super()
  }

  override update(): void {
    if (this.running) {
      if (this.running.ended) this.running = undefined
    } else if (this.random() * this.average < STEP) this.TriggerAction()
  }

  /** Plays the action now. */
  TriggerAction(): void {
    this.running = this.run(this.action)
  }
}
