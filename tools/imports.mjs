// Who may import whom: node tools/imports.mjs. `import type` is free, since nothing of it is left in the running game.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path/posix'
import { fileURLToPath } from 'node:url'

const screens = ['home', 'advisor', 'pets', 'shop', 'activities', 'profile', 'modes']

/** Each folder may import itself, these, and all that these may import. */
const layers = {
  engine: [],
  shared: [],
  pictures: [],
  sounds: [],
  render: ['engine'],
  framework: ['engine', 'shared'],
  app: ['framework'],
  game: ['app'],
  fight: ['game'],
  ...Object.fromEntries(screens.map(folder => [folder, ['game']])),
  debug: ['fight', ...screens],
  prefabs: ['fight', 'debug', ...screens],
  data: ['shared'],
  service: ['data'],
}
/** The game's words stand on nothing, and these use them too. */
const words = /^src\/game\/(gb|constants\/\w+)\.ts$/
const speakers = ['app', 'data', 'service']
const drawing = /^(three|pixi\.js|@pixi)(\/|$)/
/** Who fills the two objects that everybody reads. */
const fillers = { kv: /framework\/(Kavrel|MainBase)\.ts$/, gb: /game\/Globals\.ts$/ }

const imports = /^(?:import|export)\s+(?!type\b)(?:(?:[\w$*\s,]|\{[^}]*\})+?from\s*)?'([^']+)'/gm
const fillings = /^\s*(kv|gb)\.(\w+) = /gm

/** Whatever breaks the rules, in sentences. `files`: texts by path; `names`: "imports" of package.json. */
export function faultsIn(files, names) {
  const faults = []
  const wanted = new Map()
  for (const [path, text] of files) {
    const folder = folderOf(path)
    const found = new Set()
    for (const [, name] of text.matchAll(imports)) {
      if (drawing.test(name) && folder !== 'render') faults.push(`${path}: ${name} is for src/render/ alone`)
      const target = findFile(name, path, files, names)
      if (!target) continue
      found.add(target)
      if (folder && !mayImport(folder, target)) {
        faults.push(`${path}: ${folder}/ may not import ${target}; a type may, else go by name, key or event`)
      }
    }
    wanted.set(path, found)
    for (const [, object, field] of text.matchAll(fillings)) {
      if (!fillers[object].test(path))
        faults.push(`${path}: ${object}.${field} is filled by ${fillers[object].source} alone`)
    }
  }
  return [...faults, ...circlesIn(wanted)]
}

/** The folder whose rules hold; none for the files in src/ itself, which open the doors. */
const folderOf = path => path.match(/^(?:src\/)?(?!src\/)(\w+)\//)?.[1]

function mayImport(folder, target) {
  const reaches = from => from === folderOf(target) || layers[from]?.some(reaches)
  return reaches(folder) || (speakers.includes(folder) && words.test(target))
}

/** The file behind a name, or nothing for packages. */
function findFile(name, from, files, names) {
  let path = name.startsWith('.') ? join(dirname(from), name) : names[name]
  for (const [pattern, place] of Object.entries(names)) {
    const [start] = pattern.split('*')
    if (!path && pattern.endsWith('*') && name.startsWith(start)) path = place.replace('*', name.slice(start.length))
  }
  path &&= join(path)
  return ['', '.ts', '.tsx', '/index.ts'].map(end => path + end).find(each => files.has(each))
}

/** Each circle once, from the file where it was entered. */
function circlesIn(wanted) {
  const circles = []
  const done = new Set()
  const way = []
  const visit = path => {
    if (way.includes(path)) return void circles.push([...way.slice(way.indexOf(path)), path])
    if (done.has(path)) return
    done.add(path)
    way.push(path)
    for (const next of wanted.get(path) ?? []) visit(next)
    way.pop()
  }
  for (const path of wanted.keys()) visit(path)
  return circles.map(circle => `a circle: ${circle.join(' → ')}`)
}

function readSources(root) {
  const files = new Map()
  for (const folder of ['src', 'service', 'data']) {
    for (const entry of readdirSync(join(root, folder), { recursive: true, withFileTypes: true })) {
      const path = join(entry.parentPath, entry.name)
      if (/(?<!\.test|\.d)\.tsx?$/.test(path)) files.set(path.slice(join(root, '/').length), readFileSync(path, 'utf8'))
    }
  }
  return files
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const root = fileURLToPath(new URL('..', import.meta.url))
  const faults = faultsIn(readSources(root), JSON.parse(readFileSync(join(root, 'package.json'))).imports)
  for (const fault of faults) console.error(fault)
  process.exitCode = faults.length ? 1 : 0
}
