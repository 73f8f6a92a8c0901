/*
 * Draws the figures of a flying company: a penguin pilot, his biplane, a balloon, a parachutist
 * and a shadow. They build on one another: portrait and biplane start from pilot, and bonusPlane
 * from biplane. Most are drawn at one fixed size, where all the coordinates hold, and pilot,
 * biplane and balloon are then scaled as a whole to the size asked for. Whatever comes from figure
 * has to be awaited before paint, whose drawing functions are not async.
 */
import { along, apart, around, down, fade, fill, mix, oval, type Pen, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { relief, silhouette } from '../recipes/light'

export const POPPY = '#e5392b'
export const CREAM = '#fff0cc'
const LEATHER = ['#c98a4e', '#8a4f22', '#4d260c'] as const
const BRASS = ['#fff3b0', '#e0a02a', '#7a4708'] as const

/** A penguin with all that flying takes: a leather cap, goggles and a red scarf. */
export async function pilot(size = 256): Promise<Picture> {
  const bird = await figure('🐧', 256)
  const whole = paint(256, 256, (pen) => {
    pen.drawImage(bird, 0, 0)
    // Only lays the path; the fill follows inside apart, so that cap and shadow are made in one
    // go.
    const cap = () => {
      pen.beginPath()
      pen.moveTo(82, 86)
      pen.bezierCurveTo(74, 12, 184, 12, 176, 86)
      pen.quadraticCurveTo(172, 96, 164, 88)
      pen.bezierCurveTo(160, 62, 98, 62, 94, 88)
      pen.quadraticCurveTo(86, 96, 82, 86)
      pen.closePath()
    }
    apart(pen, { shadowColor: 'rgba(0,0,0,.45)', shadowBlur: 6, shadowOffsetY: 3 }, () => {
      pen.fillStyle = around(pen, [114, 40], 74, LEATHER)
      cap()
      pen.fill()
    })
    apart(pen, { strokeStyle: fade('#fff0d0', 0.4), lineWidth: 1.6 }, () => {
      // The dashes make the seam, which runs down x = 129, the middle between the cap's edges at
      // 82 and 176.
      pen.setLineDash([4, 4])
      pen.beginPath()
      pen.moveTo(129, 30)
      pen.lineTo(129, 60)
      pen.stroke()
    })
    fill(pen, down(pen, 40, 56, ['#5d3413', '#2c1405']), () => pen.roundRect(81, 42, 96, 12, 6))
    // Both lie 20 from the middle at 129, on top of the strap drawn just before.
    for (const x of [109, 149]) lens(pen, x, 48)
    scarf(pen)
  })
  // The relief is made at 256 and scaled with the rest, so its depth keeps the same proportion at
  // any size.
  return paint(size, size, (pen) => pen.drawImage(relief(whole, { depth: 4, strength: 0.25 }), 0, 0, size, size))
}

function lens(pen: Pen, x: number, y: number): void {
  // A little wider than high; rim, then glass, use the same centre, which leaves a brass ring 4.5
  // high around the glass.
  const disc = (radius: number, colour: Pen['fillStyle']) => oval(pen, colour, [x, y], radius * 1.12, radius)
  apart(pen, { shadowColor: 'rgba(0,0,0,.5)', shadowBlur: 4, shadowOffsetY: 2 }, () =>
    disc(17, down(pen, y - 17, y + 17, BRASS)),
  )
  disc(12.5, down(pen, y - 12, y + 12, ['#e9fbff', [0.45, '#6fd3f5'], '#1678b8']))
  apart(pen, { strokeStyle: 'rgba(255,255,255,.9)', lineWidth: 3 }, () => {
    pen.beginPath()
    pen.moveTo(x - 7, y + 4)
    pen.lineTo(x + 3, y - 7)
    pen.stroke()
  })
}

function scarf(pen: Pen): void {
  // One gradient for both parts, fixed to the heights 92 to 140, so the colours run on from neck
  // to loose end.
  const cloth = down(pen, 92, 140, ['#ff7a5e', POPPY, '#a3140f'])
  apart(pen, { shadowColor: 'rgba(60,0,0,.5)', shadowBlur: 6, shadowOffsetY: 3, fillStyle: cloth }, () => {
    // Its end flies in the wind.
    pen.beginPath()
    pen.moveTo(168, 104)
    pen.bezierCurveTo(190, 84, 206, 112, 236, 92)
    pen.lineTo(240, 114)
    pen.bezierCurveTo(214, 132, 196, 110, 170, 124)
    pen.closePath()
    pen.fill()
    // The band round the neck comes second and covers the root of the loose end.
    pen.beginPath()
    pen.moveTo(76, 94)
    pen.bezierCurveTo(104, 112, 154, 112, 182, 94)
    pen.lineTo(184, 112)
    pen.bezierCurveTo(156, 134, 102, 134, 74, 112)
    pen.closePath()
    pen.fill()
  })
  apart(pen, { strokeStyle: fade(CREAM, 0.85), lineWidth: 3.5 }, () => {
    pen.beginPath()
    pen.moveTo(226, 97)
    pen.lineTo(230, 118)
    pen.stroke()
  })
}

/** Its head and shoulders, as large as a symbol. */
export async function portrait(): Promise<Picture> {
  const whole = await pilot(256)
  return paint(172, 146, (pen) => {
    // The cut of 212 by 180 shrinks by about 0.81 in both directions, so the face is not
    // distorted.
    pen.drawImage(whole, 24, 10, 212, 180, 0, 0, 172, 146)
    // From here on new paint only decides how much of the old remains: full up to 78 from the
    // middle, nothing at 100. It has to come last, or later drawing would act as a mask too.
    pen.globalCompositeOperation = 'destination-in'
    pen.fillStyle = around(pen, [86, 60], 100, ['#000', [0.78, '#000'], 'rgba(0,0,0,0)'])
    pen.fillRect(0, 0, 172, 146)
  })
}

/** A red biplane with its pilot, flying to the right. */
export async function biplane(width = 420): Promise<Picture> {
  const head = await pilot(170)
  const drawn = paint(420, 220, (pen) => {
    const red = (top: number, bottom: number) => down(pen, top, bottom, ['#ff9a80', [0.3, POPPY], '#8d120d'])
    // The path goes through fill within the shadow's settings, so each part throws a shadow on
    // what was drawn before it. The order of the parts below is therefore their depth.
    const shape = (draw: () => void, colour: Pen['fillStyle']) =>
      apart(pen, { shadowColor: 'rgba(20,0,20,.45)', shadowBlur: 7, shadowOffsetY: 4 }, () => fill(pen, colour, draw))
    const strut = (x: number, y: number, toX: number, toY: number) =>
      apart(pen, { strokeStyle: along(pen, [x - 3, y], [x + 5, y], BRASS), lineWidth: 6 }, () => {
        pen.beginPath()
        pen.moveTo(x, y)
        pen.lineTo(toX, toY)
        pen.stroke()
      })
    // wheels
    strut(282, 150, 272, 188)
    strut(250, 150, 268, 188)
    // The tyre covers the ends of both struts. An angle of 7 is more than a full turn, so the
    // circle closes.
    shape(() => pen.arc(270, 190, 19, 0, 7), '#2a1a22')
    shape(() => pen.arc(270, 190, 9, 0, 7), around(pen, [267, 187], 10, BRASS))
    // the pilot sits behind the upper wing
    pen.drawImage(head, 8, 8, 162, 96, 54, 4, 182, 108)
    // tail
    shape(
      () => {
        pen.moveTo(26, 110)
        pen.bezierCurveTo(0, 30, 52, 34, 84, 104)
        pen.closePath()
      },
      red(40, 120),
    )
    // fuselage
    const body = () => {
      // Has no beginPath of its own: fill is given it as a path to draw, while the clip further
      // down must begin one itself.
      pen.moveTo(22, 106)
      pen.bezierCurveTo(100, 84, 220, 76, 330, 84)
      pen.bezierCurveTo(372, 92, 372, 148, 330, 158)
      pen.bezierCurveTo(220, 172, 110, 150, 22, 122)
      pen.closePath()
    }
    shape(body, red(78, 166))
    // The stripe and the gloss are to stay inside the fuselage; only restore lifts the clip again
    // for the badge and the wings.
    pen.save()
    pen.beginPath()
    body()
    pen.clip()
    fill(pen, fade(CREAM, 0.95), () => {
      pen.moveTo(20, 116)
      pen.quadraticCurveTo(190, 116, 330, 122)
      pen.lineTo(330, 134)
      pen.quadraticCurveTo(190, 136, 20, 120)
    })
    pen.fillStyle = down(pen, 78, 100, ['rgba(255,255,255,.55)', 'rgba(255,255,255,0)'])
    pen.fillRect(20, 78, 320, 24)
    pen.restore()
    // badge with a star
    shape(() => pen.arc(150, 124, 19, 0, 7), CREAM)
    fill(pen, '#1c6fb5', () => {
      for (let i = 0; i < 10; i++) {
        const reach = i % 2 ? 6 : 14
        // Ten corners, 36 degrees apart, lie in turn 14 and 6 from the middle. The first is at
        // 150, 110, so the star stands on two points.
        pen.lineTo(150 + Math.sin((i * Math.PI) / 5) * reach, 124 - Math.cos((i * Math.PI) / 5) * reach)
      }
    })
    // engine
    shape(() => pen.roundRect(318, 82, 42, 78, 16), down(pen, 82, 160, ['#fff6cc', '#f0b43a', '#9a5c0c', '#e8a832']))
    // They run from 46 to 140, heights that lie within the two wings, so the wings drawn next hide
    // both ends.
    for (const x of [206, 316]) strut(x + 8, 46, x, 140)
    // wings
    for (const [x, y, wide] of [
      [176, 34, 190],
      [184, 136, 172],
    ] as const) {
      shape(() => pen.roundRect(x, y, wide, 20, 10), red(y - 4, y + 24))
      pen.fillStyle = CREAM
      pen.fillRect(x + 22, y + 2, 14, 16)
      // Mirrors the stripe before it: both keep 22 from their tip, whatever the width of the wing.
      pen.fillRect(x + wide - 36, y + 2, 14, 16)
    }
    // propeller
    pen.fillStyle = around(pen, [374, 121], 74, [
      'rgba(255,255,255,.75)',
      'rgba(220,240,255,.4)',
      'rgba(220,240,255,.1)',
    ])
    pen.beginPath()
    // A turning propeller seen nearly from the side: a tall, thin, half clear disc, with the hub
    // laid over its middle.
    pen.ellipse(374, 121, 13, 74, 0, 0, 7)
    pen.fill()
    shape(() => pen.ellipse(368, 121, 17, 14, 0, 0, 7), around(pen, [364, 115], 18, ['#ffffff', '#ffcf4a', '#8a4f08']))
  })
  // Keeps the proportion of 420 to 220, so a width of 168 gives a height of 88.
  return paint(width, (width * 220) / 420, (pen) => pen.drawImage(drawn, 0, 0, width, (width * 220) / 420))
}

/** The red plane that brings free games, on its cloud. */
export async function bonusPlane(): Promise<Picture> {
  const [plane, cloud] = await Promise.all([biplane(168), figure('☁️', 160)])
  return paint(172, 142, (pen) => {
    pen.drawImage(cloud, 6, 0, 160, 160)
    apart(pen, { shadowColor: 'rgba(10,40,90,.55)', shadowBlur: 8, shadowOffsetY: 6 }, () => {
      // Moves the origin to the middle of the plane first, since rotate turns about the origin.
      // The negative angle, about 8 degrees, lifts the nose.
      pen.translate(86, 62)
      pen.rotate(-0.14)
      pen.drawImage(plane, -84, -46)
    })
  })
}

/** A balloon in stripes. */
export function balloon(height: number, colours: readonly [string, string]): Picture {
  const drawn = paint(200, 270, (pen) => {
    const envelope = () => {
      pen.beginPath()
      pen.moveTo(78, 196)
      pen.bezierCurveTo(60, 160, 8, 140, 8, 88)
      pen.bezierCurveTo(8, -22, 192, -22, 192, 88)
      pen.bezierCurveTo(192, 140, 140, 160, 122, 196)
      pen.closePath()
    }
    // The ropes come before basket and envelope, which cover their ends at 228 and 194.
    apart(pen, { strokeStyle: '#5c3513', lineWidth: 2.5 }, () => {
      for (const [x, to] of [
        [80, 82],
        [120, 118],
      ] as const) {
        pen.beginPath()
        pen.moveTo(x, 194)
        pen.lineTo(to, 228)
        pen.stroke()
      }
    })
    fill(pen, down(pen, 222, 264, ['#e2a35a', '#a8682a', '#6a3a10']), () => pen.roundRect(74, 224, 52, 40, 8))
    apart(pen, { strokeStyle: 'rgba(60,25,0,.45)', lineWidth: 2 }, () => {
      for (let y = 232; y < 262; y += 8) {
        pen.beginPath()
        pen.moveTo(76, y)
        pen.lineTo(124, y)
        pen.stroke()
      }
    })
    pen.save()
    // Begins its own path, so the clip holds the envelope and nothing left over from the basket.
    envelope()
    pen.clip()
    // Gores, from the widest to the one in the middle
    for (const [i, half] of [100, 78, 50, 18].entries()) oval(pen, colours[i % 2]!, [100, 96], half, 118)
    // The light sits at the upper left and darkens towards the far side, which makes the flat
    // stripes look round.
    pen.fillStyle = around(pen, [66, 46], 170, [
      'rgba(255,255,255,.75)',
      [0.3, 'rgba(255,255,255,.08)'],
      [0.6, fade(mix(colours[0], '#1a0838', 0.7), 0.25)],
      fade('#1a0838', 0.75),
    ])
    pen.fillRect(0, 0, 200, 200)
    pen.restore()
    // Painted after the clip is lifted, since the band reaches 2 below the envelope.
    pen.fillStyle = '#7a3d12'
    pen.fillRect(78, 190, 44, 8)
  })
  const width = (height * 200) / 270
  return paint(width, height, (pen) => pen.drawImage(drawn, 0, 0, width, height))
}

/** A chick that jumped. */
export async function parachutist(): Promise<Picture> {
  const [canopy, chick] = await Promise.all([figure('🪂', 256), figure('🐥', 128)])
  return paint(166, 150, (pen) => {
    // Takes only the strip from 14 to 132 of the figure; the lines below are drawn anew to lead to
    // the chick.
    pen.drawImage(canopy, 0, 14, 256, 118, 0, 0, 166, 80)
    apart(pen, { strokeStyle: '#f6f0ff', lineWidth: 2 }, () => {
      for (const x of [26, 58, 108, 140]) {
        pen.beginPath()
        pen.moveTo(x, 48)
        pen.lineTo(83, 100)
        pen.stroke()
      }
    })
    // Comes last, so that it hides the point at 83, 100 where the four lines meet.
    pen.drawImage(chick, 43, 66, 80, 80)
  })
}

/** A plane from above: its shadow passes over the reels. */
export async function shadow(): Promise<Picture> {
  const plane = silhouette(await figure('🛩️', 256), '#0a1030')
  return paint(380, 380, (pen) => {
    // With the origin in the middle, the plane turns on the spot by an eighth of a circle.
    pen.translate(190, 190)
    pen.rotate(-Math.PI / 4)
    // Must be set before drawImage, as a filter acts only on what is drawn after it.
    pen.filter = 'blur(5px)'
    pen.drawImage(plane, -170, -170, 340, 340)
  })
}

/** In the middle of a square, as posters want it. */
export async function inSquare(drawn: Picture | Promise<Picture>): Promise<Picture> {
  // Accepts a finished picture as well as a promise, because await passes a plain value through.
  const picture = await drawn
  // The longer side sets the square, so nothing is cut or scaled: 420 by 220 lies in 420 by 420,
  // with 100 free above and below.
  const size = Math.max(picture.width, picture.height)
  return paint(size, size, (pen) => pen.drawImage(picture, (size - picture.width) / 2, (size - picture.height) / 2))
}
