import type { Game } from '../slotgame/game'
import type { PageDef } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin } from '../slotlib/free_pages'
import { GRID_5X3 } from '../slotlib/standard'
import { files } from './resource'

const { centre: REELS, cell, gap } = GRID_5X3.landscape
/** The lower-left corner of notices. */
const NOTICE = [202, 112] as const
const font = files.font('fs_check_number_png')

/** What stands around the reels. */
export const frame: readonly StageNode[] = [
  { picture: 'reel_bg_png', at: REELS, z: -1 },
  { picture: 'bs_theme_png', at: REELS },
  { picture: 'wolf_wood_up', at: [758, 584], anchor: [0, 0], z: 1 },
  { picture: 'wolf_wood_up', at: [519, 584], anchor: [0, 0], scale: [-1, 1], z: 1 },
  { picture: 'logo_png', at: [463, 578], anchor: [0, 0], z: 3 },
]

/** The reels as the player left them, to look away from. */
const reels: readonly StageNode[] = [
  { name: 'reels', at: [0, 0] },
  ...frame.map((node) => ({ ...node, in: 'reels' })),
  ...Array.from(
    { length: 15 },
    (_, i): StageNode => ({
      in: 'reels',
      picture: ({ math }) => files.symbols[math.result('base')?.stages.at(-1)?.window[i] ?? 0]!.pic ?? '',
      at: [REELS[0] + (Math.floor(i / 3) - 2) * (cell[0] + gap[0]), REELS[1] + (1 - (i % 3)) * (cell[1] + gap[1])],
    }),
  ),
]

/** The look goes up from the forest to the sky, where the lights dance and the wolf's spirit comes. */
const lights: PageDef = {
  group: 'free',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: [
    { name: 'land', picture: 'full_bg_png', at: [640, 667] },
    { name: 'aurora', picture: 'aurora', glow: true, at: [662, 1100], scale: [1.2, 1] },
    { name: 'shine', picture: 'aurora_highlight', glow: true, at: [662, 1100], scale: [1.2, 1], opacity: 0 },
    ...reels,
    { name: 'spirit', picture: 'blue_wolf', at: [116, -183], anchor: [0.5, 0], scale: 0.7, opacity: 0 },
    { name: 'wolf', skeleton: 'wolf_fx_json', at: [0, 0] },
  ],
  steps: [
    { at: 0, node: 'land', do: 'move', to: [655, 32], time: 1.98, ease: 'sineOut' },
    { at: 0, node: 'land', do: 'scale', to: 1.16, time: 1.98, ease: 'sineOut' },
    { at: 0, node: 'reels', do: 'move', to: [0, -860], time: 1.98, ease: 'sineOut' },
    { at: 0, node: ['aurora', 'shine'], do: 'move', to: [722, 508], time: 1.98, ease: 'sineOut' },
    { at: 0, node: 'shine', do: 'fade', to: 200, time: 0.99, again: 0.99 },
    { at: 0.99, node: 'shine', do: 'fade', to: 0, time: 0.99, again: 0.99 },
    { at: 0, node: 'wolf', do: 'clip', to: 'start' },
    appears('spirit', 1.98, 0.528),
    { at: 1.98, node: 'spirit', do: 'scale', to: 1, time: 0.528, ease: 'sineOut' },
    { at: 1.98, node: 'spirit', do: 'move', to: [226, 5], time: 0.528, ease: 'sineOut' },
    { at: 1.9, node: '', do: 'sound', to: 'sound_howl' },
  ],
}

/** The wolf sinks away, mist goes by, and the reels stand in the sky. */
const onward: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  closes: 'F_SPIN',
  nodes: [
    { name: 'land', picture: 'full_bg_png', at: [655, 32], scale: 1.16 },
    { name: 'aurora', picture: 'aurora', glow: true, at: [722, 508], scale: [1.2, 1] },
    { name: 'spirit', picture: 'blue_wolf', at: [226, 5], anchor: [0.5, 0] },
    { name: 'wolf', skeleton: 'wolf_fx_json', at: [0, 0] },
    { name: 'mist', of: 'screen', clip: 'Aurora_smoke', at: [640, 360], opacity: 0 },
  ],
  steps: [
    { at: 0, node: 'wolf', do: 'clip', to: 'end' },
    { at: 0, node: 'spirit', do: 'move', to: [300, -195], time: 0.99, ease: 'sineIn' },
    fades('spirit', 0, 0.99),
    { at: 0.33, node: 'mist', do: 'clip', to: 'Aurora_smoke' },
    appears('mist', 0.33, 0.1),
    { at: 0.66, node: 'land', do: 'move', to: [733, 108], time: 0.99, ease: 'sineInOut' },
    { at: 0.66, node: 'land', do: 'scale', to: 1.2, time: 0.99, ease: 'sineInOut' },
    { at: 0.86, node: 'aurora', do: 'move', to: [860, 556], time: 0.79 },
    fades('aurora', 0.86, 0.99),
    fades('land', 1.65, 1.2),
  ],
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
      { name: 'board', picture: 'trans_box_png', at: [640, 346], opacity: 0 },
      { in: 'board', picture: 'trigger_info' },
      count(({ math }) => math.freeSpins.total, font, { in: 'board', at: [438, 275] }),
      { in: 'board', button: { up: 'ts_button_up', down: 'ts_button_down' }, at: [438, 60] },
    ],
    steps: [appears('board', 4.125)],
    leave: [fades('board', 0)],
  },
  more: told('retrigger_info', count(added, font, { at: [883, 323], scale: 1.2 })),
  full: told('retrigger_max'),
  total: { ...told('check_words', count(freeWin, font, { at: [640, 322], fit: 760 })), closes: 'PRE_WAIT' },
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
