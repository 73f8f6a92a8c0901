/*
 * Paints the houses across the street in two passes: house gives the chimney, front, windows and
 * shop, and roof adds the edges, which have to follow the houses they reach over. Both take the
 * peak from the same eaves and width, which keeps them aligned. A house carries its own source of
 * random numbers, and its parts draw from it in turn, so an added or dropped call changes what
 * comes after it. Walls lean to violet above and to lamp orange near the ground.
 */
import { along, apart, down, fade, fill, glow, mix, oval, type Pen, type Picture } from '../../recipes/canvas'
import type { Mood } from './mood'

/** Where the houses of the opposite side stand. */
export const FOOT = 552
/**
 * Height of the ground floor; the storeys stand on it, from 552 - 128 = 424 upwards.
 */
const SHOP = 128
/**
 * Height of a storey and also the distance between timber beams, so that the beams run between the
 * rows of windows.
 */
const FLOOR = 74

export interface House {
  x: number
  width: number
  /** Upper edge of the walls. */
  eaves: number
  wall: string
  roof: string
  awning: readonly [string, string]
  sign: Picture
  /**
   * Has to stay below 1, because its results pick entries from lists: 1 times 3 would point past
   * the third shutter colour.
   */
  random: () => number
}

/** A house of the opposite side: a lit shop, people at home above it, and a roof against the sky. */
export function house(pen: Pen, it: House, mood: Mood): void {
  const { x, width, eaves, wall, random } = it
  const middle = x + width / 2
  // Painted first, so that the front hides the foot of the chimney.
  chimney(pen, it, mood, middle + width * (random() > 0.5 ? 0.22 : -0.3))
  const peak = peakOf(it, mood)
  const front = () => {
    pen.beginPath()
    if (mood.build === 'stepped') steps(pen, it, peak)
    else {
      pen.moveTo(x, eaves)
      pen.lineTo(middle, peak)
      pen.lineTo(x + width, eaves)
    }
    pen.lineTo(x + width, FOOT)
    pen.lineTo(x, FOOT)
    pen.closePath()
  }
  front()
  pen.fillStyle = down(pen, peak, FOOT, [
    mix(wall, '#1f0f5c', 0.62),
    [0.5, mix(wall, '#3a1670', 0.36)],
    [0.78, mix(wall, '#ff9a4a', 0.12)],
    mix(wall, '#ffb45a', 0.3),
  ])
  pen.fill()
  pen.save()
  front()
  pen.clip()
  pen.fillStyle = along(
    pen,
    [x, 0],
    [x + width, 0],
    ['rgba(255,214,190,.16)', [0.1, 'rgba(255,214,190,0)'], [0.74, 'rgba(14,2,44,0)'], 'rgba(14,2,44,.46)'],
  )
  // FOOT serves as the height here and reaches far below the house; the clip cuts off the rest.
  pen.fillRect(x, peak, width, FOOT)
  if (mood.build === 'timbered') timber(pen, it, mood, peak)
  if (mood.build === 'chalet') boards(pen, it, peak)
  pen.restore()
  attic(pen, it, mood, middle, peak)
  // With eaves at 250, (552 - 128 - 250) / 74 is 2.35, so two storeys fit, with tops at 350 and
  // 276, and 26 pixels of wall stay bare under the eaves. Eaves below 350 give no storey, and the
  // loop is skipped.
  const floors = Math.floor((FOOT - SHOP - eaves) / FLOOR)
  for (let floor = 0; floor < floors; floor++) storey(pen, it, mood, FOOT - SHOP - (floor + 1) * FLOOR)
  shop(pen, it, mood)
}

/**
 * Width 200 and eaves at 250 give a peak at 150, or at 182 for the flatter chalet.
 */
const peakOf = ({ eaves, width }: House, mood: Mood) => eaves - width * (mood.build === 'chalet' ? 0.34 : 0.5)

/**
 * Lays the line of a stepped gable from the left eave to the right one. It only adds to the path:
 * the caller begins it and then closes or strokes it.
 */
function steps(pen: Pen, { x, width, eaves }: House, peak: number): void {
  const count = 4
  // Four steps up, a flat top of 1.4 steps and four steps down: a width of 188 gives steps 20 wide
  // and a top of 28.
  const [wide, high] = [width / (2 * count + 1.4), (eaves - peak) / count]
  pen.moveTo(x, eaves)
  for (let i = 0; i < count; i++) {
    pen.lineTo(x + i * wide, eaves - (i + 1) * high)
    pen.lineTo(x + (i + 1) * wide, eaves - (i + 1) * high)
  }
  for (let i = count; i > 0; i--) {
    pen.lineTo(x + width - i * wide, eaves - i * high)
    pen.lineTo(x + width - (i - 1) * wide, eaves - i * high)
  }
  pen.lineTo(x + width, eaves)
}

