import type { GameDef } from '../../slotgame/definition'
import { coinPick, freeCoinPick } from '../../slotgame/flow'
import { OPTION_MODE } from '../../slotgame/protocol/game_pb'
import { JackpotManager } from '../jackpot_manager'
import { type BagPlace, Ly_Jackpot414 } from './ly_jackpot414'
import { files } from './resource'

export { isGoldenReel } from './golden'

const PICK = { mode: OPTION_MODE.eGetJp414Option, items: 12 }

/**
 * Adds the pick of coins to a game: the bag that golden wilds fill, the prizes at the upper right, and the coins.
 * Its server plays by `goldenWilds`. `free` says that golden wilds come in the free game, too.
 */
export const withCoinPick = (def: GameDef, bag: BagPlace, free = false): GameDef => ({
  ...JackpotManager(def, (game) => new Ly_Jackpot414(game, bag)),
  res: { ...files.res, ...def.res },
  clips: { ...files.clips, ...def.clips },
  later: [...(def.later ?? []), ...files.later],
  flow: [...coinPick, ...(free ? freeCoinPick : []), ...def.flow],
  picks: { ...def.picks, ENTERJP414: PICK, ...(free && { F_ENTERJP414: PICK }) },
})
