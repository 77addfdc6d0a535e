// npm test: types, lint, import rules, all tests, the production build, and the game in a browser.
// npm test -- src/fight: only the tests that lie there; with --types, types and lint of all files before.
import { spawn } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync, statSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { findChromium, howToGetChromium, installPackages, root } from './setup.mjs'

const given = process.argv.slice(2)
const places = given
  .filter(each => each !== '--types')
  .map(place => (isFolder(place) ? `${place.replace(/\/$/, '')}/` : place))
const notes = mkdtempSync(join(tmpdir(), 'test-'))
let passed = 0
let failed = 0

installPackages()
const wantsBrowser =
  !places.length || places.some(place => place.startsWith('tests/browser') || 'tests/browser/'.startsWith(place))
const chromium = wantsBrowser ? findChromium() : undefined
const without = []
if (wantsBrowser && !chromium) {
  console.error(howToGetChromium)
  failed++
  without.push('--project=!browser', '--passWithNoTests')
}

const types = 'node_modules/typescript/bin/tsc'
const ofAllFiles = () => [
  check('types of all files', types, '-p', 'tsconfig.node.json'),
  check('lint', 'node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings', '.'),
]

if (places.length) {
  if (given.includes('--types')) await Promise.all(ofAllFiles())
  await tests([...places, ...without])
} else {
  await Promise.all([
    check('types of the game', types, '-p', 'tsconfig.json'),
    check('types of what draws', types, '-p', 'tsconfig.browser.json'),
    ...ofAllFiles(),
    check('import rules', 'tools/imports.mjs'),
    check('production build', 'tools/build.mjs'),
  ])
  await tests(without)
}

rmSync(notes, { recursive: true, force: true })
console.log(`${passed} passed, ${failed} failed`)
process.exitCode = failed ? 1 : 0

/** One of ours or of the packages, as a process of its own; it speaks up only when something is wrong. */
async function check(name, script, ...args) {
  const begun = Date.now()
  const { status, said } = await run([script, ...args], 'pipe')
  console.log(`${status ? 'FAILED' : 'ok'}  ${name}, ${((Date.now() - begun) / 1000).toFixed(1)} s`)
  if (status) {
    console.log(said)
    failed++
  } else passed++
}

async function tests(args) {
  const file = join(notes, 'results.json')
  rmSync(file, { force: true })
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${file}`]
  const { status } = await run(['node_modules/vitest/vitest.mjs', 'run', ...reporters, ...args], 'inherit')
  const results = readResults(file)
  passed += results.numPassedTests
  // a file that can't be loaded has no tests that could fail
  failed += results.numFailedTests || (status ? 1 : 0)
}

function run(command, output) {
  const child = spawn(process.execPath, command, {
    cwd: root,
    stdio: ['ignore', output, output],
    env: { ...process.env, ...(chromium ? { CHROMIUM: chromium } : {}) },
  })
  let said = ''
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', text => (said += text))
  return new Promise(resolve => child.on('close', status => resolve({ status: status ?? 1, said })))
}

function readResults(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'))
  } catch {
    return { numPassedTests: 0, numFailedTests: 0 }
  }
}

function isFolder(place) {
  return statSync(join(root, place), { throwIfNoEntry: false })?.isDirectory()
}
