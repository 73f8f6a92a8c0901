import { drawing } from './environment'
import { Node } from './node'
import type { ParticleData } from './pictures'
import { PixiSprite } from './renderer'

interface Particle {
  sprite: PixiSprite
  age: number
  life: number
  x: number
  y: number
  speedX: number
  speedY: number
  radial: number
  tangential: number
  size: [from: number, to: number]
  spin: [from: number, to: number]
}

/** Particles that fly from the node's place. Ends for good once the last one is gone, unless it emits for ever. */
export class Particles extends Node {
  private readonly alive: Particle[] = []
  private readonly spare: PixiSprite[] = []
  private time = 0
  private due = 0
  private emitting = true

  constructor(
    private readonly data: ParticleData | undefined,
    private readonly random: () => number = Math.random,
  ) {
    super()
  }

  /** No more particles are born; those alive fly on. */
  stopEmitting(): void {
    this.emitting = false
  }

  override update(dt: number): void {
    const file = this.data?.file
    this.time += dt
    if (!file || !drawing) {
      if (!file || (file.duration >= 0 && this.time > file.duration + file.life[0])) this.remove()
      return
    }
    if (file.duration >= 0 && this.time > file.duration) this.emitting = false
    if (this.emitting) {
      this.due += (dt * file.count) / file.life[0]
      for (; this.due >= 1; this.due--) if (this.alive.length < file.count) this.alive.push(this.birth())
    }
    for (let i = this.alive.length - 1; i >= 0; i--) this.fly(this.alive[i]!, i, dt)
    if (!this.emitting && !this.alive.length) this.remove()
  }

  private birth(): Particle {
    const { file, picture } = this.data!
    const vary = ([middle, spread]: [number, number] = [0, 0]) => middle + spread * (this.random() * 2 - 1)
    const angle = (vary(file.angle) * Math.PI) / 180
    const speed = vary(file.speed)
    const sprite = this.spare.pop() ?? this.view.addChild(new PixiSprite({ texture: picture, anchor: 0.5 }))
    if (file.glow) sprite.blendMode = 'add'
    const size = Math.max(0, vary(file.startSize))
    return {
      sprite,
      age: 0,
      life: Math.max(0.05, vary(file.life)),
      x: vary([0, file.spreadX ?? 0]),
      y: vary([0, file.spreadY ?? 0]),
      speedX: Math.cos(angle) * speed,
      speedY: Math.sin(angle) * speed,
      radial: vary(file.radialAcceleration),
      tangential: vary(file.tangentialAcceleration),
      size: [size, file.endSize ? Math.max(0, vary(file.endSize)) : size],
      spin: [vary(file.startSpin), vary(file.endSpin ?? file.startSpin)],
    }
  }

  private fly(one: Particle, index: number, dt: number): void {
    const { file, picture } = this.data!
    const { sprite } = one
    one.age += dt
    if (one.age >= one.life) {
      sprite.visible = false
      this.spare.push(sprite)
      this.alive.splice(index, 1)
      return
    }
    const distance = Math.hypot(one.x, one.y) || 1
    const [outX, outY] = [one.x / distance, one.y / distance]
    one.speedX += ((file.gravityX ?? 0) + outX * one.radial - outY * one.tangential) * dt
    one.speedY += ((file.gravityY ?? 0) + outY * one.radial + outX * one.tangential) * dt
    one.x += one.speedX * dt
    one.y += one.speedY * dt
    const t = one.age / one.life
    const between = ([from, to]: [number, number]) => from + (to - from) * t
    sprite.visible = true
    sprite.position.set(one.x, -one.y)
    sprite.scale.set(between(one.size) / (picture.width || 1))
    sprite.angle = between(one.spin)
    const start = file.startColor ?? [1, 1, 1, 1]
    const end = file.endColor ?? start
    const channel = (i: 0 | 1 | 2 | 3) => Math.min(1, Math.max(0, start[i] + (end[i] - start[i]) * t))
    sprite.tint =
      (Math.round(channel(0) * 255) << 16) | (Math.round(channel(1) * 255) << 8) | Math.round(channel(2) * 255)
    sprite.alpha = channel(3)
  }
}
