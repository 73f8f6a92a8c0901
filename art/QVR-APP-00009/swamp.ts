/*
 * Paints the two backgrounds of the game, the swamp at moonrise and at midnight. Both go from far
 * to near: sky, pale distant trees, mist, water, and then the near trees. The helpers draw one
 * thing each and take their colours from an hour or as an argument, so the same shapes serve both
 * scenes. Seeds fix the random parts of trees, water and reeds. When the scenery is done, its pen
 * is taken up again for the darkened edges and for the figures in front, which must not be
 * darkened.
 */
import { fireflies, mist, rays, sky, stars, vignette } from '../recipes/backdrop'
import {
  ABOVE,
  apart,
  around,
  chance,
  down,
  fade,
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
import { cauldron, magician, toadstools } from './company'

const [WIDTH, HEIGHT] = [1280, 720]

/** The colours of an hour in the swamp. */
interface Hour {
  /**
   * Read by position in tree, so the order matters: light, main, dark.
   */
  bark: readonly [light: string, main: string, dark: string]
  moss: string
  water: readonly [string, string, string]
  shine: string
}
const MOONRISE: Hour = {
  bark: ['#6f8a4a', '#3b4a34', '#101c1c'],
  moss: '#8fc23a',
  water: ['#7fc46a', '#1f7a62', '#062a33'],
  shine: '#fff6b0',
}
const MIDNIGHT: Hour = {
  bark: ['#a06ad8', '#4a2480', '#160636'],
  moss: '#4ff0a8',
  water: ['#f07ad0', '#6a2a9c', '#180838'],
  shine: '#a8ffd0',
}

/** A crooked tree, from its foot upwards; its twigs hang with moss. */
function tree(pen: Pen, foot: Point, height: number, thick: number, lean: number, hour: Hour, seed: number): void {
  const random = chance(seed)
  const [light, main, dark] = hour.bark
  // The limbs are gathered first and painted later in passes over the whole tree. Painted one by
  // one, the dark rim of a limb would cut across the one it grows from.
  const limbs: { from: Point; bend: Point; to: Point; thick: number }[] = []
  // Where moss will hang: from the ends of the last twigs and near the bends of the others.
  const tips: Point[] = []
  // Adds one limb and then two thinner ones at its end, until a limb is thinner than 6. The width
  // shrinks to 0.62 at each step, so it comes to an end: 34 gives 21, 13, 8.1 and 5.0, five steps
  // and 31 limbs; 92 gives seven steps and 127 limbs. A thicker tree therefore costs far more
  // strokes.
  const grow = (from: Point, angle: number, length: number, wide: number): void => {
    const turn = angle + (random() - 0.5) * 0.5
    const to: Point = [from[0] + Math.cos(turn) * length, from[1] + Math.sin(turn) * length]
    // Pushes the bend aside by up to a quarter of the length, which makes the limb crooked.
    const aside = (random() - 0.5) * length * 0.5
    const bend: Point = [(from[0] + to[0]) / 2 + aside, (from[1] + to[1]) / 2]
    limbs.push({ from, bend, to, thick: wide })
    if (wide < 6) {
      tips.push(to)
      return
    }
    tips.push(bend)
    // One limb to each side, by 0.35 to 0.8.
    for (const side of [-1, 1]) grow(to, turn + side * (0.35 + random() * 0.45), length * 0.74, wide * 0.62)
  }
  // Heights grow downwards on a canvas, so minus a quarter turn points up. A positive lean tips
  // the tree to the right.
  grow(foot, -Math.PI / 2 + lean, height, thick)
  // Shift and part are measured in widths of the limb, so light and shade fit thick and thin limbs
  // alike.
  const strokes = (shift: number, part: number, colour: string) => {
    for (const { from, bend, to, thick: wide } of limbs)
      apart(pen, { strokeStyle: colour, lineWidth: wide * part }, () => {
        pen.beginPath()
        pen.moveTo(from[0] + shift * wide, from[1])
        pen.quadraticCurveTo(bend[0] + shift * wide, bend[1], to[0] + shift * wide, to[1])
        pen.stroke()
      })
  }
  // Roots
  for (const side of [-1, -0.4, 0.5, 1])
    apart(pen, { strokeStyle: dark, lineWidth: thick * 0.34 }, () => {
      // The roots begin inside the trunk and are painted before it, so their beginnings are
      // hidden. With a thickness of 92 they end up to 120 aside and 23 below the foot.
      pen.beginPath()
      pen.moveTo(foot[0] + side * thick * 0.2, foot[1] - thick * 0.5)
      pen.quadraticCurveTo(
        foot[0] + side * thick * 0.6,
        foot[1],
        foot[0] + side * thick * 1.3,
        foot[1] + 14 + thick * 0.1,
      )
      pen.stroke()
    })
  // The whole width in dark, then the main colour, then a narrow light moved to the left, as if
  // lit from there. A trunk of 92 gets strokes of about 92, 68 and 22; what stays uncovered is its
  // rim.
  strokes(0, 1, dark)
  strokes(-0.06, 0.74, main)
  strokes(-0.2, 0.24, mix(main, light, 0.75))
  for (const [x, y] of tips)
    for (let i = 0; i < 3; i++) {
      const at = x + (random() - 0.5) * 26
      const long = 14 + random() * 46
      // The gradient spans this very thread, so long and short ones both fade out at their end.
      apart(pen, { strokeStyle: down(pen, y, y + long, [hour.moss, fade(hour.moss, 0.1)]), lineWidth: 4 }, () => {
        pen.beginPath()
        pen.moveTo(at, y)
        pen.quadraticCurveTo(at + (random() - 0.5) * 12, y + long / 2, at + (random() - 0.5) * 8, y + long)
        pen.stroke()
      })
    }
}

function leaf(pen: Pen, [x, y]: Point, size: number, colour: string): void {
  // A disc with a notch: the arc leaves out the angles from 0.1 to 0.5, and starting at the centre
  // makes the gap a wedge.
  const shape = () => {
    pen.moveTo(0, 0)
    pen.arc(0, 0, size, 0.5, 2 * Math.PI + 0.1)
  }
  apart(pen, {}, () => {
    pen.translate(x, y)
    // Flattens everything that follows, so the leaf is worked out as a circle and seen lying on
    // the water.
    pen.scale(1, 0.34)
    oval(pen, fade('#02140f', 0.55), [0, size * 0.3], size * 1.04)
    pen.fillStyle = around(pen, [-size * 0.2, -size * 0.3], size * 1.2, [
      mix(colour, '#ffffc0', 0.5),
      colour,
      '#0c4a2a',
    ])
    pen.beginPath()
    shape()
    pen.fill()
    apart(pen, { strokeStyle: fade('#f0ffb0', 0.45), lineWidth: 2 }, () => {
      // Eight veins, at angles from 1.16 to 5.78, so that none falls into the notch.
      for (let i = 1; i < 9; i++) {
        pen.beginPath()
        pen.moveTo(0, 0)
        pen.lineTo(Math.cos(0.5 + i * 0.66) * size * 0.9, Math.sin(0.5 + i * 0.66) * size * 0.9)
        pen.stroke()
      }
    })
  })
}

function pond(pen: Pen, top: number, hour: Hour, seed: number): void {
  const random = chance(seed)
  pen.fillStyle = down(pen, top, HEIGHT, hour.water)
  // Taller than needed, which fills everything below the shore. Past the end of the gradient its
  // last colour goes on.
  pen.fillRect(0, top, WIDTH, HEIGHT)
  for (let i = 0; i < 90; i++) {
    // The power moves the gleams towards the far shore: 0.5 becomes 0.33. They lie closer together
    // there, which gives the water depth.
    const y = top + 4 + random() ** 1.6 * (HEIGHT + ABOVE - top)
    const wide = 20 + random() * 120
    apart(pen, { globalAlpha: 0.1 + random() * 0.25 }, () =>
      oval(pen, hour.shine, [random() * WIDTH, y], wide / 2, 1.5),
    )
  }
}

function reeds(pen: Pen, foot: Point, size: number): void {
  // The seed comes from the place, so the two clumps of a scene differ.
  const random = chance(foot[0] + 3)
  for (let i = 0; i < 9; i++) {
    // Nine stalks spread evenly around the foot: at a size of 150 the outer ones stand 48 aside.
    const x = foot[0] + (i - 4) * size * 0.08
    const high = size * (0.6 + random() * 0.5)
    const tip: Point = [x + (random() - 0.5) * size * 0.4, foot[1] - high]
    // The second, fifth and eighth stalk carry a head.
    const stalk = i % 3 === 1
    apart(pen, { strokeStyle: down(pen, tip[1], foot[1], ['#d4ea5a', '#2f7a2a', '#0a3320']), lineWidth: 5 }, () => {
      pen.beginPath()
      pen.moveTo(x, foot[1])
      // The bend lies straight above the root, so a stalk starts upright and leans further up.
      pen.quadraticCurveTo(x, foot[1] - high * 0.6, ...tip)
      pen.stroke()
    })
    if (!stalk) continue
    apart(pen, { strokeStyle: '#3a1a08', lineWidth: 14 }, () => {
      pen.beginPath()
      pen.moveTo(tip[0], tip[1] + 4)
      pen.lineTo(tip[0], tip[1] + 34)
      pen.stroke()
      // A stroke leaves the path in place, so the same line is drawn again, lighter and half as
      // wide.
      pen.strokeStyle = '#b0692a'
      pen.lineWidth = 7
      pen.stroke()
    })
  }
}

/**
 * The point is the middle of the lower edge, so a figure is placed by the ground it stands on. The
 * mirror comes after the move and therefore turns the figure over its own middle without shifting
 * it: the frog at 1188 with a size of 168 covers 1104 to 1272 either way.
 */
function standing(pen: Pen, picture: Picture, [x, y]: Point, size: number, flipped = false): void {
  apart(pen, { shadowColor: 'rgba(0,10,20,.65)', shadowBlur: 14, shadowOffsetY: 4 }, () => {
    pen.translate(x, y)
    if (flipped) pen.scale(-1, 1)
    pen.drawImage(picture, -size / 2, -size, size, size)
  })
}

/** The moon rises over the swamp, and the magician is at home. */
export async function moonrise(): Promise<Picture> {
  // Fetched together and before the scenery, whose callback paints without waiting.
  const [moon, lotus, frog, pads] = await Promise.all([
    figure('🌕', 256),
    figure('🪷', 128),
    magician(300),
    toadstools(200),
  ])
  const pot = cauldron(260)
  const picture = scenery((pen) => {
    sky(pen, WIDTH, 500, ['#06283a', [0.3, '#0f5a5a'], [0.62, '#4f9c56'], '#d4e06a'])
    stars(pen, WIDTH, 220, 90, 4)
    rays(pen, [640, 120], 800, '#f4ffb0', { count: 22, strength: 0.16 })
    glow(pen, [640, 120], 480, '#f0ff9a', 0.75)
    pen.drawImage(moon, 480, -44, 320, 320)
    // The same hour with paler bark and moss, which sets these trees far away. Water and shine are
    // kept.
    const far: Hour = { ...MOONRISE, bark: ['#7fb86a', '#3f8a62', '#2a6a55'], moss: '#a8d86a' }
    for (const [x, lean] of [
      [236, 0.1],
      [410, -0.12],
      [890, 0.12],
      [1050, -0.1],
    ] as const)
      tree(pen, [x, 470], 190, 34, lean, far, x)
    // After the far trees, to veil them, and before the water and the near trees, which stay
    // clear.
    mist(pen, WIDTH, 430, 180, '#e4f5a0', 0.5)
    // The shore lies at the feet of the far trees, so the water hides their roots, which reach 17
    // below. The near trees come after it and stand in the water.
    pond(pen, 470, MOONRISE, 5)
    tree(pen, [34, 560], 250, 92, 0.08, MOONRISE, 12)
    tree(pen, [1250, 560], 250, 92, -0.08, MOONRISE, 31)
    for (const [x, y, size] of [
      [96, 610, 92],
      [1186, 616, 104],
      [186, 560, 30],
      [1096, 560, 26],
    ] as const)
      leaf(pen, [x, y], size, '#3fa83a')
  })
  // Gives the pen of the picture just painted, so the rest goes on top of it.
  const pen = picture.getContext('2d')
  reeds(pen, [22, 606], 150)
  reeds(pen, [1264, 606], 150)
  fireflies(pen, [0, 120], WIDTH, 460, 46, '#e6ff5a', 6)
  // Comes before the figures, so the frog and the cauldron near the edges keep their full colours.
  vignette(pen, WIDTH, HEIGHT, '#021a1c', 0.5)
  standing(pen, pads, [30, 446], 76)
  // Painted before the cauldron, so the light shines from behind it.
  glow(pen, [92, 540], 120, '#9cff4a', 0.5)
  standing(pen, pot, [92, 616], 146)
  glow(pen, [1188, 540], 130, '#e6ff7a', 0.4)
  standing(pen, frog, [1188, 612], 168, true)
  pen.drawImage(lotus, 146, 566, 48, 48)
  return picture
}

/** At midnight the brew boils over, and the whole swamp glows. */
export async function midnight(): Promise<Picture> {
  // The toadstool gets cold, glowing colours; its picture is used four times below.
  const cap = toned(await figure('🍄', 256), ['#0a4a5a', [0.35, '#14b8a0'], [0.7, '#7affc0'], '#f4ffe0'])
  const pot = cauldron(260)
  const picture = scenery((pen) => {
    sky(pen, WIDTH, 520, ['#12042e', [0.35, '#3f1280'], [0.7, '#a82ab0'], '#ff8ac0'])
    stars(pen, WIDTH, 380, 160, 9)
    // Magic rises from the pots and meets over the reels.
    for (const side of [-1, 1])
      for (const [lineWidth, colour, strength] of [
        [90, '#1fc45a', 0.25],
        [44, '#4fe03a', 0.4],
        [10, '#b8ff6a', 0.5],
      ] as const)
        apart(
          pen,
          {
            globalCompositeOperation: 'lighter',
            globalAlpha: strength,
            strokeStyle: colour,
            lineWidth,
            filter: `blur(${lineWidth / 4}px)`,
          },
          () => {
            pen.beginPath()
            // The side mirrors the whole curve. The streams start at 92 and 1188, close to where
            // the cauldrons will stand, and meet at [640, 60]. The water, painted later, covers
            // what lies below 490.
            pen.moveTo(640 + side * 548, 520)
            pen.bezierCurveTo(640 + side * 660, 330, 640 + side * 440, 250, 640 + side * 540, 130)
            pen.bezierCurveTo(640 + side * 600, 40, 640 + side * 260, 10, 640, 60)
            pen.stroke()
          },
        )
    // Covers the meeting of the two streams.
    glow(pen, [640, 70], 420, '#b4ff6a', 0.7)
    rays(pen, [640, 70], 760, '#d0ff8a', { count: 24, strength: 0.2 })
    const far: Hour = { ...MIDNIGHT, bark: ['#d07ae0', '#8a3ab8', '#5a1f90'], moss: '#c88aff' }
    for (const [x, lean] of [
      [240, -0.1],
      [1040, 0.1],
    ] as const)
      tree(pen, [x, 490], 190, 34, lean, far, x + 7)
    mist(pen, WIDTH, 450, 180, '#ffb0e0', 0.45)
    pond(pen, 490, MIDNIGHT, 8)
    tree(pen, [22, 570], 250, 92, 0.08, MIDNIGHT, 41)
    tree(pen, [1260, 570], 250, 92, -0.08, MIDNIGHT, 12)
    for (const [x, y, size, turn] of [
      [34, 476, 96, -0.1],
      [160, 590, 70, 0.12],
      [1246, 476, 96, 0.1],
      [1120, 590, 70, -0.12],
    ] as const) {
      // At half the height of the toadstool and behind it.
      glow(pen, [x, y - size * 0.5], size, '#4fffb0', 0.55)
      apart(pen, {}, () => {
        // The origin is its foot, so it tilts without leaving the ground.
        pen.translate(x, y)
        pen.rotate(turn)
        pen.drawImage(cap, -size / 2, -size, size, size)
      })
    }
  })
  const pen = picture.getContext('2d')
  const random = chance(3)
  for (let i = 0; i < 26; i++) {
    // Left and right in turn, 470 to 630 from the middle, which keeps the sparks off the reels.
    const side = i % 2 ? 1 : -1
    sparkle(pen, [640 + side * (470 + random() * 160), 130 + random() * 380], 4 + random() * 9, '#d0ff8a')
  }
  vignette(pen, WIDTH, HEIGHT, '#0a0224', 0.5)
  for (const x of [88, 1192]) {
    glow(pen, [x, 510], 150, '#8cff3a', 0.6)
    // One picture serves both cauldrons; the right one is mirrored.
    standing(pen, pot, [x, 616], 160, x > 640)
  }
  return picture
}
