/*
 * Draws the pictures for festive moments: words set from woollen letters along a curve, soft
 * lights, and small objects gathered in a table under generated names. The written words and the
 * two drawn signs both go through `row`, which places finished letter pictures by the widths it is
 * given. The lights and objects are handed out as functions, so this code paints nothing when it
 * is imported. Some of the objects wait for their picture and give a promise, so whoever calls
 * them has to await the result.
 */
import { Path2D } from '@napi-rs/canvas'
import { apart, around, down, fade, fill, glow, oval, type Picture, paint, sparkle } from '../recipes/canvas'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET } from '../recipes/lettering'
import { halo, silhouette } from '../recipes/light'
import { bird } from './bird'
import { WOOLS } from './moving'
import { purl } from './sheep'
import { cap, heart, jumper, letter, mittens, socks, soft, woollen, yarn } from './theme'

const YARNS: readonly Material[] = [RUBY, GOLD, EMERALD, ICE, VIOLET]

/** Words of wool, each letter of another colour, on a bow. */
export function title(text: string, size: number, bow = 10): Picture {
  // Measuring text needs a pen with the font set, so a canvas of one pixel is made for it. The
  // font has to be the one `letter` draws with, or the spacing no longer fits the glyphs. A space
  // is not measured: it takes 0.34 of the size, about 42 at size 124.
  const wide = (one: string) => {
    let width = size * 0.34
    if (one !== ' ')
      paint(1, 1, (pen) => {
        pen.font = `${size}px titan`
        width = pen.measureText(one).width + size * 0.05
      })
    return width
  }
  return row(
    [...text].map((one, i) => ({
      picture: one === ' ' ? undefined : letter(one, YARNS[i % YARNS.length]!, size),
      wide: wide(one),
    })),
    size,
    bow,
  )
}

function row(letters: readonly { picture?: Picture; wide: number }[], size: number, bow: number): Picture {
  // A quarter of `size` stays free on either side of the letters, and the height grows by `bow` so
  // that the outer letters have room to sink.
  const whole = letters.reduce((sum, { wide }) => sum + wide, 0)
  return paint(whole + size * 0.5, size * 1.35 + bow, (pen) => {
    let x = size * 0.25
    for (const [i, { picture, wide }] of letters.entries()) {
      const middle = x + wide / 2
      x += wide
      // A space has already moved `x` on by now, so it leaves its gap and nothing is drawn.
      if (!picture) continue
      // Runs from -1 at the left edge of the picture to 1 at the right. In a picture 400 wide, a
      // letter whose middle is at 300 gets 0.5, and with a bow of 16 it sinks by 0.5 * 0.5 * 16 =
      // 4. The tilt grows with the same value, so letters lean along the curve, and neighbours
      // also rock a little in turn.
      const far = (2 * middle) / (whole + size * 0.5) - 1
      apart(pen, { shadowColor: 'rgba(40,0,50,.7)', shadowBlur: 9, shadowOffsetY: 5 }, () => {
        pen.translate(middle, size * 0.66 + far * far * bow)
        pen.rotate(far * bow * 0.006 + (i % 2 ? 0.04 : -0.04))
        pen.drawImage(picture, -picture.width / 2, -picture.height / 2)
      })
    }
  })
}

// Five of a kind

export const fiveWords = (): Picture => title('Five alike!', 124, 16)

/** "Five the same" in Chinese, as one would lay it with a thick thread; each sign is 100 wide and high. */
const SIGNS = ['M16 14H84M48 14L36 86M22 47H74L70 86M8 86H92', 'M13 94V11H87V90H74M33 32H67M33 52H67V78H33Z']

export const fiveSigns = (): Picture => {
  const size = 190
  const signs = SIGNS.map((strokes, i) => {
    const material = YARNS[i]!
    return woollen(material, size, (pen) => {
      pen.translate(size * 0.2, size * 0.14)
      // The strokes are given in units of 100, so at size 190 the scale is about 1.73 and a sign
      // is 173 wide. Together with the shift this leaves a margin on the canvas of `woollen` for
      // the seam. The gradient and line width set below are in stroke units too.
      pen.scale(size / 110, size / 110)
      pen.strokeStyle = down(pen, 0, 100, material.fill)
      pen.lineWidth = 12
      pen.lineCap = pen.lineJoin = 'round'
      pen.stroke(new Path2D(strokes))
    })
  })
  const letters = [...signs, letter('!', YARNS[4]!, size)]
  // A picture from `woollen` is 1.31 sizes wide, more than the 1.08 given here, so the empty
  // margins of neighbours overlap and the signs stand close.
  return row(
    letters.map((picture, i) => ({ picture, wide: size * (i < signs.length ? 1.08 : 0.5) })),
    size,
    16,
  )
}

