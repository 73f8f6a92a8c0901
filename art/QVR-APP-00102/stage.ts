/*
 * Paints the two backgrounds, the airfield by day and the evening above the clouds, and lends its
 * cloud and its dotted route to other pictures. Figures are loaded first; then the scene is
 * painted from back to front, with the vignette over the landscape. Random shapes take fixed
 * seeds, so a scene comes out the same each time. The route has one list of places, used both for
 * the faint way in the evening and for the stretches that light up.
 */
import { fireflies, rays, sky, vignette } from '../recipes/backdrop'
import {
  ABOVE,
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
  scenery,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { toned } from '../recipes/light'
import { balloon, biplane, POPPY, pilot } from './company'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]

/** A heap of cloud, lit from above. */
export function cloud(pen: Pen, [x, y]: Point, width: number, light: string, shade: string, seed: number): void {
  // The seed decides the shape: the same seed gives the same heap at another place or width.
  const random = chance(seed)
  const puffs = Array.from({ length: 13 }, (_, i) => {
    // Runs from about -0.46 to 0.46, never quite to the edges.
    const part = (i + 0.5) / 13 - 0.5
    // Puffs in the middle get 1.25 times their random size, those at the ends about 0.56, so the
    // heap slopes down on both sides.
    const size = width * (0.13 + 0.09 * random()) * (1.25 - 1.5 * Math.abs(part))
    return [x + part * width * 0.86, y - size * (0.5 + 0.5 * random()), size] as const
  })
  // Higher puffs are painted first, so the lower ones lie in front of them.
  for (const [px, py, size] of puffs.sort((a, b) => a[1] - b[1])) {
    // The bright point sits up and to the left of the puff's middle, which gives the light its
    // direction.
    pen.fillStyle = around(pen, [px - size * 0.25, py - size * 0.45], size * 1.5, [
      light,
      [0.45, mix(light, shade, 0.25)],
      shade,
    ])
    pen.beginPath()
    pen.arc(px, py, size, 0, 7)
    pen.fill()
  }
}

/** Poppies in the grass. */
function meadow(pen: Pen, top: number): void {
  const random = chance(12)
  // The ground has a wavy upper edge around top and reaches ABOVE pixels past the usual height.
  fill(pen, down(pen, top, HEIGHT, ['#a8dc5a', [0.35, '#5fb53c'], '#1f6b2c']), () => {
    pen.moveTo(0, top + 26)
    pen.quadraticCurveTo(320, top - 26, 640, top + 10)
    pen.quadraticCurveTo(960, top + 40, WIDTH, top)
    pen.lineTo(WIDTH, HEIGHT + ABOVE)
    pen.lineTo(0, HEIGHT + ABOVE)
  })
  for (let i = 0; i < 260; i++) {
    const [x, y] = [random() * WIDTH, top + 34 + random() * 300]
    // Flowers further down are nearer and larger: the size grows from about 2.8 at the upper end
    // to 9.5 at the lower.
    const size = 2 + ((y - top) / 200) * 4.5
    oval(pen, random() > 0.25 ? POPPY : '#fff4d0', [x, y], size * 1.2, size)
    pen.fillStyle = '#3a0a10'
    pen.fillRect(x - 0.8, y - 0.8, 1.8, 1.8)
  }
}

