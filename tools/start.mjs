// npm start: the game and its service on one address. Options after "--", see below.
import { createServer } from 'node:net'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { installPackages, root, stop } from './setup.mjs'

const usage = `npm start -- [options]
  --port N        another port than 8080; 0 takes any free one
  --host ADDRESS  for other devices too: 0.0.0.0
  --name NAME     another name under which browsers find it, as behind a proxy
  --state DIR     where the players are kept
  --reset         forget all players first
  --seed-tester   new players have everything unlocked, and test commands work
  --testers       the build for testers: log-in screens, debug panels, errors on the screen, and test commands`

const { port, host, name, state, reset, 'seed-tester': tester, testers, help } = options()
if (help) {
  console.log(usage)
  process.exit()
}
installPackages()
const game = await open().catch(error => {
  if (error.code === 'EADDRINUSE')
    stop(`Port ${port} is taken. Choose another: npm start -- --port ${Number(port) + 1}`)
  if (error.code === 'ELOCKED') stop(`${error.message} Choose another folder: npm start -- --state DIR`)
  // a folder that can't be written, an address that isn't ours: the system says which
  if (error.syscall) stop(`The game can't start. ${error.message}`)
  throw error
})
console.log(`The game is ready: ${game.url}`)
for (const signal of ['SIGINT', 'SIGTERM']) {
  process.on(signal, async () => {
    await game.close()
    process.exit(0)
  })
}

async function open() {
  // a taken port is told at once: building takes a while
  await new Promise((resolve, reject) => {
    const probe = createServer().once('error', reject)
    probe.listen(Number(port), host, () => probe.close(resolve))
  })
  const { builtClient } = await import('./build.mjs')
  const { withModule } = await import('./modules.mjs')
  const pages = await builtClient(testers ? 'testers' : undefined)
  const beginner = { tutorial: true, dragon: true }
  const settings = { ...(tester ? { tester, payments: true } : beginner), tests: !!(tester || testers) }
  return withModule('/service/main.ts', ({ serve }) =>
    serve({ port: Number(port), host, names: name, state, pages, reset, settings }),
  )
}

function options() {
  const text = { type: 'string' }
  const flag = { type: 'boolean' }
  try {
    const { values } = parseArgs({
      options: {
        port: { ...text, default: '8080' },
        host: { ...text, default: '127.0.0.1' },
        name: { ...text, multiple: true },
        state: { ...text, default: join(root, 'service/state') },
        reset: flag,
        'seed-tester': flag,
        testers: flag,
        help: flag,
      },
    })
    if (!/^\d+$/.test(values.port) || Number(values.port) > 65535) throw new Error(`${values.port} is no port.`)
    return values
  } catch (error) {
    stop(`${error.message}\n\n${usage}`)
  }
}
