import {
  type Bundle,
  Button,
  isOpen,
  Label,
  NO_PICTURE,
  Node,
  type ParticleFile,
  Particles,
  Sprite,
  Stretched,
  type TextStyle,
} from '../../engine'
import { LazyList, RemotePicture } from '../../lib/widgets'
import { PAGE_ID } from '../../model/g_variable'
import type { App } from '../../ui/app'
import { writeName } from '../../ui/names'
import { type Opening, Page } from '../../ui/page'
import { TITLE } from '../../ui/style'
import { TextButton } from '../../ui/text_button'

/** What the pages with lists share. */
export const boardRes = {
  /** Panel 1240 x 716 with a head of 84 */
  sign: 'boards/sign.webp',
  /** Stretched: hollows and the grounds of rows */
  bed: 'boards/bed.webp',
  bar_blue: 'boards/bar_blue.webp',
  bar_red: 'boards/bar_red.webp',
  bar_green: 'boards/bar_green.webp',
  bar_violet: 'boards/bar_violet.webp',
  own: 'boards/own.webp',
  /** 236 x 66 */
  tab_up: 'boards/tab_up.webp',
  tab_down: 'boards/tab_down.webp',
  tab_on: 'boards/tab_on.webp',
  clan_blue: 'boards/clan_blue.webp',
  clan_red: 'boards/clan_red.webp',
} as const

export type Colour = 'blue' | 'red' | 'green' | 'violet'

export const AMOUNT: TextStyle = { font: 'Titan', size: 22, color: 0xffe36a, outline: 2, outlineColor: 0x2a0a12 }
export const NAME: TextStyle = { font: 'Lilita', size: 22, outline: 2, outlineColor: 0x1b0633 }
export const CAPTION: TextStyle = { font: 'Lilita', size: 20, color: 0xe4d2ff }

/** A page on the large panel. Its places are those of the screen. */
export abstract class BoardPage<Data = object, Custom = object> extends Page<Data, Custom> {
  protected readonly res: Bundle
  protected readonly title: Label

  /** @param close where the button stands that closes it */
  constructor(opening: Opening<Data, Custom>, title: string, close: readonly [number, number] = [1226, 680]) {
    super(opening)
    this.res = opening.res
    this.panel.add(new Sprite(this.res.picture('sign'))).place(640, 360)
    this.title = this.panel.add(new Label(title, TITLE), 1).place(640, 672)
    this.addClose(...close)
  }

  /** A hollow for a list. */
  protected bed(x: number, y: number, width: number, height: number): Node {
    return this.panel
      .add(new Stretched(this.res.picture('bed'), 34, width, height))
      .setAnchor(0)
      .place(x, y)
  }
}

/** Chooses what a page shows; the chosen one shines. */
export function tabButton(app: App, res: Bundle, text: string, onPress?: () => void): TextButton {
  const look = { normal: res.picture('tab_up'), pressed: res.picture('tab_down'), disabled: res.picture('tab_on') }
  return new TextButton(look, text, () => {
    app.click()
    onPress?.()
  })
}

/** A long list. On a phone it ticks like a wheel while it runs, but not when its page goes. */
export function boardList(
  app: App,
  [width, height]: readonly [number, number],
  rowHeight: number,
  count: number,
  makeRow: (index: number) => Node,
): LazyList {
  const list = new LazyList(width, height, rowHeight, count, makeRow)
  if (app.platform.native) list.onTick = () => isOpen(list) && app.engine.sound.effect('sound/sfx/Page.mp3')
  return list
}

/** A player as lists know one. */
export interface Listed {
  rank: number
  memberid: string
  nickname: string
  avatar: string
  flagcode: string
}

/** What stands in a row behind the name, a text or a picture: around which place, and how wide at most. */
export interface Column {
  at: number
  width: number
  text?: string
  style?: TextStyle
  picture?: string
}

interface RowLook {
  width: number
  height: number
  colour: Colour
  /** Every second row lies in the shade. */
  dark?: boolean
  /** The player's own row shines. */
  own?: boolean
  /** Room for the name. */
  name?: number
}

/** Somebody's row in a list: place, face, flag and name, and then whatever the list is about. */
export class PlayerRow extends Node {
  constructor(
    app: App,
    res: Bundle,
    { rank, nickname, avatar, flagcode, memberid }: Listed,
    { width, height, colour, dark = false, own = false, name: room = 186 }: RowLook,
    columns: readonly Column[],
  ) {
    super()
    this.setSize(width, height)
    const middle = height / 2
    const bar = this.add(new Stretched(res.picture(`bar_${colour}`), 22, width, height - 2)).place(width / 2, middle)
    if (dark) bar.color = 0xc4bcdc
    if (own) this.add(new Stretched(res.picture('own'), 26, width, height + 8)).place(width / 2, middle + 1)
    this.add(new Label(rankText(rank), NAME))
      .fit(48)
      .place(36, middle + 1)
    const size = height - 14
    this.add(portrait(app, avatar, size)).place(86, middle + 1)
    const flag = flagOf(app, flagcode)
    if (flag)
      this.add(flag)
        .setScale(0.64)
        .place(128, middle + 1)
    this.add(nameLabel(nickname, NAME, room))
      .setAnchor(0, 0.5)
      .place(flag ? 148 : 118, middle + 1)
    for (const { at, width, text = '', style, picture } of columns) {
      const column = picture ? new Sprite(res.picture(picture)) : new Label(text, { ...AMOUNT, ...style })
      this.add(column).place(at, middle + 1)
      if (column.width > width) column.setScale(width / column.width)
    }
    this.add(profileButton(app, memberid), 1).setSize(270, height).place(190, middle)
  }
}

/** The flag of a country, 44 x 32, where there is one. */
export function flagOf(app: App, code: string): Sprite | undefined {
  const key = `flag_${code}`
  return app.art.has(key) ? new Sprite(app.art.picture(key)) : undefined
}

/** A player's face, as large as wanted. */
export function portrait(app: App, avatar: string, size: number): RemotePicture {
  const { engine, art } = app
  const face = new RemotePicture(engine.pictures, art.picture('portrait_default'), { width: size, height: size })
  face.address = avatar
  return face
}

/** A name, cut off where the room for it ends. */
export function nameLabel(name: string, style: TextStyle, room: number): Label {
  const label = new Label(name, style)
  writeName(label, name, room)
  return label
}

/** Opens a player's profile. It has no look of its own: it lies over face and name, and gets its size from them. */
export const profileButton = (app: App, memberid: string): Button =>
  new Button({ normal: NO_PICTURE }, () => void app.pages.show(PAGE_ID.PROFILE, { memberid }))

export const rankText = (rank: number): string => (rank > 0 ? `#${rank}` : '# -')

const COINS: Omit<ParticleFile, 'count' | 'speed'> = {
  picture: '',
  duration: 0.25,
  life: [0.9, 0.25],
  angle: [90, 60],
  gravityY: -1500,
  startSize: [46, 14],
  startSpin: [0, 180],
  endSpin: [360, 200],
}

/** A handful of coins that jump up; the picture is a coin of the page's own. */
export function coinBurst(res: Bundle, large = false): Node {
  const file = { ...COINS, count: large ? 46 : 16, speed: (large ? [900, 300] : [620, 180]) as [number, number] }
  return new Particles({ file, picture: res.picture('coin') })
}
