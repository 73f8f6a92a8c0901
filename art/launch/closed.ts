/*
 * Paints a signboard with a heading, a short text and a row of five figures over a warm glow.
 * Broom, bucket and fence are loaded first, since painting itself doesn't wait for anything.
 */
import { ELF, head, ORC } from '../panel/clans'
import { signboard } from '../panel/page'
import { apart, glow, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { paragraph, write } from '../recipes/lettering'

/** What hangs at the end of the street while it is swept. */
export async function closed(): Promise<Picture> {
  const [broom, bucket, fence] = await Promise.all(['🧹', '🪣', '🚧'].map((one) => figure(one, 256)))
  const board = signboard(760, 480, 104)
  return paint(760, 480, (pen) => {
    pen.drawImage(board, 0, 0)
    write(pen, 'BACK IN A MOMENT', 380, 82, { size: 46 })
    glow(pen, [380, 240], 230, '#ffb04a', 0.55)
    // Here x and y are the middle of the figure: the pen moves there, then turns, then draws from
    // minus half the size. Turning before moving would swing the figure around the board's corner.
    // The fence comes last and so stands in front of both heads.
    const put = (one: Picture, x: number, y: number, size: number, turn = 0) =>
      apart(pen, { shadowColor: 'rgba(14,0,40,.75)', shadowBlur: 14, shadowOffsetY: 7 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        pen.drawImage(one, -size / 2, -size / 2, size, size)
      })
    put(broom!, 130, 240, 170, 0.2)
    put(head(ELF, 256), 278, 224, 178, -0.06)
    put(head(ORC, 256), 474, 224, 178, 0.06)
    put(bucket!, 634, 262, 130, 0.05)
    put(fence!, 376, 300, 118)
    paragraph(pen, 'The street is being swept.\nIt opens again by itself.', 380, 386, { size: 25, colour: '#f6e9ff' })
  })
}
