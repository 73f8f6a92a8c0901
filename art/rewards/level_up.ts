/*
 * Paints what a new level shows: the star, the ribbon, the caption plates and the tick box, with a
 * tick that the calendar's seal borrows too. Each picture is built in layers from the back to the
 * front, mostly by drawing one outline again in a smaller size or with a thinner line, so that a
 * rim of the layer below remains. Small local functions lay down the path, and the caller then
 * strokes, fills or clips it. No state outlives a call.
 */
import { type Box, fillBox, GILT, gloss, inset, plate, within } from '../panel/surface'
import { apart, around, down, fade, oval, type Pen, type Picture, paint, sparkle, starPath } from '../recipes/canvas'
import { GOLD, write } from '../recipes/lettering'

/** A great golden star with room for the level. */
export function medal(size: number): Picture {
  return paint(size, size, (pen) => {
    const at = [size / 2, size * 0.52] as const
    // Stroking in the colour of the fill pushes the outline out by `round`, since half of the line
    // lies outside the path.
    const star = (radius: number, fill: Pen['fillStyle'], round: number) =>
      apart(pen, { fillStyle: fill, strokeStyle: fill, lineWidth: round * 2 }, () => {
        starPath(pen, at, radius, 5, 0.64)
        pen.stroke()
        pen.fill()
      })
    const radius = size * 0.38
    // This star and the golden one share a path and differ only in the stroke. At a size of 380
    // they reach 28.5 and 24.7 beyond it, so a dark edge of 3.8 remains.
    apart(pen, { shadowColor: 'rgba(4,0,16,.8)', shadowBlur: 18, shadowOffsetY: 8 }, () =>
      star(radius, '#4a1c00', size * 0.075),
    )
    star(radius, down(pen, size * 0.06, size * 0.94, GILT), size * 0.065)
    star(radius * 0.97, '#fff6c4', size * 0.034)
    star(radius * 0.96, down(pen, size * 0.1, size * 0.9, ['#d98a10', [0.5, '#a35c06'], '#ffd75c']), size * 0.029)
    star(radius * 0.88, '#3a0a5e', size * 0.02)
    star(
      radius * 0.87,
      around(pen, [size / 2, size * 0.42], size * 0.42, ['#d65cff', [0.5, '#8a26d8'], '#3c0c86']),
      size * 0.015,
    )
    // The clip keeps the shine inside the star. It has to be lifted again before the sparkles, or
    // they would be cut off at the edge of the star.
    pen.save()
    starPath(pen, at, radius * 0.94, 5, 0.64)
    pen.clip()
    pen.beginPath()
    // An end angle of 7 is more than a full turn, so the ellipse closes.
    pen.ellipse(size * 0.5, size * 0.24, size * 0.44, size * 0.2, 0, 0, 7)
    pen.fillStyle = down(pen, size * 0.05, size * 0.44, ['rgba(255,255,255,.55)', 'rgba(255,255,255,.05)'])
    pen.fill()
    pen.restore()
    sparkle(pen, [size * 0.27, size * 0.3], size * 0.07)
    sparkle(pen, [size * 0.77, size * 0.62], size * 0.05)
  })
}

