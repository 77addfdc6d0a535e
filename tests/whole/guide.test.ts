import { afterEach, expect, test, vi } from 'vitest'
import { type Node, scene, screen } from '#engine'
import { kv } from '#framework/kv'
import { HuangYueyingID, NewbieFlag, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { openBoxes } from '#game/ui/rewards'
import type { PageCard } from '#home/heroes/PageCard'
import { playHome } from './home'

afterEach(() => void vi.unstubAllGlobals())

test('a guide over home leaves only the tab that it points at, whatever the window’s size', async () => {
  const game = await playHome()
  const area = (tab: TabIndex) => game.tab(tab).find('NewbieArea')!
  const tapAt = async ({ worldPos }: Node) => {
    game.tap(worldPos)
    await game.run(1)
    return game.home.getCurTabIndex()
  }
  await Promise.all([gb.NewbieHelper.showNewbieAtNode(area(TabIndex.HERO), ''), game.run(1)])
  expect(await tapAt(area(TabIndex.JUNSHI))).toBe(TabIndex.CHALLENGE)
  expect(await tapAt(area(TabIndex.HERO))).toBe(TabIndex.HERO)

  // a place instead of a node
  const { worldPos, w: width, h: height } = area(TabIndex.CHALLENGE)
  await Promise.all([gb.NewbieHelper.showNewbieWithArgs({ worldPos, size: { width, height } }), game.run(1)])
  game.resize(1500, 1334)
  await game.run(0.1)
  expect(await tapAt(area(TabIndex.JUNSHI))).toBe(TabIndex.HERO)
  expect(await tapAt(area(TabIndex.CHALLENGE))).toBe(TabIndex.CHALLENGE)
})

test('a newcomer who turns his phone while a guide points at his present can take it', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  void game.home.show()
  await game.play(() => game.popups().join() === 'JunshiLevel,Newbie', {}, 10)
  game.resize(1334, 750)
  await game.run(0.1)
  await game.play(() => gb.memory.isHeroUnlocked(HuangYueyingID), {}, 10)
})

test('a newcomer is led on after news that he closes, also on a slow phone', async () => {
  const game = await playHome()
  await game.alter(({ info }) =>
    Object.assign(info, { tz_cnt: 1, newbie: { step: 10, sub_step: 3, data: { nb_hero: 1 } } }),
  )
  gb.memory.refresh({ wave: 20 }) // a new chapter
  await game.until(() => game.popups().includes('UnlockNewChapter'), 5)
  void game.home.show()
  game.tap(scene.find('Canvas/Popup/UnlockNewChapter/Close')!)
  await game.run(1, 1 / 8)
  expect(game.popups()).toEqual(['Newbie'])
})

test('a newcomer who looked for the ranking while his present was loading can leave with it', async () => {
  const game = await playHome()
  game.late('Home/Popup/JunshiLevel', 1)
  for (const name of ['StageRank', 'OpenRewardBox']) game.late(`Home/Popup/${name}`, 3)
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  void game.home.show()
  await game.until(() => gb.memory.showingNewbieGuide, 5)
  await game.play(() => !gb.memory.showingNewbieGuide, {}, 5)
  game.tap(game.at('Middle/PageChallenge/Right/Rank'))
  await game.play(() => game.popups().includes('OpenRewardBox'), {}, 10)
  await game.play(() => !game.popups().includes('OpenRewardBox'), {}, 30)
  await game.touch(scene.find('Canvas/Popup/StageRank/Content/Confirm')!)
  await game.play(() => game.pages().includes('PageCard'), {}, 10)
})

test('a newcomer who taps twice within a frame to leave with his present is led to his hero', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  void game.home.show()
  await game.play(() => game.popups().includes('OpenRewardBox'), {}, 10)
  await game.play(() => game.popups().join() === 'JunshiLevel,Newbie', {}, 30)
  await game.run(1)
  const { worldPos } = scene.find('Canvas/Popup/JunshiLevel/Back')!
  game.tap(worldPos)
  game.tap(worldPos)
  await game.run(2)
  await game.play(() => game.pages().includes('PageCard'), {}, 10)
})

test('a newcomer who looked for the chapters while they were loading is led to his present', async () => {
  const game = await playHome()
  game.late('Home/Popup/SelectChapter', 2)
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  game.tap(game.at('Middle/PageChallenge/Chapter/Image'))
  void game.home.show()
  await game.play(() => game.popups().includes('SelectChapter'), {}, 5)
  game.tap('Canvas/Popup/SelectChapter/Content/Back')
  await game.play(() => game.popups().includes('JunshiLevel'), {}, 5)
})

test('a newcomer who unwraps a hero while his present is loading can take it afterwards', async () => {
  const game = await playHome()
  game.late('Home/Popup/JunshiLevel', 1)
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  void game.home.show()
  await game.until(() => gb.memory.showingNewbieGuide, 5)
  await game.play(() => !gb.memory.showingNewbieGuide, {}, 5)
  void openBoxes([{ id: '1001', rewards: [{ type: 'hero', id: '07', cnt: 1 }] }])
  await game.play(() => game.pages().includes('PageCard'), {}, 60)
})

