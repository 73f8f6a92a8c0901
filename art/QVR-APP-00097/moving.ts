/*
 * Paints the frames of four short animations, each from a function that held calls with the moment
 * `at`. The two about the wild pose the goat through wildReel; the goal and the paper are drawn
 * here directly. Each pose is worked out from `at` alone or with the frame index, so no frame
 * depends on the one before it.
 */
import { apart, chance, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { type Frames, held } from '../recipes/sheet'
import { theme, wildReel } from './theme'

/** It comes down with its arms up, lands on bent knees, and the reel lights up behind it. */
export const drops = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 0.85, (at, i) => {
    // Stays 0 for the first 0.4 of the time, then climbs to 1: at 0.58 it is 0.3, which gives
    // crouch 0.34, up 0.3 and light 0.9.
    const landed = Math.max(0, (at - 0.4) / 0.6)
    if (!landed) return wildReel({ up: 1, bounce: 0.5, cheers: 1 }, 0)
    // Ends on the default pose, the same picture from which the three wild symbols are cut, so the
    // reel can come to rest without a jump.
    if (i >= count - 2) return wildReel()
    return wildReel(
      {
        crouch: Math.max(0, 1 - landed * 2.2),
        up: Math.max(0, 0.6 - landed),
        bounce: Math.sin(Math.PI * landed),
        cheers: 1 - landed,
        turn: 2 * landed,
      },
      Math.min(1, landed * 3),
    )
  })

/** It cheers, and the ball dances on its head. */
export const cheers = (prefix: string, count: number): Frames =>
  held(prefix, count, 3, 0.85, (at) => {
    // Zero at both ends and 1 in the middle; it scales the pose so that the goat starts and
    // finishes at rest. Between them it hops three times, with the knees most bent where the
    // bounce is nil.
    const life = Math.sin(Math.PI * at)
    const picture = wildReel({
      up: Math.min(1, 1.6 * life),
      bounce: Math.abs(Math.sin(3 * Math.PI * at)) * Math.min(1, 2 * life),
      crouch: 0.4 * (1 - Math.abs(Math.sin(3 * Math.PI * at))) * Math.min(1, 2 * life),
      cheers: Math.min(1, 2 * life),
      turn: 2 * Math.PI * at,
    })
    return paint(172, 456, (pen) => {
      pen.drawImage(picture, 0, 0)
      for (let i = 0; i < 7; i++) {
        // Each sparkle lives twice in the strip, a seventh apart from the next: i = 3 at 0.5 gives
        // 0.43. Its size is nil where the remainder wraps, which hides the restart.
        const when = (2 * at + i / 7) % 1
        sparkle(pen, [14 + ((i * 67) % 150), 30 + ((i * 131) % 400)], 17 * Math.sin(Math.PI * when), theme.bright, when)
      }
    })
  })

/** The ball shakes the net of a goal, which is there for as long as that. */
export const net = (prefix: string, count: number): Frames =>
  held(prefix, count, 1, 0.8, (at) =>
    paint(240, 200, (pen) => {
      // Reaches its end at about 0.95, so the goal has faded out before the strip is over.
      const life = Math.sin(Math.PI * Math.min(1, at * 1.05))
      const bulge = Math.sin(at * 9) * (1 - at) * 30
      const there = Math.min(1, 3 * life)
      const [left, right, top, foot] = [30, 210, 34, 172]
      glow(pen, [120, 100], 118, '#ffe27a', 0.8 * life)
      apart(pen, { fillStyle: 'rgba(4,20,12,.55)', globalAlpha: there }, () =>
        pen.fillRect(left, top, right - left, foot - top),
      )
      apart(pen, { strokeStyle: 'rgba(255,255,255,.6)', lineWidth: 1.6, globalAlpha: there }, () => {
        // Columns and rows become -1 to 1 about the middle. The pull is nil from the unit circle
        // outwards, so the edge stays on the posts, while knot(5, 4) moves by the whole bulge.
        const knot = (column: number, row: number) => {
          const [x, y] = [column / 5 - 1, row / 4 - 1]
          const pull = Math.max(0, 1 - x * x - y * y) * bulge
          return [120 + x * 90 * (1 + pull / 120), (top + foot) / 2 + y * 69 - pull] as const
        }
        for (let row = 0; row <= 8; row++) {
          pen.beginPath()
          // On an empty path the first lineTo only sets the starting point, so no moveTo is
          // needed.
          for (let column = 0; column <= 10; column++) pen.lineTo(...knot(column, row))
          pen.stroke()
        }
        for (let column = 0; column <= 10; column++) {
          pen.beginPath()
          for (let row = 0; row <= 8; row++) pen.lineTo(...knot(column, row))
          pen.stroke()
        }
      })
      // Posts and crossbar
      for (const [width, colour] of [
        [12, '#5a6a8a'],
        [8, '#ffffff'],
      ] as const)
        apart(pen, { strokeStyle: colour, lineWidth: width, globalAlpha: there }, () => {
          pen.beginPath()
          for (const [x, y] of [
            [left, foot],
            [left, top],
            [right, top],
            [right, foot],
          ] as const)
            pen.lineTo(x, y)
          pen.stroke()
        })
      for (let i = 0; i < 10; i++) {
        const turn = (i * Math.PI) / 5
        const reach = 20 + 90 * at
        sparkle(pen, [120 + Math.cos(turn) * reach, 100 + Math.sin(turn) * reach * 0.8], 18 * life, theme.bright, at)
      }
    }),
  )

const PAPER = ['#ffd24a', '#ff5a6e', '#5ac8ff', '#7ae05a', '#ffffff', '#d87aff'] as const

/** Bits of paper that never stop falling. */
export const confetti = (prefix: string, count: number): Frames =>
  held(prefix, count, 3, 0.7, (at): Picture => {
    // Seeded anew in each frame, so that every frame gets the same 46 pieces. Shared between
    // frames, it would scatter them afresh each time.
    const random = chance(11)
    return paint(404, 148, (pen) => {
      for (let i = 0; i < 46; i++) {
        const [x, start, laps, wide] = [random() * 404, random(), 1 + Math.floor(random() * 2), 7 + random() * 7]
        // Whole laps bring a piece back to its start when `at` reaches 1: start 0.3 with 2 laps is
        // at 0.3 again. The strip can therefore repeat without a seam.
        const fallen = (start + laps * at) % 1
        const turn = 2 * Math.PI * (2 * at + start)
        // Fades over the first and last sixth of the fall, which hides the leap from the foot back
        // to the top.
        apart(pen, { globalAlpha: Math.min(1, 6 * fallen, 6 * (1 - fallen)) }, () => {
          pen.translate(x + 12 * Math.sin(turn), fallen * 148)
          pen.rotate(turn)
          pen.scale(1, 0.3 + 0.7 * Math.abs(Math.cos(turn * 2)))
          pen.fillStyle = PAPER[i % PAPER.length]!
          pen.fillRect(-wide / 2, -wide / 3, wide, (2 * wide) / 3)
        })
      }
    })
  })
