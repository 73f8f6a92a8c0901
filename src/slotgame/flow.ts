import type { Game } from './game'
import type { State } from './states'
import type { Entry } from './win_data'

/** What the game server calls the pick of coins that golden wilds may open. */
export const COIN_PICK = 'JP'

/** A question to the game on which the way of a round depends. */
export type Guard = (game: Game) => boolean

/** Where a state leads. The first row counts whose guard says yes. */
export interface FlowRow {
  from: State
  when?: Guard
  to: State
  /** Done on the way. */
  exit?: (game: Game) => void
}

/**
 * Who ends a state. A component that will report says so when the state is announced; what nobody takes is no end.
 * 'page' is whatever a game shows there, 'time' the state's `hold`.
 */
export type End = 'press' | 'result' | 'reels' | 'intro' | 'count' | 'lines' | 'page' | 'awards' | 'change' | 'time'

export interface EndRule {
  /** All of these must be reported, or one of them with `any`. A hold has its time besides, unless 'time' is among them. */
  by: readonly End[]
  any?: boolean
  /** Seconds that the state goes on after that. */
  after?: number
}

/** What a press of the spin key does in a state. */
export type Press =
  /** Starts a round. */
  | 'spin'
  /** Stops all reels at once. */
  | 'stop'
  /** Ends the state. */
  | 'next'
  /** Takes the win and starts the next round. */
  | 'again'
  /** Closes the award that is shown. */
  | 'close'
  /** Goes to the page on the screen. */
  | 'page'
  | 'none'

/** Where a press comes from: the SPIN button, or a key. */
export type Presser = 'button' | 'key'

/** A press may depend on the result, on how many seconds the state has lasted, and on where it comes from. */
export type PressRule = Press | ((game: Game, seconds: number, by: Presser) => Press)

/** The count of a large win can't be cut short for so many seconds: with the SPIN button, or by these. */
export const cutsCount =
  (
    locked: number,
    by: readonly Presser[] = ['button'],
    isLarge: Guard = (game) => game.tier() !== undefined,
  ): PressRule =>
  (game, seconds, presser) =>
    seconds < locked && by.includes(presser) && isLarge(game) ? 'none' : 'next'

/** Nobody stops the reels while this is so. */
export const noStopWhile = (guard: Guard): Partial<Record<State, PressRule>> => {
  const rule: PressRule = (game) => (guard(game) ? 'none' : 'stop')
  return { SPINSTOPING: rule, F_SPINSTOPING: rule }
}

/** The wins that are shown now. */
const entriesOf = ({ math }: Game): readonly Entry[] => math.current?.stages[math.stage]?.entries ?? []

export const guards = {
  /** The result opens the free game, or adds to it. */
  trigger: ({ math }) => math.current?.trigger === true,
  /** Free spins are due, or an extra one that isn't counted. */
  spinsLeft: ({ math }) => math.freeSpins.played < math.freeSpins.total || !math.isCounted(),
  /** Another module has free spins of its own, and it is its turn. */
  roundQueued: ({ math }) => math.queued() > 0,
  /** Spins were won for the module that is played; others wait for a round of their own. */
  ownModuleWon: ({ math }) => math.current?.won.some(({ module }) => module === math.current?.module) === true,
  /** Free spins were won and not played yet. */
  freeGamesDue: ({ math }) => (math.current?.won.length ?? 0) > 0,
  /** Free spins were won without any symbol for them. */
  luckyYou: ({ math }) => Number(math.current?.fields.randomBonusTimes) > 0,
  /** The next spin is played on other reels. */
  reelChange: ({ math }) => math.module !== math.current?.module,
  hasWin: ({ math }) => (math.current?.total ?? 0) > 0,
  /** There are wins besides a lone scatter. */
  lineWin: (game) => {
    const [first, ...others] = entriesOf(game)
    return first !== undefined && (first.line >= 0 || others.length > 0)
  },
  /** A win goes over all reels. */
  fiveReels: (game) => {
    const { grid } = game
    return entriesOf(game).some(({ cells }) => new Set(cells.map((cell) => grid.reelOf(cell))).size === grid.cols)
  },
  /** The win is large enough for a show. */
  tier: (game) => game.tier() !== undefined,
  /** The result changes symbols after its first wins. */
  changeWins: ({ math }) => math.current?.stages.some((stage) => stage.kind === 'change') === true,
  moreStages: ({ math }) => math.stage + 1 < (math.current?.stages.length ?? 0),
  /** The stage that is shown has wins. */
  stageWins: (game) => entriesOf(game).length > 0,
  goldenWild: ({ math }) => (math.current?.fields.goldenWildFlag as boolean[] | undefined)?.includes(true) === true,
  /** The result opens a pick of coins. */
  jackpotNext: ({ math }) => math.current?.next === COIN_PICK,
  /** The free game of the base result has been played. */
  freeGamePlayed: ({ math }) => math.result('base')?.trigger === false && math.triggerPay() > 0,
  portrait: ({ orientation }) => orientation === 'portrait',
} satisfies Record<string, Guard>

