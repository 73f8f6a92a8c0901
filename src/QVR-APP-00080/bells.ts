import {
  animate,
  ease,
  Fill,
  fadeTo,
  forever,
  jumpTo,
  Node,
  rotateTo,
  Sprite,
  scaleTo,
  sequence,
  tintTo,
} from '../engine'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Picked } from '../slotgame/picks'
import { OPTION_MODE } from '../slotgame/protocol/game_pb'
import type { State } from '../slotgame/states'
import { ORDER, roundsOf, runTo } from './lights'
import { MODULES, MYSTERY, SPINS } from './rules'

/** Where each bell hangs, and how it swings: seconds of a swing, and its first side. */
const BELLS = [
  { x: 220, time: 1.1, side: 1 },
  { x: 430, time: 0.9, side: -1 },
  { x: 850, time: 1.2, side: -1 },
  { x: 1060, time: 1, side: 1 },
  { x: 640, time: 1, side: 1 },
] as const
const HANGS = 580
/** Of a bell with its board, and how large they are drawn. */
const [LENGTH, SIZE] = [448, 0.92]
/** So many pieces of strap reach above the highest screen. */
const STRAPS = 6
/** Swings of the strap, the bell and the clapper to both sides, in degrees, and of the board to one. */
const [SWINGS, BOARD] = [[0.5, 0.6, 1], 2] as const

const [DARK, BRIGHT] = [0x7c7c7c, 0xffffff]
/** Seconds in which bells come to rest, and go dark. */
const RESTS = 0.33
/** In which the page goes. */
const GOES = 0.2
/** A bell that was rung answers, shines for so long, and the free games begin a little after their answer. */
const [ANSWERS, SHINES, BEGINS] = [0.3, 2, 2.3]
/** The mystery bell waits, lets the light run twice with a pause after each, and shows what came of it. */
const [WAITS, TELLS, PAUSE, SHOWS] = [1.5, 1, 1.5, 3]

/** What a bell tells: how many games, and on its board on which reels. */
type Part = 'number' | 'reels'
const BOTH = ['number', 'reels'] as const

/** A cowbell on its strap, with a board that hangs from the clapper. */
class Bell extends Node {
  readonly number: Sprite
  readonly reels: Sprite
  private readonly lights: Record<Part, Sprite>
  private readonly glows: Record<Part, Sprite>
  private readonly links: readonly Sprite[]
  private readonly board: Sprite

  constructor(
    private readonly game: Game,
    tag: number,
  ) {
    super()
    const { res } = game
    const picture = (name: string) => new Sprite(res.picture(name))
    const hang = (name: string, from: Sprite | undefined, y: number, z: number) => {
      const link = picture(name).setAnchor(0.5, 1)
      return (from ?? this).add(link, z).place(from ? from.width / 2 : 0, y)
    }
    for (let i = 0; i < STRAPS; i++) {
      const strap = this.add(picture('feature_bell_rope_png'), -1).setAnchor(0.5, 0)
      strap.place(0, i * strap.height)
    }
    const strap = hang('feature_bell_rope_png', undefined, 0, 0)
    const shell = hang('feature_bell_shell_front_png', strap, 17, 1)
    const clapper = hang('feature_bell_clapper_png', shell, 34, -1)
    const board = hang(`feature_board_0${tag}_png`, hang('feature_bell_rope_png', clapper, 12, 0), 35, 1)
    this.links = [strap, shell, clapper]
    this.board = board
    const on = (parent: Sprite, name: string, y: number, z: number) =>
      parent.add(picture(name), z).place(parent.width / 2, y)
    this.number = on(shell, `feature_bell_text_0${tag}_png`, 84, 2)
    this.reels = on(board, `feature_board_text_0${tag}_png`, board.height / 2 - 10, 2)
    const glow = (parent: Sprite, name: string) => {
      const light = on(parent, name, parent.height / 2, 3)
      light.glow = true
      light.visible = false
      return light
    }
    this.glows = {
      number: glow(shell, 'feature_bell_shell_front_glow_png'),
      reels: glow(board, 'feature_board_glow_png'),
    }
    this.lights = {
      number: on(shell, 'feature_red_light_png', shell.height - 36, 4),
      reels: on(board, 'feature_red_light_png', board.height - 22, 4),
    }
    this.light('number', false)
    this.light('reels', false)
  }

