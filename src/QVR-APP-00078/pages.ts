import type { PageDef, Step } from '../slotgame/stage/page'
import type { Place, StageNode } from '../slotgame/stage/scenery'
import { appears, count, fades, freePages, freeWin, spinsWon } from '../slotlib/free_pages'
import { GRID_5X4 } from '../slotlib/standard'
import { CHANGES, NEXT_COLUMN } from './column_reels'
import { casts, isKind, KINDS, type Pose, type Role } from './heroes'
import { files } from './resource'

/** Seconds until the free games are told. */
export const ARRIVAL = 2.5

/** Where a single hero comes from, and how its way bends. */
const AFAR: Place = [2886, -586]
const BEND: Place = [596, -216]

/** A single hero flies in from afar in a bow, sways, and shows what it can. */
const fliesIn = ({ skeleton: node, tells: { at, turn, scale } }: Role): readonly Step[] => [
  { at: 0.5, node: '', do: 'sound', to: 'sound_singlein' },
  { at: 0.867, node, do: 'move', to: [at[0] - 70, at[1]], via: [AFAR, BEND], time: 0.833 },
  { at: 0.867, node, do: 'scale', to: scale, time: 0.833 },
  { ...appears(node, 0.867, 0.833), ease: 'cubicOut' },
  { at: 1.7, node, do: 'move', to: at, time: 1.967 },
  { at: 1.7, node, do: 'turn', to: 10, time: 0.7 },
  { at: 2.4, node, do: 'turn', to: turn, time: 1.267, ease: 'cubicOut' },
  { at: 1.7, node, do: 'clip', to: 'trans' },
  { at: 3.233, node, do: 'clip', to: 'rest', loop: true },
]

/** It goes to the side, and grows small there. */
const fliesOut = ({ skeleton: node, rests }: Role): readonly Step[] => [
  { at: 0, node, do: 'clip', to: 'trans' },
  { at: 0, node, do: 'move', to: rests.at, time: 0.5 },
  { at: 0, node, do: 'scale', to: 1.8, time: 0.5 },
  ...comesToRest(node, rests, 1.533),
]

/** To which side of the screen a hero of two belongs. */
const sideOf = ({ tells }: Role): number => Math.sign(tells.at[0] - 640)

/** Two heroes come from both sides, pass each other, and drift apart. */
const crossesIn = (role: Role): readonly Step[] => {
  const { skeleton: node, tells } = role
  const [x, y] = tells.at
  return [
    { at: 0.6, node, do: 'clip', to: 'trans' },
    { at: 1, node, do: 'move', to: [x - 78 * sideOf(role), y], time: 0.5, ease: 'quadOut' },
    { at: 1.5, node, do: 'move', to: tells.at, time: 2 },
    { at: 2.133, node, do: 'clip', to: 'rest', loop: true },
  ]
}

/** They leave the screen, change sides where nobody sees it, and come back from the right. */
const crossesOut = (role: Role): readonly Step[] => {
  const { skeleton: node, tells, rests } = role
  return [
    { at: 0, node, do: 'move', to: [640 + 1040 * sideOf(role), tells.at[1]], time: 0.5, ease: 'quadIn' },
    { at: 0.5, node, do: 'clip', to: 'trans' },
    { at: 0.6, node, do: 'move', to: [rests.at[0] + 315, rests.at[1]] },
    { at: 0.6, node, do: 'scale', to: 1.35 },
    { at: 0.6, node, do: 'turn', to: sideOf(role) < 0 ? -20 : 0 },
    { at: 0.833, node, do: 'move', to: rests.at, time: 1, ease: 'quadOut' },
    ...comesToRest(node, rests, 2.033),
  ]
}

