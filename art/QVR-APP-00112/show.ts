/*
 * Paints the scenery around a set of reels: the ground and striped frame, and the separate pieces
 * placed beside them. Pieces built on a figure or the seal wait for that picture first and then
 * paint in one go, while the others return their picture at once. Sizes and positions inside each
 * piece are fixed pixels, and the order of the calls decides what covers what.
 */
import {
  along,
  apart,
  around,
  down,
  fade,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  paint,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame, reelGround, type Window } from '../recipes/frame'
import { outlined } from '../recipes/light'
import { BLUE, drawBall, GOLD, lifebuoy, RED } from './balls'
import { PAINT, seal, theme } from './theme'

/**
 * The ground and the frame both take this one window. A change here moves them together; giving
 * either its own copy would let the frame drift off the reels.
 */
const WINDOW: Window = { cols: 5, rows: 4, cell: [172, 126], gap: 4 }

export const ground = (colour: string): Picture => reelGround(theme, WINDOW, colour)

/** Wood in red or blue and white, like the huts on the beach. */
export const frame = (colour: string): Picture =>
  reelFrame(
    { ...theme, bright: mix(colour, '#000020', 0.45) },
    { window: WINDOW, inlay: colour, thick: 30 },
    (pen, width, height) => {
      pen.save()
      // Two nested outlines with the even-odd rule keep only the band between them, from 26 to 6
      // pixels outside the window. The stripes below can therefore run far too long without
      // touching the reels.
      pen.beginPath()
      pen.roundRect(-26, -26, width + 52, height + 52, 40)
      pen.roundRect(-6, -6, width + 12, height + 12, 18)
      pen.clip('evenodd')
      pen.fillStyle = fade('#ffffff', 0.88)
      // Stripes are 36 wide and start every 72, so white and the inlay share the band evenly. Each
      // one moves right by height + 60 while rising by the same amount, which gives 45 degrees.
      // That is why the loop starts so far to the left: the first stripe reaches the top at x = 0.
      for (let x = -height - 60; x < width + 60; x += 72) {
        pen.beginPath()
        pen.moveTo(x, height + 30)
        pen.lineTo(x + 36, height + 30)
        pen.lineTo(x + 36 + height + 60, -30)
        pen.lineTo(x + height + 60, -30)
        pen.fill()
      }
      pen.fillStyle = fade(mix(colour, '#000020', 0.5), 0.3)
      pen.fillRect(-30, -12, width + 60, 6)
      pen.restore()
      // Painted after the restore, because the clip would cut off whatever reaches beyond the 20
      // pixel band.
      for (const [x, y] of [
        [-15, -15],
        [width + 15, -15],
        [-15, height + 15],
        [width + 15, height + 15],
      ] as const)
        lifebuoy(pen, [x, y], 30, 20)
    },
  )

/** A boat that hangs on a striped balloon. */
export async function ship(kind: 1 | 2): Promise<Picture> {
  const boat = await figure(kind === 1 ? '⛵' : '🚤', 96)
  const [colour, stripe] = kind === 1 ? [PAINT.red, '#ffffff'] : ['#ff8a00', '#fff0a0']
  return paint(170, 150, (pen) => {
    // The ropes come first so that balloon and boat lie over their ends. Each lower end moves
    // halfway to the middle at 85: 44 becomes 64.5, and 126 becomes 105.5.
    apart(pen, { strokeStyle: '#7a4a2a', lineWidth: 2 }, () => {
      for (const x of [44, 70, 100, 126]) {
        pen.beginPath()
        pen.moveTo(x, 52)
        pen.lineTo(85 + (x - 85) * 0.5, 112)
        pen.stroke()
      }
    })
    pen.save()
    pen.translate(85, 40)
    // The uneven scale makes a wide balloon of a round ball. It must be undone before the boat is
    // drawn, or the boat would be stretched too.
    pen.scale(1.9, 0.9)
    drawBall(pen, 38, { colour, stripe, band: colour }, 10, 0)
    pen.restore()
    // The sea below its hull stays at home.
    pen.beginPath()
    // Rectangle and ellipse add up to one clip: the rectangle keeps the upper 19 pixels whole, and
    // the ellipse rounds off the rest. The picture reaches down to 146, but for kind 1 the clip
    // ends at 130. A sweep of 7 is more than a full turn. The clip is not undone, so the boat has
    // to stay last.
    pen.ellipse(86, 103, 38, kind === 1 ? 27 : 25, 0, 0, 7)
    pen.rect(55, 84, 62, 19)
    pen.clip()
    pen.drawImage(boat, 55, 84, 62, 62)
  })
}

export const spotlight = (): Picture =>
  paint(220, 640, (pen) => {
    pen.filter = 'blur(7px)'
    // The beam widens upwards from 16 to 192 pixels and fades out on the way. Its 14 free pixels
    // at either side leave room for the blur.
    fill(pen, down(pen, 0, 640, [fade('#fff6c0', 0), fade('#fff6c0', 0.42)]), () => {
      pen.moveTo(102, 636)
      pen.lineTo(14, 10)
      pen.lineTo(206, 10)
      pen.lineTo(118, 636)
    })
  })

