import { attempt } from './fault'

/** A timer that can be called off. */
export interface Timer {
  stop(): void
}

interface Entry extends Timer {
  at: number
  every: number
  run: () => void
  stopped: boolean
}

/**
 * Real time, for what must go on while a scene pauses or the page is hidden: connections, deadlines, countdowns.
 * What belongs to a picture on the screen uses the timers of its node.
 */
export class Clock {
  /** Seconds since the start. */
  now = 0
  private entries: Entry[] = []

  after(seconds: number, run: () => void): Timer {
    return this.add(seconds, 0, run)
  }

  every(seconds: number, run: () => void): Timer {
    return this.add(seconds, seconds, run)
  }

  /** Moves on to a time and runs what has fallen due, in order. A repeated timer runs once however late it is. */
  tick(now: number): void {
    this.now = Math.max(this.now, now)
    while (this.entries[0] && this.entries[0].at <= this.now + 1e-9) {
      const entry = this.entries.shift()!
      if (entry.every > 0) {
        entry.at = Math.max(entry.at + entry.every, this.now + entry.every / 2)
        this.insert(entry)
      } else entry.stopped = true
      attempt(entry.run)
    }
  }

  private add(seconds: number, every: number, run: () => void): Timer {
    const entry: Entry = {
      at: this.now + Math.max(0, seconds),
      every,
      run,
      stopped: false,
      stop: () => {
        if (entry.stopped) return
        entry.stopped = true
        this.entries.splice(this.entries.indexOf(entry), 1)
      },
    }
    this.insert(entry)
    return entry
  }

  private insert(entry: Entry): void {
    let i = this.entries.length
    while (i > 0 && this.entries[i - 1]!.at > entry.at) i--
    this.entries.splice(i, 0, entry)
  }
}
