import { house, roof } from '../lobby/street/house'
import { far, middle, near } from '../lobby/street/layers'
import { MOODS } from '../lobby/street/mood'
import { sky } from '../lobby/street/sky'
import { vignette } from '../recipes/backdrop'
import { ABOVE, around, chance, down, fade, glow, type Pen, type Picture, scenery } from '../recipes/canvas'
import { figure } from '../recipes/emoji'

const WIDTH = 1280
/** The street stands lower than in the lobby, so that the evening has room for the sign. */
const LOWER = 64
/** The lamps stand closer to the viewer, left and right of the sign. */
const NEARER = 1.32
/** The middle between two lamps */
const LAMPS = 427 + 213

/** The evening on the first street. */
export async function backdrop(): Promise<Picture> {
  const mood = { ...MOODS[0]!, moon: [1010, 96, 50] as const }
  const [back, shops, front] = [
    await far(mood, 260, WIDTH),
    await middle(mood, 470, WIDTH),
    await near(mood, LAMPS - WIDTH / NEARER / 2, WIDTH / NEARER),
  ]
  const [left, right] = [await figure('🎩', 96), await figure('🍭', 96)]
  return scenery((pen) => {
    const random = chance(5)
    pen.filter = 'saturate(1.15) contrast(1.08)'
    pen.drawImage(sky(mood), 0, -ABOVE)
    pen.drawImage(back!, 0, LOWER)
    pen.drawImage(shops!, 0, LOWER)
    pen.drawImage(front!, 0, (1 - NEARER) * 540 + LOWER, WIDTH, front!.height * NEARER)
    pen.filter = 'none'
    // Shade behind the sign; lamps, shops and moon shine all the brighter.
    pen.fillStyle = around(pen, [640, 260], 400, [
      fade('#1a0640', 0.5),
      [0.6, fade('#1a0640', 0.26)],
      fade('#1a0640', 0),
    ])
    pen.fillRect(0, 0, WIDTH, 720)
    for (const x of [640 - 281, 640 + 281]) glow(pen, [x, 62], 190, '#ffa445', 0.75)
    for (const x of [330, 640, 950]) glow(pen, [x, 560], 250, '#ff8a3a', 0.5)
    glow(pen, [mood.moon[0], mood.moon[1]], 130, '#ffe6b8', 0.38)
    corner(pen, -212, left, '#b8506a', 3)
    pen.save()
    pen.translate(WIDTH, 0)
    pen.scale(-1, 1)
    corner(pen, -212, right, '#4f7fb8', 8)
    pen.restore()
    pen.fillStyle = down(pen, 560, 720, [fade('#12042e', 0), fade('#12042e', 0.86)])
    pen.fillRect(0, 560, WIDTH, 160 + ABOVE)
    vignette(pen, WIDTH, 720, '#0c0226', 0.4)
    for (let i = 0; i < 26; i++)
      glow(pen, [random() * WIDTH, 90 + random() * 560], 5 + random() * 12, '#ffd27a', 0.35 + random() * 0.4)
  })
}

/** A house at the edge of the picture, close to the viewer. */
function corner(pen: Pen, x: number, sign: Picture, wall: string, seed: number): void {
  const mood = MOODS[0]!
  const one = {
    x,
    width: 250,
    eaves: 178,
    wall,
    roof: '#7a2550',
    awning: mood.awnings[seed % 4]!,
    sign,
    random: chance(seed),
  }
  pen.save()
  pen.scale(1.5, 1.5)
  pen.translate(70, -88)
  house(pen, one, mood)
  roof(pen, one, mood)
  pen.restore()
}
