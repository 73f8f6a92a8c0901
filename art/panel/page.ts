import { apart, around, fade, fill, oval, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { type Box, bulbs, fillBox, gloss, inset, OLD_GILT, plate, within } from './surface'

/** The panel of pages and dialogs: a sign with lamps around it, and a head for the title. */
export function signboard(width: number, height: number, head: number): Picture {
  return paint(width, height, (pen) => {
    const board: Box = { x: 12, y: 4, width: width - 24, height: height - 22, radius: 38 }
    plate(pen, board, { rim: 18, body: ['#5b27a6', [0.45, '#391479'], '#1d0849'], shadow: 16 })
    const bed = inset(board, 20)
    within(pen, bed, () => {
      rays(pen, width / 2, head * 0.9, width * 0.7)
      pen.fillStyle = around(pen, [width / 2, head], width * 0.5, [fade('#c77bff', 0.34), fade('#c77bff', 0)])
      pen.fillRect(0, 0, width, height)
      title(pen, bed, head)
    })
    bulbs(pen, inset(board, 9.5), Math.round((width + height) / 21), 3.4, ['#ffe27a', '#ff9d4a'])
  })
}

/** A curtain pelmet across the top, on which the title is written. */
function title(pen: Pen, bed: Box, head: number): void {
  const low = head - 10
  apart(pen, { shadowColor: 'rgba(4,0,20,.8)', shadowBlur: 16, shadowOffsetY: 5 }, () => {
    pen.beginPath()
    pen.moveTo(bed.x - 20, bed.y - 20)
    pen.lineTo(bed.x + bed.width + 20, bed.y - 20)
    const scallops = Math.round(bed.width / 92)
    const wide = bed.width / scallops
    pen.lineTo(bed.x + bed.width, low)
    for (let i = scallops; i > 0; i--)
      pen.quadraticCurveTo(bed.x + (i - 0.5) * wide, low + 26, bed.x + (i - 1) * wide, low)
    pen.closePath()
    const cloth = pen.createLinearGradient(0, bed.y, 0, low + 14)
    cloth.addColorStop(0, '#c32380')
    cloth.addColorStop(0.5, '#8c1263')
    cloth.addColorStop(1, '#5c0a4c')
    pen.fillStyle = cloth
    pen.fill()
  })
  apart(pen, { strokeStyle: '#f3b93c', lineWidth: 4 }, () => pen.stroke())
  apart(pen, { strokeStyle: '#fff3bd', lineWidth: 1.3 }, () => pen.stroke())
  gloss(pen, { ...bed, height: head * 0.8, radius: 18 }, 0.16)
}

export function rays(pen: Pen, x: number, y: number, reach: number): void {
  apart(pen, { fillStyle: fade('#d9a0ff', 0.055) }, () => {
    pen.translate(x, y)
    for (let i = 0; i < 28; i++) {
      pen.rotate(Math.PI / 14)
      pen.beginPath()
      pen.moveTo(0, 0)
      pen.lineTo(reach, -reach * 0.055)
      pen.lineTo(reach, reach * 0.055)
      pen.fill()
    }
  })
}

/** A face for whoever has none: a masked guest of the evening. */
export function guest(size: number): Picture {
  return paint(size, size, (pen) => {
    pen.scale(size / 84, size / 84)
    pen.beginPath()
    pen.arc(42, 42, 41, 0, 7)
    pen.clip()
    pen.fillStyle = around(pen, [42, 30], 54, ['#b06bff', [0.5, '#6a2bc4'], '#2a0c66'])
    pen.fillRect(0, 0, 84, 84)
    oval(pen, '#1d0a4a', [42, 88], 33, 27)
    oval(pen, around(pen, [36, 34], 26, ['#f3dcff', '#b894e8']), [42, 43], 18, 21)
    // Mask and hat
    fill(pen, '#2b0f5e', () => {
      pen.moveTo(22, 36)
      pen.quadraticCurveTo(42, 30, 62, 36)
      pen.quadraticCurveTo(60, 51, 50, 48)
      pen.quadraticCurveTo(42, 42, 34, 48)
      pen.quadraticCurveTo(24, 51, 22, 36)
    })
    for (const x of [33, 51]) oval(pen, '#ffffff', [x, 40.5], 4.2, 2.9)
    fillBox(pen, { x: 26, y: 5, width: 32, height: 24, radius: 4 }, ['#4a2396', '#1d0a4a'])
    fillBox(pen, { x: 26, y: 21, width: 32, height: 6, radius: 0 }, OLD_GILT)
    fillBox(pen, { x: 15, y: 26, width: 54, height: 6, radius: 3 }, ['#4a2396', '#1d0a4a'])
    sparkle(pen, [63, 18], 7)
  })
}
