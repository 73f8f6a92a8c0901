import type { PageDef, Step } from '../slotgame/stage/page'
import type { Place, StageNode } from '../slotgame/stage/scenery'

/** The row that the free game opens with a lid on it: the middle of the lid, and of the beam that holds it. */
export const LID: Place = [640, 553]
export const BEAM: Place = [640, 490]
/** The sign with the number of ways. */
export const SIGN: Place = [970, 648]

/** Moves a node through heights, one after the other, in steps of so many seconds. */
const shake = (node: string, [x, y]: Place, start: number, time: number, heights: readonly number[]): Step[] =>
  heights.map((height, i) => ({ at: start + i * time, node, do: 'move', to: [x, y + height], time }))

const swing = (height: number, times: number) => Array.from({ length: 2 * times }, (_, i) => (i % 2 ? height : -height))
const SCENE = [...swing(2, 6), ...swing(5, 6), ...swing(10, 4), ...swing(5, 3), ...swing(2, 3), 0]
/** The scene comes a little closer before it shakes, so that its edges stay outside the screen. */
const [CLOSER, ASIDE] = [1.03, [-0.015 * 1280, -0.015 * 720] as Place]
const comes = (at: number, scale: number, to: Place): Step[] => [
  { at, node: '', do: 'scale', to: scale, time: 0.3, ease: 'sineInOut' },
  { at, node: '', do: 'move', to, time: 0.3, ease: 'sineInOut' },
]
const REELS = Array.from({ length: 8 }, (_, i) => (i % 2 ? 0 : -3))
const JITTER = [1, 2, 2, 1, 0, -1, -2, -2, -1, 0, 1, 2, 2, 1, 0]
const RATTLE = [...JITTER, ...JITTER, ...JITTER, ...JITTER, 2, 0, -2, 0, 2, 0, -2, 0, 2, 0]

/** Rises in two moves, and is gone. */
const rises = (node: string, [x, y]: Place): Step[] => [
  { at: 4.64, node, do: 'move', to: [x, y + 22], time: 0.33, ease: 'quadInOut' },
  { at: 4.97, node, do: 'move', to: [x, y + 137], time: 0.33, ease: 'quadInOut' },
  { at: 5.3, node, do: 'fade', to: 0, time: 0.099 },
]

/** Seconds from one burst of sparks to the next. */
const PULSE = 0.695
const appears = (at: number, ...node: readonly string[]): Step => ({ at, node, do: 'show' })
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

const lasts = { group: 'free', opens: 'F_CHANGEREEL_PLAYANM', closes: 'F_SPIN' } as const

/** The lid rises behind the frame of the reels. */
const lifting: PageDef = {
  ...lasts,
  depth: 0.5,
  nodes: [
    { name: 'lid', picture: 'aircraft_background', at: LID },
    { name: 'rod', picture: 'rod', at: BEAM },
  ],
  steps: [...shake('rod', BEAM, 2, 0.033, RATTLE), ...rises('lid', LID), ...rises('rod', BEAM)],
}

const show: PageDef = {
  ...lasts,
  depth: 2,
  nodes: [
    { name: 'plane', picture: 'aircraft', at: LID },
    { name: 'flames', clip: 'RODFIREPARTICULAR', at: BEAM, hidden: true, glow: true },
    { name: 'line', clip: 'FIRELINE', at: [640, 608], hidden: true, glow: true },
    ...pair('light', [120, 600], { clip: 'LEFTLIGHT', glow: true }, true),
    ...pair('fire', [178, 490], { clip: 'LITTLEFIRE', glow: true }),
    ...pair('spark', [205, 500], { clip: 'SPARK', glow: true }),
    { name: 'shadow', picture: 'aircraft_shadow', at: [574, -500], opacity: 178, hidden: true },
    { name: 'ways', clip: 'WAYSTRANS', at: SIGN, hidden: true },
  ],
  steps: [
    { at: 0, node: '', do: 'sound', to: 'sound_expanding' },
    appears(0, ...of('light')),
    plays(0, of('light'), 'LEFTLIGHT', true),
    { at: 1.5, node: 'plane', do: 'move', to: [1013, LID[1]], time: 0.99, ease: 'quadIn' },
    { at: 2.49, node: 'plane', do: 'move', to: [1683, LID[1] + 60], time: 0.99 },
    { at: 3.48, node: 'plane', do: 'fade', to: 0, time: 0.099 },
    ...shake('reels', [0, 0], 2, 0.08, REELS),
    appears(2, ...of('spark')),
    appears(2.165, ...of('fire')),
    ...[0, 1, 2, 3].flatMap((turn) => [
      plays(2 + turn * PULSE, of('spark'), 'SPARK'),
      plays(2.165 + turn * PULSE, of('fire'), 'LITTLEFIRE'),
    ]),
    ...comes(2.7, CLOSER, ASIDE),
    ...shake('', ASIDE, 3, 0.066, SCENE),
    ...comes(6, 1, [0, 0]),
    appears(4, 'shadow'),
    { at: 4, node: 'shadow', do: 'move', to: [574, 660], time: 1.155 },
    { at: 5.155, node: 'shadow', do: 'move', to: [574, 1300], time: 0.825 },
    appears(4.64, 'flames'),
    plays(4.64, 'flames', 'RODFIREPARTICULAR'),
    ...rises('flames', BEAM),
    ...of('spark').flatMap((node, i): Step[] => [
      plays(4.95, node, 'SPARK'),
      { at: 4.95, node, do: 'move', to: [i ? 1075 : 205, 570], time: 0.33 },
    ]),
    appears(5.3, 'line'),
    plays(5.3, 'line', 'FIRELINE'),
    goes(6, 'flames', 'line', 'shadow', ...of('fire'), ...of('spark')),
    appears(6, 'ways'),
    plays(6, 'ways', 'WAYSTRANS'),
    { at: 6, node: '', do: 'sound', to: 'sound_1024' },
    { at: 7.6, node: of('light'), do: 'fade', to: 0, time: 0.4 },
  ],
}

/** The plane takes off from the lid, everything shakes, the lid rises, and there is a fourth row. */
export const reelChange: readonly PageDef[] = [lifting, show]
