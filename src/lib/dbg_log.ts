/** Writes a line to the log that developers read. Never hand it a token, a password or a player's address. */
export function dbgLog(message: string): void {
  console.debug(`DBGLOG: ${message}`)
}
