/** The street behind the bus, and where on it the bus stands before a slide and after it. */
export const STREET = { width: 3012, height: 1038, from: 290, to: 2432 } as const
