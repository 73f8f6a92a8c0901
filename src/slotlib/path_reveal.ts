import { animate, call, delay, elasticOut, forever, Node, remove, scaleTo, sequence } from '../engine'
import { Sprite } from '../lib/qv_cc_ui'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Grid } from '../slotgame/grid'
import { Amount } from '../slotgame/reels/cell_symbol'
import type { Group, State } from '../slotgame/states'

/** How the light comes to a cell. */
export type Way = 'start' | 'right' | 'down' | 'up'
export interface PathStep {
  cell: number
  way: Way
}

/** A frame animation, turned by so many degrees. */
export interface Light {
  clip: string
  turn?: number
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
    valueAt: number
    sound: string
    soundAt: number
  }
}

const START = 1
const STATES: Record<Group, { reveal: State; stop: readonly State[] }> = {
  base: { reveal: 'PRE_SHOWWIN', stop: ['SPINSTOPING', 'ENDGAME'] },
  free: { reveal: 'F_PRE_SHOWWIN', stop: ['F_SPIN', 'F_SHOW_RETIGGER', 'F_CHEKRESULT'] },
}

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

/** Shows how a win runs through joined symbols with values: one layer of it over the reels, one behind them. */
export class PathReveal extends Node implements Receiver {
  constructor(
    private readonly game: Game,
    private readonly group: Group,
    private readonly art: PathArt,
    private readonly part: 'over' | 'under',
  ) {
    super()
  }

  onState(state: State): void {
    const { reveal, stop } = STATES[this.group]
    if (state === reveal) this.reveal(state)
    else if (stop.includes(state)) this.removeChildren()
  }

  private reveal(state: State): void {
    const { game, art, part } = this
    const { math, controller, sounds, grid } = game
    const { winMap = [] } = math.current?.stages[math.stage] ?? {}
    const values = math.current?.fields.values ?? []
    const waves = pathWaves(
      [...winMap.keys()].filter((cell) => winMap[cell]! >= 0 && values[cell]),
      grid,
    )
    this.removeChildren()
    if (!waves.length) return
    const startOf = (wave: number) => (wave ? art.lead + (wave - 1) * art.step : 0)
    for (const [i, wave] of waves.entries())
      for (const { cell, way } of wave) {
        const look = game.look(winMap[cell]!, Math.floor(cell / grid.rows), this.group, values[cell])
        const opens = look === art.opening.look
        this.shine(cell, opens && part === 'under' ? art.opening.under : art[part][way], startOf(i))
        if (opens && part === 'over') this.openSymbol(cell, values[cell]!, startOf(i))
      }
    if (part === 'under') return
    sounds.play(art.sounds.start)
    for (let i = 0; i < waves.length - 1; i++)
      this.after(art.lead + i * art.sounds.runEvery, () => sounds.play(art.sounds.run))
    const seconds = startOf(Math.max(1, waves.length - 1)) + art.rest
    controller.takes('intro', seconds)
    this.after(seconds, () => controller.done(state, 'intro'))
  }

  private shine(cell: number, { clip, turn = 0 }: Light, at: number): void {
    const { frames, frameTime } = this.game.res.clip(clip)
    const sprite = this.put(cell, 1)
    sprite.rotation = turn
    sprite.run(sequence(delay(at), animate(frames, frameTime), ...(this.part === 'over' ? [remove()] : [])))
    sprite.glow = this.part === 'over'
  }

  private openSymbol(cell: number, value: number, at: number): void {
    const { game, art } = this
    const { begin, loop, value: place, valueAt, sound, soundAt } = art.opening
    const [opens, stays] = [game.res.clip(begin), game.res.clip(loop)]
    const symbol = this.put(cell, 0)
    symbol.run(
      sequence(
        delay(at),
        animate(opens.frames, opens.frameTime),
        call(() => symbol.run(forever(animate(stays.frames, stays.frameTime)))),
      ),
    )
    this.after(at + soundAt, () => game.sounds.play(sound))
    const { x, y } = game.grid.centreOf(cell)
    const amount = this.add(new Amount(game), 2).place(x + place[0] * game.scale, y + place[1] * game.scale)
    const { scaleX } = amount.setCents(value * game.bets.bet * game.bets.current.rate)
    amount.setScale(0).run(sequence(delay(at + valueAt), scaleTo(0.6, scaleX * game.scale).ease(elasticOut(0.3))))
  }

  private put(cell: number, z: number): Sprite {
    const { x, y } = this.game.grid.centreOf(cell)
    return this.add(new Sprite(undefined, this.game), z).place(x, y)
  }
}
