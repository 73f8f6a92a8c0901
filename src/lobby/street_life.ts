import { type Bundle, ease, fadeTo, forever, Node, Particles, Sprite, sequence } from '../engine'

/** Where the lamps of a street stand: the first one, from one to the next, and how high they hang. */
const LAMPS = { first: 427, gap: 426, y: 594 }

/** How high above the street its smoke rises, its gulls fly and its snow begins to fall. */
export const HEIGHTS = [430, 560, 840]

/** What moves behind the houses. */
export function streetAir(art: Bundle, chapter: number): Node {
  return new Particles(art.particles(`bg${chapter}_life`)).place(640, HEIGHTS[chapter - 1]!)
}

/** Lamps that breathe, each at its own pace, along a pavement of this length. */
export function lamplight(art: Bundle, length: number): Node {
  const lights = new Node()
  for (let x = LAMPS.first, i = 0; x < length; x += LAMPS.gap, i++) {
    const light = lights
      .add(new Sprite(art.picture('lamplight')))
      .place(x, LAMPS.y)
      .setScale(1.5)
    light.glow = true
    light.opacity = 60
    const time = 0.9 + 0.13 * ((i * 5) % 7)
    const fade = (opacity: number) => fadeTo(time, opacity).ease(ease.sineInOut)
    light.run(forever(sequence(fade(200), fade(60))))
  }
  return lights
}
