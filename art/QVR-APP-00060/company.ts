/*
 * Draws the figures that the poster, the symbols and the tent have in common. Emoji glyphs come
 * from `figure` and must be awaited, whereas the ball, the gems and the card backs are made of
 * paths alone. The composed figures use a fixed grid of 150 or 200 units and scale the pen to the
 * wanted size, so their coordinates hold for any size. Parts are laid from back to front, and
 * clips and filters are taken off before the parts they must not touch.
 */
import {
  apart,
  around,
  down,
  fade,
  fill,
  glow,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  sparkle,
  starPath,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { border } from '../recipes/panel'
import { BRASS } from '../recipes/theme'

/** Madame Macaw with her turban; all figures here fill a square of their size. */
export async function madame(size: number): Promise<Picture> {
  const bird = await figure('🦜', 256)
  return paint(size, size, (pen) => {
    // Coordinates below count in a square of 150, so a size of 300 doubles them. The bird fills 12
    // to 134 across and reaches the lower edge at 150.
    pen.scale(size / 150, size / 150)
    pen.drawImage(bird, 12, 28, 122, 122)
    turban(pen, [51, 36])
  })
}

/**
 * The origin moves to the middle of the turban, and the turn tilts all its parts together. The
 * plume comes first because the cloth has to hide its lower end, and the brooch comes last.
 */
function turban(pen: Pen, [x, y]: Point): void {
  pen.save()
  pen.translate(x, y)
  pen.rotate(-0.08)
  // A plume behind a golden brooch
  fill(pen, down(pen, -40, 0, ['#ffffff', '#ffd9a0', '#ff8f2a']), () => {
    pen.moveTo(0, -8)
    pen.bezierCurveTo(-14, -26, 0, -40, 22, -32)
    pen.bezierCurveTo(10, -30, 8, -20, 6, -8)
  })
  // One wrap of cloth. Its light sits a little up and to the left of its middle. The second and
  // third wraps lean opposite ways, 0.18 and -0.16, so they seem to cross.
  const cloth = (wide: number, high: number, low: number, turn: number, colours: readonly [string, string, string]) =>
    apart(pen, { fillStyle: around(pen, [-6, low - high * 0.4], wide * 1.3, colours) }, () => {
      pen.beginPath()
      pen.ellipse(0, low, wide, high, turn, 0, 7)
      pen.fill()
      pen.strokeStyle = 'rgba(0,40,50,.55)'
      pen.lineWidth = 1.2
      pen.stroke()
    })
  cloth(23, 15, -5, 0, ['#8ff5e4', '#12aaa4', '#04555c'])
  cloth(26, 8, 1, 0.18, ['#a8fff0', '#16b8ae', '#056068'])
  cloth(26, 6.5, 3, -0.16, ['#c4fff5', '#1cc4b8', '#06707a'])
  gem(pen, [0, -3], 7, '#ff2f5a')
  pen.restore()
}

/** A round stone in gold. */
export function gem(pen: Pen, [x, y]: Point, size: number, colour: string): void {
  // Inside `disc`, `colour` is the fill handed to it and hides the stone's own colour of the same
  // name, which goes only into the gradient of the stone.
  const disc = (radius: number, colour: Pen['fillStyle']) => oval(pen, colour, [x, y], radius)
  apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: size * 0.4, shadowOffsetY: size * 0.15 }, () =>
    disc(size, down(pen, y - size, y + size, BRASS.shine)),
  )
  // Gold stays visible as a ring because the stone takes 0.68 of the radius: a gem of size 17 has
  // a stone of 11.56. Only the gold casts a shadow.
  disc(size * 0.68, around(pen, [x - size * 0.2, y - size * 0.25], size * 0.8, ['#ffffff', [0.3, colour], '#2a0210']))
  disc(size * 0.16, 'rgba(255,255,255,.85)')
}

export async function cat(size: number): Promise<Picture> {
  const [body, pendant] = await Promise.all([figure('🐈‍⬛', 256), figure('⭐', 64)])
  return paint(size, size, (pen) => {
    pen.scale(size / 150, size / 150)
    // Dark fur shines on dark nights.
    pen.filter = 'brightness(1.25) saturate(1.3)'
    pen.drawImage(body, 6, 6, 138, 138)
    // Without this the collar and the pendant would be brightened as well.
    pen.filter = 'none'
    apart(pen, { strokeStyle: '#ffcf4a', lineWidth: 5 }, () => {
      pen.beginPath()
      pen.moveTo(42, 66)
      pen.quadraticCurveTo(52, 76, 66, 66)
      pen.stroke()
    })
    // The collar hangs lowest at about [53, 71], so the star, whose box starts at 68, overlaps it
    // there and seems to hang from it.
    pen.drawImage(pendant, 40, 68, 24, 24)
  })
}

const alone = async (character: string, size: number): Promise<Picture> => {
  const drawn = await figure(character, 256)
  return paint(size, size, (pen) => pen.drawImage(drawn, 0, 0, size, size))
}
export const sun = (size: number) => alone('🌞', size)
export const moon = (size: number) => alone('🌜', size)
export const star = (size: number) => alone('🌟', size)

