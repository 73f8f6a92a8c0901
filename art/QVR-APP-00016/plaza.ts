/*
 * Paints the fiesta's scenery: the plaza by day or night, the frame of the reels, the swaying
 * lanterns and the night behind the party's words. Everything is laid down from back to front, so
 * the order of the calls decides what covers what: sky, houses, pavement, flags, vignette and then
 * the two guests. The emoji pictures are awaited before a painting begins, because the painting
 * callbacks are synchronous. Pictures that repeat, such as the guest and the paper star, are made
 * once and then drawn several times.
 */
import { rays, stars, vignette } from '../recipes/backdrop'
import {
  apart,
  chance,
  down,
  fade,
  fill,
  fillAll,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  scenery,
  starPath,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame } from '../recipes/frame'
import { outlined, relief } from '../recipes/light'
import { type Frames, sequence } from '../recipes/sheet'
import type { Theme } from '../recipes/theme'
import { burst, flags } from './fiesta'
import { fringe, sombrero, TISSUE } from './pinata'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]

/** The plaza after dark. */
export const night: Theme = { ...theme, deep: '#0d0630', main: '#3d2bab' }

/**
 * Pixels of the 1280 by 720 picture. The roof is measured from the top, and x may be negative, as
 * with the house at -30 that the left edge cuts off.
 */
interface House {
  x: number
  width: number
  roof: number
  wall: string
  shutters: string
}

/** A painted house with a cornice, shutters and flowers. */
function house(pen: Pen, { x, width, roof, wall, shutters }: House, isNight: boolean): void {
  // Night passes the flat colours through one mix with dark blue. The lit panes below do not go
  // through it, which is why they stay bright.
  const paintOf = (colour: string) => (isNight ? mix(colour, '#1a0d5e', 0.62) : colour)
  pen.fillStyle = down(pen, roof, HEIGHT, [
    mix(paintOf(wall), '#ffffff', 0.16),
    paintOf(wall),
    mix(paintOf(wall), '#30002a', 0.3),
  ])
  // The height is the whole picture's, so the wall runs past the bottom edge, where the canvas
  // cuts it off.
  pen.fillRect(x, roof, width, HEIGHT)
  // Two ledges, given as offset from the roof, height and overhang on either side. The upper one
  // starts 12 above the roof line and is 2 * 8 wider than the wall.
  for (const [rise, high, wide] of [
    [-12, 14, 8],
    [2, 6, 3],
  ] as const)
    apart(
      pen,
      { fillStyle: paintOf('#fff0cf'), shadowColor: 'rgba(40,0,30,.5)', shadowBlur: 5, shadowOffsetY: 4 },
      () => pen.fillRect(x - wide, roof + rise, width + 2 * wide, high),
    )
  const [wide, high] = [width * 0.34, width * 0.5]
  // Storeys follow until the picture ends. A house 96 wide with its roof at 112 has windows 48
  // high at 146, 268, 390, 512 and 634; the pavement painted later hides what lies below 630.
  for (let y = roof + 34; y < HEIGHT; y += high + 74) {
    const left = x + (width - wide) / 2
    // One outline serves the surround (grown by 6) and the pane (grown by 0). A radius of half the
    // width turns the top into a half circle, while the lower corners stay nearly square.
    const arch = (grown: number) => {
      pen.beginPath()
      pen.roundRect(left - grown, y - grown, wide + 2 * grown, high + 2 * grown, [
        wide / 2 + grown,
        wide / 2 + grown,
        2,
        2,
      ])
    }
    pen.fillStyle = paintOf('#fff0cf')
    arch(6)
    pen.fill()
    pen.fillStyle = isNight
      ? down(pen, y, y + high, ['#ffe79a', '#ff9a2e'])
      : down(pen, y, y + high, ['#3a1440', '#7a2f6a'])
    arch(0)
    pen.fill()
    // After the pane and before the shutters, so the light spills over the wall but the shutters
    // cover it.
    if (isNight) glow(pen, [left + wide / 2, y + high / 2], wide * 1.3, '#ffb347', 0.45)
    for (const side of [-1, 1]) {
      // Both shutters keep a gap of 0.12 of the window's width: the left one ends at left - 0.12 *
      // wide, since it starts at -0.56 and is 0.44 wide.
      const shutter = side < 0 ? left - wide * 0.56 : left + wide + wide * 0.12
      pen.fillStyle = paintOf(shutters)
      pen.fillRect(shutter, y + 8, wide * 0.44, high - 6)
      pen.fillStyle = 'rgba(0,0,0,.2)'
      for (let slat = y + 13; slat < y + high - 6; slat += 8) pen.fillRect(shutter + 3, slat, wide * 0.44 - 6, 3)
    }
    // The number depends on the window's place alone, so day and night pass the same one, for
    // example 178 + 146 = 324.
    const random = chance(Math.round(x + y))
    pen.fillStyle = paintOf('#c2501c')
    pen.fillRect(left - 8, y + high + 6, wide + 16, 12)
    for (let i = 0; i < 16; i++) {
      // Of 16 dots ten are leaves. The blossoms fall on i = 0, 3, 6 and so on, which alternate
      // between even and odd and so between pink and yellow.
      pen.fillStyle = paintOf(i % 3 ? '#2f9e3a' : ['#ff2f86', '#ffcf1a'][i % 2]!)
      pen.beginPath()
      // An end angle of 7 is more than a full turn, so the arc closes into a circle.
      pen.arc(left - 8 + (wide + 16) * random(), y + high + 3 - 9 * random(), 4 + 2 * random(), 0, 7)
      pen.fill()
    }
  }
}

