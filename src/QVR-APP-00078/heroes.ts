import type { Guard } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { Place } from '../slotgame/stage/scenery'

/** The free games of the turtle, of the firebird, and of both. Their numbers are those of their pictures. */
export const KINDS = ['FS1', 'FS2', 'FS3'] as const
export const kindOf = ({ math }: Game): number => Math.max(0, (KINDS as readonly string[]).indexOf(math.shown))
export const isKind =
  (kind: number): Guard =>
  (game) =>
    kindOf(game) === kind

/** The heroes stand beside the reels, and come to the middle to open their free games. */
export interface Hero {
  skeleton: string
  /** Beside the reels of the base game, and how large there. */
  home: Place
  size: number
  column: string
  sound: string
}
const TURTLE: Hero = {
  skeleton: 'turtle_json',
  home: [102, 176],
  size: 1,
  column: 'WaterColEff',
  sound: 'sound_transwater',
}
const FIREBIRD: Hero = {
  skeleton: 'firebird_json',
  home: [1138, 206],
  size: 0.66,
  column: 'FireColEff',
  sound: 'sound_transfire',
}
export const HEROES = [TURTLE, FIREBIRD] as const

export interface Pose {
  at: Place
  turn: number
  /** A hero that looks the other way has a width below 0. */
  scale: readonly [x: number, y: number]
}
/** A hero in the free games of a kind: how it stands while they are told, and beside their reels. */
export interface Role extends Hero {
  tells: Pose
  rests: Pose
}

const [NEAR, MIRRORED] = [
  [2, 2],
  [-2, 2],
] as const
const rests = (at: Place, turn: number, size: number): Pose => ({ at, turn, scale: [size, size] })

/** Who opens the free games of each kind, from the lowest to the highest, and where they are told. */
export const casts: readonly { roles: readonly Role[]; plate: Place }[] = [
  {
    roles: [{ ...TURTLE, tells: { at: [1108, 350], turn: -12, scale: NEAR }, rests: rests([1195, 350], 0, 1) }],
    plate: [537, 328],
  },
  {
    roles: [{ ...FIREBIRD, tells: { at: [1108, 350], turn: -15, scale: NEAR }, rests: rests([1195, 350], 0, 1) }],
    plate: [537, 328],
  },
  {
    roles: [
      { ...TURTLE, tells: { at: [1102, 350], turn: 15, scale: MIRRORED }, rests: rests([1195, 235], 12, 0.75) },
      { ...FIREBIRD, tells: { at: [178, 350], turn: -15, scale: NEAR }, rests: rests([1217, 450], -5, 0.75) },
    ],
    plate: [640, 328],
  },
]
