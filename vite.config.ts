import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'
import { agreements } from './tools/agreements.ts'
import { assets } from './tools/assets.ts'

const systems = /from '#(advisor|pets|shop|activities|profile|modes\/\w+|debug)\//

/**
 * One script for each bundle of figures, for the screens of each system that home doesn't need at once, and for each top
 * folder of the other prefabs.
 */
function scriptOf(file: string): string | null {
  const [, path] = file.match(/\/src\/prefabs\/(.+)\.tsx$/) ?? []
  if (!path) return null
  const bundle = path.match(/@(\w+)\//)?.[1]
  return bundle ?? readFileSync(file, 'utf8').match(systems)?.[1]?.replace('modes/', '') ?? path.split('/')[0]!
}

/** Built pages load scripts in a way of their own, which says why. */
const scripts = {
  name: 'scripts',
  enforce: 'pre' as const,
  resolveId: (id: string) =>
    id === '\0vite/preload-helper.js' ? fileURLToPath(new URL('src/render/scripts.ts', import.meta.url)) : undefined,
}

export default defineConfig({
  plugins: [agreements(), assets(), scripts],
  resolve: { conditions: ['default'] },
  oxc: { jsx: { runtime: 'automatic', importSource: '#engine' } },
  build: {
    outDir: 'dist',
    target: 'es2022',
    rolldownOptions: {
      output: {
        strictExecutionOrder: true,
        codeSplitting: { groups: [{ name: scriptOf, includeDependenciesRecursively: false }] },
      },
    },
  },
  test: {
    // Tests of the game wait for no real time: this ends only one that hangs, however busy the machine is.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // Keeps compiled modules between runs. It leaves out files with "import.meta.glob(", but not "import.meta.glob<".
    experimental: { fsModuleCache: true },
    projects: [
      {
        extends: true,
        test: { name: 'game', include: ['src/**/*.test.ts', 'tests/whole/**/*.test.ts'], setupFiles: ['src/files.ts'] },
      },
      // needs nothing of the scene
      { extends: true, test: { name: 'service', include: ['{service,data,tools}/**/*.test.ts'] } },
      // last and one by one: a browser without a graphics card needs every core, and its time
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          testTimeout: 120_000,
          fileParallelism: false,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
})
