/*
 * Lists, by file name, what draws each picture, skeleton and emitter of this collection. The signs
 * and buttons are painted here on canvases of a fixed size, while the headline reuses the big win
 * title under other clip names. The recipes receive functions instead of finished pictures, and a
 * helper that needs a look, a word or colours is wrapped in an arrow function that supplies them.
 */
import { host } from '../launch/host'
import { ELF, ORC } from '../panel/clans'
import { slim } from '../panel/slim'
import { candyButton, fillBox, GREEN, GREY, gloss, inset, plate, sunk } from '../panel/surface'
import { apart, type Picture, paint, type Stops } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import type { Recipes } from '../recipes/files'
import { type Material, write } from '../recipes/lettering'
import { MARKS, numberFont } from '../recipes/number_font'
import { particles } from '../recipes/particles'
import { type SkeletonDrawing, skeleton } from '../recipes/skeleton'
import { TIERS } from '../slotui/big_win/tiers'
import { title } from '../slotui/big_win/title'
import { congratulation } from './congratulation'
import { heap, rays } from './treasure'

const ON_GREEN: Material = { fill: ['#ffffff', [0.6, '#fffbe0'], '#ffe79a'], rim: '#0a5a1c', edge: '#04300e' }
const ON_GREY: Material = { fill: ['#e6e2ee', '#b6b0c4'], rim: '#4a4460', edge: '#2c2740' }
/** Small words that must be read at once. */
const ON_SIGN: Material = { fill: ['#ffffff', '#ffffff'], rim: '#14062e', edge: '#14062e' }

const collectButton = (look: 'up' | 'down' | 'non'): Picture =>
  paint(330, 106, (pen) => {
    // Only 'down' moves the word, from 68 to 71, so that it sinks with the pressed button; 'non'
    // keeps the raised position and changes just the colours.
    const down = look === 'down'
    candyButton(pen, { x: 8, y: 5, width: 314, height: 90, radius: 45 }, look === 'non' ? GREY : GREEN, down)
    write(pen, 'COLLECT', 165, down ? 71 : 68, { size: 54, material: look === 'non' ? ON_GREY : ON_GREEN, fit: 250 })
  })

/** A sign for what came on top of a purchase; its number stands at the right. */
async function extra(thing: string, word: string, body: Stops): Promise<Picture> {
  // The figure is awaited before painting because the paint callback isn't async and needs a
  // finished picture.
  const one = await figure(thing, 160)
  return paint(330, 136, (pen) => {
    // The plate starts at 34 so that the figure, drawn last and from 2 to 120, hangs over its left
    // end.
    const box = { x: 34, y: 10, width: 288, height: 114, radius: 38 }
    plate(pen, box, { rim: 9, body, shadow: 12 })
    gloss(pen, inset(box, 10), 0.2)
    // This bed stays empty for the number. It starts at 122, just right of the figure's edge at
    // 120, so a larger figure would cover the first digit.
    const bed = { x: 122, y: 57, width: 182, height: 50, radius: 20 }
    fillBox(pen, bed, ['#14062e', '#2f1066'])
    sunk(pen, bed, 6)
    write(pen, word, 212, 48, { size: 31, weight: 0.6, fit: 180, material: ON_SIGN })
    apart(pen, { shadowColor: 'rgba(14,0,40,.8)', shadowBlur: 9, shadowOffsetY: 4 }, () =>
      pen.drawImage(one, 2, 7, 118, 118),
    )
  })
}

/** The great words above the count, with clips of their own names. */
async function thanks(): Promise<SkeletonDrawing> {
  // Spreading copies the first tier, so TIERS keeps its own title and intro. The clips are split
  // off because just three go on, under new names.
  const { animations, ...drawing } = await title({ ...TIERS[0]!, title: 'THANK YOU!', intro: 1.5 }, '💰')
  const clip = (part: string) => animations[`bigwin_${part}`]!
  return { ...drawing, animations: { start: clip('begin'), loop: clip('loop'), end: clip('end') } }
}

/** The end of every purchase, and of every award. */
export const pictures: Recipes = {
  'title.skel.json': skeleton(thanks),
  'rays.webp': slim(rays, 60),
  'heap.webp': slim(heap, 76),
  'elf.webp': slim(() => host(ELF), 72),
  'orc.webp': slim(() => host(ORC), 72),
  'num_collect.webp': slim(() => numberFont({ cell: [50, 186], size: 134, marks: MARKS.panel }), 74),
  'level_bonus.webp': slim(() => extra('⭐', 'LEVEL BONUS', ['#3f9bff', [0.4, '#1d4fc4'], '#0c1f66'])),
  'xp_boost.webp': slim(() => extra('⚡', 'DOUBLE XP', ['#ff7ac8', [0.4, '#b0207e'], '#4a0a52'])),
  'btn_up.webp': slim(() => collectButton('up')),
  'btn_down.webp': slim(() => collectButton('down')),
  'btn_non.webp': slim(() => collectButton('non')),
  'ticker_tape.particles.json': particles(
    () =>
      paint(16, 24, (pen) => {
        fillBox(pen, { x: 1, y: 1, width: 14, height: 22, radius: 3 }, ['#ffffff', '#c8c8c8'])
      }),
    {
      count: 16,
      duration: -1,
      life: [5, 1],
      spreadX: 660,
      spreadY: 20,
      angle: [270, 30],
      speed: [120, 60],
      gravityY: -24,
      startSize: [13, 5],
      startSpin: [0, 180],
      endSpin: [400, 500],
    },
  ),
  'congratulation.webp': slim(congratulation, 74),
}
