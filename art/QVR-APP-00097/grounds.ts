import { firs, ground, rays, ridge, sky, stars, vignette } from '../recipes/backdrop'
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
  paint,
  type Stops,
  scenery,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { FIVE_BY_THREE, reelFrame, reelGround, windowSize } from '../recipes/frame'
import { ball } from './goat'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]
/** Where the grass begins, and where high screens end. */
const [PITCH, FOOT] = [560, 840]

/** Everybody who can walk has come. */
const VILLAGE = ['🐮', '🐷', '🐔', '🐰', '🐴', '🐻', '🦊', '🐑'] as const
const fans = () => Promise.all(VILLAGE.map((one) => figure(one, 128)))

// The village

interface Hour {
  evening: boolean
  sky: Stops
  snow: readonly [string, string]
  hills: readonly [string, string, string]
  grass: readonly [string, string]
}
const NOON: Hour = {
  evening: false,
  sky: ['#2f9af0', [0.4, '#8ad8ff'], [0.72, '#e8fbff'], '#fff6d8'],
  snow: ['#ffffff', '#8fb4e0'],
  hills: ['#8fd860', '#58b43c', '#2f8a2c'],
  grass: ['#6cc83c', '#2f9a2e'],
}
const SUNSET: Hour = {
  evening: true,
  sky: ['#3a2a8c', [0.3, '#c8488c'], [0.58, '#ff9a5a'], [0.78, '#ffe08a'], '#ffe9a8'],
  snow: ['#ffd8c0', '#8a5a9c'],
  hills: ['#a8a040', '#5a8a38', '#2a5a34'],
  grass: ['#7ab438', '#2a7a30'],
}

function mountain(pen: Pen, [x, top]: Point, half: number, foot: number, [light, shade]: Hour['snow']): void {
  const high = foot - top
  const at = (dx: number, dy: number): Point => [x + dx * half, top + dy * high]
  const trace = (...places: readonly Point[]) => {
    for (const [dx, dy] of places) pen.lineTo(...at(dx, dy))
  }
  const right: readonly Point[] = [
    [0.12, 0.1],
    [0.2, 0.26],
    [0.36, 0.34],
    [0.5, 0.52],
    [0.72, 0.7],
    [1, 1],
  ]
  const rock = mix(shade, '#5a6a9c', 0.4)
  fill(pen, down(pen, top, foot, [mix(rock, light, 0.35), mix(rock, light, 0.6)]), () => {
    trace([-1, 1], [-0.66, 0.68], [-0.5, 0.56], [-0.34, 0.3], [-0.16, 0.18], [0, 0], ...right)
  })
  // The side in the shade
  fill(pen, fade(rock, 0.65), () => {
    trace([0, 0], ...right, [0.3, 1], [0.2, 0.74], [0.04, 0.56], [0.12, 0.36], [-0.02, 0.2])
  })
  const cap: readonly Point[] = [
    [0.5, 0.52],
    [0.4, 0.5],
    [0.34, 0.58],
    [0.22, 0.44],
    [0.14, 0.56],
    [0.02, 0.4],
    [-0.08, 0.54],
    [-0.2, 0.42],
    [-0.3, 0.56],
    [-0.44, 0.46],
  ]
  fill(pen, down(pen, top, top + high * 0.56, ['#ffffff', light]), () => {
    trace([-0.34, 0.3], [-0.16, 0.18], [0, 0], ...right.slice(0, 4), ...cap)
  })
  fill(pen, fade(shade, 0.55), () => {
    trace([0, 0], ...right.slice(0, 4), ...cap.slice(0, 4), [0.08, 0.3], [-0.02, 0.2])
  })
}

/** A house of wood with flowers before its windows. */
function chalet(pen: Pen, x: number, foot: number, width: number, { evening }: Hour): void {
  const high = width * 0.52
  const wood = evening ? ['#a85a30', '#5a2a1c'] : ['#d88a4a', '#8a4a22']
  fill(pen, down(pen, foot - high, foot, wood), () => pen.rect(x, foot - high, width, high))
  fill(pen, evening ? '#e8c8b0' : '#fff6e4', () => pen.rect(x, foot - high * 0.36, width, high * 0.36))
  for (const at of [0.14, 0.42, 0.7]) {
    const left = x + width * at
    const lit = evening ? ['#fff3b0', '#ffb84a'] : ['#d8f2ff', '#5a9ac0']
    fill(pen, '#ffffff', () => pen.rect(left - 2, foot - high * 0.84, width * 0.17 + 4, high * 0.34))
    fill(pen, down(pen, foot - high * 0.82, foot - high * 0.5, lit), () =>
      pen.rect(left, foot - high * 0.82, width * 0.17, high * 0.3),
    )
    if (evening) glow(pen, [left + width * 0.08, foot - high * 0.66], width * 0.22, '#ffc45a', 0.5)
    for (let i = 0; i < 4; i++)
      oval(pen, i % 2 ? '#ff4a5a' : '#ff8ab0', [left + i * width * 0.055, foot - high * 0.47], width * 0.035)
  }
  fill(
    pen,
    down(pen, foot - high * 1.75, foot - high * 0.9, evening ? ['#8a4a4a', '#4a2230'] : ['#d85a3a', '#9a2f20']),
    () => {
      pen.moveTo(x - width * 0.14, foot - high * 0.86)
      pen.lineTo(x + width / 2, foot - high * 1.8)
      pen.lineTo(x + width * 1.14, foot - high * 0.86)
      pen.lineTo(x + width * 1.05, foot - high * 0.8)
      pen.lineTo(x + width / 2, foot - high * 1.56)
      pen.lineTo(x - width * 0.05, foot - high * 0.8)
    },
  )
}

