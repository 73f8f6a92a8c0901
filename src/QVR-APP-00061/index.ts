import type { GameDef, LayerSlot } from '../slotgame/definition'
import { REFERENCE_ENDS, REFERENCE_FLOW, toWaitStart } from '../slotgame/flow'
import { COUNTS_SCATTERS, EFFECTS, FREE_MUSIC, LONG, MUSIC, RINGS, scattersPay, TOTAL, when } from '../slotgame/sounds'
import type { PageDef } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { ON_REELS, standard } from '../slotlib/standard'
import { files } from './resource'
import { SlideWildFs } from './sliding_wild'

const REELS = [640, 340] as const
const scene = (town: string, reels: string, frame: string): readonly StageNode[] => [
  { picture: town, z: -2 },
  { picture: reels, at: REELS, z: -1 },
  { picture: frame, at: REELS },
  { picture: 'logo', at: [434, 570], anchor: [0, 0] },
  { clip: 'Logo', pause: [0, 30], atOnce: true, at: [434, 570], anchor: [0, 0], z: 9 },
]

const bus: LayerSlot = { make: (game, group) => new SlideWildFs(game, group), depth: ON_REELS }

const told = (picture: string): StageNode => ({ name: 'words', picture, at: [640, 400], z: 4, opacity: 0 })
const news = (picture: string) => ({
  nodes: [told(picture)],
  steps: [appears('words', 1)],
  leave: [fades([...STREET, 'words'], 0, 0.25)],
})

/** Seconds in which a street goes dark over the reels. */
const DARKENS = 0.4
/** What stands on it: its dark houses, its lamps, and the night bus. */
const STREET = ['dark', 'light', 'car']
const street = {
  nodes: [
    { name: 'dark', picture: 'closelight', of: 'screen', opacity: 0 },
    { name: 'light', picture: 'trans_bg', of: 'screen', z: 1, opacity: 0 },
    // Beyond the edge of the widest screens.
    { name: 'car', of: 'lower', at: [1455, 175], z: 3 },
  ],
  steps: [
    appears('dark', 0, DARKENS),
    appears('light', 0, 0.75),
    { at: 0.75, node: 'car', do: 'clip', to: 'Carlapse' },
    { at: 0.75, node: 'car', do: 'move', to: [805, 175], time: 1, ease: 'quadOut' },
  ],
} satisfies Pick<PageDef, 'nodes' | 'steps'>

/** Before all news the lamps of a dark street go on, and the night bus comes. */
const pages = freePages({
  ground: street.nodes,
  steps: street.steps,
  start: {
    nodes: [
      told('trigger_info'),
      {
        name: 'button',
        button: { up: 'transition_start_up', down: 'transition_start_down' },
        at: [640, 200],
        z: 4,
        opacity: 0,
      },
    ],
    steps: [
      // The base game dissolves into the dark street.
      appears('dark', 0, 0),
      appears(['words', 'button'], 0.99, 0.2),
    ],
    leave: [fades('button', 0, 0.1), fades([...STREET, 'words'], 0.09, 0.3)],
  },
  more: news('retrigger_info'),
  full: news('retrigger_max'),
  total: {
    nodes: [
      told('check_words'),
      count(freeWin, files.font('check_win_number'), { name: 'number', at: [640, 400], z: 5, opacity: 0, fit: 1024 }),
    ],
    steps: [appears(['words', 'number'], 1)],
  },
  nothing: news('not_win_end'),
})

/** Five reels, 243 ways. In every spin a red bus stops on one reel and makes it wild; at midnight the night bus comes. */
export const game: GameDef = {
  ...standard,
  ...files,
  layers: { base: [...standard.layers.base, bus], free: [...standard.layers.free, bus] },
  nearWin: [{ role: 'scatter', need: 3, reels: [1, 2, 3] }],
  cap: 999,
  flow: [...toWaitStart, ...REFERENCE_FLOW],
  ends: { ...REFERENCE_ENDS, F_SHOWSCATTERWIN: { by: ['count'], after: 0.3 } },
  resumeAt: 'F_WAIT_START',
  fastStop: () => 'early',
  // The bus begins on the middle reel, wherever it stood: the strips are seen as they are.
  opening: ({ session }) => ({ stops: session.lastStops }),
  blink: { base: 0.5, free: 0.4 },
  // The last win dances on while its street goes dark.
  movesOn: ['F_CHEKRESULT'],
  sounds: {
    ...standard.sounds,
    F_SHOWSCATTERWIN: COUNTS_SCATTERS,
    // What the clocks pay rings when the free game comes.
    'scatters counted': [],
    F_TRANSLATE: [EFFECTS, LONG, FREE_MUSIC, ...when(scattersPay, RINGS)],
    F_CHEKRESULT: [LONG, MUSIC, TOTAL],
  },
  stage: { base: scene('bs_bg', 'bs_reel_bg', 'reel_frame'), free: scene('fs_bg', 'fs_reel_bg', 'fs_reel_frame') },
  mask: [...standard.mask, 'F_SHOW_RETIGGER'],
  pages,
  climb: Infinity,
  steps: { covers: ({ fields }) => fields.wildCells ?? [] },
}
