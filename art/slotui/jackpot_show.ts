/*
 * Builds the frames of the jackpot show, each under a name that starts with jp_. Lettering is
 * drawn by sculpted, and name adds a gem, or a crown and wings, around it. These pictures share
 * one canvas size, one middle and one foot line, so layers can be laid over each other at (0, 0)
 * and still line up. The emoji figures arrive asynchronously, which is why the whole build is
 * awaited.
 */
import { around, fade, glow, mix, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { EMERALD, GOLD, ICE, type Material, RUBY, VIOLET, write } from '../recipes/lettering'
import { outlined, relief } from '../recipes/light'
import { type Frames, sequence } from '../recipes/sheet'
import { coin, GOLD_COIN } from './coin'

const [WIDTH, HEIGHT] = [1120, 430]
const MIDDLE = WIDTH / 2
/** Where the letters stand. */
const FOOT = 340

/**
 * The size sets more than the height of the letters: the depth of their sides, the outline and the
 * place of the gem or crown are worked out from it.
 */
interface Name {
  word: string
  size: number
  material: Material
  /** The colour of its sides. */
  side: string
  /** Its gem is turned by so many degrees on the colour circle. */
  gem?: number
}

/** From the smallest pool to the largest. */
const NAMES: Readonly<Record<string, Name>> = {
  mini: { word: 'MINI', size: 170, material: EMERALD, side: '#0b5a2c', gem: -60 },
  minor: { word: 'MINOR', size: 180, material: ICE, side: '#0b3f86', gem: 0 },
  major: { word: 'MAJOR', size: 195, material: RUBY, side: '#7a0822', gem: 150 },
  grand: { word: 'GRAND', size: 220, material: GOLD, side: '#8a4200' },
  lucky: { word: 'LUCKY BONUS', size: 128, material: VIOLET, side: '#3d1280', gem: 80 },
}

/**
 * Places a picture by its centre. The mirroring is set before the rotation, so it flips the turn
 * as well: the two wings both ask for 14 degrees and still come out as a symmetrical pair.
 */
const put = (pen: Pen, picture: Picture, x: number, y: number, turn = 0, mirrored = false) => {
  pen.save()
  pen.translate(x, y)
  if (mirrored) pen.scale(-1, 1)
  pen.rotate((turn * Math.PI) / 180)
  pen.drawImage(picture, -picture.width / 2, -picture.height / 2)
  pen.restore()
}

/** Letters as thick as a wall, lit from the upper left. */
function sculpted(word: string, size: number, material: Material, side: string): Picture {
  const face = relief(
    paint(WIDTH, HEIGHT, (pen) => write(pen, word, MIDDLE, FOOT, { size, face: 'titan', material })),
    { depth: size / 26, strength: 0.55 },
  )
  return paint(WIDTH, HEIGHT, (pen) => {
    Object.assign(pen, { font: `${size}px titan`, textAlign: 'center', lineWidth: size * 0.23 })
    const deep = Math.round(size / 9)
    // Copies run from the deepest to the nearest, so each covers the one below and only a thin
    // step of it stays visible. At size 170 there are 19 of them, and the weight of black falls
    // from 0.6 at the bottom to almost nothing at the top. The lit face goes on last.
    for (let i = deep; i > 0; i--) {
      pen.strokeStyle = mix(side, '#000000', (i / deep) ** 2 * 0.6)
      pen.strokeText(word, MIDDLE, FOOT + i)
    }
    pen.drawImage(face, 0, 0)
  })
}

/** The name of a pool under its gem; the largest has a crown, and wings. */
async function name({ word, size, material, side, gem }: Name): Promise<Picture> {
  const letters = sculpted(word, size, material, side)
  const top = FOOT - size * 0.74
  // Compared with undefined because 0 is a valid turn: a plain truth test would give MINOR the
  // crown and wings.
  if (gem !== undefined) {
    const stone = await figure('💎', size * 0.62)
    // The stone gets a canvas of its own so that the colour filter touches nothing else.
    const tinted = paint(stone.width, stone.height, (pen) => {
      pen.filter = `hue-rotate(${gem}deg) saturate(1.5)`
      pen.drawImage(stone, 0, 0)
    })
    return paint(WIDTH, HEIGHT, (pen) => {
      put(pen, tinted, MIDDLE, top - size * 0.2)
      pen.drawImage(letters, 0, 0)
    })
  }
  const [crown, feathers] = await Promise.all([figure('👑', 190), figure('🪽', 330)])
  const wing = outlined(
    relief(
      paint(350, 350, (pen) => {
        // Feathers asked for at 330 on a canvas of 350 keep a margin of 10, which leaves room for
        // the outline of 3.
        pen.translate(10, 10)
        pen.filter = 'sepia(1) saturate(5) hue-rotate(-12deg) brightness(1.02)'
        pen.drawImage(feathers, 0, 0)
      }),
      { depth: 7, strength: 0.5 },
    ),
    3,
    '#5a2400',
  )
  return paint(WIDTH, HEIGHT, (pen) => {
    put(pen, wing, 170, 196, 14, true)
    put(pen, wing, WIDTH - 170, 196, 14)
    put(pen, outlined(crown, 3, '#4a1200'), MIDDLE, top - 62)
    pen.drawImage(letters, 0, 0)
  })
}

/** White, so that each pool can have it in its own colour. */
const rays = (): Picture =>
  paint(640, 640, (pen) => {
    pen.translate(320, 320)
    pen.fillStyle = around(pen, [0, 0], 320, [fade('#ffffff', 0.85), [0.35, fade('#ffffff', 0.4)], fade('#ffffff', 0)])
    for (let i = 0; i < 16; i++) {
      // The turns add up, and 16 of them by an eighth of pi make a full circle. The gradient turns
      // along, but being round about the origin it looks the same for each ray.
      pen.rotate(Math.PI / 8)
      const wide = i % 2 ? 18 : 34
      pen.beginPath()
      pen.moveTo(0, 0)
      pen.lineTo(320, -wide)
      pen.lineTo(320, wide)
      pen.fill()
    }
  })

/** All that the show for a jackpot consists of, but its amount. */
export async function jackpotShow(): Promise<Frames> {
  // One name that fails to draw rejects the whole show.
  const names = await Promise.all(
    Object.entries(NAMES).map(async ([id, one]) => [`jp_${id}`, { picture: await name(one), stored: 0.7 }] as const),
  )
  return {
    ...Object.fromEntries(names),
    jp_word: { picture: sculpted('JACKPOT', 120, GOLD, '#8a4200'), stored: 0.7 },
    jp_rays: { picture: rays(), stored: 0.5, zoom: 3 },
    jp_light: { picture: paint(256, 256, (pen) => glow(pen, [128, 128], 128, '#ffffff')), stored: 0.5, zoom: 4 },
    jp_glint: paint(120, 120, (pen) => sparkle(pen, [60, 60], 56, '#ffffff')),
    ...sequence('jp_coin_', 12, (at) => ({ picture: coin(110, GOLD_COIN, at), stored: 0.8 })),
  }
}
