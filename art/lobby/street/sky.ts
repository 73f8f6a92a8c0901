/*
 * Paints the sky as one fixed picture, from back to front: gradient, stars, an aurora for the
 * mountain mood, the moon, then nine clouds. Stars and clouds share one generator, so a change to
 * the number of stars, or to the draws each one takes, also moves and reshapes the clouds.
 */
import {
  ABOVE,
  apart,
  around,
  chance,
  down,
  fade,
  fillAll,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  paint,
  scenery,
} from '../../recipes/canvas'
import type { Mood } from './mood'

/** The evening sky; it stands still behind the street. */
export function sky(mood: Mood): Picture {
  const [width, height] = [1280, 720]
  const random = chance(mood.seed)
  return scenery((pen) => {
    pen.fillStyle = down(pen, 0, height * 0.82, mood.sky)
    fillAll(pen)
    for (let i = 0; i < 180; i++) {
      // The first power crowds the stars towards the top, the second keeps most of them tiny: a
      // draw of 0.5 gives a size of about 0.56, the largest come near 2.3. Lower stars are
      // fainter, down to a sixteenth at y 300.
      const [x, y, size] = [random() * width, random() ** 1.6 * (300 + ABOVE) - ABOVE, 0.5 + random() ** 5 * 1.8]
      oval(pen, fade(random() > 0.7 ? '#ffe6c0' : '#e6ecff', (1 - y / 320) * (0.4 + random() * 0.6)), [x, y], size)
    }
    // Takes no random draws, so the clouds do not depend on it.
    if (mood.far === 'mountains') aurora(pen, width)
    moon(pen, mood)
    for (let i = 0; i < 9; i++)
      cloud(pen, random() * width, 70 + i * 38 + random() * 20, 130 + random() * 170, mood, random)
  })
}

function moon(pen: Pen, { moon: [x, y, radius] }: Mood): void {
  glow(pen, [x, y], radius * 5.5, '#ffe0b0', 0.5)
  glow(pen, [x, y], radius * 2.2, '#fff0d0', 0.6)
  pen.beginPath()
  // An end angle of 7 is more than a full turn of about 6.28, so the circle closes.
  pen.arc(x, y, radius, 0, 7)
  pen.fillStyle = around(pen, [x - radius * 0.3, y - radius * 0.3], radius * 1.5, [
    '#fffdf0',
    [0.5, '#fff0c8'],
    '#f0b890',
  ])
  pen.fill()
  for (const [dx, dy, size] of [
    [0.3, -0.25, 0.2],
    [-0.35, 0.2, 0.26],
    [0.25, 0.42, 0.15],
    [-0.1, -0.5, 0.12],
  ] as const)
    oval(pen, 'rgba(214,150,120,.28)', [x + dx * radius, y + dy * radius], size * radius)
}

/** A long heap of puffs, lit from below by the last sun and from above by the moon. */
function cloud(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  { clouds: [light, dark] }: Mood,
  random: () => number,
): void {
  // A picture of its own lets the shading below touch only the puffs; on the opaque sky it would
  // tint a whole rectangle. It also makes the opacity count once for the cloud, not again wherever
  // puffs overlap.
  const drawn = paint(width * 2.4, 130, (own) => {
    own.translate(width * 1.2, 76)
    for (let i = 0; i < 26; i++) {
      const at = random() * 2 - 1
      const size = (1 - at * at) * 24 + 6
      const y = -random() * size * 0.9
      oval(own, mix(dark, light, 0.25 + random() * 0.3), [at * width, y], size * 1.9, size * 0.72)
    }
    own.globalCompositeOperation = 'source-atop'
    own.fillStyle = down(own, -44, 22, [fade('#ffffff', 0.22), [0.45, fade(dark, 0.35)], fade(light, 0.95)])
    own.fillRect(-width * 1.2, -80, width * 2.4, 140)
  })
  apart(pen, { globalAlpha: 0.42, filter: 'blur(5px)' }, () => pen.drawImage(drawn, x - width * 1.2, y - 76))
}

function aurora(pen: Pen, width: number): void {
  const curtains = paint(width, 320, (own) => {
    own.globalCompositeOperation = 'lighter'
    for (const [base, colour, shift] of [
      [210, '#38e0a0', 0],
      [160, '#5a8aff', 2],
      [250, '#b86aff', 4],
    ] as const)
      for (let x = -10; x < width; x += 9) {
        const y = base + Math.sin(x / 150 + shift) * 40 + Math.sin(x / 61 + shift) * 14
        const high = 120 + Math.sin(x / 37 + shift * 3) * 42
        own.fillStyle = down(own, y - high, y, [fade(colour, 0), [0.75, fade(colour, 0.34)], fade(colour, 0)])
        // Strips are 10 wide but 9 apart, so no gaps open. The overlaps add up to brighter lines,
        // which the final blur softens.
        own.fillRect(x, y - high, 10, high)
      }
  })
  apart(pen, { globalCompositeOperation: 'lighter', filter: 'blur(9px)' }, () => pen.drawImage(curtains, 0, 0))
}
