/*
 * Paints the pictures for a pick of coins and lists them in `coinPick`, where an output path leads
 * to the recipe that makes it. Single pictures go through `still`, most animated ones through
 * `sheet` and `held`, whose drawing function gets the progress `at` and paints one moment. What
 * differs per prize comes from tables such as `LOOKS` and `PRIZES`, and `each` turns a drawing
 * function into one entry per prize. Some pictures are drawn in the coordinates of a 1280 by 720
 * screen, moved or scaled to their own size.
 */
import { SHARED_CELLS } from '../../src/lib/number_cells'
import { CLIPS, PRIZE_IDS, PRIZES, type PrizeId } from '../../src/slotlib/jp414/resource'
import { rays } from '../recipes/backdrop'
import {
  along,
  apart,
  around,
  chance,
  down,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  paint,
  sparkle,
} from '../recipes/canvas'
import { type Recipes, still } from '../recipes/files'
import { GOLD, paragraph, write } from '../recipes/lettering'
import { halo } from '../recipes/light'
import { MARKS, numberFont } from '../recipes/number_font'
import { border, box } from '../recipes/panel'
import { held, sheet } from '../recipes/sheet'
import { BRASS } from '../recipes/theme'
import { bag, openBag } from './bag'
import { ANIMALS, back, coin, LOOKS, light, metal, turning } from './pick_coins'

/** Its digits stand in the lower part of their cells, below the names of the prizes. */
const amounts = (): Picture => {
  const font = numberFont({ cell: SHARED_CELLS.prizes, marks: MARKS.prize, size: 28, face: 'lilita', weight: 0.42 })
  // The copy has the font's own size, so the cells stay where they are and the digits alone move
  // down by 6.
  return paint(font.width, font.height, (pen) => pen.drawImage(font, 0, 6))
}

/** A plate in a prize's colour. */
function prizePlate(pen: Pen, id: PrizeId, [x, y, width, height]: readonly [number, number, number, number]): void {
  const [bright, dark] = LOOKS[id].colours
  const path = () => pen.roundRect(x, y, width, height, 11)
  fill(pen, down(pen, y, y + height, [mix(bright, dark, 0.25), mix(bright, dark, 0.75), dark]), path)
  fill(pen, 'rgba(10,0,20,.6)', () => pen.roundRect(x + 5, y + height * 0.4, width - 10, height * 0.54, 8))
  border(pen, path, { top: y, bottom: y + height, width: 3, metal: BRASS })
}

/** The prizes beside the reels. The left part stays free for the frame of the reels. */
const meter = (): Picture =>
  paint(215, 205, (pen) => {
    // `reverse` works in place, so it gets a copy; otherwise the shared `PRIZE_IDS` would change
    // its order too. Row i starts at 5 + 50 * i and is 46 high, which leaves gaps of 4.
    for (const [i, id] of [...PRIZE_IDS].reverse().entries()) {
      const top = 5 + 50 * i
      prizePlate(pen, id, [48, top, 126, 46])
      paragraph(pen, LOOKS[id].word, 111, top + 16, { size: 14 })
    }
  })

/** Light on the glass, and a crown on top. */
const cap = (): Picture =>
  paint(215, 215, (pen) => {
    // The stripes repeat the meter's step of 50 and lie 5 inside the sides of its plates, so they
    // have to change together with `meter`.
    for (let i = 0; i < 4; i++) fill(pen, 'rgba(255,255,255,.1)', () => pen.roundRect(53, 8 + 50 * i, 116, 12, 6))
    for (const side of [-1, 1]) sparkle(pen, [111 + side * 62, 8], 9, '#ffe9a8')
  })

/** The same above the coins, in two rows. */
const header = (): Picture =>
  paint(660, 140, (pen) => {
    // Its middle stands at (640, 642): the left end at 310, the top at 712.
    const plates: readonly [PrizeId, number, number, number][] = [
      [4, 322, 683, 246],
      [3, 712, 683, 246],
      [2, 366, 620, 246],
      [1, 668, 620, 246],
    ]
    for (const [id, x, top, width] of plates) {
      // Heights in the table grow upwards, in the picture downwards: a top of 683 becomes y 29,
      // and x 322 becomes 12.
      const [left, y] = [x - 310, 712 - top]
      const [bright, dark] = LOOKS[id].colours
      const path = () => pen.roundRect(left, y, width, 44, 22)
      fill(pen, down(pen, y, y + 44, [mix(bright, dark, 0.2), mix(bright, dark, 0.7), dark]), path)
      border(pen, path, { top: y, bottom: y + 44, width: 4, metal: BRASS })
      const onLeft = id === 4 || id === 2
      paragraph(pen, LOOKS[id].word, left + (onLeft ? 66 : width - 66), y + 31, { size: 26 })
    }
    pen.translate(330, 42)
    pen.scale(0.5, 0.5)
    metal(pen, 1, () => back(pen))
  })

