/*
 * Paints the background from far to near: mountains or ships if the mood asks for them, then two
 * rows of roofs over their feet. Colours are mixed from the mood's haze, so the distance takes on
 * the tint of the air. The roofs and ships are laid out by seeded walks from a fixed start, where
 * off-screen items still use up their draws. Towers and lighthouses are extras decided within
 * those walks.
 */
import { apart, chance, down, fade, fill, glow, mix, type Pen } from '../../recipes/canvas'
import type { Mood } from './mood'

/** What stands behind the street, in the colours of the evening air. */
export function skyline(pen: Pen, mood: Mood, from: number, to: number): void {
  if (mood.far === 'mountains') peaks(pen, mood, from, to)
  if (mood.far === 'harbour') masts(pen, mood, from, to)
  // The paler row comes first; the second stands 44 lower, is darker, and covers its base.
  roofs(pen, mood, from, to, 1)
  roofs(pen, mood, from, to, 2)
}

function roofs(pen: Pen, mood: Mood, from: number, to: number, row: number): void {
  const random = chance(mood.seed * 31 + row)
  const colour = mix(mood.haze, '#2a1068', row * 0.28)
  for (let x = -80; x < to + 60; ) {
    const width = 66 + random() * 70
    // In a town the first row's eaves lie between 172 and 246. Other moods lower them by 46, which
    // leaves more of the peaks or masts in view.
    const top = 128 + row * 44 + random() * 74 + (mood.far === 'town' ? 0 : 46)
    const tall = random()
    const steep = 0.45 + random() * 0.5
    // All eighteen numbers are drawn before the visibility test, so a house outside the piece
    // advances the generator as far as a visible one.
    const lights = Array.from({ length: 6 }, () => [random(), random(), random()] as const)
    if (x + width > from - 40 && x < to + 40) {
      pen.fillStyle = down(pen, top - 60, 520, [mix(colour, '#ffb0c0', 0.22), colour, mix(mood.haze, '#ffb48a', 0.25)])
      pen.beginPath()
      // About one house in five in the back row gets a tower. It joins the house's path and is
      // filled with it. Both outlines run clockwise, so their overlap stays solid under the
      // canvas's default winding rule.
      if (row === 1 && tall > 0.8) spire(pen, x + width / 2, top)
      pen.moveTo(x, top)
      pen.lineTo(x + width / 2, top - width * steep)
      pen.lineTo(x + width, top)
      pen.lineTo(x + width, 600)
      pen.lineTo(x, 600)
      pen.closePath()
      pen.fill()
      apart(pen, { strokeStyle: fade('#ffd6e0', 0.4), lineWidth: 1.6 }, () => {
        pen.beginPath()
        pen.moveTo(x, top)
        pen.lineTo(x + width / 2, top - width * steep)
        pen.stroke()
      })
      for (const [i, [a, b, c]] of lights.entries()) {
        // About a third of the windows stay dark. A value of 0.5 gives an orange one, anything
        // above 0.7 a paler one.
        if (c < 0.35) continue
        // Each window has a band of 26 to itself: 12 for its height and up to 8 of random shift,
        // so two never overlap.
        const at = [x + 12 + a * (width - 30), top + 8 + i * 26 + b * 8] as const
        glow(pen, [at[0] + 4, at[1] + 6], 15, '#ffb45a', 0.5)
        fill(pen, c > 0.7 ? '#ffe9a0' : '#ffc262', () => pen.roundRect(at[0], at[1], 8, 12, [4, 4, 0, 0]))
      }
    }
    // Neighbours overlap by 6, so no sky shows between their walls.
    x += width - 6
  }
}