const comesToRest = (node: string, { scale, turn }: Pose, at: number): readonly Step[] => [
  { at, node, do: 'clip', to: 'rest', loop: true },
  { at, node, do: 'scale', to: scale, time: 0.25 },
  { at, node, do: 'turn', to: turn, time: 0.25 },
]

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
  const { roles, plate } = casts[kind]!
  const alone = roles.length === 1
  const names = roles.map(({ skeleton }) => skeleton)
  const below = (by: number): Place => [plate[0], plate[1] - by]
  const board: StageNode = { name: 'plate', picture: `tile_${kind}`, at: plate, opacity: 0 }
  const rises = (at: number): readonly Step[] => [
    { at, node: 'plate', do: 'move', to: plate, time: 0.5, ease: 'sineIn' },
    appears('plate', at),
  ]
  const sinks = (by: number, at: number, time: number): readonly Step[] => [
    { at, node: 'plate', do: 'move', to: below(by), time, ease: 'sineIn' },
    fades('plate', at, time),
  ]
  const tells = ({ skeleton, tells: pose }: Role): StageNode => ({ name: skeleton, skeleton, play: 'rest', ...pose })

  const arrival: Pick<PageDef, 'nodes' | 'steps'> = {
    nodes: [
      shade,
      ...roles.map((role): StageNode => {
        const { at, turn } = role.tells
        return alone
          ? { ...tells(role), at: AFAR, turn: -15, scale: 9, opacity: 76 }
          : { ...tells(role), at: [640 - 990 * sideOf(role), at[1]], turn }
      }),
      { ...board, at: below(30) },
      ...invitation(kind),
      on({ at: START, button: { up: `start_up_${kind}`, down: `start_down_${kind}` } }),
    ],
    steps: [
      appears('shade', 0),
      ...(alone ? [] : [{ at: 0.5, node: '', do: 'sound', to: 'sound_doublein' } as const]),
      ...roles.flatMap(alone ? fliesIn : crossesIn),
      ...rises(ARRIVAL),
    ],
  }

  /** The heroes go to their places, and send columns of their element over the reels. */
  const { leaves, crosses } = CHANGES[KINDS[kind]!]!
  // The last hero's columns change the reels.
  const columns = [...roles].reverse().flatMap(({ column, sound }, i) =>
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
      { ...board, opacity: 255 },
      ...invitation(kind),
      // It sinks with its board.
      on({ at: START, picture: `start_down_${kind}` }),
      // Side by side again, the first of them stands before the other.
      ...[...roles].reverse().map(tells),
    ],
    steps: [
      ...sinks(30, 0.09, 1),
      fades('shade', 0, 0.25),
      ...roles.flatMap(alone ? fliesOut : crossesOut),
      ...columns.flatMap(({ name, column, reel, sound, at }): Step[] => [
        ...(reel ? [] : [{ at, node: '', do: 'sound', to: sound } as const]),
        { at, node: name, do: 'show' },
        { at, node: name, do: 'clip', to: column },
      ]),
    ],
  }

  const news = (...nodes: readonly StageNode[]): Pick<PageDef, 'nodes' | 'steps' | 'leave'> => ({
    nodes: [{ ...board, at: below(40) }, ...nodes.map(on)],
    steps: rises(0),
    leave: [...sinks(40, 0, 0.5), fades(names, 0, 0.25)],
  })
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
      ground: roles.map((role): StageNode => ({ ...tells(role), opacity: 0 })),
      steps: [appears(names, 0, 0.25)],
      more: news({ picture: 'retrigger_info' }, count(spinsWon, font, { at: [350, 206], scale: 1.4 })),
      full: news({ picture: 'retrigger_max' }),
      total: {
        nodes: [
          { ...shade, z: -1 },
          board,
          on({ picture: 'check_words' }),
          on(count(freeWin, font, { at: [350, 206], fit: 600 })),
        ],
        steps: [appears('shade', 0), appears('plate', 0.5)],
      },
    }),
  ]
}

export const pages: readonly PageDef[] = KINDS.flatMap((_, kind) =>
  pagesOf(kind).map((page) => ({ ...page, when: (game) => isKind(kind)(game) && (page.when?.(game) ?? true) })),
)
