// Reads from the installed fonts how wide their letters are and writes src/engine/widths.ts.
// Run it after a change of font: node tools/widths.mjs
import { spawnSync } from 'node:child_process'
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { brotliDecompressSync } from 'node:zlib'

const lilita = letters('@fontsource/lilita-one/files', /-400-normal\.woff2$/)
const maoken = letters('@chinese-fonts/mksjh/dist/MaokenAssortedSans1.30', /\.woff2$/)
const noto = letters('@fontsource/noto-sans-sc/files', /-700-normal\.woff2$/)

// as in the font lists of fonts.ts: the first that has a letter draws it
const looks = { title: [lilita, maoken, noto], body: [noto, maoken] }

const ranges = [
  [0x20, 0x7e],
  [0xa0, 0x17f], // Latin with accents
  [0x391, 0x451], // Greek, Cyrillic
  [0x1ea0, 0x1ef9], // Vietnamese
  [0x2010, 0x2044], // quotes, dashes
  [0x20ac, 0x20ac],
  [0x3000, 0x301f], // Chinese punctuation
  [0xff01, 0xff9f],
]

const rows = fonts =>
  ranges.map(([from, to]) => {
    const widths = []
    for (let code = from; code <= to; code++) {
      const font = fonts.find(f => f.has(code))
      widths.push(font ? Math.round(font.get(code) * 1000) : 1000)
    }
    return `[0x${from.toString(16)}, [${widths}]],`
  })

const file = new URL('../src/engine/widths.ts', import.meta.url)
writeFileSync(
  file,
  `// Made by tools/widths.mjs from the installed fonts: the first character of a range, then the widths
// of it and its followers in thousandths of the size. What stands in no range is as wide as high.
type Ranges = readonly (readonly [first: number, widths: readonly number[]])[]
${Object.entries(looks)
  .map(([name, fonts]) => `export const ${name}: Ranges = [${rows(fonts).join('\n')}]`)
  .join('\n')}
`,
)
process.exit(spawnSync('npx', ['biome', 'check', '--write', file.pathname], { stdio: 'inherit' }).status)

/** Widths by code point, as shares of the size, from all slices of a font. */
function letters(folder, pattern) {
  const from = new URL(`../node_modules/${folder}/`, import.meta.url)
  const all = new Map()
  for (const name of readdirSync(from)) {
    if (!pattern.test(name)) continue
    const { head, hhea, hmtx, cmap } = tables(readFileSync(new URL(name, from)))
    const unit = head.data.readUInt16BE(18)
    const last = hhea.data.readUInt16BE(34) - 1 // further glyphs are as wide as this one
    for (const [code, glyph] of glyphs(cmap.data)) {
      const i = Math.min(glyph, last)
      all.set(code, (hmtx.packed ? hmtx.data.readUInt16BE(1 + i * 2) : hmtx.data.readUInt16BE(i * 4)) / unit)
    }
  }
  return all
}

/** The tables of a WOFF2 file: all in one stream, some of them rewritten so that they pack better. */
function tables(file) {
  const names = { 0: 'cmap', 1: 'head', 2: 'hhea', 3: 'hmtx', 10: 'glyf', 11: 'loca' }
  let at = 48
  const number = () => {
    let value = 0
    for (;;) {
      const byte = file[at++]
      value = value * 128 + (byte & 127)
      if (byte < 128) return value
    }
  }
  const list = []
  for (let i = 0; i < file.readUInt16BE(12); i++) {
    const kind = file[at] & 63
    const version = file[at++] >> 6
    if (kind === 63) at += 4
    const full = number()
    const packed = version !== (kind === 10 || kind === 11 ? 3 : 0)
    list.push({ name: names[kind], size: packed ? number() : full, packed })
  }
  const stream = brotliDecompressSync(file.subarray(at))
  const found = {}
  let start = 0
  for (const { name, size, packed } of list) {
    found[name] = { data: stream.subarray(start, start + size), packed }
    start += size
  }
  return found
}

/** Code point and glyph of each character. */
function* glyphs(cmap) {
  for (let i = 0; i < cmap.readUInt16BE(2); i++) {
    const map = cmap.subarray(cmap.readUInt32BE(8 + i * 8))
    const format = map.readUInt16BE(0)
    if (format === 12) {
      for (let at = 16; at < map.readUInt32BE(4); at += 12) {
        const first = map.readUInt32BE(at)
        for (let code = first; code <= map.readUInt32BE(at + 4); code++) {
          yield [code, map.readUInt32BE(at + 8) + code - first]
        }
      }
    } else if (format === 4) {
      const size = map.readUInt16BE(6) // of each of the four lists: last, first, shift, place
      for (let at = 14; at < 14 + size; at += 2) {
        const first = map.readUInt16BE(at + size + 2)
        const shift = map.readUInt16BE(at + size * 2 + 2)
        const place = map.readUInt16BE(at + size * 3 + 2)
        for (let code = first; code <= map.readUInt16BE(at) && code < 0xffff; code++) {
          const glyph = place ? map.readUInt16BE(at + size * 3 + 2 + place + (code - first) * 2) : code
          if (glyph) yield [code, (glyph + shift) & 0xffff]
        }
      }
    }
  }
}
