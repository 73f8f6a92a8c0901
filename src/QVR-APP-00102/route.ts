import type { PageDef } from '../slotgame/stage/page'
import type { Place, StageNode } from '../slotgame/stage/scenery'

/** The lower left corner of the route beside the reels, and how large it is shown. */
const ORIGIN: Place = [86, 92]
const SCALE = 0.92
const at = ([x, y]: Place): Place => [ORIGIN[0] + SCALE * x, ORIGIN[1] + SCALE * y]
const whole: StageNode = { of: 'left', at: ORIGIN, anchor: [0, 0], scale: SCALE }

/** One stretch for each free spin before the reels change: where it ends, and where the plane heads from there. */
const STRETCHES = [
  { clip: 'REDLINEONE', flown: 'redline_one_36', to: [50, 163], turn: -56, light: [53, 159], size: 1 },
  { clip: 'REDLINETWO', flown: 'redline_two_51', to: [18, 263], turn: -21, light: [19, 270], size: 0.9 },
  { clip: 'REDLINETHREE', flown: 'redline_three_61', to: [45, 367], turn: -53, light: [50, 368], size: 0.7 },
  { clip: 'REDLINEFOUR', flown: 'redline_four_71', to: [13, 466], turn: -16, light: [18, 469], size: 0.6 },
  { clip: 'REDLINEFIVE', flown: 'redline_five_82', to: [45, 540], turn: -16, light: [46, 545], size: 0.5 },
] as const

const flown = (count: number): StageNode[] =>
  STRETCHES.slice(0, count).map(({ flown }) => ({ ...whole, picture: flown }))
/** The plane after so many stretches. */
const plane = (count: number): StageNode => {
  const { to, turn } = STRETCHES[count - 1] ?? { to: [36, 35], turn: -22 }
  return { name: 'plane', of: 'left', picture: 'small_aircraft', at: at(to), turn }
}

const onRoute = { group: 'free', depth: 2, closes: ['F_SPIN', 'SHOWWIN'] } as const

/** A little plane flies up beside the reels, one stretch a spin, and waits at the top for the free game's end. */
export const route: readonly PageDef[] = [
  { ...onRoute, opens: 'F_WAIT_START', nodes: [plane(0)] },
  ...STRETCHES.map(
    ({ clip, to, turn, light, size }, i): PageDef => ({
      ...onRoute,
      opens: 'F_SPIN',
      when: ({ math }) => math.freeSpins.played === i + 1,
      nodes: [
        ...flown(i),
        { ...whole, name: 'way', clip },
        { name: 'light', of: 'left', picture: 'round_light', at: at(light), scale: size, opacity: 0, glow: true },
        plane(i),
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
    nodes: [...flown(STRETCHES.length), plane(STRETCHES.length)],
  },
]
