/*
 * Holds the colours of the theme and draws its symbols as woollen things. A flat shape is painted
 * first, then knitted and given relief, through `soft` for objects and through `woollen` for
 * letters, which adds a seam. The ball of yarn, jumper, cap and mittens get their wool on a fixed
 * canvas and are scaled afterwards, so their stitches shrink and grow with them. The table at the
 * end ties the drawers to symbols by position, and other code picks from it by index, so its order
 * has to stay.
 */
import { apart, around, down, fill, oval, type Pen, type Picture, paint, starPath } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import { outlined, relief } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import type { Metal, Theme } from '../recipes/theme'
import { knitted } from './knit'
import { hat, pompon, purl } from './sheep'

/** Knitting needles of beech. */
const BEECH: Metal = {
  shine: [
    '#fff0d0',
    [0.2, '#f0c890'],
    [0.38, '#b87a42'],
    [0.5, '#ffe6ba'],
    [0.7, '#dba468'],
    [0.88, '#96592c'],
    '#f7d6a2',
  ],
  light: '#fffaf0',
  dark: '#3c1a14',
}
const WOOL: Material = {
  fill: ['#ffffff', [0.4, '#ffe9f2'], [0.54, '#ffb3cc'], [0.8, '#ffd9e6'], '#ffffff'],
  rim: '#ff4d7e',
  edge: '#5c0f3c',
}

/** A hillside that is knitted from end to end, and the sheep who did it. */
export const theme: Theme = {
  name: 'Lucky Ewe',
  deep: '#250a38',
  main: '#6a2f8a',
  bright: '#ffd9a0',
  accent: '#ff4d7e',
  metal: BEECH,
  face: 'titan',
  letters: WOOL,
}

/**
 * The depth follows the width of the picture, 5 for one that is 150 wide, but the stitch stays as
 * given. Callers whose picture varies in size can scale the stitch themselves, as `heart` does.
 */
export const soft = (picture: Picture, stitch = 5): Picture =>
  relief(knitted(picture, { stitch }), { depth: picture.width / 30, strength: 0.55, dark: '#3a0a4a' })

/** A ball of wool in the colours of the hat, 150 wide; `turn` rolls it. */
export function yarn(size = 150, turn = 0, needles = true): Picture {
  const colours = ['#ff4d7e', '#ffb52e', '#ffe25a', '#35d0a0', '#3aa8ff', '#a86aff']
  const drawn = paint(150, 150, (pen) => {
    // The needles come first so that the ball hides their lower part, and they are outside the
    // rotation by `turn`, so they stand still while the ball rolls.
    if (needles)
      for (const side of [-1, 1])
        apart(pen, { shadowColor: 'rgba(40,0,40,.4)', shadowBlur: 4 }, () => {
          pen.translate(75, 78)
          pen.rotate(side * 0.62)
          fill(pen, down(pen, -82, 60, ['#fff0d0', '#c98a4e']), () => pen.roundRect(-4, -74, 8, 130, 4))
          oval(pen, around(pen, [-3, -78], 13, ['#ffe0ea', '#ff4d7e', '#a8184e']), [0, -74], 10)
        })
    pen.save()
    pen.beginPath()
    pen.arc(75, 84, 56, 0, 7)
    pen.fillStyle = '#7a1f6a'
    pen.fill()
    pen.clip()
    pen.translate(75, 84)
    pen.rotate(turn)
    // Strands in three directions, one over the other
    for (const [layer, lean] of [-0.9, 0.75, 0.05].entries())
      apart(pen, {}, () => {
        // `apart` puts the pen back after each layer, so every lean is counted from `turn` and not
        // from the layer before.
        pen.rotate(lean)
        for (let i = -5; i <= 5; i++) {
          // The top layer keeps its five middle strands, so that the two layers below still show
          // at the sides.
          if (layer === 2 && Math.abs(i) > 2) continue
          const strand = (width: number, colour: string, shift = 0) =>
            apart(pen, { strokeStyle: colour, lineWidth: width }, () => {
              pen.beginPath()
              pen.moveTo(-62, i * 11 + shift)
              // The control point lies farther out than the ends, so strands spread in the middle
              // as on a round ball: strand 5 is at 55 at its ends and at (55 + 75) / 2 = 65
              // halfway.
              pen.quadraticCurveTo(0, i * 15 + shift, 62, i * 11 + shift)
              pen.stroke()
            })
          // `i` goes down to -5, and the 11 keeps the index from becoming negative. The first
          // strand gets (-5 + 11) % 6 = 0; each further layer starts two colours on.
          const colour = colours[(i + 11 + layer * 2) % colours.length]!
          // The dark line is 3 wider than the coloured one and leaves a shadow of 1.5 on both
          // sides; the thin white line above the middle makes the strand look round.
          strand(13, 'rgba(60,5,70,.55)')
          strand(10, colour)
          strand(2.6, 'rgba(255,255,255,.55)', -2.4)
        }
      })
    pen.restore()
    // Clip and rotation are gone by now, so the light stays at the upper left however far the ball
    // has turned.
    pen.fillStyle = around(pen, [56, 60], 90, ['rgba(255,255,255,.4)', 'rgba(255,255,255,0)', 'rgba(60,0,70,.55)'])
    pen.beginPath()
    pen.arc(75, 84, 56, 0, 7)
    pen.fill()
  })
  return paint(size, size, (pen) =>
    pen.drawImage(relief(drawn, { depth: 5, strength: 0.4, dark: '#3a0a4a' }), 0, 0, size, size),
  )
}

