import type { Sound } from '../engine'

/** The music of each place; a place without its own keeps what plays. */
const MUSIC: Readonly<Record<string, string>> = {
  login: 'sound/BGM/LogInBackground.mp3',
  street1: 'sound/BGM/LobbyBackground1.mp3',
  street2: 'sound/BGM/LobbyBackground2.mp3',
  street3: 'sound/BGM/LobbyBackground3.mp3',
}

export function SwitchMusic(sound: Sound, place: string): void {
  const path = MUSIC[place]
  if (path) sound.music(path, { volume: 1 })
}
