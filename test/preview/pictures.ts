/*
 * Draws the preview's pictures in memory and hands them out by path, so no image files are needed.
 * A request enters at `answer`, which looks for a JSON description first and then for a picture,
 * whose entry holds a size and a drawing function. Most of those functions come from small makers
 * that take a colour or letters and return the drawing. They change the pen they are given and do
 * not put it back, so a drawing that uses one several times must save and restore around it. The
 * cell layouts here must agree with the fonts and sheets that cut the pictures up.
 */
import { createCanvas, type SKRSContext2D } from '@napi-rs/canvas'

type Draw = (pen: SKRSContext2D, width: number, height: number) => void

/**
 * The fill colour is whatever the caller left on the pen, so set `fillStyle` before calling. The
 * outline goes first and the fill over it, which leaves only its outer half in view: at size 30
 * the line is 5 wide and 2.5 of it shows.
 */
const text = (letters: string, x: number, y: number, size: number) => (pen: SKRSContext2D) => {
  pen.font = `bold ${size}px sans-serif`
  pen.textAlign = 'center'
  pen.textBaseline = 'middle'
  pen.lineWidth = size / 6
  pen.lineJoin = 'round'
  pen.strokeStyle = '#5a1d00'
  pen.strokeText(letters, x, y)
  pen.fillText(letters, x, y)
}

const plate =
  (color: string, letters = ''): Draw =>
  (pen, width, height) => {
    pen.fillStyle = color
    pen.beginPath()
    pen.roundRect(2, 2, width - 4, height - 4, 14)
    pen.fill()
    pen.strokeStyle = '#fff'
    pen.lineWidth = 3
    pen.stroke()
    pen.fillStyle = '#fff'
    // The letters stand in the upper half, so that a picture that is upside down shows.
    text(letters, width / 2, height * 0.4, Math.min(30, height / 2))(pen)
  }

/**
 * Moves the pen's origin to the middle and may squeeze it, and leaves it so. `text` below can
 * therefore write at 0, 0, but whoever draws a second coin has to restore the pen in between.
 */
const coin =
  (squeeze = 1, color = '#ffc61a'): Draw =>
  (pen, width, height) => {
    pen.translate(width / 2, height / 2)
    // Without the lower limit a coin seen edge-on would have a width of 0 and vanish from its
    // frame.
    pen.scale(Math.max(0.15, squeeze), 1)
    pen.fillStyle = color
    pen.beginPath()
    // An arc to 7 radians is more than a full turn of about 6.28, so the circle is closed. The
    // radius stops 3 short of the edge to leave room for the outer 2 pixels of the line.
    pen.arc(0, 0, width / 2 - 3, 0, 7)
    pen.fill()
    pen.strokeStyle = '#8a5200'
    pen.lineWidth = 4
    pen.stroke()
    pen.fillStyle = '#fff'
    text('$', 0, 0, height * 0.6)(pen)
  }

/** Two cells for each digit, then a cell for each mark. */
const digits: Draw = (pen, width, height) => {
  // At a width of 480 a cell is 20. The digit 3 is centred at 7 × 20 = 140 and fills cells 6 and
  // 7, the point is centred at 410 in cell 20, and the last cell stays empty.
  const cell = width / 24
  pen.fillStyle = '#ffe14d'
  for (let digit = 0; digit < 10; digit++) text(String(digit), (digit * 2 + 1) * cell, height / 2, height * 0.9)(pen)
  ;['.', ',', ':'].forEach((mark, i) => {
    text(mark, (20.5 + i) * cell, height / 2, height * 0.9)(pen)
  })
}

