import { apart, down, type Picture, paint } from '../recipes/canvas'
import { type Recipe, type Recipes, still } from '../recipes/files'
import { type Material, write } from '../recipes/lettering'
import { filling, groove, holderCard, levelStar, numberBox, ribbon } from './cards'
import { CLANS, type Clan, ELF, ORC } from './clans'
import { flag } from './flag'
import { digits } from './numbers'
import { guest, signboard } from './page'
import { type Look, roundButton } from './round_button'
import { cross, home, loud, minus, plus, question, silent } from './signs'
import { spinButton } from './spin_button'
import { strip } from './strip'
import { type Candy, candyButton, GREEN, GREY, ORANGE, PINK } from './surface'

/** A word in the middle of a picture of its own. */
const word = (text: string, width: number, height: number, size: number, material: Material): Recipe =>
  still(() =>
    paint(width, height, (pen) =>
      write(pen, text, width / 2, height / 2 + size * 0.34, { size, material, fit: width * 0.92, weight: 0.95 }),
    ),
  )

/** White letters on the green ball. */
const ON_GREEN: Material = { fill: ['#ffffff', [0.6, '#fffbe0'], '#ffe79a'], rim: '#0a5a1c', edge: '#04300e' }

/** A small caption that stands on the ledge. */
const caption = (text: string): Recipe =>
  still(() =>
    paint(110, 24, (pen) =>
      apart(pen, { font: '19px lilita', textAlign: 'center', strokeStyle: '#1c0636', lineWidth: 4.5 }, () => {
        pen.strokeText(text, 55, 19)
        pen.fillStyle = down(pen, 5, 20, ['#fff3b0', '#ffc93c'])
        pen.fillText(text, 55, 18.5)
      }),
    ),
  )

/** A wide button without a word. */
export const wideButton = (width: number, height: number, colours: Candy, look: Look): Picture =>
  paint(width, height, (pen) =>
    candyButton(pen, { x: 6, y: 4, width: width - 12, height: height - 14, radius: (height - 14) / 2 }, colours, look === 'down'),
  )

const ofClan = (clan: Clan): Recipes => ({
  [`gp_ui_${clan.name}.webp`]: still(() => strip(clan), 82),
  [`gp_flag_${clan.name}.webp`]: still(() => flag(clan)),
  [`gp_btn_home_${clan.name}_up.webp`]: still(() => roundButton(64, clan.candy, home)),
  [`gp_btn_volume_${clan.name}_on.webp`]: still(() => roundButton(54, clan.candy, loud)),
  [`gp_btn_volume_${clan.name}_off.webp`]: still(() => roundButton(54, GREY, silent)),
  [`gp_btn_help_${clan.name}_up.webp`]: still(() => roundButton(54, clan.candy, question)),
  [`gp_btn_help_${clan.name}_down.webp`]: still(() => roundButton(54, clan.candy, question, 'down')),
})

/** The panels of lobby and games. */
export const pictures: Recipes = {
  ...ofClan(CLANS[0]),
  ...ofClan(CLANS[1]),

  'gp_btn_spin_up.webp': still(() => spinButton('up')),
  'gp_btn_spin_down.webp': still(() => spinButton('down')),
  'gp_spin_start.webp': word('SPIN', 120, 40, 40, ON_GREEN),
  'gp_spin_stop.webp': word('STOP', 120, 40, 40, ON_GREEN),
  'gp_free_spins.webp': word('FREE SPINS', 120, 40, 23, ON_GREEN),

  'gp_credit.webp': still(() => numberBox(270, 62)),
  'gp_win.webp': still(() => numberBox(270, 62)),
  'gp_bet.webp': still(() => numberBox(210, 62)),
  'gp_btn_plus_up.webp': still(() => roundButton(62, ORANGE, plus)),
  'gp_btn_plus_down.webp': still(() => roundButton(62, ORANGE, plus, 'down')),
  'gp_btn_plus_black.webp': still(() => roundButton(62, GREY, plus, 'down')),
  'gp_btn_minus_up.webp': still(() => roundButton(62, ORANGE, minus)),
  'gp_btn_minus_down.webp': still(() => roundButton(62, ORANGE, minus, 'down')),
  'gp_btn_minus_black.webp': still(() => roundButton(62, GREY, minus, 'down')),

  'credit_str.webp': caption('CREDIT'),
  'win_str.webp': caption('WIN'),
  'gp_total_bet.webp': caption('TOTAL BET'),
  'gp_max_bet.webp': caption('MAX BET'),

  'gp_ui_lv.webp': still(() => levelStar(58)),
  'gp_lv_bar.webp': still(() => groove(150, 20)),
  'lobby_percent_bar.webp': still(() => filling(140, 9, ['#aaf7ff', [0.45, '#25b8ff'], '#0c5ee0'])),
  'gp_num.webp': still(() => digits({ cell: [11, 34], fill: ['#ffffff', [0.5, '#fff6dc'], '#ffd98a'], edge: '#2a0a12' }), 92),

  'top_card_blue.webp': still(() => holderCard(ELF.cloth)),
  'top_card_red.webp': still(() => holderCard(ORC.cloth)),
  'top_card_green.webp': still(() => holderCard(['#3fbf6a', '#16784c', '#07402f'])),
  'portrait_default.webp': still(() => guest(84)),
  'banner.webp': still(() => ribbon(560, 46)),

  'page_bg.webp': still(() => signboard(980, 600, 92), 80),
  'page_close_up.webp': still(() => roundButton(72, PINK, cross, 'up', 0.4)),
  'page_close_down.webp': still(() => roundButton(72, PINK, cross, 'down', 0.4)),
  'page_btn_up.webp': still(() => wideButton(250, 84, GREEN, 'up')),
  'page_btn_down.webp': still(() => wideButton(250, 84, GREEN, 'down')),
}
