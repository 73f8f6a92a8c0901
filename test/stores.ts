import { describe, expect, test } from 'vitest'
import type { Store } from '../server/store/store'

/** What all stores have in common. */
export function testStore(name: string, open: () => Promise<{ store: Store; end?: () => unknown }>): void {
  describe(name, () => {
    const kept = async (run: (store: Store) => Promise<void>) => {
      const { store, end } = await open()
      try {
        await run(store)
      } finally {
        await store.close()
        await end?.()
      }
    }
    const texts = async (store: Store, keys: string[]) => (await store.read(keys)).map((one) => one?.text)

    test('keeps what was changed, whole, and only from the version that was read', () =>
      kept(async (store) => {
        const first = {
          id: 'one',
          puts: [
            { key: 'a', text: 'ä\n1', was: '' },
            { key: 'b', text: '' },
          ],
        }
        expect(await store.commit([first])).toEqual([true])
        expect(await store.read(['b', 'none', 'a'])).toEqual([
          { key: 'b', version: 'one', text: '' },
          undefined,
          { key: 'a', version: 'one', text: 'ä\n1' },
        ])
        // Whose answer was lost asks again. What others have taken away meanwhile doesn't come back.
        await store.commit([{ id: 'taken', puts: [{ key: 'b' }] }])
        expect(await store.commit([first])).toEqual([true])
        expect(await texts(store, ['a', 'b'])).toEqual(['ä\n1', undefined])
        const late = {
          id: 'late',
          puts: [
            { key: 'c', text: 'no' },
            { key: 'a', text: 'no', was: 'older' },
          ],
        }
        const next = { id: 'next', puts: [{ key: 'a', text: '2', was: 'one' }, { key: 'b' }] }
        expect(await store.commit([late, next])).toEqual([false, true])
        expect(await texts(store, ['a', 'b', 'c'])).toEqual(['2', undefined, undefined])
      }))

    test('gives what two want to the first of them', () =>
      kept(async (store) => {
        const want = (id: string) => ({
          id,
          puts: [
            { key: 'a', text: id, was: '' },
            { key: id, text: '' },
          ],
        })
        expect(await store.commit([want('one'), want('other')])).toEqual([true, false])
        expect(await texts(store, ['a', 'one', 'other'])).toEqual(['one', '', undefined])
      }))

    test('lists what lies under a name, in the order of bytes', () =>
      kept(async (store) => {
        const keys = ['a/10', 'a/2', 'a/B', 'a/a', 'a/a/1', 'a-b', 'b']
        await store.commit([{ id: 'x', puts: keys.map((key) => ({ key, text: key })) }])
        const found = async (...options: Parameters<Store['list']>) =>
          (await store.list(...options)).map(({ key }) => key)
        expect(await found('a/')).toEqual(['a/10', 'a/2', 'a/B', 'a/a', 'a/a/1'])
        expect(await found('a/', { from: 'a/2', limit: 2 })).toEqual(['a/2', 'a/B'])
        expect(await found('c')).toEqual([])
      }))
  })
}
