import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Browser } from 'playwright-core'
import { transformWithOxc } from 'vite'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { SOUNDS } from '../art/sound/sounds'
import type { Packs } from '../src/engine/packs'
import { LEVEL, LIMITER, type Sound, type WebSound } from '../src/engine/sound'
import { openChromium } from './chromium'

let browser: Browser
beforeAll(async () => {
  browser = await openChromium()
})
afterAll(() => browser?.close())

/** How many decibels an effect loses on a phone, whose loudspeaker has nothing below 450 Hz. */
async function lost(file: string): Promise<number> {
  const data = await (await fetch(`data:audio/mpeg;base64,${file}`)).arrayBuffer()
  const { length, sampleRate } = new OfflineAudioContext(1, 1, 44100)
  const clip = await new OfflineAudioContext(1, length, sampleRate).decodeAudioData(data)
  const loudest = async (cut: readonly BiquadFilterOptions[]) => {
    const context = new OfflineAudioContext(1, clip.length, clip.sampleRate)
    // The ear hardly weighs what is deep, and a little more what is high.
    const ear: BiquadFilterOptions[] = [
      { type: 'highpass', frequency: 38 },
      { type: 'highshelf', frequency: 1682, gain: 4 },
    ]
    const filters = [...cut, ...ear].map((options) => new BiquadFilterNode(context, options))
    const source = new AudioBufferSourceNode(context, { buffer: clip })
    filters.reduce<AudioNode>((from, to) => from.connect(to), source).connect(context.destination)
    source.start()
    const samples = (await context.startRendering()).getChannelData(0)
    const stretch = Math.min(samples.length, Math.round(0.4 * clip.sampleRate))
    let [sum, most] = [0, 1e-9]
    for (let i = 0; i < samples.length; i++) {
      sum += samples[i]! ** 2 - (i >= stretch ? samples[i - stretch]! ** 2 : 0)
      most = Math.max(most, sum)
    }
    return 10 * Math.log10(most)
  }
  const phone: BiquadFilterOptions[] = [
    { type: 'highpass', frequency: 450, Q: -5.3 },
    { type: 'highpass', frequency: 450, Q: 2.3 },
  ]
  return (await loudest([])) - (await loudest(phone))
}

test('every effect is heard on a phone', async () => {
  const page = await browser.newPage()
  const drowned: string[] = []
  for (const [name] of Object.entries(SOUNDS).filter(([, recipe]) => !recipe.loop)) {
    const decibels = await page.evaluate(lost, readFileSync(join('res/sound', name)).toString('base64'))
    if (decibels > 6) drowned.push(`${name}: ${decibels.toFixed(1)}`)
  }
  expect(drowned).toEqual([])
})

test('the limiter holds back what is too loud and leaves the rest as it is', async () => {
  const page = await browser.newPage()
  /** How loud a tone leaves, in decibels below the loudest that there is. */
  const leaves = (decibels: number) =>
    page.evaluate(
      async ({ decibels, level, limiter }) => {
        const context = new OfflineAudioContext(1, 44100, 44100)
        const tone = new OscillatorNode(context, { frequency: 440 })
        tone
          .connect(new GainNode(context, { gain: level * 10 ** (decibels / 20) }))
          .connect(new DynamicsCompressorNode(context, limiter))
          .connect(context.destination)
        tone.start()
        const samples = (await context.startRendering()).getChannelData(0).subarray(22050)
        return 20 * Math.log10(samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0))
      },
      { decibels, level: LEVEL, limiter: LIMITER },
    )
  expect(await leaves(6)).toBeLessThan(-0.5)
  expect(await leaves(-20)).toBeCloseTo(-20, 1)
})

test('music that is there begins at once, whatever else is still on its way', async () => {
  const page = await browser.newPage()
  const path = 'src/engine/sound.ts'
  const { code } = await transformWithOxc(readFileSync(path, 'utf8'), path)
  const file = readFileSync('res/sound/sfx/Coin2.mp3').toString('base64')
  await page.addScriptTag({ type: 'module', content: `${code}\nObject.assign(window, { WebSound })` })
  const started = await page.evaluate(async (file) => {
    const sound: Sound = new (window as unknown as { WebSound: typeof WebSound }).WebSound({
      read: async () => (await fetch(`data:audio/mpeg;base64,${file}`)).blob(),
      quiet: () => new Promise(() => {}),
    } as unknown as Packs)
    await sound.load(['music'])
    const started = new Promise((resolve) => {
      AudioBufferSourceNode.prototype.start = () => resolve(true)
    })
    sound.music('music')
    return Promise.race([started, new Promise((resolve) => setTimeout(resolve, 2000, false))])
  }, file)
  expect(started).toBe(true)
})
