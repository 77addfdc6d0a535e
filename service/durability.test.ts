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

test('a service killed in the middle of its work has done each command once, as soon as the client has asked again', async () => {
  const state = mkdtempSync(join(tmpdir(), 'players-'))
  onTestFinished(() => rmSync(state, { recursive: true }))
  let { child, client } = await startProcess(state)
  const { token, info } = await client.ask('login', asked)
  let sent = 0
  for (let round = 0; round < 3; round++) {
    const unanswered: string[] = []
    const watch = (id: string) => client.call('inc_ad_cnt', { reason: 'test' }, id)
    const work = Array.from({ length: 10 }, async () => {
      let id = ''
      do id = `watched ${++sent}`
      while (await watch(id))
      unanswered.push(id)
    })
    setTimeout(() => child.kill('SIGKILL'), 5 + round * 10)
    await Promise.all(work)

    ;({ child, client } = await startProcess(state))
    await client.ask('reconnect', { player_id: info.player_id, seq: 1, token })
    for (const id of unanswered) await watch(id)
    expect((await client.ask('get_my_info', {})).ad_cnt).toBe(sent)
  }
  expect(readdirSync(join(state, 'players')).filter(name => name.endsWith('.json'))).toHaveLength(1)
})
