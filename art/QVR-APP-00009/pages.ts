import { rays } from '../recipes/backdrop'
import { button, type Look } from '../recipes/button'
import { apart, around, chance, fade, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Material, write } from '../recipes/lettering'
import { border } from '../recipes/panel'
import { cauldron, magician } from './company'
import { theme } from './theme'

const CREAM: Material = { fill: ['#ffffff', '#f0ffd0'], rim: '#f6ffe0', edge: '#1c0840' }

const [WIDTH, HEIGHT] = [892, 482]
const MIDDLE = WIDTH / 2

/** What the crystal ball shows: night, fog and stars, on which all news of the free game stands. */
export async function tile(): Promise<Picture> {
  const [cap, lotus] = await Promise.all([figure('🍄', 128), figure('🪷', 128)])
  return paint(WIDTH, HEIGHT, (pen) => {
    const path = () => pen.roundRect(16, 14, WIDTH - 32, HEIGHT - 30, 46)
    apart(pen, { shadowColor: 'rgba(0,0,0,.75)', shadowBlur: 14, shadowOffsetY: 5, fillStyle: theme.deep }, () => {
      pen.beginPath()
      path()
      pen.fill()
    })
    pen.save()
    pen.beginPath()
    path()
    pen.clip()
    pen.fillStyle = around(pen, [MIDDLE, HEIGHT * 0.45], 480, ['#9a4af0', [0.45, '#4a1a9c'], '#12052e'])
    pen.fillRect(0, 0, WIDTH, HEIGHT)
    rays(pen, [MIDDLE, HEIGHT * 0.45], 480, '#d8ff8a', { count: 22, strength: 0.2 })
    const random = chance(6)
    for (let i = 0; i < 46; i++) {
      const [x, size] = [random() * WIDTH, 40 + random() * 60]
      const y = HEIGHT - 6 - random() * 46 + Math.abs(x - MIDDLE) * -0.06
      const colour = i % 3 ? '#6ad82a' : '#c8ffa0'
      pen.fillStyle = around(pen, [x, y], size, [fade(colour, 0.34), fade(colour, 0)])
      pen.fillRect(x - size, y - size, 2 * size, 2 * size)
    }
    for (let i = 0; i < 22; i++)
      sparkle(pen, [40 + random() * (WIDTH - 80), 30 + random() * 300], 3 + random() * 8, '#ffe86a')
    pen.restore()
    border(pen, path, { top: 14, bottom: HEIGHT - 16, width: 12, metal: theme.metal })
    for (const [picture, x, y, size] of [
      [cap, 42, 34, 62],
      [cap, WIDTH - 42, 34, 62],
      [lotus, 42, HEIGHT - 38, 62],
      [lotus, WIDTH - 42, HEIGHT - 38, 62],
    ] as const)
      apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 6 }, () =>
        pen.drawImage(picture, x - size / 2, y - size / 2, size, size),
      )
  })
}

const WORDS = [660, 264] as const
const line = (pen: Pen, text: string, y: number, size: number, fit = 600, x = WORDS[0] / 2) =>
  write(pen, text, x, y, { size, face: theme.face, material: theme.letters, fit, weight: 0.9 })

/** What the magician promises. */
export async function triggerWords(): Promise<Picture> {
  const [frog, pot] = [await magician(170), cauldron(160)]
  return paint(...WORDS, (pen) => {
    pen.drawImage(frog, 4, 54, 168, 168)
    pen.drawImage(pot, 496, 62, 160, 160)
    line(pen, 'Abracadabra!', 50, 52)
    glow(pen, [330, 120], 110, '#e6ff7a', 0.5)
    write(pen, '7', 330, 170, { size: 130, face: 'titan', weight: 0.75 })
    line(pen, 'Free Games', 238, 62, 300)
  })
}

export async function retriggerWords(): Promise<Picture> {
  const pot = cauldron(170)
  return paint(...WORDS, (pen) => {
    for (const x of [0, 490]) pen.drawImage(pot, x, 50, 170, 170)
    line(pen, 'The brew boils over!', 46, 46)
    write(pen, '+7', 330, 170, { size: 130, face: 'titan', weight: 0.75 })
    line(pen, 'Free Games', 238, 62, 300)
  })
}

/** The total stands in the middle. */
export async function checkWords(): Promise<Picture> {
  const [frog, pot] = [await magician(170), cauldron(170)]
  return paint(820, 330, (pen) => {
    pen.drawImage(frog, 0, 84, 166, 166)
    pen.drawImage(pot, 656, 88, 162, 162)
    line(pen, 'Ribbit! You won', 58, 62, 600, 410)
    write(pen, 'coins in free games', 410, 302, { size: 38, material: CREAM, weight: 0.6 })
  })
}

export const startButton = (look: Look) =>
  button(
    {
      width: 330,
      height: 88,
      theme,
      colour: '#5fb81a',
      sign: (pen) =>
        write(pen, 'Cast the spell', 0, 14, { size: 42, face: theme.face, material: CREAM, fit: 270, weight: 0.75 }),
    },
    look,
  )
