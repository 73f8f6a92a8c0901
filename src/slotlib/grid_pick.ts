import { Button, delay, fadeTo, forever, Node, Shape, Sprite, sequence } from '../engine'
import type { GameDef, Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Picked } from '../slotgame/picks'
import { CellSymbol } from '../slotgame/reels/cell_symbol'
import { Scenery, type StageNode } from '../slotgame/stage/scenery'
import type { State } from '../slotgame/states'
import { FREE_LAYERS, standard } from './standard'

/** Above the layers of the game, below its panels. */
const PAGE = 20
const ABOVE_REELS = 0.5

const DARKNESS = 200 / 255
/** Seconds for which a picked cell is shown. */
const SHOWN = 2.5

/** How the player picks cells of the reels before the free game. `picks` says which, and in which states. */
export interface GridPickDef {
  /** Tells what was won; its button leads to the grid. Without it the grid is there at once. */
  start?: readonly StageNode[]
  /** Stands beside the grid. */
  title: readonly StageNode[]
  /** Pictures of a cell that may be picked, and of the frame that blinks around it. */
  option: string
  frame: string
  /** What picked cells show until the free game is over, as an index into the definition's symbols. */
  symbol: number
  sound?: string
}

/** The player picks cells of the reels. They keep their symbol while the reels turn below it. */
export const gridPick = (def: GridPickDef): Pick<GameDef, 'layers' | 'steps'> => ({
  layers: {
    ...standard.layers,
    free: [
      ...FREE_LAYERS,
      { make: (game) => new LockedCells(game, def.symbol), depth: ABOVE_REELS },
      { make: (game) => new GridPick(game, def), depth: PAGE },
    ],
  },
  steps: { covers: (_, { math }) => math.freeSpins.locked },
})

const symbolAt = (game: Game, symbol: number, cell: number): CellSymbol => {
  const { x, y } = game.grid.centreOf(cell)
  const sprite = new CellSymbol(game, 'free')
  sprite.setSymbol(symbol)
  sprite.place(x, y)
  return sprite
}

class GridPick extends Node implements Receiver {
  private start?: Scenery
  private grid?: Node
  /** What each item shows until it is picked. */
  private options: Node[] = []

  constructor(
    private readonly game: Game,
    private readonly def: GridPickDef,
  ) {
    super()
    const { width, height } = game.scene
    this.setSize(width, height)
    this.add(new Shape(), -1).rect(0, 0, width, height, 0, DARKNESS)
    this.touch = { begin: () => this.visible }
    this.visible = false
  }

  private get cells(): readonly number[] | undefined {
    const { def, controller } = this.game
    return def.picks[controller.state]?.cells
  }

  onState(): void {
    const { cells, game, def } = this
    this.clear()
    this.visible = cells !== undefined
    if (!cells) return
    game.controller.takes('page', Infinity)
    if (!def.start || game.math.freeSpins.locked.length) return this.offer(cells)
    this.start = this.add(new Scenery(game, def.start))
    this.start.opacity = 0
    this.start.run(fadeTo(0.5, 255))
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
    this.choose(item)
    this.after(SHOWN, () => game.controller.done(state, 'page'))
  }

  private clear(): void {
    this.start?.remove()
    this.grid?.remove()
    this.start = this.grid = undefined
  }

  private offer(cells: readonly number[]): void {
    const { game, def } = this
    const { res, grid, scale, math, picks, sounds } = game
    this.grid = this.add(new Node())
    this.grid.add(new Scenery(game, def.title))
    for (const cell of math.freeSpins.locked) this.grid.add(symbolAt(game, def.symbol, cell))
    this.options = cells.map((cell, item) => {
      const { x, y } = grid.centreOf(cell)
      const option = new Node().place(x, y).setScale(scale)
      option.visible = !math.freeSpins.locked.includes(cell)
      option.add(
        new Button({ normal: res.picture(def.option) }, () => {
          if (!picks.pick(item)) return
          if (def.sound) sounds.play(def.sound)
          this.choose(item)
        }),
      )
      option.add(new Sprite(res.picture(def.frame)), 1).run(forever(sequence(fadeTo(0.6, 60), fadeTo(0.6, 255))))
      return this.grid!.add(option)
    })
  }

  /** A picked cell comes to life, and the others go. */
  private choose(item: number): void {
    const { grid, options, cells, game, def } = this
    if (!grid || !cells || !options[item]?.visible) return
    options[item].visible = false
    for (const option of options) option.run(fadeTo(0.5, 0))
    const picked = grid.add(symbolAt(game, def.symbol, cells[item]!), 1)
    picked.setBack()
    picked.playAnimationOnce()
  }
}

/** The picked cells in the free game. */
class LockedCells extends Node implements Receiver {
  private readonly symbols = new Map<number, CellSymbol>()

  constructor(
    private readonly game: Game,
    private readonly symbol: number,
  ) {
    super()
  }

  onState(state: State): void {
    if (state === 'F_SPIN' || state === 'ENDGAME') this.lock()
    else if (state === 'F_SHOWWIN' || state === 'F_CHANGESYB_SHOWWIN') this.win()
    else if (state === 'F_WAIT' || state === 'F_CHANGESYB_PRESHOWWIN') this.rest()
  }

  /** When the free game is over, no cell is. */
  private lock(): void {
    const { symbols, game } = this
    for (const symbol of symbols.values()) symbol.remove()
    symbols.clear()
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
