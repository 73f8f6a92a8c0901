/*
 * Paints what the map screen needs and lists it in pictures under the files' names: the sea, the
 * lands, their surf and outlines, looks into the streets, the clans' pieces and small things that
 * swim or drift. Shapes of the lands come from LANDS through shorePath, so sea, surf and land
 * follow the same shore. File numbers are the index in LANDS or MOODS plus one, which makes the
 * order of those lists part of the names. The touch map is made from the same LANDS, so a touch
 * agrees with what is seen.
 */
import { far, middle, near } from '../lobby/street/layers'
import { flake, puff } from '../lobby/street/life'
import { MOODS } from '../lobby/street/mood'
import { sky } from '../lobby/street/sky'
import { type Clan, ELF, head, ORC } from '../panel/clans'
import { signboard } from '../panel/page'
import { slim } from '../panel/slim'
import { boxPath, bulbs, fillBox, GILT, inset, plate } from '../panel/surface'
import { ABOVE, apart, around, chance, down, fill, oval, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Recipes, still } from '../recipes/files'
import { particles } from '../recipes/particles'
import { choice, LANDS, type Land, land, shorePath, touchMap } from './lands'

/** As large as the widest screen and the highest. */
const [WIDE, HIGH] = [1680, 960]

/** How far the shallows reach from a shore, and their colour, the deepest first. */
const SHALLOWS = [
  [230, '#2b5fce'],
  [150, '#2f7ade'],
  [84, '#3b9bec'],
  [40, '#62c6f6'],
  [16, '#a6eefc'],
] as const

/** The sea around the lands. Those that nobody has reached yet are only guessed at. */
const sea = (): Picture =>
  paint(WIDE, HIGH, (pen) => {
    // Puts the 1280 by 720 screen in the middle of the larger picture, 200 from the left and 120
    // from the top. The lands keep their screen coordinates, and the fill below has to start at
    // -200, -120 to reach the corners.
    pen.translate((WIDE - 1280) / 2, (HIGH - 720) / 2)
    pen.fillStyle = around(pen, [640, 370], 1000, ['#2b56c4', [0.45, '#2747b0'], [0.75, '#27237f'], '#1a0b4e'])
    pen.fillRect(-200, -120, WIDE, HIGH)
    // Each colour goes around all lands before the next, narrower one starts. Done land by land,
    // the deep blue of one shore would run over its neighbour's pale shallows. A stroke lies half
    // on each side of its path, so the line of 230 reaches 115 pixels out, with a blur of 6.75.
    for (const [lineWidth, colour] of SHALLOWS)
      apart(pen, { lineWidth, strokeStyle: colour, fillStyle: colour, filter: `blur(${1 + lineWidth / 40}px)` }, () => {
        for (const it of LANDS) {
          shorePath(pen, it, 8)
          pen.stroke()
        }
      })
    // These fills come last to hide the inner halves of the strokes. As a land's y points upwards,
    // its top edge is 720 less its y and its height: 720 - 197 - 304 = 219 for the first.
    for (const it of LANDS) {
      shorePath(pen, it)
      pen.fillStyle = down(pen, 720 - it.at[1] - it.size[1], 720 - it.at[1], ['#7fa8ee', '#4a6bcf'])
      pen.fill()
    }
  })

/** A wave that catches the light. */
const wave = (): Picture =>
  paint(96, 30, (pen) => {
    const crest = (y: number) => {
      pen.beginPath()
      pen.moveTo(6, 18 + y)
      pen.quadraticCurveTo(27, 2 + y, 48, 18 + y)
      pen.quadraticCurveTo(69, 2 + y, 90, 18 + y)
      pen.stroke()
    }
    // The faint, wide line lies 4 pixels lower and is drawn first, so the white crest stays sharp
    // above it.
    apart(pen, { lineWidth: 7, strokeStyle: 'rgba(160,235,255,.35)' }, () => crest(4))
    apart(pen, { lineWidth: 3.2, strokeStyle: '#ffffff' }, () => crest(0))
  })

/** Foam that runs to a shore; as large as the land's picture and 24 more on each side. */
const surf = (it: Land): Picture =>
  paint(it.size[0] + 48, it.size[1] + 48, (pen) => {
    // Moves the land's upper left corner to 24, 24. The first land's is at 156, 219 on the screen,
    // so the pen shifts by -132 and -195.
    pen.translate(24 - it.at[0], 24 - (720 - it.at[1] - it.size[1]))
    for (const [lineWidth, strokeStyle] of [
      [20, 'rgba(190,245,255,.3)'],
      [5, 'rgba(255,255,255,.95)'],
    ] as const)
      apart(pen, { lineWidth, strokeStyle, filter: 'blur(1px)' }, () => {
        // The foam runs 7 pixels below the shore, halfway down the cliff of 14 that land draws,
        // and not along the grass.
        shorePath(pen, it, 7)
        pen.stroke()
      })
  })

