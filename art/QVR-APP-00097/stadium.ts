/*
 * Paints the two larger grounds, town and cup, from one recipe: an Arena holds the colours and
 * arena does the drawing. It waits for the fans, then works from the sky forwards to the boards,
 * each layer covering the foot of the one behind. The heights hang on PITCH, the line where stand
 * and grass meet, so stand and boards move with it.
 */
import { sky, stars, vignette } from '../recipes/backdrop'
import {
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  type Stops,
  scenery,
} from '../recipes/canvas'
import { ball } from './goat'
import { fans, HEIGHT, PITCH, pitch, row, WIDTH } from './grounds'

interface Arena {
  sky: Stops
  stand: readonly [string, string]
  shirts: readonly string[]
  light: string
  grass: readonly [string, string]
  /**
   * Besides adding fireworks, this recolours the boards and changes the last number given to row.
   */
  final: boolean
}
const TOWN: Arena = {
  sky: ['#081a5a', [0.5, '#2a5ad0'], '#8ad0ff'],
  stand: ['#2a4a9c', '#0c1a4c'],
  shirts: ['#ffffff', '#5ab8ff', '#e0222c', '#ffd24a', '#9ad8ff', '#2a5ad8'],
  light: '#e8f6ff',
  grass: ['#4ac85a', '#147a48'],
  final: false,
}
const CUP: Arena = {
  sky: ['#14063c', [0.45, '#5a1a9c'], '#d84a9c'],
  stand: ['#7a2a9c', '#240a44'],
  shirts: ['#ffd24a', '#ffffff', '#ff5a6e', '#ffb02a', '#ff8ad0', '#e0222c'],
  light: '#fff3b8',
  grass: ['#5ad84a', '#148a3a'],
  final: true,
}

/** Rows of people, smaller and darker the further up they sit. */
function stand(pen: Pen, { stand: [light, dark], shirts }: Arena): void {
  // The upper edge of the stand is a shallow curve: 210 in the middle and about 167 at the left
  // end, so the sides rise higher.
  const top = (x: number) => 210 - 74 * ((x - 640) / 840) ** 2
  fill(pen, down(pen, 130, PITCH, [dark, light]), () => {
    pen.moveTo(0, PITCH)
    for (let x = 0; x <= WIDTH; x += 40) pen.lineTo(x, top(x))
    pen.lineTo(WIDTH, PITCH)
  })
  // A fixed seed gives the same crowd at each painting. An extra call of random anywhere in the
  // loop would reshuffle everyone after it.
  const random = chance(7)
  for (let tier = 0; tier < 24; tier++) {
    const near = tier / 23
    const size = 5 + 7 * near
    // Odd tiers start one size further in, about half a step of 2.1 sizes, so heads show between
    // those of the next tier.
    for (let x = (tier % 2) * size; x < WIDTH; x += size * 2.1) {
      if (random() < 0.07) continue
      // The power 1.2 packs the far tiers closer. The nearest begins at PITCH - 54, and the boards
      // painted later hide its lower part.
      const y = top(x) + 16 + (PITCH - 70 - top(x)) * near ** 1.2
      const shirt = mix(dark, shirts[Math.floor(random() * shirts.length)]!, 0.35 + 0.6 * near)
      fill(pen, shirt, () => pen.roundRect(x - size * 0.8, y, size * 1.6, size * 1.9, size * 0.6))
      oval(
        pen,
        mix(dark, ['#ffe0c0', '#f0b484', '#c88a5a', '#fff2e0'][Math.floor(random() * 4)]!, 0.4 + 0.55 * near),
        [x, y - size * 0.3],
        size * 0.62,
      )
    }
  }
}

