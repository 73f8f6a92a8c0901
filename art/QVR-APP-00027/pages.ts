/*
 * Paints what the palace shows between its rounds: the logo, a dusk sky, an invitation card with
 * the words and numbers for it, and the film of a guard who marches in. Card and words are
 * separate pictures, so one card serves for all news; its fixed places leave the middle free for
 * them. What needs figures waits for them first and then draws without a pause.
 */
import { rays } from '../recipes/backdrop'
import { apart, around, down, fade, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { GOLD, type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { notices, numbers } from '../recipes/notices'
import { border, box } from '../recipes/panel'
import { type Frames, sequence } from '../recipes/sheet'
import { sentinel, sentry } from './sentry'
import { puppy, theme } from './theme'

const { face } = theme
const CREAM: Material = { fill: ['#ffffff', '#fff0d0'], rim: '#fff6e4', edge: '#1c0a2e' }

/** His name, and he. */
export async function logo(): Promise<Picture> {
  const master = await puppy(260)
  const flat = paint(480, 150, (pen) => {
    write(pen, 'Palace', 300, 58, { size: 58, face, material: GOLD, weight: 0.95 })
    write(pen, 'Puppy', 300, 121, { size: 72, face, material: GOLD, weight: 0.95 })
    apart(pen, { shadowColor: 'rgba(20,0,40,.7)', shadowBlur: 9, shadowOffsetY: 4 }, () =>
      pen.drawImage(master, 28, 4, 140, 140),
    )
    sparkle(pen, [452, 40], 15, theme.bright)
  })
  // Words, dog and sparkle are first joined in one flat picture, so the relief treats them as a
  // single piece.
  return relief(flat, { depth: 3, strength: 0.3 })
}

/** The evening falls like a curtain of stars. */
export function dusk(): Picture {
  const [width, height] = [1280, 720]
  return paint(width, height, (pen) => {
    pen.fillStyle = down(pen, 0, height, ['#0c0a3a', [0.5, '#3a2a8c'], '#8a2f7a'])
    pen.fillRect(0, 0, width, height)
    rays(pen, [640, 350], 1000, theme.bright, { count: 28, strength: 0.16 })
    // Scatters the stars without chance, so they fall alike each time: star 4 lands at 68, 124.
    // The steps of 337 and 211 wrap round the edges, sizes run from 4 to 12, and one star in three
    // is violet.
    for (let i = 0; i < 60; i++)
      sparkle(pen, [(i * 337) % width, (i * 211) % height], 4 + ((i * 7) % 9), i % 3 ? '#ffe2a0' : '#b9a4ff')
    // Laid over the rays and stars, so it dims those in the middle and leaves the ones beyond 620
    // as they are.
    pen.fillStyle = around(pen, [640, 350], 620, [fade('#140a3c', 0.5), fade('#140a3c', 0)])
    pen.fillRect(0, 0, width, height)
  })
}

/** An invitation on which all news is written, and two guards who present it. */
export async function card(): Promise<Picture> {
  const [rose, crown, guard] = await Promise.all([figure('🌹', 128), figure('👑', 128), sentinel(1)])
  const [width, height] = [900, 480]
  return paint(width, height, (pen) => {
    box(pen, 14, 30, width - 28, height - 50, { theme, colour: '#1f3a9c', edge: 14, radius: 38, lit: 0.55 })
    const inside = () => pen.roundRect(42, 58, width - 84, height - 106, 22)
    // The clip holds the rays inside the inner edge. It must be undone before the roses, which
    // stand on the corners and would otherwise lose most of themselves.
    pen.save()
    pen.beginPath()
    inside()
    pen.clip()
    rays(pen, [width / 2, height / 2], 560, theme.bright, { count: 24, strength: 0.16 })
    pen.restore()
    border(pen, inside, { top: 58, bottom: height - 48, width: 3, metal: theme.metal })
    for (const [x, y, turn] of [
      [40, 60, -0.7],
      [width - 40, 60, 0.7],
      [40, height - 44, -2.4],
      [width - 40, height - 44, 2.4],
    ] as const)
      apart(pen, { shadowColor: 'rgba(0,0,0,.5)', shadowBlur: 6 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        pen.drawImage(rose, -38, -44, 76, 76)
      })
    apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 8 }, () => {
      pen.drawImage(crown, width / 2 - 44, -10, 88, 88)
      pen.drawImage(guard, 50, 116, 113, 300)
      // Mirrors the sheet about its middle, so the same call puts the second guard at 737 to 850,
      // facing the first. It comes after the crown and the first guard, which must not be turned.
      pen.translate(width, 0)
      pen.scale(-1, 1)
      pen.drawImage(guard, 50, 116, 113, 300)
    })
  })
}

const { words, button } = notices(theme, CREAM)
const SIZE = [760, 380] as const

/** What is written on it. */
export const news = {
  trans_trigger_info: words(SIZE, [
    ['The palace invites you to', 70, 40, 'plain'],
    ['Free Games', 284, 52],
    ['Two reels of guards, and all others turn again!', 331, 26, 'plain'],
  ]),
  trans_retrigger_info: words(SIZE, [
    ['The evening is long!', 78, 62],
    ['more free games', 330, 56],
  ]),
  trans_retrigger_max: words(SIZE, [
    ['Good night!', 120, 88],
    ['100 free games are the most', 212, 42, 'plain'],
    ['that one evening has room for.', 262, 42, 'plain'],
  ]),
  trans_check_words: words(SIZE, [
    ['What an evening!', 76, 66],
    ['coins from the royal treasury', 338, 42, 'plain'],
  ]),
  ...button(['trans_btn_up', 'trans_btn_down'], [360, 92], 'Come in', {
    colour: '#c4122f',
    letters: { ...CREAM, rim: CREAM.edge },
    size: 52,
  }),
}

/** How many free games were won. */
export const spins = numbers('count_', [7, 15, 30], [300, 150])

/**
 * Quick at first, then slower: half the way in gives 0.875.
 */
const eased = (at: number) => 1 - (1 - at) ** 3

/** The guard marches up into his box. */
export async function marches(prefix: string, count: number): Promise<Frames> {
  // The guard's figures are fetched once, and `draw` then paints him at any part of his way.
  const draw = await sentry()
  let last: Picture | undefined
  return sequence(prefix, count, (at, i) => {
    // Draws on even frames and shows the same picture again on odd ones, so the frames must come
    // in order. The march is over at 0.8 of the time and he stands from then on; at 0.4 he has
    // come 0.875 of the way. A last frame with an even number is set to 1 outright.
    if (i % 2 === 0 || !last) last = draw(i === count - 1 ? 1 : eased(Math.min(1, at * 1.25)))
    return { picture: last, stored: 0.8 }
  })
}
