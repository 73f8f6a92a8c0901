/*
 * Draws the pictures that carry words: the board and cards for choosing a level, the badge beside
 * the game's name, the help page on levels and the news of the free games. A level is an index
 * from 0 to 2 that picks its word, colour, guest and promise, and one more than it is the number
 * of peppers. `spiceCard` serves both the buttons and the help page, so a change to it shows in
 * both.
 */
import { rays } from '../recipes/backdrop'
import { apart, around, down, fade, fill, mix, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { helpPages } from '../recipes/help_page'
import { type Material, paragraph, write } from '../recipes/lettering'
import { dimmed } from '../recipes/light'
import { notices } from '../recipes/notices'
import { border } from '../recipes/panel'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import { board, panda, peppers, wok } from './kitchen'
import { LEVELS, SIGN, symbols, theme } from './theme'

const CREAM: Material = { fill: ['#ffffff', '#ffeec8'], rim: '#8f1a08', edge: '#2c0303' }

// How hot?

const GUESTS = ['🐰', '🐯', '🐲']
/**
 * In the order of `LEVELS`, like the guests above; a level takes the entry with its own index from
 * all three.
 */
const PROMISES = ['Small wins,\nand often', 'A bit of\neverything', 'Rare wins,\nand huge']

/** The board on which the three levels lie. */
export async function spiceBoard(): Promise<Picture> {
  const cook = await panda(130)
  return paint(840, 420, (pen) => {
    board(pen, 8, 8, 824, 398, 28)
    for (const x of [50, 660]) pen.drawImage(cook, x, 14, 104, 104)
    write(pen, 'How hot do you like it?', 420, 80, {
      size: 50,
      face: theme.face,
      material: SIGN,
      weight: 0.8,
      fit: 470,
    })
  })
}

/** A level of spice as a card to be pressed. */
export async function spiceCard(level: number, pressed = false): Promise<Picture> {
  const { word, colour } = LEVELS[level]!
  // The two pictures don't depend on each other and are awaited together. Level 2 gets 3 peppers,
  // as many as the row has room for.
  const [guest, heat] = await Promise.all([figure(GUESTS[level]!, 200), peppers(level + 1, 46)])
  const [width, height] = [236, 280]
  const card = paint(width, height, (pen) => {
    // The outline stays 9 from the sides, 7 from the top and 15 from the bottom, which leaves room
    // for the shadow below.
    const path = () => pen.roundRect(9, 7, width - 18, height - 22, 24)
    // This dark shape is there for its shadow, which has to be painted before the clip or it would
    // be cut off at the card's edge.
    apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 10, shadowOffsetY: 6 }, () => fill(pen, '#200', path))
    pen.save()
    pen.beginPath()
    path()
    pen.clip()
    pen.fillStyle = around(pen, [width / 2, 86], 210, [
      mix(colour, '#ffffff', 0.55),
      [0.45, colour],
      mix(colour, '#1a0202', 0.6),
    ])
    pen.fillRect(0, 0, width, height)
    rays(pen, [width / 2, 84], 170, '#fff6d0', { count: 16, strength: 0.4 })
    // Darkens the lower part gradually, so that the light name and promise stand out from a bright
    // level colour.
    pen.fillStyle = down(pen, 150, height, [fade('#1a0202', 0), [0.4, fade('#1a0202', 0.55)], fade('#1a0202', 0.8)])
    pen.fillRect(0, 150, width, height)
    pen.restore()
    apart(pen, { shadowColor: 'rgba(40,0,0,.6)', shadowBlur: 10, shadowOffsetY: 4 }, () => {
      pen.drawImage(guest, width / 2 - 62, 16, 124, 124)
      // The row of peppers has the same width for each level, so centring the picture centres the
      // peppers too.
      pen.drawImage(heat, (width - heat.width) / 2, 124)
    })
    write(pen, word, width / 2, 208, { size: 40, face: theme.face, material: CREAM, weight: 0.7, fit: 190 })
    paragraph(pen, PROMISES[level]!, width / 2, 229, { size: 17, line: 1.1, colour: '#fff3d6' })
    // The border comes last and outside the clip, so it covers the cut edge of the colours and
    // keeps its full width. Its bottom, 265, is the end of the outline: 7 + 280 - 22.
    border(pen, path, { top: 7, bottom: height - 15, width: 8, metal: theme.metal })
  })
  // The pressed card is made from the finished one, so the two can't drift apart in layout.
  return pressed ? dimmed(card, 0.8, 1) : card
}

