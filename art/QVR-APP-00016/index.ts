import { type Recipes, still } from '../recipes/files'
import { symbolStill } from '../recipes/symbol'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

export const pictures: Recipes = {
  ...Object.fromEntries(
    symbols.map((art, id) => [`pic/symbol_${id > 10 ? '01_1' : two(id)}.webp`, still(() => symbolStill(art, { theme }))]),
  ),
}
