import type { Instrument } from '../toolkit/instruments'
import { line } from '../toolkit/parts'
import { frequency, pitch } from '../toolkit/pitch'
import { random, type Score } from '../toolkit/score'
import type { Layer } from '../toolkit/synth'

/** A line, its volume and how many semitones higher or lower than written it sounds. */
export type Voice = string | [notes: string, volume: number, shift?: number]

/** A few notes for instruments. */
export function phrase(tempo: number, lines: Partial<Record<Instrument, Voice>>, room = 0.5): Score {
  const score: Score = { tempo, beats: 1, players: {}, sections: [{ bars: 1, play: {} }] }
  const [section] = score.sections
  for (const [name, written] of Object.entries(lines)) {
    const [notes, volume, shift] = typeof written === 'string' ? [written, 100] : written
    score.players[name] = { instrument: name as Instrument, volume, room }
    section.play[name] = line(notes, shift)
    for (const { at, length } of line(notes)({ bars: 1, beats: 1, chordAt: () => ({ root: 0, tones: [0], bass: 0 }) }))
      section.bars = Math.max(section.bars!, Math.ceil(at + length))
  }
  return score
}

/** Coins that fall on each other, so many a second. */
export function coins(at: number, length: number, perSecond: number, volume = 0.12, seed = 5): Layer[] {
  const chance = random(seed)
  return Array.from({ length: Math.round(length * perSecond) }, (_, index) => {
    const place = at + (index + chance()) / perSecond
    return {
      at: Math.round(place * 1000) / 1000,
      length: 0.1 + Math.round(chance() * 12) / 100,
      shape: 'sine',
      from: Math.round(2600 * 2 ** (chance() * 1.3)),
      volume: Math.round(volume * (0.4 + 0.6 * chance()) * 1000) / 1000,
      attack: 0.001,
      fall: 6,
      metal: [2.76, 2.5],
    }
  })
}

/** The knock of a heavy thing that stops. */
export function thud(at: number, hertz: number, volume = 0.8): Layer[] {
  return [
    { at, length: 0.16, shape: 'sine', from: hertz * 2.4, to: hertz, volume, fall: 4.5, attack: 0.001 },
    {
      at,
      length: 0.035,
      shape: 'noise',
      from: 1900,
      to: 700,
      volume: volume * 0.55,
      fall: 5,
      attack: 0.0005,
      focus: 1,
    },
  ]
}

/** The small click of a key. */
export function tick(at: number, hertz: number, volume = 0.5): Layer[] {
  return [
    { at, length: 0.05, shape: 'sine', from: hertz * 1.5, to: hertz, volume, fall: 5, attack: 0.001 },
    { at, length: 0.012, shape: 'noise', from: hertz * 4, volume: volume * 0.5, fall: 4, attack: 0.0005, focus: 1.2 },
  ]
}

/** Air that something fast drives along: rises to its middle and dies away. */
export function whoosh(at: number, length: number, from: number, to: number, volume = 0.5): Layer[] {
  return [
    { at, length: length * 0.55, shape: 'noise', from, to, volume, attack: length * 0.5, fall: 0, focus: 1.6 },
    {
      at: at + length * 0.53,
      length: length * 0.47,
      shape: 'noise',
      from: to,
      to: from,
      volume,
      attack: 0.01,
      fall: 3.5,
      focus: 1.6,
    },
  ]
}

/** A sparkle of high bells that climbs a pentatonic scale on C. */
export function sparkle(at: number, count: number, gap: number, volume = 0.12, first = 'c6'): Layer[] {
  const scale = [0, 2, 4, 7, 9]
  return Array.from({ length: count }, (_, index) => ({
    at: at + index * gap,
    length: 0.5,
    shape: 'sine',
    from: Math.round(frequency(pitch(first) + scale[index % 5] + 12 * Math.floor(index / 5))),
    volume,
    attack: 0.002,
    fall: 6,
    metal: [3.01, 1.2],
  }))
}

/** A heart that beats faster and faster. */
export function heartbeat(length: number, gap: number, volume = 0.6): Layer[] {
  const layers: Layer[] = []
  for (let at = 0; at < length - 0.15; at += gap * (1 - (0.5 * at) / length)) {
    layers.push({ at, length: 0.16, shape: 'sine', from: 110, to: 55, volume, fall: 4 })
    layers.push({ at: at + 0.11, length: 0.14, shape: 'sine', from: 90, to: 50, volume: volume * 0.6, fall: 4 })
  }
  return layers
}

/** Many throats at once. */
export const crowd = (at: number, length: number, volume = 0.5): Layer[] =>
  [620, 980, 1500].map((from, i) => ({
    at: at + 0.03 * i,
    length,
    shape: 'noise',
    from,
    to: from * 1.25,
    volume: volume * (1 - 0.22 * i),
    attack: length * 0.25,
    fall: 2,
    focus: 1.4,
    tremble: 7 + 3 * i,
  }))

/** Many hands: at first all of them, then fewer and fewer. */
export function applause(at: number, length: number, perSecond: number, volume = 0.2): Layer[] {
  const chance = random(11)
  return Array.from({ length: Math.round(length * perSecond) }, () => {
    const place = chance() ** 1.2
    return {
      at: Math.round((at + place * length) * 1000) / 1000,
      length: 0.06,
      shape: 'noise',
      from: Math.round(1100 + 1300 * chance()),
      volume: Math.round(volume * (0.4 + 0.6 * chance()) * (1 - 0.6 * place) * 1000) / 1000,
      attack: 0.001,
      fall: 6,
      focus: 1.5,
    }
  })
}