/** A tower above the roofs. */
function spire(pen: Pen, x: number, top: number): void {
  // The tower's body starts 70 above the eaves and its tip is another 74 higher, 144 in all.
  const high = top - 70
  pen.rect(x - 17, high, 34, 500)
  pen.moveTo(x - 24, high + 2)
  pen.quadraticCurveTo(x - 5, high - 20, x, high - 74)
  pen.quadraticCurveTo(x + 5, high - 20, x + 24, high + 2)
  pen.closePath()
}

function peaks(pen: Pen, mood: Mood, from: number, to: number): void {
  const random = chance(mood.seed * 13)
  for (const [low, scale, tint] of [
    [330, 1, 0.1],
    [380, 0.7, 0.3],
  ] as const)
    for (let x = -260; x < to + 400; x += 190 * scale + random() * 130) {
      // Half the width of the base, as the slopes run from x - width to x + width.
      const width = (300 + random() * 170) * scale
      // Height follows width, which keeps the slopes alike: a half width of 400 with a factor of
      // 0.6 puts a peak of the back range at 330 - 240 = 90.
      const top = low - width * (0.56 + random() * 0.12)
      const bend = random() * 0.16 - 0.08
      if (x + width < from - 20 || x - width > to + 20) continue
      const tip = x + width * bend
      const rock = mix(mood.haze, '#2a2480', tint)
      fill(pen, down(pen, top, 560, [mix(rock, '#ffffff', 0.3), rock, mix(rock, '#ffb0c0', 0.3)]), () => {
        pen.moveTo(x - width, 620)
        pen.lineTo(tip, top)
        pen.lineTo(x + width, 620)
      })
      // Snow on the side of the moon, shade on the other
      const foot = (part: number, side: number) =>
        [tip + side * (width + side * (x - tip)) * part, top + (620 - top) * part] as const
      fill(pen, down(pen, top, top + width * 0.5, ['#ffffff', fade('#ffd8ec', 0.75)]), () => {
        pen.moveTo(tip, top)
        // foot finds a point on the mountain's own slope: part 0 is the tip, part 1 the base
        // corner on that side. With x 500, width 300 and the tip at 515, foot(0.34, 1) lies at 515
        // + 285 * 0.34, about 612, so the snow and shade keep to the outline even when the tip
        // leans.
        pen.lineTo(...foot(0.46, -1))
        pen.lineTo(tip - width * 0.22, top + width * 0.3)
        pen.lineTo(tip - width * 0.1, top + width * 0.44)
        pen.lineTo(tip - width * 0.02, top + width * 0.26)
        pen.closePath()
      })
      fill(pen, down(pen, top, top + width * 0.4, ['#b8b8f8', fade('#8a8ae0', 0.7)]), () => {
        pen.moveTo(tip, top)
        pen.lineTo(...foot(0.34, 1))
        pen.lineTo(tip + width * 0.12, top + width * 0.26)
        // The snow has this same corner, so the two areas share an edge below the tip and leave no
        // gap.
        pen.lineTo(tip - width * 0.02, top + width * 0.26)
        pen.closePath()
      })
    }
}

