import { apart, chance, down, fade, fill, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import { notices } from '../recipes/notices'
import { border } from '../recipes/panel'
import { emblem } from './frame'
import { egg, longNeck, mirrored, rex, theme } from './theme'

const [WIDTH, HEIGHT] = [876, 476]
const { words, button } = notices(theme)

/** Darkness over the reels. The rock on the frame, which reaches down into them, stays as it is. */
export const dark = (): Picture =>
  paint(884, 462, (pen) => {
    fill(pen, '#0c0410', () => pen.roundRect(0, 0, 884, 462, 10))
    const rock = emblem()
    pen.globalCompositeOperation = 'destination-out'
    pen.drawImage(rock, 442 - rock.width / 2, 231 - 240 - rock.height / 2)
  })

/** A slab of rock, with ferns that have turned to stone. */
export const slab = (): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    const shape = () => {
      for (const [x, y] of [
        [46, 34],
        [420, 22],
        [836, 38],
        [856, 210],
        [838, 436],
        [452, 452],
        [38, 438],
        [20, 230],
      ] as const)
        pen.lineTo(x, y)
      pen.closePath()
    }
    apart(pen, { shadowColor: 'rgba(0,0,0,.8)', shadowBlur: 20, shadowOffsetY: 8 }, () =>
      fill(pen, down(pen, 20, 452, ['#b8825a', [0.4, '#8a5436'], '#4a2420']), shape),
    )
    pen.save()
    pen.beginPath()
    shape()
    pen.clip()
    const random = chance(4)
    for (let i = 0; i < 150; i++)
      apart(pen, { fillStyle: fade(i % 2 ? '#ffe0b0' : '#2a0c10', 0.05 + 0.06 * random()) }, () => {
        pen.beginPath()
        pen.ellipse(random() * WIDTH, random() * HEIGHT, 20 + 70 * random(), 3 + 9 * random(), random() - 0.5, 0, 7)
        pen.fill()
      })
    pen.restore()
    border(pen, shape, { top: 20, bottom: 452, width: 13, metal: theme.metal })
  })

const SIZE = [800, 400] as const

/** What is told on the slab. Numbers stand in the middle. */
export const news = {
  fs_waitstartwords: words(
    SIZE,
    [
      ['They hatch!', 84, 76],
      ['free games', 300, 54, 'plain'],
    ],
    [{ draw: () => egg(256), x: [36, 624], y: 128, width: 140 }],
  ),
  fs_retriggerwords: words(
    SIZE,
    [
      ['More eggs!', 96, 76],
      ['more free games', 344, 56, 'plain'],
    ],
    [{ draw: () => egg(256), x: [36, 624], y: 128, width: 140 }],
  ),
  fs_maxspins: words(
    SIZE,
    [
      ['The nest is full!', 110, 74],
      ['No more than', 320, 44, 'plain'],
      ['200 free games', 373, 52, 'plain'],
    ],
    [{ draw: () => figure('🪺', 200), x: 312, y: 124, width: 170 }],
  ),
  fs_checkwords: words(SIZE, [
    ['What a rumble!', 96, 74],
    ['coins won in free games', 340, 46, 'plain'],
  ]),
  fs_gamecomplete: words(
    SIZE,
    [
      ['All is quiet', 106, 76],
      ['No coins this time.', 326, 44, 'plain'],
      ['The valley sleeps again.', 374, 44, 'plain'],
    ],
    [
      { draw: async () => mirrored(await rex(256)), x: 226, y: 124, width: 160 },
      { draw: () => longNeck(256), x: 410, y: 124, width: 160 },
    ],
  ),
  ...button(['fs_featurestartbtn_00', 'fs_featurestartbtn_01'], [300, 92], 'Stamp!', {
    colour: '#e4521a',
    size: 50,
    look: 'plain',
  }),
}

/** The sign before the number that Rex stamps out. */
export const times = (): Picture =>
  paint(56, 84, (pen) =>
    write(pen, '×', 28, 72, { size: 98, face: 'titan', material: theme.letters, weight: 0.65, fit: 46 }),
  )
