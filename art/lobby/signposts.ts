/*
 * Paints signposts between streets, the board for an unfinished game and a lock. A signpost is a
 * lantern post with an arrow or, for 'soon', a plate with words. There is only one arrow, pointing
 * right, and the way back shows it mirrored. Rims and edges come from painting one outline several
 * times, the wider ones first.
 */
import type { Look } from '../panel/round_button'
import { bulbs, type Candy, fillBox, GILT, GREY, inset, ORANGE, PURPLE, plate } from '../panel/surface'
import { along, apart, down, fade, fill, glow, mix, type Pen, type Picture, paint } from '../recipes/canvas'
import { GOLD, write } from '../recipes/lettering'

/** A lantern post with an arrow to the next street or the one before. */
export function signpost(way: 'back' | 'next' | 'soon', look: Look = 'up'): Picture {
  const colours = way === 'back' ? PURPLE : way === 'next' ? ORANGE : GREY
  return paint(170, 300, (pen) => {
    post(pen, way !== 'soon')
    // This way returns before the arrow, so look has no effect on it, and its lantern stays dark.
    if (way === 'soon') {
      plate(
        pen,
        { x: 8, y: 108, width: 154, height: 92, radius: 18 },
        { rim: 9, body: ['#5a4a90', '#2a1a58'], shadow: 9 },
      )
      write(pen, 'NEW STREET', 85, 148, { size: 24, fit: 122 })
      write(pen, 'SOON', 85, 186, { size: 36 })
      return
    }
    pen.save()
    if (way === 'back') {
      // The picture is 170 wide, so x becomes 170 - x and a tip at 163 lands at 7. The post is
      // painted before this and keeps its shading from left to right.
      pen.translate(170, 0)
      pen.scale(-1, 1)
    }
    arrow(pen, colours, look)
    pen.restore()
  })
}

function post(pen: Pen, lit: boolean): void {
  const wood = along(pen, [74, 0], [96, 0], ['#7a4a2a', [0.35, '#d89a5a'], '#4a2318'])
  fill(pen, wood, () => pen.roundRect(75, 58, 20, 232, 4))
  fillBox(pen, { x: 66, y: 276, width: 38, height: 18, radius: 5 }, ['#b878d8', '#3c1a7c'])
  fillBox(pen, { x: 71, y: 90, width: 28, height: 8, radius: 3 }, GILT)
  fillBox(pen, { x: 71, y: 214, width: 28, height: 8, radius: 3 }, GILT)
  if (lit) {
    // The light goes down before the glass, so the lantern stands in front of it.
    glow(pen, [85, 40], 40, '#ff9f45', 0.9)
    glow(pen, [85, 40], 30, '#ffe8a0', 0.9)
  }
  pen.beginPath()
  pen.moveTo(70, 22)
  pen.lineTo(100, 22)
  pen.lineTo(95, 58)
  pen.lineTo(75, 58)
  pen.closePath()
  pen.fillStyle = lit ? down(pen, 22, 58, ['#fffbe0', [0.5, '#ffe08a'], '#ffac42']) : '#5a4a80'
  pen.fill()
  apart(pen, { strokeStyle: '#8a520f', lineWidth: 3.4 }, () => pen.stroke())
  fill(pen, down(pen, 2, 24, GILT), () => {
    pen.moveTo(63, 24)
    pen.quadraticCurveTo(79, 14, 85, 2)
    pen.quadraticCurveTo(91, 14, 107, 24)
    pen.closePath()
  })
}

