/*
 * Draws the game's logo and the pages of news around its free games. The logo is painted by hand
 * with `write`; the pages and the start button come from the `words` and `button` that `notices`
 * makes for this theme.
 */
import { glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { notices } from '../recipes/notices'
import { mirrorBall } from './mirror_ball'
import { SUNSET, theme } from './theme'

const { face } = theme

const CREAM: Material = { fill: ['#ffffff', '#ffe6c8'], rim: '#a31450', edge: '#3d0822' }

/** The name over the reels, between two mirror balls. */
export function logo(): Picture {
  const [width, height] = [532, 178]
  const ball = mirrorBall(120, 0.3)
  // Painted at twice the size and halved at the end for smoother edges. Thanks to the scale,
  // positions still count in 532 by 178, but the relief works on the large picture, so its depth
  // of 4 ends up as 2.
  const flat = paint(width * 2, height * 2, (pen) => {
    pen.scale(2, 2)
    for (const x of [130, 266, 402]) glow(pen, [x, 70], 104, '#ff9ac6', 0.4)
    // Their middles, 152 and 380, lie equally far from the logo's middle at 266.
    for (const x of [130, 358]) pen.drawImage(ball, x, 6, 44, 44)
    write(pen, 'FUNKY', width / 2, 45, { size: 45, face, material: CREAM, weight: 0.9 })
    write(pen, 'FLAMINGO', width / 2, 116, { size: 86, face, material: SUNSET, fit: 500, weight: 0.75 })
    sparkle(pen, [34, 62], 13, theme.bright)
    sparkle(pen, [500, 104], 12, theme.bright)
  })
  const lit = relief(flat, { depth: 4, strength: 0.3 })
  return paint(width, height, (pen) => pen.drawImage(lit, 0, 0, width, height))
}

/**
 * `SUNSET` is the lettering material from the theme here, not the club of the same name in
 * club.ts.
 */
const { words, button } = notices({ ...theme, letters: SUNSET }, CREAM)
/**
 * Shared by all the pages of news. The gaps between lines, such as 186 to 440 on the second page,
 * are where the game's numbers go.
 */
const SIZE = [860, 600] as const

/** What free games say of themselves. The game writes numbers between the words. */
export const news = {
  Transition_01: words(SIZE, [
    ['SHOWTIME!', 102, 100],
    ['FREE GAMES', 282, 46],
  ]),
  Transition_02: words(SIZE, [
    ['ENCORE!', 110, 112],
    ['The crowd throws', 186, 40, 'plain'],
    ['coins onto the stage', 440, 40, 'plain'],
  ]),
  Transition_03: words(SIZE, [
    ['SHY AUDIENCE', 236, 80],
    ['No coins tonight, but the singers', 332, 40, 'plain'],
    ['will be back for another show.', 386, 40, 'plain'],
  ]),
  Transition_04: words(SIZE, [
    ['ONE MORE SONG!', 98, 92],
    ['MORE FREE GAMES', 298, 58],
  ]),
  Transition_05: words(SIZE, [
    ['ALL NIGHT LONG!', 236, 74],
    ['You have all 300 free games', 332, 44, 'plain'],
    ['that fit into one night.', 388, 44, 'plain'],
  ]),
  ...button(['transition_start_up', 'transition_start_down'], [310, 88], 'LET’S DANCE', {
    look: 'plain',
    colour: '#f2287c',
  }),
}
