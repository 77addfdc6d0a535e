import { execFileSync, spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { lock } from './lock'

function makeFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'lock-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  return folder
}

test('a folder belongs to one service after the other', () => {
  const folder = makeFolder()
  for (let i = 0; i < 3; i++) {
    const unlock = lock(folder)
    expect(() => lock(folder)).toThrow(/Another game service/)
    unlock()
  }
})

test.runIf(process.platform === 'linux')(
  'a killed service holds nothing, though its parent has not looked',
  async () => {
    const folder = makeFolder()
    // the shell becomes a program that never asks for its children
    const parent = spawn('sh', ['-c', 'sleep 60 & echo $!; exec sleep 60'], { stdio: ['ignore', 'pipe', 'ignore'] })
    onTestFinished(() => void parent.kill('SIGKILL'))
    const pid = Number(`${(await once(parent.stdout, 'data'))[0]}`)
    const fields = () => readFileSync(`/proc/${pid}/stat`, 'utf8').split(') ').at(-1)!.split(' ')
    writeFileSync(join(folder, 'lock.1'), JSON.stringify({ pid, begun: fields()[19] }))
    expect(() => lock(folder)).toThrow(/Another game service/)
    process.kill(pid, 'SIGKILL')
    await expect.poll(() => fields()[0]).toBe('Z')
    lock(folder)()
  },
)

const CROWD = 4
const ROUNDS = 1000
const rival = `
  import { withModule } from './tools/modules.mjs'
  const [folder, begin, rounds] = process.argv.slice(1)
  await withModule('/service/lock.ts', ({ lock }) => {
    const won = []
    for (let round = 0; round < rounds; round++) {
      while (Date.now() < Number(begin) + round * 2);
      try {
        lock(folder + '/' + round)
        won.push(round)
      } catch (error) {
        if (error.code !== 'ELOCKED') throw error
      }
    }
    console.log(JSON.stringify(won))
  })
  setTimeout(() => {}, 60_000) // who has ended holds nothing any more
`

test('of several that start at once after a crash, one gets the folder', async () => {
  const folder = makeFolder()
  const dead = Number(execFileSync('sh', ['-c', 'echo $$']))
  for (let round = 0; round < ROUNDS; round++) {
    mkdirSync(join(folder, `${round}`))
    writeFileSync(join(folder, `${round}/lock.7`), JSON.stringify({ pid: dead, begun: '1' }))
  }
  const begin = Date.now() + 3000 // all have loaded by then
  const rivals = Array.from({ length: CROWD }, async () => {
    const argv = ['--input-type=module', '-e', rival, folder, `${begin}`, `${ROUNDS}`]
    const child = spawn(process.execPath, argv, { stdio: ['ignore', 'pipe', 'inherit'] })
    onTestFinished(() => void child.kill('SIGKILL'))
    return JSON.parse(`${(await once(child.stdout, 'data'))[0]}`) as number[]
  })
  const won = (await Promise.all(rivals)).flat().sort((a, b) => a - b)
  expect(won).toEqual(Array.from({ length: ROUNDS }, (_, round) => round))
})
