import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { LevelStore } from './level'
import type { Put, Store } from './store'
import { playersIn, poolsIn, takeIn } from './take_over'

/** The servers can't start. The message is for whoever runs them, and says what to do. */
export class CantStart extends Error {}

/** Whether a place to keep things is the address of a database, and no folder. */
const isDatabase = (place: string): boolean => place.includes('://')

/** Opens the store in a folder or a database. */
export const openStore = (place: string): Promise<Store> =>
  isDatabase(place) ? openDatabase(place) : openFolder(place)

async function openDatabase(url: string): Promise<Store> {
  const { PostgresStore } = await import('./postgres')
  return PostgresStore.open(url).catch((error) => {
    throw new CantStart(`The database of DATABASE_URL can't be used: ${error.message}`)
  })
}

/** With all that older versions have kept there. */
async function openFolder(folder: string): Promise<Store> {
  mkdirSync(folder, { recursive: true })
  const path = join(folder, 'street')
  const accounts = join(folder, 'accounts.json')
  const pools = join(folder, 'jackpots.json')
  let store: Store | undefined
  try {
    store = await LevelStore.open(path)
    // What is damaged may be noticed only here, when it is read.
    await takeIn(store, [...kept(accounts, playersIn), ...kept(pools, poolsIn)])
    for (const list of [accounts, pools]) if (existsSync(list)) renameSync(list, `${list}.old`)
    return store
  } catch (error) {
    await store?.close()
    if (error instanceof CantStart) throw error
    const { code, message } = error as NodeJS.ErrnoException
    if (code === 'LEVEL_LOCKED') throw new CantStart(`The street is open already: ${addressOf(folder)}`)
    if (/no space left/i.test(message))
      throw new CantStart(`The disk is full: nothing can be kept in ${resolve(folder)}.`)
    throw broken(path, message)
  }
}

/** Says in a folder how to reach the server that has it. */
export function tellAddress(place: string, address: string): void {
  if (!isDatabase(place)) writeFileSync(addressFile(place), address)
}

const addressFile = (folder: string): string => join(folder, 'address')

function addressOf(folder: string): string {
  try {
    return readFileSync(addressFile(folder), 'utf8')
  } catch {
    return 'another process has it.'
  }
}

function broken(path: string, reason: string): CantStart {
  const fault = `${resolve(path)} can't be read: ${reason}.`
  // What belongs to somebody else isn't damaged.
  if (/permission denied/i.test(reason)) return new CantStart(fault)
  return new CantStart(
    `${fault}\nIt was left as it is. Put a good copy in its place, or move it away to begin without it.`,
  )
}

/** The records of what an older version kept in a list. */
function kept(path: string, recordsIn: (list: never[]) => Put[]): Put[] {
  let list: unknown
  try {
    list = JSON.parse(readFileSync(path, 'utf8'))
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return []
    throw broken(path, (error as Error).message)
  }
  try {
    if (!Array.isArray(list)) throw new Error('no list')
    return recordsIn(list as never[])
  } catch (error) {
    throw broken(path, `it holds something else (${(error as Error).message})`)
  }
}
