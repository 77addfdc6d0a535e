import type { Page } from 'playwright-core'
import { finger, parts } from '../browser/road'
import { withGame } from './browser'
import { type Card, watchCard } from './card'
import { print } from './figures'

const ROUNDS = 2
const REST = 8 // seconds after which what nothing shows has been let go
const phone = { viewport: { width: 360, height: 800 }, deviceScaleFactor: 3 }

const popups = [
  ...['Checkin', 'Cirilibao', 'NewbieAchieve', 'Tehui', 'TiaozhanJinquan', 'Guaji', 'FastGuaji', 'Achievement'],
  ...['ArenaMain', 'ArenaOpponents', 'ArenaRecords', 'ArenaRewards', 'JunshiAttribute', 'JunshiLevel', 'RuneGift'],
  ...['MowangPrepare', 'MowangRank', 'NextMowang', 'PetEvoRule', 'SelectChapter', 'SetAvatar', 'Setting', 'StageRank'],
  ...['Tujian', 'Vip', 'VipBuy', 'WarpathRank', 'WarpathShop'],
]

/** What a cheap phone's graphics card has to hold: a player who has everything sees it all, and then once more. */
export const memory = (): Promise<void> =>
  withGame({ tester: true }, async (browser, url) => {
    const device = await browser.newContext(phone)
    await device.addInitScript(watchCard)
    await device.addInitScript(drawNothing)
    const page = await device.newPage()
    await page.goto(url)
    await finger(page).reachHome()
    const start = await cardOf(page)
    const rounds: Card[] = []
    for (let i = 0; i < ROUNDS; i++) {
      await seeAll(page)
      rounds.push(await cardOf(page))
    }
    const [first, last] = [rounds[0]!, rounds.at(-1)!]
    print('On the graphics card', [
      { what: 'home, after the start', value: start.now, unit: 'MB' },
      { what: 'at most, while everything is seen once', value: first.most, unit: 'MB', goal: 250 },
      { what: 'home, afterwards', value: first.now, unit: 'MB', goal: 150 },
      { what: 'at most, the second time', value: last.most, unit: 'MB', goal: 250 },
      { what: 'home, after that', value: last.now, unit: 'MB', goal: 150 },
    ])
  })

/** It takes the same room, and a machine without a graphics card has time for the rest. */
function drawNothing(): void {
  const card = WebGL2RenderingContext.prototype
  card.drawElements = card.drawElementsInstanced = () => {}
}

/** In megabytes, once home has let go what it doesn't need. */
async function cardOf(page: Page): Promise<Card> {
  await page.waitForTimeout(REST * 1000)
  const { now, most } = await page.evaluate(() => {
    const { graphics } = window as unknown as { graphics: Card }
    const before = { ...graphics }
    graphics.most = graphics.now
    return before
  })
  return { now: now / 1e6, most: most / 1e6 }
}

/** A chapter, all tabs, the popups, the maze, and the phone turned round. */
async function seeAll(page: Page): Promise<void> {
  const player = finger(page)
  const home = 'kv.custom.home.atHome && !kv.custom.showingLoading && !kv.custom.mazePanel'
  await player.tap(`${parts.challenge}.activeInTree`, parts.chapterTab)
  await player.tap('!kv.custom.home.atHome', parts.challenge)
  await player.play('gb.Fight.inst.enemies.length > 2 && !kv.custom.home.atHome')
  await player.play(home, { givesUp: true })
  for (const tab of [0, 1, 3, 4, 5, 2]) {
    await page.evaluate(`void kv.custom.home.onTabClicked(${tab})`)
    await page.waitForTimeout(1500)
  }
  for (const popup of popups) {
    await page.evaluate(`kv.ui.show(kv.ui.popup, 'Home/Popup/${popup}', '${popup}').then(() => {})`)
    await page.waitForTimeout(500)
    await page.evaluate(`void kv.ui.hide(kv.ui.popup, '${popup}')`)
  }
  await page.evaluate('void kv.custom.home.enterMaze()')
  await player.until('kv.custom.mazePanel && !kv.custom.showingLoading')
  await player.play(home, { givesUp: true })
  const { width, height } = phone.viewport
  await page.setViewportSize({ width: height, height: width })
  await page.waitForTimeout(1000)
  await page.setViewportSize(phone.viewport)
  await page.evaluate('void kv.custom.home.onTabClicked(2)')
}
