/*
 * Draws the wooden signs, the bells of the pick with their boards and lights, the name and the
 * news. plank is the shared base of the signs: it paints wood and rim and then hands the pen on.
 * Parts of the pick take a tag from 0 to 4, and the same tag picks games, cloth and towers, so
 * these must stay in step. Pictures that come as promises are awaited before paint starts.
 */
import { apart, around, down, fade, fill, glow, oval, type Picture, paint, sparkle } from '../recipes/canvas'
import { GOLD, type Material, write } from '../recipes/lettering'
import { notices } from '../recipes/notices'
import { border, box } from '../recipes/panel'
import { type Frames, held } from '../recipes/sheet'
import { BRASS } from '../recipes/theme'
import { cowbell } from './bell'
import { cowbelle, golden, still, theme } from './theme'
import { tower } from './tower'

const { face, letters: material } = theme
const WOOD = ['#d89050', '#a05a28', '#5a2a12'] as const
/** Small letters need a dark rim. */
const AMBER: Material = { fill: ['#fff0a0', '#ffc83a'], rim: '#3a1408', edge: '#1c0804' }
const INK: Material = { fill: ['#ffffff', '#ffe9b0'], rim: '#3a1408', edge: '#1c0804' }

/** Her name, and she herself. */
export const logo = async (): Promise<Picture> => {
  const belle = await cowbelle(256)
  return paint(350, 114, (pen) => {
    write(pen, 'Cowbelle', 218, 82, { size: 78, face, material, weight: 0.8, fit: 244 })
    // After the word, whose room begins at 96 (218 less half of 244), so she may cover the first
    // 12 of it.
    apart(pen, { shadowColor: 'rgba(10,5,40,.6)', shadowBlur: 8, shadowOffsetY: 4 }, () =>
      pen.drawImage(belle, 0, 2, 108, 108),
    )
  })
}

/** A sign of wood on two chains. */
const plank = (
  width: number,
  height: number,
  draw: (pen: Parameters<Parameters<typeof paint>[2]>[0]) => void,
): Picture =>
  paint(width, height, (pen) => {
    apart(pen, { shadowColor: 'rgba(0,0,10,.6)', shadowBlur: 8, shadowOffsetY: 3 }, () =>
      fill(pen, down(pen, 6, height - 8, WOOD), () => pen.roundRect(6, 6, width - 12, height - 16, 14)),
    )
    pen.strokeStyle = 'rgba(60,20,0,.35)'
    pen.lineWidth = 2
    // The lines of the grain are 17 apart: a plank 80 high gets them at 20, 37 and 54.
    for (let y = 20; y < height - 16; y += 17) {
      pen.beginPath()
      pen.moveTo(12, y)
      pen.bezierCurveTo(width * 0.3, y - 5, width * 0.6, y + 6, width - 12, y - 1)
      pen.stroke()
    }
    border(pen, () => pen.roundRect(6, 6, width - 12, height - 16, 14), {
      top: 6,
      bottom: height - 10,
      width: 5,
      metal: BRASS,
    })
    draw(pen)
  })

/** What the signpost tells, each with its picture. */
const sign =
  (figure: () => Picture | Promise<Picture>, first: string, second: string) => async (): Promise<Picture> => {
    const drawn = await figure()
    // Between the name and the bag, and below the news of the street.
    return plank(172, 80, (pen) => {
      // Fits the picture into 48 by 58 without bending it: a square one becomes 48 by 48, one of
      // 100 by 300 is held at 58 high and about 19 wide.
      const high = Math.min(58, (48 * drawn.height) / drawn.width)
      const wide = (drawn.width * high) / drawn.height
      pen.drawImage(drawn, 38 - wide / 2, 36 - high / 2, wide, high)
      // Centred on 111 and at most 94 wide, the words begin at 64, just right of the picture's
      // limit at 62.
      write(pen, first, 111, 34, { size: 24, face: 'lilita', material: INK, weight: 0.6, fit: 94 })
      write(pen, second, 111, 60, { size: 24, face: 'lilita', material: AMBER, weight: 0.6, fit: 94 })
    })
  }
