import type { Sound } from '../engine'
import { SoundChain } from '../lib/widgets'

/** The music of each place; a place without its own keeps what plays. */
const MUSIC: Readonly<Record<string, string>> = {
  login: 'sound/bgm/LogInBackground.mp3',
  street1: 'sound/bgm/ScenesBackground01.mp3',
  street2: 'sound/bgm/ScenesBackground02.mp3',
  street3: 'sound/bgm/ScenesBackground03.mp3',
}

export function SwitchMusic(sound: Sound, place: string): void {
  const path = MUSIC[place]
  if (path) sound.music(path, { volume: 1 })
}

/** Files that follow each other, each with the seconds until the next. */
const chain =
  (name: string, waits: readonly number[]) =>
  (sound: Sound): SoundChain =>
    new SoundChain(
      sound,
      waits.map((wait, i) => [`sound/sfx/${name}-${i + 1}.mp3`, wait]),
    )

/** The long sounds of pages. */
export const LOBBYSOUND = {
  DailyWheel: chain('DailyWheel1', [4.3, 5]),
  SharedCollect: chain('BannerParticle1', [5, 5, 5, 1]),
  Collect: chain('SpecialParticle1', [5, 5, 5, 1]),
} as const
