/*
 * Paints the scenes of a club and makes them move. `hall` paints a still room from the colours of
 * a `Club`; `club` lays the flashing floor lights and the wandering spots over it, while `stage`
 * uses the same hall as a still picture. Mirror balls and dancing guests are skeletons of their
 * own. All clips run for `LOOP` seconds through `looping`, and their keys end on the values they
 * began with or on the step just before them, so that they repeat without a jump.
 */
import type { ClipData, Key1, Key2 } from '../../src/engine/formats'
import { rays, sky, vignette } from '../recipes/backdrop'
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
  paint,
  starPath,
} from '../recipes/canvas'
import { FIVE_BY_THREE, reelFrame, reelGround } from '../recipes/frame'
import type { Frames } from '../recipes/sheet'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import { mirrorBall } from './mirror_ball'
import { DOLLY, dancer, GOLDIE, ROXY, type Singer } from './singers'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]
/** Where the wall meets the dance floor. */
const FLOOR = 566

/** Stripes that run in bows over the wall, one in the other. */
function bows(pen: Pen, stripes: readonly string[]): void {
  // The widest disc comes first and each smaller one covers all but its outer 44. The radius of
  // 1000 is enough to fill the wall, as the upper corners are about 963 from the centre at the
  // middle of the lower edge.
  const wide = 44
  for (let radius = 1000, i = 0; radius > 0; radius -= wide, i++) {
    const colour = stripes[i % stripes.length]!
    // Each ring runs from dark at its inner edge to light at its outer one. The innermost disc has
    // a radius of 32, where 1 - 44 / 32 would be negative, and a canvas gradient throws on a stop
    // below 0.
    pen.fillStyle = around(pen, [WIDTH / 2, HEIGHT], radius, [
      [Math.max(0, 1 - wide / radius), mix(colour, '#2b0a1c', 0.22)],
      [0.999, mix(colour, '#ffffff', 0.14)],
      colour,
    ])
    pen.beginPath()
    // An end angle of 7 is more than a full turn of about 6.28, so the circle closes.
    pen.arc(WIDTH / 2, HEIGHT, radius, 0, 7)
    pen.fill()
  }
}

/** The tiles of the floor in their colours; one without a colour is left out. */
function tiles(pen: Pen, colourOf: (column: number, row: number) => string | undefined): void {
  // The height at which all lines between the columns would meet: `across` gives the middle of the
  // picture there, whatever the column.
  const eye = FLOOR - 130
  // Rows grow towards the viewer: row 0 starts at 576 and ends near 592, while row 4 starts near
  // 677 and ends at 730, ten below the picture's edge.
  const depth = (row: number) => eye + (HEIGHT + 10 - eye) / (1 + (5 - row) * 0.22)
  for (let row = 0; row < 5; row++)
    for (let column = -9; column < 9; column++) {
      const colour = colourOf(column, row)
      // A tile that is left out stays transparent, so the layers of lights show the hall beneath
      // them.
      if (!colour) continue
      const [top, foot] = [Math.max(FLOOR, depth(row)), Math.max(FLOOR, depth(row + 1))]
      const across = (at: number, y: number) => WIDTH / 2 + at * 0.56 * (y - eye)
      const gap = 0.04
      fill(pen, down(pen, top, foot, [mix(colour, '#000000', 0.2), colour]), () => {
        // The sides are worked out at the inset heights, so they stay on the lines towards `eye`;
        // the gaps let the dark floor show as joints.
        pen.moveTo(across(column + gap, top + 2), top + 2)
        pen.lineTo(across(column + 1 - gap, top + 2), top + 2)
        pen.lineTo(across(column + 1 - gap, foot - 1), foot - 1)
        pen.lineTo(across(column + gap, foot - 1), foot - 1)
      })
    }
}

interface Club {
  stripes: readonly string[]
  /** Of the floor's lights. */
  lights: readonly string[]
  /**
   * Tints the shade over the wall, the bare floor, the unlit tiles and the dark edges.
   */
  night: string
}
const SUNSET: Club = {
  stripes: ['#8a1a52', '#8a1a52', '#f0306e', '#ff6a1a', '#ffa51f', '#ffd768'],
  lights: ['#ff8a2e', '#ff4f8f', '#ffd25a', '#e8306e'],
  night: '#2b0a1c',
}
const SHOWTIME: Club = {
  stripes: ['#35105e', '#35105e', '#5a1a8a', '#a8249a', '#f0408a', '#ff9ab0'],
  lights: ['#ff4fb0', '#7a5cff', '#3fd0e8', '#ffb52e'],
  night: '#14052e',
}

