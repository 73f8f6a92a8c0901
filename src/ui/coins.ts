import { animate, type Clip, forever, NO_PICTURE, Node, Sprite } from '../engine'

/** Files and clip that a page of coins needs. */
export const COIN = { res: { coin: 'rewards/coin.sheet.json' }, clips: { coin: { prefix: 'coin', count: 10 } } }

interface Point {
  x: number
  y: number
}

export interface Toss {
  /** Seconds over which the coins come. */
  over?: number
  /** Design pixels a second, and degrees anticlockwise from the right, each with how far it varies. */
  speed?: readonly [number, number]
  angle?: readonly [number, number]
  /** Part of their drawn size. */
  size?: number
  /** How far around the place they come out. */
  room?: number
}

const GRAVITY = 1500

/** Turning coins that jump out of something and fall. */
export class Coins extends Node {
  private readonly falling: { coin: Sprite; speedX: number; speedY: number }[] = []

  constructor(
    private readonly clip: Clip,
    private readonly random: () => number = Math.random,
  ) {
    super()
  }

  /** Throws coins into the air. */
  toss({ x, y }: Point, count: number, toss: Toss = {}): void {
    const { over = 0, speed = [850, 250], angle = [90, 30], size = 0.8, room = 20 } = toss
    for (let i = 0; i < count; i++)
      this.after((over * i) / count, () => {
        const turn = (this.vary(angle) * Math.PI) / 180
        const fast = this.vary(speed)
        const coin = this.coin(size * this.vary([1, 0.25]))
        coin.place(this.vary([x, room]), this.vary([y, room * 0.5]))
        this.falling.push({ coin, speedX: Math.cos(turn) * fast, speedY: Math.sin(turn) * fast })
      })
  }

  override update(dt: number): void {
    for (let i = this.falling.length - 1; i >= 0; i--) {
      const one = this.falling[i]!
      one.speedY -= GRAVITY * dt
      one.coin.place(one.coin.x + one.speedX * dt, one.coin.y + one.speedY * dt)
      if (one.coin.y > -200) continue
      one.coin.remove()
      this.falling.splice(i, 1)
    }
  }

  private coin(size: number): Sprite {
    const { frames } = this.clip
    const coin = this.add(new Sprite(frames[0] ?? NO_PICTURE)).setScale(size)
    // Each begins to turn at another side.
    const first = Math.floor(this.random() * frames.length)
    coin.rotation = this.vary([0, 40])
    if (frames.length)
      coin.run(forever(animate([...frames.slice(first), ...frames.slice(0, first)], this.vary([0.045, 0.015]))))
    return coin
  }

  private vary([middle, spread]: readonly [number, number]): number {
    return middle + spread * (this.random() * 2 - 1)
  }
}