  /** It hangs below its place, and its strap belongs to it. */
  override hit(x: number, y: number): boolean {
    return Math.abs(x) < 98 && y < 100 && y > -LENGTH
  }

  swing(time: number, side: number): void {
    const turn = (degrees: number) => rotateTo(time, degrees).ease(ease.sineInOut)
    this.links.forEach((link, i) => {
      const reach = side * SWINGS[i]!
      link.run(forever(sequence(turn(reach), turn(-reach))))
    })
    this.board.run(
      sequence(turn(side * BOARD), forever(sequence(turn(side > 0 ? 0 : BOARD), turn(side > 0 ? BOARD : 0)))),
    )
  }

  rest(): void {
    for (const link of [...this.links, this.board]) {
      link.stopActions()
      link.run(rotateTo(RESTS, 0))
    }
  }

  light(part: Part, on: boolean): void {
    this.lights[part].visible = on
  }

  /** The light that runs stands on it, or has left. */
  mark(part: Part, on: boolean): void {
    this.light(part, on)
    this.glows[part].visible = on
    const swells = part === 'number' ? this.number : this.board
    swells.setScale(on ? 1.05 : 1)
  }

  /** Its number or its board glows, and swells once. */
  glow(part: Part, swell: number): void {
    const glow = this.glows[part]
    glow.visible = true
    glow.run(sequence(scaleTo(0.15, swell), scaleTo(0.15, 1)))
  }

  /** Light runs around it. */
  shine(part: Part): void {
    const { frames, frameTime } = this.game.res.clip(part === 'number' ? 'highLightUp' : 'highLightDown')
    this.glows[part].visible = true
    if (frames.length) this.glows[part].run(forever(animate(frames, frameTime)))
  }

  fade(part: Part): void {
    this.glows[part].stopActions()
    this.glows[part].visible = false
  }

  dim(to: number): void {
    this.run(tintTo(RESTS, to))
  }
}