function hangar(pen: Pen, x: number, y: number, width: number): void {
  const high = width * 0.62
  // Only builds the outline, because it is needed twice, once to fill and once to clip. Here y is
  // the ground and x the left wall.
  const roof = () => {
    pen.beginPath()
    pen.moveTo(x, y)
    pen.lineTo(x, y - high * 0.5)
    pen.bezierCurveTo(x + width * 0.2, y - high * 1.15, x + width * 0.8, y - high * 1.15, x + width, y - high * 0.5)
    pen.lineTo(x + width, y)
    pen.closePath()
  }
  // The shadow is painted before the clip is set, which would otherwise cut it away.
  apart(pen, { shadowColor: 'rgba(10,30,50,.5)', shadowBlur: 12, shadowOffsetY: 4, fillStyle: POPPY }, () => {
    roof()
    pen.fill()
  })
  pen.save()
  roof()
  pen.clip()
  // Nine straight stripes, trimmed to the roof by the clip. Odd ones are pale, so both outer
  // stripes are red.
  for (let i = 0; i < 9; i++) {
    pen.fillStyle = i % 2 ? '#fff0cc' : '#e0483a'
    pen.fillRect(x + (i * width) / 9, y - high, width / 9, high)
  }
  pen.fillStyle = down(pen, y - high, y, ['rgba(255,255,255,.4)', [0.4, 'rgba(90,10,30,0)'], 'rgba(60,5,30,.5)'])
  pen.fillRect(x, y - high, width, high)
  pen.restore()
  pen.fillStyle = down(pen, y - high * 0.46, y, ['#3a2233', '#7a4a2a'])
  pen.fillRect(x + width * 0.14, y - high * 0.46, width * 0.72, high * 0.46)
}

/** A sock that tells where the wind comes from. */
function windsock(pen: Pen, x: number, y: number, height: number): void {
  pen.fillStyle = '#8a5a3c'
  pen.fillRect(x - 2.5, y - height, 5, height)
  for (let i = 0; i < 5; i++) {
    pen.fillStyle = i % 2 ? '#fff4d8' : POPPY
    // Half the width of the sock at the start and end of a ring. It tapers from 15 to 4, and each
    // ring begins with the width at which the one before it ended.
    const [a, b] = [15 - i * 2.2, 15 - (i + 1) * 2.2]
    const at = (part: number) => x - 3 - part * 15
    // The square lets the sock droop more towards its tip, by 32.5 pixels at the end.
    const sink = (part: number) => y - height + 15 + part * part * 1.3
    pen.beginPath()
    pen.moveTo(at(i), sink(i) - a)
    pen.lineTo(at(i + 1), sink(i + 1) - b)
    pen.lineTo(at(i + 1), sink(i + 1) + b)
    pen.lineTo(at(i), sink(i) + a)
    pen.fill()
  }
}

/** The airfield on a day in summer. */
export async function airfield(): Promise<Picture> {
  // Loads the three figures side by side; painting starts when the last is there.
  const [bird, plane, helicopter] = await Promise.all([pilot(256), biplane(190), figure('🛩️', 128)])
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#1377cf', [0.35, '#4db9f2'], [0.62, '#bfecff'], '#fff3cf'])
    rays(pen, [640, 300], 900, '#fff6c8', { count: 26, strength: 0.26 })
    for (const [x, y, width, seed] of [
      [70, 330, 260, 3],
      [1190, 250, 300, 5],
      [420, 90, 300, 8],
      [900, 66, 260, 9],
      [1010, 470, 420, 11],
      [230, 500, 400, 13],
    ] as const)
      cloud(pen, [x, y], width, '#ffffff', '#9fd0ee', seed)
    pen.drawImage(balloon(150, ['#ffb52e', '#fff3d0']), 96, 96)
    pen.drawImage(balloon(104, ['#7a4fd0', '#ffe0f2']), 1102, 60)
    pen.drawImage(balloon(76, ['#12a08a', '#fff3d0']), 1118, 330)
    pen.drawImage(helicopter, 330, 8, 62, 62)
    // From here on things stand in front of the sky: the meadow covers the feet of the low clouds,
    // and the plane is painted over the hangar.
    meadow(pen, 500)
    windsock(pen, 1120, 520, 146)
    hangar(pen, 1098, 566, 170)
    pen.drawImage(plane, 1092, 520)
    apart(pen, { shadowColor: 'rgba(10,50,20,.6)', shadowBlur: 14, shadowOffsetY: 6 }, () =>
      pen.drawImage(bird, -12, 426, 190, 190),
    )
    vignette(pen, WIDTH, HEIGHT, '#0a2a52', 0.45)
  })
}

