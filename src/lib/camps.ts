/** What belongs to a player's camp, 0 or 1; a player without a camp gets the first one's unless there is a third. */
export function campSkin<Skin>(camp: number, blue: Skin, red: Skin, none = blue): Skin {
  return camp < 0 || camp > 1 ? none : camp === 0 ? blue : red
}

/** Both camps' figures out of a server text such as "48.5,51.5". What can't be read counts as 0. */
export function splitCamps(text: string): [blue: number, red: number] {
  const [blue = 0, red = 0] = text.split(',').map((part) => Number(part) || 0)
  return [blue, red]
}
