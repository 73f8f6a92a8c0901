import { Button, type ButtonLook, Node, type Picture, Sprite } from '../../engine'
import type { NumbersNode } from './numbers_node'

export interface HelpOptions {
  pages: readonly Picture[]
  next: ButtonLook
  prev: ButtonLook
  close: ButtonLook
  record: ButtonLook
  /** Plays the click sound. */
  click?: () => void
}

/** The help of a game: pages over the whole screen, one at a time, with pays that follow the bet. Closed at first. */
export class Help extends Node {
  onClose?: () => void
  /** The player asks for the record of past games. */
  onRecord?: () => void
  /** Another page is shown. */
  onPage?: (page: number) => void

  private readonly page: Sprite
  private readonly numbers: (NumbersNode | undefined)[] = []
  private index = 0

  constructor(private readonly options: HelpOptions) {
    super()
    this.setSize(1280, 720)
    this.visible = false
    this.touch = { anywhere: true }
    this.page = this.add(new Sprite(options.pages[0]))
    this.page.setAnchor(0)
    const buttons = [
      [options.next, 1190, 70, () => this.nextPage()],
      [options.prev, 90, 70, () => this.prevPage()],
      [options.close, 1230, 670, () => this.close()],
      [options.record, 50, 670, () => this.openRecord()],
    ] as const
    for (const [look, x, y, press] of buttons) this.add(new Button(look, () => this.act(press))).place(x, y)
    const keys: Record<string, () => void> = {
      KeyH: () => this.close(),
      ArrowRight: () => this.nextPage(),
      ArrowLeft: () => this.prevPage(),
      KeyR: () => this.openRecord(),
    }
    this.onKey = (code, down) => {
      const press = keys[code]
      if (press && down) this.act(press)
      return press !== undefined
    }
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
    this.changePage((this.index + 1) % this.options.pages.length)
  }

  prevPage(): void {
    const { length } = this.options.pages
    this.changePage((this.index - 1 + length) % length)
  }

  changePage(page: number): void {
    const picture = this.options.pages[page]
    if (!picture) return
    this.index = page
    this.page.picture = picture
    this.numbers.forEach((numbers, i) => {
      if (numbers) numbers.visible = i === page
    })
    this.onPage?.(page)
  }

  openRecord(): void {
    this.onRecord?.()
  }

  /** Puts pays on a page, in place of those that it had. */
  addPaylabelNode(numbers: NumbersNode, page: number): void {
    this.numbers[page]?.remove()
    this.numbers[page] = this.page.add(numbers)
    numbers.visible = page === this.index
  }

  setPayLabelNum(bet: number): void {
    for (const numbers of this.numbers) numbers?.setPayLabelNum(bet)
  }

  private act(press: () => void): void {
    this.options.click?.()
    press()
  }
}
