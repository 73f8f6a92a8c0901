import { Node, type Sound, type SoundHandle, type Timer } from '../../engine'

/** A sound file and the seconds until the next one cuts it off. */
export type SoundStep = readonly [path: string, seconds: number]

/** A long sound made of short ones that follow each other. It falls silent with its node. */
export class SoundChain extends Node {
  private playing?: SoundHandle
  private timer?: Timer
  private _volume = 1

  constructor(
    private readonly sound: Sound,
    private readonly steps: readonly SoundStep[],
  ) {
    super()
  }

  /** Starts from the first sound. Played once, the last sound may play out. */
  play(loop = false): void {
    this.stop()
    if (this.steps.length) this.begin(0, loop)
  }

  stop(): void {
    this.timer?.stop()
    this.playing?.stop()
    this.timer = this.playing = undefined
  }

  /** 0 to 1. */
  get volume(): number {
    return this._volume
  }
  set volume(volume: number) {
    this._volume = volume
    if (this.playing) this.playing.volume = volume
  }

  override onExit(): void {
    this.stop()
  }

  private begin(index: number, loop: boolean): void {
    const [path, seconds] = this.steps[index]!
    this.playing?.stop()
    this.playing = this.sound.effect(path, { volume: this._volume })
    const next = index + 1
    if (next < this.steps.length) this.timer = this.after(seconds, () => this.begin(next, loop))
    else if (loop) this.timer = this.after(seconds, () => this.begin(0, loop))
  }
}
