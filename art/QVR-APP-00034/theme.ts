/*
 * Defines the look of one game: two letter materials, a theme with its colours, and the list of
 * symbol pictures. The list mixes plain emoji with functions that draw a figure, so that drawing
 * waits until a caller runs them. The two figures built here load an emoji first and then compose
 * it on a canvas of 150 by 150.
 */
import { apart, around, type Picture, paint, starPath } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import type { Material } from '../recipes/lettering'
import { relief, toned } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import { COPPER, type Theme } from '../recipes/theme'
import { groovy } from './letters'
import { mirrorBall } from './mirror_ball'
import { record } from './record'
import { DOLLY, portrait } from './singers'

/** A sunset over the beach club. */
export const SUNSET: Material = {
  fill: ['#fff6dc', [0.3, '#ffc23d'], [0.5, '#ff6d1f'], [0.72, '#f4287c'], '#ff9ac6'],
  rim: '#fff6e2',
  edge: '#3d0822',
}

/** Lamps around a stage: easier to read where letters are small. */
const LAMPLIGHT: Material = {
  fill: ['#fffdf0', [0.45, '#ffe27a'], [0.56, '#ffb52e'], '#ffd97a'],
  rim: '#fff8e4',
  edge: '#4a0826',
}

/** Three flamingos sing, and the seventies never ended. */
export const theme: Theme = {
  name: 'Funky Flamingo',
  deep: '#2b0a1c',
  main: '#7c2148',
  bright: '#ffdca6',
  accent: '#f2641e',
  metal: COPPER,
  face: 'shrikhand',
  letters: LAMPLIGHT,
}

const GOLDEN = ['#4a1602', [0.3, '#c4620a'], [0.6, '#ffbe2e'], [0.85, '#ffe9a0'], '#ffffff'] as const

/** A golden microphone before a star. */
async function microphone(): Promise<Picture> {
  // The emoji is awaited before paint starts, since the drawing callback is synchronous. The
  // spread makes a mutable copy of GOLDEN, which is a readonly tuple.
  const golden = toned(await figure('🎙️', 256), [...GOLDEN])
  return paint(150, 150, (pen) => {
    apart(pen, { shadowColor: 'rgba(60,0,40,.6)', shadowBlur: 6, shadowOffsetY: 3 }, () => {
      starPath(pen, [75, 74], 76, 5, 0.56)
      pen.fillStyle = around(pen, [75, 66], 76, ['#fff6dc', [0.5, '#ffb3d2'], '#e8306e'])
      pen.fill()
    })
    // Drawn after the star so that it lies on top. A square of 116 at (17, 8) has its middle at
    // (75, 66), the point from which the star's gradient spreads.
    apart(pen, { shadowColor: 'rgba(60,0,40,.7)', shadowBlur: 6 }, () => pen.drawImage(golden, 17, 8, 116, 116))
  })
}

async function skate(): Promise<Picture> {
  const one = await figure('🛼', 256)
  return relief(
    paint(150, 150, (pen) => {
      // With the origin in the middle of the picture the skate turns about that point and not
      // about the corner; -0.14 radians is about 8 degrees anticlockwise.
      pen.translate(75, 75)
      pen.rotate(-0.14)
      pen.drawImage(one, -66, -68, 132, 132)
    }),
    { depth: 3, strength: 0.2 },
  )
}

/** By symbol id: wild, scatter, what belongs to the show, and the cards. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => mirrorBall(122), colour: '#e8306e', shape: 'square', word: 'WILD' },
  { figure: microphone, colour: '#ff5a9a', word: 'BONUS', size: 0.9 },
  { figure: () => portrait(DOLLY, 158), colour: '#19a7a0', shape: 'round' },
  { figure: skate, colour: '#ffb52e', shape: 'round', size: 0.9 },
  { figure: () => record(136), colour: '#e8306e', shape: 'round', size: 0.9 },
  { figure: '🎷', colour: '#7a3fd0', shape: 'round', size: 0.92 },
  { figure: '🍹', colour: '#c4460c', shape: 'round', size: 0.92 },
  { figure: () => groovy('A', ['#ff5a4a', '#ffb52e']), colour: '#ff6a4a' },
  { figure: () => groovy('K', ['#e8409a', '#ff9a5a']), colour: '#ff7ac0' },
  { figure: () => groovy('Q', ['#9a5cf0', '#ff7ab8']), colour: '#b98aff' },
  { figure: () => groovy('J', ['#1fa8c8', '#8ae8b8']), colour: '#5ad8e8' },
  { figure: () => groovy('10', ['#5cb832', '#ffd23a']), colour: '#a8e05a' },
]
