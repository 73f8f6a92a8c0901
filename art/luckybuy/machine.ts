/*
 * Paints the parts of the offer machine as separate pictures, so that the lever, the arrow, the
 * frame and the shade can be placed apart from the machine's body. The room and the machine are
 * laid out in pixels of a screen 1280 wide, while the small parts count from their own corner.
 * WINDOW ties two pictures together: machine builds the opening around it and drumShade takes its
 * size from it. Within a picture the order of calls decides what covers what.
 */
import { type Box, boxPath, fillBox, GILT, gloss, inset, plate, sunk, within } from '../panel/surface'
import { apart, around, down, fade, glow, oval, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { GOLD, write } from '../recipes/lettering'

/** The reels' window, and the three boxes below it, in the picture. */
const WINDOW: Box = { x: 196, y: 197, width: 888, height: 340, radius: 20 }
/**
 * The numbers are the boxes' centres, 298 apart. With half the width of 264 taken off, the first
 * box runs from 210 to 474 and the last one ends at 1070, within the window's 196 to 1084.
 */
const BOXES = [342, 640, 938].map((x): Box => ({ x: x - 132, y: 567, width: 264, height: 56, radius: 28 }))

/** A lamp that isn't lit: the lights that run along the machine are the page's. */
function socket(pen: Pen, x: number, y: number): void {
  // The dark disc comes first and is 1.4 wider in radius, so a thin edge of it stays visible
  // around the brass one.
  for (const [radius, fill] of [
    [8.6, '#3a1200'],
    [7.2, around(pen, [x - 1.5, y - 2.5], 10, ['#fff0cc', [0.3, '#f0a840'], [0.7, '#b0600e'], '#6a2e00'])],
  ] as const)
    oval(pen, fill, [x, y], radius)
}

/** A curtain that falls in folds from the edge of the room. */
function curtain(pen: Pen, left: boolean): void {
  apart(pen, {}, () => {
    // For the right side x turns into 1280 - x, so one set of numbers serves both curtains.
    if (!left) {
      pen.translate(1280, 0)
      pen.scale(-1, 1)
    }
    // The widest fold is painted first and narrower ones go over it. At the top, fold 6 reaches to
    // 214 and fold 0 only to 34, so a strip 30 wide stays visible of each fold behind. Counting
    // upwards would let the last fold cover the others.
    for (let fold = 6; fold >= 0; fold--) {
      const x = fold * 30
      pen.beginPath()
      pen.moveTo(x - 40, 0)
      pen.lineTo(x + 34, 0)
      pen.bezierCurveTo(x + 40, 260, x * 0.55 + 10, 420, x * 0.4 + 22, 720)
      pen.lineTo(-40, 720)
      // The shading spans only the 56 pixels at the fold's edge; left of them the first colour
      // simply goes on, as canvas gradients do.
      pen.fillStyle = pen.createLinearGradient(x - 20, 0, x + 36, 0)
      for (const [at, shade] of [
        [0, '#4a0838'],
        [0.45, '#a81560'],
        [0.7, '#e03a8a'],
        [1, '#7a0c4a'],
      ] as const)
        (pen.fillStyle as CanvasGradient).addColorStop(at, shade)
      apart(pen, { shadowColor: 'rgba(10,0,20,.7)', shadowBlur: 12, shadowOffsetX: 5 }, () => pen.fill())
    }
  })
}

/** A room behind velvet curtains, at three quarters of its size. */
export function room(): Picture {
  return paint(960, 540, (pen) => {
    pen.scale(0.75, 0.75)
    pen.fillStyle = around(pen, [640, 300], 820, ['#7a35d0', [0.45, '#431594'], '#12043a'])
    pen.fillRect(0, 0, 1280, 720)
    apart(pen, { fillStyle: fade('#e0a8ff', 0.1) }, () => {
      pen.translate(640, 330)
      // The turns add up: 20 steps of a tenth of pi make the full circle. A ray is about 9 degrees
      // wide in a step of 18, so light and dark take equal shares.
      for (let i = 0; i < 20; i++) {
        pen.rotate(Math.PI / 10)
        pen.beginPath()
        pen.moveTo(0, 0)
        pen.lineTo(900, -70)
        pen.lineTo(900, 70)
        pen.fill()
      }
    })
    curtain(pen, true)
    curtain(pen, false)
  })
}

/** The machine that draws offers. The reels run in its window. It goes on below the frame, as high screens show more. */
export function machine(): Picture {
  return paint(1080, 840, (pen) => {
    // Cuts 100 pixels off the left, so the picture shows x from 100 to 1180 and the window begins
    // at 96 in it. The body ends at 904, below the picture's 840, which keeps its lower rim out of
    // sight.
    pen.translate(-100, 0)
    const body: Box = { x: 140, y: 104, width: 1000, height: 800, radius: 54 }
    plate(pen, body, { rim: 20, body: ['#a11d6e', [0.3, '#6a1070'], '#2a0850'], shadow: 30 })
    gloss(pen, { ...inset(body, 22), height: 130 }, 0.22)
    for (const x of [171, 1109]) for (let i = 0; i < 12; i++) socket(pen, x, 190 + i * 44)

    // The window is deep.
    plate(pen, inset(WINDOW, -16), { rim: 14, body: ['#12042c', '#1e0846'], shadow: 10 })
    for (const box of BOXES) {
      plate(pen, box, { rim: 6, body: ['#14062e', '#2f1066'], shadow: 7 })
      gloss(pen, inset(box, 7), 0.12)
    }
    marquee(pen)
  })
}

function marquee(pen: Pen): void {
  const sign: Box = { x: 340, y: 22, width: 600, height: 128, radius: 50 }
  glow(pen, [640, 86], 420, '#ff9a3a', 0.35)
  plate(pen, sign, { rim: 13, body: ['#e02a86', [0.5, '#a80f5e'], '#5c0640'], shadow: 20 })
  gloss(pen, inset(sign, 14), 0.25)
  // Eleven sockets from 400 to 880, centred on 640 like the sign, in two rows 14 pixels inside its
  // upper and lower edges.
  for (let i = 0; i < 11; i++) for (const y of [36, 136]) socket(pen, 400 + i * 48, y)
  write(pen, 'LUCKY BUY', 640, 114, { size: 82, material: GOLD, fit: 500, weight: 0.9 })
  sparkle(pen, [884, 58], 18)
  sparkle(pen, [398, 116], 13)
}

/** Lies over the reels: they are drums, dark where they turn away, with golden ribs between them. */
export function drumShade(): Picture {
  const { width, height } = WINDOW
  return paint(width, height, (pen) => {
    // Between 0.28 and 0.72 the shade is fully clear: of the window's 340 pixels, those from about
    // 95 to 245 show the reels undimmed.
    pen.fillStyle = down(pen, 0, height, [
      fade('#0a0020', 0.94),
      [0.2, fade('#0a0020', 0.5)],
      [0.28, fade('#0a0020', 0)],
      [0.72, fade('#0a0020', 0)],
      [0.8, fade('#0a0020', 0.5)],
      fade('#0a0020', 0.94),
    ])
    pen.fillRect(0, 0, width, height)
    // The ribs stand midway between the centres in BOXES. Counted from the window's left edge
    // these are 146, 444 and 742, which gives 295 and 593; move the boxes and these numbers have
    // to follow.
    for (const x of [295, 593]) {
      const rib = { x: x - 7, y: -10, width: 14, height: height + 20, radius: 0 }
      pen.fillStyle = '#2c0d00'
      pen.fillRect(rib.x - 1.5, 0, rib.width + 3, height)
      pen.fillStyle = pen.createLinearGradient(rib.x, 0, rib.x + rib.width, 0)
      for (const [at, colour] of [
        [0, '#8a4a06'],
        [0.35, '#fff3bd'],
        [0.6, '#f0a41c'],
        [1, '#6a3400'],
      ] as const)
        (pen.fillStyle as CanvasGradient).addColorStop(at, colour)
      pen.fillRect(rib.x, 0, rib.width, height)
    }
  })
}

/** The golden frame around the offer. */
export function offerFrame(): Picture {
  return paint(916, 222, (pen) => {
    const box: Box = { x: 10, y: 10, width: 896, height: 202, radius: 30 }
    apart(pen, { strokeStyle: '#ffd75a', lineWidth: 9, shadowColor: '#ffb52a', shadowBlur: 14 }, () => {
      boxPath(pen, inset(box, 4))
      pen.stroke()
    })
    // The same outline again, thinner and without the shadow, makes a bright core in the golden
    // line. The middle stays unpainted, so the offer shows through.
    apart(pen, { strokeStyle: '#fffbe0', lineWidth: 3 }, () => {
      boxPath(pen, inset(box, 4))
      pen.stroke()
    })
  })
}

/** The lever at the machine's side: what it turns in, its rod and its ball. */
export function leverBase(): Picture {
  return paint(140, 190, (pen) => {
    // It sits on an arm of the machine.
    fillBox(pen, { x: 0, y: 74, width: 70, height: 42, radius: 6 }, ['#2c0d00', '#2c0d00'])
    fillBox(pen, { x: 0, y: 76, width: 70, height: 38, radius: 5 }, GILT)
    const box: Box = { x: 32, y: 8, width: 74, height: 170, radius: 34 }
    plate(pen, box, { rim: 9, body: ['#7a0c4a', '#3a0428'], shadow: 10 })
    const slot: Box = { x: 56, y: 34, width: 26, height: 118, radius: 13 }
    fillBox(pen, slot, ['#0c0018', '#2a0a3a'])
    sunk(pen, slot, 8)
  })
}

export function leverRod(): Picture {
  return paint(26, 150, (pen) => {
    const rod: Box = { x: 4, y: 0, width: 18, height: 150, radius: 9 }
    fillBox(pen, rod, ['#2c0d00', '#2c0d00'])
    // The dark rod below keeps an edge of 1.5 pixels because the metal is held inside the inset
    // box; the rectangle itself would cover the whole picture.
    within(pen, inset(rod, 1.5), () => {
      pen.fillStyle = pen.createLinearGradient(5, 0, 21, 0)
      for (const [at, colour] of [
        [0, '#7d8aa8'],
        [0.35, '#ffffff'],
        [0.7, '#9dadcc'],
        [1, '#4e5d84'],
      ] as const)
        (pen.fillStyle as CanvasGradient).addColorStop(at, colour)
      pen.fillRect(0, 0, 26, 150)
    })
  })
}

export function leverBall(): Picture {
  return paint(92, 92, (pen) => {
    apart(pen, { shadowColor: 'rgba(10,0,20,.7)', shadowBlur: 8, shadowOffsetY: 4 }, () =>
      oval(pen, '#3a0010', [46, 44], 37),
    )
    // The light's centre lies up and left of the ball's, and the radius is 1.5 smaller than that
    // of the dark disc, which has already cast the shadow.
    oval(pen, around(pen, [36, 30], 58, ['#ffd0c8', [0.22, '#ff5a5a'], [0.55, '#e01038'], '#6a0020']), [46, 44], 35.5)
    oval(pen, fade('#ffffff', 0.8), [35, 27], 12, 7, -0.6)
  })
}

/** Points down at the lever's way. */
export function arrow(): Picture {
  return paint(64, 74, (pen) => {
    // No moveTo is needed: on an empty path the first lineTo only sets the starting point.
    const path = () => {
      pen.beginPath()
      for (const [x, y] of [
        [20, 8],
        [44, 8],
        [44, 34],
        [58, 34],
        [32, 64],
        [6, 34],
        [20, 34],
      ] as const)
        pen.lineTo(x, y)
      pen.closePath()
    }
    path()
    // One path serves both strokes and the fill, since saving and restoring a canvas leaves the
    // path alone. The fill hides the inner halves, so 2.5 pixels of light line and 2.5 of dark
    // remain outside the gold.
    apart(pen, { strokeStyle: '#4a1200', lineWidth: 10 }, () => pen.stroke())
    apart(pen, { strokeStyle: '#fff6c8', lineWidth: 5 }, () => pen.stroke())
    pen.fillStyle = down(pen, 8, 64, GILT)
    pen.fill()
  })
}
