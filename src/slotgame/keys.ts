import { AUTOPLAY } from './autoplay'
import type { Game } from './game'

/** Cents that a key gives to who plays offline. */
const GIFT = 1_000_000

/** What keys do by their codes. */
export type Keys = Readonly<Record<string, (game: Game) => void>>

/** What a key asks of the panels, or of the application around the game. */
export type Request = 'bet' | 'help' | 'home' | 'sound' | 'fullScreen'

const ask =
  (request: Request) =>
  ({ host }: Game) =>
    host.request?.(request)

const setCredit = ({ host, controller }: Game, cents: number) => {
  if (!host.offline) return
  host.offline.setCredit(cents)
  host.wallet.balance = cents
  controller.tell('onNumbers')
}

const spin = ({ controller }: Game) => controller.press()

export const SPIN_KEYS: Keys = { Space: spin, Enter: spin }

/** A key that does nothing, and makes no click either. */
export const silent = () => {}
export const SILENT_MINUS: Keys = { NumpadSubtract: silent }

/** Games with a keyboard for everything but the sound. */
export const MOST_KEYS: Keys = {
  ...SPIN_KEYS,
  KeyA: ({ controller }) => {
    if (controller.autoplay.running) controller.autoplay.stop()
    else controller.startAutoplay(AUTOPLAY[0])
  },
  KeyB: ask('bet'),
  KeyC: (game) => setCredit(game, game.host.wallet.balance + GIFT),
  KeyD: ({ controller }) => controller.changeDemo(),
  KeyF: ask('fullScreen'),
  KeyH: ask('help'),
  KeyR: ({ bets, controller }) => {
    if (controller.state === 'IDLE') bets.choose(bets.betIndex, (bets.rateIndex + 1) % bets.rates.length)
    else controller.touchOther()
  },
  KeyX: (game) => setCredit(game, 0),
  Escape: ask('home'),
}

/** Games with a keyboard for everything. */
export const ALL_KEYS: Keys = { ...MOST_KEYS, NumpadSubtract: ask('sound') }
