import { apart, down, paint, sparkle } from '../recipes/canvas'
import type { Recipe, Recipes } from '../recipes/files'
import { type Material, write } from '../recipes/lettering'
import { particles } from '../recipes/particles'
import { filling, groove, holderCard, levelStar, numberBox, ribbon } from './cards'
import { CLANS, type Clan, ELF, ORC } from './clans'
import { flag } from './flag'
import { digits } from './numbers'
import { guest, signboard } from './page'
import { roundButton } from './round_button'
import { cross, home, loud, minus, plus, question, silent } from './signs'
import { slim } from './slim'
import { spinButton } from './spin_button'
import { strip } from './strip'
import { GREY, ORANGE, PINK } from './surface'
import { wideButton } from './wide_button'

/** A word in the middle of a picture of its own. */
const word = (text: string, width: number, height: number, size: number, material: Material): Recipe =>
  slim(() =>
    paint(width, height, (pen) =>
      write(pen, text, width / 2, height / 2 + size * 0.34, { size, material, fit: width * 0.92, weight: 0.95 }),
    ),
  )

/** White letters on the green ball. */
const ON_GREEN: Material = { fill: ['#ffffff', [0.6, '#fffbe0'], '#ffe79a'], rim: '#0a5a1c', edge: '#04300e' }

/** A small caption that stands on the ledge. */
const caption = (text: string): Recipe =>
  slim(() =>
    paint(110, 24, (pen) =>
      apart(pen, { font: '19px lilita', textAlign: 'center', strokeStyle: '#1c0636', lineWidth: 4.5 }, () => {
        pen.strokeText(text, 55, 19)
        pen.fillStyle = down(pen, 5, 20, ['#fff3b0', '#ffc93c'])
        pen.fillText(text, 55, 18.5)
      }),
    ),
  )

const ofClan = (clan: Clan): Recipes => ({
  [`gp_ui_${clan.name}.webp`]: slim(() => strip(clan), 74),
  [`gp_flag_${clan.name}.webp`]: slim(() => flag(clan)),
  [`gp_btn_home_${clan.name}_up.webp`]: slim(() => roundButton(64, clan.candy, home)),
  [`gp_btn_volume_${clan.name}_on.webp`]: slim(() => roundButton(54, clan.candy, loud)),
  [`gp_btn_volume_${clan.name}_off.webp`]: slim(() => roundButton(54, GREY, silent)),
  [`gp_btn_help_${clan.name}_up.webp`]: slim(() => roundButton(54, clan.candy, question)),
  [`gp_btn_help_${clan.name}_down.webp`]: slim(() => roundButton(54, clan.candy, question, 'down')),
})

/** The panels of lobby and games. */
export const pictures: Recipes = {
  ...ofClan(CLANS[0]),
  ...ofClan(CLANS[1]),

  'gp_btn_spin_up.webp': slim(() => spinButton('up')),
  'gp_btn_spin_down.webp': slim(() => spinButton('down')),
  'gp_spin_start.webp': word('SPIN', 120, 40, 40, ON_GREEN),
  'gp_spin_stop.webp': word('STOP', 120, 40, 40, ON_GREEN),
  'gp_free_spins.webp': word('FREE SPINS', 120, 40, 23, ON_GREEN),

  'gp_credit.webp': slim(() => numberBox(270, 62)),
  'gp_win.webp': slim(() => numberBox(270, 62)),
  'gp_bet.webp': slim(() => numberBox(210, 62)),
  'gp_btn_plus_up.webp': slim(() => roundButton(62, ORANGE, plus)),
  'gp_btn_plus_down.webp': slim(() => roundButton(62, ORANGE, plus, 'down')),
  'gp_btn_plus_black.webp': slim(() => roundButton(62, GREY, plus, 'down')),
  'gp_btn_minus_up.webp': slim(() => roundButton(62, ORANGE, minus)),
  'gp_btn_minus_down.webp': slim(() => roundButton(62, ORANGE, minus, 'down')),
  'gp_btn_minus_black.webp': slim(() => roundButton(62, GREY, minus, 'down')),

  'credit_str.webp': caption('CREDIT'),
  'win_str.webp': caption('WIN'),
  'gp_total_bet.webp': caption('TOTAL BET'),
  'gp_max_bet.webp': caption('MAX BET'),

  'gp_ui_lv.webp': slim(() => levelStar(58)),
  'gp_lv_bar.webp': slim(() => groove(150, 20)),
  'lobby_percent_bar.webp': slim(() => filling(140, 9, ['#aaf7ff', [0.45, '#25b8ff'], '#0c5ee0'])),
  'gp_num.webp': slim(
    () => digits({ cell: [11, 34], fill: ['#ffffff', [0.5, '#fff6dc'], '#ffd98a'], edge: '#2a0a12' }),
    84,
  ),

  'top_card_blue.webp': slim(() => holderCard(ELF.cloth)),
  'top_card_red.webp': slim(() => holderCard(ORC.cloth)),
  'top_card_green.webp': slim(() => holderCard(['#3fbf6a', '#16784c', '#07402f'])),
  'portrait_default.webp': slim(() => guest(84)),
  'banner.webp': slim(() => ribbon(560, 46)),

  'page_bg.webp': slim(() => signboard(980, 600, 84), 66),
  'page_close_up.webp': slim(() => roundButton(72, PINK, cross, 'up', 0.4)),
  'page_close_down.webp': slim(() => roundButton(72, PINK, cross, 'down', 0.4)),
  'page_btn_up.webp': slim(() => wideButton(250, 84, ORANGE, 'up')),
  'page_btn_down.webp': slim(() => wideButton(250, 84, ORANGE, 'down')),
  'zoom_out.particles.json': particles(() => paint(64, 64, (pen) => sparkle(pen, [32, 32], 30, '#ffe08a')), {
    count: 130,
    duration: 0.12,
    life: [0.34, 0.1],
    spreadX: 40,
    spreadY: 24,
    angle: [90, 180],
    speed: [900, 420],
    radialAcceleration: [-900, 200],
    startSize: [58, 26],
    endSize: [4, 4],
    startSpin: [0, 90],
    endSpin: [160, 90],
    startColor: [1, 0.95, 0.7, 1],
    endColor: [1, 0.45, 0.8, 0],
    glow: true,
  }),
}
