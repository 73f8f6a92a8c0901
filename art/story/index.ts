import { smallWheel } from '../dailywheel'
import { far, middle, near } from '../lobby/street/layers'
import { MOODS } from '../lobby/street/mood'
import { sky } from '../lobby/street/sky'
import { LANDS, land } from '../map/lands'
import { slim } from '../panel/slim'
import { bulbs, GILT, GREEN, gloss, inset, plate } from '../panel/surface'
import { wideButton } from '../panel/wide_button'
import {
  ABOVE,
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  fillAll,
  glow,
  type Picture,
  paint,
  scenery,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Recipes, still } from '../recipes/files'
import { outlined } from '../recipes/light'

const WIDE = 1280

/** The stage: an evening on the first street, with a wide open middle for the players. */
async function stage(): Promise<Picture> {
  const mood = { ...MOODS[0]!, moon: [640, 150, 74] as const }
  const [back, shops, front] = [await far(mood, 260, WIDE), await middle(mood, 900, WIDE), await near(mood, 200, WIDE)]
  return scenery((pen) => {
    pen.drawImage(sky(mood), 0, -ABOVE)
    glow(pen, [640, 150], 260, '#ffdca0', 0.5)
    pen.drawImage(back!, 0, 40)
    pen.globalAlpha = 0.9
    pen.drawImage(shops!, 0, 70)
    pen.globalAlpha = 1
    pen.drawImage(front!, 0, 60)
    pen.fillStyle = around(pen, [640, 400], 760, [
      fade('#2a0a5c', 0.1),
      [0.6, fade('#1a0640', 0.35)],
      fade('#0c0226', 0.85),
    ])
    fillAll(pen)
  })
}

/** Half of the curtain, at two thirds of its size; its folds draw together when it opens. */
const curtain = (): Picture =>
  paint(427, 480, (pen) => {
    // The last dot is filled, too: a seam would show where the halves meet.
    pen.scale(427 / 320, 4 / 3)
    const random = chance(3)
    pen.fillStyle = '#8c0f3c'
    pen.fillRect(0, 0, 320, 360)
    for (let x = -10; x < 330; ) {
      const wide = 26 + random() * 18
      const fold = pen.createLinearGradient(x, 0, x + wide, 0)
      for (const [at, colour] of [
        [0, '#4a0524'],
        [0.35, '#c41a4e'],
        [0.5, '#ec3a68'],
        [0.65, '#b81546'],
        [1, '#3c041e'],
      ] as const)
        fold.addColorStop(at, colour)
      pen.fillStyle = fold
      pen.fillRect(x, 0, wide + 1, 360)
      x += wide
    }
    pen.fillStyle = down(pen, 0, 360, [fade('#1a0212', 0.65), [0.25, fade('#1a0212', 0.05)], fade('#1a0212', 0.5)])
    pen.fillRect(0, 0, 320, 360)
    // A golden hem and fringe
    pen.fillStyle = down(pen, 322, 340, GILT)
    pen.fillRect(0, 322, 320, 10)
    for (let x = 0; x < 320; x += 6) {
      pen.fillStyle = x % 12 ? '#c98619' : '#ffdc77'
      pen.fillRect(x, 332, 5, 18 + (x % 18) / 6)
    }
  })

/** Hangs in front of the curtain's upper edge; two of them make the whole. */
const pelmet = (): Picture =>
  paint(640, 130, (pen) => {
    for (let i = 0; i < 4; i++) {
      const x = i * 160
      apart(pen, { shadowColor: 'rgba(4,0,16,.8)', shadowBlur: 10, shadowOffsetY: 5 }, () =>
        fill(pen, around(pen, [x + 80, 20], 110, ['#ff5a86', [0.4, '#c41a4e'], '#5c0a34']), () => {
          pen.moveTo(x, 0)
          pen.lineTo(x + 160, 0)
          pen.lineTo(x + 160, 58)
          pen.quadraticCurveTo(x + 80, 152, x, 58)
          pen.closePath()
        }),
      )
      apart(pen, { strokeStyle: '#ffcf5a', lineWidth: 6 }, () => {
        pen.beginPath()
        pen.moveTo(x, 58)
        pen.quadraticCurveTo(x + 80, 152, x + 160, 58)
        pen.stroke()
      })
    }
    pen.fillStyle = down(pen, 0, 16, GILT)
    pen.fillRect(0, 0, 640, 14)
  })

/** What the story is written on. */
const scroll = (): Picture =>
  paint(1000, 150, (pen) => {
    const box = { x: 8, y: 5, width: 984, height: 132, radius: 44 }
    plate(pen, box, { rim: 10, body: ['#5b27a6', [0.45, '#391479'], '#1d0849'], shadow: 12 })
    gloss(pen, inset(box, 12), 0.12)
    bulbs(pen, inset(box, 5), 62, 2.6, ['#ffe27a', '#ff9d4a'])
  })

/** The lands of the street, on a sheet of sea. */
async function lands(): Promise<Picture> {
  const all = await Promise.all(LANDS.map(land))
  const box = { x: 2, y: 30, width: 176, height: 118, radius: 16 }
  return paint(180, 180, (pen) => {
    plate(pen, box, { rim: 5, body: ['#4f9fe8', '#2a5cc0'], shadow: 0 })
    pen.translate(9, 27)
    pen.scale(0.166, 0.166)
    LANDS.forEach(({ at, size }, i) => {
      pen.drawImage(all[i]!, at[0] - 145, 700 - at[1] - size[1], ...size)
    })
  })
}

/** A thing on the stage, with a bright edge so that it stands out from the street. */
const thing = (what: string | (() => Picture | Promise<Picture>)) =>
  slim(async () => {
    const one = await (typeof what === 'string' ? figure(what, 180) : what())
    return outlined(
      paint(196, 196, (pen) => pen.drawImage(one, 8, 8)),
      4,
      '#fff3c4',
    )
  }, 72)

/** How it all began, told on a stage. */
export const pictures: Recipes = {
  'stage.webp': still(stage, 66),
  'curtain.webp': still(curtain, 70),
  'pelmet.webp': slim(pelmet, 70),
  'scroll.webp': slim(scroll, 70),
  'btn_go_up.webp': slim(() => wideButton(300, 100, GREEN, 'up')),
  'btn_go_down.webp': slim(() => wideButton(300, 100, GREEN, 'down')),
  'lantern.webp': thing('🏮'),
  'reels.webp': thing('🎰'),
  'coin.webp': thing('🪙'),
  'map.webp': thing(lands),
  'crown.webp': thing('👑'),
  'gift.webp': thing('🎁'),
  'wheel.webp': thing(() => smallWheel(180)),
  'sparks.webp': thing('⚡'),
  'hand.webp': thing('👆'),
}
