import { Node } from '../../src/engine'
import { game as velvet } from '../../src/QVR-APP-00022'
import { rules } from '../../src/QVR-APP-00022/rules'
import type { GameDef, Receiver } from '../../src/slotgame/definition'
import {
  cameFrom,
  changeWins,
  coinPick,
  freeCoinPick,
  freePreShow,
  guards,
  nextRound,
  preShowAfterRetrigger,
  REFERENCE_FLOW,
  toWaitStart,
} from '../../src/slotgame/flow'
import type { Game } from '../../src/slotgame/game'
import type { GameRules, PickRule } from '../../src/slotgame/math/game_rules'
import type { Picked } from '../../src/slotgame/picks'
import { OPTION_MODE } from '../../src/slotgame/protocol/game_pb'
import type { State } from '../../src/slotgame/states'

/** Stands for the pages of picks: it takes the next item that may be had, a little later. */
export class Chooser extends Node implements Receiver {
  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    const { controller, def } = this.game
    if (!def.picks[state]) return
    const isOpen = !state.endsWith('ENTERJP414') || guards.jackpotNext(this.game)
    controller.takes('page', isOpen ? Infinity : 1)
    this.after(0.1, () => (isOpen ? this.choose() : controller.done(state, 'page')))
  }

  onPicked({ mode, prize }: Picked): void {
    const { controller } = this.game
    if (mode === OPTION_MODE.eGetJp414Option && !prize) this.choose()
    else controller.done(controller.state, 'page')
  }

  private choose(): void {
    const { picks, def, controller } = this.game
    const { items = 0 } = def.picks[controller.state] ?? {}
    for (let item = 0; item < items; item++) if (picks.pick(item)) return
  }
}

const { BS, FS } = rules.strips
const bonus = rules.scatters[0]!

export const coins: PickRule = {
  mode: 'prize',
  module: 'JP',
  count: 12,
  values: [4, 3, 2, 1].map((value) => ({ value, weight: 5 - value })),
}
const goldenWilds: GameRules['amend'] = ({ awards, fields }, random) => {
  if (random() < 0.7) return
  fields.goldenWildFlag = Array(20).fill(true)
  if (random() < 0.5) awards.push({ module: 'JP', times: 1, first: true })
}
export const coinPicks: GameDef['picks'] = {
  ENTERJP414: { mode: OPTION_MODE.eGetJp414Option, items: 12 },
  F_ENTERJP414: { mode: OPTION_MODE.eGetJp414Option, items: 12 },
}

const nextWindow = ({ math }: Game) => math.showStage('cascade')

/** How its server plays, and what a spin must bring to open a free game. */
type Kind = readonly [def: GameDef, rules: GameRules, free: string]

const kind = (id: string, def: Partial<GameDef>, own: Partial<GameRules>, free = 'feature'): Kind => [
  {
    ...velvet,
    id,
    pages: [],
    layers: { ...velvet.layers, both: [{ make: (game) => new Chooser(game), depth: 0 }] },
    ...def,
  },
  { ...rules, id, moduleOf: undefined, ...own },
  free,
]

