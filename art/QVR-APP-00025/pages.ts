/*
 * Draws the four help pages: one of rules under three dragons, and three of prizes made by `pays`.
 * Each page first waits for its symbols and then draws in one go, since the callback of `page`
 * can't wait. The numbers of the prizes are not drawn here, so the columns and rows must stay
 * where the game writes them.
 */
import { fill, type Pen, type Picture } from '../recipes/canvas'
import { helpPages } from '../recipes/help_page'
import { paragraph } from '../recipes/lettering'
import { symbolStill } from '../recipes/symbol'
import { anyBars, CELL, symbols } from './symbols'
import { theme } from './theme'

const { page, card } = helpPages(theme, symbols)
/** The middle of each column, and of the numbers that the game writes for one coin, two and three. */
const COLUMNS = [92, 264, 444]
const ROWS = [247, 325, 404]
/** Below a page stand its number and the arrows. */
const CARD = [8, 68, 524, 364] as const

const stillOf = (id: number) => symbolStill(symbols[id]!, { theme, ...CELL })

async function dragon(): Promise<Picture> {
  const picture = await stillOf(5)
  return page('WAKE THE DRAGON!', (pen) => {
    card(pen, ...CARD)
    for (const x of [108, 270, 432]) pen.drawImage(picture, x - 80, 84, 160, 53)
    const text = { size: 24, width: 466, colour: '#fff3d6', line: 1.22 }
    const lines = [
      'BONUS on reels 1, 2 and 3 pays 7 times the bet and opens 7 free games.',
      'There it brings 7 more, up to 777.',
      'WILD comes in free games and stands for all symbols but BONUS.',
      'All three coins always play. Three of a kind, or any three BARs, pay on the middle line.',
    ]
    // Carries the height along: the first paragraph starts at 168, and each next one 11 below what
    // `paragraph` returned. A longer text thus pushes down those after it.
    lines.reduce((y, one) => paragraph(pen, one, 270, y, text) + 11, 168)
  })
}

/** Three symbols; the game writes what they pay below them. */
const pays = (title: string, draw: readonly (() => Promise<Picture> | Picture)[]) => async (): Promise<Picture> => {
  const pictures = await Promise.all(draw.map((one) => one()))
  return page(title, (pen: Pen) => {
    card(pen, ...CARD)
    pictures.forEach((picture, i) => {
      // 142 by 47 keeps the shape of the 272 by 90 cell, and 71 is half the width, which centres
      // the symbol on its column.
      pen.drawImage(picture, COLUMNS[i]! - 71, 114, 142, 47)
    })
    for (const [i, middle] of ROWS.entries()) {
      // The band reaches from 46 above `middle` to 18 below it: 201 to 265 for the first row,
      // which leaves 14 free before the second.
      fill(pen, 'rgba(0,0,0,.4)', () => pen.roundRect(18, middle - 46, 508, 64, 12))
      const words = ['ONE COIN', 'TWO COINS', 'THREE COINS'][i]!
      paragraph(pen, words, 270, middle - 24, { size: 18, colour: theme.bright })
    }
  })
}

/** The pages of its help. */
export const help = {
  dragon,
  prizes: pays('THE GREAT PRIZES', [() => stillOf(5), () => stillOf(1), () => stillOf(2)]),
  treasures: pays('TREASURES OF THE FORGE', [() => stillOf(3), () => stillOf(4), () => stillOf(6)]),
  bars: pays('FRESH FROM THE ANVIL', [() => stillOf(7), () => stillOf(8), anyBars]),
}
