const STEPS: Record<string, number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 }

/** The semitone above C of a note name such as "F#" or "Bb". */
export function pitchClass(name: string): number {
  const step = STEPS[name[0].toLowerCase()]
  if (step === undefined) throw new Error(`No such note: ${name}`)
  return (step + (name[1] === '#' ? 1 : name[1] === 'b' ? -1 : 0) + 12) % 12
}

/** The number of a note such as "c4" (middle C, 60), "f#5" or "bb3". */
export function pitch(name: string): number {
  const [, step, accidental, octave] = /^([a-g])([#b]?)(-?\d)$/.exec(name) ?? []
  if (!step) throw new Error(`No such note: ${name}`)
  return STEPS[step] + (accidental === '#' ? 1 : accidental === 'b' ? -1 : 0) + 12 * (Number(octave) + 1)
}

export const frequency = (note: number): number => 440 * 2 ** ((note - 69) / 12)
