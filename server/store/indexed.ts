import { type Change, decide, endOf, guarded, type Kept, type Store } from './store'

const RECORDS = 'records'

const answer = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

/** Keeps everything in the browser, for a page that has its servers inside. */
export class IndexedStore implements Store {
  private constructor(private readonly records: IDBDatabase) {}

  static async open(name: string): Promise<IndexedStore> {
    const request = indexedDB.open(name)
    request.onupgradeneeded = () => void request.result.createObjectStore(RECORDS, { keyPath: 'key' })
    return new IndexedStore(await answer(request))
  }

  read(keys: readonly string[]): Promise<(Kept | undefined)[]> {
    const records = this.records.transaction(RECORDS).objectStore(RECORDS)
    return Promise.all(keys.map((key) => answer<Kept | undefined>(records.get(key))))
  }

  list(under: string, { from = under, limit }: { from?: string; limit?: number } = {}): Promise<Kept[]> {
    const range = IDBKeyRange.bound(from > under ? from : under, endOf(under), false, true)
    return answer<Kept[]>(this.records.transaction(RECORDS).objectStore(RECORDS).getAll(range, limit))
  }

  async commit(changes: readonly Change[]): Promise<boolean[]> {
    const transaction = this.records.transaction(RECORDS, 'readwrite', { durability: 'strict' })
    const safe = new Promise<void>((resolve, reject) => {
      transaction.oncomplete = () => resolve()
      transaction.onabort = () => reject(transaction.error)
    })
    // Whoever waits for the records below hears of a failure there.
    safe.catch(() => {})
    const records = transaction.objectStore(RECORDS)
    const kept = await Promise.all(guarded(changes).map((key) => answer<Kept | undefined>(records.get(key))))
    const { done, puts } = decide(changes, new Map(kept.flatMap((one) => (one ? [[one.key, one.version]] : []))))
    for (const { key, kept } of puts)
      if (kept) records.put(kept)
      else records.delete(key)
    await safe
    return done
  }

  async close(): Promise<void> {
    this.records.close()
  }
}
