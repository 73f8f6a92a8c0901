import {
  animate,
  call,
  clearAway,
  delay,
  elasticOut,
  fadeAway,
  fadeTo,
  forever,
  Node,
  remove,
  Shape,
  scaleTo,
  sequence,
} from '../engine'
import { SlotSprite } from '../lib/qv_cc_ui'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Grid } from '../slotgame/grid'
import { Amount } from '../slotgame/reels/cell_symbol'
import { darken } from '../slotgame/stage/ly_theme'
import type { Group, State } from '../slotgame/states'

/** How the light comes to a cell. */
export type Way = 'start' | 'right' | 'down' | 'up'
export interface PathStep {
  cell: number
  way: Way
}

/** A frame animation, turned by so many degrees, and what loops after it. */
export interface Light {
  clip: string
  turn?: number
  loop?: string
}

export interface PathArt {
  /** Runs over the symbol of each cell once, by the way that leads there. */
  over: Readonly<Record<Way, Light>>
  /** Grows behind the symbol and stays. */
  under: Readonly<Record<Way, Light>>
  /** Seconds before the light leaves the first cell, from one wave of cells to the next, and after the last. */
  lead: number
  step: number
  rest: number
  sounds: { start: string; run: string; runEvery: number }
  /** Seconds that the first cell is still covered by what has announced it; nothing without an announcement. */
  covered?: (game: Game) => number | undefined
  /** Plays over a first cell that wasn't announced. */
  burst?: readonly string[]
  /** A win without a way: its symbols open after so many seconds, and while it is counted all cells are lit. */
  call?: { is: (game: Game) => boolean; after: number }
  /** Symbols that open, and only then tell their value. */
  opening: {
    /** Those with this entry of the definition's symbols. */
    look: number
    begin: string
    loop: string
    /** Shines behind them in place of what the way brings. */
    under: Light
    /** The number's place from the middle of the cell. */
    value: readonly [x: number, y: number]
    /** How much larger it is than those of other symbols. */
    valueScale?: number
    valueAt: number
    sound: string
    soundAt: number
    /** Where all other effects stop for it. Those that a call opens are heard nowhere else. */
    alone?: readonly Group[]
    /** They stand still in the title of a win of so many total bets. */
    stillFrom?: number
    /**
     * All open at the same moment, over dark reels: at once when the first cell is one of them, else when the light has
     * reached every cell. When left out, each opens as the light comes to it.
     */
    together?: boolean
  }
}

/** Seconds in which the reels darken, and that they stay dark, while symbols open together. */
const [DARKENS, DARK] = [0.165, 16 / 9]
/** Seconds in which the value of a symbol that has opened grows. */
const GROWS = 0.6
/** In which the lights go, and values before them: the reels turn below these by then. */
const GOES = { under: 0.25, over: 0.12 }
/** In which every cell is lit when a call has been answered. */
const LIGHTS: Record<Group, number> = { base: 1, free: 0.25 }

const START = 1
const REVEAL: Record<Group, State> = { base: 'PRE_SHOWWIN', free: 'F_PRE_SHOWWIN' }

/** From the second cell of the first reel light spreads to the right, down and up: the cells by waves, none without a start. */
export function pathWaves(cells: readonly number[], { rows }: Pick<Grid, 'rows'>): PathStep[][] {
  const dark = new Set(cells)
  const waves: PathStep[][] = dark.delete(START) ? [[{ cell: START, way: 'start' }]] : []
  for (const wave of waves) {
    const next: PathStep[] = []
    const light = (cell: number, way: Way) => dark.delete(cell) && next.push({ cell, way })
    for (const { cell } of wave) {
      light(cell + rows, 'right')
      if (cell % rows < rows - 1) light(cell + 1, 'down')
      if (cell % rows > 0) light(cell - 1, 'up')
    }
    if (next.length) waves.push(next)
  }
  return waves
}

/** What happens at which second of a reveal. */
interface PathPlan {
  /** Each cell, when the light comes to it, and when its symbol opens, if it does. */
  steps: readonly (PathStep & { at: number; opensAt?: number })[]
  /** The light runs on from one wave to the next. */
  runs: readonly number[]
  /** The light has run out. */
  ends: number
}

