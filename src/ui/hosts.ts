import { type Bundle, Edge, type Engine, ease, forever, type Node, rotateBy, Sprite, sequence } from '../engine'

/** Pictures of a page on which both clans' hosts look out from behind a board. */
export const HOSTS = { host_elf: 'collect/elf.webp', host_orc: 'collect/orc.webp' }

/** They stand at the lower edge of the screen; over an upright game that is too far away from the board. */
export function addHosts(panel: Node, res: Bundle, { top, topMargin }: Engine): void {
  if (top.scaleX < 1) return
  const floor = panel.add(new Edge(topMargin, 'lower'))
  for (const [who, side] of [
    ['host_elf', -1],
    ['host_orc', 1],
  ] as const) {
    const host = floor.add(new Sprite(res.picture(who))).setAnchor(0.5, 0)
    host.place(640 + side * 500, -50).setScale(1.15).rotation = side * 8
    const lean = (degrees: number) => rotateBy(0.9, side * degrees).ease(ease.sineInOut)
    host.run(forever(sequence(lean(5), lean(-5))))
  }
}
