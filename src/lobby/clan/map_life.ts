import {
  type Bundle,
  ClipNode,
  call,
  delay,
  ease,
  fadeTo,
  forever,
  moveBy,
  moveTo,
  Node,
  Particles,
  repeat,
  rotateTo,
  Sprite,
  scaleTo,
  sequence,
  together,
} from '../../engine'

type Place = readonly [x: number, y: number]

/** Waves that are seen at a time. */
const WAVES = 38
/** As far as the widest and the highest screen show the sea. */
const SEA = { left: -200, low: -120, width: 1680, height: 960 }

/** Waves come up wherever there is water, run a little way and are gone. */
export function waves(res: Bundle, isWater: (x: number, y: number) => boolean, random = Math.random): Node {
  const sea = new Node()
  for (let i = 0; i < WAVES; i++) {
    const wave = sea.add(new Sprite(res.picture('wave')))
    const somewhere = () => {
      for (let tries = 0; tries < 9; tries++) {
        const [x, y] = [SEA.left + random() * SEA.width, SEA.low + random() * SEA.height]
        if (![-50, 0, 80].every((beside) => isWater(x + beside, y))) continue
        return wave.place(x, y).setScale(0.35 + random() * 0.4)
      }
    }
    const time = 2.4 + random() * 1.6
    const shine = sequence(fadeTo(time * 0.4, 90 + random() * 110), fadeTo(time * 0.6, 0))
    wave.opacity = 0
    wave.run(sequence(delay(random() * time), forever(sequence(call(somewhere), together(moveBy(time, 30, 0), shine)))))
  }
  return sea
}

/** Foam runs to a land's shore again and again. */
export function surf(res: Bundle, chapter: number): Node {
  const shore = new Node()
  for (const late of [0, 1.6]) {
    const foam = shore.add(new Sprite(res.picture(`surf_0${chapter}`)))
    // Its picture is larger than that of the land.
    foam.place(foam.width / 2 - 24, foam.height / 2 - 24).opacity = 0
    const run = together(scaleTo(3.2, 1), sequence(fadeTo(1.4, 190), fadeTo(1.8, 0)))
    const anew = call(() => void foam.setScale(1.1))
    foam.run(sequence(delay(late + chapter * 0.4), forever(sequence(anew, run))))
  }
  return shore
}

/** Rings on the water around something. */
function ripples(res: Bundle, size: number): Node {
  const ring = new Sprite(res.picture('ripple'))
  const spread = together(scaleTo(1.8, size * 1.25), fadeTo(1.8, 0))
  const anew = () => {
    ring.setScale(size * 0.6).opacity = 220
  }
  ring.run(forever(sequence(call(anew), spread)))
  return ring
}

/** Foam that hides where the water begins. */
function splash(res: Bundle, size: number): Node {
  const foam = new Sprite(res.picture('foam')).setScale(size)
  const swell = (wide: number) => scaleTo(0.8, size * wide, size).ease(ease.sineInOut)
  foam.run(forever(sequence(swell(1.08), swell(0.94))))
  return foam
}

const lean = (time: number, degrees: number) => rotateTo(time, degrees).ease(ease.sineInOut)

/** Comes up out of the water, looks around, and dives, to come up in the next place. */
export function diver(res: Bundle, name: string, size: number, places: readonly Place[], spouts = false): Node {
  const diver = new Node()
  // The water around it, behind and in front.
  const water = [0, 2].map((z) => diver.add(new Node(), z)) as [Node, Node]
  water[0].add(ripples(res, size / 110)).place(0, 6)
  water[1].add(splash(res, size / 110)).place(0, 2)
  for (const side of water) side.opacity = 0
  const stir = (opacity: number) => call(() => void water.map((side) => side.run(fadeTo(0.35, opacity))))
  // What is below the water isn't seen.
  const air = diver.add(new ClipNode(size * 1.6, size * 2), 1).place(-size * 0.8, 0)
  const body = air.add(new Sprite(res.picture(name)))
  const [up, under] = [size * 0.36, -size * 0.55]
  const at = (y: number) => [size * 0.8, y] as const
  body.place(...at(under))
  const bob = sequence(
    together(moveBy(0.9, 0, 7).ease(ease.sineInOut), lean(0.9, -5)),
    together(moveBy(0.9, 0, -7).ease(ease.sineInOut), lean(0.9, 5)),
  )
  const spout = () => {
    if (spouts) air.add(new Particles(res.particles('spout'))).place(size * 0.72, up + size * 0.4)
  }
  const visits = places.map(([x, y]) =>
    sequence(
      call(() => void diver.place(x, y)),
      stir(255),
      moveTo(0.7, ...at(up)).ease(ease.backOut),
      bob,
      call(spout),
      repeat(bob, 2),
      moveTo(0.6, ...at(under)).ease(ease.backIn),
      stir(0),
      delay(1.4),
    ),
  )
  body.run(forever(sequence(...visits)))
  return diver
}

/** Sails to and fro between two places. */
export function ship(res: Bundle, from: Place, to: Place): Node {
  const ship = new Node().place(...from)
  ship.add(ripples(res, 0.62)).place(0, -26)
  const hull = ship.add(new Sprite(res.picture('ship'))).setAnchor(0.5, 0.1)
  hull.place(0, -34)
  hull.run(forever(sequence(lean(1.3, -5), lean(1.3, 5))))
  ship.add(splash(res, 0.66)).place(0, -30)
  const sail = ([x, y]: Place) => moveTo(17, x, y).ease(ease.sineInOut)
  const turn = (way: number) => call(() => void hull.run(scaleTo(0.5, way, 1)))
  ship.run(forever(sequence(sail(to), turn(-1), delay(0.6), sail(from), turn(1), delay(0.6))))
  return ship
}

/** Its needle never quite finds its rest. */
export function compass(res: Bundle): Node {
  const face = new Sprite(res.picture('compass'))
  const needle = face.add(new Sprite(res.picture('needle'))).place(face.width / 2, face.height / 2 + 2)
  const search = [38, -26, 17, -10, 5, 0].map((degrees, i) => lean(0.75 - i * 0.05, 28 + degrees))
  needle.run(forever(sequence(...search, delay(0.7), lean(1.1, -40), ...search)))
  face.run(forever(sequence(lean(2.1, -3), lean(2.1, 3))))
  return face
}
