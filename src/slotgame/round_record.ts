import { isFieldSet } from '@bufbuild/protobuf'
import { COIN_PICK } from './flow'
import type { Game } from './game'
import type { Grid } from './grid'
import { modeOf, type Picked, type PickOffer, prizesIn } from './picks'
import {
  OPTION_MODE,
  type OptionResult,
  OptionResultSchema,
  type RecoverData,
  type SlotResult,
} from './protocol/game_pb'
import { exact } from './results'
import type { State } from './states'

type Offer = [State, PickOffer]
type Made = [State, Picked]

/** What an interrupted round had come to. */
export interface Interrupted {
  /** Credits that the player knows of. */
  won: number
  /** Free spins were played. */
  hasSpun: boolean
  /** The last one of the current module. One that was picked, or whose turn has come, may not have been spun yet. */
  last?: SlotResult
  /** What the picks of the free game had brought, by the states that offered them. */
  picks: readonly Made[]
  /** Coins that were turned and have won nothing yet. */
  turned: readonly number[]
  /** The prize that coins have won. Nothing has happened since, so that the player may not have seen it. */
  prize?: Picked
}

/** How the game server marks a pick of coins that goes on. */
const UNDECIDED = 1

/** A lock pattern lists the window row by row, with five cells each. */
const ROW = 5
const FREE = 255

/** Reads the game server's record of an interrupted round. The game stays as it is. */
export function readRecord(record: RecoverData, game: Game): Interrupted {
  const { bonusResultGroup: steps, curModule, nextModule } = record
  const spins = steps.flatMap(({ slotResult }) => slotResult ?? [])
  // Free spins that are counted together go on from the last one, whatever module is named.
  const together = game.def.retrigger === 'adds'
  const last = spins.findLast(({ moduleId }) => together || moduleId === curModule)
  const options = steps.flatMap(({ optionResult }) => optionResult ?? [])
  const coins = options.findLast(({ jp414Progress }) => jp414Progress === UNDECIDED)
  const end = steps.at(-1)?.optionResult
  const told = options.filter(({ jp414Option }) => !jp414Option.length)
  // A pick that has a module of its own is told by that alone.
  const isTold = told.length > 0 || curModule === game.math.baseModule
  const module = last?.moduleId ?? nextModule
  return {
    won: (exact(record.winCreditLong) || record.winCredit) - (end?.pay ?? 0),
    hasSpun: spins.length > 0,
    last,
    picks: isTold ? told.flatMap((option) => picksIn(option, module, game)) : picksFor(module, game),
    turned: nextModule === COIN_PICK && coins ? prizesIn(coins) : [],
    prize: end?.pay ? prizeIn(end) : undefined,
  }
}

const prizeIn = (coins: OptionResult): Picked => ({
  mode: OPTION_MODE.eGetJp414Option,
  item: 0,
  values: prizesIn(coins),
  prize: { id: coins.winOption, credit: coins.pay },
})

/** The picks of the free game, in their order. */
const offersOf = ({ def }: Game): Offer[] =>
  (Object.entries(def.picks) as Offer[]).filter(([, { mode }]) => mode !== OPTION_MODE.eGetJp414Option)

/** One entry may tell of several picks, each by the fields of its kind. */
function picksIn(option: OptionResult, module: string, game: Game): Made[] {
  const offers = offersOf(game)
  const locked = lockedIn(option, game.gridOf(module))
  // Cells are told together, however many were picked, and not in which order.
  const lastCell = offers
    .filter(([, { cells }]) => cells)
    .slice(0, locked.length)
    .at(-1)
  if (lastCell) return [[lastCell[0], { mode: OPTION_MODE.eGetLockPattern, item: 0, values: [], locked }]]
  return offers.flatMap(([state, offer]): Made[] => {
    const picked = offer.mode === OPTION_MODE.eGetMultiplier ? multiplierIn(option, offer) : timesIn(option, offer)
    return picked ? [[state, picked]] : []
  })
}

const lockedIn = ({ lockPattern }: OptionResult, { cols, rows }: Grid): number[] =>
  lockPattern.flatMap((symbol, i) => {
    const [reel, row] = [i % ROW, Math.floor(i / ROW)]
    return symbol !== FREE && reel < cols && row < rows ? [reel * rows + row] : []
  })

function multiplierIn(option: OptionResult, offer: PickOffer): Picked | undefined {
  const { multiplierChoice: item, multiplierOptions: values, timesOptions } = option
  if (!isFieldSet(option, OptionResultSchema.field.multiplierChoice)) return undefined
  // Free spins come with a multiplier only where the pick says so.
  return { mode: modeOf(offer, item), item, values, spins: offer.spins && (timesOptions[item] ?? offer.spins[item]) }
}

function timesIn(option: OptionResult, offer: PickOffer): Picked | undefined {
  const { timesChoice: item, timesOptions: values } = option
  if (!isFieldSet(option, OptionResultSchema.field.timesChoice)) return undefined
  return { mode: modeOf(offer, item), item, values, spins: values[item] ?? offer.spins?.[item] }
}

/** The picks that can have opened a module: each item has one of its own. */
function picksFor(module: string, game: Game): Made[] {
  const item = [...game.math.strips.keys()].indexOf(module) - 1
  return offersOf(game).flatMap(([state, offer]): Made[] => {
    const spins = offer.spins?.[item]
    return spins === undefined ? [] : [[state, { mode: modeOf(offer, item), item, values: [], spins }]]
  })
}
