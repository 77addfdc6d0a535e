import { expect, test } from 'vitest'
import { asked, connect } from './client'
import { startService } from './inMemory'
import { smallTables } from './smallTables'

test('a player logs in and is known again', async () => {
  const service = startService({ tables: smallTables })
  const client = await connect(service)
  const { info } = await client.ask('login', asked)
  expect(info).toMatchObject({ gold: 100 })
})
