/*
 * Paints the background on which free game notices are read and prepares the notices themselves.
 * The background goes from far to near: water, light, bubbles, a dark patch, a heap of coins, and
 * finally the objects that stand before it.
 */
import { rays } from '../recipes/backdrop'
import { around, chance, fade, type Picture, paint } from '../recipes/canvas'
import { FIVE_BY_THREE, windowSize } from '../recipes/frame'
import { notices } from '../recipes/notices'
import { chest, coin } from './chest'
import { bubbles, put } from './sea'
import { theme } from './theme'

/** What news of the free game is read on, as large as the reels' window: the hold of the wreck, full of gold. */
export async function hold(): Promise<Picture> {
  const [width, height] = windowSize(FIVE_BY_THREE)
  const picture = paint(width, height, (pen) => {
    pen.fillStyle = around(pen, [width / 2, height * 0.42], 520, ['#2f8fe0', [0.45, '#1a4fae'], '#0a1450'])
    pen.fillRect(0, 0, width, height)
    rays(pen, [width / 2, height * 0.42], 620, '#a8f0ff', { count: 24, strength: 0.22 })
    bubbles(pen, [0, 0], width, height * 0.8, 46, 3)
    // Darkens the middle, where the text goes, and fades to nothing at a radius of 420 so that no
    // edge shows.
    pen.fillStyle = around(pen, [width / 2, height * 0.45], 420, [
      fade('#04103a', 0.6),
      [0.7, fade('#04103a', 0.25)],
      fade('#04103a', 0),
    ])
    pen.fillRect(0, 0, width, height)
    const random = chance(4)
    const heap = Array.from({ length: 420 }, () => {
      const x = random() * width
      const side = Math.abs((2 * x) / width - 1)
      // The heap is a valley: `side` is 0 in the middle and 1 at the edges, so coins pile up to 26
      // there and up to 100 here. Halfway out the limit is about 40. The base lies 8 below the
      // picture.
      return [x, height + 8 - random() * (26 + 74 * side ** 2.4), random() * 0.8 - 0.4] as const
    })
    for (const [x, y, turn] of heap.sort((a, b) => a[1] - b[1]))
      coin(pen, [x, y], 13, 0.55 + 0.3 * Math.abs(turn), turn)
  })
  const pen = picture.getContext('2d')
  // This step stands outside paint because put has to wait for emoji.
  await put(pen, [
    [chest(), 84, height - 106, 150, -4],
    ['👑', width - 76, height - 104, 92, 10],
    ['🪸', width - 22, height - 70, 90],
  ])
  return picture
}

const { words, button } = notices(theme)
/**
 * Shared by the notices below. Lines at 118 and 342 leave the middle of the 400 free for the
 * number.
 */
const SIZE = [820, 400] as const

/** What free games say of themselves, around the number in the middle. */
export const news = {
  trigger_info: words(SIZE, [
    ['A wreck full of gold!', 118, 60, 'plain'],
    ['FREE GAMES', 342, 46],
  ]),
  retrigger_info: words(SIZE, [
    ['There is more below!', 130, 54, 'plain'],
    ['MORE FREE GAMES', 352, 44],
  ]),
  retrigger_max: words(SIZE, [
    ['THE HOLD IS FULL', 170, 82],
    ['No ship can carry more free games.', 240, 40, 'plain'],
  ]),
  check_words: words(SIZE, [
    ['WHAT A HAUL!', 124, 76],
    ['coins for the captain', 360, 42, 'plain'],
  ]),
  not_win_end: words(SIZE, [
    ['ONLY SEAWEED!', 160, 86],
    ['The captain will dive again:', 232, 42, 'plain'],
    ['next time there is gold.', 280, 42, 'plain'],
  ]),
  ...button(['transition_start_up', 'transition_start_down'], [300, 60], 'DIVE!', { look: 'plain' }),
}
