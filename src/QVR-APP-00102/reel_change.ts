import type { PageDef, Step } from '../slotgame/stage/page'
import type { Place, StageNode } from '../slotgame/stage/scenery'
import { fades } from '../slotlib/free_pages'
import { ON_REELS } from '../slotlib/standard'

/** The row that the free game opens with a lid on it: the middle of the lid, and of the beam that holds it. */
export const LID: Place = [640, 553]
export const BEAM: Place = [640, 490]
const LID_SIZE = [876, 126] as const
/** The sign with the number of ways. */
export const SIGN: Place = [919, 645]

/** Moves a node through heights, one after the other, in steps of so many seconds. */
const shake = (node: string, [x, y]: Place, start: number, time: number, heights: readonly number[]): Step[] =>
  heights.map((height, i) => ({ at: start + i * time, node, do: 'move', to: [x, y + height], time }))

const swing = (height: number, times: number) => Array.from({ length: 2 * times }, (_, i) => (i % 2 ? height : -height))
const SCENE = [...swing(2, 6), ...swing(5, 6), ...swing(10, 4), ...swing(5, 3), ...swing(2, 3), 0]
const REELS = Array.from({ length: 8 }, (_, i) => (i % 2 ? 0 : -3))
const JITTER = [1, 2, 2, 1, 0, -1, -2, -2, -1, 0, 1, 2, 2, 1, 0]
const RATTLE = [...JITTER, ...JITTER, ...JITTER, ...JITTER, 2, 0, -2, 0, 2, 0, -2, 0, 2, 0]

/** Rises in two moves. */
const rises = (node: string, [x, y]: Place, by = 22): Step[] =>
  [by, by + 115].map((height, i) => ({
    at: 4.64 + 0.33 * i,
    node,
    do: 'move',
    to: [x, y + height],
    time: 0.33,
    ease: 'quadInOut',
  }))
/** Seconds in which something fades, or light shoots out. */
const QUICK = 0.099

/** Seconds from one burst of sparks to the next. */
const PULSE = 0.695
const comes = (at: number, ...node: readonly string[]): Step => ({ at, node, do: 'show' })
const goes = (at: number, ...node: readonly string[]): Step => ({ at, node, do: 'hide' })
const plays = (at: number, node: string | readonly string[], to: string, loop = false): Step => ({
  at,
  node,
  do: 'clip',
  to,
  loop,
})

const SIDES = ['left', 'right'] as const
const of = (what: string) => SIDES.map((side) => `${what} ${side}`)

/** What stands on both sides of the reels, or at the edges of the screen, the right one turned round. */
const pair = (what: string, at: Place, node: StageNode, atEdges = false): StageNode[] =>
  SIDES.map((side, i) => ({
    name: `${what} ${side}`,
    of: atEdges ? side : undefined,
    at: [i ? 1280 - at[0] : at[0], at[1]],
    scale: i ? [-1, 1] : 1,
    hidden: true,
    ...node,
  }))

/** They hang below the beam. */
const LIGHTS: readonly { name: string; at: Place }[] = [
  { name: 'rod_light_1', at: [566, 458] },
  { name: 'rod_light_2', at: [566, 415] },
]

/** Light shoots out of both sides of the frame, and then once more while it rises. */
const [JET, RISEN] = [477, 600]
const jetAt = (side: number) => (side ? 1199 : 81)
const shoots = (at: number): Step[] => [
  { at, node: of('output'), do: 'scale', to: 1, time: QUICK },
  { at: at + 0.231, node: of('output'), do: 'scale', to: 0, time: QUICK },
]

const lasts = { group: 'free', opens: 'F_CHANGEREEL_PLAYANM', closes: 'F_SPIN' } as const

/** Looks out from behind the edges of the scene while that shakes. */
const ground: PageDef = { ...lasts, depth: -2, nodes: [{ picture: 'fs_bg', scale: 1.03, z: -2 }] }

/** The lid rises behind the frame of the reels. */
const lifting: PageDef = {
  ...lasts,
  depth: ON_REELS,
  nodes: [
    // The panel is lifted, too: what shows below it is dark as its own edge.
    { of: 'lower', picture: 'fs_reel_bg', color: 0x12052c, at: [640, 12], anchor: [0.5, 1], scale: [2.2, 1] },
    { name: 'lid', picture: 'aircraft_background', at: LID },
    { name: 'rod', picture: 'rod', at: BEAM },
    ...LIGHTS.map(({ name, at }): StageNode => ({ name, picture: name, at, opacity: 0, glow: true })),
  ],
  steps: [
    ...shake('rod', BEAM, 2, 0.033, RATTLE),
    ...rises('lid', LID),
    ...rises('rod', BEAM, 16),
    ...LIGHTS.flatMap(({ name, at }): Step[] => [
      { at: 4.64, node: name, do: 'fade', to: 255, time: 0.33 },
      ...rises(name, at),
      fades(name, 5.267, QUICK),
    ]),
    fades(['lid', 'rod'], 5.3, QUICK),
  ],
}

