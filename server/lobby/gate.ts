/** Lets so many do something at once. Of those who wait each network has its turn, however many they are. */
export class Gate {
  /** By network, the one whose turn is next first. */
  private readonly waiting = new Map<string, (() => void)[]>()

  constructor(private free: number) {}

  async pass<T>(network: string, run: () => Promise<T>): Promise<T> {
    if (this.free) this.free--
    else
      await new Promise<void>((go) => {
        const line = this.waiting.get(network) ?? []
        line.push(go)
        this.waiting.set(network, line)
      })
    try {
      return await run()
    } finally {
      this.next()
    }
  }

  private next(): void {
    const [first] = this.waiting
    if (!first) {
      this.free++
      return
    }
    const [network, line] = first
    const go = line.shift()
    this.waiting.delete(network)
    if (line.length) this.waiting.set(network, line)
    go!()
  }
}
