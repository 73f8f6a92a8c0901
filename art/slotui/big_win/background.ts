import { apart, around, fade, glow, type Picture, paint, sparkle } from '../../recipes/canvas'
import type { SkeletonDrawing } from '../../recipes/skeleton'
import { clipsFor, LOOP, OUTRO, TIERS } from './tiers'

/** A wheel of light. */
function wheel(light: string, deep: string): Picture {
  const size = 1000
  return paint(size, size, (pen) => {
    const middle = [size / 2, size / 2] as const
    pen.translate(...middle)
    for (let i = 0; i < 24; i++) {
      pen.rotate(Math.PI / 12)
      pen.fillStyle = around(pen, [0, 0], size / 2, [
        fade('#ffffff', 0.9),
        [0.3, fade(i % 2 ? light : deep, 0.75)],
        fade(deep, 0),
      ])
      pen.beginPath()
      pen.moveTo(0, 0)
      pen.lineTo(size, -size * 0.085)
      pen.lineTo(size, size * 0.085)
      pen.fill()
    }
  })
}

const shine = (light: string): Picture =>
  paint(700, 700, (pen) => {
    glow(pen, [350, 350], 350, light, 1)
    glow(pen, [350, 350], 220, '#ffffff', 0.7)
  })

/** A ring of stars around the title. */
const wreath = (): Picture =>
  paint(900, 560, (pen) => {
    for (let i = 0; i < 28; i++) {
      const turn = (i / 28) * 2 * Math.PI
      apart(pen, {}, () =>
        sparkle(pen, [450 + Math.cos(turn) * 420, 280 + Math.sin(turn) * 245], i % 2 ? 12 : 22, '#ffe7a0', turn),
      )
    }
  })

/** Light that turns behind the show. */
export function background(): SkeletonDrawing {
  const pictures = Object.fromEntries(
    TIERS.flatMap(({ name, light, deep }) => [
      [`${name}_wheel`, { picture: wheel(light, deep), stored: 0.34, zoom: 1.7 }],
      [`${name}_shine`, { picture: shine(light), stored: 0.25, zoom: 1.6 }],
    ]),
  )
  return {
    frames: { ...pictures, wreath: { picture: wreath(), stored: 0.6 } },
    quality: 66,
    bones: [
      { name: 'root', y: 60 },
      { name: 'wheel', parent: 'root' },
      { name: 'shine', parent: 'root' },
      { name: 'wreath', parent: 'root' },
    ],
    slots: [
      { name: 'wheel', bone: 'wheel', alpha: 0 },
      { name: 'shine', bone: 'shine', alpha: 0, glow: true },
      { name: 'wreath', bone: 'wreath', picture: 'wreath', alpha: 0, glow: true },
    ],
    pictures: Object.fromEntries([...Object.keys(pictures), 'wreath'].map((frame) => [frame, { frame }])),
    animations: clipsFor(TIERS, ({ name, intro }) => {
      const shown = { wheel: [[0, `${name}_wheel`]], shine: [[0, `${name}_shine`]] } as Record<
        string,
        [number, string][]
      >
      return {
        begin: {
          length: intro,
          bones: {
            wheel: {
              scale: [
                [0, 0.05, 0.05, 'backOut'],
                [0.6, 1, 1],
              ],
              turn: [
                [0, -60, 'out'],
                [intro, 0],
              ],
            },
            shine: {
              scale: [
                [0, 0.1, 0.1, 'out'],
                [0.35, 1.35, 1.35, 'inOut'],
                [0.8, 1, 1],
              ],
            },
            wreath: {
              scale: [
                [0.5, 0.3, 0.3, 'backOut'],
                [1, 1, 1],
              ],
            },
          },
          slots: {
            wheel: {
              picture: shown.wheel,
              alpha: [
                [0, 0],
                [0.25, 0.8],
              ],
            },
            shine: {
              picture: shown.shine,
              alpha: [
                [0, 0],
                [0.2, 1],
                [0.9, 0.55],
              ],
            },
            wreath: {
              alpha: [
                [0.5, 0],
                [0.8, 1],
              ],
            },
          },
        },
        loop: {
          length: LOOP,
          // A twelfth of a turn brings equal rays to equal places.
          bones: {
            wheel: {
              turn: [
                [0, 0],
                [LOOP, 60],
              ],
            },
            shine: {
              scale: [
                [0, 1, 1, 'inOut'],
                [LOOP / 2, 1.2, 1.2, 'inOut'],
                [LOOP, 1, 1],
              ],
            },
            wreath: {
              scale: [
                [0, 1, 1, 'inOut'],
                [LOOP / 2, 1.06, 1.06, 'inOut'],
                [LOOP, 1, 1],
              ],
            },
          },
          slots: {
            wheel: { picture: shown.wheel, alpha: [[0, 0.8]] },
            shine: { picture: shown.shine, alpha: [[0, 0.55]] },
            wreath: {
              alpha: [
                [0, 1, 'inOut'],
                [LOOP / 4, 0.45, 'inOut'],
                [LOOP / 2, 1, 'inOut'],
                [LOOP * 0.75, 0.45, 'inOut'],
                [LOOP, 1],
              ],
            },
          },
        },
        end: {
          length: OUTRO,
          bones: {
            wheel: {
              scale: [
                [0, 1, 1, 'in'],
                [OUTRO, 1.6, 1.6],
              ],
            },
          },
          slots: {
            wheel: {
              picture: shown.wheel,
              alpha: [
                [0, 0.8],
                [OUTRO, 0],
              ],
            },
            shine: {
              picture: shown.shine,
              alpha: [
                [0, 0.55],
                [OUTRO, 0],
              ],
            },
            wreath: {
              alpha: [
                [0, 1],
                [OUTRO / 2, 0],
              ],
            },
          },
        },
      }
    }),
  }
}
