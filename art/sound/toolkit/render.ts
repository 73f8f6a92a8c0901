/*
 * Turns a recipe into a marked MP3 by way of raw float files that FluidSynth and ffmpeg read and
 * write. `render` sends loops through `music` and the rest through `effect`; both bring the sound
 * to its loudness and limit it before `encode` writes it. Samples stay floats until then, so a mix
 * may pass 1 on the way without being clipped. The steps share one temporary folder with fixed
 * file names, so they must run one after another.
 */
import { execFile } from 'node:child_process'
import { mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { promisify } from 'node:util'
import { duration, EFFECT_LOUDNESS, MUSIC_LOUDNESS, markOf, type Recipe } from './recipe'
import { lengthOf, toMidi } from './score'
import { addLayer } from './synth'
import { amplify, fade, limit, loudness, peak, reverberate, slice, trim, type Wave } from './wave'

export const SOUND_FONT = '/usr/share/sounds/sf2/FluidR3_GM.sf2'

const run = promisify(execFile)
const RATE = 44100
/** Seconds over which the end of a loop flows into its beginning. */
const SEAM = 0.03
/**
 * Seconds of a loop's end that stand before its beginning, and of its beginning after its end. Decoders put silence
 * around a file, or cut it; the loop itself stays whole. The player finds its length in the file's mark.
 */
const AROUND = 0.1

/** Makes the sound file of a recipe. */
export async function render(recipe: Recipe, file: string): Promise<void> {
  // Each call gets its own folder, so renders running side by side don't overwrite each other's
  // files.
  const folder = await mkdtemp(join(tmpdir(), 'sound-'))
  try {
    const wave = recipe.loop ? await music(recipe, folder) : await effect(recipe, folder)
    if (recipe.loop || recipe.round) {
      // Measured from the samples, before the margins are added: the mark must give the length of
      // the loop alone, not of the file, which is 0.2 s longer. `isCurrent` also looks for
      // `loop=`.
      const length = wave.channels[0].length / RATE
      await encode(surrounded(wave, length), `${markOf(recipe)} loop=${length.toFixed(6)}`, file, folder)
    } else await encode(wave, markOf(recipe), file, folder)
  } finally {
    await rm(folder, { recursive: true })
  }
}

function surrounded(wave: Wave, length: number): Wave {
  const [before, after] = [slice(wave, length - AROUND, length), slice(wave, 0, AROUND)]
  const channels = wave.channels.map((channel, i) => {
    const [lead, tail] = [before.channels[i], after.channels[i]]
    const whole = new Float32Array(lead.length + channel.length + tail.length)
    whole.set(lead)
    whole.set(channel, lead.length)
    whole.set(tail, lead.length + channel.length)
    return whole
  })
  return { ...wave, channels }
}

/** Plays the piece twice and keeps the second time, which begins with what still rings from the first. */
async function music(recipe: Recipe, folder: string): Promise<Wave> {
  const score = recipe.score!
  // MIDI keeps tempo as whole microseconds a beat, so the played length differs a little from the
  // written one. At tempo 110 a beat is 545455 µs, not 545454.5; over 128 beats that shifts the
  // cut by 58 µs, between two and three samples.
  const length = (lengthOf(score) * score.tempo * Math.round(60_000_000 / score.tempo)) / 60_000_000
  const played = await play(toMidi(score, 2), folder, 2 * length + 1)
  const mastered = await master(played, folder)
  // The second pass sets the gain, but both passes get it, because the seam below borrows from the
  // first. Measured at -24 with -21 wanted, the factor is 10 ** (3 / 20), about 1.41.
  amplify(mastered, 10 ** (((recipe.loudness ?? MUSIC_LOUDNESS) - loudness(slice(mastered, length, 2 * length))) / 20))
  limit(mastered, 0.8)
  const wave = slice(mastered, length, 2 * length)
  // These samples run straight into the first one of `wave`. Blending the end of the loop into
  // them, with the last sample wholly theirs, makes the jump back continuous. The two weights add
  // up to 1, so the limit still holds.
  const before = slice(mastered, length - SEAM, length)
  for (const [index, channel] of wave.channels.entries()) {
    const lead = before.channels[index]
    const start = channel.length - lead.length
    for (let place = 0; place < lead.length; place++) {
      const part = (place + 1) / lead.length
      channel[start + place] = channel[start + place] * (1 - part) + lead[place] * part
    }
  }
  return wave
}

async function effect(recipe: Recipe, folder: string): Promise<Wave> {
  const whole = duration(recipe) + (recipe.ring ?? 1.5)
  const samples = new Float32Array(Math.round(whole * RATE))
  for (const layer of recipe.layers ?? []) addLayer(samples, RATE, layer)
  // Comes before the score is mixed in, which brings its own reverb from the synthesizer.
  if (recipe.hall) reverberate(samples, RATE, recipe.hall)
  if (recipe.score) {
    const { channels } = await play(toMidi(recipe.score), folder, whole)
    for (let index = 0; index < samples.length; index++)
      samples[index] += ((channels[0][index] ?? 0) + (channels[1][index] ?? 0)) * 1.5
  }
  let wave: Wave = { rate: RATE, channels: [samples] }
  const heard = slice(wave, 0, recipe.heard ?? whole)
  // Gain is set on the whole chain before the cut, so files whose recipes differ only in `part`
  // get the same gain and join evenly.
  amplify(wave, 10 ** (((recipe.loudness ?? EFFECT_LOUDNESS) - loudness(heard, recipe.part ? 3 : 0.4)) / 20))
  limit(wave, 0.89)
  if (recipe.part) {
    const [from, to] = recipe.part
    // Sounds on a little, so that the next file of the chain can come late.
    wave = slice(wave, from, Math.min(to + 0.25, whole))
    // With `part` [10, 20] the file holds 10 to 20.25 and fades from 20.05, after the next one is
    // due. The first file keeps its own attack.
    fade(wave, from > 0 ? 0.004 : 0, 0.2)
  } else if (recipe.round) {
    // With `round` 2 and 3.5 s in all, the last 1.5 s are added over the first 1.5 s.
    const rest = slice(wave, recipe.round, whole).channels[0]
    wave = slice(wave, 0, recipe.round)
    for (let index = 0; index < rest.length; index++) wave.channels[0][index] += rest[index]
  } else {
    wave = trim(wave, 0.0025)
    fade(wave, 0, Math.min(0.3, wave.channels[0].length / RATE / 4))
  }
  return wave
}

/** Has the orchestra play a MIDI file. */
async function play(midi: Uint8Array, folder: string, seconds: number): Promise<Wave> {
  const [score, sound] = [join(folder, 'score.mid'), join(folder, 'played.raw')]
  await writeFile(score, midi)
  const options = {
    'synth.sample-rate': RATE,
    'synth.gain': 0.35,
    'synth.polyphony': 512,
    'synth.cpu-cores': 1,
    'synth.dynamic-sample-loading': 1,
    'synth.reverb.active': 1,
    'synth.reverb.room-size': 0.7,
    'synth.reverb.damp': 0.35,
    'synth.reverb.width': 0.8,
    'synth.reverb.level': 0.62,
    'synth.chorus.active': 0,
  }
  await run('fluidsynth', [
    ...['-q', '-n', '-i', '-F', sound, '-T', 'raw', '-O', 'float'],
    ...Object.entries(options).flatMap(([name, value]) => ['-o', `${name}=${value}`]),
    SOUND_FONT,
    score,
  ])
  return fromRaw(await readFile(sound), 2, Math.round(seconds * RATE))
}

/** Evens out the mix: less mud, some air, gentle compression. */
async function master(wave: Wave, folder: string): Promise<Wave> {
  const [before, after] = [join(folder, 'mix.raw'), join(folder, 'master.raw')]
  // The compressor's threshold is fixed at -20 dB, so every mix is brought to the same level
  // first; `music` sets the final loudness later.
  amplify(wave, 10 ** ((-20 - loudness(wave)) / 20))
  await writeFile(before, toRaw(wave))
  const raw = ['-f', 'f32le', '-ar', String(RATE), '-ac', '2']
  const filters = [
    'highpass=f=35',
    'equalizer=f=260:t=q:w=0.9:g=-2',
    'equalizer=f=3200:t=q:w=0.8:g=1',
    'treble=f=8000:g=2.5',
    'acompressor=threshold=-20dB:ratio=2:attack=25:release=220:knee=6dB:makeup=1',
  ]
  await run('ffmpeg', ['-v', 'error', '-y', ...raw, '-i', before, '-af', filters.join(','), ...raw, after])
  return fromRaw(await readFile(after), 2, wave.channels[0].length)
}

async function encode(wave: Wave, mark: string, file: string, folder: string): Promise<void> {
  // The overlap of `round` is added after limiting and can rise above full scale again.
  if (peak(wave) > 1) throw new Error(`${file} would be distorted`)
  const raw = join(folder, 'final.raw')
  await writeFile(raw, toRaw(wave))
  await mkdir(dirname(file), { recursive: true })
  const stereo = wave.channels.length === 2
  await run('ffmpeg', [
    ...['-v', 'error', '-y', '-f', 'f32le', '-ar', String(wave.rate), '-ac', String(wave.channels.length), '-i', raw],
    ...['-c:a', 'libmp3lame', '-b:a', '64k', '-compression_level', '0'],
    ...(stereo ? ['-joint_stereo', '1', '-ar', '32000'] : []),
    ...['-map_metadata', '-1', '-fflags', '+bitexact', '-flags:a', '+bitexact', '-metadata', `comment=${mark}`, file],
  ])
}

function toRaw({ channels }: Wave): Buffer {
  const mixed = new Float32Array(channels[0].length * channels.length)
  for (const [offset, channel] of channels.entries())
    for (let index = 0; index < channel.length; index++) mixed[index * channels.length + offset] = channel[index]
  return Buffer.from(mixed.buffer)
}

/** Reads samples; where there are fewer than wanted, silence follows. */
function fromRaw(data: Buffer, count: number, length: number): Wave {
  // Copied because a Buffer may begin at an offset that isn't a multiple of 4, which a
  // Float32Array can't view; an incomplete last sample is dropped.
  const mixed = new Float32Array(data.buffer.slice(data.byteOffset, data.byteOffset + data.length - (data.length % 4)))
  const channels = Array.from({ length: count }, () => new Float32Array(length))
  for (const [offset, channel] of channels.entries())
    for (let index = 0; index < length && index * count + offset < mixed.length; index++)
      channel[index] = mixed[index * count + offset]
  return { rate: RATE, channels }
}
