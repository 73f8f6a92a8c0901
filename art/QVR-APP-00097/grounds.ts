/*
 * Paints the backdrop of a mountain village beside a football pitch, at noon or at sunset. One
 * routine paints both scenes, and an hour record supplies the colours and the evening flag that
 * moves the sun and lights the windows. It loads the spectators first and then works from the sky
 * forwards to the fence and the flags, so each layer hides the feet of the one behind. The pitch,
 * the rows of spectators and the emoji figures can also be used by themselves.
 */
import { firs, ground, rays, ridge, sky, vignette } from '../recipes/backdrop'
import {
  apart,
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
import { figure } from '../recipes/emoji'

export const [WIDTH, HEIGHT] = [1280, 720]
/** Where the grass begins, and where high screens end. */
export const [PITCH, FOOT] = [560, 840]

/** Everybody who can walk has come. */
const VILLAGE = ['🐮', '🐷', '🐔', '🐰', '🐴', '🐻', '🦊', '🐑'] as const
/**
 * Promise.all keeps the order of the list, and one figure that fails to load fails the whole call.
 * Nothing is kept, so a second call asks for the figures again.
 */
export const fans = () => Promise.all(VILLAGE.map((one) => figure(one, 128)))

/**
 * Pairs run from light to shade. The first hill colour lights both ridges, the second ends the far
 * one, and the third ends the near one and colours the firs.
 */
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
  // Shapes are given relative to the peak: dx from -1 to 1 across, dy from 0 at the top to 1 at
  // the foot. For a peak at 320, 40 with half 380 and foot 470, the place 0.5, 0.52 becomes 510,
  // 263.6.
  const at = (dx: number, dy: number): Point => [x + dx * half, top + dy * high]
  const trace = (...places: readonly Point[]) => {
    for (const [dx, dy] of places) pen.lineTo(...at(dx, dy))
  }
  // This flank is shared by the rock, its shade and the snow, so their edges meet exactly. Its
  // first four places end where the snow does.
  const right: readonly Point[] = [
    [0.12, 0.1],
    [0.2, 0.26],
    [0.36, 0.34],
    [0.5, 0.52],
    [0.72, 0.7],
    [1, 1],
  ]
  // Rock is mixed from the shade of the snow, so it follows the hour without a colour of its own.
  const rock = mix(shade, '#5a6a9c', 0.4)
  fill(pen, down(pen, top, foot, [mix(rock, light, 0.35), mix(rock, light, 0.6)]), () => {
    trace([-1, 1], [-0.66, 0.68], [-0.5, 0.56], [-0.34, 0.3], [-0.16, 0.18], [0, 0], ...right)
  })
  // The side in the shade
  fill(pen, fade(rock, 0.65), () => {
    trace([0, 0], ...right, [0.3, 1], [0.2, 0.74], [0.04, 0.56], [0.12, 0.36], [-0.02, 0.2])
  })
  // The ragged lower edge, listed from right to left. It starts on the fourth place of the right
  // flank and ends on the left slope, so the outline closes along the mountain's side.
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
  // The snow has just covered the shade on the rock, so the shaded side is painted once more
  // within the cap.
  fill(pen, fade(shade, 0.55), () => {
    trace([0, 0], ...right.slice(0, 4), ...cap.slice(0, 4), [0.08, 0.3], [-0.02, 0.2])
  })
}