/** What opens the fireside. */
export async function heart(size = 140): Promise<Picture> {
  const plain = await emoji('❤️', size)
  // The stitch grows with the heart, so a small one and a large one have about as many stitches
  // across.
  return soft(plain, size / 19)
}

/** A jumper for cold evenings. */
export function jumper(size = 150): Picture {
  const shape = (pen: Pen) => {
    pen.beginPath()
    pen.moveTo(52, 22)
    pen.quadraticCurveTo(75, 36, 98, 22)
    pen.lineTo(116, 30)
    pen.lineTo(146, 94)
    pen.lineTo(122, 106)
    pen.lineTo(110, 84)
    pen.lineTo(110, 134)
    pen.quadraticCurveTo(75, 142, 40, 134)
    pen.lineTo(40, 84)
    pen.lineTo(28, 106)
    pen.lineTo(4, 94)
    pen.lineTo(34, 30)
    pen.closePath()
  }
  const flat = paint(150, 150, (pen) => {
    shape(pen)
    pen.save()
    // The stripes and diamonds are plain shapes across the whole width; the clip cuts them to the
    // jumper, sleeves included.
    pen.clip()
    pen.fillStyle = down(pen, 20, 140, ['#ff5a4a', '#d81e4a'])
    pen.fillRect(0, 0, 150, 150)
    pen.fillStyle = '#fff3e0'
    pen.fillRect(0, 46, 150, 8)
    pen.fillRect(0, 96, 150, 8)
    pen.fillRect(0, 124, 150, 20)
    // Diamonds are 12 wide and come every 17, which leaves gaps of 5.
    for (let x = 8; x < 150; x += 17)
      for (const y of [62, 90]) {
        pen.beginPath()
        pen.moveTo(x, y - 6)
        pen.lineTo(x + 6, y)
        pen.lineTo(x, y + 6)
        pen.lineTo(x - 6, y)
        pen.fill()
      }
    pen.fillStyle = '#ffd24a'
    pen.fillRect(0, 73, 150, 7)
    pen.restore()
    // The collar is drawn after the clip is lifted, since half of its line lies outside the
    // neckline and would be cut off.
    apart(pen, { strokeStyle: '#fff3e0', lineWidth: 9 }, () => {
      pen.beginPath()
      pen.moveTo(53, 22)
      pen.quadraticCurveTo(75, 38, 97, 22)
      pen.stroke()
    })
  })
  const warm = soft(flat, 5)
  return paint(size, size, (pen) => pen.drawImage(warm, 0, 0, size, size))
}

/** Her hat, by itself. */
export function cap(size = 150): Picture {
  const drawn = paint(256, 256, (pen) => {
    // The pompon reaches the top of its own square, so hat and pompon are moved down together to
    // leave room for relief around it.
    pen.translate(0, 60)
    pen.drawImage(hat(), 0, 0)
    pompon(pen)
  })
  const warm = soft(
    paint(150, 140, (pen) => pen.drawImage(drawn, 50, 52, 156, 122, 0, 10, 150, 118)),
    5,
  )
  return paint(size, size * 0.93, (pen) => pen.drawImage(warm, 0, 0, size, size * 0.93))
}

