import {
  animate,
  delay,
  ease,
  fadeAway,
  fadeTo,
  hide,
  moveTo,
  Node,
  remove,
  Sprite,
  scaleTo,
  sequence,
  show,
} from '../engine'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import { CellSymbol } from '../slotgame/reels/cell_symbol'
import type { State } from '../slotgame/states'
import type { WinData } from '../slotgame/win_data'
import { BALL, LEVELS } from './rules'

/** From the village cup (0) to the final (2). */
export const levelOf = ({ math }: Game): number => Math.max(0, ['FS1', 'FS2', 'FS3'].indexOf(math.shown))

/** What a ball that was shot leaves behind; it counts as the ball. */
const SPOT = 16

/** The lower-left corner of the first light of each level; the others follow to the right. */
const FIRST: Readonly<Record<string, number>> = { FS1: 878, FS2: 808 }
const [HEIGHT, STEP] = [608, 36]
/** How far the board reaches beyond its lights, and the seconds in which it appears. */
const [RIM, APPEARS] = [10, 0.4]
/** Where balls go in. */
const GOAL = [988, 550] as const

/** Seconds for which a ball dances, for which it shakes the net, and until the next one begins. */
const [DANCES, NET, PAUSE] = [1.5, 0.5, 0.165]
const SHOT = DANCES + NET
/** In which the net comes and goes. */
const NET_FADES = 0.1
/** A ball flies at the end of its dance. */
const FLIES = 0.4
/** When the last light is on: seconds until all of them flash, and until the game goes on. */
const [FULL, CHEER] = [0.5, 2.3]
const [FLASH, FLASHES] = [0.141, 7]

/** The balls that a free spin shoots, and how many goals there were before it. Those that bring more spins stay. */
function goalsOf(result: WinData, { def }: Game): { before: number; cells: readonly number[] } {
  const { module, stages, fields, trigger } = result
  const balls = stages[0]!.window.flatMap((id, cell) => (def.symbols[id]?.role === 'scatter' ? [cell] : []))
  const before = (fields.iconAccumulate ?? 0) - balls.length
  const level = LEVELS[module]
  const room = level && !trigger ? Math.max(0, level.goals - before) : 0
  return { before, cells: balls.slice(0, room) }
}

/** A ball that is shot stands before its reel, where only its spot is left. */
export function withSpots(result: WinData, game: Game): WinData {
  const { cells } = goalsOf(result, game)
  const stages = result.stages.map((stage) => ({
    ...stage,
    window: stage.window.map((id, cell) => (cells.includes(cell) ? SPOT : id)),
  }))
  return { ...result, stages }
}

/** Seconds in which the balls of a free spin are shot, and the last goal is celebrated. */
export function shootingTime(result: WinData, game: Game): number {
  const { before, cells } = goalsOf(result, game)
  if (!cells.length) return 0
  const last = (cells.length - 1) * (SHOT + PAUSE) + SHOT
  return before + cells.length === LEVELS[result.module]!.goals ? last + CHEER : last
}

/** The board above the reels. A ball that comes in a free spin is shot, and lights the next of its lights. */
export class GoalMeter extends Node implements Receiver {
  private board?: Sprite
  private lights: readonly Sprite[] = []
  /** The level whose board hangs there. */
  private level?: string
  private readonly balls = this.add(new Node(), 2)
  private readonly ballOf = new Map<number, CellSymbol>()
  /** Behind the board, whose lights its goals light. */
  private readonly net = this.add(new Sprite(), -1).place(...GOAL)

  constructor(private readonly game: Game) {
    super()
    this.net.visible = false
  }

  onState(state: State): void {
    const { current } = this.game.math
    if (state === 'F_WAIT_START') this.layOut(0)
    else if (state === 'F_SPINSTOPING' && current) this.layOut(goalsOf(current, this.game).before)
    else if (state === 'F_PRE_SHOWWIN' && current) this.shoot(current)
  }

