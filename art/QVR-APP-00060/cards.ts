/*
 * Paints the reel-sized cards and the fire that sweeps up a reel. `tarot` waits for its figure
 * once and gives back a function of the moment `at`; `cardFrames` hands that function to `held`
 * for a strip of frames, while the help pages call it with one fixed moment. A call paints a new
 * picture from back to front, so the order of the steps decides what covers what. Random places
 * come from generators started anew with a fixed seed, which keeps stars and sparks from jumping
 * about between frames.
 */
import {
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  sparkle,
  starPath,
} from '../recipes/canvas'
import { write } from '../recipes/lettering'
import { halo, outlined, shine } from '../recipes/light'
import { border } from '../recipes/panel'
import { type Frames, held } from '../recipes/sheet'
import { gem } from './company'
import { symbols, TITLES, theme } from './theme'

/** A card is as large as a reel. */
const [WIDTH, HEIGHT] = [172, 456]
const NUMERALS = ['I', 'II', 'III', 'IV', 'V'] as const
const MIDDLE: Point = [WIDTH / 2, 214]

/** The tarot card of a picture by its place, 0 to 4. What it draws runs from 0 to 1 and starts again without a jump. */
export async function tarot(place: number): Promise<(at: number) => Picture> {
  // The five pictures stand at 2 to 6 in `symbols`, so card 0 shows symbol 2 and card 4 shows
  // symbol 6. A place beyond 4 has no numeral.
  const { figure, colour } = symbols[place + 2]!
  const drawn = await (figure as () => Promise<Picture>)()
  // Twelve pixels of empty room on each side let the outline and the halo spread without being cut
  // off at the picture's edge.
  const roomy = paint(drawn.width + 24, drawn.height + 24, (pen) => pen.drawImage(drawn, 12, 12))
  const body = halo(outlined(roomy, 2, mix(colour, '#0a0218', 0.8)), 8, theme.bright, 0.9)
  return (at) =>
    paint(WIDTH, HEIGHT, (pen) => {
      pen.fillStyle = theme.deep
      pen.fillRect(0, 0, WIDTH, HEIGHT)
      ground(pen, colour, at)
      wheel(pen, at)
      // One slow wave lifts and swells the figure together: at 0.25 it stands 5 higher and at
      // scale 1.18, at 0.75 it is 5 lower and at 1.10. The tilt below runs twice as fast. Both are
      // back at their start when `at` reaches 1.
      const wave = Math.sin(2 * Math.PI * at)
      apart(pen, { shadowColor: 'rgba(10,0,20,.6)', shadowBlur: 10, shadowOffsetY: 6 }, () => {
        pen.translate(MIDDLE[0], MIDDLE[1] - 5 * wave)
        pen.rotate(Math.sin(4 * Math.PI * at) * 0.05)
        pen.scale(1.14 + 0.04 * wave, 1.14 + 0.04 * wave)
        // The gleam's own time runs from 0 to 1 while `at` goes from 0.3 to 0.7. Outside that span
        // `shine` gets values below 0 or above 1.
        pen.drawImage(shine(body, (at - 0.3) / 0.4), -body.width / 2, -body.height / 2)
      })
      moons(pen, at)
      band(pen, TITLES[place]!, 404)
      write(pen, NUMERALS[place]!, WIDTH / 2, 58, { size: 32, face: theme.face, material: theme.letters, weight: 0.7 })
      // Corners grow tighter with the inset, 15 for the outer frame at 6 and 10 for the thin line
      // at 16, so the two curves run side by side.
      const frame = (inset: number) => () =>
        pen.roundRect(inset, inset, WIDTH - 2 * inset, HEIGHT - 2 * inset, 18 - inset / 2)
      border(pen, frame(6), { top: 0, bottom: HEIGHT, width: 9, metal: theme.metal })
      apart(pen, { strokeStyle: fade(theme.bright, 0.75), lineWidth: 1.6 }, () => {
        pen.beginPath()
        frame(16)()
        pen.stroke()
      })
      for (const [x, y] of [
        [12, 12],
        [WIDTH - 12, 12],
        [12, HEIGHT - 12],
        [WIDTH - 12, HEIGHT - 12],
      ] as const)
        gem(pen, [x, y], 8, '#19c4b8')
    })
}

