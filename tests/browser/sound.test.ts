import { expect, test } from 'vitest'
import { PATIENCE } from './chromium'
import { serveGame } from './game'
import { finger } from './road'

/** The loudest that leaves the page in the next second. */
const heard = `new Promise(async done => {
  if (!window.ear) return done(0)
  let peak = 0
  for (let i = 0; i < 10; i++) {
    await new Promise(next => setTimeout(next, 100))
    const samples = new Float32Array(8192)
    ear.getFloatTimeDomainData(samples)
    peak = samples.reduce((most, x) => Math.max(most, Math.abs(x)), peak)
  }
  done(peak)
})`

test.each([
  ['while the game loads', 'kv.custom.showingLoading || kv.custom.home?.atHome'],
  ['at home', 'kv.custom.home?.atHome && !kv.custom.showingLoading'],
])('whoever first touches the screen %s hears the music at home', async (_, moment) => {
  const { open, errors } = await serveGame()
  const page = await open()
  await page.evaluate(`{
    const { connect } = AudioNode.prototype
    AudioNode.prototype.connect = function (target, ...ports) {
      if (target instanceof AudioDestinationNode) connect.call(this, (window.ear = new AnalyserNode(this.context)))
      return connect.call(this, target, ...ports)
    }
  }`)
  const { until, reachHome } = finger(page)
  await until(moment)
  await page.mouse.click(30, 200) // where no button ever is
  await reachHome()
  await page.waitForTimeout(2000) // longer than any sound; nothing but music sounds at home
  const isHeard = () => expect.poll(() => page.evaluate(heard), { timeout: PATIENCE }).toBeGreaterThan(0.02)
  await isHeard()

  // as on an iPhone after a call: the context says that it runs, but its clock stands still
  await page.evaluate(`{
    const { context } = ear
    Object.defineProperty(context, 'currentTime', { value: context.currentTime })
    ear.disconnect()
    ear = null
  }`)
  for (const _ of ['notices it', 'mends it']) {
    await page.mouse.click(30, 200)
    await page.waitForTimeout(400)
  }
  await isHeard()
  expect(errors).toEqual([])
})
