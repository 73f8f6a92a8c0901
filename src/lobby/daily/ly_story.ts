import {
  type Button,
  call,
  delay,
  ease,
  Fill,
  fadeTo,
  forever,
  Label,
  moveTo,
  Node,
  rotateTo,
  Skeleton,
  Sprite,
  scaleTo,
  sequence,
} from '../../engine'
import { COMMAND } from '../../model/g_variable'
import type { App } from '../../ui/app'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { HOSTS } from '../../ui/resource'
import { TITLE } from '../../ui/style'
import { TextButton } from '../../ui/text_button'

const TECH_CLICK = 'sound/sfx/TechClick.mp3'
const CLOTH_OPEN = 'sound/sfx/ClothOpen.mp3'
/** Nobody waits longer than this for the server to hear that the story has ended. */
const PATIENCE = 2
/** How much of the curtain's width is left when it is open. */
const OPEN = 0.15
/** It is drawn smaller. */
const CLOTH = 1.5

/** Somebody or something on the stage: its picture, the place of its foot, its size, and from where it comes. */
type Part = readonly [picture: string, x: number, y: number, scale: number, from: 'left' | 'right' | 'above' | 'middle']

const STEPS: readonly { words: string; cast: readonly Part[] }[] = [
  { words: '', cast: [] },
  {
    words: 'One evening somebody hung a lantern over a door, and let the first reels spin.',
    cast: [
      ['lantern', 470, 370, 1.1, 'above'],
      ['reels', 700, 210, 1.5, 'middle'],
    ],
  },
  {
    words: 'The Long Ears came running. They hear every coin that falls.',
    cast: [
      ['elf', 470, 130, 1.1, 'left'],
      ['coin', 790, 260, 1, 'above'],
      ['coin', 930, 210, 0.7, 'above'],
    ],
  },
  {
    words: 'The Buck Teeth came right behind. They love a loud win.',
    cast: [
      ['orc', 810, 130, 1.1, 'right'],
      ['crown', 480, 250, 1.1, 'above'],
    ],
  },
  {
    words: 'Since then both clans say that the street is theirs.',
    cast: [
      ['elf', 370, 130, 1.1, 'left'],
      ['orc', 910, 130, 1.1, 'right'],
      ['sparks', 640, 270, 1.2, 'above'],
    ],
  },
  {
    words: 'Every spin wins your clan a piece of the map.',
    cast: [
      ['elf', 300, 130, 0.8, 'left'],
      ['orc', 980, 130, 0.8, 'right'],
      ['map', 640, 220, 1.7, 'middle'],
    ],
  },
  {
    words: 'Behind the doors wait wheels, gifts and crowns.',
    cast: [
      ['wheel', 380, 210, 1.4, 'middle'],
      ['gift', 650, 210, 1.2, 'above'],
      ['crown', 900, 230, 1.2, 'above'],
    ],
  },
  {
    words: 'The lamps are lit, and your clan is waiting for you!',
    cast: [
      ['elf', 290, 130, 1, 'left'],
      ['orc', 690, 130, 1, 'right'],
      ['reels', 490, 180, 1, 'middle'],
    ],
  },
]

/** The stage with its curtain, and what is played on it. */
class Story_Anm extends Node {
  private readonly cast: Node
  private readonly text: Label
  private readonly sign: Skeleton
  private readonly tap: Node
  private readonly curtains: Sprite[]

  constructor(
    private readonly app: App,
    private readonly res: Opening['res'],
  ) {
    super()
    this.add(new Sprite(res.picture('stage'))).place(640, 360)
    this.cast = this.add(new Node(), 1)
    const cloth = this.add(new Fill(app.engine.topMargin, 1280, 720), 2)
    this.curtains = [1, -1].map((side) => {
      const half = cloth.add(new Sprite(res.picture('curtain'))).setAnchor(0)
      return half.place(640 - side * 640, 0).setScale(side * CLOTH, CLOTH)
    })
    for (const x of [320, 960])
      cloth
        .add(new Sprite(res.picture('pelmet')), 1)
        .setAnchor(0.5, 1)
        .place(x, 720)
    const scroll = this.add(new Sprite(res.picture('scroll')), 4).place(640, 92)
    this.text = scroll.add(new Label('', { ...TITLE, size: 34, color: 0xffffff, wrap: 880, lineHeight: 42 }))
    this.text.place(scroll.width / 2, scroll.height / 2 + 6)
    scroll.visible = false

    this.sign = this.add(new Skeleton(app.art.skeleton('an_01_login_sign_json')), 4).place(640, 410)
    this.sign.play('loop', { loop: true })
    this.tap = this.add(new Node(), 4).place(640, 130)
    this.tap.add(new Label('Tap to begin', { ...TITLE, size: 50 })).place(-30, 0)
    const hand = this.tap.add(new Sprite(res.picture('hand')), 1).place(190, -20)
    hand.setScale(0.5)
    hand.run(forever(sequence(scaleTo(0.35, 0.42).ease(ease.sineInOut), scaleTo(0.35, 0.5).ease(ease.sineInOut))))
  }

