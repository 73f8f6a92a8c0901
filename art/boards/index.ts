/*
 * Gathers the pictures for boards of players, mail and quests in one table from file name to
 * recipe. The helpers above the table paint what is special to these boards, such as rows, cards
 * and marks, while signboards, buttons and clan heads come from the shared panel modules.
 * Paintings are handed to `slim` as functions, and their colours are passed in, so one helper
 * serves several files. Most shapes are built from the outside inwards, each layer leaving a rim
 * of the one before.
 */
import { ring } from '../panel/cards'
import { ELF, head, ORC } from '../panel/clans'
import { signboard } from '../panel/page'
import { roundButton } from '../panel/round_button'
import type { Sign } from '../panel/signs'
import { slim } from '../panel/slim'
import {
  BLUE,
  type Box,
  type Candy,
  fillBox,
  GILT,
  GREEN,
  gloss,
  inset,
  ORANGE,
  PURPLE,
  plate,
  sunk,
} from '../panel/surface'
import { wideButton } from '../panel/wide_button'
import { apart, around, down, fade, type Picture, paint, type Stops, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import type { Recipe, Recipes } from '../recipes/files'

/** The ground of a row: cloth with a thin golden edge. Its middle is stretched. */
const bar = (cloth: Stops): Picture =>
  paint(96, 60, (pen) => {
    // The box ends at 56 of 60, which leaves more room below for the shadow than above. With a
    // radius of 16 the corners end at x = 18 and x = 78; only what lies between can be stretched
    // without bending them.
    const box: Box = { x: 2, y: 1, width: 92, height: 55, radius: 16 }
    plate(pen, box, { rim: 2.5, body: cloth, shadow: 3 })
    gloss(pen, inset(box, 4), 0.14)
  })

/** A hollow in a panel for what is listed there. Its middle is stretched. */
const bed = (): Picture =>
  paint(120, 120, (pen) => {
    const box: Box = { x: 3, y: 3, width: 114, height: 113, radius: 24 }
    fillBox(pen, box, GILT)
    // The dark fill is smaller than the golden one beneath it, and what stays uncovered is the
    // rim. The inner shade comes last, as a fill after it would cover it.
    const hole = inset(box, 3)
    fillBox(pen, hole, ['#12042c', '#220a52'])
    sunk(pen, hole, 12, 0.9)
  })

/** Lies around the player's own row. */
const own = (): Picture =>
  paint(120, 76, (pen) => {
    // Only strokes are painted, so the inside stays transparent and the row shows through. The
    // outline keeps 9 pixels or more from the border for the glow.
    const line = (width: number, colour: string | CanvasGradient, shadowBlur = 0) =>
      apart(pen, { strokeStyle: colour, lineWidth: width, shadowColor: '#ffd24a', shadowBlur }, () => {
        pen.beginPath()
        pen.roundRect(9, 9, 102, 57, 19)
        pen.stroke()
      })
    // Three strokes on one outline, from wide to narrow. Only the first passes a blur; with a blur
    // in each, the glow would build up and lie over the gold.
    line(6, '#ffb31f', 9)
    line(5, down(pen, 6, 70, GILT))
    line(1.5, '#fffbe0')
  })

/** A card with a ring for a face and room below it: the player's own standing. */
const standing = (cloth: Stops): Picture =>
  paint(158, 240, (pen) => {
    // The box ends at 228 of 240, so the shadow below it is not cut off.
    const box: Box = { x: 6, y: 6, width: 146, height: 222, radius: 26 }
    plate(pen, box, { rim: 7, body: cloth, shadow: 9 })
    gloss(pen, inset(box, 9), 0.18)
    // The darker field starts at 150, below the ring, whose centre is at 96. Both are half-way
    // between the sides: 20 + 118 / 2 is 79.
    fillBox(pen, { x: 20, y: 150, width: 118, height: 62, radius: 18 }, ['rgba(8,0,30,.6)', 'rgba(8,0,30,.34)'])
    ring(pen, 79, 96, 46, 6)
  })

/** A ring around a face on a large card. */
const faceRing = (size: number): Picture =>
  paint(size, size, (pen) => ring(pen, size / 2, size / 2 - 1, size / 2 - 4, size * 0.055))

/** A little sculpture with a shadow below it. */
const icon = (character: string, size: number): Recipe =>
  slim(async () => {
    // The figure is fetched at 256 whatever the size asked for, and then scaled down. The largest
    // icon in the table is 256 itself and uses 80 percent of it, about 205, so no figure is
    // enlarged.
    const one = await figure(character, 256)
    return paint(size, size, (pen) => {
      // Shadow and margins grow with the size, so icons of different sizes look alike. At 96 the
      // figure takes 76.8 and leaves about 10.6 below, for a shadow moved by 2.4 and blurred by
      // 4.8.
      apart(pen, { shadowColor: 'rgba(4,0,20,.7)', shadowBlur: size * 0.05, shadowOffsetY: size * 0.025 }, () =>
        pen.drawImage(one, size * 0.1, size * 0.09, size * 0.8, size * 0.8),
      )
    })
  })

/** What a quest is written on. */
const card = (cloth: Stops, height: number): Picture =>
  paint(240, height, (pen) => {
    const box: Box = { x: 6, y: 5, width: 228, height: height - 16, radius: 24 }
    plate(pen, box, { rim: 6, body: cloth, shadow: 9 })
    // Within this painting the name hides the function `bed` above.
    const bed = inset(box, 8)
    pen.save()
    pen.beginPath()
    pen.roundRect(bed.x, bed.y, bed.width, bed.height, bed.radius)
    // The clip keeps the light off the rim. It has to be undone before the gloss and the field
    // below are painted.
    pen.clip()
    pen.fillStyle = around(pen, [120, height * 0.42], height * 0.7, [fade('#ffe0ff', 0.28), fade('#ffffff', 0)])
    pen.fillRect(0, 0, 240, height)
    pen.restore()
    gloss(pen, bed, 0.15)
    // Measured from the lower edge, so the field stays at the foot of a card of any height: from
    // 133 to 181 at 208, and from 345 to 393 at 420.
    fillBox(pen, { x: 20, y: height - 75, width: 200, height: 48, radius: 22 }, [
      'rgba(8,0,30,.62)',
      'rgba(8,0,30,.36)',
    ])
  })

/** A check mark of light. */
const check = (): Picture =>
  paint(96, 96, (pen) => {
    // The strokes of 24, 19 and 14 share one path, so each leaves 2.5 pixels of the one before on
    // both sides. Only the widest is wrapped in a shadow.
    const line = (width: number, colour: string | CanvasGradient) =>
      apart(pen, { strokeStyle: colour, lineWidth: width }, () => {
        pen.beginPath()
        pen.moveTo(20, 50)
        pen.lineTo(41, 72)
        pen.lineTo(78, 25)
        pen.stroke()
      })
    apart(pen, { shadowColor: 'rgba(0,20,0,.8)', shadowBlur: 7, shadowOffsetY: 3 }, () => line(24, '#064a16'))
    line(19, '#e9ffb0')
    line(14, down(pen, 20, 76, ['#b8ff5a', [0.5, '#3fd422'], '#0f9a2a']))
    sparkle(pen, [76, 24], 14)
  })

/**
 * Drawn in small units from about -1 to 1, so it counts on a pen that is already moved, scaled and
 * coloured. The turn brings the point to the lower left. Rubber, shaft and point are separate
 * shapes with gaps of 0.1 between them, filled together.
 */
const pencil: Sign = (pen) => {
  pen.rotate(Math.PI / 4)
  pen.beginPath()
  pen.roundRect(-0.26, -1, 0.52, 0.3, 0.1)
  pen.rect(-0.26, -0.6, 0.52, 1)
  pen.moveTo(-0.26, 0.5)
  pen.lineTo(0.26, 0.5)
  pen.lineTo(0, 1.05)
  pen.fill()
}

/**
 * Gives two entries to be spread into the table: `tab` becomes `tab_up.webp` and `tab_down.webp`,
 * equal in size and colours.
 */
const pair = (name: string, width: number, height: number, colours: Candy): Recipes => ({
  [`${name}_up.webp`]: slim(() => wideButton(width, height, colours, 'up')),
  [`${name}_down.webp`]: slim(() => wideButton(width, height, colours, 'down')),
})

/**
 * Shared by the violet row and the low quest card, so a change here recolours both.
 */
const VIOLET: Stops = ['#7c3fd0', [0.5, '#54249c'], '#341268']

/** Lists of players, letters and quests. */
export const pictures: Recipes = {
  'sign.webp': slim(() => signboard(1240, 716, 84), 62),
  'game_sign.webp': slim(() => signboard(964, 700, 84), 62),
  'quest_sign.webp': slim(() => signboard(1100, 690, 84), 62),
  'bed.webp': slim(bed),
  'bar_blue.webp': slim(() => bar(['#3f86ea', [0.5, '#2456bd'], '#143486'])),
  'bar_red.webp': slim(() => bar(['#ee5c4c', [0.5, '#bb2a42'], '#7a1236'])),
  'bar_green.webp': slim(() => bar(['#3fae6a', [0.5, '#1c7a50'], '#0d5040'])),
  'bar_violet.webp': slim(() => bar(VIOLET)),
  'own.webp': slim(own),
  'standing_blue.webp': slim(() => standing(ELF.cloth)),
  'standing_red.webp': slim(() => standing(ORC.cloth)),
  'ring.webp': slim(() => faceRing(196)),
  'clan_blue.webp': slim(() => head(ELF, 64)),
  'clan_red.webp': slim(() => head(ORC, 64)),
  'rank_1.webp': icon('🥇', 84),
  'rank_2.webp': icon('🥈', 84),
  'rank_3.webp': icon('🥉', 84),
  ...pair('tab', 236, 66, PURPLE),
  'tab_on.webp': slim(() => wideButton(236, 66, ORANGE, 'up')),
  ...pair('collect', 158, 58, GREEN),
  ...pair('small', 158, 58, BLUE),

  'mailbox.webp': icon('📬', 250),
  'mailbox_empty.webp': icon('📭', 250),
  'mail_win.webp': icon('🏆', 96),
  'mail_hit.webp': icon('🎯', 96),
  'mail_ladder.webp': icon('👑', 96),
  'mail_quests.webp': icon('📜', 96),
  'mail_gift.webp': icon('🎁', 96),
  'mail_war.webp': icon('⚔️', 96),
  'mail_frame.webp': slim(() => paint(96, 96, (pen) => frameOf(pen))),

  'eyes.webp': icon('👀', 96),
  'bag.webp': icon('🛍️', 96),
  'purse.webp': icon('💰', 96),
  'pencil_up.webp': slim(() => roundButton(58, BLUE, pencil)),
  'pencil_down.webp': slim(() => roundButton(58, BLUE, pencil, 'down')),

  'card.webp': slim(() => card(VIOLET, 208)),
  'card_tall.webp': slim(() => card(['#c2458f', [0.5, '#8c1f6c'], '#4f0c48'], 420)),
  'check.webp': slim(check),
  'giver.webp': icon('🦉', 256),
  'scroll.webp': icon('📜', 190),
}

/** A wreath of light around an icon. */
function frameOf(pen: Parameters<Parameters<typeof paint>[2]>[0]): void {
  // The dark ring is 2 wider than the golden one and shows as an edge of 1 on either side. It
  // reaches 45.5 from the centre, just inside the picture's 48.
  apart(pen, { strokeStyle: '#4a1c00', lineWidth: 7 }, () => {
    pen.beginPath()
    pen.arc(48, 48, 42, 0, 7)
    pen.stroke()
  })
  apart(pen, { strokeStyle: down(pen, 4, 92, GILT), lineWidth: 5 }, () => {
    pen.beginPath()
    pen.arc(48, 48, 42, 0, 7)
    pen.stroke()
  })
  // Eight sparkles, 45 degrees apart, sit on the ring itself: the first at (90, 48), the third at
  // (48, 90).
  for (let i = 0; i < 8; i++)
    sparkle(pen, [48 + Math.cos((i * Math.PI) / 4) * 42, 48 + Math.sin((i * Math.PI) / 4) * 42], 7)
}
