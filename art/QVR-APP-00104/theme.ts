import { apart, glow, oval, type Pen, type Picture, type Point, paint } from '../recipes/canvas'
import { emoji, figure, group } from '../recipes/emoji'
import { GOLD, ICE, type Material, VIOLET, write } from '../recipes/lettering'
import { outlined, relief } from '../recipes/light'
import { type AnySymbol, type DrawnSymbol, FOOT } from '../recipes/symbol'
import type { Metal, Theme } from '../recipes/theme'

/** Old bones, polished by the sand. */
const BONE: Metal = {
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

const DARK = '#0c2a20'

/** A round eye that looks where the figure goes. */
function eye(pen: Pen, x: number, y: number, size: number): void {
  for (const [dx, dy, radius, colour] of [
    [0, 0, 1, DARK],
    [0, 0, 0.82, '#fffdf0'],
    [-0.24, 0.1, 0.5, DARK],
    [-0.4, -0.1, 0.17, '#fff'],
  ] as const)
    oval(pen, colour, [x + dx * size, y + dy * size], radius * size)
}

const resized = (picture: Picture, size: number): Picture =>
  paint(size, size, (pen) => pen.drawImage(picture, 0, 0, size, size))

/** The hero: stripes on his back, a bold look, and more teeth than he needs. */
export async function rex(size = 256): Promise<Picture> {
  const plain = await figure('🦖', 256)
  const drawn = paint(256, 256, (pen) => {
    pen.drawImage(plain, 0, 0)
    const ink = { strokeStyle: DARK, lineCap: 'round', lineWidth: 5 } as const
    const stroke = (...[from, bend, to]: readonly (readonly [number, number])[]) => {
      pen.beginPath()
      pen.moveTo(...from!)
      pen.quadraticCurveTo(...bend!, ...to!)
      pen.stroke()
    }
    apart(pen, { globalCompositeOperation: 'source-atop', strokeStyle: 'rgba(0,92,60,.6)', lineWidth: 9 }, () => {
      pen.lineCap = 'round'
      stroke([104, 34], [106, 44], [100, 54])
      stroke([122, 62], [110, 66], [106, 74])
      stroke([136, 104], [132, 118], [122, 124])
      stroke([160, 120], [154, 134], [142, 138])
      stroke([188, 142], [186, 156], [176, 164])
      stroke([212, 130], [218, 142], [216, 154])
      stroke([224, 106], [232, 112], [236, 122])
    })
    apart(pen, { fillStyle: '#fffdf0', strokeStyle: DARK, lineWidth: 2 }, () => {
      for (const [x, y] of [
        [24, 69],
        [36, 71],
        [48, 72],
        [60, 71],
      ] as const) {
        pen.beginPath()
        pen.moveTo(x, y)
        pen.lineTo(x + 11, y)
        pen.lineTo(x + 5, y + 12)
        pen.closePath()
        pen.stroke()
        pen.fill()
      }
    })
    apart(pen, ink, () => {
      stroke([20, 67], [52, 76], [84, 64])
      stroke([29, 46], [30, 45], [31, 47])
    })
    eye(pen, 74, 47, 13)
    apart(pen, { ...ink, lineWidth: 6 }, () => stroke([60, 35], [75, 36], [90, 43]))
  })
  return resized(drawn, size)
}

/** His friend. */
export async function longNeck(size = 256): Promise<Picture> {
  const plain = await dyed('🦕', 256, 95)
  const drawn = paint(256, 256, (pen) => {
    pen.drawImage(plain, 0, 0)
    eye(pen, 50, 29, 9)
    apart(pen, { strokeStyle: DARK, lineCap: 'round', lineWidth: 3.5 }, () => {
      pen.beginPath()
      pen.arc(32, 30, 11, 0.5, 2.1)
      pen.stroke()
    })
  })
  return resized(drawn, size)
}
const shell = (size = 256) => dyed('🐚', size, 130, 'sepia(.55) saturate(2.2)')

const CRACK: readonly Point[] = [
  [58, 118],
  [84, 104],
  [100, 128],
  [124, 100],
  [142, 130],
  [166, 108],
  [198, 128],
]
const along = (pen: Pen, ...points: readonly Point[]) => {
  pen.beginPath()
  for (const point of points) pen.lineTo(...point)
}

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
      along(pen, ...CRACK)
      pen.stroke()
    }
    pen.globalCompositeOperation = 'source-atop'
    apart(pen, { strokeStyle: '#ffe27a', lineWidth: 11, shadowColor: '#ffb020', shadowBlur: 16 }, crack)
    apart(pen, { strokeStyle: '#4a1c08', lineWidth: 5 }, crack)
  })
  return resized(relief(spotted, { depth: 8, strength: 0.5 }), size)
}

/** It trembles, opens at its crack, and someone looks out. */
function hatching(): DrawnSymbol {
  const [width, height] = [172, 152]
  const parts = async () => {
    const [whole, grown] = [outlined(await egg(), 3, '#2a1a0c'), await rex()]
    const part = (edge: number) =>
      paint(256, 256, (pen) => {
        along(pen, [0, edge], [0, 118], ...CRACK, [256, 128], [256, edge])
        pen.clip()
        pen.drawImage(whole, 0, 0)
      })
    return { shell: part(256), lid: part(0), baby: paint(110, 110, (pen) => pen.drawImage(grown, -14, -28)) }
  }
  let drawn: ReturnType<typeof parts> | undefined
  return async ({ at, life }) => {
    drawn ??= parts()
    const { shell, lid, baby } = await drawn
    return paint(width, height, (pen) => {
      glow(pen, [width / 2, height / 2], height / 2, '#ffd45c', 0.28 + 0.5 * life)
      apart(pen, { shadowColor: 'rgba(255,212,92,.8)', shadowBlur: 9 }, () => {
        pen.translate(width / 2, 126)
        pen.rotate(0.22 * Math.sin(10 * Math.PI * at) * life * (1 - life))
        pen.scale(0.52 * (1 - 0.14 * life), 0.52 * (1 - 0.14 * life))
        pen.translate(-128, -239)
        if (life) pen.drawImage(baby, 74, 118 - 62 * life)
        pen.drawImage(shell, 0, 0)
        pen.translate(150, 60 - 58 * life)
        pen.rotate(0.24 * life)
        pen.drawImage(lid, -150, -60)
      })
      write(pen, 'BONUS', width / 2, height - FOOT, {
        size: height * 0.245 * (1 + life * 0.12),
        face: theme.face,
        material: theme.letters,
        fit: width * 0.84,
      })
    })
  }
}

const LAVA: Material = {
  fill: ['#fff6c0', [0.42, '#ffb02e'], [0.54, '#e8480c'], '#ff9a4a'],
  rim: '#fff0c4',
  edge: '#4a0c02',
}

/** By symbol id: the volcano, the egg, who lives in the valley, what is found there, and letters cut in stone. */
export const symbols: readonly AnySymbol[] = [
  { figure: () => figure('🌋', 140), colour: '#ff7a1f', word: 'WILD', size: 1 },
  hatching(),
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
