import type { GameDef } from './definition'
import type { Game } from './game'
import type { BonusTimesCounter, StripsRecall } from './protocol/game_pb'
import { withParts } from './reels/tall'
import type { Group } from './states'
import { type Bet, type Entry, PAYTYPE, type ResultFields, type SpinAward, type Stage, type WinData } from './win_data'

/** The free game that runs or is owed. */
export interface FreeSpins {
  played: number
  total: number
  /** Spins that the last award has added. */
  award: number
  multiplier: number
  /** Credits won so far, the trigger's own pay included. */
  credit: number
  /** Cells that keep the symbol picked for them. */
  locked: readonly number[]
  /** The first one has been spun since the page, or the pick, that opens them. */
  begun: boolean
}

type SpinCount = Pick<FreeSpins, 'played' | 'total'>

const NO_FREE_SPINS: FreeSpins = { played: 0, total: 0, award: 0, multiplier: 1, credit: 0, locked: [], begun: false }

/** Strips, results and what follows from them. */
export class MathData {
  /** The reel strips of every module. */
  readonly strips = new Map<string, readonly (readonly number[])[]>()
  /** The module of the next spin. */
  module = 'BS'
  /** The module that was spun last, or is about to be: its cells, strips and pictures are shown. */
  shown = 'BS'
  /** The reels that turn while the others stand still; without a list all do. */
  turning?: readonly number[]
  /** The stage of the current result that is shown. */
  stage = 0
  freeSpins: FreeSpins = { ...NO_FREE_SPINS }
  /** How often this visit has seen the way from the base game to a free game. */
  passages = 0
  /** The module whose free spins run, and what others have played and won, where each counts its own. */
  private running = ''
  private readonly counts = new Map<string, SpinCount>()
  /** The last of each scene; the total of a free game is booked on that of the base game. */
  private readonly results: Record<Group, WinData | undefined> = { base: undefined, free: undefined }

  constructor(
    private readonly game: Game,
    private readonly def: GameDef,
  ) {}

