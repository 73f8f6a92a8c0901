type Files = Record<string, string>

/** A game's own pictures and sheets by key; their files have the same names. */
export const ownFiles = (id: string) => ({
  pictures: (names: readonly string[]): Files =>
    Object.fromEntries(names.map((name) => [name, `${id}/pic/${name}.webp`])),
  sheets: (names: readonly string[]): Files =>
    Object.fromEntries(names.map((name) => [`anm_${name}_plist`, `${id}/anm/${name}.sheet.json`])),
})
