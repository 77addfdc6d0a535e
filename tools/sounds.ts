// What the sounds are like, for those who can't hear them: node tools/run.mjs tools/sounds.ts [PART OF A PATH]
//   [--picture FILE.png] their spectrograms, in the order of the table
//   [--wav FOLDER]       to be heard with any player
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { parseArgs } from 'node:util'
import type { Sound, Tune } from '../src/sounds/sound'
import { named } from './assets'
import { sounds } from './rows'
import { measure, RATE } from './soundsMeasured'
import { picture } from './soundsPicture'

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { picture: { type: 'string' }, wav: { type: 'string' } },
})
const rows = named<Sound | Tune>(sounds, 'sounds', 'parts').filter(([path]) => path.includes(positionals[0] ?? ''))
const measured = rows.map(([path, row]) => ({ path, ...measure(row) }))

const table = measured.map(({ path, channels, ...numbers }) => [
  path,
  Object.fromEntries(Object.entries(numbers).map(([name, value]) => [name, Number(value.toFixed(3))])),
])
console.table(Object.fromEntries(table))

if (values.picture)
  writeFileSync(
    values.picture,
    picture(
      measured.map(({ channels }) => channels[0]!),
      RATE,
    ),
  )
for (const { path, channels } of values.wav ? measured : []) {
  const file = join(values.wav!, `${path}.wav`)
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, wav(channels))
}

function wav(channels: Float32Array[]): Buffer {
  const count = channels.length
  const { length } = channels[0]!
  const file = Buffer.alloc(44 + length * count * 2)
  file.write('RIFF')
  file.writeUInt32LE(file.length - 8, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(count, 22)
  file.writeUInt32LE(RATE, 24)
  file.writeUInt32LE(RATE * count * 2, 28)
  file.writeUInt16LE(count * 2, 32)
  file.writeUInt16LE(16, 34)
  file.write('data', 36)
  file.writeUInt32LE(length * count * 2, 40)
  channels.forEach((channel, c) => {
    channel.forEach((x, i) => file.writeInt16LE(Math.round(x * 32767), 44 + (i * count + c) * 2))
  })
  return file
}
