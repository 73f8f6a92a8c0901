import { expect, test } from 'vitest'
import type { TextStorage } from './platform'
import { encryptedSecrets } from './secrets'

function texts(): TextStorage & { all: Map<string, string> } {
  const all = new Map<string, string>()
  return {
    all,
    get: (key) => all.get(key),
    set: (key, value) => void all.set(key, value),
    remove: (key) => void all.delete(key),
  }
}

const newKey = () => crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])

test('secrets are written down encrypted and are there in the next run', async () => {
  const storage = texts()
  const key = newKey()
  const receipts = 'receipt €'.repeat(20_000)
  await encryptedSecrets(storage, () => key).set('open_receipts', receipts)
  expect([...storage.all.values()].join()).not.toContain('receipt')
  expect(await encryptedSecrets(storage, () => key).get('open_receipts')).toBe(receipts)
  // With another key, or damaged, they are lost but do no harm.
  expect(await encryptedSecrets(storage, newKey).get('open_receipts')).toBeUndefined()
  storage.all.forEach((_, name) => {
    storage.set(name, '!')
  })
  expect(await encryptedSecrets(storage, () => key).get('open_receipts')).toBeUndefined()
})

test('without a key they last as long as the page and are never written down', async () => {
  const storage = texts()
  const secrets = encryptedSecrets(storage, () => Promise.reject(new Error('refused')))
  await secrets.set('fb_info', 'token')
  expect([await secrets.get('fb_info'), storage.all.size]).toEqual(['token', 0])
  await secrets.remove('fb_info')
  expect(await secrets.get('fb_info')).toBeUndefined()
})

test('a login that is still being written is gone after the logout', async () => {
  const storage = texts()
  const secrets = encryptedSecrets(storage, newKey)
  void secrets.set('fb_info', 'a'.repeat(1_000_000))
  void secrets.set('fb_info', 'b')
  expect(await secrets.get('fb_info')).toBe('b')
  void secrets.set('fb_info', 'c')
  await secrets.remove('fb_info')
  expect([await secrets.get('fb_info'), storage.all.size]).toEqual([undefined, 0])
})