/** Velvet and light, at half of its size. */
const ground = (): Picture =>
  paint(640, 360, (pen) => {
    pen.scale(0.5, 0.5)
    pen.fillStyle = around(pen, [640, 370], 820, ['#7a1f9a', '#45107a', '#1c0540'])
    pen.fillRect(0, 0, 1280, 720)
    rays(pen, [640, 390], 900, '#ff9ae0', { count: 26, strength: 0.13 })
    const random = chance(414)
    // The cube makes small sparkles the common case: 0.5 gives a size of 2 + 7 * 0.125 = 2.875,
    // while the limit is 9.
    for (let i = 0; i < 70; i++)
      sparkle(pen, [random() * 1280, random() * 720], 2 + 7 * random() ** 3, '#ffd6f6', random())
  })

/** A hollow for each coin. */
const board = (): Picture =>
  paint(888, 610, (pen) => {
    // From here on the coordinates are those of the screen, with the picture's corner at (196,
    // 90).
    pen.translate(-196, -90)
    apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 26, shadowOffsetY: 8 }, () =>
      box(pen, 236, 122, 808, 534, { colour: '#2a0f6b', edge: 12, radius: 60, lit: 0.5 }),
    )
    for (const x of [355, 544, 734, 924])
      for (const y of [224, 394, 564])
        oval(pen, around(pen, [x, y - 8], 84, ['#0c0328', [0.84, '#1a0844'], '#6a3fd0']), [x, y], 80)
    for (let i = 0; i < 24; i++) {
      const [x, y] = i < 12 ? [290 + i * 63.6, 129] : [290 + (i - 12) * 63.6, 645]
      glow(pen, [x, y], 15, '#ffe27a', 0.9)
      oval(pen, '#fffbe0', [x, y], 4)
    }
  })

/** One half of a stage's curtain, at two thirds of its size; the other is its mirror image. */
const curtain = (): Picture =>
  paint(427, 480, (pen) => {
    pen.scale(2 / 3, 2 / 3)
    const folds = 11
    const wide = 640 / folds
    for (let i = 0; i < folds; i++) {
      const colours = ['#4a0418', '#b5122f', '#ff5a62', '#b5122f', '#4a0418']
      pen.fillStyle = along(pen, [i * wide, 0], [(i + 1) * wide, 0], colours)
      // One unit wider than a fold, because folds are about 58.2 wide and meet between pixels,
      // where a faint seam could show. The next fold covers the surplus.
      pen.fillRect(i * wide, 0, wide + 1, 720)
    }
    pen.fillStyle = down(pen, 0, 720, ['rgba(20,0,20,.55)', [0.2, 'rgba(20,0,20,0)'], 'rgba(20,0,20,.5)'])
    pen.fillRect(0, 0, 640, 720)
    for (const [x, width] of [
      [616, 24],
      [596, 6],
    ] as const) {
      pen.fillStyle = down(pen, 0, 720, BRASS.shine)
      pen.fillRect(x, 0, width, 720)
    }
  })

const [WIDTH, HEIGHT] = [1210, 430]

/** What the amount stands on. */
const winGround = (id: PrizeId) => async (): Promise<Picture> => {
  // The animal is awaited before painting starts, since the function given to `paint` does not
  // wait.
  const animal = await ANIMALS[id]()
  const [bright, dark] = LOOKS[id].colours
  return paint(WIDTH, HEIGHT, (pen) => {
    // Its light is gone before the picture ends.
    pen.save()
    // The stretch of 1210 / 430 turns a circle of radius 215 into an ellipse of 605 by 215 that
    // just reaches the picture's edges. `restore` has to come before the plate, or the plate would
    // be stretched too.
    pen.scale(WIDTH / HEIGHT, 1)
    const middle = HEIGHT / 2
    glow(pen, [middle, middle], middle, bright, 0.9)
    rays(pen, [middle, middle], middle, mix(bright, '#fff6b0', 0.5), { count: 30, strength: 0.9 })
    pen.restore()
    const path = () => pen.roundRect(170, 70, 870, 290, 70)
    fill(pen, around(pen, [605, 215], 480, [mix(bright, dark, 0.35), dark, mix(dark, '#000000', 0.5)]), path)
    border(pen, path, { top: 70, bottom: 360, width: 14, metal: BRASS })
    for (const side of [-1, 1])
      apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 14 }, () => {
        pen.translate(605 + side * 428, 215)
        // The sign of `side` mirrors the left medal, so the two animals face opposite ways.
        pen.scale(1.7 * side, 1.7)
        metal(pen, 1, () => {
          oval(pen, around(pen, [0, -10], 66, [mix(bright, '#ffffff', 0.45), bright, dark]), [0, 0], 60)
          pen.drawImage(animal, -54, -54, 108, 108)
        })
      })
  })
}

const winWords = (id: PrizeId): Picture =>
  paint(640, 260, (pen) =>
    write(pen, `${LOOKS[id].word} PRIZE`, 320, 92, {
      size: 82,
      face: 'titan',
      material: LOOKS[id].letters,
      fit: 600,
      weight: 0.9,
    }),
  )

