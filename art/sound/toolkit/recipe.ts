import { createHash } from 'node:crypto'
import { existsSync, readFileSync } from 'node:fs'
import { lengthOf, type Score, toMidi } from './score'
import type { Layer } from './synth'

/** How one sound file is made: from a score, from synthesised layers, or both. */
export interface Recipe {
  score?: Score
  layers?: Layer[]
  /** Music: stereo, goes round without a seam. Everything else is an effect in mono. */
  loop?: boolean
  /** Loudness in LUFS: of the whole for music, of the loudest 0.4 s for an effect and 3 s for a chain. */
  loudness?: number
  /** Seconds of a chain from its beginning that are mostly heard, and whose loudness counts. */
  heard?: number
  /** How much hall the layers get. */
  hall?: number
  /** An effect that is repeated without a seam, so many seconds long: what rings after them sounds over the beginning. */
  round?: number
  /** Seconds of the whole that this file holds; the next file of a chain takes over there. */
  part?: [from: number, to: number]
  /** Seconds that the score or the layers ring on after their end. */
  ring?: number
}

export const MUSIC_LOUDNESS = -21
/** Free games lift the music of their game. */
export const FREE_LOUDNESS = -19
export const EFFECT_LOUDNESS = -15

/** A mark that changes with all that is heard of the recipe. It is kept in the file, to tell whether that is current. */
export function markOf({ score, ...rest }: Recipe): string {
  const hash = createHash('sha256').update(JSON.stringify(rest))
  if (score) hash.update(toMidi(score))
  return `score-${hash.digest('hex').slice(0, 16)}`
}

/** Whether a file was rendered from the recipe as it is, and by today's renderer, which marks what goes round. */
export function isCurrent(recipe: Recipe, file: string): boolean {
  if (!existsSync(file)) return false
  const head = readFileSync(file).subarray(0, 512)
  return head.includes(markOf(recipe)) && (!(recipe.loop || recipe.round) || head.includes('loop='))
}

/** Seconds of a recipe's score and layers before they ring out. */
export function duration({ score, layers = [] }: Recipe): number {
  return Math.max(score ? lengthOf(score) : 0, ...layers.map(({ at = 0, length }) => at + length))
}
