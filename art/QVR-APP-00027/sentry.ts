/*
 * Builds a guard from an emoji's upper half and a body drawn here, standing still or marching up
 * inside a sentry box. The emoji is loaded and cut once, then soldier puts legs, coat, arms and
 * bust together in an order that decides what covers what. For the box the loaded bust is kept, so
 * its frames can be painted without waiting.
 */
import { rays } from '../recipes/backdrop'
import { along, apart, down, fade, fill, oval, type Pen, type Picture, type Point, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { relief } from '../recipes/light'
import { border } from '../recipes/panel'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [172, 456]
const MIDDLE = WIDTH / 2
const COAT = ['#e03a70', '#ff3d70', [0.6, '#ff2a60'], '#b4174a'] as const

const [SLEEVE, TROUSERS, BOOT] = ['#f02c64', '#34346a', '#20203a']

/** An arm, a leg or a shoe along its joints. */
function limb(pen: Pen, joints: readonly Point[], width: number, colour: string): void {
  pen.beginPath()
  // On an empty path the first lineTo only sets the starting point, so no moveTo is needed.
  for (const [x, y] of joints) pen.lineTo(x, y)
  pen.strokeStyle = colour
  pen.lineWidth = width
  pen.stroke()
}

/**
 * At 0 this gives the first point, at 1 the second, and above 1 a point beyond it, which is how
 * the hand gets its place past the wrist.
 */
const between = ([fromX, fromY]: Point, [toX, toY]: Point, at: number): Point => [
  fromX + (toX - fromX) * at,
  fromY + (toY - fromY) * at,
]

function leg(pen: Pen, side: number, lifted: number): void {
  const x = MIDDLE + side * 21
  // A lifted leg gets shorter from below while the hip stays at 290: lifted by 20, the foot goes
  // from 416 to 396.
  const foot = 416 - lifted
  limb(
    pen,
    [
      [x, 290],
      [x, foot - 30],
    ],
    33,
    TROUSERS,
  )
  pen.fillStyle = '#ff4a5e'
  // The stripe runs on to 4 above the foot, and the boot drawn next hides its end.
  pen.fillRect(x + side * 9 - 2, 296, 4, foot - 300)
  limb(
    pen,
    [
      [x, foot - 24],
      [x, foot],
      [x + side * 7, foot + 3],
    ],
    34,
    BOOT,
  )
}

function coat(pen: Pen): void {
  fill(pen, along(pen, [MIDDLE - 46, 0], [MIDDLE + 46, 0], COAT), () => {
    pen.moveTo(MIDDLE - 46, 160)
    pen.quadraticCurveTo(MIDDLE - 34, 230, MIDDLE - 47, 306)
    pen.quadraticCurveTo(MIDDLE, 318, MIDDLE + 47, 306)
    pen.quadraticCurveTo(MIDDLE + 34, 230, MIDDLE + 46, 160)
  })
  pen.fillStyle = '#ebd0f6'
  pen.fillRect(MIDDLE - 3, 170, 6, 142)
  for (const y of [196, 217, 273, 293]) for (const side of [-1, 1]) oval(pen, '#ffd65e', [MIDDLE + side * 13, y], 4.5)
  pen.fillStyle = down(pen, 236, 254, ['#ffffff', '#d8cce0'])
  pen.fillRect(MIDDLE - 40, 236, 80, 17)
  pen.fillStyle = down(pen, 234, 256, ['#fff0a0', '#e09a1e'])
  pen.fillRect(MIDDLE - 11, 233, 22, 23)
}

/** One hand goes up to the hat. */
function arm(pen: Pen, side: number, salute: number): void {
  const elbow = between([MIDDLE + side * 57, 224], [MIDDLE + side * 66, 192], salute)
  const wrist = between([MIDDLE + side * 53, 262], [MIDDLE + side * 46, 126], salute)
  // The hand goes first, so that the sleeve overlaps it.
  limb(pen, [between(elbow, wrist, 1.15), between(elbow, wrist, 1.3)], 20, '#fff6e8')
  limb(pen, [[MIDDLE + side * 44, 172], elbow, wrist], 25, SLEEVE)
}

/** A step lifts one foot, or with a value below 0 the other. */
function soldier(bust: Picture, salute: number, step: number): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    // A part gets a picture of its own, so that relief shapes its edges separately and not just
    // the outline of the whole figure.
    const part = (draw: (own: Pen) => void) =>
      pen.drawImage(relief(paint(WIDTH, HEIGHT, draw), { depth: 7, strength: 0.5 }), 0, 0)
    // A step of 0.5 lifts the foot on side 1 by 10 and leaves the other down; -0.5 does the
    // reverse.
    for (const side of [-1, 1]) part((own) => leg(own, side, Math.max(0, side * step) * 20))
    part(coat)
    part((own) => arm(own, 1, 0))
    if (!salute) part((own) => arm(own, -1, 0))
    pen.drawImage(bust, MIDDLE - 85, 28, 170, 170)
    // A saluting arm has to come after the bust, or the face would cover the hand.
    if (salute) part((own) => arm(own, -1, salute))
  })
}

/** His hat, face and shoulders. The coat goes on below. */
async function upperHalf(): Promise<Picture> {
  const guard = await figure('💂', 256)
  return paint(256, 256, (pen) => {
    pen.drawImage(guard, 0, 0)
    // This mode erases what is already there: nothing at 205, all from 232 down. On the soldier
    // that soft edge falls between about 164 and 182, over the top of the coat at 160.
    pen.globalCompositeOperation = 'destination-out'
    pen.fillStyle = down(pen, 205, 232, [fade('#000000', 0), '#000000'])
    pen.fillRect(0, 205, 256, 51)
  })
}

/** A guard at attention; with 1 he salutes. */
export const sentinel = async (salute = 0) => soldier(await upperHalf(), salute, 0)

/** A sentry box as high as a reel: it opens, and the guard marches up in it. */
export async function sentry(): Promise<(come: number) => Picture> {
  const bust = await upperHalf()
  return (come) =>
    paint(WIDTH, HEIGHT, (pen) => {
      const inside = () => pen.roundRect(3, 3, WIDTH - 6, HEIGHT - 6, 16)
      // The box starts at an opacity of 0.2 and is solid once come reaches 0.2.
      pen.globalAlpha = Math.min(1, 0.2 + come * 4)
      pen.beginPath()
      inside()
      pen.fillStyle = down(pen, 0, HEIGHT, ['#4f7cf0', '#3358c8', '#24429c'])
      pen.fill()
      pen.save()
      // The clip takes the path that was just filled, so no new path may begin in between. It is
      // lifted again before the border is drawn.
      pen.clip()
      rays(pen, [MIDDLE, 150], 360, theme.bright, { count: 18, strength: 0.16 })
      // Six steps fill the way from 0 to 1, and they fade out over the last quarter, so he ends
      // with both feet down. At 0.25 the pace is -1: one foot is up by 20, and he is 342 - 10 =
      // 332 below his place.
      const pace = Math.sin(come * Math.PI * 6) * Math.min(1, (1 - come) * 4)
      apart(pen, { shadowColor: 'rgba(0,0,30,.6)', shadowBlur: 8 }, () => {
        pen.translate(0, (1 - come) * HEIGHT - Math.abs(pace) * 10)
        pen.drawImage(soldier(bust, 0, pace), 0, 0)
      })
      pen.restore()
      border(pen, inside, { top: 3, bottom: HEIGHT - 3, width: 8, metal: theme.metal })
    })
}
