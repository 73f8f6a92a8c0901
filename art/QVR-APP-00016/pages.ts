/*
 * Paints the lettering of the game: its name with a gleam running over it, the sign for the lines,
 * the news, the notice of the next round, and the paper curls for particles. Big words go through
 * `cut`, which sets each letter as its own scrap of coloured paper; plain lines are written in
 * cream. The news are functions made by `words` or by the button of `notices`, and draw when
 * called. Where the game adds a number, the layout leaves a gap for it.
 */
import { apart, around, fade, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Material, paragraph, write } from '../recipes/lettering'
import { relief, shine } from '../recipes/light'
import { notices } from '../recipes/notices'
import { box } from '../recipes/panel'
import { type Frames, sequence } from '../recipes/sheet'
import { TISSUE } from './pinata'
import { llama, theme } from './theme'

const { face, letters } = theme

const CREAM: Material = { fill: ['#ffffff', '#ffeec8'], rim: '#6b0c46', edge: '#33041f' }

/**
 * One material for each tissue colour, in the same order, so `cut` can step through them by
 * letter.
 */
const PAPER: readonly Material[] = TISSUE.map((colour) => ({
  fill: ['#ffffff', [0.3, colour], [0.75, colour], '#fff3c8'],
  rim: '#fffdf0',
  edge: '#4a0736',
}))

/** Letters cut from paper of all colours, which don't stand in line. */
function cut(pen: Pen, text: string, middle: number, foot: number, size: number, first = 0): void {
  // Must be set before measuring, since `measureText` uses the pen's current font.
  pen.font = `${size}px ${face}`
  // Each letter gets 5 percent of the size as extra room, because the leaning letters need space.
  const widths = [...text].map((letter) => pen.measureText(letter).width + size * 0.05)
  // Half the total width to the left of `middle`, so that the word is centred.
  let x = middle - widths.reduce((sum, one) => sum + one, 0) / 2
  for (const [i, letter] of [...text].entries()) {
    apart(pen, {}, () => {
      // Letters take turns: even ones sit a little higher and lean left, odd ones lower and lean
      // right. At size 66 that is 1.32 up and 2.64 down.
      pen.translate(x + widths[i]! / 2, foot + (i % 2 ? size * 0.04 : -size * 0.02))
      pen.rotate(i % 2 ? 0.05 : -0.05)
      write(pen, letter, 0, 0, { size, face, material: PAPER[(i + first) % PAPER.length]!, weight: 0.9 })
    })
    x += widths[i]!
  }
}

/** The name, and who gives the party. */
export async function name(): Promise<Picture> {
  const host = await llama(300)
  const flat = paint(780, 264, (pen) => {
    // Drawn at double size: the layout below is on 390 by 132 units, the size that `logoFrames`
    // shrinks the picture to.
    pen.scale(2, 2)
    glow(pen, [200, 70], 150, '#fff3b0', 0.4)
    cut(pen, 'LLAMA', 246, 64, 66)
    // Starts three colours further on, so letters that stand under each other differ in colour.
    cut(pen, 'FIESTA', 246, 124, 66, 3)
    apart(pen, { shadowColor: 'rgba(60,0,40,.7)', shadowBlur: 10, shadowOffsetY: 5 }, () =>
      pen.drawImage(host, 22, 6, 124, 124),
    )
  })
  return relief(flat, { depth: 4, strength: 0.25 })
}

/** Light runs over the name. */
export async function logoFrames(prefix: string, frames: number): Promise<Frames> {
  // The costly still is made once; the frames just lay a gleam over it.
  const still = await name()
  const draw = (gleam: number) => paint(390, 132, (pen) => pen.drawImage(shine(still, gleam), 0, 0, 390, 132))
  const rest = draw(0)
  // Carried from frame to frame, so `sequence` has to ask for the frames in order.
  let last = rest
  return sequence(prefix, frames, (at, i) => {
    // A new picture is drawn on every third frame and repeated on the next two. The gleam crosses
    // in the first 0.6 of the time, so 0.3 gives a gleam of 0.5, and after that the resting
    // picture is used again.
    if (i % 3 === 0) last = at > 0.6 ? rest : draw(at / 0.6)
    return last
  })
}

