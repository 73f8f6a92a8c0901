import { far, middle, near } from '../lobby/street/layers'
import { MOODS } from '../lobby/street/mood'
import { sky } from '../lobby/street/sky'
import { type Clan, ELF, head, ORC } from '../panel/clans'
import { signboard } from '../panel/page'
import { slim } from '../panel/slim'
import { boxPath, bulbs, fillBox, GILT, inset, plate } from '../panel/surface'
import { ABOVE, apart, around, chance, fade, type Pen, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Recipes, still } from '../recipes/files'
import { choice, LANDS, land, shorePath, touchMap } from './lands'

/** As large as the widest screen and the highest. */
const [WIDE, HIGH] = [1680, 960]

/** The sea around the lands. Those that nobody has reached yet lie in the mist. */
async function sea(): Promise<Picture> {
  const [compass, whale, ship] = [await figure('🧭', 200), await figure('🐳', 160), await figure('🐙', 160)]
  return paint(WIDE, HIGH, (pen) => {
    pen.translate((WIDE - 1280) / 2, (HIGH - 720) / 2)
    pen.fillStyle = around(pen, [640, 330], 1000, ['#3f8fe0', [0.4, '#2a5cc0'], [0.75, '#25308c'], '#160a4a'])
    pen.fillRect(-200, -120, WIDE, HIGH)
    waves(pen)
    for (const it of LANDS) {
      apart(pen, { shadowColor: fade('#9ff0ff', 0.9), shadowBlur: 26, fillStyle: fade('#7fd8ff', 0.35) }, () => {
        shorePath(pen, it, 8)
        pen.fill()
      })
      shorePath(pen, it)
      pen.fillStyle = '#4a4690'
      pen.fill()
      apart(pen, { strokeStyle: fade('#b8b4f0', 0.6), lineWidth: 3 }, () => pen.stroke())
    }
    for (const [x, y, wide] of [
      [600, 440, 260],
      [700, 380, 220],
      [800, 230, 300],
      [880, 340, 280],
      [820, 450, 260],
    ] as const)
      pen.drawImage(cloud(x, true), x, y, wide, wide * 0.5)
    apart(pen, { globalAlpha: 0.9 }, () => {
      pen.drawImage(compass, 1130, 540, 108, 108)
      pen.drawImage(whale, 74, 506, 86, 86)
      pen.drawImage(ship, 1140, 180, 74, 74)
    })
  })
}

function waves(pen: Pen): void {
  const random = chance(12)
  apart(pen, { lineWidth: 2.4 }, () => {
    for (let i = 0; i < 250; i++) {
      const [x, y, wide] = [random() * WIDE - 200, random() * HIGH - 120, 12 + random() * 22]
      pen.strokeStyle = fade('#bfeaff', 0.1 + random() * 0.22)
      pen.beginPath()
      pen.moveTo(x, y)
      pen.quadraticCurveTo(x + wide / 2, y - wide * 0.4, x + wide, y)
      pen.quadraticCurveTo(x + wide * 1.5, y - wide * 0.4, x + wide * 2, y)
      pen.stroke()
    }
  })
}

/** A look into a street. */
async function view(street: number): Promise<Picture> {
  const mood = MOODS[street]!
  const [back, shops, front] = [await far(mood, 200, 960), await middle(mood, 400, 960), await near(mood, 150, 960)]
  const whole = paint(960, 720, (pen) => {
    pen.drawImage(sky(mood), 0, -ABOVE)
    for (const layer of [back!, shops!, front!]) pen.drawImage(layer, 0, 0)
  })
  return paint(310, 190, (pen) => {
    plate(pen, { x: 3, y: 2, width: 304, height: 180, radius: 22 }, { rim: 6, shadow: 6 })
    boxPath(pen, { x: 10, y: 9, width: 290, height: 166, radius: 15 })
    pen.clip()
    pen.drawImage(whole, 60, 130, 840, 481, 10, 9, 290, 166)
  })
}

/** The player's piece: a head on a golden foot. */
const piece = (clan: Clan): Picture =>
  paint(96, 122, (pen) => {
    apart(pen, { shadowColor: 'rgba(4,0,16,.7)', shadowBlur: 7, shadowOffsetY: 4 }, () => {
      fillBox(pen, { x: 20, y: 96, width: 56, height: 18, radius: 9 }, GILT)
      fillBox(pen, { x: 32, y: 78, width: 32, height: 24, radius: 8 }, [...clan.cloth])
      pen.drawImage(head(clan, 92), 2, 0)
    })
  })

/** One cloud out of many puffs, each lit from above. */
const cloud = (seed: number, thin = false): Picture =>
  paint(420, 220, (pen) => {
    const random = chance(seed)
    const puffs = Array.from({ length: 22 }, (_, i) => {
      const part = (i * 0.618) % 1
      const heap = Math.sin(part * Math.PI)
      return [62 + part * 296, 146 - heap * 56 * random(), 26 + heap * 30 + random() * 12] as const
    }).sort((a, b) => a[1] - b[1])
    apart(pen, { filter: 'blur(2px)' }, () => {
      for (const [x, y, radius] of puffs) {
        pen.fillStyle = around(pen, [x - radius * 0.2, y - radius * 0.5], radius * 1.6, [
          '#ffffff',
          [0.45, '#f3ecff'],
          '#b3a2e2',
        ])
        pen.beginPath()
        pen.arc(x, y, radius, 0, 7)
        pen.fill()
      }
    })
    if (!thin) return
    pen.globalCompositeOperation = 'destination-in'
    pen.fillStyle = fade('#000000', 0.6)
    pen.fillRect(0, 0, 420, 220)
  })

/** Where the clan's share of the map stands. */
const share = (clan: Clan): Picture =>
  paint(250, 92, (pen) => {
    const box = { x: 4, y: 3, width: 242, height: 80, radius: 40 }
    plate(pen, box, { rim: 7, body: clan.cloth, shadow: 8 })
    bulbs(pen, inset(box, 3.5), 26, 2.3, ['#ffe27a', '#ffffff'])
    pen.drawImage(head(clan, 84), clan === ELF ? 4 : 162, 0)
  })

/** The map of the five streets. */
export const pictures: Recipes = {
  'anm_map.webp': still(sea, 72),
  ...Object.fromEntries(
    LANDS.flatMap((it, i) => [
      [`map_area0${i + 1}.webp`, slim(() => land(it, i + 3), 76)],
      [`map_areachoose0${i + 1}.webp`, slim(() => choice(it), 60)],
    ]),
  ),
  ...Object.fromEntries(MOODS.map((_, i) => [`wm_pic_0${i + 1}.webp`, slim(() => view(i), 76)])),
  'map_chapter_w.webp': slim(() => signboard(372, 584, 84), 66),
  'anm_chess_elf.webp': slim(() => piece(ELF)),
  'anm_chess_orc.webp': slim(() => piece(ORC)),
  'anm_shadow.webp': slim(() => cloud(8), 60),
  'share_elf.webp': slim(() => share(ELF)),
  'share_orc.webp': slim(() => share(ORC)),
  'mapbin.bin': async (name) => ({ [name]: touchMap() }),
}
