import { middleScatters } from '../slotgame/math/kinds'

/** Mirror balls hang over the three reels in the middle; in free games more are let down one by one. */
export const rules = middleScatters('QVR-APP-00034', {
  base: [0, 1, 2, 2, 0],
  free: [0, 2, 2, 2, 0],
  over: [50, 16, 16, 12, 6],
})
