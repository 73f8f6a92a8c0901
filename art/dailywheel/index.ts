/*
 * Puts everything the two wheels are made of into one sheet, under the frame names that its users
 * look up. The shapes come from the neighbouring modules; what is decided here is their colours,
 * sizes and stored scale. The daily body and frame also serve the small picture, so a change to
 * either shows in both places.
 */
import { digits } from '../panel/numbers'
import { GREEN, PINK } from '../panel/surface'
import { type Picture, paint, type Stops } from '../recipes/canvas'
import type { Recipes } from '../recipes/files'
import { shown } from '../recipes/fine'
import { GOLD, ICE } from '../recipes/lettering'
import { type Frame, sheet } from '../recipes/sheet'
import { backLight, clockFace, clockHand, genie, hub, pointer, softLight, star, title, wand } from './things'
import { type Satin, wedge, wheelBody, wheelFrame } from './wheel'

/**
 * The number of lamps on a frame, one every 15 degrees. The wheel module exports a LAMPS too, but
 * that is their distance from the hub.
 */
const LAMPS = 24

const VIOLET: Satin = ['#2a0a6e', '#6a22dc', '#a45cff']
const ROSE: Satin = ['#5a0838', '#d01878', '#ff5cae']
const SKY: Satin = ['#0a1a70', '#1d50e4', '#4fa0ff']
/**
 * RUBY and NIGHT alternate on the bought wheel, six sectors each.
 */
const RUBY: Satin = ['#4a0418', '#c40f3a', '#ff4a5c']
const NIGHT: Satin = ['#12052e', '#3b0f86', '#7a3ae0']

/** Amounts have no more than digits, point and comma; they are drawn twice as large as they are shown. */
const amounts = (width: number, height: number, fill: Stops, edge: string): Frame => ({
  picture: digits({ cell: [width * 2, height * 2], fill, edge, marks: 2 }),
  zoom: 1 / 2,
})

/**
 * Three colours over twelve sectors give each colour four. The start of π/12 is half a sector, so
 * a sector's middle, not a spoke, points straight right; the bought wheel starts at 0 and has a
 * spoke there.
 */
const dailyBody = () => wheelBody([VIOLET, ROSE, SKY], Math.PI / 12)
const dailyFrame = () => wheelFrame(['#ff7ac4', '#b8125f', '#5a0838'], LAMPS)

/** The daily wheel as a small picture. */
export function smallWheel(size: number): Picture {
  // From bottom to top: the frame must come after the body to cover its rim, and the hub last.
  const parts = [dailyBody(), dailyFrame(), hub(GREEN, 'up')]
  return paint(size, size, (pen) => {
    // These shares of the size go by position with the parts above, so both lists must keep the
    // same order.
    for (const [i, wide] of [0.83, 0.98, 0.32].entries()) {
      // Centres the part: with size 100 and 0.32, it starts at 34 and is 32 wide.
      const at = (size * (1 - wide)) / 2
      pen.drawImage(parts[i]!, at, at, size * wide, size * wide)
    }
  })
}

/** The daily wheel and the bought one. */
export const pictures: Recipes = {
  'wheel.sheet.json': sheet(async () => ({
    dw_wheel_body: shown(dailyBody()),
    dw_wheel_body_sp: shown(wheelBody([RUBY, NIGHT], 0, 60)),
    dw_wheel_frame: shown(dailyFrame()),
    dw_wheel_frame_sp: shown(wheelFrame(['#7ae0ff', '#1a56d8', '#0a1a6a'], LAMPS)),
    dw_wedge: shown(wedge('gold')),
    dw_wedge_light: { ...shown(wedge('light')), stored: 0.4 },
    dw_arrow: shown(pointer()),
    dw_btn_spin_up: shown(hub(GREEN, 'up')),
    dw_btn_spin_down: shown(hub(GREEN, 'down')),
    dw_btn_spin_sp_up: shown(hub(PINK, 'up', true)),
    dw_btn_spin_sp_down: shown(hub(PINK, 'down', true)),
    clock: shown(clockFace()),
    clock_hour: shown(clockHand(26, 9)),
    clock_minute: shown(clockHand(39, 7)),
    human: await genie(),
    wand: await wand(),
    dw_title: shown(title(['DAILY', 'WHEEL'], GOLD)),
    dw_title_sp: shown(title(['SUPER', 'WHEEL'], ICE)),
    dw_back_light: { picture: backLight(), stored: 0.3 },
    light: { picture: softLight(96, '#ffb020'), stored: 0.7 },
    star: star(48),
    dw_num_red: amounts(12, 42, ['#fff0d8', [0.3, '#ff3a4a'], '#a80020'], '#ffffff'),
    dw_num_blue: amounts(12, 42, ['#ffffff', [0.45, '#a8f0ff'], '#4ac0ff'], '#06185a'),
    dw_num_gold: amounts(12, 42, ['#ffffff', [0.4, '#ffe98a'], '#ffb81c'], '#2e0830'),
    dw_num_sp: amounts(10, 50, ['#fff0d8', [0.3, '#ff3a4a'], '#a80020'], '#ffffff'),
    dw_num_normal: amounts(10, 50, ['#ffffff', [0.4, '#ffe98a'], '#ffb81c'], '#24042a'),
  })),
}
