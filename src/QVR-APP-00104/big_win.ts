import { fadeAway, fadeTo, Node, Particles, Skeleton } from '../engine'
import type { BigWinShow } from '../slotgame/definition'
import type { Game } from '../slotgame/game'

/** Seconds that the show stands, and in which it fades. */
const [STANDS, FADES] = [4.5, 0.5]
/** Seconds in which all of it goes that is left. */
const GOES = 0.25

/** How coins fly up from below the screen, or upright the reels, and fall back. */
const FOUNTAIN = {
  landscape: { y: -10, speed: 780, gravityY: -500 },
  portrait: { y: 180, speed: 900, gravityY: -480 },
} as const
const COINS = ['cbw_token0_png', 'cbw_token1_png', 'cbw_token2_png']

/** Rex roars before the reels for a large win, and coins fly while it is counted. */
export class Big_Win_Anm extends Node implements BigWinShow {
  private rex?: Skeleton
  private coins: readonly Particles[] = []

  constructor(private readonly game: Game) {
    super()
  }

  begin(): number {
    const { game } = this
    const { x, y } = game.grid.centre
    this.hide()
    const rex = this.add(new Skeleton(game.res.skeleton('anm_bigwin_spine_json'))).place(x, y)
    rex.setScale(game.scale)
    rex.play('animation')
    this.rex = rex
    this.after(STANDS, () => rex.run(fadeTo(FADES, 0)))
    game.sounds.play('sound_BigWin')
    return STANDS + FADES
  }

  show(amount: number): void {
    const { math } = this.game
    if (amount >= math.cents(math.amounts.shown)) this.finish()
    else if (!this.coins.length) this.throwCoins()
  }

  private throwCoins(): void {
    const { res, grid, orientation, engine } = this.game
    const { y, speed, gravityY } = FOUNTAIN[orientation]
    const below = orientation === 'landscape' ? engine.margin.y : 0
    this.coins = COINS.map((name, i) => {
      const life = 4
      const file = {
        picture: name,
        count: (5 - i) * life,
        duration: -1,
        life: [life, 1] as [number, number],
        angle: [90, 20] as [number, number],
        speed: [speed, 50] as [number, number],
        gravityY,
        startSize: [90, 0] as [number, number],
        startSpin: [0, 180] as [number, number],
        endSpin: [360, 90] as [number, number],
      }
      return this.add(new Particles({ file, picture: res.picture(name) })).place(grid.centre.x, y - below)
    })
  }

  finish(): number {
    for (const one of this.coins) one.run(fadeAway(GOES))
    this.coins = []
    return GOES
  }

  hide(): void {
    this.rex?.run(fadeAway(GOES))
    this.rex = undefined
    this.finish()
  }
}
