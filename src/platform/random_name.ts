/** Letters and digits that nobody can guess. Not `randomUUID`, which a page from an open connection doesn't have. */
export const randomName = (bytes = 32): string =>
  [...crypto.getRandomValues(new Uint8Array(bytes))].map((byte) => byte.toString(16).padStart(2, '0')).join('')
