import { mix, type Picture, paint } from '../recipes/canvas'

export interface Yarn {
  /** Width of a stitch. */
  stitch?: number
  /** How much light and shadow there is on it, 0 to 1. */
  depth?: number
  /** Its edge is as smooth as that of the picture; otherwise it goes from stitch to stitch. */
  smooth?: boolean
}

const hex = (...channels: number[]) =>
  `#${channels.map((one) => Math.round(one).toString(16).padStart(2, '0')).join('')}`

/** The picture knitted from wool: each stitch has the colour that is there. */
export function knitted(picture: Picture, { stitch = 5, depth = 1, smooth = true }: Yarn = {}): Picture {
  const { width, height } = picture
  const high = stitch * 0.86
  const [cols, rows] = [Math.ceil(width / stitch), Math.ceil(height / high)]
  const small = paint(cols, rows, (pen) => pen.drawImage(picture, 0, 0, width / stitch, height / high))
  const { data } = small.getContext('2d').getImageData(0, 0, cols, rows)
  return paint(width, height, (pen) => {
    if (smooth) {
      pen.drawImage(picture, 0, 0)
      pen.globalCompositeOperation = 'source-atop'
    }
    for (const [thick, shade, part] of [
      [0.62, '#24063a', 0.42],
      [0.46, '#000000', 0],
      [0.13, '#ffffff', 0.3],
    ] as const) {
      pen.lineWidth = stitch * thick
      for (let row = 0; row < rows; row++)
        for (let col = 0; col < cols; col++) {
          const i = 4 * (row * cols + col)
          if (data[i + 3]! < (smooth ? 30 : 120)) continue
          pen.strokeStyle = mix(hex(data[i]!, data[i + 1]!, data[i + 2]!), shade, part * depth)
          const [x, y] = [(col + 0.5) * stitch, (row + 0.5) * high]
          // Both halves of a stitch lean towards its middle.
          pen.beginPath()
          for (const side of [-1, 1]) {
            pen.moveTo(x + side * stitch * 0.3, y - stitch * 0.36)
            pen.lineTo(x + side * stitch * 0.12, y + stitch * 0.4)
          }
          pen.stroke()
        }
    }
  })
}
