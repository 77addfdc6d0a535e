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
  ['src', 'data'],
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
      const all = Object.entries(sheets).map(([font, sheet]) => ({ font, slices: slicesIn(root, sheet) }))
      const whole = () =>
        all.flatMap(({ font, slices }) =>
          slices.map(({ file, range }) => {
            const url = building ? emit(basename(file, '.woff2'), readFileSync(join(root, file))) : base + file
            return { font, range, url }
          }),
        )
      const cut = async (letters: string, stage: number) => {
        const files = all.map(async ({ font, slices }) => {
          const made = await cutOut(root, slices, letters)
          return made && { font, letters: made.letters, url: emit(`${font.replaceAll(' ', '')}${stage}`, made.bytes) }
        })
        return (await Promise.all(files)).filter(file => file !== null)
      }
      // pages from the sources take the whole fonts
      const files = id.endsWith('whole') ? whole() : await Promise.all((building ? lettersByStage(root) : []).map(cut))
      return `export default ${JSON.stringify(files)}`
    },
  }
}

function lettersByStage(root: string): string[] {
  const known = new Set<string>()
  const all = [...LATIN, ...stages.flat().flatMap(path => lettersIn(join(root, path)))]
  return stages.map((paths, stage) => {
    // a font for Latin letters has so few of them that it needs no second file
    const first = stage ? [] : all.filter(letter => letter < '\u2e80')
    const fresh = new Set([...first, ...paths.flatMap(path => lettersIn(join(root, path)))].filter(l => !known.has(l)))
    for (const letter of fresh) known.add(letter)
    return [...fresh].sort().join('')
  })
}

function lettersIn(path: string): string[] {
  if (notForPlayers.test(path)) return []
  if (/\.tsx?$/.test(path)) return readFileSync(path, 'utf8').match(/[^\0-~]/gu) ?? []
  return /\.\w+$/.test(path) ? [] : readdirSync(path).flatMap(name => lettersIn(join(path, name)))
}

interface Slice {
  file: string // from the root
  range: string // as in style sheets: U+4e00-4e05,U+4e07
}

function slicesIn(root: string, sheet: string): Slice[] {
  const path = `node_modules/${sheet}`
  return [
    ...readFileSync(join(root, path), 'utf8').matchAll(/url\(["']?([^"')]+\.woff2)[^}]+unicode-range: ?([^;}]+)/g),
  ].map(([, file, range]) => ({ file: join(dirname(path), file!), range: range! }))
}

/** It takes seconds, so what was cut once is kept. */
async function cutOut(
  root: string,
  slices: Slice[],
  letters: string,
): Promise<{ letters: string; bytes: Buffer } | null> {
  const left = new Set(Array.from(letters, letter => letter.codePointAt(0)!))
  const order = slices.flatMap(({ file, range }) => {
    const codes = [...left].filter(isIn(range))
    for (const code of codes) left.delete(code) // some lie in two slices
    return codes.length ? { file, codes } : []
  })
  if (!order.length) return null
  const folder = join(root, 'node_modules/.fonts')
  const input = JSON.stringify(order)
  const kept = join(folder, `${hashOf(input)}.json`)
  if (!existsSync(kept)) {
    mkdirSync(folder, { recursive: true })
    const unfinished = `${kept}.${process.pid}`
    const cutter = execute(process.execPath, ['tools/cutFont.mjs'], { cwd: root, maxBuffer: 1e9 })
    cutter.child.stdin!.end(input)
    writeFileSync(unfinished, (await cutter).stdout)
    renameSync(unfinished, kept)
  }
  const { letters: found, woff2 } = JSON.parse(readFileSync(kept, 'utf8'))
  return { letters: found, bytes: Buffer.from(woff2, 'base64') }
}

function isIn(range: string): (code: number) => boolean {
  const parts = range.split(',').map(part => {
    const [first, last = first] = part.trim().slice(2).split('-')
    return [Number.parseInt(first!, 16), Number.parseInt(last!, 16)] as const
  })
  return code => parts.some(([first, last]) => code >= first && code <= last)
}

const hashOf = (content: string | Buffer) => createHash('sha256').update(content).digest('hex').slice(0, 8)
