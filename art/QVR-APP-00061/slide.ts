import { STREET } from '../../src/QVR-APP-00061/resource'
import { apart, chance, down, glow, mix, type Picture, paint } from '../recipes/canvas'

/** The window in which the bus stands, and how much more of the street there is above and below it. */
const [WIDTH, HEIGHT, MORE] = [172, 456, 260]
const TOP = -MORE
const BOTTOM = HEIGHT + MORE

/** Houses out of focus; the window's upper edge is at `MORE`. */
function blurred(width: number): Picture {
  const random = chance(7)
  const sharp = paint(width + 40, BOTTOM - TOP, (pen) => {
    pen.translate(20, MORE)
    pen.fillStyle = down(pen, 0, 330, ['#2456b8', [0.5, '#7aa8ec'], '#ffdca8'])
    pen.fillRect(-20, TOP, width + 40, BOTTOM - TOP)
    for (let x = -40; x < width + 20; x += 64) {
      const colour = ['#b8484a', '#e0b068', '#7a5498', '#4878b8'][Math.floor(random() * 4)]!
      const top = 60 + random() * 110
      pen.fillStyle = down(pen, top, 400, [mix(colour, '#ffffff', 0.14), mix(colour, '#1a1040', 0.4)])
      pen.fillRect(x, top, 62, 400 - top)
      for (let row = 0; row < 5; row++)
        for (const side of [12, 38]) {
          pen.fillStyle = random() > 0.4 ? '#ffe29a' : '#20306a'
          pen.fillRect(x + side, top + 16 + row * 48, 13, 26)
        }
    }
    pen.fillStyle = down(pen, 392, HEIGHT, ['#8a80a8', '#3a3458'])
    pen.fillRect(-20, 392, width + 40, BOTTOM - 392)
  })
  return paint(width, sharp.height, (pen) => apart(pen, { filter: 'blur(2.5px)' }, () => pen.drawImage(sharp, -20, 0)))
}

/** Where the bus rests. */
const alley = (): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    pen.drawImage(blurred(WIDTH), 0, TOP)
    glow(pen, [86, 150], 150, '#ffe9b0', 0.3)
  })

/**
 * The street that runs past while the bus changes its reel. Towards its end it becomes twice as large, since all of it
 * shrinks to half its size on the way. Stored at half its size.
 */
export function runningStreet(): Picture {
  const [width, height] = [STREET.width / 2, STREET.height / 2]
  const [houses, rest] = [blurred(width), alley()]
  return paint(width, height, (pen) => {
    for (let x = 0; x < width; x++) {
      const part = (2 * x - STREET.from) / (STREET.to - STREET.from)
      const high = (houses.height * (1 + Math.max(0, part))) / 2
      pen.drawImage(houses, x, 0, 1, houses.height, x, (height - high) / 2, 1, high)
    }
    for (const [at, size] of [
      [STREET.from, 0.5],
      [STREET.to, 1],
    ] as const)
      pen.drawImage(
        rest,
        (at - WIDTH * 2 * size) / 2 + (WIDTH * size) / 2,
        (height - HEIGHT * size) / 2,
        WIDTH * size,
        HEIGHT * size,
      )
  })
}
