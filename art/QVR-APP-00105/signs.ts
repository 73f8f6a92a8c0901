/*
 * Draws the signs around the reels: the ground, the frame with its peppers, two small boards with
 * digits and arrows, and the animated name. The ground, frame and boards come out as pictures,
 * with positions in canvas pixels. The name is different: it takes two finished pictures and hangs
 * each on a bone of its own, so that they move independently.
 */
import { apart, down, fill, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame, reelGround } from '../recipes/frame'
import { paragraph, write } from '../recipes/lettering'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import { board } from './kitchen'
import { theme } from './theme'

export const reels = (main: string, deep: string) => reelGround({ ...theme, main, deep })

/** Red lacquer and brass, with a pepper at each corner. */
export async function frame(): Promise<Picture> {
  const pepper = await figure('🌶️', 96)
  return reelFrame(theme, { inlay: '#b81f12' }, (pen, width, height) => {
    for (const x of [-12, width + 12])
      for (const y of [-12, height + 12])
        apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 6, shadowOffsetY: 3 }, () => {
          // The mirroring comes before the tilt, so the turn of -0.2 is mirrored with it. One
          // pepper picture then serves all four corners symmetrically, each centred 12 outside the
          // corner.
          pen.translate(x, y)
          pen.scale(x < 0 ? -1 : 1, y < 0 ? 1 : -1)
          pen.rotate(-0.2)
          pen.drawImage(pepper, -28, -28, 56, 56)
        })
  })
}

/** The number of ways on a sign beside the reels. */
export const ways = (): Picture =>
  paint(78, 236, (pen) => {
    board(pen, 7, 7, 64, 216, 16)
    // The digits stand at heights 62, 108 and 154, which leaves 198 free for the word.
    for (const [i, digit] of [...'243'].entries())
      write(pen, digit, 39, 62 + i * 46, { size: 46, face: 'titan', weight: 0.75 })
    paragraph(pen, 'WAYS', 39, 198, { size: 16, colour: '#fff3d6' })
  })

/** From which sides wins pay, above that. */
export const sides = (both: boolean): Picture =>
  paint(78, 88, (pen) => {
    board(pen, 7, 7, 64, 68, 14)
    // The tip lies 21 ahead of x and the tail 20 behind it; way is 1 for right and -1 for left,
    // and mirrors the whole outline.
    const arrow = (x: number, y: number, way: number) =>
      fill(pen, down(pen, y - 11, y + 11, ['#fff6c8', '#ffc02e', '#d9780a']), () => {
        pen.moveTo(x + 21 * way, y)
        for (const [far, high] of [
          [4, -11],
          [4, -5],
          [-20, -5],
          [-20, 5],
          [4, 5],
          [4, 11],
        ] as const)
          pen.lineTo(x + far * way, y + high)
        pen.closePath()
      })
    if (both) arrow(39, 22, 1)
    // With both, this arrow spans 26 to 48 and covers the lower 7 of the first one, which spans 11
    // to 33.
    arrow(39, both ? 37 : 33, both ? -1 : 1)
    paragraph(pen, both ? 'BOTH' : 'PAYS', 39, both ? 56 : 53, { size: 14, colour: '#fff3d6' })
  })

/** The name over the reels, with the cook beside it. */
export function named(name: Picture, cook: Picture): SkeletonDrawing {
  // The cook's picture sits 52 above its bone, so it rocks about a point low in the figure. Turn
  // and name scale end on the values they start with, so a repeat shows no jump.
  return {
    ...layers({ name, cook }),
    bones: [
      { name: 'root' },
      { name: 'name', parent: 'root', x: 48 },
      { name: 'cook', parent: 'root', x: -226, y: -50 },
    ],
    pictures: { name: { frame: 'name' }, cook: { frame: 'cook', y: 52 } },
    animations: {
      eng: {
        length: 4,
        bones: {
          cook: {
            turn: [
              [0, -4, 'inOut'],
              [1, 4, 'inOut'],
              [2, -4, 'inOut'],
              [3, 4, 'inOut'],
              [4, -4],
            ],
            scale: [
              [0, 1, 1, 'inOut'],
              [0.5, 1.04, 0.98, 'inOut'],
              [1, 1, 1, 'inOut'],
              [2, 1, 1],
            ],
          },
          name: {
            scale: [
              [0, 1, 1, 'inOut'],
              [2, 1.025, 1.025, 'inOut'],
              [4, 1, 1],
            ],
          },
        },
      },
    },
  }
}