function hall({ stripes, lights, night }: Club): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    // The order matters: the bows reach down to the lower edge, and the floor painted afterwards
    // hides their lower part.
    bows(pen, stripes)
    rays(pen, [WIDTH / 2, -40], 1100, '#fff0d0', { count: 26, strength: 0.16, turn: 0.1 })
    sky(pen, WIDTH, HEIGHT, [fade(night, 0.2), [0.3, fade(night, 0)], [0.76, fade(night, 0.12)], fade(night, 0.6)])
    pen.fillStyle = mix(night, '#000000', 0.3)
    pen.fillRect(0, FLOOR, WIDTH, HEIGHT - FLOOR)
    // Half night, half light: this is how a tile looks while it is unlit. `floorLights` puts the
    // full colour on exactly the same place.
    tiles(pen, (column, row) => mix(lightOf(lights, column, row), night, 0.5))
    // This strip runs from 558 to 567 and covers the seam between wall and floor.
    pen.fillStyle = down(pen, FLOOR - 10, FLOOR + 4, [theme.metal.light, '#c76a2e', '#702c0d'])
    pen.fillRect(0, FLOOR - 8, WIDTH, 9)
    vignette(pen, WIDTH, HEIGHT, night, 0.4)
  })
}

/**
 * Adding 90 keeps the index from going negative, as `%` keeps the sign in JavaScript. Column -9 in
 * row 0 gives 63, and with four lights that is number 3. Hall and flashing lights both ask here,
 * so a tile flashes in its own colour.
 */
const lightOf = (lights: readonly string[], column: number, row: number) =>
  lights[(column * 3 + row * 5 + 90) % lights.length]!

/** Every second light of the floor. */
const floorLights = ({ lights }: Club, odd: number): Picture =>
  paint(WIDTH, HEIGHT, (pen) =>
    tiles(pen, (column, row) => (Math.abs(column + row) % 2 === odd ? lightOf(lights, column, row) : undefined)),
  )

/** What the mirror balls throw on the walls. */
const spots = (seed: number): Picture =>
  paint(WIDTH + 200, FLOOR, (pen) => {
    // The same seed gives the same spots each time. Position, size and colour are drawn from one
    // row of numbers, so another order of these calls would change the whole picture.
    const random = chance(seed)
    for (let i = 0; i < 90; i++) {
      // The picture is 200 wider than the hall, 100 on each side, so a drift of 90 never bares an
      // edge.
      const [x, y, size] = [random() * (WIDTH + 200), random() * FLOOR, 5 + random() * 9]
      const colour = ['#fff6dc', '#ffd0e6', '#c8f2ff'][Math.floor(random() * 3)]!
      glow(pen, [x, y], size * 2.4, colour, 0.35)
      oval(pen, fade(colour, 0.55), [x, y], size, size * 0.72, 0.5)
    }
  })

/** Seconds until everything is where it was. */
const LOOP = 16
/** Half a second a beat. */
const beats = <K>(key: (beat: number) => K): K[] => Array.from({ length: LOOP * 2 + 1 }, (_, beat) => key(beat))
/** To the other side and back. */
const drift = (from: number): Key2[] => [
  [0, from, 0, 'inOut'],
  [LOOP / 2, -from, 0, 'inOut'],
  [LOOP, from, 0],
]
/** Pictures of a mirror ball on its way around, eight a second. */
const BALL_TURN = 32

/** A skeleton whose one clip goes on for ever. */
const looping = (
  still: SkeletonDrawing,
  clip: string,
  { bones, slots }: Omit<ClipData, 'length'>,
): SkeletonDrawing => ({
  ...still,
  animations: { [clip]: { length: LOOP, bones, slots } },
  quality: 72,
})