  onReelRest(reel: number): void {
    const { game, balls, ballOf } = this
    const { current } = game.math
    if (!current || game.controller.state !== 'F_SPINSTOPING') return
    for (const cell of goalsOf(current, game).cells) {
      if (game.grid.reelOf(cell) !== reel) continue
      const { x, y } = game.grid.centreOf(cell)
      const ball = balls.add(new CellSymbol(game, 'free')).place(x, y)
      ball.show(BALL, reel)
      ballOf.set(cell, ball)
    }
  }

  /** Shows the lights of the level, so many of them on. Balls that have brought more spins count from the next one on. */
  private layOut(goals: number): void {
    const { math } = this.game
    this.balls.removeChildren()
    this.ballOf.clear()
    this.net.visible = false
    if (this.level !== math.shown) this.hangBoard(math.shown)
    this.lights.forEach((light, i) => {
      light.stopActions()
      light.opacity = 255
      light.visible = i < goals
    })
  }

  /** The board of the level before gives way, its lights with it. The final has none. */
  private hangBoard(level: string): void {
    const { res } = this.game
    this.board?.run(fadeAway(APPEARS))
    this.level = level
    this.board = undefined
    this.lights = []
    const first = FIRST[level]
    if (first === undefined) return
    const board = this.add(new Sprite(res.picture(`meter_${levelOf(this.game)}`)), 0)
    board.setAnchor(0).place(first - RIM, HEIGHT - RIM).opacity = 0
    board.run(fadeTo(APPEARS, 255))
    this.board = board
    this.lights = Array.from({ length: LEVELS[level]!.goals }, (_, i) =>
      board
        .add(new Sprite(res.picture('light')))
        .setAnchor(0)
        .place(RIM + i * STEP, RIM),
    )
  }

  private shoot(result: WinData): void {
    const { game } = this
    const { before, cells } = goalsOf(result, game)
    const time = shootingTime(result, game)
    if (!time) return
    game.controller.takes('page', time)
    this.after(time, () => game.controller.done('F_PRE_SHOWWIN', 'page'))
    cells.forEach((cell, i) => {
      const begins = i * (SHOT + PAUSE)
      this.after(begins, () => this.kick(cell))
      this.after(begins + DANCES, () => this.shakeNet(before + i + 1))
      this.after(begins + SHOT, () => this.score(before + i + 1))
    })
  }

  private kick(cell: number): void {
    const ball = this.ballOf.get(cell)
    if (!ball) return
    ball.z = 1
    ball.playAnimationRepeatForever()
    ball.run(sequence(delay(DANCES - FLIES), moveTo(FLIES, ...GOAL).ease(ease.sineIn), remove()))
    ball.run(sequence(delay(DANCES - FLIES), scaleTo(FLIES, 0.5)))
    this.game.sounds.play('sound_scatter')
  }

  private shakeNet(goal: number): void {
    const { net, game } = this
    const { frames, frameTime } = game.res.clip('Football')
    game.sounds.play(`sound_counter${goal}`)
    net.opacity = 0
    net.run(sequence(show(), animate(frames, frameTime), hide()))
    net.run(sequence(fadeTo(NET_FADES, 255), delay(NET - 2 * NET_FADES), fadeTo(NET_FADES, 0)))
  }

  private score(goal: number): void {
    const { lights, game } = this
    lights[goal - 1]!.visible = true
    if (goal === LEVELS[game.math.shown]?.goals) this.after(FULL, () => this.celebrate(goal))
  }

  /** The next match is won. */
  private celebrate(goals: number): void {
    const { lights, game } = this
    game.sounds.play(`sound_full${levelOf(game) + 1}`)
    const { music } = game.def.modules[LEVELS[game.math.shown]?.next ?? ''] ?? {}
    if (music) void game.sounds.load([music])
    for (const light of lights.slice(0, goals)) {
      light.opacity = 0
      const flashes = Array.from({ length: FLASHES }, () => [fadeTo(FLASH, 0), fadeTo(FLASH, 255)]).flat()
      light.run(sequence(fadeTo(FLASH, 255), ...flashes))
    }
  }
}
