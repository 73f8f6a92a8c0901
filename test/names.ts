import { readdirSync } from 'node:fs'
import { Bundle, type ClipEntry, NO_PICTURE, type SkeletonData } from '../src/engine/pictures'
import { SilentSound } from '../src/engine/sound'
import type { Game } from '../src/slotgame/game'
import { GameSounds } from '../src/slotgame/game_sounds'

/** A name that no table has. It may still be in one of these files, which tell when they are drawn. */
interface Doubt {
  name: string
  files: readonly string[]
  fault: Error
}

const doubts: Doubt[] = []
/** Each is looked up once. */
const known = new Set<string>()

function doubt(what: string, name: string, files: readonly string[] = []): void {
  const id = [what, name, ...files].join()
  if (known.has(id)) return
  known.add(id)
  doubts.push({ name, files, fault: new Error(`there is no ${what} "${name}"`) })
}

/** Without drawing nothing is missed that isn't there, so tests look after the names. */
function watch<T extends object>(
  kind: { prototype: T },
  way: keyof T,
  look: (asked: T, name: string) => unknown,
): void {
  const ask = kind.prototype[way] as (...args: unknown[]) => unknown
  const watched = function (this: T, name: string, ...more: unknown[]) {
    return look(this, name) ?? ask.call(this, name, ...more)
  }
  Object.assign(kind.prototype, { [way]: watched })
}

/** Games that a test makes up have no files. */
const isReal = ({ files }: Bundle) => Object.keys(files).length > 0

for (const way of ['picture', 'particles'] as const)
  watch(Bundle, way, (bundle, name) => {
    if (name in bundle.files || !isReal(bundle)) return
    const { clips } = bundle as unknown as { clips: Record<string, ClipEntry> }
    if (Object.values(clips).some((clip) => 'prefix' in clip && name.startsWith(clip.prefix))) return
    const sheets = Object.values(bundle.files).filter((path) => path.endsWith('.sheet.json'))
    // What all games share stands last, and is what most are after.
    doubt(way, name, sheets.reverse())
  })
watch(Bundle, 'clip', (bundle, name) => {
  if (!bundle.hasClip(name) && isReal(bundle)) doubt('clip', name)
})
watch(Bundle, 'skeleton', (bundle, name): SkeletonData | undefined => {
  const path = bundle.files[name]
  if (!path && isReal(bundle)) doubt('skeleton', name)
  if (!path) return undefined
  // It has no bones, and hears what it should play.
  const animations = new Proxy({}, { get: (_, clip) => doubt(`clip of ${path}`, String(clip), [path]) })
  return { file: { sheet: '', bones: [], slots: [], pictures: {}, animations }, frame: () => NO_PICTURE }
})
watch(GameSounds, 'play', (sounds, name) => {
  const { def, res } = (sounds as unknown as { game: Game }).game
  // The fifth scatter has none.
  if (!(name in def.res) && name !== 'sound_sc5' && isReal(res)) doubt('sound', name)
})
const sounds = new Set(readdirSync('res/sound', { recursive: true }).map((path) => `sound/${path}`))
for (const way of ['effect', 'music'] as const)
  watch(SilentSound, way, (_, path) => {
    // Others are made up by a test.
    if (path.includes('/') && !sounds.has(path)) doubt('sound', path)
  })

/** Throws where a name was asked for that isn't anywhere. */
export async function judgeNames(): Promise<void> {
  for (const { name, files, fault } of doubts.splice(0)) {
    const { draw } = await import('../art')
    let isThere = false
    // To draw takes time on a new machine, so only until it is found.
    for (const path of files) {
      const { frames, animations } = JSON.parse(String(await draw(path)))
      isThere = name in (frames ?? animations)
      if (isThere) break
    }
    if (!isThere) throw fault
  }
}
