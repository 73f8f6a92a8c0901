import { cameFrom, hasFreeWin, isFull } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { PageDef, Step } from '../slotgame/stage/page'
import type { StageNode } from '../slotgame/stage/scenery'
import type { Group } from '../slotgame/states'
import { appears, count, fades } from '../slotlib/free_pages'
import { GRID_5X3 } from '../slotlib/standard'
import { files } from './resource'

export const REELS = { landscape: GRID_5X3.landscape.centre, portrait: GRID_5X3.portrait.centre } as const
/** Upright everything at the reels is smaller. */
export const SCALE = {
  landscape: 1,
  portrait: GRID_5X3.portrait.cell[0] / GRID_5X3.landscape.cell[0],
} as const
/** Above the reels, below their frame. */
const BEHIND_FRAME = 0.5
/** Seconds for which the news of more free games stand. */
export const NEWS = 4

// A blanket that comes down over the reels

/** Seconds in which it falls or rises, and in which the scenery behind it changes. */
const DEF_DOOR_UP_TIME = 0.5
export const DEF_DOOR_SHOW_TIME = 0.5
/** Where it waits, from its place before the reels. */
const UP = [0, 459] as const

const falls: readonly Step[] = [
  { at: 0, node: 'door', do: 'move', to: [0, -5], time: DEF_DOOR_UP_TIME },
  { at: DEF_DOOR_UP_TIME, node: 'door', do: 'move', to: [0, 0], time: 0.2 },
]
const rises = (at: number): readonly Step[] => [
  { at, node: '', do: 'sound', to: 'sound_door' },
  { at, node: 'door', do: 'move', to: UP, time: DEF_DOOR_UP_TIME },
]

/** With what is written on it. */
const door = (
  page: Pick<PageDef, 'group' | 'opens' | 'closes' | 'when' | 'leave' | 'headline'>,
  words: string,
  more: readonly StageNode[] = [],
  steps: readonly Step[] = [],
): PageDef => ({
  ...page,
  depth: BEHIND_FRAME,
  // The scenery turns to wool, too.
  covers: true,
  nodes: [
    { name: 'window', window: [876, 456], at: REELS, scale: SCALE },
    { in: 'window', name: 'middle' },
    { in: 'middle', name: 'door', picture: 'trans_door_a_png', at: UP },
    { in: 'door', name: 'words', picture: words },
    ...more,
  ],
  steps: [
    ...(page.group === 'free' ? [{ at: 0, node: '', do: 'sound', to: 'sound_door2' } as const] : []),
    ...falls,
    ...steps,
  ],
})

const won = ({ math }: Game): number => math.cents(math.freeSpins.credit)
const sum = count(won, files.font('fs_check_number_png'), { in: 'door', name: 'sum', fit: 800 })
const total = door(
  { group: 'free', opens: 'F_CHEKRESULT', closes: 'SHOWWIN', when: hasFreeWin, headline: ['words', 'sum'] },
  'fs_checkwords_png',
  [sum],
)

const doors: readonly PageDef[] = [
  door({ group: 'base', opens: 'F_TRANSLATE', closes: 'F_WAIT_START' }, 'fs_trigger_words_png'),
  door({ group: 'free', opens: 'F_TRANSLATE', closes: 'F_SPIN', leave: rises(0) }, 'fs_trigger_words_png'),
  ...([false, true] as const).map((full) =>
    door(
      { group: 'free', opens: 'F_SHOW_RETIGGER', closes: 'F_SHOWWIN', when: (game) => isFull(game) === full },
      full ? 'fs_retrigger_max_words_png' : 'fs_retriggerwords_png',
      [],
      rises(NEWS - DEF_DOOR_SHOW_TIME),
    ),
  ),
  total,
  door({ ...total, when: (game) => !hasFreeWin(game) }, 'fs_no_win_words_png', [sum]),
  // It fades from the base game, above the hearts that light up there.
  {
    ...total,
    group: 'base',
    depth: 3.5,
    opens: 'SHOWWIN',
    when: cameFrom('F_CHEKRESULT'),
    closes: 'WAIT',
    nodes: total.nodes.flatMap((node) =>
      node.in === 'door' ? [] : node.name === 'door' ? { ...node, at: [0, 0] } : node,
    ),
    steps: [fades('window', 0, DEF_DOOR_SHOW_TIME)],
  },
]

const start: PageDef = {
  group: 'free',
  opens: 'F_WAIT_START',
  closes: 'F_SPIN',
  ends: { state: 'F_WAIT_START', press: 0 },
  nodes: [
    {
      name: 'start',
      button: { up: 'fs_featurestartbtn_00_png', down: 'fs_featurestartbtn_01_png' },
      at: { landscape: [640, 148], portrait: [360, 572] },
      scale: { landscape: 1, portrait: 0.8 },
      opacity: 0,
    },
  ],
  steps: [appears('start', 0, 0.25)],
  leave: [fades('start', 0, 0.1)],
}

// Lanterns that swing above the reels, and lights that flare up now and then, from the first spin that is seen on

