/*
 * Checks the sounds from the small to the large: first the notation on short made-up settings,
 * then a tiny score, and last every recipe in `SOUNDS`. The checks on the catalogue work on the
 * notes that `partOf` gives for each player, so they judge pitches, overlaps and chords without
 * listening to audio. They gather faults in a list and compare it with an empty one, so that one
 * run names every sound concerned. Only the last test looks at the rendered files.
 */
import { join } from 'node:path'
import { describe, expect, it } from 'vitest'
import { SOUNDS } from './sounds'
import { RANGES } from './toolkit/instruments'
import { bass, below, comp, line, type Setting } from './toolkit/parts'
import { pitch } from './toolkit/pitch'
import { isCurrent } from './toolkit/recipe'
import { lengthOf, partOf, type Score, toMidi } from './toolkit/score'

/**
 * The names in `SOUNDS` are paths below this folder, so joining the two gives the rendered file.
 */
const folder = join(import.meta.dirname, '../../res/sound')

/**
 * One bar of four beats on a C major triad. Each call of `chordAt` makes a new object, which
 * matters to `comp`, as it compares chords by identity.
 */
const inC: Setting = { bars: 1, beats: 4, chordAt: () => ({ root: 0, tones: [0, 4, 7], bass: 0 }) }

describe('the notation', () => {
  // Each row is a text and its notes as start, length and pitch, in beats and semitones with c4 at
  // 60. A value stays until the next one: the rest after "c4:4" is a quarter too, so d4 comes at
  // 2. "~:8" adds half a beat to the 1.5 of the dotted quarter. ":6" is 4 / 6 of a beat, so three
  // of them fill a half.
  it.each([
    [
      'c4:4 r d4:8 e4 f4:4',
      [
        [0, 1, 60],
        [2, 0.5, 62],
        [2.5, 0.5, 64],
        [3, 1, 65],
      ],
    ],
    [
      'c4:4. ~:8 bb3:2',
      [
        [0, 2, 60],
        [2, 2, 58],
      ],
    ],
    [
      '[c4 g4]:2 f#4:6 g4 a4',
      [
        [0, 2, 60],
        [0, 2, 67],
        [2, 2 / 3, 66],
        [2 + 2 / 3, 2 / 3, 67],
        [2 + 4 / 3, 2 / 3, 69],
      ],
    ],
  ])('reads %s', (text, expected) => {
    const notes = line(text)(inC).map(({ at, length, pitch }) => [at, length, pitch])
    // Triplets give thirds of a beat that floating point can't hold exactly. Both sides are
    // flattened because `closeTo` matches single numbers, not rows.
    expect(notes.flat()).toEqual(expected.flat().map((value) => expect.closeTo(value, 6)))
  })

  it('refuses what would shift the rest of the piece or be left out', () => {
    // The second bar is full and the count of two is right, so only the short first bar can be the
    // cause.
    expect(() => line('c4:4 d4 | e4:1')({ ...inC, bars: 2 })).toThrow('Bar 1 has 2 beats')
    // Both bars are full here, which leaves the count as the only fault.
    expect(() => line('c4:1 | d4:1')(inC)).toThrow('2 bars in place of 1')
    // This one needs no setting: `line` looks for unread text as soon as it is called, before it
    // returns the part.
    expect(() => line('c4:4 h4')).toThrow('Not a note: h4')
  })

  it('makes held chords, basses and second voices follow the harmony', () => {
    // The C chord is fetched once and kept. If `chordAt` made a new one at each call, `comp` would
    // take every half beat for a change of chord and strike the held notes again.
    const [c, g7] = [inC.chordAt(0), { root: 7, tones: [0, 4, 7, 10], bass: 11 }]
    // C for the first two beats, then G7 with B in the bass.
    const setting: Setting = { ...inC, chordAt: (beat) => (beat % 4 < 2 ? c : g7) }
    const pitches = (notes: { at: number; pitch: number }[]) => notes.map(({ at, pitch }) => [at, pitch])
    // One held sign gives two chords, since the harmony changes at beat 2. G7 is laid out from c4
    // upwards, so it comes as d4, f4, g4, b4 and not from its root.
    expect(pitches(comp('x---', 'c4')(setting))).toEqual([
      [0, 60],
      [0, 64],
      [0, 67],
      [2, 62],
      [2, 65],
      [2, 67],
      [2, 71],
    ])
    // The "a" at beat 1 looks ahead to the chord at beat 2, whose bass is B at 47, and plays 46, a
    // half-tone below it.
    expect(pitches(bass('1a1.', 'c2')(setting))).toEqual([
      [0, 36],
      [1, 46],
      [2, 47],
    ])
    // Both notes last a beat or more, so they keep to the chord and not the scale: three semitones
    // below g4 is e4, in C, and below f4 is d4, in G7.
    expect(pitches(below(line('g4:2 f4'))(setting))).toEqual([
      [0, 64],
      [2, 62],
    ])
  })
})

