/** Measures what a server holds: many players at once, where very many accounts are stored. */
import { type ChildProcess, spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { WebSocket } from 'ws'
import { Accounts } from '../../server/accounts'
import { chance } from '../../server/chance'
import { openHouse } from '../../server/house'
import { openStore } from '../../server/store/open'
import { Player } from '../../test/player'

const STORED = 100_000
const PLAYERS = 1_000
/** Seconds between two spins of a player, and how long they play. */
const EVERY = 3
const LONG = 30
const GAMES = ['QVR-APP-00005', 'QVR-APP-00007', 'QVR-APP-00022']

/** Letters of a device's number, which repeat. */
const nameOf = (i: number): string => i.toString(16).padStart(8, '0')

/** Fills a folder with accounts that have played. */
async function fill(folder: string): Promise<void> {
  const accounts = new Accounts({ store: await openStore(folder), random: chance() })
  openHouse(accounts)
  for (let i = 0; i < STORED; i++) {
    const device = nameOf(i).repeat(8)
    const account = accounts.create(await accounts.number(), device, `device/${device}`)
    account.campid = i % 2
    const gameid = GAMES[i % GAMES.length]!
    account.rounds[gameid] = Array.from({ length: 49 }, (_, k) => [accounts.now() - k, 100, (i * k) % 500])
    accounts.onFinished!(account, gameid, 100, i % 4_999)
    if (i % 500 === 499) await accounts.book.safe()
  }
  await accounts.book.close()
}

/** Programs that run beside this one. */
class Programs {
  private readonly running: ChildProcess[] = []

  /** Starts a program that prints its port when it is ready. */
  async start(text: string): Promise<{ port: number; seconds: number; end: () => Promise<void> }> {
    const began = performance.now()
    const program = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', text], {
      stdio: ['ignore', 'pipe', 'inherit'],
    })
    this.running.push(program)
    const ended = new Promise<void>((done) => program.once('close', () => done()))
    const port = await new Promise<number>((resolve) => program.stdout.once('data', (said) => resolve(Number(said))))
    return {
      port,
      seconds: (performance.now() - began) / 1000,
      end: () => {
        program.kill()
        return ended
      },
    }
  }

  startServer(folder: string) {
    return this.start(`import { runServer } from './server/main.ts'
      console.log((await runServer({ port: 0, sources: [], data: ${JSON.stringify(folder)} })).port)`)
  }

  startEcho() {
    return this.start(`import { WebSocketServer } from 'ws'
      const server = new WebSocketServer({ port: 0 }, () => console.log(server.address().port))
      server.on('connection', (socket) => socket.on('message', (message) => socket.send(message)))`)
  }

  end(): void {
    for (const program of this.running) program.kill()
  }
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

/** The time that 99 of 100 don't exceed. */
const slowest = (found: number[]): number => found.sort((a, b) => a - b)[Math.floor(found.length * 0.99)]!

async function play(port: number, echo: number): Promise<{ answers: number[]; echoes: number[] }> {
  const players = Array.from({ length: PLAYERS }, (_, i) => new Player(nameOf(i * 97)))
  for (const player of players) {
    await player.logIn(`ws://localhost:${port}`)
    await player.enter()
  }
  const socket = new WebSocket(`ws://localhost:${echo}`)
  await new Promise((done) => socket.once('open', done))
  const hear = () => new Promise((done) => socket.once('message', done).send('x'))
  const until = performance.now() + LONG * 1000
  const [echoes, ...answers] = await Promise.all([
    times(hear, 0.01, until),
    ...players.map((player) => times(() => player.spin(), EVERY, until)),
  ])
  socket.terminate()
  return { echoes: echoes!, answers: answers.flat() }
}

/** Rows of what was measured, each with the most that it may be. */
export async function crowd(): Promise<[what: string, value: number, most: number, unit: string][]> {
  const folder = mkdtempSync(join(tmpdir(), 'crowd-'))
  const full = join(folder, 'full')
  const programs = new Programs()
  try {
    await fill(full)
    const starts = { full: Infinity, empty: Infinity }
    for (let run = 0; run < 3; run++)
      for (const name of ['empty', 'full'] as const) {
        const { seconds, end } = await programs.startServer(join(folder, name))
        starts[name] = Math.min(starts[name], seconds)
        await end()
      }
    const [server, echo] = [await programs.startServer(full), await programs.startEcho()]
    const { answers, echoes } = await play(server.port, echo.port)
    console.log(
      `${answers.length} spins: ${slowest(answers).toFixed(1)} ms, ${echoes.length} echoes: ${slowest(echoes).toFixed(1)} ms`,
    )
    return [
      [`a start with ${STORED} accounts, against none`, starts.full / starts.empty, 1.2, 'x'],
      [`the slowest of ${PLAYERS} players' answers, against echoes`, slowest(answers) / slowest(echoes), 20, 'x'],
    ]
  } finally {
    programs.end()
    rmSync(folder, { recursive: true })
  }
}
