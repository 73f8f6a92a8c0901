/*
 * Draws what the player sees while choosing before the free games, and the panels on which news is
 * told. Candle and diamond share one recipe and differ in character and colours; `out` takes the
 * promise of either and dims the finished picture. The table borrows the constellations of the
 * reels as its sky. The texts are made apart from the news panel but are laid out for its size.
 */
import { rays } from '../recipes/backdrop'
import { apart, chance, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { dimmed, outlined, relief } from '../recipes/light'
import { notices } from '../recipes/notices'
import { box } from '../recipes/panel'
import { plate } from '../recipes/plate'
import { constellations } from './reels'
import { theme } from './theme'

/** The table on which the six candles, then the six diamonds stand. */
export function table(): Picture {
  // Drawn before paint begins, as a finished picture to be laid into this one.
  const sky = constellations()
  return paint(878, 481, (pen) => {
    box(pen, 6, 5, 866, 464, { radius: 40, theme, colour: '#2a2478', edge: 13, lit: 0.55 })
    pen.save()
    // The clip lies inside the rim of the box, so that rays and stars stay off the metal. It has
    // to be lifted again before the four corner sparkles.
    pen.beginPath()
    pen.roundRect(20, 18, 838, 436, 30)
    pen.clip()
    rays(pen, [439, 440], 620, '#b98aff', { count: 22, strength: 0.1 })
    pen.drawImage(sky, 0, 10)
    pen.restore()
    for (const [x, y] of [
      [36, 34],
      [842, 34],
      [36, 440],
      [842, 440],
    ] as const)
      sparkle(pen, [x, y], 16, theme.bright, 0.4)
  })
}

/** An option: something bright in a niche, with room for a number before it. */
async function option(character: string, colour: string, light: string): Promise<Picture> {
  // The character is made at 132 and set 9 in from each side of a 150 square: 9 + 132 + 9. The
  // margin gives the outline somewhere to go.
  const thing = relief(await emoji(character, 132), { depth: 5 })
  const figure = outlined(
    paint(150, 150, (pen) => pen.drawImage(thing, 9, 9)),
    2,
    '#14062b',
  )
  // The plate is 196 wide in a picture of 224, so 14 on each side keep it in the middle while the
  // glow can spill over its edge.
  return paint(224, 178, (pen) => {
    pen.drawImage(plate(196, 174, colour, { shape: 'arch', theme, lit: 0.55, edge: 9 }), 14, 0)
    glow(pen, [112, 76], 90, light, 0.9)
    pen.drawImage(figure, 37, 12)
    for (const [x, y, size] of [
      [60, 48, 12],
      [164, 60, 9],
      [150, 34, 14],
    ] as const)
      sparkle(pen, [x, y], size, light)
  })
}

/**
 * Each call draws anew and returns a promise, which is the form that `out` expects.
 */
export const candle = () => option('🕯️', '#8a2b3c', '#ffb347')
export const diamond = () => option('💎', '#20489c', '#8fdcff')
/** Not chosen, or used up. */
export const out = async (one: Promise<Picture>) => dimmed(await one, 0.5, 0.3)

/** Where a result waits for the free games. */
export const board = (): Picture =>
  paint(310, 118, (pen) => box(pen, 5, 4, 300, 104, { radius: 26, theme, colour: '#8c2430', edge: 8, lit: 0.4 }))

/** A panel for great news, with the telescope that saw them. */
export async function news(): Promise<Picture> {
  // Awaited up here because the drawing function given to paint does not wait for anything.
  const telescope = outlined(await emoji('🔭', 180), 2, '#14062b')
  const random = chance(4)
  return paint(800, 430, (pen) => {
    box(pen, 24, 30, 752, 372, { radius: 48, theme, colour: '#3a2a94', edge: 15, lit: 0.6 })
    pen.save()
    pen.beginPath()
    pen.roundRect(42, 48, 716, 336, 36)
    pen.clip()
    rays(pen, [400, 220], 480, theme.bright, { count: 24, strength: 0.16 })
    // Sparkles may fall between 40 and 760 across, a little beyond the clip at 42 and 758, so some
    // are cut at the rim instead of all keeping away from it.
    for (let i = 0; i < 40; i++)
      apart(pen, { globalAlpha: 0.7 }, () =>
        sparkle(pen, [40 + random() * 720, 40 + random() * 350], 3 + random() * 9, '#ffe2a0'),
      )
    pen.restore()
    // After restore, since the telescope begins at x = 2, left of the panel's edge at 24, and the
    // clip would cut it.
    apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 14, shadowOffsetY: 6 }, () =>
      pen.drawImage(telescope, 2, 226),
    )
  })
}

/**
 * Not the `words` of the reels: this one sets several lines on a panel of a given size.
 */
const { words } = notices(theme)
/**
 * Must equal the size that `news` paints, or the lines would no longer sit on its panel.
 */
const PANEL = [800, 430] as const

/** What is written on the panel; the middle stays free for a number. */
export const told = {
  check_words: words(PANEL, [
    ['The stars have paid', 126, 62],
    ['in your free games', 350, 40, 'plain', 420],
  ]),
  retrigger_info: words(PANEL, [
    ['More stars to come!', 126, 62],
    ['more free games', 350, 40, 'plain', 420],
  ]),
  retrigger_max: words(PANEL, [
    ['The sky is full:', 184, 66],
    ['no more free games', 268, 66],
  ]),
}
