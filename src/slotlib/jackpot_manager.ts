import type { GameDef, Layer } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import { jackpotMeter } from '../slotui/slot_resource'
import { Jp_ly_Nums } from './jp/jp_ly_nums'
import { type BagPlace, Ly_Jackpot414 } from './jp414/ly_jackpot414'

/** What a game may carry at its upper right: the meter of the house's pools, or the pick of coins. */
export const JpMode = { Normal: 0, Jp414: 1 } as const

type Mode = (typeof JpMode)[keyof typeof JpMode]

/** Makes the jackpot of a mode. The pick of coins is told where its bag stands. */
export const JackpotManager = (game: Game, mode: Mode, bag: BagPlace = { at: [970, 645] }): Layer =>
  mode === JpMode.Normal ? new Jp_ly_Nums(game) : new Ly_Jackpot414(game, bag)

/** Adds a jackpot to a game, whose buttons make room for it. */
export const withJackpot = (def: GameDef, mode: Mode, bag?: BagPlace): GameDef => ({
  ...def,
  layers: {
    ...def.layers,
    both: [...(def.layers.both ?? []), { make: (game) => JackpotManager(game, mode, bag), depth: 0 }],
  },
  lowButtons: true,
})

/** Adds the meter of the pools that every stake feeds. */
export const withPools = (def: GameDef): GameDef => ({
  ...withJackpot(def, JpMode.Normal),
  res: { ...jackpotMeter, ...def.res },
})
