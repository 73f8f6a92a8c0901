/** Draws files and puts them on one sheet to look at: `npx tsx art/preview.ts out.png QVR-APP-00005/logo panel`. */
import { writeFile } from 'node:fs/promises'
import { loadImage } from '@napi-rs/canvas'
import type { SheetFile } from '../src/engine/formats'
import { draw, paths } from './index'
import { type Picture, paint } from './recipes/canvas'

/**
 * Without any wanted part no path matches, and the sheet stays empty.
 */
const [out = 'art.png', ...wanted] = process.argv.slice(2)
const shown: { name: string; picture: Picture }[] = []
for (const path of paths().filter((path) => wanted.some((part) => path.includes(part)))) {
  const file = (await draw(path))!
  const kilobytes = (bytes: Buffer) => `${(bytes.length / 1024).toFixed(1)} KB`
  const add = async (name: string, bytes: Buffer) => {
    const image = await loadImage(bytes)
    shown.push({
      name: `${name} ${image.width} x ${image.height}, ${kilobytes(bytes)}`,
      picture: paint(image.width, image.height, (pen) => pen.drawImage(image, 0, 0)),
    })
  }
  if (path.endsWith('.webp')) await add(path, file)
  else {
    // For a path ending in /glow.sheet.json the stem ends in /glow. If no sheet can be drawn for
    // it, glow.particle.webp is taken as the only page.
    const stem = path.replace(/\.\w+\.json$/, '')
    const sheet = await draw(`${stem}.sheet.json`)
    const pages = sheet ? (JSON.parse(sheet.toString()) as SheetFile).pages : [`${stem.split('/').pop()}.particle.webp`]
    for (const page of pages) {
      // Page names lack the folder, so that of the JSON file is put in front.
      const name = `${path.slice(0, path.lastIndexOf('/') + 1)}${page}`
      await add(name, (await draw(name))!)
    }
  }
}

const WIDTH = 1600
const rows: { top: number; items: typeof shown; height: number }[] = []
/**
 * A full row at the start makes the first picture open a row, so the lookup of the last row below
 * always finds one.
 */
let left = WIDTH
let top = 0
for (const item of shown) {
  // At least 150 wide to give the caption room, with 26 below for its line.
  const [width, height] = [Math.min(WIDTH, Math.max(item.picture.width, 150)) + 12, item.picture.height + 26]
  if (left + width > WIDTH) {
    top += rows.at(-1)?.height ?? 0
    rows.push({ top, items: [], height: 0 })
    left = 0
  }
  const row = rows.at(-1)!
  row.items.push(item)
  row.height = Math.max(row.height, height)
  left += width
}
/**
 * The last row's top plus its height; with no rows, a height of 1.
 */
const sheet = paint(WIDTH, top + (rows.at(-1)?.height ?? 1), (pen) => {
  pen.fillStyle = '#3d3a52'
  pen.fillRect(0, 0, WIDTH, 1e5)
  pen.font = '11px paytone'
  for (const row of rows) {
    let x = 0
    for (const { name, picture } of row.items) {
      const wide = Math.min(WIDTH, picture.width)
      pen.drawImage(picture, x, row.top, wide, (picture.height * wide) / picture.width)
      pen.fillStyle = '#fff'
      pen.fillText(name.split('/').slice(1).join('/'), x + 2, row.top + picture.height + 16)
      // This step must match the width reckoned above, or pictures would overlap or leave the row.
      x += Math.max(wide, 150) + 12
    }
  }
})
await writeFile(out, sheet.toBuffer('image/png'))
console.log(`${shown.length} pictures on ${out}`)
process.exit(0)
