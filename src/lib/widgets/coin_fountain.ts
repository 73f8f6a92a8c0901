import { Node, type ParticleFile, Particles, type Picture } from '../../engine'

export interface FountainOptions {
  /** Design pixels a second, upwards. */
  speed?: number
  gravityX?: number
  gravityY?: number
  /** Width of a coin. */
  size?: number
  /** Coins a second, for each of the pictures. */
  rates?: readonly number[]
}

/** Coins that shoot up from the node's place and fall back, until the node is removed. */
export class CoinFountain extends Node {
  constructor(coins: readonly Picture[], options: FountainOptions = {}, random?: () => number) {
    super()
    const { speed = 780, gravityX = 0, gravityY = -500, size = 90, rates = [5, 4, 3] } = options
    coins.forEach((picture, i) => {
      const rate = rates[i] ?? 0
      if (rate <= 0) return
      const file: ParticleFile = {
        picture: '',
        count: rate * LIFE,
        duration: -1,
        life: [LIFE, 1],
        angle: [90, 20],
        speed: [speed, 50],
        gravityX,
        gravityY,
        startSize: [size, 0],
        startSpin: [0, 180],
        endSpin: [360, 90],
        startColor: [1, 1, 1, 1],
        endColor: [200 / 255, 200 / 255, 200 / 255, 1],
      }
      this.add(new Particles({ file, picture }, random))
    })
  }
}

/** Seconds that a coin flies. */
const LIFE = 4
