/*
 * Draws a tower with a side turret straight onto the pen it is given, in coordinates that count
 * upwards from its foot, so heights are negative. Whoever calls it moves and scales the pen first.
 * The parts go from back to front: walls, telescope, dome, opening, ring and lamps, and each
 * covers the joint of the one before. That order has to stay.
 */
import { apart, around, down, fade, fill, glow, oval, type Pen } from '../recipes/canvas'
import { border } from '../recipes/panel'
import { theme } from './theme'

/** The fox's house: a round tower with a brass dome that is open to the sky. (0, 0) is the middle of its foot. */
export function observatory(pen: Pen): void {
  // (x, y) is the middle of the foot, and `lean` is the width of the top as a share of the foot:
  // 112 wide with 0.86 gives 96.32 at the top.
  const wall = (x: number, y: number, width: number, height: number, lean = 0.9) => {
    pen.beginPath()
    pen.moveTo(x - width / 2, y)
    pen.lineTo(x - (width / 2) * lean, y - height)
    pen.lineTo(x + (width / 2) * lean, y - height)
    pen.lineTo(x + width / 2, y)
    pen.closePath()
    // The light runs across only, so both heights are 0. It is brightest at 0.3, which makes the
    // flat shape look round and lit from the left.
    const light = pen.createLinearGradient(x - width / 2, 0, x + width / 2, 0)
    for (const [at, colour] of [
      [0, '#4a4380'],
      [0.3, '#8d7fc0'],
      [0.55, '#5b4d92'],
      [1, '#1d1848'],
    ] as const)
      light.addColorStop(at, colour)
    pen.fillStyle = light
    pen.fill()
    // The joints are drawn wider than the leaning wall and cut off by the clip. The clip must end
    // with this block, or the roof and dome would be cut as well.
    apart(pen, {}, () => {
      pen.clip()
      pen.strokeStyle = 'rgba(15,8,45,.35)'
      pen.lineWidth = 1.6
      // A course is 14 high: a wall of 92 gets 7 of them, as 6 * 14 = 84 still lies below 92.
      for (let row = 0; row * 14 < height; row++) {
        const high = y - row * 14
        pen.beginPath()
        pen.moveTo(x - width / 2, high)
        pen.quadraticCurveTo(x, high + 5, x + width / 2, high)
        pen.stroke()
        for (let stone = 0; stone < 8; stone++) {
          // Odd rows move by half a stone, as in real brickwork. With a width of 112 a stone is 16
          // wide, so row 1 begins 8 further right.
          const at = x - width / 2 + (stone + (row % 2) / 2) * (width / 7)
          pen.beginPath()
          pen.moveTo(at, high + 3)
          pen.lineTo(at, high - 11)
          pen.stroke()
        }
      }
    })
  }
  const lamp = (x: number, y: number, width: number, height: number) => {
    glow(pen, [x, y - height / 2], height * 1.5, '#ff9a2e', 0.75)
    pen.beginPath()
    pen.moveTo(x - width / 2, y)
    pen.lineTo(x - width / 2, y - height * 0.6)
    // From PI to 0 the arc runs over the top and gives the window its round head.
    pen.arc(x, y - height * 0.6, width / 2, Math.PI, 0)
    pen.lineTo(x + width / 2, y)
    pen.closePath()
    pen.fillStyle = around(pen, [x, y - height * 0.35], height * 0.7, ['#fffbd0', '#ffc54a', '#e8741c'])
    pen.fill()
    pen.strokeStyle = '#2b1440'
    pen.lineWidth = 3
    pen.stroke()
    pen.lineWidth = 2
    pen.beginPath()
    pen.moveTo(x, y)
    pen.lineTo(x, y - height)
    pen.moveTo(x - width / 2, y - height * 0.45)
    pen.lineTo(x + width / 2, y - height * 0.45)
    pen.stroke()
  }

  wall(-62, 0, 62, 92)
  fill(pen, down(pen, -146, -88, ['#ff8a5a', '#b03544', '#5c1a3f']), () => {
    pen.moveTo(-100, -88)
    pen.quadraticCurveTo(-66, -104, -62, -146)
    pen.quadraticCurveTo(-58, -104, -24, -88)
  })
  // Comes after the turret and its roof, because it hides the right part of both: its foot begins
  // at 14 - 56 = -42, theirs reach to -31 and -24.
  wall(14, 0, 112, 176, 0.86)

  // the telescope looks out of the open dome
  apart(pen, {}, () => {
    // The tube turns about (20, -206), a point inside the dome. The dome is painted later and
    // covers the lower end, so only the front looks out.
    pen.translate(20, -206)
    pen.rotate(-0.62)
    glow(pen, [92, 0], 40, '#9fd8ff', 0.6)
    pen.fillStyle = down(pen, -13, 13, ['#fff1bd', '#d8922a', '#7c3f0a'])
    pen.fillRect(0, -10, 62, 20)
    pen.fillRect(56, -13, 34, 26)
    pen.fillStyle = '#bfeaff'
    pen.fillRect(88, -12, 4, 24)
  })
  const dome = () => {
    pen.moveTo(-42, -174)
    pen.bezierCurveTo(-42, -252, 70, -252, 70, -174)
    pen.closePath()
  }
  fill(pen, around(pen, [-8, -214], 92, ['#fff0b8', [0.3, '#e8a63a'], [0.65, '#a85f18'], '#4d2208']), dome)
  apart(pen, { strokeStyle: 'rgba(70,30,5,.5)', lineWidth: 2 }, () => {
    for (const bend of [-36, -12, 40]) {
      pen.beginPath()
      pen.moveTo(14 + bend * 1.3, -174)
      pen.quadraticCurveTo(14 + bend * 1.2, -222, 14, -232)
      pen.stroke()
    }
  })
  fill(pen, down(pen, -234, -174, ['#39240f', '#ff9f35', '#ffe9a0']), () => {
    pen.moveTo(16, -174)
    pen.quadraticCurveTo(14, -216, 24, -234)
    pen.quadraticCurveTo(42, -214, 42, -174)
    pen.closePath()
  })
  // Lies from -180 to -171 and so hides the line at -174 where the dome and its opening end.
  border(pen, () => pen.roundRect(-48, -180, 124, 9, 4), { top: -180, bottom: -171, width: 5, metal: theme.metal })
  lamp(14, -108, 24, 38)
  lamp(-62, -38, 18, 28)
  lamp(14, -2, 30, 54)
  oval(pen, fade('#ffb54d', 0.25), [14, 2], 46, 9)
}