/** It is shown five times as large. */
export const glowOf = (draw: () => Picture) => (): Picture => {
  const words = draw()
  return paint(words.width / 5, words.height / 5, (pen) => {
    // The picture is a fifth of the words, so this blur looks like 7.5 pixels once it is enlarged.
    pen.filter = 'blur(1.5px)'
    pen.drawImage(silhouette(words, '#fff3c0'), 0, 0, words.width / 5, words.height / 5)
  })
}
export const light = (width: number, height: number, colour: string) => (): Picture =>
  paint(width, height, (pen) => {
    pen.translate(width / 2, height / 2)
    // Squashes the round light into an ellipse that touches all four edges: at 300 by 150 the
    // scale is 0.5, and the radius of 150 becomes 75 in height. The square filled below is shrunk
    // in the same way and covers the picture exactly.
    pen.scale(1, height / width)
    pen.fillStyle = around(pen, [0, 0], width / 2, [fade(colour, 0.95), [0.4, fade(colour, 0.6)], fade(colour, 0)])
    pen.fillRect(-width / 2, -width / 2, width, width)
  })
export const beams = (): Picture =>
  paint(900, 520, (pen) => {
    pen.translate(450, 260)
    for (let i = 0; i < 14; i++) {
      // The turns add up, and fourteen steps of a seventh of pi make one full circle.
      pen.rotate(Math.PI / 7)
      fill(pen, around(pen, [0, 0], 440, ['rgba(255,240,180,.85)', 'rgba(255,120,170,0)']), () => {
        pen.moveTo(0, 0)
        pen.lineTo(440, -40)
        pen.lineTo(440, 40)
      })
    }
  })

// What flies out of a large win

const button = (colour: string) => (): Picture => {
  const flat = paint(64, 64, (pen) => {
    oval(pen, around(pen, [24, 20], 52, ['#ffffff', [0.3, colour], '#4a0a4a']), [32, 32], 28)
    pen.strokeStyle = 'rgba(255,255,255,.65)'
    pen.lineWidth = 3
    pen.beginPath()
    // An end angle of 7 is more than two pi, which closes the circle; the other round shapes here
    // use the same shortcut.
    pen.arc(32, 32, 20, 0, 7)
    pen.stroke()
    pen.strokeStyle = '#fff6e0'
    pen.lineWidth = 4
    for (const side of [-1, 1]) {
      pen.beginPath()
      pen.moveTo(32 - side * 6, 26)
      pen.lineTo(32 + side * 6, 38)
      pen.stroke()
    }
  })
  return flat
}
/** A crocheted flower. */
const flower = (colour: string) => (): Picture =>
  soft(
    paint(100, 100, (pen) => {
      pen.translate(50, 50)
      pen.fillStyle = colour
      for (let i = 0; i < 6; i++) {
        pen.rotate(Math.PI / 3)
        pen.beginPath()
        pen.ellipse(0, -26, 16, 20, 0, 0, 7)
        pen.fill()
      }
      oval(pen, '#ffe25a', [0, 0], 15)
    }),
    6,
  )
/**
 * The place of a drawer in this table becomes its name: the socks, second in the row with index 3,
 * are `shoot_obj3_1`. Moving a row or an entry therefore renames pictures, and new ones are best
 * added at the end.
 */
const KINDS: readonly (readonly (() => Picture | Promise<Picture>)[])[] = [
  WOOLS.map(button),
  [() => yarn(130, 0.4, false)],
  [() => heart(80), flower('#ff9ad0'), flower('#8ad0ff')],
  [() => mittens(110), () => socks(110), () => cap(110)],
  [() => jumper(120), () => yarn(110)],
  [() => bird(), () => heart(110)],
  [() => purl(180, 'laughs'), () => purl(180, 'winks')],
]
export const thrown = Object.fromEntries(
  KINDS.flatMap((kind, i) => kind.map((draw, k) => [`shoot_obj${i}_${k}`, draw] as const)),
)

/** Light that bursts behind a piece that is knitted anew. */
export const changeLight = (): Picture =>
  paint(150, 150, (pen) => {
    glow(pen, [75, 75], 74, '#ffb04a')
    sparkle(pen, [75, 75], 70, '#fff0b0', 0.3)
  })

/**
 * The longest of the three texts is set at 140 instead of 150, which holds back its width.
 */
export const bigWin = {
  big_win_text: () => halo(title('Big win!', 150), 8, '#fff3c0', 0.6),
  mega_win_text: () => halo(title('Mega win!', 150), 8, '#fff3c0', 0.6),
  super_win_text: () => halo(title('Super win!', 140), 8, '#fff3c0', 0.6),
}
