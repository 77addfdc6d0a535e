import { defineConfig } from 'vitest/config'
import { assets } from './tools/assets.ts'

/** One script for each bundle and each top folder of the prefabs. */
function scriptOf(file: string): string | null {
  const [, path] = file.match(/\/src\/prefabs\/(.+)\.tsx$/) ?? []
  return path ? (path.match(/@(\w+)\//)?.[1] ?? path.split('/')[0]!) : null
}

export default defineConfig({
  plugins: [assets()],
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
