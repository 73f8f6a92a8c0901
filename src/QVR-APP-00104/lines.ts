import type { PayLine } from '../slotgame/math/pay_lines'

const line = ([path, color]: readonly [path: string, color: number]): PayLine => ({
  path: [...path].map(Number),
  color,
})

/** Twenty-five lines, in colours that are bright enough for the jungle, the night and the panel. */
export const LINES = (
  [
    ['00000', 0x4de8ff],
    ['01110', 0xffe14d],
    ['00100', 0xff6b5e],
    ['01010', 0x6cf26a],
    ['01112', 0xc79bff],
    ['02220', 0xff9d3c],
    ['02020', 0x7fb2ff],
    ['01210', 0xff8ad8],
    ['11111', 0x3df0b8],
    ['10121', 0xe6ff5c],
    ['12101', 0xffb89e],
    ['10001', 0x9fa8ff],
    ['12221', 0xff5fa8],
    ['10101', 0x8affe0],
    ['12121', 0xffcf7a],
    ['11011', 0xb6f58a],
    ['11211', 0xe59cff],
    ['22222', 0x5cc8ff],
    ['21112', 0xff8f8f],
    ['22122', 0xd8e86a],
    ['21211', 0x9be7c4],
    ['21110', 0xffa3f0],
    ['20002', 0xffd24a],
    ['20202', 0xa8e0ff],
    ['21012', 0xf2f2f2],
  ] as const
).map(line)
