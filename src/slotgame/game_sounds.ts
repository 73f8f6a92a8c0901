import type { Sound, SoundHandle, Timer } from '../engine'
import { SoundChain, type SoundStep } from '../lib/widgets'
import type { Tier } from './definition'
import { type Guard, guards } from './flow'
import type { Game } from './game'
import type { State } from './states'

/** What happens to the sounds of a game. */
export type SoundOp =
  /** Plays an effect by its key; in a loop until effects are stopped. */
  | { play: string; loop?: boolean }
  /** Plays one of these after the other, each time the next. */
  | { inTurn: readonly string[] }
  /** Plays music in a loop; `fresh` from its beginning even when it plays already. */
  | { music: string; fresh?: boolean }
  /** Starts a long sound made of several files, until something stops it. */
  | { roll: keyof SoundChains }
  /** Stops the long sound, and is heard when it has. */
  | { end: string }
  | { stop: 'chains' | 'effects' | 'music' }
  /** Lowers or raises the music for as long as it plays. */
  | { duck: number }

export interface SoundCue {
  /** A state that begins; 'intro' is any that announces a win, and 'count' comes when a win has been counted. */
  on: State | 'intro' | 'count'
  when?: Guard
  do: readonly SoundOp[]
}

/** Long sounds by what they accompany. */
export interface SoundChains {
  winRolling: readonly SoundStep[]
  particle: readonly SoundStep[]
  big: readonly SoundStep[]
  mega: readonly SoundStep[]
  super: readonly SoundStep[]
}

const BASE = 'sound_basebackground'
const triggerPays: Guard = ({ math }) => math.triggerPay() > 0

/** How loud music is behind what it makes room for. */
const AWAY = 0.2
/** Seconds in which it steps back, and comes back. */
const [STEPS_BACK, COMES_BACK] = [0.15, 0.8]
/** When the jingle of the total has sunk, the base game's music begins behind it. */
const [AFTER_TOTAL, BEHIND_TOTAL] = [2.5, 0.5]
/** Seconds for which the end of a count is heard before a free game or a pick strikes up. */
const RINGS = 0.5
/** Seconds in which what begins with its first beat is there. */
const AT_ONCE = 0.05
/** Half a beat of the bands that celebrate. */
const HALF_BEAT = 0.25

const titleOf = (tier: Tier): string => `sound_${tier[0]!.toUpperCase()}${tier.slice(1)}win`

/** Call out the title of a large win while it flies in. */
export const TITLE_CALLS: readonly SoundCue[] = (['super', 'mega', 'big'] as const).map((tier) => ({
  on: 'intro',
  when: (game) => game.tier() === tier,
  do: [{ play: titleOf(tier) }],
}))

/** The sounds of the reference game. All rows of a state count, in their order. */
export const REFERENCE_CUES: readonly SoundCue[] = [
  { on: 'intro', when: guards.hasWin, do: [{ stop: 'effects' }, { stop: 'chains' }] },
  // The music makes room for fanfares and for the band of a large win.
  { on: 'intro', when: guards.tier, do: [{ duck: AWAY }] },
  ...(['F_TRIGGER', 'F_RETRIGGER'] as const).map((on): SoundCue => ({ on, do: [{ duck: AWAY }] })),
  ...(['WAIT', 'F_WAIT', 'F_TRANSLATE', 'F_SHOW_RETIGGER'] as const).map((on): SoundCue => ({ on, do: [{ duck: 1 }] })),
  ...TITLE_CALLS,
  { on: 'intro', when: (game) => guards.hasWin(game) && !game.tier(), do: [{ roll: 'winRolling' }] },
  { on: 'count', do: [{ end: 'sound_winrollingend' }] },
  { on: 'PRE_SHOWWIN', do: [{ music: 'sound_basebackground' }] },
  { on: 'WAIT', do: [{ stop: 'chains' }] },
  { on: 'F_WAIT', do: [{ stop: 'chains' }] },
  { on: 'F_TRIGGER', do: [{ play: 'sound_trigger' }] },
  { on: 'F_SHOWSCATTERWIN', do: [{ stop: 'effects' }, { stop: 'chains' }] },
  { on: 'F_SHOWSCATTERWIN', when: triggerPays, do: [{ roll: 'winRolling' }] },
  // The end of the count rings out.
  { on: 'F_TRANSLATE', do: [{ stop: 'chains' }] },
  { on: 'F_SPIN', do: [{ music: 'sound_featurebackground' }] },
  {
    on: 'F_SHOWWIN',
    // What comes after a change of symbols is counted then.
    when: ({ math, def, controller }) => math.amounts.shown > 0 && !def.introIn.includes(controller.previous),
    do: [{ roll: 'winRolling' }],
  },
  {
    on: 'F_CHEKRESULT',
    do: [{ stop: 'effects' }, { stop: 'music' }, { duck: BEHIND_TOTAL }, { play: 'sound_checkbonus' }],
  },
  { on: 'F_RETRIGGER', do: [{ play: 'sound_retrigger' }] },
  { on: 'F_SHOW_RETIGGER', do: [{ stop: 'effects' }] },
]

