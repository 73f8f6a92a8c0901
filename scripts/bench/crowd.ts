/** Measures what a server holds: many players at once, where very many accounts are stored. */
import { type ChildProcess, fork, spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { Accounts } from '../../server/accounts'
import { chance } from '../../server/chance'
import { openHouse } from '../../server/house'
import { openStore } from '../../server/store/open'
import type { Party, Waits } from './players'

const STORED = 100_000
/** Players of one process. */
const PLAYERS = 1_000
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

/** How many jackpots have fallen, by a folder that no server has. */
async function jackpotsIn(folder: string): Promise<number> {
  const store = await openStore(folder)
  const pools = await store.list('pool/')
  await store.close()
  return pools.reduce((sum, { text }) => sum + JSON.parse(text).n, 0)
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

  /** Brings players to a server; answers when all are there, with what lets them play. */
  async bring(party: Party): Promise<() => Promise<Waits>> {
    const program = fork(join(import.meta.dirname, 'players.ts'), { execArgv: ['--import', 'tsx'] })
    this.running.push(program)
    const ended = once(program, 'close').then(() => Promise.reject(new Error('the players have gone')))
    const hear = async () => (await Promise.race([once(program, 'message'), ended]))[0]
    program.send(party)
    await hear()
    return () => {
      program.send('play')
      return hear()
    }
  }

  end(): void {
    for (const program of this.running) program.kill()
  }
}

/** The time that 99 of 100 don't exceed. */
const slowest = (found: number[]): number => found.sort((a, b) => a - b)[Math.floor(found.length * 0.99)]!

/** Players of some processes play on one server. Answers how much slower it is than an echo. */
async function play(programs: Programs, folder: string, processes: number): Promise<number> {
  const before = await jackpotsIn(folder)
  const [server, echo] = [await programs.startServer(folder), await programs.startEcho()]
  const parties = Array.from({ length: processes }, (_, party) => {
    const names = Array.from({ length: PLAYERS }, (_, i) => nameOf((party * PLAYERS + i) * 23))
    return programs.bring({ names, port: server.port, echo: echo.port })
  })
  const waits = await Promise.all((await Promise.all(parties)).map((start) => start()))
  await server.end()
  const answers = waits.flatMap((one) => one.answers)
  const echoes = waits.flatMap((one) => one.echoes)
  console.log(
    `${processes * PLAYERS} players: ${answers.length} spins ${slowest(answers).toFixed(1)} ms, ` +
      `${echoes.length} echoes ${slowest(echoes).toFixed(1)} ms, ${(await jackpotsIn(folder)) - before} jackpots`,
  )
  return slowest(answers) / slowest(echoes)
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
    const answers = 'the slowest of their answers, against echoes'
    return [
      [`a start with ${STORED} accounts, against none`, starts.full / starts.empty, 1.2, 'x'],
      [`${PLAYERS} players: ${answers}`, await play(programs, full, 1), 20, 'x'],
      [`${4 * PLAYERS} players: ${answers}`, await play(programs, full, 4), 100, 'x'],
    ]
  } finally {
    programs.end()
    rmSync(folder, { recursive: true })
  }
}
