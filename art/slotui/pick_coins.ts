/*
 * Draws the coins that turn over to reveal a prize, and the light behind the winners. For each
 * frame, turning works out how far the coin is open, which side shows and how much it glows; coin
 * then sets the origin at the centre, and metal draws the rim and squeezes the pen before the
 * chosen side is painted. Both sides therefore draw around (0, 0) as if seen straight on. Looks,
 * animals and clip names are all found by the prize's id.
 */
import { CLIPS, PRIZES, type PrizeId } from '../../src/slotlib/jp414/resource'
import { rays } from '../recipes/backdrop'
import { apart, around, down, glow, mix, oval, type Pen, type Picture, paint, starPath } from '../recipes/canvas'
import { figure, group } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, write } from '../recipes/lettering'
import { toned } from '../recipes/light'
import { held, sheet } from '../recipes/sheet'

/** How each prize looks: its animal, its colours, its letters. */
export const LOOKS: Readonly<Record<PrizeId, { word: string; colours: readonly [string, string]; letters: Material }>> =
  {
    4: { word: 'GRAND', colours: ['#ffb21e', '#b3300a'], letters: GOLD },
    3: { word: 'MAJOR', colours: ['#ff5a7a', '#7a0a3a'], letters: RUBY },
    2: { word: 'MINOR', colours: ['#4fb4ff', '#0d3a9a'], letters: ICE },
    1: { word: 'MINI', colours: ['#55d67a', '#0a5a34'], letters: EMERALD },
  }

/** A bird of fire, a lion with wings, a tiger and a turtle. */
export const ANIMALS: Readonly<Record<PrizeId, () => Promise<Picture>>> = {
  4: async () => toned(await figure('🦚', 150), ['#5a0410', '#c81e12', '#ff7a1a', '#ffd23a', '#fffbd0']),
  3: () =>
    group([
      ['🪽', 112, 66, 74, 12],
      ['🪽', 40, 66, 74, -60],
      ['🦁', 75, 82, 104],
    ]),
  2: () => figure('🐯', 150),
  1: () => figure('🐢', 150),
}

const COIN = 156

/** The metal of a coin around (0, 0), turned about its upright axis: 1 is its face, 0 its edge. */
export function metal(pen: Pen, open: number, draw: () => void): void {
  const radius = 70
  // The rim shows most when the coin is nearly on edge: open 1 gives 0, open 0.6 gives 0.8 * 13 =
  // 10.4. Beyond 1 or -1 the root would be NaN.
  const side = Math.sqrt(1 - open * open) * 13
  const disc = (reach: number, colour: Pen['fillStyle'], shift = 0) =>
    oval(pen, colour, [shift, 0], reach * Math.max(0.05, open), reach)
  apart(pen, { shadowColor: 'rgba(20,0,20,.55)', shadowBlur: 8, shadowOffsetY: 4 }, () => disc(radius, '#6b3402', side))
  // Six discs step from the far rim towards the face, at 12, 10, 8, 6, 4 and 2 for a shift of 12,
  // and their alternating colours read as ridges.
  for (let i = 0; i < 6; i++) disc(radius, i % 2 ? '#8a4a06' : '#c67a14', side * (1 - i / 6))
  disc(radius, down(pen, -radius, radius, ['#fff6c2', '#ffc636', '#a8620c', '#ffdb6b']))
  disc(radius * 0.88, '#7a3a02')
  pen.save()
  // The same lower limit as for the discs; a scale of 0 would make the side vanish altogether.
  pen.scale(Math.max(0.05, open), 1)
  draw()
  pen.restore()
}

/** The side that all coins show at first. */
export function back(pen: Pen): void {
  oval(pen, around(pen, [-16, -20], 88, ['#fff0a0', '#ffbe2c', '#c9780c']), [0, 0], 60)
  // Sixteen turns bring the pen back to where it began, so the star below stands upright. Another
  // count needs another angle.
  for (let i = 0; i < 16; i++) {
    pen.rotate(Math.PI / 8)
    oval(pen, i % 2 ? '#fff3b0' : '#a8620c', [0, -51], 3.4)
  }
  starPath(pen, [0, 2], 38)
  // Stroked before the fill, which covers the inner half of the line and leaves 4.5 as an outline.
  pen.lineWidth = 9
  pen.strokeStyle = '#8a4a06'
  pen.stroke()
  pen.fillStyle = down(pen, -36, 36, ['#fffbe0', '#ffd04a', '#f09a14'])
  pen.fill()
  oval(pen, 'rgba(255,255,255,.42)', [-16, -34], 26, 13, -0.5)
}

/** The side with a prize. */
const front = (id: PrizeId, animal: Picture) => (pen: Pen) => {
  const { word, colours, letters } = LOOKS[id]
  oval(pen, around(pen, [0, -10], 66, [mix(colours[0], '#ffffff', 0.45), colours[0], colours[1]]), [0, 0], 60)
  pen.drawImage(animal, -46, -54, 92, 92)
  write(pen, word, 0, 53, { size: 31, face: 'titan', material: letters, fit: 112, weight: 0.9 })
}

export const coin = (open: number, side: (pen: Pen) => void, light = 0): Picture =>
  paint(COIN, COIN, (pen) => {
    pen.translate(COIN / 2, COIN / 2)
    if (light) glow(pen, [0, 0], 78, '#fff0a0', light)
    metal(pen, open, () => side(pen))
  })

/** It leaps, turns twice, and shows its prize. */
export const turning = (id: PrizeId) =>
  sheet(async () => {
    const face = front(id, await ANIMALS[id]())
    const name = PRIZES[id].clip
    return held(`${name}_`, CLIPS[name], 2, 0.85, (at, i) => {
      // The last three frames rest on the open face, without glow.
      if (i >= CLIPS[name] - 3) return coin(1, face)
      // The turn slows towards its end: halfway to 0.88, at 0.44, it is already 0.75 done.
      const way = 1 - (1 - at / 0.88) ** 2
      // Three half turns lead from 1, the back, to -1, the prize. The number of half turns has to
      // stay odd, or the coin would come to rest on its back.
      const turn = Math.cos(Math.min(1, Math.max(0, way)) * 3 * Math.PI)
      const isFront = turn < 0
      return coin(at >= 0.88 ? 1 : Math.abs(turn), isFront || at > 0.8 ? face : back, Math.sin(at * Math.PI))
    })
  }, 82)

/** Light behind the coins that have won. */
export const light = (id: PrizeId): Picture =>
  paint(236, 236, (pen) => {
    const [colour] = LOOKS[id].colours
    rays(pen, [118, 118], 118, mix(colour, '#fff6b0', 0.6), { count: 16, strength: 0.9 })
    glow(pen, [118, 118], 116, mix(colour, '#ffe27a', 0.4), 1)
  })
