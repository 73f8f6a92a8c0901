import { isFieldSet } from '@bufbuild/protobuf'
import { ErrorCode } from '../lib/error_code'
import { guards } from './flow'
import type { Game } from './game'
import { OPTION_MODE, type OptionRecall, type OptionResult, OptionResultSchema } from './protocol/game_pb'

/** One of several items is to be picked; the game server tells what it brings. */
export interface PickOffer {
  /** What the game server is asked for, as the protocol numbers it; single items may ask for something else. */
  mode: number | ((item: number) => number)
  items: number
  /** Seconds between the player's touch and the question to the game server. */
  after?: number
  /** Free spins by item, where the answer doesn't name them. */
  spins?: readonly number[]
  /** The cells of the window that are to be picked, by item; each keeps its symbol from then on. */
  cells?: readonly number[]
}

/** What came of a pick. */
export interface Picked {
  mode: number
  /** The item that counts: the player's, or the one that a mystery stands for. */
  item: number
  /** What was behind the items; for coins, the prizes of those turned so far. */
  values: readonly number[]
  /** The free spins that come with it. */
  spins?: number
  /** What a pick of coins has won; it goes on until then. */
  prize?: { id: number; credit: number }
}

/** A lock pattern lists the window row by row, with five cells each. */
const ROW = 5
const FREE = 255
export const isLocked = (symbol: number): boolean => symbol !== FREE

/** Takes the player's picks to the game server, and its answers to everyone. */
export class Picks {
  /** The pick that the state offers. */
  private rule?: PickOffer
  private asked?: { mode: number; item: number }
  /** The prizes of the coins turned so far; 0 for the others. */
  turned: readonly number[] = []

  constructor(private readonly game: Game) {}

  /** A state begins: the pick before it is over. */
  offer(rule: PickOffer | undefined): void {
    this.rule = rule?.mode === OPTION_MODE.eGetJp414Option && !guards.jackpotNext(this.game) ? undefined : rule
    this.asked = undefined
  }

  /** The player picks an item. Answers whether that counts: not while an answer is awaited, and not twice. */
  pick(item: number): boolean {
    const { rule, asked, turned, game } = this
    if (!rule || asked !== undefined || game.controller.held) return false
    const cell = rule.cells?.[item]
    if ((turned[item] ?? 0) > 0 || (cell !== undefined && game.math.freeSpins.locked.includes(cell))) return false
    const mode = this.modeOf(rule, item)
    this.asked = { mode, item }
    game.controller.tell('onAsked', item)
    if (rule.after) game.controller.after(rule.after, () => game.session.pick(mode, item))
    else game.session.pick(mode, item)
    return true
  }

  /** The game server has answered. An answer that nobody waits for changes nothing. */
  take(reply: OptionRecall): void {
    const { asked, rule, game } = this
    if (!rule || asked?.item !== reply.playerOptIndex) return
    if (reply.winNextmodule) game.math.module = reply.winNextmodule
    const item = reply.triggerIndex ? reply.triggerIndex % (rule.spins?.length ?? rule.items) : reply.playerOptIndex
    const picked: Picked = {
      mode: asked.mode,
      item,
      values: filled(reply.multiplier, reply.earnTimes, reply.jp414Option),
      spins: reply.earnTimes[reply.playerOptIndex] ?? rule.spins?.[item],
      prize: reply.pay ? { id: reply.winOption, credit: reply.pay } : undefined,
    }
    const { freeSpins } = game.math
    const cell = rule.cells?.[item]
    if (cell !== undefined) freeSpins.locked = [...freeSpins.locked, cell]
    // The last cell decides which strips the free games have.
    const isLast = freeSpins.locked.length === Object.keys(game.def.picks).length
    if (cell !== undefined && isLast && !reply.winNextmodule) return game.session.alarm(ErrorCode.GetOptionsResultError)
    this.apply(picked)
    this.show(picked)
  }

  /**
   * Does again what came of a pick before an interruption; nothing where the record doesn't tell of it. One entry may tell
   * of several picks, each by the fields of its kind.
   */
  recall(rule: PickOffer, result: OptionResult): Picked | undefined {
    const { multiplierChoice, timesChoice } = OptionResultSchema.field
    const { math, grid } = this.game
    const ofMultiplier = rule.mode === OPTION_MODE.eGetMultiplier
    const ofCells = rule.cells !== undefined && result.lockPattern.some(isLocked)
    if (!ofCells && !isFieldSet(result, ofMultiplier ? multiplierChoice : timesChoice)) return undefined
    if (ofCells)
      math.freeSpins.locked = result.lockPattern.flatMap((symbol, i) => {
        const [reel, row] = [i % ROW, Math.floor(i / ROW)]
        return isLocked(symbol) && reel < grid.cols && row < grid.rows ? [reel * grid.rows + row] : []
      })
    const item = ofMultiplier ? result.multiplierChoice : result.timesChoice
    const values = ofMultiplier ? result.multiplierOptions : result.timesOptions
    // Free spins come with a multiplier only where the pick says so.
    const spins = ofMultiplier && !rule.spins ? undefined : (result.timesOptions[item] ?? rule.spins?.[item])
    const picked = { mode: this.modeOf(rule, item), item, values, spins }
    this.apply(picked)
    return picked
  }

  /** The same where nothing but the module tells which item it was: each has its own. */
  recallModule(rule: PickOffer, module: string): Picked | undefined {
    const item = [...this.game.math.strips.keys()].indexOf(module) - 1
    const spins = rule.spins?.[item]
    if (spins === undefined) return undefined
    const picked = { mode: this.modeOf(rule, item), item, values: [], spins }
    this.apply(picked)
    return picked
  }

  /** Coins that were turned have won a prize which nobody has seen: they are shown again with it. */
  recallPrize({ jp414Option, winOption, pay }: OptionResult): void {
    const prize = { id: winOption, credit: pay }
    const picked = { mode: OPTION_MODE.eGetJp414Option, item: 0, values: jp414Option, prize }
    this.apply(picked)
    this.show(picked)
  }

  /** Everyone sees what came of the pick. */
  show(picked: Picked): void {
    const goesOn = picked.mode === OPTION_MODE.eGetJp414Option && !picked.prize
    this.turned = goesOn ? picked.values : []
    this.asked = undefined
    if (!goesOn) this.rule = undefined
    this.game.controller.tell('onPicked', picked)
  }

  private apply(picked: Picked): void {
    const { math, def } = this.game
    const { mode, item, values, spins, prize } = picked
    const { freeSpins } = math
    if (mode === OPTION_MODE.eGetMultiplier) freeSpins.multiplier = values[item] ?? 1
    if (spins && def.retrigger === 'perModule') math.startRound({ played: 0, total: spins })
    else if (spins) freeSpins.total = freeSpins.award = spins
    if (prize) math.addPrize(prize.credit)
  }

  private modeOf({ mode }: PickOffer, item: number): number {
    return typeof mode === 'function' ? mode(item) : mode
  }
}

/** An answer fills one of its lists, by the kind of pick. */
const filled = (...lists: readonly number[][]): readonly number[] => lists.find((list) => list.length) ?? []
