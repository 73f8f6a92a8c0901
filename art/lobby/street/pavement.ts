/*
 * Paints the ground in front of the houses in layers: a base gradient, one surface chosen by the
 * mood, coloured reflections, and the kerb last. The surfaces and reflections start their random
 * walks at a place that does not depend on the stretch asked for, and they take their draws before
 * testing what is visible. That order lets neighbouring stretches meet without a seam.
 */
import { apart, around, chance, down, fade, mix, type Pen } from '../../recipes/canvas'
import type { Mood } from './mood'

/** Upper edge of the pavement. */
const KERB = 540
/** The foot of the frame. High screens see the ground go on below it. */
const END = 720
/**
 * Also the height of the near layer's picture, which makes it 840 tall instead of 720.
 */
export const LOWEST = END + 120

/** The wet ground in front, with the lights of the street in it. */
export function pavement(pen: Pen, mood: Mood, from: number, to: number): void {
  pen.fillStyle = down(pen, KERB, END, mood.paving)
  // The gradient ends at END, so the last 120 rows simply keep its final colour.
  pen.fillRect(from, KERB, to - from, LOWEST - KERB)
  if (mood.ground === 'cobbles') cobbles(pen, mood, from, to)
  if (mood.ground === 'planks') planks(pen, mood, from, to)
  if (mood.ground === 'snow') drifts(pen, mood, from, to)
  mirror(pen, mood, from, to)
  kerb(pen, mood, from, to)
}

/** Rows of stones that grow towards the viewer. */
function cobbles(pen: Pen, mood: Mood, from: number, to: number): void {
  // Rows start just below the kerb, which ends at 551. Each is 1.22 times as high as the one
  // before: 9, then about 11, then 13.4.
  let [y, high, row] = [KERB + 12, 9, 0]
  while (y < LOWEST) {
    // A fresh generator per row keeps a stone's tone tied to its row and place, however many
    // stones the row above needed.
    const random = chance(mood.seed + row * 97)
    const wide = high * 2.3
    for (let x = -60 + (row % 2) * wide * 0.5; x < to + wide; x += wide) {
      const tone = random()
      const lean = random()
      if (x + wide < from) continue
      pen.beginPath()
      pen.roundRect(x + 1, y + 1, wide - 2.5 - lean * 2, high - 2, high * 0.36)
      pen.fillStyle = mix(mix('#5c3a94', '#221052', (y - KERB) / 150), tone > 0.5 ? '#a05a94' : '#1c0c4a', tone * 0.26)
      pen.fill()
      apart(pen, { fillStyle: fade('#ffc8b0', 0.12 + tone * 0.12) }, () => {
        pen.beginPath()
        pen.roundRect(x + 3, y + 1.6, wide - 8, Math.max(1.4, high * 0.16), 1)
        pen.fill()
      })
    }
    y += high
    high *= 1.22
    row++
  }
}

function planks(pen: Pen, mood: Mood, from: number, to: number): void {
  let [y, high, row] = [KERB + 12, 11, 0]
  while (y < LOWEST) {
    const random = chance(mood.seed + row * 89)
    // Width and tone are drawn even for planks left of the piece, since the next plank's place
    // depends on them.
    for (let x = -120 * random(); x < to + 10; ) {
      const wide = 130 + random() * 120
      const tone = random()
      if (x + wide > from) {
        pen.fillStyle = mix(
          mix('#6c4a80', '#1e1650', (y - KERB) / 150),
          tone > 0.5 ? '#d08a7a' : '#241a54',
          tone * 0.26,
        )
        pen.fillRect(x, y, wide - 2, high - 2)
        pen.fillStyle = fade('#ffd8b8', 0.22)
        pen.fillRect(x, y, wide - 2, 1.4)
        pen.fillStyle = fade('#1a0e3c', 0.5)
        pen.fillRect(x + 5, y + high * 0.4, 2.6, 2.6)
        pen.fillRect(x + wide - 10, y + high * 0.4, 2.6, 2.6)
      }
      x += wide
    }
    y += high
    high *= 1.24
    row++
  }
}