export const signs = {
  logo1: sign(() => cowbell(140), '3 bells:', 'free games'),
  logo2: sign(tower, 'Towers', 'are wild'),
  logo3: sign(() => still(14), 'One symbol', 'fills reels'),
  logo4: sign(golden, 'Gold fills', 'the bag'),
  logo5: sign(tower, 'Towers', 'are wild'),
}

export const lines = (): Picture =>
  plank(84, 84, (pen) => {
    write(pen, '50', 42, 44, { size: 34, face: 'titan', material: GOLD, weight: 0.7 })
    write(pen, 'lines', 42, 66, { size: 21, face: 'lilita', material: INK, weight: 0.5 })
  })

// The bells of the pick

const GAMES = ['25', '15', '10', '6', '?']
/**
 * One colour for each tag, in the order of GAMES.
 */
const CLOTH = ['#2f7ae0', '#1f9a5a', '#f0a020', '#d8202f', '#8a3fd0']

/** Pieces hang on each other. */
const strap = (): Picture =>
  paint(30, 65, (pen) => {
    // Both ends have the same brown and the studs come at 4, 17, 30, 43 and 56, so a next piece,
    // 65 lower, goes on with the same step of 13.
    pen.fillStyle = down(pen, 0, 65, ['#5a2a12', '#a05a28', '#5a2a12'])
    pen.fillRect(5, 0, 20, 65)
    pen.fillStyle = '#ffd86a'
    for (let y = 4; y < 60; y += 13) pen.fillRect(12, y, 6, 6)
  })

const clapper = (): Picture =>
  paint(40, 64, (pen) => {
    pen.fillStyle = '#5a3a20'
    pen.fillRect(16, 0, 8, 44)
    // The ball comes after the rod and covers its end.
    oval(pen, around(pen, [16, 42], 18, ['#fff2b0', '#d8921d', '#6a3206']), [20, 46], 15)
  })

const BOARD = [188, 156] as const
const board = (tag: number) => (): Picture =>
  paint(...BOARD, (pen) => {
    // The cord comes first, since the box from 26 down hides its ends at 34.
    apart(pen, { strokeStyle: '#d8b070', lineWidth: 4 }, () => {
      pen.beginPath()
      pen.moveTo(30, 34)
      pen.lineTo(94, 4)
      pen.lineTo(158, 34)
      pen.stroke()
    })
    box(pen, 4, 26, BOARD[0] - 8, BOARD[1] - 32, {
      theme: { ...theme, metal: BRASS },
      colour: CLOTH[tag],
      edge: 7,
      radius: 18,
      lit: 0.5,
    })
  })

/** So many towers stand on the reels of a bell. */
const towers = (tag: number) => async (): Promise<Picture> => {
  const one = await tower()
  return paint(170, 118, (pen) => {
    if (tag === 4) return write(pen, '?', 85, 96, { size: 100, face: 'titan', material: GOLD, weight: 0.7 })
    // One tower more than the tag, centred on 85: tag 3 gives four, from 8.5 to 161.5 of 170. So
    // 25 games go with one tower and 6 with four.
    for (let i = 0; i <= tag; i++)
      apart(pen, { shadowColor: 'rgba(0,0,10,.6)', shadowBlur: 5 }, () =>
        pen.drawImage(one, 85 + (i - tag / 2) * 39 - 18, 6, 36, 106),
      )
  })
}

const games = (tag: number) => (): Picture =>
  paint(170, 128, (pen) => {
    // The question mark stands alone, so it is larger and lower than the numbers, which leave room
    // for the line below them.
    write(pen, GAMES[tag]!, 85, tag === 4 ? 98 : 80, {
      size: tag === 4 ? 104 : 80,
      face: 'titan',
      material,
      weight: 0.7,
    })
    if (tag < 4) write(pen, 'free games', 85, 110, { size: 25, face: 'lilita', material: INK, weight: 0.7 })
  })

