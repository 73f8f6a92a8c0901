import { loadImage } from '@napi-rs/canvas'
import { beforeAll, expect, test } from 'vitest'
import { draw } from '../art'
import { Button, Label, type Node, type Picture } from '../src/engine'
import { ImageSource, Texture } from '../src/engine/renderer'
import { NumberLabel } from '../src/lib/widgets'
import { GAMES } from '../src/lobby/games'
import { panelRes, uprightRes } from '../src/ui/resource'
import { Guest } from './guest'

const BOTH = 'QVR-APP-00005'
const LYING = 'QVR-APP-00007'

/** Without drawing pictures have no size, and what has none can't be touched. */
const pictures = new Map<string, Picture>()

beforeAll(async () => {
  const { game } = await GAMES[BOTH]!.load()
  Object.assign(GAMES, {
    [BOTH]: { ...GAMES[BOTH], load: async () => ({ game: { ...game, orientations: ['landscape', 'portrait'] } }) },
  })
  const stills = Object.entries({ ...panelRes, ...uprightRes }).filter(([, path]) => path.endsWith('.webp'))
  await Promise.all(
    stills.map(async ([key, path]) => {
      const { width, height } = await loadImage((await draw(path))!)
      pictures.set(key, new Texture({ source: new ImageSource({ width, height }) }))
    }),
  )
})

interface Window {
  native?: boolean
  upright?: boolean
  ori?: string
}

/** Logs in and opens a game on a web page, or in a phone's shell. */
async function enter(gameid: string, { native = false, upright = true, ori }: Window = {}) {
  const visitor = new Guest()
  const { app, platform, house } = visitor
  Object.assign(platform, { native, upright: () => upright, accountValues: () => (ori === undefined ? {} : { ori }) })
  const { picture } = app.art
  app.art.picture = (name) => pictures.get(name) ?? picture.call(app.art, name)
  house.lobby.test.set({ players: 'nothing due' })
  await visitor.logIn()
  void app.visits.launch(gameid)
  await visitor.until(() => app.visits.game?.controller.state === 'IDLE' && !app.visits.loading)
  return { visitor, app, game: app.visits.game! }
}

test.each<[string, string, Window, string]>([
  ['an upright window', BOTH, {}, 'portrait'],
  ['a lying window', BOTH, { upright: false }, 'landscape'],
  ['an address that wants it upright', BOTH, { upright: false, ori: '1' }, 'portrait'],
  ['an address that wants it lying', BOTH, { ori: '0' }, 'landscape'],
  ['an address that leaves it to the window', BOTH, { ori: '-1' }, 'portrait'],
  ['a phone', BOTH, { native: true }, 'landscape'],
  ['an upright window, but laid out for lying ones only', LYING, { ori: '1' }, 'landscape'],
])('a game in %s', async (_name, gameid, window, expected) => {
  const { game } = await enter(gameid, window)
  const { width, height } = game.scene
  expect([game.orientation, width > height]).toEqual([expected, expected === 'landscape'])
})

interface Box {
  name: string
  left: number
  low: number
  right: number
  high: number
}

function boxOf(node: Node): Box {
  const [from, to] = [node.toScene(0, 0), node.toScene(node.width, node.height)]
  const name = node.name || ('text' in node && String(node.text)) || node.constructor.name
  return { name, left: from.x, low: from.y, right: to.x, high: to.y }
}

const overlaps = (boxes: readonly Box[]): string[] =>
  boxes.flatMap((a, i) =>
    boxes
      .slice(i + 1)
      .filter((b) => a.left < b.right && b.left < a.right && a.low < b.high && b.low < a.high)
      .map((b) => `${a.name} on ${b.name}`),
  )

test('an upright game is played by touches, and the way home leads to the lying street', async () => {
  const { visitor, app, game } = await enter(BOTH)
  // The loading screen has faded by then.
  await visitor.pass(0.3)
  const buttons = visitor.all(Button)
  const texts = [...visitor.all(Label), ...visitor.all(NumberLabel)].filter(({ text }) => text)
  const boxes = [buttons, texts].map((nodes) => nodes.map(boxOf))
  expect(boxes.map((kind) => kind.length > 8)).toEqual([true, true])
  expect(boxes.flatMap(overlaps)).toEqual([])
  expect(boxes.flat().filter((box) => box.left < 0 || box.low < 0 || box.right > 720 || box.high > 1280)).toEqual([])

  const touch = (name: string) => {
    const { left, low, right, high } = boxOf(buttons.find((button) => button.name === name)!)
    app.engine.input.tap((left + right) / 2, (low + high) / 2)
  }
  const before = game.bets.cents
  touch('more')
  expect(game.bets.cents).toBeGreaterThan(before)
  visitor.house.games.test.results.push('nothing')
  touch('spin')
  expect(game.controller.state).toBe('SPIN')
  await visitor.until(() => game.controller.state === 'IDLE')
  touch('home')
  await visitor.until(() => visitor.atHome)
  expect([app.engine.scenes.top?.width, app.engine.top.scaleX]).toEqual([1280, 1])
})
