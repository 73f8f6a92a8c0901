import { animate, fadeAway, fadeTo, forever, Node, type SoundHandle, Sprite } from '../engine'
import type { GameDef, Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { State } from '../slotgame/states'
import type { WinData } from '../slotgame/win_data'
import { boxOf } from '../slotgame/wins/frames'
import { FREE_LAYERS, ON_REELS, standard } from './standard'

/** Seconds in which they fade in or out. */
const FADES = 0.25

/** One picture over several cells, such as a whole reel that is wild. */
export interface CoversDef {
  /** The cells of each. One that was there in the last spin stays. */
  places: (result: WinData, game: Game) => readonly (readonly number[])[]
  /** The animation with which it comes. Its last picture stays. */
  clip: string
  /** What it does while its cells win; without it all come once more for the wins. */
  wins?: string
  /** Played while one comes, or several together. */
  sound?: string
  /** Where a free game is taken up again: the cells of those that stood there before the spin that is shown again. */
  stood?: CoversDef['places']
  /**
   * They come so many seconds after the wait for the spin that they belong to has begun, and go with the next wait. Who
   * doesn't wait finds them there, and sees them come over the turning reels.
   */
  ahead?: { after: number; places: (game: Game) => readonly (readonly number[])[] }
}

/** Here those that come ahead have gone: the reels show all their symbols again. */
const LEFT: readonly State[] = ['F_WAIT', 'F_CHEKRESULT']

/** Covers that come over turning reels in a free spin, and stay until the round is over. */
export const covers = (def: CoversDef): Pick<GameDef, 'layers' | 'steps'> => ({
  layers: {
    ...standard.layers,
    free: [...FREE_LAYERS, { make: (game) => new Covers(game, def), depth: ON_REELS }],
  },
  steps: {
    covers: (result, game) =>
      def.ahead && LEFT.includes(game.controller.state) ? [] : def.places(result, game).flat(),
  },
})

/** The covers of the free game, each from its coming to the end of the round. */
export class Covers extends Node implements Receiver {
  /** By their first cells. */
  private readonly sprites = new Map<number, Sprite>()
  private sound?: SoundHandle

  constructor(
    private readonly game: Game,
    private readonly def: CoversDef,
  ) {
    super()
  }

  onState(state: State): void {
    if (state === 'ENDGAME') this.clear()
    else if (state === 'F_SPIN') this.begin()
    else if (state === 'F_SPINSTOPING') this.stop()
    else if (state === 'F_WAIT') this.prepare()
    else if (state === 'F_SHOWWIN') this.win()
  }

  onResume(spin: WinData): void {
    const { game, def } = this
    if (def.stood) this.stand(def.stood(spin, game))
  }

  private get places(): readonly (readonly number[])[] {
    const { current } = this.game.math
    return current ? this.def.places(current, this.game) : []
  }

  private clear(): void {
    for (const sprite of this.sprites.values()) {
      sprite.stopActions()
      sprite.run(fadeAway(FADES))
    }
    this.sprites.clear()
  }

  private prepare(): void {
    const { ahead } = this.def
    const places = ahead?.places(this.game)
    if (places?.length) this.after(ahead!.after, () => this.come(places))
    else if (places) this.clear()
  }

  private begin(): void {
    const places = this.def.ahead?.places(this.game)
    this.sound?.stop()
    if (places && !places.length) this.clear()
    this.rest()
    this.appear(this.fresh(places))
  }

  private stop(): void {
    const fresh = this.fresh(this.places)
    if (fresh.length) this.come(fresh)
  }

  private fresh(places: readonly (readonly number[])[] = []) {
    return places.filter(([first]) => !this.sprites.has(first!))
  }

  private stand(places: readonly (readonly number[])[]): Sprite[] {
    const { game, def, sprites } = this
    return places.map((cells) => {
      const known = sprites.get(cells[0]!)
      if (known) return known
      const { left, right, bottom, top } = boxOf(game, cells)
      const sprite = this.add(new Sprite(game.res.clip(def.clip).frames.at(-1)))
      sprites.set(cells[0]!, sprite)
      return sprite.place((left + right) / 2, (bottom + top) / 2)
    })
  }

  private appear(places: readonly (readonly number[])[]): void {
    for (const sprite of this.stand(places)) {
      sprite.opacity = 0
      sprite.run(fadeTo(FADES, 255))
    }
  }

  private come(places: readonly (readonly number[])[]): void {
    const { game, def } = this
    this.enter(places)
    if (def.sound) this.sound = game.sounds.play(def.sound)
  }

  private enter(places: readonly (readonly number[])[]): void {
    const { frames, frameTime } = this.game.res.clip(this.def.clip)
    for (const sprite of this.stand(places)) sprite.run(animate(frames, frameTime))
  }

  private rest(): void {
    const still = this.game.res.clip(this.def.clip).frames.at(-1)
    for (const sprite of this.sprites.values()) {
      sprite.stopActions()
      if (still) sprite.picture = still
    }
  }

  private win(): void {
    const { math, res } = this.game
    const { wins, ahead } = this.def
    if (ahead) this.sound?.stop()
    if (!wins) {
      // There is nothing behind them: they come over those that stand there, and these go.
      this.clear()
      this.enter(this.places)
      return
    }
    const { frames, frameTime } = res.clip(wins)
    const winMap = math.current?.stages[math.stage]?.winMap
    for (const cells of this.places) {
      if (!cells.some((cell) => (winMap?.[cell] ?? -1) >= 0)) continue
      const sprite = this.sprites.get(cells[0]!)
      sprite?.stopActions()
      sprite?.run(forever(animate(frames, frameTime)))
    }
  }
}
