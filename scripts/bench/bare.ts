import { Container, Sprite, Texture, WebGLRenderer } from 'pixi.js'

/** As many sprites as a game shows while its reels turn, moved and drawn with nothing around the renderer. */
const address = new URLSearchParams(location.search)
const [moving, still] = [Number(address.get('moving')), Number(address.get('still'))]
const pictures = Array.from({ length: 12 }, (_, i) => {
  const canvas = new OffscreenCanvas(172, 152)
  const pen = canvas.getContext('2d')!
  pen.fillStyle = `hsl(${i * 30} 80% 50%)`
  pen.fillRect(0, 0, 172, 152)
  return Texture.from(canvas)
})

const renderer = new WebGLRenderer()
await renderer.init({ width: 1280, height: 720, antialias: true })
document.body.append(renderer.canvas)
const root = new Container()
const sprites = Array.from({ length: still + moving }, (_, i) => {
  const sprite = root.addChild(new Sprite(pictures[i % pictures.length]))
  sprite.position.set((i * 172) % 1100, (i * 31) % 600)
  return sprite
}).slice(still)
const frame = () => {
  requestAnimationFrame(frame)
  for (const sprite of sprites) sprite.y = (sprite.y + 40) % 720
  renderer.render(root)
}
requestAnimationFrame(frame)
