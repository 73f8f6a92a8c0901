import { type Recipes, still } from '../recipes/files'
import { far, type Layer, middle, near, WIDE } from './street/layers'
import { MOODS, type Mood } from './street/mood'
import { sky } from './street/sky'

/** The pieces of a layer by their numbers. */
const pieces = (street: number, mood: Mood, name: string, layer: Layer, first: number, last: number): Recipes =>
  Object.fromEntries(
    Array.from({ length: last - first + 1 }, (_, i) => [
      `street${street}/${name}_${String(first + i).padStart(2, '0')}.webp`,
      still(() => layer(mood, i * WIDE), 76),
    ]),
  )

const street = (mood: Mood, i: number): Recipes => ({
  [`street${i + 1}/sky.webp`]: still(() => sky(mood), 80),
  ...pieces(i + 1, mood, 'far', far, 3, 14),
  ...pieces(i + 1, mood, 'middle', middle, 2, 15),
  ...pieces(i + 1, mood, 'near', near, 1, 16),
})

/** The streets of games. */
export const pictures: Recipes = {
  ...MOODS.map(street).reduce((all, one) => ({ ...all, ...one }), {}),
}
