/*
 * Draws the great words of one tier, with a ribbon, a crown above and light over them, and
 * arranges them as a skeleton with three clips. The words are painted first, because the gleams
 * are made from that finished picture. The opening clip brings the parts in one after another, the
 * loop starts from the poses in which they come to rest, and the end takes them away from there.
 * `clipsFor` gets this one tier, so a drawing holds the clips of its own tier.
 */
import { apart, down, fill, glow, type Picture, paint, sparkle } from '../../recipes/canvas'
import { figure } from '../../recipes/emoji'
import { write } from '../../recipes/lettering'
import { gleam, outlined, relief } from '../../recipes/light'
import { border } from '../../recipes/panel'
import type { SkeletonDrawing } from '../../recipes/skeleton'
import { clipsFor, LOOP, OUTRO, type Tier } from './tiers'

const [WIDTH, HEIGHT] = [860, 250]

function words({ title, material }: Tier): Picture {
  return relief(
    paint(WIDTH, HEIGHT, (pen) => write(pen, title, WIDTH / 2, 190, { size: 172, face: 'titan', material, fit: 780 })),
    { depth: 6, strength: 0.5 },
  )
}

/** A ribbon that the words stand on. */
function ribbon({ light, deep }: Tier): Picture {
  return paint(WIDTH, 150, (pen) => {
    // Both tails come from one outline, mirrored about the middle: x 300 to 424 becomes 730 to 854
    // on the right and 130 to 6 on the left. They are painted first, so the band hides their inner
    // ends.
    for (const side of [-1, 1])
      apart(pen, {}, () => {
        pen.translate(WIDTH / 2, 0)
        pen.scale(side, 1)
        fill(pen, down(pen, 46, 140, [deep, '#1a0524']), () => {
          pen.moveTo(300, 52)
          pen.lineTo(424, 46)
          pen.lineTo(392, 92)
          pen.lineTo(424, 140)
          pen.lineTo(300, 132)
          pen.closePath()
        })
      })
    // One path serves the fill and the border, so the two cannot drift apart. Its curves lift the
    // middle: the upper edge goes from y 22 at the ends to 8, halfway towards the control point at
    // -6.
    const band = () => {
      pen.moveTo(72, 22)
      pen.quadraticCurveTo(WIDTH / 2, -6, WIDTH - 72, 22)
      pen.lineTo(WIDTH - 72, 116)
      pen.quadraticCurveTo(WIDTH / 2, 90, 72, 116)
      pen.closePath()
    }
    fill(pen, down(pen, 0, 120, [light, deep, '#2b0720']), band)
    border(pen, band, { top: 0, bottom: 120, width: 7 })
  })
}

/** What stands on the words. */
const CROWNS = { bigwin: '🏆', megawin: '💎', superwin: '👑' } as const

