import { type Action, animate, call, delay, ease, fadeTo, moveTo, Node, sequence, show, together } from '../engine'
import type { GameDef, LayerSlot, Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import { CellSymbol } from '../slotgame/reels/cell_symbol'
import { Ly_Reels } from '../slotgame/reels/ly_reels'
import { DIMS } from '../slotgame/stage/ly_theme'
import type { State } from '../slotgame/states'
import type { WinData } from '../slotgame/win_data'
import { FREE_LAYERS, LIT, standard } from './standard'

/** Seconds from the darkness to the first stop, when all wilds come together. */
const TOGETHER = 1.8
/** Seconds before the first of several that come one after the other. */
const FIRST = 0.2
/** How far above its cell a falling wild begins, in cells, and its seconds in the air. */
const [HEIGHT, FALL] = [1.6, 0.5]

/** How the wilds of a free spin come. */
export interface RandomWildsDef {
  /** The animation with which each comes. Its last picture stays. */
  clip: string
  /** Seconds from one to the next; when left out, all come together. */
  every?: number
  /** They fall from above. */
  falls?: boolean
  /** Symbols that pass in full light meanwhile. */
  bright?: readonly number[]
  /** Played for each, or once for all together. */
  sound?: string
}

/** The cells that the game server has made wild. */
const wildCells = (result: WinData | undefined): readonly number[] => result?.fields.wildCells ?? []

/** Wilds that come over the dark, turning reels of a free spin before these stop, and stay until the next. */
export const randomWilds = (def: RandomWildsDef): Pick<GameDef, 'layers' | 'stills' | 'steps'> => ({
  layers: {
    ...standard.layers,
    free: [...inTheDark(FREE_LAYERS, def), { make: (game) => new RandomWilds(game, def), depth: LIT }],
  },
  // Only wilds and moving symbols draw the eye; the others stand in their frames.
  stills: { blink: ({ math }) => wildCells(math.current).length === 0 },
  steps: { beforeFirstStop: (result) => lengthOf(def, wildCells(result).length), covers: wildCells },
})

/** The same where nobody sees them come: the reels only wait for them. */
export const awaitsWilds = (
  every: number,
  { layers, steps }: Pick<GameDef, 'layers' | 'steps'>,
): Pick<GameDef, 'layers' | 'steps'> => ({
  layers: { ...layers, free: inTheDark(layers.free, { every }) },
  steps: { ...steps, beforeFirstStop: (result) => lengthOf({ every }, wildCells(result).length) },
})

type Pace = Pick<RandomWildsDef, 'every' | 'bright'>

const lengthOf = ({ every }: Pace, count: number): number => (count === 0 ? 0 : every ? every * (count + 1) : TOGETHER)

const inTheDark = (layers: readonly LayerSlot[], def: Pace): LayerSlot[] =>
  layers.map((slot) => (slot.name === 'reels' ? { ...slot, make: (game) => new DarkReels(game, def) } : slot))

/** Reels that turn in the dark while wilds come. */
class DarkReels extends Ly_Reels {
  private darkUntil = 0
  private dimmed = 0

  constructor(
    game: Game,
    private readonly def: Pace,
  ) {
    super(game, 'free')
  }

  override onState(state: State): void {
    super.onState(state)
    const { engine, math } = this.game
    const wilds = state === 'F_SPINSTOPING' ? wildCells(math.current).length : 0
    this.darkUntil = engine.clock.now + lengthOf(this.def, wilds)
  }

  override update(dt: number): void {
    super.update(dt)
    const before = this.dimmed
    const way = this.game.engine.clock.now < this.darkUntil ? dt : -dt
    this.dimmed = Math.min(1, Math.max(0, before + way / DIMS))
    if (before || this.dimmed) this.window.dim(this.dimmed, this.def.bright ?? [])
  }
}

/** The wilds of a free spin. */
class RandomWilds extends Node implements Receiver {
  private readonly wilds = new Map<number, CellSymbol>()

  constructor(
    private readonly game: Game,
    private readonly def: RandomWildsDef,
  ) {
    super()
  }

  onState(state: State): void {
    if (state === 'F_SPIN' || state === 'F_TRANSLATE') this.clear()
    else if (state === 'F_SPINSTOPING') this.begin()
    else if (state === 'F_SHOWWIN') this.showWins()
  }

  private clear(): void {
    for (const wild of this.wilds.values()) wild.remove()
    this.wilds.clear()
  }

  private begin(): void {
    const { game, def } = this
    const { every = 0, sound } = def
    const { current } = game.math
    wildCells(current).forEach((cell, i) => {
      const wild = this.add(new CellSymbol(game, 'free'))
      this.wilds.set(cell, wild)
      wild.show(current!.stages[0]!.window[cell]!, game.grid.reelOf(cell))
      wild.visible = false
      const plays = call(() => sound && (every || i === 0) && game.sounds.play(sound))
      wild.run(sequence(delay(every && FIRST + i * every), plays, show(), this.come(cell, wild)))
    })
  }

  private come(cell: number, wild: CellSymbol): Action {
    const { game, def } = this
    const { x, y } = game.grid.centreOf(cell)
    const { frames, frameTime } = game.res.clip(def.clip)
    wild.place(x, y)
    const plays = animate(frames, frameTime)
    if (!def.falls) return plays
    wild.place(x, y + HEIGHT * game.grid.stepY).opacity = 0
    return together(plays, fadeTo(FALL / 4, 255), moveTo(FALL, x, y).ease(ease.bounceOut))
  }

  /** Those that win go on moving. */
  private showWins(): void {
    const { math, grid } = this.game
    const winMap = math.current?.stages[math.stage]?.winMap
    for (const [cell, wild] of this.wilds) {
      const { x, y } = grid.centreOf(cell)
      wild.stopActions()
      wild.stopAnimation()
      wild.place(x, y).opacity = 255
      wild.visible = true
      if ((winMap?.[cell] ?? -1) >= 0) wild.playAnimationRepeatForever()
    }
  }
}
