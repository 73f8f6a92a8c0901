/*
 * Paints the backgrounds of a game by day, on a festival night and for the choice of a lantern, as
 * well as the reel frame and the beam and post of a gate. The scenes are built from the back to
 * the front, so the order of calls decides what covers what. Both night scenes start from the same
 * sky and then add their own foreground. Emoji figures are awaited first, because the drawing
 * callbacks run without waiting. Scattered things take their places from fixed seeds.
 */
import { fireflies, mist, rays, ridge, stars, vignette } from '../recipes/backdrop'
import {
  apart,
  around,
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
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame } from '../recipes/frame'
import { write } from '../recipes/lettering'
import { beam, garland } from './lanterns'
import { AMBER, branch, fallen, heap, MAGIC, mapleLeaf, SCARLET } from './leaves'
import { theme } from './theme'

/**
 * The scenes also hold plain coordinates made for this size, such as 640 for the middle and 1310
 * for a start beyond the right edge. A new size needs those changed too.
 */
const WIDTH = 1280
const HEIGHT = 720

/** A mountain with snow on its top. */
function mountain(
  pen: Pen,
  [x, y]: Point,
  width: number,
  height: number,
  [light, dark, snow]: readonly [string, string, string],
) {
  // The outline has a flat top a tenth of the width across and is left open, as clipping closes
  // it. The mountain by day, 1240 wide around 640, runs from 20 to 1260 with a top 124 wide.
  const slope = () => {
    pen.beginPath()
    pen.moveTo(x - width / 2, y)
    pen.quadraticCurveTo(x - width * 0.14, y - height * 0.58, x - width * 0.05, y - height)
    pen.lineTo(x + width * 0.05, y - height)
    pen.quadraticCurveTo(x + width * 0.14, y - height * 0.58, x + width / 2, y)
  }
  // The clip can be lifted only by going back to a saved state, so this has to come before it.
  // Without the pair, whatever is drawn next would be cut to the mountain too.
  pen.save()
  slope()
  pen.clip()
  pen.fillStyle = down(pen, y - height, y, [dark, light])
  pen.fillRect(x - width, y - height, 2 * width, height)
  // The snow starts wider than the top and relies on the clip to trim it. Its lower edge is a
  // zigzag: even points hang down to 0.62 of the height, odd ones stop at 0.78.
  fill(pen, snow, () => {
    pen.moveTo(x - width * 0.2, y - height)
    for (let i = 0; i <= 10; i++) pen.lineTo(x + (i / 10 - 0.5) * width * 0.34, y - height * (i % 2 ? 0.78 : 0.62))
    pen.lineTo(x + width * 0.2, y - height)
  })
  pen.restore()
}

/** The gate before a temple; (x, y) is the middle of its foot. */
function torii(pen: Pen, [x, y]: Point, size: number, far = 0): void {
  // Blends a colour towards violet by the share in far, so 0 keeps the full red and the 0.25 of
  // the festival sets the gate back into the night.
  const red = (colour: string) => mix(colour, '#5a2a6a', far)
  apart(pen, {}, () => {
    pen.translate(x, y)
    // The shapes below are written for a gate about 100 units high with its foot at 0. The tips of
    // the roof reach 103 units up, so a size of 170 gives about 175 pixels.
    pen.scale(size / 100, size / 100)
    for (const side of [-1, 1]) {
      fill(pen, down(pen, -86, 0, [red('#f2502e'), red('#b81a1a')]), () => {
        pen.moveTo(side * 30, -86)
        pen.lineTo(side * 37, 0)
        pen.lineTo(side * 46, 0)
        pen.lineTo(side * 38, -86)
      })
      pen.fillStyle = red('#1c0a1e')
      // The 7 is not multiplied by side, because a rectangle starts at its left edge on both
      // sides. The shoes span 34 to 48 and -48 to -34, a little wider than the feet of the posts.
      pen.fillRect(side * 41 - 7, -8, 14, 8)
    }
    pen.fillStyle = down(pen, -70, -60, [red('#f2502e'), red('#b81a1a')])
    pen.fillRect(-47, -70, 94, 9)
    // The short strut runs from -86 to -68, so it overlaps the crossbeam below it and leaves no
    // gap.
    pen.fillRect(-4, -86, 8, 18)
    // The dark roof comes first and the red beam laps over its lower edge. In the middle the roof
    // ends at -89.5 and the beam begins at -90, which leaves half a unit of overlap.
    for (const [top, thick, tone] of [
      [-98, 9, '#1c0a1e'],
      [-90, 8, '#e03a22'],
    ] as const)
      fill(pen, red(tone), () => {
        pen.moveTo(-62, top - 5)
        pen.quadraticCurveTo(0, top + 5, 62, top - 5)
        pen.lineTo(58, top + thick - 4)
        pen.quadraticCurveTo(0, top + thick + 3, -58, top + thick - 4)
      })
  })
}

