// node tools/run.mjs FILE [options]: runs a TypeScript file of ours. It sees the options as if Node ran it.
import { resolve } from 'node:path'
import { withModule } from './modules.mjs'
import { installPackages } from './setup.mjs'

const [, , file, ...options] = process.argv
if (!file) {
  console.error('Which file? node tools/run.mjs FILE [options]')
  process.exit(1)
}
installPackages()
process.argv = [process.argv[0], resolve(file), ...options]
await withModule(resolve(file))
