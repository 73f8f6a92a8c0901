/*
 * Paints the logo, the news strip, the flying signs and the worded pictures of the free game. Most
 * are built on fixed canvases, and pictures that belong together share one size and the same
 * coordinates, so that they fit when laid over each other. Those that need emoji are asynchronous,
 * and the worded ones are functions that paint only when called.
 */
import { rays } from '../recipes/backdrop'
import { apart, around, down, fade, fill, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Material, paragraph } from '../recipes/lettering'
import { toned } from '../recipes/light'
import { notices, numbers } from '../recipes/notices'
import { type Frames, sequence } from '../recipes/sheet'
import { alight } from './city'
import { neonSign, neonText, tube } from './neon'
import { GAS, theme } from './theme'

// Above the reels

const LOGO = [480, 130] as const

/** What both faces of the sign hang on. */
export const logoBoard = (): Picture =>
  paint(...LOGO, (pen) => {
    const path = () => pen.roundRect(14, 6, 452, 88, 26)
    // Filled once for its shadow alone; the gradient then covers the same shape without casting a
    // second one.
    apart(pen, { shadowColor: 'rgba(0,0,0,.8)', shadowBlur: 14, shadowOffsetY: 4 }, () => fill(pen, '#10062e', path))
    fill(pen, around(pen, [240, 50], 250, ['#4a1f9c', [0.6, '#230d5c'], '#10062e']), path)
    tube(pen, path, GAS.cyan, 5)
  })

/**
 * Position, size and `fit` must agree with the mask in `nameShine`, or the running light misses
 * the letters.
 */
export const nameFace = (): Picture =>
  paint(...LOGO, (pen) => neonText(pen, theme.name, 240, 72, { size: 68, colour: GAS.pink, fit: 410 }))

export const prizeFace = (): Picture =>
  paint(...LOGO, (pen) =>
    // Tubes as small as these would run together.
    apart(pen, { shadowColor: GAS.lime, shadowBlur: 6 }, () =>
      paragraph(pen, 'THE BRIGHTEST SIGN PAYS', 240, 34, { size: 23, face: 'lilita', colour: '#e6ffb8' }),
    ),
  )

/** Light that runs through the name, added to it. */
export async function nameShine(count: number): Promise<Frames> {
  // The name in plain white, used only as a mask. It repeats the squeeze that `neonText` applies
  // to text wider than 410.
  const letters = paint(...LOGO, (pen) => {
    pen.font = `68px ${theme.face}`
    pen.textAlign = 'center'
    pen.fillStyle = '#fff'
    pen.translate(240, 72)
    const { width } = pen.measureText(theme.name)
    if (width > 410) pen.scale(410 / width, 1)
    pen.fillText(theme.name, 0, 0)
  })
  return sequence('logo_shine_', count, (at) => ({
    picture: paint(...LOGO, (pen) => {
      // The light has a radius of 78. At 0 it reaches from -138 to 18 and at 1 from 462 to 618,
      // while the letters lie between 35 and 445, so both ends of the run are empty.
      const x = -60 + at * 600
      pen.fillStyle = around(pen, [x, 50], 78, ['#ffffff', [0.4, fade(GAS.cyan, 0.8)], fade(GAS.cyan, 0)])
      pen.fillRect(0, 0, 480, 130)
      // Keeps the light only where the letters are. The mode goes back to normal before the
      // sparkle, which may therefore spill over their edges.
      pen.globalCompositeOperation = 'destination-in'
      pen.drawImage(letters, 0, 0)
      pen.globalCompositeOperation = 'source-over'
      if (at > 0.05 && at < 0.95) sparkle(pen, [x, 30 + 14 * Math.sin(at * 9)], 15, '#ffffff', at * 5)
    }),
    stored: 0.6,
  }))
}

/** News run along the upper edge of the frame. */
export const banner = (): Picture =>
  paint(602, 38, (pen) => {
    fill(pen, down(pen, 0, 38, ['#1a0c4a', '#07031c']), () => pen.roundRect(3, 3, 596, 32, 14))
    // One pixel inside the filled shape on every side, with a radius smaller by one to match.
    tube(pen, () => pen.roundRect(4, 4, 594, 30, 13), GAS.violet, 3)
  })
/**
 * As large as `banner`, so the text can lie on the strip without being moved.
 */
export const news = (text: string): Picture =>
  paint(602, 38, (pen) =>
    apart(pen, { shadowColor: GAS.amber, shadowBlur: 7 }, () =>
      paragraph(pen, text, 301, 30, { size: 31, face: 'lilita', colour: '#ffe9a8', width: 590 }),
    ),
  )

