import { drawing } from '../engine'

let drawn: boolean | undefined

/** The flag of a country by its two letters; nothing where no font has flags. */
export function flagOf(code: string): string {
  if (!/^[a-z]{2}$/.test(code)) return ''
  const flag = String.fromCodePoint(...[...code].map((letter) => 0x1f1e6 - 97 + letter.charCodeAt(0)))
  drawn ??= drawing && hasColours(flag)
  return drawn ? flag : ''
}

/** Systems without flags write two black letters or boxes in their place. */
function hasColours(text: string): boolean {
  const pen = Object.assign(document.createElement('canvas'), { width: 32, height: 32 }).getContext('2d')
  if (!pen) return false
  pen.font = '24px sans-serif'
  pen.fillText(text, 0, 26)
  return pen.getImageData(0, 0, 32, 32).data.some((value, i) => i % 4 < 3 && value > 40)
}