/** The hall: lights flash in its floor, and spots wander over its walls. */
function club(place: Club): SkeletonDrawing {
  // The clip below finds its bones and slots by these names. `odd` and `even` share out the floor
  // like a chessboard, so together they light each tile once.
  const still = layers(
    {
      hall: hall(place),
      odd: { picture: floorLights(place, 1), stored: 0.6 },
      even: { picture: floorLights(place, 0), stored: 0.6 },
      slow: { picture: spots(4), stored: 0.6 },
      quick: { picture: spots(9), stored: 0.6 },
    },
    {},
    ['odd', 'even', 'slow', 'quick'],
  )
  // On even beats `odd` is bright and `even` dim, on odd beats the other way round. Beat 32, at 16
  // seconds, is even and also divides by 4, so all three end as they started. The two layers of
  // spots drift against each other.
  return looping(still, 'shine', {
    bones: { slow: { move: drift(-90) }, quick: { move: drift(90) } },
    slots: {
      odd: { alpha: beats((beat): Key1 => [beat / 2, beat % 2 ? 0.1 : 0.75, 'out']) },
      even: { alpha: beats((beat): Key1 => [beat / 2, beat % 2 ? 0.75 : 0.1, 'out']) },
      quick: { alpha: beats((beat): Key1 => [beat / 2, beat % 4 < 2 ? 0.9 : 0.4, 'inOut']) },
    },
  })
}
/** The club at sunset, and its stage at night. */
export const sunset = () => club(SUNSET)
export const showtime = () => club(SHOWTIME)

/** Two mirror balls that turn on their threads. */
export function balls(): SkeletonDrawing {
  // The last turn is 31 / 32 and not 1, which would show the same ball as turn 0 twice in a row.
  const turns: Frames = Object.fromEntries(
    Array.from({ length: BALL_TURN }, (_, i) => [`ball${i}`, mirrorBall(112, i / BALL_TURN)]),
  )
  // With 32 pictures at eight a second a ball goes around in 4 seconds, so four times in a loop.
  // The last key shows `ball31`, and the restart goes on with `ball0`.
  const picture = Array.from({ length: LOOP * 8 }, (_, i): [number, string] => [i / 8, `ball${i % BALL_TURN}`])
  const thread = paint(6, 130, (pen) => {
    pen.fillStyle = down(pen, 0, 130, ['#ffe9c4', '#c76a2e'])
    pen.fillRect(2, 0, 2, 130)
  })
  // Only two balls hang in the hall, so the bones and slots are set anew below, and the 32
  // pictures serve both.
  const still = layers({ ...turns, thread })
  // Measured from the middle, with y upwards. The thread, 130 long around 338, ends at 273, hidden
  // in the ball that reaches up to 294; its other end lies above the picture's edge at 360.
  const sides = [-538, 538]
  still.bones = [
    { name: 'root' },
    ...sides.flatMap((x, i) => [
      { name: `ball${i}`, parent: 'root', x, y: 238 },
      { name: `thread${i}`, parent: 'root', x, y: 338 },
    ]),
  ]
  // The thread is listed before its ball, so that the ball covers the thread's end.
  still.slots = sides.flatMap((_, i) => [
    { name: `thread${i}`, bone: `thread${i}`, picture: 'thread' },
    { name: `ball${i}`, bone: `ball${i}`, picture: 'ball0' },
  ])
  // Here `ball0` and `ball1` are the two slots, not the pictures of the same names. They share one
  // list of keys, so both balls turn in step.
  return looping(still, 'turn', { slots: { ball0: { picture }, ball1: { picture } } })
}

/**
 * `x` counts from the left edge of the hall, and `height` is in its pixels.
 */
type Guest = readonly [who: Singer, x: number, looks: 'left' | 'right', height: number]

