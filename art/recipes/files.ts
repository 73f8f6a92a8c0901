import { type Picture, paint } from './canvas'

/** Files by their names, all in one folder. */
export type Files = Record<string, Buffer>

/** Draws the file of that name, together with those that it names itself. */
export type Recipe = (name: string) => Promise<Files>

/** Everything that can be drawn for a folder below `res/`, by path in that folder. */
export type Recipes = Record<string, Recipe>

/** A picture of its own, `.webp`: `still(() => paint(64, 64, ...))`. In scenery nobody misses the finest grain. */
export function still(draw: () => Picture | Promise<Picture>, quality?: number): Recipe {
  return async (name) => {
    const picture = await draw()
    return { [name]: await picture.encode('webp', quality ?? (picture.width < 1280 ? 88 : 84)) }
  }
}

/** As JSON without digits that nobody sees. */
export function json(value: unknown): Buffer {
  return Buffer.from(JSON.stringify(value, (_, one) => (typeof one === 'number' ? Math.round(one * 1000) / 1000 : one)))
}

/** `folder/name.sheet.json` is `name`. */
export const stemOf = (name: string): string => name.replace(/\..*$/, '')

/** A smaller or larger copy. */
export function scaled(picture: Picture, scale: number): Picture {
  if (scale === 1) return picture
  const [width, height] = [Math.round(picture.width * scale), Math.round(picture.height * scale)]
  return paint(width, height, (pen) => pen.drawImage(picture, 0, 0, width, height))
}
