import { generateKeyPairSync } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { ReleaseList } from '../../src/release'
import { digestOf, signed } from './list'

/** What a test can ask for: a release in which a pack is new, and what is wrong with it. */
export interface Offer {
  /** The folder that the pack brings; the first pictures when left out. */
  changed?: string
  fault?: 'damaged' | 'foreign'
}

/**
 * Plays the day on which a new release is out, over the one in a folder.
 * Everything that has changed stands before the files of that folder.
 */
export class Rehearsal {
  private readonly files = new Map<string, Buffer>()
  /** The file that arrives damaged. */
  private damaged = ''

  constructor(private readonly folder: string) {}

  readonly source = async (path: string): Promise<Buffer | undefined> => {
    const body = this.files.get(path.slice(1))
    return path.slice(1) === this.damaged ? body?.subarray(1) : body
  }

  async offer({ changed = 'launch', fault }: Offer): Promise<void> {
    const list: ReleaseList = JSON.parse(JSON.parse((await this.read('release.json')).toString()).signed)
    const { version, games, files } = list
    const [before, wasGame] = [version, games[changed]]
    list.version = before.replace(/\d+$/, (minute) => String(Number(minute) + 1))
    if (wasGame) games[changed] = list.version

    const old = Object.keys(files).find((address) => address.startsWith(`packs/${changed}-`))
    if (!old) throw new Error(`there is no pack "${changed}"`)
    // What stands behind the last file of a pack is never read.
    const pack = Buffer.concat([await this.read(old), Buffer.from(list.version)])
    const entry = digestOf(pack)
    const fresh = old.replace(/.{8}(?=\.pack$)/, entry[0].replace(/\W/g, '_').slice(0, 8))
    delete files[old]
    files[fresh] = entry
    this.files.set(fresh, pack)
    this.damaged = fault === 'damaged' ? fresh : ''

    for (const [address, named] of Object.entries(list.start)) {
      list.start[address] = named.map((one) => (one === old ? fresh : one))
      const page = (await this.read(address))
        .toString()
        .replaceAll(old, fresh)
        .replace(`"version":"${before}"`, `"version":"${list.version}"`)
        .replace(`"${changed}":"${wasGame}"`, `"${changed}":"${list.version}"`)
      this.files.set(address, Buffer.from(page))
      files[address] = digestOf(Buffer.from(page))
    }
    const stranger = () => generateKeyPairSync('ec', { namedCurve: 'P-256' }).privateKey
    this.files.set('release.json', Buffer.from(signed(list, fault === 'foreign' ? stranger() : undefined)))
  }

  private async read(address: string): Promise<Buffer> {
    return this.files.get(address) ?? readFile(join(this.folder, address))
  }
}