/** A cactus in a hat, who has come for the music. */
async function cactus(): Promise<Picture> {
  const plant = await figure('🌵', 256)
  const shaker = await figure('🪇', 128)
  return paint(170, 190, (pen) => {
    // Plant, hat, eyes and moustache share the middle line x = 84: 6 + 156 / 2, 22 + 124 / 2, and
    // eyes 14 to either side. Move them together.
    pen.drawImage(plant, 6, 34, 156, 156)
    pen.drawImage(sombrero(240), 22, 4, 124, 69)
    for (const x of [70, 98]) {
      oval(pen, '#fff', [x, 88], 8)
      oval(pen, '#1c1024', [x + 1, 89], 4.6)
    }
    // A moustache
    fill(pen, '#2a1420', () => {
      pen.moveTo(84, 101)
      pen.bezierCurveTo(94, 96, 106, 104, 116, 98)
      pen.bezierCurveTo(112, 114, 94, 114, 84, 107)
      pen.bezierCurveTo(74, 114, 56, 114, 52, 98)
      pen.bezierCurveTo(62, 104, 74, 96, 84, 101)
    })
    pen.drawImage(shaker, 118, 62, 50, 50)
  })
}

/** The plaza by day, and in the night of the party. */
export async function plaza(isNight = false): Promise<Picture> {
  const guest = await cactus()
  return scenery((pen) => {
    pen.fillStyle = down(
      pen,
      0,
      HEIGHT,
      isNight
        ? ['#0c0638', '#3a1488', [0.6, '#a0248a'], '#30083a']
        : ['#0f8fc4', [0.25, '#3fd0d8'], [0.5, '#ffe9a0'], '#ff9a3a'],
    )
    fillAll(pen)
    if (isNight) {
      stars(pen, WIDTH, 300, 90, 5)
      for (const [at, radius, colour] of [
        [[250, 60], 92, '#ff4fa0'],
        [[420, 50], 70, '#ffd84a'],
        [[900, 56], 76, '#3fe0ff'],
        [[1060, 70], 96, '#ffae3a'],
        [[640, 40], 80, '#b07aff'],
      ] as const)
        burst(pen, at, radius, colour, radius)
    } else {
      rays(pen, [640, 130], 900, '#fff6c0', { count: 28, strength: 0.36 })
      glow(pen, [640, 100], 360, '#fff2a8', 0.7)
    }
    // The narrow houses come first because the wide ones overlap them by 6 pixels: the left one
    // ends at 184, where its neighbour has already begun at 178.
    const houses: House[] = [
      { x: 178, width: 96, roof: 112, wall: '#16a8a0', shutters: '#ffcf1a' },
      { x: 1008, width: 96, roof: 112, wall: '#7b4be0', shutters: '#ffcf1a' },
      { x: -30, width: 214, roof: 84, wall: '#ff9f1c', shutters: '#0f8f96' },
      { x: 1098, width: 214, roof: 84, wall: '#f2417e', shutters: '#1f6fd0' },
    ]
    for (const one of houses) house(pen, one, isNight)
    pen.fillStyle = down(pen, 630, HEIGHT, isNight ? ['#5a2a86', '#1c0a3c'] : ['#ffd08a', '#c4683a'])
    pen.fillRect(0, 630, WIDTH, HEIGHT)
    pen.fillStyle = fade('#fff1c4', isNight ? 0.25 : 0.7)
    pen.fillRect(0, 630, WIDTH, 4)
    // The strings mirror each other about x = 640. Their outer ends lie beyond the picture, and
    // the middle stays open from 570 to 710.
    flags(pen, [-20, 6], [570, 40], 38, 38)
    flags(pen, [710, 40], [1300, 6], 38, 38, 3)
    // Before the guests, so its darkening does not fall on them.
    vignette(pen, WIDTH, HEIGHT, isNight ? '#060220' : '#3a0a2a', isNight ? 0.6 : 0.4)
    for (const side of [0, 1])
      apart(pen, { shadowColor: 'rgba(30,0,30,.6)', shadowBlur: 12, shadowOffsetY: 5 }, () => {
        // The places mirror each other, 1280 - 88 = 1192, and a scale of -1 turns the second guest
        // round. Drawing at -85, half of the picture's 170, keeps both centred on their place. The
        // loop never undoes these moves itself, so it relies on apart to do so.
        pen.translate(side ? 1192 : 88, 446)
        pen.scale(side ? -1 : 1, 1)
        if (isNight) pen.filter = 'brightness(.86) saturate(1.1)'
        pen.drawImage(guest, -85, 0)
      })
  })
}

