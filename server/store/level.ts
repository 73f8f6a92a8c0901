import { ClassicLevel } from 'classic-level'
import { type Change, decide, endOf, guarded, type Kept, type Store } from './store'

/** Keeps everything in a folder, which belongs to one process at a time. */
export class LevelStore implements Store {
  private broken = false

  private constructor(private readonly records: ClassicLevel<string, string>) {}

  /** Throws when the folder can't be used; `code` is LEVEL_LOCKED when somebody else has it. */
  static async open(path: string): Promise<LevelStore> {
    const records = new ClassicLevel<string, string>(path)
    await records.open().catch((error) => {
      throw error.cause ?? error
    })
    return new LevelStore(records)
  }

  async read(keys: readonly string[]): Promise<(Kept | undefined)[]> {
    const values = await this.records.getMany([...keys])
    return values.map((value, i) => (value === undefined ? undefined : unpacked(keys[i]!, value)))
  }

  async list(under: string, { from = under, limit = -1 }: { from?: string; limit?: number } = {}): Promise<Kept[]> {
    const found = await this.records.iterator({ gte: from > under ? from : under, lt: endOf(under), limit }).all()
    return found.map(([key, value]) => unpacked(key, value))
  }

  async commit(changes: readonly Change[]): Promise<boolean[]> {
    if (this.broken) {
      // After an error the log may end in the middle of a record, and what follows it would be lost with the process.
      await this.records.close()
      await this.records.open()
      this.broken = false
    }
    try {
      const kept = await this.read(guarded(changes))
      const { done, puts } = decide(changes, new Map(kept.flatMap((one) => (one ? [[one.key, one.version]] : []))))
      const writes = puts.map(({ key, kept }) =>
        kept ? { type: 'put' as const, key, value: `${kept.version}\n${kept.text}` } : { type: 'del' as const, key },
      )
      await this.records.batch(writes, { sync: true })
      return done
    } catch (error) {
      this.broken = true
      throw error
    }
  }

  close(): Promise<void> {
    return this.records.close()
  }
}

function unpacked(key: string, value: string): Kept {
  const end = value.indexOf('\n')
  return { key, version: value.slice(0, end), text: value.slice(end + 1) }
}
