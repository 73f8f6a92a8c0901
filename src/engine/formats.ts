/**
 * The files that the engine reads besides plain pictures (.webp) and sounds (.mp3).
 * Lengths are design pixels, times are seconds, angles are degrees clockwise, y points upwards.
 */

/** `name.sheet.json`: many pictures packed into few. */
export interface SheetFile {
  /** Picture files beside this one, none larger than 2048 x 2048. */
  pages: string[]
  /** Frames by name. An animation's frames are its prefix and a number of at least two digits: `star01`, `star02`. */
  frames: Record<string, SheetFrame>
}

export interface SheetFrame {
  /** Index into `pages`; 0 when left out. */
  page?: number
  /** The rectangle in the page, from its upper-left corner. */
  x: number
  y: number
  w: number
  h: number
  /** Size of the whole frame when empty edges were cut off; `w` and `h` when left out. */
  full?: [width: number, height: number]
  /** Where the rectangle lies in the whole frame, from its upper-left corner. */
  at?: [x: number, y: number]
  /** The frame is drawn this much larger than it is stored; 1 when left out. */
  scale?: number
}

/** `name.skel.json`: a skeletal animation. The origin of the skeleton is where its node stands. */
export interface SkeletonFile {
  /** The sheet file beside this one that holds the pictures. */
  sheet: string
  /** Parents stand before their children. Places are measured from the parent bone. */
  bones: BoneData[]
  /** From the back to the front. */
  slots: SlotData[]
  /** What slots can show, by name. */
  pictures: Record<string, SlotPicture>
  /** A skin shows other frames for some pictures: skin, then picture, then frame. */
  skins?: Record<string, Record<string, string>>
  animations: Record<string, ClipData>
}

export interface BoneData {
  name: string
  parent?: string
  x?: number
  y?: number
  turn?: number
  scaleX?: number
  scaleY?: number
}

export interface SlotData {
  name: string
  bone: string
  /** What is shown in the setup pose; nothing when left out. */
  picture?: string
  /** 0 to 1 in the setup pose. */
  alpha?: number
  /** Brightens what is below it instead of covering it. */
  glow?: boolean
}

/** A picture's centre, turn and scale on its bone. */
export interface SlotPicture {
  /** The frame's name in the sheet. */
  frame: string
  x?: number
  y?: number
  turn?: number
  scaleX?: number
  scaleY?: number
}

/** Time, values, and the easing towards the next key (`linear` when left out, `step` holds the value). */
export type Key1 = [time: number, value: number, ease?: EaseName]
export type Key2 = [time: number, x: number, y: number, ease?: EaseName]

export interface ClipData {
  /** Screens wait for the end of clips, so the length counts even where nothing moves. */
  length: number
  /** `move` and `turn` are added to the setup pose, `scale` multiplies it. */
  bones?: Record<string, { move?: Key2[]; turn?: Key1[]; scale?: Key2[] }>
  /** `alpha` replaces that of the setup pose; `picture` changes what a slot shows, '' for nothing. */
  slots?: Record<string, { alpha?: Key1[]; picture?: [time: number, picture: string][] }>
  events?: [time: number, name: string][]
}

export type EaseName = 'linear' | 'step' | 'in' | 'out' | 'inOut' | 'backIn' | 'backOut' | 'elasticOut' | 'bounceOut'

/** `name.particles.json`: an emitter whose particles fly under gravity. A pair is a value and how far it may vary. */
export interface ParticleFile {
  /** A picture beside this file. */
  picture: string
  /** Particles alive at a time. */
  count: number
  /** Seconds during which particles are born; -1 for ever. */
  duration: number
  life: [number, number]
  /** Where particles are born, around the node: how far to each side. */
  spreadX?: number
  spreadY?: number
  /** Degrees anticlockwise from the right, so that 90 flies upwards. */
  angle: [number, number]
  speed: [number, number]
  gravityX?: number
  gravityY?: number
  radialAcceleration?: [number, number]
  tangentialAcceleration?: [number, number]
  startSize: [number, number]
  /** The start size when left out. */
  endSize?: [number, number]
  startSpin?: [number, number]
  endSpin?: [number, number]
  /** Red, green, blue and alpha, 0 to 1. */
  startColor?: [number, number, number, number]
  endColor?: [number, number, number, number]
  glow?: boolean
}
