import {
  animate,
  Cover,
  delay,
  ease,
  fadeAway,
  fadeTo,
  forever,
  moveTo,
  Node,
  Particles,
  remove,
  Shape,
  type SoundHandle,
  Sprite,
  scaleTo,
  sequence,
  tween,
} from '../../engine'
import { CentFormat } from '../../lib/lib_func'
import { DIGITS, SHARED_CELLS } from '../../lib/number_cells'
import { CoinFountain, CoinRain, NumberLabel, Timeline, type TimelineStep } from '../../lib/widgets'
import type { WaitingAward } from '../controller'
import type { Tier } from '../definition'
import type { Game } from '../game'

interface Show {
  name: string
  light: number
  /** Its sounds are `sound_jp_hush1` and so on. */
  sounds: number
  /** Seconds of darkness before the name comes. */
  hush: number
  /** Half seconds for which the coins are counted. */
  beats: number
  /** Seconds after which the round goes on when they are, where it needn't wait for a press. */
  rests: number
  /** How many coins rain. */
  coins: number
  /** The large win whose band plays to the end. */
  band: Tier
}

/** By pool id: the larger, the more there is of everything. The sounds are as long as the parts that they go with. */
const POOLS: readonly Show[] = [
  { name: 'mini', light: 0x3dff8a, sounds: 1, hush: 0.75, beats: 4, rests: 2.5, coins: 16, band: 'big' },
  { name: 'minor', light: 0x4cbcff, sounds: 2, hush: 1, beats: 6, rests: 3, coins: 26, band: 'big' },
  { name: 'major', light: 0xff4c6a, sounds: 3, hush: 1.5, beats: 10, rests: 5, coins: 40, band: 'mega' },
  { name: 'grand', light: 0xffb62e, sounds: 4, hush: 2.5, beats: 18, rests: 9, coins: 64, band: 'super' },
]
const LUCKY: Show = { ...POOLS[0]!, name: 'lucky', light: 0xa855ff }

const BEAT = 0.5
/** Seconds from the name to the first coin that is counted. */
const NAMED = 1
/** Two beats after the last blow the band takes over. */
const BAND = 2 * BEAT
const DARK = 0.94 * 255
/** The middle of the show and its size. */
const PLACE = { landscape: [640, 360, 1], portrait: [360, 690, 0.64] } as const
/** Where its pieces stand, seen from there. */
const [NAME, WORD, AMOUNT] = [150, 28, -212]
/** How large the amount is while it is counted. */
const LARGE = 1.35
const FIREWORKS = [0xffe27a, 0xff7ab0, 0x7ad7ff, 0x9dff8a]

type Part = 'waiting' | 'hush' | 'name' | 'count' | 'won' | 'closed'

/** There and back. */
const breathe = (seconds: number, from: number, to: number) =>
  sequence(scaleTo(seconds, to).ease(ease.sineInOut), scaleTo(seconds, from).ease(ease.sineInOut))

/** Particles that all start at once. */
const burst = (count: number, life: number) => ({ picture: '', count: (count * life) / 0.1, duration: 0.1 })

/**
 * The show of one award: the house goes dark, a coin falls into the hush, and where it lands the name of the pool rises.
 * Then the coins are counted, in steps that grow, up to the last blow. A press leads on to the next part. A jackpot
 * stays until then; autoplay goes on by itself, and so does a lucky draw.
 */
export class JackpotStage extends Node {
  private readonly show: Show
  private readonly middle: Node
  /** What is seen before the name. */
  private readonly dark: Node
  private readonly flash: Cover
  private readonly digits: Node
  private readonly amount: NumberLabel
  private readonly rays: Sprite[] = []
  /** Degrees a second that the rays turn. */
  private speed = 12
  private part: Part = 'waiting'
  private steps?: Timeline
  private sound?: SoundHandle