/** The ring on the water around whatever swims. */
const ripple = (): Picture =>
  paint(180, 64, (pen) => {
    apart(pen, { lineWidth: 4, strokeStyle: 'rgba(255,255,255,.9)', filter: 'blur(1px)' }, () => {
      pen.beginPath()
      // Any end angle beyond two pi gives the closed ellipse, so 7 will do.
      pen.ellipse(90, 32, 82, 25, 0, 0, 7)
      pen.stroke()
    })
  })

/** Foam where something stands out of the water. */
const foam = (): Picture =>
  paint(150, 36, (pen) => {
    const random = chance(5)
    for (let i = 0; i < 30; i++) {
      // Runs from -1 at the left end to 1 at the right. The size below shrinks with its square: a
      // blob at an end measures 4, one in the middle up to 10, so the foam thins out sideways.
      const part = random() * 2 - 1
      const size = 4 + random() * 6 * (1 - part * part)
      oval(
        pen,
        i % 3 ? 'rgba(190,238,255,.85)' : '#ffffff',
        [75 + part * 62, 20 + (random() - 0.5) * 9],
        size,
        size * 0.62,
      )
    }
  })

/** A golden compass without its needle. */
const compass = (): Picture =>
  paint(136, 136, (pen) => {
    pen.translate(68, 66)
    apart(pen, { shadowColor: 'rgba(4,0,30,.7)', shadowBlur: 12, shadowOffsetY: 5 }, () =>
      oval(pen, '#4a1c00', [0, 0], 61),
    )
    oval(pen, down(pen, -60, 60, GILT), [0, 0], 60)
    oval(pen, '#5a2400', [0, 0], 50)
    oval(pen, around(pen, [-12, -16], 66, ['#fffdf0', [0.6, '#ffeec0'], '#d9a860']), [0, 0], 48)
    for (let i = 0; i < 8; i++)
      apart(pen, { fillStyle: i % 2 ? '#d8a256' : '#8a3fd0' }, () => {
        // The angle counts from the top and not from the last point, so apart has to give the
        // rotation back each time. Even steps make the four long points, odd ones the short points
        // between them.
        pen.rotate((i * Math.PI) / 4)
        pen.beginPath()
        pen.moveTo(0, i % 2 ? -27 : -43)
        pen.lineTo(6, -7)
        pen.lineTo(-6, -7)
        pen.fill()
      })
  })

/** It points up. */
const needle = (): Picture =>
  paint(24, 92, (pen) => {
    apart(pen, { shadowColor: 'rgba(60,20,0,.6)', shadowBlur: 3, shadowOffsetY: 2 }, () => {
      // Both ends lie 42 pixels from 46, the middle of the picture's height, so the needle can
      // turn about its centre without wobbling. Each half is split lengthwise into a light left
      // and a dark right side.
      for (const [end, light, dark] of [
        [4, '#ff6a5a', '#c8102a'],
        [88, '#f4f6ff', '#9aa4cc'],
      ] as const)
        for (const side of [-1, 1])
          fill(pen, side < 0 ? light : dark, () => {
            pen.moveTo(12, end)
            pen.lineTo(12 + side * 8, 46)
            pen.lineTo(12, 46)
          })
    })
    oval(pen, down(pen, 40, 52, GILT), [12, 46], 5)
  })

/** A look into a street. */
async function view(street: number): Promise<Picture> {
  // The street has to be an index of MOODS; pictures takes it from that very list.
  const mood = MOODS[street]!
  // The layers are awaited before painting starts, as the callback can't wait. They are then laid
  // from far to near over the sky.
  const [back, shops, front] = [await far(mood, 200, 960), await middle(mood, 400, 960), await near(mood, 150, 960)]
  const whole = paint(960, 720, (pen) => {
    pen.drawImage(sky(mood), 0, -ABOVE)
    for (const layer of [back!, shops!, front!]) pen.drawImage(layer, 0, 0)
  })
  return paint(310, 190, (pen) => {
    plate(pen, { x: 3, y: 2, width: 304, height: 180, radius: 22 }, { rim: 6, shadow: 6 })
    boxPath(pen, { x: 10, y: 9, width: 290, height: 166, radius: 15 })
    pen.clip()
    // Takes 840 by 481 out of the whole street and shrinks it to 290 by 166, nearly the same
    // proportions, so nothing looks stretched. The clip rounds its corners just inside the rim.
    pen.drawImage(whole, 60, 130, 840, 481, 10, 9, 290, 166)
  })
}

