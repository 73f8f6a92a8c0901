/** A message of a MIDI file and the beat it comes at. */
export interface MidiEvent {
  beat: number
  bytes: number[]
}

const TICKS = 960

/** Writes a MIDI file with one track. */
export function writeMidi(events: readonly MidiEvent[], tempo: number): Uint8Array {
  // At one moment a note ends before the next begins, and a player's settings come first.
  const order = (event: MidiEvent) => [0x80, 0xc0, 0xb0, 0x90].indexOf(event.bytes[0] & 0xf0)
  const sorted = events
    .map((event) => ({ ...event, tick: Math.max(0, Math.round(event.beat * TICKS)) }))
    .sort((a, b) => a.tick - b.tick || order(a) - order(b))
  const microseconds = Math.round(60_000_000 / tempo)
  const track = [0, 0xff, 0x51, 3, ...bigEndian(microseconds, 3)]
  let now = 0
  for (const { tick, bytes } of sorted) {
    track.push(...variable(tick - now), ...bytes)
    now = tick
  }
  track.push(0, 0xff, 0x2f, 0)
  return Uint8Array.from([
    ...text('MThd'),
    ...bigEndian(6, 4),
    ...bigEndian(0, 2),
    ...bigEndian(1, 2),
    ...bigEndian(TICKS, 2),
    ...text('MTrk'),
    ...bigEndian(track.length, 4),
    ...track,
  ])
}

const text = (word: string): number[] => [...word].map((letter) => letter.charCodeAt(0))

const bigEndian = (value: number, bytes: number): number[] =>
  Array.from({ length: bytes }, (_, index) => (value >>> (8 * (bytes - 1 - index))) & 0xff)

/** A number in groups of seven bits, all but the last marked. */
function variable(value: number): number[] {
  const groups = [value & 0x7f]
  for (let rest = value >>> 7; rest > 0; rest >>>= 7) groups.unshift((rest & 0x7f) | 0x80)
  return groups
}
