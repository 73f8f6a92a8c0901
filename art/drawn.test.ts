/*
 * Checks the drawn files from three sides: a whole game's resources, the packing of a sheet, and
 * the cells of the number fonts. The first two share one function that measures frames against
 * their real page images. Faults are mostly gathered as lists of names and compared with an empty
 * list, so a failing test shows what is wrong.
 */
import { loadImage } from '@napi-rs/canvas'
import { describe, expect, test } from 'vitest'
import type { ParticleFile, SheetFile, SkeletonFile } from '../src/engine/formats'
import { faultOf } from '../src/engine/pictures'
import { DIGITS, DIGITS_X, PANEL_DIGITS, SHARED_DIGITS } from '../src/lib/number_cells'
import { files as cometFox } from '../src/QVR-APP-00005/resource'
import { withSlotResources } from '../src/slotui/slot_resource'
import { draw } from './index'
import { paint } from './recipes/canvas'
import { MARKS, numberFont } from './recipes/number_font'
import { packed } from './recipes/sheet'

const LARGEST = 2048

/** What is wrong with a sheet whose pages are drawn by `page`. */
async function faultsOf(sheet: SheetFile, page: (name: string) => Promise<Buffer | undefined>): Promise<string[]> {
  const pages = await Promise.all(sheet.pages.map(async (name) => loadImage((await page(name))!)))
  const tooLarge = sheet.pages.filter((_, i) => Math.max(pages[i]!.width, pages[i]!.height) > LARGEST)
  // A frame that leaves out `full` and `at` counts as uncut: its full size is its own, with no
  // offset.
  const outside = Object.entries(sheet.frames)
    .filter(([, { page = 0, x, y, w, h, full = [w, h], at = [0, 0] }]) => {
      // Here `page` is the frame's page index, which hides the function of the same name.
      const { width, height } = pages[page]!
      return x < 0 || y < 0 || x + w > width || y + h > height || at[0] + w > full[0] || at[1] + h > full[1]
    })
    .map(([name]) => name)
  return [...tooLarge, ...outside]
}

// The long time limit leaves room for drawing whatever isn't in the cache yet.
test('a game is drawn whole: every file, every frame of every clip', async () => {
  const game = withSlotResources({ ...cometFox, soundStyle: 'common-4lv' })
  const files = [...new Set(Object.values(game.res))].filter((path) => !path.endsWith('.mp3'))
  // Filled by `check` as it runs, so the clips can be tested only after all checks have been
  // awaited.
  const frames = new Set<string>()
  const check = async (path: string): Promise<string[]> => {
    const file = await draw(path)
    if (!file) return [path]
    if (!path.endsWith('.json')) return []
    const beside = (name: string) => path.slice(0, path.lastIndexOf('/') + 1) + name
    const data = JSON.parse(file.toString()) as SheetFile | SkeletonFile | ParticleFile
    // An emitter is known by its `picture` key; that file goes through the same check, while a
    // skeleton has `pictures` and falls through.
    if ('picture' in data) return check(beside(data.picture))
    if ('sheet' in data) {
      const sheet = JSON.parse((await draw(beside(data.sheet)))!.toString()) as SheetFile
      const missing = Object.values(data.pictures).filter(({ frame }) => !sheet.frames[frame])
      const faults = await faultsOf(sheet, (name) => draw(beside(name)))
      return [faultOf(data) ?? [], missing.map(({ frame }) => frame), faults].flat().map((fault) => `${path}: ${fault}`)
    }
    // Only sheets that the game lists itself get here. A skeleton's sheet is handled above and
    // adds no names for clips.
    for (const name in data.frames) frames.add(name)
    return (await faultsOf(data, (name) => draw(beside(name)))).map((fault) => `${path}: ${fault}`)
  }
  expect((await Promise.all(files.map(check))).flat()).toEqual([])

  // Frames count from 01: a prefix `dot` with a count of 3 needs dot01, dot02 and dot03. Clips
  // without a prefix are passed over.
  const incomplete = Object.entries(game.clips).filter(
    ([, clip]) =>
      'prefix' in clip &&
      Array.from({ length: clip.count }, (_, i) => `${clip.prefix}${String(i + 1).padStart(2, '0')}`).some(
        (name) => !frames.has(name),
      ),
  )
  expect(incomplete.map(([name]) => name)).toEqual([])
}, 120_000)

test('a sheet cuts empty edges off, shares pictures and goes on to another page', async () => {
  const dot = paint(100, 60, (pen) => pen.fillRect(30, 20, 10, 5))
  // A function, so that each call makes a separate picture. Two of them stack to 1800 pixels, a
  // third would need 2700, hence the second page expected below.
  const large = () => paint(1500, 900, (pen) => pen.fillRect(0, 0, 1500, 900))
  const files = await packed('some', {
    dot01: { picture: dot, stored: 0.5 },
    dot02: { picture: dot, stored: 0.5, zoom: 1.5 },
    ...Object.fromEntries([1, 2, 3].map((i) => [`large${i}`, large()])),
  })
  const sheet = JSON.parse(files['some.sheet.json']!.toString()) as SheetFile
  const { dot01, dot02 } = sheet.frames
  // Stored at half size, 100 by 60 becomes 50 by 30 and is shown at scale 2; the zoom of 1.5 makes
  // that 3.
  expect(dot01).toMatchObject({ full: [50, 30], scale: 2 })
  expect(dot02).toEqual({ ...dot01, scale: 3 })
  // Uncut, the width would be 50; the ink alone is 10 pixels, or 5 as stored.
  expect(dot01!.w).toBeLessThan(10)
  expect(sheet.pages).toHaveLength(2)
  expect(await faultsOf(sheet, async (name) => files[name])).toEqual([])
})

describe('a number font draws each character where its map looks for it', () => {
  test.each([
    ['amount', DIGITS, '0123456789.,'],
    ['times', DIGITS_X, '0123456789X.,'],
    ['panel', PANEL_DIGITS, '0123456789.,:+/%$xKMBT'],
    ['page', SHARED_DIGITS, '0123456789.,:+/%$xKMBT'],
  ] as const)('%s', (marks, map, characters) => {
    const [width, height] = [20, 60]
    const pen = numberFont({ cell: [width, height], marks: MARKS[marks] }).getContext('2d')
    /** Ink in the columns of a cell's left or right edge tells that a character reaches into its neighbour. */
    const ink = (x: number, wide: number) =>
      pen.getImageData(x, 0, wide, height).data.filter((value, i) => i % 4 === 3 && value > 128).length
    for (const character of characters) {
      const cells = map[character]!
      // A character may take several cells in a row: one that starts at cell 10 and has two begins
      // at 200 and is 40 wide.
      const [left, room] = [cells[0]! * width, cells.length * width]
      // Looks at the middle half, so an empty or badly shifted cell fails.
      expect(ink(left + room / 4, room / 2), character).toBeGreaterThan(10)
      expect(ink(left, 1) + ink(left + room - 1, 1), `${character} stays in its cells`).toBe(0)
    }
  })
})
