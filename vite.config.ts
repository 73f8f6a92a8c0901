import { defineConfig } from 'vite'

export default defineConfig({
  // The folder with the resources is served beside the program, never copied into it.
  publicDir: false,
  logLevel: 'warn',
  build: {
    target: 'es2022',
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 1000,
    rolldownOptions: { input: ['index.html', 'phone.html', 'offline.html'] },
  },
})
