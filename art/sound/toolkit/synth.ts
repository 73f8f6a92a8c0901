/** A sound that no instrument plays, in plain numbers: seconds, hertz and loudness (1 is full). */
export interface Layer {
  at?: number
  length: number
  /** What swings: a wave, or noise filtered around the frequency. */
  shape: 'sine' | 'triangle' | 'square' | 'noise'
  /** The frequency, and where it glides to. */
  from: number
  to?: number
  volume?: number
  /** Seconds to full loudness; then it dies away, the faster the higher `fall` (0 holds it to the end). */
  attack?: number
  fall?: number
  /** Narrowness of filtered noise. */
  focus?: number
  /** A second wave that colours the first like struck metal: its frequency as a multiple, and its strength. */
  metal?: [ratio: number, strength: number]
  /** Loudness trembles so many times a second. */
  tremble?: number
}

export function addLayer(wave: Float32Array, rate: number, layer: Layer): void {
  const {
    at = 0,
    length,
    shape,
    from,
    to = from,
    volume = 1,
    attack = 0.002,
    fall = 5,
    focus = 2,
    metal,
    tremble,
  } = layer
  const first = Math.round(at * rate)
  const count = Math.min(Math.round(length * rate), wave.length - first)
  const release = Math.min(0.01, length / 4)
  let phase = 0
  let low = 0
  let band = 0
  let seed = 0x1234567 ^ Math.round(from * 97 + at * 7919)
  for (let index = 0; index < count; index++) {
    const time = index / rate
    const part = time / length
    const pitch = from * (to / from) ** part
    phase += pitch / rate
    let value: number
    if (shape === 'noise') {
      seed = (Math.imul(seed, 1664525) + 1013904223) | 0
      // A state-variable filter, run twice a sample to stay stable up to high frequencies.
      const tune = 2 * Math.sin((Math.PI * Math.min(pitch, rate / 5)) / (rate * 2))
      for (let pass = 0; pass < 2; pass++) {
        low += tune * band
        band += tune * (seed / 2 ** 31 - low - band / focus)
      }
      value = band
    } else {
      const turn =
        phase + (metal ? (metal[1] * Math.exp(-3 * part) * Math.sin(2 * Math.PI * phase * metal[0])) / 6.28 : 0)
      const wave = turn - Math.floor(turn)
      if (shape === 'sine') value = Math.sin(2 * Math.PI * wave)
      else if (shape === 'triangle') value = 4 * Math.abs(wave - 0.5) - 1
      else value = Math.tanh(4 * Math.sin(2 * Math.PI * wave)) * 0.7
    }
    let level = Math.min(1, time / attack) * Math.exp(-fall * Math.max(0, (time - attack) / length))
    level *= Math.min(1, (length - time) / release)
    if (tremble) level *= 0.6 + 0.4 * Math.sin(2 * Math.PI * tremble * time)
    wave[first + index] += value * level * volume
  }
}
