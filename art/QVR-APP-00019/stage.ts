/*
 * Paints what stands still around the game: the court and the tomb as backgrounds, the ground and
 * frame of the reels, and the ring with the number of ways. The scenes are painted from the back
 * to the front, so the order of the calls is the depth of the picture. Figures that take time to
 * load are awaited before the painting callback of scenery, which does not wait itself. The tomb
 * adds its treasure afterwards, because treasure loads its own figures. Both scenes share beam and
 * the stonework, and differ in the stone they pass.
 */
import { fireflies, rays, sky, stars, vignette } from '../recipes/backdrop'
import {
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  glow,
  type Pen,
  type Picture,
  type Point,
  paint,
  scenery,
  sparkle,
} from '../recipes/canvas'
import { emoji, figure } from '../recipes/emoji'
import { reelFrame, reelGround } from '../recipes/frame'
import { paragraph, write } from '../recipes/lettering'
import { relief, toned } from '../recipes/light'
import { border } from '../recipes/panel'
import { CARNELIAN, gem, TURQUOISE, templeCat, wing } from './court'
import { brazier, column, masonry, NIGHT_STONE, pedestal, SANDSTONE } from './temple'
import { theme } from './theme'

/**
 * The size of the stage, though not the limit of what is painted: the wall of the tomb runs from
 * -138 to 858.
 */
const [WIDTH, HEIGHT] = [1280, 720]

/**
 * The point is the top of the pyramid, not its middle or foot.
 */
function pyramid(pen: Pen, [x, y]: Point, width: number, height: number): void {
  // The foot of the ridge between the bright and the dark face, a little right of the top. For the
  // pyramid at 300 with width 460 it is 364.4, so the bright face spans 70 to 364.4 and the dark
  // one goes on to 530.
  const edge = x + width * 0.14
  for (const [from, to, colours] of [
    [x - width / 2, edge, ['#fff0b8', '#f2b452', '#c97a2c']],
    [edge, x + width / 2, ['#d98c3e', '#a2582a', '#7a3d22']],
  ] as const)
    fill(pen, down(pen, y, y + height, colours), () => {
      pen.moveTo(x, y)
      pen.lineTo(from, y + height)
      pen.lineTo(to, y + height)
    })
  apart(pen, { strokeStyle: 'rgba(110,50,10,.28)', lineWidth: 1.5 }, () => {
    for (let row = 1; row < height / 13; row++) {
      // How far down this line of stones is, which is also its share of the full width, so the
      // line ends on the slopes. Its middle point hangs up to 4 pixels lower and bends the line
      // around the ridge.
      const part = (row * 13) / height
      pen.beginPath()
      pen.moveTo(x - (width / 2) * part, y + row * 13)
      pen.lineTo(x + width * 0.14 * part, y + row * 13 + 4 * part)
      pen.lineTo(x + (width / 2) * part, y + row * 13)
      pen.stroke()
    }
  })
}

/** The court before the temple, when the sun stands low over the pyramids. */
export async function court(): Promise<Picture> {
  const palm = await figure('🌴', 256)
  const cat = await templeCat(300)
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#0d8fb0', [0.13, '#4fc6c4'], [0.24, '#ffe0a0'], [0.4, '#ffab52'], '#e07a2e'])
    rays(pen, [640, 120], 900, '#fff3c0', { count: 26, strength: 0.3 })
    glow(pen, [640, 110], 420, '#ffe9a0', 0.9)
    pyramid(pen, [300, 40], 460, 330)
    pyramid(pen, [1000, 22], 520, 360)
    // This smaller pyramid stands in front of the two others because it is painted after them.
    pyramid(pen, [860, 86], 300, 240)
    for (const [x, y, size] of [
      [386, 44, 150],
      [985, 205, 200],
      [166, 196, 220],
    ] as const)
      pen.drawImage(palm, x, y, size, size)
    for (const side of [-1, 1]) {
      const x = side < 0 ? 0 : 1130
      // The seed contains side, so the left and right walls get different blocks.
      masonry(pen, x, 96, 150, HEIGHT + 46, SANDSTONE, side + 5)
      pen.fillStyle = fade('#7c3f14', 0.28)
      pen.fillRect(x, 96, 150, HEIGHT + 46)
      column(pen, side < 0 ? 44 : 1236, 78, 640, 74, SANDSTONE, side + 9)
      column(pen, side < 0 ? 146 : 1134, 78, 640, 60, SANDSTONE, side + 12)
    }
    // The beam over the columns, with the sun's wings
    for (const x of [-20, 1090]) beam(pen, x, 30, 210, 52)
    for (const side of [-1, 1]) {
      const x = side < 0 ? 76 : 1204
      pedestal(pen, x - 72, 560, 144, 66, SANDSTONE)
      glow(pen, [x, 480], 120, '#ffe9a0', 0.5)
      apart(pen, { shadowColor: 'rgba(60,15,0,.6)', shadowBlur: 12 }, () => {
        pen.translate(x, 494)
        // The left cat is drawn as it is, the right one mirrored. The pen is moved to the cat
        // first, so that the mirror turns it on the spot.
        pen.scale(-side, 1)
        pen.drawImage(cat, -74, -74, 148, 148)
      })
    }
    // Last, so that the darker edges also fall on the walls, columns and cats.
    vignette(pen, WIDTH, HEIGHT, '#3a1620', 0.4)
  })
}

