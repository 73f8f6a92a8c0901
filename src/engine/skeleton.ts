import { namedEase } from './ease'
import type { BoneData, ClipData, Key1, Key2 } from './formats'
import { Node } from './node'
import { NO_PICTURE, type SkeletonData } from './pictures'
import { Matrix, PixiSprite } from './renderer'

/** A bone as it stands now: a matrix in the skeleton, y downwards as the renderer has it. */
interface Bone extends BoneData {
  parentBone?: Bone
  matrix: Matrix
  pose: { x: number; y: number; turn: number; scaleX: number; scaleY: number }
}

interface Play {
  name: string
  clip: ClipData
  loop: boolean
  time: number
  /** Seconds that this clip takes to replace the one before. */
  blend: number
  onEnd?: () => void
  onCut?: () => void
}

interface Track {
  now?: Play
  before?: Play
  queue: Play[]
}

export interface PlayOptions {
  loop?: boolean
  /** Clips on higher tracks lie over those on lower ones. */
  track?: number
  /** Waits for the end of what plays on the track. */
  queue?: boolean
  blend?: number
  /** What the clip is taken to last when the skeleton or the clip is missing. */
  length?: number
  /** Called when a clip that doesn't loop has ended, and when a loop comes round. */
  onEnd?: () => void
  /** Called instead of `onEnd` when something else takes the clip's place, or the skeleton is gone. */
  onCut?: () => void
}

/** A skeletal animation. It stands with its origin at the node's place. */
export class Skeleton extends Node {
  onEvent?: (name: string) => void

  private readonly bones: Bone[] = []
  private readonly byName = new Map<string, Bone>()
  private readonly sprites: PixiSprite[] = []
  private readonly shown: string[] = []
  private readonly tracks: Track[] = []
  private _skin = ''

  constructor(private readonly data?: SkeletonData) {
    super()
    if (!data) return
    for (const bone of data.file.bones) {
      const made: Bone = {
        ...bone,
        parentBone: bone.parent === undefined ? undefined : this.byName.get(bone.parent),
        matrix: new Matrix(),
        pose: { x: 0, y: 0, turn: 0, scaleX: 1, scaleY: 1 },
      }
      this.bones.push(made)
      this.byName.set(bone.name, made)
    }
    for (const slot of data.file.slots) {
      const sprite = new PixiSprite({ anchor: 0.5 })
      if (slot.glow) sprite.blendMode = 'add'
      this.sprites.push(this.view.addChild(sprite))
      this.under++
    }
    this.setupPose()
  }

  get skin(): string {
    return this._skin
  }
  set skin(skin: string) {
    this._skin = skin
    this.shown.length = 0
    this.pose()
  }

  /** Plays a clip. What is missing ends after its taken length, so that nobody waits for ever. */
  play(name: string, options: PlayOptions = {}): void {
    const { loop = false, track: index = 0, queue = false, blend = 0, length = 0, onEnd, onCut } = options
    this.tracks[index] ??= { queue: [] }
    const track = this.tracks[index]
    const play: Play = {
      name,
      clip: this.data?.file.animations[name] ?? { length },
      loop,
      time: 0,
      blend,
      onEnd,
      onCut,
    }
    if (queue && track.now) {
      track.queue.push(play)
      return
    }
    const cut = [track.now, ...track.queue]
    track.before = blend > 0 ? track.now : undefined
    track.now = play
    track.queue = []
    this.pose()
    cutOff(cut)
  }

  /** What plays on a track. */
  playing(track = 0): string | undefined {
    return this.tracks[track]?.now?.name
  }

  /** Ends all clips; the pose stays. */
  clearTracks(): void {
    cutOff(this.tracks.splice(0).flatMap((track) => [track?.now, ...(track?.queue ?? [])]))
  }

  /** Everything as the file has it. */
  setupPose(): void {
    this.clearTracks()
    this.pose()
  }

  /** Where a bone stands, from the skeleton's origin, y upwards. */
  bone(name: string): { x: number; y: number } | undefined {
    const bone = this.byName.get(name)
    return bone && { x: bone.matrix.tx, y: -bone.matrix.ty }
  }

  protected override end(): void {
    super.end()
    this.clearTracks()
  }

  override update(dt: number): void {
    if (!this.tracks.length) return
    for (const track of [...this.tracks]) if (track) this.advance(track, dt)
    this.pose()
  }

  private advance(track: Track, dt: number): void {
    const play = track.now
    if (!play) return
    const { clip } = play
    const from = play.time
    play.time += dt
    if (track.before) {
      track.before.time += dt
      if (play.time >= play.blend) track.before = undefined
    }
    this.events(clip, from, play.time)
    if (play.time + 1e-6 < clip.length) return
    if (play.loop && clip.length > 0) {
      play.time = Math.max(0, play.time - clip.length)
      this.events(clip, -1, play.time)
      play.onEnd?.()
      return
    }
    play.time = clip.length
    const ended = play.onEnd
    play.onEnd = play.onCut = undefined
    const next = track.queue.shift()
    if (next) {
      track.before = next.blend > 0 ? play : undefined
      track.now = next
    }
    ended?.()
  }

