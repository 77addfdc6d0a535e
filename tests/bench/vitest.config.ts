import { defineConfig } from 'vitest/config'
import game from '../../vite.config.ts'

/** As the game's tests run, but only what is measured. */
export default defineConfig({
  ...game,
  test: { include: ['tests/bench/*.bench.ts'], setupFiles: ['src/files.ts'] },
})