  /** Takes the strips of all modules; answers whether each has enough of them. */
  setStrips(modules: StripsRecall['allstrips']): boolean {
    const { tall = [], steps } = this.def
    this.strips.clear()
    for (const { moduleId, strips, multiStrips } of modules) {
      const all = steps.stripsFor && multiStrips.length ? multiStrips.flatMap((set) => set.strips) : strips
      if (all.length < this.game.gridOf(moduleId).cols) return false
      this.strips.set(
        moduleId,
        all.map(({ stripArr }, reel) =>
          tall.filter(({ on }) => on?.(moduleId, reel) ?? true).reduce(withParts, stripArr),
        ),
      )
    }
    this.module = this.shown = this.baseModule
    return modules.length > 0
  }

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
    this.shown = result.module
    if (group === 'free') this.unseen = result
  }
  /** A free spin whose reels still turn: what it wins counts once they stand. */
  private unseen?: WinData

  /** The reels stand: the player knows what the free spin has won. */
  reveal(): void {
    const { unseen } = this
    this.unseen = undefined
    if (!unseen) return
    this.freeSpins.credit += unseen.total
    for (const won of unseen.won) this.award(won)
  }

  /** Credits of the stage that is shown, and of those of the result before and after it. */
  get amounts(): { shown: number; before: number; after: number } {
    const { current, stage } = this
    const totals = current?.stages.map(({ total }) => total) ?? []
    // With one stage the whole total is shown, also what no entry tells.
    if (totals.length < 2) return { shown: current?.total ?? 0, before: 0, after: 0 }
    const sum = (part: readonly number[]) => part.reduce((all, total) => all + total, 0)
    return { shown: totals[stage] ?? 0, before: sum(totals.slice(0, stage)), after: sum(totals.slice(stage + 1)) }
  }

  /** Goes on to the next stage of a kind. */
  showStage(kind: WinData['stages'][number]['kind']): void {
    const next = this.current?.stages.findIndex((stage, i) => i > this.stage && stage.kind === kind) ?? -1
    if (next >= 0) this.stage = next
  }

  /** A prize joins the round. It counts with what opens the free game, whose total goes on from there. */
  addPrize(credit: number): void {
    const { group } = this.game.controller
    const result = this.results[group]
    const [first, ...others] = result?.stages ?? []
    if (!result || !first) return
    const prize: Entry = { line: -1, symbol: -1, credit, multiplier: 1, type: PAYTYPE.trigger, cells: [] }
    this.results[group] = {
      ...result,
      total: result.total + credit,
      stages: [{ ...first, entries: [...first.entries, prize], total: first.total + credit }, ...others],
    }
    if (group === 'free') this.freeSpins.credit += credit
  }

  /** The cells that change with the current stage, and their new symbols. Wilds may stay what they are. */
  get changes(): ReadonlyMap<number, number> {
    const { stages = [] } = this.current ?? {}
    const before = stages[this.stage - 1]?.window
    const covered = this.game.covered(this.game.controller.group)
    const stays = (id: number, cell: number) =>
      covered.includes(cell) || (id === before?.[cell] && this.def.symbols[id]?.role === 'wild')
    return new Map(
      stages[this.stage]?.winMap.flatMap((id, cell) => (id >= 0 && !stays(id, cell) ? [[cell, id] as const] : [])),
    )
  }

  /** What the next spin is played for: a free one with the stake that won it. */
  get stake(): Bet {
    const { base } = this.results
    return base && this.game.controller.group === 'free' ? base.bet : this.game.bets.current
  }

  /** Credits of the round in cents: its stake tells what they are worth. */
  cents(credits: number): number {
    return credits * (this.results.base?.bet.rate ?? 1)
  }

  /** The credits of the wins that opened the free game; of one stage alone when it is named. */
  triggerPay(stage?: number): number {
    const { stages = [] } = this.results.base ?? {}
    const entries = stages.flatMap((one, i) => (stage === undefined || stage === i ? one.entries : []))
    return entries.reduce((sum, { type, credit }) => sum + (type === PAYTYPE.trigger ? credit : 0), 0)
  }

  /** Credits of the base result from which the total of the free game goes on. */
  get carried(): number {
    return this.def.carriesWin ? (this.results.base?.total ?? 0) : this.triggerPay()
  }

  /** A spin begins. */
  spin(): void {
    this.shown = this.module
    this.turning = this.def.steps.turningReels?.(this.game)
    if (this.game.controller.group !== 'free') return
    this.freeSpins.begun = true
    if (this.isCounted()) this.freeSpins.played++
  }

  /** The reels of the next spin are shown before it begins. */
  showNext(): void {
    this.shown = this.module
  }

  /** Whether the spins of a module are free spins that were won, and not extra ones. */
  isCounted(module = this.module): boolean {
    return module !== this.def.steps.extra?.(this.game)
  }

  /** Turns what opened the free game into its spins. */
  beginFreeGame(): void {
    this.shown = this.running = this.module
    this.counts.clear()
    this.freeSpins = { ...NO_FREE_SPINS, credit: this.carried }
    this.results.free = undefined
    for (const won of this.results.base?.won ?? []) this.award(won)
  }

  /** Adds free spins that were won, up to the cap; with a sign of -1 it takes them back. */
  private award(won: SpinAward, sign = 1): void {
    const times = this.def.steps.awardOf?.(won, this.game) ?? won.times
    const runs = this.runs(won.module)
    const count = runs ? this.freeSpins : { ...(this.counts.get(won.module) ?? NO_FREE_SPINS) }
    const { total } = count
    count.total = Math.min(total + sign * times, Math.max(this.def.cap, total))
    if (runs) this.freeSpins.award = sign * (count.total - total)
    else this.counts.set(won.module, count)
  }

  /** Whether the spins of a module are counted with those that run. */
  private runs(module: string): boolean {
    return this.def.retrigger === 'adds' ? this.strips.has(module) && this.isCounted(module) : module === this.running
  }

  /** Free spins that wait until the server names their module and the running ones are played. */
  queued(module = this.module): number {
    const count = module === this.running ? undefined : this.counts.get(module)
    return count ? count.total - count.played : 0
  }

  /** The free spins of the next module begin, or go on where they were left. A pick names its number. */
  startRound({ played, total }: SpinCount = this.counts.get(this.module) ?? NO_FREE_SPINS): void {
    const { running, freeSpins } = this
    // A module without reels is played by a pick.
    const picked = this.strips.has(running) ? 0 : 1
    this.counts.set(running, { played: freeSpins.played + picked, total: freeSpins.total })
    this.shown = this.running = this.module
    this.freeSpins = { ...freeSpins, played, total, award: total - played, begun: false }
  }

  /** Takes up the free spins of an interrupted round, whose number may have been picked. */
  resume(counters: readonly BonusTimesCounter[], picked: boolean): void {
    this.shown = this.running = this.module
    for (const { moduleId, playedTimes, totalTimes } of counters)
      this.counts.set(moduleId, { played: playedTimes, total: totalTimes })
    // Before the picks are made nothing is counted: the spins are those that were won.
    const own = counters.filter(({ moduleId, totalTimes }) => totalTimes > 0 && this.runs(moduleId))
    if (!own.length) return
    const total = own.reduce((sum, { totalTimes }) => sum + totalTimes, 0)
    // Every pick begins to count anew; the server goes on.
    const earlier = picked && this.def.retrigger === 'perModule' ? total - this.freeSpins.total : 0
    this.freeSpins.played = own.reduce((sum, { playedTimes }) => sum + playedTimes, 0) - earlier
    this.freeSpins.total = total - earlier
  }

  /** A free spin is shown again: it counts, pays and adds once more. */
  replay(spin: WinData): void {
    this.known = spin
    if (this.isCounted(spin.module)) this.freeSpins.played--
    this.freeSpins.credit -= spin.total
    for (const won of spin.won) this.award(won, -1)
  }

  /** The result of the next spin, where it is shown again. */
  takeKnown(): WinData | undefined {
    const { known } = this
    this.known = undefined
    return known
  }
  private known?: WinData

  /** Books the free game on the base result, which is then shown as one win. */
  endFreeGame(): void {
    const { base } = this.results
    if (base) {
      const more = this.freeSpins.credit - this.carried
      let booked = false
      const book = <T extends { type: number; credit: number }>(entry: T): T => {
        if (booked || entry.type !== PAYTYPE.trigger) return entry
        booked = true
        return { ...entry, credit: entry.credit + more }
      }
      const [first, ...others] = base.stages
      const stages = first ? [{ ...first, entries: first.entries.map(book), total: first.total + more }, ...others] : []
      this.results.base = {
        ...base,
        trigger: false,
        won: [],
        total: base.total + more,
        // Common reels still show the last free spin.
        stages: this.game.oneScene ? stages.map(outOfSight) : stages,
      }
    }
    this.freeSpins = { ...NO_FREE_SPINS }
    this.module = this.shown = this.baseModule
    this.stage = 0
  }

  /** Sets the results of a round that is resumed. */
  restore(group: Group, result: WinData): void {
    this.results[group] = result
    this.freeSpins.begun = group === 'free'
    this.stage = 0
  }

  /**
   * The strips that the reels of a module turn, one each; a result may name others than the first. A module without
   * strips of its own turns those of the base game.
   */
  stripsOf(module: string, result: ResultFields = {}): readonly (readonly number[])[] {
    const strips = this.strips.get(module) ?? this.strips.get(this.baseModule) ?? []
    const own = this.def.steps.stripsFor
    if (!own) return strips
    const { cols } = this.game.gridOf(module)
    return strips.slice(0, cols).map((strip, reel) => own(strips, reel, result, this.game) ?? strip)
  }

  /** Whether the reels can stop where a result says. */
  fits({ module, stops, fields }: WinData): boolean {
    const strips = this.stripsOf(module, fields)
    return stops.every((stop, reel) => stop >= 0 && stop < (strips[reel]?.length ?? Infinity))
  }

  /** The symbols in the cells when the reels of a module rest at these stops. */
  windowAt(module: string, stops: readonly number[], result?: ResultFields): number[] {
    const { rows } = this.game.gridOf(module)
    return this.stripsOf(module, result).flatMap((strip, reel) => {
      const stop = stops[reel] ?? 0
      return Array.from({ length: rows }, (_, row) => strip[mod(stop - 1 + row, strip.length)] ?? 0)
    })
  }
}

/** Wins that count, but of symbols that are no longer seen. */
const outOfSight = (stage: Stage): Stage => ({
  ...stage,
  winMap: [],
  entries: stage.entries.map((entry) => ({ ...entry, cells: [] })),
})

const mod = (value: number, length: number): number => (length ? ((value % length) + length) % length : 0)
