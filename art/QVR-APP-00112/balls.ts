/*
 * Draws striped balls, a seal in a lifebuoy and small porthole pictures, each on a reel cell of
 * 172 by 126. `cell` makes the canvas and moves the origin to its middle, so the drawers work with
 * distances from the centre, and `drawBall` relies on that. A moment brings movement: `at` turns
 * things and `life` makes them swell and shine; without one they are drawn at rest. The seal and
 * the porthole pictures load their image before they paint, so they give promises, while the balls
 * come back at once.
 */
import { rays } from '../recipes/backdrop'
import {
  apart,
  around,
  down,
  fade,
  fill,
  glow,
  mix,
  type Pen,
  type Picture,
  type Point,
  paint,
  sparkle,
  starPath,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import { shine, toned } from '../recipes/light'
import { border } from '../recipes/panel'
import type { Moment } from '../recipes/symbol'
import { PAINT, seal, theme } from './theme'

/** A cell of the reels. */
export const CELL = [172, 126] as const
/**
 * Half of `CELL` in both directions; the two have to change together.
 */
const MIDDLE: Point = [86, 63]

export interface BallArt {
  /** Its colour and that of every other stripe. */
  colour: string
  stripe: string
  /** Around its middle runs a band, on which there is room for a number. */
  band: string
}
export const BLUE: BallArt = { colour: PAINT.blue, stripe: '#e8f7ff', band: '#0b2fae' }
export const RED: BallArt = { colour: PAINT.red, stripe: '#fff3ea', band: '#a30424' }
export const GOLD: BallArt = { colour: '#ffb300', stripe: '#fff3a0', band: '#b25400' }

/** A striped ball around (0, 0), turned by so many degrees. */
export function drawBall(pen: Pen, radius: number, { colour, stripe, band }: BallArt, turn = 0, wide = 0.4): void {
  const circle = () => {
    pen.beginPath()
    pen.arc(0, 0, radius, 0, 7)
  }
  // This dark disc is there for its shadow, which falls outside the ball and would be lost under
  // the clip set next.
  apart(pen, { shadowColor: 'rgba(2,4,40,.7)', shadowBlur: radius * 0.16, shadowOffsetY: radius * 0.08 }, () => {
    pen.fillStyle = mix(colour, '#000030', 0.6)
    circle()
    pen.fill()
  })
  pen.save()
  circle()
  pen.clip()
  pen.fillStyle = colour
  pen.fillRect(-radius, -radius, 2 * radius, 2 * radius)
  // Stripes run from pole to pole; those on the far side are not seen.
  const bow = (degrees: number, from: number, to: number) => {
    // Turns a longitude into a distance from the middle: an edge at 30 degrees lies half a radius
    // out at the equator and meets the others at the poles. Beyond 90 degrees it is held at the
    // rim, which hides the far side.
    const reach = Math.sin((Math.max(-90, Math.min(90, degrees)) * Math.PI) / 180)
    for (let i = 0; i <= 16; i++) {
      const up = from + ((to - from) * i) / 16
      pen.lineTo(radius * reach * Math.cos(up), radius * Math.sin(up))
    }
  }
  pen.fillStyle = stripe
  // Stripes are 36 degrees wide and repeat every 72. The loop begins a full period early so that a
  // stripe just coming into view is not missed: a turn of 20 gives starts at -142, -70, 2 and 74,
  // the first still hidden and the last cut at 90.
  for (let start = -90 - 72 + (turn % 72); start < 90; start += 72) {
    pen.beginPath()
    bow(start, -Math.PI / 2, Math.PI / 2)
    // The second edge runs back from the other pole, so that the two edges enclose the stripe.
    bow(start + 36, Math.PI / 2, -Math.PI / 2)
    pen.fill()
  }
  // `wide` is half the height of the band in radii, 22.8 for a radius of 57 at the default; 0
  // leaves the band out.
  if (wide) {
    const high = radius * wide
    pen.beginPath()
    pen.moveTo(-radius, -high)
    // Both edges of the band sag in the middle, the lower one more, as if the ball were seen
    // slightly from above.
    pen.quadraticCurveTo(0, -high * 0.8, radius, -high)
    pen.lineTo(radius, high)
    pen.quadraticCurveTo(0, high * 1.25, -radius, high)
    pen.closePath()
    pen.fillStyle = down(pen, -high, high, [mix(band, '#ffffff', 0.12), band, mix(band, '#000020', 0.25)])
    pen.fill()
    pen.lineWidth = radius * 0.05
    pen.strokeStyle = mix(stripe, '#ffd75a', 0.6)
    pen.stroke()
  }
  // Light from the upper left, a bright edge below
  pen.fillStyle = around(pen, [-radius * 0.25, -radius * 0.35], radius * 1.45, [
    fade('#ffffff', 0.42),
    [0.32, fade('#ffffff', 0)],
    [0.6, fade('#000030', 0.06)],
    fade('#000030', 0.75),
  ])
  // The clip still holds, so this square and the two blurred lights after it end at the rim. None
  // of them depends on `turn`, so the light stays put while the stripes move.
  pen.fillRect(-radius, -radius, 2 * radius, 2 * radius)
  apart(pen, { filter: `blur(${radius * 0.04}px)`, globalAlpha: 0.6, lineWidth: radius * 0.07 }, () => {
    pen.strokeStyle = mix(colour, '#ffffff', 0.6)
    pen.beginPath()
    pen.arc(0, 0, radius * 0.93, 0.35, 1.9)
    pen.stroke()
  })
  apart(pen, { filter: `blur(${radius * 0.03}px)`, fillStyle: 'rgba(255,255,255,.85)' }, () => {
    pen.translate(-radius * 0.38, -radius * 0.66)
    pen.rotate(-0.5)
    pen.beginPath()
    pen.ellipse(0, 0, radius * 0.26, radius * 0.11, 0, 0, 7)
    pen.fill()
  })
  pen.restore()
}

const REST: Moment = { at: 0, life: 0 }

const cell = (draw: (pen: Pen) => void): Picture =>
  paint(CELL[0], CELL[1], (pen) => {
    pen.translate(...MIDDLE)
    draw(pen)
  })

/** A ball that turns on its way round. */
export const ball = (art: BallArt, { at, life }: Moment = REST): Picture =>
  cell((pen) => {
    glow(pen, [0, 0], 84, art.colour, 0.3 + 0.6 * life)
    // As `at` goes from 0 to 1 the ball turns by 144 degrees, two stripe periods, so the end looks
    // like the start and the movement can loop. The radius grows to 60 at most while `life` stays
    // within 1, which just fits the half height of 63.
    drawBall(pen, 57 + 3 * life, art, 20 + at * 144)
    sparkle(pen, [44, -40], 15 * life, '#ffffff', at * 4)
    sparkle(pen, [-48, 34], 11 * life, '#ffffff', -at * 4)
  })

/** A golden ball bears a star until it opens and tells what it is worth. */
export const goldenBall = ({ at, life }: Moment = REST, open = 0): Picture =>
  cell((pen) => {
    // A twelfth of a circle is the distance between two of the 12 rays, so they too end where they
    // began.
    rays(pen, [0, 0], 90, '#fff0a0', { count: 12, strength: 0.4 + 0.4 * life, turn: (at * Math.PI) / 6 })
    glow(pen, [0, 0], 86, PAINT.gold, 0.5 + 0.5 * life)
    // The band grows with `open`, from none at 0 to its full height at 1.
    drawBall(pen, 57 + 3 * life, GOLD, 20 + at * 144, 0.42 * open)
    if (open < 1)
      apart(pen, { globalAlpha: 1 - open, shadowColor: '#5a1a00', shadowBlur: 6 }, () => {
        // The star fades while it grows: at an `open` of 0.5 it is half transparent and 1.8 times
        // as large.
        pen.scale(1 + open * 1.6, 1 + open * 1.6)
        starPath(pen, [0, 1], 36, 5, 0.52)
        pen.lineWidth = 6
        pen.strokeStyle = '#7a2a00'
        // The outline comes before the fill, which then covers its inner half.
        pen.stroke()
        pen.fillStyle = down(pen, -34, 34, ['#ffffff', [0.45, '#fff27a'], [0.55, '#ffc21c'], '#fff0a0'])
        pen.fill()
      })
    sparkle(pen, [40, -38], 10 + 10 * life, '#fff8d0', at * 3)
    sparkle(pen, [-44, 30], 7 + 8 * life, '#fff8d0', -at * 3)
  })

/** The seal in a lifebuoy. Three of them open the free games. */
export async function sealSymbol({ at, life }: Moment = REST): Promise<Picture> {
  // Awaited before `cell`, because the drawing function given to `cell` has to finish without
  // waiting.
  const body = await seal(200)
  return cell((pen) => {
    glow(pen, [0, -4], 90, '#ffe98a', 0.35 + 0.5 * life)
    // The red patches are a quarter turn apart, so 90 degrees bring the ring back to the same
    // look.
    lifebuoy(pen, [0, -4], 57, at * 90)
    apart(pen, { shadowColor: 'rgba(4,8,50,.7)', shadowBlur: 7, shadowOffsetY: 4 }, () => {
      pen.translate(2, -4 - 5 * life)
      // Two full swings per run, scaled by `life`, so the seal is upright at both ends and still
      // when at rest.
      pen.rotate(0.14 * Math.sin(at * 4 * Math.PI) * life)
      const size = 104 * (1 + 0.1 * life)
      // The second argument passes from 0 to 1 while `at` goes from 0.15 to 0.65, and lies outside
      // that range before and after.
      pen.drawImage(shine(body, (at - 0.15) / 0.5), -size / 2, -size / 2, size, size)
    })
    write(pen, 'BONUS', 0, 58, {
      size: 35 + 3 * life,
      face: theme.face,
      material: theme.letters,
      fit: 136,
      weight: 0.9,
    })
    sparkle(pen, [50, -40], 15 * life, '#ffffff', at * 3)
  })
}

export function lifebuoy(pen: Pen, [x, y]: Point, radius: number, turn = 0): void {
  apart(pen, { shadowColor: 'rgba(2,4,40,.7)', shadowBlur: 8, shadowOffsetY: 4 }, () => {
    pen.translate(x, y)
    const ring = (from: number, to: number) => {
      pen.beginPath()
      // The line is centred at 0.82 of the radius and 0.36 wide, so the ring covers 0.64 to 1. The
      // water disc of 0.66 reaches slightly under that inner edge and leaves no gap.
      pen.arc(0, 0, radius * 0.82, from, to)
    }
    pen.lineCap = 'butt'
    pen.lineWidth = radius * 0.36
    pen.strokeStyle = '#ffffff'
    ring(0, 7)
    pen.stroke()
    // The white ring has cast the shadow for the whole buoy; from here on the parts must not add
    // their own.
    pen.shadowColor = 'transparent'
    pen.fillStyle = around(pen, [0, 0], radius * 0.7, ['#3fa8ff', '#0d3cae'])
    pen.beginPath()
    pen.arc(0, 0, radius * 0.66, 0, 7)
    pen.fill()
    pen.strokeStyle = PAINT.red
    for (let i = 0; i < 4; i++) {
      // Four patches, each an eighth of the circle long, alternate with white stretches of the
      // same length.
      const from = (turn * Math.PI) / 180 + (i * Math.PI) / 2 + 0.4
      ring(from, from + Math.PI / 4)
      pen.stroke()
    }
    for (const [at, colour] of [
      [1, 'rgba(0,0,40,.35)'],
      [0.66, 'rgba(0,0,40,.45)'],
      [0.87, 'rgba(255,255,255,.5)'],
    ] as const) {
      pen.lineWidth = radius * 0.05
      pen.strokeStyle = colour
      pen.beginPath()
      pen.arc(0, 0, radius * at * 0.99, 0, 7)
      pen.stroke()
    }
  })
}

/** What the seal finds where no ball is: a picture in a porthole for every reel. */
const FINDS = ['⚓', '🐚', '🐟', '⛵', '🦀'] as const

export const find = (index: number) => async (): Promise<Picture> => {
  // `index` has to be 0 to 4, as the `!` merely quiets the type check. The picture is recoloured
  // in blues, which keeps these cells quieter than the balls.
  const thing = toned(await figure(FINDS[index]!, 120), ['#0d2a86', '#2e63d0', '#6fa4f5', '#c9e4ff'])
  return cell((pen) => {
    // Gives back a function that lays the circle, the form in which `border` takes its path, so
    // disc and rim share one radius.
    const rim = (radius: number) => () => pen.arc(0, 0, radius, 0, 7)
    fill(pen, around(pen, [0, -12], 62, ['#2a61d6', [0.6, '#16409f'], '#0b2470']), () => rim(50)())
    border(pen, rim(50), {
      top: -50,
      bottom: 50,
      width: 6,
      metal: { shine: ['#7fa8ee', '#2a55b4', '#6f9be8', '#234a9f'], light: '#bcd6ff', dark: '#081a5c' },
    })
    apart(pen, { globalAlpha: 0.85, shadowColor: 'rgba(0,0,40,.6)', shadowBlur: 5, shadowOffsetY: 3 }, () =>
      pen.drawImage(thing, -33, -33, 66, 66),
    )
  })
}