describe('a score', () => {
  const score: Score = {
    tempo: 120,
    players: { flute: { instrument: 'flute' }, drums: { kit: 'jazz' } },
    sections: [{ chords: 'C | F', play: { flute: 'c5:1 | f5:1' } }],
  }

  it('lasts as long as its bars and is written alike each time', () => {
    // The length is in seconds: two bars are 8 beats, at 120 a minute.
    expect(lengthOf(score)).toBe(4)
    // The clone has the same content but shares no objects with the score, so the result may
    // depend on neither identity nor chance.
    expect(toMidi(score)).toEqual(toMidi(structuredClone(score)))
  })

  it('names the player that is missing', () => {
    const sections = [{ chords: 'C', play: { oboe: 'c5:1' } }]
    expect(() => toMidi({ ...score, sections })).toThrow('Nobody plays oboe')
  })
})

it('asks no player for notes that the instrument doesn’t have', () => {
  const faults = Object.entries(SOUNDS).flatMap(([name, { score }]) =>
    Object.entries(score?.players ?? {}).flatMap(([player, { instrument }]) => {
      // A range is a pair of note names. A player with a kit has no instrument and gets all of 0
      // to 127, as its pitches choose drums.
      const [lowest, highest] = (instrument && RANGES[instrument]?.map(pitch)) ?? [0, 127]
      const notes = partOf(score!, player).map((note) => note.pitch)
      return notes.some((note) => note < lowest! || note > highest!) ? [`${name}: ${player}`] : []
    }),
  )
  expect(faults).toEqual([])
})

describe('the music', () => {
  // Looping is what marks a recipe as music here, so a short effect is left out by having no
  // `loop`.
  const pieces = Object.entries(SOUNDS).filter(([, recipe]) => recipe.loop)

  it.each(pieces)('%s lasts 45 to 75 seconds and has no voices that grind', (_, { score }) => {
    expect(lengthOf(score!)).toBeGreaterThan(45)
    expect(lengthOf(score!)).toBeLessThan(75)
    // Kits are left out because the pitch of a drum note says which drum it is, not how high it
    // sounds.
    const notes = Object.entries(score!.players).flatMap(([name, { kit }]) =>
      kit ? [] : partOf(score!, name).map((note) => ({ name, ...note })),
    )
    const grinding = []
    for (const one of notes.filter(({ length }) => length > 1)) {
      for (const other of notes) {
        // The beats that both notes share; negative when one ends before the other begins.
        const together = Math.min(one.at + one.length, other.at + other.length) - Math.max(one.at, other.at)
        // The chord of the note that enters later is the one under which the two begin to sound
        // together.
        const { root, tones } = one.at > other.at ? one.chord : other.chord
        const inChord = ({ pitch }: { pitch: number }) => tones.some((tone) => (root + tone - pitch) % 12 === 0)
        // A half-tone apart for more than a beat is only meant where the chord has both.
        if (together > 1.01 && (((one.pitch - other.pitch) % 12) + 12) % 12 === 1 && !(inChord(one) && inChord(other)))
          grinding.push(`${one.name} and ${other.name} at beat ${Math.max(one.at, other.at)}`)
      }
    }
    expect(grinding).toEqual([])
  })

  it('of the games goes with the notes that all their effects share', () => {
    const rubs = pieces.flatMap(([name, { score }]) => {
      // The pieces below bgm/ are exempt; the others may rub for up to 30 % of the samples.
      const share = name.startsWith('bgm/') ? 0 : halfTones(score!)
      return share > 0.3 ? [`${name}: ${Math.round(100 * share)} %`] : []
    })
    expect(rubs).toEqual([])
  })
})

/** How often C, D, E, G or A would sound a half-tone beside a piece that doesn't have the note itself. */
function halfTones(score: Score): number {
  const notes = Object.entries(score.players).flatMap(([name, { kit }]) => (kit ? [] : partOf(score, name)))
  // A beat lasts 60 / tempo seconds, so seconds times tempo / 15 counts quarters of a beat: 4
  // seconds at 120 give 32. Each moment lies in the middle of its quarter, away from the edges
  // where notes on that grid begin and end.
  const moments = Array.from({ length: (lengthOf(score) * score.tempo) / 15 }, (_, i) => (i + 0.5) / 4)
  const rubs = moments.flatMap((moment) => {
    const sounding = notes.filter(({ at, length }) => at <= moment && at + length > moment)
    const has = (tone: number) => sounding.some(({ pitch }) => (pitch - tone) % 12 === 0)
    // Octaves don't matter, so 60 stands for every C. A tone that the piece itself sounds doesn't
    // count as a rub, even with its neighbour beside it.
    return [60, 62, 64, 67, 69].map((tone) => !has(tone) && (has(tone - 1) || has(tone + 1)))
  })
  // The share is of all moments times five tones, so silent moments lower it.
  return rubs.filter(Boolean).length / rubs.length
}

it('has every sound rendered from its present score', () => {
  const stale = Object.entries(SOUNDS).filter(([name, recipe]) => !isCurrent(recipe, join(folder, name)))
  expect(
    stale.map(([name]) => name),
    'run `npm run sounds`',
  ).toEqual([])
})
