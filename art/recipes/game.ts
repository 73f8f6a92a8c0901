import type { GameFiles } from '../../src/slotui/game_files'
import type { Picture } from './canvas'
import { type Recipe, type Recipes, still } from './files'
import { drawHelp } from './help_page'
import { type NumberFont, numberFont } from './number_font'
import { type Frames, firstFrame, sheet } from './sheet'
import { type SkeletonDrawing, skeleton } from './skeleton'
import { type AnySymbol, type SymbolOptions, symbolFrames, symbolStills } from './symbol'
import type { Theme } from './theme'

type Draw<T> = () => T | Promise<T>

export interface GameArt {
  theme: Theme
  symbols: readonly AnySymbol[]
  /** Cells of another size, or more room around symbols that move. */
  cell?: SymbolOptions
  /**
   * So many symbols, the best, move in all their pixels; the others are stored smaller. All do where this is left out:
   * it is for games that would hold more than 118 MB of pictures.
   */
  sharp?: number
  /** By the names of the files. */
  pictures: Readonly<Record<string, Draw<Picture>>>
  /** Frame animations by the names of their sheets. Those of symbols are drawn by themselves when they are left out. */
  moving?: Readonly<Record<string, (prefix: string, frames: number) => Frames | Promise<Frames>>>
  skeletons?: Readonly<Record<string, Draw<SkeletonDrawing>>>
  /** How the digits of a font look, where they aren't as usual. */
  fonts?: Readonly<Record<string, Partial<NumberFont>>>
  /** The look of its help pages, where it isn't that of the game. */
  helpTheme?: Theme
  /** Help pages of its own, by name. */
  help?: Readonly<Record<string, Draw<Picture>>>
  /** Files of other kinds, by path. */
  others?: Recipes
}

/** Draws all files that a game names. */
export function gameArt({ table, help, resting }: GameFiles, art: GameArt): Recipes {
  const { theme, symbols, sharp = symbols.length, pictures, moving = {}, skeletons = {}, fonts = {} } = art
  const options = { theme, ...art.cell }
  const clips = Object.values({ ...table.clips, ...table.soon?.clips, ...table.later?.clips })
  const recipes = <T>(
    things: Readonly<Record<string, T>>,
    path: (name: string) => string,
    recipe: (one: T, name: string) => Recipe,
  ) => Object.fromEntries(Object.entries(things).map(([name, one]) => [path(name), recipe(one, name)]))
  return {
    ...symbolStills(symbols, { ...options, room: 0 }),
    ...Object.fromEntries(
      clips.map(([name, count, symbol]): [string, Recipe] => {
        const draw =
          moving[name] ??
          ((prefix) => {
            const stored = symbol! < sharp ? 1 : 0.75
            return symbolFrames(prefix, symbols[symbol!]!, { room: 10, ...options, count, stored })
          })
        return [`anm/${name}.sheet.json`, sheet(() => draw(`${name}_`, count), 77)]
      }),
    ),
    ...Object.fromEntries(
      resting.map((name) => [`anm/${name}.still.webp`, still(() => firstFrame(moving[name]!(name, 1)))]),
    ),
    ...recipes(
      pictures,
      (name) => `pic/${name}.webp`,
      (draw) => still(draw),
    ),
    ...recipes(
      skeletons,
      (name) => `anm/${name}.skel.json`,
      (draw) => skeleton(draw),
    ),
    ...recipes(
      { ...table.fonts, ...table.soon?.fonts, ...table.later?.fonts },
      (name) => `num/${name}.webp`,
      (cell, name) => still(() => numberFont({ cell, ...fonts[name] })),
    ),
    ...drawHelp(help, art.helpTheme ?? theme, symbols, art.help),
    ...art.others,
  }
}
