import { DIGITS } from '../lib/number_cells'
import { hasFreeWin, isFull } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { FontDef, StageNode } from '../slotgame/stage/scenery'

const REELS = [640, 340] as const
/** The lower-left corner of notices, and their width. */
const NOTICE = [202, 112] as const
const FONT: FontDef = { picture: 'fs_check_number_png', cell: [50, 190], cells: DIGITS }

const notice = (name: string): StageNode => ({ name, picture: name, at: NOTICE, anchor: [0, 0], opacity: 0 })
const appears = (node: string, at = 0.5): Step => ({ at, node, do: 'fade', to: 255, time: 0.495 })
const goes = (node: string): Step => ({ at: 0, node, do: 'fade', to: 0, time: 0.495 })

/** The look goes up from the forest to the sky, where the lights dance and the wolf's spirit comes. */
const lights: PageDef = {
  group: 'free',
  opens: 'F_TRANSLATE',
  closes: 'F_WAIT_START',
  nodes: [
    { name: 'land', picture: 'full_bg_png', at: [640, 667] },
    { name: 'aurora', picture: 'aurora', glow: true, at: [662, 1100], scale: [1.2, 1] },
    { name: 'shine', picture: 'aurora_highlight', glow: true, at: [662, 1100], scale: [1.2, 1], opacity: 0 },
    { name: 'spirit', picture: 'blue_wolf', at: [116, -183], anchor: [0.5, 0], scale: 0.7 },
    { name: 'wolf', skeleton: 'wolf_fx_json', at: [0, 0] },
  ],
  steps: [
    { at: 0, node: 'land', do: 'move', to: [655, 32], time: 1.98, ease: 'sineOut' },
    { at: 0, node: 'land', do: 'scale', to: 1.1, time: 1.98, ease: 'sineOut' },
    { at: 0, node: 'aurora', do: 'move', to: [722, 508], time: 1.98, ease: 'sineOut' },
    { at: 0, node: 'shine', do: 'move', to: [722, 508], time: 1.98, ease: 'sineOut' },
    { at: 0, node: 'shine', do: 'fade', to: 200, time: 0.99, again: 0.99 },
    { at: 0.99, node: 'shine', do: 'fade', to: 0, time: 0.99, again: 0.99 },
    { at: 0, node: 'wolf', do: 'clip', to: 'start' },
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
    { name: 'land', picture: 'full_bg_png', at: [655, 32], scale: 1.1 },
    { name: 'aurora', picture: 'aurora', glow: true, at: [722, 508], scale: [1.2, 1] },
    { name: 'spirit', picture: 'blue_wolf', at: [226, 5], anchor: [0.5, 0] },
    { name: 'wolf', skeleton: 'wolf_fx_json', at: [0, 0] },
    { name: 'mist', clip: 'Aurora_smoke', at: [640, 360], opacity: 0 },
  ],
  steps: [
    { at: 0, node: 'wolf', do: 'clip', to: 'end' },
    { at: 0, node: 'spirit', do: 'move', to: [300, -195], time: 0.99, ease: 'sineIn' },
    { at: 0, node: 'spirit', do: 'fade', to: 0, time: 0.99 },
    { at: 0.33, node: 'mist', do: 'clip', to: 'Aurora_smoke' },
    { at: 0.33, node: 'mist', do: 'fade', to: 255, time: 0.1 },
    { at: 0.66, node: 'land', do: 'move', to: [733, 108], time: 0.99, ease: 'sineInOut' },
    { at: 0.66, node: 'land', do: 'scale', to: 1.2, time: 0.99, ease: 'sineInOut' },
    { at: 0.86, node: 'aurora', do: 'move', to: [860, 556], time: 0.79 },
    { at: 0.86, node: 'aurora', do: 'fade', to: 0, time: 0.99 },
    { at: 1.65, node: 'land', do: 'fade', to: 0, time: 1.2 },
  ],
}

/** The sky tells how many free games there are, and waits for the player. */
const start: PageDef = {
  group: 'free',
  depth: 21,
  opens: 'F_PRE_WAIT_START',
  closes: 'F_WAIT_START',
  ends: { state: 'F_PRE_WAIT_START', press: 4.62 },
  nodes: [
    { name: 'board', picture: 'trans_box_png', at: [640, 360], opacity: 0 },
    { in: 'board', picture: 'trigger_info' },
    { in: 'board', at: [438, 289], number: { font: FONT, value: ({ math }) => math.freeSpins.total } },
    { in: 'board', button: { up: 'ts_button_up', down: 'ts_button_down' }, at: [438, 64] },
  ],
  steps: [appears('board', 4.125)],
  leave: [goes('board')],
}

const added = ({ math }: Game) => math.current?.won.reduce((sum, { times }) => sum + times, 0) ?? 0

const retrigger: PageDef = {
  group: 'free',
  opens: 'F_SHOW_RETIGGER',
  when: (game) => !isFull(game),
  closes: 'F_PRE_SHOWWIN',
  nodes: [
    notice('retrigger_info'),
    { name: 'number', at: [883, 337], scale: 0.9, opacity: 0, number: { font: FONT, value: added } },
  ],
  steps: [appears('retrigger_info'), appears('number')],
}
const retriggerMax: PageDef = {
  ...retrigger,
  when: isFull,
  nodes: [notice('retrigger_max')],
  steps: [appears('retrigger_max')],
}

const total: PageDef = {
  group: 'free',
  opens: 'F_CHEKRESULT',
  when: hasFreeWin,
  closes: 'PRE_WAIT',
  nodes: [
    notice('check_words'),
    {
      name: 'number',
      at: [640, 336],
      opacity: 0,
      number: {
        font: FONT,
        value: ({ math }) => math.cents(math.freeSpins.credit),
        fit: 760,
      },
    },
  ],
  steps: [appears('check_words'), appears('number')],
}
const complete: PageDef = {
  ...total,
  when: (game) => !hasFreeWin(game),
  nodes: [notice('fs_bonunscomplete_png')],
  steps: [appears('fs_bonunscomplete_png')],
}

/** Free games out of the blue. */
const luckyYou: PageDef = {
  group: 'base',
  opens: 'F_PRE_TRANSLATE',
  closes: 'F_TRANSLATE',
  nodes: [
    { name: 'light', picture: 'reel_light_png', at: REELS, opacity: 0 },
    { name: 'words', picture: 'lucky_you_png', at: REELS, opacity: 0 },
  ],
  steps: [appears('light', 0), appears('words', 0)],
}

export const pages: readonly PageDef[] = [lights, onward, start, retrigger, retriggerMax, total, complete, luckyYou]
