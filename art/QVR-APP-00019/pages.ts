/*
 * Paints the papyrus scroll and describes the news of the free games that is laid out on it. The
 * scroll is built from the back: sheet, reeds, writing, blue field, gems and at last the rods. The
 * news entries share the size in SCROLL, so their places are measured on the same area as the
 * painting, and their figures are given as functions.
 */
import { rays } from '../recipes/backdrop'
import { apart, around, down, fade, fill, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { notices } from '../recipes/notices'
import { border } from '../recipes/panel'
import { CARNELIAN, gem, pharaoh, scarab, TURQUOISE } from './court'
import { writing } from './temple'
import { theme } from './theme'

const SCROLL = [876, 456] as const
const [WIDTH, HEIGHT] = SCROLL

/** A scroll of papyrus with a painted field, on which all news of the free game stands. */
export const scroll = (): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    // A function, since the same outline is built anew for the shadow and for the sheet.
    const sheet = () => pen.roundRect(4, 2, WIDTH - 8, HEIGHT - 4, 8)
    apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 18, shadowOffsetY: 6 }, () => fill(pen, '#c98f45', sheet))
    fill(pen, down(pen, 0, HEIGHT, ['#ffeab8', '#f2c77c', '#d99b4c']), sheet)
    // The reeds that it is made of
    for (let y = 6; y < HEIGHT - 4; y += 7) {
      // The remainder varies the reeds without chance: it runs 2, 1, 0, 4, 3 and repeats, so the
      // strength lies between 0.05 and 0.12. The first reed, at 6, gets 0.085.
      pen.fillStyle = fade('#8a4b12', 0.05 + 0.07 * ((y * 7) % 5) * 0.25)
      pen.fillRect(4, y, WIDTH - 8, 2)
    }
    for (const [i, x] of [64, WIDTH - 64].entries()) writing(pen, [x, 50], 13, 11, '#7c3f14', i + 4)
    const field = () => pen.roundRect(98, 30, WIDTH - 196, HEIGHT - 60, 20)
    // The clip keeps the colour and the rays inside the rounded field. It has to be lifted before
    // the border, or the border's outer part would be cut off.
    pen.save()
    pen.beginPath()
    field()
    pen.clip()
    pen.fillStyle = around(pen, [WIDTH / 2, HEIGHT / 2], 380, ['#2f7be8', [0.5, '#123a92'], '#061544'])
    pen.fillRect(0, 0, WIDTH, HEIGHT)
    rays(pen, [WIDTH / 2, HEIGHT / 2], 420, theme.bright, { count: 22, strength: 0.2 })
    pen.restore()
    border(pen, field, { top: 30, bottom: HEIGHT - 30, width: 9, metal: theme.metal })
    // Upper corners, with y at 32, get the red stone and lower ones the turquoise.
    for (const x of [100, WIDTH - 100])
      for (const y of [32, HEIGHT - 32]) gem(pen, [x, y], 13, y < 99 ? CARNELIAN : TURQUOISE)
    // The rods on which it is rolled
    for (const x of [2, WIDTH - 30]) {
      const rod = () => pen.roundRect(x, 1, 28, HEIGHT - 2, 12)
      const light = pen.createLinearGradient(x, 0, x + 28, 0)
      for (const [at, colour] of [
        [0, '#7a3d08'],
        [0.35, '#ffd98a'],
        [1, '#8a4b12'],
      ] as const)
        light.addColorStop(at, colour)
      apart(pen, { shadowColor: 'rgba(0,0,0,.5)', shadowBlur: 6 }, () => fill(pen, light, rod))
      // Caps two pixels wider than the rod on both sides, one at its top and one at its foot.
      for (const y of [0, HEIGHT - 22])
        fill(pen, down(pen, y, y + 22, theme.metal.shine), () => pen.roundRect(x - 2, y, 32, 22, 7))
    }
  })

/**
 * Must stand before news, which calls both functions while the module loads.
 */
const { words, button } = notices(theme)

/** What is written on the scroll. */
export const news = {
  trigger_info: words(
    SCROLL,
    [
      ['The tomb awaits!', 90, 42],
      ['7', 230, 158, 'number'],
      ['Free Games', 308, 66],
    ],
    [{ draw: () => scarab(150), x: [122, 608], y: 92, width: 146 }],
  ),
  retrigger_info: words(
    SCROLL,
    [
      ['Another chamber!', 100, 46],
      ['+7', 270, 158, 'number'],
      ['Free Games', 362, 70],
    ],
    [{ draw: () => scarab(170), x: [126, 586], y: 120, width: 164 }],
  ),
  /** The total stands in the middle. */
  check_words: words(
    SCROLL,
    [
      ['Your treasure', 160, 52],
      ['coins won in free games', 336, 34, 'plain'],
    ],
    [
      { draw: () => pharaoh(120), x: 384, y: 6, width: 108 },
      { draw: () => figure('🪙', 96), x: [132, 680], y: 328, width: 64 },
    ],
  ),
  ...button(['transition_start_up', 'transition_start_down'], [330, 84], 'Enter', { size: 50, colour: '#0fa38c' }),
}
