/** What a page says about its build. A page names everything that belongs to it, so whoever keeps one has a whole version. */
export interface PageRelease {
  version: string
  /** Versions by game. */
  games: Record<string, string>
  /** Addresses of packs by the folder that they bring, or by a single file that travels elsewhere. */
  packs: Record<string, string>
  /** Whose signature counts. */
  key: string
}

/** What a server has. `release.json` is `{ signed, signature }`: this as text, and ECDSA P-256 over exactly that text. */
export interface ReleaseList {
  version: string
  games: Record<string, string>
  /** What each page that a phone can keep names in its head. */
  start: Record<string, string[]>
  /** By address, pages included. */
  files: Record<string, [sha256: string, size: number]>
}

/** The element of a page that holds its release. */
export const RELEASE_ELEMENT = 'release'

/** What the build wrote into this page; nothing while developing, when every file comes by itself. */
export function pageRelease(): PageRelease | undefined {
  const text = document.getElementById(RELEASE_ELEMENT)?.textContent
  return text ? JSON.parse(text) : undefined
}
