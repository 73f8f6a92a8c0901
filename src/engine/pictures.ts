import { around } from './around'
import { drawing } from './environment'
import type { ParticleFile, SheetFile, SkeletonFile } from './formats'
import { Gatherer, sourceOf } from './gatherer'
import type { Packs } from './packs'
import { type ImageSource, Rectangle, Texture, type TextureOptions } from './renderer'

/** A picture, or the part of one that a node shows. It has a `width` and a `height`. */
export type Picture = Texture

/** Draws nothing. */
export const NO_PICTURE: Picture = Texture.EMPTY

/** A frame animation: pictures that follow each other. */
export interface Clip {
  frames: Picture[]
  /** Seconds for each frame. */
  frameTime: number
  /** Seconds in all. Screens wait for it, so it counts even when the pictures are missing. */
  length: number
}

/** Frames of the sheets, named `prefix` + number with two digits at least. */
interface SheetClip {
  prefix: string
  count: number
  start?: number
}

/** Where the frames of an animation come from: a sheet, or pictures of their own. */
export type ClipEntry = (SheetClip | { pictures: readonly string[] }) & {
  /** One thirtieth of a second when left out. */
  frameTime?: number
}

/** A sheet's frames by name. */
type Sheet = Map<string, Picture>

/** A skeleton's data with its pictures. */
export interface SkeletonData {
  file: SkeletonFile
  frame(name: string): Picture
}

export interface ParticleData {
  file: ParticleFile
  picture: Picture
}

interface Loaded {
  value: unknown
  users: number
  ready: Promise<void>
  free(): void
}

/**
 * Every file in use, loaded once and dropped with its last user.
 * Without drawing nothing is fetched, and pictures have no size.
 */
export class PictureStore {
  private readonly files = new Map<string, Loaded>()
  private readonly gatherer = new Gatherer()

  constructor(
    private readonly packs: Packs,
    readonly log: (line: string) => void = (line) => console.warn(line),
  ) {}

  /** A group of files that are used, and given back, together. */
  bundle(files: Record<string, string> = {}): Bundle {
    return new Bundle(this, files)
  }

  /** Files in use, for tests and tools. */
  get size(): number {
    return this.files.size
  }

  /** Megabytes that the pictures in use take, for tests and tools. */
  get megabytes(): number {
    const sources = new Set<ImageSource>()
    const add = (picture: Picture) => sources.add(picture.source as ImageSource)
    for (const { value } of this.files.values())
      if (value instanceof Texture) add(value)
      else if (value instanceof Map) for (const frame of (value as Sheet).values()) add(frame)
    return [...sources].reduce((sum, { pixelWidth, pixelHeight }) => sum + pixelWidth * pixelHeight * 4, 0) / 1e6
  }

  use(path: string): Loaded {
    let file = this.files.get(path)
    if (!file) {
      const loaded: Loaded = { value: undefined, users: 0, ready: Promise.resolve(), free: () => {} }
      file = loaded
      this.files.set(path, loaded)
      if (drawing)
        loaded.ready = this.load(path, loaded).catch((error) => {
          this.log(`${path}: ${error instanceof Error ? error.message : error}`)
        })
    }
    file.users++
    return file
  }

  release(path: string): void {
    const file = this.files.get(path)
    if (!file || --file.users > 0) return
    this.files.delete(path)
    void file.ready.then(() => file.free())
  }

  private async load(path: string, file: Loaded): Promise<void> {
    if (/\.sheet\.json$/.test(path)) {
      const sheet = await this.json<SheetFile>(path)
      const sources = await Promise.all(sheet.pages.map((page) => this.source(beside(path, page))))
      file.value = cutSheet(sheet, sources)
      file.free = () => {
        for (const frame of (file.value as Sheet).values()) frame.destroy()
        for (const source of sources) source.destroy()
      }
    } else if (/\.skel\.json$/.test(path)) {
      const skeleton = await this.json<SkeletonFile>(path)
      const fault = faultOf(skeleton)
      if (fault) throw new Error(fault)
      const sheetPath = beside(path, skeleton.sheet)
      const sheet = this.use(sheetPath)
      await sheet.ready
      const frames = sheet.value as Sheet | undefined
      file.value = {
        file: skeleton,
        frame: (name) => frames?.get(name) ?? NO_PICTURE,
      } satisfies SkeletonData
      file.free = () => this.release(sheetPath)
    } else if (/\.particles\.json$/.test(path)) {
      const particles = await this.json<ParticleFile>(path)
      const source = await this.source(beside(path, particles.picture))
      const picture = new Texture({ source })
      file.value = { file: particles, picture } satisfies ParticleData
      file.free = () => picture.destroy(true)
    } else if (/\.json$/.test(path)) {
      file.value = await this.json(path)
    } else {
      const picture = await this.gatherer.take(this.bitmap(path), path.slice(0, path.lastIndexOf('/')))
      file.value = picture
      file.free = () => this.gatherer.free(picture)
    }
  }

