import type { EaseName } from './formats'

/** Turns the passed part of a time, 0 to 1, into the part of the way that is done. */
export type Ease = (t: number) => number

const power =
  (n: number) =>
  (t: number): number =>
    t ** n
const out =
  (ease: Ease): Ease =>
  (t) =>
    1 - ease(1 - t)
const inOut =
  (ease: Ease): Ease =>
  (t) =>
    t < 0.5 ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2

const sineIn: Ease = (t) => 1 - Math.cos((t * Math.PI) / 2)
const expoIn: Ease = (t) => (t === 0 ? 0 : 2 ** (10 * (t - 1)))
const backIn: Ease = (t) => t * t * (2.70158 * t - 1.70158)
const bounceOut: Ease = (t) => {
  for (const [until, middle, height] of [
    [1 / 2.75, 0, 0],
    [2 / 2.75, 1.5 / 2.75, 0.75],
    [2.5 / 2.75, 2.25 / 2.75, 0.9375],
    [1, 2.625 / 2.75, 0.984375],
  ] as const)
    if (t <= until) return 7.5625 * (t - middle) ** 2 + height
  return 1
}

export const ease = {
  linear: (t: number): number => t,
  /** Stays at the start and jumps at the end. */
  step: (t: number): number => (t < 1 ? 0 : 1),
  sineIn,
  sineOut: out(sineIn),
  sineInOut: inOut(sineIn),
  quadIn: power(2),
  quadOut: out(power(2)),
  quadInOut: inOut(power(2)),
  cubicIn: power(3),
  cubicOut: out(power(3)),
  cubicInOut: inOut(power(3)),
  quartIn: power(4),
  quartOut: out(power(4)),
  quartInOut: inOut(power(4)),
  expoIn,
  expoOut: out(expoIn),
  expoInOut: inOut(expoIn),
  backIn,
  backOut: out(backIn),
  backInOut: inOut(backIn),
  bounceOut,
  bounceIn: out(bounceOut),
  elasticOut: elasticOut(0.3),
  elasticIn: out(elasticOut(0.3)),
}

/** Overshoots and swings into place; a longer period swings more slowly. */
export function elasticOut(period: number): Ease {
  return (t) => (t === 0 || t === 1 ? t : 2 ** (-10 * t) * Math.sin(((t - period / 4) * 2 * Math.PI) / period) + 1)
}

/** The curve from 0 to 1 with two control points, as style sheets have it. */
export function cubicBezier(x1: number, y1: number, x2: number, y2: number): Ease {
  const at = (a: number, b: number, u: number) => 3 * a * u * (1 - u) ** 2 + 3 * b * u * u * (1 - u) + u ** 3
  return (t) => {
    let low = 0
    let high = 1
    for (let i = 0; i < 24; i++) {
      const middle = (low + high) / 2
      if (at(x1, x2, middle) < t) low = middle
      else high = middle
    }
    return at(y1, y2, (low + high) / 2)
  }
}

/** The easings that files name. */
export const namedEase: Record<EaseName, Ease> = {
  linear: ease.linear,
  step: ease.step,
  in: ease.quadIn,
  out: ease.quadOut,
  inOut: ease.quadInOut,
  backIn: ease.backIn,
  backOut: ease.backOut,
  elasticOut: ease.elasticOut,
  bounceOut: ease.bounceOut,
}
