import { apart, down, fill, type Picture, paint, starPath } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'

/** Where players come from. */
const CODES = 'se jp br de ke fr in ca pl mx'.split(' ')

/** Their flags by name, `flag_se` and so on, 44 x 32 each. */
export const flags = async (): Promise<Record<string, Picture>> =>
  Object.fromEntries([
    ['flag_un', street()],
    ...(await Promise.all(CODES.map(async (code) => [`flag_${code}`, await flagOf(code)] as const))),
  ])

/** The street's own, for those who don't say where they come from. */
function street(): Picture {
  return paint(44, 32, (pen) => {
    fill(pen, down(pen, 3, 30, ['#c05cff', '#6a22b8']), () => pen.roundRect(1, 3, 42, 27, 2))
    starPath(pen, [22, 17], 10)
    apart(pen, { fillStyle: down(pen, 7, 27, ['#fff0a0', '#ffb42e']), strokeStyle: '#3a0f63', lineWidth: 1.5 }, () => {
      pen.stroke()
      pen.fill()
    })
  })
}

async function flagOf(code: string): Promise<Picture> {
  const letters = [...code].map((letter) => String.fromCodePoint(0x1f1e6 + letter.charCodeAt(0) - 97))
  const flag = await emoji(letters.join(''), 128)
  return paint(44, 32, (pen) => pen.drawImage(flag, 0, 20, 128, 88, 0, 1, 44, 30))
}