/** Ships behind the roofs, and the lighthouse that calls them home. */
function masts(pen: Pen, mood: Mood, from: number, to: number): void {
  const random = chance(mood.seed * 17)
  const wood = mix(mood.haze, '#1a2a6c', 0.45)
  for (let x = 60, number = 0; x < to + 500; number++) {
    const top = 60 + random() * 70
    // The margin is wide because a lighthouse beam reaches 380 to each side, and its light must
    // still show in a piece that does not contain the tower.
    const near = x > from - 420 && x < to + 420
    // Skipped places count too, so lighthouses always take the places 2, 7, 12 and so on,
    // whichever piece is drawn.
    if (near && number % 5 === 2) lighthouse(pen, x, 62)
    else if (near)
      for (const [shift, cut] of [
        [0, 0],
        [66, 26],
      ] as const) {
        const [at, high] = [x + shift, top + cut]
        apart(pen, { strokeStyle: wood, lineWidth: 5 }, () => {
          pen.beginPath()
          pen.moveTo(at, 500)
          pen.lineTo(at, high)
          pen.moveTo(at - 34, high + 44)
          pen.lineTo(at + 34, high + 44)
          pen.moveTo(at - 44, high + 110)
          pen.lineTo(at + 44, high + 110)
          pen.stroke()
          // The thick stroke has to come before the rigging is added to the same path, or the
          // ropes would also be drawn 5 wide.
          pen.lineWidth = 1.4
          for (const side of [-1, 1]) {
            pen.moveTo(at, high + 4)
            pen.lineTo(at + side * 96, 420)
          }
          pen.stroke()
        })
        pen.fillStyle = down(pen, high + 44, high + 112, [
          mix(mood.haze, '#ffe6d0', 0.75),
          mix(mood.haze, '#ffb0a0', 0.5),
        ])
        // The sail comes after the mast and hides its middle; it hangs from 47 to 107 below the
        // top, between the two yards at 44 and 110.
        pen.beginPath()
        pen.moveTo(at - 32, high + 47)
        pen.lineTo(at + 32, high + 47)
        pen.quadraticCurveTo(at + 50, high + 82, at + 41, high + 107)
        pen.quadraticCurveTo(at, high + 95, at - 41, high + 107)
        pen.quadraticCurveTo(at - 24, high + 80, at - 32, high + 47)
        pen.fill()
        fill(pen, '#ff6a5a', () => {
          pen.moveTo(at, high)
          pen.quadraticCurveTo(at + 14, high - 3, at + 27, high + 7)
          pen.lineTo(at, high + 13)
        })
      }
    x += 170 + random() * 130
  }
}

function lighthouse(pen: Pen, x: number, top: number): void {
  // The beams go first so that the tower covers the point where they start. They widen from
  // nothing to 94 at their far end, where they have faded out.
  apart(pen, { globalCompositeOperation: 'lighter' }, () => {
    for (const side of [-1, 1]) {
      const beam = pen.createLinearGradient(x, 0, x + side * 380, 0)
      beam.addColorStop(0, 'rgba(255,232,170,.5)')
      beam.addColorStop(1, 'rgba(255,232,170,0)')
      fill(pen, beam, () => {
        pen.moveTo(x, top + 12)
        pen.lineTo(x + side * 380, top - 42)
        pen.lineTo(x + side * 380, top + 52)
      })
    }
  })
  for (let i = 0; i < 7; i++) {
    // The lower half width of one band is the upper one of the next, 17 to 20.2 and then 20.2 to
    // 23.4, so the sides run straight through all seven.
    const [a, b] = [17 + i * 3.2, 17 + (i + 1) * 3.2]
    pen.beginPath()
    pen.moveTo(x - a, top + 30 + i * 42)
    pen.lineTo(x + a, top + 30 + i * 42)
    pen.lineTo(x + b, top + 72 + i * 42)
    pen.lineTo(x - b, top + 72 + i * 42)
    const colour = i % 2 ? '#f2e2ea' : '#e0566a'
    const round = pen.createLinearGradient(x - b, 0, x + b, 0)
    round.addColorStop(0, mix(colour, '#ffd0b0', 0.2))
    round.addColorStop(1, mix(colour, '#2a2a7c', 0.55))
    pen.fillStyle = round
    pen.fill()
  }
  pen.fillStyle = '#24306c'
  // The gallery reaches one unit into the first band, which begins at top + 30, and so hides the
  // seam below the lamp room.
  pen.fillRect(x - 25, top + 24, 50, 7)
  pen.fillStyle = '#fff6c8'
  pen.fillRect(x - 12, top, 24, 24)
  glow(pen, [x, top + 12], 70, '#ffe6a0', 0.9)
  fill(pen, '#24306c', () => {
    pen.moveTo(x - 17, top + 1)
    pen.quadraticCurveTo(x, top - 26, x + 17, top + 1)
  })
}
