import { Button, Cover, delay, fadeTo, forever, hide, Node, Sprite, sequence, show } from '../engine'
import type { GameDef, Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Picked } from '../slotgame/picks'
import { CellSymbol } from '../slotgame/reels/cell_symbol'
import { Scenery, type StageNode } from '../slotgame/stage/scenery'
import { FREE_LAYERS, LIT, standard } from './standard'

/** Above the layers of the game, below its panels. */
const PAGE = 20

const DARKNESS = 200
/** Seconds for which the frames of cells are hidden, and then shown. */
const BLINK = 0.6
/** Seconds for which the last picked cell is shown, and in the end of which all else goes. */
const [SHOWN, GOES] = [2.5, 0.25]

/** How the player picks cells of the reels before the free game. `picks` says which, and in which states. */
export interface GridPickDef {
  /** Tells what was won; its button leads to the grid. Without it the grid is there at once. */
  start?: readonly StageNode[]
  /** Stands beside the grid. */
  title: readonly StageNode[]
  /** Pictures of a cell that may be picked, of what lies behind it, and of the frame that blinks around it. */
  option: string
  under?: string
  frame: string
  /** Marks a picked cell until the free games begin. */
  tick?: string
  /** What picked cells show until the free game is over, as an index into the definition's symbols. */
  symbol: number | ((reel: number) => number)
  sound?: string
  /** How dark it is behind the grid, to 255. */
  darkness?: number
  /** A show comes first. Seconds after which the grid is there, and after which it may be picked from. */
  comes?: { at: number; ready: number }
}

/** The player picks cells of the reels. They keep their symbol while the reels turn below it. */
export const gridPick = (def: GridPickDef): Pick<GameDef, 'layers' | 'steps'> => ({
  layers: {
    ...standard.layers,
    free: [
      ...FREE_LAYERS,
      { make: (game) => new LockedCells(game, def.symbol), depth: LIT, name: 'picked' },
      { make: (game) => new GridPick(game, def), depth: PAGE },
    ],
  },
  steps: { covers: (result, { math }) => (result === math.result('free') ? math.freeSpins.locked : []) },
})

const symbolAt = (game: Game, symbol: GridPickDef['symbol'], cell: number): CellSymbol => {
  const { x, y } = game.grid.centreOf(cell)
  const sprite = new CellSymbol(game, 'free')
  sprite.setSymbol(typeof symbol === 'number' ? symbol : symbol(game.grid.reelOf(cell)))
  sprite.place(x, y)
  return sprite
}

/** The page on which the player picks cells. */
class GridPick extends Node implements Receiver {
  private start?: Scenery
  private grid?: Node
  private title?: Node
  /** What each item shows until it is picked. */
  private options: Node[] = []
  private readonly darkness: Cover

  constructor(
    private readonly game: Game,
    private readonly def: GridPickDef,
  ) {
    super()
    const { engine, scene } = game
    this.setSize(scene.width, scene.height)
    this.darkness = this.add(new Cover(engine.margin, scene), -1)
    this.touch = { begin: () => this.visible }
    this.visible = false
  }

  private get cells(): readonly number[] | undefined {
    const { def, controller } = this.game
    return def.picks[controller.state]?.cells
  }

  /** How many cells are still to be picked. */
  private get left(): number {
    const { def, math } = this.game
    return Object.keys(def.picks).length - math.freeSpins.locked.length
  }

  onState(): void {
    const { cells, game, def } = this
    // One pick follows the other on the same grid.
    if (!cells || !this.grid) this.clear()
    // Who comes back with all cells picked goes on at once.
    this.visible = cells !== undefined && this.left > 0
    game.panel.covers[this.visible ? 'add' : 'delete'](this)
    if (!cells || !this.visible) return
    game.controller.takes('page', Infinity)
    if (this.grid) return
    const resumed = game.math.freeSpins.locked.length > 0
    this.darkness.opacity = def.darkness ?? DARKNESS
    if (def.comes && !resumed) return this.follow(cells, def.comes)
    if (!def.start || resumed) return this.offer(cells)
    this.start = this.add(new Scenery(game, def.start))
    this.start.opacity = 0
    this.start.run(fadeTo(0.5, 255))
  }

  /** The grid comes over a show. */
  private follow(cells: readonly number[], { at, ready }: NonNullable<GridPickDef['comes']>): void {
    const { darkness, def } = this
    darkness.opacity = 0
    this.after(at, () => {
      if (this.grid || !this.visible) return
      this.offer(cells, ready - at)
      darkness.run(fadeTo(GOES, def.darkness ?? DARKNESS))
    })
  }