// Signs that fly in behind the words of the free game

export function backdrop(): Picture {
  const city = alight()
  return paint(1280, 720, (pen) => {
    pen.filter = 'blur(7px) brightness(0.5) saturate(1.2)'
    // Drawn 20 pixels past each edge, so the blur does not let the picture's border fade into
    // view.
    pen.drawImage(city, 0, 120, 1280, 720, -20, -20, 1320, 760)
    // Without this the rays and the shade would be blurred and darkened too.
    pen.filter = 'none'
    rays(pen, [640, 345], 820, '#ff8ad0', { count: 24, strength: 0.3 })
    // Darkest in the middle, where the words go, and gone at 520 pixels from it.
    pen.fillStyle = around(pen, [640, 345], 520, [
      fade('#12053a', 0.82),
      [0.65, fade('#12053a', 0.6)],
      fade('#12053a', 0),
    ])
    pen.fillRect(0, 0, 1280, 720)
  })
}

/** The gecko's own sign. */
export async function geckoAd(): Promise<Picture> {
  const [sign, palm] = [await neonSign('🦎', 300, GAS.lime, { body: 0.4 }), await neonSign('🌴', 230, GAS.pink)]
  return paint(520, 420, (pen) => {
    pen.drawImage(palm, 300, 20)
    // The palm is already drawn, so only the gecko turns. Its 300 pixels are placed from -150 to
    // spin about their own middle.
    pen.translate(275, 142)
    pen.rotate(0.6)
    pen.drawImage(sign, -150, -150)
  })
}

/** A ball of golden mirrors. It hangs beside the buttons of the upper corner, from above the highest screen. */
export async function ball(): Promise<Picture> {
  const mirrors = toned(await figure('🪩', 256), ['#5a2200', [0.4, '#d98200'], [0.7, '#ffd23a'], '#fffbe0'])
  return paint(440, 460, (pen) => {
    pen.fillStyle = '#d98200'
    // The rod ends at 150, below the ball's top at 135, so the ball drawn later hides its end.
    pen.fillRect(308, 0, 4, 150)
    glow(pen, [310, 240], 130, GAS.amber, 0.8)
    // 205 + 105 and 135 + 105 put the middle at 310, 240, in line with the rod and the glow.
    pen.drawImage(mirrors, 205, 135, 210, 210)
    for (const [x, y, size] of [
      [258, 188, 28],
      [352, 210, 20],
      [302, 282, 24],
    ] as const)
      sparkle(pen, [x, y], size, '#fff3c0', x)
  })
}

const SIZE = [860, 430] as const
/**
 * `foot` is the height of the baseline. Whether `colour` is given decides between neon and plain
 * lettering.
 */
type Line = readonly [text: string, foot: number, size: number, colour?: string]

/** Words of light; those without a colour are plain. */
const words =
  (...lines: readonly Line[]) =>
  () =>
    paint(...SIZE, (pen) => {
      // Neon lines may take 800 of the 860 pixels, which leaves 30 on either side; plain ones get
      // 780.
      for (const [text, foot, size, colour] of lines)
        if (colour) neonText(pen, text, SIZE[0] / 2, foot, { size, colour, fit: 800 })
        else paragraph(pen, text, SIZE[0] / 2, foot, { size, colour: '#fff3fb', width: 780, face: 'lilita' })
    })

const WHITE: Material = { fill: ['#ffffff', '#fff0f8'], rim: '#a3005a', edge: '#4a0030' }

/** What the free game says of itself. */
export const told = {
  trigger_info: words(['FREE GAMES', 262, 112, GAS.pink], ['More signs are alight on every reel', 316, 32]),
  retrigger_info: words(['MORE POWER!', 118, 96, GAS.lime], ['FREE GAMES', 396, 92, GAS.pink]),
  retrigger_max: words(
    ['FULL POWER!', 130, 104, GAS.lime],
    ['The city can take no more than', 210, 36],
    ['200 FREE GAMES', 320, 74, GAS.pink],
  ),
  check_words: words(['WHAT A NIGHT!', 84, 84, GAS.pink], ['The free games have won', 136, 36], ['coins', 400, 44]),
  not_win_end: words(['LIGHTS OUT!', 190, 104, GAS.pink], ['The free games have won nothing', 260, 36]),
  ...notices(theme, WHITE).button(['start_up', 'start_down'], [400, 92], 'LIGHT IT UP', { look: 'plain' }),
  ...numbers('spins_', [10, 20], [320, 170]),
}
