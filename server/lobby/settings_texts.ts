/** The texts of the help menu by their kind. */
export const SETTINGS_TEXTS: Readonly<Record<number, string>> = {
  1: 'Terms of service\n\nThis is a game. Its coins are not money: they can’t be paid out or exchanged, and winning here says nothing about luck anywhere else.\n\nPlay for fun, take breaks, and be kind to the other players on the street.',
  2: 'Privacy\n\nYour progress belongs to the device you play on, or to the account you connect. The server keeps your name, your coins and your results, and nothing else about you.',
  3: 'How to play\n\nChoose a game on the street and press the round button to spin. Hold it for spins that follow by themselves. The buttons beside the bet change what a spin costs.\n\nThe book in the upper bar shows what every symbol pays.',
  4: 'Coins\n\nFree coins come every half hour. The daily wheel and the calendar bring more, and so do quests and levels.',
  5: 'Clans\n\nEvery spin wins ground for your clan. When the week ends, the clan with more ground shares the pool.',
}
export const GUIDES = 10
