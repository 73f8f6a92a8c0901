import { apart, around, down, glow, oval, type Picture, paint, sparkle } from '../recipes/canvas'
import { group } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET, write } from '../recipes/lettering'
import type { AnySymbol } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'
import { ball, captain, goat, type Pose } from './goat'

/** White as the lines of a pitch, on the red of the team. */
const CHALK: Material = {
  fill: ['#ffffff', [0.5, '#fff3d0'], [0.56, '#ffd35a'], '#fff0b0'],
  rim: '#d31a26',
  edge: '#3a0410',
}

/** A village plays for the cup, and its captain is a goat. */
export const theme: Theme = {
  name: 'Golazo Goat',
  deep: '#06210f',
  main: '#1e8a3c',
  bright: '#ffe27a',
  accent: '#d81e26',
  metal: BRASS,
  face: 'luckiest',
  letters: CHALK,
}

const football = (turn = 0): Picture => paint(120, 120, (pen) => ball(pen, [60, 60], 54, turn))

/** A ball that burns, so hard was it shot. */
export const fireball = (size = 150, turn = 0): Promise<Picture> =>
  group(
    [
      ['🔥', 75, 62, 138],
      [football(turn), 75, 92, 90],
    ],
    size,
  )

/** A golden ball in the net. */
export function goldenBall(size = 150): Promise<Picture> {
  const gilded = paint(120, 120, (pen) => {
    ball(pen, [60, 60], 54, 0.2, '#a85a10')
    apart(pen, { globalCompositeOperation: 'multiply' }, () =>
      oval(pen, around(pen, [44, 40], 90, ['#fffbe0', '#ffdc5a', '#f0a020']), [60, 60], 54),
    )
  })
  return group(
    [
      ['🥅', 75, 64, 150],
      [gilded, 75, 74, 84],
    ],
    size,
  )
}

/** A reel that the goat has taken; `lit` is the light behind it, from 0 to 1. */
export function wildReel(pose: Pose = {}, lit = 1): Picture {
  return paint(172, 456, (pen) => {
    if (lit > 0)
      apart(pen, { globalAlpha: lit }, () => {
        pen.fillStyle = around(pen, [86, 220], 280, ['#fff3a8', [0.4, '#ffb52a'], [0.8, '#d8401c'], '#7a0c1c'])
        pen.beginPath()
        pen.roundRect(2, 2, 168, 452, 14)
        pen.fill()
        pen.save()
        pen.clip()
        pen.fillStyle = 'rgba(255,255,255,.2)'
        pen.translate(86, 220)
        for (let i = 0; i < 16; i++) {
          pen.rotate(Math.PI / 8)
          pen.beginPath()
          pen.moveTo(0, 0)
          pen.lineTo(340, -32)
          pen.lineTo(340, 32)
          pen.fill()
        }
        pen.restore()
        pen.strokeStyle = down(pen, 0, 456, theme.metal.shine)
        pen.lineWidth = 6
        pen.beginPath()
        pen.roundRect(5, 5, 162, 446, 12)
        pen.stroke()
      })
    pen.drawImage(captain(pose), 0, 0)
    if (lit > 0)
      apart(pen, { globalAlpha: lit }, () => {
        glow(pen, [86, 350], 70, '#ffe27a', 0.35)
        write(pen, 'Wild', 86, 372, { size: 58, face: theme.face, material: theme.letters, fit: 150 })
        sparkle(pen, [26, 40], 15 * lit, theme.bright)
        sparkle(pen, [146, 70], 11 * lit, theme.bright)
      })
  })
}

/** What is to be seen of it in a row. */
const third =
  (row: number): AnySymbol =>
  () =>
    paint(172, 152, (pen) => pen.drawImage(wildReel(), 0, -152 * row))

/** From here a ball was shot: grass that is trodden down, in a ring of chalk. */
const spot = (): Picture =>
  paint(172, 152, (pen) => {
    pen.fillStyle = around(pen, [86, 76], 62, ['rgba(0,16,8,.6)', [0.6, 'rgba(0,16,8,.35)'], 'rgba(0,16,8,0)'])
    pen.fillRect(0, 0, 172, 152)
    pen.strokeStyle = 'rgba(255,255,255,.5)'
    pen.lineWidth = 4
    pen.setLineDash([16, 9])
    pen.beginPath()
    pen.arc(86, 76, 44, 0, 7)
    pen.stroke()
    oval(pen, 'rgba(255,255,255,.6)', [86, 76], 7)
  })

/** By symbol id. The last are the ball of the free game, a goat that is as high as a reel, and the spot of a ball. */
export const symbols: readonly AnySymbol[] = [
  { figure: () => goat(150), colour: '#ffd24a', word: 'Wild', size: 0.94 },
  { figure: () => goldenBall(150), colour: '#ffe27a', word: 'Bonus', size: 0.94 },
  { figure: '🏆', colour: '#d81e26', shape: 'hexagon', size: 0.98 },
  { figure: '👟', colour: '#f0a01e', shape: 'hexagon', size: 0.94 },
  { figure: '🧤', colour: '#2a9ad8', shape: 'hexagon', size: 0.94 },
  { figure: '🔔', colour: '#7a48d8', shape: 'hexagon', size: 0.9 },
  { figure: '📣', colour: '#12a07c', shape: 'hexagon', size: 0.9 },
  { letter: 'A', colour: '#ff5a6e', material: RUBY },
  { letter: 'K', colour: '#ffc94a', material: GOLD },
  { letter: 'Q', colour: '#c78bff', material: VIOLET },
  { letter: 'J', colour: '#6fd0ff', material: ICE },
  { letter: '10', colour: '#b8f06a', material: EMERALD },
  { figure: () => fireball(150), colour: '#ff9a2a', word: 'Goal', size: 0.94 },
  third(0),
  third(1),
  third(2),
  spot,
]
