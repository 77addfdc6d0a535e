import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { commands } from './commands'
import { sessions } from './sessions'

const FOLDER = 'src/shared/commands'

test('every command that the game can send is answered', () => {
  const declared = readdirSync(FOLDER).flatMap(file =>
    [...readFileSync(`${FOLDER}/${file}`, 'utf8').matchAll(/^ {2}(\w+): Command</gm)].map(([, name]) => name!),
  )
  expect(declared).toContain('pet_upgrade')
  const missing = declared.filter(name => !commands.has(name) && !sessions.has(name))
  expect(missing, 'commands that no file of service/commands/ answers').toEqual([])
})
