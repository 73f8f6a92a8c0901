import type { PageDef } from '../slotgame/stage/page'
import type { Place, StageNode } from '../slotgame/stage/scenery'

/** The lower left corner of the route beside the reels, and how large it is shown. */
const ORIGIN: Place = [100, 92]
const SCALE = 0.92
const at = ([x, y]: Place): Place => [ORIGIN[0] + SCALE * x, ORIGIN[1] + SCALE * y]
const whole: StageNode = { at: ORIGIN, anchor: [0, 0], scale: SCALE }

export interface Stretch {
  clip: string
  /** The last of its frames, in which it stays. */
  flown: string
  from: Place
  heading: number
  to: Place
  /** The heading at its end. */
  turn: number
  light: Place
  size: number
}

/** One stretch for each free spin before the reels change. */
export const STRETCHES: readonly Stretch[] = [
  {
    clip: 'REDLINEONE',
    flown: 'redline_one_36',
    from: [36, 35],
    heading: -22,
    to: [50, 163],
    turn: -56,
    light: [53, 159],
    size: 1,
  },
  {
    clip: 'REDLINETWO',
    flown: 'redline_two_51',
    from: [50, 163],
    heading: -56,
    to: [18, 263],
    turn: -21,
    light: [19, 270],
    size: 0.9,
  },
  {
    clip: 'REDLINETHREE',
    flown: 'redline_three_61',
    from: [18, 263],
    heading: -21,
    to: [45, 367],
    turn: -53,
    light: [50, 368],
    size: 0.7,
  },
  {
    clip: 'REDLINEFOUR',
    flown: 'redline_four_71',
    from: [45, 367],
    heading: -53,
    to: [13, 466],
    turn: -16,
    light: [18, 469],
    size: 0.6,
  },
  {
    clip: 'REDLINEFIVE',
    flown: 'redline_five_82',
    from: [13, 466],
    heading: -16,
    to: [45, 540],
    turn: -16,
    light: [46, 545],
    size: 0.5,
  },
]

const flown = (count: number): StageNode[] =>
  STRETCHES.slice(0, count).map(({ flown }) => ({ ...whole, picture: flown }))
const plane = (place: Place, turn: number): StageNode => ({
  name: 'plane',
  picture: 'small_aircraft',
  at: at(place),
  turn,
})

const onRoute = { group: 'free', depth: 2, closes: ['F_SPIN', 'F_CHEKRESULT'] } as const

/** A little plane flies up beside the reels, one stretch a spin, and waits at the top for the free game's end. */
export const route: readonly PageDef[] = [
  { ...onRoute, opens: 'F_WAIT_START', nodes: [plane(STRETCHES[0]!.from, STRETCHES[0]!.heading)] },
  ...STRETCHES.map(
    ({ clip, from, heading, to, turn, light, size }, i): PageDef => ({
      ...onRoute,
      opens: 'F_SPIN',
      when: ({ math }) => math.freeSpins.played === i + 1,
      nodes: [
        ...flown(i),
        { ...whole, name: 'way', clip },
        { name: 'light', picture: 'round_light', at: at(light), scale: size, opacity: 0, glow: true },
        plane(from, heading),
      ],
      steps: [
        { at: 0, node: '', do: 'sound', to: 'sound_move' },
        { at: 0, node: 'way', do: 'clip', to: clip },
        { at: 0, node: 'plane', do: 'move', to: at(to), time: 1.98 },
        { at: 1.98, node: 'plane', do: 'turn', to: turn, time: 0.495 },
        ...[0, 0.66, 1.32].flatMap((blink) => [
          { at: blink, node: 'light', do: 'fade', to: 255, time: 0.33, ease: 'sineOut' } as const,
          { at: blink + 0.33, node: 'light', do: 'fade', to: 0, time: 0.33, ease: 'sineOut' } as const,
        ]),
      ],
    }),
  ),
  {
    ...onRoute,
    opens: 'F_SPIN',
    when: ({ math }) => math.freeSpins.played > STRETCHES.length,
    nodes: [...flown(STRETCHES.length), plane(STRETCHES.at(-1)!.to, STRETCHES.at(-1)!.turn)],
  },
]
