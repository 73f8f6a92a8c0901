import { apart, around, down, fade, glow, oval, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, SILVER, VIOLET } from '../recipes/lettering'
import { toned } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import { STEEL, type Theme } from '../recipes/theme'
import { crystals } from './ice'

/** Letters in the colours of the northern lights. */
export const AURORA: Material = {
  fill: ['#ffffff', [0.38, '#c9fff0'], [0.54, '#2fe0a8'], [0.78, '#1aa9c9'], '#c7f6ff'],
  rim: '#f2fffb',
  edge: '#03263a',
}

/** A frozen forest far in the north, its wolf, and the lights in the sky. */
export const theme: Theme = {
  name: 'Aurora Wolf',
  deep: '#03121f',
  main: '#0d4a63',
  bright: '#b4ffe9',
  accent: '#10a173',
  metal: STEEL,
  face: 'berkshire',
  letters: GOLD,
}

const ROSE: Material = {
  fill: ['#fff2fa', [0.42, '#ff9fd0'], [0.54, '#d63f94'], '#ffc0e2'],
  rim: '#fff2fa',
  edge: '#4a0733',
}

/** With light of a colour on it. */
const dyed = (picture: Picture, colour: string): Picture =>
  paint(picture.width, picture.height, (pen) => {
    pen.drawImage(picture, 0, 0)
    pen.globalCompositeOperation = 'source-atop'
    pen.fillStyle = down(pen, 0, picture.height, [fade(colour, 0.06), fade(colour, 0.42)])
    pen.fillRect(0, 0, picture.width, picture.height)
  })

/** An animal before its crystals. */
const before =
  (who: string, colour: string, coat?: string, lift = 0) =>
  async (): Promise<Picture> => {
    const size = 122
    const animal = coat ? dyed(await figure(who, 256), coat) : await figure(who, 256)
    return paint(146, 138, (pen) => {
      pen.drawImage(crystals(146, 120, colour), 0, 6)
      apart(pen, { shadowColor: 'rgba(0,10,30,.7)', shadowBlur: 8, shadowOffsetY: 3 }, () =>
        pen.drawImage(animal, 73 - size / 2, 136 - size - lift, size, size),
      )
    })
  }

const grey = before('🐺', '#19d99a', '#2f8dff', 14)

/** The northern lights shine in its eyes. */
export async function wolf(): Promise<Picture> {
  const head = await grey()
  const pen = head.getContext('2d')
  for (const x of [57, 89]) {
    glow(pen, [x, 60], 17, '#2dffb4', 0.9)
    oval(pen, '#d9fff0', [x, 60], 3.4, 5.4)
  }
  return head
}

/** The moon on its halo of green light. */
export async function moon(): Promise<Picture> {
  const full = toned(await figure('🌕', 256), ['#1c6f8f', [0.4, '#8fe6ee'], '#ffffff'])
  return paint(150, 138, (pen) => {
    pen.fillStyle = around(pen, [75, 66], 74, [
      '#e8fff8',
      [0.72, '#5dffc9'],
      [0.86, 'rgba(70,230,200,.5)'],
      'rgba(0,0,0,0)',
    ])
    pen.fillRect(0, 0, 150, 138)
    pen.drawImage(full, 17, 8, 116, 116)
  })
}

/** By symbol id. */
export const symbols: readonly SymbolArt[] = [
  { figure: wolf, colour: '#12b98a', shape: 'shield', word: 'Wild' },
  { figure: moon, colour: '#3a5bd8', shape: 'round', word: 'Bonus' },
  { figure: before('🦌', '#ff9d2e'), colour: '#b5651d', shape: 'hexagon' },
  { figure: before('🐻‍❄️', '#2fa8ff'), colour: '#1f6fd0', shape: 'hexagon' },
  { figure: before('🦉', '#b050ff'), colour: '#7a35c4', shape: 'hexagon' },
  { figure: before('🐿️', '#10d8b0'), colour: '#0c8f96', shape: 'hexagon' },
  { figure: before('🐇', '#ff5aa8', '#ff8ac8'), colour: '#b8306f', shape: 'hexagon' },
  { letter: 'A', colour: '#ffc24a', material: GOLD },
  { letter: 'K', colour: '#ff8ac2', material: ROSE },
  { letter: 'Q', colour: '#b88bff', material: VIOLET },
  { letter: 'J', colour: '#6fd0ff', material: ICE },
  { letter: '10', colour: '#7be07a', material: EMERALD },
  { letter: '9', colour: '#c3d6ee', material: SILVER },
]