/** Silk of the card's colour with rays and stars. */
function ground(pen: Pen, colour: string, at: number): void {
  pen.save()
  pen.beginPath()
  // The same outline as the outer frame, inset 6 with corners of 15, so that rays and stars end
  // beneath the metal.
  pen.roundRect(6, 6, WIDTH - 12, HEIGHT - 12, 15)
  pen.clip()
  pen.fillStyle = around(pen, MIDDLE, 270, [
    mix(colour, '#fff2c0', 0.62),
    [0.36, colour],
    mix(colour, theme.deep, 0.82),
  ])
  pen.fillRect(0, 0, WIDTH, HEIGHT)
  apart(pen, { globalAlpha: 0.3, fillStyle: mix(colour, '#ffffff', 0.75) }, () => {
    pen.translate(...MIDDLE)
    // A whole round of `at` turns the rays by just one of their 14 steps. They then lie where
    // their neighbours lay, and the loop closes unseen.
    pen.rotate((at * 2 * Math.PI) / 14)
    for (let i = 0; i < 14; i++) {
      pen.rotate((2 * Math.PI) / 14)
      pen.beginPath()
      pen.moveTo(0, 0)
      pen.lineTo(300, -32)
      pen.lineTo(300, 32)
      pen.fill()
    }
  })
  // The seed comes from the colour, so cards of different colours can have different skies. Each
  // star takes its numbers in the same order in every frame; only the light depends on `at`.
  const random = chance(colour.length + colour.charCodeAt(2))
  for (let i = 0; i < 16; i++) {
    // Odd stars stand between 70 and 120, even ones between 310 and 370, which leaves the middle
    // to the figure.
    const high = i % 2 ? 70 + random() * 50 : 310 + random() * 60
    const light = 0.5 + 0.5 * Math.sin(2 * Math.PI * (at + random()))
    sparkle(pen, [24 + random() * (WIDTH - 48), high], (3 + random() * 7) * light, theme.bright, random())
  }
  pen.restore()
}

/** Twelve golden stars go round the figure. */
function wheel(pen: Pen, at: number): void {
  glow(pen, MIDDLE, 96, '#fff2c0', 0.6)
  for (let i = 0; i < 12; i++) {
    const turn = ((i + at) * Math.PI) / 6
    // An ellipse, 64 wide and 108 high from its centre: at moment 0 the fourth star (`i` = 3)
    // stands straight below, at [86, 322].
    const place: Point = [MIDDLE[0] + Math.cos(turn) * 64, MIDDLE[1] + Math.sin(turn) * 108]
    pen.fillStyle = '#ffe9a8'
    starPath(pen, place, i % 3 ? 4 : 7)
    pen.fill()
  }
}

/** The moon waxes and wanes above the title. */
function moons(pen: Pen, at: number): void {
  for (let i = -2; i <= 2; i++) {
    const place: Point = [WIDTH / 2 + i * 25, 346 - 8 * Math.cos((i * Math.PI) / 5)]
    const radius = 9 - Math.abs(i)
    // Each moon glows a fifth of the round after its left neighbour, so the light travels to the
    // right: the middle one is brightest at 0.25, the next at 0.45.
    glow(pen, place, radius * 2.4, theme.bright, 0.25 + 0.25 * Math.sin(2 * Math.PI * (at - i / 5)))
    oval(pen, '#fff0c4', place, radius)
    if (!i) continue
    apart(pen, { fillStyle: 'rgba(40,4,44,.88)' }, () => {
      pen.beginPath()
      // An end angle of 7 is more than a full turn, which canvas draws as a whole circle. The clip
      // keeps the dark disc from spilling over the moon's edge.
      pen.arc(...place, radius, 0, 7)
      pen.clip()
      pen.beginPath()
      // The shadow is pushed outwards, so the lit sides face the full moon in the middle. The
      // outer moons have the smaller shift, 0.55 of the radius against 0.95, and keep the thinner
      // crescent.
      pen.arc(place[0] + Math.sign(i) * radius * (Math.abs(i) === 1 ? 0.95 : 0.55), place[1], radius, 0, 7)
      pen.fill()
    })
  }
}

