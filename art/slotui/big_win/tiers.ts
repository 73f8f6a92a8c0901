import type { ClipData } from '../../../src/engine/formats'
import { GOLD, type Material, RUBY, VIOLET } from '../../recipes/lettering'

/** The three kinds of great wins, with the seconds that each takes to come in. */
export interface Tier {
  name: 'bigwin' | 'megawin' | 'superwin'
  intro: number
  title: string
  material: Material
  /** Light behind it. */
  light: string
  deep: string
  /** How much of everything there is, 1 for the smallest. */
  force: number
}
export const TIERS: readonly Tier[] = [
  { name: 'bigwin', intro: 1.8, title: 'BIG WIN', material: GOLD, light: '#ffc23d', deep: '#b3470a', force: 1 },
  { name: 'megawin', intro: 2, title: 'MEGA WIN', material: RUBY, light: '#ff5a7d', deep: '#8a0f4f', force: 1.25 },
  { name: 'superwin', intro: 2.2, title: 'SUPER WIN', material: VIOLET, light: '#b77bff', deep: '#3d17a8', force: 1.5 },
]

/** How long everything takes to go. */
export const OUTRO = 0.5
/** One round of what is repeated until the win is counted. */
export const LOOP = 4

export interface Clips {
  begin: ClipData
  loop: ClipData
  end: ClipData
}

/** Clips for tiers by the names that the show plays: `bigwin_begin`, `bigwin_loop`, `bigwin_end` and so on. */
export function clipsFor(tiers: readonly Tier[], make: (tier: Tier) => Clips): Record<string, ClipData> {
  return Object.fromEntries(
    tiers.flatMap((tier) => Object.entries(make(tier)).map(([part, clip]) => [`${tier.name}_${part}`, clip])),
  )
}