function timber(pen: Pen, { x, width, eaves }: House, { trim }: Mood, peak: number): void {
  apart(pen, { strokeStyle: mix(trim, '#12042e', 0.3), lineWidth: 7, lineCap: 'butt' }, () => {
    pen.beginPath()
    // Beams climb from the shop's upper edge, each with four posts standing on it. The upper ones
    // pass the slopes of the gable, so this counts on the clip that house has set.
    for (let y = FOOT - SHOP; y > peak; y -= FLOOR) {
      pen.moveTo(x, y)
      pen.lineTo(x + width, y)
      for (const part of [0.02, 0.34, 0.66, 0.98]) {
        pen.moveTo(x + width * part, y)
        pen.lineTo(x + width * part, y - FLOOR)
      }
    }
    for (const side of [0, 1]) {
      const [from, to] = side ? [x + width * 0.98, x + width * 0.8] : [x + width * 0.02, x + width * 0.2]
      pen.moveTo(from, eaves + FLOOR * 0.6)
      pen.lineTo(to, eaves + 2)
    }
    pen.stroke()
  })
}

function boards(pen: Pen, { x, width }: House, peak: number): void {
  apart(pen, { strokeStyle: 'rgba(24,6,40,.34)', lineWidth: 1.6 }, () => {
    pen.beginPath()
    for (let y = peak; y < FOOT; y += 11) {
      pen.moveTo(x, y)
      pen.lineTo(x + width, y)
    }
    pen.stroke()
  })
}

function chimney(pen: Pen, { eaves, width, roof }: House, mood: Mood, x: number): void {
  const top = eaves - width * (mood.build === 'chalet' ? 0.38 : 0.5)
  pen.fillStyle = along(pen, [x, 0], [x + 24, 0], [mix(roof, '#ff9a7a', 0.25), mix(roof, '#12042e', 0.5)])
  pen.fillRect(x, top, 24, eaves - top)
  pen.fillStyle = mood.ground === 'snow' ? '#e6e6ff' : mix(roof, '#12042e', 0.4)
  pen.beginPath()
  pen.roundRect(x - 4, top - 7, 32, 10, 4)
  pen.fill()
}

/** The edges of the roof, which reach over the neighbours; the moon lights one of them. */
export function roof(pen: Pen, it: House, mood: Mood): void {
  const { x, width, eaves, roof } = it
  const middle = x + width / 2
  const peak = peakOf(it, mood)
  if (mood.build === 'stepped') {
    apart(pen, { strokeStyle: mix(mood.trim, '#5a3a8c', 0.3), lineWidth: 5, lineJoin: 'miter' }, () => {
      pen.beginPath()
      steps(pen, it, peak)
      pen.stroke()
    })
    return
  }
  const out = mood.build === 'chalet' ? 26 : 14
  // The overhang goes on at the slope of the roof. Timbered roofs have a slope of 1, so 14 out is
  // 14 down; a chalet has 0.68, so 26 out is about 18 down.
  const slope = (eaves - peak) / (width / 2)
  const thick = mood.build === 'chalet' ? 17 : 20
  for (const side of [-1, 1]) {
    const foot = middle + side * (width / 2 + out)
    const low = eaves + out * slope
    // Begins a path along the upper edge of one side, lifted by the given amount. The body
    // continues it back along the lower edge, and the snow or the light line traces it again.
    const edge = (by: number) => {
      pen.beginPath()
      pen.moveTo(middle, peak - by)
      // Old roofs sag a little.
      pen.quadraticCurveTo(middle + side * width * 0.24, (peak + eaves) / 2 - by + 9, foot, low - by + 4)
    }
    edge(0)
    pen.lineTo(foot, low + thick * 0.7)
    pen.quadraticCurveTo(middle + side * width * 0.22, (peak + eaves) / 2 + thick + 9, middle, peak + thick * 1.25)
    pen.closePath()
    pen.fillStyle = down(
      pen,
      peak,
      low,
      side < 0 ? [mix(roof, '#ffb0c8', 0.34), roof] : [mix(roof, '#12042e', 0.15), mix(roof, '#12042e', 0.45)],
    )
    pen.fill()
    if (mood.ground === 'snow') snowOn(pen, () => edge(2), middle, foot, low)
    else
      apart(pen, { strokeStyle: side < 0 ? fade('#ffd0dc', 0.75) : fade('#b890ff', 0.4), lineWidth: 2.4 }, () => {
        edge(0)
        pen.stroke()
      })
  }
}