/** How many lines there are. */
export const lineSign = (): Picture =>
  paint(92, 128, (pen) => {
    box(pen, 4, 3, 84, 120, { theme, colour: '#c2185f', edge: 6, radius: 18, lit: 0.5 })
    write(pen, '20', 46, 68, { size: 50, face: 'titan', material: letters, fit: 66, weight: 0.8 })
    write(pen, 'LINES', 46, 100, { size: 24, face, material: CREAM, fit: 66, weight: 0.7 })
  })

/**
 * `foot` is the height that the letters stand on; a line without `plain` is cut from paper.
 */
type Line = readonly [text: string, foot: number, size: number, plain?: boolean]

const words =
  ([width, height]: readonly [number, number], lines: readonly Line[]) =>
  (): Picture =>
    paint(width, height, (pen) => {
      // The shade behind them ends within the picture on all sides.
      apart(pen, {}, () => {
        // Squashes a circle into an ellipse that fits the picture. At 600 by 380 the circle of
        // radius 300 becomes 300 wide and 190 high from its middle.
        pen.scale(1, height / width)
        pen.fillStyle = around(pen, [width / 2, width / 2], width / 2, [
          fade('#2a0440', 0.75),
          [0.6, fade('#2a0440', 0.5)],
          fade('#2a0440', 0),
        ])
        // A square before the squashing, so it covers just width by height.
        pen.fillRect(0, 0, width, width)
      })
      // The place of a line shifts its first colour, and plain lines count too: a paper line after
      // a plain one starts two colours on from the paper line before it.
      for (const [i, [text, foot, size, plain]] of lines.entries())
        if (plain) write(pen, text, width / 2, foot, { size, material: CREAM, fit: width * 0.92, weight: 0.6 })
        else cut(pen, text, width / 2, foot, size, i)
    })

/** What the party says. The number stands where there is room for it. */
export const news = {
  trigger_info: words(
    [600, 380],
    [
      ['FIESTA!', 72, 84],
      ['FREE GAMES', 250, 62],
      ['The last reel is WILD', 294, 34, true],
    ],
  ),
  retrigger_info: words(
    [600, 380],
    [
      ['THE PARTY GOES ON', 62, 52],
      ['One more reel goes WILD', 106, 34, true],
      ['FREE GAMES', 284, 62],
    ],
  ),
  check_words: words(
    [760, 400],
    [
      ['WHAT A FIESTA!', 80, 74],
      ['The party has brought you', 126, 34, true],
      ['COINS', 322, 70],
    ],
  ),
  not_win_end: words(
    [760, 400],
    [
      ['GOOD NIGHT!', 150, 84],
      ['The sweets were gone too soon.', 236, 38, true],
      ['Next time the llama brings more.', 286, 38, true],
    ],
  ),
  ...notices(theme).button(['transition_start_up', 'transition_start_down'], [320, 78], "LET'S DANCE", {
    colour: '#1fae4a',
    letters: { ...CREAM, rim: '#0a5a22', edge: '#04300f' },
  }),
}

/** Tells how many games the next round has. The number stands in its middle. */
export async function nextRound(): Promise<Picture> {
  const cracker = await figure('🧨', 96)
  return paint(234, 56, (pen) => {
    box(pen, 8, 5, 222, 46, { theme, colour: '#c2185f', edge: 4, radius: 22, lit: 0.5 })
    // Covers the left end of the box and sticks out over it by 6, so it has to come after the box.
    pen.drawImage(cracker, 2, 2, 50, 50)
    // Kept to the right, around 194, to leave the middle for the number.
    for (const [line, foot] of [
      ['NEXT', 26],
      ['ROUND', 43],
    ] as const)
      paragraph(pen, line, 194, foot, { size: 17 })
  })
}

/** A curl of paper in one of eight colours. */
export const ribbon = (i: number): Picture =>
  paint(30, 30, (pen) => {
    // Takes 0 to 7: six tissue colours and two more. Beyond that the colour would be undefined,
    // which the `!` hides from the type check.
    const colour = [...TISSUE, '#ffffff', '#ff5a3d'][i]!
    apart(pen, { strokeStyle: colour, lineWidth: 5 }, () => {
      pen.beginPath()
      // `i` shifts the wave, so the curls differ in shape as well as colour. They swing 7 around
      // the middle of 15, between 8 and 22.
      for (let at = 0; at <= 1; at += 0.05) pen.lineTo(4 + at * 22, 15 + Math.sin(at * 6.5 + i) * 7)
      pen.stroke()
    })
    sparkle(pen, [10, 10], 3, '#ffffff')
  })