  constructor(
    private readonly game: Game,
    private readonly award: WaitingAward,
    private readonly onClose: () => void,
  ) {
    super()
    const { res, orientation, sounds, controller } = game
    this.show = (award.kind === 'jackpot' && POOLS[award.pool]) || LUCKY
    this.cover(0x05010f).run(fadeTo(0.5, DARK))
    const [x, y, scale] = PLACE[orientation]
    this.middle = this.add(new Node(), 2).place(x, y).setScale(scale)
    this.dark = this.middle.add(new Node())
    this.flash = this.cover(0xffffff, 4)
    this.digits = this.middle.add(new Node(), 3).place(0, AMOUNT)
    const font = { picture: res.picture('ui_jp_win_number'), ...SHARED_CELLS.jackpot, cells: DIGITS }
    this.amount = this.digits.add(new NumberLabel(font, award.cents, CentFormat))
    const { width, scaleX } = this.amount.fit(700)
    // The rain stays behind the amount.
    this.digits.add(new Shape(), -1).rect((-width * scaleX) / 2 - 24, -52, width * scaleX + 48, 100, 0x12031f, 0.6, 50)
    this.amount.number = 0
    this.digits.visible = false
    // Nothing else can be touched in the dark.
    this.touch = { anywhere: true, begin: () => void controller.press() }
    sounds.do({ duck: 0 })
    const heard = ['hush', 'name', 'count', 'end'].map((part) => this.key(part))
    void sounds.load(heard).then(() => this.part === 'waiting' && !this.ended && this.hush())
  }

  press(): void {
    if (this.part === 'waiting') this.hush()
    else if (this.part === 'hush') this.rise()
    else if (this.part === 'won') this.close()
    else if (this.part !== 'closed') this.win()
  }

  override update(dt: number): void {
    for (const [i, rays] of this.rays.entries()) rays.rotation += (i ? -0.7 : 1) * this.speed * dt
  }

  /** A coin falls into the dark. */
  private hush(): void {
    const { hush } = this.show
    this.begin('hush', [[hush, () => this.rise()]])
    const { frames } = this.game.res.clip('jp_coin')
    const coin = this.dark.add(new Sprite(frames[0])).place(0, 480)
    if (frames.length) coin.run(forever(animate(frames)))
    const falls = 0.7
    coin.run(sequence(delay(hush - falls), moveTo(falls, 0, NAME - 60).ease(ease.quadIn)))
    const light = this.light(0.35, this.dark)
    light.opacity = 0
    light.run(fadeTo(hush, 110).ease(ease.quadIn))
  }

  /** Where it lands the name rises. */
  private rise(): void {
    const { res } = this.game
    const { name, light, sounds } = this.show
    this.begin('name', [[NAMED, () => this.count()]])
    this.dark.remove()
    this.strike(0.75, 16)
    for (const size of sounds > 2 ? [1, 0.72] : [0.8]) {
      const rays = this.middle.add(new Sprite(res.picture('jp_rays')), -1).place(0, NAME - 60)
      rays.glow = true
      rays.color = light
      rays.setScale(0.1).run(scaleTo(0.5, size).ease(ease.cubicOut))
      this.rays.push(rays)
    }
    const glow = this.light(1.1)
    glow.run(forever(sequence(fadeTo(0.9, 120), fadeTo(0.9, 200))))
    this.throwCoins(10 * sounds)

    const title = this.middle.add(new Sprite(res.picture(`jp_${name}`)), 2).place(0, NAME)
    title
      .setScale(2.8)
      .run(
        sequence(
          scaleTo(0.14, 0.82).ease(ease.quadIn),
          scaleTo(0.12, 0.95),
          scaleTo(0.16, 0.9),
          forever(breathe(1.2, 0.9, 0.925)),
        ),
      )
    title.every(0.22, () => this.glint())
    if (name === 'lucky') return
    const word = this.middle.add(new Sprite(res.picture('jp_word')), 1).place(0, WORD)
    word.setScale(0).run(sequence(delay(0.45), scaleTo(0.35, 0.9).ease(ease.backOut)))
  }

  /** Each beat counts more than the one before. */
  private count(): void {
    const { beats, coins } = this.show
    const { scene, res, engine } = this.game
    this.begin('count', [
      ...Array.from({ length: beats - 1 }, (_, i): TimelineStep => [(i + 1) * BEAT, () => this.beat((i + 1) / beats)]),
      [beats * BEAT, () => this.win()],
    ])
    this.digits.visible = true
    this.digits.setScale(0).run(scaleTo(0.25, LARGE).ease(ease.backOut))
    const counted = (time: number) => {
      const beat = Math.floor(time)
      const [from, to] = [(beat / beats) ** 2, ((beat + 1) / beats) ** 2]
      return from + (to - from) * ease.quadOut(Math.min(1, (time - beat) * 1.4))
    }
    this.amount.run(
      tween(beats * BEAT, 0, beats, (time) => {
        this.amount.number = Math.floor(this.award.cents * counted(time))
      }),
    )
    const { x, y } = engine.margin
    const area = { width: scene.width + 2 * x, height: scene.height + 2 * y }
    this.add(new CoinRain(res.clip('jp_coin').frames, coins, area), 1).place(-x, -y)
  }

