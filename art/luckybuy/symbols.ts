/*
 * Paints one tile of a reel from an Offer, which holds its character and colours. The character is
 * awaited first, since the drawing callback is synchronous. Plate, light, character and gloss then
 * go on in that order, and a best tile gets a wider rim, rays and sparkles besides.
 */
import { type Box, gloss, inset, plate, within } from '../panel/surface'
import { apart, around, fade, type Picture, type Stops, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { fine } from '../recipes/fine'

const [WIDTH, HEIGHT] = [272, 180]

export interface Offer {
  thing: string
  body: Stops
  /**
   * One plain colour and not stops, because fade turns it into several strengths.
   */
  light: string
}
export const DAYS: Offer = {
  thing: '⚡',
  body: ['#ff6ac0', [0.45, '#c0187e'], '#5a0a52'],
  light: '#ffd0ea',
}
export const COINS: Offer = {
  thing: '💰',
  body: ['#7aa8ff', [0.45, '#2a55dc'], '#101a78'],
  light: '#cfe4ff',
}
export const PRICE: Offer = {
  thing: '🏷️',
  body: ['#6adf8a', [0.45, '#128a52'], '#04402e'],
  light: '#d0ffe0',
}

/** A tile of a reel; the page writes on it what it stands for. The best offers stand in gold and light. */
export async function symbol({ thing, body, light }: Offer, best: boolean): Promise<Picture> {
  const one = await figure(thing, 200)
  return fine(WIDTH, HEIGHT, (pen) => {
    const box: Box = { x: 3, y: 2, width: WIDTH - 6, height: HEIGHT - 8, radius: 28 }
    plate(pen, box, { rim: best ? 12 : 7, body, shadow: 5 })
    // One pixel more than the rim, so that light and rays stay off it.
    const bed = inset(box, best ? 13 : 8)
    within(pen, bed, () => {
      if (best)
        apart(pen, { fillStyle: fade(light, 0.3) }, () => {
          pen.translate(WIDTH / 2, HEIGHT / 2)
          // Fourteen turns of a seventh of pi close the circle.
          for (let i = 0; i < 14; i++) {
            pen.rotate(Math.PI / 7)
            pen.beginPath()
            pen.moveTo(0, 0)
            pen.lineTo(200, -22)
            pen.lineTo(200, 22)
            pen.fill()
          }
        })
      // The character covers y from 11 to 87 of 180, which leaves the lower half free for writing.
      pen.fillStyle = around(pen, [WIDTH / 2, 60], 110, [fade(light, 0.55), fade(light, 0)])
      pen.fillRect(0, 0, WIDTH, HEIGHT)
      apart(pen, { shadowColor: 'rgba(20,0,50,.6)', shadowBlur: 10, shadowOffsetY: 5 }, () =>
        pen.drawImage(one, WIDTH / 2 - 38, 11, 76, 76),
      )
    })
    gloss(pen, bed, 0.14)
    if (!best) return
    sparkle(pen, [34, 34], 15)
    sparkle(pen, [240, 46], 11)
    sparkle(pen, [226, 130], 9)
  })
}
