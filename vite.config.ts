import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'
import { agreements } from './tools/agreements.ts'
import { assets } from './tools/assets.ts'
import { fonts } from './tools/fonts.ts'
import { packs } from './tools/packs.ts'

/** Few scripts: a line with a long way asks dearly for every file. `packs` gives each system's screens one. */
const groups = [
  { name: 'pixi', test: /node_modules/, tags: ['$initial' as const] },
  { name: 'start', test: /\/src\/|virtual:/, tags: ['$initial' as const] },
  { name: 'game', test: /\/src\/(game|fight|home)\// },
  { name: 'shared', test: /\/src\/(?!render)/, minShareCount: 2 },
]

/** Built pages load scripts in a way of their own, which says why. */
const scripts = {
  name: 'scripts',
  enforce: 'pre' as const,
  resolveId: (id: string) =>
    id === '\0vite/preload-helper.js' ? fileURLToPath(new URL('src/render/scripts.ts', import.meta.url)) : undefined,
}

export default defineConfig({
  plugins: [agreements(), assets(), fonts(), packs(), scripts],
  resolve: { conditions: ['default'] },
  oxc: { jsx: { runtime: 'automatic', importSource: '#engine' } },
  build: {
    outDir: 'dist',
    target: 'es2022',
    modulePreload: { polyfill: false },
    rolldownOptions: {
      output: {
        strictExecutionOrder: true,
        codeSplitting: { groups, includeDependenciesRecursively: false },
      },
    },
  },
  test: {
    // Tests of the game wait for no real time: this ends only one that hangs, however busy the machine is.
    testTimeout: 300_000,
    hookTimeout: 300_000,
    // Keeps compiled modules between runs. It leaves out files with "import.meta.glob(", but not "import.meta.glob<".
    experimental: { fsModuleCache: true },
    projects: [
      {
        extends: true,
        test: {
          name: 'game',
          include: ['src/**/*.test.ts', 'tests/whole/**/*.test.ts'],
          setupFiles: ['src/files.ts', 'tests/dice.ts'],
        },
      },
      // needs nothing of the scene
      { extends: true, test: { name: 'service', include: ['{service,data,tools}/**/*.test.ts'] } },
      // last and one by one: a browser without a graphics card needs every core, and its time
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          testTimeout: 900_000, // a chapter takes minutes on a busy machine
          fileParallelism: false,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
})
