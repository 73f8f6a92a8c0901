import { isFieldSet } from '@bufbuild/protobuf'
import { guards } from './flow'
import type { Game } from './game'
import { OPTION_MODE, type OptionRecall, OptionRecallSchema } from './protocol/game_pb'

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
  /** All cells that keep their symbol from then on. */
  locked?: readonly number[]
  /** What a pick of coins has won; it goes on until then. */
  prize?: { id: number; credit: number }
}

export const modeOf = ({ mode }: PickOffer, item: number): number => (typeof mode === 'function' ? mode(item) : mode)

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
    const mode = modeOf(rule, item)
    this.asked = { mode, item }
    game.controller.tell('onAsked', item)
    if (rule.after) game.controller.after(rule.after, () => game.session.pick(mode, item))
    else game.session.pick(mode, item)
    return true
  }

  /** The game server has answered. An answer that nobody waits for changes nothing. */
  take(reply: OptionRecall): void {
    const { asked, rule, game } = this
    if (!rule || !asked) return
    // An answer need not say to which item it belongs.
    if (isFieldSet(reply, OptionRecallSchema.field.playerOptIndex) && reply.playerOptIndex !== asked.item) return
    const { math } = game
    const isCoin = asked.mode === OPTION_MODE.eGetJp414Option
    // After coins the round goes on as it would have without them, whatever their answers name.
    const next = isCoin ? reply.pay && (math.current?.won[0]?.module ?? math.shown) : reply.winNextmodule
    if (next) math.module = next
    const isMystery = asked.mode === OPTION_MODE.eGetSelectGameOption
    const item = isMystery ? reply.triggerIndex % (rule.spins?.length ?? rule.items) : asked.item
    const cell = rule.cells?.[item]
    const locked = cell === undefined ? undefined : [...math.freeSpins.locked, cell]
    // The last cell decides which strips the free games have.
    const isLast = locked?.length === Object.keys(game.def.picks).length
    if (isLast && !reply.winNextmodule) return game.session.alarm('Error Moduleid!')
    const picked: Picked = {
      mode: asked.mode,
      item,
      values: filled(reply.multiplier, reply.earnTimes, prizesIn(reply)),
      spins: reply.earnTimes[asked.item] ?? rule.spins?.[item],
      locked,
      prize: reply.pay ? { id: reply.winOption, credit: reply.pay } : undefined,
    }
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

  /** The free game is as the pick has made it. */
  apply({ mode, item, values, spins, locked, prize }: Picked): void {
    const { math, def } = this.game
    const { freeSpins } = math
    if (locked) freeSpins.locked = locked
    if (mode === OPTION_MODE.eGetMultiplier) freeSpins.multiplier = values[item] ?? 1
    if (spins && def.retrigger === 'perModule') math.startRound({ played: 0, total: spins })
    else if (spins) freeSpins.total = freeSpins.award = spins
    if (prize) math.addPrize(prize.credit)
  }
}

/** The prizes of all coins; 0 for those not turned yet, whatever stands for them. */
export const prizesIn = ({ jp414Option }: Pick<OptionRecall, 'jp414Option'>): number[] =>
  jp414Option.map((prize) => (prize >= 1 && prize <= 4 ? prize : 0))

/** An answer fills one of its lists, by the kind of pick. */
const filled = (...lists: readonly number[][]): readonly number[] => lists.find((list) => list.length) ?? []
