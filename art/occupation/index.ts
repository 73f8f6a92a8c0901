/*
 * Paints the scene of the clans' war: a field with two castles, a table with the map on it,
 * boards, and each clan's coat, pennant, head and bow. Pictures that have to be awaited, such as
 * castles, lands and characters, are made first and then drawn in a synchronous callback. One
 * clan's set comes from ofClan, which puts the clan's name into the file names, so two clans of
 * one name would overwrite each other.
 */
import { bow, coat } from '../launch/host'
import { LANDS, land } from '../map/lands'
import { type Clan, ELF, head, ORC } from '../panel/clans'
import { slim } from '../panel/slim'
import { GILT, gloss, inset, plate } from '../panel/surface'
import { ground, ridge, sky, stars, vignette } from '../recipes/backdrop'
import {
  along,
  apart,
  around,
  down,
  fade,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  paint,
  scenery,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { type Recipes, still } from '../recipes/files'
import { outlined } from '../recipes/light'

/** A castle in its clan's colours; its pennant waves by itself. */
async function castle({ cloth }: Clan): Promise<Picture> {
  const stone = await figure('🏰', 256)
  return paint(300, 320, (pen) => {
    pen.drawImage(stone, 20, 60, 256, 256)
    // Colours only pixels the castle already covers; the empty ones around it stay clear. The pole
    // comes after the tint and goes behind the stone, so it keeps its own gold.
    pen.globalCompositeOperation = 'source-atop'
    pen.fillStyle = down(pen, 60, 316, [fade(cloth[0], 0.5), fade(cloth[2], 0.75)])
    pen.fillRect(0, 0, 300, 320)
    pen.globalCompositeOperation = 'destination-over'
    pen.fillStyle = '#ffcf5a'
    pen.fillRect(146, 40, 5, 90)
  })
}

const pennant = ({ cloth }: Clan): Picture =>
  paint(84, 52, (pen) => {
    const cloths = [cloth[0], [0.35, mix(cloth[0], '#ffffff', 0.35)], [0.6, cloth[1]], cloth[0]] as const
    fill(pen, along(pen, [0, 0], [84, 0], cloths), () => {
      pen.moveTo(0, 4)
      pen.bezierCurveTo(26, -6, 50, 22, 82, 24)
      pen.bezierCurveTo(52, 34, 30, 40, 0, 48)
    })
  })

/** Two hills with a castle each, and the night between them. */
async function field(): Promise<Picture> {
  const [blue, red] = [await castle(ELF), await castle(ORC)]
  return scenery((pen) => {
    sky(pen, 1280, 720, ['#140a44', [0.35, '#3a1a80'], [0.6, '#a03a9a'], '#ff9a62'])
    stars(pen, 1280, 420, 150)
    glow(pen, [640, 430], 420, '#ffb060', 0.8)
    const far = ridge(450, 60, 5)
    ground(pen, 1280, 720, far, ['#5a2a90', '#2a1060'], '#ffb0d0')
    const side = (clan: Clan, picture: Picture) => {
      // Level at 400 up to x = 130, then steeper and steeper: about 404 at 150, and past 720 near
      // 619, just before the middle of the screen.
      const hill = (x: number) => 400 + Math.max(0, x - 130) ** 1.35 * 0.075
      // The castle's foot is at 316 in its picture, so this sets it 20 pixels below the hilltop.
      // The ground is painted after it and hides the base.
      pen.drawImage(picture, 10, hill(150) - 296, 300, 320)
      ground(pen, 640, 720, hill, [mix(clan.cloth[0], '#ffffff', 0.1), clan.cloth[1], clan.cloth[2]], '#ffffff')
    }
    side(ELF, blue)
    pen.save()
    // Mirrors the second side, so hill and castle stand at 1280 - x with the same numbers.
    pen.translate(1280, 0)
    pen.scale(-1, 1)
    side(ORC, red)
    pen.restore()
    pen.fillStyle = down(pen, 480, 720, [fade('#0c0226', 0), fade('#0c0226', 0.7)])
    pen.fillRect(0, 480, 1280, 360)
    vignette(pen, 1280, 720, '#0c0226', 0.55)
  })
}

function tableTop(pen: Pen, y: number, shrink: number, colour: Pen['fillStyle']): void {
  // The height shrinks by only 0.3 of what the width loses, as the round top is seen at a slant:
  // 14 gives radii of 566 and 125.8.
  oval(pen, colour, [590, y], 580 - shrink, 130 - shrink * 0.3)
}

/** The round table with the map over which both clans bend. */
async function table(): Promise<Picture> {
  // The seeds match those of the map's own pictures, so the hills lie in the same places.
  const lands = await Promise.all(LANDS.map((it, i) => land(it, i + 3)))
  return paint(1180, 300, (pen) => {
    tableTop(pen, 170, 0, '#2c0d00')
    tableTop(pen, 158, 0, '#7a3a10')
    tableTop(pen, 140, 0, down(pen, 10, 270, GILT))
    tableTop(pen, 140, 14, '#4a1c00')
    tableTop(pen, 141, 18, around(pen, [590, 120], 560, ['#3f8fe0', [0.5, '#2a55b8'], '#1a1a6a']))
    pen.save()
    // Clips to the path that the last oval left behind, so nothing else may be drawn in between.
    // It keeps the lands from running over the golden rim.
    pen.clip()
    pen.translate(70, -62)
    // Squeezes the 1280 by 720 map to about 1050 by 360, flatter than wide to suit the slanted
    // table.
    pen.scale(0.82, 0.5)
    LANDS.forEach(({ at, size }, i) => void pen.drawImage(lands[i]!, at[0], 720 - at[1] - size[1]))
    pen.restore()
  })
}

const board = (width: number, height: number): Picture =>
  paint(width, height, (pen) => {
    // Leaves 12 pixels below and only 4 above, room for the shadow.
    const box = { x: 6, y: 4, width: width - 12, height: height - 16, radius: 30 }
    plate(pen, box, { rim: 8, body: ['#5b27a6', [0.45, '#391479'], '#1d0849'], shadow: 10 })
    gloss(pen, inset(box, 10), 0.12)
  })

/** What somebody thinks of, over the head. */
const thought = (character: string) =>
  slim(async () => {
    const one = await figure(character, 92)
    // The margin of 6 around the character gives the outline of 3 its room.
    return outlined(
      paint(104, 104, (pen) => pen.drawImage(one, 6, 6)),
      3,
      '#fff3c4',
    )
  })

const ofClan = (clan: Clan): Recipes => ({
  [`${clan.name}_coat.webp`]: slim(() => coat(clan), 74),
  [`${clan.name}_pennant.webp`]: slim(() => pennant(clan)),
  [`${clan.name}_head.webp`]: slim(() => head(clan, 264), 74),
  [`${clan.name}_bow.webp`]: slim(() =>
    paint(110, 70, (pen) => {
      // Brings the stretch that starts at 95, 218 in the bow's own coordinates to the corner of
      // this small picture.
      pen.translate(-95, -218)
      apart(pen, {}, () => bow(pen, clan))
    }),
  ),
})

/** The war of the clans. */
export const pictures: Recipes = {
  'bg.webp': still(field, 70),
  'table.webp': slim(table, 74),
  'board.webp': slim(() => board(540, 284), 70),
  'light.webp': slim(() => paint(96, 96, (pen) => glow(pen, [48, 48], 48, '#ffd27a', 1)), 60),
  'reward.webp': slim(() => board(300, 112), 70),
  ...ofClan(ELF),
  ...ofClan(ORC),
  'elf_action.webp': thought('💡'),
  'orc_action.webp': thought('💪'),
}