const shine = (width: number, height: number): Picture =>
  paint(width, height, (pen) => {
    pen.translate(width / 2, height / 2)
    // With the picture stretched from a unit circle, a round light becomes an oval. Its last stop
    // is clear, so the filled square shows no corners.
    pen.scale(width / 2, height / 2)
    pen.fillStyle = around(pen, [0, 0], 1, [fade('#ffe9a0', 0.8), [0.5, fade('#ffc04a', 0.4)], fade('#ffc04a', 0)])
    pen.fillRect(-1, -1, 2, 2)
  })

const lamp = (): Picture =>
  paint(60, 60, (pen) => {
    glow(pen, [30, 30], 30, '#ff3a2a', 1)
    pen.fillStyle = around(pen, [26, 25], 14, ['#ffffff', [0.4, '#ff8a6a'], '#e01020'])
    pen.beginPath()
    // 7 is more than a full turn of about 6.28, so the circle closes.
    pen.arc(30, 30, 12, 0, 7)
    pen.fill()
    pen.lineWidth = 3
    pen.strokeStyle = '#ffe08a'
    // Uses the path that is still there from the fill.
    pen.stroke()
  })

/** Sparks run around an oval. */
const running =
  (width: number, height: number) =>
  (prefix: string, count: number): Frames =>
    held(prefix, count, 3, 0.7, (at) =>
      paint(width, height, (pen) => {
        pen.drawImage(shine(width, height), 0, 0)
        for (let i = 0; i < 10; i++) {
          // Ten sparks stand 36 degrees apart and go half way round while at goes from 0 to 1.
          const turn = 2 * Math.PI * (at / 2 + i / 10)
          const [x, y] = [width / 2 + Math.cos(turn) * width * 0.42, height / 2 + Math.sin(turn) * height * 0.42]
          sparkle(pen, [x, y], i % 2 ? 13 : 20, '#fff0a0', turn)
        }
      }),
    )
/**
 * The sizes repeat those of the two glows in bells, 230 by 230 and 225 by 185.
 */
export const lights = { highlight_up: running(230, 230), highlight_down: running(225, 185) }

/**
 * Calls draw at once for each tag; the draws passed below return functions, so the painting itself
 * waits. The 0 is fixed text, which suits tags of one digit: bell_text_00 to bell_text_04.
 */
const each = <T>(name: string, draw: (tag: number) => T) =>
  Object.fromEntries([0, 1, 2, 3, 4].map((tag) => [`${name}_0${tag}`, draw(tag)]))

export const bells = {
  bell_rope: strap,
  bell_shell_front: () => cowbell(196, { flower: false }),
  bell_shell_front_glow: () => shine(230, 230),
  bell_clapper: clapper,
  board_glow: () => shine(225, 185),
  red_light: lamp,
  ...each('bell_text', games),
  ...each('board', board),
  ...each('board_text', towers),
}

// News

const { words } = notices(theme, INK)

/** Amounts stand in the middle, added games on the right. */
export const news = {
  checkwords: words(
    [660, 440],
    [
      ['What a concert!', 112, 88],
      ['all wins of the free games', 362, 40, 'plain'],
    ],
  ),
  retriggerwords: words(
    [700, 420],
    [
      ['Da capo!', 100, 84],
      ['more free', 206, 64, 'letters', 250],
      ['games:', 278, 64, 'letters', 250],
    ],
  ),
  maxspins: words(
    [580, 420],
    [
      ['The alp is full!', 84, 66],
      ['200', 250, 150, 'number'],
      ['free games, and no more', 340, 48],
    ],
  ),
  bonuscomplete: words(
    [700, 340],
    [
      ['Good night!', 90, 88],
      ['Nobody sang in tune.', 186, 48, 'plain'],
      ['The next evening comes soon.', 256, 48, 'plain'],
    ],
  ),
}
