// The way of a player in a real browser: home, formation, a chapter, its rewards, and the next one.
import { expect, test } from 'vitest'
import type { SavedFight } from '#shared/fight'
import { PATIENCE } from './chromium'
import { screens, serveGame } from './game'
import { finger, parts } from './road'

const { heroTab, chapterTab, challenge, heroes } = parts

/** Without a graphics card each pixel costs time. */
const shapeOf = (name: keyof typeof screens) => ({ ...screens[name], ratio: 1 })

/** Plays until the first hero has risen, closes the page, and opens it again when something has changed meanwhile. */
async function comeBack(
  { open, service }: Awaited<ReturnType<typeof serveGame>>,
  shape: ReturnType<typeof shapeOf>,
  prepare: (player: ReturnType<typeof finger>) => unknown,
  change: (saved: SavedFight) => unknown,
) {
  const first = await open(shape)
  const player = finger(first)
  await player.reachHome()
  await prepare(player)
  await player.tap('!kv.custom.home.atHome', challenge)
  await player.play('gb.Fight.inst.players.some(hero => hero.attribute.level > 0)')
  const id = await first.evaluate<string>('gb.memory.playerId')
  await first.close()
  await expect.poll(() => service.online.size, { timeout: PATIENCE }).toBe(0)
  // in its turn: the closed page's last command may still be carried out
  await service.players.take(id, async () => {
    const file = (await service.players.find(id))!
    for (const hero of file.info.hero.list) hero.level = 60 // strong enough without the relics of the levels that were skipped
    file.srv.fight!.begun -= 600 // s; nobody passes so many levels in less than a minute
    change(file.srv.fight!.saved!)
    await service.players.store(file)
  })
  const page = await open(shape)
  const again = finger(page)
  await again.until('!kv.custom.showingLoading && kv.ui.getShowingByAny().includes("Dialog")')
  return { page, player: again }
}

test('another formation, a fight that is left, gone on with and won, and the next chapter', async () => {
  const game = await serveGame()
  const choose = async (player: ReturnType<typeof finger>) => {
    await player.tap(`${heroes}.node.active`, heroTab)
    await player.tap('gb.memory.heroData.cur_group === 1', `${heroes}.groupLayouter.getItemNode(1)`)
    for (const [i, id] of ['03', '02'].entries()) {
      const card = `${heroes}.libLayouter.getAllItemNodes().find(node => node.get('Card').getHeroId() === '${id}')`
      const chosen = `${heroes}.formLayouter.getItemNode(${i}).get('Card').getHeroId() === '${id}'`
      await player.tap(chosen, `${card}?.find('Content/Buttons/Use')`, card)
    }
    await player.tap(`${challenge}.activeInTree`, chapterTab)
  }
  const { page, player } = await comeBack(game, shapeOf('small'), choose, saved => {
    saved.chapter.level = 19
  })
  const gold = await page.evaluate<number>('gb.memory.gold')
  await player.play('kv.custom.home.atHome && gb.memory.selectedChapter === 2') // as the news of it has chosen
  expect(player.touched).toEqual(expect.arrayContaining(['Dialog', 'SettleView/Content/Buttons/Claim']))
  expect(await page.evaluate('[gb.memory.wave, gb.memory.getChallengeChapter()]')).toEqual([20, 2])
  expect(await page.evaluate<number>('gb.memory.gold')).toBeGreaterThan(gold)
  expect(game.errors).toEqual([])
})

test('a lord who falls, rises for diamonds, and gives up', async () => {
  const game = await serveGame()
  const { page, player } = await comeBack(
    game,
    shapeOf('tall'),
    () => {},
    saved => {
      saved.chapter.level = 10
      for (const hero of Object.values(saved.heroes).flat()) hero.attribute.hp = 1
    },
  )
  await player.play('gb.memory.diamond < 100', { idles: true, revives: true })
  await player.play('kv.custom.home.atHome', { givesUp: true })
  expect(player.touched).toEqual(expect.arrayContaining(['ReviveView/Layout/Diamond', 'PauseView/Content/Home']))
  expect(await page.evaluate('gb.memory.wave')).toBe(10)
  expect(game.errors).toEqual([])
})

test.each(['tablet', 'wide'] as const)('into a fight and out of it on a %s screen', async name => {
  const { open, errors } = await serveGame()
  const page = await open(shapeOf(name))
  const player = finger(page)
  await player.reachHome()
  await player.tap(`${heroes}.node.active`, heroTab)
  await player.tap(`${challenge}.activeInTree`, chapterTab)
  await player.tap('!kv.custom.home.atHome', challenge)
  await player.play('kv.custom.home.atHome', { givesUp: true })
  expect(errors).toEqual([])
})
