import { apart, type Picture, paint } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'

/** On what can't be had yet. */
export const lock = async (): Promise<Picture> => {
  const plain = await emoji('🔒', 64)
  return paint(72, 72, (pen) =>
    apart(pen, { shadowColor: 'rgba(4,0,16,.8)', shadowBlur: 5, shadowOffsetY: 2 }, () => pen.drawImage(plain, 4, 2)),
  )
}
