import {
  bezierTo,
  Cover,
  call,
  delay,
  ease,
  fadeTo,
  forever,
  hide,
  Node,
  place,
  Sprite,
  scaleTo,
  sequence,
  show,
  together,
} from '../../engine'
import { RandomActionSprite } from '../../lib/qv_cc_ui'
import type { Game } from '../../slotgame/game'
import { play } from './play'

/** Mean seconds until the bag stirs again. */
const STIRS = 30
/** Seconds from one cell's powder to the next, and of its flight. */
const [NEXT, FLIGHT] = [0.165, 1.5]
const DARKNESS = 200
/** Where the bag opens: the panels stay bright. */
const BELOW_PANELS = 90

/** The bag that takes the powder of golden wilds. It bursts open, or calms down. */
export class GatherAnim extends Node {
  /** From the first powder of a spin until it opens or calms down. */
  charging = false
  private readonly backlight = new Sprite()
  private readonly idle: RandomActionSprite
  /** The bag while it charges or opens. */
  private readonly busy = new Sprite()
  private readonly blink = new Sprite()
  private readonly powder = new Map<number, Sprite>()
  private flying = 0
  /** The bag has swollen, or doesn't. */
  private charged = true
  private deferred?: () => void

  constructor(
    private readonly game: Game,
    size: number,
  ) {
    super()
    const bag = this.add(new Node()).setScale(size)
    bag.add(this.backlight).visible = false
    this.backlight.glow = true
    this.idle = bag.add(new RandomActionSprite(play(game, 'bag_idle'), STIRS))
    this.rest()
    this.idle.TriggerAction()
    bag.add(this.busy).visible = false
    bag.add(this.blink).visible = false
    this.blink.glow = true
  }

  private rest(): void {
    this.idle.stopActions()
    this.idle.picture = this.game.res.clip('bag_idle').frames[0] ?? this.idle.picture
  }

  /** Powder flies from these cells into the bag, which charges. Powder that follows adds to it, and is not answered. */
  GatherPowder(cells: readonly number[], charged: () => void): void {
    cells.forEach((cell, i) => {
      const sprite = this.powder.get(cell) ?? this.add(new Sprite(), 1)
      this.powder.set(cell, sprite)
      sprite.stopActions()
      sprite.visible = false
      const { x, y } = this.game.grid.centreOf(cell)
      const from = { x: x - this.x, y: y - this.y }
      this.flying++
      const flight = bezierTo(FLIGHT, from, { x: from.x, y: 0 }, { x: 0, y: 0 }).ease(ease.cubicIn)
      sprite.run(
        sequence(
          delay(NEXT * i),
          show(),
          place(from.x, from.y),
          together(play(this.game, 'jp414_wild_powder'), flight),
          hide(),
          call(() => {
            this.flying--
          }),
        ),
      )
    })
    this.game.sounds.play('sound_jp414_bagcharge')
    this.BagCharge(charged)
  }

  private BagCharge(charged: () => void): void {
    if (this.charging) return
    this.charging = true
    this.charged = false
    const { idle, busy, blink, backlight } = this
    idle.visible = false
    busy.stopActions()
    busy.picture = idle.picture
    busy.visible = true
    const swells = call(() => {
      this.charged = true
    })
    busy.run(sequence(delay(1), play(this.game, 'bag_idle'), swells))
    blink.stopActions()
    blink.opacity = 0
    blink.visible = true
    blink.run(forever(play(this.game, 'bag_blink')))
    blink.run(sequence(delay(1), fadeTo(0.5, 255), call(charged)))
    if (this.game.isWhole) backlight.picture = this.game.res.picture('grand_light_png')
    backlight.stopActions()
    backlight.setScale(0).visible = true
    backlight.run(sequence(delay(1), scaleTo(0.5, 1)))
  }

  /** The bag bursts open. */
  OpenBag(opened: () => void): void {
    this.whenReady(() => {
      this.charging = false
      const { busy, blink, backlight, idle, game, parent, z } = this
      const { scene, engine } = game
      const stage = scene.groups[scene.shown]
      const darkness = stage.add(new Cover(engine.margin, scene), BELOW_PANELS)
      darkness.opacity = 0
      darkness.run(fadeTo(0.7, DARKNESS))
      stage.add(this, BELOW_PANELS)
      game.panel.covers.add(this)
      idle.visible = false
      busy.visible = true
      busy.stopActions()
      game.sounds.play('sound_jp414_bagopen')
      const end = () => {
        darkness.remove()
        game.panel.covers.delete(this)
        parent?.add(this, z)
        this.rest()
        for (const node of [backlight, blink, busy]) {
          node.stopActions()
          node.visible = false
        }
        idle.visible = true
      }
      busy.run(sequence(play(this.game, 'bag_open'), delay(1), call(opened), delay(1.5), call(end)))
    })
  }

  /** There is nothing in it this time. */
  BagCalmDown(calm: () => void): void {
    this.whenReady(() => {
      this.charging = false
      this.busy.visible = false
      this.idle.visible = true
      this.rest()
      this.blink.stopActions()
      this.backlight.stopActions()
      this.blink.run(sequence(fadeTo(0.5, 0), hide(), delay(0.5), call(calm)))
      this.backlight.run(sequence(scaleTo(0.5, 0), hide()))
    })
  }

  /** Waits for powder in the air, and until the bag has swollen. */
  private whenReady(run: () => void): void {
    this.deferred = run
    this.update()
  }

  override update(): void {
    const { deferred } = this
    if (!deferred || this.flying > 0 || !this.charged) return
    this.deferred = undefined
    deferred()
  }
}
