/*
 * Draws the pictures for the jackpots and lists them by path, for the main record to spread in.
 * The four ribbons share one function and differ only in word, colours and material; the two
 * meters share another and differ only in size. The moving show comes from its own module as a
 * sheet, and the digits that count up are laid out in cells from SHARED_CELLS.
 */
import { SHARED_CELLS } from '../../src/lib/number_cells'
import { down, fill, glow, type Picture, paint } from '../recipes/canvas'
import { type Recipes, still } from '../recipes/files'
import { EMERALD, GOLD, ICE, type Material, RUBY, write } from '../recipes/lettering'
import { numberFont } from '../recipes/number_font'
import { border, box } from '../recipes/panel'
import { sheet } from '../recipes/sheet'
import { BRASS } from '../recipes/theme'
import { jackpotShow } from './jackpot_show'

/** The name of a pool on a ribbon in its colour. */
const plate = (word: string, colours: readonly [string, string, string], material: Material) => () =>
  paint(460, 120, (pen) => {
    glow(pen, [230, 62], 200, colours[0], 0.5)
    // The two tails of the ribbon mirror each other about x 230: the right one runs from 400 to
    // 456 with its notch at 434, the left one from 60 to 4 with its notch at 26. They come before
    // the band, which spans 44 to 416 and so hides their inner ends.
    for (const side of [-1, 1])
      fill(pen, down(pen, 34, 112, [colours[1], colours[2]]), () => {
        pen.moveTo(230 + side * 170, 34)
        pen.lineTo(230 + side * 226, 34)
        pen.lineTo(230 + side * 204, 72)
        pen.lineTo(230 + side * 226, 110)
        pen.lineTo(230 + side * 170, 110)
      })
    // Kept as a function because the fill and the border both need to trace this outline.
    const band = () => pen.roundRect(44, 12, 372, 88, 20)
    fill(pen, down(pen, 12, 100, [...colours]), band)
    border(pen, band, { top: 12, bottom: 100, width: 7, metal: BRASS })
    write(pen, word, 230, 84, { size: 74, face: 'titan', material, fit: 330, weight: 0.8 })
  })

/** A strip of digits from above, with a further 0 below the 9. */
const strip = (): Picture =>
  paint(17, 28 * 11, (pen) => {
    // The remainder turns row 10 into the second 0, whose baseline at 28 * 10 + 23 = 303 still
    // fits the height of 308. The loop's end and the 11 rows of the canvas have to change
    // together.
    for (let i = 0; i <= 10; i++)
      write(pen, String(i % 10), 8.5, 28 * i + 23, { size: 25, face: 'titan', weight: 0.35, fit: 15 })
  })

/**
 * The box leaves 3 free at the left, right and top but 5 at the bottom: a meter of 184 by 226
 * holds a box of 178 by 218.
 */
const meter = (width: number, height: number): Picture =>
  paint(width, height, (pen) =>
    box(pen, 3, 3, width - 6, height - 8, { colour: '#4a1470', edge: 6, radius: 20, lit: 0.4 }),
  )

const title = (): Picture =>
  paint(170, 40, (pen) =>
    write(pen, 'JACKPOTS', 85, 30, { size: 28, face: 'titan', material: GOLD, fit: 160, weight: 0.6 }),
  )

/**
 * Shared by the words WINS BY and the digits beside them, so that both match.
 */
const WHITE: Material = { fill: ['#ffffff', '#ffe9a8'], rim: '#5a0430', edge: '#5a0430' }

/** Jackpots: their show, and the meter of their pools. */
export const jackpot: Recipes = {
  'common/jp/show.sheet.json': sheet(jackpotShow, 84),
  'common/jp/win_number.webp': still(() => numberFont({ cell: SHARED_CELLS.jackpot, size: 122, weight: 0.7 }), 84),
  'common/jp/mini.webp': still(plate('MINI', ['#7af0a0', '#0f9c4a', '#04461f'], EMERALD)),
  'common/jp/minor.webp': still(plate('MINOR', ['#8fe0ff', '#1478d0', '#062a66'], ICE)),
  'common/jp/major.webp': still(plate('MAJOR', ['#ff9ab0', '#d01440', '#5a0420'], RUBY)),
  'common/jp/grand.webp': still(plate('GRAND', ['#fff0a0', '#f09a14', '#8a3a02'], GOLD)),
  'common/jp/meter.webp': still(() => meter(184, 226)),
  'common/jp/meter_m.webp': still(() => meter(712, 106)),
  'common/jp/title.webp': still(title),
  'common/jp/digits.webp': still(strip),
  'common/jp/comma.webp': still(() =>
    paint(8, 28, (pen) => write(pen, ',', 4, 21, { size: 25, face: 'titan', weight: 0.35, fit: 7 })),
  ),
  'common/jp/winby.webp': still(() =>
    paint(132, 20, (pen) => {
      fill(pen, '#c2185f', () => pen.roundRect(0, 1, 132, 18, 9))
      write(pen, 'WINS BY', 29, 15, { size: 12, material: WHITE, weight: 0.3, fit: 44 })
    }),
  ),
  'common/jp/winby_number.webp': still(() =>
    numberFont({ cell: SHARED_CELLS.winBy, size: 14, weight: 0.1, material: WHITE }),
  ),
}
