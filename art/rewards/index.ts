import { lock } from '../panel/lock'
import { roundButton } from '../panel/round_button'
import { slim } from '../panel/slim'
import { GREEN } from '../panel/surface'
import { wideButton } from '../panel/wide_button'
import { paint, sparkle } from '../recipes/canvas'
import type { Recipes } from '../recipes/files'
import { GOLD } from '../recipes/lettering'
import { MARKS, numberFont } from '../recipes/number_font'
import { particles } from '../recipes/particles'
import { sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { play, prop, screen } from './ad'
import { amounts, clear, day, perfect, seal, signed, stamp, today, WEEKDAYS, week } from './calendar'
import { turningCoin } from './coins'
import { banner, gain, medal, tickBox } from './level_up'
import { sunburst } from './light'
import { livingPiggy } from './piggy_breaks'
import { beam, bubble, explosion, hammer, pedestal, pile, spot } from './piggy_stage'

/** Pages that give something away: the new level, the piggy bank, the calendar, ads that pay. */
export const pictures: Recipes = {
  'coin.sheet.json': sheet(() => turningCoin(84, 10), 82),
  'rays.webp': slim(() => sunburst(420, '#ffc24a'), 60),
  // Amounts, two cells of 30 x 96 a digit
  'numbers.webp': slim(() => numberFont({ cell: [30, 96], size: 80, marks: MARKS.page, material: GOLD }), 82),
  'collect_up.webp': slim(() => wideButton(280, 92, GREEN, 'up')),
  'collect_down.webp': slim(() => wideButton(280, 92, GREEN, 'down')),

  'level_up/medal.webp': slim(() => medal(380), 80),
  'level_up/banner.webp': slim(() => banner('LEVEL UP!'), 82),
  'level_up/bonus.webp': slim(() => gain('BONUS')),
  'level_up/max_bet.webp': slim(() => gain('MAX BET')),
  'level_up/contribution.webp': slim(() => gain('CLAN POINTS')),
  'level_up/auto_off.webp': slim(() => tickBox(false)),
  'level_up/auto_on.webp': slim(() => tickBox(true)),

  'ad/screen.webp': slim(screen, 76),
  'ad/title.webp': slim(() => banner('WATCH & WIN'), 82),
  'ad/play_up.webp': slim(() => roundButton(190, GREEN, play)),
  'ad/play_down.webp': slim(() => roundButton(190, GREEN, play, 'down')),
  'ad/popcorn.webp': slim(() => prop('🍿')),
  'ad/clapper.webp': slim(() => prop('🎬')),

  ...Object.fromEntries(WEEKDAYS.map((colours, i) => [`calendar/day${i + 1}.webp`, slim(() => day(colours))])),
  'calendar/signed.webp': slim(signed),
  'calendar/seal.webp': slim(seal),
  'calendar/stamp.webp': slim(stamp),
  'calendar/today.webp': slim(today),
  'calendar/week.webp': slim(week),
  'calendar/clear.webp': slim(clear),
  'calendar/perfect.webp': slim(perfect),
  'calendar/amounts.webp': slim(amounts, 84),

  'piggy/piggy.skel.json': skeleton(livingPiggy),
  'piggy/pedestal.webp': slim(pedestal),
  'piggy/hammer.webp': slim(hammer),
  'piggy/pile.webp': slim(pile, 72),
  'piggy/beam.webp': slim(beam, 60),
  'piggy/bubble.webp': slim(bubble),
  'piggy/explosion.webp': slim(explosion),
  'piggy/locked.webp': slim(lock),
  'piggy/buy_up.webp': slim(() => wideButton(400, 100, GREEN, 'up')),
  'piggy/buy_down.webp': slim(() => wideButton(400, 100, GREEN, 'down')),
  'piggy/fire.particles.json': particles(spot, {
    count: 70,
    duration: -1,
    life: [0.9, 0.3],
    spreadX: 190,
    spreadY: 26,
    angle: [90, 12],
    speed: [330, 120],
    startSize: [120, 40],
    endSize: [14, 8],
    startColor: [1, 0.45, 0.08, 0.75],
    endColor: [1, 0.1, 0.2, 0],
    glow: true,
  }),
  'piggy/glitter.particles.json': particles(() => paint(48, 48, (pen) => sparkle(pen, [24, 24], 22, '#ffe08a')), {
    count: 26,
    duration: -1,
    life: [2.4, 0.8],
    spreadX: 520,
    spreadY: 240,
    angle: [90, 30],
    speed: [50, 30],
    startSize: [4, 4],
    endSize: [34, 16],
    startSpin: [0, 90],
    endSpin: [90, 90],
    startColor: [1, 0.95, 0.8, 0.9],
    endColor: [1, 0.8, 1, 0],
    glow: true,
  }),
}