  private beat(done: number): void {
    this.speed = 12 + 60 * done
    this.digits.run(sequence(scaleTo(0.05, LARGE * (1.04 + 0.14 * done)), scaleTo(0.3, LARGE)))
  }

  /** The last blow: all coins are there. */
  private win(): void {
    const { award } = this
    const { sounds, scene, res, engine, controller } = this.game
    const { rests, band } = this.show
    if (!this.digits.visible) this.count()
    this.begin('won', [
      [BAND, () => sounds.roll(band)],
      [rests, () => (controller.autoplay.running || award.kind !== 'jackpot') && this.close()],
    ])
    this.amount.stopActions()
    this.amount.number = this.award.cents
    this.speed = 24
    this.strike(0.9, 26)
    this.digits.stopActions()
    this.digits
      .setScale(1.5 * LARGE)
      .run(sequence(scaleTo(0.3, 1.1 * LARGE).ease(ease.backOut), forever(breathe(0.5, 1.1 * LARGE, 1.16 * LARGE))))
    const coins = [0, 1, 2].map((i) => res.picture(`cbw_token${i}_png`))
    this.add(new CoinFountain(coins), 1).place(scene.width / 2, -engine.margin.y - 50)
    if (this.show.sounds > 2) this.every(0.55, () => this.firework())
  }

  private close(): void {
    const { sounds } = this.game
    this.begin('closed')
    this.touch = undefined
    sounds.endBand(this.show.band)
    sounds.do({ duck: 1 })
    this.run(fadeAway(0.3))
    this.onClose()
  }

  /** Ends what the part before still had to do, and is heard. */
  private begin(part: Part, steps: readonly TimelineStep[] = []): void {
    this.part = part
    this.steps?.stop()
    this.steps = new Timeline(this, steps)
    this.sound?.stop(0.15)
    this.sound = part === 'closed' ? undefined : this.game.sounds.play(this.key(part === 'won' ? 'end' : part))
  }

  private key(part: string): string {
    return `sound_jp_${part}${this.show.sounds}`
  }

  /** All of the screen in one colour, unseen at first. */
  private cover(color: number, z = 0): Cover {
    const { engine, scene } = this.game
    const cover = this.add(new Cover(engine.margin, scene, color), z)
    cover.opacity = 0
    return cover
  }

  private light(size: number, stage = this.middle): Sprite {
    const light = stage.add(new Sprite(this.game.res.picture('jp_light')), -1).place(0, NAME - 60)
    light.glow = true
    light.color = this.show.light
    return light.setScale(size)
  }

  /** Lightning over everything, and the ground shakes. */
  private strike(bright: number, force: number): void {
    this.flash.opacity = 255 * bright
    this.flash.run(fadeTo(0.5, 0))
    this.run(tween(0.5, force, 0, (by) => this.place((Math.random() - 0.5) * by, (Math.random() - 0.5) * by)))
  }

  private throwCoins(count: number): void {
    const picture = this.game.res.picture('jp_coin_01')
    const file = {
      ...burst(count, 1.6),
      life: [1.6, 0.3] as [number, number],
      angle: [90, 80] as [number, number],
      speed: [760, 260] as [number, number],
      gravityY: -1300,
      startSize: [74, 24] as [number, number],
      startSpin: [0, 180] as [number, number],
      endSpin: [360, 300] as [number, number],
    }
    this.middle.add(new Particles({ file, picture }), 1).place(0, NAME - 60)
  }

  private firework(): void {
    const { scene, res } = this.game
    const color = FIREWORKS[Math.floor(Math.random() * FIREWORKS.length)]!
    const file = {
      ...burst(30, 1.1),
      life: [1.1, 0.3] as [number, number],
      angle: [0, 180] as [number, number],
      speed: [330, 120] as [number, number],
      gravityY: -260,
      startSize: [54, 14] as [number, number],
      endSize: [10, 6] as [number, number],
      glow: true,
    }
    const sparks = this.add(new Particles({ file, picture: res.picture('jp_glint') }), 1)
    sparks.place(scene.width * (0.08 + 0.84 * Math.random()), scene.height * (0.45 + 0.45 * Math.random()))
    sparks.color = color
  }

  /** Light that catches an edge of the name. */
  private glint(): void {
    const glint = this.middle.add(new Sprite(this.game.res.picture('jp_glint')), 3)
    glint.glow = true
    glint.place((Math.random() - 0.5) * 760, NAME - 60 + (Math.random() - 0.5) * 170)
    const size = 0.5 + Math.random() * 0.6
    glint.setScale(0).run(sequence(scaleTo(0.18, size), scaleTo(0.3, 0), remove()))
  }
}
