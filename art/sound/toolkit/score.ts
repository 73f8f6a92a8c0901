import { type Chord, parseChord } from './chords'
import { INSTRUMENTS, type Instrument, KITS, type Kit } from './instruments'
import { type MidiEvent, writeMidi } from './midi'
import { line, type Note, type Part } from './parts'

/** Who plays, where on the stage, how loud and how far back in the room. */
export interface Player {
  instrument?: Instrument
  /** A drum kit in place of an instrument. */
  kit?: Kit
  /** 0 to 127. */
  volume?: number
  /** -1 left to 1 right. */
  pan?: number
  /** 0 to 1. */
  room?: number
  /** Long notes swell and get a vibrato. */
  sings?: boolean
  /** How much of its length a note sounds. */
  touch?: number
  /** Semitones that it sounds away from what is written. */
  shift?: number
}

/** Some bars with what each player plays in them. A player who isn't named rests. */
export interface Section {
  /** Bars told apart by "|"; the chords of a bar share it evenly, "%" repeats the chord before. */
  chords?: string
  /** Without chords: the number of bars. */
  bars?: number
  /** Loudness of the section, 1 if not given. */
  level?: number
  play: Record<string, Part | string>
}

/** A piece of music. */
export interface Score {
  /** Beats a minute. */
  tempo: number
  /** Beats a bar, 4 if not given. */
  beats?: number
  /** Where the second half of a beat falls: 0.5 straight, 0.66 a full swing. */
  swing?: number
  players: Record<string, Player>
  sections: Section[]
}

/** The same piece, begun where its theme is played by the most: a loop may begin anywhere. */
export function fromFullest(score: Score): Score {
  const { sections } = score
  const notesIn = (section: Section): number =>
    Object.keys(section.play).reduce(
      (sum, player) => sum + partOf({ ...score, sections: [section] }, player).length / barsOf(section),
      0,
    )
  const themes = sections.flatMap((section, i) => (section.chords === sections[0]!.chords ? [i] : []))
  const first = themes.reduce((best, i) => (notesIn(sections[i]!) > notesIn(sections[best]!) ? i : best), 0)
  return { ...score, sections: [...sections.slice(first), ...sections.slice(0, first)] }
}

/** The length of a score in seconds. */
export function lengthOf(score: Score): number {
  const bars = score.sections.reduce((sum, section) => sum + barsOf(section), 0)
  return (bars * (score.beats ?? 4) * 60) / score.tempo
}

function barsOf({ chords, bars }: Section): number {
  return chords ? chords.split('|').length : (bars ?? 1)
}

function readChords(text: string, beats: number): (beat: number) => Chord {
  let last = ''
  const bars = text.split('|').map((bar) =>
    bar
      .trim()
      .split(/\s+/)
      .map((name) => {
        if (name !== '%') last = name
        return parseChord(last)
      }),
  )
  return (beat) => {
    const bar = bars[Math.floor(beat / beats + 1e-6) % bars.length]
    return bar[Math.floor(((beat / beats + 1e-6) % 1) * bar.length)]
  }
}

/** A repeatable random number from 0 to 1, for what no person plays twice alike. */
export function random(seed: number): () => number {
  let state = seed >>> 0
  return () => {
    state = (state + 0x6d2b79f5) >>> 0
    let mixed = Math.imul(state ^ (state >>> 15), state | 1)
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61)
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
}

/** A note where it falls in the whole score, with the chord that it is played over. */
export interface PlacedNote extends Note {
  chord: Chord
}

/** All that one player plays from the beginning to the end. */
export function partOf(score: Score, player: string): PlacedNote[] {
  const { beats = 4 } = score
  const notes: PlacedNote[] = []
  let start = 0
  for (const section of score.sections) {
    const bars = barsOf(section)
    const part = section.play[player]
    if (part) {
      const chordAt = readChords(section.chords ?? 'C', beats)
      for (const note of (typeof part === 'string' ? line(part) : part)({ bars, beats, chordAt }))
        notes.push({
          ...note,
          pitch: note.pitch + (score.players[player]?.shift ?? 0),
          at: start + note.at,
          force: note.force * (section.level ?? 1),
          chord: chordAt(note.at),
        })
    }
    start += bars * beats
  }
  return notes
}

/** Seconds that bows need before a string speaks. */
const LATE = 0.012
const BOWED: readonly (Instrument | undefined)[] = ['violin', 'viola', 'cello', 'strings', 'slowStrings', 'fiddle']

