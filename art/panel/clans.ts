import { apart, around, fade, fill, oval, type Pen, type Picture, paint } from '../recipes/canvas'
import { relief } from '../recipes/light'
import { BLUE, type Candy } from './surface'

/** The two clans that share the streets. */
export interface Clan {
  name: 'elf' | 'orc'
  candy: Candy
  /** The cloth of flags and panels, from light to dark. */
  cloth: readonly [string, string, string]
}

export const ELF: Clan = { name: 'elf', candy: BLUE, cloth: ['#3f9bff', '#1d4fc4', '#0c1f66'] }
export const ORC: Clan = {
  name: 'orc',
  candy: { light: '#ffae8a', main: '#ee3a35', deep: '#860c28' },
  cloth: ['#ff6a4a', '#c21f3a', '#5c0a2c'],
}
export const CLANS = [ELF, ORC] as const

/** The head of a clan's own: elves are blue with long ears, orcs red with buck teeth. It fills a square. */
export function head(clan: Clan, size: number): Picture {
  const drawn = paint(512, 512, (pen) => (clan === ELF ? elf(pen) : orc(pen)))
  const lit = relief(drawn, { depth: 22, strength: 0.55, dark: clan === ELF ? '#0a0a5c' : '#4a0420' })
  return paint(size, size, (pen) => pen.drawImage(lit, 0, 0, size, size))
}

function eye(pen: Pen, x: number, y: number, size: number, iris: string): void {
  oval(pen, '#ffffff', [x, y], size, size * 1.18)
  oval(pen, iris, [x, y + size * 0.12], size * 0.74, size * 0.9)
  oval(pen, '#14062b', [x, y + size * 0.16], size * 0.44, size * 0.56)
  oval(pen, '#ffffff', [x - size * 0.24, y - size * 0.26], size * 0.25, size * 0.27)
  oval(pen, fade('#ffffff', 0.8), [x + size * 0.24, y + size * 0.46], size * 0.12)
}

/** Both halves of a face from one. */
function mirrored(pen: Pen, draw: (side: 1 | -1) => void): void {
  draw(-1)
  pen.save()
  pen.translate(512, 0)
  pen.scale(-1, 1)
  draw(1)
  pen.restore()
}

function elf(pen: Pen): void {
  const skin = around(pen, [215, 235], 230, ['#b5ecff', [0.4, '#55b4ff'], '#2668e0'])
  mirrored(pen, () => {
    fill(pen, around(pen, [150, 260], 190, ['#4aa9ff', '#2257d0']), () => {
      pen.moveTo(150, 215)
      pen.quadraticCurveTo(60, 190, 4, 96)
      pen.quadraticCurveTo(10, 270, 150, 345)
    })
    fill(pen, '#ff8fc0', () => {
      pen.moveTo(140, 245)
      pen.quadraticCurveTo(74, 215, 32, 150)
      pen.quadraticCurveTo(50, 255, 140, 310)
    })
  })
  oval(pen, skin, [256, 300], 150)
  // A green hood with a golden leaf keeps the hair together.
  fill(pen, around(pen, [220, 90], 260, ['#ffe98a', [0.4, '#ffbe2e'], '#e07a08']), () => {
    pen.moveTo(104, 292)
    pen.quadraticCurveTo(92, 110, 262, 72)
    pen.quadraticCurveTo(300, 20, 356, 34)
    pen.quadraticCurveTo(318, 62, 326, 92)
    pen.quadraticCurveTo(424, 140, 408, 292)
    pen.quadraticCurveTo(376, 196, 292, 186)
    pen.quadraticCurveTo(160, 200, 104, 292)
  })
  mirrored(pen, () => {
    eye(pen, 196, 312, 36, '#7a2be0')
    apart(pen, { strokeStyle: '#16308e', lineWidth: 11 }, () => {
      pen.beginPath()
      pen.arc(192, 290, 42, 3.6, 5.3)
      pen.stroke()
    })
    oval(pen, fade('#ff5fae', 0.55), [158, 368], 26, 15)
  })
  oval(pen, '#2c62d6', [256, 350], 14, 10)
  smile(pen, 256, 380, 44, 34)
}

function smile(pen: Pen, x: number, y: number, width: number, depth: number): void {
  fill(pen, '#5a0a3c', () => {
    pen.moveTo(x - width, y)
    pen.quadraticCurveTo(x, y + 14, x + width, y)
    pen.quadraticCurveTo(x, y + depth * 2, x - width, y)
  })
}

function orc(pen: Pen): void {
  mirrored(pen, () => {
    fill(pen, around(pen, [120, 90], 120, ['#fff6d8', '#e0a95a']), () => {
      pen.moveTo(118, 190)
      pen.quadraticCurveTo(50, 130, 84, 40)
      pen.quadraticCurveTo(110, 120, 196, 136)
    })
    fill(pen, '#c9202c', () => {
      pen.moveTo(112, 250)
      pen.quadraticCurveTo(40, 216, 16, 240)
      pen.quadraticCurveTo(30, 330, 120, 340)
    })
  })
  const skin = around(pen, [210, 210], 270, ['#ffb08a', [0.4, '#f4513f'], '#b3142e'])
  fill(pen, skin, () => {
    pen.moveTo(256, 108)
    pen.bezierCurveTo(400, 108, 424, 240, 418, 310)
    pen.bezierCurveTo(412, 430, 330, 462, 256, 462)
    pen.bezierCurveTo(182, 462, 100, 430, 94, 310)
    pen.bezierCurveTo(88, 240, 112, 108, 256, 108)
  })
  // A tuft of dark hair
  fill(pen, '#3a1038', () => {
    pen.moveTo(196, 130)
    pen.quadraticCurveTo(204, 60, 252, 30)
    pen.quadraticCurveTo(250, 70, 272, 84)
    pen.quadraticCurveTo(290, 60, 318, 62)
    pen.quadraticCurveTo(296, 100, 322, 132)
    pen.quadraticCurveTo(256, 104, 196, 130)
  })
  mirrored(pen, () => {
    eye(pen, 194, 262, 36, '#f2a400')
    apart(pen, { strokeStyle: '#3a1038', lineWidth: 24 }, () => {
      pen.beginPath()
      pen.moveTo(146, 214)
      pen.quadraticCurveTo(190, 196, 228, 226)
      pen.stroke()
    })
    oval(pen, fade('#ff9a3c', 0.5), [144, 330], 26, 16)
  })
  oval(pen, '#d42a35', [256, 312], 40, 26)
  oval(pen, '#6b0a22', [240, 316], 8, 7)
  oval(pen, '#6b0a22', [272, 316], 8, 7)
  smile(pen, 256, 354, 86, 40)
  mirrored(pen, () => {
    fill(pen, '#fffdf0', () => pen.roundRect(214, 358, 39, 58, [4, 4, 14, 14]))
  })
}
