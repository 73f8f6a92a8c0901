/** The renderer reads the browser's name while it loads. Node has none, so it gets one before. */
const scope = globalThis as { navigator?: object }
if (!scope.navigator) Object.defineProperty(scope, 'navigator', { value: { userAgent: 'node', platform: 'node' } })

/** Whether there is a page to draw on. */
export const drawing = typeof document !== 'undefined'

/** Held in the hand: the screen can be turned, and nobody points at it but with fingers. */
export const inHand = (): boolean => drawing && matchMedia('(hover: none) and (pointer: coarse)').matches
