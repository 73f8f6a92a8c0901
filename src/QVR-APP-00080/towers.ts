import { animate, ease, fadeTo, forever, moveTo, Node, Sprite, sequence, WindowNode } from '../engine'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { State } from '../slotgame/states'
import type { WinData } from '../slotgame/win_data'
import { winMapOf } from '../slotgame/win_data'
import { PARTS } from './rules'

/** Rows of the window, and animals of a tower. */
const ROWS = PARTS.length

/** Seconds until a winning tower climbs, in which it does, and in which its reel takes it away. */
const [CALLS, CLIMBS, LEAVES] = [0.3, 0.5, 0.4]
/** In which towers that win have their entrance, and those of a lost spin. */
const [ENTRANCE, LOST] = [1.5, 0.8]

export interface Tower {
  reel: number
  /** How many rows it stands above its place, or below when negative. */
  above: number
  wins: boolean
}

/** The towers of a free spin that come wholly into the window: those that win, or all where nothing does. */
export function towersOf(result: WinData | undefined): readonly Tower[] {
  const { window = [], entries = [] } = result?.stages[0] ?? {}
  // Bells that stand beside them are wins of their own.
  const won = entries.flatMap(({ line, cells }) => (line < 0 ? [] : cells.map((cell) => Math.floor(cell / ROWS))))
  return Array.from({ length: window.length / ROWS }, (_, reel) => reel).flatMap((reel) => {
    const row = window.slice(reel * ROWS, (reel + 1) * ROWS).findIndex((id) => PARTS.includes(id))
    if (row < 0) return []
    const above = PARTS.indexOf(window[reel * ROWS + row]!) - row
    const wins = won.includes(reel)
    return wins || (!entries.length && above) ? [{ reel, above, wins }] : []
  })
}

/** The cells of towers that climb win as the tower's own, whatever stopped there but bells. */
export function withTowers(window: readonly number[], entries: WinData['stages'][number]['entries']): number[] {
  const bells = entries.flatMap(({ line, cells }) => (line < 0 ? cells : []))
  const whole = window.map((id, cell) => {
    const first = cell - (cell % ROWS)
    if (bells.includes(cell)) return id
    return window.slice(first, first + ROWS).some((one) => PARTS.includes(one)) ? PARTS[cell % ROWS]! : id
  })
  return winMapOf(whole, entries)
}

/** Seconds of the entrance of a free spin's towers. */
export function entranceOf({ math }: Game): number {
  const towers = towersOf(math.current)
  return towers.some(({ wins }) => wins) ? ENTRANCE : towers.length ? LOST : 0
}

/** Four animals on each other's backs. Whoever of them stopped outside the window climbs or jumps into it. */
export class Towers extends Node implements Receiver {
  private readonly shown: { tower: Tower; window: WindowNode; body: Sprite; others: Node[] }[] = []
  /** They sing once a spin: at their entrance, or when they win. */
  private hasSung = false

  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    if (state === 'F_PRE_SHOWWIN') this.enter()
    else if (state === 'F_SHOWWIN') this.celebrate()
    else if (state === 'F_SPIN' || state === 'F_CHEKRESULT') this.go()
  }

  private enter(): void {
    const towers = towersOf(this.game.math.current)
    for (const tower of towers) this.build(tower)
    const { sounds } = this.game
    if (towers.some(({ above }) => above)) sounds.play('sound_NudgeWild')
    this.hasSung = towers.some(({ above, wins }) => wins && !above)
    if (this.hasSung) sounds.play('sound_Wild')
  }

  /** Stands exactly where the reel has stopped, with the neighbours that leave the window. */
  private build(tower: Tower): void {
    const { game, shown } = this
    const { res, grid, math } = game
    const { reel, above, wins } = tower
    const { x, y } = grid.cellCentre(reel, 0)
    const bottom = y + grid.cellHeight / 2 - grid.height
    const window = this.add(new WindowNode(grid.cellWidth, grid.height)).place(x - grid.cellWidth / 2, bottom)
    const middle = [grid.cellWidth / 2, grid.height / 2] as const
    const ground = window.add(new Sprite(res.picture('bs_reel_bg_1_png'))).place(...middle)
    const body = window.add(new Sprite(res.picture('sym_0_png')), 1).place(middle[0], middle[1] + above * grid.stepY)
    const cells = math.current!.stages[0]!.window.slice(reel * ROWS, (reel + 1) * ROWS)
    for (const [row, id] of cells.entries()) {
      if (PARTS.includes(id)) continue
      const neighbour = body.add(new Sprite(res.picture(game.def.symbols[id]?.pic ?? '')))
      neighbour.place(body.width / 2, body.height - grid.stepY * (row + above + 0.5))
    }
    const others: Node[] = [ground]
    shown.push({ tower, window, body, others })
    if (!above) {
      const { frames, frameTime } = res.clip('WildN')
      body.run(animate(frames, frameTime))
      return
    }
    const light = window.add(new Sprite(), 2).place(...middle)
    light.glow = true
    const { frames, frameTime } = res.clip('nudgeWild')
    light.run(sequence(animate(frames, frameTime), fadeTo(0, 0)))
    others.push(light)
    this.after(wins ? CALLS : 0, () => body.run(moveTo(CLIMBS, ...middle).ease(ease.sineIn)))
  }

  private celebrate(): void {
    const { game, shown } = this
    // More free spins were told of before the wins: there was no time for an entrance.
    if (!shown.length) for (const tower of towersOf(game.math.current)) this.build(tower)
    const winners = shown.filter(({ tower }) => tower.wins)
    if (winners.length && !this.hasSung) game.sounds.play('sound_Wild')
    const { frames, frameTime } = game.res.clip('WildN')
    for (const { body } of winners) body.run(forever(animate(frames, frameTime)))
  }

  /** The reels take them along. */
  private go(): void {
    this.hasSung = false
    for (const { window, body, others } of this.shown.splice(0)) {
      for (const node of [...others, ...body.children]) node.remove()
      body.stopActions()
      body.run(moveTo(LEAVES, body.x, -body.height).ease(ease.sineIn))
      window.after(LEAVES, () => window.remove())
    }
  }
}
