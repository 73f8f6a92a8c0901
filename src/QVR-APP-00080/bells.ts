import {
  animate,
  call,
  delay,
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
const BEAM = 690
/** High screens show so much more of a strap. */
const STRAP = 4
/** Of a bell with its board, and how large they are drawn. */
const [LENGTH, SIZE] = [460, 0.92]
/** Where the player reads what to do, and what the light looks for; what it has found stands below that, side by side. */
const [WORDS, QUESTION, FOUND] = [158, 236, 150]
const BESIDE = { number: -90, reels: 90 } as const
/** Swings of the strap, the bell, the clapper and the board, in degrees. */
const SWINGS = [0.5, 0.6, 1, 1] as const

const [DARK, BRIGHT] = [0x7c7c7c, 0xffffff]
/** Seconds in which bells come to rest, and go dark. */
const RESTS = 0.33
/** A bell that was rung shines for so long, and the free games begin a little later. */
const [SHINES, BEGINS] = [2, 2.3]
/** The mystery bell waits, lets the light run twice with a pause after each, and shows what came of it. */
const [WAITS, TELLS, PAUSE, SHOWS] = [1.5, 1, 1.5, 3]

/** A cowbell on its strap, with a board that hangs from the clapper. */
class Bell extends Node {
  readonly number: Sprite
  readonly reels: Sprite
  private readonly lights: Record<'number' | 'reels', Sprite>
  private readonly glows: Record<'number' | 'reels', Sprite>
  private readonly links: readonly Sprite[]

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
    this.add(picture('feature_bell_rope_png'), -1).setAnchor(0.5, 0).setScale(1, STRAP)
    const strap = hang('feature_bell_rope_png', undefined, 0, 0)
    const shell = hang('feature_bell_shell_front_png', strap, 22, 1)
    const clapper = hang('feature_bell_clapper_png', shell, 34, -1)
    const board = hang(`feature_board_0${tag}_png`, clapper, 12, 1)
    this.links = [strap, shell, clapper, board]
    const on = (parent: Sprite, name: string, y: number, z: number) =>
      parent.add(picture(name), z).place(parent.width / 2, y)
    this.number = on(shell, `feature_bell_text_0${tag}_png`, 84, 2)
    this.reels = on(board, `feature_board_text_0${tag}_png`, board.height / 2 - 8, 2)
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

  /** It hangs below its place. */
  override hit(x: number, y: number): boolean {
    return Math.abs(x) < 98 && y < 0 && y > -LENGTH
  }

  swing(time: number, side: number): void {
    this.links.forEach((link, i) => {
      const reach = side * SWINGS[i]!
      const turn = (degrees: number) => rotateTo(time, degrees).ease(ease.sineInOut)
      link.run(forever(sequence(turn(reach), turn(-reach))))
    })
  }

  rest(): void {
    for (const link of this.links) {
      link.stopActions()
      link.run(rotateTo(RESTS, 0))
    }
  }

  light(part: 'number' | 'reels', on: boolean): void {
    this.lights[part].visible = on
  }

  /** Its number or its board swells once, and light runs around it from then on. */
  shine(part: 'number' | 'reels', swell = 1.03): void {
    const glow = this.glows[part]
    const { frames, frameTime } = this.game.res.clip(part === 'number' ? 'highLightUp' : 'highLightDown')
    glow.visible = true
    glow.run(sequence(scaleTo(0.15, swell), scaleTo(0.15, 1)))
    if (frames.length) glow.run(forever(animate(frames, frameTime)))
  }

  fade(part: 'number' | 'reels'): void {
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
  /** What asks for a pick, and then what the light asks. */
  private words?: Sprite
  private bells: readonly Bell[] = []

  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    const { controller, math } = this.game
    if (state === 'F_TRANSLATE' || (state === 'F_PRE_WAIT_START' && !this.stage)) this.open()
    if (state === 'F_PRE_WAIT_START') {
      controller.takes('page', Infinity)
      this.offer()
    } else if (state === 'F_WAIT_START' && this.isMystery) {
      const games = SPINS.indexOf(math.freeSpins.total)
      const boards = MODULES.indexOf(math.module)
      controller.takes('page', this.find(games, boards))
    } else if (state === 'F_SPIN') this.close()
  }

  private isMystery = false

  onPicked({ mode, item }: Picked): void {
    const { game, bells } = this
    if (!this.stage || mode === OPTION_MODE.eGetJp414Option) return
    game.sounds.play('sound_FSBtnClick')
    this.isMystery = mode === OPTION_MODE.eGetSelectGameOption
    this.words?.run(fadeTo(RESTS, 0))
    for (const bell of bells) {
      bell.touch = undefined
      bell.rest()
    }
    if (this.isMystery) return game.controller.done('F_PRE_WAIT_START', 'page')
    const rung = bells[item]!
    rung.shine('number')
    rung.shine('reels')
    rung.light('number', true)
    for (const bell of bells) if (bell !== rung) bell.dim(DARK)
    this.after(SHINES, () => this.fadeOut())
    this.after(BEGINS, () => game.controller.done('F_PRE_WAIT_START', 'page'))
  }

  private open(): void {
    this.close()
    const stage = this.add(new Node()).setSize(1280, 720)
    stage.touch = {}
    stage.opacity = 0
    stage.run(fadeTo(0.8, 255))
    const { res, engine, panel } = this.game
    panel.covers.add(this)
    const ground = new Sprite(res.picture('trans_bg_png')).place(640, 360)
    stage.add(new Fill(engine.margin, 1280, 720)).add(ground)
    this.words = stage.add(new Sprite(res.picture('feature_words_png'))).place(BELLS[MYSTERY].x, WORDS)
    this.stage = stage
    this.isMystery = false
    this.bells = BELLS.map(({ x }, tag) => {
      const bell = stage.add(new Bell(this.game, tag), 1).place(x, BEAM).setScale(SIZE)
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

  /** Lets the light find the number of games, then the reels. Answers the seconds that it takes. */
  private find(games: number, boards: number): number {
    const { bells, game } = this
    const mystery = bells[MYSTERY]!
    const rounds = roundsOf(Math.random)
    let at = WAITS
    const then = (seconds: number, run: () => void) => this.after(at + seconds, run)
    mystery.shine('number', 1.05)
    mystery.shine('reels', 1.05)
    this.after(0.3, () => {
      for (const part of ['number', 'reels'] as const) {
        mystery.fade(part)
        mystery.light(part, true)
      }
      mystery.dim(DARK)
    })
    for (const [part, bell, order, least, sounds] of [
      ['number', games, ORDER.games, 2, ['sound_Luckydraw1', 'sound_Luckydraw1End']],
      ['reels', boards, ORDER.boards, rounds.length - 1, ['sound_Luckydraw2', 'sound_Luckydraw2End']],
    ] as const) {
      then(0, () => this.ask(part))
      const steps = runTo(bell, order, rounds, least)
      for (const step of steps)
        then(step.at, () => {
          game.sounds.play(sounds[0])
          for (const [tag, one] of bells.entries()) one.light(part, tag === step.bell)
        })
      at += steps.at(-1)!.at + TELLS
      then(0, () => {
        game.sounds.play(sounds[1])
        bells[bell]!.shine(part, 1.15)
        this.tell(part, bells[bell]![part])
      })
      at += PAUSE
    }
    then(0, () => this.unite(bells[games]!.number, bells[boards]!.reels))
    at += SHOWS
    then(-0.2, () => this.fadeOut())
    then(0, () => game.controller.done('F_WAIT_START', 'page'))
    return at
  }

  private ask(part: 'number' | 'reels'): void {
    const { words, game } = this
    if (!words) return
    words.picture = game.res.picture(`feature_ask_${part}`)
    words.opacity = 0
    words.place(words.x, QUESTION).run(fadeTo(RESTS, 255))
  }

  /** The answer stands below the question until the games begin. */
  private tell(part: 'number' | 'reels', found: Sprite): void {
    const answer = this.stage!.add(new Sprite(found.picture)).place(BELLS[MYSTERY].x + BESIDE[part], FOUND)
    answer.setScale(0).run(scaleTo(RESTS, 0.8).ease(ease.backOut))
  }

  /** What the light has found jumps onto the mystery bell. */
  private unite(number: Sprite, reels: Sprite): void {
    const { bells, game } = this
    const mystery = bells[MYSTERY]!
    game.sounds.play('sound_LuckydrawMove')
    this.words?.run(fadeTo(RESTS, 0))
    for (const [part, from] of [
      ['number', number],
      ['reels', reels],
    ] as const) {
      const to = mystery[part]
      const place = (node: Sprite) => this.stage!.toLocal(...centreOf(node))
      const [start, end] = [place(from), place(to)]
      const copy = this.stage!.add(new Sprite(from.picture), 2).place(start.x, start.y)
      copy.run(
        sequence(
          jumpTo(1, end.x, end.y, 20),
          call(() => {
            to.picture = from.picture
            to.visible = true
            copy.remove()
            mystery.shine(part, 1.15)
          }),
        ),
      )
      from.visible = to.visible = false
    }
    for (const bell of bells) bell.dim(bell === mystery ? BRIGHT : DARK)
    mystery.run(sequence(delay(1), scaleTo(0.2, 1.06 * SIZE), scaleTo(0.3, SIZE)))
  }

  private fadeOut(): void {
    this.stage?.run(fadeTo(0.2, 0))
  }

  private close(): void {
    this.stage?.remove()
    this.stage = undefined
    this.game.panel.covers.delete(this)
    this.bells = []
  }
}

const centreOf = (node: Sprite): [x: number, y: number] => {
  const { x, y } = node.toScene(node.width / 2, node.height / 2)
  return [x, y]
}
