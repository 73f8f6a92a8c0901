import { Clock } from './clock'
import { drawing } from './environment'
import { PictureStore } from './pictures'
import { Container, WebGLRenderer } from './renderer'
import { Scene, SceneStack } from './scene'
import { SilentSound, type Sound, WebSound } from './sound'
import { Input } from './touch'

/** The length of a step of the logic. */
export const STEP = 1 / 60
/** Missed steps beyond this time are dropped. */
const LONGEST_CATCH_UP = 0.1

export interface EngineOptions {
  /** Where the resource folder is served, with a slash at its end. */
  resources?: string
}

/**
 * Scenes, time, input, pictures and sound of one running application.
 *
 * The logic runs in steps of one sixtieth of a second however fast the screen refreshes. Without a page,
 * `advance` runs the same scenes as fast as the machine can.
 */
export class Engine {
  readonly clock = new Clock()
  readonly scenes = new SceneStack((scene, before) => this.change(scene, before))
  /** Lies over all scenes and never pauses: dialogs, loading screens. */
  readonly top = new Scene()
  readonly input = new Input(() => {
    const scene = this.scenes.top
    return scene ? [this.top, scene] : [this.top]
  })
  readonly pictures: PictureStore
  readonly sound: Sound
  /** Called after each step of the logic. */
  onStep?: () => void

  private readonly root = new Container()
  /** The scenes that are shown. Its origin is the lower left corner of the screen. */
  private readonly stage = this.root.addChild(new Container())
  private screen?: Screen

  constructor({ resources = 'res/' }: EngineOptions = {}) {
    this.pictures = new PictureStore(resources)
    this.sound = drawing ? new WebSound(resources) : new SilentSound()
    this.stage.addChild(this.top.view)
    this.top.enterScene(this.top)
  }

  /** Draws into a page element from now on, as large as its window allows. */
  async open(frame: HTMLElement): Promise<void> {
    this.screen = await Screen.open(frame, this)
    this.change(this.scenes.top, undefined)
    this.screen.start(this.root)
  }

  /** Asks the page to give the picture the whole screen. */
  fullScreen(): void {
    this.screen?.fill()
  }

  /** Runs for a time, in whole steps. For tests and tools. */
  advance(seconds: number): void {
    for (let steps = Math.round(seconds / STEP); steps > 0; steps--) {
      this.clock.tick(this.clock.now + STEP)
      this.step()
    }
  }

  /** Like `advance`, but what waits for a promise goes on between the steps. For tests and tools in Node. */
  async live(seconds: number): Promise<void> {
    for (let steps = Math.round(seconds / STEP); steps > 0; steps--) {
      this.advance(STEP)
      await new Promise((resolve) => setImmediate(resolve))
    }
  }

  step(): void {
    this.input.step()
    this.scenes.top?.advance(STEP)
    this.top.advance(STEP)
    this.onStep?.()
  }

  private change(scene: Scene | undefined, before: Scene | undefined): void {
    if (before && before !== scene) this.stage.removeChild(before.view)
    if (!scene) return
    this.input.cancelAll()
    this.stage.addChildAt(scene.view, 0)
    this.stage.position.set(0, scene.height)
    // What lies on top is laid out in the landscape frame and fitted into an upright one.
    const fit = Math.min(scene.width / this.top.width, 1)
    this.top.setScale(fit)
    this.top.place(0, (scene.height - this.top.height * fit) / 2)
    this.screen?.fit(scene, this.top)
    if (!scene.scene) scene.enterScene(scene)
  }
}

/** The canvas with its layer for page elements, and the loop that draws. */
class Screen {
  private size = { width: 1280, height: 720 }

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
    let behind = 0
    const { clock } = this.engine
    const begin = last / 1000 - clock.now
    const frame = (now: number): void => {
      requestAnimationFrame(frame)
      clock.tick(now / 1000 - begin)
      behind = Math.min(behind + (now - last) / 1000, LONGEST_CATCH_UP)
      last = now
      for (; behind >= STEP - 1e-4; behind -= STEP) this.engine.step()
      this.renderer.render(root)
    }
    requestAnimationFrame(frame)
    // A hidden page draws nothing, but its connections and deadlines go on.
    setInterval(() => {
      if (document.hidden) clock.tick(performance.now() / 1000 - begin)
    }, 1000)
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

  private resize(): void {
    const { width, height } = this.size
    const scale = Math.min(this.frame.clientWidth / width, this.frame.clientHeight / height) || 1
    const [w, h] = [Math.round(width * scale), Math.round(height * scale)]
    const place = {
      width: `${w}px`,
      height: `${h}px`,
      left: `${Math.round((this.frame.clientWidth - w) / 2)}px`,
      top: `${Math.round((this.frame.clientHeight - h) / 2)}px`,
    }
    Object.assign(this.renderer.canvas.style, place)
    Object.assign(this.layer.style, place)
    this.layer.style.setProperty('--pixel', `${scale}px`)
    // More than two dots a design pixel can't be seen and costs a lot.
    const dots = Math.min(scale * devicePixelRatio, 2)
    this.renderer.resize(width, height, dots)
  }

  private listen(): void {
    const { input } = this.engine
    const canvas = this.renderer.canvas as HTMLCanvasElement
    const at = (event: PointerEvent): [number, number, number] => {
      const box = canvas.getBoundingClientRect()
      const x = ((event.clientX - box.left) / box.width) * this.size.width
      const y = (1 - (event.clientY - box.top) / box.height) * this.size.height
      return [x, y, event.pointerId]
    }
    canvas.addEventListener('pointerdown', (event) => {
      canvas.setPointerCapture(event.pointerId)
      input.begin(...at(event))
    })
    canvas.addEventListener('pointermove', (event) => input.move(...at(event)))
    canvas.addEventListener('pointerup', (event) => input.end(...at(event)))
    canvas.addEventListener('pointercancel', (event) => input.cancel(event.pointerId))
    canvas.addEventListener('contextmenu', (event) => event.preventDefault())
    addEventListener('keydown', (event) => {
      if (event.repeat) return
      if (['Space', 'Enter', 'ArrowUp', 'ArrowDown'].includes(event.code)) event.preventDefault()
      input.key(event.code, true)
    })
    addEventListener('keyup', (event) => input.key(event.code, false))
    addEventListener('blur', () => input.cancelAll())
    addEventListener('resize', () => this.resize())
  }
}
