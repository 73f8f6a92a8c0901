import { pitchClass } from './pitch'

/** A chord by its name: the root, the notes above it in semitones, and the bass if it is another note. */
export interface Chord {
  root: number
  tones: readonly number[]
  bass: number
}

const QUALITIES: Record<string, readonly number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  '5': [0, 7],
  '6': [0, 4, 7, 9],
  m6: [0, 3, 7, 9],
  '69': [0, 4, 7, 9, 14],
  '7': [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  mmaj7: [0, 3, 7, 11],
  '9': [0, 4, 7, 10, 14],
  m9: [0, 3, 7, 10, 14],
  maj9: [0, 4, 7, 11, 14],
  '13': [0, 4, 7, 10, 21],
  add9: [0, 4, 7, 14],
  '7b9': [0, 4, 7, 10, 13],
  '7#5': [0, 4, 8, 10],
  sus2: [0, 2, 7],
  sus4: [0, 5, 7],
  '7sus4': [0, 5, 7, 10],
  dim: [0, 3, 6],
  dim7: [0, 3, 6, 9],
  m7b5: [0, 3, 6, 10],
  aug: [0, 4, 8],
}

/** Reads a chord's name, such as "Am7", "F#dim7" or "C/G". */
export function parseChord(name: string): Chord {
  const [, root, quality, bass] = /^([A-G][#b]?)([^/]*)(?:\/([A-G][#b]?))?$/.exec(name) ?? []
  const tones = QUALITIES[quality]
  if (!root || !tones) throw new Error(`No such chord: ${name}`)
  return { root: pitchClass(root), tones, bass: pitchClass(bass ?? root) }
}

/** Places the chord's notes close together from `low` up, so that one chord moves smoothly to the next. */
export function voice({ root, tones }: Chord, low: number, most = 4): number[] {
  // A full chord does without its root, which the bass has, and then its fifth.
  const kept =
    tones.length > most ? tones.filter((tone) => tone !== 0 && (tones.length - 1 <= most || tone !== 7)) : tones
  const pitches = kept.map((tone) => low + ((((root + tone - low) % 12) + 12) % 12))
  return [...new Set(pitches)].sort((a, b) => a - b)
}

/** The note of the chord that a player calls its 1st, 3rd, 5th and so on, in semitones above the root. */
export function degree({ tones }: Chord, number: number): number {
  const near = (wanted: number, otherwise: number) =>
    tones.find((tone) => Math.abs((tone % 12) - wanted) <= 1 && tone % 12 !== 0) ?? otherwise
  switch (number) {
    case 2:
      return 2
    case 3:
      return tones.find((tone) => tone >= 2 && tone <= 5) ?? 7
    case 4:
      return 5
    case 5:
      return near(7, 7)
    case 6:
      return 9
    case 7:
      return tones.find((tone) => tone === 10 || tone === 11) ?? 9
    case 8:
      return 12
    case 9:
      return 14
    default:
      return 0
  }
}
