/** Many players in a process of their own: they come when they are started, and play when they are told to. */
import { once } from 'node:events'
import { setTimeout as pause } from 'node:timers/promises'
import { WebSocket } from 'ws'
import { Player } from '../../test/player'

/** Seconds between two spins of a player, and how long they play. */
const EVERY = 3
const LONG = 30
/** So many coins that jackpots fall while a full house plays. */
const BET = 2
/** Players who come at the same time. */
const ABREAST = 10

/** What players are to do: who they are, and where server and echo listen. */
export interface Party {
  names: string[]
  port: number
  echo: number
}

/** Milliseconds that the answers took. */
export interface Waits {
  answers: number[]
  echoes: number[]
}

/** Milliseconds that each question takes which is asked again and again until the time is over. */
async function times(ask: () => Promise<unknown>, every: number, until: number): Promise<number[]> {
  const found: number[] = []
  await pause(Math.random() * every * 1000)
  while (performance.now() < until) {
    const began = performance.now()
    await ask()
    found.push(performance.now() - began)
    await pause(every * 1000 - found.at(-1)!)
  }
  return found
}

const [{ names, port, echo }] = (await once(process, 'message')) as [Party]
const players = names.map((name) => new Player(name))
const coming = [...players]
const come = async () => {
  for (let player = coming.shift(); player; player = coming.shift()) {
    await player.logIn(`ws://localhost:${port}`)
    await player.enter()
  }
}
await Promise.all(Array.from({ length: ABREAST }, come))
const socket = new WebSocket(`ws://localhost:${echo}`)
await once(socket, 'open')
process.send!('here')
await once(process, 'message')
const hear = () => new Promise((done) => socket.once('message', done).send('x'))
const until = performance.now() + LONG * 1000
const [echoes, ...answers] = await Promise.all([
  times(hear, 0.01, until),
  ...players.map((player) => times(() => player.spin(BET), EVERY, until)),
])
process.send!({ answers: answers.flat(), echoes } satisfies Waits, () => process.exit())