/** A lamp of stone that stands in the garden; (x, y) is the middle of its foot. */
function stoneLamp(pen: Pen, [x, y]: Point, size: number, light = '#ffc35a'): void {
  // The glow goes down before the stone, so the halo shines from behind the lamp instead of
  // washing over it.
  glow(pen, [x, y - size * 0.62], size * 0.7, light, 0.55)
  apart(pen, { shadowColor: 'rgba(10,0,20,.5)', shadowBlur: 8 }, () => {
    pen.translate(x, y)
    pen.scale(size / 100, size / 100)
    const stone = down(pen, -100, 0, ['#d5cbd8', [0.5, '#8d8299'], '#4a3f5c'])
    pen.fillStyle = stone
    // Width, top and height of base, shaft and shelf. Neighbours overlap by 2 units, as the base
    // starts at -12 and the shaft ends at -10, so no seam shows.
    for (const [wide, top, high] of [
      [58, -12, 12],
      [22, -46, 36],
      [46, -54, 10],
    ] as const) {
      pen.beginPath()
      pen.roundRect(-wide / 2, top, wide, high, 3)
      pen.fill()
    }
    pen.fillRect(-18, -76, 36, 24)
    pen.beginPath()
    pen.moveTo(-38, -72)
    pen.quadraticCurveTo(-14, -82, 0, -98)
    pen.quadraticCurveTo(14, -82, 38, -72)
    pen.fill()
    // The window is light and must not cast the dark shadow of the stone around itself.
    pen.shadowBlur = 0
    pen.fillStyle = around(pen, [0, -63], 14, ['#fffbd6', light])
    pen.fillRect(-11, -72, 22, 17)
  })
}

/** Red lacquer around the reels, with a golden leaf on each corner. */
export const frame = (): Picture =>
  reelFrame(theme, { inlay: '#c4201c' }, (pen, w, h) => {
    // The leaves sit 12 pixels outside the corners. A leaf points upwards by itself, so these
    // turns, in radians, aim its tip away from the reels.
    for (const [x, y, turn] of [
      [-12, -12, -0.8],
      [w + 12, -12, 0.8],
      [-12, h + 12, -2.4],
      [w + 12, h + 12, 2.4],
    ] as const)
      apart(pen, { shadowColor: 'rgba(20,0,10,.75)', shadowBlur: 8, shadowOffsetY: 3 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        mapleLeaf(pen, 42, MAGIC)
      })
  })

/** The temple garden in the last sun of an autumn day. */
export async function day(): Promise<Picture> {
  const [deer, pagoda] = [await figure('🦌', 256), await figure('🏯', 256)]
  return scenery((pen) => {
    pen.fillStyle = down(pen, 0, HEIGHT, ['#5b3fa8', [0.16, '#c65a9a'], [0.32, '#ff9a6a'], [0.5, '#ffd98a'], '#ffe9b0'])
    fillAll(pen)
    rays(pen, [640, 210], 900, '#fff0b0', { count: 24, strength: 0.2 })
    glow(pen, [640, 170], 420, '#fff0a8', 0.7)
    mountain(pen, [640, 400], 1240, 330, ['#f2a08a', '#5c4a9e', '#fff4ec'])
    mist(pen, WIDTH, 330, 150, '#ffe2b8', 0.75)
    for (const [base, rise, seed, tone] of [
      [390, 70, 4, '#c8506a'],
      [450, 60, 9, '#8c2a52'],
    ] as const) {
      // The ridge gives a height for any x, and the crowns of the trees follow it. The far row is
      // painted first so that the nearer one can cover its foot.
      const line = ridge(base, rise, seed)
      // Crowns stand 17 pixels apart but are much wider, so they merge into a wood. The remainder
      // varies them: at x = 14 the radius is 30 + 4 × 3 = 42.
      for (let x = -20; x < WIDTH + 20; x += 17) {
        pen.fillStyle = around(pen, [x - 6, line(x) - 8], 46, [
          mix(tone, '#ffc070', 0.55),
          tone,
          mix(tone, '#3a0f3a', 0.35),
        ])
        pen.beginPath()
        // An end angle of 7 is more than a full turn of about 6.28, so the circle closes.
        pen.arc(x, line(x) + 14, 30 + (x % 5) * 3, 0, 7)
        pen.fill()
      }
      pen.fillStyle = mix(tone, '#3a0f3a', 0.3)
      pen.fillRect(0, base + 20, WIDTH, HEIGHT)
    }
    apart(pen, { shadowColor: 'rgba(60,10,40,.5)', shadowBlur: 14 }, () => pen.drawImage(pagoda, 0, 236, 190, 190))
    torii(pen, [1172, 470], 170)
    mist(pen, WIDTH, 470, 90, '#ffc9a0', 0.4)
    // The ground, deep in leaves
    apart(pen, {}, () => {
      // The heap starts at its own origin, so the move puts its leaves between 446 and 836, partly
      // below the picture. The plain red begins 26 lower, which lets loose leaves form the upper
      // edge of the ground.
      pen.translate(0, 446)
      pen.fillStyle = '#8c1f2e'
      pen.fillRect(0, 26, WIDTH, HEIGHT)
      heap(pen, WIDTH, 390, { count: 2100, size: 22, seed: 5, flat: 0.5 })
    })
    // The dark edges come before the lamp, the deer and the branches, so the things in front keep
    // their full colour.
    vignette(pen, WIDTH, HEIGHT, '#2a0628', 0.5)
    stoneLamp(pen, [1146, 606], 128)
    apart(pen, { shadowColor: 'rgba(30,0,20,.65)', shadowBlur: 14, shadowOffsetY: 6 }, () =>
      pen.drawImage(deer, 12, 452, 150, 150),
    )
    branch(pen, [-30, 40], [470, 66], { size: 27, count: 120, spread: 74, seed: 8 })
    branch(pen, [1310, 30], [820, 60], { size: 27, count: 120, spread: 74, seed: 12 })
    branch(pen, [1310, 70], [1180, 300], { size: 22, count: 40, spread: 46, seed: 15 })
    // The order in which numbers are drawn decides place, size, turn and colour. One more call
    // inside the loop would change the leaves after it.
    const random = chance(31)
    for (let i = 0; i < 16; i++)
      fallen(pen, [random() * WIDTH, 100 + random() * 380], 9 + random() * 9, {
        turn: random() * 7,
        flat: 0.5 + random() * 0.5,
        foliage: random() > 0.5 ? AMBER : SCARLET,
      })
  })
}

