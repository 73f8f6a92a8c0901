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
  const own = ++asked
  return request((now) => {
    // Frames that were run here have asked as well.
    if (!held && own === asked) run(now + ahead)
  })
}
/** Runs something without drawing it. */
window.quietly = (run) => {
  held = true
  run()
  held = false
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