/** Cells for the digits, two each, and one for each sign behind them; two for a letter. */
const numbers =
  (cell: number, signs: string): Draw =>
  (pen, _width, height) => {
    pen.fillStyle = '#ffe14d'
    // Counts cells, not letters, because the letters differ in width. For `,.KMBT` the sum is 20
    // for the digits, 2 for the marks and 8 for the letters, so that picture has to be 30 cells
    // wide.
    let at = 0
    for (const letter of `0123456789${signs}`) {
      const cells = /\w/.test(letter) ? 2 : 1
      pen.save()
      // As narrow as its cells ask for
      pen.translate((at + cells / 2) * cell, height / 2)
      // Only narrows, never widens. With a cell of 41 and a height of 167 the factor is 123 / 167,
      // about 0.74; with 19 and 52 it would be above 1 and stays 1.
      pen.scale(Math.min(1, (3 * cell) / height), 1)
      text(letter, 0, 0, height * 0.8)(pen)
      pen.restore()
      at += cells
    }
  }

const bolt: Draw = (pen, width, height) => {
  pen.lineWidth = 10
  pen.strokeStyle = '#dff4ff'
  pen.shadowColor = '#4aa8ff'
  pen.shadowBlur = 24
  pen.beginPath()
  // Thirteen points, each in the middle of its own thirteenth of the width, jump between 0.28 and
  // 0.72 of the height. Even ones are the upper ones, since y runs down on a canvas.
  for (let i = 0; i <= 12; i++) pen.lineTo((width * (i + 0.5)) / 13, height * (0.5 + (i % 2 ? 0.22 : -0.22)))
  pen.stroke()
}

const glow: Draw = (pen, width, height) => {
  // The light reaches nothing at half the width, and beyond that the last stop goes on, so the
  // corners stay clear.
  const light = pen.createRadialGradient(width / 2, height / 2, 0, width / 2, height / 2, width / 2)
  light.addColorStop(0, 'rgba(255,225,77,.9)')
  light.addColorStop(1, 'rgba(255,225,77,0)')
  pen.fillStyle = light
  pen.fillRect(0, 0, width, height)
}

const PRIZES = { mini: '#0f9c4a', minor: '#1478d0', major: '#d01440', grand: '#d98a08' }

/** What jackpots show that no game has yet. */
const JACKPOTS: typeof PICTURES = {
  'jp_meter.png': [
    540,
    120,
    (pen, width, height) => {
      plate('#2a0d4a')(pen, width, height)
      // The first two names go left and the last two right, odd ones above: GRAND over MAJOR at x
      // 80, MINOR over MINI at x 360. They are white because `plate` leaves that fill on the pen.
      for (const [i, name] of ['MAJOR', 'GRAND', 'MINI', 'MINOR'].entries())
        text(name, 80 + (i > 1 ? 280 : 0), i % 2 ? 35 : 90, 20)(pen)
    },
  ],
  ...Object.fromEntries(
    Object.entries(PRIZES).flatMap(([name, color]) => [
      [
        `jp_${name}.png`,
        [
          540,
          120,
          (pen, width, height) => {
            plate(color)(pen, width, height)
            text(name.toUpperCase(), 110, 60, 40)(pen)
          },
        ],
      ],
      [`jp_${name}_up.png`, [540, 120, plate('rgba(255,255,255,.35)')]],
    ]),
  ),
  'jp_win_mask.png': [900, 460, plate('rgba(0,0,0,.6)')],
  'jp_win_bg.png': [860, 500, plate('#5a1478')],
  'jp_win_logo.png': [500, 90, plate('#d98a08', 'JACKPOT')],
  ...Object.fromEntries(['a', 'b', 'c'].map((name) => [`jp_winlightning_${name}.png`, [900, 200, bolt]])),
  'number_jp.png': [19 * 24, 52, numbers(19, '.,/%')],
  'number_jp_win.png': [41 * 24, 167, numbers(41, '.,/%')],
  ...Object.fromEntries(
    (
      [
        ['567', 215, 52],
        ['8', 350, 68],
        ['9', 370, 78],
      ] as const
    ).flatMap(([row, width, height]) => [
      [`jp_ambrel_under_${row}.png`, [width, height, plate('#274b8f')]],
      [`jp_ambrel_flash_${row}.png`, [width, height, plate('#ffd34d')]],
      [
        `jp_ambrel_frame_${row}.png`,
        [width, height, (pen) => text(row === '567' ? '' : row, 30, height / 2, height * 0.6)(pen)],
      ],
    ]),
  ),
  'jp_ambrel_meter_word.png': [100, 130, plate('#3d2a7a', 'BALLS')],
  'jp_ambrel_banner_bg.png': [170, 100, plate('#1b2440')],
  ...Object.fromEntries(
    ['5 WIN', '9 = x1000', 'COLLECT'].map((words, i) => [
      `jp_ambrel_banner_${i + 1}.png`,
      [170, 100, plate('#8a2a5a', words)],
    ]),
  ),
  'jp_ambrel_effects.png': [400, 400, glow],
  'jp_ambrel_win_logo.png': [500, 90, plate('#d98a08', 'BALL JACKPOT')],
  'promotional_Banner_bg.png': [170, 100, plate('#1b2440')],
  ...Object.fromEntries(
    [2, 3, 10].map((times) => [`promotional_Banner_X${times}.png`, [170, 100, plate('#c2185f', `x${times}`)]]),
  ),
  'help_number2.png': [11 * 30, 28, numbers(11, ',.KMBT')],
  'number_ambrel_grade.png': [72 * 24, 200, numbers(72, '.,/%')],
  'number_ambrel_win.png': [40 * 24, 141, numbers(40, '.,/%')],
  'panel_button.png': [150, 56, plate('#1f7a3d')],
  'panel_ground.png': [1280, 88, plate('#2a0d4a')],
}

