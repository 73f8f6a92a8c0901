import type { Bundle, Engine } from '../engine'
import { BaseScene } from './base_scene'
import { Bets } from './bets'
import { GameController } from './controller'
import { type GameDef, type ModuleDef, type Orientation, TIERS, type Tier } from './definition'
import { guards } from './flow'
import { GameSounds } from './game_sounds'
import { Grid, type GridSettings } from './grid'
import type { GameHost } from './host'
import { MathData } from './math_data'
import { PanelValues } from './panel_values'
import { Picks } from './picks'
import { Recover } from './recover'
import { Session } from './session'
import type { SoundChains } from './sounds'
import { SpeedUp } from './speed_up'
import type { Group } from './states'
import type { WinData } from './win_data'

export interface PlayVisit {
  engine: Engine
  host: GameHost
  /** The loaded pictures of the game. */
  res: Bundle
  chains: SoundChains
  /** Resolves when the pictures are there that a round shows, besides those of the game at rest. */
  rounds?: Promise<void>
  /** Resolves when what the base game does without is there too. */
  whole?: Promise<void>
  orientation?: Orientation
}

/**
 * One visit to a game. It is made at the launch and left for good, so every visit starts fresh.
 *
 * The way of a press: the panels or a key call `controller.press()`. The controller leads the round from state to state
 * by the rows of `flow.ts`. Entering SPIN it has `session` ask the game server for a result, which `results.ts` decodes
 * and `math` keeps. `reels/ly_reels.ts` turns and stops the reels on it, the layers of `wins/` count and show the win,
 * those of `stage/` change scenery and pages, and at ENDGAME it books the win.
 */
export class Game {
  readonly engine: Engine
  readonly host: GameHost
  readonly res: Bundle
  readonly orientation: Orientation
  /** How large symbols and their frames are drawn. */
  readonly scale: number
  readonly bets: Bets
  readonly panel = new PanelValues()
  readonly controller: GameController
  readonly math: MathData
  readonly session: Session
  readonly picks: Picks
  readonly scene: BaseScene
  readonly sounds: GameSounds
  readonly recover: Recover
  readonly speedUp = new SpeedUp(this)
  /** Pictures that are still on their way: those of a round, and all. */
  readonly coming: { rounds?: Promise<void>; whole?: Promise<void> }
  private readonly grids = new Map<GridSettings, Grid>()

  constructor(
    readonly def: GameDef,
    { engine, host, res, chains, rounds, whole, orientation = 'landscape' }: PlayVisit,
  ) {
    this.engine = engine
    this.host = host
    this.res = res
    this.coming = { rounds: this.arrival('rounds', rounds), whole: this.arrival('whole', whole) }
    this.orientation = def.orientations.includes(orientation) ? orientation : def.orientations[0]!
    this.scale = def.grid[this.orientation].cell[0] / def.grid.landscape.cell[0]
    this.controller = new GameController(this)
    this.bets = new Bets(() => this.controller.tell('onNumbers'), def.playsAllLines)
    this.math = new MathData(this, def)
    this.session = new Session(this)
    this.picks = new Picks(this)
    this.recover = new Recover(this)
    this.scene = new BaseScene(this)
    this.sounds = new GameSounds(this, engine.sound, chains)
    if (host.offline?.next) this.panel.demo = 'DEMO'
    this.scene.add(this.controller)
    this.scene.build()
    this.scene.onKey = (code, down) => this.key(code, down)
  }

  /** Shows the game and opens its session. */
  start(): void {
    this.engine.scenes.push(this.scene)
    void this.session.open()
  }

  /** Ends the visit. The scene goes with the scene stack. */
  leave(): void {
    this.session.close()
    this.sounds.end()
  }

  /** Resolves when pictures have come. Once the player has left nobody waits for them any more. */
  private arrival(name: keyof Game['coming'], pictures?: Promise<void>): Promise<void> | undefined {
    return (
      pictures &&
      new Promise((resolve) => {
        void pictures.then(() => {
          delete this.coming[name]
          if (!this.scene.ended) resolve()
        })
      })
    )
  }

  /** All pictures are there, those of the free game too. */
  get isWhole(): boolean {
    return !this.coming.whole
  }

  get whole(): Promise<void> {
    return this.coming.whole ?? Promise.resolve()
  }

  /** The pictures on their way that a result shows. */
  missingFor({ total }: WinData): Promise<void> | undefined {
    const isLarge = this.tier(total) !== undefined || guards.luckyYou(this) || guards.jackpotNext(this)
    return isLarge ? this.coming.whole : this.coming.rounds
  }

  /** The free game has no layers of its own: it is played on the reels of the base game. */
  get oneScene(): boolean {
    return !this.def.layers.free.length
  }

  /** What is different in the module that is shown. */
  get module(): ModuleDef {
    return this.def.modules[this.math.shown] ?? {}
  }

  /** The cells of the module that is shown. */
  get grid(): Grid {
    return this.gridOf(this.math.shown)
  }

  gridOf(module: string): Grid {
    const settings = (this.def.modules[module]?.grid ?? this.def.grid)[this.orientation]
    const known = this.grids.get(settings)
    if (known) return known
    const grid = new Grid(settings)
    this.grids.set(settings, grid)
    return grid
  }

  /** Which picture shows a symbol on a reel, as an index into the definition's symbols. */
  look(symbol: number, reel: number, group: Group, value = 0): number {
    const valued = value > 0 ? this.def.values?.looks?.find(({ from }) => value >= from) : undefined
    return valued?.look ?? this.def.look?.(symbol, reel, group, this) ?? symbol
  }

  /** Cells that a component draws. */
  covered(group: Group): readonly number[] {
    const result = this.math.result(group)
    return (result && this.def.steps.covers?.(result, this)) ?? []
  }

  /** The size in stakes of a win, or of the one that is shown: large ones get a show. */
  tier(credits = this.math.amounts.shown): Tier | undefined {
    const { current } = this.math
    return current && (['super', 'mega', 'big'] as const).find((tier) => credits >= TIERS[tier] * current.bet.total)
  }

  private key(code: string, down: boolean): boolean {
    const { keys, quiet } = this.def
    if (!down || this.controller.held) return false
    if (!quiet?.(this, code)) this.sounds.play('sound_btnclick')
    keys[code]?.(this)
    return code in keys
  }
}
