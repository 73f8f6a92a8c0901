/*
 * Makes the pictures for choosing a clan: a night sky for each, its banner, and a plate for the
 * reward. Both skies come from one painter that takes its colours from the clan's cloth, and the
 * table at the end names the files.
 */
import { type Clan, ELF, ORC } from '../panel/clans'
import { slim } from '../panel/slim'
import { gloss, inset, plate } from '../panel/surface'
import { apart, around, chance, down, fade, fill, glow, mix, type Picture, paint } from '../recipes/canvas'
import type { Recipes } from '../recipes/files'
import { still } from '../recipes/files'
import { banner } from './banner'

/** One clan's half of the night sky, from the left edge of the screen to its middle. */
const half = (clan: Clan): Picture =>
  paint(640, 720, (pen) => {
    const [light, main, dark] = clan.cloth
    // The light is centred on the right edge, the middle of the screen, so the sky darkens towards
    // the left.
    pen.fillStyle = around(pen, [640, 300], 900, [mix(light, '#ffffff', 0.25), [0.3, main], [0.75, dark], '#0a0322'])
    pen.fillRect(0, 0, 640, 720)
    apart(pen, { fillStyle: fade('#ffffff', 0.06) }, () => {
      pen.translate(640, 330)
      // Forty turns of 9 degrees make a full circle. A ray is about 4.7 degrees wide, so rays and
      // gaps are nearly equal.
      for (let i = 0; i < 40; i++) {
        pen.rotate(Math.PI / 20)
        pen.beginPath()
        pen.moveTo(0, 0)
        pen.lineTo(1100, -45)
        pen.lineTo(1100, 45)
        pen.fill()
      }
    })
    // The lights and the roofs draw from this one source in turn. One more call in the first loop
    // would also give the roofs other numbers.
    const random = chance(clan === ELF ? 4 : 9)
    for (let i = 0; i < 26; i++)
      glow(pen, [random() * 640, random() * 640], 6 + random() * 22, mix(light, '#fff0b0', 0.6), 0.2 + random() * 0.3)
    // The roofs of their side of the street
    fill(pen, mix(dark, '#05010c', 0.5), () => {
      pen.moveTo(0, 720)
      let x = -20
      // Each roof is 60 to 130 wide and starts where the last one ended. Going on to 660 leaves no
      // gap at the right edge, 640.
      while (x < 660) {
        const [wide, high] = [60 + random() * 70, 570 + random() * 70]
        pen.lineTo(x, high + 36)
        pen.lineTo(x + wide / 2, high - 12)
        pen.lineTo(x + wide, high + 36)
        x += wide
      }
      pen.lineTo(660, 720)
    })
    pen.fillStyle = down(pen, 560, 720, [fade('#0a0322', 0), fade('#0a0322', 0.8)])
    pen.fillRect(0, 560, 640, 160)
  })

const offer = (): Picture =>
  paint(330, 76, (pen) => {
    // The plate ends at 67 of 76, which leaves 9 for its shadow.
    const box = { x: 4, y: 3, width: 322, height: 64, radius: 32 }
    plate(pen, box, { rim: 5, body: ['#0a0220', [0.55, '#1c0a45'], '#3a1a78'], shadow: 6 })
    gloss(pen, inset(box, 9), 0.12)
  })

/** The choice of a clan. */
export const pictures: Recipes = {
  'cc_bg_elf.webp': still(() => half(ELF), 60),
  'cc_bg_orc.webp': still(() => half(ORC), 60),
  'cc_elf_flag_up.webp': slim(() => banner(ELF, 'LONG EARS')),
  'cc_orc_flag_up.webp': slim(() => banner(ORC, 'BUCK TEETH')),
  'cc_reward_bg.webp': slim(offer),
}
