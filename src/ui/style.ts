import type { TextStyle } from '../engine'

/** Words that stand out: titles, buttons. */
export const TITLE: TextStyle = {
  font: 'Lilita',
  size: 44,
  color: 0xffe36a,
  outline: 4,
  outlineColor: 0x4a0d00,
  shadow: true,
}
export const BUTTON: TextStyle = { font: 'Lilita', size: 34, color: 0xffffff, outline: 3, outlineColor: 0x5a2300 }
/** Words to read. */
export const BODY: TextStyle = { size: 25, color: 0xf6e9ff, lineHeight: 34 }
export const SMALL: TextStyle = { size: 20, color: 0xd8c8f0 }
export const WORD: TextStyle = { font: 'Lilita', size: 20, color: 0xfff0c0, outline: 2.5, outlineColor: 0x1c0636 }
export const TIME: TextStyle = { font: 'Titan', size: 20, outline: 3, outlineColor: 0x2a0a52 }