function band(pen: Pen, title: string, y: number): void {
  // With `y` at 404 the ribbon reaches from 378 to 422 and is 132 wide; the title may take 120 of
  // that. The border repeats the same outline and must change with it.
  apart(pen, { shadowColor: '#000', shadowBlur: 6 }, () =>
    fill(pen, down(pen, y - 26, y + 20, ['#7a1444', '#2c0420']), () => pen.roundRect(20, y - 26, WIDTH - 40, 44, 9)),
  )
  border(pen, () => pen.roundRect(20, y - 26, WIDTH - 40, 44, 9), { top: y - 26, bottom: y + 18, width: 4 })
  write(pen, title, WIDTH / 2, y + 6, { size: 27, face: theme.face, material: theme.letters, weight: 0.6, fit: 120 })
}

/** A card that lives. */
export async function cardFrames(place: number): Promise<Frames> {
  // The figure has to be ready first, since `held` gets a function that draws at once. Names count
  // from 1: place 0 becomes `exp1_`.
  const draw = await tarot(place)
  return held(`exp${place + 1}_`, 45, 2, 0.75, draw)
}

/** Magic runs up a reel, and leaves a card behind. The last picture is empty. */
export const magic = (): Frames =>
  held('introwild_', 45, 2, 0.6, (at, i) => {
    // Started anew for each picture, so spark `k` gets the same three numbers every time.
    const random = chance(8)
    return paint(WIDTH + 60, HEIGHT + 40, (pen) => {
      if (i >= 43) return
      pen.translate(30, 20)
      // The upper edge of the fire. It starts below the reel at 501.6, stands at 159.6 when `at`
      // is 0.4, and from 0.8 on rests at -182.4, above the reel.
      const front = HEIGHT * (1.1 - 1.5 * Math.min(1, at * 1.25))
      // Full strength until 0.55, then fading to nothing at 0.95.
      const gone = Math.max(0, 1 - Math.max(0, at - 0.55) / 0.4)
      apart(pen, { globalCompositeOperation: 'lighter', globalAlpha: gone }, () => {
        pen.fillStyle = down(pen, front - 30, front + 260, [
          'rgba(255,240,190,0)',
          [0.1, 'rgba(255,246,210,.95)'],
          [0.3, 'rgba(255,150,60,.7)'],
          [0.65, 'rgba(40,220,205,.35)'],
          'rgba(40,220,205,0)',
        ])
        // The strip is cut to the reel's height: with the front at 159.6 it covers 129.6 to 419.6.
        pen.fillRect(0, Math.max(0, front - 30), WIDTH, Math.min(HEIGHT, front + 260) - Math.max(0, front - 30))
      })
      for (let k = 0; k < 15; k++) {
        // Drawn before the conditions below, so that a skipped flame or spark does not shift the
        // numbers of those after it.
        const [across, lag, size] = [random(), random(), random()]
        // A larger lag leaves the spark further below the front, from 20 ahead of it to 180
        // behind.
        const y = front + lag * 200 - 20
        // Flames lick along the front.
        if (k < 9 && front > -40)
          apart(pen, { globalCompositeOperation: 'lighter', globalAlpha: gone * 0.8 }, () => {
            const [x, high] = [(k + 0.5) * (WIDTH / 9), 40 + 46 * Math.abs(Math.sin(at * 22 + k * 2.1))]
            pen.fillStyle = down(pen, front - high, front + 20, [
              'rgba(255,120,40,0)',
              'rgba(255,190,80,.9)',
              'rgba(255,250,220,0)',
            ])
            pen.beginPath()
            pen.moveTo(x - 16, front + 20)
            pen.quadraticCurveTo(x - 12, front - high * 0.4, x + 5 * Math.sin(at * 30 + k), front - high)
            pen.quadraticCurveTo(x + 12, front - high * 0.4, x + 16, front + 20)
            pen.fill()
          })
        if (y > -10 && y < HEIGHT + 10)
          sparkle(
            pen,
            [across * (WIDTH + 20) - 10, y],
            (8 + size * 18) * gone,
            k % 3 ? '#ffd27a' : '#7ff5ea',
            at * 4 + size,
          )
      }
    })
  })
