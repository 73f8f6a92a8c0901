import type { Sound } from '../engine'

/** Fetches a game's effects before they are needed, and forgets those of the game before. */
export class SndResManager {
  private slotId = ''
  private soundList: readonly string[] = []

  constructor(private readonly sound: Pick<Sound, 'load' | 'release'>) {}

  /** Does nothing for the game whose effects are there already. */
  async preload(id: string, list: readonly string[]): Promise<void> {
    if (id && id === this.slotId) return
    this.unload()
    this.slotId = id
    this.soundList = [...list]
    await this.sound.load(list)
  }

  unload(): void {
    this.sound.release(this.soundList)
    this.soundList = []
    this.slotId = ''
  }
}
