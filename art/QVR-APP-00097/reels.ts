import { apart, mix, type Picture, paint } from '../recipes/canvas'
import { FIVE_BY_THREE, reelFrame, reelGround, windowSize } from '../recipes/frame'
import { ball } from './goat'
import { theme } from './theme'

/** The pitch from above, one reel for each stripe of its grass. */
export function reels(colour = theme.main): Picture {
  const [width, height] = windowSize(FIVE_BY_THREE)
  return paint(width, height, (pen) => {
    // The shade of a pitch is of its own colour.
    const deep = mix(colour, '#000000', 0.78)
    pen.drawImage(reelGround({ ...theme, deep }, undefined, colour), 0, 0)
    apart(pen, { strokeStyle: 'rgba(255,255,255,.26)', lineWidth: 5 }, () => {
      pen.beginPath()
      pen.moveTo(width / 2, 0)
      pen.lineTo(width / 2, height)
      pen.moveTo(width / 2 + 92, height / 2)
      pen.arc(width / 2, height / 2, 92, 0, 7)
      for (const x of [-4, width - 126]) pen.rect(x, height / 2 - 130, 130, 260)
      pen.stroke()
    })
  })
}

/** Posts as white as those of a goal, with a ball in each corner. */
export const frame = (): Picture =>
  reelFrame(theme, { inlay: '#eef3ff' }, (pen, width, height) => {
    for (const x of [-12, width + 12]) for (const y of [-12, height + 12]) ball(pen, [x, y], 25, x + y)
  })
