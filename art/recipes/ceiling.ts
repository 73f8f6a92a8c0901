import { down, fade, type Pen } from './canvas'

/** Shade along the upper edge. High screens go on with what is there, and would turn light into a beam. */
export function ceiling(pen: Pen, width: number, colour: string): void {
  const depth = 90
  pen.fillStyle = down(pen, 0, depth, [colour, [0.35, fade(colour, 0.5)], fade(colour, 0)])
  pen.fillRect(0, 0, width, depth)
}