function snowOn(pen: Pen, edge: () => void, middle: number, foot: number, low: number): void {
  apart(pen, { lineWidth: 17, strokeStyle: '#aab0f0' }, () => {
    edge()
    pen.stroke()
  })
  apart(pen, { lineWidth: 11, strokeStyle: '#f4f4ff' }, () => {
    // The narrower white stroke lies 3 higher and leaves a bluish underside. The edge is laid
    // again after the move, because points take their place on the canvas when they are added.
    pen.translate(0, -3)
    edge()
    pen.stroke()
  })
  pen.fillStyle = fade('#dfe8ff', 0.85)
  const way = Math.sign(foot - middle)
  for (let i = 0; i < 5; i++) {
    // Icicles hang 9 apart from the foot inwards and climb with the roof. Their lengths are 12,
    // 19, 17, 15 and 13, worked out from i without touching the house's random numbers.
    const at = foot - way * (4 + i * 9)
    const top = low + 4 - i * 5.5
    pen.beginPath()
    pen.moveTo(at - 3, top)
    pen.lineTo(at + 3, top)
    pen.lineTo(at, top + 12 + ((i * 7) % 9))
    pen.fill()
  }
}

const LIT = ['#fff6c0', [0.45, '#ffc852'], '#ff8a34'] as const

/** A window with its light; `lit` from 0, nobody home, to 1. */
export function pane(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  height: number,
  lit: number,
  frame: string,
  arch = 0,
): void {
  // The position and size passed to pane are those of the glass; the frame is the same shape, 4
  // larger all round.
  const shape = (by: number) => {
    pen.beginPath()
    pen.roundRect(x - by, y - by, width + 2 * by, height + 2 * by, [arch + by, arch + by, 2, 2])
  }
  // The glow goes down first, so that it falls on the wall behind the frame.
  if (lit) glow(pen, [x + width / 2, y + height / 2], Math.max(width, height) * 1.25, '#ff9a3c', 0.34 * lit)
  shape(4)
  pen.fillStyle = frame
  pen.fill()
  shape(0)
  // The strength of the light shows only in the glow outside: 0.7 and 1 give the same glass, and 0
  // gives the dark one.
  pen.fillStyle = lit ? down(pen, y, y + height, LIT) : down(pen, y, y + height, ['#5a4ab0', '#241058'])
  pen.fill()
  pen.save()
  pen.clip()
  if (lit) glow(pen, [x + width * 0.5, y + height * 0.3], width * 0.8, '#fffbe0', 0.6)
  pen.fillStyle = frame
  pen.fillRect(x + width / 2 - 1.4, y, 2.8, height)
  pen.fillRect(x, y + height * 0.4, width, 2.6)
  pen.restore()
}

function attic(pen: Pen, { random, eaves }: House, mood: Mood, middle: number, peak: number): void {
  const frame = mix(mood.trim, '#12042e', 0.2)
  const y = peak + (eaves - peak) * 0.5
  pane(pen, middle - 12, y, 24, 32, random() > 0.25 ? 1 : 0, frame, 12)
}

function storey(pen: Pen, { x, width, random }: House, mood: Mood, top: number): void {
  const count = width > 230 ? 3 : 2
  const frame = mix(mood.trim, mood.build === 'stepped' ? '#5a3a8c' : '#12042e', 0.25)
  for (let i = 0; i < count; i++) {
    // Windows sit in the middles of equal parts: at 50 and 150 for a width of 200, at 40, 120 and
    // 200 for 240.
    const at = x + (width * (i + 0.5)) / count
    // A lit window takes a second number for its strength and a dark one does not, so the draws
    // that follow depend on this one.
    const lit = random() > 0.3 ? 0.7 + random() * 0.3 : 0
    const shutter = ['#2f8f86', '#b8446a', '#3f62c0'][Math.floor(random() * 3)]!
    for (const side of [-1, 1]) {
      pen.fillStyle = mix(shutter, '#1c0a48', 0.45)
      pen.fillRect(at + side * 23 - 6, top + 15, 12, 42)
    }
    pane(pen, at - 14, top + 15, 28, 42, lit, frame, mood.build === 'stepped' ? 13 : 3)
    if (random() > 0.45) flowers(pen, at, top + 61, random, mood)
  }
}

function flowers(pen: Pen, x: number, y: number, random: () => number, mood: Mood): void {
  const bloom = mood.ground === 'snow' ? ['#f6f6ff', '#cfd4ff'] : ['#ff6a9a', '#ffc24a', '#ff8a5a']
  // The first five dots are leaves and the other seven are blooms on top of them; the box comes
  // last and hides what hangs below its rim.
  for (let i = 0; i < 12; i++) {
    pen.fillStyle = i < 5 ? '#2f6a4c' : bloom[i % bloom.length]!
    pen.beginPath()
    pen.arc(x - 19 + random() * 38, y - random() * 6, 2.4 + random() * 1.8, 0, 7)
    pen.fill()
  }
  pen.fillStyle = mix(mood.trim, '#12042e', 0.35)
  pen.fillRect(x - 22, y, 44, 7)
}

