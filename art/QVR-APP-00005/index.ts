import type { Recipes } from '../recipes/files'
import { still } from '../recipes/files'
import { sheet } from '../recipes/sheet'
import { symbolFrames, symbolStill } from '../recipes/symbol'
import { symbols, theme } from './theme'

const numbered = (i: number) => String(i).padStart(2, '0')

export const pictures: Recipes = {
  ...Object.fromEntries(
    symbols.map((art, id) => [`symbol_${numbered(id)}.webp`, still(() => symbolStill(art, { theme }))]),
  ),
  ...Object.fromEntries(
    symbols
      .slice(0, 7)
      .map((art, id) => [
        `anm/symbol_${numbered(id)}.sheet.json`,
        sheet(() => symbolFrames(`symbol_${numbered(id)}_`, art, { theme }), 74),
      ]),
  ),
}