/** A ball of glass on golden claws, with lights that turn in it; `at` runs from 0 to 1 once around. */
export function crystalBall(size: number, at = 0): Picture {
  // The square is 200 units wide here. The foot is drawn before the ball, which covers the upper
  // ends of the claws.
  return paint(size, size, (pen) => {
    pen.scale(size / 200, size / 200)
    const [x, y, radius] = [100, 86, 78]
    // Its foot
    apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 8, shadowOffsetY: 3 }, () =>
      fill(pen, down(pen, 140, 196, BRASS.shine), () => {
        pen.moveTo(62, 146)
        pen.bezierCurveTo(76, 168, 60, 176, 44, 192)
        pen.lineTo(156, 192)
        pen.bezierCurveTo(140, 176, 124, 168, 138, 146)
      }),
    )
    // This light spreads beyond the glass, so it has to come before the clip.
    glow(pen, [x, y], 100, '#5ff5e6', 0.5)
    pen.save()
    pen.beginPath()
    pen.arc(x, y, radius, 0, 7)
    pen.clip()
    pen.fillStyle = around(pen, [x, y + 14], radius * 1.1, ['#e0559c', [0.3, '#7a2fb8'], [0.66, '#1c3aa0'], '#071648'])
    pen.fillRect(0, 0, 200, 200)
    // Clouds that turn
    const turn = at * 2 * Math.PI
    apart(pen, { globalCompositeOperation: 'lighter', lineCap: 'round' }, () => {
      for (let arm = 0; arm < 3; arm++)
        for (let i = 0; i < 22; i++) {
          const far = i / 22
          // Each of the three arms is a row of 22 soft puffs that winds by up to 2.8 radians on
          // its way out. The last puff lies about 76.5 from the middle, just within the radius of
          // 78. Adding `turn` moves the whole spiral, and a full round brings it back to its
          // start.
          const angle = turn + (arm * 2 * Math.PI) / 3 + far * 2.8
          const reach = 8 + far * radius * 0.92
          const colour = ['#5ff5e6', '#ffb0e0', '#ffd27a'][arm]!
          const at: Point = [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach * 0.72]
          pen.fillStyle = around(pen, at, 17, [fade(colour, 0.05 + 0.14 * far), fade(colour, 0)])
          pen.fillRect(at[0] - 17, at[1] - 17, 34, 34)
        }
    })
    for (const [i, [far, big]] of [
      [0.25, 13],
      [0.55, 17],
      [0.7, 10],
      [0.45, 9],
      [0.8, 12],
    ].entries()) {
      const angle = turn + i * 1.9
      // Size swings between half and full, twice in each round, and so closes together with the
      // turning.
      const twinkle = 0.75 + 0.25 * Math.sin(2 * turn + i * 2)
      sparkle(
        pen,
        [x + Math.cos(angle) * far! * radius, y + Math.sin(angle) * far! * radius * 0.8],
        big! * twinkle,
        '#ffe9a8',
      )
    }
    // Glass: a dark rim, a window's light
    pen.fillStyle = around(pen, [x, y], radius, ['rgba(0,0,40,0)', [0.76, 'rgba(0,0,40,0)'], 'rgba(0,4,50,.75)'])
    pen.fillRect(0, 0, 200, 200)
    // The clip must end here: the ball reaches down to 164, and the ring and gem below it lie
    // partly outside.
    pen.restore()
    oval(pen, down(pen, 14, 60, ['rgba(255,255,255,.85)', 'rgba(255,255,255,.04)']), [x - 20, y - 44], 40, 21, -0.42)
    apart(pen, { strokeStyle: 'rgba(190,255,250,.75)', lineWidth: 2.5 }, () => {
      pen.beginPath()
      // Canvas angles grow clockwise from the right, so 0.5 to 2.2 is a streak of light along the
      // lower edge.
      pen.arc(x, y, radius - 3, 0.5, 2.2)
      pen.stroke()
    })
    border(pen, () => pen.ellipse(x, 160, 46, 9, 0, 0, Math.PI), { top: 150, bottom: 172, width: 9 })
    gem(pen, [x, 172], 9, '#ff2f5a')
  })
}

/** The back of a card: a golden star on red silk. */
function cardBack(width: number, height = width * 1.5): Picture {
  return paint(width, height, (pen) => {
    // Silk and border share this outline, so they cannot drift apart.
    const path = () => pen.roundRect(4, 4, width - 8, height - 8, width * 0.1)
    fill(pen, around(pen, [width / 2, height / 2], height * 0.6, ['#f0405a', [0.5, '#a8123c'], '#4a0420']), path)
    apart(pen, { strokeStyle: fade('#ffd27a', 0.6), lineWidth: 1.4 }, () => {
      for (let i = 0; i < 16; i++) {
        pen.beginPath()
        pen.moveTo(width / 2, height / 2)
        const turn = (i * Math.PI) / 8
        pen.lineTo(width / 2 + Math.cos(turn) * width * 0.36, height / 2 + Math.sin(turn) * height * 0.38)
        pen.stroke()
      }
    })
    pen.fillStyle = down(pen, height * 0.3, height * 0.7, BRASS.shine)
    starPath(pen, [width / 2, height / 2], width * 0.3, 8, 0.5)
    pen.fill()
    gem(pen, [width / 2, height / 2], width * 0.11, '#19c4b8')
    border(pen, path, { top: 0, bottom: height, width: width * 0.075 })
  })
}

/** Three cards, spread. */
export async function fanOfCards(size: number): Promise<Picture> {
  const back = cardBack(150)
  return paint(size, size, (pen) => {
    pen.scale(size / 150, size / 150)
    // The upright card comes last and lies on top of the two that lean.
    for (const turn of [-24, 24, 0])
      apart(pen, { shadowColor: 'rgba(0,0,0,.55)', shadowBlur: 7, shadowOffsetY: 3 }, () => {
        // The cards turn about a point 21 below their lower edge, which spreads their tops further
        // than their feet. Each round relies on `apart` to undo the shift and the turn.
        pen.translate(75, 148)
        pen.rotate((turn * Math.PI) / 180)
        pen.drawImage(back, -37, -132, 74, 111)
      })
  })
}
