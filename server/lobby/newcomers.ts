/** New accounts that may come from one network at once, and seconds until there is room for one more. */
const AT_ONCE = 100
const EACH = 10

/** Keeps a single network from filling the street with accounts. A family or a school never notices. */
export class Newcomers {
  /** When there is room for all again, by network. */
  private readonly room = new Map<string, number>()

  constructor(private readonly now: () => number) {}

  /** Answers whether one more may come from there; '' is our own network. */
  admit(network: string): boolean {
    if (!network) return true
    const now = this.now()
    const most = now + AT_ONCE * EACH
    // What lies further ahead was noted before the clock was set back.
    const counts = (until: number) => until > now && until <= most
    for (const [known, until] of this.room) {
      if (counts(until)) break
      this.room.delete(known)
    }
    const noted = this.room.get(network) ?? now
    const until = (counts(noted) ? noted : now) + EACH
    if (until > most) return false
    this.room.delete(network)
    this.room.set(network, until)
    return true
  }
}
