import type { Sound } from '../engine'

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
