import { expect, test } from 'vitest'
import { storage } from '#engine'
import { kv } from '#framework/kv'
import { UnlockSystemType as System, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { openBoxes } from '#game/ui/rewards'
import { Newbie } from '#game/views/Newbie'
import { playHome } from '../../../tests/whole/home'
import { HomeNewbie } from './HomeNewbie'

const isGuided = () => gb.memory.showingNewbieGuide

/** Someone who has and knows everything but these. */
async function playNews(...news: System[]) {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => {
    info.misc.unlock_sys = info.misc.unlock_sys.filter(type => !news.includes(type))
    for (const talent of info.junshi.talents) Object.assign(talent, { usable: true, level: 0 })
    for (const activity of info.activity.list) activity.lock = false
    info.shop.free_egg = 1
  })
  return game
}

test.each([
  ['a talent', System.TALENT_1, '新的天赋', 'PageJunshi'],
  ['the maze', System.MAZE, '一座迷宫', 'PageActivity'],
  ['the demon king', System.MOWANG, '魔王上门了', 'PageActivity'],
  ['the bounty', System.SHANGJIN, '赏金榜', 'PageActivity'],
  ['the warpath', System.WARPATH, '一条新路', 'PageActivity'],
  ['the arena', System.ARENA, '竞技场开门了', 'PageActivity'],
])('%s that has opened is pointed out, once', async (_, type, words, page) => {
  const game = await playNews(type)
  await game.play(isGuided)
  expect(game.seen().join()).toContain(words)
  await game.play(() => game.pages().includes(page))
  if (page === 'PageActivity') {
    await game.run(1)
    game.tap({ x: 20, y: 700 }) // else the next guide leads into it
    await game.run(1)
  } else await game.play(() => gb.memory.isSysUnlockPoped(type))
  await game.touch(game.tab(TabIndex.CHALLENGE), 3)
  expect([game.popups(), gb.EventHub.instance.running]).toEqual([[], null])
})

test('who taps twice where a new activity is named, and so opens what lies below, is led there all the same', async () => {
  const game = await playNews(System.MAZE)
  await game.run(2)
  expect(game.popups()).toEqual(['UnlockSystem'])
  const chapter = game.at('Middle/PageChallenge/Chapter/Image').worldPos
  game.tap(chapter)
  await game.run(0.2)
  game.tap({ x: chapter.x + 60, y: chapter.y }) // the very same place would not count
  await game.run(2)
  expect(game.popups()).toEqual(['SelectChapter'])
  game.tap('Canvas/Popup/SelectChapter/Content/Back')
  await game.run(1)
  expect(game.seen().join()).toContain('一座迷宫')
})

test('who taps twice where a guide points still meets the next one', async () => {
  const game = await playNews(System.MAZE)
  await game.play(isGuided)
  const tab = game.tab(TabIndex.ACTIVITY).worldPos
  for (const pause of [0.2, 1]) {
    game.press(tab.x, tab.y)
    game.lift()
    await game.run(pause)
  }
  expect([game.pages(), isGuided()]).toEqual([['PageActivity'], true])
})

test.each([
  ['talent', System.TALENT_1, TabIndex.JUNSHI, 'Unlock'],
  ['activity', System.MAZE, TabIndex.ACTIVITY, 'Enter'],
])('who follows the icon of a new %s to its tab is led on there, not back to the tab', async (_, type, tab, button) => {
  const game = await playNews(type)
  await game.run(2)
  game.tap({ x: 375, y: 200 })
  await game.run(0.2)
  game.tap(game.tab(tab))
  await game.run(1)
  expect(kv.ui.popup.first(Newbie)!.args.node!.name).toBe(button)
})

test('who begins a fight right after a new activity was named is led there when he comes back', async () => {
  const game = await playNews(System.MAZE)
  await game.run(2)
  const button = game.at(game.CHALLENGE).worldPos
  game.tap(button)
  await game.run(0.2)
  game.tap({ x: button.x + 60, y: button.y })
  await game.until(() => !game.home.atHome, 10)
  await game.play(isGuided, { givesUp: true }, 60)
  expect(game.seen().join()).toContain('一座迷宫')
})

test('a guide is still there when a box that was opened over it closes', async () => {
  const game = await playNews(System.MAZE)
  await game.play(isGuided)
  void openBoxes([{ id: '1001', rewards: [{ type: 'hero', id: '05', cnt: 1 }] }])
  await game.run(1)
  expect(game.popups()).toContain('OpenRewardBox')
  await game.play(() => !game.popups().includes('OpenRewardBox'), {}, 20)
  await game.run(1)
  expect(game.seen().join()).toContain('一座迷宫')
})

