import { Button, type ButtonLook, Label, Node, type Picture, Shape, Sprite, Stretched } from '../../engine'
import type { NumbersNode } from './numbers_node'

/** Sizes and places on the screen, from its lower-left corner. */
export interface HelpLayout {
  screen: readonly [width: number, height: number]
  /** The size of the background, which stands in the middle. */
  board?: readonly [width: number, height: number]
  /** The lower-left corner of each page that is shown at a time. */
  pages: readonly (readonly [x: number, y: number])[]
  next: readonly [x: number, y: number]
  prev: readonly [x: number, y: number]
  close: readonly [x: number, y: number]
  /** How high the notice stands. */
  notice: number
  /** Of pages and buttons. */
  scale?: number
}

const WHOLE_SCREEN: HelpLayout = {
  screen: [1280, 720],
  pages: [[0, 0]],
  next: [1190, 70],
  prev: [90, 70],
  close: [1230, 670],
  notice: 70,
}
/** The notice fits between the highest cards and the frame. */
const SMALL = 0.85
/** The part of the background that is frame. */
const FRAME = 60

export interface HelpOptions {
  pages: readonly Picture[]
  layout?: HelpLayout
  background?: Picture
  next: ButtonLook
  prev: ButtonLook
  close: ButtonLook
  record?: ButtonLook
  /** Stands below the pages. */
  notice?: Picture
  /** Of the game's files, in the lower right corner. */
  version?: string
}

/** The help of a game: pages to turn, with pays that follow the bet. Closed at first. */
export class Help extends Node {
  onClose?: () => void
  /** The player asks for the record of past games. */
  onRecord?: () => void
  /** The player has turned to other pages. */
  onPage?: (page: number) => void

  private readonly holders: Sprite[]
  private readonly numbers: (NumbersNode | undefined)[] = []
  private index = 0

  constructor(private readonly options: HelpOptions) {
    super()
    const { layout = WHOLE_SCREEN, background } = options
    const { scale = 1 } = layout
    const [width, height] = layout.screen
    this.setSize(width, height)
    this.visible = false
    this.touch = { anywhere: true }
    if (background) {
      this.add(new Shape()).rect(-2000, -2000, 5280, 4720, 0, 0.8)
      const [w, h] = layout.board ?? layout.screen
      this.add(new Stretched(background, FRAME, w, h)).place(width / 2, height / 2)
    }
    if (options.notice)
      this.add(new Sprite(options.notice), 1)
        .place(width / 2, layout.notice)
        .setScale(SMALL * scale)
    if (options.version)
      this.add(new Label(options.version, { size: 20 }))
        .setAnchor(1, 0.5)
        .place(width - 20, 20)
    this.holders = layout.pages.map(([x, y]) => this.add(new Sprite()).setAnchor(0).place(x, y).setScale(scale))
    const buttons = [
      [options.next, layout.next, () => this.nextPage()],
      [options.prev, layout.prev, () => this.prevPage()],
      [options.close, layout.close, () => this.close()],
      [options.record, [50, 670], () => this.openRecord()],
    ] as const
    for (const [look, [x, y], press] of buttons)
      if (look) this.add(new Button(look, press), 1).place(x, y).setScale(scale)
    const keys: Record<string, () => void> = {
      KeyH: () => this.close(),
      ArrowRight: () => this.nextPage(),
      ArrowLeft: () => this.prevPage(),
      KeyR: () => this.openRecord(),
    }
    this.onKey = (code, down) => {
      const press = keys[code]
      if (down) press?.()
      return press !== undefined
    }
  }

  /** How often one can turn before the first page comes again. */
  private get length(): number {
    return Math.ceil(this.options.pages.length / this.holders.length)
  }

  open(bet: number): void {
    this.setPayLabelNum(bet)
    this.visible = true
    this.changePage(0)
  }

  close(): void {
    this.visible = false
    this.onClose?.()
  }

  nextPage(): void {
    this.turn(1)
  }

  prevPage(): void {
    this.turn(-1)
  }

  private turn(by: number): void {
    this.changePage((this.index + by + this.length) % this.length)
    this.onPage?.(this.index)
  }

  changePage(page: number): void {
    const { holders, options, numbers } = this
    if (!(page >= 0 && page < this.length)) return
    this.index = page
    const first = page * holders.length
    holders.forEach((holder, i) => {
      const picture = options.pages[first + i]
      holder.visible = picture !== undefined
      if (picture) holder.picture = picture
    })
    numbers.forEach((one, i) => {
      if (one) one.visible = i >= first && i < first + holders.length
    })
  }

  openRecord(): void {
    this.onRecord?.()
  }

  /** Puts pays on a page, counted from 0, in place of those that it had. */
  addPaylabelNode(numbers: NumbersNode, page: number): void {
    const { length } = this.holders
    this.numbers[page]?.remove()
    this.numbers[page] = this.holders[page % length]!.add(numbers)
    numbers.visible = Math.floor(page / length) === this.index
  }

  setPayLabelNum(bet: number): void {
    for (const numbers of this.numbers) numbers?.setPayLabelNum(bet)
  }
}
