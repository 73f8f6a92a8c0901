import {
  apart,
  around,
  down,
  fade,
  fill,
  glow,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  sparkle,
  starPath,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { outlined, toned } from '../recipes/light'

/** Who and what stands on the reels, each in a square of this size. */
const SIZE = 150

const square = (size: number, draw: (pen: Pen) => void): Picture =>
  paint(size, size, (pen) => {
    pen.scale(size / SIZE, size / SIZE)
    draw(pen)
  })

/** A magician's pointed hat; the middle of its brim stands at `foot`. */
export function hat(pen: Pen, foot: Point, width: number, turn = 0, cloth = ['#b583ff', '#6a2fd0', '#2c0f70']): void {
  apart(pen, {}, () => {
    pen.translate(foot[0], foot[1])
    pen.rotate(turn)
    pen.scale(width / 100, width / 100)
    const cone = () => {
      pen.moveTo(-33, -2)
      pen.bezierCurveTo(-22, -34, -16, -52, 4, -72)
      pen.bezierCurveTo(16, -80, 30, -76, 36, -64)
      pen.bezierCurveTo(24, -66, 19, -60, 20, -50)
      pen.bezierCurveTo(22, -32, 28, -18, 33, -2)
      pen.quadraticCurveTo(0, 10, -33, -2)
    }
    const brim = () => pen.ellipse(0, 0, 50, 13, 0, 0, 7)
    apart(pen, { strokeStyle: '#1a0838', lineWidth: 5, shadowColor: 'rgba(0,0,0,.4)', shadowBlur: 5 }, () => {
      pen.beginPath()
      brim()
      pen.stroke()
      pen.beginPath()
      cone()
      pen.stroke()
    })
    fill(pen, down(pen, -13, 13, cloth), brim)
    const light = pen.createLinearGradient(-34, 0, 34, 0)
    for (const [i, colour] of cloth.entries()) light.addColorStop(i / 2, colour)
    fill(pen, light, cone)
    pen.save()
    pen.beginPath()
    cone()
    pen.clip()
    for (const [lineWidth, strokeStyle] of [
      [15, '#4f7d12'],
      [11, '#d4ea3f'],
    ] as const)
      apart(pen, { lineWidth, strokeStyle }, () => {
        pen.beginPath()
        pen.moveTo(-40, -10)
        pen.quadraticCurveTo(0, 4, 40, -10)
        pen.stroke()
      })
    for (const [x, y, size] of [
      [-8, -28, 9],
      [11, -36, 6],
      [2, -56, 7],
      [18, -18, 5],
    ] as const) {
      starPath(pen, [x, y], size)
      pen.fillStyle = '#ffe86a'
      pen.fill()
    }
    pen.restore()
  })
}

/** The magician himself in his hat, and in the high collar of his cloak unless it is left out. */
export async function magician(size = SIZE, cloak = true): Promise<Picture> {
  const frog = await figure('🐸', 256)
  const face = outlined(
    paint(276, 276, (pen) => pen.drawImage(frog, 10, 10)),
    4,
    '#062b1a',
  )
  return square(size, (pen) => {
    for (const side of cloak ? [-1, 1] : [])
      apart(pen, { shadowColor: 'rgba(0,0,0,.45)', shadowBlur: 5 }, () => {
        pen.translate(75, 0)
        pen.scale(side, 1)
        fill(pen, down(pen, 76, 148, ['#8a4af0', '#3a1490']), () => {
          pen.moveTo(0, 148)
          pen.lineTo(46, 146)
          pen.quadraticCurveTo(72, 116, 71, 72)
          pen.quadraticCurveTo(46, 92, 0, 122)
        })
        fill(pen, down(pen, 84, 148, ['#ff6ab0', '#a81260']), () => {
          pen.moveTo(0, 146)
          pen.lineTo(38, 143)
          pen.quadraticCurveTo(62, 116, 65, 84)
          pen.quadraticCurveTo(40, 100, 0, 128)
        })
      })
    pen.drawImage(face, 18, 38, 114, 114)
    hat(pen, [77, 54], 68, 0.1)
    if (!cloak) return
    apart(pen, { fillStyle: '#ffe86a', strokeStyle: '#6a3a00', lineWidth: 2.5 }, () => {
      starPath(pen, [75, 141], 9)
      pen.stroke()
      pen.fill()
    })
  })
}

/** A pot in which magic is brewing. */
export function cauldron(size = SIZE): Picture {
  return square(size, (pen) => {
    const iron = ['#8a80c0', '#3d3570', '#15102f'] as const
    for (const x of [42, 108]) oval(pen, down(pen, 120, 146, iron), [x, 134], 9, 12, x < 75 ? 0.4 : -0.4)
    apart(pen, { strokeStyle: '#0a0618', lineWidth: 5 }, () => {
      pen.beginPath()
      pen.ellipse(75, 90, 57, 48, 0, 0, 7)
      pen.stroke()
    })
    oval(pen, around(pen, [56, 76], 78, [iron[0], [0.45, iron[1]], iron[2]]), [75, 90], 57, 48)
    // Light of the brew on its belly
    oval(pen, around(pen, [75, 54], 52, [fade('#b4ff4a', 0.7), fade('#b4ff4a', 0)]), [75, 90], 55, 46)
    for (const side of [-1, 1])
      for (const [lineWidth, strokeStyle] of [
        [9, '#0a0618'],
        [5, '#c9dc3f'],
      ] as const)
        apart(pen, { lineWidth, strokeStyle }, () => {
          pen.beginPath()
          pen.arc(75 + side * 61, 86, 9, 0, 7)
          pen.stroke()
        })
    oval(pen, '#0a0618', [75, 56], 60, 18)
    oval(pen, down(pen, 38, 74, ['#b9aef0', '#4f4590', '#231b4a']), [75, 56], 57, 15.5)
    const brew = down(pen, 44, 100, ['#f4ff9a', '#9cf02a', '#3f9c0a'])
    oval(pen, brew, [75, 55], 49, 11)
    // It boils over
    for (const [x, width, length] of [
      [40, 13, 26],
      [58, 9, 16],
      [104, 14, 34],
      [90, 8, 13],
    ] as const)
      fill(pen, brew, () => pen.roundRect(x - width / 2, 59, width, length, width / 2))
    for (const [x, y, radius] of [
      [54, 46, 12],
      [78, 38, 16],
      [100, 47, 10],
      [62, 20, 7],
      [92, 14, 5],
      [112, 26, 6],
      [42, 30, 5],
    ] as const) {
      oval(
        pen,
        around(pen, [x - radius * 0.3, y - radius * 0.35], radius * 1.3, ['#ffffe0', '#b4f53a', '#3f9c0a']),
        [x, y],
        radius,
      )
      oval(pen, 'rgba(255,255,255,.9)', [x - radius * 0.35, y - radius * 0.4], radius * 0.22)
    }
    starPath(pen, [75, 104], 17)
    pen.fillStyle = down(pen, 86, 122, ['#fff6a0', '#e0b020'])
    pen.fill()
  })
}

/** What comes out of a hat. */
export async function rabbitHat(size = SIZE): Promise<Picture> {
  const [rabbit, top] = await Promise.all([figure('🐰', 256), figure('🎩', 256)])
  return square(size, (pen) => {
    pen.drawImage(rabbit, 22, -2, 106, 106)
    apart(pen, {}, () => {
      pen.translate(75, 104)
      pen.rotate(Math.PI)
      pen.drawImage(top, -54, -46, 108, 92)
    })
    for (const [x, y, radius] of [
      [24, 38, 10],
      [128, 30, 12],
      [132, 74, 7],
    ] as const)
      sparkle(pen, [x, y], radius, '#ffe86a')
  })
}

/** The bat flies before the moon. */
export async function batMoon(size = SIZE): Promise<Picture> {
  const bat = outlined(
    toned(await figure('🦇', 256), ['#1c0a45', [0.4, '#5a2fb0'], [0.75, '#a878ff'], '#ecd8ff']),
    3,
    '#12062e',
  )
  const moon = await figure('🌕', 256)
  return square(size, (pen) => {
    glow(pen, [84, 62], 70, '#ffe86a', 0.7)
    pen.drawImage(moon, 38, 14, 94, 94)
    pen.drawImage(bat, 8, 12, 132, 132)
  })
}

/** The apprentice. He is never late; the others are early. */
export async function snail(size = SIZE): Promise<Picture> {
  const crawler = await figure('🐌', 256)
  return square(size, (pen) => {
    pen.drawImage(crawler, 12, 20, 128, 128)
    hat(pen, [36, 40], 46, -0.16, ['#8ff0ff', '#1a8fd0', '#063a70'])
  })
}

export async function toadstools(size = SIZE): Promise<Picture> {
  const one = await figure('🍄', 256)
  return square(size, (pen) => {
    for (const [x, y, wide, turn] of [
      [32, 102, 64, -0.24],
      [120, 108, 54, 0.26],
      [76, 68, 112, 0.02],
    ] as const)
      apart(pen, { shadowColor: 'rgba(0,20,20,.5)', shadowBlur: 5 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        pen.drawImage(one, -wide / 2, -wide / 2, wide, wide)
      })
  })
}

/** A round bottle with a cork, full of something pink. */
export function potion(size = SIZE): Picture {
  return square(size, (pen) => {
    const glass = () => {
      pen.moveTo(60, 22)
      pen.lineTo(90, 22)
      pen.lineTo(90, 50)
      pen.bezierCurveTo(120, 58, 130, 82, 126, 104)
      pen.bezierCurveTo(120, 136, 94, 144, 75, 144)
      pen.bezierCurveTo(56, 144, 30, 136, 24, 104)
      pen.bezierCurveTo(20, 82, 30, 58, 60, 50)
      pen.closePath()
    }
    apart(pen, { strokeStyle: '#1c0638', lineWidth: 7, shadowColor: 'rgba(0,0,0,.5)', shadowBlur: 6 }, () => {
      pen.beginPath()
      glass()
      pen.stroke()
    })
    fill(pen, down(pen, 20, 144, ['#ffffff', '#d8f4ff', '#9ad0f5']), glass)
    pen.save()
    pen.beginPath()
    glass()
    pen.clip()
    fill(pen, around(pen, [66, 92], 66, ['#ffc4ea', [0.35, '#ff4aa8'], '#9c0a68']), () => {
      pen.moveTo(0, 78)
      pen.quadraticCurveTo(38, 66, 75, 78)
      pen.quadraticCurveTo(112, 90, 150, 76)
      pen.lineTo(150, 150)
      pen.lineTo(0, 150)
    })
    for (const [x, y, radius] of [
      [50, 104, 6],
      [98, 112, 8],
      [84, 92, 5],
      [104, 94, 4],
      [60, 126, 5],
    ] as const)
      oval(pen, 'rgba(255,230,250,.75)', [x, y], radius)
    apart(pen, { strokeStyle: 'rgba(255,255,255,.85)', lineWidth: 7 }, () => {
      pen.beginPath()
      pen.arc(75, 97, 42, 2.7, 3.9)
      pen.stroke()
    })
    pen.restore()
    fill(pen, down(pen, 4, 28, ['#f0b878', '#a8642a', '#6a3a14']), () => pen.roundRect(59, 4, 32, 24, 6))
    for (const [height, colour] of [
      [11, '#1c0638'],
      [7, '#d4ea3f'],
    ] as const)
      fill(pen, colour, () => pen.roundRect(54, 42 - height / 2, 42, height, 4))
    starPath(pen, [75, 108], 17)
    pen.fillStyle = '#ffe86a'
    pen.fill()
  })
}
