/*
 * Paints two mouse dancers in any pose, and sets them on a lit stage three cells high. Loading and
 * choosing happen once, in dancer and onStage; both hand back a plain function that can then draw
 * picture after picture without waiting. In onStage, life and the place in time become a sway and
 * a hop, and dancer turns these into a leaning body. Ballerina and prince both paint from back to
 * front around x 0, so the order of their steps decides what hides what. The couple is a picture
 * of its own that shares only the emoji.
 */
import {
  apart,
  around,
  chance,
  down,
  fill,
  glow,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { outlined, relief } from '../recipes/light'
import { box } from '../recipes/panel'
import type { Theme } from '../recipes/theme'

export type Dancer = 'ballerina' | 'prince'

const FUR = ['#f4f1fb', '#b9b2cf'] as const

/** A limb through some places, thick as told. */
function limb(pen: Pen, places: readonly Point[], width: number, colours: readonly string[]): void {
  // Needs three places: start, bend and end. Fewer would fail here, and more are ignored. The bend
  // only pulls the curve and is not touched by it.
  const [[x, y], bend, end] = [places[0]!, places[1]!, places[2]!]
  // The extra 1 keeps the gradient from having no length, with which a canvas paints nothing. That
  // would happen when both ends are level, as when the ballerina's hand passes her shoulder at
  // 168, at a life of about 0.48.
  pen.strokeStyle = down(pen, Math.min(y, end[1]), Math.max(y, end[1]) + 1, colours)
  pen.lineWidth = width
  pen.beginPath()
  pen.moveTo(x, y)
  pen.quadraticCurveTo(...bend, ...end)
  pen.stroke()
}

/** A skirt of tulle in layers, each with waves along its hem. */
function tutu(pen: Pen, [x, y]: Point, sway: number): void {
  // Half width, half height, drop and colour. The widest and lowest layer comes first, so each
  // paler one leaves a rim of the last in sight.
  for (const [wide, high, drop, colour] of [
    [84, 25, 15, '#ff9cc4'],
    [80, 22, 9, '#ffc2dc'],
    [74, 19, 3, '#ffdcec'],
    [60, 14, -3, '#fff2f8'],
  ] as const)
    fill(pen, colour, () => {
      for (let i = 0; i <= 72; i++) {
        const angle = (i / 72) * 2 * Math.PI
        // Fourteen waves go around each hem. The drop also shifts them, so that the waves of the
        // layers do not lie on each other.
        const wave = 1 + 0.06 * Math.cos(angle * 14 + drop)
        // Sway goes into the sine alone, which tips the skirt: with the 0.12 that a full sway
        // brings, the right end of the lowest layer sinks by 3 and the left one rises by 3.
        pen.lineTo(x + Math.cos(angle) * wide * wave, y + drop + Math.sin(angle + sway) * high * wave)
      }
    })
}

/**
 * A dancer from crown to toe, 160 x 440. `life` is how high the arms are lifted, from 0 to 1, `sway` leans the body.
 */
export async function dancer(who: Dancer): Promise<(life: number, sway: number) => Picture> {
  const [head, crown, bow] = await Promise.all([figure('🐭', 256), figure('👑', 128), figure('🎀', 128)])
  const draw = who === 'ballerina' ? ballerina : prince
  return (life, sway) => {
    const flat = paint(190, 452, (pen) => {
      pen.translate(95, 6)
      // Moves each point sideways by sway * (18 - 0.06 * y). At a full sway the crown goes 18 to
      // the right, height 300 stays, and the toes at 400 go 6 to the left.
      pen.transform(1, 0, -sway * 0.06, 1, sway * 18, 0)
      draw(pen, life, sway, { head, crown, bow })
    })
    return outlined(relief(flat, { depth: 4, strength: 0.45 }), 1.8, '#3d0626')
  }
}

type Heads = Record<'head' | 'crown' | 'bow', Picture>

/**
 * Legs and tail start at 262, behind the skirt, and the head covers the top of the bodice, so no
 * joint shows. Moving one of these parts can lay a bare end open.
 */
function ballerina(pen: Pen, life: number, sway: number, { head, crown, bow }: Heads): void {
  const silk = ['#ff7fb2', '#d62a78']
  // Tail, and legs on the tips of the toes
  pen.strokeStyle = '#f79ab8'
  pen.lineWidth = 7
  pen.beginPath()
  pen.moveTo(20, 262)
  pen.bezierCurveTo(78, 292, 40, 340, 74, 366)
  pen.stroke()
  limb(
    pen,
    [
      [-12, 262],
      [-16 - 10 * life, 330],
      [-6 - 16 * life, 396],
    ],
    17,
    FUR,
  )
  limb(
    pen,
    [
      [12, 262],
      [18, 330],
      [8, 400],
    ],
    17,
    FUR,
  )
  // The shoes repeat the ends of the legs above: the first goes 16 outwards with life and tilts,
  // the other carries her and stays. Change leg and shoe together.
  for (const [x, y, turn] of [
    [-7 - 16 * life, 404, 0.16 * life],
    [8, 410, 0],
  ] as const) {
    oval(pen, down(pen, y - 27, y + 27, silk), [x, y], 10, 27, turn)
    apart(pen, { strokeStyle: '#ff9cc4', lineWidth: 4 }, () => {
      for (const band of [-46, -34]) {
        pen.beginPath()
        pen.moveTo(x - 10, y + band)
        pen.lineTo(x + 10, y + band + 7)
        pen.stroke()
      }
    })
  }
  // Arms in a bow above the skirt, lifted as she dances
  for (const side of [-1, 1] as const) {
    // From (70, 208) at rest to (62, 124) when fully lifted, mirrored for the other arm.
    const hand: Point = [side * (70 - 8 * life), 208 - 84 * life]
    limb(pen, [[side * 20, 168], [side * (64 + 10 * life), 176 - 12 * life], hand], 12, FUR)
    oval(pen, '#ffc7d8', hand, 8)
  }
  tutu(pen, [0, 242], sway * 0.12)
  fill(pen, down(pen, 150, 240, silk), () => {
    pen.moveTo(-27, 150)
    pen.quadraticCurveTo(0, 168, 27, 150)
    pen.quadraticCurveTo(26, 196, 19, 238)
    pen.quadraticCurveTo(0, 250, -19, 238)
    pen.quadraticCurveTo(-26, 196, -27, 150)
  })
  for (const y of [180, 197, 214]) oval(pen, '#fff3b8', [0, y], 3.4)
  pen.drawImage(bow, -17, 222, 34, 34)
  pen.drawImage(head, -66, 30, 132, 132)
  pen.drawImage(crown, -30, 2, 60, 56)
}

/**
 * The lean is already in the pen, so sway only nods the plume here. Life moves nothing but the
 * saluting arm.
 */
function prince(pen: Pen, life: number, sway: number, { head }: Heads): void {
  const gold = ['#fff3b0', '#f0a01c']
  const coat = ['#ff4a5c', '#b0102e']
  pen.strokeStyle = '#f79ab8'
  pen.lineWidth = 7
  pen.beginPath()
  pen.moveTo(-20, 268)
  pen.bezierCurveTo(-74, 296, -46, 340, -76, 362)
  pen.stroke()
  // White trousers in black boots
  for (const side of [-1, 1] as const) {
    limb(
      pen,
      [
        [side * 14, 262],
        [side * 18, 310],
        [side * 16, 350],
      ],
      27,
      ['#ffffff', '#d5cbe6'],
    )
    pen.fillStyle = down(pen, 336, 436, ['#4b3a63', '#140a22'])
    pen.beginPath()
    // The boot is centred on the end of the leg, side * 16, and starts 12 above it to cover the
    // cut.
    pen.roundRect(side * 16 - 17, 338, 34, 92, [8, 8, 10, 10])
    pen.fill()
    oval(pen, '#1d1030', [side * 21, 424], 22, 12)
    pen.fillStyle = gold[1]!
    pen.fillRect(side * 16 - 17, 342, 34, 6)
  }
  // One arm on his hip, the other salutes
  limb(
    pen,
    [
      [-34, 176],
      [-70, 210],
      [-34, 238],
    ],
    19,
    coat,
  )
  // Before the coat, which then hides the inner half of the hand, so it seems to rest on the hip.
  oval(pen, '#ffffff', [-34, 240], 10)
  fill(pen, down(pen, 150, 290, coat), () => {
    pen.moveTo(-36, 156)
    pen.quadraticCurveTo(0, 144, 36, 156)
    pen.lineTo(32, 228)
    pen.lineTo(42, 290)
    pen.quadraticCurveTo(0, 304, -42, 290)
    pen.lineTo(-32, 228)
    pen.closePath()
  })
  pen.fillStyle = '#fff7ee'
  pen.fillRect(-33, 226, 66, 13)
  fill(pen, down(pen, 222, 242, gold), () => pen.roundRect(-11, 222, 22, 21, 4))
  apart(pen, { strokeStyle: gold[1]!, lineWidth: 5 }, () => {
    for (const y of [178, 194, 210]) {
      pen.beginPath()
      pen.moveTo(-20, y)
      pen.lineTo(20, y)
      pen.stroke()
      for (const x of [-20, 20]) oval(pen, gold[0]!, [x, y], 5)
    }
  })
  // After the coat, so this arm passes in front of it, rising from 206 to 114.
  const hand: Point = [74 - 6 * life, 206 - 92 * life]
  limb(pen, [[34, 176], [74, 190 - 20 * life], hand], 19, coat)
  oval(pen, '#ffffff', hand, 10)
  for (const side of [-1, 1]) {
    // The epaulettes lie over the shoulder ends of both arms and must follow them.
    oval(pen, down(pen, 156, 176, gold), [side * 36, 166], 17, 10)
    for (let i = -2; i <= 2; i++) oval(pen, gold[1]!, [side * 36 + i * 7, 177], 3, 6)
  }
  pen.drawImage(head, -62, 44, 124, 124)
  // A tall hat with a plume
  fill(pen, down(pen, 6, 78, coat), () => {
    pen.moveTo(-33, 72)
    pen.lineTo(-38, 14)
    pen.quadraticCurveTo(0, 0, 38, 14)
    pen.lineTo(33, 72)
    pen.quadraticCurveTo(0, 84, -33, 72)
  })
  apart(pen, { strokeStyle: gold[1]!, lineWidth: 6 }, () => {
    pen.beginPath()
    pen.moveTo(-37, 19)
    pen.quadraticCurveTo(0, 32, 37, 19)
    pen.moveTo(-33, 66)
    pen.quadraticCurveTo(0, 80, 33, 66)
    pen.stroke()
  })
  oval(pen, down(pen, 34, 58, gold), [0, 46], 12)
  oval(pen, '#19a974', [0, 46], 6)
  oval(pen, '#fff7ee', [0, 8 + sway], 9, 14)
}

/** A dancer on three cells, in the limelight of a stage. */
export async function onStage(who: Dancer, theme: Theme, room = 0) {
  const pose = await dancer(who)
  const colour = who === 'ballerina' ? '#b3246e' : '#14715a'
  // The length of the name, 9 or 6, gives each dancer other stars. They are picked once, outside
  // the drawing function, so they keep their places from picture to picture.
  const random = chance(who.length)
  const stars = Array.from({ length: 12 }, () => ({
    at: [16 + random() * 140, 30 + random() * 390] as Point,
    size: 7 + random() * 11,
    when: random(),
  }))
  const ground = paint(172, 456, (pen) => {
    box(pen, 3, 3, 166, 450, { theme, colour, radius: 24, edge: 7, lit: 0.6 })
    pen.beginPath()
    pen.roundRect(10, 10, 152, 436, 18)
    // Keeps the beam, which is as wide as the whole picture at its foot, inside the edge of the
    // box.
    pen.clip()
    apart(pen, { globalCompositeOperation: 'lighter' }, () =>
      fill(pen, down(pen, 0, 440, ['rgba(255,240,190,.5)', 'rgba(255,220,170,.08)']), () => {
        pen.moveTo(66, 0)
        pen.lineTo(106, 0)
        pen.lineTo(172, 456)
        pen.lineTo(0, 456)
      }),
    )
    oval(pen, around(pen, [86, 428], 78, ['rgba(255,240,200,.85)', 'rgba(255,240,200,0)']), [86, 428], 78, 17)
  })
  return (life = 0, at = 0) =>
    paint(172 + 2 * room, 456 + 2 * room, (pen) => {
      pen.translate(room, room)
      if (life) glow(pen, [86, 228], 250, '#ffd27a', life * 0.5)
      pen.drawImage(ground, 0, 0)
      // Two full swings while at runs from 0 to 1, and upright at both ends, so the dance can
      // loop. Without life there is no sway.
      const sway = Math.sin(4 * Math.PI * at) * life
      const grown = 0.94 + 0.04 * life
      pen.translate(86, 440)
      pen.scale(grown, grown)
      // Places the soles, at 442 in the dancer's picture, on the point the scale grows from. The
      // hop lifts them by up to 8, four times in a pass.
      pen.drawImage(pose(life, sway), -95, -442 - 8 * Math.abs(Math.sin(4 * Math.PI * at)) * life)
      // Undoes scale and move in the opposite order, for the stars are placed in the measures of
      // the stage.
      pen.scale(1 / grown, 1 / grown)
      pen.translate(-86, -440)
      for (const { at: place, size, when } of stars)
        sparkle(pen, place, size * Math.max(0, 1 - Math.abs(at - when) / 0.16) * life, theme.bright, at * 2)
    })
}

/** Both heads together, cheek to cheek. */
export async function couple(size = 150): Promise<Picture> {
  const [head, crown] = await Promise.all([figure('🐭', 256), figure('👑', 128)])
  const hat = paint(100, 100, (pen) => {
    pen.translate(50, 10)
    fill(pen, down(pen, 6, 78, ['#ff4a5c', '#b0102e']), () => pen.roundRect(-34, 8, 68, 66, [10, 10, 4, 4]))
    pen.fillStyle = '#f0a01c'
    pen.fillRect(-34, 14, 68, 7)
    pen.fillRect(-34, 64, 68, 8)
    oval(pen, '#ffe27a', [0, 42], 12)
    oval(pen, '#19a974', [0, 42], 6)
  })
  return paint(size, size, (pen) => {
    pen.scale(size / 150, size / 150)
    const shadow = { shadowColor: 'rgba(50,0,30,.6)', shadowBlur: 6 }
    // He is drawn first, so that her cheek overlaps his. The opposite tilts bring the lower halves
    // of the heads together.
    apart(pen, shadow, () => {
      pen.translate(100, 84)
      pen.rotate(0.12)
      pen.drawImage(head, -46, -44, 92, 92)
      pen.drawImage(relief(hat, { depth: 4, strength: 0.5 }), -34, -80, 66, 66)
    })
    apart(pen, shadow, () => {
      pen.translate(50, 94)
      pen.rotate(-0.12)
      pen.drawImage(head, -48, -46, 96, 96)
      pen.drawImage(crown, -25, -74, 50, 46)
    })
  })
}
