import { ball } from '../panel/round_button'
import { type Candy, candyButton, PINK, PURPLE } from '../panel/surface'
import { apart, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Material, write } from '../recipes/lettering'

/** A house's own button. */
export function doorButton(text: string, colours: Candy, letters: Material): Picture {
  return paint(200, 70, (pen) => {
    candyButton(pen, { x: 6, y: 3, width: 188, height: 60, radius: 30 }, colours)
    write(pen, text, 100, 46, { size: 38, material: letters, weight: 0.95 })
  })
}

/** A round button of the lobby with a little thing that looks out of it. */
async function porthole(thing: string, colours: Candy, size: number): Promise<Picture> {
  const one = await figure(thing, 256)
  return paint(96, 96, (pen) => {
    apart(pen, {}, () => {
      pen.translate(48, 47)
      ball(pen, 43, colours, 'up', 0.12)
    })
    apart(pen, { shadowColor: 'rgba(20,0,40,.75)', shadowBlur: 6, shadowOffsetY: 3 }, () =>
      pen.drawImage(one, 48 - size / 2, 45 - size / 2, size, size),
    )
    sparkle(pen, [72, 22], 9)
  })
}

export const freeCoins = (): Promise<Picture> => porthole('🎁', PINK, 62)
export const settings = (): Promise<Picture> => porthole('⚙️', PURPLE, 58)
