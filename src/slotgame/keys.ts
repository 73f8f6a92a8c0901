import { AUTOPLAY } from './autoplay'
import type { Game } from './game'
import type { State } from './states'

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

const touch = ({ controller }: Game) => controller.touchOther()

/** In these states a key does what it is for; in others it moves the round on like any control, or does `otherwise`. */
const only =
  (states: readonly State[], act: Keys[string], otherwise = touch) =>
  (game: Game) =>
    (states.includes(game.controller.state) ? act : otherwise)(game)
const help = only(['IDLE'], ask('help'))

export const SPIN_KEYS: Keys = { Space: spin, Enter: spin }

/** In some games the key for the sound doesn't click. */
export const quietMinus = (_: Game, code: string): boolean => code === 'NumpadSubtract'

/** Games with a keyboard for everything but the sound. */
export const MOST_KEYS: Keys = {
  ...SPIN_KEYS,
  KeyA: ({ controller }) => {
    if (controller.autoplay.running) controller.autoplay.stop()
    else controller.startAutoplay(AUTOPLAY[0])
  },
  KeyB: only(['IDLE', 'SHOWJP'], ask('bet')),
  KeyC: (game) => setCredit(game, game.host.wallet.balance + GIFT),
  KeyD: ({ controller }) => controller.changeDemo(),
  KeyF: ask('fullScreen'),
  KeyH: (game) => {
    if (!game.controller.autoplay.running) help(game)
  },
  KeyR: only(['IDLE'], ({ bets }) => bets.choose(bets.betIndex, (bets.rateIndex + 1) % bets.rates.length), spin),
  KeyX: (game) => setCredit(game, 0),
  Escape: ask('home'),
}

/** Games with a keyboard for everything. */
export const ALL_KEYS: Keys = { ...MOST_KEYS, NumpadSubtract: ask('sound') }

/** In some games the key of the bet closes an award, as any other press does. */
export const BET_AT_REST: Keys = { KeyB: only(['IDLE'], ask('bet')) }
/** In others it is SPIN, except in these states. */
export const betOrSpin = (...states: readonly State[]): Keys => ({ KeyB: only(states, ask('bet'), spin) })
