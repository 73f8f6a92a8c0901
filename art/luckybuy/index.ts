/*
 * Ties the file names of the offer machine's page to recipes: two single pictures and one sheet of
 * frames. The sheet is built in an async function because symbol has to be awaited; it runs six
 * times, for three offers in a plain and a best form. The keys, odd spellings included, are the
 * frames' names, so a changed key is a changed name.
 */
import { puff, softLight } from '../dailywheel/things'
import { digits } from '../panel/numbers'
import { slim } from '../panel/slim'
import { GREEN, GREY } from '../panel/surface'
import { wideButton } from '../panel/wide_button'
import type { Stops } from '../recipes/canvas'
import type { Recipes } from '../recipes/files'
import { shown } from '../recipes/fine'
import { type Frame, sheet } from '../recipes/sheet'
import { arrow, drumShade, leverBall, leverBase, leverRod, machine, offerFrame, room } from './machine'
import { COINS, DAYS, PRICE, symbol } from './symbols'

/**
 * The fill that numbers uses when it is given none. Digits are drawn at one and a half times their
 * size and zoomed back: numbers(29, 82) asks for cells of 43.5 by 123, and 1 / 1.5 brings them to
 * 29 by 82.
 */
const WHITE: Stops = ['#ffffff', [0.5, '#fffbe8'], '#ffe08a']
const numbers = (width: number, height: number, fill: Stops = WHITE): Frame => ({
  picture: digits({ cell: [width * 1.5, height * 1.5], fill, edge: '#24043a', marks: 7 }),
  zoom: 1 / 1.5,
})

/** The machine that draws offers. */
export const pictures: Recipes = {
  'lb_bg.webp': slim(room, 76),
  'lb_machine.webp': slim(machine, 80),
  'machine.sheet.json': sheet(async () => ({
    symbol01_nomal: shown(await symbol(DAYS, false)),
    symbol02_nomal: shown(await symbol(COINS, false)),
    symbol03_nomal: shown(await symbol(PRICE, false)),
    symbol01_best: shown(await symbol(DAYS, true)),
    symbol02_best: shown(await symbol(COINS, true)),
    symbol03_best: shown(await symbol(PRICE, true)),
    lb_reel: { picture: drumShade(), stored: 0.5 },
    lb_light_frame: offerFrame(),
    lever_base: leverBase(),
    lever_rod: leverRod(),
    lever_ball: leverBall(),
    lucky_buy_arrow: arrow(),
    lb_btn_buy_brightrer: wideButton(330, 92, GREEN, 'up'),
    lb_btn_buy_down: wideButton(330, 92, GREEN, 'down'),
    lb_btn_buy_locked: wideButton(330, 92, GREY, 'down'),
    light: { picture: softLight(96, '#ffb020'), stored: 0.7 },
    fx_vapor: { picture: puff(96), stored: 0.5 },
    lb_num_daysxp: numbers(29, 82),
    lb_num_coin: numbers(12, 52),
    lb_num_cost: numbers(18, 64),
    lb_num_reward: numbers(14, 52),
  })),
}
