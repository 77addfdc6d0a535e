// Writes assets/Tool/uuids.txt: which asset each file of the built client is. node tools/run.mjs tools/uuids.ts
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { DumpUUIDPath, type Editor } from '#debug/tools/uuids'
import { Node } from '#engine'
import '#framework/Kavrel'
// @ts-expect-error a script without types
import { builtClient } from './build.mjs'

const files = join(await builtClient(), 'files')
const editor: Editor = {
  project: '.',
  async request() {
    return readdirSync(files, { recursive: true, encoding: 'utf8' }).flatMap(file => {
      const [, path, hash] = file.match(/^(.+)\.(\w+)\.\w+$/) ?? []
      return path ? [{ uuid: `${path.split('/').at(-1)}.${hash}`, path: `db://assets/${path}` }] : []
    })
  },
  write(file, text) {
    mkdirSync(dirname(file), { recursive: true })
    writeFileSync(file, text)
    console.log(file)
  },
}
await new Node().add(DumpUUIDPath).dumpUUIDs(editor)
