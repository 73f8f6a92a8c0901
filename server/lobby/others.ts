import { seeded } from '../../src/slotgame/math/random'
import type { Best } from '../account'

/** Where portraits and offers lie, seen from the resources, in whatever folder the program is. */
export const PICTURES = '../pictures/'

/** Players who keep the street lively until enough real ones are there. */
export interface Other {
  memberid: string
  nickname: string
  avatar: string
  flagcode: string
  campid: number
  level: number
  exppercent: number
  credit: number
  /** What a whole week brings their clan, and how often they spin for it. */
  contribution: number
  spins: number
  /** The best results of their life. */
  ever: Best
}

const FIRST = 'Mara Theo Ines Odd Lena Juno Remy Tariq Yuki Bela Noor Ivo Saga Milo Tess Ravi Elin Hugo Zoe Omar'.split(
  ' ',
)
/** Short enough for a profile, which cuts long names. */
const LAST = 'Bold Day Sky Star Fox Hill Lark Ash Reed Bell'.split(' ')
const FLAGS = 'se jp br de ke fr in ca pl mx'.split(' ')

/** The same forty players at every start. */
export const OTHERS: readonly Other[] = (() => {
  const random = seeded(7)
  const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)]!
  return Array.from({ length: 40 }, (_, i) => ({
    memberid: String(500 + i),
    nickname: `${FIRST[i % FIRST.length]} ${pick(LAST)}`,
    avatar: `${PICTURES}avatar_${String((i % 12) + 1).padStart(2, '0')}.webp`,
    flagcode: pick(FLAGS),
    campid: i % 2,
    level: 3 + Math.floor(random() * 80),
    exppercent: Math.floor(random() * 100),
    credit: Math.floor(random() ** 3 * 900_000_000) + 40_000,
    contribution: Math.floor(random() ** 2 * 400_000) + 900,
    spins: Math.floor(random() * 4_000) + 60,
    ever: { multiplier: 600 + Math.floor(random() * 400), win: 3_500_000 + Math.floor(random() * 5_000_000) },
  }))
})()

/** Their ten best results in a game on a day, which is counted from 1970; the same whenever one asks. */
export function othersBest(gameid: string, day: number): (Best & { player: Other })[] {
  const seed = [...gameid].reduce((sum, letter) => (Math.imul(sum, 31) + letter.charCodeAt(0)) | 0, day)
  const random = seeded(seed)
  return Array.from({ length: 10 }, (_, place) => ({
    player: OTHERS[Math.floor(random() * OTHERS.length)]!,
    multiplier: Math.round((180 + random() * 400) / (place + 1)),
    win: Math.round((400_000 + random() * 3_000_000) / (place + 1)),
  }))
}
