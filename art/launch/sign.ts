/*
 * Paints the logo and turns it into a swaying skeleton. The still picture holds the frame, four
 * reels with a letter each, the bulbs, a lever and the curved word below. Two more pictures of the
 * same size hold only the shine of alternate bulbs, so all three lie exactly on top of each other.
 * The skeleton hangs them and four stars from one bone, which sways; the shines fade in
 * opposition, and the stars flash one after another.
 */
import { type Box, bulbs, fillBox, GILT, inset, plate, within } from '../panel/surface'
import { apart, around, down, fade, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { GOLD, type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'

const [WIDTH, HEIGHT] = [640, 300]
/**
 * Reels, bulbs, lever and the shine of the lamps are all placed from this box, so they move with
 * it.
 */
const FRAME: Box = { x: 110, y: 22, width: 420, height: 148, radius: 34 }
/**
 * Has to be even: each of the two lamp pictures lights half of them, 17, and an odd number would
 * leave an uneven gap where the ring closes.
 */
const LAMPS = 34
const REEL_LETTERS: Material = {
  fill: ['#ff8a6a', [0.45, '#f0243f'], [0.55, '#b80a34'], '#ff4a5a'],
  rim: '#fff0c0',
  edge: '#5a0426',
}

/** The game's logo: four reels that have stopped on a word, and the street below them. */
export function sign(): Picture {
  const letters = arched(
    paint(WIDTH, HEIGHT, (pen) => {
      pen.letterSpacing = '9px'
      write(pen, 'STREET', WIDTH / 2 + 4, 256, { size: 118, face: 'titan', material: GOLD, fit: 556, weight: 0.9 })
    }),
  )
  return paint(WIDTH, HEIGHT, (pen) => {
    plate(pen, FRAME, { rim: 19, body: ['#3a0f70', '#1a0540'], shadow: 18 })
    const bed = inset(FRAME, 22)
    // Four reels with three gaps of 7 fill the bed exactly: the last one starts at 3 * (wide + 7)
    // and ends at 4 * wide + 21, which is the bed's width.
    const wide = (bed.width - 3 * 7) / 4
    for (const [i, letter] of [...'SLOT'].entries()) {
      const reel: Box = { x: bed.x + i * (wide + 7), y: bed.y, width: wide, height: bed.height, radius: 12 }
      fillBox(pen, reel, ['#a8825a', [0.16, '#ffeccb'], [0.5, '#ffffff'], [0.84, '#ffe6c0'], '#96704e'])
      within(pen, reel, () => {
        pen.fillStyle = around(pen, [reel.x + wide / 2, reel.y + reel.height / 2], 70, [
          fade('#ffd86a', 0.75),
          fade('#ffd86a', 0),
        ])
        pen.fillRect(reel.x, reel.y, wide, reel.height)
        write(pen, letter, reel.x + wide / 2, reel.y + reel.height / 2 + 31, {
          size: 86,
          face: 'titan',
          material: REEL_LETTERS,
          fit: wide - 16,
          weight: 0.8,
        })
        // Shade at the top and the foot makes the reel look round. It comes after the letter so
        // that the letter bends with it.
        pen.fillStyle = down(pen, reel.y, reel.y + reel.height, [
          fade('#2a0a3c', 0.5),
          [0.2, fade('#2a0a3c', 0)],
          [0.8, fade('#2a0a3c', 0)],
          fade('#2a0a3c', 0.55),
        ])
        pen.fillRect(reel.x, reel.y, wide, reel.height)
      })
    }
    // The inset of 9.5 has to match the one in lamps, or the shine falls beside the bulbs.
    bulbs(pen, inset(FRAME, 9.5), LAMPS, 4.4, ['#ffe27a', '#ff8a5a'])
    lever(pen)
    // The word goes on last, over the frame and the lever.
    pen.drawImage(relief(letters, { depth: 4, strength: 0.5 }), 0, 0)
  })
}

/** Letters that grow towards both ends, as if they stood around the corner of a street. */
function arched(picture: Picture): Picture {
  const { width, height } = picture
  // For a height of 300 these are 144 and 294. Scaling keeps the line at foot in place; only the
  // distance between the two sets how far the middle sinks.
  const [top, foot] = [height * 0.48, height * 0.98]
  return paint(width, height, (pen) => {
    for (let x = 0; x < width; x++) {
      // 0 in the middle and 1 at the left edge, squared so that both halves curve alike.
      const far = ((2 * x) / width - 1) ** 2
      const grown = 0.88 + 0.22 * far
      // Copies one column at a time, stretched from 0.88 in the middle to 1.1 at the ends. The
      // middle also sinks by 150 * 0.06 = 9 px. A row at y 256 thus lands near 270 in the middle
      // and near 252 at the left edge, which bends the foot of the word.
      pen.drawImage(
        picture,
        x,
        0,
        1,
        height,
        x,
        foot - (foot - 0) * grown + (foot - top) * 0.06 * (1 - far),
        1,
        height * grown,
      )
    }
  })
}

function lever(pen: Pen): void {
  // The lever is fixed to the frame's right edge, here at (530, 106).
  const [x, y] = [FRAME.x + FRAME.width, FRAME.y + 84]
  fillBox(pen, { x: x - 3, y: y - 17, width: 20, height: 34, radius: 7 }, GILT)
  apart(pen, { strokeStyle: '#3a1400', lineWidth: 13 }, () => {
    pen.beginPath()
    pen.moveTo(x + 12, y)
    pen.quadraticCurveTo(x + 38, y - 14, x + 36, y - 66)
    pen.stroke()
    pen.strokeStyle = down(pen, y - 66, y, ['#ffffff', '#a8b0d0'])
    pen.lineWidth = 8
    // Stroking keeps the path, so the same arm is drawn again, 8 wide over 13, and a dark rim of
    // 2.5 px remains on both sides.
    pen.stroke()
  })
  pen.beginPath()
  // An end angle of 7 is more than a full turn, so the circle closes. The knob covers the arm's
  // upper end.
  pen.arc(x + 36, y - 72, 18, 0, 7)
  pen.fillStyle = around(pen, [x + 30, y - 79], 28, ['#ffd0c8', [0.3, '#ff3a4a'], '#a00a34'])
  pen.fill()
  apart(pen, { strokeStyle: '#5a0426', lineWidth: 2 }, () => pen.stroke())
}

/** Every other lamp of the frame, to be lit in turns. */
function lamps(odd: number): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    const { x, y, width, height, radius } = inset(FRAME, 9.5)
    // The sum is the length of the rounded outline: four straight edges plus four quarter circles.
    // Divided by 17 it gives the way from one lit lamp to the next but one.
    pen.setLineDash([0.1, (2 * (width + height - 4 * radius) + 2 * Math.PI * radius) / (LAMPS / 2)])
    // A negative offset pushes the dashes forward along the path, here by one lamp, so the second
    // picture lights those the first leaves out.
    pen.lineDashOffset = odd ? -(2 * (width + height - 4 * radius) + 2 * Math.PI * radius) / LAMPS : 0
    // From wide and faint to narrow and full: the strokes add up to a soft halo around a bright
    // core.
    for (const [thick, alpha] of [
      [26, 0.12],
      [19, 0.2],
      [12, 0.5],
      [6, 1],
    ] as const) {
      pen.lineWidth = thick
      pen.strokeStyle = fade('#ffe6a0', alpha)
      pen.beginPath()
      pen.moveTo(x + radius, y)
      pen.arcTo(x + width, y, x + width, y + height, radius)
      pen.arcTo(x + width, y + height, x, y + height, radius)
      pen.arcTo(x, y + height, x, y, radius)
      pen.arcTo(x, y, x + width, y, radius)
      pen.stroke()
    }
  })
}