/** The frame around the reels, with paper flowers at its corners. */
export const frame = (): Picture =>
  reelFrame(theme, { inlay: '#0fa79b' }, (pen, w, h) => {
    // Even entries are the left corners and odd ones the right, so pink stands on the left and
    // orange on the right. Reordering the list changes the colours.
    for (const [i, at] of (
      [
        [-12, -12],
        [w + 12, -12],
        [-12, h + 12],
        [w + 12, h + 12],
      ] as const
    ).entries())
      flower(pen, at, 34, i % 2 ? '#ff7a1a' : '#ff2f86')
  })

function flower(pen: Pen, [x, y]: Point, size: number, colour: string): void {
  // From the outer ring inwards, so that the smaller petals lie on top. The ring's size also
  // serves as its turn in parts of a petal, which keeps the rings from lining up.
  for (const [ring, petals] of [
    [1, 11],
    [0.72, 9],
    [0.44, 7],
  ] as const)
    for (let i = 0; i < petals; i++)
      apart(pen, { shadowColor: 'rgba(60,0,30,.55)', shadowBlur: 3 }, () => {
        pen.translate(x, y)
        pen.rotate(((i + ring) / petals) * 2 * Math.PI)
        pen.fillStyle = down(pen, -size * ring, 0, [
          mix(colour, '#ffffff', 0.55 - ring * 0.3),
          mix(colour, '#5a0030', 0.25),
        ])
        pen.beginPath()
        // Centre and half height add up to the full radius: with size 34 the outer petals reach
        // from about 4 to 34 from the middle.
        pen.ellipse(0, -size * ring * 0.56, size * ring * 0.28, size * ring * 0.44, 0, 0, 7)
        pen.fill()
      })
  glow(pen, [x, y], size * 0.3, '#ffe066', 0.9)
}

