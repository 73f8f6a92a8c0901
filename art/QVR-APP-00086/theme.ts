/*
 * Paints the look of one game theme: its colours, its picture symbols and the style of its
 * lettering. Pictures are built from emoji or plain paths, coloured, given relief and laid over
 * one another, with the hat and the star going into the marshal, and the star and the poster each
 * getting a word across the foot. The symbol list is read by position, so its order is part of its
 * meaning. Its picture entries hold functions, so loading the module paints none of them; the work
 * starts when an entry's function is called.
 */
import { apart, around, down, fill, oval, type Pen, type Picture, paint } from '../recipes/canvas'
import { emoji, figure } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET, write } from '../recipes/lettering'
import { relief, toned } from '../recipes/light'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, type Theme } from '../recipes/theme'

/** A horse keeps the peace in a town among red rocks, with a star that sticks wherever it is pinned. */
export const theme: Theme = {
  name: 'Marshal Mustang',
  deep: '#0d1030',
  main: '#2b4a94',
  bright: '#ffd98a',
  accent: '#d9421c',
  metal: BRASS,
  face: 'rye',
  letters: GOLD,
}

/** The marshal's hat, without whoever wore it. */
async function hat(): Promise<Picture> {
  const worn = await emoji('🤠', 256)
  const bare = paint(256, 96, (pen) => {
    pen.drawImage(worn, 0, 0)
    // The face below the brim is brighter.
    const image = pen.getImageData(0, 62, 256, 34)
    const { data } = image
    // Clears a pixel by its alpha when red is above 172 or green above 120, which keeps the darker
    // hat. A pixel of 200, 90, 40 goes because of its red, while 150, 90, 40 stays. Rows above 62
    // are not tested, so bright parts of the crown survive.
    for (let i = 0; i < data.length; i += 4) if (data[i]! > 172 || data[i + 1]! > 120) data[i + 3] = 0
    // putImageData replaces pixels instead of blending them, so the cleared ones really become
    // holes; drawn with drawImage they would leave the face as it was.
    pen.putImageData(image, 0, 62)
  })
  // The colouring has to come after the cut, because the thresholds are meant for the emoji's own
  // colours.
  return toned(bare, ['#4a2010', [0.4, '#c08a50'], [0.75, '#ffe8ba'], '#ffffff'])
}

/** A star with balls on its six points, cut from gold. */
export function star(size: number): Picture {
  const middle = size / 2
  // Twelve corners, 30 degrees apart and starting at the top, lie in turn on the outer and the
  // inner radius. The first lineTo after beginPath acts as a moveTo, so no separate start is
  // needed.
  const path = (pen: Pen, reach: number, waist: number) => {
    pen.beginPath()
    for (let i = 0; i < 12; i++) {
      const far = i % 2 ? waist : reach
      const turn = (i * Math.PI) / 6 - Math.PI / 2
      pen.lineTo(middle + Math.cos(turn) * far, middle + Math.sin(turn) * far)
    }
    pen.closePath()
  }
  const gold = ['#fffbd8', [0.3, '#ffd84a'], [0.62, '#f09a12'], '#a85a06'] as const
  const flat = paint(size, size, (pen) => {
    const reach = size * 0.42
    pen.fillStyle = down(pen, 0, size, gold)
    path(pen, reach, reach * 0.56)
    pen.fill()
    for (let i = 0; i < 6; i++) {
      const turn = (i * Math.PI) / 3 - Math.PI / 2
      // Steps of 60 degrees from the same start hit the even corners of the path, so a ball sits
      // on each tip. Tip and ball together reach 0.42 + 0.068 = 0.488 of the size from the middle,
      // which keeps them inside the picture: 66.4 of 68 pixels for a star of 136.
      const at = [middle + Math.cos(turn) * reach, middle + Math.sin(turn) * reach] as const
      pen.fillStyle = around(pen, [at[0] - size * 0.02, at[1] - size * 0.02], size * 0.075, [
        '#fffbd8',
        [0.5, '#ffc93a'],
        '#c06a08',
      ])
      pen.beginPath()
      // An end angle of 7 is more than a full turn of about 6.28, and canvas then draws the whole
      // circle.
      pen.arc(at[0], at[1], size * 0.068, 0, 7)
      pen.fill()
    }
  })
  // Depth grows with the size, so a small badge and a large symbol look equally thick. The enamel
  // is painted after this step and stays flat.
  const body = relief(flat, { depth: size / 22, dark: '#6b2c02', strength: 0.75 })
  return paint(size, size, (pen) => {
    pen.drawImage(body, 0, 0)
    // A round shield of enamel in its middle
    for (const [part, colours] of [
      [0.235, ['#fff6c0', '#d98a12', '#7a3d08']],
      [0.2, ['#ff8a5a', '#d9321c', '#6b0a12']],
    ] as const)
      oval(pen, down(pen, middle - size * part, middle + size * part, colours), [middle, middle], size * part)
    // A small star of five points, with corners 36 degrees apart. Its tips at 0.165 stay inside
    // the red disc of 0.2, whose gold rim is the larger disc of 0.235 showing behind it.
    fill(pen, down(pen, middle - size * 0.16, middle + size * 0.16, ['#ffffff', '#ffdf8a']), () => {
      for (let i = 0; i < 10; i++) {
        const far = size * (i % 2 ? 0.068 : 0.165)
        const turn = (i * Math.PI) / 5 - Math.PI / 2
        pen.lineTo(middle + Math.cos(turn) * far, middle + Math.sin(turn) * far)
      }
    })
  })
}

