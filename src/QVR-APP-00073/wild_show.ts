import {
  animate,
  type Clip,
  call,
  delay,
  fadeAway,
  fadeTo,
  forever,
  hide,
  Node,
  Shape,
  Sprite,
  sequence,
  show,
  together,
} from '../engine'
import type { CellFrame, Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import { DIMS, darken } from '../slotgame/stage/ly_theme'
import type { State } from '../slotgame/states'
import type { Entry, WinData } from '../slotgame/win_data'

/** The cells of the three reels in the middle, and those of their middle row. */
const STAGE = [3, 4, 5, 6, 7, 8, 9, 10, 11]
const ROW = [4, 7, 10]
const CENTRE = 7
/** The middle row of all reels. */
const LINE = [1, ...ROW, 13]

/** The dancers of the first and the last reel: their cells from the top, the first of their symbols, and their dance. */
export const DANCERS = [
  { cells: [0, 1, 2], first: 12, clip: 'P2ExpendR1' },
  { cells: [12, 13, 14], first: 15, clip: 'P2ExpendR5' },
] as const

/** Seconds in which a wild comes, from one to the next, and from the long one to the first single one. */
const COMES = 1.5
const NEXT = 0.8
const AFTER_ROW = 0.9
/** In which the giant one grows before it stands. */
const GROWS = 1.155
/** After which a single wild has a ground, and in which that comes. */
const [GROUND, FADES] = [1, 0.4]

/** Above each other. */
const Z = { ground: 0, wild: 1, giant: 2, finale: 3, dancer: 4, outline: 5 }

/** What the game server has made wild in a free spin. */
function wildsOf(result: WinData | undefined) {
  const cells = result?.fields.wildCells ?? []
  const hasRow = ROW.every((cell) => cells.includes(cell))
  return {
    cells,
    hasRow,
    single: hasRow ? cells.filter((cell) => !ROW.includes(cell)) : cells,
    isFull: STAGE.every((cell) => cells.includes(cell)),
  }
}

/** The dancers who stand on their whole reel and win. */
const winners = (result: WinData | undefined) =>
  DANCERS.filter(({ cells, first }) => cells.every((cell, i) => result?.stages[0]?.winMap[cell] === first + i))

/** Seconds until all wilds have come. */
export function lengthOf(result: WinData): number {
  const { cells, hasRow, single } = wildsOf(result)
  if (!single.length) return cells.length ? COMES : 0
  return (hasRow ? AFTER_ROW : 0) + NEXT * (single.length - 1) + COMES
}

/** The reels stop on their own symbols: wilds lie over them, and go before the next spin. */
export const ownSymbols = (result: WinData, { math }: Game): WinData => ({
  ...result,
  stages: result.stages.map((stage) => ({
    ...stage,
    window: math.windowAt(result.module, result.stops, result.fields),
  })),
})

/** Wilds are drawn by the show, and dancers while they win. */
export function covers(result: WinData, { controller }: Game): readonly number[] {
  if (controller.phase === 'page') return []
  const dancing = controller.state === 'F_SHOWWIN'
  return [...wildsOf(result).cells, ...(dancing ? winners(result).flatMap(({ cells }) => cells) : [])]
}

/** What is one picture has one frame, and the finale has none. */
export function framesFor({ cells }: Entry, { math }: Game): readonly CellFrame[] {
  const { isFull, hasRow } = wildsOf(math.current)
  const dancers = winners(math.current)
  if (isFull && dancers.length === DANCERS.length) return []
  const large: (readonly number[])[] = [isFull ? STAGE : hasRow ? ROW : [], ...dancers.map((dancer) => dancer.cells)]
  const blocks = large.filter((block) => block.length && block.every((cell) => cells.includes(cell)))
  const others = cells.filter((cell) => !blocks.some((block) => block.includes(cell)))
  return [...blocks, ...others.map((cell) => [cell])].map((block) => ({ cells: block, wide: block === STAGE }))
}

/** Peppermints roll onto the turning reels of a free spin, and dance with the dancers when they win. */
export class WildShow extends Node implements Receiver {
  private readonly mask = this.add(new Shape())
  private readonly wilds = new Map<number, { sprite: Sprite; clip: Clip }>()
  private readonly others: Node[] = []
  private giant?: Sprite

  constructor(private readonly game: Game) {
    super()
    this.mask.opacity = 0
  }

  onState(state: State): void {
    // Who stops the reels sees the end before all have come.
    this.mask.stopActions()
    this.mask.run(fadeTo(DIMS, 0))
    if (state === 'F_SPIN' || state === 'F_WAIT') this.clear()
    else if (state === 'F_SPINSTOPING') this.begin()
    else if (state === 'F_SHOWWIN') this.showWins()
  }

  /** All of them fade from the symbols below. */
  private clear(): void {
    for (const { sprite } of this.wilds.values()) this.others.push(sprite)
    if (this.giant) this.others.push(this.giant)
    for (const node of this.others.splice(0)) {
      node.stopActions()
      node.run(fadeAway(DIMS))
    }
    this.wilds.clear()
    this.giant = undefined
  }

  private begin(): void {
    const { game, mask } = this
    const result = game.math.current
    const { cells, hasRow, single, isFull } = wildsOf(result)
    if (!result || !cells.length) return
    darken(mask, game)
    mask.stopActions()
    mask.run(sequence(fadeTo(DIMS, 255), delay(lengthOf(result) - 2 * DIMS), fadeTo(DIMS, 0)))
    if (hasRow) this.come(CENTRE, 'WidthWildAppear', 0, 'sound_wild13')
    const first = hasRow ? AFTER_ROW : 0
    shuffled(single).forEach((cell, i) => {
      const at = first + i * NEXT
      this.come(cell, 'WildAppear', at, 'sound_wild11', 0.4)
      this.ground(cell, at + GROUND)
    })
    if (isFull) this.unite(first + (single.length - 1) * NEXT)
  }

  private come(cell: number, name: string, after: number, sound: string, soundAfter = 0): void {
    const clip = this.game.res.clip(name)
    const sprite = this.put(cell, Z.wild)
    sprite.visible = false
    this.wilds.set(cell, { sprite, clip })
    const sounds = call(() => this.game.sounds.play(sound))
    sprite.run(
      together(
        sequence(delay(after), show(), animate(clip.frames, clip.frameTime)),
        sequence(delay(after + soundAfter), sounds),
      ),
    )
  }

  /** Hides the symbols that still go by. */
  private ground(cell: number, after: number): void {
    const ground = this.put(cell, Z.ground).setScale(0.98)
    ground.picture = this.game.res.clip('Wild5').frames[0] ?? ground.picture
    ground.opacity = 0
    ground.run(sequence(delay(after), fadeTo(FADES, 255)))
    this.others.push(ground)
  }

  /** Nine wilds become one. */
  private unite(after: number): void {
    const { res, sounds, math } = this.game
    const giant = this.put(CENTRE, Z.giant)
    giant.picture = res.picture('sym_0_2_png')
    giant.opacity = 0
    this.giant = giant
    giant.run(
      sequence(
        delay(after),
        call(() => sounds.play('sound_wild33')),
        delay(GROWS),
        fadeTo(1, 255),
      ),
    )
    if (winners(math.current).length < DANCERS.length) return
    const { frames, frameTime } = res.clip('BigWildApear')
    const grows = this.put(CENTRE, Z.giant)
    grows.visible = false
    grows.run(sequence(delay(after), show(), animate(frames, frameTime), hide()))
    this.others.push(grows)
  }

  /** The wins don't wait for who has stopped the reels: everything that has still to come is there. */
  private settle(): void {
    for (const { sprite, clip } of this.wilds.values()) {
      sprite.stopActions()
      sprite.visible = true
      if (clip.frames.length) sprite.picture = clip.frames.at(-1)!
    }
    for (const node of this.others.splice(0)) node.remove()
    this.giant?.stopActions()
    if (this.giant) this.giant.opacity = 255
  }

  private showWins(): void {
    const { math, res, sounds } = this.game
    const { cells, single, isFull } = wildsOf(math.current)
    const dancers = winners(math.current)
    const isFinale = isFull && dancers.length === DANCERS.length
    this.settle()
    for (const { cells, clip } of dancers) this.loop(cells[1], clip, Z.dancer)
    if (dancers.length === DANCERS.length) sounds.play('sound_P1')
    if (isFinale) this.loop(CENTRE, 'fullMCenterAin', Z.finale)
    if (!isFull) {
      const { frames, frameTime } = res.clip('Wild5')
      for (const cell of single) this.wilds.get(cell)?.sprite.run(animate(frames, frameTime))
    }
    const wins = math.current?.stages[0]?.entries ?? []
    if (cells.length && wins.some((win) => LINE.every((cell) => win.cells.includes(cell)))) this.outline()
  }

  /** Sugar grows around the middle row from both sides, and runs on. */
  private outline(): void {
    const [opens, loops] = ['Outlineopen', 'Outlineloop'].map((name) => this.game.res.clip(name))
    for (const scale of [1, -1]) {
      const half = this.put(CENTRE, Z.outline).setScale(scale)
      half.run(sequence(animate(opens!.frames, opens!.frameTime), forever(animate(loops!.frames, loops!.frameTime))))
      this.others.push(half)
    }
  }

  private loop(cell: number, name: string, z: number): void {
    const { frames, frameTime } = this.game.res.clip(name)
    const sprite = this.put(cell, z)
    sprite.run(forever(animate(frames, frameTime)))
    this.others.push(sprite)
  }

  private put(cell: number, z: number): Sprite {
    const { x, y } = this.game.grid.centreOf(cell)
    return this.add(new Sprite(), z).place(x, y)
  }
}

function shuffled(cells: readonly number[]): number[] {
  const list = [...cells]
  for (let i = list.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1))
    ;[list[i], list[j]] = [list[j]!, list[i]!]
  }
  return list
}
