import { roundButton } from '../panel/round_button'
import { slim } from '../panel/slim'
import { fillBox, GILT, GREEN, GREY, gloss, inset, ORANGE, PINK, PURPLE, plate } from '../panel/surface'
import { wideButton } from '../panel/wide_button'
import { apart, around, fade, oval, type Pen, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import type { Recipes } from '../recipes/files'
import { write } from '../recipes/lettering'

/** A golden pill with a knob that stands on one of its sides. */
const toggle = (on: boolean): Picture =>
  paint(132, 62, (pen) => {
    const { light, main, deep } = on ? GREEN : GREY
    const frame = { x: 4, y: 3, width: 124, height: 50, radius: 25 }
    plate(pen, frame, { rim: 5, body: [deep, [0.4, main], light], shadow: 6 })
    write(pen, on ? 'ON' : 'OFF', on ? 46 : 84, 37, {
      size: 25,
      weight: 0.8,
      material: { fill: ['#ffffff', '#fffbe0'], rim: deep, edge: deep },
    })
    const knob = inset({ x: on ? 79 : 7, y: 6, width: 44, height: 44, radius: 22 }, 2)
    apart(pen, { shadowColor: 'rgba(4,0,16,.7)', shadowBlur: 6, shadowOffsetY: 2 }, () => fillBox(pen, knob, GILT))
    fillBox(pen, inset(knob, 4), ['#ffffff', [0.5, '#ffeeb4'], '#f0b53a'])
  })

/** What a row is about, on a small disc. */
const sign = (character: string) =>
  slim(async () => {
    const little = await figure(character, 48)
    return paint(56, 56, (pen) => {
      oval(pen, around(pen, [28, 20], 34, [fade('#fff6d8', 0.95), fade('#ffce7a', 0.9)]), [28, 28], 27)
      pen.drawImage(little, 6, 6, 44, 44)
    })
  })

/** Points down. */
function arrow(pen: Pen): void {
  pen.beginPath()
  pen.moveTo(-0.95, -0.45)
  pen.lineTo(0.95, -0.45)
  pen.lineTo(0, 0.8)
  pen.closePath()
  pen.fill()
}

/** The page of settings and the form below it. */
export const pictures: Recipes = {
  's_btn_up.webp': slim(() => wideButton(400, 80, PURPLE, 'up'), 72),
  's_btn_down.webp': slim(() => wideButton(400, 80, PURPLE, 'down'), 72),
  's_btn_logout_up.webp': slim(() => wideButton(400, 80, PINK, 'up'), 72),
  's_btn_logout_down.webp': slim(() => wideButton(400, 80, PINK, 'down'), 72),
  's_row.webp': slim(
    () =>
      paint(400, 80, (pen) => {
        const row = { x: 6, y: 4, width: 388, height: 66, radius: 33 }
        plate(pen, row, { rim: 5, body: ['#160636', '#321466'], shadow: 6 })
        gloss(pen, inset(row, 8), 0.08)
      }),
    72,
  ),
  's_btn_on.webp': slim(() => toggle(true)),
  's_btn_off.webp': slim(() => toggle(false)),
  // A field to write in; its edges of 24 keep their size when it is stretched.
  's_frame_typing.webp': slim(() =>
    paint(96, 72, (pen) => {
      const field = { x: 3, y: 3, width: 90, height: 64, radius: 20 }
      plate(pen, field, { rim: 4, body: ['#e6d8f6', [0.3, '#fbf6ff'], '#ffffff'], shadow: 4 })
    }),
  ),
  's_btn_pull_up.webp': slim(() => roundButton(58, ORANGE, arrow)),
  's_btn_pull_down.webp': slim(() => roundButton(58, ORANGE, arrow, 'down')),
  's_icon_sound.webp': sign('🔊'),
  's_icon_notification.webp': sign('🔔'),
  's_icon_introduction.webp': sign('📖'),
  's_icon_guide.webp': sign('🧭'),
  's_icon_support.webp': sign('💌'),
  's_icon_about.webp': sign('💡'),
  's_icon_terms.webp': sign('📜'),
  's_icon_policy.webp': sign('🔒'),
  's_icon_visit.webp': sign('🎉'),
  's_icon_logout.webp': sign('🚪'),
}
