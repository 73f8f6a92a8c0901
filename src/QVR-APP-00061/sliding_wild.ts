import {
  animate,
  type Clip,
  ease,
  forever,
  moveBy,
  moveTo,
  Node,
  Sprite,
  scaleTo,
  together,
  WindowNode,
} from '../engine'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Group, State } from '../slotgame/states'
import { STREET } from './resource'

/** All of the street shrinks to this in a slide, so the bus at its end is drawn larger. */
const SHRINKS = 0.5
/** From the window to the middle of the street, before a slide; and how far it runs in one. */
const STARTS = STREET.width / 2 - STREET.from
const RUNS = STARTS + (STREET.to - STREET.width / 2) * SHRINKS
/** What the night makes of the street's colours. */
const NIGHT = 0x8a80e0

const STATES: Readonly<Record<Group, Record<'slide' | 'win' | 'rest', readonly State[]>>> = {
  // Who comes back to a free game finds the bus of the base game where it opened that.
  base: {
    slide: ['SPINSTOPING', 'F_WAIT_START', 'F_SPIN'],
    win: ['SHOWWIN'],
    rest: ['SPIN', 'F_TRANSLATE', 'ENDGAME'],
  },
  free: { slide: ['F_SPINSTOPING'], win: ['F_SHOWWIN'], rest: ['F_SPIN', 'F_SHOW_RETIGGER'] },
}

/** A bus as high as a reel. It stands on one of them in every spin, and drives to the next while the reels stop. */
export class SlideWildFs extends Node implements Receiver {
  private readonly window: WindowNode
  private readonly street = new Node()
  private readonly leaving: Sprite
  private readonly arriving: Sprite
  private readonly dancing = new Sprite()
  private reel = 2

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    const { grid, res } = game
    const { x, y } = grid.centre
    this.window = this.add(new WindowNode(grid.cellWidth, grid.height)).setAnchor(0.5).place(x, y)
    const { width, height, from, to } = STREET
    this.window.add(this.street).setSize(width, height).setAnchor(0.5)
    const middle = height / 2
    // Its picture has half its size.
    const houses = this.street.add(new Sprite(res.picture('slidingbg')))
    houses.place(width / 2, middle).setScale(2)
    if (group === 'free') houses.color = NIGHT
    this.leaving = this.street.add(new Sprite(res.picture('symbol_12'))).place(from, middle)
    this.arriving = this.street.add(new Sprite(res.picture('symbol_12'))).place(to, middle)
    this.begin(1)
    this.window.add(this.dancing, 1).place(grid.cellWidth / 2, grid.height / 2).visible = false
  }

  private placeOf(reel: number): number {
    return this.game.grid.cellCentre(reel, 0).x
  }

  onState(state: State): void {
    const { slide, win, rest } = STATES[this.group]
    if (slide.includes(state)) this.follow()
    if (win.includes(state)) this.celebrate()
    else if (rest.includes(state)) this.dance()
  }

  /** Those that it makes wild. */
  private get cells(): readonly number[] {
    return this.game.math.result(this.group)?.fields.wildCells ?? []
  }

  /** Drives to the reel that the result names. */
  private follow(): void {
    const [first] = this.cells
    if (first !== undefined) this.move(this.game.grid.reelOf(first))
  }

  /** The bus drives to a reel, and the street runs past. */
  move(reel: number): void {
    const way = reel - this.reel
    if (!way) return
    const { window, street } = this
    const time = 0.4 + 0.2 * Math.abs(way)
    const side = Math.sign(way)
    window.stopActions()
    window.x = this.placeOf(this.reel)
    this.reel = reel
    this.begin(side)
    window.run(moveTo(time, this.placeOf(reel), window.y).ease(ease.cubicOut))
    street.run(
      together(
        scaleTo(time, SHRINKS * side, SHRINKS).ease(ease.cubicInOut),
        moveBy(time, -RUNS * side, 0).ease(ease.cubicOut),
      ),
    )
  }

  /** The street before a slide to the right (1) or to the left (-1), where it is mirrored, but not the bus. */
  private begin(side: number): void {
    const { grid } = this.game
    this.street.stopActions()
    this.street.place(grid.cellWidth / 2 + STARTS * side, grid.height / 2).setScale(side, 1)
    this.leaving.setScale(side, 1)
    this.arriving.setScale(side / SHRINKS, 1 / SHRINKS)
  }

  /** The bus dances when its reel is part of a win. */
  private celebrate(): void {
    const { math, res } = this.game
    const winMap = math.current?.stages[math.stage]?.winMap
    if (this.cells.some((cell) => (winMap?.[cell] ?? -1) >= 0)) this.dance(res.clip('Slidinganim'))
  }

  /** It stands still where there is no dance. */
  private dance(clip?: Clip): void {
    const { dancing, leaving, arriving } = this
    const [first] = clip?.frames ?? []
    dancing.stopActions()
    dancing.visible = first !== undefined
    for (const still of [leaving, arriving]) still.visible = !first
    if (!clip || !first) return
    dancing.picture = first
    dancing.run(forever(animate(clip.frames, clip.frameTime)))
  }
}
