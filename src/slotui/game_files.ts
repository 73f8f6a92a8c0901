import type { ClipEntry } from '../engine'
import { DIGITS } from '../lib/number_cells'
import type { SymbolInfo } from '../slotgame/definition'
import type { HelpBook } from '../slotgame/help'
import type { FontDef } from '../slotgame/stage/scenery'

/** Files are named like their keys, or have names of their own. */
type Names = readonly (string | readonly [key: string, name: string])[]

/** A frame animation: the name of its sheet, how many frames it has, and the symbol that it shows moving, if any. */
type Clip = readonly [sheet: string, frames: number, symbol?: number]

export interface FileSet {
  /** Frame animations by the names that the game calls them. */
  clips?: Readonly<Record<string, Clip>>
  /** `pic/name.webp` */
  pictures?: Names
  /** `anm/name.skel.json` */
  skeletons?: Names
  /** `anm/name.particles.json` */
  particles?: Names
  /** `num/name.webp`: digits in cells of this size, two a digit. */
  fonts?: Readonly<Record<string, readonly [width: number, height: number]>>
}

/**
 * What a game shows at rest comes first. Its frame animations come before the first reels stop: until then each stands
 * on its first frame.
 */
export interface GameTable extends FileSet {
  /** How many symbols there are: `pic/symbol_00.webp` and so on. */
  symbols: number
  /** Roles, order and the like of single symbols; the first is wild and the second the scatter when left out. */
  info?: Readonly<Record<number, Partial<SymbolInfo>>>
  /** Its pages are `help/help_01.webp` and so on. */
  help: HelpBook
  /** What only upright screens show. */
  upright?: FileSet
  /** What only rounds show comes with their animations. */
  soon?: FileSet
  /** What nobody sees before the free game. It comes while the first spins are played. */
  later?: FileSet
  /** Sounds of its own by key; those of every game are there already. */
  sounds?: Readonly<Record<string, string>>
  /** Seconds that a frame of a moving symbol lasts; a thirtieth when left out, as in all other animations. */
  frameTime?: number
}

const USUAL: NonNullable<GameTable['info']> = { 0: { role: 'wild' }, 1: { role: 'scatter', order: 1 } }
const SOUNDS = {
  sound_basebackground: 'BaseBackground',
  sound_featurebackground: 'FeatureBackground',
  sound_checkbonus: 'Checkbonus',
}

const two = (number: number): string => String(number).padStart(2, '0')
const numbered = (count: number, key: (number: number) => [string, string]) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => key(i)))
const entries = (names: Names = []) => names.map((one) => (typeof one === 'string' ? ([one, one] as const) : one))

/**
 * The files of a game's own, told once: the game finds its pictures, animations and sounds by them, and they are drawn
 * by the same table.
 */
export function gameFiles(id: string, table: GameTable) {
  const addresses = ({ clips = {}, pictures, skeletons, particles, fonts = {} }: FileSet): Record<string, string> => ({
    ...Object.fromEntries(Object.values(clips).map(([sheet]) => [`anm_${sheet}`, `${id}/anm/${sheet}.sheet.json`])),
    ...Object.fromEntries(entries(pictures).map(([key, name]) => [key, `${id}/pic/${name}.webp`])),
    ...Object.fromEntries(entries(skeletons).map(([key, name]) => [key, `${id}/anm/${name}.skel.json`])),
    ...Object.fromEntries(entries(particles).map(([key, name]) => [key, `${id}/anm/${name}.particles.json`])),
    ...Object.fromEntries(Object.keys(fonts).map((key) => [key, `${id}/num/${key}.webp`])),
  })
  const { upright = {}, soon = {}, later = {}, info = USUAL, frameTime } = table
  const clips: Readonly<Record<string, Clip>> = { ...table.clips, ...soon.clips, ...later.clips }
  const fonts = { ...table.fonts, ...soon.fonts, ...later.fonts }
  const symbolClips = Object.fromEntries(Object.entries(clips).filter(([, clip]) => clip[2] !== undefined))
  const inRounds = Object.keys(addresses({ ...soon, clips: { ...symbolClips, ...table.clips, ...soon.clips } }))
  const resting = Object.values(table.clips ?? {}).flatMap(([sheet, , symbol]) => (symbol === undefined ? sheet : []))
  const pages = numbered(table.help.pages.length, (i) => [`ui_help_page_${i}`, `${id}/help/help_${two(i + 1)}.webp`])
  return {
    id,
    table,
    help: table.help,
    /** Sheets of the animations that are seen before the first round. Their first frames are pictures besides. */
    resting,
    /** All files by their keys. */
    res: {
      ...numbered(table.symbols, (i) => [`symbol_${two(i)}`, `${id}/pic/symbol_${two(i)}.webp`]),
      ...addresses(table),
      ...addresses(upright),
      ...addresses(soon),
      ...addresses(later),
      ...Object.fromEntries(resting.map((sheet) => [`${sheet}_01`, `${id}/anm/${sheet}.still.webp`])),
      ...pages,
      ...Object.fromEntries(
        Object.entries({ ...SOUNDS, ...table.sounds }).map(([key, name]) => [
          key,
          `sound/${id.toLowerCase()}/${name}.mp3`,
        ]),
      ),
    } as Readonly<Record<string, string>>,
    /** A font of its own by its key. */
    font: (picture: string): FontDef => ({ picture, cell: fonts[picture]!, cells: DIGITS }),
    upright: Object.keys(addresses(upright)) as readonly string[],
    soon: inRounds as readonly string[],
    later: Object.keys({ ...pages, ...addresses(later) }).filter((key) => !inRounds.includes(key)) as readonly string[],
    clips: Object.fromEntries(
      Object.entries(clips).map(([name, [sheet, count, symbol]]): [string, ClipEntry] => [
        name,
        { prefix: `${sheet}_`, count, frameTime: symbol === undefined ? undefined : frameTime },
      ]),
    ),
    symbols: Array.from({ length: table.symbols }, (_, symbol): SymbolInfo => {
      const [animation] = Object.entries(clips).find(([, clip]) => clip[2] === symbol) ?? []
      return { pic: `symbol_${two(symbol)}`, animation, ...info[symbol] }
    }),
  }
}
export type GameFiles = ReturnType<typeof gameFiles>
