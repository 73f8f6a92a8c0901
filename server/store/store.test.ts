import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { hasDatabase, openDatabase } from '../../test/database'
import { testStore } from '../../test/stores'
import { LevelStore } from './level'
import { MemoryStore } from './memory'
import { PostgresStore } from './postgres'

testStore('memory', async () => ({ store: new MemoryStore() }))

testStore('a folder', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'street-'))
  return { store: await LevelStore.open(join(folder, 'store')), end: () => rmSync(folder, { recursive: true }) }
})

if (hasDatabase)
  testStore('a database', async () => {
    const { url, end } = await openDatabase()
    return { store: await PostgresStore.open(url), end }
  })
