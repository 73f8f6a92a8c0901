import { rays } from '../recipes/backdrop'
import { button, type Look } from '../recipes/button'
import { apart, around, down, fade, mix, type Pen, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Material, paragraph, write } from '../recipes/lettering'
import { dimmed } from '../recipes/light'
import { border } from '../recipes/panel'
import { board, panda, peppers, wok } from './kitchen'
import { LEVELS, SIGN, theme } from './theme'

const CREAM: Material = { fill: ['#ffffff', '#ffeec8'], rim: '#8f1a08', edge: '#2c0303' }

// How hot?

const GUESTS = ['🐰', '🐯', '🐲']
const PROMISES = ['Small wins,\nand often', 'A bit of\neverything', 'Rare wins,\nand huge']

/** The board on which the three levels lie. */
export async function spiceBoard(): Promise<Picture> {
  const cook = await panda(130)
  return paint(840, 420, (pen) => {
    board(pen, 8, 8, 824, 398, 28)
    for (const x of [50, 660]) pen.drawImage(cook, x, 14, 104, 104)
    write(pen, 'How hot do you like it?', 420, 80, {
      size: 50,
      face: theme.face,
      material: SIGN,
      weight: 0.8,
      fit: 470,
    })
  })
}

/** A level of spice as a card to be pressed. */
export async function spiceCard(level: number, pressed = false): Promise<Picture> {
  const { word, colour } = LEVELS[level]!
  const [guest, heat] = await Promise.all([figure(GUESTS[level]!, 200), peppers(level + 1, 46)])
  const [width, height] = [236, 280]
  const card = paint(width, height, (pen) => {
    const path = () => pen.roundRect(9, 7, width - 18, height - 22, 24)
    apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 10, shadowOffsetY: 6, fillStyle: '#200' }, () => {
      pen.beginPath()
      path()
      pen.fill()
    })
    pen.save()
    pen.beginPath()
    path()
    pen.clip()
    pen.fillStyle = around(pen, [width / 2, 86], 210, [
      mix(colour, '#ffffff', 0.55),
      [0.45, colour],
      mix(colour, '#1a0202', 0.6),
    ])
    pen.fillRect(0, 0, width, height)
    rays(pen, [width / 2, 84], 170, '#fff6d0', { count: 16, strength: 0.4 })
    pen.fillStyle = down(pen, 150, height, [fade('#1a0202', 0), [0.4, fade('#1a0202', 0.55)], fade('#1a0202', 0.8)])
    pen.fillRect(0, 150, width, height)
    pen.restore()
    apart(pen, { shadowColor: 'rgba(40,0,0,.6)', shadowBlur: 10, shadowOffsetY: 4 }, () => {
      pen.drawImage(guest, width / 2 - 62, 16, 124, 124)
      pen.drawImage(heat, (width - heat.width) / 2, 124)
    })
    write(pen, word, width / 2, 208, { size: 40, face: theme.face, material: CREAM, weight: 0.7, fit: 190 })
    paragraph(pen, PROMISES[level]!, width / 2, 229, { size: 17, line: 1.1, colour: '#fff3d6' })
    border(pen, path, { top: 7, bottom: height - 15, width: 8, metal: theme.metal })
  })
  return pressed ? dimmed(card, 0.8, 1) : card
}

/** The level that is played, beside the name of the game. */
export async function spiceBadge(level: number): Promise<Picture> {
  const { word, colour } = LEVELS[level]!
  const heat = await peppers(level + 1, 40)
  return paint(136, 100, (pen) => {
    const path = () => pen.roundRect(7, 7, 122, 80, 20)
    apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 8, shadowOffsetY: 4 }, () => {
      pen.fillStyle = down(pen, 7, 87, [mix(colour, '#ffffff', 0.35), colour, mix(colour, '#1a0202', 0.55)])
      pen.beginPath()
      path()
      pen.fill()
    })
    border(pen, path, { top: 7, bottom: 87, width: 6, metal: theme.metal })
    pen.drawImage(heat, (136 - heat.width) / 2, 11)
    write(pen, word, 68, 77, { size: 25, face: theme.face, material: CREAM, weight: 0.6, fit: 98 })
  })
}

// The free game

const [WIDTH, HEIGHT] = [830, 420]

/** What all news of the free game stands on. */
export const tile = (): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    board(pen, 10, 8, WIDTH - 20, HEIGHT - 24, 30)
    const field = () => pen.roundRect(42, 40, WIDTH - 84, HEIGHT - 88, 22)
    pen.save()
    pen.beginPath()
    field()
    pen.clip()
    pen.fillStyle = around(pen, [WIDTH / 2, HEIGHT / 2], 430, ['#f2500f', [0.45, '#b81a0c'], '#3a0404'])
    pen.fillRect(0, 0, WIDTH, HEIGHT)
    rays(pen, [WIDTH / 2, HEIGHT / 2], 430, theme.bright, { count: 24, strength: 0.22 })
    pen.restore()
    border(pen, field, { top: 40, bottom: HEIGHT - 48, width: 6, metal: theme.metal })
  })

const line = (pen: Pen, text: string, y: number, size: number, material = SIGN, fit = 660) =>
  write(pen, text, WIDTH / 2, y, { size, face: theme.face, material, fit, weight: 0.8 })

/** The total stands in the middle. */
export async function checkWords(): Promise<Picture> {
  const [cook, coin] = await Promise.all([panda(200), figure('🪙', 96)])
  return paint(WIDTH, HEIGHT, (pen) => {
    for (const x of [58, WIDTH - 178]) pen.drawImage(cook, x, 44, 120, 120)
    line(pen, 'Enjoy your meal!', 122, 58, SIGN, 440)
    line(pen, 'coins won in free games', 342, 36, CREAM)
    for (const x of [126, WIDTH - 182]) pen.drawImage(coin, x, 302, 56, 56)
  })
}

async function news(title: string, sum: string, below: string): Promise<Picture> {
  const pan = await wok(220)
  return paint(WIDTH, HEIGHT, (pen) => {
    for (const x of [62, WIDTH - 242]) pen.drawImage(pan, x, 118, 180, 180)
    line(pen, title, 108, 52, CREAM)
    write(pen, sum, WIDTH / 2, 262, { size: 150, face: 'titan', weight: 0.7, fit: 310 })
    line(pen, below, 348, 62)
  })
}
export const retriggerWords = () => news('Second helping!', '+7', 'Free Games')
export const retriggerMax = () => news('The kitchen is full!', '70', 'Free Games, the most there are')

export const startButton = (look: Look) =>
  button({ width: 330, height: 86, theme, word: "LET'S COOK!", letters: CREAM, colour: '#2fa53a' }, look)