/** The pictures that the preview page asks for: size and drawing by path. */
const PICTURES: Record<string, [width: number, height: number, draw: Draw]> = {
  'digits.png': [480, 44, digits],
  'button.png': [200, 80, plate('#1f7a3d', 'PRESS')],
  'pressed.png': [200, 80, plate('#0f3d1e', 'DOWN')],
  'disabled.png': [200, 80, plate('#777', 'OFF')],
  'panel.png': [120, 120, plate('#3d2a7a')],
  'row.png': [280, 60, plate('#274b8f')],
  'portrait.png': [90, 90, plate('#7a7a7a', '?')],
  'face.png': [
    300,
    200,
    (pen, w, h) => {
      const sky = pen.createLinearGradient(0, 0, 0, h)
      sky.addColorStop(0, '#ff5a5a')
      sky.addColorStop(1, '#5a5aff')
      pen.fillStyle = sky
      pen.fillRect(0, 0, w, h)
    },
  ],
  'mask.png': [
    90,
    90,
    (pen, w, h) => {
      pen.fillStyle = '#fff'
      pen.beginPath()
      pen.arc(w / 2, h / 2, w / 2, 0, 7)
      pen.fill()
    },
  ],
  'soft.png': [
    300,
    200,
    (pen) => {
      // The alpha falls evenly from 1 in the middle to 0 at 100 pixels out, so it is a half at 50.
      // The test of the `masked` screen measures just these three places.
      const light = pen.createRadialGradient(150, 100, 0, 150, 100, 100)
      light.addColorStop(0, '#000')
      light.addColorStop(1, 'rgba(0,0,0,0)')
      pen.fillStyle = light
      pen.fillRect(0, 0, 300, 200)
    },
  ],
  'star.png': [
    64,
    64,
    (pen, w) => {
      pen.fillStyle = '#fff7a8'
      pen.translate(w / 2, w / 2)
      pen.beginPath()
      // Ten corners, 36 degrees apart, alternate between the outer radius (30.72 at a width of 64)
      // and the inner one (12.8). The minus before the cosine makes the first point straight up;
      // `fill` closes the shape.
      for (let i = 0; i < 10; i++) {
        const radius = i % 2 ? w * 0.2 : w * 0.48
        pen.lineTo(Math.sin((i * Math.PI) / 5) * radius, -Math.cos((i * Math.PI) / 5) * radius)
      }
      pen.fill()
    },
  ],
  'disc.png': [300, 300, coin(1, '#2d6fb0')],
  'token1.png': [90, 90, coin()],
  'token2.png': [90, 90, coin(1, '#e0e0e0')],
  'token3.png': [90, 90, coin(1, '#ff8a3d')],
  'bar.png': [240, 30, plate('#d2921b')],
  'cut.png': [
    260,
    80,
    (pen) => {
      // Draws a coin as if on a canvas of 60 by 60 whose upper left corner is at x, y. Saving and
      // restoring keeps one coin's shift and scale from adding to the next.
      const ball = (x: number, y: number, scale: number) => {
        pen.save()
        pen.translate(x, y)
        pen.scale(scale, scale)
        coin()(pen, 60, 60)
        pen.restore()
      }
      // These places must match the frames in `cut.sheet.json`. The first coin sits off centre in
      // a frame of 120 by 80, at 50, 5; the second is the same coin without its margins; the third
      // is half as large, so its offset of 25, 2.5 doubles to the same place.
      ball(50, 5, 1)
      ball(140, 0, 1)
      ball(220, 0, 0.5)
    },
  ],
  'sheet.png': [
    512,
    64,
    (pen) => {
      // Eight steps of 22.5 degrees make half a turn. The widths run 1, 0.92, 0.71, 0.38, then the
      // least width, and back up, so the ninth step would equal the first and the clip loops
      // without a jump.
      for (let i = 0; i < 8; i++) {
        pen.save()
        pen.translate(i * 64, 0)
        coin(Math.abs(Math.cos((i * Math.PI) / 8)))(pen, 64, 64)
        pen.restore()
      }
    },
  ],
}