/** The player's piece: a head on a golden foot. */
const piece = (clan: Clan): Picture =>
  paint(96, 122, (pen) => {
    // The foot, the neck and the head overlap, so the head goes last and covers the neck's upper
    // end.
    apart(pen, { shadowColor: 'rgba(4,0,16,.7)', shadowBlur: 7, shadowOffsetY: 4 }, () => {
      fillBox(pen, { x: 20, y: 96, width: 56, height: 18, radius: 9 }, GILT)
      fillBox(pen, { x: 32, y: 78, width: 32, height: 24, radius: 8 }, [...clan.cloth])
      pen.drawImage(head(clan, 92), 2, 0)
    })
  })

/** One cloud out of many puffs, each lit from above. */
const cloud = (seed: number): Picture =>
  paint(420, 220, (pen) => {
    const random = chance(seed)
    const puffs = Array.from({ length: 22 }, (_, i) => {
      // Steps of 0.618 spread the puffs evenly without a visible row: 0, 0.618, 0.236, 0.854 and
      // so on. The sine makes the heap high in the middle and flat at both ends. Sorting by height
      // afterwards lets the lower puffs cover the upper ones.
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
  })

/** Where the clan's share of the map stands. */
const share = (clan: Clan): Picture =>
  paint(250, 92, (pen) => {
    const box = { x: 4, y: 3, width: 242, height: 80, radius: 40 }
    plate(pen, box, { rim: 7, body: clan.cloth, shadow: 8 })
    bulbs(pen, inset(box, 3.5), 26, 2.3, ['#ffe27a', '#ffffff'])
    // The elf's head sits at the left end, any other clan's at the right, where 162 + 84 meets the
    // plate's edge at 246. The comparison is by identity, so a copy of ELF would go to the right.
    pen.drawImage(head(clan, 84), clan === ELF ? 4 : 162, 0)
  })

/** Where it stands how often each clan leads. */
const score = (): Picture =>
  paint(166, 46, (pen) => plate(pen, { x: 5, y: 3, width: 156, height: 36, radius: 18 }, { rim: 4, shadow: 5 }))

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
  ...Object.fromEntries(LANDS.map((it, i) => [`surf_0${i + 1}.webp`, slim(() => surf(it), 60)])),
  'score.webp': slim(score),
  'wave.webp': slim(wave),
  'ripple.webp': slim(ripple),
  'foam.webp': slim(foam),
  'whale.webp': slim(() => figure('🐳', 128)),
  'octopus.webp': slim(() => figure('🐙', 112)),
  'ship.webp': slim(() => figure('⛵', 96)),
  'compass.webp': slim(compass),
  'needle.webp': slim(needle),
  'smoke.particles.json': particles(puff, {
    count: 9,
    duration: -1,
    life: [3.4, 0.5],
    spreadX: 3,
    angle: [76, 8],
    speed: [17, 4],
    startSize: [14, 3],
    endSize: [48, 8],
    endColor: [1, 1, 1, 0],
  }),
  'snow.particles.json': particles(flake, {
    count: 34,
    duration: -1,
    life: [4.4, 0.6],
    spreadX: 118,
    spreadY: 14,
    angle: [-96, 9],
    speed: [44, 9],
    startSize: [9, 4],
    startColor: [1, 1, 1, 1],
    endColor: [1, 1, 1, 0],
  }),
  'spout.particles.json': particles(flake, {
    count: 46,
    duration: 0.7,
    life: [0.8, 0.2],
    spreadX: 5,
    angle: [90, 24],
    speed: [190, 50],
    gravityY: -420,
    startSize: [13, 5],
    endSize: [5, 2],
    startColor: [0.85, 0.97, 1, 1],
  }),
  'anm_chess_elf.webp': slim(() => piece(ELF)),
  'anm_chess_orc.webp': slim(() => piece(ORC)),
  'anm_shadow.webp': slim(() => cloud(8), 60),
  'share_elf.webp': slim(() => share(ELF)),
  'share_orc.webp': slim(() => share(ORC)),
  'mapbin.bin': async (name) => ({ [name]: touchMap() }),
}
