import {
  Button,
  delay,
  ease,
  Fill,
  fadeTo,
  forever,
  jumpTo,
  Label,
  moveBy,
  Node,
  Particles,
  repeat,
  Sprite,
  scaleTo,
  sequence,
  together,
} from '../../engine'
import { splitCamps } from '../../lib/camps'
import { CHAPTERS, PAGE_ID } from '../../model/g_variable'
import type { Chapter } from '../../model/protocol'
import type { App } from '../../ui/app'
import { numberLabel } from '../../ui/digits'
import { type Opening, Page, type PageModule } from '../../ui/page'
import { SMALL, TITLE } from '../../ui/style'
import { TextButton } from '../../ui/text_button'
import { chapterAt } from './binarydata'
import { compass, diver, ship, surf, waves } from './map_life'

type Res = Opening['res']

/** Seconds until the clouds have gone and the lands can be looked into. */
const INTRO = 2
const JUMP = 0.767

/** The lands from the first chapter on. All places are measured from the middle of the screen. */
export const LANDS = [
  { land: [-484, -163], words: [-316, -64], piece: [-403, 57], detail: [-79, -292] },
  { land: [-161, -104], words: [-34, 62], piece: [-128, 113], detail: [-528, -292] },
  { land: [-315, -324], words: [-168, -228], piece: [-187, -123], detail: [61, -292] },
  { land: [-22, -262], words: [106, -146], piece: [61, -71], detail: [-397, -292] },
  { land: [154, -228], words: [332, 36], piece: [167, 41], detail: [-228, -292] },
] as const

/** Where they come up out of the sea. */
const WHALE = [
  [104, 92],
  [236, 48],
] as const
const OCTOPUS = [
  [1196, 430],
  [66, 470],
  [1190, 284],
] as const

/** What is in the air above a land, and where it begins. */
const AIR: Partial<Record<number, readonly [kind: 'smoke' | 'snow', x: number, y: number]>> = {
  1: ['smoke', 418, 384],
  3: ['snow', 476, 262],
  4: ['smoke', 790, 330],
}
/** Clouds over a land that nobody has reached: where they hang, and how wide they are, in parts of the land. */
const MIST = [
  [0.38, 0.77, 0.62],
  [0.66, 0.62, 0.7],
  [0.3, 0.46, 0.66],
  [0.64, 0.28, 0.74],
  [0.42, 0.16, 0.5],
] as const

const BLUE = 0x9ad2ff
const RED = 0xffa08c

/** A chapter's land with how often each clan leads there; a closed one lies in the mist. */
class Land extends Node {
  private readonly _left: Label
  private readonly _right: Label
  private readonly chosen: Sprite

  constructor(res: Res, chapter: number, open: boolean) {
    super()
    const { land, words } = LANDS[chapter - 1]!
    const name = CHAPTERS[chapter - 1]!
    const [x, y] = [640 + words[0], 360 + words[1]]
    const place = (picture: string) =>
      this.add(new Sprite(res.picture(`${picture}0${chapter}`)))
        .setAnchor(0)
        .place(640 + land[0], 360 + land[1])
    const area = place('map_area')
    area.visible = open
    this.chosen = place('map_areachoose')
    this.chosen.visible = false
    const number = (side: number, color: number) =>
      this.add(new Label('0', { font: 'Titan', size: 24, color, outline: 2, outlineColor: 0x14062e }), 2).place(
        x + side * 42,
        y - 14,
      )
    this.add(new Label(open ? name : 'Coming soon', { ...TITLE, size: 27 }), 2).place(x, y + (open ? 18 : 0))
    if (!open) this.cover(res, area)
    else {
      const air = AIR[chapter]
      if (air) this.add(new Particles(res.particles(air[0])), 1).place(air[1], air[2])
      this.add(new Sprite(res.picture('score')), 1).place(x, y - 15)
      this.add(new Sprite(res.picture('crown')), 2)
        .place(x, y - 13)
        .setScale(0.17)
    }
    this._left = number(-1, BLUE)
    this._right = number(1, RED)
    this._left.visible = this._right.visible = open
  }

  /** Clouds hang over it, and drift. */
  private cover(res: Res, { x, y, width, height }: Node): void {
    MIST.forEach(([across, up, size], i) => {
      const cloud = this.add(new Sprite(res.picture('anm_shadow')), 1)
      cloud.place(x + across * width, y + up * height)
      cloud.setScale((size * width) / (cloud.width || 1)).opacity = 190
      const drift = (by: number) => moveBy(3.4 + i / 2, by, 0).ease(ease.sineInOut)
      const way = i % 2 ? -30 : 30
      cloud.run(forever(sequence(drift(way), drift(-way))))
    })
  }