/** The sign sways a little; its lamps take turns and light runs over the letters. */
export function livingSign(): SkeletonDrawing {
  const star = paint(90, 90, (pen) => sparkle(pen, [45, 45], 42, '#fff0b0'))
  const length = 4
  // Nine keys, half a second apart, cover 0 to 4 seconds. With first 0 they run 0, 0.9, 0 and so
  // on, ending on 0 again, so the loop has no jump; with first 1 they are the exact opposite. Nine
  // has to change along with length.
  const flicker = (first: number) =>
    Array.from({ length: 9 }, (_, i) => [i * 0.5, (i + first) % 2 ? 0.9 : 0] as [number, number])
  const drawing = layers(
    { sign: sign(), lamps1: { picture: lamps(0), stored: 0.5 }, lamps2: { picture: lamps(1), stored: 0.5 } },
    {},
    ['lamps1', 'lamps2'],
  )
  // Position, then the second at which the star flashes. A flash takes 0.7 seconds, so the last
  // one is over at 3.7, before the loop ends at 4. The times must be above 0, since the scale
  // track already has a key there.
  const places = [
    [-158, 62, 0.2],
    [-214, -74, 1.2],
    [96, 84, 2.1],
    [232, -66, 3],
  ] as const
  return {
    ...drawing,
    frames: { ...drawing.frames, star },
    bones: [
      { name: 'root' },
      { name: 'whole', parent: 'root' },
      ...['sign', 'lamps1', 'lamps2'].map((name) => ({ name, parent: 'whole' })),
      ...places.map(([x, y], i) => ({ name: `star${i}`, parent: 'whole', x, y })),
    ],
    slots: [
      ...drawing.slots,
      ...places.map((_, i) => ({ name: `star${i}`, bone: `star${i}`, picture: 'star', glow: true })),
    ],
    pictures: { ...drawing.pictures, star: { frame: 'star' } },
    animations: {
      loop: {
        length,
        bones: {
          whole: {
            move: [
              [0, 0, 0, 'inOut'],
              [2, 0, 7, 'inOut'],
              [4, 0, 0],
            ],
            turn: [
              [0, 0, 'inOut'],
              [1, 0.5, 'inOut'],
              [3, -0.5, 'inOut'],
              [4, 0],
            ],
          },
          ...Object.fromEntries(
            places.map(([, , at], i) => [
              `star${i}`,
              {
                scale: [
                  [0, 0, 0],
                  [at, 0, 0, 'out'],
                  [at + 0.3, 1, 1, 'in'],
                  [at + 0.7, 0, 0],
                ],
                turn: [
                  [at, -30],
                  [at + 0.7, 40],
                ],
              },
            ]),
          ),
        },
        slots: { lamps1: { alpha: flicker(0) }, lamps2: { alpha: flicker(1) } },
      },
    },
  }
}
