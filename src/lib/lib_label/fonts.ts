// No game has this yet.
/** Font families by the names that pages and games use. */
export const fontList: Readonly<Record<string, string>> = { 'Cooper Black': 'Cooper Black' }

/** The family to draw a font name with; "Arial" for every name that has none of its own. */
export function GetTTF(name: string): string {
  return fontList[name] ?? 'Arial'
}