  /** The curtain opens. */
  _storyAnm(): void {
    this.app.engine.sound.effect(CLOTH_OPEN)
    this.tap.visible = false
    this.sign.run(fadeTo(0.2, 0))
    this.curtains.forEach((half, i) => {
      half.run(scaleTo(0.8, (i ? -OPEN : OPEN) * CLOTH, CLOTH).ease(ease.cubicInOut))
    })
  }

  _nextAnm(step: number): void {
    const { sound } = this.app.engine
    sound.stopEffects()
    sound.effect(TECH_CLICK)
    const { words, cast } = STEPS[step - 1]!
    this.text.text = words
    this.text.parent!.visible = true
    this.cast.removeChildren()
    for (const [i, part] of cast.entries()) this.bring(part, i * 0.12)
  }

  private bring([picture, x, y, scale, from]: Part, wait: number): void {
    const one = this.cast.add(new Sprite(this.res.picture(picture))).setAnchor(0.5, 0)
    const away = { left: [-300, y], right: [1580, y], above: [x, 760], middle: [x, y] }[from] as [number, number]
    one.place(...away).setScale(from === 'middle' ? 0 : scale)
    const arrive = from === 'middle' ? scaleTo(0.4, scale).ease(ease.backOut) : moveTo(0.45, x, y)
    const settle = from === 'above' ? moveTo(0.6, x, y).ease(ease.bounceOut) : arrive
    const sway = forever(sequence(rotateTo(1.1, 2.5).ease(ease.sineInOut), rotateTo(1.1, -2.5).ease(ease.sineInOut)))
    const come = from === 'left' || from === 'right' ? moveTo(0.45, x, y).ease(ease.backOut) : settle
    one.run(
      sequence(
        delay(wait),
        come,
        call(() => void one.run(sway)),
      ),
    )
  }
}

/** How it all began. Every press goes on, up to the way out at its end. */
export class StoryLayer extends Page {
  private _num = 1
  private readonly _story_anm: Story_Anm
  private readonly _back_btn: Button
  private readonly _go_btn: Button
  private leaving = false

  constructor(opening: Opening) {
    super(opening)
    const { app, panel } = this
    const { res } = opening
    this._story_anm = panel.add(new Story_Anm(app, res))
    const small = { normal: app.art.picture('page_btn_up'), pressed: app.art.picture('page_btn_down') }
    this._back_btn = panel.add(new TextButton(small, 'BACK', () => this.back()), 1).place(100, 672)
    this._back_btn.setScale(0.68)
    const go = { normal: res.picture('btn_go_up'), pressed: res.picture('btn_go_down') }
    this._go_btn = panel.add(new TextButton(go, 'LET’S GO!', () => this.close()), 1).place(1010, 260)
    this._back_btn.visible = this._go_btn.visible = false
    this._go_btn.run(forever(sequence(scaleTo(0.5, 1.06).ease(ease.sineInOut), scaleTo(0.5, 1).ease(ease.sineInOut))))
    this.touch = { anywhere: true, begin: () => this.next() }
  }

  protected override get closable(): boolean {
    return this._go_btn.visible
  }

  protected override turnAway(): void {
    void this.finish()
  }

  private next(): true {
    if (this._num < STEPS.length) {
      this.show(this._num + 1)
      if (this._num === 2) this._story_anm._storyAnm()
    }
    return true
  }

  private back(): void {
    if (this._num > 2) this.show(this._num - 1)
  }

  private show(step: number): void {
    this._num = step
    this._story_anm._nextAnm(step)
    this._back_btn.visible = step > 2
    this._go_btn.visible = step === STEPS.length
  }

  /** The server hears of it the first time. The player goes on even when it doesn't answer. */
  private async finish(): Promise<void> {
    if (this.leaving) return
    this.leaving = true
    const { app } = this
    app.engine.sound.effect(TECH_CLICK)
    if (!app.model.md_Profile.profile_info.isfinishstory)
      await Promise.race([this.tellServer(), new Promise<void>((done) => this.after(PATIENCE, done))])
    this.vanish()
  }

  private async tellServer(): Promise<void> {
    const { model } = this.app
    if (await model.call(COMMAND.UpdateProfile, { isfinishstory: true })) await model.getProfile()
  }
}

const PICTURES = [
  ...['stage', 'curtain', 'pelmet', 'scroll', 'btn_go_up', 'btn_go_down', 'hand'],
  ...['lantern', 'reels', 'coin', 'map', 'crown', 'gift', 'wheel', 'sparks'],
]

export const page: PageModule = {
  res: {
    ...Object.fromEntries(PICTURES.map((key) => [key, `story/${key}.webp`])),
    ...HOSTS,
  },
  make: (opening) => new StoryLayer(opening),
}
