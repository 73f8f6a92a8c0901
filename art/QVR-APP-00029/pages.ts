/*
 * Draws the logo and sets up the notices around the free games. The logo is built in layers at
 * double size: the honeyed name on its own, then glow, bear, bee and name together, then the
 * relief, and last the reduction. The notices are descriptions of lines and figures, passed to
 * helpers made for the hive theme.
 */
import { apart, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { type Figure, notices } from '../recipes/notices'
import { drips } from './honey'
import { hive, theme } from './theme'

const { face } = theme

/** As brown as a bear, so that the honey on it shows. */
const FUR: Material = {
  fill: ['#ffb45e', [0.42, '#d8651a'], [0.56, '#8a3208'], '#e08434'],
  rim: '#fff4d2',
  edge: '#3f1602',
}

/** The name under honey, and those who came for it. */
export async function logo(): Promise<Picture> {
  const [width, height] = [560, 144]
  const [bee, bear] = await Promise.all([figure('🐝', 200), figure('🐻', 200)])
  const name = paint(width * 2, height * 2, (pen) => {
    // From here on coordinates are those of the 560 by 144 logo, though twice as many pixels are
    // painted each way.
    pen.scale(2, 2)
    apart(pen, { letterSpacing: '3px' }, () =>
      write(pen, theme.name, width / 2, 130, { size: 80, face, material: FUR, fit: 520, weight: 0.85 }),
    )
    // With source-atop the honey lands only where letters already are. That is why the name has
    // its own picture: on the shared one, the bear and the bee would be coated too.
    apart(pen, { globalCompositeOperation: 'source-atop' }, () => drips(pen, [10, 60], 540, 30, { count: 30, seed: 6 }))
  })
  const flat = paint(width * 2, height * 2, (pen) => {
    pen.scale(2, 2)
    glow(pen, [width / 2, 78], 200, '#fff3b0', 0.35)
    apart(pen, { shadowColor: 'rgba(50,16,0,.7)', shadowBlur: 8, shadowOffsetY: 4 }, () => {
      // The bear must come before the shift and the turn, which are meant for the bee alone.
      pen.drawImage(bear, 252, 0, 86, 86)
      pen.translate(488, 42)
      pen.rotate(0.2)
      pen.drawImage(bee, -30, -30, 60, 60)
    })
    pen.drawImage(name, 0, 0, width, height)
    sparkle(pen, [46, 62], 12, theme.bright)
    sparkle(pen, [416, 50], 10, theme.bright)
  })
  const lit = relief(flat, { depth: 4, strength: 0.25 })
  return paint(width, height, (pen) => pen.drawImage(lit, 0, 0, width, height))
}

const { words, button } = notices(hive)

/** One of the friends at a side of what is read. */
const friend = (who: string, x: number, y = 118): Figure => ({ draw: () => figure(who, 256), x, y, width: 150 })
/**
 * On a page 760 wide both sides keep the same margin: 574 + 150 = 724, which leaves 36.
 */
const [LEFT, RIGHT] = [36, 574]

/** What free games say of themselves, around the number in the middle. */
export const news = {
  trigger_info: words(
    [760, 360],
    [
      ['The hive is open!', 76, 46, 'plain'],
      ['FREE GAMES', 310, 68],
    ],
    [friend('🐻', LEFT), friend('🌻', RIGHT)],
  ),
  check_words: words(
    [760, 440],
    [
      ['SWEET HARVEST!', 105, 68],
      ['The bees have gathered', 148, 36, 'plain'],
      ['coins', 344, 56, 'plain'],
    ],
    [friend('🍯', LEFT, 284), friend('🐻', RIGHT, 284)],
  ),
  not_win_end: words(
    [760, 400],
    [
      ['THE POT IS EMPTY', 100, 66],
      ['The bees fly out again:', 312, 38, 'plain'],
      ['next time there will be honey.', 358, 38, 'plain'],
    ],
    [friend('🍯', LEFT), friend('🐝', RIGHT)],
  ),
  ...button(['transition_start_up', 'transition_start_down'], [330, 64], 'HONEY, PLEASE', {
    look: 'plain',
    colour: '#3fae2a',
  }),
}