/** A house of wood with flowers before its windows. */
function chalet(pen: Pen, x: number, foot: number, width: number, { evening }: Hour): void {
  // Nearly all measures follow from the width: a house of 120 has walls 62.4 high and a ridge
  // about 112 above its foot.
  const high = width * 0.52
  const wood = evening ? ['#a85a30', '#5a2a1c'] : ['#d88a4a', '#8a4a22']
  fill(pen, down(pen, foot - high, foot, wood), () => pen.rect(x, foot - high, width, high))
  // Light plaster over the lowest 36 percent of the wood.
  fill(pen, evening ? '#e8c8b0' : '#fff6e4', () => pen.rect(x, foot - high * 0.36, width, high * 0.36))
  for (const at of [0.14, 0.42, 0.7]) {
    const left = x + width * at
    const lit = evening ? ['#fff3b0', '#ffb84a'] : ['#d8f2ff', '#5a9ac0']
    // The white frame is painted first and shows 2 pixels on either side of the glass, whatever
    // the size of the house.
    fill(pen, '#ffffff', () => pen.rect(left - 2, foot - high * 0.84, width * 0.17 + 4, high * 0.34))
    fill(pen, down(pen, foot - high * 0.82, foot - high * 0.5, lit), () =>
      pen.rect(left, foot - high * 0.82, width * 0.17, high * 0.3),
    )
    if (evening) glow(pen, [left + width * 0.08, foot - high * 0.66], width * 0.22, '#ffc45a', 0.5)
    // Four blossoms in two colours, spread over 0.165 of the width, just about the 0.17 of the
    // window above them.
    for (let i = 0; i < 4; i++)
      oval(pen, i % 2 ? '#ff4a5a' : '#ff8ab0', [left + i * width * 0.055, foot - high * 0.47], width * 0.035)
  }
  fill(
    pen,
    down(pen, foot - high * 1.75, foot - high * 0.9, evening ? ['#8a4a4a', '#4a2230'] : ['#d85a3a', '#9a2f20']),
    () => {
      // One band goes up over the ridge and returns underneath, with eaves that reach 0.14 of the
      // width beyond each wall.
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
    // Overlaps the tower by 10. Both rectangles belong to one fill, so no seam shows between them.
    pen.rect(x + 30, foot - 70, 76, 70)
  })
  fill(pen, evening ? '#7a3a4a' : '#c84a34', () => {
    pen.moveTo(x - 6, foot - 148)
    pen.lineTo(x + 20, foot - 232)
    pen.lineTo(x + 46, foot - 148)
    // A second moveTo starts a separate outline, so spire and nave roof share one fill.
    pen.moveTo(x + 34, foot - 68)
    pen.lineTo(x + 52, foot - 104)
    pen.lineTo(x + 100, foot - 104)
    pen.lineTo(x + 114, foot - 68)
  })
  oval(pen, '#ffd24a', [x + 20, foot - 124], 11)
  fill(pen, evening ? '#ffd884' : '#5a8ab0', () => pen.roundRect(x + 13, foot - 98, 14, 28, [7, 7, 0, 0]))
}

/** Grass in stripes, with the lines of the pitch. */
export function pitch(pen: Pen, [light, dark]: readonly [string, string]): void {
  // The gradient ends at the normal height of 720, and canvas carries its last colour on down to
  // 840.
  fill(pen, down(pen, PITCH, HEIGHT, [light, dark]), () => pen.rect(0, PITCH, WIDTH, FOOT - PITCH))
  for (let i = -9; i < 9; i += 2)
    fill(pen, 'rgba(255,255,255,.12)', () => {
      // The stripes widen from 96 at the far edge to 190 at the bottom, fanning out from the
      // middle at 640, which gives the depth. Steps of 2 leave the gaps between them dark.
      pen.moveTo(640 + i * 96, PITCH)
      pen.lineTo(640 + (i + 1) * 96, PITCH)
      pen.lineTo(640 + (i + 1) * 190, FOOT)
      pen.lineTo(640 + i * 190, FOOT)
    })
  fill(pen, 'rgba(255,255,255,.85)', () => pen.rect(0, PITCH + 16, WIDTH, 5))
}

/** Spectators side by side, of whom every other stands a little higher. */
export function row(
  pen: Pen,
  crowd: readonly Picture[],
  from: number,
  to: number,
  y: number,
  size: number,
  seed: number,
): void {
  // The seed also serves as the first index, so it must be a whole number of 0 or more. The crowd
  // must not be empty and the size must be above 0, or the loop would not move on.
  const random = chance(seed)
  // Neighbours overlap by 28 percent. From 20 to 1280 at size 84 the step is 60.48, which makes 21
  // spectators.
  for (let x = from, i = seed; x < to; x += size * 0.72, i++)
    apart(pen, { shadowColor: 'rgba(0,20,0,.45)', shadowBlur: 6 }, () => {
      pen.translate(x, y - (i % 2) * size * 0.16 - random() * size * 0.12)
      pen.rotate((random() - 0.5) * 0.3)
      // Steps of 3 through 8 figures reach each one before repeating: seed 5 begins with 7, 2, 5,
      // 0. A crowd whose length divides by 3 would show just a third of its figures.
      pen.drawImage(crowd[(i * 3) % crowd.length]!, -size / 2, -size / 2, size, size)
    })
}

