import { readdir, readFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { STREET } from '../../server/lobby/games'
import { GAMES } from '../../src/lobby/games'
import { PAGES } from '../../src/lobby/pages'
import { loginRes } from '../../src/login/login_resource'
import { withSlotResources } from '../../src/slotui/slot_resource'
import { lobbyres, logoOf, panelRes, uprightRes } from '../../src/ui/resource'

/** What travels together, in the order in which it is needed. Paths are below `res/`. */
export interface PackPlan {
  /** Folders that it brings, and single files from elsewhere. */
  brings: Set<string>
  files: string[]
  /** What the first look does without: it has a pack of its own, which comes when it is asked for. */
  later: string[]
}

/** Strips of a street that are seen before it moves, and its houses. */
const SEEN_STRIPS = 5
const SEEN_HOUSES = 3
/** Games of a street. */
const HOUSES = 10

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

  for (const table of [loginRes, FONTS, panelRes]) for (const path of Object.values(table)) await add(path)
  for (const path of Object.values(uprightRes)) await add(path, true)
  for (const path of byPlace(Object.values(lobbyres))) await add(path, stripOf(path) >= SEEN_STRIPS)
  for (const [i, id] of STREET.entries()) await add(logoOf(id), i % HOUSES >= SEEN_HOUSES)
  for (const load of Object.values(GAMES)) {
    const { res: files, later = [] } = withSlotResources((await load()).game)
    for (const [key, path] of Object.entries(files)) if (!later.includes(key)) await add(path)
    for (const key of later) await add(files[key]!, true)
  }
  for (const { load } of Object.values(PAGES))
    for (const path of Object.values((await load()).page.res ?? {})) await add(path)
  for (const path of all) await add(path)
  return packs
}

/** Every page has them. */
const FONTS = ['lilita', 'titan', 'baloo'].map((name) => `font/${name}.woff2`)

/** The pack of a file, and under which name a page finds it: that of its folder, or its own. */
function placeOf(path: string): { pack: string; key: string } {
  const [folder = '', second = ''] = path.split('/')
  // The first click sounds at once.
  if (/BtnClick[12]\.mp3$/.test(path) && second === 'sfx') return { pack: 'launch', key: path }
  if (folder === 'font') return { pack: 'launch', key: folder }
  // What hangs on a house comes with its street.
  if (path === logoOf(folder))
    return { pack: `lobby/street${Math.floor(STREET.indexOf(folder) / HOUSES) + 1}`, key: path }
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

/** A street is seen from its left end, and the pavement before what is far. */
function byPlace(paths: readonly string[]): string[] {
  return [...paths].sort((a, b) => stripOf(a) - stripOf(b))
}

/** Where a strip of a street lies, counted from what is seen first. */
function stripOf(path: string): number {
  const [, layer, number] = /(far|middle|near)_(\d+)/.exec(path) ?? []
  return layer ? Number(number) - { far: 3, middle: 2, near: 1 }[layer as 'far'] : 0
}