/** `begin` is when the first cell is lit, and `unfolds` how long a first symbol that opens keeps the light waiting. */
function pathPlan(
  waves: readonly (readonly PathStep[])[],
  opens: (cell: number) => boolean,
  { lead, step, rest, sounds, opening }: PathArt,
  begin: number,
  unfolds: number,
): PathPlan {
  const startOpens = opening.together === true && opens(START)
  const leaves = begin + ((startOpens && unfolds) || lead)
  const startOf = (wave: number) => (wave ? leaves + (wave - 1) * step : begin)
  const last = waves.length - 1
  const together = opening.together ? (startOpens ? begin : startOf(last) + step) : undefined
  const steps = waves.flatMap((wave, i) =>
    wave.map((one) => {
      const at = startOf(i)
      return { ...one, at, opensAt: opens(one.cell) ? (together ?? at) : undefined }
    }),
  )
  const runs = waves.slice(1).map((_, i) => leaves + i * sounds.runEvery)
  return { steps, runs, ends: startOf(Math.max(1, last)) + rest }
}

/** Shows how a win runs through joined symbols with values: one layer of it over the reels, one behind them. */
export class PathReveal extends Node implements Receiver {
  /** What symbols that have opened are worth, in credits for a bet of one credit. */
  private readonly amounts = new Map<Amount, number>()
  /** What loops around symbols that have opened, or they themselves. */
  private readonly open: SlotSprite[] = []

  constructor(
    private readonly game: Game,
    private readonly group: Group,
    private readonly art: PathArt,
    private readonly part: 'over' | 'under',
  ) {
    super()
  }

  onState(state: State): void {
    const { controller, def } = this.game
    const { phase, group } = controller
    const stays = ['intro', 'count', 'stand'].includes(phase) || def.movesOn?.includes(state)
    if (state === REVEAL[this.group]) this.reveal(state)
    else if (group !== this.group || !stays) this.clear()
    else if (phase === 'intro' || phase === 'count') this.follow(phase === 'count')
  }

  /** A title is shown, or the win is counted. */
  private follow(counted: boolean): void {
    const { game, art, part } = this
    const { stillFrom = Infinity } = art.opening
    const still = !counted && (game.math.current?.total ?? 0) >= stillFrom * game.math.stake.total
    for (const one of this.open) {
      if (still) one.pause()
      else one.resume()
      one.visible = part === 'over' || !still
    }
    if (!counted || part === 'over' || !art.call?.is(game)) return
    for (let cell = 0; cell < game.grid.cells; cell++) {
      const light = this.shine(cell, art.under.start, 0, 0)
      light.opacity = 0
      light.run(fadeTo(LIGHTS[this.group], 255))
    }
  }

  onNumbers(): void {
    for (const [amount, value] of this.amounts)
      if (amount.number !== this.centsOf(value)) amount.setScale(this.write(amount, value))
  }

  private centsOf(value: number): number {
    const { bets } = this.game
    return value * bets.bet * bets.current.rate
  }

  /** Answers how large it is to be. */
  private write(amount: Amount, value: number): number {
    const { game, art } = this
    return amount.setCents(this.centsOf(value), art.opening.valueScale).scaleX * game.scale
  }

  /** The lights fade; symbols that have opened are seen on the reels again. */
  private clear(): void {
    if (this.part === 'over') for (const symbol of this.open) symbol.remove()
    clearAway(this, GOES[this.part])
    this.amounts.clear()
    this.open.length = 0
  }

