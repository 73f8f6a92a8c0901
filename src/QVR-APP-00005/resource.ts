import type { ClipEntry } from '../engine'

/** The game's pictures and sounds by key. */
export const res: Record<string, string> = {}

/** Frame animations by name. */
export const animation: Record<string, ClipEntry> = {}
