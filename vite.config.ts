import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'
import { agreements } from './tools/agreements.ts'
import { assets } from './tools/assets.ts'

const system = /(?:from '#|\/src\/)(advisor|pets|shop|activities|profile|modes\/\w+|debug)\//

/**
 * Few scripts, each whole: a line with a long way asks dearly for every file. One for each bundle of figures, one for the
 * screens of each system that home doesn't need at once, and one for each top folder of all else.
 */
function scriptOf(file: string): string | null {
  const [, folder, path] = file.match(/\/src\/(\w+)\/(.+)\.tsx?$/) ?? []
  if (!folder || !path) return null
  const bundle = path.match(/@(\w+)\//)?.[1]
  const own = (folder === 'prefabs' ? readFileSync(file, 'utf8') : file).match(system)?.[1]?.replace('modes/', '')
  if (bundle ?? own) return (bundle ?? own)!
  if (folder !== 'prefabs') return together[folder] ?? null
  return path.split('/')[0]!
}
/** What the loading screen needs comes with the page; the game follows behind it. */
const together: Record<string, string> = {
  engine: 'engine',
  shared: 'framework',
  framework: 'framework',
  app: 'app',
  game: 'game',
  fight: 'fight',
  home: 'home',
}

/** Built pages load scripts in a way of their own, which says why. */
const scripts = {
  name: 'scripts',
  enforce: 'pre' as const,
  resolveId: (id: string) =>
    id === '\0vite/preload-helper.js' ? fileURLToPath(new URL('src/render/scripts.ts', import.meta.url)) : undefined,
}

/** Browsers that can draw the game take woff2: the older files that font packages name beside it stay out of the build. */
const fonts = {
  name: 'fonts',
  enforce: 'pre' as const,
  transform: (code: string, id: string) =>
    id.endsWith('.css') ? code.replace(/,\s*url\([^)]+\.woff\) format\('woff'\)/g, '') : undefined,
}

export default defineConfig({
  plugins: [agreements(), assets(), scripts, fonts],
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
