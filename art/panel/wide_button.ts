/*
 * Fits a candy button into a picture of the given size.
 */
import { type Picture, paint } from '../recipes/canvas'
import type { Look } from './round_button'
import { type Candy, candyButton } from './surface'

/** A wide button without a word. */
export const wideButton = (width: number, height: number, colours: Candy, look: Look): Picture =>
  paint(width, height, (pen) => {
    // More room stays below, 10 against 4, for the shadow; half the height as radius rounds the
    // ends fully.
    const face = { x: 6, y: 4, width: width - 12, height: height - 14, radius: (height - 14) / 2 }
    candyButton(pen, face, colours, look === 'down')
  })