/** The level that is played, beside the name of the game: it sways a little. */
export async function spiceBadges(): Promise<SkeletonDrawing> {
  // `map` also passes an index and the list, but `spiceBadge` takes only the level. The results
  // keep the order 0, 1, 2, which the names rely on.
  const [less, medium, high] = await Promise.all([0, 1, 2].map(spiceBadge))
  // The fields after the spread replace any of the same name that `layers` gives. There is a
  // single slot, and each skin puts another level's picture into it, so one animation serves all
  // three. Its first and last keys are equal, which lets the sway repeat without a jump.
  return {
    ...layers({ less: less!, medium: medium!, high: high! }),
    slots: [{ name: 'badge', bone: 'root', picture: 'badge' }],
    pictures: { badge: { frame: 'less' } },
    skins: Object.fromEntries(['less', 'medium', 'high'].map((level) => [level, { badge: level }])),
    animations: {
      loop: {
        length: 2,
        bones: {
          root: {
            turn: [
              [0, 0, 'inOut'],
              [0.5, 3, 'inOut'],
              [1.5, -3, 'inOut'],
              [2, 0],
            ],
            scale: [
              [0, 1, 1, 'inOut'],
              [1, 1.05, 1.05, 'inOut'],
              [2, 1, 1],
            ],
          },
        },
      },
    },
  }
}

async function spiceBadge(level: number): Promise<Picture> {
  const { word, colour } = LEVELS[level]!
  // At size 40 the row is 89.6 wide, so it starts 23.2 from the left on the badge of 136.
  const heat = await peppers(level + 1, 40)
  return paint(136, 100, (pen) => {
    const path = () => pen.roundRect(7, 7, 122, 80, 20)
    apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 8, shadowOffsetY: 4 }, () =>
      fill(pen, down(pen, 7, 87, [mix(colour, '#ffffff', 0.35), colour, mix(colour, '#1a0202', 0.55)]), path),
    )
    border(pen, path, { top: 7, bottom: 87, width: 6, metal: theme.metal })
    pen.drawImage(heat, (136 - heat.width) / 2, 11)
    write(pen, word, 68, 77, { size: 25, face: theme.face, material: CREAM, weight: 0.6, fit: 98 })
  })
}

/** The help page that shows the levels. */
export async function levelsPage(): Promise<Picture> {
  const { page, card } = helpPages(theme, symbols)
  // Listed from 2 down to 0, so the hottest card stands on the left.
  const cards = await Promise.all([2, 1, 0].map((level) => spiceCard(level)))
  return page('How hot?', (pen) => {
    card(pen, 22, 70, 496, 322)
    // The cards shrink from 236 by 280 to 152 by 180, nearly the same proportions. They start at
    // 36, 194 and 352 and end at 504, inside the panel that ends at 518.
    for (const [i, one] of cards.entries()) pen.drawImage(one, 36 + i * 158, 82, 152, 180)
    const words = 'Touch the name of the game to choose. Hotter guests and dishes pay more, but come more seldom.'
    paragraph(pen, words, 270, 294, { size: 24, width: 450, colour: '#fff3d6', line: 1.26 })
  })
}

// The free game

const [WIDTH, HEIGHT] = [830, 420]

/** What all news of the free game stands on: a board over all symbols. */
export const tile = (): Picture => {
  const [width, height] = [900, 484]
  return paint(width, height, (pen) => {
    board(pen, 10, 8, width - 20, height - 24, 30)
    // The red field lies inside the wooden board and leaves it visible as a frame. Its lower end,
    // 40 + 484 - 88 = 436, must agree with the `bottom` given to the border.
    const field = () => pen.roundRect(42, 40, width - 84, height - 88, 22)
    pen.save()
    pen.beginPath()
    field()
    pen.clip()
    pen.fillStyle = around(pen, [width / 2, height / 2], 430, ['#f2500f', [0.45, '#b81a0c'], '#3a0404'])
    pen.fillRect(0, 0, width, height)
    // Painted inside the clip, since rays of 430 reach far beyond the field's height of 396.
    rays(pen, [width / 2, height / 2], 430, theme.bright, { count: 24, strength: 0.22 })
    pen.restore()
    border(pen, field, { top: 40, bottom: height - 48, width: 6, metal: theme.metal })
  })
}

// Gold letters need a dark line on the red board.
const { words, button } = notices({ ...theme, letters: SIGN }, CREAM)

/**
 * Lays out a notice with a large sum between two woks. They cover 62 to 242 and 588 to 768 of the
 * 830, equal margins on both sides, so the sum has 346 in the middle to itself.
 */
const more = (title: string, sum: string, below: string) =>
  words(
    [WIDTH, HEIGHT],
    [
      [title, 108, 52, 'plain'],
      [sum, 262, 150, 'number'],
      [below, 348, 62],
    ],
    [{ draw: () => wok(220), x: [62, WIDTH - 242], y: 118, width: 180 }],
  )

/** What is written on the board. */
export const news = {
  /** The total stands in the middle. */
  fs_checkwords: words(
    [WIDTH, HEIGHT],
    [
      ['Enjoy your meal!', 122, 58],
      ['coins won in free games', 342, 36, 'plain'],
    ],
    [
      { draw: () => panda(200), x: [58, WIDTH - 178], y: 44, width: 120 },
      { draw: () => figure('🪙', 96), x: [126, WIDTH - 182], y: 302, width: 56 },
    ],
  ),
  fs_retriggerwords: more('Second helping!', '+7', 'Free Games'),
  retrigger_max: more('The kitchen is full!', '70', 'Free Games at most'),
  ...button(['wait_btn_up', 'wait_btn_down'], [330, 86], "LET'S COOK!", { look: 'plain', colour: '#2fa53a' }),
}
