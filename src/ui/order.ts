/** What lies over what on `engine.top`, the street or a game below all of it. Of one kind the latest lies on top. */
export const ORDER = { page: 1, loading: 2, coins: 3, waiting: 4, dialog: 5 } as const
