/** Plays games without drawing them: `npm run play -- QVR-APP-00005 1000`, or `all`. */
import { games } from '../test/play/games'
import { playGame } from '../test/play/play_game'

const [name = 'all', rounds = '1000'] = process.argv.slice(2)
const wanted = games.filter(({ id }) => name === 'all' || id === name)
if (!wanted.length) {
  console.error(`There is no game "${name}". There are: all ${games.map(({ id }) => id).join(' ')}`)
  process.exit(2)
}
for (const game of wanted) {
  const report = await playGame(game, Number(rounds))
  console.log(JSON.stringify(report))
  if (report.hung || report.lostCents || report.alarms) process.exitCode = 1
}
