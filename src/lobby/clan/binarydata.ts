import { drawing, type Packs } from '../../engine'
import { dbgLog } from '../../lib/dbg_log'
import type { App } from '../../ui/app'

/** Fetches a file as bytes; answers nothing when that fails. */
export async function getBinaryData(packs: Packs, path: string): Promise<Uint8Array | undefined> {
  try {
    return new Uint8Array(await (await packs.read(path)).arrayBuffer())
  } catch (error) {
    dbgLog(`loadBinary Error::${error}`)
    return undefined
  }
}

/** Which land of the map lies where; fetched once. */
export async function getMapBinaryData({ engine, pfm }: App): Promise<void> {
  if (!drawing || pfm.getMapTouchRange()) return
  const bytes = await getBinaryData(engine.packs, 'map/mapbin.bin')
  if (bytes) pfm.setAccInf('maptouchrange', bytes)
}

const CELL = 10
const [COLUMNS, ROWS] = [128, 72]

/** The chapter whose land lies at a place of the screen, 0 for none: half a byte for each square of ten pixels. */
export function chapterAt(map: Uint8Array | null, x: number, y: number): number {
  const [column, row] = [Math.floor(x / CELL), Math.floor(y / CELL)]
  if (!map || column < 0 || column >= COLUMNS || row < 0 || row >= ROWS) return 0
  const byte = map[(row * COLUMNS + column) >> 1] ?? 0
  return column % 2 ? byte & 15 : byte >> 4
}
