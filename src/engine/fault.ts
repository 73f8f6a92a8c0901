/**
 * Something went wrong in one timer, action, layer or receiver. That one thing ends, and everything else goes on. The
 * page tells its console once; a program without a page, as in tests, ends with it.
 */
export function fault(error: unknown): void {
  if (typeof reportError === 'function') reportError(error)
  else
    queueMicrotask(() => {
      throw error
    })
}

/** Does something that may fail without harm to what comes after it. */
export function attempt(run: () => void): void {
  try {
    run()
  } catch (error) {
    fault(error)
  }
}
