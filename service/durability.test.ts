import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { asked, connect, overNetwork } from './client'

const alone = `
  import { withModule } from './tools/modules.mjs'
  const state = process.argv[1]
  const { url } = await withModule('/service/main.ts', ({ serve }) => serve({ port: 0, state, pages: state }))
  console.log(url)
`

async function startProcess(state: string) {
  const child = spawn(process.execPath, ['--input-type=module', '-e', alone, state], {
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  onTestFinished(() => void child.kill('SIGKILL'))
  const [line] = await Promise.race([once(child.stdout, 'data'), once(child, 'exit').then(() => ['it ended'])])
  expect(`${line}`).toMatch(/^http/)
  const address = `${line}`.trim().replace('http', 'ws')
  return { child, client: await connect({ socket: () => overNetwork(`${address}tovr/ws`) }) }
}

test('a service killed in the middle of its work has kept every command that it answered', async () => {
  const state = mkdtempSync(join(tmpdir(), 'players-'))
  onTestFinished(() => rmSync(state, { recursive: true }))
  let answered = 0
  let sent = 0
  for (let round = 0; round < 4; round++) {
    const { child, client } = await startProcess(state)
    const { ad_cnt } = (await client.ask('login', asked)).info
    expect(ad_cnt).toBeGreaterThanOrEqual(answered)
    expect(ad_cnt).toBeLessThanOrEqual(sent)
    answered = sent = ad_cnt

    const work = Array.from({ length: 20 }, async () => {
      while (++sent && (await client.call('inc_ad_cnt', { reason: 'test' }))) answered++
    })
    setTimeout(() => child.kill('SIGKILL'), 5 + round * 10)
    await Promise.all(work)
  }
  expect(readdirSync(join(state, 'players')).filter(name => name.endsWith('.json'))).toHaveLength(1)
})
