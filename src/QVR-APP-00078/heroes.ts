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
  /** Beside the reels, and how large there. */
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
  home: [1160, 212],
  size: 0.8,
  column: 'FireColEff',
  sound: 'sound_transfire',
}
export const HEROES = [TURTLE, FIREBIRD] as const

/** Where the heroes of each kind come from, where they stand in the middle, and what they tell. */
export const casts: readonly { heroes: readonly (Hero & { from: Place; at: Place })[]; plate: Place }[] = [
  { heroes: [{ ...TURTLE, from: [1900, -300], at: [1000, 350] }], plate: [430, 370] },
  { heroes: [{ ...FIREBIRD, from: [1900, -300], at: [1000, 350] }], plate: [430, 370] },
  {
    heroes: [
      { ...TURTLE, from: [1630, 350], at: [178, 350] },
      { ...FIREBIRD, from: [-350, 350], at: [1102, 350] },
    ],
    plate: [640, 370],
  },
]