const caption = (): Picture =>
  paint(900, 70, (pen) =>
    write(pen, 'TURN THE COINS: THREE ALIKE WIN THEIR PRIZE', 450, 54, {
      size: 34,
      weight: 0.55,
      material: GOLD,
      fit: 860,
    }),
  )

/** Golden dust that goes round as it flies. */
const powder = sheet(() =>
  held('jp414_wild_powder_', CLIPS.jp414_wild_powder, 2, 0.75, (at) =>
    paint(150, 150, (pen) => {
      // Starting `chance` afresh for each picture gives a spark the same numbers again, so it
      // moves on smoothly instead of jumping. The calls of `random` below must keep their order
      // and number for that.
      const random = chance(7)
      // Fades in over the first sixth and out over the last quarter: 0.6 at 0.1, 1 at 0.5 and 0.4
      // at 0.9.
      const strength = Math.min(1, at * 6, (1 - at) * 4)
      glow(pen, [75, 75], 66, '#ffc93a', strength)
      glow(pen, [75, 75], 26, '#ffffff', strength)
      for (let i = 0; i < 16; i++) {
        const turn = random() * 7 + at * (6 + 5 * random())
        const reach = (14 + 50 * random()) * (0.6 + 0.4 * Math.sin(at * 9 + i))
        const size = (5 + 9 * random()) * strength
        sparkle(pen, [75 + Math.cos(turn) * reach, 75 + Math.sin(turn) * reach], size, '#ffe27a', turn)
      }
    }),
  ),
)

const stirring = sheet(() =>
  held('bag_idle_', CLIPS.bag_idle, 2, 0.9, (at) => {
    // Three swings under an arch that is 0 at both ends, so the bag starts and ends at rest.
    // `lift` drops the sign, so the bag rises on swings to either side.
    const swing = Math.sin(at * 6 * Math.PI) * Math.sin(at * Math.PI)
    return bag({ squash: 0.07 * swing, turn: 4 * swing, lift: 9 * Math.abs(swing) })
  }),
)

/** Its last picture stays for a while: by then the coins have gone. */
const opening = sheet(() => {
  const count = CLIPS.bag_open
  // Stretches the progress so that it is complete one picture early: with a count of 10, an `at`
  // of 0.9 becomes 1. The count must be above 1.
  return held('bag_open_', count, 2, 0.9, (at) => openBag((at * count) / (count - 1)))
})

/**
 * Two pulses between 0.1 and 1. `apartLight` is a const declared further down, so the drawing must
 * not run before that line has been reached.
 */
const blinking = sheet(() =>
  held('bag_blink_', CLIPS.bag_blink, 3, 0.5, (at) =>
    apartLight(halo(bag(), 16, '#ffd23a', 0.55 + 0.45 * Math.sin(at * 4 * Math.PI))),
  ),
)

/** Only the light around and on it, to be added to what is below. */
const apartLight = (picture: Picture): Picture =>
  paint(picture.width, picture.height, (pen) => {
    pen.globalAlpha = 0.6
    pen.drawImage(picture, 0, 0)
  })

/**
 * The folder is `common` unless the caller names another, as the `winner` pictures do with `eng`
 * because they contain words.
 */
const each = (part: string, draw: (id: PrizeId) => Picture | Promise<Picture>, folder = 'common'): Recipes =>
  Object.fromEntries(PRIZE_IDS.map((id) => [`${folder}/jp414/${PRIZES[id].name}_${part}.webp`, still(() => draw(id))]))

/** The pick of coins: its bag, its prizes, and the coins. */
export const coinPick: Recipes = {
  'common/jp414/coin.webp': still(() => coin(1, back)),
  'common/jp414/choose.webp': still(ground),
  'common/jp414/choose_box.webp': still(board),
  'common/jp414/curtain.webp': still(curtain),
  'common/jp414/metar_up.webp': still(cap),
  'common/jp414/meter_number.webp': still(amounts),
  'common/jp414/win_number.webp': still(() => numberFont({ cell: SHARED_CELLS.prizeWon, size: 108 })),
  ...each('win', (id) => winGround(id)()),
  ...each('light', light),
  'eng/jp414/meter.webp': still(meter),
  'eng/jp414/meter_2.webp': still(header),
  'eng/jp414/choose_text.webp': still(caption),
  ...each('winner', winWords, 'eng'),
  'common/jp414/anim/bag_idle.sheet.json': stirring,
  'common/jp414/anim/bag_open.sheet.json': opening,
  'common/jp414/anim/bag_blink.sheet.json': blinking,
  'common/jp414/anim/jp414_wild_powder.sheet.json': powder,
  ...Object.fromEntries(PRIZE_IDS.map((id) => [`common/jp414/anim/${PRIZES[id].clip}.sheet.json`, turning(id)])),
}