/** The plane flies off below the glass, which rises with the lid and is seen on its row alone. */
const pane: Place = [LID_SIZE[0] / 2, LID_SIZE[1] / 2]

const show: PageDef = {
  ...lasts,
  depth: 2,
  nodes: [
    { name: 'plane', picture: 'aircraft', at: LID },
    { name: 'row', window: LID_SIZE, at: LID },
    { name: 'glass', in: 'row', picture: 'aircraft_glass' },
    { name: 'flames', clip: 'RODFIREPARTICULAR', at: BEAM, hidden: true, glow: true },
    { name: 'line', clip: 'FIRELINE', at: [640, 608], hidden: true, glow: true },
    { name: 'flying', clip: 'LINEPARTICULAR', at: [640, 608], hidden: true, glow: true },
    ...pair('light', [120, 600], { clip: 'LEFTLIGHT', glow: true }, true),
    ...pair('fire', [178, 490], { clip: 'LITTLEFIRE', glow: true }),
    ...SIDES.map(
      (side, i): StageNode => ({
        name: `output ${side}`,
        picture: 'light_output',
        at: [jetAt(i), JET],
        turn: 180 * i,
        scale: 0,
        glow: true,
      }),
    ),
    ...pair('spark', [205, 500], { clip: 'SPARK', glow: true }),
    { name: 'shadow', picture: 'aircraft_shadow', at: [574, -1034], opacity: 178, hidden: true },
    { name: 'ways', clip: 'WAYSTRANS', at: SIGN, hidden: true },
  ],
  steps: [
    { at: 0, node: '', do: 'sound', to: 'sound_expanding' },
    comes(0, ...of('light')),
    plays(0, of('light'), 'LEFTLIGHT', true),
    { at: 1.5, node: 'plane', do: 'move', to: [1013, LID[1]], time: 0.99 },
    { at: 2.49, node: 'plane', do: 'move', to: [1683, LID[1]], time: 0.99 },
    fades('plane', 3.48, QUICK),
    ...shake('reels', [0, 0], 2, 0.08, REELS),
    comes(2, ...of('spark')),
    comes(2.165, ...of('fire')),
    ...[0, 1, 2, 3].flatMap((turn) => [
      plays(2 + turn * PULSE, of('spark'), 'SPARK'),
      plays(2.165 + turn * PULSE, of('fire'), 'LITTLEFIRE'),
      ...shoots(2 + turn * PULSE),
    ]),
    ...shake('', [0, 0], 3, 0.066, SCENE),
    comes(4, 'shadow'),
    { at: 4, node: 'shadow', do: 'move', to: [574, 660], time: 1.155 },
    { at: 5.155, node: 'shadow', do: 'move', to: [574, 1790], time: 0.825 },
    comes(4.64, 'flames'),
    plays(4.64, 'flames', 'RODFIREPARTICULAR'),
    ...rises('flames', BEAM, 16),
    fades('flames', 5.3, QUICK),
    ...rises('glass', pane),
    fades('glass', 5.3, QUICK),
    ...shoots(4.95),
    plays(4.95, of('spark'), 'SPARK'),
    ...SIDES.flatMap((side, i): Step[] => [
      { at: 4.95, node: `output ${side}`, do: 'move', to: [jetAt(i), RISEN], time: 0.33 },
      { at: 4.95, node: `spark ${side}`, do: 'move', to: [i ? 1075 : 205, 547], time: 0.132 },
      { at: 5.082, node: `spark ${side}`, do: 'move', to: [i ? 1075 : 205, 626], time: 0.198 },
    ]),
    comes(5.3, 'line', 'flying'),
    plays(5.3, 'line', 'FIRELINE'),
    plays(5.3, 'flying', 'LINEPARTICULAR'),
    goes(6, 'flames', 'line', 'flying', 'shadow', ...of('fire'), ...of('spark')),
    comes(6, 'ways'),
    plays(6, 'ways', 'WAYSTRANS'),
    { at: 6, node: '', do: 'sound', to: 'sound_1024' },
    fades(of('light'), 7.75, 0.25),
  ],
}

/** The plane takes off from the lid, everything shakes, the lid rises, and there is a fourth row. */
export const reelChange: readonly PageDef[] = [ground, lifting, show]
