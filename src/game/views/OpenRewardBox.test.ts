import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { Node } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { openBoxes } from '#game/ui/rewards'
import type { RewardEntry } from '#shared/reward'
import { playInterface } from '../../../tests/whole/interface'

let game: Awaited<ReturnType<typeof playInterface>>
beforeEach(async () => {
  game = await playInterface()
  vi.spyOn(kv.network, 'requestProto').mockResolvedValue(null)
})

const gold: RewardEntry = { type: 'gold', id: '', cnt: 500 }
const diamond: RewardEntry = { type: 'diamond', id: '', cnt: 5 }
const card: RewardEntry = { type: 'hero_card', id: '02', cnt: 7 }
const hero: RewardEntry = { type: 'hero', id: '03', cnt: 1 }

const at = (path: string): Node => game.node(`Canvas/Popup/OpenRewardBox/${path}`)
/** What is to be seen of the box. */
const shown = () =>
  ['Reward/Hero', 'Reward/HeroCard', 'Reward/Gold', 'RewardList', 'Skip', 'Close']
    .filter(path => at(path).activeInTree)
    .map(path => path.split('/').at(-1))
const tapAnywhere = async (seconds = 1.5) => {
  game.tap({ x: 375, y: 30 })
  await game.run(seconds)
}
const open = async (rewards: RewardEntry[], more: object = {}) => {
  const onClose = vi.fn()
  const info = { id: '1002', rewards }
  void kv.ui.show(kv.ui.popup, 'Home/Popup/OpenRewardBox', 'OpenRewardBox', { info, onClose, ...more })
  await game.run(3.5)
  return onClose
}

test('the rewards of a box come out one by one, then all together, and it closes once', async () => {
  const rewards = [card, gold]
  const onClose = await open(rewards)
  expect([shown(), game.seen().includes('×7')]).toEqual([['HeroCard', 'Skip'], true])
  await tapAnywhere()
  expect([shown(), game.seen().includes('×500')]).toEqual([['Gold', 'Skip'], true])
  await tapAnywhere()
  expect([shown(), rewards]).toEqual([
    ['RewardList', 'Close'],
    [gold, card],
  ])
  await game.hammer(at('Close'))
  expect([onClose.mock.calls.length, game.open()]).toEqual([1, []])
})

test('what has no show of its own is seen in the end', async () => {
  await open([diamond, gold])
  expect(shown()).toEqual(['Skip'])
  await tapAnywhere()
  expect(shown()).toEqual(['Gold', 'Skip'])
})

test('a box that takes the place of another opens alone', async () => {
  for (const id of ['1001', '1002']) {
    void gb.UIHelper.openRewardBox({ id, rewards: [gold] })
    await game.run(0.2)
  }
  expect([game.open().length, at('BoxEffect').children.length]).toEqual([1, 1])
})

test('a tap while something comes out is too early', async () => {
  await open([gold, card])
  await tapAnywhere(0.1)
  await tapAnywhere()
  expect(shown()).toEqual(['HeroCard', 'Skip'])
})

describe('skipping', () => {
  test('leads to the next hero, then to the end', async () => {
    await open([gold, card, hero, gold])
    const seen = []
    for (let i = 0; i < 2; i++) {
      await game.hammer(at('Skip'))
      await game.run(1.5)
      seen.push(shown())
    }
    expect(seen).toEqual([
      ['Hero', 'Skip'],
      ['RewardList', 'Close'],
    ])
  })

  test.each([
    ['a box with one thing', [gold], {}, ['Gold']],
    ['a box that has to be seen', [gold, card], { forbidSkip: true }, ['Gold']],
  ])('is not offered for %s', async (_, rewards, more, parts) => {
    await open(rewards, more)
    expect(shown()).toEqual(parts)
  })
})

test('a hero who comes alone stands up at once, as a shade at first', async () => {
  const setModelBlue = vi.fn()
  gb.MiscHelper = { ...gb.MiscHelper, setModelBlue }
  const args = { info: { id: '1', rewards: [hero] }, onlyOneHero: true }
  void kv.ui.show(kv.ui.popup, 'Home/Popup/OpenRewardBox', 'OpenRewardBox', args)
  await game.run(1.2)
  expect([shown(), game.seen()]).toEqual([['Hero'], expect.arrayContaining([gb.Database.hero.getName('03')])])
  expect([at('Left').active, setModelBlue.mock.calls.map(([, on]) => on)]).toEqual([false, [true, false]])
})

test.each([
  ['a figure that can’t load', () => game.broken('@bd_guanyinping'), hero, 'Hero'],
  ['a portrait that takes too long', () => game.late('Textures/Home/HeroLarge/HuangGai', 60), card, 'HeroCard'],
])('%s holds nothing up', async (_, happens, reward, part) => {
  happens()
  await open([reward, gold])
  await game.run(2)
  expect(shown()).toEqual([part, 'Skip'])
  await tapAnywhere()
  expect(shown()).toEqual(['Gold', 'Skip'])
})

test('several boxes open one after the other', async () => {
  const done = vi.fn()
  void openBoxes([
    { id: '1001', rewards: [gold] },
    { id: '1002', rewards: [card] },
  ]).then(done)
  await game.run(2.5)
  for (const part of ['Gold', 'HeroCard']) {
    expect(shown()).toEqual([part])
    await tapAnywhere()
    await tapAnywhere(3)
  }
  expect([done.mock.calls.length, game.open()]).toEqual([1, []])
})

test('one that has to make room for the next leaves with a second tap', async () => {
  const onClose = await open([gold], { hasNext: true })
  await tapAnywhere()
  game.tap(at('Close'))
  await game.run(0.1)
  expect([onClose.mock.calls.length, shown(), game.seen()]).toEqual([0, [], ['点击屏幕继续']])
  await tapAnywhere()
  expect([onClose.mock.calls.length, game.open()]).toEqual([1, []])
})

describe('a new hero', () => {
  const share = async (id: string, shares: boolean, answer: object | null) => {
    gb.memory.canShare = () => true
    gb.LaunchHelper = { ...gb.LaunchHelper, doShare: ({ callback }) => callback?.(shares) }
    const command = vi.fn(async () => answer as never)
    gb.Protocol = { ...gb.Protocol, getShareHeroRewards: command }
    await open([{ ...hero, id }])
    await game.run(1)
    const offered = at('Share').active
    if (offered) {
      game.tap(at('Share/Button'))
      await game.run(0.1)
    }
    return [offered, command.mock.calls.length, at('Share').active, game.open().length]
  }
  const rewards = { info: { gold: 9 }, rewards: [card] }
  test.each([
    // who, shared, what the service answers → offered, commands, offered still, views open
    ['03', true, rewards, [true, 1, false, 2]],
    ['03', true, null, [true, 1, true, 1]],
    ['03', false, rewards, [true, 0, true, 1]],
    ['05', true, rewards, [false, 0, false, 1]],
  ])('%s is told to friends (%s)', async (id, shares, answer, outcome) =>
    expect(await share(id, shares, answer)).toEqual(outcome),
  )
})

test('the box of the tutorial’s hero points at itself, once', async () => {
  const instance = { hyyFlag: true }
  Object.assign(gb, { HomeNewbie: { instance } })
  const onClose = await open([{ ...hero, id: '05' }], { onlyOneHero: true })
  expect([gb.memory.showingNewbieGuide, instance.hyyFlag]).toEqual([true, false])
  await tapAnywhere()
  await tapAnywhere()
  expect([gb.memory.showingNewbieGuide, onClose.mock.calls.length]).toEqual([false, 1])
})