/** Games that don't exist, one for each way through a round that the games there are don't take. */
export const kinds: readonly Kind[] = [
  kind(
    'a pick for every round',
    {
      retrigger: 'perModule',
      flow: [...nextRound(), ...velvet.flow],
      picks: { F_WAIT_START: { mode: OPTION_MODE.eGetMultiplier, items: 2, spins: [4, 2] } },
    },
    {
      strips: { BS: BS!, FS1: FS!, FS2: FS! },
      scatters: [{ ...bonus, spins: [0, 0, 1, 1, 1], opens: () => 'CB' }],
      picks: [
        {
          mode: 'multiplier',
          module: 'CB',
          count: 2,
          values: [
            { value: 1, spins: 4 },
            { value: 2, spins: 2 },
          ],
        },
      ],
      moduleOf: (_spin, award) => (award === 4 ? 'FS1' : 'FS2'),
    },
  ),
  kind(
    'two cells to lock',
    {
      flow: [...freePreShow, ...REFERENCE_FLOW],
      resumeAt: 'F_PRE_WAIT_START',
      picks: {
        F_PRE_WAIT_START: { mode: OPTION_MODE.eGetLockPattern, items: 4, cells: [3, 4, 6, 7] },
        F_WAIT_START: { mode: OPTION_MODE.eGetLockPattern, items: 4, cells: [3, 4, 6, 7] },
      },
    },
    {
      picks: [0, 1].map(() => ({ mode: 'cell', count: 4, values: [11, 12, 21, 22].map((value) => ({ value })) })),
      moduleOf: () => 'FS',
    },
  ),
  kind(
    'a mystery among the spins, and coins',
    {
      flow: [...coinPick, ...freeCoinPick, ...toWaitStart, ...freePreShow, ...REFERENCE_FLOW],
      picks: {
        F_WAIT_START: {
          mode: (item) => (item < 2 ? OPTION_MODE.eGetSpins : OPTION_MODE.eGetSelectGameOption),
          items: 3,
          spins: [4, 2],
        },
        ...coinPicks,
      },
    },
    {
      scatters: [{ ...bonus, spins: [0, 0, 1, 1, 1], opens: ({ module }) => (module === 'BS' ? 'SG' : module) }],
      picks: [
        {
          mode: 'spins',
          module: 'SG',
          count: 2,
          values: [{ value: 4 }, { value: 2 }],
          or: {
            mode: 'game',
            from: 2,
            count: 1,
            values: [
              { value: 4, spins: 4, weight: 1 },
              { value: 5, spins: 2, weight: 1 },
            ],
          },
        },
        coins,
      ],
      moduleOf: () => 'FS',
      amend: goldenWilds,
    },
    'SG',
  ),
  kind(
    'cascades, and free games out of the blue',
    {
      carriesWin: true,
      flow: [
        { from: 'F_SHOWSCATTERWIN', to: 'PRE_SHOWWIN' },
        { from: 'SHOWWIN', when: guards.stageWins, to: 'AFTER_SHOWWIN' },
        { from: 'SHOWWIN', to: 'PRE_WAIT' },
        { from: 'AFTER_SHOWWIN', when: guards.moreStages, to: 'PRE_SHOWWIN', exit: nextWindow },
        { from: 'AFTER_SHOWWIN', to: 'PRE_WAIT' },
        { from: 'PRE_WAIT', when: guards.freeGamesDue, to: 'F_PRE_TRANSLATE' },
        { from: 'PRE_WAIT', to: 'WAIT' },
        { from: 'F_PRE_TRANSLATE', to: 'F_TRANSLATE' },
        { from: 'F_SHOWWIN', when: guards.stageWins, to: 'F_AFTER_SHOWWIN' },
        { from: 'F_AFTER_SHOWWIN', when: guards.moreStages, to: 'F_PRE_SHOWWIN', exit: nextWindow },
        { from: 'F_AFTER_SHOWWIN', to: 'F_WAIT' },
        { from: 'F_CHEKRESULT', to: 'PRE_WAIT', exit: ({ controller }) => controller.leaveFreeGame() },
        ...preShowAfterRetrigger,
        ...velvet.flow,
      ],
      announceIf: { F_PRE_TRANSLATE: guards.luckyYou },
      hold: { ...velvet.hold, AFTER_SHOWWIN: 1, F_AFTER_SHOWWIN: 1, F_PRE_TRANSLATE: 4 },
    },
    {
      cascades: true,
      moduleOf: () => 'FS',
      amend: ({ awards, fields }, random) => {
        if (random() > 0.03) return
        fields.randomBonusTimes = 2
        awards.push({ module: 'FS', times: 2 })
      },
    },
  ),
  kind(
    'changed symbols, larger reels, and shows of their own',
    {
      introIn: ['BIGWIN_WAIT'],
      flow: [
        { from: 'SPINSTOPING', when: guards.trigger, to: 'F_TRIGGER' },
        { from: 'SPINSTOPING', to: '5LINE_SHOW' },
        { from: 'F_SPINSTOPING', when: guards.trigger, to: 'F_RETRIGGER' },
        { from: 'F_SPINSTOPING', to: '5LINE_SHOW' },
        { from: 'F_CHANGESYB_PRESHOWWIN', to: '5LINE_SHOW' },
        { from: '5LINE_SHOW', when: cameFrom('SPINSTOPING'), to: 'SHOWWIN' },
        { from: '5LINE_SHOW', when: cameFrom('F_SPINSTOPING'), to: 'F_SHOWWIN' },
        { from: '5LINE_SHOW', to: 'F_CHANGESYB_SHOWWIN' },
        { from: 'SHOWWIN', to: 'BIGWIN_WAIT' },
        { from: 'BIGWIN_WAIT', to: 'WAIT' },
        ...changeWins,
        {
          from: 'F_WAIT',
          when: (game) => guards.spinsLeft(game) && guards.reelChange(game),
          to: 'F_CHANGEREEL_PLAYANM',
        },
        { from: 'F_CHANGEREEL_PLAYANM', to: 'F_SPIN' },
        { from: 'F_CHEKRESULT', to: 'SHOWWIN', exit: ({ controller }) => controller.leaveFreeGame() },
        ...velvet.flow,
      ],
      announceIf: { '5LINE_SHOW': guards.fiveReels },
      hold: { ...velvet.hold, '5LINE_SHOW': 1, F_CHANGEREEL_PLAYANM: 9 },
    },
    {
      strips: { BS: BS!, FS1: FS!, FS2: FS! },
      moduleOf: (spin) => (spin <= 5 ? 'FS1' : 'FS2'),
      modules: { FS2: { change: { symbols: [3, 4], to: [{ value: 2, weight: 1 }] } } },
    },
  ),
]
