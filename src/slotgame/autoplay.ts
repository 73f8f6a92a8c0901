import { type Texts, textsOf } from '../lib/qv_text'

/** The choices of the autoplay menu: spins, or until something happens. */
export const AUTOPLAY = [
  { label: 'Always' },
  { label: 'TillBonus', tillBonus: true },
  { label: '20', spins: 20 },
  { label: '50', spins: 50 },
  { label: '100', spins: 100 },
  { label: '200', spins: 200 },
  { label: '500', spins: 500 },
] as const

export type AutoplayChoice = (typeof AUTOPLAY)[number]

/** A choice as the player reads it. */
export const labelOf = ({ label }: AutoplayChoice, language = ''): string =>
  textsOf(language)[label as keyof Texts] ?? label

/** Spins that start by themselves. */
export class Autoplay {
  choice?: AutoplayChoice
  /** Spins started so far. */
  played = 0

  constructor(private readonly changed: () => void) {}

  get running(): boolean {
    return this.choice !== undefined
  }
  /** Spins still to come; endless ones say Infinity. */
  get left(): number {
    if (!this.choice) return 0
    return 'spins' in this.choice ? this.choice.spins - this.played : Infinity
  }

  start(choice: AutoplayChoice): void {
    this.choice = choice
    this.played = 0
    this.changed()
  }

  stop(): void {
    if (!this.choice) return
    this.choice = undefined
    this.changed()
  }

  /** A spin starts. The last one of a counted autoplay ends it. */
  count(): void {
    if (!this.choice) return
    this.played++
    if (this.left <= 0) this.choice = undefined
    this.changed()
  }

  /** The free game was won. */
  bonus(): void {
    if (this.choice && 'tillBonus' in this.choice) this.stop()
  }
}
