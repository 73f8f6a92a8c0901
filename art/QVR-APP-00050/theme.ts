/*
 * Sets the look of the game: its colours and metal, the figures made for it, and the list that
 * gives each symbol its picture. Carved figures are emoji recoloured by a row of tones and then
 * given relief; the otter also gets a pearl and a hat painted over it. Figures in the list are
 * emoji or functions that draw on demand, so loading this module draws none of them. Other code
 * refers to symbols by their index, so the order of the list must not change.
 */
import { apart, around, down, fill, glow, oval, type Pen, type Picture, paint, type Stops } from '../recipes/canvas'
import { emoji, figure } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import { relief, toned } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import type { Metal, Theme } from '../recipes/theme'
import { templeDoor } from './gate'

/** Polished jade, which edges whatever is precious here. */
const JADE: Metal = {
  shine: [
    '#f0fff0',
    [0.18, '#7fe8b4'],
    [0.36, '#1f8259'],
    [0.5, '#d2ffe2'],
    [0.68, '#43bd8a'],
    [0.86, '#10573c'],
    '#97f2c4',
  ],
  light: '#f8fff6',
  dark: '#02211a',
}

/** An otter carved from jade, the misty river that it watches, and the temple whose doors open to the water. */
export const theme: Theme = {
  name: 'Jade Otter',
  deep: '#02191c',
  main: '#0b5a55',
  bright: '#ffdf9a',
  accent: '#e2381f',
  metal: JADE,
  face: 'sansita',
  letters: GOLD,
}

/** A figure carved from a stone of these colours, or fired with such a glaze. */
async function carved(character: string, stops: Stops, size = 256): Promise<Picture> {
  // The depth follows the size, 12.8 for 256 and 6.9 for 138, so small figures look carved as
  // deeply as large ones.
  return relief(toned(await emoji(character, size), stops), { depth: size / 20, strength: 0.5 })
}

/** A boatman's hat of golden straw; (0, 0) is the middle of its brim. */
function strawHat(pen: Pen, width: number): void {
  // Half the width to either side, and a crown 0.42 of the width high, which rises to -h because y
  // grows downwards.
  const [w, h] = [width / 2, width * 0.42]
  apart(pen, { shadowColor: 'rgba(20,8,0,.6)', shadowBlur: width * 0.06, shadowOffsetY: width * 0.03 }, () =>
    fill(pen, down(pen, -h, h * 0.3, ['#fff2b0', [0.4, '#f7bf42'], '#a8630f']), () => {
      pen.moveTo(-w, 0)
      pen.quadraticCurveTo(-w * 0.35, -h * 0.5, 0, -h)
      pen.quadraticCurveTo(w * 0.35, -h * 0.5, w, 0)
      // The front of the brim bulges down to h * 0.25, half the way to its control point.
      pen.quadraticCurveTo(0, h * 0.5, -w, 0)
    }),
  )
  // Small hats keep a line of at least 1, or the straw would fade away.
  apart(pen, { strokeStyle: '#8a4b08', lineWidth: Math.max(1, width * 0.014), globalAlpha: 0.7 }, () => {
    for (let i = -3; i <= 3; i++) {
      pen.beginPath()
      pen.moveTo(0, -h)
      // Seven straws fan out from the tip. The middle one ends at 0.22 of h below the brim line
      // and the outer ones at about 0.1, following the curve of the brim.
      pen.quadraticCurveTo(i * w * 0.14, -h * 0.5, i * w * 0.29, h * 0.22 * (1 - (i / 4) ** 2))
      pen.stroke()
    }
  })
}

/** The otter with hat and pearl: of jade, or alive. */
export async function otter(size = 256, alive = false): Promise<Picture> {
  // The body is made at 256 whatever size is asked for, since the places below are measured on a
  // square of 256.
  const body = alive
    ? await figure('🦦', 256)
    : await carved('🦦', ['#01251c', [0.2, '#0f8a5f'], [0.42, '#3fe0a0'], [0.75, '#b6ffd8'], '#ffffff'])
  return paint(size, size, (pen) => {
    // Scales these measures to the picture: at size 128 the factor is 0.5, and the pearl at (94,
    // 170) lands on (47, 85).
    pen.scale(size / 256, size / 256)
    pen.drawImage(body, 4, 18, 236, 236)
    glow(pen, [94, 170], 56, '#fff6d0', 0.7)
    oval(pen, around(pen, [88, 162], 26, ['#ffffff', [0.5, '#ffeec4'], '#e0a86a']), [94, 170], 21)
    // Move and tilt hold for whatever is drawn after them, so the hat has to come last.
    pen.translate(58, 80)
    pen.rotate(-0.16)
    strawHat(pen, 112)
  })
}

/**
 * A function and not a picture, so the carving waits until the symbol is drawn.
 */
const koi = () => carved('🐟', ['#6b1002', [0.5, '#f2560c'], [0.86, '#ffb52e'], '#fff6c8'], 138)
const teapot = () => carved('🫖', ['#04184f', [0.35, '#1f5fd8'], [0.62, '#8cc6ff'], '#ffffff'], 138)

/**
 * Made here for the letter K; the other letters use materials from the recipes.
 */
const AMBER: Material = {
  fill: ['#fff6d0', [0.42, '#ffb84a'], [0.54, '#d9600e'], '#ffc066'],
  rim: '#fff4d0',
  edge: '#461502',
}

/** By symbol id. */
export const symbols: readonly SymbolArt[] = [
  { figure: '🐲', colour: '#7a2bd0', shape: 'tablet', word: 'Wild' },
  { figure: () => templeDoor(150), colour: '#ffc14a', word: 'Scatter', size: 0.96 },
  { figure: () => otter(146), colour: '#c4261b', shape: 'tablet' },
  { figure: koi, colour: '#1d63cc', shape: 'tablet', size: 0.94 },
  { figure: '🏮', colour: '#7d2a9e', shape: 'tablet', size: 0.94 },
  { figure: '🪷', colour: '#0d7f8a', shape: 'tablet', size: 0.92 },
  { figure: '🪭', colour: '#d08a1c', shape: 'tablet', size: 0.92 },
  { figure: teapot, colour: '#a33a62', shape: 'tablet', size: 0.9 },
  { letter: 'A', size: 0.9, colour: '#ff6a4a', material: RUBY },
  { letter: 'K', size: 0.9, colour: '#ffb04a', material: AMBER },
  { letter: 'Q', size: 0.9, colour: '#c78bff', material: VIOLET },
  { letter: 'J', size: 0.9, colour: '#6fd0ff', material: ICE },
  { letter: '10', size: 0.9, colour: '#7be07a', material: EMERALD },
]
