import { ELF, head } from '../panel/clans'
import { fillBox, GILT } from '../panel/surface'
import {
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  glow,
  oval,
  type Picture,
  paint,
  sparkle,
  starPath,
} from '../recipes/canvas'
import { relief } from '../recipes/light'
import { drawCoin, GOLD_COIN } from '../slotui/coin'

const CLOAK = ['#b46aff', [0.4, '#6a24b8'], '#2c0a66'] as const

/** An elf who tells fortunes, in a pointed hat and a cloak full of stars. */
export function witch(): Picture {
  const cloak = paint(440, 480, (pen) => {
    pen.beginPath()
    pen.moveTo(160, 300)
    pen.quadraticCurveTo(60, 320, 26, 480)
    pen.lineTo(414, 480)
    pen.quadraticCurveTo(380, 320, 280, 300)
    pen.closePath()
    pen.fillStyle = around(pen, [170, 330], 260, CLOAK)
    pen.fill()
    pen.save()
    pen.clip()
    for (const [x, y, size] of [
      [90, 410, 12],
      [140, 372, 8],
      [340, 400, 12],
      [300, 360, 7],
    ] as const) {
      starPath(pen, [x, y], size)
      pen.fillStyle = '#ffd65e'
      pen.fill()
    }
    pen.restore()
    // A high collar with a golden edge
    for (const side of [-1, 1]) {
      pen.beginPath()
      pen.moveTo(220 + side * 12, 372)
      pen.lineTo(220 + side * 116, 268)
      pen.quadraticCurveTo(220 + side * 120, 340, 220 + side * 70, 400)
      pen.closePath()
      pen.fillStyle = down(pen, 268, 400, ['#d88aff', '#5a1aa0'])
      pen.fill()
      apart(pen, { strokeStyle: '#f3b93c', lineWidth: 5 }, () => pen.stroke())
    }
  })
  const hat = paint(440, 480, (pen) => {
    fill(pen, around(pen, [200, 60], 190, CLOAK), () => {
      pen.moveTo(120, 136)
      pen.bezierCurveTo(170, 90, 180, 50, 226, 22)
      pen.bezierCurveTo(270, -4, 318, 6, 338, 40)
      pen.bezierCurveTo(300, 34, 290, 52, 300, 84)
      pen.quadraticCurveTo(306, 112, 324, 136)
      pen.quadraticCurveTo(220, 176, 120, 136)
    })
    oval(pen, down(pen, 112, 180, ['#8a3ae0', '#3a1080']), [222, 146], 176, 34)
    pen.beginPath()
    pen.moveTo(122, 128)
    pen.quadraticCurveTo(222, 166, 322, 128)
    pen.lineTo(316, 102)
    pen.quadraticCurveTo(222, 138, 142, 104)
    pen.closePath()
    pen.fillStyle = down(pen, 100, 156, GILT)
    pen.fill()
    starPath(pen, [224, 132], 21)
    pen.lineWidth = 5
    pen.strokeStyle = '#7a1a4a'
    pen.stroke()
    pen.fillStyle = '#ff6ab8'
    pen.fill()
  })
  return paint(440, 480, (pen) => {
    pen.drawImage(relief(cloak, { depth: 12, strength: 0.5 }), 0, 0)
    pen.drawImage(head(ELF, 270), 86, 92)
    pen.drawImage(relief(hat, { depth: 10, strength: 0.5 }), 0, 0)
    sparkle(pen, [340, 42], 20)
  })
}

/** The crystal ball: it shows what could be yours. */
export function ball(): Picture {
  const random = chance(12)
  return paint(340, 350, (pen) => {
    fillBox(pen, { x: 82, y: 282, width: 176, height: 50, radius: 20 }, GILT)
    fillBox(pen, { x: 58, y: 312, width: 224, height: 30, radius: 15 }, GILT)
    apart(pen, { shadowColor: '#c26aff', shadowBlur: 22 }, () => {
      pen.beginPath()
      pen.arc(170, 158, 140, 0, 7)
      pen.fillStyle = around(pen, [170, 190], 150, ['#ffd9ff', [0.4, '#b45aff'], [0.8, '#4a149e'], '#1c0650'])
      pen.fill()
    })
    pen.save()
    pen.clip()
    glow(pen, [170, 190], 130, '#ffc46a', 0.8)
    const coins = Array.from({ length: 70 }, () => {
      const x = (random() + random() - 1) * 128
      return { x: 170 + x, y: 296 - random() * (118 - Math.abs(x) * 0.6), turn: random() * 2 - 1, tilt: random() * 0.2 }
    })
    for (const { x, y, turn, tilt } of coins.sort((a, b) => a.y - b.y))
      apart(pen, { shadowColor: 'rgba(60,10,60,.7)', shadowBlur: 3, shadowOffsetY: 2 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        drawCoin(pen, 21, GOLD_COIN, tilt)
      })
    pen.fillStyle = around(pen, [170, 150], 142, [
      fade('#c26aff', 0),
      [0.72, fade('#a04aff', 0.1)],
      fade('#3a0a9e', 0.85),
    ])
    pen.fillRect(0, 0, 340, 350)
    pen.restore()
    oval(pen, down(pen, 30, 120, [fade('#ffffff', 0.85), fade('#ffffff', 0.05)]), [126, 82], 66, 38, -0.5)
    sparkle(pen, [226, 130], 24)
    sparkle(pen, [116, 176], 15)
  })
}
