import { slim } from '../panel/slim'
import { inset, plate, within } from '../panel/surface'
import { along, apart, around, chance, down, fade, glow, mix, type Pen, type Picture, paint, sparkle } from './canvas'
import { figure } from './emoji'
import type { Recipes } from './files'
import { write } from './lettering'
import { border } from './panel'
import type { Metal, Theme } from './theme'

/** Draws a frame around what `inside` paints. */
type Frame = (pen: Pen, inside: () => void) => void

/** A frame along a line with round corners, which `edge` draws. */
export const framed =
  (edge: (pen: Pen, line: () => void) => void): Frame =>
  (pen, inside) => {
    const box = { x: 8, y: 6, width: 304, height: 154, radius: 24 }
    within(pen, box, inside)
    edge(pen, () => pen.roundRect(box.x, box.y, box.width, box.height, box.radius))
  }

const ofMetal = (metal: Metal): Frame =>
  framed((pen, line) => border(pen, line, { top: 6, bottom: 160, width: 8, metal }))

/** Fetches what is needed, and answers how to paint it on 320 x 170. */
type Painting = () => Promise<(pen: Pen) => void>

export interface PosterArt {
  theme: Theme
  scene: Painting
  /** Of the theme's metal unless told otherwise. */
  frame?: Frame
  /** The name, where it isn't simply written in the theme's letters. */
  title?: Painting
  /** Height of its letters. */
  size?: number
}

const named =
  ({ name, face, letters }: Theme, size: number): Painting =>
  async () =>
  (pen) =>
    write(pen, name, 160, 148, { size, face, material: letters, fit: 284 })

/** A game as it is advertised on its house: a scene in a frame, with the name along the lower edge. */
export function poster({
  theme,
  scene,
  size = 52,
  frame = ofMetal(theme.metal),
  title = named(theme, size),
}: PosterArt): Recipes {
  const draw = async () => {
    const [inside, name] = [await scene(), await title()]
    return paint(320, 170, (pen) => {
      frame(pen, () => inside(pen))
      name(pen)
    })
  }
  return { 'poster.webp': slim(draw, 84) }
}

interface Company {
  theme: Theme
  /** From the sky to the ground. */
  colours: readonly [string, string, string]
  light: string
  /** The hero stands in the middle, the others beside it. */
  cast: readonly (string | (() => Picture | Promise<Picture>))[]
}

/** The poster of a game that shows its figures side by side, before rays of light in a gilded frame. */
export function companyPoster({ theme, colours, light, cast }: Company): Recipes {
  const frame: Frame = (pen, inside) => {
    const box = { x: 3, y: 2, width: 314, height: 164, radius: 18 }
    plate(pen, box, { rim: 6, body: colours, shadow: 4 })
    within(pen, inset(box, 7.5), inside)
  }
  const scene: Painting = async () => {
    const figures = await Promise.all(cast.map((one) => (typeof one === 'string' ? figure(one, 256) : one())))
    return (pen) => {
      apart(pen, { globalCompositeOperation: 'lighter' }, () => {
        pen.translate(160, 76)
        pen.fillStyle = around(pen, [0, 0], 200, [fade(light, 0.42), fade(light, 0)])
        for (let i = 0; i < 16; i++) {
          pen.rotate(Math.PI / 8)
          pen.beginPath()
          pen.moveTo(0, 0)
          pen.lineTo(240, -26)
          pen.lineTo(240, 26)
          pen.fill()
        }
      })
      glow(pen, [160, 70], 120, light, 0.75)
      const random = chance(theme.name.length * 9)
      for (let i = 0; i < 12; i++)
        sparkle(pen, [14 + random() * 292, 12 + random() * 90], 2 + random() * 5, light, random())
      // From the edges to the middle, so that the hero stands in front
      const places = figures.map((one, i) => ({ one, side: i === 0 ? 0 : i % 2 ? -1 : 1, far: Math.ceil(i / 2) }))
      for (const { one, side, far } of places.sort((a, b) => b.far - a.far)) {
        const size = far ? 100 - far * 13 : 114
        const x = 160 + side * (far * 66 + 10)
        apart(pen, { shadowColor: mix(colours[2], '#000000', 0.5), shadowBlur: 12, shadowOffsetY: 3 }, () => {
          pen.translate(x, 66 + far * 7)
          pen.rotate(side * far * 0.09)
          pen.drawImage(one, -size / 2, -size / 2, size, size)
        })
      }
      pen.fillStyle = down(pen, 82, 166, [
        fade(colours[2], 0),
        [0.5, fade(mix(colours[2], '#000000', 0.3), 0.72)],
        mix(colours[2], '#000000', 0.45),
      ])
      pen.fillRect(0, 82, 320, 90)
      pen.fillStyle = along(pen, [0, 0], [320, 0], [fade(light, 0), fade(light, 0.5), fade(light, 0)])
      pen.fillRect(0, 157, 320, 2)
    }
  }
  return poster({ theme, scene, frame })
}
