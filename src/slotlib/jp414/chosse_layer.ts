import {
  type Action,
  Cover,
  delay,
  ease,
  Fill,
  fadeAway,
  fadeTo,
  forever,
  moveTo,
  Node,
  remove,
  Sprite,
  scaleTo,
  sequence,
  show,
} from '../../engine'
import { CentFormat } from '../../lib/lib_func'
import { DIGITS, SHARED_CELLS } from '../../lib/number_cells'
import { CoinFountain, NumberLabel } from '../../lib/widgets'
import type { Game } from '../../slotgame/game'
import { play } from './play'
import { PRIZES, Prize_Enum, type PrizeId } from './resource'
import { PrizeNumbers } from './scroll_info'

/** How far from its middle a coin is touched. */
const REACH = 84
/** The coins stand in columns, each counted from the top. */
const Coin_Pos = [355, 544, 734, 924].flatMap((x) => [496, 326, 156].map((y) => [x, y] as const))

const coinAt = (x: number, y: number): number =>
  Coin_Pos.findIndex((place) => Math.hypot(x - place[0], y - place[1]) < REACH)

/** The curtain is drawn smaller. */
const CLOTH = 1.5
/** Seconds of its way, and of its rest. */
const [DRAWS, RESTS] = [0.8, 0.5]
/** Seconds from the lights to the amount, and from there to the end of its music. */
const [LIGHT_TIME, END_BUFFER_TIME] = [1.2, 4]
const DARKNESS = 200
/** So many coins with the largest prize make it exciting. */
const NEARLY = 2

const isPrize = (id: number | undefined): id is PrizeId => id !== undefined && id in PRIZES

/** Behind two curtains lie twelve coins. The player turns them until a prize is decided. */
export class ChosseLayer extends Node {
  private readonly board: Node
  private readonly coins: readonly Sprite[]
  private readonly lights: readonly Sprite[]
  /** The prizes of the coins that are turned. */
  private readonly shown: (PrizeId | undefined)[] = []
  private opening = true
  private winning = false

  /** @param turned the prizes of coins that were turned before an interruption */
  constructor(
    private readonly game: Game,
    turned: readonly number[],
  ) {
    super()
    const { res, scene } = game
    this.setSize(scene.width, scene.height)
    this.touch = {
      anywhere: true,
      end: ({ startX, startY, x, y }) => {
        const coin = coinAt(x, y)
        if (coin >= 0 && coin === coinAt(startX, startY)) this.choose(coin)
      },
    }
    this.board = this.add(new Node())
    const ground = this.board.add(new Fill(game.engine.margin, this.width, this.height))
    ground
      .add(new Sprite(res.picture('choose_png')))
      .setAnchor(0)
      .setScale(2)
    this.board.add(new Sprite(res.picture('choose_box_png'))).place(640, 325)
    this.board.add(new Sprite(res.picture('choose_text_png'))).place(640, 42)
    this.board.add(new Sprite(res.picture('meter_2_png'))).place(640, 642)
    const numbers = new PrizeNumbers(game, {
      4: [454, 647, [0, 0]],
      3: [821, 647, [1, 0]],
      2: [496, 584, [0, 0]],
      1: [767, 584, [1, 0]],
    })
    this.board.add(numbers).refresh()
    this.lights = Coin_Pos.map(([x, y]) => this.board.add(new Sprite()).place(x, y))
    this.coins = Coin_Pos.map(([x, y], i) => {
      const prize = turned[i]
      const face = isPrize(prize) ? res.clip(PRIZES[prize].clip).frames.at(-1) : undefined
      if (isPrize(prize)) this.shown[i] = prize
      return this.board.add(new Sprite(face ?? res.picture('coin_png'))).place(x, y)
    })
    this.PlayOpeningAnim()
  }

