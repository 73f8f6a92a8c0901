/*
 * Holds the look of the game and the figures its symbols are made of. Most figures begin as an
 * emoji that is loaded first, then recoloured or painted over: the raccoon gets a mask and a cap,
 * and the golden one is that same raccoon toned as a whole, cap included. The symbols list calls
 * these functions and the safe, and the place in the list is the symbol's id, so its order must
 * stay.
 */
import { apart, around, down, fill, oval, type Pen, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY } from '../recipes/lettering'
import { toned } from '../recipes/light'
import { border } from '../recipes/panel'
import type { AnySymbol } from '../recipes/symbol'
import { STEEL, type Theme } from '../recipes/theme'
import { safe } from './safe'

/** Cut like a ruby. */
const GEM: Material = {
  fill: ['#ffffff', [0.4, '#ffc0c8'], [0.52, '#ff2f55'], [0.8, '#d0103c'], '#ff8a9c'],
  rim: '#fff0f2',
  edge: '#3a0012',
}

/** At night a raccoon comes through the museum's skylight. She wants the rubies, and whatever the vault holds. */
export const theme: Theme = {
  name: 'Ruby Raccoon',
  deep: '#0a0b14',
  main: '#3c4256',
  bright: '#ffd98a',
  accent: '#d8123c',
  metal: STEEL,
  face: 'lilita',
  letters: GEM,
}

/** Ruby, in her cap. */
export async function raccoon(size = 256): Promise<Picture> {
  // The emoji is fetched at 256 whatever the size asked for, and the pen is scaled instead. So
  // mask and cap can use fixed places on a square of 256; at size 150 everything shrinks by about
  // 0.59.
  const face = await figure('🦝', 256)
  return paint(size, size, (pen) => {
    pen.scale(size / 256, size / 256)
    pen.drawImage(face, 6, 18, 244, 244)
    mask(pen)
    cap(pen)
  })
}

/** Darker than nature made it, with wide eyes. */
function mask(pen: Pen): void {
  // Side mirrors patch and eye about x 128, the middle of the face: the patches lie at 86 and 170,
  // the eyes at 98 and 158.
  for (const side of [-1, 1]) {
    apart(pen, { globalCompositeOperation: 'multiply', filter: 'blur(3px)' }, () =>
      oval(pen, '#6a5a80', [128 + side * 42, 188], 31, 24, side * 0.75),
    )
    const eye = [128 + side * 30, 178] as const
    oval(pen, '#150a1e', eye, 12, 15)
    fill(pen, '#ffffff', () => {
      // These offsets are not mirrored, so both eyes catch the light from the same side.
      pen.arc(eye[0] - 4, eye[1] - 6, 5, 0, 7)
      pen.arc(eye[0] + 4, eye[1] + 6, 2.4, 0, 7)
    })
  }
}

function cap(pen: Pen): void {
  const wool = () => {
    pen.moveTo(66, 98)
    pen.bezierCurveTo(62, 44, 94, 20, 128, 20)
    pen.bezierCurveTo(162, 20, 194, 44, 190, 98)
  }
  apart(pen, { shadowColor: 'rgba(0,0,10,.5)', shadowBlur: 6, shadowOffsetY: 3 }, () =>
    fill(pen, around(pen, [110, 46], 100, ['#ff7a8c', '#d8123c', '#6a0420']), wool),
  )
  pen.save()
  // No path is begun here on purpose: the clip takes the outline of the wool that the fill has
  // left on the pen, for a canvas path outlives save and restore. A beginPath before this would
  // leave nothing to clip to.
  pen.clip()
  pen.strokeStyle = 'rgba(70,0,25,.45)'
  pen.lineWidth = 4
  // Nine ribs fan out from the crown: the outermost run from x 108 to 64 and from 148 to 192, and
  // the clip trims what passes the wool.
  for (let i = -4; i <= 4; i++) {
    pen.beginPath()
    pen.moveTo(128 + i * 5, 18)
    pen.quadraticCurveTo(128 + i * 15, 56, 128 + i * 16, 104)
    pen.stroke()
  }
  pen.restore()
  apart(pen, { shadowColor: 'rgba(0,0,10,.5)', shadowBlur: 6, shadowOffsetY: 4, lineCap: 'round' }, () => {
    // So thick that the brim hides the straight lower edge of the wool at y 98.
    pen.lineWidth = 25
    pen.strokeStyle = down(pen, 80, 118, ['#6a7088', '#2a2f44', '#10121e'])
    pen.beginPath()
    pen.moveTo(68, 106)
    pen.quadraticCurveTo(128, 84, 188, 106)
    pen.stroke()
  })
}

/** What she has come for. */
export async function ruby(size = 150): Promise<Picture> {
  const stone = await figure('💎', size)
  return toned(stone, ['#4a0018', '#a80430', '#ff1f4a', '#ff8a9c', '#ffffff'])
}

/** She has found a gilded mask of herself. */
async function golden(size: number): Promise<Picture> {
  return toned(await raccoon(size), ['#5a2a02', '#c47a0a', '#ffc52e', '#fff0a0', '#ffffff'])
}

/** Paintings have frames of their own. */
export const painting = async (size = 150, subject = '🌻'): Promise<Picture> => {
  const model = await figure(subject, 128)
  return paint(size, size, (pen) => {
    pen.scale(size / 150, size / 150)
    const inside = () => pen.roundRect(22, 14, 106, 122, 4)
    pen.fillStyle = around(pen, [75, 60], 90, ['#a8d0c8', '#3a7a7a', '#123a44'])
    pen.beginPath()
    inside()
    pen.fill()
    pen.save()
    // Still the path that was just filled, so the subject cannot spill out of the canvas. The
    // frame comes after the restore, as it has to reach past this edge.
    pen.clip()
    pen.drawImage(model, 28, 27, 94, 94)
    pen.restore()
    border(pen, inside, {
      top: 10,
      bottom: 140,
      width: 15,
      metal: { shine: ['#fff0a8', '#d8961e', '#8a4a06', '#ffd762', '#a8620c'], light: '#fff6cc', dark: '#3a1a02' },
    })
  })
}

/**
 * Shared by the four museum pieces, so that their shape changes in one place.
 */
const CASE = 'tablet' as const

/** By symbol id: wild, scatter, what the museum shows, the safe, the cards, the golden wild and the open safe. */
export const symbols: readonly AnySymbol[] = [
  { figure: () => raccoon(150), colour: '#8a5ad8', word: 'WILD', size: 0.9 },
  { figure: () => ruby(140), colour: '#ff3a5a', word: 'BONUS', size: 0.98 },
  { figure: '👑', colour: '#c4143c', shape: CASE, size: 0.96 },
  { figure: () => painting(), colour: '#1f7a6a', shape: CASE, size: 0.86 },
  { figure: '🏺', colour: '#2a5ac8', shape: CASE, size: 0.94 },
  { figure: '🗿', colour: '#d8821e', shape: CASE, size: 0.94 },
  ({ life, at }) => safe({ turn: life * 1.5 + at * 2, light: life }),
  { letter: 'A', colour: '#ff5a6e', material: RUBY },
  { letter: 'K', colour: '#ffc94a', material: GOLD },
  { letter: 'Q', colour: '#6fd0ff', material: ICE },
  { letter: 'J', colour: '#7be07a', material: EMERALD },
  { figure: () => golden(150), colour: '#d8123c', shape: 'round', word: 'WILD', size: 0.86 },
  () => safe({ open: true }),
]