export const cameFrom =
  (...states: readonly State[]): Guard =>
  ({ controller }) =>
    states.includes(controller.previous)

/** The free game has no room for more free spins. */
export const isFull: Guard = ({ math, def }) => math.freeSpins.total >= def.cap
/** The free game has won something. */
export const hasFreeWin: Guard = ({ math }) => math.freeSpins.credit > 0

export const lineWinOrTier: Guard = (game) => guards.lineWin(game) || guards.tier(game)

/** The way of a round through the reference game: base game, two picks, free spins with retriggers, total. */
export const REFERENCE_FLOW: readonly FlowRow[] = [
  { from: 'IDLE', to: 'SPIN' },
  { from: 'SPIN', to: 'SPINSTOPING' },
  { from: 'SPINSTOPING', when: guards.trigger, to: 'F_TRIGGER' },
  { from: 'SPINSTOPING', to: 'PRE_SHOWWIN' },
  { from: 'PRE_SHOWWIN', to: 'SHOWWIN' },
  { from: 'SHOWWIN', to: 'WAIT' },
  { from: 'WAIT', to: 'ENDGAME' },
  { from: 'ENDGAME', to: 'SHOWJP' },
  { from: 'SHOWJP', to: 'IDLE' },
  { from: 'F_TRIGGER', to: 'F_SHOWSCATTERWIN' },
  { from: 'F_SHOWSCATTERWIN', to: 'F_TRANSLATE' },
  { from: 'F_TRANSLATE', to: 'F_PRE_WAIT_START' },
  { from: 'F_PRE_WAIT_START', to: 'F_WAIT_START' },
  { from: 'F_WAIT_START', to: 'F_SPIN' },
  { from: 'F_SPIN', to: 'F_SPINSTOPING' },
  { from: 'F_SPINSTOPING', when: guards.trigger, to: 'F_RETRIGGER' },
  { from: 'F_SPINSTOPING', to: 'F_SHOWWIN' },
  { from: 'F_RETRIGGER', to: 'F_SHOW_RETIGGER' },
  { from: 'F_SHOW_RETIGGER', to: 'F_SHOWWIN' },
  { from: 'F_PRE_SHOWWIN', to: 'F_SHOWWIN' },
  { from: 'F_SHOWWIN', to: 'F_WAIT' },
  { from: 'F_WAIT', when: guards.spinsLeft, to: 'F_SPIN' },
  { from: 'F_WAIT', to: 'F_CHEKRESULT' },
  { from: 'F_CHEKRESULT', to: 'PRE_SHOWWIN', exit: (game) => game.controller.leaveFreeGame() },
]

/** The free game is entered by a press or a page in place of a first pick; without free spins left it leads to the total. */
export const toWaitStart: readonly FlowRow[] = [
  { from: 'F_TRANSLATE', to: 'F_WAIT_START' },
  { from: 'F_WAIT_START', when: (game) => !guards.spinsLeft(game), to: 'F_CHEKRESULT' },
]

/** Wins of the free game have an intro of their own. */
export const freePreShow: readonly FlowRow[] = [
  { from: 'F_SPINSTOPING', when: guards.trigger, to: 'F_RETRIGGER' },
  { from: 'F_SPINSTOPING', to: 'F_PRE_SHOWWIN' },
]
/** They have it after a retrigger too. */
export const preShowAfterRetrigger: readonly FlowRow[] = [{ from: 'F_SHOW_RETIGGER', to: 'F_PRE_SHOWWIN' }]

