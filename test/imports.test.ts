import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'
import { expect, test } from 'vitest'

/** The calls into a phone's shell. */
const SHELL = 'src/reflectionCallStaticMethod'

/**
 * Which folders a folder may import from, each only from those above it. The longest matching row counts.
 * Types alone may also come from the folders behind the bar.
 */
const ALLOWED: Record<string, string> = {
  'src/engine': '',
  'src/release': '',
  'src/platform': '| src/release',
  'src/lib': 'src/engine src/platform',
  'src/slotgame': 'src/lib src/engine | src/platform',
  'src/slotgame/math': 'src/slotgame/protocol',
  'src/slotui': 'src/slotgame src/lib src/engine',
  'src/slotlib': 'src/slotui src/slotgame src/lib src/engine | src/platform',
  'src/QVR': 'src/slotui src/slotlib src/slotgame src/lib src/engine',
  'src/model': 'src/lib src/engine src/platform | src/PlatformIF',
  'src/assetsmanager': `src/model src/lib src/platform ${SHELL} | src/PlatformIF`,
  'src/ui': 'src/assetsmanager src/model src/slotui src/slotgame src/lib src/engine src/platform | src/PlatformIF',
  'src/login': `src/ui src/assetsmanager src/model src/lib src/engine src/platform src/build_setting ${SHELL} | src/application src/PlatformIF`,
  'src/lobby': `src/ui src/assetsmanager src/model src/slotui src/slotlib src/slotgame src/lib src/engine ${SHELL} | src/application src/login`,
  server: 'src/slotgame/math src/slotgame/protocol src/platform src/QVR src/model/g_variable | src/model',
  // Pictures are drawn by the tables of a game, or of what several games share.
  art: 'src/slotgame/math src/slotlib/jp414/resource src/lib/number_cells src/QVR src/engine/packing | src/engine src/slotgame src/slotui',
}

/** `import()` of a whole game is the one way from the lobby into a game. */
const LAZY = /^src\/lobby\//

function* sources(folder: string): Generator<string> {
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const path = join(folder, entry.name)
    if (entry.isDirectory()) yield* sources(path)
    else if (/\.ts$/.test(path) && !/\.test\.ts$/.test(path)) yield path
  }
}

function ruleFor(file: string): [string, string] | undefined {
  return Object.entries(ALLOWED)
    .filter(([folder]) => (folder === 'src/QVR' ? file.startsWith('src/QVR-APP-') : file.startsWith(`${folder}/`)))
    .sort((a, b) => b[0].length - a[0].length)[0]
}

test('folders import in one direction only', () => {
  const faults: string[] = []
  for (const file of ['src', 'server', 'art'].flatMap((folder) => [...sources(folder)])) {
    const rule = ruleFor(file)
    if (!rule) continue
    const [own, allowed] = rule
    const [all = '', typesOnly = ''] = allowed.split('|').map((part) => part.trim())
    const text = readFileSync(file, 'utf8')
    for (const [, typed, lazy, target] of text.matchAll(
      /(?:^(?:import|export) (type )?[^'"]*?from |(\bimport\()|^import )['"](\.[^'"]+)['"]/gm,
    )) {
      const path = relative('.', join(dirname(file), target))
      const within = (folders: string) =>
        folders
          .split(' ')
          .some(
            (folder) =>
              folder &&
              (path.startsWith(`${folder}/`) ||
                path === folder ||
                (folder === 'src/QVR' && /^src\/QVR-APP-\d+\/(rules|resource)/.test(path))),
          )
      const ownFolder = own === 'src/QVR' ? file.split('/').slice(0, 2).join('/') : own
      if (path.startsWith(ownFolder) || within(all) || (typed && within(typesOnly))) continue
      if (lazy && LAZY.test(file) && path.startsWith('src/QVR-APP-')) continue
      faults.push(`${file} imports ${path}`)
    }
  }
  expect(faults).toEqual([])
})

test('no folder uses one below it', () => {
  const rows = Object.keys(ALLOWED)
  const upwards = rows.filter((row, i) => ALLOWED[row]!.split(/[ |]+/).some((used) => rows.indexOf(used) >= i))
  expect(upwards).toEqual([])
})

test('only the engine imports the renderer', () => {
  const others = [...sources('src')].filter(
    (file) => !file.startsWith('src/engine/') && /from 'pixi\.js/.test(readFileSync(file, 'utf8')),
  )
  expect(others).toEqual([])
})