  /** The button of the first page. */
  onPress(): void {
    const { start, cells } = this
    if (!start || !cells) return
    this.start = undefined
    start.run(sequence(delay(0.09), fadeTo(0.3, 0)))
    this.after(0.39, () => {
      start.remove()
      if (!this.grid && this.visible) this.offer(cells)
    })
  }

  onPicked({ item }: Picked): void {
    const { cells, game } = this
    const { state } = game.controller
    if (!cells) return
    this.start?.remove()
    if (!this.grid) this.offer(cells)
    // After an interruption nobody tells which one it was.
    if (game.math.freeSpins.locked.includes(cells[item]!)) this.choose(item)
    const isLast = this.left === 0
    if (isLast) this.finish()
    this.after(isLast ? SHOWN : 0, () => game.controller.done(state, 'page'))
  }

  /** Picked cells stay for the free games. All else goes before them; it grows light first where a show came before it. */
  private finish(): void {
    const { options, title, darkness, def } = this
    const goes = (node: Node, after: number) => node.run(sequence(delay(after), fadeTo(GOES, 0)))
    for (const node of [...options, title!]) goes(node, SHOWN - GOES)
    goes(darkness, SHOWN - (def.comes ? 2 : 1) * GOES)
  }

  private clear(): void {
    this.start?.remove()
    this.grid?.remove()
    this.start = this.grid = undefined
  }

  /** Lays out the cells, which may be picked after so many seconds. */
  private offer(cells: readonly number[], ready = 0): void {
    const { game, def } = this
    const grid = this.add(new Node())
    this.grid = grid
    this.title = grid.add(new Scenery(game, def.title))
    for (const cell of game.math.freeSpins.locked) this.show(cell)
    this.options = cells.map((cell, item) => grid.add(this.option(cell, item, ready)))
    grid.opacity = 0
    grid.run(fadeTo(GOES, 255))
  }

  private option(cell: number, item: number, ready: number): Node {
    const { game, def } = this
    const { res, grid, scale, math, picks, sounds } = game
    const { x, y } = grid.centreOf(cell)
    const option = new Node().place(x, y).setScale(scale)
    option.visible = !math.freeSpins.locked.includes(cell)
    const picture = res.picture(def.option)
    const button = new Button({ normal: picture, disabled: picture }, () => {
      if (!picks.pick(item)) return
      if (def.sound) sounds.play(def.sound)
      this.choose(item)
    })
    const frame = new Sprite(res.picture(def.frame))
    if (def.under) option.add(new Sprite(res.picture(def.under)), -1)
    option.add(button)
    option.add(frame, 1)
    button.enabled = false
    frame.visible = false
    frame.run(forever(sequence(delay(BLINK), show(), delay(BLINK), hide())))
    this.after(ready, () => {
      button.enabled = true
    })
    return option
  }

  /** A picked cell comes to life. */
  private choose(item: number): void {
    const { options, cells } = this
    if (!this.grid || !cells || !options[item]?.visible) return
    options[item].visible = false
    this.show(cells[item]!, true)
  }

  private show(cell: number, comes = false): void {
    const { game, def } = this
    const picked = this.grid!.add(symbolAt(game, def.symbol, cell), 1)
    picked.setBack()
    if (comes) picked.playAnimationOnce()
    if (!def.tick) return
    const tick = this.grid!.add(new Sprite(game.res.picture(def.tick)), 2)
      .place(picked.x, picked.y)
      .setScale(game.scale)
    if (!comes) return
    tick.opacity = 0
    tick.run(fadeTo(1.5, 255))
  }
}

/** The picked cells in the free game. */
class LockedCells extends Node implements Receiver {
  private readonly symbols = new Map<number, CellSymbol>()

  constructor(
    private readonly game: Game,
    private readonly symbol: GridPickDef['symbol'],
  ) {
    super()
  }

  onState(): void {
    const { phase, marks } = this.game.controller
    if (phase === 'ask' || phase === 'rest') this.lock()
    else if (phase === 'count') this.win()
    else if (!marks.moving) this.rest()
  }

  /** When the free game is over, no cell is. */
  private lock(): void {
    const { symbols, game } = this
    for (const symbol of symbols.values()) symbol.remove()
    symbols.clear()
    this.opacity = 255
    for (const cell of game.math.freeSpins.locked) {
      const symbol = this.add(symbolAt(game, this.symbol, cell))
      symbol.setBack()
      symbols.set(cell, symbol)
    }
  }

  private win(): void {
    const { math } = this.game
    const winMap = math.current?.stages[math.stage]?.winMap
    for (const [cell, symbol] of this.symbols) if ((winMap?.[cell] ?? -1) >= 0) symbol.playAnimationRepeatForever()
  }

  private rest(): void {
    for (const symbol of this.symbols.values()) symbol.stopAnimation()
  }
}
