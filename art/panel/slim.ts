import type { Picture } from '../recipes/canvas'
import { type Recipe, still } from '../recipes/files'

/** Of 255. Files keep transparency without loss, so soft shadows and glows are dear; nobody sees steps this small. */
const STEP = 6

/** A picture of its own whose soft edges take little room. */
export const slim = (draw: () => Picture | Promise<Picture>, quality = 78): Recipe =>
  still(async () => stepped(await draw()), quality)

function stepped(picture: Picture): Picture {
  const pen = picture.getContext('2d')
  const image = pen.getImageData(0, 0, picture.width, picture.height)
  const { data } = image
  for (let i = 3; i < data.length; i += 4) {
    const alpha = data[i]!
    if (alpha < 250) data[i] = Math.round(alpha / STEP) * STEP
  }
  pen.putImageData(image, 0, 0)
  return picture
}