function church(pen: Pen, x: number, foot: number, { evening }: Hour): void {
  fill(pen, down(pen, foot - 150, foot, evening ? ['#ffe0c0', '#a86a70'] : ['#ffffff', '#d8d0c0']), () => {
    pen.rect(x, foot - 150, 40, 150)
    pen.rect(x + 30, foot - 70, 76, 70)
  })
  fill(pen, evening ? '#7a3a4a' : '#c84a34', () => {
    pen.moveTo(x - 6, foot - 148)
    pen.lineTo(x + 20, foot - 232)
    pen.lineTo(x + 46, foot - 148)
    pen.moveTo(x + 34, foot - 68)
    pen.lineTo(x + 52, foot - 104)
    pen.lineTo(x + 100, foot - 104)
    pen.lineTo(x + 114, foot - 68)
  })
  oval(pen, '#ffd24a', [x + 20, foot - 124], 11)
  fill(pen, evening ? '#ffd884' : '#5a8ab0', () => pen.roundRect(x + 13, foot - 98, 14, 28, [7, 7, 0, 0]))
}

/** Grass in stripes, with the lines of the pitch. */
function pitch(pen: Pen, [light, dark]: readonly [string, string]): void {
  fill(pen, down(pen, PITCH, HEIGHT, [light, dark]), () => pen.rect(0, PITCH, WIDTH, FOOT - PITCH))
  for (let i = -9; i < 9; i += 2)
    fill(pen, 'rgba(255,255,255,.12)', () => {
      pen.moveTo(640 + i * 96, PITCH)
      pen.lineTo(640 + (i + 1) * 96, PITCH)
      pen.lineTo(640 + (i + 1) * 190, FOOT)
      pen.lineTo(640 + i * 190, FOOT)
    })
  fill(pen, 'rgba(255,255,255,.85)', () => pen.rect(0, PITCH + 16, WIDTH, 5))
}

/** Spectators side by side, of whom every other stands a little higher. */
function row(
  pen: Pen,
  crowd: readonly Picture[],
  from: number,
  to: number,
  y: number,
  size: number,
  seed: number,
): void {
  const random = chance(seed)
  for (let x = from, i = seed; x < to; x += size * 0.72, i++)
    apart(pen, { shadowColor: 'rgba(0,20,0,.45)', shadowBlur: 6 }, () => {
      pen.translate(x, y - (i % 2) * size * 0.16 - random() * size * 0.12)
      pen.rotate((random() - 0.5) * 0.3)
      pen.drawImage(crowd[(i * 3) % crowd.length]!, -size / 2, -size / 2, size, size)
    })
}

function fence(pen: Pen, y: number): void {
  const wood = down(pen, y, y + 66, ['#fff6e0', '#d8b078'])
  apart(pen, { shadowColor: 'rgba(0,20,0,.4)', shadowBlur: 5, shadowOffsetY: 3 }, () => {
    fill(pen, wood, () => {
      pen.rect(0, y + 14, WIDTH, 11)
      pen.rect(0, y + 40, WIDTH, 11)
    })
    for (let x = 0; x < WIDTH; x += 34)
      fill(pen, wood, () => {
        pen.moveTo(x, y + 66)
        pen.lineTo(x, y + 6)
        pen.lineTo(x + 9, y - 4)
        pen.lineTo(x + 18, y + 6)
        pen.lineTo(x + 18, y + 66)
      })
  })
}

/** Little flags on a string. */
function bunting(pen: Pen, from: Point, to: Point, sag: number): void {
  const at = (t: number): Point => [
    from[0] + (to[0] - from[0]) * t,
    from[1] + (to[1] - from[1]) * t + sag * 4 * t * (1 - t),
  ]
  apart(pen, { strokeStyle: '#fff6e0', lineWidth: 3 }, () => {
    pen.beginPath()
    for (let t = 0; t <= 1.001; t += 0.05) pen.lineTo(...at(t))
    pen.stroke()
  })
  const count = Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) / 34)
  for (let i = 0; i < count; i++) {
    const [x, y] = at((i + 0.5) / count)
    fill(pen, ['#e0222c', '#ffffff', '#ffc93a', '#2a8ae0'][i % 4]!, () => {
      pen.moveTo(x - 12, y)
      pen.lineTo(x + 12, y)
      pen.lineTo(x, y + 27)
    })
  }
}

