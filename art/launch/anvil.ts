/*
 * Paints the anvil and the sparks, takes the hammer from an emoji figure and packs the three
 * frames into one skeleton description. The bones place the frames, and the hand bone carries the
 * hammer at an offset, so that turning the hand swings it in an arc. One animation drives
 * everything: the hand falls, the anvil dips and the sparks flare, all timed from the same moment
 * of impact. The hand ends at the angle it started from, so the swing can repeat without a jump.
 */
import { GILT } from '../panel/surface'
import { apart, down, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { relief } from '../recipes/light'
import type { SkeletonDrawing } from '../recipes/skeleton'

/** Seconds from one blow to the next, and when the hammer lands. */
const LENGTH = 0.9
/**
 * The tracks of hand, anvil and sparks count from this moment, so moving it keeps them together.
 * The last key that hangs on it is BLOW + 0.3 = 0.66, which has to stay within LENGTH.
 */
const BLOW = 0.36

/**
 * Lays the outline only; the caller fills or strokes it.
 */
function shape(pen: Pen): void {
  pen.beginPath()
  pen.moveTo(8, 16)
  // The horn, the waist and the feet
  pen.quadraticCurveTo(26, 46, 66, 48)
  pen.quadraticCurveTo(72, 70, 48, 84)
  pen.lineTo(40, 100)
  pen.lineTo(136, 100)
  pen.lineTo(128, 84)
  pen.quadraticCurveTo(104, 70, 110, 48)
  pen.lineTo(152, 44)
  pen.lineTo(152, 14)
  pen.closePath()
}

const anvil = (): Picture =>
  relief(
    paint(160, 110, (pen) => {
      shape(pen)
      pen.fillStyle = down(pen, 12, 100, ['#cdd6f4', [0.16, '#8d97c4'], [0.4, '#565f92'], '#262a54'])
      pen.fill()
      pen.fillStyle = down(pen, 84, 92, GILT)
      // At y 85 the body runs from 47.5 to 128.5, but the band from 46 to 130. The outline stroked
      // afterwards reaches 2 px outwards and hides the overhang.
      pen.fillRect(46, 85, 84, 6)
      apart(pen, { strokeStyle: '#12082e', lineWidth: 4, lineJoin: 'round' }, () => {
        shape(pen)
        pen.stroke()
      })
    }),
    { depth: 4, strength: 0.4 },
  )

const sparks = (): Picture =>
  paint(200, 110, (pen) => {
    glow(pen, [100, 96], 74, '#ffb13a', 0.8)
    for (const [turn, far, size] of [
      [-72, 70, 13],
      [-44, 86, 17],
      [-12, 74, 12],
      [16, 88, 15],
      [48, 80, 17],
      [74, 72, 12],
    ] as const) {
      // Degrees count clockwise from straight up, hence sine for x and minus cosine for y. Turn
      // -72 at distance 70 lands near (33, 78), low on the left.
      const way = (turn * Math.PI) / 180
      sparkle(pen, [100 + Math.sin(way) * far, 100 - Math.cos(way) * far], size, '#fff0b0')
    }
  })

/** A hammer that strikes an anvil, for those who wait. */
export async function forging(): Promise<SkeletonDrawing> {
  const hammer = await figure('🔨', 110)
  return {
    frames: { anvil: anvil(), hammer, sparks: sparks() },
    quality: 78,
    bones: [
      { name: 'root' },
      { name: 'anvil', parent: 'root', y: -34 },
      // It turns around the hand.
      { name: 'hand', parent: 'root', x: 88, y: 34 },
      { name: 'sparks', parent: 'root', y: 54 },
    ],
    slots: [
      { name: 'anvil', bone: 'anvil', picture: 'anvil' },
      { name: 'sparks', bone: 'sparks', picture: 'sparks', alpha: 0, glow: true },
      { name: 'hammer', bone: 'hand', picture: 'hammer' },
    ],
    pictures: {
      anvil: { frame: 'anvil' },
      sparks: { frame: 'sparks' },
      hammer: { frame: 'hammer', x: -44, y: 34 },
    },
    animations: {
      animation: {
        length: LENGTH,
        bones: {
          hand: {
            turn: [
              [0, 16, 'in'],
              [BLOW, -50, 'out'],
              [BLOW + 0.1, -40, 'inOut'],
              [LENGTH, 16],
            ],
          },
          anvil: {
            move: [
              [BLOW, 0, 0],
              [BLOW + 0.05, 0, -4, 'out'],
              [BLOW + 0.2, 0, 0],
            ],
          },
          sparks: {
            scale: [
              [BLOW, 0.3, 0.3, 'out'],
              [BLOW + 0.3, 1.1, 1.1],
            ],
          },
        },
        slots: {
          sparks: {
            alpha: [
              [0, 0, 'step'],
              [BLOW, 1, 'in'],
              [BLOW + 0.3, 0],
            ],
          },
        },
      },
    },
  }
}
