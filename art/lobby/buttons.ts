/*
 * Paints the button's body on a 200 by 70 picture and then writes the text over it, in the colours
 * and lettering the caller hands in.
 */
import { type Candy, candyButton } from '../panel/surface'
import { type Picture, paint } from '../recipes/canvas'
import { type Material, write } from '../recipes/lettering'

/** A house's own button. */
export function doorButton(text: string, colours: Candy, letters: Material): Picture {
  return paint(200, 70, (pen) => {
    candyButton(pen, { x: 6, y: 3, width: 188, height: 60, radius: 30 }, colours)
    write(pen, text, 100, 46, { size: 38, material: letters, weight: 0.95 })
  })
}
