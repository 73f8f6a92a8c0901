/*
 * Draws the court of the pharaoh by dressing emoji in painted gold, cloth and stones. All shapes
 * are written in units of a 150 by 150 square, and square scales the pen so that they fit the size
 * asked for. Each exported figure first awaits its emoji and then paints in one synchronous pass,
 * in which later calls cover earlier ones. Ornaments such as gem, collar and saddle sit at fixed
 * coordinates that match where the emoji is drawn, so moving one means moving the other.
 */
import { apart, around, down, glow, oval, type Pen, type Picture, type Point, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { outlined, toned } from '../recipes/light'
import { BRASS } from '../recipes/theme'

/** Who stands on the reels, each in a square of this size. */
const SIZE = 150

/**
 * Dark, light, dark: across a stripe this reads as a rounded fold.
 */
const LAPIS = ['#0b1f66', '#2c62e0', '#0b1f66'] as const
/**
 * A canvas gradient follows the transform in force when it is painted, so top and bottom must be
 * given in the coordinates of the shape that uses it.
 */
const gold = (pen: Pen, top: number, bottom: number) => down(pen, top, bottom, BRASS.shine)

/**
 * A size of 300 gives a scale of 2, and the drawing still works in units up to 150.
 */
const square = (size: number, draw: (pen: Pen) => void): Picture =>
  paint(size, size, (pen) => {
    pen.scale(size / SIZE, size / SIZE)
    draw(pen)
  })

/** A stone in gold. */
export function gem(pen: Pen, [x, y]: Point, radius: number, colours: readonly [string, string, string]): void {
  // The gold disc goes first and casts the shadow. The stone then covers 0.68 of the radius,
  // leaving a rim: with radius 17 it is about 5.4 wide.
  apart(pen, { shadowColor: 'rgba(0,0,0,.5)', shadowBlur: 3 }, () =>
    oval(pen, gold(pen, y - radius, y + radius), [x, y], radius),
  )
  // The centre of the gradient sits up and to the left of the stone's own, which places the
  // highlight there.
  oval(pen, around(pen, [x - radius * 0.2, y - radius * 0.25], radius * 0.85, colours), [x, y], radius * 0.68)
}
/**
 * From the light of the middle to the dark of the edge, the order in which gem hands them on.
 */
export const TURQUOISE = ['#e8fffb', '#19c9bd', '#03504f'] as const
export const CARNELIAN = ['#ffe0c8', '#f0481f', '#5e1002'] as const

/** The striped cloth of a pharaoh, around a head at (75, 84). */
function nemes(pen: Pen): void {
  // Only lays the path, so that the shadow, the clip and the outline all follow the same edge.
  const cloth = () => {
    pen.beginPath()
    pen.moveTo(75, 14)
    pen.bezierCurveTo(112, 14, 130, 40, 134, 70)
    pen.bezierCurveTo(138, 96, 146, 120, 147, 138)
    pen.quadraticCurveTo(128, 148, 108, 144)
    pen.lineTo(42, 144)
    pen.quadraticCurveTo(22, 148, 3, 138)
    pen.bezierCurveTo(4, 120, 12, 96, 16, 70)
    pen.bezierCurveTo(20, 40, 38, 14, 75, 14)
  }
  apart(pen, { shadowColor: 'rgba(0,0,0,.5)', shadowBlur: 5, fillStyle: '#3a1503' }, () => {
    cloth()
    pen.fill()
  })
  // A clip can only be lifted by restore, so this save must keep its partner below the stripes.
  pen.save()
  cloth()
  pen.clip()
  pen.fillStyle = gold(pen, 10, 150)
  pen.fillRect(0, 0, SIZE, SIZE)
  for (let i = 0; i < 11; i++) {
    // Eleven arcs from 22 to 157. Each is highest in the middle, about 2 above y, and falls to y +
    // 14 beyond the sides, where the clip trims it.
    const y = 22 + i * 13.5
    apart(pen, { strokeStyle: down(pen, y - 5, y + 5, LAPIS), lineWidth: 6.5 }, () => {
      pen.beginPath()
      pen.moveTo(-4, y + 14)
      pen.quadraticCurveTo(75, y - 18, 154, y + 14)
      pen.stroke()
    })
  }
  pen.restore()
  // After the restore, because inside the clip the outer half of this line would be cut away.
  apart(pen, { strokeStyle: gold(pen, 10, 150), lineWidth: 3.5 }, () => {
    cloth()
    pen.stroke()
  })
}

/** The band on the forehead, with the cobra that rises from it. */
function diadem(pen: Pen): void {
  const band = () => {
    pen.beginPath()
    pen.moveTo(47, 42)
    pen.quadraticCurveTo(75, 33, 103, 42)
  }
  // One curve stroked from wide to narrow. The gold, 3 thinner than the brown, leaves a dark rim
  // of 1.5 on either side.
  for (const [lineWidth, strokeStyle] of [
    [13, '#3a1503'],
    [10, gold(pen, 28, 46)],
    [2.5, '#1d49c9'],
  ] as const)
    apart(pen, { lineWidth, strokeStyle }, () => {
      band()
      pen.stroke()
    })
  const snake = () => {
    pen.beginPath()
    pen.moveTo(75, 42)
    pen.bezierCurveTo(63, 34, 62, 14, 75, 6)
    pen.bezierCurveTo(88, 14, 87, 34, 75, 42)
  }
  apart(pen, { fillStyle: gold(pen, 4, 44), strokeStyle: '#3a1503', lineWidth: 3 }, () => {
    snake()
    // The stroke comes before the fill, which covers its inner half and leaves 1.5 of the 3
    // showing.
    pen.stroke()
    pen.fill()
  })
  gem(pen, [75, 25], 6.5, CARNELIAN)
}

/** The ruler, who purrs. */
export async function pharaoh(size = SIZE): Promise<Picture> {
  const plain = await figure('😸', 256)
  // A margin of 10 around the emoji leaves room for the outline of 5, which would otherwise be cut
  // at the picture's edge.
  const roomy = paint(276, 276, (pen) => pen.drawImage(plain, 10, 10))
  const face = outlined(roomy, 5, '#6b2400')
  return square(size, (pen) => {
    // The cloth lies behind the face and the diadem on top of it, so these three steps must keep
    // their order.
    nemes(pen)
    apart(pen, { shadowColor: 'rgba(30,10,0,.55)', shadowBlur: 6, shadowOffsetY: 2 }, () =>
      pen.drawImage(face, 16, 8, 118, 118),
    )
    diadem(pen)
  })
}

/** Feathers of a wing from its root outwards, to the right with a side of 1. */
export function wing(pen: Pen, [x, y]: Point, side: number, reach: number): void {
  const rows = [
    { far: 1, count: 9, colour: ['#0b1f66', '#3f7cf5'] },
    { far: 0.74, count: 7, colour: ['#03605c', '#35dccc'] },
    { far: 0.48, count: 5, colour: ['#8a1d08', '#ff7a4a'] },
  ] as const
  // The longest row goes first and the shorter ones lie over its roots.
  for (const { far, count, colour } of rows)
    for (let i = 0; i < count; i++) {
      // Fans out from -0.62, pointing upwards, to 0.63. The division needs a count of at least 2.
      const turn = -0.62 + (i / (count - 1)) * 1.25
      // The last feather is 0.68 as long as the first: 66 shrinks to about 45.
      const length = reach * far * (1 - 0.32 * (i / (count - 1)))
      // The gold is made here but used after the moves below, so -6 to 6 spans the feather's own
      // axis.
      apart(pen, { strokeStyle: gold(pen, -6, 6), lineWidth: reach * 0.024 }, () => {
        pen.translate(x, y)
        // Mirrored before turning, so that a side of -1 gives an exact reflection of the other
        // wing.
        pen.scale(side, 1)
        pen.rotate(turn)
        const light = pen.createLinearGradient(0, 0, length, 0)
        light.addColorStop(0.3, colour[0])
        light.addColorStop(1, colour[1])
        pen.fillStyle = light
        pen.beginPath()
        pen.ellipse(length * 0.55, 0, length * 0.45, reach * 0.085, 0, 0, 7)
        pen.fill()
        pen.stroke()
      })
    }
}

/** The holy beetle with its wings spread below the sun. */
export async function scarab(size = SIZE): Promise<Picture> {
  const beetle = await figure('🪲', 256)
  return square(size, (pen) => {
    // Shrinks everything about the middle of the square instead of its corner: x = 0 lands on 1.5
    // and x = 150 on 148.5.
    pen.translate(75, 75)
    pen.scale(0.98, 0.98)
    pen.translate(-75, -75)
    for (const side of [-1, 1]) wing(pen, [75 + side * 12, 74], side, 66)
    glow(pen, [75, 22], 34, '#ffcf4a', 0.8)
    gem(pen, [75, 20], 17, CARNELIAN)
    // The beetle comes last and hides the roots of both wings.
    apart(pen, { shadowColor: 'rgba(0,20,20,.7)', shadowBlur: 6, shadowOffsetY: 3 }, () =>
      pen.drawImage(beetle, 31, 28, 88, 88),
    )
  })
}

/** A broad collar of gold and stones, below a neck. */
function collar(pen: Pen, [x, y]: Point, width: number, turn = 0): void {
  apart(pen, {}, () => {
    pen.translate(x, y)
    pen.rotate(turn)
    for (const [part, lineWidth, strokeStyle] of [
      [1, 13, '#3a1503'],
      [1, 10.5, gold(pen, -8, 12)],
      [1, 4, '#1767cf'],
    ] as const)
      apart(pen, { lineWidth, strokeStyle }, () => {
        pen.beginPath()
        // From 0.15 to just short of half a turn is the lower part of the ellipse, so the collar
        // stays open at the top, where the neck is.
        pen.ellipse(0, 0, (width / 2) * part, width * 0.2, 0, 0.15, Math.PI - 0.15)
        pen.stroke()
      })
    gem(pen, [0, width * 0.22], 6, TURQUOISE)
  })
}

/** The cat of the temple, as dark as the night. */
export async function templeCat(size = SIZE): Promise<Picture> {
  const cat = toned(await figure('🐈‍⬛', 256), ['#12082e', [0.45, '#35206e'], [0.8, '#7a5ad0'], '#cdb8ff'])
  return square(size, (pen) => {
    pen.drawImage(cat, 6, 8, 138, 138)
    collar(pen, [42, 74], 36, -0.35)
  })
}

/** The sun stands over the falcon. */
export async function falcon(size = SIZE): Promise<Picture> {
  const bird = await figure('🦅', 256)
  return square(size, (pen) => {
    glow(pen, [46, 34], 44, '#ffcf4a', 0.8)
    // Painted before the bird, which hides the part of the sun it overlaps. The cobra's stone is
    // painted after its snake and lies on top.
    gem(pen, [46, 34], 24, ['#fff6c0', '#ffb01f', '#b84a00'])
    pen.drawImage(bird, 4, 12, 142, 142)
  })
}

export async function cobra(size = SIZE): Promise<Picture> {
  const snake = await figure('🐍', 256)
  return square(size, (pen) => {
    pen.drawImage(snake, 8, 10, 134, 134)
    gem(pen, [107, 14], 9, CARNELIAN)
  })
}

/** A blanket over the hump at (92, 50). */
function saddle(pen: Pen): void {
  const cloth = () => {
    pen.beginPath()
    pen.moveTo(74, 46)
    pen.quadraticCurveTo(92, 22, 110, 44)
    pen.lineTo(116, 84)
    pen.quadraticCurveTo(96, 92, 76, 86)
    pen.closePath()
  }
  pen.save()
  cloth()
  pen.clip()
  // Five stripes of 13 cover 28 to 93, which takes in the cloth's lower edge. They are plain
  // rectangles; the clip gives them the shape of the blanket.
  for (const [i, colour] of ['#c4260e', '#ffc73a', '#0fa3a3', '#ffc73a', '#c4260e'].entries()) {
    pen.fillStyle = colour
    pen.fillRect(70, 28 + i * 13, 50, 13)
  }
  // Pale at the top and dark below, laid over all stripes at once to make the flat colours look
  // curved.
  pen.fillStyle = down(pen, 28, 92, ['rgba(255,255,255,.35)', 'rgba(60,0,0,.3)'])
  pen.fillRect(70, 20, 50, 80)
  pen.restore()
  apart(pen, { strokeStyle: gold(pen, 28, 90), lineWidth: 3 }, () => {
    cloth()
    pen.stroke()
  })
}

export async function camel(size = SIZE): Promise<Picture> {
  const animal = await figure('🐪', 256)
  return square(size, (pen) => {
    pen.drawImage(animal, 6, 8, 138, 138)
    saddle(pen)
  })
}

/** Glazed in gold, with stones on a band of lapis. */
export async function vase(size = SIZE): Promise<Picture> {
  const amphora = toned(await figure('🏺', 256), [
    '#6a2c00',
    [0.35, '#d98a12'],
    [0.6, '#ffc73a'],
    [0.85, '#ffeb9a'],
    '#fff',
  ])
  // Prepared at twice the base size on a canvas of its own, then drawn into the square asked for.
  const banded = square(SIZE * 2, (pen) => {
    pen.drawImage(amphora, 5, 4, 140, 140)
    // From here on paint lands only where the amphora already is, so neither the bands nor the
    // stones spill past its sides.
    pen.globalCompositeOperation = 'source-atop'
    // The blue starts 3 below the gold and ends 3 above its lower edge. Both have their middle at
    // 71.5, the height of the stones.
    for (const [top, high, colour] of [
      [57, 29, gold(pen, 57, 86)],
      [60, 23, down(pen, 60, 83, ['#3f7cf5', '#1d49c9', '#0b1f66'])],
    ] as const) {
      pen.fillStyle = colour
      pen.fillRect(0, top, SIZE, high)
    }
    for (const [x, colours] of [
      [56, TURQUOISE],
      [75, CARNELIAN],
      [94, TURQUOISE],
    ] as const)
      gem(pen, [x, 71.5], 8, colours)
  })
  return square(size, (pen) => pen.drawImage(banded, 0, 0, SIZE, SIZE))
}