/** Guests who dance beside the reels. */
async function dancers(guests: readonly Guest[]): Promise<SkeletonDrawing> {
  // Each dancer is drawn once, standing straight; all the movement comes from the bones.
  const drawn = await Promise.all(guests.map(async ([who, , looks, height]) => (await dancer(who, height, looks))()))
  const still = layers(Object.fromEntries(drawn.map((picture, i) => [`guest${i}`, picture])))
  // Bone 0 is the root, so guest `i` has bone `i + 1`. An `x` of 92 becomes -548 from the middle.
  // Raising the picture by half its height puts the feet on the bone, which is where turn and
  // scale take hold.
  guests.forEach(([, x, , height], i) => {
    // They turn around their feet.
    Object.assign(still.bones[i + 1]!, { x: x - WIDTH / 2, y: -262 })
    still.pictures[`guest${i}`] = { frame: `guest${i}`, y: height / 2 }
  })
  // Adding `i` makes neighbours sway to opposite sides. The scale has two keys a beat: full height
  // on the beat, and between beats a little wider and lower, like bent knees.
  const dance = (_: Guest, i: number) => [
    `guest${i}`,
    {
      turn: beats((beat): Key1 => [beat / 2, (beat + i) % 2 ? 3.5 : -3.5, 'inOut']),
      scale: Array.from(
        { length: LOOP * 4 + 1 },
        (_, half): Key2 => [half / 4, half % 2 ? 1.02 : 1, half % 2 ? 0.96 : 1, 'inOut'],
      ),
    },
  ]
  return looping(still, 'dance', { bones: Object.fromEntries(guests.map(dance)) })
}
/**
 * The two places add up to 1280, so they lie equally far from the edges, and both guests look
 * towards the reels.
 */
export const visitors = () =>
  dancers([
    [ROXY, 92, 'right', 318],
    [GOLDIE, 1188, 'left', 220],
  ])
export const singers = () =>
  dancers([
    [DOLLY, 92, 'right', 318],
    [ROXY, 1188, 'left', 318],
  ])

/** What the symbols run on, in a frame of lamps with a star in each corner. */
export function reels(): Picture {
  // Frame and ground must share this margin, or the ground would no longer sit in the frame's
  // opening.
  const margin = 60
  const frame = reelFrame(theme, { margin, inlay: '#e8306e' }, (pen, w, h) => {
    for (const [x, y] of [
      [-13, -13],
      [w + 13, -13],
      [-13, h + 13],
      [w + 13, h + 13],
    ] as const) {
      apart(pen, { shadowColor: 'rgba(40,0,20,.8)', shadowBlur: 8, shadowOffsetY: 3 }, () => {
        starPath(pen, [x, y], 34, 5, 0.52)
        pen.fillStyle = down(pen, y - 30, y + 30, ['#fff6dc', '#ffb52e', '#d8500a'])
        pen.fill()
      })
      // The outline is drawn outside `apart`, so it casts no shadow. It can still use the star,
      // because a canvas keeps its current path when its state is restored.
      pen.strokeStyle = '#fff3d8'
      pen.lineWidth = 3
      pen.stroke()
    }
  })
  return paint(frame.width, frame.height, (pen) => {
    pen.drawImage(reelGround(theme, FIVE_BY_THREE), margin, margin)
    pen.drawImage(frame, 0, 0)
  })
}

/** The empty stage, on which news is read. */
export function stage(): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    pen.drawImage(hall(SHOWTIME), 0, 0)
    pen.drawImage(floorLights(SHOWTIME, 1), 0, 0)
    // Darkest around the middle, where the words will stand. The beams are added after it, so they
    // keep their full light.
    pen.fillStyle = around(pen, [640, 350], 660, [
      fade('#1a0630', 0.86),
      [0.55, fade('#1a0630', 0.66)],
      fade('#1a0630', 0.2),
    ])
    pen.fillRect(0, 0, WIDTH, HEIGHT)
    for (const [x, lean, colour] of [
      [60, 0.5, '#ff6ab0'],
      [400, 0.34, '#ffc06a'],
      [880, -0.34, '#ffc06a'],
      [1220, -0.5, '#7ae0ff'],
    ] as const)
      apart(pen, { globalCompositeOperation: 'lighter' }, () => {
        pen.translate(x, -20)
        // A positive lean swings the foot of the beam to the right, so the beams on the left and
        // those on the right all point inwards: with 0.5 the foot moves about 345 towards the
        // middle.
        pen.rotate(-lean)
        fill(pen, down(pen, 20, 700, [fade(colour, 0), [0.14, fade(colour, 0.5)], fade(colour, 0)]), () => {
          pen.moveTo(-14, 0)
          pen.lineTo(14, 0)
          pen.lineTo(130, 720)
          pen.lineTo(-130, 720)
        })
      })
  })
}