function drifts(pen: Pen, mood: Mood, from: number, to: number): void {
  const random = chance(mood.seed * 3)
  for (let row = 0; row < 6; row++) {
    // The rows sit at 556, 567, 588, 619, 660 and 711. Each is filled down to the bottom, so they
    // must be drawn from far to near. The first wave rises at most 4, to 552, and so stays clear
    // of the kerb.
    const y = KERB + 16 + row * row * 5 + row * 6
    const [a, b] = [random() * 7, random() * 7]
    pen.beginPath()
    pen.moveTo(from - 4, LOWEST)
    // The waves depend on the street position alone, not on where the piece begins, so the snow
    // lines go on across pieces.
    const line = (x: number) => y + Math.sin(x / 97 + a) * (3 + row) + Math.sin(x / 41 + b) * (1 + row * 0.5)
    for (let x = from - 4; x <= to + 4; x += 4) pen.lineTo(x, line(x))
    pen.lineTo(to + 4, LOWEST)
    pen.fillStyle = down(pen, y - 4, y + 44, [
      mix('#c4c8ff', '#8488ec', row * 0.15),
      mix('#7a80e0', '#30349c', row * 0.17),
    ])
    pen.fill()
  }
}

/** Long soft lights below lamps, windows and the games' doors. */
function mirror(pen: Pen, mood: Mood, from: number, to: number): void {
  const random = chance(mood.seed * 5)
  // Adding light to pale snow would soon end in plain white, so snow uses 'overlay', at a higher
  // strength.
  const strength = mood.ground === 'snow' ? 0.8 : 0.5
  apart(pen, { globalCompositeOperation: mood.ground === 'snow' ? 'overlay' : 'lighter' }, () => {
    for (let x = -30; x < to + 120; x += 24 + random() * 40) {
      const wide = 16 + random() * 40
      const colour = random() > 0.3 ? '#ff9a3c' : mood.garland[Math.floor(random() * mood.garland.length)]!
      const long = 90 + random() * 130
      const lit = strength * (0.5 + random() * 0.5)
      if (x + wide > from && x - wide < to) streak(pen, x, KERB + 10, wide, long, fade(colour, lit), fade(colour, 0))
    }
  })
}

/** A light that is brightest at its upper end and soft on both sides. */
function streak(pen: Pen, x: number, y: number, wide: number, long: number, colour: string, gone: string): void {
  pen.save()
  pen.beginPath()
  pen.rect(x - wide, y, 2 * wide, long)
  pen.clip()
  // The unit circle becomes an ellipse whose lower end meets the clip exactly, as 0.12 + 0.88 = 1.
  // For a length of 100 the brightest point lies 12 below the upper end, and the part above that
  // end is cut off.
  pen.translate(x, y + long * 0.12)
  pen.scale(wide, long * 0.88)
  pen.fillStyle = around(pen, [0, 0], 1, [colour, gone])
  pen.fillRect(-1, -1, 2, 2)
  pen.restore()
}

function kerb(pen: Pen, mood: Mood, from: number, to: number): void {
  const stone = mood.ground === 'snow' ? '#e4e4ff' : mix(mood.haze, '#ffc8a0', 0.4)
  pen.fillStyle = down(pen, KERB - 3, KERB + 12, [
    mix(stone, '#ffffff', 0.25),
    [0.3, stone],
    mix(stone, '#1c0a48', 0.65),
  ])
  pen.fillRect(from, KERB - 3, to - from, 14)
  pen.fillStyle = fade('#12042e', 0.5)
  // Joints lie on multiples of 74 along the whole street. A piece from 320 starts at 296, so a
  // joint cut by its left edge is still drawn.
  for (let x = Math.floor(from / 74) * 74; x < to; x += 74) pen.fillRect(x, KERB - 3, 2, 14)
}
