/** What the lobby server tells of the files that players can fetch. */
export interface Release {
  version: string
  /** Versions by game. */
  games: Record<string, string>
  /** What the lobby begins with. */
  megabytes: number
}

/** Reads `release.json`. Whoever fetches files by it checks the signature. */
export function readRelease(text: string): Release {
  const { version, games, start, files } = JSON.parse(JSON.parse(text).signed)
  const bytes = start['phone.html'].reduce((sum: number, address: string) => sum + files[address][1], 0)
  return { version, games, megabytes: Math.ceil(bytes / 100_000) / 10 }
}