/** The marshal: a chestnut with hat and star. */
export async function marshal(size = 256): Promise<Picture> {
  const head = toned(await emoji('🐴', 256), [
    '#1d0a2a',
    [0.2, '#4a1a2c'],
    [0.42, '#b8561e'],
    [0.72, '#ffb058'],
    '#fff0cc',
  ])
  const [lit, brim] = [relief(head, { depth: 9, strength: 0.5 }), await hat()]
  const badge = star(84)
  return paint(size, size, (pen) => {
    // Positions below are on a grid of 256, whatever size is asked for; at 150 each unit becomes
    // about 0.59 pixels.
    pen.scale(size / 256, size / 256)
    pen.drawImage(lit, 4, 34, 222, 222)
    pen.drawImage(badge, 118, 176)
    apart(pen, { shadowColor: 'rgba(20,0,10,.6)', shadowBlur: 8, shadowOffsetY: 5 }, () => {
      // The origin moves to the hat's pivot before the turn, so the hat tips about 12.6 degrees to
      // the left around that point and not around the corner of the picture. It is painted last to
      // lie over the head.
      pen.translate(106, 62)
      pen.rotate(-0.22)
      pen.drawImage(brim, -104, -56, 208, 81)
    })
  })
}

/** A bandit on yellow paper. */
export async function wanted(width: number, height: number): Promise<Picture> {
  const bandit = await figure('🦝', 256)
  return paint(width, height, (pen) => {
    // The paper is laid out on 120 by 140, and the two axes scale separately. A size of 112 by 130
    // gives 0.933 and 0.929, so the bandit is hardly distorted; other proportions stretch it.
    pen.scale(width / 120, height / 140)
    pen.fillStyle = down(pen, 0, 140, ['#fff3cc', [0.5, '#f5d795'], '#d69f50'])
    pen.beginPath()
    for (const [x, y] of [
      [3, 5],
      [38, 2],
      [76, 5],
      [117, 2],
      [114, 50],
      [118, 98],
      [115, 138],
      [70, 135],
      [34, 139],
      [4, 135],
      [7, 84],
      [2, 40],
    ] as const)
      pen.lineTo(x, y)
    pen.closePath()
    pen.fill()
    pen.strokeStyle = '#7a4310'
    pen.lineWidth = 2
    pen.stroke()
    pen.fillStyle = '#4a1a08'
    // The face must be loaded by now, because canvas falls back to another font without an error.
    // The 100 passed to fillText squeezes the word if it would be wider.
    pen.font = '23px rye'
    pen.textAlign = 'center'
    pen.fillText('WANTED', 60, 29, 100)
    pen.fillStyle = '#c98b42'
    pen.fillRect(16, 36, 88, 74)
    // The feet of the picture meet the lower edge of the brown panel at 110, while its top at 26
    // rises 10 above the panel.
    pen.drawImage(bandit, 18, 26, 84, 84)
  })
}

/** Stronger than it comes, so that it stands out from its plate. */
const vivid = async (character: string, warmth = 0): Promise<Picture> => {
  const plain = await figure(character, 256)
  return paint(138, 138, (pen) => {
    // The filter acts on what is drawn after it is set, so it must come before drawImage. Warmth
    // is an angle in degrees around the colour wheel.
    pen.filter = `hue-rotate(${warmth}deg) saturate(1.4) brightness(1.15)`
    pen.drawImage(plain, 0, 0, 138, 138)
  })
}

/**
 * The stops at 0.42 and 0.54 lie close together, which gives a sharp change from light to dark
 * like a reflection in metal.
 */
const AMBER: Material = {
  fill: ['#fff6d0', [0.42, '#ffb84a'], [0.54, '#d9600e'], '#ffc066'],
  rim: '#fff4d0',
  edge: '#461502',
}

/** A picture with a word across its foot; both stay within the frame of a win. */
const titled = (picture: Picture, word: string): Picture =>
  paint(176, 150, (pen) => {
    // Centred on 88, half the width: a star of 136 starts at 20 and a poster of 112 at 32. The
    // word comes second so that it lies over the picture's foot.
    pen.drawImage(picture, 88 - picture.width / 2, 2)
    write(pen, word, 88, 143, { size: 46, face: theme.face, material: theme.letters, fit: 160, weight: 0.9 })
  })

/** By symbol id. */
export const symbols: readonly SymbolArt[] = [
  { figure: async () => titled(star(136), 'Wild'), colour: '#ffb02e', size: 0.82 },
  { figure: async () => titled(await wanted(112, 130), 'Bonus'), colour: '#ff6a3a', size: 0.8 },
  { figure: () => marshal(150), colour: '#1f6fe0', shape: 'shield' },
  { figure: () => vivid('🦬', 18), colour: '#0f9a8c', shape: 'shield', size: 0.94 },
  { figure: () => vivid('🦅', 18), colour: '#d0301f', shape: 'shield', size: 0.94 },
  { figure: () => vivid('🚂'), colour: '#e0941a', shape: 'shield', size: 0.86 },
  { figure: () => vivid('🪕'), colour: '#8a35c4', shape: 'shield', size: 0.88 },
  { letter: 'A', colour: '#ff6a4a', material: RUBY },
  { letter: 'K', colour: '#ffb04a', material: AMBER },
  { letter: 'Q', colour: '#c78bff', material: VIOLET },
  { letter: 'J', colour: '#6fd0ff', material: ICE },
  { letter: '10', colour: '#7be07a', material: EMERALD },
]

/** A word as it is painted on boards here. */
export const sign = (pen: Pen, text: string, x: number, y: number, size: number, fit?: number): void =>
  write(pen, text, x, y, { size, face: theme.face, material: GOLD, fit, weight: 0.85 })
