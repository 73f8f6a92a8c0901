import type { Packs } from './packs'

/** A playing effect. */
export interface SoundHandle {
  stop(fade?: number): void
  /** 0 to 1. */
  volume: number
}

export interface PlaySound {
  loop?: boolean
  volume?: number
  /** Seconds in which music comes in; it crosses what played before when left out. */
  fade?: number
}

/** One music channel and any number of effects. Files are named by their path below the resource folder. */
export interface Sound {
  /** Turns everything on or off; what loops goes on unheard. */
  muted: boolean
  /** Of the music channel, 0 to 1. */
  musicVolume: number
  effect(path: string, options?: PlaySound): SoundHandle
  /** Plays music in a loop, in place of what played before. Asking for what plays already changes nothing. */
  music(path: string, options?: PlaySound): void
  stopMusic(fade?: number): void
  /** Glides the music to a volume. */
  fadeMusic(volume: number, seconds: number): void
  /** Lets whatever music plays step back for a while, and come back with 1. */
  duck(volume: number, seconds: number): void
  stopEffects(): void
  /** Fetches effects before they are needed. */
  load(paths: readonly string[]): Promise<void>
  /** Forgets files that a game or page brought along. */
  release(paths: readonly string[]): void
}

/** For running without drawing: remembers what should sound. */
export class SilentSound implements Sound {
  muted = false
  musicVolume = 1
  /** The music that would play. */
  playing?: string
  /** All effects asked for, the last one last. */
  readonly effects: string[] = []

  effect(path: string, options: PlaySound = {}): SoundHandle {
    this.effects.push(path)
    if (this.effects.length > 100) this.effects.shift()
    return { stop: () => {}, volume: options.volume ?? 1 }
  }
  music(path: string): void {
    this.playing = path
  }
  stopMusic(): void {
    this.playing = undefined
  }
  fadeMusic(volume: number): void {
    this.musicVolume = volume
  }
  duck(): void {}
  stopEffects(): void {}
  async load(): Promise<void> {}
  release(): void {}
}

/**
 * Opens the browser's sound at the first touch: nothing is played before, and opening it would hold up the start. Until
 * then it remembers what should play.
 */
export class TouchedSound implements Sound {
  private sound: Sound

  constructor(open: () => Sound) {
    const silent = new SilentSound()
    this.sound = silent
    const kinds = ['pointerdown', 'keydown'] as const
    const begin = () => {
      for (const kind of kinds) removeEventListener(kind, begin, true)
      this.sound = open()
      this.sound.muted = silent.muted
      if (silent.playing) this.sound.music(silent.playing, { volume: silent.musicVolume })
    }
    for (const kind of kinds) addEventListener(kind, begin, true)
  }

  get muted(): boolean {
    return this.sound.muted
  }
  set muted(muted: boolean) {
    this.sound.muted = muted
  }
  get musicVolume(): number {
    return this.sound.musicVolume
  }
  set musicVolume(volume: number) {
    this.sound.musicVolume = volume
  }
  effect(path: string, options?: PlaySound): SoundHandle {
    return this.sound.effect(path, options)
  }
  music(path: string, options?: PlaySound): void {
    this.sound.music(path, options)
  }
  stopMusic(fade?: number): void {
    this.sound.stopMusic(fade)
  }
  fadeMusic(volume: number, seconds: number): void {
    this.sound.fadeMusic(volume, seconds)
  }
  duck(volume: number, seconds: number): void {
    this.sound.duck(volume, seconds)
  }
  stopEffects(): void {
    this.sound.stopEffects()
  }
  load(paths: readonly string[]): Promise<void> {
    return this.sound.load(paths)
  }
  release(paths: readonly string[]): void {
    this.sound.release(paths)
  }
}

interface Voice extends SoundHandle {
  path: string
  source?: AudioBufferSourceNode
  gain: GainNode
  loop: boolean
  stopped: boolean
  begun: number
}

/** A decoded file. One that goes round has 0.1 s of its end before its beginning, and of its beginning after its end. */
interface Clip {
  buffer: AudioBuffer
  /** Seconds of the loop itself. */
  loop?: number
}
const AROUND = 0.1

/** No sound ends faster than this: a cut clicks. */
const SOFTEST = 0.03
/** Old music gives way to new in this time. */
const CROSSING = 0.3
/** Sounds that are over soon by themselves are not cut. */
const SHORT = 0.8
/** The same sound started twice at once is only louder. */
const AT_ONCE = 0.06
/** However much sounds at once, nothing is distorted. */
export const LIMITER: DynamicsCompressorOptions = { threshold: -3, knee: 0, ratio: 20, attack: 0.003, release: 0.2 }
/** What the limiter adds is taken off before it. */
export const LEVEL = 10 ** (-1.7 / 20)

/** The browser's sound. */
export class WebSound implements Sound {
  private readonly context = new AudioContext()
  private readonly master = this.context.createGain()
  private readonly band = this.context.createGain()
  private readonly clips = new Map<string, Promise<Clip | undefined>>()
  private readonly voices = new Set<Voice>()
  private current?: Voice
  private _muted = false
  private _musicVolume = 1

  constructor(private readonly packs: Packs) {
    const limiter = new DynamicsCompressorNode(this.context, LIMITER)
    this.band.connect(this.master).connect(limiter).connect(this.context.destination)
    this.muted = false
    // A call or another application may have taken the sound away. On iPhones a touch counts once it has ended.
    const wake = () => {
      if (this.context.state !== 'running') void this.context.resume()
    }
    for (const kind of ['pointerdown', 'pointerup', 'touchend', 'keydown'] as const) addEventListener(kind, wake, true)
    document.addEventListener('visibilitychange', () => {
      this.muted = this._muted
    })
  }