/** A pair of mittens with a star on each. */
export function mittens(size = 140): Picture {
  const one = paint(90, 130, (pen) => {
    pen.beginPath()
    pen.moveTo(20, 92)
    pen.lineTo(16, 44)
    pen.bezierCurveTo(14, 0, 66, 0, 64, 44)
    pen.lineTo(64, 50)
    pen.bezierCurveTo(72, 34, 90, 40, 84, 58)
    pen.bezierCurveTo(80, 74, 68, 80, 62, 92)
    pen.closePath()
    pen.save()
    pen.clip()
    pen.fillStyle = down(pen, 8, 92, ['#c07aff', '#7a3ae0'])
    pen.fillRect(0, 0, 90, 130)
    pen.fillStyle = '#fff3e0'
    pen.fillRect(0, 78, 90, 6)
    pen.restore()
    pen.fillStyle = '#ffe25a'
    starPath(pen, [40, 48], 17, 5, 0.5)
    pen.fill()
    fill(pen, down(pen, 90, 118, ['#ffffff', '#ffd9e6']), () => pen.roundRect(12, 90, 58, 27, 9))
  })
  const warm = soft(one, 5)
  return paint(size, size, (pen) => {
    pen.scale(size / 150, size / 150)
    for (const side of [1, -1])
      apart(pen, { shadowColor: 'rgba(40,0,40,.5)', shadowBlur: 5 }, () => {
        pen.translate(75 + side * 30, 78)
        pen.rotate(side * 0.2)
        // A scale of -1 mirrors the mitten, so one drawing serves for both hands and the thumbs
        // point outwards.
        pen.scale(side, 1)
        pen.drawImage(warm, -42, -66)
      })
  })
}
export async function socks(size = 140): Promise<Picture> {
  const plain = await emoji('🧦', size)
  return soft(
    paint(size, size, (pen) => {
      // The filter works on what is drawn after it, so it must be set before the picture is
      // placed.
      pen.filter = 'hue-rotate(20deg) saturate(1.25) contrast(1.1)'
      pen.drawImage(plain, 0, 0)
    }),
  )
}

/** A letter of wool, bound off in white. */
export const letter = (text: string, material: Material, size = 122): Picture =>
  woollen(material, size, (pen) => {
    pen.font = `${size}px titan`
    pen.textAlign = 'center'
    pen.translate((size * 1.31) / 2, size * 0.96)
    // Text wider than `size` is squeezed in width alone: 150 measured at size 122 gives a factor
    // of 0.81. The font has to be set before measuring, and the pen moved to the middle before
    // scaling, so that the text narrows evenly from both sides.
    pen.scale(Math.min(1, size / pen.measureText(text).width), 1)
    pen.fillStyle = down(pen, -size * 0.75, size * 0.03, material.fill)
    pen.fillText(text, 0, 0)
  })

/** Whatever is drawn becomes wool with a seam around it. */
export function woollen({ edge }: Material, size: number, draw: (pen: Pen) => void): Picture {
  // `draw` gets a canvas of 1.31 by 1.2 sizes, about 160 by 146 at 122. Drawers place their shape
  // by these factors and must leave a margin, as the two outlines are added outside it.
  const flat = paint(size * 1.31, size * 1.2, draw)
  const wool = relief(knitted(flat, { stitch: size / 17 }), { depth: size / 20, strength: 0.5, dark: edge })
  // The white seam is laid first and the edge colour around it, about 3.5 and 2.5 wide at size
  // 122. A last shallow relief then covers wool and seam as one piece.
  return relief(outlined(outlined(wool, size / 35, '#fff6ee'), size / 49, edge), { depth: 3, strength: 0.3 })
}
/**
 * Cards leave out `word` and `shape`, and their letter is drawn at the default size of `letter`.
 */
const card = (text: string, material: Material, colour: string): SymbolArt => ({
  figure: () => letter(text, material),
  colour,
  size: 0.92,
})

/** By symbol id. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => yarn(150), colour: '#ffb0d8', word: 'WILD', size: 0.92 },
  { figure: () => heart(128), colour: '#ff8aa8', word: 'BONUS', size: 0.92 },
  { figure: () => purl(142), colour: '#2fb0c8', shape: 'round', size: 0.96 },
  { figure: () => jumper(126), colour: '#3a9a5a', shape: 'round', size: 0.92 },
  { figure: () => cap(122), colour: '#4a6ae0', shape: 'round', size: 0.94 },
  { figure: () => mittens(), colour: '#e0a0ff', size: 0.94 },
  { figure: () => socks(), colour: '#a0ffc0', size: 0.94 },
  card('A', RUBY, '#ff7a8a'),
  card('K', GOLD, '#ffd06a'),
  card('Q', VIOLET, '#d0a0ff'),
  card('J', ICE, '#8ad8ff'),
  card('10', EMERALD, '#a0f08a'),
]
