/*
 * Makes the pictures that stand in the cells: sugared apples, the pumpkin, the bat and the dull
 * things that pay nothing. Most start as an emoji figure that is recoloured along a row of colour
 * stops, from dark to light, so one apple gives three symbols. The symbol records hold functions
 * rather than pictures where something has to be drawn, so the work starts only when such a
 * function is called.
 */
import { oval, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { dimmed, toned } from '../recipes/light'
import type { DrawnSymbol, SymbolArt } from '../recipes/symbol'
import { GLOW } from './theme'

export const CELL = { width: 200, height: 152 }

/** An apple dipped in coloured sugar, on its stick. */
async function candied(stops: Parameters<typeof toned>[1]): Promise<Picture> {
  const apple = await figure('🍎', 256)
  const sugar = toned(apple, stops)
  return paint(148, 140, (pen) => {
    // The apple is slightly larger than its canvas and loses 1 at the sides and 5 above and below,
    // which leaves no empty border.
    pen.drawImage(sugar, -1, -5, 150, 150)
    pen.globalAlpha = 0.75
    oval(pen, '#ffffff', [42, 58], 9, 17, 0.5)
  })
}

const blue = () => candied(['#0a0f52', [0.3, '#1640c8'], [0.58, '#2f8cff'], [0.8, '#8fdcff'], '#ffffff'])
const red = () => candied(['#45000c', [0.3, '#b00a1e'], [0.58, '#f5303a'], [0.8, '#ff9a8a'], '#ffffff'])
const gold = () => candied(['#8a3600', [0.22, '#e88a08'], [0.42, '#ffca2a'], [0.66, '#fff08a'], '#ffffff'])

/** The keeper of the lanterns, dark against the moon. */
export const bat = async (size = 256): Promise<Picture> =>
  toned(await figure('🦇', size), ['#1c0638', [0.35, '#5b24a8'], [0.65, '#a566ff'], '#f0dcff'])

export const BLUE: SymbolArt = { figure: blue, colour: '#2f7dff', size: 1.02 }
export const RED: SymbolArt = { figure: red, colour: '#ff3a3a', size: 1.04 }
export const GOLD: SymbolArt = { figure: gold, colour: GLOW.candle, shape: 'round', size: 0.94 }
export const PUMPKIN: SymbolArt = { figure: '🎃', colour: '#7a2cc9', shape: 'hexagon', size: 1.1 }
export const BAT: SymbolArt = { figure: () => bat(128), colour: '#ffb62e', shape: 'round', word: 'BONUS', size: 1.12 }

/** What stands between the trees and pays nothing. */
const IN_THE_DARK = ['🪦', '🕯️', '🕸️', '💀']
/**
 * Returns the drawing function without running it. The index must be 0 to 3, as nothing checks it.
 */
export const dark =
  (index: number): DrawnSymbol =>
  async () => {
    const thing = toned(await figure(IN_THE_DARK[index]!, 128), ['#1a0a38', [0.5, '#4d2f86'], '#a78ad8'])
    return paint(200, 152, (pen) => {
      pen.globalAlpha = 0.8
      pen.drawImage(dimmed(thing, 0.9, 0.9), 48, 24, 104, 104)
      // Full alpha again for the flame, which belongs to the candle at index 1 alone.
      pen.globalAlpha = 1
      if (index === 1) sparkle(pen, [100, 34], 9, GLOW.pumpkin)
    })
  }
