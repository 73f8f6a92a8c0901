import type { Game } from '../slotgame/game'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { GRID_5X3 } from '../slotlib/standard'
import { files } from './resource'

const { centre: REELS, cell, gap } = GRID_5X3.landscape
/** The lower-left corner of notices. */
const NOTICE = [202, 112] as const
const font = files.font('fs_check_number_png')

/** The carved wolves on both sides of the name, by their lower corners. */
const CARVED: readonly StageNode[] = [
  { at: [758, 584], anchor: [0, 0] },
  { at: [519, 584], anchor: [0, 0], scale: [-1, 1] },
]
/** The light that runs through them. */
export const carvings = (more: StageNode): readonly StageNode[] =>
  CARVED.map((wolf) => ({ ...wolf, clip: 'Wood_wolf_light', glow: true, z: 2, ...more }))

/** The name, which stands there whatever goes on below. */
const name: readonly StageNode[] = [
  ...CARVED.map((wolf) => ({ ...wolf, picture: 'wolf_wood_up', z: 1 })),
  { picture: 'logo_png', at: [463, 578], anchor: [0, 0], z: 3 },
]

/** What stands around the reels. */
export const frame: readonly StageNode[] = [
  { picture: 'reel_bg_png', at: REELS, z: -1 },
  { picture: 'bs_theme_png', at: REELS },
  ...name,
]

/** The reels as the player left them. */
const reels: readonly StageNode[] = [
  { name: 'reels', at: [0, 0] },
  ...frame.slice(0, 2).map((node) => ({ ...node, in: 'reels' })),
  ...Array.from(
    { length: 15 },
    (_, i): StageNode => ({
      in: 'reels',
      picture: ({ math }) => files.symbols[math.result('base')?.stages.at(-1)?.window[i] ?? 0]!.pic ?? '',
      at: [REELS[0] + (Math.floor(i / 3) - 2) * (cell[0] + gap[0]), REELS[1] + (1 - (i % 3)) * (cell[1] + gap[1])],
    }),
  ),
]

/** How near the land comes: so that a tablet, too, shows nothing above its sky. */
const NEAR = 1.16
/** How the lights flare, over and over again: when, to what opacity, and in how many seconds. */
const PULSE = [
  [0, 51, 0.99],
  [0.99, 0, 0.99],
  [1.98, 51, 0.99],
  [2.97, 0, 0.99],
  [3.96, 51, 1.98],
] as const

/** The look goes up from the forest to the sky, where the lights dance and the wolf's spirit comes. */
const lights: PageDef = {
  group: 'free',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: [
    { name: 'land', picture: 'full_bg_png', at: [640, 667] },
    { name: 'aurora', picture: 'aurora', glow: true, at: [662, 1100], scale: [1.2, 1] },
    { name: 'shine', picture: 'aurora_highlight', glow: true, at: [662, 1100], scale: [1.2, 1] },
    ...reels,
    { name: 'spirit', picture: 'blue_wolf', at: [116, -183], anchor: [0.5, 0], scale: 0.7, opacity: 0 },
    { name: 'wolf', skeleton: 'wolf_fx_json', at: [0, 0] },
    ...name,
  ],
  steps: [
    // Its ears are in sight from the beginning.
    appears('spirit', 0, 0.4),
    { at: 0, node: 'land', do: 'move', to: [655, 32], time: 1.98, ease: 'sineOut' },
    { at: 0, node: 'land', do: 'scale', to: NEAR, time: 1.98, ease: 'sineOut' },
    fades('reels', 0, 0.495),
    { at: 0, node: ['aurora', 'shine'], do: 'move', to: [722, 508], time: 1.98, ease: 'sineOut' },
    ...PULSE.map(([at, to, time]): Step => ({ at, node: 'shine', do: 'fade', to, time, again: 5.94 - time })),
    { at: 0, node: 'wolf', do: 'clip', to: 'start' },
    { at: 1.98, node: 'spirit', do: 'scale', to: 1, time: 0.528, ease: 'sineOut' },
    { at: 1.98, node: 'spirit', do: 'move', to: [226, 5], time: 0.528, ease: 'sineOut' },
  ],
}

