import { type Chord, degree, voice } from './chords'
import { DRUMS, type Drum, STROKES } from './instruments'
import { pitch } from './pitch'

/** A note to play: when and how long in beats, and how hard, where 1 is ordinary. */
export interface Note {
  at: number
  length: number
  pitch: number
  force: number
}

/** What a player needs to know of the section it plays in. */
export interface Setting {
  bars: number
  /** Beats in a bar. */
  beats: number
  /** The chord at a beat; the one after the section's end is that of its beginning. */
  chordAt(beat: number): Chord
}

/** What one player plays in a section. */
export type Part = (setting: Setting) => Note[]

const NOTES = /(\[[^\]]+\]|[a-g][#b]?\d|r|~)(?::(\d+)(\.?))?([!',]*)/g

/**
 * A written-out melody. A note is its name and octave ("g4"), with its value after a colon when that changes
 * ("g4:8" an eighth, "g4:4." a dotted quarter, "g4:12" an eighth of a triplet). "r" rests, "~" holds the note before
 * for longer, "[c4 e4]" sounds together. "!" after a note accents it, "'" shortens it, "," softens it. Bars are told
 * apart by "|" and must be full.
 */
export function line(text: string, shift = 0): Part {
  const unread = text.replace(NOTES, '').replaceAll('|', '').trim()
  if (unread) throw new Error(`Not a note: ${unread}`)
  return ({ beats, bars }) => {
    const notes: Note[] = []
    let value = 1
    let last: Note[] = []
    const written = text.split('|').map((bar) => bar.trim())
    for (const [index, bar] of written.entries()) {
      let at = 0
      for (const [, names, duration, dot, marks] of bar.matchAll(NOTES)) {
        if (duration) value = (4 / Number(duration)) * (dot ? 1.5 : 1)
        if (names === '~') for (const note of last) note.length += value
        else {
          const force = marks.includes('!') ? 1.18 : marks.includes(',') ? 0.8 : 1
          const length = value * (marks.includes("'") ? 0.45 : 1)
          const pitches = names === 'r' ? [] : names.replace(/[[\]]/g, '').trim().split(/\s+/)
          last = pitches.map((name) => ({ at: index * beats + at, length, pitch: pitch(name) + shift, force }))
          notes.push(...last)
        }
        at += value
      }
      if (written.length > 1 && Math.abs(at - beats) > 0.01) throw new Error(`Bar ${index + 1} has ${at} beats: ${bar}`)
    }
    if (written.length > 1 && written.length !== bars)
      throw new Error(`${written.length} bars in place of ${bars}: ${text}`)
    return notes
  }
}

/** Goes through a pattern: one sign a step, bars told apart by "|" and repeated; "-" holds, "." rests. */
function steps(
  pattern: string,
  { bars, beats }: Setting,
  play: (sign: string, at: number, length: number) => void,
): void {
  const written = pattern.replace(/\s/g, '').split('|')
  for (let bar = 0; bar < bars; bar++) {
    const signs = written[bar % written.length]
    const step = beats / signs.length
    for (let index = 0; index < signs.length; index++) {
      const sign = signs[index]
      if (sign === '.' || sign === '-') continue
      let end = index + 1
      while (signs[end] === '-') end++
      play(sign, bar * beats + index * step, (end - index) * step)
    }
  }
}

const force = (sign: string): number => (sign === 'X' ? 1.2 : sign === 'o' ? 0.65 : 1)

/** The chords in a rhythm: "x" plays, "X" accents, "o" plays softly. */
export function comp(pattern: string, low = 'e3', most = 4): Part {
  return (setting) => {
    const notes: Note[] = []
    steps(pattern, setting, (sign, at, length) => {
      // A held chord moves on with the harmony.
      let start = at
      for (let now = at; now < at + length - 0.01; now = Math.min(now + 0.5, at + length)) {
        const next = Math.min(now + 0.5, at + length)
        if (next < at + length - 0.01 && setting.chordAt(next) === setting.chordAt(start)) continue
        for (const tone of voice(setting.chordAt(start), pitch(low), most))
          notes.push({ at: start, length: next - start, pitch: tone, force: force(sign) })
        start = next
      }
    })
    return notes
  }
}

/** Broken chords: 1 is the lowest note of the chord as it lies from `low` up, and so on upwards, past the octave too. */
export function arpeggio(pattern: string, low = 'c4', most = 3): Part {
  return (setting) => {
    const notes: Note[] = []
    steps(pattern, setting, (sign, at, length) => {
      const tones = voice(setting.chordAt(at), pitch(low), most)
      const index = Number.parseInt(sign, 16) - 1
      const octave = Math.floor(index / tones.length)
      notes.push({ at, length, pitch: tones[index % tones.length] + 12 * octave, force: 1 })
    })
    return notes
  }
}

/** A bass by the degrees of the chord: 1 its bass note, 3, 5, 7, 8 the octave; "a" leads by a half-tone to the next. */
export function bass(pattern: string, low = 'e1'): Part {
  return (setting) => {
    const notes: Note[] = []
    const lowest = pitch(low)
    const place = (tone: number) => lowest + ((((tone - lowest) % 12) + 12) % 12)
    steps(pattern, setting, (sign, at, length) => {
      const chord = setting.chordAt(at)
      const next = setting.chordAt(at + length)
      let tone = place(chord.root)
      if (sign === 'a') tone = place(next.bass) - 1
      else if (sign === 'b') tone = place(next.bass) + 1
      else if (sign === '1') tone = place(chord.bass)
      else tone += degree(chord, Number(sign))
      notes.push({ at, length, pitch: tone, force: at % setting.beats === 0 ? 1.08 : 1 })
    })
    return notes
  }
}

/** Drums and small percussion, each in its own rhythm. */
export function drums(patterns: Partial<Record<Drum, string>>): Part {
  return (setting) => {
    const notes: Note[] = []
    for (const [name, pattern] of Object.entries(patterns)) {
      const drum = name as Drum
      steps(pattern, setting, (sign, at) =>
        notes.push({ at, length: 0.2, pitch: DRUMS[drum], force: force(sign) * (STROKES[drum] ?? 1) }),
      )
    }
    return notes
  }
}

/** Several parts for one player. */
export const together =
  (...parts: Part[]): Part =>
  (setting) =>
    parts.flatMap((part) => part(setting))

/** The same part higher or lower by some semitones. */
export const shifted =
  (part: Part, semitones: number): Part =>
  (setting) =>
    part(setting).map((note) => ({ ...note, pitch: note.pitch + semitones }))

const MAJOR = [0, 2, 4, 5, 7, 9, 11]

/**
 * A second voice in thirds below a melody, within a major scale given by its semitone above C. Where it stays for a
 * beat or longer it keeps to the chord.
 */
export const below =
  (part: Part, key = 0): Part =>
  (setting) =>
    part(setting).map((note) => {
      const { root, tones } = setting.chordAt(note.at)
      const wanted = note.length < 0.9 ? MAJOR.map((tone) => tone + key) : tones.map((tone) => tone + root)
      let lower = note.pitch - 3
      while (!wanted.some((tone) => (tone - lower) % 12 === 0)) lower--
      return { ...note, pitch: lower, force: note.force * 0.9 }
    })

/** The same part louder or softer. */
export const at =
  (level: number, part: Part): Part =>
  (setting) =>
    part(setting).map((note) => ({ ...note, force: note.force * level }))
