import { type Change, decide, guarded, type Kept, type Store } from './store'

/** Keeps everything as long as the process lives. */
export class MemoryStore implements Store {
  private readonly records = new Map<string, Kept>()

  async read(keys: readonly string[]): Promise<(Kept | undefined)[]> {
    return keys.map((key) => this.records.get(key))
  }

  async list(under: string, { from = under, limit }: { from?: string; limit?: number } = {}): Promise<Kept[]> {
    const keys = [...this.records.keys()].filter((key) => key.startsWith(under) && key >= from)
    return keys
      .sort()
      .slice(0, limit)
      .map((key) => this.records.get(key)!)
  }

  async commit(changes: readonly Change[]): Promise<boolean[]> {
    const versions = new Map(guarded(changes).map((key) => [key, this.records.get(key)?.version ?? '']))
    const { done, puts } = decide(changes, versions)
    for (const { key, kept } of puts)
      if (kept) this.records.set(key, kept)
      else this.records.delete(key)
    return done
  }

  async close(): Promise<void> {}
}
