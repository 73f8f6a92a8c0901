/*
 * Paints a game's advertisement in layers: a framed sky, rays and sparkles, the cast, a dark
 * shade, and the name on top. The figures are fetched or drawn first, side by side, and the canvas
 * is begun only when the whole cast is there.
 */
import { inset, plate, within } from '../panel/surface'
import { along, apart, around, chance, down, fade, glow, mix, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import type { Theme } from '../recipes/theme'

/** A game as it is advertised on its house. */
export interface Poster {
  /** As the game itself writes its name. */
  title: Pick<Theme, 'name' | 'face' | 'letters'>
  /** From the sky to the ground. */
  scene: readonly [string, string, string]
  light: string
  /** The hero stands in the middle, the others beside it. */
  cast: readonly (string | (() => Promise<Picture>))[]
}

export async function poster({ title, scene, light, cast }: Poster): Promise<Picture> {
  // A string goes to figure at 256 pixels, and a function is called for its picture. The order of
  // the cast is kept, and one figure that fails makes the whole poster fail.
  const figures = await Promise.all(cast.map((one) => (typeof one === 'string' ? figure(one, 256) : one())))
  return paint(320, 170, (pen) => {
    const frame = { x: 3, y: 2, width: 314, height: 164, radius: 18 }
    plate(pen, frame, { rim: 6, body: scene, shadow: 4 })
    within(pen, inset(frame, 7.5), () => {
      apart(pen, { globalCompositeOperation: 'lighter' }, () => {
        pen.translate(160, 76)
        pen.fillStyle = around(pen, [0, 0], 200, [fade(light, 0.42), fade(light, 0)])
        // The turns add up to a full circle, 16 times 22.5 degrees. A ray opens about 12 degrees,
        // which leaves gaps of some 10 between them.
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
      const random = chance(title.name.length * 9)
      for (let i = 0; i < 12; i++)
        sparkle(pen, [14 + random() * 292, 12 + random() * 90], 2 + random() * 5, light, random())
      // From the edges to the middle, so that the hero stands in front
      const places = figures.map((one, i) => ({ one, side: i === 0 ? 0 : i % 2 ? -1 : 1, far: Math.ceil(i / 2) }))
      for (const { one, side, far } of places.sort((a, b) => b.far - a.far)) {
        // The hero is 114 wide at 160. The next pair has far 1: size 87, at 84 and 236. The pair
        // after it has far 2: size 74, at 18 and 302, partly past the frame.
        const size = far ? 100 - far * 13 : 114
        const x = 160 + side * (far * 66 + 10)
        apart(pen, { shadowColor: mix(scene[2], '#000000', 0.5), shadowBlur: 12, shadowOffsetY: 3 }, () => {
          pen.translate(x, 66 + far * 7)
          pen.rotate(side * far * 0.09)
          pen.drawImage(one, -size / 2, -size / 2, size, size)
        })
      }
      // The shade must follow the figures, since it darkens their lower parts behind the name.
      pen.fillStyle = down(pen, 82, 166, [
        fade(scene[2], 0),
        [0.5, fade(mix(scene[2], '#000000', 0.3), 0.72)],
        mix(scene[2], '#000000', 0.45),
      ])
      pen.fillRect(0, 82, 320, 90)
      pen.fillStyle = along(pen, [0, 0], [320, 0], [fade(light, 0), fade(light, 0.5), fade(light, 0)])
      pen.fillRect(0, 157, 320, 2)
    })
    write(pen, title.name, 160, 148, { size: 52, face: title.face, material: title.letters, fit: 284 })
  })
}