async function village(hour: Hour): Promise<Picture> {
  const crowd = await fans()
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, hour.sky)
    const sun: Point = hour.evening ? [130, 300] : [980, 90]
    rays(pen, sun, 1300, '#fff3c0', { count: 22, strength: hour.evening ? 0.3 : 0.22 })
    glow(pen, sun, hour.evening ? 260 : 180, '#fff6c8', 0.9)
    mountain(pen, [1230, 74], 340, 470, hour.snow)
    mountain(pen, [320, 40], 380, 470, hour.snow)
    mountain(pen, [930, 30], 400, 470, hour.snow)
    const far = ridge(390, 60, 3)
    ground(pen, WIDTH, HEIGHT, far, [hour.hills[0], hour.hills[1]], '#ffffff')
    firs(pen, WIDTH, far, { count: 26, size: 74, colour: hour.hills[2], light: hour.hills[0], seed: 4 })
    const near = ridge(456, 44, 8)
    ground(pen, WIDTH, HEIGHT, near, [hour.hills[0], hour.hills[2]], '#ffffff')
    // Wide screens show what stands nearer to the reels, too.
    chalet(pen, 16, 486, 120, hour)
    church(pen, 186, 470, hour)
    chalet(pen, 988, 488, 116, hour)
    chalet(pen, 1136, 478, 128, hour)
    pitch(pen, hour.grass)
    row(pen, crowd, 20, 1280, 506, 84, 5)
    fence(pen, 522)
    bunting(pen, [-10, 78], [330, 160], 24)
    bunting(pen, [950, 160], [1290, 78], 24)
    vignette(pen, WIDTH, HEIGHT, hour.evening ? '#2a0a3c' : '#0a3a5a', 0.35)
  })
}

export const noon = (): Promise<Picture> => village(NOON)
export const sunset = (): Promise<Picture> => village(SUNSET)

// The large grounds

interface Arena {
  sky: Stops
  stand: readonly [string, string]
  shirts: readonly string[]
  light: string
  grass: readonly [string, string]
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
  const top = (x: number) => 210 - 74 * ((x - 640) / 840) ** 2
  fill(pen, down(pen, 130, PITCH, [dark, light]), () => {
    pen.moveTo(0, PITCH)
    for (let x = 0; x <= WIDTH; x += 40) pen.lineTo(x, top(x))
    pen.lineTo(WIDTH, PITCH)
  })
  const random = chance(7)
  for (let tier = 0; tier < 24; tier++) {
    const near = tier / 23
    const size = 5 + 7 * near
    for (let x = (tier % 2) * size; x < WIDTH; x += size * 2.1) {
      if (random() < 0.07) continue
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
  apart(pen, { globalCompositeOperation: 'lighter' }, () =>
    fill(pen, around(pen, [x, y], 620, [fade(light, 0.42), fade(light, 0)]), () => {
      pen.moveTo(x - 40, y)
      pen.lineTo(x + 40, y)
      pen.lineTo(x + aim + 190, y + 620)
      pen.lineTo(x + aim - 190, y + 620)
    }),
  )
  fill(pen, '#1a2248', () => pen.rect(x - 6, y, 12, 190))
  fill(pen, '#2a3468', () => pen.roundRect(x - 66, y - 36, 132, 72, 9))
  for (let i = 0; i < 12; i++) {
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

// The reels

/** The pitch from above, one reel for each stripe of its grass. */
export function reels(colour = theme.main): Picture {
  const [width, height] = windowSize(FIVE_BY_THREE)
  return paint(width, height, (pen) => {
    // The shade of a pitch is of its own colour.
    const deep = mix(colour, '#000000', 0.78)
    pen.drawImage(reelGround({ ...theme, deep }, undefined, colour), 0, 0)
    apart(pen, { strokeStyle: 'rgba(255,255,255,.26)', lineWidth: 5 }, () => {
      pen.beginPath()
      pen.moveTo(width / 2, 0)
      pen.lineTo(width / 2, height)
      pen.moveTo(width / 2 + 92, height / 2)
      pen.arc(width / 2, height / 2, 92, 0, 7)
      for (const x of [-4, width - 126]) pen.rect(x, height / 2 - 130, 130, 260)
      pen.stroke()
    })
  })
}

/** Posts as white as those of a goal, with a ball in each corner. */
export const frame = (): Picture =>
  reelFrame(theme, { inlay: '#eef3ff' }, (pen, width, height) => {
    for (const x of [-12, width + 12]) for (const y of [-12, height + 12]) ball(pen, [x, y], 25, x + y)
  })
