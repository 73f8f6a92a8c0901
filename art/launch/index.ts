/*
 * Maps the file names of the launch screen to the recipes that make them. Stills go through slim,
 * moving drawings through skeleton and the drifting lights through particles, and the ending of a
 * name has to agree with the one chosen. Recipes receive functions instead of finished pictures,
 * so painters without arguments are handed over as they are, while the others are wrapped to fix
 * their clan, size or colours. The up and down pictures of a button share one painter and one
 * size, so swapping them doesn't shift the button.
 */
import { filling, groove } from '../panel/cards'
import { ELF, ORC } from '../panel/clans'
import { digits } from '../panel/numbers'
import { signboard } from '../panel/page'
import type { Look } from '../panel/round_button'
import { slim } from '../panel/slim'
import { BLUE, type Candy, candyButton, GREEN, ORANGE } from '../panel/surface'
import { wideButton } from '../panel/wide_button'
import { type Picture, paint } from '../recipes/canvas'
import type { Recipes } from '../recipes/files'
import { type Material, write } from '../recipes/lettering'
import { particles } from '../recipes/particles'
import { skeleton } from '../recipes/skeleton'
import { forging } from './anvil'
import { backdrop } from './backdrop'
import { closed } from './closed'
import { host } from './host'
import { nightLights } from './lights'
import { livingSign } from './sign'
import { studio } from './studio'

/**
 * A bare colour takes its place from the order, a pair names its own. The stops at 0.45 and 0.55
 * lie close together, which gives a sharp change across the middle like polished metal.
 */
const GOLDEN = ['#fffbd0', [0.45, '#ffd23c'], [0.55, '#f5960a'], '#ffe887'] as const

/**
 * One dark colour serves as both rim and edge, so a button's word can be matched to its candy by a
 * single value.
 */
const cream = (edge: string): Material => ({ fill: ['#ffffff', [0.6, '#fffbe0'], '#ffe79a'], rim: edge, edge })

/** One of the two ways in. */
const entrance = (word: string, colours: Candy, edge: string, look: Look): Picture =>
  paint(380, 110, (pen) => {
    // The body ends at x 372 and y 98 of 380 by 110, which leaves 8 px at either side and 12 px
    // below.
    candyButton(pen, { x: 8, y: 5, width: 364, height: 93, radius: 46 }, colours, look === 'down')
    // The word moves down by 3 px with the pressed button.
    write(pen, word, 190, look === 'down' ? 73 : 70, { size: 56, material: cream(edge), fit: 290 })
  })

/** A soft spot of light. */
const light = (): Picture =>
  paint(48, 48, (pen) => {
    const spot = pen.createRadialGradient(24, 24, 0, 24, 24, 24)
    spot.addColorStop(0, '#ffffff')
    spot.addColorStop(0.2, 'rgba(255,240,200,.8)')
    // The spot must be fully clear at radius 24. Beyond it the last stop goes on into the corners,
    // about 34 px from the middle, and any remaining alpha would show the square.
    spot.addColorStop(1, 'rgba(255,200,110,0)')
    pen.fillStyle = spot
    pen.fillRect(0, 0, 48, 48)
  })

/** Logo, login and dialogs. */
export const pictures: Recipes = {
  'company_logo.webp': slim(studio),
  'login_bg.webp': slim(backdrop, 80),
  'elf.webp': slim(() => host(ELF), 74),
  'orc.webp': slim(() => host(ORC), 74),
  'login_lights.skel.json': skeleton(nightLights),
  'login_sign.skel.json': skeleton(livingSign),
  'lights.particles.json': particles(light, {
    count: 46,
    duration: -1,
    life: [9, 3],
    spreadX: 660,
    spreadY: 40,
    angle: [90, 16],
    speed: [56, 26],
    radialAcceleration: [0, 0],
    tangentialAcceleration: [0, 5],
    startSize: [17, 11],
    endSize: [5, 4],
    startColor: [1, 0.82, 0.45, 0.85],
    endColor: [1, 0.5, 0.7, 0],
    glow: true,
  }),
  'btn_guest_up.webp': slim(() => entrance('PLAY', GREEN, '#04400f', 'up')),
  'btn_guest_down.webp': slim(() => entrance('PLAY', GREEN, '#04400f', 'down')),
  'btn_social_up.webp': slim(() => entrance('CONNECT', BLUE, '#0a1f66', 'up')),
  'btn_social_down.webp': slim(() => entrance('CONNECT', BLUE, '#0a1f66', 'down')),
  'coin_reward.webp': slim(() =>
    paint(300, 44, (pen) =>
      write(pen, 'Connect and get', 150, 33, { size: 38, fit: 290, weight: 0.5, material: cream('#1b0633') }),
    ),
  ),
  'loadingbar.webp': slim(() => groove(640, 40, 6)),
  'loadingbar_full.webp': slim(() => filling(624, 24, ['#fff3a0', [0.45, '#ffb31f'], '#e0620a'])),
  'num_reward.webp': slim(() => digits({ cell: [25, 88], fill: GOLDEN, edge: '#4a1200', size: 0.72 })),
  'num_loading.webp': slim(
    () => digits({ cell: [8, 33], fill: ['#ffffff', '#ffe7a8'], edge: '#2a0a12', size: 0.72 }),
    92,
  ),
  'maintenance.webp': slim(closed, 82),
  'dialog/panel.webp': slim(() => signboard(780, 460, 118), 80),
  'dialog/btn_up.webp': slim(() => wideButton(280, 92, ORANGE, 'up')),
  'dialog/btn_down.webp': slim(() => wideButton(280, 92, ORANGE, 'down')),
  'dialog/anvil.skel.json': skeleton(forging),
}
