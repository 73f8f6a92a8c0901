import { apart, down, paint, sparkle } from '../recipes/canvas'
import type { Recipe, Recipes } from '../recipes/files'
import { type Material, write } from '../recipes/lettering'
import { particles } from '../recipes/particles'
import { sheet } from '../recipes/sheet'
import { filling, firstBadge, groove, holderCard, levelStar, numberBox, ribbon } from './cards'
import { CLANS, type Clan, ELF, head, ORC } from './clans'
import { flag } from './flag'
import { flags } from './flags'
import { lock } from './lock'
import { digits } from './numbers'
import { guest, signboard } from './page'
import {
  bubble,
  buyButton,
  faceRing,
  lampHole,
  levelBoard,
  likeButton,
  medal,
  noticeDot,
  porthole,
  sign,
  winBoard,
  winCard,
} from './portholes'
import { roundButton } from './round_button'
import { cross, home, loud, minus, plus, question, silent } from './signs'
import { slim } from './slim'
import { spinButton } from './spin_button'
import { dashboard, pelmet, strip } from './strip'
import { BLUE, GREEN, GREY, ORANGE, PINK, PURPLE } from './surface'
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
  [`lobby_ui_upper_${clan.name}.webp`]: slim(() => pelmet(clan), 74),
  [`gp_dashboard_${clan.name}.webp`]: slim(() => dashboard(clan), 74),
  [`gp_pelmet_${clan.name}.webp`]: slim(() => pelmet(clan, 960, 102), 74),
  [`clan_${clan.name}.webp`]: slim(() => head(clan, 64)),
  [`top3_self_${clan.name}.webp`]: slim(() => winBoard(clan.cloth), 70),
  [`top3_side_${clan.name}.webp`]: slim(() => winCard(clan.cloth)),
  [`gp_flag_${clan.name}.webp`]: slim(() => flag(clan)),
  [`gp_bet_${clan.name}.webp`]: slim(() => numberBox(210, 62, clan.cloth[2], clan.cloth[1])),
  [`gp_lv_bar_${clan.name}.webp`]: slim(() => groove(150, 20, 3, clan.cloth[2])),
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
  'gp_btn_free_up.webp': slim(() => spinButton('up', false)),
  'gp_btn_free_down.webp': slim(() => spinButton('down', false)),
  'gp_spin_locked.webp': slim(lock),
  'gp_spin_start.webp': word('SPIN', 120, 40, 40, ON_GREEN),
  'gp_spin_stop.webp': word('STOP', 120, 40, 40, ON_GREEN),
  'gp_free_spins.webp': word('FREE SPINS', 120, 40, 20, ON_GREEN),

  'gp_credit.webp': slim(() => numberBox(270, 62)),
  'gp_win.webp': slim(() => numberBox(270, 62)),
  'gp_btn_plus_up.webp': slim(() => roundButton(62, ORANGE, plus)),
  'gp_btn_plus_down.webp': slim(() => roundButton(62, ORANGE, plus, 'down')),
  'gp_btn_plus_black.webp': slim(() => roundButton(62, GREY, plus, 'down')),
  'gp_btn_minus_up.webp': slim(() => roundButton(62, ORANGE, minus)),
  'gp_btn_minus_down.webp': slim(() => roundButton(62, ORANGE, minus, 'down')),
  'gp_btn_minus_black.webp': slim(() => roundButton(62, GREY, minus, 'down')),

  'win_str.webp': caption('WIN'),
  'gp_total_bet.webp': caption('TOTAL BET'),
  'gp_max_bet.webp': caption('MAX BET'),

  'gp_ui_lv.webp': slim(() => levelStar(58)),
  'lobby_percent_bar_xp_boost.webp': slim(() => filling(140, 9, ['#ffe9a0', [0.45, '#ff5fc0'], '#c01a8a'])),
  'lobby_percent_bar.webp': slim(() => filling(140, 9, ['#aaf7ff', [0.45, '#25b8ff'], '#0c5ee0'])),
  'gp_num.webp': slim(
    () => digits({ cell: [11, 34], fill: ['#ffffff', [0.5, '#fff6dc'], '#ffd98a'], edge: '#2a0a12' }),
    84,
  ),
  'gp_clock.webp': slim(() =>
    digits({ cell: [8, 32], fill: ['#fff0c0', '#fff0c0'], edge: '#1c0636', face: 'lilita', marks: 3 }),
  ),

  'top_card_blue.webp': slim(() => holderCard(ELF.cloth)),
  'top_card_red.webp': slim(() => holderCard(ORC.cloth)),
  'gp_no1.webp': slim(firstBadge),
  'portrait_default.webp': slim(() => guest(84)),
  'flags.sheet.json': sheet(flags),
  'banner.webp': slim(() => ribbon(560, 46)),

  // Buttons that open a page
  'btn_buy.webp': slim(() => buyButton(ORANGE)),
  'btn_lucky.webp': slim(() => porthole('🍀', PURPLE)),
  'btn_piggy.webp': slim(() => porthole('🐷', BLUE, 66)),
  'btn_quest.webp': slim(() => porthole('🎯', ORANGE)),
  'btn_map.webp': slim(() => porthole('🗺️', GREEN)),
  'btn_login.webp': slim(() => porthole('📅', PINK, 58)),
  'btn_inbox.webp': slim(() => porthole('📬', BLUE, 60)),
  'btn_settings.webp': slim(() => porthole('⚙️', PURPLE, 58)),
  'btn_ranking.webp': slim(() => porthole('🏅', PURPLE)),
  'btn_ad.webp': slim(() => porthole('🎬', PINK)),
  'btn_leaderboards.webp': slim(() => lampHole('🏆', PURPLE)),
  'btn_freecoin.webp': slim(() => lampHole('🎁', GREEN)),
  'bubbles.particles.json': particles(bubble, {
    count: 10,
    duration: -1,
    life: [1.9, 0.2],
    spreadX: 22,
    angle: [90, 7],
    speed: [32, 3],
    startSize: [4, 2],
    endSize: [22, 7],
    endColor: [1, 1, 1, 0],
  }),
  'btn_clanwar.webp': slim(() => sign('⚔️', 200, PINK)),
  'btn_chapter.webp': slim(() => sign('📍', 226, PURPLE)),
  'btn_face.webp': slim(faceRing),
  'gp_ranking_3.webp': slim(medal),
  'btn_like_up.webp': slim(() => likeButton('up')),
  'btn_like_down.webp': slim(() => likeButton('down')),
  'gp_notice_dot.webp': slim(noticeDot),
  'fx_exp.webp': slim(() => paint(56, 56, (pen) => sparkle(pen, [28, 28], 27, '#aaf7ff'))),
  'lobby_board_lv_detail.webp': slim(levelBoard),
  // How much of the land each clan holds
  'war_frame.webp': slim(() => groove(430, 34, 4)),
  'war_blue.webp': slim(() => filling(418, 20, ['#b8efff', [0.45, '#2a8cff'], '#1240b8'])),
  'war_red.webp': slim(() => filling(418, 20, ['#ffd0b8', [0.45, '#ff4a3a'], '#a00f2a'])),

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
