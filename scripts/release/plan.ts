import { readdir, readFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { CHAPTERS, STREET } from '../../server/lobby/games'
import { GAMES } from '../../src/lobby/games'
import { ThemeLayer } from '../../src/lobby/ly_theme'
import { PAGES } from '../../src/lobby/pages'
import { loginRes, onDemand } from '../../src/login/login_resource'
import { withSlotResources } from '../../src/slotui/slot_resource'
import { lobbyres, logoOf, panelRes, playRes, uprightRes } from '../../src/ui/resource'

/** What travels together, in the order in which it is needed. Paths are below `res/`. */
export interface PackPlan {
  /** Folders that it brings, and single files from elsewhere. */
  brings: Set<string>
  files: string[]
  /** What the first look does without: it has a pack of its own, which comes when it is asked for. */
  later: string[]
}

/** The numbers of the chapters that can be entered. */
const chapters = CHAPTERS.flatMap((open, i) => (open ? [i + 1] : []))

/** What is seen or heard first and lies elsewhere also travels with these folders. */
const ALSO: Record<string, readonly string[]> = {
  launch: [...['lilita', 'titan', 'baloo'].map((name) => `font/${name}.woff2`), loginRes.BtnClick1, loginRes.BtnClick2],
  lobby: ['map/mapbin.bin', lobbyres.EnterClick!],
  panel: [panelRes.coin!],
  ...Object.fromEntries(chapters.map((c) => [`lobby/street${c}`, STREET.slice(c * 10 - 10, c * 10 - 7).map(logoOf)])),
}

/** What games show of the panels comes with all else that they share. */
const SHARED: readonly string[] = Object.values(playRes)
/** Hardly anybody sees these. */
const ALONE: readonly string[] = onDemand.map((key) => loginRes[key])

/** Divides the files of a resource folder into packs, by the tables that name them. */
export async function planPacks(res: string): Promise<Map<string, PackPlan>> {
  const all = new Set((await readdir(res, { recursive: true })).filter((path) => /\.(?!md)\w+$/.test(path)))
  const packs = new Map<string, PackPlan>()
  const planned = new Set<string>()

  const add = async (path: string, later = false): Promise<void> => {
    if (planned.has(path) || !all.has(path)) return
    planned.add(path)
    const { pack, key } = placeOf(path)
    const plan = packs.get(pack) ?? { brings: new Set(), files: [], later: [] }
    packs.set(pack, plan)
    plan.brings.add(key)
    plan[later ? 'later' : 'files'].push(path)
    for (const part of await partsOf(join(res, path))) await add(join(dirname(path), part), later)
  }

  const street = new Set(Object.keys(lobbyres).filter((key) => /^bg\d/.test(key)))
  for (const table of [loginRes, panelRes, playRes]) for (const path of Object.values(table)) await add(path)
  for (const path of Object.values(uprightRes)) await add(path, true)
  for (const [key, path] of Object.entries(lobbyres)) if (!street.has(key)) await add(path)
  for (const chapter of chapters) {
    for (const key of ThemeLayer.firstKeys(chapter)) await add(lobbyres[key]!)
    for (const key of ThemeLayer.keys(chapter)) await add(lobbyres[key]!, true)
  }
  for (const id of STREET) await add(logoOf(id))
  for (const { load } of Object.values(GAMES)) {
    const { res: files, upright = [], soon = [], later = [] } = withSlotResources((await load()).game)
    const after = [...upright, ...soon, ...later]
    for (const [key, path] of Object.entries(files)) if (!after.includes(key)) await add(path)
    for (const key of after) await add(files[key]!, true)
  }
  for (const { load } of Object.values(PAGES))
    for (const path of Object.values((await load()).page.res ?? {})) await add(path)
  // What no table names comes last; of what games share, no game has that yet.
  for (const path of all) if (!path.startsWith('slotui/')) await add(path, packs.has(placeOf(path).pack))
  for (const [name, paths] of Object.entries(ALSO)) {
    const { brings, files } = packs.get(name)!
    files.push(...paths)
    for (const path of paths) {
      packs.get(placeOf(path).pack)!.brings.delete(path)
      brings.add(path)
    }
  }
  return packs
}

/** The pack of a file, and under which name a page finds it: that of its folder, or its own. */
function placeOf(path: string): { pack: string; key: string } {
  if (SHARED.includes(path)) return { pack: 'slotui', key: path }
  if (ALONE.includes(path)) return { pack: path.slice(0, path.lastIndexOf('.')), key: path }
  const folder = path.slice(0, path.indexOf('/'))
  if (path === logoOf(folder)) return { pack: 'posters', key: path }
  // Music is long, and comes after everything else.
  if (/background\d*\.mp3$/i.test(path)) return { pack: path.slice(0, -4), key: path }
  const shared = /^slotui\/\w+\/jp414(?=\/)/.exec(path)?.[0]
  if (shared) return { pack: 'jp414', key: shared }
  const inner = /^(lobby\/street\d|sound\/[^/]+)(?=\/)/.exec(path)?.[0] ?? folder
  return { pack: inner, key: inner }
}

/** Files beside a file that are nothing without it. */
async function partsOf(file: string): Promise<string[]> {
  const kind = /\.(sheet|skel|particles)\.json$/.exec(file)?.[1]
  if (!kind) return []
  const { pages, sheet, picture } = JSON.parse(await readFile(file, 'utf8'))
  return kind === 'sheet' ? pages : [kind === 'skel' ? sheet : picture]
}
