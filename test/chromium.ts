import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { homedir } from 'node:os'
import { delimiter, join } from 'node:path'
import { type Browser, chromium } from 'playwright-core'

const { env } = process

const onPath = (name: string) => (env.PATH ?? '').split(delimiter).map((folder) => join(folder, name))
const onMac = (name: string) =>
  ['/Applications', join(homedir(), 'Applications')].map((folder) => join(folder, `${name}.app/Contents/MacOS/${name}`))
const onWindows = (name: string) =>
  [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA].flatMap((folder) =>
    folder ? join(folder, name, 'Application/chrome.exe') : [],
  )

/** The system's Chromium or Chrome. `CHROMIUM` names another one. */
function findChromium(): string | undefined {
  const places = [
    ...['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'].flatMap(onPath),
    ...['Chromium', 'Google Chrome'].flatMap(onMac),
    ...['Chromium', 'Google/Chrome'].flatMap(onWindows),
  ]
  return env.CHROMIUM ?? places.find(existsSync)
}

const MISSING =
  'There is no Chromium or Chrome here. Install one (on Debian: apt-get install chromium), or name it in CHROMIUM.'

/** Chromium without a window, drawing by software. */
export async function openChromium(): Promise<Browser> {
  const executablePath = findChromium()
  if (!executablePath) throw new Error(MISSING)
  return chromium.launch({
    executablePath,
    args: ['--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--no-sandbox'],
  })
}

/** Before the first test that plays in a browser. Who is root, as in a container, gets one where there is none. */
export function setup(): void {
  if (findChromium()) return
  if (process.getuid?.() !== 0 || !onPath('apt-get').some(existsSync)) return console.warn(MISSING)
  console.log('Installing Chromium for the tests that play in a browser ...')
  const aptGet = (...order: string[]) =>
    execFileSync('apt-get', ['-qy', ...order], { env: { ...env, DEBIAN_FRONTEND: 'noninteractive' }, stdio: 'pipe' })
  try {
    aptGet('update')
    aptGet('install', '--no-install-recommends', 'chromium')
  } catch (error) {
    // Only the tests that need it fail.
    console.warn((error as Error).message)
  }
}
