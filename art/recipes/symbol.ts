import { apart, chance, fade, glow, mix, type Picture, paint, sparkle } from './canvas'
import { figure } from './emoji'
import { type Recipes, scaled, still } from './files'
import { type Material, write } from './lettering'
import { halo, outlined, relief, shine } from './light'
import { type PlateShape, plate } from './plate'
import { type Frames, sequence } from './sheet'
import { DUSK, type Theme } from './theme'

/** A word stands above the frame that winning cells get. */
export const FOOT = 14

/** A symbol of the reels. */
export interface SymbolArt {
  /** A figure by its character (🦊), or a picture of your own about 140 high. */
  figure?: string | (() => Picture | Promise<Picture>)
  /** A card letter, when there is no figure. */
  letter?: string
  /** What its letter or its word is made of, where it isn't that of the game. */
  material?: Material
  /** The glass behind a valuable figure, or the light behind any. */
  colour: string
  shape?: PlateShape
  /** Written across its foot: WILD. */
  word?: string
  /** The figure's size in the cell, 1 is usual. */
  size?: number
}

/** Where a symbol is in its animation: `at` runs from 0 to 1, `life` from 0 at rest to 1 and back. */
export interface Moment {
  at: number
  life: number
  /** It is no part of the animation. */
  still?: boolean
}
/** One that the game's own art draws, as large as a cell. */
export type DrawnSymbol = (moment: Moment) => Picture | Promise<Picture>
export type AnySymbol = SymbolArt | DrawnSymbol

export interface SymbolOptions {
  theme?: Theme
  width?: number
  height?: number
  /** How far it may reach beyond the cell on each side. */
  room?: number
}

/** Where the parts of a symbol stand at a moment of its animation. */
interface Pose extends Moment {
  /** Degrees. */
  tilt: number
  /** The band of light across it, 0 to 1. */
  gleam: number
}
const REST: Pose = { life: 0, tilt: 0, gleam: 0, at: 0, still: true }

/** Its still picture: `still(() => symbolStill(art, { theme }))`. */
export async function symbolStill(art: AnySymbol, options: SymbolOptions = {}): Promise<Picture> {
  return (await artist(art, options))(REST)
}

/** The still pictures of a game's symbols by their numbers: `pic/symbol_00.webp` and so on. */
export const symbolStills = (symbols: readonly AnySymbol[], options: SymbolOptions): Recipes =>
  Object.fromEntries(
    symbols.map((art, id) => [
      `pic/symbol_${String(id).padStart(2, '0')}.webp`,
      still(() => symbolStill(art, options)),
    ]),
  )

/**
 * Its win animation, for a `sheet`: the figure leaps out of its plate, light runs over it, stars twinkle.
 * It starts and ends at rest, so it can be repeated.
 */
export async function symbolFrames(
  prefix: string,
  art: AnySymbol,
  { count = 45, stored = 0.75, ...options }: SymbolOptions & { count?: number; stored?: number } = {},
): Promise<Frames> {
  const draw = await artist(art, options)
  // Every picture is shown for two frames: at this size the eye doesn't tell, and the file is half as large.
  const drawn = await Promise.all(
    Array.from({ length: Math.ceil(count / 2) }, (_, i) => {
      const at = (2 * i) / count
      const life = Math.sin(Math.PI * at) ** 0.8
      return draw({ life, tilt: Math.sin(4 * Math.PI * at) * 5 * life, gleam: (at - 0.18) / 0.45, at })
    }),
  )
  return sequence(prefix, count, (_, i) => ({ picture: drawn[Math.floor(i / 2)]!, stored }))
}

