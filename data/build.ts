// Writes the table file that packaged builds carry: node tools/run.mjs data/build.ts [file]
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { file, hash } from './tables'

const path = process.argv[2] ?? 'dist/table.bin'
mkdirSync(dirname(path), { recursive: true })
writeFileSync(path, file)
console.log(`${path}: ${hash}, ${Math.round(file.length / 1024)} KB`)
