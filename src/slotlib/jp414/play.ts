import { type Action, animate, delay, together } from '../../engine'
import type { Game } from '../../slotgame/game'
import { CLIPS, EARLY } from './resource'

const FRAME = 1 / 30

/** Plays one of them. It takes as long while its pictures haven't come. */
export function play({ res, isWhole }: Game, name: keyof typeof CLIPS): Action {
  const frames = isWhole || name === EARLY ? res.clip(name).frames : []
  return together(animate(frames, FRAME), delay(CLIPS[name] * FRAME))
}
