/** Both camps' figures out of a server text such as "48.5,51.5". What can't be read counts as 0. */
export function splitCamps(text: string): [blue: number, red: number] {
  const [blue = 0, red = 0] = text.split(',').map((part) => Number(part) || 0)
  return [blue, red]
}