/** The lanterns from the left: where they hang, and how they swing, in degrees. */
const LANTERNS = [
  { at: { landscape: [206, 664], portrait: [92, 1010] }, swings: [6, -5, 4, -6] },
  { at: { landscape: [1086, 664], portrait: [628, 1010] }, swings: [-5, 6, -6, 4] },
] as const
const SWING = 0.3
const lit = LANTERNS.map((_, i) => `lantern${i}`)
const shining = LANTERNS.map((_, i) => `shine${i}`)

const lanterns: PageDef = {
  group: 'free',
  depth: 1.4,
  opens: 'F_SPIN',
  closes: 'F_CHEKRESULT',
  nodes: [
    ...LANTERNS.map(
      ({ at }, i): StageNode => ({ name: shining[i]!, at, scale: SCALE, anchor: [0.5, 0.7], glow: true }),
    ),
    ...LANTERNS.map(({ at }, i): StageNode => ({ name: lit[i]!, at, scale: SCALE, anchor: [0.5, 1] })),
  ],
  steps: [
    { at: 0, node: lit, do: 'clip', to: 'Lantern' },
    { at: 0, node: shining, do: 'clip', to: 'LanternBg' },
    ...LANTERNS.flatMap(({ swings }, i) =>
      swings.map(
        (to, turn): Step => ({
          at: 31 / 30 + SWING * (turn + 1),
          node: lit[i]!,
          do: 'turn',
          to,
          time: SWING,
          ease: 'sineInOut',
          again: SWING * (swings.length - 1),
        }),
      ),
    ),
  ],
  leave: [fades([...lit, ...shining], 0, DEF_DOOR_SHOW_TIME)],
}

const lights: PageDef = {
  group: 'free',
  depth: 1.5,
  opens: 'F_SPIN',
  closes: 'SHOWWIN',
  nodes: (
    [
      ['LightA', [188, 92], [64, 536]],
      ['LightB', [1094, 566], [656, 906]],
      ['LightC', [330, 596], [210, 930]],
    ] as const
  ).map(([clip, landscape, portrait]) => ({
    clip,
    pause: [3, 5],
    atOnce: true,
    at: { landscape, portrait },
    glow: true,
  })),
}

// Five of a kind

/** Seconds, the scale at their end, and whether it gets there gently. */
type Key = readonly [time: number, x: number, y: number, gently?: boolean]
const grows = (node: string, keys: readonly Key[]): readonly Step[] => {
  let at = 0
  return keys.flatMap(([time, x, y, gently]) => {
    const begins = at
    at += time
    return { at: begins, node, do: 'scale', to: [x, y], time, ease: gently ? 'sineOut' : 'linear' } as const
  })
}
const BURST: readonly Key[] = [
  [0.198, 6, 6, true],
  [0.099, 5, 5, true],
  [0.33, 5.15, 5.15],
  [0.132, 5.25, 5.25, true],
  [0.165, 0, 0, true],
]
const late = (keys: readonly Key[]): readonly Key[] => [[0.066, 0, 0], ...keys]
const PARTS = {
  light3: late(BURST),
  light2: BURST,
  light1: late(BURST),
  radial_light: [
    [0.165, 1, 1],
    [0.66, 1, 1],
    [0.165, 0, 0],
  ],
  text_shine: [
    [0.198, 7.5, 6, true],
    [0.099, 5, 5, true],
    [0.429, 5.15, 5.15],
    [0.099, 6, 5.5, true],
    [0.165, 0, 0, true],
  ],
  text: [
    [0.198, 1.5, 1.2, true],
    [0.099, 1, 1, true],
    [0.429, 1.03, 1.03],
    [0.099, 1.2, 1.1],
    [0.165, 0, 0, true],
  ],
  top_light: [
    [0.099, 9, 9, true],
    [0.132, 0, 0, true],
    [0.561, 0, 0],
    [0.066, 9, 9, true],
    [0.132, 0, 0, true],
  ],
} satisfies Record<string, readonly Key[]>

/** Words for players of other languages are the English ones. */
const SPOKEN = ['eng', 'sch', 'tch']
const spoken = ({ host: { language = '' } }: Game): string => (SPOKEN.includes(language) ? language : 'eng')

const fiveOfAKind = (group: Group): PageDef => ({
  group,
  opens: '5LINE_SHOW',
  when: ({ controller }) => controller.group === group,
  closes: ['SHOWWIN', 'F_SHOWWIN', 'F_CHANGESYB_SHOWWIN'],
  nodes: [
    { name: 'reels', at: REELS, scale: SCALE },
    ...Object.keys(PARTS).map(
      (name): StageNode => ({
        in: 'reels',
        name,
        picture: (game) => `win5line_${name.replace('text', `text_${spoken(game)}`)}_png`,
        at: [0, name === 'top_light' ? -74 : 0],
        scale: 0,
        opacity: name === 'text_shine' ? 0 : 255,
      }),
    ),
  ],
  steps: [
    { at: 0, node: '', do: 'sound', to: 'sound_5line' },
    ...Object.entries(PARTS).flatMap(([name, keys]) => grows(name, keys)),
    appears('text_shine', 0, 0.165),
    fades('text_shine', 0.165, 0.165),
    appears('text_shine', 0.66, 0.165),
  ],
})

export const pages: readonly PageDef[] = [...doors, start, lanterns, lights, fiveOfAKind('base'), fiveOfAKind('free')]