/** The show for large wins comes after the wins have been announced; `introIn` names its states. */
export const introState: readonly FlowRow[] = [
  { from: 'PRE_SHOWWIN', to: 'SHOW_NEWBIGWIN' },
  { from: 'SHOW_NEWBIGWIN', to: 'SHOWWIN' },
]
/** So it does in the free game. */
export const freeIntroState: readonly FlowRow[] = [
  { from: 'F_PRE_SHOWWIN', to: 'F_SHOW_NEWBIGWIN' },
  { from: 'F_SHOW_NEWBIGWIN', to: 'F_SHOWWIN' },
]

/** Golden wilds fill a bag. After the wins it calms down, or opens on a pick of coins whose prize joins the round. */
export const coinPick: readonly FlowRow[] = [
  { from: 'SPINSTOPING', to: 'PREJP414' },
  { from: 'PREJP414', when: guards.trigger, to: 'F_TRIGGER' },
  { from: 'PREJP414', to: 'PRE_SHOWWIN' },
  { from: 'SHOWWIN', when: (game) => guards.goldenWild(game) && !guards.freeGamePlayed(game), to: 'ENTERJP414' },
  { from: 'F_SHOWSCATTERWIN', when: guards.goldenWild, to: 'ENTERJP414' },
  { from: 'ENTERJP414', when: guards.trigger, to: 'F_TRANSLATE' },
  { from: 'ENTERJP414', when: guards.jackpotNext, to: 'JP414_CHEKRESULT' },
  { from: 'ENTERJP414', to: 'WAIT' },
  { from: 'JP414_CHEKRESULT', to: 'WAIT' },
]
/** Those of free spins do so too. */
export const freeCoinPick: readonly FlowRow[] = [
  { from: 'F_SHOWWIN', when: guards.goldenWild, to: 'F_ENTERJP414' },
  { from: 'F_ENTERJP414', to: 'F_WAIT' },
]

/** The free spins of each module begin with a page, or a pick, of their own. */
export const nextRound = (start: State = 'F_WAIT_START'): readonly FlowRow[] => [
  { from: 'F_WAIT', when: guards.spinsLeft, to: 'F_SPIN' },
  { from: 'F_WAIT', when: guards.roundQueued, to: start, exit: ({ math }) => math.startRound() },
]

/** Symbols change after the wins of a free spin, and pay again. */
export const changeWins: readonly FlowRow[] = [
  {
    from: 'F_SHOWWIN',
    when: guards.changeWins,
    to: 'F_CHANGESYB_PRESHOWWIN',
    exit: ({ math }) => math.showStage('change'),
  },
  { from: 'F_CHANGESYB_PRESHOWWIN', to: 'F_CHANGESYB_SHOWWIN' },
  { from: 'F_CHANGESYB_SHOWWIN', to: 'F_WAIT' },
]

/** States without a row last for as long as something is shown there. */
export const REFERENCE_ENDS: Partial<Record<State, EndRule>> = {
  IDLE: { by: ['press'] },
  SPIN: { by: ['result'] },
  SPINSTOPING: { by: ['reels'] },
  SHOWWIN: { by: ['count'] },
  WAIT: { by: ['press'] },
  SHOWJP: { by: ['awards'] },
  F_SHOWSCATTERWIN: { by: ['count'] },
  F_SPIN: { by: ['result'] },
  F_SPINSTOPING: { by: ['reels'] },
  F_SHOWWIN: { by: ['count', 'lines'] },
  F_CHANGESYB_PRESHOWWIN: { by: ['change'] },
  F_CHANGESYB_SHOWWIN: { by: ['count', 'lines'] },
  // The words of the total go before the title of a large win comes.
  F_CHEKRESULT: { by: ['page'], after: 0.2 },
}

/** Seconds that a state lasts at least. */
export const REFERENCE_HOLD: Partial<Record<State, number>> = {
  F_TRIGGER: 4,
  F_RETRIGGER: 4,
  F_SHOW_RETIGGER: 4,
  F_WAIT: 0.7,
  F_CHEKRESULT: 5,
}

export const REFERENCE_PRESS: Partial<Record<State, PressRule>> = {
  IDLE: 'spin',
  SPINSTOPING: 'stop',
  F_SPINSTOPING: 'stop',
  SHOWWIN: cutsCount(1),
  WAIT: 'again',
  F_SHOWSCATTERWIN: 'next',
  F_SHOWWIN: cutsCount(1),
  F_CHANGESYB_SHOWWIN: 'next',
  F_SHOW_RETIGGER: 'next',
  F_WAIT: 'next',
  SHOWJP: 'close',
  F_PRE_WAIT_START: 'page',
  F_WAIT_START: 'page',
}
