import type { SoundStep } from '../lib/widgets'
import type { Tier } from './definition'
import { type Guard, guards } from './flow'
import type { Game } from './game'
import type { State } from './states'

/** Long sounds by what they accompany. */
export interface SoundChains {
  winRolling: readonly SoundStep[]
  particle: readonly SoundStep[]
  big: readonly SoundStep[]
  mega: readonly SoundStep[]
  super: readonly SoundStep[]
}

export type SoundKey = `sound_${string}`

/** What happens to the sounds of a game. */
export type SoundOp = {
  when?: Guard
  /** Seconds later. */
  after?: number
} & (
  | { play: SoundKey | ((game: Game) => SoundKey); loop?: boolean }
  /** Plays one of these after the other, each time the next. */
  | { inTurn: readonly SoundKey[] }
  /** Plays music in a loop; what plays already goes on. That of the base game comes in within so many seconds. */
  | { music: string; fade?: number }
  /** Starts a long sound made of several files, until something stops it; 'band' is that of a large win. */
  | { roll: keyof SoundChains | 'band' }
  /** Stops the long sound, and is heard when it has; for 'band' the larger the win, the more its band makes of the end. */
  | { end: SoundKey | 'band' }
  /** Also one effect, by its key. The end of a count rings out. */
  | { stop: 'chains' | 'effects' | 'music' | SoundKey }
  /** Lowers the music until the win stands there in full. */
  | { duck: number }
)

/** A count of credits comes to its end by itself, or is cut short. Where both sound alike, a game has no row for 'cut'. */
export type CountEnd = `${'base' | 'scatters' | 'free'} ${'counted' | 'cut'}`

/** What is heard when a state begins, or a count ends. Music makes room for fanfares, large wins and jingles by itself. */
export type Sounds = Partial<Record<State | CountEnd, readonly SoundOp[]>>

/** The same, if the game agrees. */
export const when = (guard: Guard, ...ops: readonly SoundOp[]): readonly SoundOp[] =>
  ops.map((op) => ({ ...op, when: guard }))

export const LONG: SoundOp = { stop: 'chains' }
export const EFFECTS: SoundOp = { stop: 'effects' }
export const MUSIC: SoundOp = { stop: 'music' }
export const RINGS: SoundOp = { end: 'sound_winrollingend' }
export const TOTAL: SoundOp = { play: 'sound_checkbonus' }
export const BASE_MUSIC: SoundOp = { music: 'sound_basebackground' }
export const FREE_MUSIC: SoundOp = { music: 'sound_featurebackground' }
/** The music of the base game comes back softly. */
export const SOFTLY: SoundOp = { ...BASE_MUSIC, fade: 1 }

/** The wins that are shown are counted. */
export const pays: Guard = ({ math }) => math.amounts.shown > 0
export const scattersPay: Guard = ({ math }) => math.triggerPay() > 0
/** The spin has won more than the scatters that open its free game pay. */
export const othersPay: Guard = ({ math }) => (math.current?.total ?? 0) > math.triggerPay()
export const isSmall: Guard = (game) => guards.hasWin(game) && !guards.tier(game)

export const titleOf = (tier: Tier): SoundKey => `sound_${tier[0]!.toUpperCase()}${tier.slice(1)}win`
/** The title of a large win is called out. */
export const TITLE = when(guards.tier, { play: (game) => titleOf(game.tier()!) })

const ROLL: SoundOp = { roll: 'winRolling' }
/** Scatters are counted while their fanfare goes on. */
export const COUNTS_SCATTERS = [LONG, ...when(scattersPay, ROLL)] as const
/** A win is announced. */
export const ANNOUNCED = [...when(guards.hasWin, EFFECTS, LONG), ...TITLE, ...when(isSmall, ROLL)] as const
/** A large win is counted. */
export const BAND = when(guards.tier, { roll: 'band' })
export const REEL_EFFECTS: SoundOp = { inTurn: ['sound_reeleffect1', 'sound_reeleffect2', 'sound_reeleffect3'] }

/** Symbols change after the wins of a free spin, and pay again. */
export const CHANGES = {
  F_CHANGESYB_PRESHOWWIN: [LONG, { play: 'sound_changesyb' }],
  F_CHANGESYB_SHOWWIN: when(pays, ROLL),
} satisfies Sounds

/** The sounds of the reference game; those of its picks are its own. */
export const REFERENCE_SOUNDS = {
  PRE_SHOWWIN: [...ANNOUNCED, SOFTLY],
  SHOWWIN: BAND,
  'base counted': [EFFECTS, { end: 'band' }],
  WAIT: [LONG],
  F_TRIGGER: [{ play: 'sound_trigger' }],
  F_SHOWSCATTERWIN: [EFFECTS, ...COUNTS_SCATTERS],
  'scatters counted': [EFFECTS, RINGS],
  F_TRANSLATE: [EFFECTS, LONG, FREE_MUSIC],
  F_SPIN: [FREE_MUSIC],
  F_SHOWWIN: when(pays, ROLL),
  'free counted': [RINGS],
  F_WAIT: [LONG],
  F_RETRIGGER: [{ play: 'sound_retrigger' }],
  F_SHOW_RETIGGER: [{ stop: 'sound_retrigger' }],
  F_CHEKRESULT: [EFFECTS, MUSIC, TOTAL],
} satisfies Sounds