/** The great words: they fall into place, gleam and breathe until the win is counted. */
export async function title(tier: Tier, top: string = CROWNS[tier.name]): Promise<SkeletonDrawing> {
  const plain = words(tier)
  const crown = outlined(await figure(top, 168), 2, '#2b0a02')
  const gleams = [0.25, 0.4, 0.55, 0.7, 0.85]
  const { intro } = tier
  // Shows the five gleams for 0.07 seconds each, so a sweep takes 0.35. In the loop, with `from`
  // 0.9, they change at 0.9, 0.97, 1.04, 1.11 and 1.18 and are over at 1.25. The opening passes
  // `intro - 0.7`, which ends the sweep 0.35 seconds before its clip does.
  const light = (from: number): [number, string][] => [
    [0, ''],
    ...gleams.map((_, i): [number, string] => [from + i * 0.07, `gleam${i}`]),
    [from + gleams.length * 0.07, ''],
  ]
  // The opening keys are fixed times, not shares of `intro`: the words land at 0.42, the flash
  // peaks at 0.43, the ribbon unfolds from 0.45 and the crown falls from 0.6 to 1.2. An `intro`
  // must therefore be longer than 1.2. The loop takes `LOOP / 2`, two seconds, half a round of the
  // other effects, and starts and ends on the same values so that it repeats without a jump. It
  // sets alpha to 1 itself, since these slots start at 0.
  return {
    frames: {
      words: plain,
      ...Object.fromEntries(gleams.map((at, i) => [`gleam${i}`, { picture: gleam(plain, at), stored: 0.4 }])),
      ribbon: { picture: ribbon(tier), stored: 0.8 },
      crown,
      flash: {
        stored: 0.3,
        picture: paint(900, 900, (pen) => {
          glow(pen, [450, 450], 440, tier.light, 1)
          sparkle(pen, [450, 450], 260, '#ffffff')
        }),
      },
    },
    quality: 78,
    bones: [
      { name: 'root', y: 92 },
      { name: 'ribbon', parent: 'root', y: -62 },
      { name: 'words', parent: 'root' },
      { name: 'crown', parent: 'root', y: 152 },
    ],
    slots: [
      { name: 'ribbon', bone: 'ribbon', picture: 'ribbon', alpha: 0 },
      { name: 'crown', bone: 'crown', picture: 'crown', alpha: 0 },
      { name: 'words', bone: 'words', picture: 'words', alpha: 0 },
      { name: 'gleam', bone: 'words', glow: true },
      { name: 'flash', bone: 'root', picture: 'flash', alpha: 0, glow: true },
    ],
    pictures: Object.fromEntries(
      ['words', 'ribbon', 'crown', 'flash', ...gleams.map((_, i) => `gleam${i}`)].map((frame) => [frame, { frame }]),
    ),
    animations: clipsFor([tier], () => ({
      begin: {
        length: intro,
        bones: {
          words: {
            scale: [
              [0.1, 3.2, 3.2, 'in'],
              [0.42, 0.9, 0.9, 'out'],
              [0.55, 1.08, 1.08, 'inOut'],
              [0.7, 1, 1],
            ],
          },
          ribbon: {
            scale: [
              [0.45, 0.05, 1, 'backOut'],
              [0.85, 1, 1],
            ],
          },
          crown: {
            move: [
              [0.6, 0, 260, 'bounceOut'],
              [1.2, 0, 0],
            ],
            turn: [
              [0.6, -40, 'out'],
              [1.2, 0],
            ],
          },
        },
        slots: {
          words: {
            alpha: [
              [0.1, 0],
              [0.3, 1],
            ],
          },
          gleam: { picture: light(intro - 0.7) },
          ribbon: {
            alpha: [
              [0.45, 0],
              [0.55, 1],
            ],
          },
          crown: {
            alpha: [
              [0.6, 0],
              [0.7, 1],
            ],
          },
          flash: {
            alpha: [
              [0.38, 0],
              [0.43, 1],
              [0.85, 0],
            ],
          },
        },
      },
      loop: {
        length: LOOP / 2,
        bones: {
          words: {
            scale: [
              [0, 1, 1, 'inOut'],
              [LOOP / 4, 1.06, 1.06, 'inOut'],
              [LOOP / 2, 1, 1],
            ],
          },
          crown: {
            turn: [
              [0, 0, 'inOut'],
              [LOOP / 8, -7, 'inOut'],
              [(LOOP * 3) / 8, 7, 'inOut'],
              [LOOP / 2, 0],
            ],
          },
        },
        slots: {
          words: { alpha: [[0, 1]] },
          gleam: { picture: light(0.9) },
          ribbon: { alpha: [[0, 1]] },
          crown: { alpha: [[0, 1]] },
        },
      },
      end: {
        length: OUTRO,
        bones: {
          words: {
            scale: [
              [0, 1, 1, 'out'],
              [0.12, 1.16, 1.16, 'in'],
              [OUTRO, 0.4, 0.4],
            ],
          },
          ribbon: {
            scale: [
              [0, 1, 1, 'in'],
              [0.25, 0.05, 1],
            ],
          },
          crown: {
            move: [
              [0, 0, 0, 'in'],
              [OUTRO, 0, 220],
            ],
          },
        },
        slots: {
          words: {
            alpha: [
              [0, 1],
              [0.25, 1],
              [OUTRO, 0],
            ],
          },
          ribbon: {
            alpha: [
              [0, 1],
              [0.25, 0],
            ],
          },
          crown: {
            alpha: [
              [0, 1],
              [0.35, 0],
            ],
          },
        },
      },
    })),
  }
}