  private async json<T>(path: string): Promise<T> {
    const text = await (await this.packs.read(path)).text()
    try {
      return JSON.parse(text)
    } catch {
      throw new Error('this is no JSON')
    }
  }

  private async bitmap(path: string): Promise<ImageBitmap> {
    return createImageBitmap(await this.packs.read(path), { premultiplyAlpha: 'premultiply' })
  }

  private async source(path: string): Promise<ImageSource> {
    return sourceOf(await this.bitmap(path))
  }
}

/** What a lifetime (application, lobby, game, page) uses of the store: pictures, animations and skeletons by key. */
export class Bundle {
  private readonly used = new Map<string, Loaded>()
  private readonly clips: Record<string, ClipEntry> = {}
  private readonly missing = new Set<string>()
  /** Frames of clips whose sheet hasn't come; a still stands for all of them until then. */
  private readonly early = new Map<SheetClip, Picture[]>()
  /** Pictures asked for before: some are asked for in every step. */
  private readonly found = new Map<string, Picture>()
  private readonly parts = new Map<string, Picture>()
  private released = false

  constructor(
    private readonly store: PictureStore,
    /** Key to path below the resource folder. */
    readonly files: Record<string, string>,
  ) {}

  /** Adds frame animations by name. */
  addClips(clips: Record<string, ClipEntry>): this {
    Object.assign(this.clips, clips)
    return this
  }

  /** Fetches files by their keys, all when none are named. Always ends; what fails is logged and draws nothing. */
  async load(keys: readonly string[] = Object.keys(this.files), progress?: (part: number) => void): Promise<void> {
    let done = 0
    await Promise.all(
      keys.map(async (key) => {
        const path = this.files[key]
        if (path === undefined) this.miss(key)
        else if (!this.released && !/\.mp3$/.test(path)) {
          let file = this.used.get(path)
          if (!file) {
            file = this.store.use(path)
            this.used.set(path, file)
          }
          await file.ready
          if (/\.sheet\.json$/.test(path)) this.completeClips()
        }
        progress?.(++done / keys.length)
      }),
    )
  }

  /** A still picture by its key, or a frame of any loaded sheet by its name. */
  picture(name: string): Picture {
    const known = this.found.get(name)
    if (known) return known
    const value = this.value(name)
    const picture = value instanceof Texture ? value : this.frame(name)
    if (picture) this.found.set(name, picture)
    return picture ?? this.miss(name) ?? NO_PICTURE
  }

  has(name: string): boolean {
    return this.value(name) instanceof Texture || this.frame(name) !== undefined
  }

  /** A rectangle of a picture, measured from its upper-left corner. */
  part(name: string, x: number, y: number, width: number, height: number): Picture {
    const id = `${name} ${x} ${y} ${width} ${height}`
    let part = this.parts.get(id)
    if (!part) {
      const whole = this.picture(name)
      if (whole === NO_PICTURE) return whole
      part = cut(whole, x, y, width, height)
      this.parts.set(id, part)
    }
    return part
  }

  hasClip(name: string): boolean {
    return name in this.clips
  }

  clip(name: string): Clip {
    const entry = this.clips[name]
    if (!entry) {
      this.miss(name)
      return { frames: [], frameTime: 1 / 30, length: 0 }
    }
    const { frameTime = 1 / 30 } = entry
    if ('pictures' in entry) {
      const { pictures } = entry
      return { frames: pictures.map((key) => this.picture(key)), frameTime, length: pictures.length * frameTime }
    }
    const { count } = entry
    const frames = this.early.get(entry) ?? this.framesOf(entry)
    if (!frames.length) {
      // The file of the first frame may be there before its sheet.
      const still = this.value(`${entry.prefix}01`)
      if (still instanceof Texture) this.early.set(entry, Object.assign(frames, Array(count).fill(still)))
      else if (drawing) this.miss(`${entry.prefix}01`)
    }
    return { frames, frameTime, length: count * frameTime }
  }

  private framesOf({ prefix, count, start = 1 }: SheetClip): Picture[] {
    return Array.from({ length: count }, (_, i) => this.frame(prefix + String(start + i).padStart(2, '0'))).filter(
      (frame) => frame !== undefined,
    )
  }

  /** Whoever plays a clip already goes on with its own frames. */
  private completeClips(): void {
    for (const [clip, frames] of this.early) {
      const own = this.framesOf(clip)
      if (!own.length) continue
      frames.splice(0, frames.length, ...own)
      this.early.delete(clip)
    }
  }

  skeleton(key: string): SkeletonData | undefined {
    const data = this.value(key)
    if (!data) this.miss(key)
    return data as SkeletonData | undefined
  }

