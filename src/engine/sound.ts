/** A playing effect. */
export interface SoundHandle {
  stop(fade?: number): void
  /** 0 to 1. */
  volume: number
}

export interface PlaySound {
  loop?: boolean
  volume?: number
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
  stopEffects(): void {}
  async load(): Promise<void> {}
  release(): void {}
}

interface Voice extends SoundHandle {
  path: string
  source?: AudioBufferSourceNode
  gain: GainNode
  loop: boolean
  stopped: boolean
}

/** The browser's sound. It is silent until the first touch; then the music that should play by then plays. */
export class WebSound implements Sound {
  private readonly context = new AudioContext()
  private readonly master = this.context.createGain()
  private readonly buffers = new Map<string, Promise<AudioBuffer | undefined>>()
  private readonly voices = new Set<Voice>()
  private current?: Voice
  private _muted = false
  private _musicVolume = 1

  constructor(private readonly root: string) {
    this.master.connect(this.context.destination)
    const wake = () => {
      if (this.context.state === 'suspended') void this.context.resume()
    }
    for (const kind of ['pointerdown', 'pointerup', 'keydown'] as const) addEventListener(kind, wake, true)
    document.addEventListener('visibilitychange', () => {
      this.master.gain.value = this._muted || document.hidden ? 0 : 1
    })
  }

  get muted(): boolean {
    return this._muted
  }
  set muted(muted: boolean) {
    this._muted = muted
    this.master.gain.value = muted ? 0 : 1
  }

  get musicVolume(): number {
    return this._musicVolume
  }
  set musicVolume(volume: number) {
    this.fadeMusic(volume, 0)
  }

  effect(path: string, { loop = false, volume = 1 }: PlaySound = {}): SoundHandle {
    const voice = this.voice(path, loop, volume)
    // An effect from before the first touch would come late; a loop is wanted whenever it comes.
    if (loop || this.context.state === 'running') void this.begin(voice)
    return voice
  }

  music(path: string, { loop = true, volume }: PlaySound = {}): void {
    if (volume !== undefined) this._musicVolume = volume
    if (this.current?.path === path && !this.current.stopped) {
      this.fadeMusic(this._musicVolume, 0)
      return
    }
    this.stopMusic()
    this.current = this.voice(path, loop, this._musicVolume)
    void this.begin(this.current)
  }

  stopMusic(fade = 0): void {
    const { current } = this
    this.current = undefined
    current?.stop(fade)
    // Decoded music is large and seldom comes back soon.
    if (current) this.buffers.delete(current.path)
  }

  fadeMusic(volume: number, seconds: number): void {
    this._musicVolume = volume
    if (this.current) this.glide(this.current.gain, volume, seconds)
  }

  stopEffects(): void {
    for (const voice of [...this.voices]) if (voice !== this.current) voice.stop()
  }

  async load(paths: readonly string[]): Promise<void> {
    await Promise.all(paths.map((path) => this.buffer(path)))
  }

  release(paths: readonly string[]): void {
    for (const path of paths) this.buffers.delete(path)
  }

  private voice(path: string, loop: boolean, volume: number): Voice {
    const gain = this.context.createGain()
    gain.gain.value = volume
    gain.connect(this.master)
    const voice: Voice = {
      path,
      gain,
      loop,
      stopped: false,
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
        if (fade > 0) this.glide(gain, 0, fade)
        voice.source?.stop(this.context.currentTime + fade)
        if (!voice.source) gain.disconnect()
      },
    }
    this.voices.add(voice)
    return voice
  }

  private async begin(voice: Voice): Promise<void> {
    const buffer = await this.buffer(voice.path)
    if (!buffer || voice.stopped) return
    const source = this.context.createBufferSource()
    source.buffer = buffer
    source.loop = voice.loop
    source.connect(voice.gain)
    source.onended = () => {
      voice.stopped = true
      voice.gain.disconnect()
      this.voices.delete(voice)
    }
    voice.source = source
    source.start()
  }

  private buffer(path: string): Promise<AudioBuffer | undefined> {
    let buffer = this.buffers.get(path)
    if (!buffer) {
      buffer = fetch(this.root + path)
        .then((response) => {
          if (!response.ok) throw new Error(`the server answers ${response.status}`)
          return response.arrayBuffer()
        })
        .then((data) => this.context.decodeAudioData(data))
        .catch((error) => {
          console.warn(`${path}: ${error.message}`)
          return undefined
        })
      this.buffers.set(path, buffer)
    }
    return buffer
  }

  private glide(gain: GainNode, volume: number, seconds: number): void {
    const now = this.context.currentTime
    gain.gain.cancelScheduledValues(now)
    gain.gain.setValueAtTime(gain.gain.value, now)
    gain.gain.linearRampToValueAtTime(volume, now + Math.max(0.01, seconds))
  }
}
