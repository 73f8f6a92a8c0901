import { type Browser, chromium } from 'playwright-core'

/** Chromium without a window, drawing by software. `CHROMIUM` names another one than the system's. */
export function openChromium(): Promise<Browser> {
  return chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: ['--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--no-sandbox'],
  })
}
