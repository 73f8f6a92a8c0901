/** A record. The version is the id of the change that wrote it. */
export interface Kept {
  key: string
  version: string
  text: string
}

/** With `was` the record must still have that version, '' for none. Without a text it goes, whatever its version. */
export interface Put {
  key: string
  text?: string
  was?: string
}

/** Stored whole or not at all. The same id again is the same change, whose answer was lost. */
export interface Change {
  id: string
  puts: readonly Put[]
}

/** Where everything lies that must outlive the process. */
export interface Store {
  read(keys: readonly string[]): Promise<(Kept | undefined)[]>
  /** Records whose keys begin so, in the order of their bytes, from a key on. */
  list(under: string, options?: { from?: string; limit?: number }): Promise<Kept[]>
  /**
   * Answers when all is safe: false for each change that met another version. Throws when it can't tell. A server waits
   * for one before the next.
   */
  commit(changes: readonly Change[]): Promise<boolean[]>
  close(): Promise<void>
  /** Seconds since 1970, the same for all servers that share the store. */
  now?(): number
}

/** Keys consist of these letters, so that they have one order everywhere. */
export const isKey = (text: string): boolean => /^[\w./-]{1,300}$/.test(text)

/** Behind all keys that begin so. */
export const endOf = (under: string): string => `${under}~`

/** Keys whose versions decide about changes. */
export const guarded = (changes: readonly Change[]): string[] => [
  ...new Set(changes.flatMap(({ puts }) => puts.filter(({ was }) => was !== undefined).map(({ key }) => key))),
]

/** What becomes of changes, one after the other, where records have these versions. */
export function decide(
  changes: readonly Change[],
  versions: Map<string, string>,
): { done: boolean[]; puts: { key: string; kept?: Kept }[] } {
  const puts: { key: string; kept?: Kept }[] = []
  const done = changes.map((change) => {
    const guards = change.puts.filter(({ was }) => was !== undefined)
    const versionOf = (key: string) => versions.get(key) ?? ''
    // It was stored before, and others may have gone on from there.
    if (guards.length && guards.every(({ key }) => versionOf(key) === change.id)) return true
    if (guards.some(({ key, was }) => versionOf(key) !== was)) return false
    for (const { key, text } of change.puts) {
      versions.set(key, text === undefined ? '' : change.id)
      puts.push({ key, kept: text === undefined ? undefined : { key, version: change.id, text } })
    }
    return true
  })
  return { done, puts }
}
