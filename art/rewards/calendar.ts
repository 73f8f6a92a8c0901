/*
 * Paints the pieces of a reward calendar, each on a canvas of its own. The functions share no
 * state and can be called in any order; what ties them together is their measures, as when the
 * cover for a done day has to fit the button below it. The two that carry an emoji wait for that
 * figure first, the others paint at once. Within a piece, later shapes cover earlier ones, so the
 * order of drawing matters.
 */
import { digits } from '../panel/numbers'
import { type Box, candyButton, fillBox, GILT, gloss, inset, plate, within } from '../panel/surface'
import { apart, around, down, fade, oval, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import { tick } from './level_up'

/** The days of a week, each in its own colour. */
export const WEEKDAYS = [
  { light: '#ff9ad0', main: '#ee3f95', deep: '#8a1260' },
  { light: '#ffb98a', main: '#f5703a', deep: '#9a2a14' },
  { light: '#ffe28a', main: '#f5ac1f', deep: '#a85c06' },
  { light: '#c8f58a', main: '#5fc43a', deep: '#1a7030' },
  { light: '#96f0ee', main: '#22b8c8', deep: '#0a5a80' },
  { light: '#9cc8ff', main: '#3f7ff0', deep: '#173a9a' },
  { light: '#d8b0ff', main: '#9a4ff0', deep: '#4a1a9a' },
] as const

/**
 * The button ends at 85 of 92, which leaves room under it. signed() keeps 5 inside this box on
 * each side (8 to 88 within 3 to 93) and takes 20 - 5 = 15 as its radius, so the two boxes must
 * change together.
 */
export const day = (colours: (typeof WEEKDAYS)[number]): Picture =>
  paint(96, 92, (pen) => candyButton(pen, { x: 3, y: 3, width: 90, height: 82, radius: 20 }, colours))

/** Lies over days that are done. */
export const signed = (): Picture =>
  paint(96, 92, (pen) => fillBox(pen, { x: 8, y: 8, width: 80, height: 72, radius: 15 }, ['#1a0640', '#1a0640']))

/** The seal that a stamp leaves. */
export const seal = (): Picture =>
  paint(96, 96, (pen) => {
    const scallops = (radius: number) => {
      pen.beginPath()
      // The 96 steps of π/48 close one full turn, while the cosine runs through 14 waves in it. A
      // radius of 40 therefore swings between 37.4 and 42.6, which gives 14 soft bumps.
      for (let i = 0; i <= 96; i++) {
        const turn = (i * Math.PI) / 48
        const far = radius + Math.cos(turn * 14) * 2.6
        pen.lineTo(46 + Math.cos(turn) * far, 46 + Math.sin(turn) * far)
      }
      pen.fill()
    }
    apart(pen, { shadowColor: 'rgba(4,0,16,.7)', shadowBlur: 6, shadowOffsetY: 3, fillStyle: '#5c2500' }, () =>
      scallops(40),
    )
    // It is 1.5 smaller than the dark shape below, which stays visible as a thin rim.
    apart(pen, { fillStyle: down(pen, 6, 88, GILT) }, () => scallops(38.5))
    oval(pen, around(pen, [38, 34], 46, ['#fff3b0', '#ffc93c', '#e08a10']), [46, 46], 30)
    tick(pen, 45, 45, 28)
  })

/** The stamp itself: a wooden handle on a golden foot. */
export const stamp = (): Picture =>
  paint(150, 190, (pen) => {
    // The handle comes first, so that the knob hides its upper end and the foot, which begins at
    // 126, hides its lower end at 138.
    fillBox(pen, { x: 58, y: 62, width: 34, height: 76, radius: 10 }, ['#8a3d14', '#d9803a', '#8a3d14'])
    apart(pen, { shadowColor: 'rgba(4,0,16,.6)', shadowBlur: 8, shadowOffsetY: 4 }, () =>
      oval(pen, around(pen, [62, 32], 56, ['#ffc08a', [0.4, '#d8702a'], '#7a2c0c']), [75, 46], 36),
    )
    oval(pen, 'rgba(255,255,255,.65)', [62, 30], 13, 8, -0.6)
    plate(
      pen,
      { x: 20, y: 126, width: 110, height: 46, radius: 16 },
      { rim: 6, body: ['#ff5fae', '#8a0f5c'], shadow: 10 },
    )
  })

/** Goes around the day that is today. */
export const today = (): Picture =>
  paint(120, 116, (pen) => {
    // The widest and faintest line goes first; the narrower ones on top turn it into a glow with a
    // bright core.
    for (const [wide, colour] of [
      [16, fade('#ffe27a', 0.25)],
      [10, fade('#ffe27a', 0.5)],
      [5, '#fffbe0'],
    ] as const)
      apart(pen, { strokeStyle: colour, lineWidth: wide }, () => {
        pen.beginPath()
        pen.roundRect(13, 13, 94, 86, 24)
        pen.stroke()
      })
    sparkle(pen, [20, 20], 15)
    sparkle(pen, [102, 92], 12)
  })

/** What a whole week brings on top. */
export async function week(): Promise<Picture> {
  const gift = await figure('🎁', 160)
  return paint(196, 92, (pen) => {
    const frame: Box = { x: 5, y: 3, width: 186, height: 82, radius: 24 }
    plate(pen, frame, { rim: 6, body: ['#ffe9a0', [0.5, '#ffb72a'], '#c9600a'], shadow: 6 })
    gloss(pen, inset(frame, 8), 0.4)
    pen.drawImage(gift, 10, 10, 66, 66)
  })
}

/** The word that is stamped over a week that is done. */
export const clear = (): Picture =>
  paint(190, 96, (pen) => {
    // With the middle as origin, the word turns around itself. The frame reaches 83 by 32 from
    // there with its stroke, and about 87 by 43 once turned, which still fits into 95 by 48.
    pen.translate(95, 48)
    pen.rotate(-0.14)
    apart(pen, { strokeStyle: '#ffffff', lineWidth: 10 }, () => {
      pen.strokeRect(-78, -27, 156, 54)
      // Red at 6 over white at 10 leaves 2 of white on both sides of the line.
      pen.strokeStyle = '#d8103c'
      pen.lineWidth = 6
      pen.strokeRect(-78, -27, 156, 54)
    })
    fillBox(pen, { x: -74, y: -23, width: 148, height: 46, radius: 2 }, [
      'rgba(255,245,245,.92)',
      'rgba(255,225,230,.92)',
    ])
    const red = { fill: ['#ff5a6a', '#d8103c', '#a80830'], rim: '#ffffff', edge: '#a80830' } as const
    write(pen, 'CLEAR!', 0, 15, { size: 42, face: 'titan', material: red, weight: 0.3, fit: 136, shines: true })
  })

/** The award for all days, with a place for the seal. */
export async function perfect(): Promise<Picture> {
  const crown = await figure('👑', 160)
  return paint(760, 88, (pen) => {
    // The radius is half the height, so the ends are round.
    const frame: Box = { x: 8, y: 4, width: 744, height: 74, radius: 37 }
    plate(pen, frame, { rim: 6, body: ['#ff5fae', [0.5, '#b81f78'], '#6a0a52'], shadow: 8 })
    const bed = inset(frame, 8)
    within(pen, bed, () => fillBox(pen, { ...bed, height: 28 }, [fade('#ffffff', 0.32), fade('#ffffff', 0.03)]))
    pen.drawImage(crown, 22, 3, 68, 68)
  })
}

/** Amounts on golden ground, in cells of 12 x 38. */
export const amounts = (): Picture =>
  digits({ cell: [12, 38], fill: ['#ffffff', [0.5, '#fff6dc'], '#ffe9a8'], edge: '#5a1a00' })