/** A star of paper with tassels, which sways in the wind and glows. */
export function lanternFrames(prefix: string, frames: number): Frames {
  const [width, height] = [112, 176]
  const shape = paint(width, width, (pen) => {
    pen.fillStyle = '#fff'
    starPath(pen, [width / 2, 58], 50, 6, 0.52)
    pen.fill()
  })
  // With source-atop the fringe sticks only where the white star is already painted, so the paper
  // takes the star's shape.
  const flat = paint(width, width, (pen) => {
    pen.drawImage(shape, 0, 0)
    pen.globalCompositeOperation = 'source-atop'
    fringe(pen, [0, 4], width, width, 10, 1)
  })
  const star = outlined(relief(flat, { depth: 5, strength: 0.65 }), 1.5, '#5a0a3a')
  let last: Picture | undefined
  return sequence(prefix, frames, (at, i) => {
    // Painted on every third frame: 0, 3, 6 and so on. The two frames after it return the same
    // picture object.
    if (i % 3 === 0 || !last)
      last = paint(width, height, (pen) => {
        // Life is 0 at both ends and 1 halfway. It also scales the sway, so the two swings begin
        // and end with the lantern hanging straight from its upper end.
        const life = Math.sin(Math.PI * at)
        pen.translate(width / 2, 0)
        pen.rotate(0.13 * Math.sin(4 * Math.PI * at) * life)
        apart(pen, { strokeStyle: '#fff1c4', lineWidth: 2.5 }, () => {
          pen.beginPath()
          pen.moveTo(0, 0)
          pen.lineTo(0, 30)
          pen.stroke()
        })
        for (const [k, x] of [-43, 0, 43].entries())
          for (let thread = -4; thread <= 4; thread++)
            apart(pen, { strokeStyle: TISSUE[(k * 2 + Math.abs(thread)) % 6]!, lineWidth: 2 }, () => {
              const top = k === 1 ? 122 : 98
              pen.beginPath()
              pen.moveTo(x, top)
              pen.quadraticCurveTo(x + thread * 0.8, top + 16, x + thread * (1.5 + life), top + 36)
              pen.stroke()
            })
        pen.drawImage(star, -width / 2, 16)
        glow(pen, [0, 74], 52, '#fff0a0', 0.25 + 0.55 * life)
      })
    return last
  })
}

/** Behind the words of the party: a night full of light. */
export function partyNight(): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    pen.fillStyle = down(pen, 0, HEIGHT, ['#160748', '#5a168f', [0.62, '#c22a7c'], '#ff8a2a'])
    pen.fillRect(0, 0, WIDTH, HEIGHT)
    stars(pen, WIDTH, 360, 110, 8)
    rays(pen, [640, 390], 900, '#ffd84a', { count: 30, strength: 0.26 })
    // Hills with a village on them
    for (const [base, colour] of [
      [560, '#5a1270'],
      [610, '#34083f'],
    ] as const)
      fill(pen, colour, () => {
        pen.moveTo(0, HEIGHT)
        // A ridge stays within 48 of its base, as 34 + 14 is the most both waves can add. The base
        // inside the first sine shifts the wave, so the two ridges do not run in parallel.
        for (let x = 0; x <= WIDTH; x += 10) pen.lineTo(x, base - 34 * Math.sin(x / 170 + base) - 14 * Math.sin(x / 61))
        pen.lineTo(WIDTH, HEIGHT)
      })
    const random = chance(3)
    for (let i = 0; i < 70; i++) {
      const at: Point = [random() * WIDTH, 560 + random() * 70]
      glow(pen, at, 12, '#ffc85a', 0.9)
    }
    flags(pen, [-20, 4], [650, 4], 44, 52)
    flags(pen, [630, 4], [1300, 4], 44, 52, 2)
    // A veil over the finished picture, flags included.
    pen.fillStyle = fade('#1a0330', 0.25)
    pen.fillRect(0, 0, WIDTH, HEIGHT)
  })
}