test('a newcomer is led to his present only when he has closed a late result', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  await gb.MiscHelper.showSettled({ chapter: 1, wave: 2, exp: 0, add_exp: 0, new: false, rewards: [], rank: 0 })
  void game.home.show()
  await game.run(1)
  await game.play(() => game.popups().includes('JunshiLevel'), {}, 10)
})

test('a newcomer whose finger lay on the way back before the guide to his present came is led there again', async () => {
  const game = await playHome()
  game.service.meddle = command => (command === 'query_level_rewards' ? (kv.util.delay(1) as never) : undefined)
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  void game.home.show()
  await game.play(() => game.popups().join() === 'JunshiLevel', {}, 5)
  const { x, y } = scene.find('Canvas/Popup/JunshiLevel/Back')!.worldPos
  game.press(x, y)
  await game.until(() => gb.memory.showingNewbieGuide, 2)
  game.lift()
  game.service.meddle = undefined
  await game.run(0.5)
  await game.play(() => gb.memory.isHeroUnlocked(HuangYueyingID), {}, 10)
})

test('a newcomer who opens his hero to raise him while a late result comes below does so first', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  void game.home.show()
  const isAtCard = () => game.seen().join().includes('黄盖的卡攒够了')
  await game.play(isAtCard, {}, 60)
  await game.play(() => !isAtCard(), {}, 5)
  const result = { chapter: 1, wave: 2, exp: 0, add_exp: 0, new: false, rewards: [], rank: 0 }
  void kv.util.delay(0.2).then(() => gb.MiscHelper.showSettled(result))
  await game.play(() => gb.NewbieHelper.withNewbieFlag(NewbieFlag.UP_HUANGGAI), {}, 10)
})

test('a newcomer who looked at his heroes while his present was loading is led on there', async () => {
  const game = await playHome()
  game.late('Home/Popup/JunshiLevel', 1)
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  void game.home.show()
  await game.until(() => gb.memory.showingNewbieGuide, 5)
  await game.play(() => !gb.memory.showingNewbieGuide, {}, 5)
  game.tap(game.tab(TabIndex.HERO))
  await game.play(() => gb.NewbieHelper.withNewbieFlag(NewbieFlag.SEND_HYY), {}, 60)
})

test('a newcomer who wins another hero while he puts the first into the formation is led on', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  void game.home.show()
  await game.play(() => game.seen().join().includes('让她上阵'), {}, 60)
  await game.alter(({ info }) => (info.hero.pass_give = ['07']))
  await game.until(() => game.popups().includes('OpenRewardBox'), 5)
  await game.play(() => gb.NewbieHelper.withNewbieFlag(NewbieFlag.SEND_HYY), {}, 30)
})

test('a newcomer who has left the list of his heroes scrolled down is led to a card that he can see', async () => {
  const game = await playHome()
  await game.touch(game.tab(TabIndex.HERO))
  game.home.getPageByIndex<PageCard>(TabIndex.HERO)!.scroll.scrollTo(0, 700)
  await game.touch(game.tab(TabIndex.CHALLENGE))
  await game.alter(({ info }) => {
    Object.assign(info, { tz_cnt: 1, gold: 5000 })
    info.newbie = { step: 10, sub_step: 3, data: { nb_hero: 1, send_hyy: true } }
    info.hero.list.find(({ id }) => id === '02')!.cnt = 10
  })
  void game.home.show()
  await game.play(() => game.pages().includes('PageCard') && gb.memory.showingNewbieGuide, {}, 10)
  await game.run(0.5)
  expect(scene.find('Canvas/Popup/Newbie/Circle')!.worldPos.y).toBeLessThan(screen.h)
})

test('a newcomer whose hero’s card is open when home shows again is led on from there', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  void game.home.show()
  const isAtCard = () => game.seen().join().includes('黄盖的卡攒够了')
  await game.play(isAtCard, {}, 60)
  await game.play(() => !isAtCard(), {}, 5)
  void game.home.show()
  await game.run(0.5)
  await game.play(() => gb.NewbieHelper.withNewbieFlag(NewbieFlag.UP_HUANGGAI), {}, 10)
})

test('a newcomer who looked at a hero as his guide came is led on when he has closed him', async () => {
  const game = await playHome()
  await game.touch(game.tab(TabIndex.HERO))
  game.late('Home/Popup/CardDetail', 1)
  await game.touch(game.home.getPageByIndex<PageCard>(TabIndex.HERO)!.libLayouter.getItemNode(0)!, 0.1)
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  void game.home.show()
  await game.until(() => game.popups().includes('CardDetail'), 5)
  await game.run(1)
  await game.play(() => gb.memory.isHeroUnlocked(HuangYueyingID), {}, 20)
})

test('a newcomer who opens another tab while his new hero takes his place is led back to his heroes', async () => {
  const game = await playHome()
  await game.alter(({ info }) => Object.assign(info, { tz_cnt: 1, newbie: { step: 2, sub_step: 0, data: {} } }))
  void game.home.show()
  const heroes = () => game.home.getPageByIndex<PageCard>(TabIndex.HERO)
  await game.play(() => heroes()?.chooseNode.activeInTree, {}, 60)
  await game.touch(scene.find('Canvas/Popup/Newbie/Mask/Center')!, 0.05)
  await game.touch(game.tab(TabIndex.JUNSHI), 2)
  await game.play(() => gb.NewbieHelper.withNewbieFlag(NewbieFlag.UP_HUANGGAI), {}, 10)
})
