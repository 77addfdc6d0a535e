// What a fresh machine lacks. Each command of the project calls this first; nothing here needs a package.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))
const OLDEST_NODE = [20, 19]

/** Ends the command with one sentence that tells what to do. */
export function stop(sentence) {
  console.error(sentence)
  process.exit(1)
}

/** The packages that the lock file names, in just those versions. */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number)
  if (major < OLDEST_NODE[0] || (major === OLDEST_NODE[0] && minor < OLDEST_NODE[1])) {
    stop(
      `Node ${OLDEST_NODE.join('.')} or newer is needed, this is ${process.versions.node}: get it from https://nodejs.org`,
    )
  }
  if (!missingPackage()) return
  console.log('Installing packages …')
  // --include=dev: a server's NODE_ENV=production would leave out what builds the game
  const { status } = spawnSync('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  })
  if (status || missingPackage()) stop('The packages could not be installed: see above, then try again.')
}

function missingPackage() {
  const there = packagesIn('node_modules/.package-lock.json')
  return Object.entries(packagesIn('package-lock.json')).find(
    // an optional one may be for other machines
    ([path, { version, optional }]) => path && !optional && there[path]?.version !== version,
  )
}

function packagesIn(file) {
  const path = join(root, file)
  return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')).packages : {}
}

const CHROMIUM = ['chromium', 'chromium-browser', 'google-chrome', 'chrome']

/** The browser that tests drive: the one that CHROMIUM names, one on the PATH, or Debian's where we may install it. */
export function findChromium() {
  const find = () => process.env.CHROMIUM || onPath(CHROMIUM)
  if (find() || !onPath(['apt-get']) || process.getuid?.() !== 0) return find()
  console.log('Installing Chromium …')
  const options = { stdio: ['ignore', 'ignore', 'inherit'], env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } }
  spawnSync('apt-get', ['update', '-q'], options)
  spawnSync('apt-get', ['install', '-qy', '--no-install-recommends', 'chromium'], options)
  return find()
}

export const howToGetChromium =
  'The browser tests need Chromium: install it (on Debian "sudo apt install chromium") or name yours in the variable CHROMIUM.'

function onPath(names) {
  const folders = (process.env.PATH ?? '').split(delimiter)
  for (const name of names) {
    const found = folders.map(folder => join(folder, name)).find(existsSync)
    if (found) return found
  }
}
