/*
 * Builds the recipes for the round portraits and the special offer. A face's place in the list
 * gives its file name, the first being avatar_01.webp, so a new order puts faces under other
 * names. Each recipe gets a function that draws, not a finished picture.
 */
import { ELF, head, ORC } from '../panel/clans'
import { slim } from '../panel/slim'
import { apart, around, fade, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import type { Recipes } from '../recipes/files'
import { special } from './special'

/** Who lives on the streets: a face, and the light behind it. */
const FACES: readonly (readonly [face: string | typeof ELF, light: string, dark: string])[] = [
  [ELF, '#ffe08a', '#c2408a'],
  [ORC, '#8af0d0', '#1f6a8a'],
  ['🦊', '#b48aff', '#3a1a8a'],
  ['🐼', '#ffb0c8', '#b82a6a'],
  ['🦁', '#7ad8ff', '#1f4ab0'],
  ['🐯', '#a8f08a', '#1f7a5a'],
  ['🐺', '#ffb86a', '#a8343a'],
  ['🦉', '#8ab0ff', '#2a2a9a'],
  ['🐧', '#ffd86a', '#d0601f'],
  ['🐸', '#f0a0ff', '#6a1fa0'],
  ['🐻', '#8af0f0', '#1f5a9a'],
  ['🦄', '#b8a0ff', '#4a2ab0'],
]

async function portrait([face, light, dark]: (typeof FACES)[number]): Promise<Picture> {
  // Strings are emoji, which have to be awaited; the clan heads are drawn directly.
  const one = typeof face === 'string' ? await figure(face, 256) : head(face, 256)
  return paint(168, 168, (pen) => {
    // From here on the picture measures 84 by 84 units.
    pen.scale(2, 2)
    pen.beginPath()
    pen.arc(42, 42, 41.5, 0, 7)
    pen.clip()
    pen.fillStyle = around(pen, [36, 28], 62, [light, dark])
    pen.fillRect(0, 0, 84, 84)
    apart(pen, { fillStyle: fade('#ffffff', 0.1) }, () => {
      pen.translate(42, 46)
      for (let i = 0; i < 10; i++) {
        // The turns add up: ten of 36 degrees make a full circle. The wedges reach 70, past the
        // farthest corner at about 62, and the clip trims them.
        pen.rotate(Math.PI / 5)
        pen.beginPath()
        pen.moveTo(0, 0)
        pen.lineTo(70, -10)
        pen.lineTo(70, 10)
        pen.fill()
      }
    })
    apart(pen, { shadowColor: fade(dark, 0.9), shadowBlur: 8, shadowOffsetY: 3 }, () =>
      pen.drawImage(one, 8, 10, 68, 68),
    )
  })
}

/** What the server shows of players and offers. */
export const pictures: Recipes = {
  ...Object.fromEntries(
    FACES.map((face, i) => [`avatar_${String(i + 1).padStart(2, '0')}.webp`, slim(() => portrait(face))]),
  ),
  'special_01.webp': slim(special, 84),
}
