import { Button, call, delay, fadeAway, fadeTo, moveTo, Node, Sprite, scaleTo, sequence } from '../engine'
import { NumberLabel } from '../lib/widgets'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Picked, PickOffer } from '../slotgame/picks'
import type { FontDef, Place } from '../slotgame/stage/scenery'
import type { State } from '../slotgame/states'

/** How a pick looks on the page. */
export interface PickDef extends PickOffer {
  title: string
  /** Pictures of an option, bright and dimmed. */
  lit: string
  dim: string
  /** The options' places on the board. */
  at: readonly Place[]
  font: { lit: FontDef; dim: FontDef }
  /** Written before the value. */
  prefix?: string
  /** Pictures below the value. */
  caption?: { lit: string; dim: string }
  /** Seconds for which the outcome is shown. */
  shown: number
  /** Where the result is kept while the picks go on. */
  board: { at: Place; picture: string; caption: string; font: FontDef }
}

/** The screen on which the player picks what the free game will be like, in one step or several. */
export class PickPage extends Node implements Receiver {
  private readonly board: Sprite
  private readonly results: Node
  /** Where each pick's result is kept until the free game begins. */
  private readonly boards = new Map<PickDef, Sprite>()
  private readonly steps: readonly PickDef[]
  private options: Button[] = []
  private title?: Sprite
  private pick?: PickDef

  constructor(
    private readonly game: Game,
    private readonly background: string,
  ) {
    super()
    const { scale, grid } = game
    // It is laid out for a lying screen; upright it comes over the reels.
    this.setSize(1280, 720).setScale(scale)
    if (game.orientation === 'portrait') this.place(grid.centre.x - 640 * scale, grid.centre.y - 340 * scale)
    this.board = this.add(new Sprite()).place(640, 340)
    this.results = this.add(new Node(), 1)
    this.steps = Object.values(game.def.picks).filter(isShown)
    this.hide()
  }

  onState(state: State): void {
    const pick = this.game.def.picks[state]
    if (!pick || !isShown(pick)) {
      if (state !== 'F_TRANSLATE' && this.pick) this.clear()
      return
    }
    if (pick === this.steps[0]) this.layOut()
    this.stopActions()
    this.opacity = 255
    this.visible = true
    this.game.panel.covers.add(this)
    this.game.controller.takes('page', Infinity)
    this.offer(pick)
  }

  private choose(index: number): void {
    if (this.game.picks.pick(index)) this.game.sounds.play('sound_choosebtn')
  }

  onPicked({ values, item }: Picked): void {
    const { pick: step, game } = this
    if (!step) return
    const { state } = game.controller
    for (const [i, option] of this.options.entries()) this.reveal(step, option, values[i], i === item)
    this.keep(step, values[item] ?? 0)
    this.after(step.shown, () => game.controller.done(state, 'page'))
  }

  /** The reels come forward behind it. */
  private clear(): void {
    this.pick = undefined
    this.run(
      sequence(
        fadeTo(0.3, 0),
        call(() => this.hide()),
      ),
    )
  }

  private hide(): void {
    this.visible = false
    this.game.panel.covers.delete(this)
    this.options = []
    this.board.removeChildren()
  }

  private offer(step: PickDef): void {
    const { res } = this.game
    this.pick = step
    this.title?.remove()
    // What was picked from goes as the next comes, with all that it held.
    for (const option of this.options) option.run(fadeAway(0.2))
    this.board.picture = res.picture(this.background)
    this.title = this.board.add(new Sprite(res.picture(step.title)), 2)
    this.title.place(this.board.width / 2, this.board.height - 56)
    this.options = step.at.map(([x, y], i) => {
      const option = new Button({ normal: res.picture(step.lit) }, () => this.choose(i))
      option.opacity = 0
      option.run(fadeTo(0.2, 255))
      return this.board.add(option, 1).place(x, y)
    })
  }

  private reveal(step: PickDef, option: Button, value: number | undefined, picked: boolean): void {
    const { res } = this.game
    option.touch = undefined
    if (picked) option.run(sequence(scaleTo(0.2, 0.9), scaleTo(0.4, 1.1)))
    else {
      option.setLook({ normal: res.picture(step.dim) })
      const lit = option.add(new Sprite(res.picture(step.lit)), 1).place(option.width / 2, option.height / 2)
      lit.run(fadeAway(0.25))
    }
    if (value === undefined) return
    const number = option.add(this.number(picked ? step.font.lit : step.font.dim, (step.prefix ?? '') + value), 2)
    number.place(option.width / 2, option.height / 2)
    const shown: Node[] = [number]
    if (step.caption) {
      const caption = option.add(new Sprite(res.picture(picked ? step.caption.lit : step.caption.dim)), 2)
      shown.push(caption.place(option.width / 2, option.height / 2 - number.height / 2 - 8))
    }
    if (picked) return
    for (const node of shown) {
      node.opacity = 0
      node.run(fadeTo(1, 255))
    }
  }

  /** Empty boards tell from the beginning what there is to win. Who comes back after all picks finds none. */
  private layOut(): void {
    const { res } = this.game
    this.results.removeChildren()
    for (const pick of this.steps) {
      const { at, picture, caption } = pick.board
      const board = this.results.add(new Sprite(res.picture(picture))).place(at[0], at[1])
      // Until there is a number below it.
      const words = board.add(new Sprite(res.picture(caption))).place(board.width / 2, board.height / 2)
      words.name = 'caption'
      this.boards.set(pick, board)
    }
  }

  private keep(step: PickDef, value: number): void {
    const board = this.boards.get(step)
    const number = board?.add(this.number(step.board.font, (step.prefix ?? '') + value))
    number?.place(board!.width / 2, board!.height * 0.34).setScale(0.4)
    if (!number) return
    board!.child('caption')?.run(moveTo(0.1, board!.width / 2, board!.height * 0.72))
    number.opacity = 0
    number.run(sequence(delay(0.1), fadeTo(0.1, 255)))
  }

  private number(font: FontDef, text: string): NumberLabel {
    const [width, height] = font.cell
    return new NumberLabel({ picture: this.game.res.picture(font.picture), width, height, cells: font.cells }, text)
  }
}

const isShown = (pick: PickOffer): pick is PickDef => 'board' in pick
