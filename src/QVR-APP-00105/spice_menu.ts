import {
  Button,
  delay,
  ease,
  fadeTo,
  hide,
  NO_PICTURE,
  Node,
  Shape,
  type SoundHandle,
  Sprite,
  scaleTo,
  sequence,
  type Timer,
} from '../engine'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import { Scenery, type StageNode } from '../slotgame/stage/scenery'
import type { State } from '../slotgame/states'
import { MENU } from './rules'

/** From the left to the right. */
const OPTIONS = [
  { level: 2, name: 'heigh', x: 168 },
  { level: 1, name: 'medium', x: 420 },
  { level: 0, name: 'less', x: 672 },
] as const

const LEVELS = ['less', 'medium', 'high'] as const

/** The name of the game, beside the card of the record holder, and how hot it is. */
export const signs: readonly StageNode[] = [
  {
    name: 'badge',
    skeleton: 'anm_c_question_json',
    skin: (game) => LEVELS[spiceOf(game)]!,
    play: 'loop',
    at: [998, 642],
    z: 2,
  },
  { name: 'logo', skeleton: 'anm_logo_json', play: 'eng', at: [634, 652], z: 2 },
]

/** Seconds in which nothing can be pressed: after a choice, and when a round has ended. */
const AFTER_CHOICE = 0.6
const AFTER_ROUND = 0.3

/** The player says how hot the game shall be: before the first spin, and whenever they touch the name of the game. */
export class SpiceMenu extends Node implements Receiver {
  private readonly shade: Node
  private readonly card: Node
  /** They stand still while the player chooses. */
  private readonly signs: Scenery
  private locked?: Timer
  private simmering?: Timer
  private simmer?: SoundHandle
  private isOpen = false
  private chosen?: number

  constructor(private readonly game: Game) {
    super()
    const { res, scene, grid } = game
    this.setSize(scene.width, scene.height)
    this.shade = this.add(new Node()).setSize(scene.width, scene.height)
    this.shade.add(new Shape()).rect(-2000, -2000, 5280, 4720, 0x000000, 0.6)
    this.shade.touch = { begin: () => this.isOpen, anywhere: true }
    this.signs = this.add(new Scenery(game, signs))
    this.badge.visible = false
    const sign = this.add(new Button({ normal: NO_PICTURE }, () => this.touchSign()))
    sign.setSize(700, 112).place(720, 656)
    this.card = this.add(new Sprite(res.picture('ui_btn_volatile_bg'))).place(grid.centre.x, grid.centre.y)
    for (const { level, name, x } of OPTIONS) {
      const look = { normal: res.picture(`ui_btn_${name}`), pressed: res.picture(`ui_btn_${name}_down`) }
      this.card.add(new Button(look, () => this.choose(level))).place(x, 180)
    }
    this.shade.visible = this.card.visible = false
  }

  private get badge(): Node {
    return this.signs.node('badge')!
  }

  /** The level that is played. Who comes back has chosen it already. */
  get level(): number {
    const { chosen, game } = this
    return chosen ?? (resumed(game) ? (game.session.lastBaseResult?.fields.stripIndex ?? 0) : 0)
  }

  onNetReady(): void {
    if (resumed(this.game)) this.badge.visible = true
    else this.open()
  }

  onState(state: State): void {
    if (state === 'IDLE') this.lock(AFTER_ROUND)
  }

  private touchSign(): void {
    const { controller, sounds } = this.game
    const { state } = controller
    if (this.locked || controller.held) return
    if (state === 'IDLE') {
      if (controller.autoplay.running) return
      this.card.setScale(0).opacity = 0
      this.open()
      sounds.play('sound_challengebtn1')
      this.simmering = this.after(0.5, () => {
        this.simmer = sounds.play('sound_luckydraw_background', true)
      })
      return
    }
    // The win is taken, and no round begins.
    if (state === 'SHOWWIN' || state === 'WAIT') controller.touchOther()
    if (state !== 'SHOWJP') sounds.play('sound_btnclick')
  }

  private open(): void {
    const { shade, card } = this
    this.isOpen = true
    this.game.controller.hold('board')
    for (const { name } of signs) this.signs.node(name!)!.pause()
    for (const node of [shade, card]) {
      node.stopActions()
      node.visible = true
    }
    shade.opacity = 0
    shade.run(fadeTo(0.2, 255).ease(ease.sineIn))
    card.run(fadeTo(0.2, 255).ease(ease.sineOut))
    if (card.scaleX < 1)
      card.run(
        sequence(
          scaleTo(0.3, 1.03).ease(ease.sineInOut),
          scaleTo(0.2, 0.99).ease(ease.sineInOut),
          scaleTo(0.1, 1).ease(ease.sineInOut),
        ),
      )
  }

  /** The symbols on the reels change with the level; strips do so with the next spin. */
  choose(level: number): void {
    const { game, shade, card } = this
    if (!this.isOpen) return
    this.isOpen = false
    this.simmering?.stop()
    this.simmer?.stop()
    game.sounds.play('sound_challengebtn2')
    this.lock(AFTER_CHOICE)
    this.chosen = level
    this.badge.visible = true
    for (const { name } of signs) this.signs.node(name!)!.resume()
    game.controller.tell('onLook')
    game.controller.letGo('board')
    shade.run(sequence(fadeTo(0.25, 0), hide()))
    card.run(sequence(scaleTo(0.2, 1.03).ease(ease.sineInOut), scaleTo(0.3, 0).ease(ease.sineInOut)))
    card.run(sequence(delay(0.3), fadeTo(0.2, 0).ease(ease.sineIn), hide()))
  }

  private lock(seconds: number): void {
    this.locked?.stop()
    this.locked = this.after(seconds, () => {
      this.locked = undefined
    })
  }
}

/** This visit began in a free game that had been interrupted. */
export const resumed = ({ session }: Game): boolean => session.config?.recoverData?.baseResult !== undefined

/** How hot the game is: 0 to 2. */
export const spiceOf = ({ scene }: Game): number =>
  scene.receivers.find((one): one is SpiceMenu => one instanceof SpiceMenu)?.level ?? 0

/** What a symbol of any level is called on the menu of the one that is played. */
export function served(symbol: number, game: Game): number {
  const course = MENU.map((menu) => menu.indexOf(symbol)).find((index) => index >= 0)
  return course === undefined ? symbol : MENU[spiceOf(game)]![course]!
}