/** Where there is nothing to pick, the free game has its music from the start. */
export const FREE_MUSIC_AT_ONCE: readonly SoundCue[] = [
  { on: 'F_TRANSLATE', do: [{ music: 'sound_featurebackground' }] },
  { on: 'F_WAIT_START', do: [{ music: 'sound_featurebackground' }] },
]

/** The music steps back in these states, until the win stands there in full. */
export const duckMusic = (volume: number, states: readonly State[], when: Guard = guards.hasWin): readonly SoundCue[] =>
  states.map((on) => ({ on, when, do: [{ duck: volume }] }))

/** The sounds of the reference game without some, for which a game has its own. */
export const cuesWithout = (...keys: readonly string[]): readonly SoundCue[] =>
  REFERENCE_CUES.map((cue) => ({ ...cue, do: cue.do.filter((op) => !('play' in op && keys.includes(op.play))) }))

/** Plays a game's sounds by key, and by the states it enters. */
export class GameSounds {
  private readonly chains: Record<keyof SoundChains, SoundChain>
  private readonly playing = new Set<SoundHandle>()
  /** Which of the effects that play in turn comes next, and the one before. */
  private readonly turns = new Map<readonly string[], { next: number; last?: SoundHandle }>()
  private music?: string
  /** When the band of a large win began. */
  private bandSince?: number
  /** Its next half beat, on which it stops. */
  private closing?: Timer
  /** What is heard then. */
  private ending?: string
  /** Until when the end of a count is heard. */
  private ringsUntil = 0

  constructor(
    private readonly game: Game,
    private readonly sound: Sound,
    chains: SoundChains,
  ) {
    const chain = (steps: readonly SoundStep[]) =>
      game.scene.add(
        new SoundChain(
          sound,
          steps.flatMap(([key, seconds]) => {
            const path = game.def.res[key]
            return path ? [[path, seconds] as const] : []
          }),
        ),
      )
    this.chains = {
      winRolling: chain(chains.winRolling),
      particle: chain(chains.particle),
      big: chain(chains.big),
      mega: chain(chains.mega),
      super: chain(chains.super),
    }
  }

  enter(state: State): void {
    const { game } = this
    if (game.def.introIn.includes(state)) this.cue('intro')
    this.cue(state)
    if (state === 'F_TRIGGER') this.fetchMusic()
    if (state === 'F_CHEKRESULT')
      game.controller.after(AFTER_TOTAL, () => {
        if (game.controller.state === state) this.playMusic(BASE)
      })
  }

  /** What the free game will play is there when it begins. */
  private fetchMusic(): void {
    const keys = this.game.def.soundCues.flatMap((cue) => cue.do).flatMap((op) => ('music' in op ? [op.music] : []))
    const paths = [
      ...new Set(keys.filter((key) => key !== this.music).map((key) => this.game.def.res[this.ofModule(key)])),
    ]
    void this.sound.load(paths.flatMap((path) => path ?? []))
  }

  /** Fetches effects by their keys. */
  load(keys: readonly string[]): Promise<void> {
    return this.sound.load(keys.flatMap((key) => this.game.def.res[key] ?? []))
  }

  cue(event: SoundCue['on']): void {
    for (const cue of this.game.def.soundCues)
      if (cue.on === event && (cue.when?.(this.game) ?? true)) for (const op of cue.do) this.do(op)
  }

