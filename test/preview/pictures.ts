import { createCanvas, type SKRSContext2D } from '@napi-rs/canvas'

type Draw = (pen: SKRSContext2D, width: number, height: number) => void

const text = (letters: string, x: number, y: number, size: number) => (pen: SKRSContext2D) => {
  pen.font = `bold ${size}px sans-serif`
  pen.textAlign = 'center'
  pen.textBaseline = 'middle'
  pen.lineWidth = size / 6
  pen.lineJoin = 'round'
  pen.strokeStyle = '#5a1d00'
  pen.strokeText(letters, x, y)
  pen.fillText(letters, x, y)
}

const plate =
  (color: string, letters = ''): Draw =>
  (pen, width, height) => {
    pen.fillStyle = color
    pen.beginPath()
    pen.roundRect(2, 2, width - 4, height - 4, 14)
    pen.fill()
    pen.strokeStyle = '#fff'
    pen.lineWidth = 3
    pen.stroke()
    pen.fillStyle = '#fff'
    // The letters stand in the upper half, so that a picture that is upside down shows.
    text(letters, width / 2, height * 0.4, Math.min(30, height / 2))(pen)
  }

const coin =
  (squeeze = 1, color = '#ffc61a'): Draw =>
  (pen, width, height) => {
    pen.translate(width / 2, height / 2)
    pen.scale(Math.max(0.15, squeeze), 1)
    pen.fillStyle = color
    pen.beginPath()
    pen.arc(0, 0, width / 2 - 3, 0, 7)
    pen.fill()
    pen.strokeStyle = '#8a5200'
    pen.lineWidth = 4
    pen.stroke()
    pen.fillStyle = '#fff'
    text('$', 0, 0, height * 0.6)(pen)
  }

/** Two cells for each digit, then a cell for each mark. */
const digits: Draw = (pen, width, height) => {
  const cell = width / 24
  pen.fillStyle = '#ffe14d'
  for (let digit = 0; digit < 10; digit++) text(String(digit), (digit * 2 + 1) * cell, height / 2, height * 0.9)(pen)
  ;['.', ',', ':'].forEach((mark, i) => {
    text(mark, (20.5 + i) * cell, height / 2, height * 0.9)(pen)
  })
}

/** The pictures that the preview page asks for: size and drawing by path. */
const PICTURES: Record<string, [width: number, height: number, draw: Draw]> = {
  'digits.png': [480, 44, digits],
  'button.png': [200, 80, plate('#1f7a3d', 'PRESS')],
  'pressed.png': [200, 80, plate('#0f3d1e', 'DOWN')],
  'disabled.png': [200, 80, plate('#777', 'OFF')],
  'panel.png': [120, 120, plate('#3d2a7a')],
  'row.png': [280, 60, plate('#274b8f')],
  'portrait.png': [90, 90, plate('#7a7a7a', '?')],
  'face.png': [
    300,
    200,
    (pen, w, h) => {
      const sky = pen.createLinearGradient(0, 0, 0, h)
      sky.addColorStop(0, '#ff5a5a')
      sky.addColorStop(1, '#5a5aff')
      pen.fillStyle = sky
      pen.fillRect(0, 0, w, h)
    },
  ],
  'mask.png': [
    90,
    90,
    (pen, w, h) => {
      pen.fillStyle = '#fff'
      pen.beginPath()
      pen.arc(w / 2, h / 2, w / 2, 0, 7)
      pen.fill()
    },
  ],
  'star.png': [
    64,
    64,
    (pen, w) => {
      pen.fillStyle = '#fff7a8'
      pen.translate(w / 2, w / 2)
      pen.beginPath()
      for (let i = 0; i < 10; i++) {
        const radius = i % 2 ? w * 0.2 : w * 0.48
        pen.lineTo(Math.sin((i * Math.PI) / 5) * radius, -Math.cos((i * Math.PI) / 5) * radius)
      }
      pen.fill()
    },
  ],
  'disc.png': [300, 300, coin(1, '#2d6fb0')],
  'token1.png': [90, 90, coin()],
  'token2.png': [90, 90, coin(1, '#e0e0e0')],
  'token3.png': [90, 90, coin(1, '#ff8a3d')],
  'bar.png': [240, 30, plate('#d2921b')],
  'cut.png': [
    260,
    80,
    (pen) => {
      const ball = (x: number, y: number, scale: number) => {
        pen.save()
        pen.translate(x, y)
        pen.scale(scale, scale)
        coin()(pen, 60, 60)
        pen.restore()
      }
      ball(50, 5, 1)
      ball(140, 0, 1)
      ball(220, 0, 0.5)
    },
  ],
  'sheet.png': [
    512,
    64,
    (pen) => {
      for (let i = 0; i < 8; i++) {
        pen.save()
        pen.translate(i * 64, 0)
        coin(Math.abs(Math.cos((i * Math.PI) / 8)))(pen, 64, 64)
        pen.restore()
      }
    },
  ],
}

const FILES: Record<string, unknown> = {
  // The same picture whole, with its empty edges cut off, and stored at half its size.
  'cut.sheet.json': {
    pages: ['cut.png'],
    frames: {
      whole: { x: 0, y: 0, w: 120, h: 80 },
      trimmed: { x: 140, y: 0, w: 60, h: 60, full: [120, 80], at: [50, 5] },
      small: { x: 220, y: 0, w: 30, h: 30, full: [60, 40], at: [25, 2.5], scale: 2 },
    },
  },

  'coin.sheet.json': {
    pages: ['sheet.png'],
    frames: Object.fromEntries(
      Array.from({ length: 8 }, (_, i) => [`coin0${i + 1}`, { x: i * 64, y: 0, w: 64, h: 64 }]),
    ),
  },
  'arm.skel.json': {
    sheet: 'coin.sheet.json',
    bones: [
      { name: 'root' },
      { name: 'upper', parent: 'root', x: 0, y: 60 },
      { name: 'hand', parent: 'upper', x: 80, y: 0 },
    ],
    slots: [
      { name: 'body', bone: 'root', picture: 'coin' },
      { name: 'elbow', bone: 'upper', picture: 'coin' },
      { name: 'hand', bone: 'hand', picture: 'small' },
    ],
    pictures: { coin: { frame: 'coin01' }, small: { frame: 'coin01', scaleX: 0.5, scaleY: 0.5 } },
    animations: {
      wave: {
        length: 1,
        bones: {
          upper: {
            turn: [
              [0, 0, 'inOut'],
              [0.5, -90, 'inOut'],
              [1, 0],
            ],
          },
        },
      },
    },
  },
}

/** What the server answers for a path below the preview's resource folder. */
export function answer(path: string): { type: string; body: Buffer | string } | undefined {
  const file = FILES[path]
  if (file) return { type: 'application/json', body: JSON.stringify(file) }
  const picture = PICTURES[path]
  if (!picture) return undefined
  const [width, height, draw] = picture
  const canvas = createCanvas(width, height)
  draw(canvas.getContext('2d'), width, height)
  return { type: 'image/png', body: canvas.toBuffer('image/png') }
}