  private reveal(state: State): void {
    const { game, art, part } = this
    const { math, sounds, grid } = game
    const { winMap = [] } = math.current?.stages[math.stage] ?? {}
    const values = math.current?.fields.values ?? []
    const cells = [...winMap.keys()].filter((cell) => winMap[cell]! >= 0 && values[cell])
    this.clear()
    const { opening } = art
    const opens = (cell: number) =>
      game.look(winMap[cell]!, grid.reelOf(cell), this.group, values[cell]) === opening.look
    if (art.call?.is(game)) return this.answer(cells.filter(opens), values, state)
    const waves = pathWaves(cells, grid)
    if (!waves.length) return
    const covered = art.covered?.(game)
    const begin = covered ?? 0
    const unfolds = covered === undefined && waves.length > 1 ? game.res.clip(opening.begin).length : 0
    const { steps, runs, ends } = pathPlan(waves, opens, art, begin, unfolds)
    if (part === 'under') {
      for (const { cell, way, at, opensAt } of steps)
        if (opensAt === undefined) this.shine(cell, art.under[way], at)
        else this.open.push(this.shine(cell, opening.under, at))
      return
    }
    const startOpens = opening.together && opens(START)
    // The first cell is greeted at once, also while something covers it.
    if (!startOpens) {
      this.shine(START, art.over.start, 0)
      sounds.play(art.sounds.start)
    }
    for (const { cell, way, at, opensAt } of steps) {
      if (way !== 'start') this.shine(cell, art.over[way], at)
      if (opensAt !== undefined) this.openSymbol(cell, values[cell]!, opensAt)
    }
    const openings = steps.flatMap(({ opensAt }) => opensAt ?? [])
    for (const at of new Set(openings)) this.after(at + opening.soundAt, () => this.soundOpening())
    for (const at of runs) this.after(at, () => sounds.play(art.sounds.run))
    if (covered === undefined) for (const clip of art.burst ?? []) this.shine(START, { clip }, startOpens ? 0.8 : 0)
    if (opening.together && openings.length) this.darken(openings[0]!)
    this.endAt(ends, openings, state)
  }

  /** Symbols open at a call. */
  private answer(cells: readonly number[], values: readonly number[], state: State): void {
    const { game, art, part, group } = this
    const { after } = art.call!
    const { under, alone = [] } = art.opening
    for (const cell of cells)
      if (part === 'over') this.openSymbol(cell, values[cell]!, after)
      else this.open.push(this.shine(cell, under, after))
    if (part === 'under') return
    if (cells.length && alone.includes(group)) this.after(after, () => game.sounds.play(art.opening.sound))
    this.endAt(after, cells.length ? [after] : [], state)
  }

  /** All is told when the last symbol that opens has told its value, and the reels are no longer dark for it. */
  private endAt(soonest: number, openings: readonly number[], state: State): void {
    const { controller } = this.game
    const { together, valueAt } = this.art.opening
    const told = together ? DARK + DARKENS : valueAt + GROWS
    const ends = Math.max(soonest, ...openings.map((at) => at + told))
    controller.takes('intro', ends)
    this.after(ends, () => controller.done(state, 'intro'))
  }

  private soundOpening(): void {
    const { game, art, group } = this
    if (art.opening.alone?.includes(group)) game.sounds.stopEffects()
    game.sounds.play(art.opening.sound)
  }

  private darken(at: number): void {
    const mask = this.add(new Shape(), -1)
    darken(mask, this.game)
    mask.opacity = 0
    mask.run(sequence(delay(at), fadeTo(DARKENS, 255), delay(DARK - DARKENS), fadeAway(DARKENS)))
  }

  private shine(cell: number, { clip, turn = 0, loop }: Light, at: number, z = 1): SlotSprite {
    const play = (name: string) => {
      const { frames, frameTime } = this.game.res.clip(name)
      return animate(frames, frameTime)
    }
    const sprite = this.put(cell, z)
    sprite.rotation = turn
    const then = this.part === 'over' ? [remove()] : loop ? [forever(play(loop))] : []
    sprite.run(sequence(delay(at), play(clip), ...then))
    sprite.glow = this.part === 'over'
    return sprite
  }

  private openSymbol(cell: number, value: number, at: number): void {
    const { game, art } = this
    const { begin, loop, value: place, valueAt } = art.opening
    const [opens, stays] = [game.res.clip(begin), game.res.clip(loop)]
    const symbol = this.put(cell, 0)
    this.open.push(symbol)
    symbol.run(
      sequence(
        delay(at),
        animate(opens.frames, opens.frameTime),
        call(() => symbol.run(forever(animate(stays.frames, stays.frameTime)))),
      ),
    )
    const { x, y } = game.grid.centreOf(cell)
    const amount = this.add(new Amount(game), 2).place(x + place[0] * game.scale, y + place[1] * game.scale)
    this.amounts.set(amount, value)
    const size = this.write(amount, value)
    amount.setScale(0).run(sequence(delay(at + valueAt), scaleTo(GROWS, size).ease(elasticOut(0.3))))
  }

  private put(cell: number, z: number): SlotSprite {
    const { x, y } = this.game.grid.centreOf(cell)
    return this.add(new SlotSprite(undefined, this.game), z).place(x, y)
  }
}
