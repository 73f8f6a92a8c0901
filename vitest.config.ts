import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    include: ['{src,server,art,test,scripts}/**/*.test.ts'],
    testTimeout: 20_000,
  },
})
