/** The rows of a pay line on each reel, from the top, and the colour it is drawn in. */
export interface PayLine {
  path: readonly number[]
  color: number
}

const lines = (table: readonly (readonly [path: string, color: number])[]): readonly PayLine[] =>
  table.map(([path, color]) => ({ path: [...path].map(Number), color }))

/** Fifty lines on five reels of four cells. Each ends in the row in which it began. */
export const LINES_50 = lines([
  ['00000', 0x00ffff],
  ['00100', 0xffff00],
  ['01110', 0xff0000],
  ['01210', 0x00ff00],
  ['01010', 0xc7ff2e],
  ['00010', 0x0000ff],
  ['01000', 0xc7acf3],
  ['00110', 0x005b59],
  ['01100', 0x9f9b00],
  ['00200', 0xffc87d],
  ['00210', 0x00858f],
  ['01200', 0xf00592],
  ['11111', 0x2affbe],
  ['11211', 0x16b116],
  ['11011', 0x731b9e],
  ['12221', 0x2e50ff],
  ['10001', 0x990071],
  ['12121', 0xff10ff],
  ['10101', 0x00aaff],
  ['11121', 0x9abc10],
  ['11101', 0xc9a063],
  ['12111', 0xcec9c6],
  ['10111', 0xb8002b],
  ['12021', 0x6333e1],
  ['10201', 0xd16dbf],
  ['22222', 0x7fa8eb],
  ['22322', 0x00b050],
  ['22122', 0xffc000],
  ['23332', 0xffffb1],
  ['21112', 0x2c30d1],
  ['23232', 0xcc6600],
  ['21212', 0xff6a00],
  ['22232', 0x9d1eff],
  ['22212', 0xc40012],
  ['23222', 0x99ff99],
  ['21222', 0xff9999],
  ['23132', 0xff3300],
  ['21312', 0xe0b797],
  ['33333', 0xffb04d],
  ['33233', 0x0066ff],
  ['32223', 0xcc6600],
  ['32123', 0x00f5ff],
  ['32323', 0xb22222],
  ['33323', 0xff7f24],
  ['32333', 0x66cdaa],
  ['33223', 0xee7942],
  ['32233', 0xc71585],
  ['33133', 0x9400d3],
  ['33123', 0xff1493],
  ['32133', 0x00fa9a],
])

/** Twenty-five lines on five reels of three cells. */
export const LINES_25 = lines([
  ['00000', 0x00ffff],
  ['00122', 0xffff00],
  ['01010', 0xff0000],
  ['01112', 0x00ff00],
  ['00121', 0xc7ff2e],
  ['01221', 0x0000ff],
  ['02220', 0xc7acf3],
  ['10012', 0x005b59],
  ['10201', 0x9f9b00],
  ['10122', 0xffc87d],
  ['11111', 0x00858f],
  ['12100', 0xf00592],
  ['12101', 0x2affbe],
  ['12210', 0x16b116],
  ['20002', 0x731b9e],
  ['21001', 0x2e50ff],
  ['21012', 0x990071],
  ['21110', 0xff10ff],
  ['21212', 0x00aaff],
  ['22100', 0x9abc10],
  ['01210', 0xc9a063],
  ['22222', 0xcec9c6],
  ['22101', 0xb8002b],
  ['12021', 0x6333e1],
  ['10121', 0xd16dbf],
])

/** Twenty-five others, each of which looks the same from both sides, in the same colours. */
export const MIRRORED_25: readonly PayLine[] = [
  ...['11111', '00000', '22222', '01210', '21012', '00100', '22122', '12221', '10001', '01110', '21112', '01010'],
  ...['21212', '10101', '12121', '11011', '11211', '02020', '20202', '10201', '12021', '00200', '22022', '02220'],
  '20002',
].map((rows, i) => ({ path: [...rows].map(Number), color: LINES_25[i]!.color }))

/** Twenty lines on five reels of three cells. */
export const LINES_20 = lines([
  ['11111', 0x00ffff],
  ['00000', 0xffff00],
  ['22222', 0xff0000],
  ['01210', 0x00ff00],
  ['21012', 0xc7ff2e],
  ['00122', 0x0000ff],
  ['22100', 0xc7acf3],
  ['10121', 0x005b59],
  ['12101', 0x9f9b00],
  ['01112', 0xffc87d],
  ['21110', 0x00858f],
  ['10012', 0xf00592],
  ['12210', 0x2affbe],
  ['11012', 0x16b116],
  ['11210', 0x731b9e],
  ['00121', 0x2e50ff],
  ['22101', 0x990071],
  ['10122', 0xff10ff],
  ['12100', 0x00aaff],
  ['00012', 0x9abc10],
])

/** Ten lines on five reels of three cells. */
export const LINES_10 = lines([
  ['11111', 0x00ffff],
  ['00000', 0xffff00],
  ['22222', 0xff0000],
  ['01210', 0x00ff00],
  ['21012', 0xc7ff2e],
  ['00100', 0x0000ff],
  ['22122', 0xc7acf3],
  ['12221', 0x005b59],
  ['10001', 0x9f9b00],
  ['01110', 0xffc87d],
])

/** Thirty lines on five reels of three cells. The first twenty are those above. */
export const LINES_30: readonly PayLine[] = [
  ...LINES_20,
  ...lines([
    ['22210', 0xc9a063],
    ['01222', 0xcec9c6],
    ['21000', 0xb8002b],
    ['01010', 0x6333e1],
    ['21212', 0xd16dbf],
    ['01110', 0x7fa8eb],
    ['21112', 0x00b050],
    ['10001', 0xffc000],
    ['12221', 0xffffb1],
    ['01012', 0x2c30d1],
  ]),
]
