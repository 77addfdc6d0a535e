import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
// @ts-expect-error a script without types
import { builtClient } from './build.mjs'
// @ts-expect-error
import { root } from './setup.mjs'

const textsIn = (folder: string, ending: RegExp) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => ending.test(file))
    .map(file => readFileSync(join(folder, file), 'utf8'))

/** Classes keep the names by which they are registered, however small the build makes the rest. */
const classesIn = (folder: string) =>
  textsIn(join(root, folder), /(?<!\.test)\.ts$/).flatMap(text =>
    [...text.matchAll(/^register\(\{ (.+) \}\)/gm)].flatMap(([, names]) => names!.split(', ')),
  )

test('players get no log-in screens, panels and tools: only testers do', async () => {
  const built = textsIn(await builtClient(), /\.(js|html)$/).join('\n')
  const isRegistered = (name: string) => new RegExp(`[{,]${name}[:,}]`).test(built)
  const forMakers = [...classesIn('src/app/account'), ...classesIn('src/debug')]
  expect(forMakers).toEqual(expect.arrayContaining(['ChooseLogin', 'RealNameAuth', 'Debug', 'DebugArea', 'KvConsole']))
  expect(forMakers.filter(isRegistered)).toEqual([])
  expect(['Test/', 'Parts/Debug', '__kv-console', '用户协议'].filter(text => built.includes(text))).toEqual([])
  expect(['PopupWindow', 'LoadingPanel', 'Setting'].filter(isRegistered)).toHaveLength(3) // what players do get is found
})
