/*
 * Holds the colours and lettering that the other drawings share, and the list of reel symbols.
 * `reels` and `sweets` copy the main theme and replace a few fields, so a change to the rest
 * reaches them too. Symbols carry functions rather than pictures, so nothing is painted until one
 * is called. An entry put in the middle of the list would shift the id of each one after it.
 */
import { apart, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { GOLD, type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { couple } from './dancers'
import { icing, mint } from './sweets'

export const SUGAR: Material = {
  fill: ['#ffffff', [0.4, '#ffd3e6'], [0.54, '#ff5f9e'], [0.8, '#ff9cc6'], '#fff0f7'],
  rim: '#fff8fc',
  edge: '#5a0733',
}

/** A ballet at Christmas: a mouse who dances, her prince, and the land of sweets behind the curtain. */
export const theme: Theme = {
  name: 'Sugarplum Mouse',
  deep: '#2a0420',
  main: '#8a1550',
  bright: '#ffe6a8',
  accent: '#19a974',
  metal: BRASS,
  face: 'berkshire',
  letters: SUGAR,
}
/** Short words on symbols are plain, and golden on pink. */
export const reels: Theme = { ...theme, face: 'lilita', letters: GOLD }
/** The land of sweets. */
export const sweets: Theme = { ...theme, deep: '#3a1440', main: '#c2558f', bright: '#fff3c4' }

/** Toys laid one over the other: each with its middle and its size, of 150, and its turn in degrees. */
export async function toys(
  players: readonly (readonly [who: string, x: number, y: number, size: number, turn?: number])[],
): Promise<Picture> {
  // The paint callback cannot wait, so all figures must be ready first. `drawn` keeps the order of
  // `players`, which lets index i find its picture, and later players cover earlier ones.
  const drawn = await Promise.all(players.map(([who]) => figure(who, 256)))
  return paint(150, 150, (pen) => {
    for (const [i, [, x, y, wide, turn = 0]] of players.entries())
      apart(pen, { shadowColor: 'rgba(50,0,30,.5)', shadowBlur: 5 }, () => {
        pen.translate(x, y)
        pen.rotate((turn * Math.PI) / 180)
        pen.drawImage(drawn[i]!, -wide / 2, -wide / 2, wide, wide)
      })
  })
}

/** Without the shadow that letters throw: symbols have one of their own. */
function bare(picture: Picture): Picture {
  const { width, height } = picture
  return paint(width, height, (pen) => {
    const image = picture.getContext('2d').getImageData(0, 0, width, height)
    // Every fourth byte, from 3 on, is a pixel's alpha. Values up to 170 become 0 and the rest are
    // stretched: 200 turns into 90, while 255 stays 255. A faint shadow vanishes and solid letters
    // remain, with steeper edges.
    for (let i = 3; i < image.data.length; i += 4) image.data[i] = Math.max(0, (image.data[i]! - 170) * 3)
    pen.putImageData(image, 0, 0)
  })
}

/** Gingerbread letters under icing. */
function biscuit(letter: string, dough: readonly [light: string, dark: string], colour: string): SymbolArt {
  const draw = () => {
    const flat = paint(170, 150, (pen) => {
      const material = { fill: [dough[0], dough[1]], rim: '#fffaf2', edge: '#4a0c2a' }
      // The letter goes down first, as icing and sprinkles stick only to what is painted. Two
      // characters get shallower icing with more drops, 26 deep and 9 across instead of 42 and 7.
      write(pen, letter, 85, 110, { size: 110, face: 'titan', material, fit: 132, weight: 0.85 })
      apart(pen, { globalCompositeOperation: 'source-atop' }, () =>
        icing(pen, [10, 18], 150, letter.length > 1 ? 26 : 42, letter.length > 1 ? 9 : 7, '#fffaf2'),
      )
      const sprinkles = ['#ff4f8b', '#19a974', '#ffb52e', '#4aa8ff']
      apart(pen, { globalCompositeOperation: 'source-atop', lineWidth: 3.4 }, () => {
        for (let i = 0; i < 22; i++) {
          // Fixed multiples scatter the sprinkles the same way on each call: i = 4 gives x 24 + 26
          // = 50 and y 30 + 2 = 32. As 17 and 22 share no factor, the 22 sprinkles all start at
          // different heights, from 30 to 51.
          const [x, y] = [24 + ((i * 37) % 122), 30 + ((i * 17) % 22)]
          pen.strokeStyle = sprinkles[i % 4]!
          pen.beginPath()
          pen.moveTo(x, y)
          pen.lineTo(x + 5 * Math.cos(i * 2), y + 5 * Math.sin(i * 2))
          pen.stroke()
        }
      })
    })
    // The thrown shadow has to go before this step, so that the relief is given the letters alone.
    return relief(bare(flat), { depth: 4, strength: 0.5 })
  }
  return { figure: draw, colour }
}

/** By symbol id: wild, scatter, the dancers, four toys, and the letters. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => mint(136), colour: '#ff5f8a', word: 'WILD', size: 1 },
  {
    figure: () => toys([['🩰', 75, 70, 132, -6]]),
    colour: '#3aa6d8',
    shape: 'round',
    word: 'BONUS',
    size: 0.96,
  },
  { figure: () => couple(), colour: '#f2a81a', shape: 'square', size: 0.98 },
  { figure: () => toys([['🧸', 75, 77, 132]]), colour: '#2f7fd8', shape: 'arch', size: 0.92 },
  { figure: () => toys([['🎠', 75, 76, 132]]), colour: '#7d3fd0', shape: 'arch', size: 0.92 },
  { figure: () => toys([['🪆', 75, 76, 132]]), colour: '#17936a', shape: 'arch', size: 0.9 },
  { figure: () => toys([['🥁', 75, 76, 126]]), colour: '#d9701a', shape: 'arch', size: 0.9 },
  biscuit('A', ['#ff8a9c', '#d81440'], '#ff7a8a'),
  biscuit('K', ['#c79cff', '#7a2fd0'], '#c79cff'),
  biscuit('Q', ['#7fe0b0', '#12805a'], '#7fe0b0'),
  biscuit('J', ['#8ad4ff', '#1a70d0'], '#8ad4ff'),
  biscuit('10', ['#ffd28a', '#e07a10'], '#ffd28a'),
]