/**
 * Plain objects that `answer` turns into JSON. They name their pages and sheets by path, so each
 * such path needs an entry here or among the pictures.
 */
const FILES: Record<string, unknown> = {
  // The same picture whole, with its empty edges cut off, and stored at half its size.
  'cut.sheet.json': {
    pages: ['cut.png'],
    frames: {
      whole: { x: 0, y: 0, w: 120, h: 80 },
      trimmed: { x: 140, y: 0, w: 60, h: 60, full: [120, 80], at: [50, 5] },
      small: { x: 220, y: 0, w: 30, h: 30, full: [60, 40], at: [25, 2.5], scale: 2 },
    },
  },

  'coin.sheet.json': {
    pages: ['sheet.png'],
    frames: Object.fromEntries(
      Array.from({ length: 8 }, (_, i) => [`coin0${i + 1}`, { x: i * 64, y: 0, w: 64, h: 64 }]),
    ),
  },
  'arm.skel.json': {
    sheet: 'coin.sheet.json',
    bones: [
      { name: 'root' },
      { name: 'upper', parent: 'root', x: 0, y: 60 },
      { name: 'hand', parent: 'upper', x: 80, y: 0 },
    ],
    slots: [
      { name: 'body', bone: 'root', picture: 'coin' },
      { name: 'elbow', bone: 'upper', picture: 'coin' },
      { name: 'hand', bone: 'hand', picture: 'small' },
    ],
    pictures: { coin: { frame: 'coin01' }, small: { frame: 'coin01', scaleX: 0.5, scaleY: 0.5 } },
    animations: {
      wave: {
        length: 1,
        bones: {
          upper: {
            turn: [
              [0, 0, 'inOut'],
              [0.5, -90, 'inOut'],
              [1, 0],
            ],
          },
        },
      },
    },
  },
}

/** What the server answers for a path below the preview's resource folder. */
export function answer(path: string): { type: string; body: Buffer | string } | undefined {
  const file = FILES[path]
  if (file) return { type: 'application/json', body: JSON.stringify(file) }
  const picture = PICTURES[path] ?? JACKPOTS[path]
  // An unknown path gives `undefined` and not an error; the `widgets` screen asks for one on
  // purpose.
  if (!picture) return undefined
  const [width, height, draw] = picture
  // A fresh canvas for each request means that what a drawing leaves on its pen cannot reach the
  // next picture.
  const canvas = createCanvas(width, height)
  draw(canvas.getContext('2d'), width, height)
  return { type: 'image/png', body: canvas.toBuffer('image/png') }
}
