import { defineConfig } from 'vitest/config'
import { assets } from './tools/assets.ts'

export default defineConfig({
  plugins: [assets()],
  resolve: { conditions: ['default'] },
  oxc: { jsx: { runtime: 'automatic', importSource: '#engine' } },
  build: { outDir: 'dist', target: 'es2022' },
  test: {
    projects: [
      {
        extends: true,
        test: { name: 'game', include: ['src/**/*.test.ts', 'tests/whole/**/*.test.ts'], setupFiles: ['src/files.ts'] },
      },
      // needs nothing of the scene
      { extends: true, test: { name: 'service', include: ['{service,data,tools}/**/*.test.ts'] } },
    ],
  },
})
