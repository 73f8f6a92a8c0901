/*
 * Paints the board for an award, from back to front: the panel with its rays and bulbs, the hollow
 * for the amount, then the ribbon with the title. The title is made beforehand as a picture of its
 * own, because the relief is applied to a finished picture.
 */
import { type Box, bulbs, fillBox, inset, plate, sunk, within } from '../panel/surface'
import { apart, around, down, fade, fill, type Picture, paint, sparkle } from '../recipes/canvas'
import { write } from '../recipes/lettering'
import { relief } from '../recipes/light'

/** The board on which an award is written: a ribbon with the title, room for a line, and a bed for the amount. */
export function congratulation(): Picture {
  const board: Box = { x: 60, y: 62, width: 780, height: 430, radius: 46 }
  const words = relief(
    paint(900, 150, (pen) => write(pen, 'CONGRATULATIONS!', 450, 98, { size: 84, fit: 700 })),
    { depth: 4, strength: 0.5 },
  )
  return paint(900, 510, (pen) => {
    plate(pen, board, { rim: 20, body: ['#6a2fb8', [0.45, '#3f1684'], '#1f0a4c'], shadow: 18 })
    const bed = inset(board, 22)
    within(pen, bed, () => {
      apart(pen, { fillStyle: fade('#e0a8ff', 0.07) }, () => {
        pen.translate(450, 300)
        // Twenty-four steps of 15 degrees close the circle. The rays are 600 long and would cross
        // the rim, so they are painted within the bed.
        for (let i = 0; i < 24; i++) {
          pen.rotate(Math.PI / 12)
          pen.beginPath()
          pen.moveTo(0, 0)
          pen.lineTo(600, -38)
          pen.lineTo(600, 38)
          pen.fill()
        }
      })
      pen.fillStyle = around(pen, [450, 300], 380, [fade('#ff9ae0', 0.4), fade('#c77bff', 0)])
      pen.fillRect(0, 0, 900, 510)
    })
    bulbs(pen, inset(board, 10.5), 58, 4, ['#ffe27a', '#ff9d4a'])
    const box: Box = { x: 150, y: 222, width: 600, height: 128, radius: 40 }
    plate(pen, box, { rim: 8, body: ['#12042c', '#32106e'], shadow: 8 })
    sunk(pen, inset(box, 9), 12)

    // The ribbon hangs over the upper edge.
    for (const side of [-1, 1])
      apart(pen, { shadowColor: 'rgba(4,0,20,.6)', shadowBlur: 10, shadowOffsetY: 4 }, () => {
        pen.translate(450, 0)
        // One tail is described and the other mirrored around x = 450: the point at 446 lands at
        // 896 and at 4.
        pen.scale(side, 1)
        fill(pen, down(pen, 50, 148, ['#9c1266', '#4a0838']), () => {
          // On an empty path the first `lineTo` merely sets the starting point, so no `moveTo` is
          // needed.
          for (const [x, y] of [
            [340, 58],
            [446, 50],
            [412, 98],
            [446, 148],
            [340, 142],
          ] as const)
            pen.lineTo(x, y)
          pen.closePath()
        })
      })
    // The tails begin at 110 and 790, behind the ribbon, which spans 64 to 836. Painted after
    // them, it hides their inner ends.
    apart(pen, { shadowColor: 'rgba(4,0,20,.7)', shadowBlur: 14, shadowOffsetY: 6 }, () =>
      fillBox(pen, { x: 64, y: 24, width: 772, height: 108, radius: 22 }, ['#ff62b0', [0.5, '#c9207e'], '#7d0a58']),
    )
    apart(pen, { strokeStyle: '#f3b93c', lineWidth: 5 }, () => {
      pen.beginPath()
      pen.roundRect(66, 26, 768, 104, 20)
      pen.stroke()
      // The path is still there, so a second, thinner stroke puts a light line along the middle of
      // the golden one.
      pen.strokeStyle = '#fff3bd'
      pen.lineWidth = 1.5
      pen.stroke()
    })
    pen.drawImage(words, 0, 6)
    for (const [x, y, size] of [
      [112, 44, 20],
      [778, 104, 18],
      [452, 30, 13],
    ] as const)
      sparkle(pen, [x, y], size)
  })
}
