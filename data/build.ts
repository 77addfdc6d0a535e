// Writes the table file that packaged builds carry, so that they know their texts before they are online:
// npm run tables [file]
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { file, hash } from './tables'

const path = process.argv[2] ?? 'assets/table.bin'
mkdirSync(dirname(path), { recursive: true })
writeFileSync(path, file)
console.log(`${path}: ${hash}, ${Math.round(file.length / 1024)} KB`)
