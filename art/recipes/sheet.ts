import type { SheetFile, SheetFrame } from '../../src/engine/formats'
import { pack } from '../../src/engine/packing'
import { type Picture, paint } from './canvas'
import { type Files, json, type Recipe, scaled, stemOf } from './files'

export interface Frame {
  /** Frames that show the same picture share its place in the sheet. */
  picture: Picture
  /** Stored at this part of its size; glows and quick movements don't need all their pixels. */
  stored?: number
  /** Shown this much larger than it was drawn. */
  zoom?: number
}
export type Frames = Record<string, Frame | Picture>

const GAP = 2

/** Pictures packed into few, `.sheet.json` with its pages: `sheet(async () => ({ star01: paint(...) }))`. */
export function sheet(draw: () => Frames | Promise<Frames>, quality = 80): Recipe {
  return async (name) => packed(stemOf(name), await draw(), quality)
}

/** The frames of an animation by their names: `sequence('star_', 12, (at) => ...)`, `at` running from 0 towards 1. */
export function sequence(prefix: string, count: number, draw: (at: number, index: number) => Frame | Picture): Frames {
  return Object.fromEntries(
    Array.from({ length: count }, (_, i) => [`${prefix}${String(i + 1).padStart(2, '0')}`, draw(i / count, i)]),
  )
}

/** A sequence whose pictures last for some frames each: half as much to load, and nobody sees it. */
export function held(
  prefix: string,
  count: number,
  frames: number,
  stored: number,
  draw: (at: number, index: number) => Picture,
): Frames {
  let last: Picture | undefined
  return sequence(prefix, count, (at, i) => {
    if (i % frames === 0 || !last) last = draw(at, i)
    return { picture: last, stored }
  })
}

/** The first frame as it is shown. */
export async function firstFrame(frames: Frames | Promise<Frames>): Promise<Picture> {
  const [frame] = Object.values(await frames)
  return 'picture' in frame! ? scaled(frame.picture, frame.zoom ?? 1) : frame!
}

interface Place {
  picture: Picture
  full: [number, number]
  /** What is left when empty edges are cut off. */
  left: number
  top: number
  width: number
  height: number
  page: number
  x: number
  y: number
}

/** Packs frames into pages and answers all files. */
export async function packed(stem: string, frames: Frames, quality = 80): Promise<Files> {
  const places = new Map<string, Place>()
  const known = new Map<Picture, number>()
  const idOf = (picture: Picture, stored: number) => {
    if (!known.has(picture)) known.set(picture, known.size)
    return `${known.get(picture)} ${stored}`
  }
  const list = Object.entries(frames).map(([name, frame]) => {
    const { picture, stored = 1, zoom = 1 } = 'picture' in frame ? frame : { picture: frame }
    const id = idOf(picture, stored)
    if (!places.has(id)) places.set(id, trimmed(scaled(picture, stored)))
    return { name, id, scale: zoom / stored }
  })
  const pages = arrange([...places.values()])

  const out: SheetFile = { pages: pages.map((_, i) => pageName(stem, i)), frames: {} }
  for (const { name, id, scale } of list) {
    const { page, x, y, width: w, height: h, full, left, top } = places.get(id)!
    const frame: SheetFrame = { x, y, w, h }
    if (page) frame.page = page
    if (full[0] !== w || full[1] !== h) Object.assign(frame, { full, at: [left, top] })
    if (scale !== 1) frame.scale = scale
    out.frames[name] = frame
  }
  const drawn = await Promise.all(
    pages.map(({ width, height, places }) =>
      paint(width, height, (pen) => {
        for (const { picture, left, top, width: w, height: h, x, y } of places)
          pen.drawImage(picture, left, top, w, h, x, y, w, h)
      }).encode('webp', quality),
    ),
  )
  return { [`${stem}.sheet.json`]: json(out), ...Object.fromEntries(drawn.map((page, i) => [pageName(stem, i), page])) }
}

const pageName = (stem: string, page: number) => `${stem}.page${page + 1}.webp`

/** What fills the frame has a page of its own: beside it much would stay free. */
const fillsFrame = ({ width, height }: Place) => width === 1280 && height === 720

function arrange(places: Place[]): { width: number; height: number; places: Place[] }[] {
  const large = places.filter(fillsFrame)
  const others = places.filter((one) => !fillsFrame(one))
  const { pages, spots } = pack(others, GAP)
  large.forEach((place, page) => {
    place.page = page
  })
  others.forEach((place, i) => {
    const { page, x, y } = spots[i]!
    Object.assign(place, { page: large.length + page, x, y })
  })
  return [...large, ...pages].map(({ width, height }, page) => ({
    width,
    height,
    places: places.filter((place) => place.page === page),
  }))
}

function trimmed(picture: Picture): Place {
  const { width, height } = picture
  const { data } = picture.getContext('2d').getImageData(0, 0, width, height)
  let [left, top, right, bottom] = [width, height, -1, -1]
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++)
      if (data[(y * width + x) * 4 + 3]! > 3) {
        if (x < left) left = x
        if (x > right) right = x
        if (y < top) top = y
        bottom = y
      }
  if (right < 0) [left, top, right, bottom] = [0, 0, 0, 0]
  return {
    picture,
    full: [width, height],
    left,
    top,
    width: right - left + 1,
    height: bottom - top + 1,
    page: 0,
    x: 0,
    y: 0,
  }
}
