import { type Picture, paint } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'

/** Where players come from. */
const CODES = 'un se jp br de ke fr in ca pl mx'.split(' ')

/** Their flags by name, `flag_se` and so on, 44 x 32 each. */
export const flags = async (): Promise<Record<string, Picture>> =>
  Object.fromEntries(await Promise.all(CODES.map(async (code) => [`flag_${code}`, await flagOf(code)] as const)))

async function flagOf(code: string): Promise<Picture> {
  const letters = [...code].map((letter) => String.fromCodePoint(0x1f1e6 + letter.charCodeAt(0) - 97))
  const flag = await emoji(letters.join(''), 128)
  return paint(44, 32, (pen) => pen.drawImage(flag, 0, 20, 128, 88, 0, 1, 44, 30))
}