/** A burst of fireworks. */
function firework(pen: Pen, [x, y]: Point, reach: number, colour: string, seed: number): void {
  const random = chance(seed)
  glow(pen, [x, y], reach * 0.9, colour, 0.45)
  // Light is added where rays cross, so the burst gets brighter there instead of being painted
  // over.
  apart(pen, { globalCompositeOperation: 'lighter', lineCap: 'round' }, () => {
    for (let i = 0; i < 46; i++) {
      // Even rays reach about two thirds as far as odd ones, which gives two rings. With a reach
      // of 100 the odd ones end between 85 and 105.
      const [turn, far] = [
        (i / 46) * 2 * Math.PI + random() * 0.1,
        reach * (i % 2 ? 1 : 0.66) * (0.85 + random() * 0.2),
      ]
      // The tips sink by a tenth of their length, as if the sparks had begun to fall.
      const tip = [x + Math.cos(turn) * far, y + Math.sin(turn) * far + far * 0.1] as const
      const light = pen.createLinearGradient(x, y, ...tip)
      // The ray stays clear for its first quarter, so the heart of the burst is not a solid blot.
      light.addColorStop(0.25, fade(colour, 0))
      light.addColorStop(1, mix(colour, '#ffffff', 0.45))
      pen.strokeStyle = light
      pen.lineWidth = 2.6
      pen.beginPath()
      pen.moveTo(x, y)
      pen.lineTo(...tip)
      pen.stroke()
      glow(pen, tip, 7, mix(colour, '#ffffff', 0.5), 0.9)
    }
  })
}

/** The sky of the festival, with the temple's town below it. */
function nightSky(pen: Pen, pagoda: Picture): void {
  pen.fillStyle = down(pen, 0, HEIGHT, ['#0a0a38', [0.3, '#27207c'], [0.55, '#6a2c92'], [0.75, '#b8447e'], '#2a0f3e'])
  fillAll(pen)
  stars(pen, WIDTH, 420, 130, 7)
  glow(pen, [640, 176], 300, '#ffe9b0', 0.6)
  oval(pen, around(pen, [614, 154], 136, ['#fffdf0', [0.6, '#ffeebc'], '#f2c478']), [640, 176], 92)
  // This must follow the moon: its top lies at 470 - 230 = 240, while the moon reaches down to
  // 268, so the mountain hides the moon's lower rim.
  mountain(pen, [640, 470], 1340, 230, ['#4a2078', '#18124e', '#b9a4ea'])
  for (const [x, y, reach, colour] of [
    [410, 92, 74, '#ff7ac0'],
    [880, 80, 82, '#7ae0ff'],
    [118, 200, 80, '#ffd25a'],
    [1180, 180, 96, '#ff8a5a'],
  ] as const)
    firework(pen, [x, y], reach, colour, x)
  const line = ridge(470, 50, 6)
  for (let x = -20; x < WIDTH + 20; x += 17)
    oval(pen, around(pen, [x - 6, line(x)], 44, ['#6e2a66', '#38154a']), [x, line(x) + 14], 30 + (x % 5) * 3)
  pen.fillStyle = down(pen, 470, HEIGHT, ['#38154a', '#1a0a2c'])
  pen.fillRect(0, 490, WIDTH, HEIGHT)
  glow(pen, [92, 440], 92, '#ff9a4a', 0.6)
  apart(pen, { filter: 'brightness(0.8) saturate(1.2)' }, () => pen.drawImage(pagoda, 4, 330, 176, 176))
}

