import {
  delay,
  ease,
  fadeTo,
  forever,
  jumpTo,
  Label,
  moveTo,
  Node,
  repeat,
  rotateTo,
  Shape,
  Sprite,
  scaleTo,
  sequence,
} from '../../engine'
import { splitCamps } from '../../lib/camps'
import { formatNumber, timeFormat } from '../../lib/lib_func'
import { SETTING_TYPE } from '../../model/g_variable'
import type { Occupation } from '../../model/protocol'
import { numberLabel, timeLeft } from '../../ui/digits'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { SMALL, TITLE } from '../../ui/style'
import { infoButton } from '../settings/ly_settings_guide'

type Res = Opening['res']

/** Seconds that a pose takes. */
const POSE = 2

/** After an action a fighter always rests, and never more than three times in a row. */
export function nextPose(rests: number, random: () => number): [pose: 'standby' | 'action', rests: number] {
  if (rests === 0 || (rests < 3 && random() > 0.5)) return ['standby', rests + 1]
  return ['action', 0]
}

/** One of a clan's own, who thinks about the war. */
class Fighter extends Node {
  private readonly head: Sprite
  private readonly coat: Sprite
  private readonly thought: Sprite
  private rests = 1

  constructor(res: Res, clan: 'elf' | 'orc') {
    super()
    this.coat = this.add(new Sprite(res.picture(`${clan}_coat`))).setAnchor(0.5, 0)
    this.head = this.add(new Sprite(res.picture(`${clan}_head`)), 1).setAnchor(0.5, 0.1)
    this.head.place(0, 122)
    this.add(new Sprite(res.picture(`${clan}_bow`)), 2).place(0, 107)
    this.thought = this.add(new Sprite(res.picture(`${clan}_action`)), 3).place(clan === 'elf' ? 180 : -180, 220)
    this.thought.opacity = 0
  }

  override onEnter(): void {
    this.pose('standby')
    this.every(POSE, () => {
      const [pose, rests] = nextPose(this.rests, Math.random)
      this.rests = rests
      this.pose(pose)
    })
  }

  private pose(pose: 'standby' | 'action'): void {
    const { head, coat, thought, x, y } = this
    const quarter = POSE / 4
    coat.run(
      repeat(sequence(scaleTo(quarter, 1, 1.03).ease(ease.sineInOut), scaleTo(quarter, 1).ease(ease.sineInOut)), 2),
    )
    if (pose === 'standby') {
      const nod = sequence(rotateTo(quarter, 3).ease(ease.sineInOut), rotateTo(quarter, -3).ease(ease.sineInOut))
      head.run(repeat(nod, 2))
      return
    }
    this.run(jumpTo(0.7, x, y, 34, 2))
    head.run(sequence(rotateTo(0.25, 10), rotateTo(0.3, -10), rotateTo(0.25, 8), rotateTo(0.3, 0).ease(ease.backOut)))
    thought.setScale(0.2)
    thought.run(scaleTo(0.4, 1).ease(ease.backOut))
    thought.run(sequence(fadeTo(0.2, 255), moveTo(1.2, thought.x, thought.y), fadeTo(0.3, 0)))
  }
}

/** Pennants on the castles, seen from the left one; the right one is its mirror. */
const PENNANT = [161, 566] as const
/** Windows and torches there. */
const LIGHTS = [
  [157, 446],
  [157, 344],
  [84, 372],
  [232, 372],
] as const
/** Where the clans' pieces stand on the map that lies on the table. */
const PIECES = [
  [400, 96],
  [612, 166],
  [735, 66],
  [884, 168],
] as const

/** How the war of the clans stands, what it will bring, and when it ends. */
export class OccupationLayer extends Page<Occupation> {
  constructor(opening: Opening<Occupation>) {
    super(opening)
    const { app, panel } = this
    const { res, data } = opening
    panel.add(new Sprite(res.picture('bg'))).place(640, 360)
    this.addCastle('elf', (x) => x)
    this.addCastle('orc', (x) => 1280 - x)
    panel.add(new Fighter(res, 'elf'), 1).place(290, 150)
    panel.add(new Fighter(res, 'orc'), 1).place(990, 150)
    panel.add(new Sprite(res.picture('table')), 2).place(640, 110)
    this.addPieces()
    this.addBoard(data)
    // The two rewards are told from the player's side.
    const rewards = data.campid === 1 ? [data.enemyreward, data.selfreward] : [data.selfreward, data.enemyreward]
    if (data.campid >= 0) for (const [side, reward] of rewards.entries()) this.addReward(side, reward)
    panel.add(infoButton(app, SETTING_TYPE.GUIDE_OCCUPATION, this), 5).place(60, 672)
    this.addClose(1220, 672)
  }