/** Five cowbells. Four say how many free games they bring, and on which reels; the fifth finds out by a light that runs. */
export class BellPage extends Node implements Receiver {
  private stage?: Node
  private bells: readonly Bell[] = []
  /** When a bell was rung. */
  private rungAt?: number
  private isMystery = false

  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    const { controller, math } = this.game
    if (state === 'F_TRANSLATE') this.open()
    else if (state === 'F_PRE_WAIT_START') {
      // Who comes back has seen no reels yet.
      if (!this.stage) this.open()
      controller.takes('page', Infinity)
      this.offer()
    } else if (state === 'F_WAIT_START' && this.isMystery) {
      const games = SPINS.indexOf(math.freeSpins.total)
      const boards = MODULES.indexOf(math.module)
      controller.takes('page', this.find(games, boards))
    } else if (state === 'F_SPIN') this.close()
  }

  /** A bell answers the touch, whenever the game server does. */
  onAsked(tag: number): void {
    if (this.stage) this.ring(tag)
  }

  onPicked({ mode, item }: Picked): void {
    const { game, stage, rungAt } = this
    if (!stage || mode === OPTION_MODE.eGetJp414Option) return
    this.isMystery = mode === OPTION_MODE.eGetSelectGameOption
    // It was rung before an interruption.
    if (rungAt === undefined) this.ring(this.isMystery ? MYSTERY : item)
    this.after(this.isMystery ? 0 : BEGINS, () => game.controller.done('F_PRE_WAIT_START', 'page'))
  }

  /** The base game dissolves into the evening; the bells come after that. */
  private open(): void {
    this.close()
    const stage = this.add(new Node()).setSize(1280, 720)
    stage.touch = {}
    const { res, engine, panel } = this.game
    panel.covers.add(this)
    const ground = new Sprite(res.picture('trans_bg_png')).place(640, 360)
    stage.add(new Fill(engine.margin, 1280, 720)).add(ground)
    this.stage = stage
    this.isMystery = false
    this.rungAt = undefined
    this.bells = BELLS.map(({ x }, tag) => {
      const bell = stage.add(new Bell(this.game, tag), 1).place(x, HANGS).setScale(SIZE)
      bell.opacity = 0
      return bell
    })
  }

  private offer(): void {
    this.bells.forEach((bell, tag) => {
      const { time, side } = BELLS[tag]!
      bell.run(fadeTo(0.3, 255))
      bell.swing(time, side)
      bell.touch = { begin: () => void this.game.picks.pick(tag) }
    })
  }

  private ring(tag: number): void {
    const { bells, game } = this
    const rung = bells[tag]!
    const others = bells.filter((bell) => bell !== rung)
    const isMystery = tag === MYSTERY
    this.rungAt = game.engine.clock.now
    game.sounds.play('sound_FSBtnClick')
    for (const bell of bells) bell.touch = undefined
    rung.rest()
    for (const part of BOTH) {
      rung.glow(part, isMystery ? 1.05 : 1.03)
      rung.light(part, !isMystery)
    }
    for (const bell of others)
      if (isMystery) bell.rest()
      else bell.dim(DARK)
    this.after(ANSWERS, () => {
      if (isMystery) rung.dim(DARK)
      else for (const bell of others) bell.rest()
      for (const part of BOTH) {
        rung.light(part, isMystery || part === 'number')
        if (isMystery) rung.fade(part)
        else rung.shine(part)
      }
    })
    if (!isMystery) this.after(SHINES, () => this.fadeOut())
  }

  /** Lets the light find the number of games, then the reels. Answers the seconds that it takes. */
  private find(games: number, boards: number): number {
    const { bells, game } = this
    const mystery = bells[MYSTERY]!
    const rounds = roundsOf(Math.random)
    let at = Math.max(0, WAITS - (game.engine.clock.now - this.rungAt!))
    const then = (seconds: number, run: () => void) => this.after(at + seconds, run)
    for (const [part, bell, order, least, sounds] of [
      ['number', games, ORDER.games, 2, ['sound_Luckydraw1', 'sound_Luckydraw1End']],
      ['reels', boards, ORDER.boards, rounds.length - 1, ['sound_Luckydraw2', 'sound_Luckydraw2End']],
    ] as const) {
      const steps = runTo(bell, order, rounds, least)
      for (const step of steps)
        then(step.at, () => {
          game.sounds.play(sounds[0])
          mystery.light(part, false)
          for (const tag of order) bells[tag]!.mark(part, tag === step.bell)
        })
      at += steps.at(-1)!.at + TELLS
      then(0, () => {
        const found = bells[bell]!
        game.sounds.play(sounds[1])
        found.glow(part, 1.15)
        found.shine(part)
        found.light(part, part === 'number')
      })
      at += PAUSE
    }
    then(0, () => this.unite(bells[games]!, bells[boards]!))
    at += SHOWS
    then(0, () => game.controller.done('F_WAIT_START', 'page'))
    return at
  }

  /** What the light has found jumps onto the mystery bell. */
  private unite(games: Bell, boards: Bell): void {
    const { bells, game } = this
    const mystery = bells[MYSTERY]!
    game.sounds.play('sound_LuckydrawMove')
    for (const [part, found] of [
      ['number', games],
      ['reels', boards],
    ] as const) {
      const place = (node: Sprite) => this.stage!.toLocal(...centreOf(node))
      const [start, end] = [place(found[part]), place(mystery[part])]
      const copy = this.stage!.add(new Sprite(found[part].picture), 2).place(start.x, start.y)
      copy.setScale(1.05 * SIZE).run(jumpTo(1, end.x, end.y, 20))
      found[part].visible = mystery[part].visible = false
      found.fade(part)
      found.mark(part, false)
      mystery.shine(part)
    }
    mystery.light('number', true)
    for (const bell of bells) bell.dim(bell === mystery ? BRIGHT : DARK)
  }

  private fadeOut(): void {
    this.stage?.run(fadeTo(GOES, 0))
  }

  /** The first free spin begins under it. */
  private close(): void {
    const { stage } = this
    if (!stage) return
    this.fadeOut()
    stage.touch = undefined
    stage.after(GOES, () => stage.remove())
    this.stage = undefined
    this.game.panel.covers.delete(this)
    this.bells = []
  }
}

const centreOf = (node: Sprite): [x: number, y: number] => {
  const { x, y } = node.toScene(node.width / 2, node.height / 2)
  return [x, y]
}
