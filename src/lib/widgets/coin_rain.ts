import { Node, type Picture, Sprite } from '../../engine'

interface Drop {
  coin: Sprite
  /** Near ones are larger and faster. */
  near: number
  speed: number
  /** Which picture of the turn it shows. */
  turn: number
}

const GRAVITY = 500
/** Pictures of its turn that a coin shows a second. */
const TURNS = 26
/** Seconds until all coins have come. */
const COMING = 1.5

/** Coins that turn as they fall through an area, always the same ones, until the node is removed. */
export class CoinRain extends Node {
  private readonly drops: Drop[]
  private falling = true

  constructor(
    private readonly frames: readonly Picture[],
    count: number,
    area: { width: number; height: number },
    private readonly random: () => number = Math.random,
  ) {
    super()
    this.setSize(area.width, area.height)
    this.drops = frames.length ? Array.from({ length: count }, (_, i) => this.drop((i + 1) / count)) : []
  }

  /** No more coins come; those in the air fall out of sight. */
  stop(): void {
    this.falling = false
  }

  private drop(near: number): Drop {
    const coin = this.add(new Sprite(this.frames[0]))
    coin.setScale(0.3 + 0.6 * near).visible = false
    const drop = { coin, near, speed: 0, turn: this.random() * this.frames.length }
    this.after(this.random() * COMING, () => this.begin(drop))
    return drop
  }

  private begin(drop: Drop): void {
    drop.speed = 250 + 350 * drop.near
    drop.coin.place(this.random() * this.width, this.height + 60).visible = true
  }

  override update(dt: number): void {
    for (const drop of this.drops) {
      const { coin, near } = drop
      if (!coin.visible) continue
      drop.speed += GRAVITY * near * dt
      coin.y -= drop.speed * dt
      drop.turn = (drop.turn + TURNS * dt) % this.frames.length
      coin.picture = this.frames[Math.floor(drop.turn)]!
      if (coin.y > -60) continue
      if (this.falling) this.begin(drop)
      else coin.visible = false
    }
  }
}