/** A beam of stone, with the winged sun on it. */
function beam(pen: Pen, x: number, y: number, width: number, height: number, stone = SANDSTONE): void {
  apart(pen, { shadowColor: 'rgba(0,0,0,.5)', shadowBlur: 14, shadowOffsetY: 6 }, () => {
    pen.fillStyle = down(pen, y, y + height, [stone.light, [0.25, stone.main], stone.dark])
    pen.fillRect(x, y, width, height)
  })
  // One strip of gold along the upper edge and one just inside the lower edge.
  for (const edge of [y, y + height - 6]) {
    pen.fillStyle = down(pen, edge, edge + 6, theme.metal.shine)
    pen.fillRect(x, edge, width, 6)
  }
  const middle = x + width / 2
  // The wings start 8 pixels from the middle, and the gem of radius 15 is painted over their
  // roots.
  for (const side of [-1, 1]) wing(pen, [middle + side * 8, y + height / 2], side, 66)
  gem(pen, [middle, y + height / 2], 15, CARNELIAN)
}

/** What a ruler takes along: gold in heaps, with vases and crowns in it. */
async function treasure(pen: Pen, [x, y]: Point, width: number, height: number, seed: number): Promise<void> {
  // One row of random numbers serves the whole heap, so an added or moved call changes what comes
  // after it.
  const random = chance(seed)
  const coin = toned(await emoji('🪙', 96), ['#7a3200', [0.4, '#e89a10'], [0.75, '#ffd84a'], '#fffbd0'])
  // Promise.all keeps the order of the list, whichever figure loads first, so each thing keeps its
  // place and size.
  const things = await Promise.all(['🏺', '👑', '💎', '🏆'].map((one) => figure(one, 160)))
  glow(pen, [x, y - height * 0.4], width, '#ffb52e', 0.55)
  things.forEach((thing, i) => {
    const size = height * (0.52 + 0.1 * (i % 2))
    pen.save()
    // The offsets from the middle are -1.5, -0.5, 0.5 and 1.5, which sets the things in an arch:
    // with height 120 the inner two stand 84 pixels above the foot and the outer two 64.8.
    pen.translate(x + (i - 1.5) * width * 0.2, y - height * (0.78 - Math.abs(i - 1.5) * 0.16))
    pen.rotate((random() - 0.5) * 0.7)
    pen.drawImage(thing, -size / 2, -size / 2, size, size)
    pen.restore()
  })
  // Rows go from the top of the heap to its foot, so lower coins cover the upper ones.
  for (let row = 0; row < 9; row++)
    for (let i = 0; i < 16; i++) {
      const part = (i + random()) / 16 - 0.5
      // A parabola, highest in the middle and 0 at both ends. With height 120 the middle rises
      // 74.4 pixels, and row 4 of 0 to 8 lies at half of that.
      const top = height * 0.62 * (1 - (2 * part) ** 2)
      const size = 22 + random() * 12
      pen.save()
      pen.translate(x + part * width, y - top * (1 - row / 8) + random() * 8)
      pen.rotate((random() - 0.5) * 2)
      // Squeezing the height lets the coins lie at different slants.
      pen.scale(1, 0.55 + random() * 0.45)
      pen.drawImage(coin, -size / 2, -size / 2, size, size)
      pen.restore()
    }
  for (let i = 0; i < 6; i++)
    sparkle(pen, [x + (random() - 0.5) * width * 0.8, y - random() * height * 0.7], 6 + random() * 10, '#ffe08a')
}

