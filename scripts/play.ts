/**
 * Plays games without drawing them: `npm run play -- QVR-APP-00005 1000`, or `all`. With `--tell spin`, `win` or
 * `feature` it plays one such round and tells its way; `--seed 2` brings other results.
 */
import { parseArgs } from 'node:util'
import { games } from '../test/play/games'
import { playGame } from '../test/play/play_game'
import { KINDS, tellRound } from '../test/play/tell'

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { tell: { type: 'string' }, seed: { type: 'string', default: '1' } },
})
const [name = 'all', rounds = '1000'] = positionals
const wanted = games.filter(({ id }) => name === 'all' || id === name)
if (!wanted.length) {
  console.error(`There is no game "${name}". There are: all ${games.map(({ id }) => id).join(' ')}`)
  process.exit(2)
}
const kind = values.tell as keyof typeof KINDS | undefined
if (kind && !KINDS[kind]) {
  console.error(`Rounds can be told of these kinds: ${Object.keys(KINDS).join(' ')}`)
  process.exit(2)
}
for (const game of wanted) {
  if (kind) {
    console.log(`${game.id}\n${'state'.padEnd(26)}${'seconds'.padStart(7)}  ended by   a press`)
    for (const { state, seconds, ended, press } of await tellRound(game, kind))
      console.log(`${state.padEnd(26)}${seconds.toFixed(2).padStart(7)}  ${ended.padEnd(9)}  ${press}`)
    continue
  }
  const report = await playGame(game, Number(rounds), Number(values.seed))
  console.log(JSON.stringify(report))
  if (report.hung || report.lostCents || report.alarms) process.exitCode = 1
}