  particles(key: string): ParticleData | undefined {
    const data = this.value(key)
    if (!data) this.miss(key)
    return data as ParticleData | undefined
  }

  /** Gives files back that are loaded again when they are wanted again. */
  unload(keys: readonly string[]): void {
    for (const key of keys) {
      const path = this.files[key]!
      if (this.used.delete(path)) this.store.release(path)
    }
    this.parts.clear()
    this.found.clear()
  }

  /** Gives everything back for good. */
  release(): void {
    this.released = true
    for (const path of this.used.keys()) this.store.release(path)
    this.parts.clear()
    this.found.clear()
    this.used.clear()
  }

  private value(key: string): unknown {
    return this.used.get(this.files[key] ?? '')?.value
  }

  private frame(name: string): Picture | undefined {
    for (const { value } of this.used.values())
      if (value instanceof Map) {
        const frame = (value as Sheet).get(name)
        if (frame) return frame
      }
    return undefined
  }

  /** Says once that something isn't there. */
  private miss(name: string): undefined {
    if (!drawing || this.missing.has(name)) return
    this.missing.add(name)
    this.store.log(`picture "${name}" is missing`)
  }
}

/** A part of a picture as a picture of its own. It goes with whoever uses it. */
export function cut(whole: Picture, x: number, y: number, width: number, height: number): Picture {
  return drawnFrom({ source: whole.source, ...partOf(whole, x, y, width, height) })
}

/** A picture of its own from a source that others use, too. */
export function drawnFrom(options: TextureOptions & { source: ImageSource }): Picture {
  const part = new Texture(options)
  // The source would hold on to it, to tell it of a new size; but pictures keep theirs.
  options.source.off('resize', part.update, part)
  return part
}

function partOf({ frame, trim, orig }: Picture, x: number, y: number, width: number, height: number): TextureOptions {
  if (!trim) return { frame: new Rectangle(frame.x + x, frame.y + y, width, height) }
  // Only what wasn't cut off as empty has pixels.
  const scale = frame.width / trim.width
  const left = Math.max(x, trim.x)
  const top = Math.max(y, trim.y)
  const w = Math.max(0, Math.min(x + width, trim.x + trim.width, orig.width) - left)
  const h = Math.max(0, Math.min(y + height, trim.y + trim.height, orig.height) - top)
  return {
    frame: new Rectangle(frame.x + (left - trim.x) * scale, frame.y + (top - trim.y) * scale, w * scale, h * scale),
    orig: new Rectangle(0, 0, width, height),
    trim: new Rectangle(left - x, top - y, w, h),
  }
}

function cutSheet(sheet: SheetFile, sources: ImageSource[]): Sheet {
  const frames: Sheet = new Map()
  for (const [name, { page = 0, x, y, w, h, full = [w, h], at = [0, 0], scale = 1 }] of Object.entries(sheet.frames)) {
    const source = sources[page]
    if (!source) throw new Error(`frame "${name}" lies on page ${page}, which isn't there`)
    // Scenery has a page of its own.
    const alone = full[0] === source.width && full[1] === source.height && scale === 1
    frames.set(
      name,
      new Texture(
        alone
          ? around(source)
          : {
              source,
              frame: new Rectangle(x, y, w, h),
              orig: new Rectangle(0, 0, full[0] * scale, full[1] * scale),
              trim: new Rectangle(at[0] * scale, at[1] * scale, w * scale, h * scale),
            },
      ),
    )
  }
  return frames
}

/** What is wrong with a skeleton file, if anything is. */
export function faultOf({ bones, slots, pictures, animations }: SkeletonFile): string | undefined {
  if (!bones?.length || !slots || !pictures || !animations) return 'bones, slots, pictures or animations are missing'
  const known = new Set<string>()
  for (const bone of bones) {
    if (bone.parent !== undefined && !known.has(bone.parent))
      return `bone "${bone.name}" stands before its parent "${bone.parent}"`
    known.add(bone.name)
  }
  for (const slot of slots) {
    if (!known.has(slot.bone)) return `slot "${slot.name}" names the unknown bone "${slot.bone}"`
    if (slot.picture && !pictures[slot.picture])
      return `slot "${slot.name}" names the unknown picture "${slot.picture}"`
  }
  for (const [name, clip] of Object.entries(animations)) {
    if (!(clip.length >= 0)) return `animation "${name}" has no length`
    for (const bone of Object.keys(clip.bones ?? {}))
      if (!known.has(bone)) return `animation "${name}" moves the unknown bone "${bone}"`
    for (const slot of Object.keys(clip.slots ?? {}))
      if (!slots.some((one) => one.name === slot)) return `animation "${name}" changes the unknown slot "${slot}"`
  }
  return undefined
}

function beside(path: string, file: string): string {
  return path.slice(0, path.lastIndexOf('/') + 1) + file
}
