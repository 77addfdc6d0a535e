// node tools/cutFont.mjs: makes one font of some letters of many. It reads from its input which letters of which files,
// and answers with those that it found. A process of its own: the packer ends the one in which any promise fails.
import { readFileSync } from 'node:fs'
import { text } from 'node:stream/consumers'
import fonteditor from 'fonteditor-core'

const { Font, woff2 } = fonteditor
await woff2.init()
const parts = JSON.parse(await text(process.stdin)).map(({ file, letters }) =>
  Font.create(readFileSync(file), {
    type: 'woff2',
    subset: letters.map(letter => letter.codePointAt(0)),
    hinting: false,
    kerning: false,
    compound2simple: true,
  }),
)
const [font] = parts
const { glyf } = font.get()
for (const part of parts.slice(1)) glyf.push(...part.get().glyf.slice(1)) // the first stands for missing letters
const codes = glyf.flatMap(({ unicode }) => unicode ?? [])
const bytes = Buffer.from(font.write({ type: 'woff2', hinting: false }))
console.log(JSON.stringify({ letters: String.fromCodePoint(...codes), woff2: bytes.toString('base64') }))
