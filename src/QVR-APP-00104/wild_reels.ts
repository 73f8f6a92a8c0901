/** The reels that turn wild as a whole: there is a wild on them, and a cell of any win. */
export const wildReels = (
  window: readonly (readonly number[])[],
  wild: number,
  won: readonly number[],
): readonly number[] => [...window.keys()].filter((reel) => won.includes(reel) && window[reel]!.includes(wild))
