// Type check, lint and tests; `npm test -- src/fight` runs only the tests that lie there.
import { spawnSync } from 'node:child_process'

const only = process.argv.slice(2)
const run = (command, ...args) => {
  const { status } = spawnSync('npx', [command, ...args], { stdio: 'inherit' })
  if (status) process.exit(status)
}

if (!only.length) {
  for (const config of ['tsconfig.json', 'tsconfig.browser.json', 'tsconfig.node.json']) run('tsc', '-p', config)
  run('biome', 'check', '.')
}
run('vitest', 'run', ...only)
