/** The texts that the lobby shows, by their kind. */
export const SETTINGS_TEXTS: Readonly<Record<number, string>> = {
  2: `This is a game. Its coins are not money: they can’t be paid out or exchanged, and winning here says nothing about luck anywhere else.

Play for fun, take breaks, and be kind to the other players on the street.`,
  5: `Your progress belongs to the device you play on, or to the account you connect.

The server keeps your name, your coins and your results, and nothing else about you.`,
  6: `Two clans live on the street: the Long Ears in blue and the Buck Teeth in red.

Every coin you stake wins ground for your clan. You may change sides once a day, for a fee.`,
  7: `The ladder shows who won the most ground for each clan this week, and who owns the most coins.

The best of both clans share a reward when the week ends.`,
  8: `The clans fight for the map until Sunday night. The clan that holds more of it takes the larger share of the pool.

Play a hundred spins in a week to get your part.`,
  9: `Each game remembers its best wins: the most coins, and the most times the bet.

The lists of a day begin anew at midnight. Whoever leads is shown at the game’s door.`,
  10: `A part of every bet falls into your piggy bank. From 100,000 coins on you can break it, and the longer you wait, the more is inside.

With a million coins it is full and begins to burn. Break it within a day, or a new one takes its place.`,
}
