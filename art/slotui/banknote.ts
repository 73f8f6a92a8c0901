import { apart, down, type Picture, paint } from '../recipes/canvas'
import { type Frames, sequence } from '../recipes/sheet'
import { drawCoin, GOLD_COIN } from './coin'

const [WIDTH, HEIGHT] = [150, 78]

/** One side of a note of the street's own bank. */
function side(back: boolean): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    const [light, main, dark] = back ? ['#a5efb4', '#3fae62', '#136b3a'] : ['#c8ffb0', '#52c95a', '#177a35']
    pen.fillStyle = down(pen, 0, HEIGHT, [light!, main!, dark!])
    pen.beginPath()
    pen.roundRect(1, 1, WIDTH - 2, HEIGHT - 2, 7)
    pen.fill()
    pen.strokeStyle = '#0a4422'
    pen.lineWidth = 2.5
    pen.stroke()
    apart(pen, { strokeStyle: 'rgba(255,255,225,.75)', lineWidth: 2 }, () => {
      pen.beginPath()
      pen.roundRect(8, 8, WIDTH - 16, HEIGHT - 16, 4)
      pen.stroke()
    })
    apart(pen, { globalAlpha: 0.35, strokeStyle: '#0a4422', lineWidth: 1 }, () => {
      for (let i = 0; i < 7; i++) {
        pen.beginPath()
        pen.ellipse(WIDTH / 2, HEIGHT / 2, 30 + i * 6, 16 + i * 2.4, 0, 0, 7)
        pen.stroke()
      }
    })
    pen.translate(WIDTH / 2, HEIGHT / 2)
    drawCoin(pen, 23, GOLD_COIN)
  })
}

/** A banknote that turns over in the air, once around. */
export function turningNote(count: number): Frames {
  const sides = [side(false), side(true)]
  return sequence('FX_money', count, (at) =>
    paint(170, 120, (pen) => {
      const turn = 2 * Math.PI * at
      const face = sides[Math.cos(turn) >= 0 ? 0 : 1]!
      const high = Math.max(0.08, Math.abs(Math.cos(turn)))
      pen.translate(85, 60)
      pen.transform(1, Math.sin(turn) * 0.12, -Math.sin(turn) * 0.25, high, 0, 0)
      // In strips, so that it bends as it turns
      for (let x = 0; x < WIDTH; x += 5) {
        const bend = Math.sin((x / WIDTH) * Math.PI * 1.6 + turn) * 9
        pen.drawImage(face, x, 0, 5, HEIGHT, x - WIDTH / 2, bend - HEIGHT / 2, 5.6, HEIGHT)
      }
    }),
  )
}
