/** Every widget on one screen, to look at. `?scene=` chooses the screen; `window.engine` may be driven by hand. */
import { Engine, Scene } from '../../src/engine'
import { jackpotMeter } from '../../src/slotui/slot_resource'
import { type PreviewBundle, SCREENS } from './screens'

const engine = new Engine({ resources: '/preview-res/' })
Object.assign(window, { engine })
await engine.open(document.getElementById('frame')!)
const bundle: PreviewBundle = engine.pictures.bundle(
  Object.fromEntries(
    'digits button pressed disabled panel row portrait face mask soft star token1 token2 token3 bar disc'
      .split(' ')
      .map((name) => [name, `${name}.png`]),
  ),
)
// These names join the bundle's file table after it was made, so they must be in place before
// `load` runs below.
Object.assign(bundle.files, jackpotMeter, {
  coin: 'coin.sheet.json',
  cut: 'cut.sheet.json',
  arm: 'arm.skel.json',
})
bundle.addClips({ coin: { prefix: 'coin', count: 8 } })
await bundle.load()
const name = new URLSearchParams(location.search).get('scene') ?? 'engine'
const scene = new Scene()
// The scene is pushed before the screen draws, so a screen that pushes its own, as `upright` does,
// lands above it.
engine.scenes.push(scene)
await SCREENS[name]!(scene, bundle, engine)
// Reached only when the screen's function has settled; if it throws, the title stays as it was.
document.title = 'ready'