  do(op: SoundOp): void {
    if ('play' in op) this.play(op.play, op.loop)
    else if ('inTurn' in op) this.playNext(op.inTurn)
    else if ('roll' in op) this.roll(op.roll)
    else if ('end' in op) this.stopChains(op.end)
    else if ('duck' in op) this.sound.duck(op.duck, op.duck < 1 ? STEPS_BACK : COMES_BACK)
    else if ('music' in op) this.playMusic(this.ofModule(op.music), op.fresh)
    else if (op.stop === 'chains') this.stopChains()
    else if (op.stop === 'effects') this.stopEffects()
    else this.stopMusic()
  }

  /** A kind of free spins may have music of its own in place of the common one. */
  private ofModule(music: string): string {
    const { def, math } = this.game
    return music === 'sound_featurebackground' ? (def.modules[math.module]?.music ?? music) : music
  }

  /** A key that names no sound is silent. */
  play(key: string, loop = false): SoundHandle | undefined {
    const path = this.game.def.res[key]
    if (!path) return undefined
    const handle = this.sound.effect(path, { loop })
    this.playing.add(handle)
    if (this.playing.size > 40) this.playing.delete(this.playing.values().next().value!)
    return handle
  }

  private playNext(keys: readonly string[]): void {
    const turn = this.turns.get(keys) ?? { next: 0 }
    this.turns.set(keys, turn)
    turn.last?.stop()
    turn.last = this.play(keys[turn.next % keys.length]!)
    turn.next++
  }

  roll(name: keyof SoundChains): void {
    this.cutChains()
    this.chains[name].play(true)
    if (name !== 'winRolling') this.bandSince = this.game.engine.clock.now
  }

  /** Stops the long sounds, a band on its beat, and then plays what ends them. */
  stopChains(ending = this.ending): void {
    const { controller, engine } = this.game
    this.ending = ending
    if (this.bandSince === undefined) this.cutChains()
    else {
      const played = engine.clock.now - this.bandSince
      this.closing ??= controller.after(HALF_BEAT - (played % HALF_BEAT), () => this.cutChains())
    }
  }

  /** The title of a large win flies in, and all else makes room for it. */
  announce(tier: Tier): void {
    this.stopEffects()
    this.do({ duck: AWAY })
    this.play(titleOf(tier))
  }

  /** The larger the win, the more its band makes of the end. */
  endBand(tier: Tier): void {
    this.stopChains(`${titleOf(tier)}_Particle_end`)
  }

  private cutChains(): void {
    const { ending } = this
    this.closing?.stop()
    this.closing = this.bandSince = this.ending = undefined
    for (const chain of Object.values(this.chains)) chain.stop()
    if (!ending) return
    this.play(ending)
    this.ringsUntil = this.game.engine.clock.now + RINGS
  }

  stopEffects(): void {
    for (const handle of this.playing) handle.stop()
    this.playing.clear()
  }

  playMusic(key: string, fresh = false): void {
    const path = this.game.def.res[key]
    if (!path || (this.music === key && !fresh)) return
    this.music = key
    if (fresh) this.sound.stopMusic()
    if (key === BASE) this.sound.music(path, { volume: 1, fade: this.game.def.musicFade })
    else this.strikeUp(key, path)
  }

  /** A free game and a pick begin with their first beat, when the end of a count has rung out. */
  private strikeUp(key: string, path: string): void {
    const { controller, engine } = this.game
    const begin = async () => {
      await this.sound.load([path])
      if (this.music !== key) return
      this.sound.duck(1, AT_ONCE)
      this.sound.music(path, { volume: 1, fade: AT_ONCE })
    }
    this.sound.duck(AWAY, STEPS_BACK)
    // The count may end in this very step.
    controller.after(0, () => controller.after(this.ringsUntil - engine.clock.now, begin))
  }

  /** Something else has played meanwhile. */
  resumeMusic(): void {
    const { music } = this
    if (music) this.playMusic(music, true)
  }

  stopMusic(): void {
    this.music = undefined
    this.sound.stopMusic()
  }

  /** Everything falls silent: the player leaves. */
  end(): void {
    this.ending = undefined
    this.cutChains()
    this.stopEffects()
    this.stopMusic()
    this.sound.duck(1, 0)
  }
}
