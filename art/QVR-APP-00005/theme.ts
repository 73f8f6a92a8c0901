/*
 * Holds the look of the game: its colours and name, its two drawn characters and the list of its
 * symbols. Backgrounds, help pages and poster all take their colours or figures from here. The
 * list calls `fox` and `owl` through functions, so those two are drawn when needed, while the
 * others are given by a character or a letter. Its order is the symbol id, on which the help pages
 * depend.
 */
import { oval, type Picture, paint } from '../recipes/canvas'
import { emoji, figure } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, RUBY, SILVER, VIOLET } from '../recipes/lettering'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'

/** A fox of means, his observatory in the pine woods, and the night on which the stars come down. */
export const theme: Theme = {
  name: 'Comet Fox',
  deep: '#070825',
  main: '#26307f',
  bright: '#ffd27a',
  accent: '#f0622d',
  metal: BRASS,
  face: 'berkshire',
  letters: GOLD,
}

/** The gentleman himself, with top hat and monocle. */
export async function fox(size = 160): Promise<Picture> {
  const [face, hat] = [await figure('🦊', 256), await emoji('🎩', 256)]
  return paint(size, size, (pen) => {
    // All numbers below are for a square of 300, whatever size is asked for: at 200 each shrinks
    // to two thirds.
    pen.scale(size / 300, size / 300)
    pen.drawImage(face, 22, 62, 240, 240)
    pen.save()
    // Moves the origin to the middle of the brim, so that the hat tilts about the head. Restore
    // brings back the upright coordinates for the monocle.
    pen.translate(160, 68)
    pen.rotate(0.16)
    pen.drawImage(hat, -74, -72, 148, 140)
    pen.restore()
    pen.lineWidth = 9
    pen.strokeStyle = '#7a3d05'
    pen.beginPath()
    pen.arc(186, 176, 27, 0, 7)
    pen.stroke()
    // The same circle is stroked again, narrower: 5 on 9 leaves a dark rim of 2 on both sides of
    // the gold.
    pen.lineWidth = 5
    pen.strokeStyle = '#ffd96a'
    pen.stroke()
    // Starts a new path for the cord; without it the circle would be stroked a third time.
    pen.beginPath()
    pen.moveTo(212, 186)
    pen.quadraticCurveTo(238, 220, 226, 262)
    pen.lineWidth = 3.5
    pen.stroke()
    // A thin white shine for the glass, last so that it lies over face and rim.
    oval(pen, 'rgba(255,255,255,.28)', [178, 166], 13, 8, -0.6)
  })
}

/** His neighbour, who has read everything. */
export async function owl(size = 160): Promise<Picture> {
  const [bird, cap] = [await figure('🦉', 256), await emoji('🎓', 256)]
  return paint(size, size, (pen) => {
    pen.scale(size / 300, size / 300)
    pen.drawImage(bird, 30, 50, 244, 244)
    // After the bird, because the cap has to cover the top of its head.
    pen.drawImage(cap, 80, 0, 140, 128)
  })
}

/** By symbol id: wild, scatter, bonus, four that pay well, and the cards. */
export const symbols: readonly SymbolArt[] = [
  { figure: '☄️', colour: '#ff7a1f', shape: 'hexagon', word: 'Wild', size: 1.06 },
  { figure: '🌛', colour: '#7a3df0', shape: 'round', word: 'Scatter' },
  { figure: '🔮', colour: '#d12f86', shape: 'round', word: 'Bonus' },
  { figure: () => fox(138), colour: '#c2262f', shape: 'arch' },
  { figure: () => owl(134), colour: '#1f8f5b', shape: 'arch' },
  { figure: '🔭', colour: '#b0641a', shape: 'arch', size: 0.94 },
  { figure: '🧭', colour: '#2b6fd0', shape: 'arch', size: 0.86 },
  { letter: 'A', colour: '#ff5a4b', material: RUBY },
  { letter: 'K', colour: '#b56bff', material: VIOLET },
  { letter: 'Q', colour: '#4fc4ff', material: ICE },
  { letter: 'J', colour: '#58d86a', material: EMERALD },
  { letter: '10', colour: '#ffb53c', material: GOLD },
  { letter: '9', colour: '#b9c8ea', material: SILVER },
]
