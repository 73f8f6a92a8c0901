import type { Guard } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { PageDef } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin, spinsWon } from '../slotlib/free_pages'
import { GRID_5X3 } from '../slotlib/standard'
import { files } from './resource'

const { landscape, portrait } = GRID_5X3
export const REELS = { landscape: landscape.centre, portrait: portrait.centre } as const
/** Upright everything at the reels is smaller. */
const SMALL = portrait.cell[0] / landscape.cell[0]
export const SCALE = { landscape: 1, portrait: SMALL } as const

/** The same picture in another shape for upright screens. */
export const fitted =
  (lying: string, upright: string) =>
  ({ orientation }: Game) =>
    orientation === 'portrait' ? upright : lying

/** The hen sits on the first reel while eggs are picked. */
export const HEN: StageNode = {
  picture: 'fs_chicken_png',
  at: {
    landscape: [REELS.landscape[0] - 2 * (landscape.cell[0] + landscape.gap[0]), REELS.landscape[1]],
    portrait: [REELS.portrait[0] - 2 * (portrait.cell[0] + portrait.gap[0]), REELS.portrait[1]],
  },
  scale: SCALE,
}

/** Seconds after which the golden egg breaks. */
const BREAKS = 23 / 30

const nonePicked: Guard = ({ math }) => !math.freeSpins.locked.length

/** A golden egg breaks, and Harvest Hen comes out of it. Those of the pick lie over the end of the show. */
const goldenEgg: PageDef = {
  group: 'free',
  // The eggs lie above it.
  depth: 19,
  opens: 'F_PRE_WAIT_START',
  when: nonePicked,
  closes: 'F_WAIT_START',
  nodes: [
    { name: 'bg', picture: fitted('trigger_trans_bg', 'trigger_trans_bg_m'), of: 'screen' },
    // Everything on it is laid out for a lying screen.
    {
      name: 'show',
      at: {
        landscape: [0, 0],
        portrait: [REELS.portrait[0] - REELS.landscape[0] * SMALL, REELS.portrait[1] - REELS.landscape[1] * SMALL],
      },
      scale: SCALE,
    },
    { in: 'show', name: 'gg', at: [640, 360], scale: 1.25 },
    { in: 'show', name: 'left', at: [328, 358], scale: 1.25 },
    { in: 'show', name: 'right', at: [966, 352], scale: 1.25 },
    { in: 'show', name: 'centre', at: [652, 388], scale: 1.25 },
    { in: 'show', name: 'words', picture: 'fs_waitstartwords_png', at: [640, 190], opacity: 0 },
  ],
  steps: [
    { at: 0, node: 'centre', do: 'clip', to: 'gold_egg_c_1' },
    { at: BREAKS, node: 'centre', do: 'hide' },
    { at: BREAKS, node: 'left', do: 'clip', to: 'gold_egg_l' },
    { at: BREAKS, node: 'right', do: 'clip', to: 'gold_egg_r_0' },
    { at: BREAKS, node: 'gg', do: 'clip', to: 'gold_gg' },
    appears('words', BREAKS + 1, 0.3),
    fades(['bg', 'show'], 6, 0.3),
  ],
}

const told = (picture: string): StageNode => ({ in: 'tile', picture })
const number = files.font('win_number_png')
const boardGoes = [fades('board', 0, 0.25)]

export const pages: readonly PageDef[] = [
  goldenEgg,
  ...freePages({
    ground: [
      { name: 'board', picture: 'fs_trnas_bg', at: REELS, scale: SCALE, opacity: 0 },
      { in: 'board', name: 'tile', picture: 'fs_tile_png' },
    ],
    steps: [appears('board', 0, 0.25)],
    more: { nodes: [told('fs_retriggerwords_png'), count(spinsWon, number, { in: 'tile' })], leave: boardGoes },
    full: { nodes: [told('fs_maxspins_png')], leave: boardGoes },
    total: [told('fs_checkwords_png'), count(freeWin, number, { in: 'tile', fit: 0.9 * 760 })],
    nothing: [],
  }),
]
