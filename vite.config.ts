import { defineConfig } from 'vite'

export default defineConfig({
  // The folder with the resources is served beside the program, never copied into it.
  publicDir: false,
  // A build plays from any folder of a web server.
  base: './',
  logLevel: 'warn',
  build: {
    target: 'es2022',
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 1000,
    rolldownOptions: { input: ['index.html', 'phone.html', 'offline.html'] },
  },
})