const CARVINGS = ['left', 'right']
const SKY = ['land', 'aurora', 'shine', 'spirit', 'wolf', 'mist']
/** The wolf sinks away, mist goes by, and the reels stand in the sky. The carved wolves light up once. */
const onward: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  closes: 'F_SPIN',
  nodes: [
    { name: 'land', picture: 'full_bg_png', at: [655, 32], scale: NEAR },
    { name: 'aurora', picture: 'aurora', glow: true, at: [722, 508], scale: [1.2, 1] },
    { name: 'shine', picture: 'aurora_highlight', glow: true, at: [722, 508], scale: [1.2, 1], opacity: 51 },
    { name: 'spirit', picture: 'blue_wolf', at: [226, 5], anchor: [0.5, 0] },
    { name: 'wolf', skeleton: 'wolf_fx_json', at: [0, 0] },
    { name: 'mist', of: 'screen', clip: 'Aurora_smoke', at: [640, 360], opacity: 0 },
    ...name,
    ...carvings({ opacity: 0 }).map((wolf, i) => ({ ...wolf, name: CARVINGS[i] })),
  ],
  steps: [
    { at: 0, node: 'wolf', do: 'clip', to: 'end' },
    { at: 0, node: 'spirit', do: 'move', to: [300, -195], time: 0.99 },
    { at: 0.33, node: 'mist', do: 'clip', to: 'Aurora_smoke' },
    appears('mist', 0.33, 0.1),
    { at: 0.66, node: 'land', do: 'move', to: [733, 108], time: 0.99 },
    { at: 0.66, node: 'land', do: 'scale', to: 1.2, time: 0.99 },
    { at: 0.86, node: ['aurora', 'shine'], do: 'move', to: [860, 556], time: 0.79 },
    fades('aurora', 0.86, 0.99),
    { at: 0.86, node: 'shine', do: 'fade', to: 153, time: 0.495 },
    fades('shine', 1.355, 0.99),
    // The reels come into sight.
    fades(['land', 'spirit'], 1.5, 1.65),
    { at: 2.145, node: CARVINGS, do: 'clip', to: 'Wood_wolf_light' },
    appears(CARVINGS, 2.145, 0.165),
  ],
  leave: [fades([...SKY, ...CARVINGS], 0, 0.25)],
}

const told = (words: string, number?: StageNode) => ({
  nodes: [
    { name: 'words', picture: words, at: NOTICE, anchor: [0, 0] as const, opacity: 0 },
    { name: 'number', opacity: 0, ...number },
  ],
  steps: [appears(['words', 'number'], 0.5)],
})

const added = ({ math }: Game) => math.current?.won.reduce((sum, { times }) => sum + times, 0) ?? 0

const news = freePages({
  // The sky tells how many free games there are, and waits for the player.
  start: {
    depth: 21,
    opens: 'F_PRE_WAIT_START',
    closes: 'F_WAIT_START',
    ends: { state: 'F_PRE_WAIT_START', press: 4.62 },
    nodes: [
      { name: 'board', picture: 'trans_box_png', at: [640, 360], opacity: 0 },
      { in: 'board', picture: 'trigger_info' },
      count(({ math }) => math.freeSpins.total, font, { in: 'board', at: [260, 275] }),
      { in: 'board', button: { up: 'ts_button_up', down: 'ts_button_down' }, at: [260, 52] },
    ],
    steps: [appears('board', 4.125)],
    leave: [fades('board', 0)],
  },
  more: told('retrigger_info', count(added, font, { at: [883, 337], scale: 1.2 })),
  full: told('retrigger_max'),
  total: { ...told('check_words', count(freeWin, font, { at: [640, 336], fit: 760 })), closes: 'PRE_WAIT' },
  nothing: { ...told('fs_bonunscomplete_png'), closes: 'PRE_WAIT' },
})

/** Free games out of the blue. */
const luckyYou: PageDef = {
  group: 'base',
  opens: 'F_PRE_TRANSLATE',
  closes: 'F_TRANSLATE',
  nodes: [
    { name: 'light', picture: 'reel_light_png', at: REELS, opacity: 0 },
    { name: 'words', picture: 'lucky_you_png', at: REELS, opacity: 0 },
  ],
  steps: [appears(['light', 'words'], 0)],
}

export const pages: readonly PageDef[] = [lights, onward, ...news, luckyYou]
