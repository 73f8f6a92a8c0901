/** Sound as numbers: one list of samples a channel. */
export interface Wave {
  rate: number
  channels: Float32Array[]
}

/** A second-order filter run over samples. */
function biquad(samples: Float32Array, [b0, b1, b2, a1, a2]: readonly number[]): Float32Array {
  const out = new Float32Array(samples.length)
  let [x1, x2, y1, y2] = [0, 0, 0, 0]
  for (let index = 0; index < samples.length; index++) {
    const x = samples[index]
    const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2
    x2 = x1
    x1 = x
    y2 = y1
    y1 = y
    out[index] = y
  }
  return out
}

/** Filters as the ear weighs loudness (ITU-R BS.1770). */
function weigh(samples: Float32Array, rate: number): Float32Array {
  const shelf = Math.tan((Math.PI * 1681.97) / rate)
  const [gain, q] = [10 ** (3.9998 / 20), 0.7072]
  const middle = gain ** 0.4997
  const scale = 1 + shelf / q + shelf * shelf
  const raised = biquad(samples, [
    (gain + (middle * shelf) / q + shelf * shelf) / scale,
    (2 * (shelf * shelf - gain)) / scale,
    (gain - (middle * shelf) / q + shelf * shelf) / scale,
    (2 * (shelf * shelf - 1)) / scale,
    (1 - shelf / q + shelf * shelf) / scale,
  ])
  const cut = Math.tan((Math.PI * 38.135) / rate)
  const divisor = 1 + cut / 0.5003 + cut * cut
  return biquad(raised, [1, -2, 1, (2 * (cut * cut - 1)) / divisor, (1 - cut / 0.5003 + cut * cut) / divisor])
}

/** Loudness in LUFS of the loudest stretch of so many seconds, or of the whole. */
export function loudness({ rate, channels }: Wave, stretch = Number.POSITIVE_INFINITY): number {
  const size = Math.max(1, Math.min(channels[0].length, Math.round(stretch * rate)))
  const power = new Float64Array(channels[0].length)
  // One channel is heard from two loudspeakers.
  const each = channels.length === 1 ? 2 : 1
  for (const channel of channels) {
    const weighed = weigh(channel, rate)
    for (let index = 0; index < power.length; index++) power[index] += each * weighed[index] ** 2
  }
  let sum = 0
  let most = 0
  for (let index = 0; index < power.length; index++) {
    sum += power[index] - (index >= size ? power[index - size] : 0)
    if (index >= size - 1 && sum > most) most = sum
  }
  return -0.691 + 10 * Math.log10(most / size + 1e-12)
}

/** The highest sample. */
export function peak({ channels }: Wave): number {
  let most = 0
  for (const channel of channels) for (const sample of channel) most = Math.max(most, Math.abs(sample))
  return most
}

export function amplify({ channels }: Wave, factor: number): void {
  for (const channel of channels) for (let index = 0; index < channel.length; index++) channel[index] *= factor
}

/** Keeps every sample below the ceiling by turning down smoothly around peaks. */
export function limit({ rate, channels }: Wave, ceiling: number): void {
  const length = channels[0].length
  const reach = Math.round(0.004 * rate)
  const wanted = new Float32Array(length).fill(1)
  for (let index = 0; index < length; index++) {
    let most = 0
    for (const channel of channels) most = Math.max(most, Math.abs(channel[index]))
    if (most > ceiling) wanted[index] = ceiling / most
  }
  // Comes down within the reach before a peak and recovers slowly after it.
  const back = 1 / (0.12 * rate)
  let gain = 1
  for (let index = 0; index < length; index++) wanted[index] = gain = Math.min(wanted[index], gain + back)
  gain = 1
  for (let index = length - 1; index >= 0; index--) wanted[index] = gain = Math.min(wanted[index], gain + 1 / reach)
  for (const channel of channels) for (let index = 0; index < length; index++) channel[index] *= wanted[index]
}

/** The part between two moments, in seconds. */
export function slice({ rate, channels }: Wave, from: number, to: number): Wave {
  return { rate, channels: channels.map((channel) => channel.slice(Math.round(from * rate), Math.round(to * rate))) }
}

/** Fades the ends. */
export function fade({ rate, channels }: Wave, into: number, out: number): void {
  const [first, last] = [Math.round(into * rate), Math.round(out * rate)]
  for (const channel of channels) {
    for (let index = 0; index < first && index < channel.length; index++) channel[index] *= index / first
    for (let index = 0; index < last && index < channel.length; index++)
      channel[channel.length - 1 - index] *= index / last
  }
}

/** Leaves out what is quieter than the threshold at the end and, but for 2 ms, at the beginning. */
export function trim(wave: Wave, threshold: number): Wave {
  const loud = (index: number) => wave.channels.some((channel) => Math.abs(channel[index]) > threshold)
  let end = wave.channels[0].length
  while (end > 0 && !loud(end - 1)) end--
  let start = 0
  while (start < end && !loud(start)) start++
  return slice(wave, Math.max(0, start / wave.rate - 0.002), end / wave.rate + 0.01)
}

/** A small hall for one channel: eight echoes that feed back, then four that blur them. */
export function reverberate(dry: Float32Array, rate: number, amount: number): void {
  const scale = rate / 44100
  const wet = new Float32Array(dry.length)
  for (const delay of [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617]) {
    const buffer = new Float32Array(Math.round(delay * scale))
    let store = 0
    for (let index = 0; index < dry.length; index++) {
      const place = index % buffer.length
      const out = buffer[place]
      store = out * 0.75 + store * 0.25
      buffer[place] = dry[index] * 0.03 + store * 0.82
      wet[index] += out
    }
  }
  for (const delay of [556, 441, 341, 225]) {
    const buffer = new Float32Array(Math.round(delay * scale))
    for (let index = 0; index < wet.length; index++) {
      const place = index % buffer.length
      const out = buffer[place]
      buffer[place] = wet[index] + out * 0.5
      wet[index] = out - wet[index]
    }
  }
  for (let index = 0; index < dry.length; index++) dry[index] += wet[index] * amount
}