/** The ground floor: a bright window, a door, an awning, and the sign above. */
function shop(pen: Pen, { x, width, awning, sign, random }: House, mood: Mood): void {
  const top = FOOT - SHOP
  const frame = mix(mood.trim, '#12042e', 0.45)
  const doorLeft = random() > 0.5
  const door = x + (doorLeft ? 16 : width - 58)
  // Door and glass swap sides and keep a margin of 16. For a width of 200 the glass is 114 wide,
  // from 70 to 184 beside a left door or from 16 to 130 beside a right one. A house has to be
  // wider than 86 to have any glass.
  const glass = x + (doorLeft ? 70 : 16)
  pen.fillStyle = down(pen, top, FOOT, [mix(frame, '#000000', 0.2), frame])
  pen.fillRect(x + 4, top + 8, width - 8, SHOP - 8)
  pane(pen, door, top + 44, 42, SHOP - 48, 0.8, mix(frame, '#ff9a4a', 0.12), 20)
  const wide = width - 86
  pane(pen, glass, top + 40, wide, SHOP - 64, 1, mix(frame, '#ff9a4a', 0.12), 5)
  // Wares in the window
  for (let at = glass + 12; at < glass + wide - 8; at += 15 + random() * 8) {
    pen.fillStyle = fade(['#8a2a3a', '#5a2a7c', '#a0561a'][Math.floor(random() * 3)]!, 0.72)
    const high = 8 + random() * 16
    pen.beginPath()
    pen.roundRect(at - 5, top + 40 + SHOP - 66 - high, 10 + random() * 4, high, 4)
    pen.fill()
  }
  glow(pen, [x + width / 2, FOOT], width * 0.6, '#ff9a3c', 0.26)
  // The awning covers the top of the shop front, and the sign follows because it hangs over the
  // awning.
  canopy(pen, x - 5, top + 10, width + 10, awning, mood)
  board(pen, x + width / 2, top + 16, sign, mood)
}

function canopy(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  [bright, pale]: readonly [string, string],
  mood: Mood,
): void {
  // A house 200 wide has an awning of 210: 9.5 rounds to 10 stripes of 21, so no part of a stripe
  // is left over.
  const count = Math.round(width / 22)
  const wide = width / count
  apart(pen, { shadowColor: 'rgba(14,2,40,.7)', shadowBlur: 9, shadowOffsetY: 6 }, () => {
    // One plain strip throws the shadow for the whole awning, so the stripes throw none on each
    // other.
    pen.fillStyle = mix(bright, '#2a0f5c', 0.4)
    pen.fillRect(x + 2, y, width - 4, 22)
  })
  for (let i = 0; i < count; i++) {
    const colour = i % 2 ? pale : bright
    pen.fillStyle = down(pen, y, y + 34, [
      mix(colour, '#3a1670', 0.5),
      [0.6, mix(colour, '#ff8a5a', 0.1)],
      mix(colour, '#ffb45a', 0.32),
    ])
    pen.beginPath()
    // The upper edge is drawn in by 0.8 for each stripe away from the middle, 4 at either end of
    // ten, so the awning spreads downwards.
    pen.moveTo(x + i * wide + (count / 2 - i) * 0.8, y)
    pen.lineTo(x + (i + 1) * wide + (count / 2 - i - 1) * 0.8, y)
    pen.lineTo(x + (i + 1) * wide, y + 25)
    pen.arc(x + (i + 0.5) * wide, y + 25, wide / 2, 0, Math.PI)
    pen.closePath()
    pen.fill()
  }
  if (mood.ground === 'snow') fill(pen, '#eef0ff', () => pen.roundRect(x - 2, y - 7, width + 4, 11, 6))
}

/** A round shop sign, lit by its own little lamp. */
function board(pen: Pen, x: number, y: number, sign: Picture, mood: Mood): void {
  glow(pen, [x, y], 66, '#ffb45a', 0.42)
  const disc = (radius: number, colour: Pen['fillStyle']) => oval(pen, colour, [x, y], radius)
  apart(pen, { shadowColor: 'rgba(10,0,30,.7)', shadowBlur: 8, shadowOffsetY: 4 }, () => disc(28, '#3a1400'))
  disc(27, down(pen, y - 27, y + 27, ['#fff0a8', [0.4, '#e8a21d'], '#8f520c']))
  disc(22.5, down(pen, y - 22, y + 22, ['#fff2cf', mix('#ffc98a', mood.haze, 0.25)]))
  // The corners of this square lie 24 from the middle, past the cream disc of 22.5, so a sign that
  // fills its corners runs onto the gold ring.
  pen.drawImage(sign, x - 17, y - 17, 34, 34)
}