  /** A pennant waves over the castle, and lights flicker in it. */
  private addCastle(clan: 'elf' | 'orc', at: (x: number) => number): void {
    const { panel, opening } = this
    const { res } = opening
    const side = clan === 'elf' ? 1 : -1
    const [x, y] = PENNANT
    const pennant = panel.add(new Sprite(res.picture(`${clan}_pennant`))).setAnchor(0, 0.5)
    pennant.place(at(x), y).setScale(side, 1)
    const wave = (wide: number, high: number) => scaleTo(0.45, side * wide, high).ease(ease.sineInOut)
    const sway = (degrees: number) => rotateTo(0.7, side * degrees).ease(ease.sineInOut)
    pennant.run(forever(sequence(wave(0.82, 1.08), wave(1, 0.96))))
    pennant.run(forever(sequence(sway(-5), sway(6))))
    LIGHTS.forEach(([x, y], i) => {
      const light = panel.add(new Sprite(res.picture('light'))).place(at(x), y)
      light.glow = true
      light.run(
        forever(sequence(fadeTo(0.5 + 0.2 * i, 90), fadeTo(0.35, 230), fadeTo(0.15 + 0.1 * i, 160), fadeTo(0.3, 255))),
      )
    })
  }

  /** On the table the clans' pieces jump by turns. */
  private addPieces(): void {
    const { panel, opening } = this
    PIECES.forEach(([x, y], i) => {
      const piece = panel.add(new Sprite(opening.res.picture(`piece_${i % 2 ? 'orc' : 'elf'}`)), 2)
      piece.setAnchor(0.5, 0.06).place(x, y).setScale(0.5)
      piece.run(forever(sequence(delay(0.8 * i), jumpTo(0.6, x, y, 26), delay(0.8 * (PIECES.length - i)))))
    })
  }

  private addBoard({ occupiedpercent, countdown, pool, spinsleft }: Occupation): void {
    const { app, panel, opening } = this
    const board = panel.add(new Sprite(opening.res.picture('board')), 3).place(640, 556)
    const middle = 270
    board.add(new Label('Clan war', { ...TITLE, size: 42 }), 1).place(middle, 242)
    const time = new Label('', { font: 'Titan', size: 26, color: 0xffffff, outline: 2, outlineColor: 0x14062e })
    const ends = (seconds: number) => `Ends in ${timeFormat(seconds)}`
    board.add(timeLeft(app, countdown, time, ends), 1).place(middle, 200)
    const shares = splitCamps(occupiedpercent)
    const [width, x] = [460, 40]
    const front = (width * shares[0]) / Math.max(1, shares[0] + shares[1])
    const bar = board.add(new Shape(), 1)
    bar.rect(x - 4, 130, width + 8, 48, 0xf0b53a, 1, 24).rect(x, 134, width, 40, 0xd8303a, 1, 20)
    bar.rect(x, 134, front, 40, 0x2a83f2, 1, 20).rect(x + 14, 158, width - 28, 8, 0xffffff, 0.28, 4)
    shares.forEach((share, side) => {
      const percent = new Label(`${share}%`, { font: 'Titan', size: 27, outline: 3, outlineColor: 0x14062e })
      board.add(percent, 2).place(side ? x + width - 52 : x + 52, 155)
    })
    board
      .add(new Label('Prize pool', { ...TITLE, size: 28 }), 1)
      .setAnchor(1, 0.5)
      .place(middle - 20, 92)
    const number = board.add(numberLabel(app, pool), 1).setAnchor(0, 0.5)
    number.place(middle, 92).fit(210)
    const words = spinsleft
      ? `${formatNumber(spinsleft)} more spins, and a part of it is yours`
      : 'A part of it is yours when the war ends'
    board
      .add(new Label(words, { ...TITLE, size: 24, color: 0xffffff, outline: 2 }), 1)
      .place(middle, 48)
      .fit(470)
  }

  private addReward(side: number, reward: number): void {
    const { app, panel, opening } = this
    const plate = panel.add(new Sprite(opening.res.picture('reward')), 3).place(side ? 1100 : 180, 110)
    plate.add(new Label('Each fighter gets', { ...SMALL, size: 20, color: 0xffffff })).place(150, 80)
    plate.add(numberLabel(app, reward)).place(150, 46).fit(240)
  }
}

const KEYS = [
  ...['bg', 'table', 'board', 'reward', 'light'],
  ...['elf', 'orc'].flatMap((clan) => ['coat', 'head', 'bow', 'action', 'pennant'].map((part) => `${clan}_${part}`)),
]

export const page: PageModule = {
  res: {
    ...Object.fromEntries(KEYS.map((key) => [key, `occupation/${key}.webp`])),
    piece_elf: 'map/anm_chess_elf.webp',
    piece_orc: 'map/anm_chess_orc.webp',
  },
  make: (opening) => new OccupationLayer(opening),
}
