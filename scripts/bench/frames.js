// Runs in the measured page before its own scripts. The frames of the page can then be run one after the other, each a
// sixtieth of a second later, without anything being drawn: that measures scripts, however slowly this machine draws.
const request = window.requestAnimationFrame.bind(window)
const DRAWS = ['drawElements', 'drawArrays', 'drawElementsInstanced', 'drawArraysInstanced', 'clear']
const context = WebGL2RenderingContext.prototype
let held = false
let asked = 0
let next = () => {}
/** The page's time is so far ahead of ours. */
let ahead = 0

for (const name of DRAWS) {
  const draw = context[name]
  context[name] = function (...values) {
    if (!held) draw.apply(this, values)
  }
}
window.requestAnimationFrame = (run) => {
  next = run
  if (held) return 0
  const own = ++asked
  return request((now) => {
    // Frames that were run here have asked as well.
    if (!held && own === asked) run(now + ahead)
  })
}
window.runFrames = (count) => {
  held = true
  const began = performance.now()
  for (let i = 1; i <= count; i++) next(began + ahead + (i * 1000) / 60)
  const length = performance.now() - began
  ahead += (count * 1000) / 60 - length
  held = false
  window.requestAnimationFrame(next)
  return length / count
}

/**
 * Records where every sprite of the game is seen in the next frames, and builds a bare scene of the same sprites:
 * `runBare` draws it, moved by nothing but the record. Answers how many sprites there are.
 */
window.record = (root, renderer, count) => {
  const bare = new root.constructor()
  const find = (node) =>
    node.renderPipeId === 'sprite' ? node : node.children.reduce((found, child) => found ?? find(child), undefined)
  const Sprite = find(root).constructor
  const copies = new Map()
  const frames = []
  const look = (node, alpha, seen) => {
    if (!node.visible || !node.renderable || !alpha) return
    // Texts are pictures too, once they are written.
    const texture = node.texture ?? node._gpuData?.[renderer.uid]?.texture
    if (texture && node.anchor) {
      const copy =
        copies.get(node) ?? bare.addChild(new Sprite({ anchor: node.anchor, blendMode: node.groupBlendMode }))
      copies.set(node, copy)
      seen.set(copy, { matrix: node.worldTransform.clone(), alpha, texture })
    }
    for (const child of node.children) look(child, alpha * child.alpha, seen)
  }
  let last = new Map()
  for (let i = 0; i < count; i++) {
    window.runFrames(1)
    const seen = new Map()
    look(root, 1, seen)
    const moves = []
    for (const [copy, { matrix, alpha, texture }] of seen) {
      const before = last.get(copy)
      const { a, b, c, d, tx, ty } = matrix
      const old = before?.matrix
      if (!old || old.a !== a || old.b !== b || old.c !== c || old.d !== d) moves.push(() => copy.setFromMatrix(matrix))
      else if (old.tx !== tx || old.ty !== ty) moves.push(() => copy.position.set(tx, ty))
      if (before?.alpha !== alpha) moves.push(() => (copy.alpha = alpha))
      if (before?.texture !== texture) moves.push(() => (copy.texture = texture))
      if (!before) moves.push(() => (copy.visible = true))
    }
    for (const copy of last.keys()) if (!seen.has(copy)) moves.push(() => (copy.visible = false))
    frames.push(moves)
    last = seen
  }
  window.runBare = (count) => {
    held = true
    for (let i = 0; i < count; i++) {
      for (const move of frames[i % frames.length]) move()
      renderer.render(bare)
    }
    held = false
  }
  return copies.size
}
