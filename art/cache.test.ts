/*
 * Checks that a version follows a module's imports, using three small files in a temporary folder.
 */
import { mkdtempSync, utimesSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { versionOf } from './cache'

test('changed art is drawn anew, with all that uses it and nothing else', () => {
  const folder = mkdtempSync(join(tmpdir(), 'art-'))
  let minute = 0
  const write = (name: string, text: string) => {
    writeFileSync(join(folder, name), text)
    // Versions reread a file only when its time differs. Real times of two quick writes could be
    // equal, so each write is set a full minute after the last.
    utimesSync(join(folder, name), ++minute * 60, minute * 60)
  }
  const versions = () => ['fox.ts', 'owl.ts'].map((name) => versionOf([join(folder, name)]))
  write('fox.ts', "import { fur } from './theme'")
  write('owl.ts', 'export const feathers = 3')
  write('theme.ts', "export const fur = 'red'")
  const [fox, owl] = versions()
  expect(versions()).toEqual([fox, owl])
  write('theme.ts', "export const fur = 'white'")
  expect(versions()).toEqual([expect.not.stringMatching(fox!), owl])
})
