// The client as browsers load it. Each state of the sources has a folder of its own: what is built already is not
// built again, and nobody pulls the files away from under a service that runs.
import { createHash, randomUUID } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, utimesSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { root } from './setup.mjs'

const SOURCES = ['src', 'assets', 'data', 'public', 'tools', 'index.html', 'vite.config.ts', 'package-lock.json']
const KEPT = 20 // builds: the service of an old one may still run

/** The folder with the built client. Testers get tools that players don't: the mode says who it is for. */
export async function builtClient(mode = 'production') {
  const dist = join(root, 'dist')
  const folder = join(dist, `client-${hashOf(SOURCES)}${mode === 'production' ? '' : `-${mode}`}`)
  if (existsSync(folder)) {
    try {
      utimesSync(folder, new Date(), new Date())
    } catch {
      // another user has built it: it may be forgotten sooner
    }
    return folder
  }
  console.log('Building the client …')
  const { build } = await import('vite')
  const { NODE_ENV } = process.env
  process.env.NODE_ENV = 'production' // whoever asks: tests have another
  const unfinished = `${folder}-${randomUUID().slice(0, 8)}`
  try {
    await build({ root, mode, logLevel: 'error', build: { outDir: unfinished, emptyOutDir: true } })
    renameSync(unfinished, folder)
  } catch (error) {
    if (!existsSync(folder)) throw error // else someone was faster
  } finally {
    if (NODE_ENV) process.env.NODE_ENV = NODE_ENV
    else delete process.env.NODE_ENV
    rmSync(unfinished, { recursive: true, force: true })
  }
  forgetOld(dist)
  return folder
}

function hashOf(sources) {
  const hash = createHash('sha256')
  const add = path => {
    const file = join(root, path)
    if (!existsSync(file) || path.endsWith('.test.ts')) return
    if (statSync(file).isDirectory()) for (const name of readdirSync(file).sort()) add(join(path, name))
    else hash.update(`${path}\n`).update(readFileSync(file))
  }
  sources.forEach(add)
  return hash.digest('hex').slice(0, 12)
}

function forgetOld(dist) {
  const builds = readdirSync(dist).filter(name => name.startsWith('client-'))
  // one that another process just builds may have got its name meanwhile
  const age = name => statSync(join(dist, name), { throwIfNoEntry: false })?.mtimeMs ?? 0
  builds.sort((a, b) => age(b) - age(a))
  for (const name of builds.slice(KEPT)) rmSync(join(dist, name), { recursive: true, force: true })
}

if (process.argv[1] === fileURLToPath(import.meta.url)) await builtClient()
