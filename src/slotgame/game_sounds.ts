import type { Sound, SoundHandle, Timer } from '../engine'
import { SoundChain, type SoundStep } from '../lib/widgets'
import type { Tier } from './definition'
import type { Game } from './game'
import { type CountEnd, type SoundChains, type SoundKey, type SoundOp, titleOf } from './sounds'
import type { State } from './states'

const [BASE, FREE] = ['sound_basebackground', 'sound_featurebackground']
/** How loud music is behind what it makes room for. */
const AWAY = 0.2
/** Seconds in which it steps back, and comes back. */
const [STEPS_BACK, COMES_BACK] = [0.15, 0.8]
/** The jingle of the total, and its seconds. */
const [JINGLE, JINGLES] = ['sound_checkbonus', 4]
/** Seconds for which the end of a count is heard before a free game or a pick strikes up. */
const RINGS = 0.5
/** Seconds in which what begins with its first beat is there. */
const AT_ONCE = 0.05
/** Half a beat of the bands that celebrate. */
const HALF_BEAT = 0.25

type Count = CountEnd extends `${infer What} ${string}` ? What : never

const musicIn = (ops: readonly SoundOp[] = []): readonly string[] =>
  ops.flatMap((op) => ('music' in op ? [op.music] : []))

/** Plays a game's sounds by key, and by the states it enters. */
export class GameSounds {
  private readonly chains: Record<keyof SoundChains, SoundChain>
  private readonly playing = new Map<SoundHandle, string>()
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
  /** What is counted now, and how large a win it is. */
  private counting?: { what: Count; tier?: Tier }
  /** Music makes room for something. */
  private away = false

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
    this.endCount('cut')
    this.makeRoom(state)
    this.hear(state)
    if (state === 'F_TRIGGER') this.fetchMusic()
  }

  private hear(event: State | CountEnd): void {
    for (const op of this.game.def.sounds[event] ?? []) if (op.when?.(this.game) ?? true) this.do(op)
  }

  /** A count begins; whatever ends it is heard then. */
  beginCount(what: Count): void {
    this.counting = { what, tier: this.game.tier() }
  }

  endCount(how: 'counted' | 'cut' = 'counted'): void {
    const { counting, game } = this
    if (!counting) return
    const { what } = counting
    this.hear(game.def.sounds[`${what} ${how}`] ? `${what} ${how}` : `${what} counted`)
    this.counting = undefined
  }

  /** Music steps back under fanfares, and from the title of a large win until it stands there. */
  private makeRoom(state: State): void {
    const { controller, def } = this.game
    const { phase } = controller
    if (phase === 'trigger' || (def.introIn.includes(state) && this.game.tier())) this.duck(AWAY)
    else if (phase !== 'count') this.comeBack()
  }

  private duck(volume: number): void {
    this.away = volume < 1
    this.sound.duck(volume, this.away ? STEPS_BACK : COMES_BACK)
  }

  private comeBack(): void {
    if (this.away) this.duck(1)
  }

  /** Who comes back to a free game hears its music at once, or that of the pick that waits. */
  resume(): void {
    const { def, controller } = this.game
    const [first] = musicIn(def.sounds.F_TRANSLATE)
    if (!this.music) this.playMusic(this.ofModule((def.picks[controller.state] && first) || FREE))
  }

  /** What the free game will play is there when it begins. */
  private fetchMusic(): void {
    const keys = Object.values(this.game.def.sounds).flatMap(musicIn)
    const paths = [
      ...new Set(keys.filter((key) => key !== this.music).map((key) => this.game.def.res[this.ofModule(key)])),
    ]
    void this.sound.load(paths.flatMap((path) => path ?? []))
  }

  /** Fetches effects by their keys. */
  load(keys: readonly string[]): Promise<void> {
    return this.sound.load(keys.flatMap((key) => this.game.def.res[key] ?? []))
  }

  do(op: SoundOp): void {
    const { game } = this
    if (op.after) game.controller.after(op.after, () => this.do({ ...op, after: 0 }))
    else if ('play' in op) this.playNow(op)
    else if ('inTurn' in op) this.playNext(op.inTurn)
    else if ('roll' in op) this.roll(op.roll === 'band' ? (game.tier() ?? 'winRolling') : op.roll)
    else if ('end' in op) this.endChains(op.end)
    else if ('duck' in op) this.duck(op.duck)
    else if ('music' in op) this.playMusic(this.ofModule(op.music), op.fade)
    else if (op.stop === 'chains') this.stopChains()
    else if (op.stop === 'effects') this.stopEffects()
    else if (op.stop === 'music') this.stopMusic()
    else this.stopEffects(op.stop)
  }

  private playNow({ play, loop }: Extract<SoundOp, { play: unknown }> & { loop?: boolean }): void {
    const { game } = this
    if (play === JINGLE) {
      this.duck(AWAY)
      game.controller.after(JINGLES, () => game.controller.state === 'F_CHEKRESULT' && this.comeBack())
    }
    this.play(typeof play === 'string' ? play : play(game), loop)
  }

  private endChains(ending: SoundKey | 'band'): void {
    // What was counted before ends as large as the win that is shown.
    const tier = this.counting ? this.counting.tier : this.game.tier()
    if (ending === 'band' && tier) this.endBand(tier)
    else this.stopChains(ending === 'band' ? 'sound_winrollingend' : ending)
  }

  /** A kind of free spins may have music of its own in place of the common one. */
  private ofModule(music: string): string {
    const { def, math } = this.game
    return music === FREE ? (def.modules[math.module]?.music ?? music) : music
  }

  /** A key that names no sound is silent. */
  play(key: string, loop = false): SoundHandle | undefined {
    const path = this.game.def.res[key]
    if (!path) return undefined
    const handle = this.sound.effect(path, { loop })
    this.playing.set(handle, key)
    if (this.playing.size > 40) this.playing.delete(this.playing.keys().next().value!)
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
    // It rings out, whatever stops effects meanwhile.
    const handle = this.play(ending)
    if (handle) this.playing.delete(handle)
    this.ringsUntil = this.game.engine.clock.now + RINGS
  }

  /** All of them, or one by its key. */
  stopEffects(only?: string): void {
    for (const [handle, key] of this.playing)
      if (!only || key === only) {
        handle.stop()
        this.playing.delete(handle)
      }
  }

  playMusic(key: string, fade = 0): void {
    const path = this.game.def.res[key]
    if (!path || this.music === key) return
    this.music = key
    if (key === BASE) this.sound.music(path, { volume: 1, fade })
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
    if (!music) return
    this.stopMusic()
    this.playMusic(music)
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