  /** The curtains close over the game and open on the coins. */
  private PlayOpeningAnim(): void {
    const { width, height, board, game } = this
    const middle = width / 2
    const stage = this.add(new Fill(game.engine.margin, width, height), 4)
    for (const side of [-1, 1]) {
      const curtain = stage.add(new Sprite(game.res.picture('curtain_png'))).setAnchor(1, 0)
      const away = middle + side * middle
      const close = moveTo(DRAWS, middle, 0).ease(ease.quadOut)
      const open = moveTo(DRAWS, away, 0).ease(ease.quadIn)
      curtain
        .setScale(-side * CLOTH, CLOTH)
        .place(away, 0)
        .run(sequence(close, delay(RESTS), open, remove()))
    }
    board.visible = false
    board.run(sequence(delay(DRAWS), show()))
    this.after(2 * DRAWS + RESTS, () => {
      this.opening = false
      this.playMusic()
    })
  }

  private choose(coin: number): void {
    const { game } = this
    if (this.opening || this.shown[coin] || !game.picks.pick(coin)) return
    game.sounds.play('sound_jp414_coinclick')
  }

  /** An answer turns the coins that it names, and may decide the prize. */
  show_result(prizes: readonly number[], won?: { id: number; credit: number }): void {
    const { coins, shown, game } = this
    let turns: Action | undefined
    prizes.forEach((prize, i) => {
      const coin = coins[i]
      if (!isPrize(prize) || !coin || shown[i]) return
      shown[i] = prize
      turns = play(game, PRIZES[prize].clip)
      coin.stopActions()
      coin.run(turns)
    })
    this.after(turns?.duration ?? 0, () => {
      if (won && isPrize(won.id)) this.show_win_result(won.id, won.credit)
      else this.playMusic()
    })
  }

  /** It sounds exciting while the largest prize is near. */
  private playMusic(): void {
    const isNear = this.shown.filter((prize) => prize === Prize_Enum.Grand).length >= NEARLY
    this.game.sounds.playMusic(isNear && !this.winning ? 'sound_jp414_snare' : 'sound_jp414_background')
  }

  private show_win_result(id: PrizeId, credit: number): void {
    const { game, lights, shown } = this
    this.winning = true
    const light = game.res.picture(`${PRIZES[id].name}_light_png`)
    const pulse = (scale: number) => scaleTo(0.7, scale).ease(ease.sineInOut)
    lights.forEach((sprite, i) => {
      if (shown[i] !== id) return
      sprite.picture = light
      sprite.setScale(0.9).run(forever(sequence(pulse(1), pulse(0.9))))
    })
    game.sounds.play(`sound_jp414_hit${id}`)
    this.playMusic()
    this.after(LIGHT_TIME, () => this.showPanel(id, credit))
  }

  private showPanel(id: PrizeId, credit: number): void {
    const { game, width, height } = this
    const { res, sounds, engine, scene } = game
    const { name } = PRIZES[id]
    const mask = this.add(new Cover(engine.margin, scene), 1)
    mask.opacity = 0
    mask.run(fadeTo(0.5, DARKNESS))
    const panel = this.add(new Node(), 2).place(width / 2, height / 2)
    panel.opacity = 0
    panel.run(fadeTo(0.5, 255))
    const ground = panel.add(new Sprite(res.picture(`${name}_win_png`)))
    const words = panel.add(new Node(), 2).place(-ground.width / 2, -ground.height / 2)
    words.add(new Sprite(res.picture(`${name}_winner_png`))).place(605, 234)
    const font = { picture: res.picture('win_number_png'), ...SHARED_CELLS.prizeWon, cells: DIGITS }
    words
      .add(new NumberLabel(font, game.math.cents(credit), CentFormat))
      .setAnchor(0.5)
      .place(605, 192)
    const isLarge = game.tier(credit) !== undefined
    if (isLarge) {
      const coins = [0, 1, 2].map((i) => res.picture(`cbw_token${i}_png`))
      panel.add(new CoinFountain(coins), 3).place(0, -height / 2 - engine.margin.y - 10)
      sounds.do({ duck: 0.2 })
      sounds.roll('particle')
    }
    this.after(END_BUFFER_TIME, () => {
      if (isLarge) {
        sounds.stopEffects()
        sounds.stopChains('sound_winrollingend')
      } else sounds.stopMusic()
      sounds.play('sound_jp414_end')
    })
  }

  close(): void {
    this.run(fadeAway(0.5))
  }
}
