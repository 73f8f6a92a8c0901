import { along, apart, fade, type Picture, paint, type Stops } from './canvas'

/** The picture's shape in one colour. */
export function silhouette(picture: Picture, colour: string): Picture {
  return paint(picture.width, picture.height, (pen) => {
    pen.drawImage(picture, 0, 0)
    pen.globalCompositeOperation = 'source-in'
    pen.fillStyle = colour
    pen.fillRect(0, 0, picture.width, picture.height)
  })
}

/** A line around the picture, drawn outwards: leave room for it. */
export function outlined(picture: Picture, width: number, colour: string): Picture {
  const shape = silhouette(picture, colour)
  const steps = Math.max(12, Math.ceil(width * 4))
  return paint(picture.width, picture.height, (pen) => {
    for (let i = 0; i < steps; i++) {
      const turn = (2 * Math.PI * i) / steps
      pen.drawImage(shape, Math.cos(turn) * width, Math.sin(turn) * width)
    }
    pen.drawImage(picture, 0, 0)
  })
}

export interface Relief {
  /** How far light and shadow reach in from the edge. */
  depth?: number
  light?: string
  dark?: string
  /** 0 to 1 */
  strength?: number
}

/** Lit from the upper left: a bright rim on one side, a shaded one on the other. */
export function relief(
  picture: Picture,
  { depth = 5, light = '#ffffff', dark = '#1a0838', strength = 0.7 }: Relief = {},
): Picture {
  const { width, height } = picture
  const side = (colour: string, dx: number, dy: number) =>
    paint(width, height, (pen) => {
      pen.drawImage(silhouette(picture, colour), 0, 0)
      pen.globalCompositeOperation = 'destination-out'
      pen.filter = `blur(${depth * 0.6}px)`
      pen.drawImage(silhouette(picture, '#000'), dx, dy)
    })
  return paint(width, height, (pen) => {
    pen.drawImage(picture, 0, 0)
    pen.globalCompositeOperation = 'source-atop'
    pen.globalAlpha = strength
    pen.drawImage(side(dark, -depth * 0.7, -depth), 0, 0)
    pen.drawImage(side(light, depth * 0.7, depth), 0, 0)
  })
}

/** A band of light that crosses the picture's own shape; `at` runs from 0, not there yet, to 1, gone. */
export function shine(picture: Picture, at: number, colour = '#ffffff', strength = 0.85): Picture {
  if (at <= 0 || at >= 1) return picture
  return paint(picture.width, picture.height, (pen) => {
    pen.drawImage(picture, 0, 0)
    pen.drawImage(gleam(picture, at, colour, strength), 0, 0)
  })
}

/** That light alone, to lie over the picture in a skeleton. */
export function gleam(picture: Picture, at: number, colour = '#ffffff', strength = 0.85): Picture {
  const { width, height } = picture
  return paint(width, height, (pen) => {
    pen.drawImage(picture, 0, 0)
    pen.globalCompositeOperation = 'source-in'
    const slant = height * 0.5
    const band = Math.max(width * 0.14, 18)
    const x = -slant - band + at * (width + slant + 2 * band)
    pen.transform(1, 0, -0.5, 1, 0, 0)
    pen.fillStyle = along(
      pen,
      [x + slant - band, 0],
      [x + slant + band, 0],
      [
        fade(colour, 0),
        [0.42, fade(colour, strength * 0.6)],
        [0.5, fade(colour, strength)],
        [0.58, fade(colour, strength * 0.6)],
        fade(colour, 0),
      ],
    )
    pen.fillRect(-height, 0, width + 2 * height, height)
  })
}

/** Light around the picture's shape: leave room for it. */
export function halo(picture: Picture, blur: number, colour: string, strength = 1): Picture {
  return paint(picture.width, picture.height, (pen) => {
    apart(pen, { filter: `blur(${blur}px)`, globalAlpha: strength }, () =>
      pen.drawImage(silhouette(picture, colour), 0, 0),
    )
    pen.drawImage(picture, 0, 0)
  })
}

/** As it looks when it can't be used, or has gone out. */
export function dimmed(picture: Picture, brightness = 0.55, saturation = 0.25): Picture {
  return paint(picture.width, picture.height, (pen) => {
    pen.filter = `saturate(${saturation}) brightness(${brightness})`
    pen.drawImage(picture, 0, 0)
  })
}

/** In other colours, from its darkest place to its brightest: as if carved from a stone, or glazed. */
export function toned(picture: Picture, stops: Stops): Picture {
  const { width, height } = picture
  const scale = paint(256, 1, (pen) => {
    pen.fillStyle = along(pen, [0, 0], [256, 0], stops)
    pen.fillRect(0, 0, 256, 1)
  })
  const { data: tones } = scale.getContext('2d').getImageData(0, 0, 256, 1)
  return paint(width, height, (pen) => {
    pen.drawImage(picture, 0, 0)
    const image = pen.getImageData(0, 0, width, height)
    const { data } = image
    const lightAt = (i: number) => Math.round(0.3 * data[i]! + 0.59 * data[i + 1]! + 0.11 * data[i + 2]!)
    let [darkest, brightest] = [255, 0]
    for (let i = 0; i < data.length; i += 4)
      if (data[i + 3]! > 200) [darkest, brightest] = [Math.min(darkest, lightAt(i)), Math.max(brightest, lightAt(i))]
    for (let i = 0; i < data.length; i += 4) {
      const part = (lightAt(i) - darkest) / Math.max(1, brightest - darkest)
      const tone = 4 * Math.round(255 * Math.min(1, Math.max(0, part)))
      for (let channel = 0; channel < 3; channel++) data[i + channel] = tones[tone + channel]!
    }
    pen.putImageData(image, 0, 0)
  })
}