  setData({ totaltopmultipilierwin }: Chapter): void {
    const [blue, red] = splitCamps(totaltopmultipilierwin)
    this._left.text = String(blue)
    this._right.text = String(red)
  }

  setSelected(selected: boolean): void {
    this.chosen.visible = selected
    this.z = selected ? 1 : 0
  }
}

/** What a chapter looks like, who was best there, and the way to it. */
class ChapterDetail extends Sprite {
  constructor(
    private readonly app: App,
    res: Res,
    chapter: number,
    onGo: () => void,
  ) {
    super(res.picture('map_chapter_w'))
    const { detail } = LANDS[chapter - 1]!
    this.setSize(372, 584)
      .setAnchor(0)
      .place(640 + detail[0], 360 + detail[1])
      // The clans' shares above it stay in sight.
      .setScale(0.93)
    const middle = this.width / 2
    this.add(new Label(CHAPTERS[chapter - 1], TITLE), 1).place(middle, this.height - 46)
    const view = `wm_pic_0${chapter}`
    if (res.has(view)) this.add(new Sprite(res.picture(view)), 1).place(middle, 388)
    const look = { normal: res.picture('btn_go_up'), pressed: res.picture('btn_go_down') }
    this.add(new TextButton(look, 'GO!', onGo), 1)
      .place(middle, 72)
      .setScale(0.86)
    this.visible = false
  }

  setChapterAllInfo({ topmultipilier, topwin }: Chapter): void {
    this.addBest('Highest multiplier', topmultipilier, 262)
    this.addBest('Highest win', topwin, 182)
  }

  private addBest(words: string, both: string, y: number): void {
    this.add(new Label(words, { ...SMALL, size: 21, color: 0xffffff }), 1).place(this.width / 2, y)
    splitCamps(both).forEach((value, side) => {
      const number = this.add(numberLabel(this.app), 1).place(this.width / 2 + (side ? 74 : -74), y - 34)
      number.format = String
      number.number = value
      number.fit(122).color = side ? RED : BLUE
    })
  }
}

/** The map of all chapters: where the clans stand, and the way to another street. */
export class MapLayer extends Page<{ chapterinfo: Chapter[] }> {
  private readonly map: Node
  private readonly lands: Land[]
  private readonly details: ChapterDetail[]
  private readonly shares: Label[]
  private ready = false

  constructor(opening: Opening<{ chapterinfo: Chapter[] }>) {
    super(opening)
    const { app, panel } = this
    const { res, data } = opening
    const { chapterstate, locate_chapterid } = app.model.md_Map
    this.map = panel.add(new Node()).setSize(1280, 720).setAnchor(0.5).place(640, 360)
    this.map.add(new Sprite(res.picture('anm_map'))).place(640, 360)
    this.map.add(waves(res, (x, y) => chapterAt(app.pfm.getMapTouchRange(), x, y) === 0))
    LANDS.forEach(({ land: [x, y] }, i) => void this.map.add(surf(res, i + 1)).place(640 + x, 360 + y))
    this.map.add(compass(res)).place(1192, 112)
    const ground = this.map.add(new Node(), 1)
    this.lands = LANDS.map((_, i) => ground.add(new Land(res, i + 1, chapterstate[i] === true)))
    this.details = LANDS.map((_, i) => panel.add(new ChapterDetail(app, res, i + 1, () => this.go(i + 1)), 3))
    data.chapterinfo.forEach((chapter, i) => {
      this.lands[i]?.setData(chapter)
      this.details[i]?.setChapterAllInfo(chapter)
    })
    this.addPiece(locate_chapterid)

    panel.add(new Label('Tap a land to see who leads there', { ...TITLE, size: 30 }), 2).place(640, 660)
    this.shares = ['elf', 'orc'].map((clan, side) => {
      const war = () => void app.pages.show(PAGE_ID.OCCUPATION)
      const plate = panel
        .add(new Button({ normal: res.picture(`share_${clan}`) }, war), 2)
        .place(side ? 1040 : 160, 652)
      return plate
        .add(new Label('', { ...TITLE, font: 'Titan', size: 40, color: 0xffffff }), 1)
        .place(side ? 92 : 158, 50)
    })
    this.addClose(1222, 656)
    this.touch = {
      anywhere: true,
      begin: (touch) => {
        const { x, y } = this.toLocal(touch.x, touch.y)
        this.choose(chapterAt(app.pfm.getMapTouchRange(), x, y))
        return true
      },
    }
  }

