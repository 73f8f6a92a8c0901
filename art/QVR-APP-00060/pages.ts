/*
 * Draws the pictures made of words: the logo, the notices about free games and the help page about
 * cards. The notices share one pair of lettering styles, gold and cream, and one dark shade behind
 * the words. `helpCards` borrows a still card from `tarot` and lays the rows on which pays will
 * stand.
 */
import { around, fade, fill, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { helpPages } from '../recipes/help_page'
import { GOLD, type Material, paragraph, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { type Line, notices } from '../recipes/notices'
import { tarot } from './cards'
import { symbols, theme } from './theme'

const { face } = theme

/** Plain words among golden ones. */
const CREAM: Material = { fill: ['#ffffff', '#ffeec8'], rim: '#8a3420', edge: '#30040f' }

/** Her name, between the candles. */
export function logo(): Picture {
  // Both words are centred at 212 and held to 236 and 290, which keeps them clear of the edges of
  // the 430 wide picture.
  const flat = paint(430, 129, (pen) => {
    glow(pen, [215, 70], 150, theme.bright, 0.4)
    write(pen, 'Madame', 212, 56, { size: 54, face, material: theme.letters, weight: 0.9, fit: 236 })
    write(pen, 'Macaw', 212, 117, { size: 70, face, material: theme.letters, weight: 0.9, fit: 290 })
    sparkle(pen, [352, 40], 15, theme.bright)
    sparkle(pen, [78, 46], 12, theme.bright)
  })
  // The relief is worked on the finished picture, so both words are raised in one go and get the
  // same depth.
  return relief(flat, { depth: 3, strength: 0.3 })
}

/**
 * The theme's own letters are replaced by gold for the notices; the cream serves the lines marked
 * plain.
 */
const { words, button } = notices({ ...theme, letters: GOLD }, CREAM)

/** Lines in a soft shade. */
const vision = (width: number, height: number, lines: readonly Line[]) =>
  words([width, height], lines, [{ draw: () => shade(width, height), x: 0, y: 0 }])

const shade = (width: number, height: number): Picture =>
  paint(width, height, (pen) => {
    // Stretches a square of 2 by 2 over the picture, so the round gradient becomes an oval that
    // just reaches the edges: for 580 by 400 it is 290 wide and 200 high from the middle. It is
    // clear at the rim, so no edge shows.
    pen.scale(width / 2, height / 2)
    pen.fillStyle = around(pen, [1, 1], 1, [fade('#22030f', 0.85), [0.6, fade('#22030f', 0.6)], fade('#22030f', 0)])
    pen.fillRect(0, 0, 2, 2)
  })

/** What Madame sees. */
export const news = {
  trigger_info: vision(580, 400, [
    ['I see in your cards', 74, 38, 'plain'],
    ['10', 214, 150],
    ['Free games', 298, 72],
    ['and cards that fill the reels', 352, 28, 'plain'],
  ]),
  retrigger_info: vision(620, 400, [
    ['The stars smile once more', 82, 38, 'plain'],
    ['+10', 228, 150],
    ['Free games', 318, 72],
  ]),
  retrigger_max: vision(620, 400, [
    ['All the stars smile', 92, 40, 'plain'],
    ['999', 232, 140],
    ['Free games, no more', 312, 50],
  ]),
  // The amount stands in the middle.
  check_words: vision(1000, 440, [
    ['Your fortune', 106, 82],
    ['All free games together', 352, 38, 'plain'],
  ]),
  ...button(['transition_start_up', 'transition_start_down'], [420, 100], 'SHOW ME', { look: 'plain' }),
}

const { page, card } = helpPages(theme, symbols)

/** What one to five equal cards pay together. */
export async function helpCards(): Promise<Picture> {
  // The figure must be ready before `page` draws; 0.1 picks one still moment of the moving card.
  const drawn = (await tarot(0))(0.1)
  const look = { size: 21, width: 270, colour: '#fff3d6' }
  return page('What cards pay', (pen) => {
    card(pen, 30, 70, 480, 382)
    pen.drawImage(drawn, 62, 92, 126, 334)
    for (let count = 5; count > 0; count--) {
      // `y` counts from the lower edge of a page 480 high, as the game does. Five cards get 314
      // and one card 194, so the strips lie directly under each other from 151 to 301.
      const y = 314 - 30 * (5 - count)
      fill(pen, 'rgba(0,0,0,.35)', () => pen.roundRect(214, 465 - y, 276, 30, 10))
      // Hides the `words` of the notices within this loop; here it is only the label.
      const words = count > 1 ? `${count} equal` : '1 card'
      paragraph(pen, words, 228, 480 - y + 8, { size: 22, colour: theme.bright, align: 'left' })
    }
    paragraph(pen, 'Cards pay in any place.', 352, 118, look)
    paragraph(pen, 'Different cards pay apart, and lines pay besides.', 352, 354, look)
  })
}
