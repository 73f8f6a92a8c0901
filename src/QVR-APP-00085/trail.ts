import { animate, delay, ease, fadeAway, fadeTo, hide, Node, Sprite, scaleTo, sequence, show } from '../engine'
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
  /** Comes over it when a fall has lit it. */
  badge: Sprite
}

/** The trail of multipliers above the free game's reels: one is lit, and every fall lights the next. */
export class MultiplierTrail extends Node implements Receiver {
  private readonly board = this.add(new Sprite())
  private readonly smoke = this.add(new Sprite(), 5)
  private readonly sparks = this.add(new Sprite(), 4)
  private slots: Slot[] = []
  private lit = 0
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
    for (const { dim, lit, badge } of this.slots)
      for (const sprite of [dim, lit, badge]) {
        sprite.stopActions()
        sprite.run(fadeAway(SWITCH))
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
    if (index === this.list) {
      // Nothing has fallen: the first one is still lit.
      if (!this.lit) return
    } else {
      this.clear()
      this.list = index
      this.slots = list.map((value, i) => this.slot(value, i))
    }
    this.light(0)
    this.slots[0]!.lit.run(fadeTo(SWITCH, 255))
  }

  private slot(value: number, index: number): Slot {
    const { res } = this.game
    const picture = `multiple_num_${VALUES.indexOf(value) + 1}`
    const [dim, lit, badge] = [picture, `${picture}_1`, value > 1 ? `x${value}_png` : `${picture}_1`].map((key, z) => {
      const sprite = this.add(new Sprite(res.picture(key)), z + 1).place(...this.places[index]!)
      sprite.opacity = 0
      return sprite
    }) as [Sprite, Sprite, Sprite]
    dim.run(fadeTo(SWITCH, 255))
    return { dim, lit, badge }
  }

  private climb(): void {
    const { game, slots, smoke, sparks, places } = this
    if (!slots.length) return
    const next = at(listOf(game), game.math.stage + 1)
    const sound = isHot(game) ? 'sound_smoke2' : 'sound_smoke'
    game.sounds.stopEffects(sound)
    game.sounds.play(sound)
    const play = (sprite: Sprite, name: string, place: readonly [x: number, y: number]) => {
      const { frames, frameTime } = game.res.clip(name)
      sprite.stopActions()
      sprite.place(...place).run(sequence(show(), animate(frames, frameTime), hide()))
    }
    play(smoke, 'Smoke_multiple', places[Math.floor(places.length / 2)]!)
    const { lit, badge } = slots[next]!
    // The last one only swells once more.
    if (next !== this.lit) {
      this.light(next)
      pop(badge)
      play(sparks, 'Multiple_particular', places[next]!)
    }
    pop(lit)
  }

  /** All others go out. */
  private light(index: number): void {
    this.lit = index
    for (const { lit, badge } of this.slots)
      for (const sprite of [lit, badge]) {
        sprite.stopActions()
        sprite.setScale(1).opacity = 0
      }
  }
}

function pop(sprite: Sprite): void {
  const grows = (scale: number) => scaleTo(SWITCH, scale).ease(ease.quadInOut)
  sprite.run(sequence(fadeTo(SWITCH, 255), grows(0.9), grows(1.2)))
}
