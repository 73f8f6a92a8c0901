import { Node } from './node'
import { Container, RenderContainer, type WebGLRenderer } from './renderer'

/**
 * Shows its children only inside its own rectangle, at no cost. For what moves all the time: unlike a `ClipNode` it can't
 * be turned, and neither holds clipped nodes nor stands in one.
 */
export class WindowNode extends Node {
  private readonly inside = new Container()

  constructor(width: number, height: number) {
    super()
    this.inside.allowChildren = true
    const begin = new RenderContainer((renderer) => this.limit(renderer as WebGLRenderer))
    const end = new RenderContainer((renderer) => {
      const { gl } = renderer as WebGLRenderer
      gl.disable(gl.SCISSOR_TEST)
    })
    this.view.addChild(begin, this.inside, end)
    this.setSize(width, height)
  }

  override get childrenView(): Container {
    return this.inside
  }

  override hitsChildren(x: number, y: number): boolean {
    return this.hit(x, y)
  }

  /**
   * Nothing is drawn outside the rectangle, which the drawing machine measures in dots from the lower left, or from the
   * upper left of a photograph.
   */
  private limit({ gl, renderTarget }: WebGLRenderer): void {
    const { resolution, height, isRoot } = renderTarget.renderTarget
    const { a, d, tx, ty } = this.inside.worldTransform
    const left = Math.round(tx * resolution)
    const bottom = Math.round((isRoot ? height - ty : ty - this.height * d) * resolution)
    gl.enable(gl.SCISSOR_TEST)
    gl.scissor(left, bottom, Math.round(this.width * a * resolution), Math.round(this.height * d * resolution))
  }
}