/** The ribbon with the good news. */
export function banner(text: string): Picture {
  const [width, height] = [760, 190]
  return paint(width, height, (pen) => {
    const cloth = ['#ff7ac4', [0.35, '#e0267f'], '#8c0f5c'] as const
    // Strokes the path that `draw` lays down, brown at 11 and then gold at 7. The fill that
    // follows covers the inner half of both, so 3.5 of gold and 2 of brown stay outside the shape.
    const edge = (draw: () => void) => {
      apart(pen, { strokeStyle: '#5c2500', lineWidth: 11 }, () => {
        draw()
        pen.stroke()
      })
      apart(pen, { strokeStyle: down(pen, 30, 170, GILT), lineWidth: 7 }, () => {
        draw()
        pen.stroke()
      })
    }
    // The second tail is the first one mirrored: x becomes 760 - x, so 14 lands on 746. Both come
    // before the band, which covers their inner ends.
    for (const side of [1, -1]) {
      pen.save()
      if (side < 0) {
        pen.translate(width, 0)
        pen.scale(-1, 1)
      }
      const tail = () => {
        pen.beginPath()
        pen.moveTo(14, 82)
        pen.lineTo(120, 66)
        pen.lineTo(150, 168)
        pen.lineTo(22, 178)
        pen.lineTo(58, 128)
        pen.closePath()
      }
      edge(tail)
      tail()
      pen.fillStyle = down(pen, 66, 178, ['#a31468', '#5a0a48'])
      pen.fill()
      pen.restore()
    }
    const band = () => {
      pen.beginPath()
      pen.moveTo(76, 34)
      // A curve passes halfway between its ends and its control point: the upper edge rises from
      // 34 to 18 in the middle, the lower one from 152 to 135.
      pen.quadraticCurveTo(width / 2, 2, width - 76, 34)
      pen.lineTo(width - 88, 152)
      pen.quadraticCurveTo(width / 2, 118, 88, 152)
      pen.closePath()
    }
    apart(pen, { shadowColor: 'rgba(4,0,16,.7)', shadowBlur: 14, shadowOffsetY: 6, fillStyle: '#5a0a48' }, () => {
      band()
      pen.fill()
    })
    edge(band)
    band()
    pen.fillStyle = down(pen, 20, 150, cloth)
    pen.fill()
    pen.save()
    band()
    pen.clip()
    oval(pen, 'rgba(255,255,255,.22)', [width / 2, 22], width * 0.46, 40)
    pen.restore()
    // Letters on the curve of the ribbon
    apart(pen, { font: '92px titan' }, () => {
      // Measured at 92 in the face that write() uses below, so the font here and the size there
      // must change together.
      const widths = [...text].map((letter) => pen.measureText(letter).width)
      const all = widths.reduce((sum, one) => sum + one, 0)
      // Long words shrink to 530 wide, short ones keep their size: letters that add up to 600 get
      // 530 / 600 = 0.88. An empty text divides by zero, but the minimum still gives 1 and the
      // loop has nothing to draw.
      const fit = Math.min(1, (width - 230) / all)
      let x = width / 2 - (all * fit) / 2
      for (const [i, letter] of [...text].entries()) {
        const middle = x + (widths[i]! * fit) / 2
        // Runs from 0 in the middle towards -1 and 1 at the sides. At the widest text, 265 from
        // the middle, it is 0.88: the letter sinks by about 12 and leans by 0.075, as the band
        // does.
        const off = (2 * (middle - width / 2)) / (width - 160)
        pen.save()
        pen.translate(middle, 112 + 15 * off * off)
        pen.rotate(off * 0.085)
        write(pen, letter, 0, 0, { size: 92 * fit, face: 'titan', material: GOLD, weight: 0.85 })
        pen.restore()
        x += widths[i]! * fit
      }
    })
  })
}

/** What a level brings stands on one of these, with its caption. */
export function gain(caption: string): Picture {
  return paint(270, 124, (pen) => {
    const frame: Box = { x: 8, y: 18, width: 254, height: 92, radius: 26 }
    plate(pen, frame, { rim: 7, body: ['#5b27a6', [0.5, '#35127a'], '#1c0746'], shadow: 10 })
    const bed = inset(frame, 10)
    gloss(pen, bed, 0.16)
    // Lies from 3 to 37 across the upper edge of the frame at 18, so it has to be drawn after it.
    const head: Box = { x: 50, y: 3, width: 170, height: 34, radius: 17 }
    plate(pen, head, { rim: 3.5, body: ['#ff5fae', '#b3136f'], shadow: 5 })
    within(pen, inset(head, 4), () =>
      fillBox(pen, { ...head, height: 15 }, [fade('#ffffff', 0.35), fade('#ffffff', 0.05)]),
    )
    apart(
      pen,
      { font: '20px lilita', textAlign: 'center', strokeStyle: '#5a0a3c', lineWidth: 4, fillStyle: '#fff' },
      () => {
        // The outline goes first, since its inner half would otherwise eat into the letters.
        pen.strokeText(caption, 135, 27)
        pen.fillText(caption, 135, 27)
      },
    )
  })
}

export function tickBox(ticked: boolean): Picture {
  return paint(58, 58, (pen) => {
    const frame: Box = { x: 6, y: 6, width: 42, height: 42, radius: 12 }
    plate(pen, frame, { rim: 4.5, body: ['#0a0220', '#3a1a78'], shadow: 5 })
    if (ticked) tick(pen, 28, 25, 19)
  })
}

/** A green tick with a light edge. */
export function tick(pen: Pen, x: number, y: number, size: number): void {
  // The point given is the place the strokes are measured from, not the exact middle: the tick
  // reaches 0.8 of the size to the left and 0.95 to the right, before the width of the line.
  const line = () => {
    pen.beginPath()
    pen.moveTo(x - size * 0.8, y + size * 0.05)
    pen.lineTo(x - size * 0.2, y + size * 0.65)
    pen.lineTo(x + size * 0.95, y - size * 0.75)
    pen.stroke()
  }
  apart(pen, { strokeStyle: '#04300e', lineWidth: size * 0.72 }, line)
  apart(pen, { strokeStyle: '#ffffff', lineWidth: size * 0.56 }, line)
  apart(
    pen,
    { strokeStyle: down(pen, y - size, y + size, ['#c8ff6a', '#3fc422', '#12802a']), lineWidth: size * 0.38 },
    line,
  )
}