  get muted(): boolean {
    return this._muted
  }
  set muted(muted: boolean) {
    this._muted = muted
    this.master.gain.value = muted || document.hidden ? 0 : LEVEL
  }

  get musicVolume(): number {
    return this._musicVolume
  }
  set musicVolume(volume: number) {
    this.fadeMusic(volume, 0)
  }

  effect(path: string, { loop = false, volume = 1 }: PlaySound = {}): SoundHandle {
    const now = this.context.currentTime
    for (const voice of this.voices)
      if (!loop && voice.path === path && voice !== this.current && now - voice.begun < AT_ONCE) return voice
    const voice = this.voice(path, loop, volume, this.master)
    // An effect from before the first touch would come late; a loop is wanted whenever it comes.
    if (loop || this.context.state === 'running') void this.begin(voice)
    return voice
  }

  music(path: string, { loop = true, volume, fade = CROSSING }: PlaySound = {}): void {
    if (volume !== undefined) this._musicVolume = volume
    const { current } = this
    if (current?.path === path && !current.stopped) {
      this.fadeMusic(this._musicVolume, 0)
      return
    }
    // What hasn't come yet needn't any more.
    if (!current?.source) current?.stop()
    const voice = this.voice(path, loop, 0, this.band)
    this.current = voice
    // The old music goes on until the new can take over. All that is seen and heard before it comes first.
    const take = () => {
      if (current) this.endMusic(current, Math.min(fade, CROSSING))
      if (this.current === voice) this.glide(voice.gain, this._musicVolume, fade)
    }
    // What has been fetched already keeps nobody waiting.
    void (this.clips.has(path) ? Promise.resolve() : this.packs.quiet()).then(() => this.begin(voice)).then(take)
  }

  stopMusic(fade = 0): void {
    const { current } = this
    this.current = undefined
    for (const voice of this.voices) if (voice.loop && voice === current) this.endMusic(voice, fade)
  }

  private endMusic(voice: Voice, fade: number): void {
    voice.stop(fade)
    // Decoded music is large and seldom comes back soon.
    if (this.current?.path !== voice.path) this.clips.delete(voice.path)
  }

  fadeMusic(volume: number, seconds: number): void {
    this._musicVolume = volume
    if (this.current) this.glide(this.current.gain, volume, seconds)
  }

  duck(volume: number, seconds: number): void {
    this.glide(this.band, volume, seconds)
  }

  stopEffects(): void {
    for (const voice of [...this.voices]) if (voice !== this.current) voice.stop()
  }

  async load(paths: readonly string[]): Promise<void> {
    await Promise.all(paths.map((path) => this.clip(path)))
  }

  release(paths: readonly string[]): void {
    for (const path of paths) this.clips.delete(path)
  }

  private voice(path: string, loop: boolean, volume: number, to: AudioNode): Voice {
    const gain = this.context.createGain()
    gain.gain.value = volume
    gain.connect(to)
    const voice: Voice = {
      path,
      gain,
      loop,
      stopped: false,
      begun: this.context.currentTime,
      get volume() {
        return gain.gain.value
      },
      set volume(volume: number) {
        gain.gain.value = volume
      },
      stop: (fade = 0) => {
        if (voice.stopped) return
        voice.stopped = true
        this.voices.delete(voice)
        const { source } = voice
        if (!source) gain.disconnect()
        else if (loop || fade > 0 || source.buffer!.duration > SHORT) {
          const seconds = Math.max(SOFTEST, fade)
          this.glide(gain, 0, seconds)
          source.stop(this.context.currentTime + seconds)
        }
      },
    }
    this.voices.add(voice)
    return voice
  }

  private async begin(voice: Voice): Promise<void> {
    if (voice.stopped) return
    const clip = await this.clip(voice.path)
    if (!clip || voice.stopped) return
    const source = this.context.createBufferSource()
    source.buffer = clip.buffer
    source.loop = voice.loop
    source.connect(voice.gain)
    source.onended = () => {
      voice.stopped = true
      voice.gain.disconnect()
      this.voices.delete(voice)
    }
    voice.source = source
    if (clip.loop) {
      source.loopStart = AROUND
      source.loopEnd = AROUND + clip.loop
    }
    source.start(0, clip.loop ? AROUND : 0)
  }

  private clip(path: string): Promise<Clip | undefined> {
    let clip = this.clips.get(path)
    if (!clip) {
      clip = this.fetch(path).catch((error) => {
        console.warn(`${path}: ${error.message}`)
        return undefined
      })
      this.clips.set(path, clip)
    }
    return clip
  }

  private async fetch(path: string): Promise<Clip> {
    const data = await (await this.packs.read(path)).arrayBuffer()
    // The mark at the head of a file that goes round tells how long it is without its surroundings.
    const mark = /loop=([\d.]+)/.exec(new TextDecoder('latin1').decode(data.slice(0, 512)))
    const buffer = await this.context.decodeAudioData(data)
    return { buffer, loop: mark ? Number(mark[1]) : undefined }
  }

  private glide(gain: GainNode, volume: number, seconds: number): void {
    const now = this.context.currentTime
    gain.gain.cancelScheduledValues(now)
    gain.gain.setValueAtTime(gain.gain.value, now)
    gain.gain.linearRampToValueAtTime(volume, now + Math.max(0.01, seconds))
  }
}
