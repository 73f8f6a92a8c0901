/** The lines of a server text: it writes a backslash and an "n" where a line ends. */
export function textLines(text: string): string[] {
  return text.split('\\n')
}
