import type { SoundChains } from '../slotgame/sounds'

/** Keys of `count` sounds that follow each other, each with the seconds until the next. */
const chain = (key: string, waits: readonly number[]) => waits.map((wait, i) => [`${key}00${i + 1}`, wait] as const)

const COMMON: SoundChains = {
  particle: chain('sound_particle', [5, 5, 2]),
  winRolling: chain('sound_winRolling', [4.8, 5, 2]),
  big: chain('sound_Bigwin_Particle', [5, 5, 2]),
  mega: chain('sound_Megawin_Particle', [5, 5, 1]),
  super: chain('sound_Superwin_Particle', [5, 5, 5, 5, 1]),
}

const CHINESE: SoundChains = {
  particle: chain('sound_particle', [5, 5, 5, 3]),
  winRolling: chain('sound_winRolling', [4.8, 5, 5, 5, 2]),
  big: chain('sound_Bigwin_Particle', [5, 5, 5, 3]),
  mega: [],
  super: [],
}

/** The long win sounds of a sound style. */
export const chainsOf = (style: string): SoundChains => (style === 'chinese' ? CHINESE : COMMON)
