/*
 * Draws the screens of a slot game on canvas: the name, the lanterns a player picks free games
 * from, the board for news with its texts, and two lantern badges. The list behind `offers`
 * becomes pairs of drawing functions, so its first entry is both opt1 at rest and opt1_1 pressed,
 * and neither is painted until it is called. The small texts and the news share one cream material
 * through a single call of `notices`. Later strokes cover earlier ones, so each picture is built
 * from its ground up to its letters.
 */
import { rays } from '../recipes/backdrop'
import { apart, down, fill, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { GOLD, type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { notices } from '../recipes/notices'
import { box } from '../recipes/panel'
import { garland, paperLantern } from './lanterns'
import { AMBER, CRIMSON, fallen, heap, SCARLET } from './leaves'
import { tanuki, theme } from './theme'

const { face } = theme

/** Plain words among golden ones. */
const CREAM: Material = { fill: ['#ffffff', '#ffeed0'], rim: '#fff6e0', edge: '#2a0620' }
/**
 * Dark letters for the pale panel of an offer, where cream ones would hardly show.
 */
const INK: Material = { fill: ['#5a0a1c', '#2a0410'], rim: '#fff3d0', edge: '#fff3d0' }

/**
 * Sets the multipliers apart from the dark word above them on the same panel.
 */
const RED: Material = { fill: ['#ff6a3a', '#c8141c'], rim: '#8a0a1a', edge: '#fff3d0' }
const { words, line } = notices(theme, CREAM)

/** The tanuki beside his name, among falling leaves. */
export async function logo(): Promise<Picture> {
  // Awaited first, because the painting callback below is synchronous and needs a finished
  // picture.
  const hero = await tanuki(150)
  const flat = paint(560, 160, (pen) => {
    // Leaves come first, so the hero and the letters lie over them wherever they meet.
    for (const [x, y, size, turn, foliage] of [
      [196, 44, 46, -0.7, SCARLET],
      [520, 60, 44, 0.7, SCARLET],
      [478, 34, 38, 0.2, AMBER],
      [232, 28, 30, 0.3, AMBER],
      [540, 112, 30, 1.5, CRIMSON],
    ] as const)
      apart(pen, { shadowColor: 'rgba(30,0,10,.6)', shadowBlur: 6 }, () => fallen(pen, [x, y], size, { turn, foliage }))
    apart(pen, { shadowColor: 'rgba(30,0,10,.7)', shadowBlur: 9, shadowOffsetY: 3 }, () =>
      pen.drawImage(hero, 14, 2, 150, 150),
    )
    write(pen, 'Maple', 342, 66, { size: 56, face, material: GOLD, weight: 0.85 })
    // A fit of 356 around 342 reaches from 164 to 520, and 164 is just where the hero ends (14 +
    // 150).
    write(pen, 'Tanuki', 342, 144, { size: 82, face, material: GOLD, weight: 0.85, fit: 356 })
    sparkle(pen, [506, 84], 15, theme.bright)
    sparkle(pen, [186, 98], 12, theme.bright)
  })
  // Worked on the whole flat picture, so that hero, leaves and letters get the same relief.
  return relief(flat, { depth: 3, strength: 0.3 })
}

interface Offer {
  spins: number
  /**
   * Multipliers in the order they are written: [2, 3, 5] becomes "×2 ×3 ×5".
   */
  wilds: readonly number[]
  colour: string
}

/** A lantern with what the player gets for it; one that is pressed burns brighter. */
function offer({ spins, wilds, colour }: Offer, pressed: boolean): Picture {
  const [width, height] = [212, 450]
  return paint(width, height, (pen) => {
    // Nothing else depends on `pressed`, so the two pictures of a lantern match in size and layout
    // and can be swapped in place.
    const lit = pressed ? 1 : 0.5
    paperLantern(pen, [width / 2, 196], { width: 200, height: 352, colour, lit })
    write(pen, String(spins), width / 2, 148, { size: 108, face: 'titan', material: GOLD, weight: 0.7, fit: 170 })
    line(pen, 'FREE GAMES', width / 2, 190, 29, 'plain', 170)
    // The panel is 212 - 44 = 168 wide and covers 22 to 190. The multipliers below have a fit of
    // 152, which leaves 8 on each side.
    apart(pen, { shadowColor: 'rgba(40,0,10,.5)', shadowBlur: 8 }, () =>
      fill(pen, down(pen, 208, 322, ['#fff6dc', '#ffdf9c']), () => pen.roundRect(22, 212, width - 44, 98, 12)),
    )
    write(pen, 'WILDS', width / 2, 243, { size: 27, face: 'lilita', material: INK, weight: 0.1 })
    write(pen, wilds.map((one) => `×${one}`).join(' '), width / 2, 292, {
      size: 40,
      face: 'titan',
      material: RED,
      weight: 0.35,
      fit: 152,
    })
  })
}

/** Each as it hangs there, and pressed. */
export const offers = Object.fromEntries(
  [
    { spins: 25, wilds: [2, 3, 5], colour: '#18a88a' },
    { spins: 20, wilds: [3, 5, 8], colour: '#2a7ae0' },
    { spins: 15, wilds: [5, 8, 10], colour: '#8a3ad8' },
    { spins: 13, wilds: [8, 10, 15], colour: '#e0358a' },
    { spins: 10, wilds: [10, 15, 30], colour: '#e8321c' },
  ].flatMap((one, i) => [
    [`opt${i + 1}`, () => offer(one, false)],
    [`opt${i + 1}_1`, () => offer(one, true)],
  ]),
)

/** What news stand on: a board of night-blue paper, with lanterns above and leaves below. */
export function board(): Picture {
  const [width, height] = [900, 470]
  return paint(width, height, (pen) => {
    box(pen, 10, 10, width - 20, height - 26, { theme, colour: '#3a1f8a', edge: 14, radius: 34, lit: 0.5 })
    // The clip holds until `restore`. It begins at 24, the box's 10 plus its edge of 14, and ends
    // at 440 below, so rays and leaves stay off the edge of the board.
    pen.save()
    pen.beginPath()
    pen.roundRect(24, 24, width - 48, height - 54, 24)
    pen.clip()
    rays(pen, [width / 2, height / 2], 620, theme.bright, { count: 24, strength: 0.2 })
    // Lets leaves lie near the two sides and keeps the middle free for text. The strip widens with
    // y: 20 at y 0, 100 at y 50, 196 at y 110. At y 50 an x of 60 gives 1, and 450 gives 0.
    const inside = (x: number, y: number) => (Math.min(x, width - x) < 20 + 1.6 * y ? 1 : 0)
    apart(pen, {}, () => {
      // Puts y 0 of the heap at 340 on a board 470 high.
      pen.translate(0, height - 130)
      heap(pen, width, 110, { count: 420, size: 30, seed: 14, inside })
    })
    pen.restore()
    // Hung after `restore`, since at y 8 the clip would cut them away. The two halves meet at x
    // 450.
    garland(pen, [14, 8], [width / 2, 8], { count: 6, size: 30, sag: 16 })
    garland(pen, [width / 2, 8], [width - 14, 8], { count: 6, size: 30, sag: 16 })
  })
}

/** What is written on it. */
export const news = {
  check_words: words(
    [860, 420],
    [
      ['WHAT A NIGHT!', 114, 64],
      ['coins in free games', 344, 42, 'plain'],
    ],
  ),
  retrigger_words: words(
    [860, 420],
    [
      ['ONE MORE', 150, 76],
      ['LANTERN!', 240, 84],
      ['Pick it when these free games are over.', 316, 38, 'plain'],
    ],
  ),
}

/** How many lanterns are still to be picked; the game writes the number on it. */
export const owedLanterns = (): Picture =>
  paint(152, 160, (pen) => {
    // A radius of 76 around x 76 just fills the width of 152, and around y 84 it ends at the lower
    // edge of 160.
    glow(pen, [76, 84], 76, '#ff8a4a', 0.5)
    paperLantern(pen, [76, 84], { width: 124, height: 112, colour: '#1f86f0', lit: 0.5 })
    // Written high on the lantern, which keeps the space below it for the number.
    line(pen, 'TO PICK', 76, 62, 26, 'plain', 100)
  })

/** What wilds have multiplied; the game writes the number on it. */
export const wildsBadge = (): Picture =>
  paint(164, 176, (pen) => {
    glow(pen, [82, 88], 82, '#ffd25a', 0.6)
    paperLantern(pen, [82, 88], { width: 152, height: 134, colour: '#e01e3a', lit: 0.5 })
    write(pen, 'WILDS', 82, 66, { size: 32, face, material: GOLD, weight: 0.8, fit: 116 })
  })
