import type { Recipes } from '../recipes/files'
export const pictures: Recipes = {}
