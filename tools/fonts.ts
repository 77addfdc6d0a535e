// The letters that the game writes, cut out of the whole fonts into a few files by when they are needed: `virtual:fonts`.
// Letters that only players type come from the whole fonts, which lie in slices: `virtual:fonts/whole`.
import { execFile } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { basename, dirname, join } from 'node:path'
import { promisify } from 'node:util'
import type { Plugin } from 'vite'

const execute = promisify(execFile)

const sheets = {
  'Lilita One': '@fontsource/lilita-one/400.css',
  MaokenAssortedSans: '@chinese-fonts/mksjh/dist/MaokenAssortedSans1.30/result.css',
  'Noto Sans SC': '@fontsource/noto-sans-sc/700.css',
}

/** Whose words come first: the loading screen, the first fight, home, and everything else. */
const stages = [
  ['src/app', 'src/prefabs/Loading'],
  ['src/fight', 'src/prefabs/Fight', 'data/texts/fight.ts', 'data/texts/guides.ts'],
  ['src/game', 'src/home', 'src/prefabs', 'data/texts'],
  ['src', 'data', 'service'],
]
const notForPlayers = /\.test\.|\/(account|debug|Test)$/
const LATIN = Array.from({ length: 95 }, (_, i) => String.fromCharCode(0x20 + i)).join('')

export function fonts(): Plugin {
  let root = ''
  let base = ''
  let building = false
  return {
    name: 'fonts',
    configResolved(config) {
      root = config.root
      base = config.base
      building = config.command === 'build'
    },
    resolveId: id => (id.startsWith('virtual:fonts') ? `\0${id}` : undefined),
    async load(id) {
      if (!id.startsWith('\0virtual:fonts')) return
      const emit = (name: string, source: Buffer) => {
        const fileName = `files/fonts/${name}.${hashOf(source)}.woff2`
        this.emitFile({ type: 'asset', fileName, source })
        return base + fileName
      }
      const fonts = Object.entries(sheets).map(([font, sheet]) => ({ font, slices: slicesIn(root, sheet) }))
      const cut = async (letters: string[], stage: number) => {
        const files = fonts.map(async ({ font, slices }) => {
          const made = await cutOut(root, slices, letters)
          if (!made) return []
          const url = emit(`${font.replaceAll(' ', '')}${stage}`, Buffer.from(made.woff2, 'base64'))
          return [{ font, letters: made.letters, url }]
        })
        return (await Promise.all(files)).flat()
      }
      const address = (file: string) =>
        building ? emit(basename(file, '.woff2'), readFileSync(join(root, file))) : base + file
      const files = id.endsWith('whole')
        ? fonts.flatMap(({ font, slices }) =>
            slices.map(({ file, letters }) => ({ font, letters, url: address(file) })),
          )
        : await Promise.all((building ? lettersByStage(root) : []).map(cut)) // pages from the sources take the whole fonts
      return `export default ${JSON.stringify(files)}`
    },
  }
}

function lettersByStage(root: string): string[][] {
  const known = new Set<string>()
  const all = [...LATIN, ...stages.flat().flatMap(path => lettersIn(join(root, path)))]
  return stages.map((paths, stage) => {
    // a font for Latin letters has so few of them that it needs no second file
    const first = stage ? [] : all.filter(letter => letter < '\u2e80')
    const fresh = new Set([...first, ...paths.flatMap(path => lettersIn(join(root, path)))].filter(l => !known.has(l)))
    for (const letter of fresh) known.add(letter)
    return [...fresh].sort()
  })
}

function lettersIn(path: string): string[] {
  if (notForPlayers.test(path)) return []
  if (/\.tsx?$/.test(path)) return readFileSync(path, 'utf8').match(/[^\0-~]/gu) ?? []
  return /\.\w+$/.test(path) ? [] : readdirSync(path).flatMap(name => lettersIn(join(path, name)))
}

interface Slice {
  file: string // from the root
  letters: string
}

function slicesIn(root: string, sheet: string): Slice[] {
  const path = `node_modules/${sheet}`
  const slices = readFileSync(join(root, path), 'utf8').matchAll(
    /url\(["']?([^"')]+\.woff2)[^}]+unicode-range:([^;}]+)/g,
  )
  return Array.from(slices, ([, file, range]) => ({ file: join(dirname(path), file!), letters: expand(range!) }))
}

/** A range as in style sheets: U+4e00-4e05,U+4e07 */
function expand(range: string): string {
  let letters = ''
  for (const part of range.split(',')) {
    const [first, last = first] = part.trim().slice(2).split('-')
    const end = Math.min(Number.parseInt(last!, 16), 0xeffff) // beyond are none
    for (let code = Number.parseInt(first!, 16); code <= end; code++) letters += String.fromCodePoint(code)
  }
  return letters
}

const CUTTER = 'tools/cutFont.mjs'

/** It takes seconds, so what was cut once is kept beside the builds, until a package or the cutter changes. */
async function cutOut(
  root: string,
  slices: Slice[],
  letters: string[],
): Promise<{ letters: string; woff2: string } | null> {
  const left = new Set(letters)
  const order = slices
    .map(slice => ({ file: slice.file, letters: [...slice.letters].filter(letter => left.delete(letter)) }))
    .filter(part => part.letters.length)
  if (!order.length) return null
  const folder = join(root, 'dist/fonts')
  const input = JSON.stringify(order)
  const makers = ['package-lock.json', CUTTER].map(file => readFileSync(join(root, file), 'utf8'))
  const kept = join(folder, `${hashOf([input, ...makers].join())}.json`)
  if (!existsSync(kept)) {
    mkdirSync(folder, { recursive: true })
    const unfinished = `${kept}.${process.pid}`
    const cutter = execute(process.execPath, [CUTTER], { cwd: root, maxBuffer: 1e9 })
    cutter.child.stdin!.end(input)
    writeFileSync(unfinished, (await cutter).stdout)
    renameSync(unfinished, kept)
  }
  return JSON.parse(readFileSync(kept, 'utf8'))
}

const hashOf = (content: string | Buffer) => createHash('sha256').update(content).digest('hex').slice(0, 8)
