/*
 * Paints the news of the free game: a bright sky as the common background, the notices with their
 * figures and the button, and two small pieces for the route. The notices are laid out on the same
 * 1280 by 720 area as the sky, so their places match the clouds behind. Figures are given as
 * functions, which leaves their painting to the notice that uses them.
 */
import { rays, sky } from '../recipes/backdrop'
import { apart, glow, type Picture, paint, scenery } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import type { Material } from '../recipes/lettering'
import { notices } from '../recipes/notices'
import { balloon, biplane, CREAM, POPPY, pilot } from './company'
import { cloud } from './stage'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]
/**
 * White letters with a blue rim, used where the golden ones of the theme would not be.
 */
const WHITE: Material = { fill: ['#ffffff', '#e8f6ff'], rim: '#1766ad', edge: '#082240' }

/** The sky behind all news of the free game. */
export const tile = (): Picture =>
  scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#0f6cc4', [0.4, '#45b4f0'], [0.75, '#c5eeff'], '#fff0cc'])
    rays(pen, [640, 330], 900, '#fff6c8', { count: 28, strength: 0.34 })
    glow(pen, [640, 330], 420, '#fff6d0', 0.6)
    for (const [x, y, width, seed] of [
      [110, 470, 420, 3],
      [1180, 450, 440, 6],
      [250, 620, 560, 8],
      [1020, 620, 600, 9],
      [640, 680, 700, 12],
      [180, 770, 720, 5],
      [1100, 770, 720, 7],
      [640, 830, 960, 2],
    ] as const)
      cloud(pen, [x, y], width, '#ffffff', '#9fd0ee', seed)
    // Painted after the clouds, so both balloons float in front of them.
    pen.drawImage(balloon(190, [POPPY, CREAM]), 60, 110)
    pen.drawImage(balloon(130, ['#ffb52e', '#fff3d0']), 1110, 80)
  })

/**
 * Binds theme and lettering once, so every notice and the button below share them.
 */
const { words, button } = notices(theme, WHITE)
const SKY = [WIDTH, HEIGHT] as const

/** A plane that climbs to the left or to the right. */
const climbing = (side: -1 | 1) => async () => {
  const plane = await biplane(280)
  return paint(310, 200, (pen) => {
    pen.translate(155, 100)
    // The mirror is set before the tilt and so flips the tilt as well: with -1 the right end of
    // the plane is raised, with 1 the left end.
    pen.scale(-side, 1)
    pen.rotate(-0.14)
    // Half the plane's width of 280 to the left, so that it turns about its middle.
    pen.drawImage(plane, -140, -73)
  })
}

/** What is written on the cloud. Numbers stand in the middle. */
export const news = {
  triggerwords: words(
    SKY,
    [
      ['Ready for take-off!', 176, 70],
      ['free games', 452, 64, 'plain'],
    ],
    [
      { draw: () => pilot(256), x: 196, y: 236 },
      { draw: climbing(-1), x: 805, y: 230 },
    ],
  ),
  retriggerwords: words(
    SKY,
    [
      ['Fair wind!', 176, 78],
      ['more free games', 462, 64, 'plain'],
    ],
    [
      { draw: climbing(-1), x: 155, y: 216 },
      { draw: climbing(1), x: 815, y: 216 },
    ],
  ),
  retrigger_max: words(
    SKY,
    [
      ['The sky is full!', 176, 78],
      ['No more than 999 free games', 524, 54, 'plain'],
    ],
    [{ draw: () => pilot(256), x: 512, y: 196 }],
  ),
  checkwords: words(
    SKY,
    [
      ['What a landing!', 176, 76],
      ['coins won in free games', 486, 50, 'plain'],
    ],
    [
      { draw: () => pilot(220), x: 130, y: 400 },
      { draw: () => figure('🏆', 170), x: 970, y: 410 },
      { draw: () => figure('🪙', 90), x: [250, 940], y: 300 },
    ],
  ),
  ...button(['startbtn_00', 'startbtn_01'], [320, 96], 'Take off!', { colour: '#23a03a', size: 48 }),
}

/** Flies up along the route. */
export async function littlePlane(): Promise<Picture> {
  const plane = await figure('🛩️', 128)
  // The plane is 50 wide in a picture of 58, which leaves 4 on each side for the tilt and the
  // shadow.
  return paint(58, 58, (pen) => {
    pen.translate(29, 29)
    pen.rotate(-0.2)
    apart(pen, { shadowColor: 'rgba(20,0,40,.7)', shadowBlur: 5, shadowOffsetY: 2 }, () =>
      pen.drawImage(plane, -25, -25, 50, 50),
    )
  })
}

export const roundLight = (): Picture =>
  paint(110, 110, (pen) => {
    // The radius of 54 stays just inside the half width of 55, so the glow is not cut off at the
    // edges.
    glow(pen, [55, 55], 54, '#ffd86b', 1)
    apart(pen, { strokeStyle: '#fff6d0', lineWidth: 4 }, () => {
      pen.beginPath()
      pen.arc(55, 55, 26, 0, 7)
      pen.stroke()
    })
  })
