import { animate, delay, ease, fadeTo, hide, Node, Sprite, scaleTo, sequence, show } from '../engine'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { State } from '../slotgame/states'

/** The multipliers that have pictures, in their order. */
const VALUES = [1, 2, 3, 5, 8, 10, 20]
/** From this multiplier on the sky burns. */
const HOT = 5
const SWITCH = 0.165
/** Seconds until the board comes with the start page. */
const BOARD_COMES = 2.145

/** The multipliers of a free spin, and which of them counts for a window: each has the next. */
const listOf = ({ math }: Game): readonly number[] => math.result('free')?.fields.bonusMultiplierList ?? []
const at = (list: readonly number[], window: number): number => Math.min(window, list.length - 1)

/** Whether the multiplier of a window, counted from the one that is shown, is a hot one. */
export const isHot = (game: Game, further = 0): boolean => {
  const list = listOf(game)
  return (list[at(list, game.math.stage + further)] ?? 0) >= HOT
}

interface Slot {
  dim: Sprite
  lit: Sprite
}

/** The trail of multipliers above the free game's reels: one is lit, and every fall lights the next. */
export class MultiplierTrail extends Node implements Receiver {
  private readonly board = this.add(new Sprite())
  private readonly smoke = this.add(new Sprite(), 3)
  private readonly sparks = this.add(new Sprite(), 4)
  private slots: Slot[] = []
  /** The number by which the server knows the list that is shown. */
  private list?: number

  constructor(
    private readonly game: Game,
    private readonly places: readonly (readonly [x: number, y: number])[],
  ) {
    super()
  }

  onState(state: State): void {
    if (state === 'F_TRANSLATE') {
      this.clear()
      this.layBoard(0)
    } else if (state === 'F_WAIT_START') this.board.run(sequence(delay(BOARD_COMES), fadeTo(0.66, 255)))
    else if (state === 'F_SPIN') this.layBoard(255)
    else if (state === 'F_SPINSTOPING') this.begin()
    else if (state === 'F_AFTER_SHOWWIN') this.climb()
  }

  /** Its picture may come later than the game. */
  private layBoard(opacity: number): void {
    const { board, places, game } = this
    const [first, last] = [places[0]!, places.at(-1)!]
    board.stopActions()
    board.picture = game.res.picture('multiple_bg_png')
    board.place((first[0] + last[0]) / 2, first[1]).opacity = opacity
  }

  private clear(): void {
    for (const { dim, lit } of this.slots) {
      dim.remove()
      lit.remove()
    }
    this.slots = []
    this.list = undefined
  }

  /** A spin begins with the first multiplier; the server may have changed to other ones. */
  private begin(): void {
    const { game } = this
    const list = listOf(game)
    if (!list.length) return
    const index = game.math.result('free')?.fields.bonusMultiplierIndex ?? 0
    if (index !== this.list) {
      this.clear()
      this.list = index
      this.slots = list.map((value, i) => this.slot(VALUES.indexOf(value) + 1, i))
    }
    this.light(0)
  }

  private slot(picture: number, index: number): Slot {
    const { res } = this.game
    const [dim, lit] = [`multiple_num_${picture}`, `multiple_num_${picture}_1`].map((key, z) => {
      const sprite = this.add(new Sprite(res.picture(key)), z + 1).place(...this.places[index]!)
      sprite.opacity = 0
      return sprite
    }) as [Sprite, Sprite]
    dim.run(fadeTo(SWITCH, 255))
    return { dim, lit }
  }

  private climb(): void {
    const { game, slots, smoke, sparks } = this
    if (!slots.length) return
    const next = at(listOf(game), game.math.stage + 1)
    game.sounds.play(isHot(game) ? 'sound_smoke2' : 'sound_smoke')
    this.light(next)
    for (const [sprite, name] of [
      [smoke, 'Smoke_multiple'],
      [sparks, 'Multiple_particular'],
    ] as const) {
      const { frames, frameTime } = game.res.clip(name)
      sprite.stopActions()
      sprite.place(...this.places[next]!).run(sequence(show(), animate(frames, frameTime), hide()))
    }
  }

  private light(index: number): void {
    this.slots.forEach(({ lit }, i) => {
      lit.stopActions()
      if (i !== index) {
        lit.opacity = 0
        return
      }
      const grows = (scale: number) => scaleTo(SWITCH, scale).ease(ease.quadInOut)
      lit.run(sequence(fadeTo(SWITCH, 255), grows(0.9), grows(1.2)))
    })
  }
}
