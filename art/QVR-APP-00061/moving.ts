import { type Picture, paint, sparkle } from '../recipes/canvas'
import { gleam } from '../recipes/light'
import { type Frames, held } from '../recipes/sheet'
import { busFront, busSide } from './bus'
import { LOGO, logo } from './pages'
import { theme } from './theme'

/** The bus dances where it stands. */
export async function dance(prefix: string, count: number): Promise<Frames> {
  const bus = await busFront()
  return held(prefix, count, 3, 0.8, (at) =>
    paint(172, 456, (pen) => {
      pen.drawImage(bus({ life: Math.min(1, 6 * at, 6 * (1 - at)), at }), 0, 0)
      for (let i = 0; i < 7; i++) {
        const when = (at * 2 + i / 7) % 1
        sparkle(pen, [14 + ((i * 67) % 150), 40 + ((i * 131) % 390)], 16 * Math.sin(Math.PI * when), theme.bright, when)
      }
    }),
  )
}

/** The night bus leans back as it drives, brakes and nods. It stands between what is told and the spin button. */
export async function arrival(prefix: string, count: number): Promise<Frames> {
  const bus = await busSide()
  const [wide, high] = [0.66 * bus.width, 0.66 * bus.height]
  const stands = 0.72
  return held(prefix, count, 2, 0.85, (at) =>
    paint(950, 600, (pen) => {
      const nod = at > stands ? Math.sin(((at - stands) / (1 - stands)) * 2 * Math.PI) * 0.012 : (0.014 * at) / stands
      pen.translate(500 + wide / 2, 362)
      pen.rotate(-nod)
      pen.drawImage(bus, -wide / 2, -high, wide, high)
    }),
  )
}

/** Light runs over the name. */
export function logoLight(prefix: string, count: number): Frames {
  const name = logo()
  return held(
    prefix,
    count,
    2,
    0.7,
    (at): Picture =>
      paint(...LOGO, (pen) => {
        if (at > 0 && at < 0.95) pen.drawImage(gleam(name, at), 0, 0)
      }),
  )
}
