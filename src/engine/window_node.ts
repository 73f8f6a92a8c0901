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

  /** Nothing is drawn outside the rectangle, which the drawing machine measures in dots from the lower left. */
  private limit({ gl, renderTarget: { renderTarget } }: WebGLRenderer): void {
    const { isRoot, resolution, pixelHeight } = renderTarget
    const { a, d, tx, ty } = this.inside.worldTransform
    const [left, below, width, height] = [tx, ty, this.width * a, this.height * d].map((at) => at * resolution)
    // Photographs are drawn upside down.
    const bottom = isRoot ? pixelHeight - below! : below! - height!
    gl.enable(gl.SCISSOR_TEST)
    gl.scissor(Math.round(left!), Math.round(bottom), Math.round(width!), Math.round(height!))
  }
}