/** A mast with many lamps, and the beam that comes from them. */
function floodlight(pen: Pen, [x, y]: Point, aim: number, light: string): void {
  // Lighter adds the beam to what is behind it, so the crowd shines through instead of being
  // covered.
  apart(pen, { globalCompositeOperation: 'lighter' }, () =>
    fill(pen, around(pen, [x, y], 620, [fade(light, 0.42), fade(light, 0)]), () => {
      pen.moveTo(x - 40, y)
      pen.lineTo(x + 40, y)
      // The beam widens from 80 to 380 on its way down, and aim shifts its foot sideways: the mast
      // at 96 with 240 lights the ground around 336.
      pen.lineTo(x + aim + 190, y + 620)
      pen.lineTo(x + aim - 190, y + 620)
    }),
  )
  fill(pen, '#1a2248', () => pen.rect(x - 6, y, 12, 190))
  fill(pen, '#2a3468', () => pen.roundRect(x - 66, y - 36, 132, 72, 9))
  for (let i = 0; i < 12; i++) {
    // Four columns by three rows: lamp 6 sits at x + 16 and y.
    const at: Point = [x - 48 + (i % 4) * 32, y - 22 + Math.floor(i / 4) * 22]
    oval(pen, '#ffffff', at, 9)
    glow(pen, at, 38, light, 0.5)
  }
}

/** Boards along the pitch. */
function boards(pen: Pen, { final }: Arena): void {
  fill(pen, down(pen, PITCH - 44, PITCH + 4, final ? ['#ffd24a', '#d8701c'] : ['#ffffff', '#a8c8f0']), () =>
    pen.rect(0, PITCH - 44, WIDTH, 48),
  )
  // Balls and arrows take turns every 60, with an arrow first; i also serves as the turn of the
  // ball.
  for (let x = 30, i = 0; x < WIDTH; x += 60, i++)
    if (i % 2) ball(pen, [x, PITCH - 20], 15, i)
    else
      fill(pen, final ? '#a8101c' : '#2a5ad8', () => {
        pen.moveTo(x - 22, PITCH - 34)
        pen.lineTo(x + 10, PITCH - 34)
        pen.lineTo(x + 22, PITCH - 20)
        pen.lineTo(x + 10, PITCH - 6)
        pen.lineTo(x - 22, PITCH - 6)
      })
}

/** A rocket that has burst. */
function firework(pen: Pen, at: Point, radius: number, colour: string): void {
  glow(pen, at, radius * 1.1, colour, 0.5)
  for (let ring = 1; ring <= 3; ring++)
    for (let i = 0; i < 18; i++) {
      // Eighteen sparks, 20 degrees apart; each ring is twisted a little so that they do not line
      // up in spokes.
      const turn = (i * Math.PI) / 9 + ring * 0.1
      const reach = (radius * ring) / 3
      oval(
        pen,
        ring === 3 ? '#ffffff' : colour,
        [at[0] + Math.cos(turn) * reach, at[1] + Math.sin(turn) * reach + ring * 3],
        1.2 + ring * 0.8,
      )
    }
}

async function arena(one: Arena): Promise<Picture> {
  // Fetched before painting starts, since the painting function itself cannot wait.
  const crowd = await fans()
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, one.sky)
    stars(pen, WIDTH, 200, 90, 5)
    if (one.final)
      for (const [x, y, radius, colour] of [
        [44, 60, 46, '#ff6aa0'],
        [262, 90, 62, '#ffd24a'],
        [1010, 96, 66, '#ffb02a'],
        [1224, 62, 50, '#7ae0ff'],
      ] as const)
        firework(pen, [x, y], radius, colour)
    stand(pen, one)
    for (const [x, aim] of [
      [96, 240],
      [1184, -240],
    ] as const)
      floodlight(pen, [x, 176], aim, one.light)
    pitch(pen, one.grass)
    row(pen, crowd, 20, 1280, 492, 88, one.final ? 3 : 6)
    boards(pen, one)
    vignette(pen, WIDTH, HEIGHT, '#05021c', 0.5)
  })
}

export const town = (): Promise<Picture> => arena(TOWN)
export const cup = (): Promise<Picture> => arena(CUP)
