/** Seconds for which something counts that was read. */
const VALID = 5

/** Remembers for a moment what was read, so that many who ask cost no more than one. */
export class Remembered {
  private readonly known = new Map<string, { time: number; value: Promise<unknown> }>()

  constructor(private readonly now: () => number) {}

  /** What goes by this name, which is read now unless that was done a moment ago. */
  get<T>(name: string, read: () => Promise<T>): Promise<T> {
    const now = this.now()
    for (const [old, { time }] of this.known) {
      if (Math.abs(now - time) < VALID) break
      this.known.delete(old)
    }
    const known = this.known.get(name)
    if (known) return known.value as Promise<T>
    const value = read()
    this.known.set(name, { time: now, value })
    value.catch(() => this.known.delete(name))
    return value
  }
}
