import { bezierTo, delay, fadeTo, Node, remove, rotateBy, Sprite, scaleTo, sequence, together } from '../engine'
import type { App } from './app'
import { ORDER } from './order'

const COINS = 18

/** Coins fly out of something on the screen into the balance; they outlive the page that sends them off. */
export function flyCoins(app: App, source: Node, random = Math.random): void {
  const { art, engine, player } = app
  if (!player) return
  const placeIn = (node: Node, across: number, up: number) => {
    const { x, y } = node.toScene(node.width * across, node.height * up)
    return engine.top.toLocal(x, y)
  }
  const balance = placeIn(player.purse, 0, 0)
  const flight = engine.top.add(new Node(), ORDER.coins)
  const picture = art.picture('coin')
  for (let i = 0; i < COINS; i++) {
    const from = placeIn(source, random(), 0.25 + random() / 2)
    const up = { x: from.x + (random() - 0.5) * 260, y: from.y + 60 + random() * 160 }
    const time = 0.55 + random() * 0.25
    const coin = flight.add(new Sprite(picture)).place(from.x, from.y).setScale(0)
    coin.run(
      sequence(
        delay(i * 0.025),
        scaleTo(0.1, 0.9),
        together(
          bezierTo(time, up, { x: balance.x + 120, y: balance.y + 260 }, balance),
          rotateBy(time, 360 * (random() - 0.5)),
          scaleTo(time, 0.6),
        ),
        fadeTo(0.08, 0),
        remove(),
      ),
    )
  }
  flight.after(2, () => flight.remove())
}
