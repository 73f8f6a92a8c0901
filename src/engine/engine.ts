import { Clock } from './clock'
import { drawing } from './environment'
import type { Node } from './node'
import { Packs } from './packs'
import { PictureStore } from './pictures'
import { Container } from './renderer'
import { Scene, SceneStack } from './scene'
import { Screen } from './screen'
import { SilentSound, type Sound, TouchedSound, WebSound } from './sound'
import { Still } from './sprite'
import { Input } from './touch'

/** The length of a step of the logic. */
export const STEP = 1 / 60
/** Missed steps beyond this time are dropped. */
const LONGEST_CATCH_UP = 0.1

export interface EngineOptions {
  /** Where the resource folder is served, with a slash at its end. */
  resources?: string
  /** Addresses of packs by folder. */
  packs?: Readonly<Record<string, string>>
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
  /** Every file below the resource folder comes through here. */
  readonly packs: Packs
  readonly pictures: PictureStore
  readonly sound: Sound
  /** How far the screen reaches beyond the frame of the scene, in design pixels; nothing without a screen. */
  readonly margin = { x: 0, y: 0 }
  /** The same for what lies on top. Above and below it the rest of an upright scene stays in sight. */
  readonly topMargin = { x: 0, y: 0 }
  /** Called after each step of the logic. */
  onStep?: () => void

  private readonly root = new Container()
  /** The scenes that are shown. Its origin is the lower left corner of the screen. */
  private readonly stage = this.root.addChild(new Container())
  private screen?: Screen
  /** Seconds of the screen that no step has covered yet. */
  private behind = 0

  constructor({ resources = 'res/', packs }: EngineOptions = {}) {
    this.packs = new Packs(resources, packs)
    this.pictures = new PictureStore(this.packs)
    this.sound = drawing ? new TouchedSound(() => new WebSound(this.packs)) : new SilentSound()
    this.stage.addChild(this.top.view)
    this.top.enterScene(this.top)
  }

  /** Draws into a page element from now on, as large as its window allows. */
  async open(frame: HTMLElement): Promise<void> {
    this.screen = await Screen.open(frame, this)
    this.change(this.scenes.top, undefined)
    this.screen.start(this.root)
  }

  /** A node of the scene that fills the screen, as it stands now; nothing where nobody looks. */
  photograph(node: Node): Still | undefined {
    return this.screen && new Still(this.screen.photograph(node.view))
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

  /** Makes the steps that are due after so many seconds. */
  follow(seconds: number): void {
    this.behind = Math.min(this.behind + seconds, LONGEST_CATCH_UP)
    for (; this.behind >= STEP - 1e-4; this.behind -= STEP) this.step()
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
    scene.above = this.top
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
