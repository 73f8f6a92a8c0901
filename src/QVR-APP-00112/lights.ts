import { animate, call, delay, forever, Node, repeat, sequence } from '../engine'
import { SlotSprite } from '../lib/qv_cc_ui'
import type { Receiver } from '../slotgame/definition'
import { guards } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { Group, State } from '../slotgame/states'

/** Above and below each reel, from the middle of the window. */
const LAMPS = [-352, -176, 0, 176, 352]
const [TOP, BOTTOM, RUN] = [261, -247, 276]
/** Seconds of a blink, and of the rest in which a strip blinks three times. */
const BLINK = 0.495

const STATES: Record<Group, { steady: State; flash: State; off: readonly State[] }> = {
  base: { steady: 'SPIN', flash: 'SHOWWIN', off: ['IDLE', 'ENDGAME'] },
  free: { steady: 'F_SPIN', flash: 'F_SHOWWIN', off: ['F_WAIT', 'IDLE', 'ENDGAME'] },
}

/** The lamps around the reels: alight while these turn, and dancing when something was won. */
export class Lights extends Node implements Receiver {
  private readonly sides: SlotSprite
  /** Pictures with all lamps of a strip, by how long its lamps run before it blinks. */
  private readonly strips: readonly { whole: SlotSprite; lamps: readonly SlotSprite[]; clip: string; times: number }[]

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    const colour = group === 'free' ? 'blue' : 'red'
    this.put(0, 0, 'side_light2').visible = true
    this.sides = this.put(0, 0, 'side_light')
    const strip = (y: number, all: string, clip: string, times: number, lamps = LAMPS) => ({
      whole: this.put(0, y, all),
      lamps: lamps.map((x) => this.put(x, y)),
      clip,
      times,
    })
    this.strips = [
      { whole: this.put(0, RUN, 'top_run_light_all'), lamps: [this.put(0, RUN)], clip: 'top_run_light', times: 2 },
      strip(TOP, `top_${colour}_all`, `top_${colour}_123`, 4),
      strip(BOTTOM, `down_${colour}_all`, `down_${colour}_12`, 6),
    ]
  }

  private put(x: number, y: number, picture?: string): SlotSprite {
    const { game } = this
    const { centre } = game.grid
    const sprite = this.add(new SlotSprite(picture ? game.res.picture(picture) : undefined, game))
    sprite.place(centre.x + x * game.scale, centre.y + y * game.scale).visible = false
    return sprite
  }

  onState(state: State): void {
    const { steady, flash, off } = STATES[this.group]
    if (off.includes(state)) this.close()
    else if (state === steady) this.shine()
    else if (state === flash && guards.hasWin(this.game)) this.flash()
  }

  private close(): void {
    for (const sprite of [this.sides, ...this.strips.flatMap(({ whole, lamps }) => [whole, ...lamps])]) {
      sprite.stopActions()
      sprite.visible = false
    }
  }

  private shine(): void {
    this.close()
    for (const sprite of [this.sides, ...this.strips.map(({ whole }) => whole)]) sprite.visible = true
  }

  private flash(): void {
    this.close()
    this.sides.run(forever(sequence(turn(this.sides, false), turn(this.sides, true))))
    for (const { whole, lamps, clip, times } of this.strips) {
      const { frames, frameTime } = this.game.res.clip(clip)
      const blinks = repeat(sequence(turn(whole, false), turn(whole, true)), 3)
      whole.run(forever(sequence(delay(times * frames.length * frameTime), blinks, turn(whole, false, 0))))
      for (const lamp of lamps)
        lamp.run(
          forever(
            sequence(
              turn(lamp, true, 0),
              repeat(animate(frames, frameTime), times),
              turn(lamp, false, 0),
              delay(6 * BLINK),
            ),
          ),
        )
    }
  }
}

const turn = (sprite: SlotSprite, on: boolean, rest = BLINK) =>
  sequence(
    call(() => {
      sprite.visible = on
    }),
    delay(rest),
  )
