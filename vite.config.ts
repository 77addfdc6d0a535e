import { defineConfig } from 'vitest/config'

export default defineConfig({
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
