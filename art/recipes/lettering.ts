import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { GlobalFonts } from '@napi-rs/canvas'
import { apart, brightness, down, mix, type Pen, type Picture, paint, type Stops } from './canvas'

const require = createRequire(import.meta.url)

/** Type faces, each a package of open fonts: name, package, weight. */
const FACES = {
  /** Round and friendly: buttons, captions */
  lilita: ['lilita-one', 400],
  /** Heavy and round: numbers, logos */
  titan: ['titan-one', 400],
  /** Comic capitals */
  luckiest: ['luckiest-guy', 400],
  /** Inscriptions with curls */
  cinzel: ['cinzel-decorative', 900],
  /** A storyteller's pen */
  berkshire: ['berkshire-swash', 400],
  /** The marquee of a theatre */
  limelight: ['limelight', 400],
  /** A sign painter's brush */
  sansita: ['sansita', 900],
  /** The swing of a disco */
  shrikhand: ['shrikhand', 400],
  /** Brush strokes on paper */
  shojumaru: ['shojumaru', 400],
  /** A tattoo, or a fortune teller's sign */
  ribeye: ['ribeye', 400],
  /** Carved into wood by sailors */
  skranji: ['skranji', 700],
  /** A wanted poster of the Wild West */
  rye: ['rye', 400],
  /** Plain and strong: small texts */
  paytone: ['paytone-one', 400],
} as const
export type Face = keyof typeof FACES

for (const [name, [file, weight]] of Object.entries(FACES)) {
  const folder = dirname(require.resolve(`@fontsource/${file}/package.json`))
  GlobalFonts.registerFromPath(join(folder, `files/${file}-latin-${weight}-normal.woff2`), name)
}

/** What letters are made of. */
export interface Material {
  /** From the top of the letters to their foot. */
  fill: Stops
  /** The bright line around them. */
  rim: string
  /** The dark line around that, and the body they stand out from. */
  edge: string
}

export const GOLD: Material = {
  fill: ['#fffbd0', [0.42, '#ffcf33'], [0.52, '#f08c00'], [0.75, '#ffb41f'], '#ffe887'],
  rim: '#fff3b8',
  edge: '#4a1200',
}
export const SILVER: Material = {
  fill: ['#ffffff', [0.45, '#cfdcf2'], [0.53, '#8496bd'], [0.8, '#c8d6ee'], '#ffffff'],
  rim: '#ffffff',
  edge: '#1b2348',
}
export const RUBY: Material = {
  fill: ['#ffd0c0', [0.42, '#ff4b4b'], [0.54, '#c40d2c'], '#ff7a5c'],
  rim: '#ffe9b0',
  edge: '#45000f',
}
export const ICE: Material = {
  fill: ['#ffffff', [0.42, '#8be9ff'], [0.54, '#1d8fe0'], '#9cf3ff'],
  rim: '#f0fdff',
  edge: '#04204f',
}
export const EMERALD: Material = {
  fill: ['#f0ffc8', [0.42, '#6be04f'], [0.54, '#138a3d'], '#a8f06a'],
  rim: '#fbffd8',
  edge: '#03331c',
}
export const VIOLET: Material = {
  fill: ['#ffe3ff', [0.42, '#c77bff'], [0.54, '#7526c9'], '#e09aff'],
  rim: '#fff0ff',
  edge: '#26064a',
}
/** For what can't be used now. */
export const ASH: Material = {
  fill: ['#c9c4d6', [0.5, '#8d869f'], '#a8a1b8'],
  rim: '#d8d3e3',
  edge: '#28233a',
}

export interface Letters {
  /** Height of the type in pixels. */
  size: number
  face?: Face
  material?: Material
  /** Thickness of the lines around the letters; 1 is usual, less for small ones. */
  weight?: number
  /** No wider than this: the letters become narrower. */
  fit?: number
  align?: 'center' | 'left' | 'right'
  /** A short word that keeps its light line, however small it is. */
  shines?: boolean
}

/** Letters below this size would be filled by a light line around them. */
const SMALL = 48
/** Without it, and with a dark one, they are no darker than this, from 0 to 1. */
const LIGHT = 0.6

const readable = (stops: Stops): Stops =>
  stops.map((stop) => {
    const [at, colour] = typeof stop === 'string' ? [undefined, stop] : stop
    const light = brightness(colour)
    const clear = light < LIGHT ? mix(colour, '#ffffff', (LIGHT - light) / (1 - light)) : colour
    return at === undefined ? clear : [at, clear]
  })

/**
 * Letters with a body, two lines and light on them: `write(pen, 'SPIN', 60, 80, { size: 48 })`.
 * `y` is the foot of the letters.
 */
export function write(pen: Pen, text: string, x: number, y: number, letters: Letters): void {
  const { size, face = 'lilita', material = GOLD, weight = 1, fit, align = 'center', shines } = letters
  const small = size < SMALL && !shines
  apart(pen, { font: `${size}px ${face}`, textAlign: align, lineJoin: 'round' }, () => {
    const width = pen.measureText(text).width
    pen.translate(x, y)
    if (fit && width > fit) pen.scale(fit / width, 1)
    const [outer, inner, body] = [size * 0.22 * weight, size * 0.11 * weight, size * 0.07 * weight]
    pen.lineWidth = outer
    pen.strokeStyle = material.edge
    apart(pen, { shadowColor: 'rgba(0,0,0,.55)', shadowBlur: size * 0.12, shadowOffsetY: size * 0.06 }, () =>
      pen.strokeText(text, 0, body),
    )
    pen.strokeText(text, 0, 0)
    pen.lineWidth = inner
    pen.strokeStyle = small ? material.edge : material.rim
    pen.strokeText(text, 0, 0)
    const lost = small && brightness(material.edge) < LIGHT
    pen.fillStyle = down(pen, -size * 0.74, size * 0.02, lost ? readable(material.fill) : material.fill)
    pen.fillText(text, 0, 0)
  })
}

/** One line of letters as a picture that fits it. */
export function lettering(text: string, letters: Letters): Picture {
  const { size, face = 'lilita', fit } = letters
  let width = 0
  paint(1, 1, (pen) => {
    pen.font = `${size}px ${face}`
    width = pen.measureText(text).width
  })
  const room = size * 0.3
  const wide = Math.min(width, fit ?? width) + 2 * room
  return paint(wide, size * 1.5, (pen) => write(pen, text, wide / 2, size, { ...letters, align: 'center' }))
}

/** Plain words for panels and help pages, wrapped at a width; answers where the next line would stand. */
export function paragraph(
  pen: Pen,
  text: string,
  x: number,
  y: number,
  {
    size = 24,
    face = 'paytone' as Face,
    colour = '#fff',
    width = 600,
    line = 1.35,
    align = 'center' as Letters['align'],
  } = {},
): number {
  apart(pen, { font: `${size}px ${face}`, fillStyle: colour, textAlign: align }, () => {
    for (const part of text.split('\n')) {
      let row = ''
      for (const word of part.split(' ')) {
        const longer = row ? `${row} ${word}` : word
        if (row && pen.measureText(longer).width > width) {
          pen.fillText(row, x, y)
          y += size * line
          row = word
        } else row = longer
      }
      pen.fillText(row, x, y)
      y += size * line
    }
  })
  return y
}
