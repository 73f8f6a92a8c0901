import { ball } from '../panel/round_button'
import { type Candy, GILT } from '../panel/surface'
import { apart, around, down, fade, fill, glow, mix, oval, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { fine } from '../recipes/fine'
import { type Material, write } from '../recipes/lettering'

/** The hub, which is the button. The bought wheel's leaves room for a price below the word. */
export function hub(colours: Candy, look: 'up' | 'down', priced = false): Picture {
  const size = 196
  const edge = mix(colours.deep, '#000000', 0.45)
  const letters: Material = { fill: ['#ffffff', [0.55, '#fffbe0'], '#ffe07a'], rim: edge, edge }
  return fine(size, size, (pen) => {
    pen.translate(size / 2, size / 2)
    ball(pen, size / 2 - 5, colours, look, 0.1)
    const low = look === 'down' ? 2 : 0
    write(pen, 'SPIN', 0, (priced ? -2 : 20) + low, { size: priced ? 50 : 62, material: letters, weight: 0.85 })
  })
}

/** The pointer: a ruby drop in gold, hung up at its round end and pointing to the right. */
export function pointer(): Picture {
  return fine(128, 76, (pen) => {
    const drop = (grow: number) => {
      pen.beginPath()
      pen.arc(38, 36, 25 + grow, Math.PI * 0.36, -Math.PI * 0.36)
      pen.lineTo(116 + grow * 1.6, 36)
      pen.closePath()
    }
    apart(pen, { shadowColor: 'rgba(10,0,20,.8)', shadowBlur: 8, shadowOffsetY: 5, fillStyle: '#3a1200' }, () => {
      drop(8)
      pen.fill()
    })
    pen.fillStyle = down(pen, 4, 68, GILT)
    drop(6)
    pen.fill()
    pen.fillStyle = '#4a0014'
    drop(0)
    pen.fill()
    pen.fillStyle = down(pen, 12, 62, ['#ff9aa8', [0.3, '#ff2f55'], [0.7, '#b80a34'], '#ff5a70'])
    drop(-2)
    pen.fill()
    oval(pen, fade('#ffffff', 0.55), [46, 24], 25, 7, 0.12)
    oval(pen, '#4a1800', [38, 36], 11)
    oval(pen, around(pen, [35, 33], 13, ['#ffffff', [0.4, '#ffdf70'], '#a9650c']), [38, 36], 9.5)
  })
}

/** A clock whose day has a free spin; its hands are apart. */
export function clockFace(): Picture {
  return fine(132, 132, (pen) => {
    pen.translate(66, 66)
    oval(pen, '#3a1200', [0, 0], 64)
    oval(pen, down(pen, -62, 62, GILT), [0, 0], 62)
    oval(pen, '#5a2a00', [0, 0], 50)
    oval(pen, around(pen, [0, -10], 58, ['#fffdf0', [0.6, '#ffeec2'], '#e0a958']), [0, 0], 48)
    for (let i = 0; i < 12; i++)
      apart(pen, { fillStyle: i % 3 ? '#8a3a8a' : '#5b1fa6' }, () => {
        pen.rotate((i * Math.PI) / 6)
        pen.beginPath()
        pen.roundRect(i % 3 ? -1.6 : -3, -43, i % 3 ? 3.2 : 6, i % 3 ? 7 : 11, 1.5)
        pen.fill()
      })
  })
}

/** A hand that turns about the middle of its picture. */
export function clockHand(length: number, thick: number): Picture {
  return fine(thick + 4, 2 * length + 4, (pen) => {
    pen.translate(thick / 2 + 2, length + 2)
    fill(pen, down(pen, -length, 0, ['#7a2bd0', '#2b0a5e']), () => {
      pen.moveTo(0, -length)
      pen.lineTo(thick / 2, -length * 0.55)
      pen.lineTo(thick * 0.22, 6)
      pen.lineTo(-thick * 0.22, 6)
      pen.lineTo(-thick / 2, -length * 0.55)
    })
    oval(pen, '#f5b431', [0, 0], thick * 0.5)
  })
}

/** Turns the wheel by magic: a spirit that rises from a trail of smoke. */
export async function genie(): Promise<Picture> {
  const bust = await figure('🧞‍♂️', 256)
  return paint(270, 440, (pen) => {
    // The trail winds down and thins out behind the wheel.
    const way = (at: number) => ({ x: 135 - Math.sin(at * 4.6) * 52 * at ** 0.6 - at * 30, y: 226 + at * 196 })
    for (const [shade, part] of [
      ['#0a2a6a', 1.1],
      ['#1a76e0', 1],
      ['#52c8ff', 0.66],
      ['#d0f6ff', 0.26],
    ] as const)
      for (let at = 1; at >= 0; at -= 0.006) {
        const { x, y } = way(at)
        const radius = (7 + 66 * (1 - at) ** 1.25) * part
        oval(pen, shade, [x - radius * (1 - part) * 0.5, y], radius)
      }
    pen.drawImage(bust, 7, 0, 256, 256)
    // A sash where the one becomes the other.
    for (const [colour, thick] of [
      ['#4a1800', 30],
      ['#f5b431', 25],
      ['#fff0b0', 7],
    ] as const)
      apart(pen, { strokeStyle: colour, lineWidth: thick, lineCap: 'butt' }, () => {
        const [left, y] = [57 - thick * 0.1, thick === 7 ? 222 : 227]
        pen.beginPath()
        pen.moveTo(left, y)
        pen.quadraticCurveTo(135, y + 20, 270 - left, y)
        pen.stroke()
      })
    oval(pen, '#4a0014', [135, 238], 17)
    oval(pen, around(pen, [131, 233], 18, ['#ffd0dc', [0.35, '#ff2f6a'], '#8a0a3a']), [135, 238], 14.5)
  })
}

export const wand = (): Promise<Picture> => figure('🪄', 120)

/** The page's title in two lines. */
export function title(lines: readonly [string, string], material: Material): Picture {
  return fine(310, 190, (pen) => {
    for (const [i, line] of lines.entries())
      write(pen, line, 155, 84 + i * 84, { size: 84, material, fit: 270, weight: 0.85 })
    sparkle(pen, [284, 34], 18)
    sparkle(pen, [24, 150], 13)
  })
}

/** Rays that turn slowly behind everything. */
export function backLight(): Picture {
  const size = 1100
  return paint(size, size, (pen) => {
    pen.translate(size / 2, size / 2)
    for (let i = 0; i < 18; i++)
      apart(pen, {}, () => {
        pen.rotate((i * Math.PI) / 9)
        fill(pen, around(pen, [0, 0], size / 2, [fade('#c05aff', 0.75), fade('#8a2be0', 0)]), () => {
          pen.moveTo(0, 0)
          pen.lineTo(size / 2, -size * 0.05)
          pen.lineTo(size / 2, size * 0.05)
        })
      })
    glow(pen, [0, 0], size / 2, '#a03aff', 0.8)
  })
}

/** A soft light, for lamps and flashes. */
export const softLight = (size: number, colour: string): Picture =>
  paint(size, size, (pen) => {
    pen.fillStyle = around(pen, [size / 2, size / 2], size / 2, [
      '#ffffff',
      [0.16, fade('#fffbe0', 0.95)],
      [0.4, fade(colour, 0.45)],
      fade(colour, 0),
    ])
    pen.fillRect(0, 0, size, size)
  })

export const star = (size: number): Picture => paint(size, size, (pen) => sparkle(pen, [size / 2, size / 2], size / 2))

/** Steam and smoke are made of these. */
export const puff = (size: number): Picture =>
  paint(size, size, (pen) => {
    pen.fillStyle = around(pen, [size / 2, size / 2], size / 2, [
      fade('#ffffff', 0.9),
      [0.5, fade('#f0e4ff', 0.5)],
      fade('#e0d0ff', 0),
    ])
    pen.fillRect(0, 0, size, size)
  })
