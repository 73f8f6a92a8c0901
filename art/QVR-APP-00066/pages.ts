/*
 * Draws the logo, the plates and signs around the reels, and the notices with their button.
 * Everything takes its lettering from the one theme, with PALE or GOLD where a line must stand
 * out. The notices go through told, which puts a dark shade and a hero on the same 900 by 560
 * ground. The plates, the signs and the logo are functions, so they paint only when called, and
 * the logo must first wait for the raccoon.
 */
import { apart, around, down, fade, fill, glow, type Picture, paint } from '../recipes/canvas'
import { GOLD, type Material, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { type Line, notices } from '../recipes/notices'
import { border } from '../recipes/panel'
import { BRASS } from '../recipes/theme'
import { raccoon, ruby, theme } from './theme'

const { face, letters: material } = theme
const PALE: Material = { fill: ['#ffffff', '#ffe6c0'], rim: '#ffffff', edge: '#14060c' }
const { words, button } = notices(theme, PALE)

/** Her name, and she herself. */
export async function logo(): Promise<Picture> {
  const hero = await raccoon(220)
  const flat = paint(420, 107, (pen) => {
    // The glow is a circle around (52, 53), stretched four times in x, so its middle lands at 208
    // and it spans 0 to 416 of the 420. The scale stays inside this block, or the name below would
    // be stretched too.
    apart(pen, {}, () => {
      pen.scale(4, 1)
      glow(pen, [52, 53], 52, '#ff3a5a', 0.5)
    })
    write(pen, 'Ruby', 222, 45, { size: 52, face, material, weight: 0.85 })
    write(pen, 'Raccoon', 266, 96, { size: 62, face, material: GOLD, weight: 0.85, fit: 250 })
    // Drawn after both words, so her shadow falls over them and not theirs over her. She ends at x
    // 136; a word 250 wide around 266 begins at 141.
    apart(pen, { shadowColor: 'rgba(0,0,20,.7)', shadowBlur: 8, shadowOffsetY: 3 }, () =>
      pen.drawImage(hero, 30, 0, 106, 106),
    )
  })
  return relief(flat, { depth: 3, strength: 0.3 })
}

/** On a plate that hangs over the frame of the reels. */
const plate = (text: string) => (): Picture =>
  paint(404, 34, (pen) => {
    // A function and not a finished path, because the fill and the border each have to lay it
    // anew.
    const path = () => pen.roundRect(4, 3, 396, 28, 12)
    fill(pen, down(pen, 2, 32, ['#8a1030', '#4a0418']), path)
    border(pen, path, { top: 2, bottom: 32, width: 3, metal: BRASS })
    write(pen, text, 202, 25, { size: 22, material: GOLD, weight: 0.5, fit: 376 })
  })

/** Hangs at the left of the reels. */
const lines = (): Picture =>
  paint(58, 116, (pen) => {
    const path = () => pen.roundRect(4, 4, 50, 106, 14)
    fill(pen, down(pen, 4, 110, ['#a01438', '#4a0418']), path)
    border(pen, path, { top: 4, bottom: 110, width: 4, metal: BRASS })
    write(pen, '10', 29, 56, { size: 42, face: 'titan', material: GOLD, weight: 0.7, fit: 44 })
    write(pen, 'LINES', 29, 88, { size: 20, material: PALE, weight: 0.5, fit: 42 })
  })

/** What each safe pays stands on it, and the words behind that. */
const sign = (): Picture =>
  paint(420, 50, (pen) => {
    const path = () => pen.roundRect(3, 3, 414, 44, 20)
    fill(pen, down(pen, 3, 47, ['#8a1030', '#3a0212']), path)
    border(pen, path, { top: 3, bottom: 47, width: 4, metal: BRASS })
  })
const perSafe = (): Picture =>
  paint(144, 50, (pen) => write(pen, 'PER SAFE', 72, 36, { size: 31, face, material: PALE, weight: 0.7, fit: 140 }))

const shade = (width: number, height: number): Picture =>
  paint(width, height, (pen) => {
    // In these units the picture measures 2 by 2, so the round gradient becomes an ellipse that
    // just touches all four edges. At 900 by 560 its half axes are 450 and 280.
    pen.scale(width / 2, height / 2)
    pen.fillStyle = around(pen, [1, 1], 1, [fade('#08060e', 0.88), [0.62, fade('#08060e', 0.7)], fade('#08060e', 0)])
    pen.fillRect(0, 0, 2, 2)
  })

/**
 * The default place centres the hero: 380 and half of 140 make 450, the middle of 900. Its lower
 * edge is at 140, so rows should start below that.
 */
const told = (rows: readonly Line[], hero: 'raccoon' | 'ruby' = 'raccoon', at = [380, 0] as const) =>
  words([900, 560], rows, [
    { draw: () => shade(900, 560), x: 0, y: 0 },
    { draw: () => (hero === 'ruby' ? ruby(140) : raccoon(140)), x: at[0], y: at[1] },
  ])

export const news = {
  trigger_info: told([
    ['The vault is yours!', 194, 62],
    ['10 free games', 254, 52, GOLD],
    // What it is stands beside it.
    ['Every safe pays', 322, 38, 'plain', 370],
  ]),
  retrigger_info: told(
    [
      ['More rubies!', 214, 72],
      ['free games', 316, 60, GOLD, 360],
      ['+10', 325, 110, 'number', 629],
    ],
    'ruby',
  ),
  retrigger_max: told([
    ['Her bag is full!', 226, 72],
    ['200 free games', 330, 62, GOLD],
    ['are all that one night has room for.', 386, 32, 'plain'],
  ]),
  check_words: told([
    ['What a night!', 198, 72],
    ['All the loot of the free games', 400, 38, 'plain'],
  ]),
  not_win_end: told([
    ['The alarm!', 230, 84],
    ['Nothing in the bag this time.', 310, 42, 'plain'],
    ['She will be back.', 364, 42, 'plain'],
  ]),
  ...button(['transition_start_up', 'transition_start_down'], [330, 96], 'Break in', {
    colour: '#c4143c',
    letters: PALE,
  }),
  fs_logo: sign,
  per_safe: perSafe,
  game: lines,
  logo1: plate('3 RUBIES OPEN THE VAULT'),
  logo2: plate('GOLDEN WILDS FILL THE BAG'),
  logo3: plate('TURN COINS FOR UP TO 400x'),
  logo4: plate('EVERY SAFE PAYS ALL 3 RUBIES'),
}
