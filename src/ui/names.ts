import type { Label } from '../engine'
import { formatName } from '../lib/lib_func'

/** Writes a name, cut off where the room for it ends. */
export function writeName(label: Label, name: string, room: number): void {
  const width = (text: string) => {
    label.text = text
    return label.width
  }
  label.text = formatName(name, width, room)
}
