import { apart, type Picture, paint } from '../recipes/canvas'
import { emoji, figure, group } from '../recipes/emoji'
import { GOLD, ICE, type Material, VIOLET } from '../recipes/lettering'
import { relief } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import type { Metal, Theme } from '../recipes/theme'

/** Old bones, polished by the sand. */
export const BONE: Metal = {
  shine: [
    '#fffef4',
    [0.2, '#f3e6c4'],
    [0.38, '#b9a077'],
    [0.5, '#fff8e0'],
    [0.7, '#dccaa0'],
    [0.88, '#937a54'],
    '#f6ebcc',
  ],
  light: '#ffffff',
  dark: '#2a1a0c',
}

/** The scales of a young dinosaur. */
const SCALES: Material = {
  fill: ['#fbffc4', [0.4, '#b9f23c'], [0.54, '#4fb81e'], [0.8, '#8fe03a'], '#e6ff9c'],
  rim: '#fff6d0',
  edge: '#3a1206',
}

/** A valley of dinosaurs, and the smallest of the large ones. */
export const theme: Theme = {
  name: 'Rumble Rex',
  deep: '#04211f',
  main: '#0d6a5c',
  bright: '#ffd45c',
  accent: '#e4521a',
  metal: BONE,
  face: 'titan',
  letters: SCALES,
}

/** A figure in other colours: so many degrees round the circle of them. */
async function dyed(character: string, size: number, degrees: number, more = ''): Promise<Picture> {
  const plain = await emoji(character, size)
  const picture = paint(size, size, (pen) => {
    pen.filter = `hue-rotate(${degrees}deg) saturate(1.2) contrast(1.08) ${more}`
    pen.drawImage(plain, 0, 0)
  })
  return relief(picture, { depth: size / 28, strength: 0.55 })
}

export const mirrored = (picture: Picture): Picture =>
  paint(picture.width, picture.height, (pen) => {
    pen.translate(picture.width, 0)
    pen.scale(-1, 1)
    pen.drawImage(picture, 0, 0)
  })

export const rex = (size = 256) => figure('🦖', size)
export const longNeck = (size = 256) => dyed('🦕', size, 95)
const shell = (size = 256) => dyed('🐚', size, 130, 'sepia(.55) saturate(2.2)')

/** A dinosaur's egg: the first crack is there. */
export async function egg(size = 256): Promise<Picture> {
  const plain = await dyed('🥚', 256, -25, 'brightness(1.12)')
  const spotted = paint(256, 256, (pen) => {
    pen.drawImage(plain, 0, 0)
    apart(pen, { globalCompositeOperation: 'source-atop', fillStyle: '#1f9a7a' }, () => {
      for (const [x, y, r] of [
        [92, 78, 17],
        [160, 60, 13],
        [178, 118, 20],
        [78, 150, 22],
        [150, 196, 20],
        [102, 214, 12],
        [128, 24, 10],
        [196, 172, 11],
      ] as const) {
        pen.beginPath()
        pen.ellipse(x, y, r, r * 0.86, 0.3, 0, 7)
        pen.fill()
      }
    })
    const crack = () => {
      pen.beginPath()
      for (const [x, y] of [
        [58, 118],
        [84, 104],
        [100, 128],
        [124, 100],
        [142, 130],
        [166, 108],
        [198, 128],
      ] as const)
        pen.lineTo(x, y)
      pen.stroke()
    }
    apart(pen, { strokeStyle: '#ffe27a', lineWidth: 11, shadowColor: '#ffb020', shadowBlur: 16 }, crack)
    apart(pen, { strokeStyle: '#4a1c08', lineWidth: 5 }, crack)
  })
  return paint(size, size, (pen) => pen.drawImage(relief(spotted, { depth: 8, strength: 0.5 }), 0, 0, size, size))
}

const LAVA: Material = {
  fill: ['#fff6c0', [0.42, '#ffb02e'], [0.54, '#e8480c'], '#ff9a4a'],
  rim: '#fff0c4',
  edge: '#4a0c02',
}

/** By symbol id: the volcano, the egg, who lives in the valley, what is found there, and letters cut in stone. */
export const symbols: readonly SymbolArt[] = [
  { figure: () => figure('🌋', 140), colour: '#ff7a1f', word: 'WILD', size: 1 },
  { figure: () => egg(136), colour: '#ffd45c', word: 'BONUS', size: 0.98 },
  { figure: async () => mirrored(await rex(136)), colour: '#ff9a1f', shape: 'round', size: 0.92 },
  { figure: () => longNeck(132), colour: '#37b7e8', shape: 'round', size: 0.88 },
  { figure: () => figure('🦣', 132), colour: '#9be04a', shape: 'round', size: 0.88 },
  { figure: () => group([['🍖', 75, 75, 142]]), colour: '#a86a3a', size: 0.9 },
  { figure: () => shell(132), colour: '#c89a3a', size: 0.9 },
  { letter: 'A', colour: '#ff8a4a', material: LAVA },
  { letter: 'K', colour: '#ffd45c', material: GOLD },
  { letter: 'Q', colour: '#c78bff', material: VIOLET },
  { letter: 'J', colour: '#6fd0ff', material: ICE },
]