test('a hand at a new activity doesn’t stay when a finger that lay on another tab opens that one', async () => {
  const game = await playNews(System.MAZE)
  await game.play(isGuided)
  game.tap(game.tab(TabIndex.ACTIVITY).worldPos)
  await game.until(() => game.pages().includes('PageActivity'), 1)
  const { x, y } = game.tab(TabIndex.HERO).worldPos
  game.press(x, y)
  await game.until(isGuided, 1)
  game.lift()
  await game.run(1)
  expect([game.pages(), isGuided()]).toEqual([['PageCard'], false])
})

test.each([
  ['his new hero finds no free place', { nb_hero: 1 }, ['02', '03', '04', '07']],
  ['the one who can rise stays behind', { nb_hero: 1, send_hyy: true }, ['05', '', '', '']],
])('nobody is led to his heroes when %s', async (_, data, formation) => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => {
    Object.assign(info, { tz_cnt: 1, gold: 5000, newbie: { step: 10, sub_step: 3, data } })
    info.hero.groups = [formation, ['', '', '', ''], ['', '', '', '']]
    Object.assign(info.hero.list.find(({ id }) => id === '02')!, { level: 1, cnt: 100 })
  })
  void game.home.show()
  await game.run(2)
  expect(isGuided()).toBe(false)
})

test('a guide waits until nothing lies over its control, and goes with it', async () => {
  const game = await playNews()
  await game.touch('Middle/PageChallenge/Guaji/Treasure')
  gb.memory.misc!.unlock_sys = gb.memory.misc!.unlock_sys.filter(type => type !== System.PET_SHOP_TAB)
  HomeNewbie.instance.tryShopTab('pet')
  await game.run(1)
  expect(game.popups()).toEqual(['Guaji'])
  kv.ui.kill(kv.ui.popup, 'Guaji')
  await game.run(1)
  expect(game.popups()).toEqual(['Newbie'])
  game.home.bottomTab.node.active = false
  await game.run(0.2)
  expect([game.popups(), isGuided()]).toEqual([[], false])
})

test('pets: the first egg is a present, and who hatches waits on his own tab', async () => {
  const game = await playNews(System.PET, System.PET_SHOP_TAB, System.SHOP_EGG, System.PET_TAB)
  const pets = gb.memory.pet!.pets.length
  await game.play(() => game.pages().includes('PagePet'))
  expect(gb.memory.pet!.pets.length).toBe(pets + 1)
  await game.touch(game.tab(TabIndex.CHALLENGE), 3)
  expect([game.popups(), gb.EventHub.instance.running]).toEqual([[], null])
})

test('whoever closes the page at his first egg is led to it again, not to a pet that he doesn’t have', async () => {
  const news = [System.PET, System.PET_SHOP_TAB, System.SHOP_EGG, System.PET_TAB]
  let game = await playHome({ settings: { tester: true } })
  await game.alter(({ info: { misc, pet, shop } }) => {
    misc.unlock_sys = misc.unlock_sys.filter(type => !news.includes(type))
    pet.pets = []
    shop.free_egg = 1
  })
  await game.play(() => game.seen().includes('这颗送给你，看看会孵出谁！'))
  const kept = storage.get('tovr')!
  game = await playHome({ service: game.service, before: () => storage.set('tovr', kept) })
  await game.play(() => game.pages().includes('PagePet'))
  expect(gb.memory.pet!.pets.length).toBe(1)
})

test('whose first egg the line keeps away is led to it again, not to a pet that he doesn’t have', async () => {
  const game = await playNews(System.SHOP_EGG, System.PET_TAB)
  gb.memory.pet!.pets = []
  const player = (await game.service.players.find(gb.memory.playerId))!
  player.info.pet.pets = []
  await game.service.players.store(player)
  await game.play(() => game.seen().includes('这颗送给你，看看会孵出谁！'))
  game.service.down = true
  game.service.cut()
  await game.run(1)
  await game.play(() => !isGuided())
  await game.run(12)
  game.service.down = false
  await game.run(3)
  await game.touch(game.tab(TabIndex.CHALLENGE), 3)
  await game.play(() => game.pages().includes('PagePet'))
  expect(gb.memory.pet!.pets.length).toBe(1)
})