  override onEnter(): void {
    super.onEnter()
    this.app.engine.sound.effect('sound/sfx/MapFly.mp3')
    this.map.setScale(1.25)
    this.map.run(scaleTo(INTRO, 1).ease(ease.cubicOut))
    this.addClouds()
    this.after(INTRO, () => {
      this.ready = true
      this.wake()
    })
  }

  /** Once the clouds have gone, the sea has guests. */
  private wake(): void {
    const { map, opening } = this
    const { res } = opening
    map.add(diver(res, 'whale', 124, WHALE, true))
    map.add(diver(res, 'octopus', 100, OCTOPUS))
    map.add(ship(res, [1060, 66], [680, 56]))
  }

  override update(): void {
    this.app.model.md_Camp.occupiedpercent.forEach((percent, side) => {
      this.shares[side]!.text = String(percent)
    })
  }

  /** Opens the panel of an open chapter; anything else closes the one that is open. */
  choose(chapter: number): void {
    const { app, lands, details } = this
    const open = this.ready && app.model.md_Map.chapterstate[chapter - 1] === true ? chapter : 0
    for (const [i, land] of lands.entries()) {
      land.setSelected(i + 1 === open)
      details[i]!.visible = i + 1 === open
    }
    if (open) app.click()
  }

  private go(chapter: number): void {
    this.app.click()
    this.vanish()
    void this.app.lobby?.setChapter(chapter)
  }

  /** The player's piece jumps for joy, rests for a while, and jumps again. */
  private addPiece(chapter: number): void {
    const { app, opening } = this
    const [dx, dy] = LANDS[chapter - 1]?.piece ?? LANDS[0].piece
    const [x, y] = [640 + dx, 360 + dy]
    const clan = app.model.md_Profile.profile_info.campid === 0 ? 'elf' : 'orc'
    const piece = this.map.add(new Sprite(opening.res.picture(`anm_chess_${clan}`)), 2).setAnchor(0.5, 0.06)
    piece.place(x, y)
    const rest = sequence(scaleTo(0.5, 1.04, 0.95).ease(ease.sineInOut), scaleTo(0.5, 1).ease(ease.sineInOut))
    piece.run(forever(sequence(jumpTo(JUMP, x, y, 46), repeat(rest, 5))))
  }

  /** They cover the map at first, and fly apart. */
  private addClouds(): void {
    const sky = this.panel.add(new Fill(this.app.engine.topMargin, 1280, 720), 5)
    for (let i = 0; i < 25; i++) {
      const [column, row] = [i % 5, Math.floor(i / 5)]
      const [x, y] = [20 + column * 290 + ((i * 7) % 4) * 26, 30 + row * 160 + ((i * 3) % 4) * 14]
      const cloud = sky.add(new Sprite(this.opening.res.picture('anm_shadow'))).place(x, y)
      cloud.setScale((i % 2 ? 1 : -1) * (1.5 + ((i * 5) % 3) * 0.2), 1.6)
      const away = moveBy(INTRO * 0.75, (x - 640) * 1.6 + (x < 640 ? -300 : 300), (y - 360) * 0.6).ease(ease.cubicIn)
      cloud.run(sequence(delay(0.1), together(away, fadeTo(INTRO * 0.8, 0))))
    }
  }
}

const KEYS = [
  ...['anm_map', 'map_chapter_w', 'anm_chess_elf', 'anm_chess_orc', 'anm_shadow', 'share_elf', 'share_orc'],
  ...LANDS.flatMap((_, i) => [`map_area0${i + 1}`, `map_areachoose0${i + 1}`, `surf_0${i + 1}`]),
  ...['score', 'wave', 'ripple', 'whale', 'octopus', 'ship', 'compass', 'needle', 'foam'],
  ...[1, 2, 3].map((chapter) => `wm_pic_0${chapter}`),
]

export const page: PageModule = {
  res: {
    ...Object.fromEntries(KEYS.map((key) => [key, `map/${key}.webp`])),
    ...Object.fromEntries(['smoke', 'snow', 'spout'].map((key) => [key, `map/${key}.particles.json`])),
    btn_go_up: 'story/btn_go_up.webp',
    crown: 'story/crown.webp',
    btn_go_down: 'story/btn_go_down.webp',
  },
  make: (opening) => new MapLayer(opening),
}
