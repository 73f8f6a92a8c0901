import { animate, call, fadeAway, fadeTo, forever, Node, Sprite, sequence } from '../engine'
import type { CellFrame, Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Group, State } from '../slotgame/states'
import { type Entry, STACK_LINE, type WinData } from '../slotgame/win_data'
import { boxOf } from '../slotgame/wins/frames'

/** The card of a picture that fills its reel, by symbol. */
const CARDS: Readonly<Record<number, string>> = { 2: 'exp1', 3: 'exp2', 4: 'exp3', 5: 'exp4', 6: 'exp5' }

/** Seconds in which a card appears, and goes. */
const [APPEARS, GOES] = [0.9, 0.25]

const SHOWS: Readonly<Record<Group, State>> = { base: 'PRE_SHOWWIN', free: 'F_PRE_SHOWWIN' }

const stacksOf = (result: WinData | undefined): readonly Entry[] =>
  result?.stages[0]?.entries.filter(({ line }) => line === STACK_LINE) ?? []

/** The cells of a win, reel by reel. */
const byReel = ({ cells }: Entry, { grid }: Game): number[][] =>
  Array.from({ length: grid.cols }, (_, reel) => cells.filter((cell) => grid.reelOf(cell) === reel)).filter(
    (column) => column.length,
  )

/** Full reels have a frame around the whole reel. */
export function framesFor(entry: Entry, game: Game): readonly CellFrame[] {
  if (entry.line !== STACK_LINE) return entry.cells.map((cell) => ({ cells: [cell] }))
  const art = { skeleton: 'game_frame_big_json', clip: 'blue_172_456' }
  return byReel(entry, game).map((cells) => ({ cells, art }))
}

/** What lies under a card doesn't move. No cards come when more free games are won. */
export function stillUnderCards(result: WinData, { math }: Game): WinData {
  if (result.trigger && result.module !== math.baseModule) return result
  const under = new Set(stacksOf(result).flatMap(({ cells }) => cells))
  const stages = result.stages.map((stage) => ({
    ...stage,
    winMap: stage.winMap.map((symbol, cell) => (under.has(cell) ? -1 : symbol)),
  }))
  return { ...result, stages }
}

/** Reels that are full of one picture turn into its card. */
export class ExpandingIcons extends Node implements Receiver {
  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
  }

  onState(state: State): void {
    const { math, sounds } = this.game
    if (state === 'ENDGAME' || state === 'F_SPIN') this.clear()
    if (state !== SHOWS[this.group]) return
    for (const entry of stacksOf(math.current)) {
      for (const cells of byReel(entry, this.game)) this.play(entry.symbol, cells)
      sounds.play('sound_effect')
    }
  }

  private clear(): void {
    for (const card of this.children) {
      card.stopActions()
      card.run(fadeAway(GOES))
    }
  }

  private play(symbol: number, cells: readonly number[]): void {
    const { game } = this
    const name = CARDS[symbol]
    if (!name) return
    const { left, right, bottom, top } = boxOf(game, cells)
    const place = [(left + right) / 2, (bottom + top) / 2] as const
    const { frames, frameTime } = game.res.clip(name)
    const card = this.add(new Sprite(frames[0])).place(...place)
    card.opacity = 0
    card.run(
      sequence(
        fadeTo(APPEARS, 255),
        call(() => card.run(forever(animate(frames, frameTime)))),
      ),
    )
    const magic = game.res.clip('introwild')
    const flames = this.add(new Sprite(magic.frames[0])).place(...place)
    flames.run(animate(magic.frames, magic.frameTime))
  }
}
