import type { Browser, Page } from 'playwright-core'
import { finger, parts } from '../browser/road'
import { withGame } from './browser'
import { type Figure, median, print, quantile } from './figures'

const VISITS = 3
const SECONDS = 4 // of each screen
const viewport = { width: 320, height: 568 }

/** What the page notes of itself. */
interface Notes {
  frames: number[] // script time, ms
  drawn?: number // ms since the page was opened
  home?: number
}

/** Goes into the page before everything else. */
function watch(): void {
  const page = window as unknown as { notes: Notes; kv?: any }
  const notes: Notes = { frames: [] }
  page.notes = notes
  let draws = 0
  const { drawElements } = WebGL2RenderingContext.prototype
  WebGL2RenderingContext.prototype.drawElements = function (...how) {
    draws++
    drawElements.apply(this, how)
  }
  const next = window.requestAnimationFrame.bind(window)
  window.requestAnimationFrame = act =>
    next(now => {
      const before = draws
      const begun = performance.now()
      act(now)
      const end = performance.now()
      if (draws === before) return
      notes.frames.push(end - begun)
      notes.drawn ??= end
      if (!notes.home && page.kv?.custom.home?.atHome && !page.kv.custom.showingLoading) notes.home = end
    })
}

async function openPage(browser: Browser, url: string): Promise<Page> {
  const device = await browser.newContext({ viewport })
  await device.addInitScript(watch)
  const page = await device.newPage()
  await page.goto(url)
  return page
}
const notesOf = (page: Page) => page.evaluate(() => (window as unknown as { notes: Notes }).notes)

/** The built game, from the opened page to a fight and back. */
export async function road(): Promise<void> {
  const figures: Figure[] = []
  await withGame({}, async (browser, url) => {
    await opening(browser, url)
    figures.push(...(await chapterScreens(await openPage(browser, url))))
  })
  await withGame({ tester: true }, async (browser, url) => {
    figures.push(...(await otherScreens(await openPage(browser, url))))
  })
  print('Script time of a frame', figures)
}

async function opening(browser: Browser, url: string): Promise<void> {
  const first: Notes[] = []
  const again: Notes[] = []
  for (let i = 0; i < VISITS; i++) {
    const page = await openPage(browser, url)
    const arrive = async () => {
      await finger(page).reachHome()
      await page.waitForFunction('notes.home') // from the next frame on
      return notesOf(page)
    }
    first.push(await arrive())
    await page.reload()
    again.push(await arrive())
    await page.context().close()
  }
  const time = (what: string, notes: Notes[], moment: 'drawn' | 'home'): Figure => ({
    what,
    value: median(notes.map(each => each[moment]!)),
    unit: 'ms',
  })
  print('From opening the page', [
    time('to the first drawn screen', first, 'drawn'),
    time('to home, as a new player', first, 'home'),
    time('to the first drawn screen, on the next visit', again, 'drawn'),
    time('to home, on the next visit', again, 'home'),
  ])
}

/** What a screen takes of each frame once its pictures have come. */
async function frameOf(page: Page, what: string): Promise<Figure[]> {
  await page.waitForTimeout(2000)
  await page.evaluate(() => void ((window as unknown as { notes: Notes }).notes.frames = []))
  await page.waitForTimeout(SECONDS * 1000)
  const { frames } = await notesOf(page)
  return [
    { what, value: median(frames), unit: 'ms' },
    { what: '  99 of 100 stay below', value: quantile(frames, 0.99), unit: 'ms' },
  ]
}

async function chapterScreens(page: Page): Promise<Figure[]> {
  const player = finger(page)
  const figures: Figure[] = []
  const measure = async (what: string) => figures.push(...(await frameOf(page, what)))
  await player.reachHome()
  await measure('home, with its fight')
  await player.tap(`${parts.heroes}.node.active`, parts.heroTab)
  await measure('heroes')
  await player.tap(`${parts.challenge}.activeInTree`, parts.chapterTab)
  await player.tap('!kv.custom.home.atHome', parts.challenge)
  await player.play('gb.Fight.inst.enemies.length > 2 && !kv.custom.home.atHome')
  await measure('a chapter')
  await player.play('kv.ui.getShowingByAny().includes("PauseView")', { givesUp: true })
  await measure('its pause')
  await player.play('kv.ui.getShowingByAny().includes("SettleView")', { givesUp: true })
  await measure('its result')
  return figures
}

/** Of a player who has everything. */
async function otherScreens(page: Page): Promise<Figure[]> {
  const { reachHome, until } = finger(page)
  const figures: Figure[] = []
  await reachHome()
  const tabs = { activities: 0, 'all heroes': 1, advisor: 3, pets: 4, shop: 5 }
  for (const [what, tab] of Object.entries(tabs)) {
    await page.evaluate(`void kv.custom.home.onTabClicked(${tab})`)
    await until(`kv.custom.home.getCurTabIndex() === ${tab}`)
    figures.push(...(await frameOf(page, what)))
  }
  const popups = {
    'the challenge pass': 'TiaozhanJinquan',
    'the arena': 'ArenaMain',
    'the demon king': 'MowangPrepare',
  }
  for (const [what, popup] of Object.entries(popups)) {
    await page.evaluate(`void kv.ui.show(kv.ui.popup, 'Home/Popup/${popup}', '${popup}')`)
    await until(`kv.ui.getShowingByAny().includes('${popup}')`)
    figures.push(...(await frameOf(page, what)))
    await page.evaluate(`void kv.ui.hide(kv.ui.popup, '${popup}')`)
  }
  await page.evaluate('void kv.custom.home.enterMaze()')
  await until('kv.custom.mazePanel && !kv.custom.showingLoading')
  figures.push(...(await frameOf(page, 'the maze')))
  return figures
}