/** How hard each note is played: beats that count come out, and a line swells to its highest note. */
function forcesOf(notes: readonly PlacedNote[], beats: number): number[] {
  const heights = new Map<number, [low: number, high: number]>()
  const lineOf = ({ at }: PlacedNote) => Math.floor(at / (2 * beats) + 1e-6)
  for (const note of notes) {
    const [low, high] = heights.get(lineOf(note)) ?? [note.pitch, note.pitch]
    heights.set(lineOf(note), [Math.min(low, note.pitch), Math.max(high, note.pitch)])
  }
  return notes.map((note) => {
    const beat = (note.at + 1e-6) % beats
    const accent = beat % 1 > 1e-3 ? 0.95 : beat < 0.5 ? 1.05 : Math.floor(beat) % 2 ? 0.96 : 1.02
    const [low, high] = heights.get(lineOf(note))!
    return note.force * accent * (high > low ? 0.95 + (0.1 * (note.pitch - low)) / (high - low) : 1)
  })
}

/** Writes the score as a MIDI file, played some times over. */
export function toMidi(score: Score, times = 1): Uint8Array {
  const { beats = 4, swing = 0.5 } = score
  const total = score.sections.reduce((sum, section) => sum + barsOf(section) * beats, 0)
  const swung = (beat: number) => {
    const whole = Math.floor(beat + 1e-6)
    const part = Math.max(0, beat - whole)
    return whole + (part < 0.5 ? part * 2 * swing : swing + (part - 0.5) * 2 * (1 - swing))
  }
  for (const { play } of score.sections)
    for (const player of Object.keys(play)) if (!score.players[player]) throw new Error(`Nobody plays ${player}`)

  const events: MidiEvent[] = []
  // The tenth channel is the drums'.
  const channels = [0, 1, 2, 3, 4, 5, 6, 7, 8, 10, 11, 12, 13, 14, 15]
  for (const [index, [name, player]] of Object.entries(score.players).entries()) {
    const channel = player.kit ? 9 : channels.shift()
    if (channel === undefined) throw new Error('More players than channels')
    const control = (number: number, value: number, beat = 0) =>
      events.push({ beat, bytes: [0xb0 | channel, number, Math.round(Math.min(127, Math.max(0, value)))] })
    const program = player.kit ? KITS[player.kit] : INSTRUMENTS[player.instrument ?? 'piano']
    events.push({ beat: 0, bytes: [0xc0 | channel, program] })
    control(7, player.volume ?? 100)
    control(10, 64 + (player.pan ?? 0) * 63)
    control(91, (player.room ?? 0.4) * 127)
    control(93, 0)

    const chance = random(index + 1)
    const notes = partOf(score, name)
    const forces = player.kit ? notes.map(({ force }) => force) : forcesOf(notes, beats)
    const late = BOWED.includes(player.instrument) ? LATE : 0
    for (let time = 0; time < times; time++) {
      for (const [i, note] of notes.entries()) {
        const at = time * total + note.at
        // Nobody plays like a clock; a score's first beat still falls on its place.
        const beat = swung(at) + (at === 0 ? 0 : ((late + chance() * 0.016) * score.tempo) / 60)
        const end = Math.max(beat + 0.03, swung(at + note.length * (player.touch ?? 0.96)))
        const velocity = Math.round(Math.min(127, Math.max(1, 84 * forces[i]! * (0.94 + chance() * 0.12))))
        events.push({ beat, bytes: [0x90 | channel, note.pitch, velocity] })
        events.push({ beat: end, bytes: [0x80 | channel, note.pitch, 0] })
        if (player.sings) sing(control, beat, end)
      }
    }
  }
  return writeMidi(events, score.tempo)
}

/** Long notes swell, and tremble the more the longer they last. */
function sing(control: (number: number, value: number, beat: number) => void, beat: number, end: number): void {
  const [modulation, expression] = [1, 11]
  const long = end - beat >= 0.9
  control(expression, long ? 92 : 108, beat)
  control(modulation, 0, beat)
  for (let step = 1; long && step <= 6; step++) {
    const part = step / 7
    const place = beat + (end - beat) * part
    control(expression, 92 + 28 * Math.sin(part * Math.PI), place)
    control(modulation, Math.max(0, part - 0.25) * 45, place)
  }
}
