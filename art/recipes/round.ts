import { type Pen, type Picture, type Point, paint } from './canvas'

/**
 * Light around the reels, drawn half as large as it is shown: from the lower left corner up and along the top. The same
 * picture turned round is the rest.
 */
const [WIDTH, HEIGHT, ROOM] = [444, 234, 34]

/** How long that way is. */
export const HALF_ROUND = WIDTH + HEIGHT

/** Where one is after a part of the way, and so far aside, towards the reels. */
export const onRound = (way: number, aside = 0): Point =>
  way < HEIGHT ? [ROOM + aside, ROOM + HEIGHT - way] : [ROOM + way - HEIGHT, ROOM + aside]

export const halfRound = (draw: (pen: Pen) => void): Picture => paint(WIDTH + 2 * ROOM, HEIGHT + 2 * ROOM, draw)
