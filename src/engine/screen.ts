import { MARGIN } from './around'
import type { Engine } from './engine'
import { inHand } from './environment'
import { type Container, RenderTexture, type Texture, WebGLRenderer } from './renderer'
import type { Scene } from './scene'
import { keyOf } from './touch'

/** How far beside a button a finger still presses it, in pixels of the page. */
const FINGER = 10

/**
 * The canvas with its layer for page elements, and the loop that draws. The frame of the scene is always whole on it;
 * the canvas reaches beyond it as far as the window leaves room.
 */
export class Screen {
  private size = { width: 1280, height: 720 }
  /** Quarters by which the picture is turned, so that a scene lies in the hand the way it is laid out. */
  private turned: -1 | 0 | 1 = 0

  private constructor(
    private readonly frame: HTMLElement,
    private readonly renderer: WebGLRenderer,
    private readonly layer: HTMLElement,
    private readonly engine: Engine,
  ) {}

  static async open(frame: HTMLElement, engine: Engine): Promise<Screen> {
    const renderer = new WebGLRenderer()
    await renderer.init({
      // Lines look jagged without it, but only where dots are large.
      antialias: devicePixelRatio < 2,
      backgroundColor: 0,
      manageImports: false,
      powerPreference: 'high-performance',
    })
    const layer = document.createElement('div')
    Object.assign(layer.style, { position: 'absolute', pointerEvents: 'none', overflow: 'hidden' })
    Object.assign(renderer.canvas.style, { position: 'absolute', touchAction: 'none' })
    frame.append(renderer.canvas, layer)
    const screen = new Screen(frame, renderer, layer, engine)
    screen.listen()
    return screen
  }

  start(root: Container): void {
    let last = performance.now()
    const { clock } = this.engine
    const begin = last / 1000 - clock.now
    const frame = (now: number): void => {
      requestAnimationFrame(frame)
      clock.tick(now / 1000 - begin)
      this.engine.follow((now - last) / 1000)
      last = now
      const { x, y } = this.engine.margin
      root.position.set(x, y)
      this.renderer.render(root)
    }
    requestAnimationFrame(frame)
    // A hidden page draws nothing, but its connections and deadlines go on.
    setInterval(() => {
      if (document.hidden) clock.tick(performance.now() / 1000 - begin)
    }, 1000)
  }

  /** What stands in a scene, as far as the screen reaches, as one picture of the size of the design. */
  photograph(view: Container): Texture {
    const { width, height } = this.size
    const { x, y } = this.engine.margin
    const target = RenderTexture.create({ width: width + 2 * x, height: height + 2 * y })
    const stood = view.position.clone()
    view.position.set(x, height + y)
    this.renderer.render({ container: view, target, clearColor: [0, 0, 0, 0] })
    view.position.copyFrom(stood)
    return target
  }

  fill(): void {
    this.frame.requestFullscreen?.().catch(() => {})
  }

  /** Makes the canvas as large as the window allows for a scene of this shape. */
  fit(...scenes: Scene[]): void {
    for (const scene of scenes) scene.overlay ??= document.createElement('div')
    this.layer.replaceChildren(...scenes.map((scene) => scene.overlay!))
    this.size = { width: scenes[0]!.width, height: scenes[0]!.height }
    this.resize()
  }

  /** Turns the whole picture if it is held the other way, so that it is as large as the hand can make it. */
  private turn(): void {
    const lying = this.size.width > this.size.height
    const other = innerWidth > innerHeight !== lying && inHand()
    this.turned = other ? (lying ? 1 : -1) : 0
    Object.assign(this.frame.style, {
      inset: other ? 'auto' : '',
      left: other ? '50%' : '',
      top: other ? '50%' : '',
      width: other ? `${innerHeight}px` : '',
      height: other ? `${innerWidth}px` : '',
      transform: other ? `translate(-50%, -50%) rotate(${this.turned * 90}deg)` : '',
    })
  }

  private resize(): void {
    this.turn()
    const { frame, renderer, layer, engine } = this
    const { width, height } = this.size
    const { clientWidth, clientHeight } = frame
    const scale = Math.min(clientWidth / width, clientHeight / height) || 1
    const most = width > height ? MARGIN.lying : MARGIN.upright
    const room = (window: number, length: number, most: number) => Math.min(most, (window / scale - length) / 2)
    const margin = { x: room(clientWidth, width, most.x), y: room(clientHeight, height, most.y) }
    Object.assign(engine.margin, margin)
    const fit = engine.top.scaleX
    Object.assign(engine.topMargin, { x: margin.x / fit, y: fit < 1 ? MARGIN.lying.y : margin.y })
    const place = (x: number, y: number) => {
      const [w, h] = [(width + 2 * x) * scale, (height + 2 * y) * scale]
      return {
        width: `${w}px`,
        height: `${h}px`,
        left: `${(clientWidth - w) / 2}px`,
        top: `${(clientHeight - h) / 2}px`,
      }
    }
    Object.assign(renderer.canvas.style, place(margin.x, margin.y))
    Object.assign(layer.style, place(0, 0))
    layer.style.setProperty('--pixel', `${scale}px`)
    // More than two dots a design pixel can't be seen and costs a lot.
    const dots = Math.min(scale * devicePixelRatio, 2)
    renderer.resize(width + 2 * margin.x, height + 2 * margin.y, dots)
    this.reach = FINGER / scale
  }
  /** How far a finger reaches, in design pixels. */
  private reach = 0

  private listen(): void {
    const { input } = this.engine
    const canvas = this.renderer.canvas as HTMLCanvasElement
    const at = (event: PointerEvent): [number, number, number] => {
      const box = this.layer.getBoundingClientRect()
      const across = (event.clientX - box.left) / box.width
      const down = (event.clientY - box.top) / box.height
      // The box is that of the turned picture, whose own right side points down, or up.
      const [x, y] = { 0: [across, down], 1: [down, 1 - across], '-1': [1 - down, across] }[this.turned] as [
        number,
        number,
      ]
      return [x * this.size.width, (1 - y) * this.size.height, event.pointerId]
    }
    canvas.addEventListener('pointerdown', (event) => {
      canvas.setPointerCapture(event.pointerId)
      input.begin(...at(event), event.pointerType === 'touch' ? this.reach : 0)
    })
    canvas.addEventListener('pointermove', (event) => input.move(...at(event)))
    canvas.addEventListener('pointerup', (event) => input.end(...at(event)))
    canvas.addEventListener('pointercancel', (event) => input.cancel(event.pointerId))
    canvas.addEventListener('contextmenu', (event) => event.preventDefault())
    addEventListener('keydown', (event) => {
      if (event.repeat) return
      const key = keyOf(event)
      if (['Space', 'Enter', 'ArrowUp', 'ArrowDown'].includes(key)) event.preventDefault()
      input.key(key, true)
    })
    addEventListener('keyup', (event) => input.key(keyOf(event), false))
    addEventListener('blur', () => input.cancelAll())
    addEventListener('resize', () => this.resize())
  }
}
