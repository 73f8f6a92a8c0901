import { rays, sky, vignette } from '../recipes/backdrop'
import { button, type Look } from '../recipes/button'
import { apart, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Material, write } from '../recipes/lettering'
import { balloon, biplane, CREAM, POPPY, pilot } from './company'
import { cloud } from './stage'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]
const WHITE: Material = { fill: ['#ffffff', '#e8f6ff'], rim: '#1766ad', edge: '#082240' }

/** The sky behind all news of the free game. */
export const tile = (): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    sky(pen, WIDTH, HEIGHT, ['#0f6cc4', [0.4, '#45b4f0'], [0.75, '#c5eeff'], '#fff0cc'])
    rays(pen, [640, 330], 900, '#fff6c8', { count: 28, strength: 0.34 })
    glow(pen, [640, 330], 420, '#fff6d0', 0.6)
    for (const [x, y, width, seed] of [
      [110, 470, 420, 3],
      [1180, 450, 440, 6],
      [250, 620, 560, 8],
      [1020, 620, 600, 9],
      [640, 680, 700, 12],
    ] as const)
      cloud(pen, [x, y], width, '#ffffff', '#9fd0ee', seed)
    pen.drawImage(balloon(190, [POPPY, CREAM]), 60, 110)
    pen.drawImage(balloon(130, ['#ffb52e', '#fff3d0']), 1110, 80)
    vignette(pen, WIDTH, HEIGHT, '#0a2a52', 0.4)
  })

const headline = (pen: Pen, text: string, y: number, size: number) =>
  write(pen, text, 640, y, { size, face: theme.face, material: theme.letters, weight: 0.75, fit: 820 })
const words = (pen: Pen, text: string, y: number, size: number) =>
  write(pen, text, 640, y, { size, material: WHITE, weight: 0.8, fit: 760 })

/** The number of games stands in the middle. */
export async function triggerWords(): Promise<Picture> {
  const [bird, plane] = await Promise.all([pilot(256), biplane(300)])
  return paint(WIDTH, HEIGHT, (pen) => {
    headline(pen, 'Ready for take-off!', 176, 70)
    words(pen, 'free games', 452, 64)
    pen.drawImage(bird, 196, 236)
    apart(pen, {}, () => {
      pen.translate(960, 330)
      pen.rotate(-0.18)
      pen.drawImage(plane, -150, -78)
    })
  })
}

export async function retriggerWords(): Promise<Picture> {
  const plane = await biplane(280)
  return paint(WIDTH, HEIGHT, (pen) => {
    headline(pen, 'Fair wind!', 176, 78)
    words(pen, 'more free games', 462, 64)
    for (const side of [-1, 1])
      apart(pen, {}, () => {
        pen.translate(640 + side * 330, 316)
        pen.scale(-side, 1)
        pen.rotate(-0.14)
        pen.drawImage(plane, -140, -73)
      })
  })
}

export async function retriggerMax(): Promise<Picture> {
  const bird = await pilot(256)
  return paint(WIDTH, HEIGHT, (pen) => {
    headline(pen, 'The sky is full!', 176, 78)
    pen.drawImage(bird, 512, 196)
    words(pen, 'No more than 999 free games', 524, 54)
  })
}

/** The total stands in the middle. */
export async function checkWords(): Promise<Picture> {
  const [bird, cup, coin] = await Promise.all([pilot(220), figure('🏆', 170), figure('🪙', 90)])
  return paint(WIDTH, HEIGHT, (pen) => {
    headline(pen, 'What a landing!', 176, 76)
    words(pen, 'coins won in free games', 486, 50)
    pen.drawImage(bird, 130, 400)
    pen.drawImage(cup, 970, 410)
    for (const x of [250, 940]) pen.drawImage(coin, x, 300)
    for (const [x, y] of [
      [330, 220],
      [960, 240],
      [1060, 400],
    ] as const)
      sparkle(pen, [x, y], 24, theme.bright)
  })
}

const takeOff = (pen: Pen) => write(pen, 'Take off!', 0, 17, { size: 48, face: theme.face, weight: 0.7 })

export const startButton = (look: Look) =>
  button({ width: 320, height: 96, theme, sign: takeOff, colour: '#23a03a' }, look)

/** Flies up along the route. */
export async function littlePlane(): Promise<Picture> {
  const plane = await figure('🛩️', 128)
  return paint(58, 58, (pen) => {
    pen.translate(29, 29)
    pen.rotate(-0.2)
    apart(pen, { shadowColor: 'rgba(20,0,40,.7)', shadowBlur: 5, shadowOffsetY: 2 }, () =>
      pen.drawImage(plane, -25, -25, 50, 50),
    )
  })
}

export const roundLight = (): Picture =>
  paint(110, 110, (pen) => {
    glow(pen, [55, 55], 54, '#ffd86b', 1)
    apart(pen, { strokeStyle: '#fff6d0', lineWidth: 4 }, () => {
      pen.beginPath()
      pen.arc(55, 55, 26, 0, 7)
      pen.stroke()
    })
  })