function fence(pen: Pen, y: number): void {
  // One gradient in fixed coordinates serves rails and pickets, so the wood has the same tone at
  // the same height.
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
  // A straight line plus a parabola that is 0 at both ends and 1 halfway, so sag is the drop in
  // pixels at the middle. From -10, 78 to 330, 160 with 24 the middle hangs at 160, 143.
  const at = (t: number): Point => [
    from[0] + (to[0] - from[0]) * t,
    from[1] + (to[1] - from[1]) * t + sag * 4 * t * (1 - t),
  ]
  apart(pen, { strokeStyle: '#fff6e0', lineWidth: 3 }, () => {
    pen.beginPath()
    // Repeated adding of 0.05 can land a hair above 1, and the small margin keeps the last stretch
    // of string.
    for (let t = 0; t <= 1.001; t += 0.05) pen.lineTo(...at(t))
    pen.stroke()
  })
  // About one flag per 34 pixels of straight distance: a length of 349.7 gives 10. The half step
  // below centres the flags in equal shares, so none hangs on an end.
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
  // Loaded before the painting starts, because the callback below draws without waiting.
  const crowd = await fans()
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, hour.sky)
    // Both places lie just inside the flank of a mountain painted later: 980, 90 beside the peak
    // at 930, and 130, 300 behind the slope of the one at 320. The sun therefore shines out from
    // behind the rock, and moving a mountain changes that.
    const sun: Point = hour.evening ? [130, 300] : [980, 90]
    rays(pen, sun, 1300, '#fff3c0', { count: 22, strength: hour.evening ? 0.3 : 0.22 })
    glow(pen, sun, hour.evening ? 260 : 180, '#fff6c8', 0.9)
    mountain(pen, [1230, 74], 340, 470, hour.snow)
    mountain(pen, [320, 40], 380, 470, hour.snow)
    mountain(pen, [930, 30], 400, 470, hour.snow)
    const far = ridge(390, 60, 3)
    ground(pen, WIDTH, HEIGHT, far, [hour.hills[0], hour.hills[1]], '#ffffff')
    // Gets the same ridge as the ground, so the trees stand on its line. The near ridge comes
    // afterwards and may cover their feet.
    firs(pen, WIDTH, far, { count: 26, size: 74, colour: hour.hills[2], light: hour.hills[0], seed: 4 })
    const near = ridge(456, 44, 8)
    ground(pen, WIDTH, HEIGHT, near, [hour.hills[0], hour.hills[2]], '#ffffff')
    // Wide screens show what stands nearer to the reels, too.
    chalet(pen, 16, 486, 120, hour)
    church(pen, 186, 470, hour)
    chalet(pen, 988, 488, 116, hour)
    chalet(pen, 1136, 478, 128, hour)
    pitch(pen, hour.grass)
    // The spectators come after the houses and before the fence, which hides their lower edge and
    // the start of the grass at 560.
    row(pen, crowd, 20, 1280, 506, 84, 5)
    fence(pen, 522)
    bunting(pen, [-10, 78], [330, 160], 24)
    bunting(pen, [950, 160], [1290, 78], 24)
    // Last, so that it darkens the finished scene as a whole.
    vignette(pen, WIDTH, HEIGHT, hour.evening ? '#2a0a3c' : '#0a3a5a', 0.35)
  })
}

/**
 * Each call paints a new picture; whoever needs it repeatedly should keep the result.
 */
export const noon = (): Promise<Picture> => village(NOON)
export const sunset = (): Promise<Picture> => village(SUNSET)