/** Above the clouds, when the sun sets; the way up is drawn beside the reels. */
export async function evening(): Promise<Picture> {
  // Turns the goose into evening colours once; the four birds below share the result.
  const goose = toned(await figure('🪿', 96), ['#2a0f3f', '#6a2a5c', '#c9627a'])
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#2a1258', [0.25, '#8a2f86'], [0.5, '#ee6a62'], [0.7, '#ffb760'], '#ffe7a8'])
    rays(pen, [1180, 430], 1300, '#ffe9a0', { count: 30, strength: 0.3 })
    glow(pen, [1180, 430], 330, '#fff0b0', 0.95)
    for (const [x, y, size] of [
      [1120, 240, 26],
      [1148, 226, 26],
      [1176, 214, 26],
      [1150, 256, 26],
    ] as const)
      pen.drawImage(goose, x, y, size, size)
    pen.drawImage(balloon(120, ['#c9356a', '#ffd9a0']), 1104, 300)
    pen.drawImage(balloon(64, ['#5a3ab8', '#ffc9c0']), 1210, 214)
    for (const [x, y, width, seed] of [
      [40, 210, 260, 21],
      [1250, 160, 260, 22],
      [600, 70, 460, 26],
    ] as const)
      cloud(pen, [x, y], width, '#ffc9a0', '#8a3a86', seed)
    // Rows go from far to near, each over the one before, with odd rows shifted by 120. From the
    // third row on the darkest colours stay. The seeds run from 30 to 80 without repeating, so no
    // two of these clouds are made alike.
    for (let row = 0; row < 6; row++)
      for (let i = 0; i < 6; i++)
        cloud(
          pen,
          [i * 260 + (row % 2) * 120 - 40, 540 + row * 62],
          380,
          ['#ffe3b0', '#ffc08a', '#f58f86'][Math.min(row, 2)]!,
          ['#d9607a', '#a8407f', '#5a2470'][Math.min(row, 2)]!,
          row * 9 + i + 30,
        )
    fireflies(pen, [0, 60], WIDTH, 460, 30, '#ffe9a0', 7)
    vignette(pen, WIDTH, HEIGHT, '#1c0838', 0.55)
    // The way that is still to be flown
    fill(pen, fade('#1c0838', 0.45), () => pen.roundRect(87, 84, 66, 530, 30))
    // Moves the origin to the foot of the way and shrinks it to fit the dark strip. The change
    // stays on the pen, so what is painted later must use the route's own measures.
    pen.translate(86, HEIGHT - 92)
    pen.scale(0.92, 0.92)
    for (let stretch = 0; stretch < WAY.length - 1; stretch++) dots(pen, stretch, 1, fade('#fff3d0', 0.55), 3)
    // Marks the last place of the way, with y negative because the canvas counts downwards.
    sparkle(pen, [45, -540], 20, theme.bright)
  })
}

/** The way up beside the reels, y upwards; the game flies its little plane from one of these places to the next. */
const WAY: readonly Point[] = [
  [36, 35],
  [50, 163],
  [18, 263],
  [45, 367],
  [13, 466],
  [45, 540],
]

/** A stretch of that way as a row of dots, from its beginning to a part of it; (0, 0) is the lower left corner. */
export function dots(pen: Pen, stretch: number, part: number, colour: string, size: number): void {
  // Six places make five stretches, so stretch must lie between 0 and 4.
  const [from, to] = [WAY[stretch]!, WAY[stretch + 1]!]
  const count = 9
  pen.fillStyle = colour
  // A part of 0.5 gives five dots, since 0 to 4 lie below 4.5; a part of 0 gives none.
  for (let i = 0; i < count * part; i++) {
    // The half step keeps dots off the places themselves, so neighbouring stretches do not paint
    // the same dot twice. The middle dot of the first stretch lies at (43, -99).
    const at = (i + 0.5) / count
    pen.beginPath()
    pen.arc(from[0] + (to[0] - from[0]) * at, -from[1] - (to[1] - from[1]) * at, size, 0, 7)
    pen.fill()
  }
}
