import type { Page } from 'playwright-core'
import { type Mood, nextTouch } from '../whole/home.finger'

const PATIENCE = 600 // s for whatever a busy machine has to load or to play
const SEEN = 'JSON.stringify({ showing: kv.ui.getShowingByAny(), wave: gb.memory.wave, home: kv.custom.home?.atHome })'

/** What the page finds of home. */
export const parts = {
  heroTab: 'kv.custom.home.bottomTab.fgLayouter.getItemNode(1)',
  chapterTab: 'kv.custom.home.bottomTab.fgLayouter.getItemNode(2)',
  challenge: 'kv.custom.home.node.find("Middle/PageChallenge/Challenge/Button")',
  heroes: 'kv.custom.home.node.find("Middle/PageCard").get("PageCard")',
}

/** A person at the page, who touches what can be seen there. */
export function finger(page: Page) {
  const touched: string[] = []
  const until = async (test: string, act?: () => Promise<unknown>) => {
    const look = () => page.evaluate(test).catch(() => false) // it may still be loading
    for (const end = Date.now() + PATIENCE * 1000; !(await look()); ) {
      if (Date.now() > end) {
        const seen = await page.evaluate(SEEN).catch(String)
        throw new Error(`still not so: ${test}; the last touches were ${touched.slice(-5)}; there is ${seen}`)
      }
      await act?.()
      await page.waitForTimeout(200)
    }
  }
  /** The first of these nodes that is there: which one it is, and its middle. */
  const find = (nodes: string[]) =>
    page
      .evaluate<[which: number, x: number, y: number] | null>(`{
        const nodes = [${nodes}]
        const which = nodes.findIndex(node => node?.activeInTree)
        const { left, top, width, height } = kv.util.getMiniProgramArea(nodes[which])
        ;[which, left + width / 2, top + height / 2]
      }`)
      .catch(() => null) // there is none yet
  return {
    touched,
    until,
    reachHome: () => until('kv.custom.home.atHome && !kv.custom.showingLoading'),
    /** Taps the first of these nodes that is there, once it rests, and again when nothing came of it. */
    tap: (test: string, ...nodes: [string, ...string[]]) =>
      until(test, async () => {
        const before = await find(nodes)
        await page.waitForTimeout(100)
        const now = await find(nodes)
        if (!before || !now || before.some((value, i) => Math.abs(value - now[i]!) > 0.7)) return
        const [which, x, y] = now
        touched.push(nodes[which]!)
        await page.mouse.click(x, y)
        await page.waitForTimeout(1000)
      }),
    /** Plays on until it is so. */
    play: (test: string, mood: Mood = {}) =>
      until(test, async () => {
        const touch = await page.evaluate(nextTouch, mood).catch(() => null)
        if (!touch) return
        touched.push(touch.what)
        await page.mouse.move(...touch.from)
        await page.mouse.down()
        if (touch.to) await page.mouse.move(...touch.to, { steps: 5 })
        await page.mouse.up()
      }),
  }
}
