import { defineConfig } from 'vitest/config'
import { assets } from './tools/assets.ts'

export default defineConfig({
  plugins: [assets()],
  resolve: { conditions: ['default'] },
  build: { outDir: 'dist', target: 'es2022' },
  test: {
    include: [
      'src/**/*.test.ts',
      'service/**/*.test.ts',
      'data/**/*.test.ts',
      'tools/**/*.test.ts',
      'tests/whole/**/*.test.ts',
    ],
    setupFiles: ['src/files.ts'],
  },
})
