import { expect, test } from 'vitest'
import { serveGame } from './game'

test('a first start makes a player, and a second start finds the same one', async () => {
  const { open, service, errors } = await serveGame()
  const playerOf = async () => {
    const page = await open()
    await expect.poll(() => service.online.size, { timeout: 60_000 }).toBe(1)
    const [id] = service.online.keys()
    await page.close()
    await expect.poll(() => service.online.size).toBe(0)
    return id
  }
  const first = await playerOf()
  expect(await playerOf()).toBe(first)
  expect(errors).toEqual([])
})
