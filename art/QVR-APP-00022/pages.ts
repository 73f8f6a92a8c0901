/*
 * Paints what carries words: the logo, the falling curtain, the notices and the board for wins.
 * The feathers and the velvet come from their own painters, and later layers cover earlier ones,
 * so the order of calls decides what stays visible. The notices and the free game counts are set
 * up when the module loads, the other pictures when their functions are called.
 */
import { rays } from '../recipes/backdrop'
import { apart, around, down, fade, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { GOLD, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { notices, numbers } from '../recipes/notices'
import { box } from '../recipes/panel'
import { feather, spreadFan } from './feathers'
import { theme, VELVET } from './theme'
import { drape, fringe, swag, tassel } from './velvet'

const { face } = theme

/** The theatre's name in lights, on the fan of a peacock. */
export function logo(width = 444, height = 164): Picture {
  // All places are fixed for 444 by 164. Another size is reached only by scaling the finished
  // picture at the end.
  const flat = paint(444, 164, (pen) => {
    glow(pen, [222, 96], 200, theme.bright, 0.35)
    for (const side of [-1, 1]) {
      const one = feather(136, 46)
      spreadFan(pen, one, [222 + side * 62, 150], 1, 0)
      // These are turned by hand, since a fan of one feather always stands upright. The side's
      // sign mirrors the angles.
      for (const turn of [24, 48, 72])
        apart(pen, {}, () => {
          pen.translate(222 + side * 70, 138)
          pen.rotate((side * turn * Math.PI) / 180)
          pen.drawImage(one, -one.width / 2, -one.height)
        })
    }
    spreadFan(pen, feather(150, 52), [222, 156], 3, 30)
    write(pen, 'Velvet', 222, 90, { size: 60, face, material: GOLD, weight: 0.95 })
    write(pen, 'Peacock', 222, 149, { size: 76, face, material: GOLD, weight: 0.95, fit: 400 })
    sparkle(pen, [392, 100], 17, theme.bright)
    sparkle(pen, [132, 50], 13, theme.bright)
  })
  // The relief is made from the flat picture as a whole, so feathers and letters get it together.
  const lit = relief(flat, { depth: 3, strength: 0.3 })
  return paint(width, height, (pen) => pen.drawImage(lit, 0, 0, width, height))
}

/** A curtain that falls over the stage; its upper part covers the screen when it is down. */
export function curtain(part: 'early' | 'late'): Picture {
  const [width, height] = [1280, 1500]
  const late = part === 'late'
  const cloth = late ? VELVET : { deep: '#1c0224', main: '#5a1470', light: '#b45ad8' }
  return paint(width, height, (pen) => {
    // The last 34 units stay free of cloth for the fringe. Its threads begin at 1462 and are at
    // most 35.7 long, so they end before 1500.
    const foot = height - 34
    apart(pen, { shadowColor: 'rgba(0,0,0,.8)', shadowBlur: 30, fillStyle: cloth.deep }, () =>
      pen.fillRect(0, 0, width, foot),
    )
    drape(pen, { top: 0, bottom: foot, left: () => -20, right: () => width + 20, folds: 21, seed: late ? 3 : 8, cloth })
    pen.fillStyle = down(pen, 0, height, [
      'rgba(10,0,6,.35)',
      [0.2, 'rgba(10,0,6,0)'],
      [0.8, 'rgba(10,0,6,0)'],
      'rgba(10,0,6,.6)',
    ])
    pen.fillRect(0, 0, width, foot)
    // The emblem comes after the shading, which would dull it, and before the golden bands and the
    // fringe.
    if (late) emblem(pen)
    for (const [y, thick] of [
      [foot - 74, 16],
      [foot - 46, 5],
    ] as const)
      apart(pen, { fillStyle: down(pen, y, y + thick, theme.metal.shine) }, () => pen.fillRect(0, y, width, thick))
    fringe(pen, (at) => [at * width, foot - 4], width, 34)
  })
}

/** A peacock's tail in the light of two spots, where words will stand. */
function emblem(pen: Pen): void {
  pen.fillStyle = around(pen, [640, 400], 560, [
    fade('#ffcf8a', 0.55),
    [0.35, fade('#ff8a6a', 0.2)],
    fade('#ff8a6a', 0),
  ])
  pen.fillRect(0, 0, 1280, 960)
  rays(pen, [640, 380], 620, theme.bright, { count: 22, strength: 0.16 })
  // Seventeen feathers over 190 degrees stand almost 12 degrees apart, and the outermost dip 5
  // degrees below the level.
  spreadFan(pen, feather(500, 138), [640, 590], 17, 190)
  // A dark pool over the fan keeps the words readable. It reaches 420 from its middle, from 220 to
  // 1060 across, and the rectangle below is just wide enough to hold it.
  pen.fillStyle = around(pen, [640, 400], 420, [
    fade('#22030f', 0.85),
    [0.7, fade('#22030f', 0.72)],
    fade('#22030f', 0),
  ])
  pen.fillRect(200, 0, 880, 840)
  // Each swag is 380 wide and begins 260 after the last, so they overlap by 120. Its place also
  // serves as seed, which gives each its own folds.
  for (const x of [-70, 190, 450, 710, 970]) swag(pen, [x, -18], 380, 60, VELVET, x)
  for (const x of [190, 450, 710, 970, 1240]) tassel(pen, [x + 62, 2], 58)
}

/**
 * This must stand before the notices, which call both functions while the module loads.
 */
const { words, button } = notices(theme)

/** What is written on the boards and on the curtain. */
export const news = {
  tran_trigger_info: words(
    [626, 390],
    [
      ['Tonight on this stage', 44, 40, 'plain'],
      ['BRAVO!', 118, 76],
      ['FREE GAMES', 342, 88],
    ],
  ),
  tran_check_words: words(
    [680, 400],
    [
      ['STANDING OVATION!', 92, 56],
      ['The whole show has won', 130, 32, 'plain'],
      ['coins in free games', 336, 40, 'plain'],
    ],
  ),
  tran_retrigger_info: words(
    [680, 400],
    [
      ['ENCORE!', 118, 96],
      ['The house wants', 202, 46, 'plain', 208],
      ['to see', 254, 46, 'plain', 208],
      ['MORE FREE GAMES', 366, 72],
    ],
  ),
  tran_retrigger_max: words(
    [680, 400],
    [
      ['FULL HOUSE!', 128, 96],
      ['100 free games are the most', 214, 40, 'plain'],
      ['that one show can have.', 264, 40, 'plain'],
      ['ENJOY THEM ALL', 366, 60],
    ],
  ),
  ...button(['tran_btn_up', 'tran_btn_down'], [498, 96], 'RAISE THE CURTAIN', { look: 'plain' }),
}

/** How many free games were won. */
export const spins = numbers('count_', [10, 20, 40], [318, 150])

/** What notices and totals stand on, below the logo. It begins at the frame of the reels, and ends behind it. */
export function winBoard(): Picture {
  // The box ends at 470, so the lowest 42 units are left clear.
  const [width, height, foot] = [946, 512, 470]
  return paint(width, height, (pen) => {
    box(pen, 14, 6, width - 28, foot - 6, { theme, colour: '#3a1472', edge: 14, radius: 40, lit: 0.5 })
    pen.save()
    // The clip lies 16 inside the box and holds back the rays and the fans, both of which reach
    // beyond the board.
    pen.beginPath()
    pen.roundRect(30, 22, width - 60, foot - 38, 28)
    pen.clip()
    rays(pen, [width / 2, height / 2], 620, theme.bright, { count: 22, strength: 0.22 })
    for (const side of [0, 1])
      apart(pen, { globalAlpha: 0.95 }, () => {
        // The feet stand 20 below this point, at 478, and are hidden because the clip ends at 454.
        pen.translate(side ? width - 36 : 36, foot - 12)
        spreadFan(pen, feather(165, 58), [0, 20], 7, 150)
      })
    pen.restore()
    // The clip is lifted by now, as swags and tassels hang over the rim. The swags start 226
    // apart, and the tassels cover their joints.
    for (let i = 0; i < 4; i++) swag(pen, [20 + i * 226, 2], 228, 34, VELVET, i + 2)
    for (const x of [22, 246, 472, 698, 924]) tassel(pen, [x, 0], 40)
  })
}