/** The seal on its drum with a ball on its nose, and its treasure on the other side. */
export async function artist(): Promise<Picture> {
  const body = await seal(300)
  return paint(180, 250, (pen) => {
    drum(pen, 90, 206, 66)
    apart(pen, { shadowColor: 'rgba(4,8,60,.7)', shadowBlur: 10, shadowOffsetY: 5 }, () => {
      // The flip turns around x = 90, and the picture reaches equally far to both sides of it, so
      // the seal changes direction without changing place.
      pen.translate(90, 132)
      pen.scale(-1, 1)
      pen.drawImage(body, -74, -74, 148, 148)
    })
    pen.save()
    pen.translate(132, 52)
    drawBall(pen, 34, GOLD, 30, 0)
    pen.restore()
    sparkle(pen, [150, 32], 14, '#fff6c0', 1)
  })
}

/**
 * `half` is half the width at the foot. The top is narrower: 66 at the foot gives about 57 above.
 */
function drum(pen: Pen, x: number, y: number, half: number): void {
  fill(pen, along(pen, [x - half, 0], [x + half, 0], ['#ff5a5c', PAINT.red, '#8a0420']), () => {
    pen.moveTo(x - half * 0.86, y - 18)
    pen.lineTo(x + half * 0.86, y - 18)
    pen.lineTo(x + half, y + 32)
    pen.lineTo(x - half, y + 32)
  })
  pen.fillStyle = '#ffffff'
  // The factors grow from 0.36 to 0.42 down each diamond, so the outer ones lean with the sloping
  // side while the middle one stays upright.
  for (let i = -2; i <= 2; i++) {
    pen.beginPath()
    pen.moveTo(x + i * half * 0.36, y - 10)
    pen.lineTo(x + i * half * 0.4 + 10, y + 8)
    pen.lineTo(x + i * half * 0.42, y + 26)
    pen.lineTo(x + i * half * 0.4 - 10, y + 8)
    pen.fill()
  }
  // The skin is wider than the top of the body and is painted later, so it hides that edge.
  oval(pen, down(pen, y - 26, y - 8, ['#fff6c0', '#ffb800']), [x, y - 18], half * 0.9, 11)
  pen.fillStyle = '#ffcf3a'
  pen.fillRect(x - half - 2, y + 28, 2 * half + 4, 8)
}

export async function toys(): Promise<Picture> {
  const friend = outlined(await figure('🦀', 110), 2, '#3a0414')
  return paint(180, 250, (pen) => {
    for (const [x, y, size, art, turn] of [
      [46, 200, 40, BLUE, 10],
      [132, 204, 38, RED, 44],
      [90, 136, 42, GOLD, 26],
    ] as const) {
      pen.save()
      pen.translate(x, y)
      // `turn` serves twice: divided by 60 it is an angle in radians, so 44 tilts the ball by
      // about 42 degrees, and it is also handed to `drawBall` as it is.
      pen.rotate(turn / 60)
      drawBall(pen, size, art, turn, 0)
      pen.restore()
    }
    pen.drawImage(friend, 50, 34, 78, 78)
  })
}

/** A lantern that hangs on an arm; the reels are on its left. */
export const arm = (): Picture =>
  paint(120, 170, (pen) => {
    // The same line is drawn twice, dark and then gold; the difference of 4 in width leaves a dark
    // edge of 2 on each side.
    for (const [width, colour] of [
      [9, '#1a0f4a'],
      [5, '#ffcf5c'],
    ] as const)
      apart(pen, { lineWidth: width, strokeStyle: colour }, () => {
        pen.beginPath()
        pen.moveTo(0, 62)
        pen.quadraticCurveTo(10, 18, 66, 24)
        pen.lineTo(66, 52)
        pen.stroke()
      })
    glow(pen, [66, 92], 64, '#ffb84a', 0.9)
    oval(pen, around(pen, [66, 92], 34, ['#fffbe0', [0.5, '#ffd23f'], '#e86a10']), [66, 92], 27, 33)
    // Two narrower ovals of the same height as the lantern, 33 up and down, look like ribs that
    // meet at its ends.
    for (const half of [9, 20])
      apart(pen, { strokeStyle: 'rgba(150,50,0,.5)', lineWidth: 2 }, () => {
        pen.beginPath()
        pen.ellipse(66, 92, half, 33, 0, 0, 7)
        pen.stroke()
      })
    pen.fillStyle = PAINT.red
    // The body reaches from 59 to 125, so caps at 54 and 122 overlap both ends. The lower one
    // stops at 130, where the tassel begins.
    for (const y of [54, 122]) pen.fillRect(52, y, 28, 8)
    apart(pen, { strokeStyle: '#ffcf5c', lineWidth: 3 }, () => {
      pen.beginPath()
      pen.moveTo(66, 130)
      pen.lineTo(66, 150)
      pen.stroke()
    })
  })
