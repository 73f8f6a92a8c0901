import { middleScatters } from '../slotgame/math/kinds'

/** Honey drips onto every second free spin. */
export const rules = middleScatters('QVR-APP-00029', {
  base: [0, 2, 2, 1, 1],
  free: [0, 0, 0, 0, 0],
  over: [50, 10, 18, 14, 8],
})
