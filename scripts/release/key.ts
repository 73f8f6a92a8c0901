import { createPrivateKey, createPublicKey, generateKeyPairSync, type KeyObject } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { homedir } from 'node:os'
import { dirname, join } from 'node:path'

const FILE = join(process.env.XDG_CONFIG_HOME ?? join(homedir(), '.config'), 'slot-street', 'release-key.pem')

/** Signs releases. It is made once and outlives the repository: installed applications trust no other. */
export function signingKey(): KeyObject {
  if (!existsSync(FILE)) {
    const { privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' })
    mkdirSync(dirname(FILE), { recursive: true })
    writeFileSync(FILE, privateKey.export({ type: 'pkcs8', format: 'pem' }), { mode: 0o600 })
  }
  return createPrivateKey(readFileSync(FILE))
}

/** What pages know of it: SPKI as base64. */
export function publicKey(): string {
  return createPublicKey(signingKey()).export({ type: 'spki', format: 'der' }).toString('base64')
}