function arrow(pen: Pen, { light, main, deep }: Candy, look: Look): void {
  const pressed = look === 'down'
  // A larger first value draws the outline inwards. The tip gives way 1.35 times as fast, so that
  // the slanted sides keep pace with the straight ones.
  const shape = (by: number, dy = 0) => {
    const [top, low, middle] = [116 + by + dy, 196 - by + dy, 156 + dy]
    pen.beginPath()
    pen.moveTo(10 + by, top)
    pen.lineTo(104 - by * 0.2, top)
    pen.lineTo(104 - by * 0.2, top - 19)
    pen.lineTo(163 - by * 1.35, middle)
    pen.lineTo(104 - by * 0.2, low + 19)
    pen.lineTo(104 - by * 0.2, low)
    pen.lineTo(10 + by, low)
    pen.closePath()
  }
  // Filling and stroking in one colour adds half the line width all round. So 4 with 9 reaches
  // half a pixel beyond the plain outline and 11 with 6 stays 8 inside it, which leaves a gold
  // band of about 8.5.
  const layer = (by: number, colour: Pen['fillStyle'], round: number, dy = 0) =>
    apart(pen, { fillStyle: colour, strokeStyle: colour, lineWidth: round }, () => {
      shape(by, dy)
      pen.fill()
      pen.stroke()
    })
  apart(pen, { shadowColor: 'rgba(4,0,16,.8)', shadowBlur: 10, shadowOffsetY: 5 }, () => layer(4, '#4a1c00', 12))
  layer(4, down(pen, 96, 216, GILT), 9)
  layer(11, '#5a2400', 6)
  layer(12, mix(deep, '#000000', 0.3), 6)
  const tone = (colour: string) => (pressed ? mix(colour, deep, 0.35) : colour)
  // Pressed, the face sits 3 pixels lower than at rest, 1 instead of -2, and its colours lean
  // towards deep, while the rims stay where they are.
  layer(14, down(pen, 110, 204, [tone(light), [0.4, tone(main)], tone(mix(main, deep, 0.6))]), 4, pressed ? 1 : -2)
  pen.save()
  shape(14)
  pen.clip()
  // The shine stops at 152, just above the arrow's middle at 156.
  pen.fillStyle = down(pen, 112, 154, [fade('#ffffff', pressed ? 0.25 : 0.62), fade('#ffffff', 0.06)])
  pen.fillRect(0, 90, 170, 62)
  pen.restore()
  // Two chevrons show the way
  for (const [x, alpha] of [
    [46, 0.75],
    [74, 1],
  ] as const)
    for (const [colour, shift] of [
      [mix(deep, '#000000', 0.3), 3],
      [fade('#ffffff', alpha), 0],
    ] as const)
      apart(pen, { strokeStyle: colour, lineWidth: 11 }, () => {
        // The dark stroke comes first and 3 lower, so it shows as a shadow under the pale one.
        pen.beginPath()
        pen.moveTo(x, 136 + shift)
        pen.lineTo(x + 20, 156 + shift)
        pen.lineTo(x, 176 + shift)
        pen.stroke()
      })
}

/** The board on a house whose game is still being built. */
export function comingSoon(): Picture {
  return paint(260, 130, (pen) => {
    apart(pen, { strokeStyle: '#c98619', lineWidth: 4 }, () => {
      // The cord ends at 34, below the plate's upper edge at 24, so the plate painted afterwards
      // hides both ends.
      pen.beginPath()
      pen.moveTo(56, 34)
      pen.lineTo(130, 4)
      pen.lineTo(204, 34)
      pen.stroke()
    })
    const frame = { x: 6, y: 24, width: 248, height: 98, radius: 20 }
    plate(pen, frame, { rim: 13, body: ['#a0286a', '#4a0a44'], shadow: 8 })
    bulbs(pen, inset(frame, 7), 36, 2.8, ['#ffe27a', '#ff9d4a'])
    write(pen, 'COMING', 130, 70, { size: 34, material: GOLD, weight: 0.9 })
    write(pen, 'SOON', 130, 106, { size: 34, material: GOLD, weight: 0.9 })
  })
}

/** A lock whose level is written on its body. */
export function lock(): Picture {
  return paint(120, 130, (pen) => {
    const bow = (width: number, colour: Pen['strokeStyle']) =>
      apart(pen, { strokeStyle: colour, lineWidth: width, lineCap: 'butt' }, () => {
        // Both strokes follow this path, 18 dark and then 14 of metal, which leaves 2 of dark on
        // each side. The legs end at 66, behind the body that begins at 56.
        pen.beginPath()
        pen.moveTo(35, 66)
        pen.lineTo(35, 38)
        pen.arc(60, 38, 25, Math.PI, 0)
        pen.lineTo(85, 66)
        pen.stroke()
      })
    bow(18, '#2a1850')
    // 28 and 92 are the outer edges of the metal stroke, 35 - 7 and 85 + 7, so its shine spans the
    // bow exactly.
    bow(14, along(pen, [28, 0], [92, 0], ['#7a86b0', [0.15, '#ffffff'], [0.3, '#98a4c8'], [0.7, '#e8eeff'], '#6a74a0']))
    plate(pen, { x: 8, y: 56, width: 104, height: 68, radius: 18 }, { rim: 9, body: ['#6a35b4', '#2a0d5c'], shadow: 7 })
  })
}
