import type { GameDef } from '../slotgame/definition'
import { freePreShow, guards, REFERENCE_ENDS, REFERENCE_FLOW, REFERENCE_HOLD, REFERENCE_PRESS } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import { ALL_KEYS } from '../slotgame/keys'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { OPTION_MODE } from '../slotgame/protocol/game_pb'
import { ANNOUNCED, BASE_MUSIC, EFFECTS, LONG, MUSIC, othersPay, RINGS, TOTAL, when } from '../slotgame/sounds'
import type { Place, StageNode } from '../slotgame/stage/scenery'
import type { WinData } from '../slotgame/win_data'
import { appears, count, freePages, freeWin, spinCounter, spinsWon } from '../slotlib/free_pages'
import { withCoinPick } from '../slotlib/jp414'
import { climbToTheEnd, GRID_5X4, ON_REELS, standard, withReels } from '../slotlib/standard'
import { BellReels } from './bell_reels'
import { BellPage } from './bells'
import { baseHelp, freeHelp } from './help'
import { files } from './resource'
import { FOG, GOLDEN_WILD, MYSTERY, PARTS, SPINS, TOWER, WILD } from './rules'
import { SIGNPOST, Signs } from './signs'
import { entranceOf, Towers, towersOf, withTowers } from './towers'

const REELS = GRID_5X4.landscape.centre
/** The house around them. */
const HOUSE: StageNode = { picture: 'reel_frame', at: [640, 374] }
/** Its wood when the sun has gone. */
const DUSK = 0xb48cb4

const scene = (background: string, reels: string, house: StageNode): readonly StageNode[] => [
  { picture: background, z: -3 },
  { picture: reels, at: REELS, z: -1 },
  house,
  { picture: 'main_logo_png', at: [465, 604], anchor: [0, 0], z: 2 },
  { picture: 'gametype_png', at: [430, 656], z: 2 },
]

/** What lies under the fog of a result, if anything does. Before the first one it is the best symbol. */
const hidden = (result?: WinData): number => (result?.fields.mystery?.toSymbol ?? 3) || FOG

/** What players see of a symbol: fog shows what it hides, and golden reels have golden wilds. */
function seen(id: number, reel: number, result?: WinData): number {
  if (id === FOG) return hidden(result)
  return id === WILD && result?.fields.goldenWildFlag?.[reel] ? GOLDEN_WILD : id
}

/** Towers win as a whole. */
function deriveResult(result: WinData): WinData {
  const [stop, ...others] = result.stages
  if (!stop) return result
  const window = stop.window.map((id, cell) => seen(id, Math.floor(cell / 4), result))
  return { ...result, stages: [{ ...stop, window, winMap: withTowers(window, stop.entries) }, ...others] }
}

/** The evening behind news. */
const DARK = 0x646464
const NEWS = { in: 'words', opacity: 255 } as const
const told = (picture: string): StageNode => ({ name: 'words', picture, at: [638, 359], opacity: 0, z: 1 })
const number = (value: (game: Game) => number, at: Place) =>
  count(value, files.font('check_win_number_png'), { ...NEWS, at, fit: 1024 })

/** News come over the evening on the alp, which grows dark behind them. */
const news = (at: number, ...nodes: readonly StageNode[]) => ({
  nodes,
  steps: [{ at, node: 'ground', do: 'tint', to: DARK, time: 0.5 } as const, appears('words', at)],
})
const pages = freePages({
  ground: [{ name: 'ground', picture: 'trans_bg_png', of: 'screen', opacity: 0 }],
  steps: [appears('ground', 0, 0.8)],
  more: news(1.5, told('fs_retriggerwords_png'), number(spinsWon, [529, 211])),
  full: news(1.5, told('fs_maxspins_png')),
  total: news(0.8, told('fs_checkwords_png'), number(freeWin, [331, 215])),
  nothing: news(0.8, told('fs_bonunscomplete_png')),
})

/** Five reels of four cells, 50 lines. Cowbells open the evening on the alp, where four friends build towers on the reels. */
export const game: GameDef = withCoinPick(
  {
    ...standard,
    ...files,
    help: baseHelp,
    freeHelp,
    grid: GRID_5X4,
    layers: {
      base: [...standard.layers.base, { make: (game) => new Signs(game), depth: 2 }],
      free: [
        ...withReels(standard.layers.free, BellReels),
        { make: (game) => new Towers(game), depth: ON_REELS },
        { make: (game) => new BellPage(game), depth: 13 },
      ],
    },
    look: (id, reel, group, { math, session }) =>
      seen(id, reel, math.result(group) ?? math.result('base') ?? session.lastBaseResult),
    tall: [{ of: PARTS.map(() => TOWER), parts: PARTS }],
    lines: LINES_50,
    nearWin: [{ role: 'scatter', need: 3 }],
    cap: 200,
    keys: ALL_KEYS,
    flow: [...freePreShow, ...REFERENCE_FLOW],
    ends: { ...REFERENCE_ENDS, F_SHOWSCATTERWIN: { by: ['count'], after: 0.3 } },
    hold: { ...REFERENCE_HOLD, F_TRANSLATE: 0.5, F_PRE_SHOWWIN: entranceOf },
    press: { ...REFERENCE_PRESS, F_WAIT_START: 'none' },
    fastStop: () => 'early',
    dissolve: 0.8,
    picks: {
      F_PRE_WAIT_START: {
        mode: (item) => (item === MYSTERY ? OPTION_MODE.eGetSelectGameOption : OPTION_MODE.eGetSpins),
        items: SPINS.length + 1,
        spins: SPINS,
      },
    },
    resumeAt: 'F_PRE_WAIT_START',
    blink: { base: 0.6915, free: 0.6915 },
    // Bells that brought more games leave a line its turn.
    turnsFor: (game) => (guards.trigger(game) ? 6 : 3),
    frame: { skeleton: 'game_frame_json', clip: 'yellow_172_126' },
    clearsWins: 'frames',
    movesOn: ['F_TRIGGER'],
    sounds: {
      ...standard.sounds,
      PRE_SHOWWIN: ANNOUNCED,
      'scatters counted': when(othersPay, RINGS),
      'scatters cut': [EFFECTS, RINGS],
      ENTERJP414: [LONG],
      F_TRANSLATE: [EFFECTS, LONG, { music: 'sound_Luckydraw_background' }],
      'free counted': [EFFECTS, RINGS],
      F_CHEKRESULT: [LONG, MUSIC, TOTAL, BASE_MUSIC],
    },
    stage: {
      base: scene('bs_bg_png', 'bs_reel_bg_png', HOUSE),
      free: [
        ...scene('fs_theme_png', 'fs_reel_bg_png', { ...HOUSE, color: DUSK }),
        { picture: 'logo5', at: SIGNPOST, anchor: [0, 0], z: 2 },
      ],
    },
    pages: [...pages, spinCounter([88, 212], 0x1c0a30)],
    climb: climbToTheEnd,
    mask: [...standard.mask, 'F_SHOW_RETIGGER'],
    // The bag is about to open: the whole window stays lit.
    maskIf: (game) => !guards.jackpotNext(game),
    steps: {
      deriveResult,
      covers: (result, { controller: { state }, grid }) =>
        state === 'F_SHOWWIN' || state === 'F_WAIT' ? towersOf(result).flatMap(({ reel }) => grid.cellsOf(reel)) : [],
    },
  },
  // Below the news of the street.
  { at: [1045, 645], scale: 0.66 },
)
