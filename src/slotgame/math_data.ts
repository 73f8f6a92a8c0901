import type { GameDef } from './definition'
import type { Game } from './game'
import type { Group } from './states'
import type { Bet, WinData } from './win_data'

/** What the reels do to announce a feature: the landing sound of each reel (-1: the plain one), and slow stops. */
export interface Cues {
  sounds: number[]
  slow: boolean[]
}

/** The free game that runs or is owed. */
export interface FreeSpins {
  played: number
  total: number
  /** Spins of one award. */
  award: number
  multiplier: number
  /** Credits won so far, the trigger's own pay included. */
  credit: number
}

const NO_FREE_SPINS: FreeSpins = { played: 0, total: 0, award: 0, multiplier: 1, credit: 0 }

/** Strips, results and what follows from them. */
export class MathData {
  /** The reel strips of every module. */
  readonly strips = new Map<string, readonly (readonly number[])[]>()
  /** The module of the next spin. */
  module = 'BS'
  /** The stage of the current result that is shown. */
  stage = 0
  freeSpins: FreeSpins = { ...NO_FREE_SPINS }
  /** The free game's own total, booked on the base result when it ends. */
  private readonly results: Record<Group, WinData | undefined> = { base: undefined, free: undefined }

  constructor(
    private readonly game: Game,
    private readonly def: GameDef,
  ) {}

  /** The module of the base game: the first that the server names. */
  get baseModule(): string {
    return this.strips.keys().next().value ?? 'BS'
  }

  /** The result of the scene that is shown. */
  get current(): WinData | undefined {
    return this.results[this.game.controller.group]
  }
  result(group: Group): WinData | undefined {
    return this.results[group]
  }

  /** A new result has come. */
  take(result: WinData): void {
    const group = this.game.controller.group
    this.results[group] = result
    this.stage = 0
    this.module = result.next
    if (group === 'free') this.freeSpins.credit += result.total
  }

  /** Goes on to the next stage of a kind. */
  showStage(kind: WinData['stages'][number]['kind']): void {
    const next = this.current?.stages.findIndex((stage, i) => i > this.stage && stage.kind === kind) ?? -1
    if (next >= 0) this.stage = next
  }

  /** The credits of the wins that opened the free game. */
  triggerPay(result = this.results.base): number {
    return triggerPay(result)
  }

  beginFreeGame(): void {
    this.freeSpins = { ...NO_FREE_SPINS, credit: this.triggerPay() }
    this.results.free = undefined
  }

  /** Books the free game on the base result, which is then shown as one win. */
  endFreeGame(): void {
    const { base } = this.results
    if (base) {
      const more = this.freeSpins.credit - this.triggerPay(base)
      let booked = false
      const book = <T extends { type: number; credit: number }>(entry: T): T => {
        if (booked || entry.type !== 2) return entry
        booked = true
        return { ...entry, credit: entry.credit + more }
      }
      const [first, ...others] = base.stages
      this.results.base = {
        ...base,
        trigger: false,
        total: base.total + more,
        stages: first ? [{ ...first, entries: first.entries.map(book), total: first.total + more }, ...others] : [],
      }
    }
    this.freeSpins = { ...NO_FREE_SPINS }
    this.module = this.baseModule
    this.stage = 0
  }

  /** Sets the results of a round that is resumed. */
  restore(group: Group, result: WinData): void {
    this.results[group] = result
    this.stage = 0
  }

  stripsOf(module: string, result?: WinData): readonly (readonly number[])[] {
    const strips = this.strips.get(module) ?? this.strips.get(this.baseModule) ?? []
    const own = this.def.steps.stripsFor
    return own ? strips.map((strip, reel) => own(module, reel, result, this.game) ?? strip) : strips
  }

  /** The symbols in the cells when the reels of a module rest at these stops. */
  windowAt(module: string, stops: readonly number[], result?: WinData): number[] {
    const { rows } = this.game.grid
    return this.stripsOf(module, result).flatMap((strip, reel) => {
      const stop = stops[reel] ?? 0
      return Array.from({ length: rows }, (_, row) => strip[mod(stop - 1 + row, strip.length)] ?? 0)
    })
  }

  /** How the reels announce what a result may become. Once the cap is reached there is nothing to announce. */
  cuesOf(result: WinData): Cues {
    const { cols, rows } = this.game.grid
    const cues: Cues = { sounds: Array(cols).fill(-1), slow: Array(cols).fill(false) }
    const window = result.stages[0]?.window ?? []
    if (this.freeSpins.total >= this.def.cap) return cues
    for (const { role, need, inSequence, reels } of this.def.nearWin) {
      const counts = (reel: number) => !reels || reels.includes(reel)
      let seen = 0
      for (let reel = 0; reel < cols; reel++) {
        const cells = window.slice(reel * rows, (reel + 1) * rows)
        const here = counts(reel) ? cells.filter((id) => this.def.symbols[id]?.role === role).length : 0
        const gap = inSequence && seen < reel
        if (!gap && reel > 0 && seen >= need - 1 && counts(reel) && (!inSequence || seen === need - 1))
          cues.slow[reel] = true
        if (inSequence) {
          if (here && seen === reel) cues.sounds[reel] = seen++
          continue
        }
        seen += here
        const still = Array.from({ length: cols }, (_, i) => i).filter((i) => i > reel && counts(i)).length
        if (here && seen + still >= need) cues.sounds[reel] = seen
      }
    }
    return cues
  }
}

export function triggerPay(result: WinData | undefined): number {
  let sum = 0
  for (const entry of result?.stages[0]?.entries ?? []) if (entry.type === 2) sum += entry.credit
  return sum
}

/** Credits to cents at the rate that a result was staked with. */
export const cents = (credits: number, bet: Bet): number => credits * bet.rate

const mod = (value: number, length: number): number => (length ? ((value % length) + length) % length : 0)
