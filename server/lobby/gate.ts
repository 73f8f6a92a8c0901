/** Lets so many do something at once. The others wait, and come in their order. */
export class Gate {
  private readonly waiting: (() => void)[] = []

  constructor(private free: number) {}

  async pass<T>(run: () => Promise<T>): Promise<T> {
    if (this.free) this.free--
    else await new Promise<void>((next) => this.waiting.push(next))
    try {
      return await run()
    } finally {
      const next = this.waiting.shift()
      if (next) next()
      else this.free++
    }
  }
}
