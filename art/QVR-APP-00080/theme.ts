import { apart, around, down, fill, type Picture, paint } from '../recipes/canvas'
import { emoji, figure, group } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, SILVER, VIOLET, write } from '../recipes/lettering'
import { relief, toned } from '../recipes/light'
import { type AnySymbol, type SymbolArt, symbolStill } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { cowbell } from './bell'
import { PARTS, piece, tower } from './tower'

/** Painted on wood, as on the cupboards of a farm: white with a red line. */
const PAINTED: Material = {
  fill: ['#ffffff', [0.44, '#fff3cf'], [0.54, '#ffd36a'], '#fff6d8'],
  rim: '#c4162a',
  edge: '#3a0612',
}

/** An alp in summer, its cows with flowers and bells, and the evening when everybody makes music. */
export const theme: Theme = {
  name: 'Cowbelle',
  deep: '#1c0f2a',
  main: '#2a6f9c',
  bright: '#ffe08a',
  accent: '#d8202f',
  metal: BRASS,
  face: 'berkshire',
  letters: PAINTED,
}

/** Cowbelle with her flowers and her bell, 150 wide. */
export async function cowbelle(size = 150): Promise<Picture> {
  return group(
    [
      ['🐮', 75, 74, 134],
      [cowbell(110), 75, 130, 46],
      ['🌼', 46, 22, 38, -24],
      ['🌼', 106, 22, 38, 24],
      ['🌸', 76, 14, 42],
    ],
    size,
  )
}

/** The same cast in gold. */
export const golden = async (): Promise<Picture> =>
  relief(toned(await cowbelle(256), ['#5a2400', [0.3, '#c87a0a'], [0.62, '#ffd040'], [0.85, '#fff2a0'], '#ffffff']), {
    depth: 8,
    strength: 0.5,
  })

/** The rescuer with his little barrel. */
export async function rescuer(size = 150): Promise<Picture> {
  const barrel = paint(80, 56, (pen) => {
    fill(pen, down(pen, 4, 52, ['#e8a860', [0.4, '#b0602a'], '#5a2a10']), () => {
      pen.moveTo(8, 10)
      pen.quadraticCurveTo(40, -4, 72, 10)
      pen.lineTo(72, 46)
      pen.quadraticCurveTo(40, 60, 8, 46)
    })
    for (const x of [16, 56]) {
      pen.fillStyle = down(pen, 4, 52, BRASS.shine)
      pen.fillRect(x, 5, 8, 46)
    }
    pen.fillStyle = '#ffffff'
    pen.fillRect(36, 18, 8, 20)
    pen.fillRect(30, 24, 20, 8)
  })
  return group(
    [
      ['🐶', 75, 66, 128],
      [barrel, 75, 126, 66],
    ],
    size,
  )
}

/** Fog with a question in it. */
async function fog(): Promise<Picture> {
  const cloud = await emoji('☁️', 180)
  return paint(170, 124, (pen) => {
    pen.drawImage(cloud, -6, -32, 180, 180)
    write(pen, '?', 84, 94, { size: 80, face: 'titan', material: VIOLET, weight: 0.7 })
  })
}

/** A light that hangs behind what is rare. */
const halo = (colour: string): Picture =>
  paint(172, 126, (pen) => {
    pen.fillStyle = around(pen, [86, 63], 84, [colour, 'rgba(0,0,0,0)'])
    pen.fillRect(0, 0, 172, 126)
  })

const drawn =
  (draw: () => Promise<Picture>): AnySymbol =>
  async () =>
    draw()

/** A tower as small as a cell, for those who read about it. */
const littleTower = async (): Promise<Picture> => {
  const whole = await tower()
  return paint(172, 126, (pen) => {
    pen.drawImage(halo('rgba(255,224,138,.5)'), 0, 0)
    apart(pen, { shadowColor: 'rgba(10,0,20,.6)', shadowBlur: 5 }, () => pen.drawImage(whole, 65, 2, 42, 122))
  })
}

const card = (letter: string, colour: string, material: Material): SymbolArt => ({
  letter,
  colour,
  material,
  size: 0.9,
})

/** By symbol id. */
export const symbols: readonly AnySymbol[] = [
  drawn(littleTower),
  { figure: () => cowbelle(142), colour: '#ff9ac0', word: 'Wild', size: 0.96 },
  { figure: () => cowbell(136), colour: '#ffd24a', word: 'Bonus', size: 0.94 },
  { figure: () => rescuer(134), colour: '#d8202f', shape: 'shield', size: 0.96 },
  { figure: () => figure('🪗', 134), colour: '#1f9a5a', shape: 'shield', size: 0.88 },
  { figure: () => figure('🫕', 134), colour: '#2f7ae0', shape: 'shield', size: 0.92 },
  { figure: () => figure('🧀', 134), colour: '#8a3fd0', shape: 'shield', size: 0.86 },
  { figure: () => figure('🍫', 134), colour: '#f0a020', shape: 'shield', size: 0.86 },
  card('A', '#ff5a6e', RUBY),
  card('K', '#ffc94a', GOLD),
  card('Q', '#c78bff', VIOLET),
  card('J', '#6fd0ff', ICE),
  card('10', '#7be07a', EMERALD),
  card('9', '#d8e4ff', SILVER),
  drawn(fog),
  { figure: golden, colour: '#ffe060', word: 'Wild', size: 0.54 },
  ...PARTS.map((part) => drawn(() => piece(part))),
]

export const still = (id: number): Promise<Picture> => symbolStill(symbols[id]!, { theme, width: 172, height: 126 })
