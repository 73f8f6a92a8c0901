/*
 * Sets the colours of a game about a bear and honey, and draws a picture for each of its symbols.
 * Figures placed by hand go through `friends`, which loads them all first and then paints them in
 * one go. The pot and the card letters are painted on their own, and `drips` pours honey over
 * them. `symbols` holds functions and not pictures, so nothing is painted until one is called. The
 * place in that list is the symbol's id, so an entry put in the middle shifts all that follow.
 */
import { apart, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { EMERALD, ICE, type Material, RUBY, VIOLET, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { drips } from './honey'

/**
 * A stop is a bare colour or a pair of place and colour. The short step from 0.4 to 0.54 turns
 * bright yellow into dark orange and gives the letters their hard band.
 */
const SYRUP: Material = {
  fill: ['#fffbd6', [0.4, '#ffd340'], [0.54, '#f58c06'], [0.8, '#ffb325'], '#ffe68a'],
  rim: '#fff6cf',
  edge: '#4a1c02',
}
const CLOVER: Material = {
  fill: ['#ffe9f6', [0.42, '#ff8ccb'], [0.54, '#dd2f8c'], '#ffa9d8'],
  rim: '#fff3fa',
  edge: '#4a0530',
}

/** A summer meadow, a bear with a sweet tooth, and bees who let him have some. */
export const theme: Theme = {
  name: 'Bumble Bear',
  deep: '#0b2a1c',
  main: '#1f7a4a',
  bright: '#ffe27a',
  accent: '#f08a0a',
  metal: BRASS,
  face: 'titan',
  letters: SYRUP,
}
/** The inside of the hive. */
export const hive: Theme = { ...theme, deep: '#361302', main: '#b35f0c' }

/** Figures laid one over the other: each with its middle and its size, of 150, and its turn in degrees. */
export async function friends(
  players: readonly (readonly [who: string, x: number, y: number, size: number, turn?: number])[],
  size = 150,
): Promise<Picture> {
  // `Promise.all` keeps the order of the players, so `drawn[i]` below belongs to player `i`,
  // whichever figure is ready first.
  const drawn = await Promise.all(players.map(([who]) => figure(who, 256)))
  return paint(size, size, (pen) => {
    // From here on all measures are in units of 150: at size 300 the scale is 2, and a middle at
    // 75 lands on 150.
    pen.scale(size / 150, size / 150)
    // Later players cover earlier ones, so what belongs behind must come first in the list.
    for (const [i, [, x, y, wide, turn = 0]] of players.entries())
      apart(pen, { shadowColor: 'rgba(40,12,0,.5)', shadowBlur: 5 }, () => {
        pen.translate(x, y)
        pen.rotate((turn * Math.PI) / 180)
        // Half the size to the left and up puts the figure's middle on the moved origin, so it
        // turns around itself and not around a corner.
        pen.drawImage(drawn[i]!, -wide / 2, -wide / 2, wide, wide)
      })
  })
}

/**
 * Without a size, `undefined` is passed on and `friends` falls back to its own 150.
 */
export const bear = (size?: number) =>
  friends(
    [
      ['🐻', 75, 84, 122],
      ['🐝', 112, 32, 50, 12],
    ],
    size,
  )

/** A pot that honey runs over. */
async function pot(): Promise<Picture> {
  const jar = await figure('🍯', 256)
  return paint(158, 150, (pen) => {
    pen.drawImage(jar, 28, 24, 102, 102)
    // The clip must stand before the honey, which would otherwise run past the rounded corners;
    // the jar is already painted and is not cut.
    pen.beginPath()
    pen.roundRect(9, 7, 140, 143, 16)
    pen.clip()
    drips(pen, [4, 7], 150, 46, { count: 7, seed: 6 })
  })
}

/** A letter that honey was poured over. */
function card(letter: string, material: Material, colour: string, seed: number): SymbolArt {
  const draw = () => {
    const [width, height] = [170, 150]
    const flat = paint(width, height, (pen) => {
      write(pen, letter, width / 2, 116, { size: 112, face: theme.face, material, fit: 132, weight: 0.8 })
      // `source-atop` lets honey stick only where the letter has already been painted, so `write`
      // has to come first. The wider "10" gets 8 drips, a single letter 7.
      apart(pen, { globalCompositeOperation: 'source-atop' }, () =>
        drips(pen, [10, 20], 150, 46, { count: letter.length > 1 ? 8 : 7, seed }),
      )
    })
    // Relief comes last, so that letter and honey are raised as one body.
    return relief(flat, { depth: 4, strength: 0.5 })
  }
  return { figure: draw, colour }
}

/** By symbol id: wild, scatter, the five friends, and the cards. */
export const symbols: readonly SymbolArt[] = [
  { figure: pot, colour: '#ffab12', shape: 'square', word: 'WILD', size: 0.98 },
  { figure: () => friends([['🌻', 75, 70, 140]]), colour: '#2aa3e8', shape: 'round', word: 'BONUS', size: 0.96 },
  { figure: () => bear(), colour: '#f2661a', shape: 'hexagon', size: 0.98 },
  {
    figure: () =>
      friends([
        ['🌼', 40, 112, 58, -14],
        ['🐝', 80, 68, 124, -6],
      ]),
    colour: '#1b6fd0',
    shape: 'hexagon',
    size: 0.94,
  },
  {
    figure: () =>
      friends([
        ['🦔', 75, 80, 128],
        ['🍓', 66, 30, 44, -12],
      ]),
    colour: '#7a3fc9',
    shape: 'hexagon',
    size: 0.94,
  },
  { figure: () => friends([['🦋', 75, 75, 128, 8]]), colour: '#e0407f', shape: 'hexagon', size: 0.92 },
  {
    figure: () =>
      friends([
        ['🍀', 100, 106, 66, 16],
        ['🐞', 70, 72, 112, -14],
      ]),
    colour: '#5a9c14',
    shape: 'hexagon',
    size: 0.92,
  },
  card('A', RUBY, '#ff6a5a', 3),
  card('K', VIOLET, '#c78bff', 8),
  card('Q', CLOVER, '#ff9ad0', 4),
  card('J', ICE, '#7fd8ff', 11),
  card('10', EMERALD, '#9be86a', 14),
]
