import { expect, test } from 'vitest'
import { PATIENCE } from './chromium'
import { screens, serveGame } from './game'
import { finger } from './road'

test('a first start makes a player, and a second start finds the same one', async () => {
  const { open, service, errors } = await serveGame()
  const playerOf = async () => {
    const page = await open()
    await expect.poll(() => service.online.size, { timeout: PATIENCE }).toBe(1)
    const [id] = service.online.keys()
    await page.close()
    await expect.poll(() => service.online.size, { timeout: PATIENCE }).toBe(0)
    return id
  }
  const first = await playerOf()
  expect(await playerOf()).toBe(first)
  expect(errors).toEqual([])
})

test('a script that stands still is asked for again', async () => {
  const { open, errors } = await serveGame()
  let asked = 0
  const page = await open(screens.small, async page => {
    // page.route() would have the browser keep no files
    const devtools = await page.context().newCDPSession(page)
    devtools.on('Fetch.requestPaused', ({ requestId }) => {
      if (asked++) void devtools.send('Fetch.continueRequest', { requestId })
    })
    await devtools.send('Fetch.enable', { patterns: [{ urlPattern: '*/assets/logic-*' }] })
  })
  await finger(page).reachHome()
  expect([asked > 1, errors]).toEqual([true, []])
})

test('a newcomer drags his first hero onto the field', async () => {
  const { open, errors } = await serveGame({ tutorial: true, dragon: true })
  const page = await open(screens.small)
  await finger(page).play('gb.Fight.inst.players.some(hero => hero.isAlive())', { idles: true })
  expect(errors).toEqual([])
})
