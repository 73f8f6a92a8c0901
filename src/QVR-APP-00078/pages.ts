import type { PageDef, Step } from '../slotgame/stage/page'
import type { Place, StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin, spinsWon } from '../slotlib/free_pages'
import { GRID_5X4 } from '../slotlib/standard'
import { CHANGES, NEXT_COLUMN } from './column_reels'
import { casts, isKind, KINDS } from './heroes'
import { files } from './resource'

/** How much larger a hero is in the middle. */
const NEAR = 2.2
/** Seconds until the heroes are there, and the free games are told. */
export const ARRIVAL = 2.5

/** Where the way of a single hero bends. */
const BEND: Place = [596, -216]

const font = files.font('check_win_number')
const shade: StageNode = { name: 'shade', picture: 'shade', scale: 120, opacity: 0 }

/** The button on the board of a kind. */
const START: Place = [350, 62]
/** On the board of a kind. */
const on = (node: StageNode): StageNode => ({ in: 'plate', ...node })
const invitation = (kind: number): readonly StageNode[] => [
  on({ picture: `trigger_info_${kind}` }),
  on(count(spinsWon, font, { at: [350, 228], scale: 1.25 })),
]

/** What is told about each kind of free games, with its heroes. */
function pagesOf(kind: number): PageDef[] {
  const { heroes, plate } = casts[kind]!
  const [x, y] = plate
  const alone = heroes.length === 1
  const names = heroes.map(({ skeleton }) => skeleton)
  const low: Place = [x, y - 40]
  const board: StageNode = { name: 'plate', picture: `tile_${kind}`, at: low, opacity: 0 }
  const rises = (at: number): readonly Step[] => [
    { at, node: 'plate', do: 'move', to: plate, time: 0.5, ease: 'sineIn' },
    appears('plate', at),
  ]
  const sinks = (at: number): readonly Step[] => [
    { at, node: 'plate', do: 'move', to: low, time: 0.5, ease: 'sineIn' },
    fades('plate', at),
  ]

  /** A single hero comes flying from afar in a bow; two cross each other. */
  const arrival: Pick<PageDef, 'nodes' | 'steps'> = {
    nodes: [
      shade,
      ...heroes.map(
        ({ skeleton, from }): StageNode => ({
          name: skeleton,
          skeleton,
          at: from,
          turn: -15,
          hidden: true,
          ...(alone ? { scale: 6, opacity: 76 } : { scale: NEAR }),
        }),
      ),
      board,
      ...invitation(kind),
      on({ at: START, button: { up: `start_up_${kind}`, down: `start_down_${kind}` } }),
    ],
    steps: [
      appears('shade', 0),
      { at: 0.5, node: '', do: 'sound', to: alone ? 'sound_singlein' : 'sound_doublein' },
      { at: 0.5, node: names, do: 'show' },
      { at: 0.6, node: names, do: 'clip', to: 'trans' },
      ...heroes.map(
        ({ skeleton, from, at }): Step => ({
          at: 0.867,
          node: skeleton,
          do: 'move',
          to: at,
          via: alone ? [from, BEND] : undefined,
          time: 0.833,
          ease: 'sineOut',
        }),
      ),
      appears(names, 0.867, 0.833),
      { at: 0.867, node: names, do: 'scale', to: NEAR, time: 0.833, ease: 'sineOut' },
      { at: 0.867, node: names, do: 'turn', to: 0, time: 1.2, ease: 'backOut' },
      { at: ARRIVAL, node: names, do: 'clip', to: 'rest', loop: true },
      ...rises(ARRIVAL),
    ],
  }

  /** The heroes go to their places, and send columns of their element over the reels. */
  const { leaves, crosses } = CHANGES[KINDS[kind]!]!
  // The last hero's columns change the reels.
  const columns = [...heroes].reverse().flatMap(({ column, sound }, i) =>
    [0, 1, 2, 3, 4].map((reel) => ({
      name: `${column}${reel}`,
      column,
      reel,
      sound,
      at: leaves + i * crosses + reel * NEXT_COLUMN,
    })),
  )
  const { centre, cell, gap } = GRID_5X4.landscape
  const departure: PageDef = {
    group: 'free',
    opens: 'F_PLAY_COLUMN_ANIM',
    closes: 'F_SPIN',
    // A column lasts 1.833 s, and for another one the new reels are shown before they turn.
    ends: { state: 'F_PLAY_COLUMN_ANIM', after: leaves + crosses + 2.833 },
    nodes: [
      { ...shade, opacity: 255 },
      ...columns.map(
        ({ name, column, reel }): StageNode => ({
          name,
          clip: column,
          pause: 99,
          at: [centre[0] + (reel - 2) * (cell[0] + gap[0]), centre[1]],
          hidden: true,
        }),
      ),
      { ...board, at: plate, opacity: 255 },
      ...invitation(kind),
      // It sinks with its board.
      on({ at: START, picture: `start_down_${kind}` }),
      ...heroes.map(({ skeleton, at }): StageNode => ({ name: skeleton, skeleton, play: 'rest', at, scale: NEAR })),
    ],
    steps: [
      ...sinks(0.09),
      fades('shade', 0),
      { at: 0, node: names, do: 'clip', to: 'trans' },
      ...heroes.flatMap(({ skeleton, home, size }): Step[] => {
        const goes = { at: 0.3, node: skeleton, time: leaves - 0.5, ease: 'sineInOut' } as const
        return [
          { ...goes, do: 'move', to: home },
          { ...goes, do: 'scale', to: size },
        ]
      }),
      { at: leaves, node: names, do: 'clip', to: 'rest', loop: true },
      ...columns.flatMap(({ name, column, reel, sound, at }): Step[] => [
        ...(reel ? [] : [{ at, node: '', do: 'sound', to: sound } as const]),
        { at, node: name, do: 'show' },
        { at, node: name, do: 'clip', to: column },
      ]),
    ],
  }

  const news = (at: number, ...nodes: readonly StageNode[]) => ({ nodes: nodes.map(on), steps: rises(at) })
  const leave: readonly Step[] = [...sinks(0), fades(['shade', ...names], 0, 0.2)]
  return [
    {
      ...arrival,
      group: 'base',
      opens: 'F_TRANSLATE',
      closes: 'F_WAIT_START',
      ends: { state: 'TRANSLATE_WAIT_START', press: 0 },
    },
    {
      ...arrival,
      group: 'free',
      opens: 'F_TRANSLATE_FEATURE',
      closes: 'F_PLAY_COLUMN_ANIM',
      ends: { state: 'F_WAIT_START', press: 0 },
    },
    departure,
    ...freePages({
      ground: [
        shade,
        ...heroes.map(
          ({ skeleton, at }): StageNode => ({ name: skeleton, skeleton, play: 'rest', at, scale: NEAR, opacity: 0 }),
        ),
        board,
      ],
      steps: [appears('shade', 0), appears(names, 0, 0.3)],
      more: {
        ...news(0, { picture: 'retrigger_info' }, count(spinsWon, font, { at: [350, 206], scale: 1.4 })),
        leave,
      },
      full: { ...news(0, { picture: 'retrigger_max' }), leave },
      total: news(0.5, { picture: 'check_words' }, count(freeWin, font, { at: [350, 206], fit: 600 })),
    }),
  ]
}

export const pages: readonly PageDef[] = KINDS.flatMap((_, kind) =>
  pagesOf(kind).map((page) => ({ ...page, when: (game) => isKind(kind)(game) && (page.when?.(game) ?? true) })),
)