/** Prepares what stays the same and answers who draws the rest. */
async function artist(
  art: AnySymbol,
  { theme = DUSK, width = 172, height = 152, room = 0 }: SymbolOptions,
): Promise<(pose: Pose) => Picture | Promise<Picture>> {
  if (typeof art === 'function')
    return async (pose) => {
      const picture = await art(pose)
      const scale = Math.min(width / picture.width, height / picture.height)
      const [wide, high] = [picture.width * scale, picture.height * scale]
      return paint(width + 2 * room, height + 2 * room, (pen) =>
        pen.drawImage(picture, room + (width - wide) / 2, room + (height - high) / 2, wide, high),
      )
    }
  const { colour, shape, word, material, size = 1 } = art
  // Low cells have wide plates.
  const plateWidth = Math.max(height * 0.98, width * 0.86)
  const body = scaled(art.letter ? letterBody(art, theme) : await figureBody(art), (size * height) / 152)
  const random = chance(body.width + colour.length + (art.letter?.charCodeAt(0) ?? 0))
  const stars = Array.from({ length: 7 }, (_, i) => ({
    x: width * (0.12 + 0.76 * random()),
    y: height * (0.1 + 0.72 * random()),
    size: 8 + 10 * random(),
    when: 0.15 + 0.7 * ((i + random()) / 7),
  }))
  return ({ life, tilt, gleam, at }) =>
    paint(width + 2 * room, height + 2 * room, (pen) => {
      pen.translate(room, room)
      const middle = [width / 2, height / 2] as const
      if (life) glow(pen, middle, height * 0.62, mix(colour, theme.bright, 0.5), life * 0.75)
      else if (!shape) glow(pen, middle, height * 0.5, colour, 0.28)
      if (shape) {
        const [w, h] = [shape === 'round' ? height * 0.98 : plateWidth, height * 0.97]
        pen.drawImage(
          plate(w, h, colour, { shape, theme, turn: at * (360 / 7), lit: 0.3 + life * 0.5 }),
          (width - w) / 2,
          (height - h) / 2,
        )
      }
      const grown = 1 + life * (shape ? 0.13 : 0.1)
      const lifted = word ? -height * 0.05 : 0
      apart(pen, { shadowColor: 'rgba(5,0,20,.6)', shadowBlur: 6 + 5 * life, shadowOffsetY: 4 + 4 * life }, () => {
        pen.translate(middle[0], middle[1] + lifted - life * 3)
        pen.rotate((tilt * Math.PI) / 180)
        pen.scale(grown, grown)
        pen.drawImage(shine(body, gleam), -body.width / 2, -body.height / 2)
      })
      if (word) {
        const high = height * 0.245 * (1 + life * 0.12)
        write(pen, word, middle[0], height - FOOT, {
          size: high,
          face: theme.face,
          material: material ?? theme.letters,
          fit: width * 0.84,
          shines: true,
        })
      }
      for (const star of stars) {
        const bright = Math.max(0, 1 - Math.abs(at - star.when) / 0.13) * Math.min(1, life * 3)
        sparkle(pen, [star.x, star.y], star.size * bright, theme.bright, at * 2)
      }
    })
}

async function figureBody({ figure: who, colour, shape }: SymbolArt): Promise<Picture> {
  const drawn = typeof who === 'string' ? await figure(who, 128) : await who!()
  const roomy = paint(drawn.width + 16, drawn.height + 16, (pen) => pen.drawImage(drawn, 8, 8))
  const lined = outlined(roomy, 1.6, mix(colour, '#0a0218', 0.8))
  return shape ? lined : halo(lined, 6, fade(colour, 0.9), 0.8)
}

/** A card letter cut from coloured glass, as large as the others whatever its type face makes of it. */
function letterBody({ letter = 'A', material, colour }: SymbolArt, theme: Theme): Picture {
  const [width, height] = [170, 150]
  const flat = paint(width, height, (pen) => {
    pen.font = `100px ${theme.face}`
    const ink = pen.measureText(letter)
    const [above, below] = [ink.actualBoundingBoxAscent, ink.actualBoundingBoxDescent]
    const [before, behind] = [ink.actualBoundingBoxLeft, ink.actualBoundingBoxRight]
    const wide = before + behind
    const scale = Math.min(104 / (above + below), 124 / wide)
    const aside = ((before - behind + ink.width) / 2) * scale
    write(pen, letter, width / 2 + aside, height / 2 + ((above - below) / 2) * scale - 3, {
      size: 100 * scale,
      face: theme.face,
      material: material ?? theme.letters,
      weight: 0.8,
    })
  })
  return relief(flat, { depth: 4, light: mix(colour, '#ffffff', 0.85), strength: 0.45 })
}
