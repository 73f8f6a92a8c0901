import { apart, type Picture, paint } from './canvas'
import { write } from './lettering'
import { relief } from './light'
import { DUSK, type Theme } from './theme'

/** A game's name in letters that grow towards the middle and stand on a bow; `bow` is how far it rises. */
export function logo(
  text: string,
  theme: Theme = DUSK,
  { width = 560, height = 130, size = 92, bow = 14 } = {},
): Picture {
  const flat = paint(width, height, (pen) => {
    pen.font = `${size}px ${theme.face}`
    const letters = [...text]
    const gap = size * 0.04
    const swell = (i: number) => 1 + 0.16 * Math.abs((2 * i) / Math.max(1, letters.length - 1) - 1) ** 1.6
    const widths = letters.map((letter, i) => pen.measureText(letter).width * swell(i) + gap)
    const whole = widths.reduce((sum, one) => sum + one, 0)
    const fit = Math.min(1, (width - size * 0.3) / whole)
    let x = -whole / 2
    pen.translate(width / 2, height * 0.5 + size * 0.36 * fit)
    pen.scale(fit, fit)
    // The ends first, so that the letters in the middle lie above their neighbours
    const places = letters.map((letter, i) => {
      const at = x + widths[i]! / 2
      x += widths[i]!
      return { letter, at, grown: swell(i), far: (2 * at) / whole }
    })
    for (const { letter, at, grown, far } of places.sort((a, b) => Math.abs(b.far) - Math.abs(a.far)))
      apart(pen, {}, () => {
        pen.translate(at, far * far * bow - bow / 2)
        pen.rotate(far * bow * 0.006)
        write(pen, letter, 0, 0, { size: size * grown, face: theme.face, material: theme.letters })
      })
  })
  return relief(flat, { depth: 3, strength: 0.4 })
}