/** The tomb: stars on its ceiling, fires, and all the gold of the Nile. */
export async function tomb(): Promise<Picture> {
  const cat = toned(await figure('🐈‍⬛', 256), [
    '#6a2c00',
    [0.35, '#d98a12'],
    [0.6, '#ffc73a'],
    [0.85, '#ffeb9a'],
    '#fff',
  ])
  const picture = scenery((pen) => {
    masonry(pen, 0, -138, WIDTH, HEIGHT + 276, NIGHT_STONE, 3)
    // A blue ceiling that fades to nothing at 150, laid over the blocks before the stars are set
    // on it.
    pen.fillStyle = down(pen, 0, 150, ['#0a1150', fade('#101c70', 0.75), fade('#101c70', 0)])
    pen.fillRect(0, -150, WIDTH, 300)
    stars(pen, WIDTH, 130, 90, 8)
    rays(pen, [640, 60], 700, '#ffe08a', { count: 24, strength: 0.22 })
    glow(pen, [640, 70], 420, '#ffc04a', 0.5)
    for (const side of [-1, 1]) {
      column(pen, side < 0 ? 30 : 1250, 70, 640, 84, NIGHT_STONE, side + 4)
      column(pen, side < 0 ? 148 : 1132, 70, 640, 50, NIGHT_STONE, side + 7)
    }
    for (const x of [-20, 1090]) beam(pen, x, 22, 210, 52, NIGHT_STONE)
    for (const side of [-1, 1]) {
      const x = side < 0 ? 88 : 1192
      brazier(pen, [x, 372], 30)
      apart(pen, { shadowColor: 'rgba(255,170,40,.7)', shadowBlur: 22 }, () => {
        pen.translate(x, 480)
        pen.scale(-side, 1)
        pen.drawImage(cat, -62, -62, 124, 124)
      })
    }
  })
  // The treasure goes on the finished scene, one heap after the other, with its own seed for each
  // side. The fireflies and the dark edges follow, so that they lie over the gold too.
  const pen = picture.getContext('2d')
  await treasure(pen, [74, 628], 230, 120, 4)
  await treasure(pen, [1206, 628], 230, 120, 9)
  fireflies(pen, [0, 120], WIDTH, 480, 40, '#ffd86b', 6)
  vignette(pen, WIDTH, HEIGHT, '#02041c', 0.6)
  return picture
}

/**
 * A copy of the theme with another deep blue for the reels; the shared theme stays as it is.
 */
export const reels = () => reelGround({ ...theme, deep: '#06183a' })

/** Gold and turquoise around the reels, with stones at their corners. */
export const frame = () =>
  reelFrame(theme, { inlay: '#0b7f86' }, (pen, width, height) => {
    // The stones sit 12 pixels outside each corner. Those above 0 are red, the lower ones
    // turquoise.
    for (const x of [-12, width + 12])
      for (const y of [-12, height + 12]) {
        gem(pen, [x, y], 22, y < 0 ? CARNELIAN : TURQUOISE)
        sparkle(pen, [x - 5, y - 6], 9)
      }
  })

/** A king's ring with the number of ways, beside the reels. */
export function ways(): Picture {
  const [width, height] = [74, 232]
  const flat = paint(width, height, (pen) => {
    // The ring is 58 wide and its radius 29, so its ends are full half circles. It stops at height
    // - 27, the value that the border below needs as its bottom.
    const path = () => pen.roundRect(8, 7, width - 16, height - 34, 29)
    apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 8, shadowOffsetY: 3 }, () => fill(pen, theme.deep, path))
    fill(pen, around(pen, [width / 2, height * 0.4], height * 0.5, ['#2f7be8', '#123a92', '#071a4d']), path)
    border(pen, path, { top: 7, bottom: height - 27, width: 8, metal: theme.metal })
    const bar = () => pen.roundRect(6, height - 22, width - 12, 13, 6)
    fill(pen, down(pen, height - 22, height - 9, theme.metal.shine), bar)
    // One digit below the other, at 56, 98 and 140.
    for (const [i, digit] of [...'243'].entries())
      write(pen, digit, width / 2, 56 + i * 42, { size: 44, face: 'titan', weight: 0.75 })
    paragraph(pen, 'WAYS', width / 2, 176, { size: 15, colour: '#fff3d6' })
  })
  // The relief is laid on the finished picture, so that digits, ring and bar are raised together.
  return relief(flat, { depth: 2, strength: 0.25 })
}