/** The garden on the night of the lanterns. */
export async function festival(): Promise<Picture> {
  const pagoda = await figure('🏯', 256)
  return scenery((pen) => {
    nightSky(pen, pagoda)
    torii(pen, [1180, 560], 150, 0.25)
    apart(pen, {}, () => {
      pen.translate(0, 520)
      heap(pen, WIDTH, 310, { count: 1100, size: 20, seed: 5, flat: 0.45 })
      // A violet veil turns the autumn leaves into night ones. It starts clear and 24 pixels above
      // the heap, so no hard line shows.
      pen.fillStyle = down(pen, -24, 200, [fade('#2a0f4a', 0), [0.15, fade('#2a0f4a', 0.75)], fade('#150a2c', 0.6)])
      pen.fillRect(0, -24, WIDTH, HEIGHT)
    })
    // The two garlands leave the middle of the sky, from 480 to 800, open for the moon.
    garland(pen, [-20, 96], [480, 60], { count: 9, size: 38, sag: 34 })
    garland(pen, [800, 60], [1300, 90], { count: 9, size: 38, sag: 34 })
    branch(pen, [-30, 20], [330, 20], { size: 25, count: 70, spread: 50, seed: 8, far: 0.35 })
    branch(pen, [1310, 20], [950, 20], { size: 25, count: 70, spread: 50, seed: 12, far: 0.35 })
    fireflies(pen, [0, 300], WIDTH, 320, 40, '#ffc86b')
    vignette(pen, WIDTH, HEIGHT, '#0a0420', 0.5)
  })
}

/** The night in which the player picks a lantern. */
export async function eve(): Promise<Picture> {
  const pagoda = await figure('🏯', 256)
  return paint(WIDTH, HEIGHT, (pen) => {
    nightSky(pen, pagoda)
    // The veil dims the shared sky, while the rays, leaves and branches drawn later stay bright.
    pen.fillStyle = fade('#150a3c', 0.45)
    pen.fillRect(0, 0, WIDTH, HEIGHT)
    rays(pen, [640, 350], 900, '#ffc06a', { count: 30, strength: 0.13 })
    glow(pen, [640, 380], 560, '#ff8a4a', 0.35)
    apart(pen, {}, () => {
      pen.translate(0, 560)
      heap(pen, WIDTH, 170, { count: 700, size: 24, seed: 9, flat: 0.45 })
    })
    branch(pen, [-30, 60], [200, 96], { size: 26, count: 44, spread: 44, seed: 8 })
    branch(pen, [1310, 50], [1080, 90], { size: 26, count: 50, spread: 46, seed: 12 })
    vignette(pen, WIDTH, HEIGHT, '#0a0420', 0.55)
  })
}

/** The beam of the gate on which the lanterns hang, and what it says. */
export const lintel = (): Picture =>
  paint(1264, 170, (pen) => {
    // The picture is 16 narrower than a scene. Moving by 8 lets the code below keep the scene's
    // coordinates, with 640 as the middle.
    pen.translate(-8, 0)
    // Five hooks stand 217 apart, the third at 206 + 434 = 640. They come before the beam so that
    // it covers their upper ends.
    for (let i = 0; i < 5; i++) {
      pen.fillStyle = '#1c0a1e'
      pen.fillRect(206 + 217 * i - 3, 126, 6, 40)
    }
    beam(pen, 10, 98, WIDTH - 20, 34)
    // The golden caps end flush with the beam, at 10 and at 1270, and stand 4 pixels over it above
    // and below.
    for (const x of [10, WIDTH - 34])
      fill(pen, down(pen, 94, 136, theme.metal.shine), () => pen.roundRect(x, 94, 24, 42, 6))
    write(pen, 'Pick your lantern', 640, 74, {
      size: 52,
      fit: 600,
      face: theme.face,
      material: theme.letters,
      weight: 0.85,
    })
  })

/** One of its posts, which stands below the edge of high screens. */
export const post = (): Picture => paint(72, 760, (pen) => beam(pen, 12, 0, 48, 760))