  private events(clip: ClipData, from: number, to: number): void {
    for (const [time, name] of clip.events ?? []) if (time > from && time <= to) this.onEvent?.(name)
    if (from === 0) for (const [time, name] of clip.events ?? []) if (time === 0) this.onEvent?.(name)
  }

  private pose(): void {
    const { data } = this
    if (!data || this.ended) return
    for (const { pose } of this.bones) {
      pose.x = pose.y = pose.turn = 0
      pose.scaleX = pose.scaleY = 1
    }
    for (const track of this.tracks) {
      if (!track?.now) continue
      const { now, before } = track
      const part = before ? Math.min(1, now.time / now.blend) : 1
      if (before) this.apply(before, 1 - part)
      this.apply(now, part)
    }
    for (const bone of this.bones) this.settle(bone)
    this.fillSlots()
  }

  /** Adds a part of a clip's movement to the pose. */
  private apply({ clip, time, loop }: Play, part: number): void {
    const at = loop && clip.length > 0 ? time % clip.length : time
    for (const name in clip.bones) {
      const pose = this.byName.get(name)!.pose
      const { move, turn, scale } = clip.bones[name]!
      if (move) {
        pose.x += value(move, at, 1) * part
        pose.y += value(move, at, 2) * part
      }
      if (turn) pose.turn += value(turn, at, 1) * part
      if (scale) {
        pose.scaleX *= 1 + (value(scale, at, 1) - 1) * part
        pose.scaleY *= 1 + (value(scale, at, 2) - 1) * part
      }
    }
  }

  private settle(bone: Bone): void {
    const { pose, matrix } = bone
    const angle = (((bone.turn ?? 0) + pose.turn) * Math.PI) / 180
    const scaleX = (bone.scaleX ?? 1) * pose.scaleX
    const scaleY = (bone.scaleY ?? 1) * pose.scaleY
    const cos = Math.cos(angle)
    const sin = Math.sin(angle)
    matrix.set(cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, (bone.x ?? 0) + pose.x, -(bone.y ?? 0) - pose.y)
    if (bone.parentBone) matrix.prepend(bone.parentBone.matrix)
  }

  private fillSlots(): void {
    const { file, frame } = this.data!
    for (let i = 0; i < file.slots.length; i++) {
      const slot = file.slots[i]!
      const sprite = this.sprites[i]!
      let name = slot.picture ?? ''
      let alpha = slot.alpha ?? 1
      for (const track of this.tracks) {
        const changes = track?.now?.clip.slots?.[slot.name]
        if (!changes) continue
        const { time } = track.now!
        if (changes.alpha?.length) alpha = value(changes.alpha, time, 1)
        for (const [from, picture] of changes.picture ?? []) if (from <= time + 1e-6) name = picture
      }
      const picture = file.pictures[name]
      sprite.visible = picture !== undefined && alpha > 0
      if (!picture || !sprite.visible) continue
      if (this.shown[i] !== name) {
        this.shown[i] = name
        sprite.texture = frame(file.skins?.[this._skin]?.[name] ?? picture.frame) ?? NO_PICTURE
      }
      sprite.alpha = alpha
      const matrix = placeOf(picture).prepend(this.byName.get(slot.bone)!.matrix)
      sprite.setFromMatrix(matrix)
    }
  }
}

/** Tells those who wait for a clip that it won't come to its end. */
function cutOff(plays: readonly (Play | undefined)[]): void {
  for (const play of plays) {
    const told = play?.onCut
    if (play) play.onEnd = play.onCut = undefined
    told?.()
  }
}

const scratch = new Matrix()

function placeOf(picture: { x?: number; y?: number; turn?: number; scaleX?: number; scaleY?: number }): Matrix {
  const angle = ((picture.turn ?? 0) * Math.PI) / 180
  const { scaleX = 1, scaleY = 1 } = picture
  return scratch.set(
    Math.cos(angle) * scaleX,
    Math.sin(angle) * scaleX,
    -Math.sin(angle) * scaleY,
    Math.cos(angle) * scaleY,
    picture.x ?? 0,
    -(picture.y ?? 0),
  )
}

/** The value of a list of keys at a time: `axis` 1 or 2 of each key. */
function value(keys: readonly (Key1 | Key2)[], time: number, axis: 1 | 2): number {
  let i = 0
  while (i < keys.length && keys[i]![0] <= time) i++
  const after = keys[i] ?? keys.at(-1)!
  const before = keys[i - 1] ?? after
  const from = before[axis] as number
  if (before === after || after[0] === before[0]) return from
  const last = before.at(-1)
  const curve = namedEase[typeof last === 'string' ? (last as keyof typeof namedEase) : 'linear']
  return from + ((after[axis] as number) - from) * curve((time - before[0]) / (after[0] - before[0]))
}
