import { defineConfig } from 'vitest/config'

/** Tests that draw on all cores, or play in a real browser: one after the other, and with more time. */
const heavy = [
  'test/browser*.test.ts',
  'test/indexed.test.ts',
  'test/phone_sound.test.ts',
  'src/platform/phone.test.ts',
  'test/preview/*.test.ts',
  'art/threads.test.ts',
]
const all = ['{src,server,art,test,scripts}/**/*.test.ts']

export default defineConfig({
  test: {
    // No module keeps state, so files needn't be kept apart, and each is loaded once.
    isolate: false,
    // Before they begin, tests build, draw, start servers and log in, many at a time.
    hookTimeout: 120_000,
    onConsoleLog: (line) => !line.startsWith('DBGLOG:'),
    projects: [
      {
        extends: true,
        test: { name: 'unit', include: all, exclude: heavy, setupFiles: 'test/setup.ts', testTimeout: 20_000 },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: heavy,
          globalSetup: 'test/chromium.ts',
          fileParallelism: false,
          sequence: { groupOrder: 1 },
          testTimeout: 60_000,
        },
      },
    ],
  },
})
