/*
 * Paints what surrounds the piggy bank: the hammer, the stand, the heap of coins, the light, the
 * speech bubble, the bang and a soft dot for particles. The functions do not depend on each other
 * and return finished pictures; only the hammer has to wait, for its emoji. Outlines that recur in
 * several layers are kept in a local function that takes a size, and they are drawn from the
 * largest to the smallest.
 */
import { type Box, fillBox, GILT, gloss, inset, plate, within } from '../panel/surface'
import { apart, around, chance, down, fade, fill, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { relief, toned } from '../recipes/light'
import { drawCoin, GOLD_COIN } from '../slotui/coin'

/** A hammer of gold. */
export async function hammer(): Promise<Picture> {
  const plain = await emoji('🔨', 256)
  // The gold tones go on first, so that the light and shade of the relief are not recoloured by
  // them.
  return relief(toned(plain, ['#5c2500', '#c9780f', '#ffc93c', '#fff3b0']), { depth: 8, strength: 0.6 })
}

/** On which it stands, with a window for what is inside. */
export function pedestal(): Picture {
  return paint(700, 190, (pen) => {
    const foot: Box = { x: 24, y: 60, width: 652, height: 116, radius: 30 }
    plate(pen, foot, { rim: 10, body: ['#7a35c4', [0.4, '#4a1a8f'], '#220950'], shadow: 16 })
    gloss(pen, inset(foot, 12), 0.16)
    // Overlaps the foot, which begins at 60, down to 74, and so has to follow it.
    const cushion: Box = { x: 84, y: 8, width: 532, height: 66, radius: 33 }
    plate(pen, cushion, { rim: 5, body: ['#ff5fae', [0.5, '#c81f7c'], '#7a0a55'], shadow: 10 })
    within(pen, inset(cushion, 6), () =>
      fillBox(pen, { ...cushion, y: 12, height: 24 }, [fade('#ffffff', 0.4), fade('#ffffff', 0.04)]),
    )
    const window: Box = { x: 120, y: 82, width: 460, height: 82, radius: 30 }
    plate(pen, window, { rim: 5, body: ['#0a0220', [0.55, '#1c0a45'], '#3a1a78'], shadow: 5 })
  })
}

/** All that was in it. */
export function pile(): Picture {
  const [width, height] = [720, 280]
  const random = chance(21)
  const coins = Array.from({ length: 230 }, () => {
    const x = random()
    // The heap is a hill over x from 0 to 1: 200 high in the middle, about 127 at a quarter. x
    // must not leave that range, because a negative sine raised to 1.3 is NaN.
    const top = Math.sin(x * Math.PI) ** 1.3 * 200
    return {
      x: 26 + x * (width - 52),
      y: height - 24 - random() * top,
      turn: (random() - 0.5) * 3,
      tilt: random() * 0.2,
    }
  })
  return paint(width, height, (pen) => {
    // No gap looks through it.
    fill(pen, down(pen, 60, height, ['#b8660a', '#7a3a02']), () => {
      // The same hill, lower (150) and narrower, so that it stays behind the coins.
      for (let x = 0; x <= 1; x += 0.05)
        pen.lineTo(60 + x * (width - 120), height - 24 - Math.sin(x * Math.PI) ** 1.3 * 150)
    })
    // Coins further down are drawn later and lie in front. The sort reorders `coins` itself.
    for (const { x, y, turn, tilt } of coins.sort((a, b) => a.y - b.y))
      apart(pen, { shadowColor: 'rgba(60,20,0,.6)', shadowBlur: 3, shadowOffsetY: 2 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        drawCoin(pen, 23, GOLD_COIN, tilt)
      })
    for (const [x, y, size] of [
      [250, 130, 22],
      [420, 90, 26],
      [560, 190, 18],
      [130, 220, 16],
    ] as const)
      sparkle(pen, [x, y], size)
  })
}

/** A beam that looks for the one who has the hammer. Soft, so it is shown much larger. */
export const beam = (): Picture =>
  paint(160, 400, (pen) => {
    // Set before the fill, as it softens only what is drawn afterwards. The narrow end stops at
    // 394, which leaves the blur some room.
    pen.filter = 'blur(6px)'
    fill(pen, down(pen, 0, 400, [fade('#ffd9ff', 0), [0.4, fade('#f0b0ff', 0.22)], fade('#fff0ff', 0.6)]), () => {
      pen.moveTo(14, 0)
      pen.lineTo(146, 0)
      pen.lineTo(88, 394)
      pen.lineTo(72, 394)
    })
  })

/** What it has to say. */
export function bubble(): Picture {
  return paint(330, 190, (pen) => {
    // The body and its tail are two fills in one colour that overlap, so they look like one shape.
    // Sizes 6, 5 and 0 leave a brown line of 1 around a golden rim of 5.
    const shape = (grow: number) => {
      pen.beginPath()
      pen.roundRect(14 - grow, 14 - grow, 288 + 2 * grow, 144 + 2 * grow, 44 + grow)
      pen.fill()
      pen.beginPath()
      pen.moveTo(232, 146)
      pen.quadraticCurveTo(280, 166, 318 + grow, 164 + grow)
      pen.quadraticCurveTo(290, 140 - grow, 290 + grow, 104)
      pen.fill()
    }
    apart(pen, { shadowColor: 'rgba(4,0,16,.6)', shadowBlur: 12, shadowOffsetY: 5, fillStyle: '#8a4d0b' }, () =>
      shape(6),
    )
    apart(pen, { fillStyle: down(pen, 0, 180, GILT) }, () => shape(5))
    apart(pen, { fillStyle: down(pen, 10, 170, ['#ffffff', '#fff0fa', '#ffd6ee']) }, () => shape(0))
  })
}

/** A bang in which the time that it still burns is written. */
export function explosion(): Picture {
  return paint(320, 260, (pen) => {
    const burst = (size: number, colour: Pen['fillStyle']) =>
      fill(pen, colour, () => {
        for (let i = 0; i < 28; i++) {
          // Odd points are the notches at 0.74; even ones are tips, by turns long (1.04) and short
          // (0.92). That makes 14 tips, and the long ones reach at most 156 sideways from the
          // middle at 160.
          const far = size * (i % 2 ? 0.74 : i % 4 ? 0.92 : 1.04)
          const turn = (i * Math.PI) / 14 + 0.1
          pen.lineTo(160 + Math.cos(turn) * far * 150, 130 + Math.sin(turn) * far * 118)
        }
        pen.closePath()
      })
    apart(pen, { shadowColor: 'rgba(20,0,0,.7)', shadowBlur: 12, shadowOffsetY: 5 }, () => burst(1, '#6a0a10'))
    burst(0.96, down(pen, 10, 250, ['#fff0a0', '#ffb01f', '#ff5a1a']))
    burst(0.86, around(pen, [160, 130], 150, ['#ff6a2a', [0.5, '#d81f3c'], '#7a0a3c']))
    apart(
      pen,
      { font: '25px lilita', textAlign: 'center', strokeStyle: '#4a0410', lineWidth: 6, fillStyle: '#fff3c0' },
      () => {
        // Written above the middle at 130, which keeps the space below free for the time.
        pen.strokeText('BURNS DOWN IN', 160, 104)
        pen.fillText('BURNS DOWN IN', 160, 104)
      },
    )
  })
}

/** A soft spot, for flames and glitter. */
export const spot = (): Picture =>
  paint(48, 48, (pen) => {
    // White that fades to nothing at the edge of the circle, so the corners of the square stay
    // empty and no outline shows.
    pen.fillStyle = around(pen, [24, 24], 24, ['#ffffff', [0.3, 'rgba(255,255,255,.75)'], 'rgba(255,255,255,0)'])
    pen.fillRect(0, 0, 48, 48)
  })
