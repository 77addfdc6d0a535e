import { afterEach, describe, expect, test, vi } from 'vitest'
import type { Node } from '#engine'
import { kv } from '#framework/kv'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { HeroEntry, PlayerInfo } from '#shared/player'
import { MAX_HERO } from '../../../data/growth'
import { playHome } from '../../../tests/whole/home'
import type { Card } from './Card'
import type { PageCard } from './PageCard'

afterEach(() => void vi.restoreAllMocks())

const PLENTY = 100_000

/** On the hero tab, with the detail of one hero: from the formation, where he stands there, else from the library. */
async function openDetail(id: string, own: Partial<HeroEntry>, more: Partial<PlayerInfo> = {}, tester = false) {
  const game = await playHome({ settings: { tester } })
  const player = (await game.service.players.find(gb.memory.playerId))!
  Object.assign(player.info, more)
  player.info.shop.entry = true
  Object.assign(player.info.hero.list.find(each => each.id === id) ?? {}, own)
  await game.service.players.store(player)
  gb.memory.refresh(await gb.Protocol.getMyInfo())
  await game.touch(game.tab(TabIndex.HERO))
  const page = game.home.getPageByIndex<PageCard>(TabIndex.HERO)!
  const lists = [page.formLayouter, page.libLayouter]
  const cardOf = () =>
    lists.flatMap(list => list.getAllItemNodes()).find(node => node.get<Card>('Card')!.getHeroId() === id)!
  const part = (path: string): Node => kv.ui.popup.find(`CardDetail/Content/${path}`)!
  const isActive = (node: Node) => node.active
  const open = async () => {
    const card = cardOf()
    page.scroll.scrollTo(0, page.scroll.offset.y + Math.max(0, 600 - card.worldPos.y))
    await game.touch(card, 0.4)
    const button = ['Upgrade', 'Info'].map(name => card.find(`Content/Buttons/${name}`)!).find(isActive)
    if (button) await game.touch(button)
  }
  await open()
  return {
    ...game,
    page,
    part,
    open,
    buttons: () =>
      part('Buttons')
        .children.filter(isActive)
        .map(({ name }) => name),
    hero: () => gb.memory.findHeroInfo(id)!,
    async closeResult(): Promise<void> {
      await game.touch(kv.ui.popup.find('CardUpgrade/Skip')!, 0.1)
      await game.touch(kv.ui.popup.find('CardUpgrade/Close')!)
    },
  }
}

test('a hero rises until gold is short; the player goes to get some, and comes back', async () => {
  const game = await openDetail('02', { cnt: 100 }, { gold: 500 })
  await game.touch(game.part('Buttons/Upgrade'))
  expect(game.seen()).toEqual(expect.arrayContaining(['黄盖', '1级']))
  await game.closeResult()
  expect([game.hero().level, game.seen().includes('2级'), game.popups()]).toEqual([2, true, ['CardDetail']])
  await game.touch(game.part('Buttons/UpgradeMax'))
  await game.closeResult()
  const { level } = game.hero()
  expect([level > 3, game.buttons()]).toEqual([true, ['Upgrade']])
  expect(game.page.formLayouter.getItemNode(0)!.find('Content/Level/Level')!.get<any>('Label').text).toBe(`Lv.${level}`)

  await game.touch(game.part('Buttons/Upgrade'))
  expect([game.popups(), game.hero().level]).toEqual([['CardDetail', 'LackGoToShop'], level])
  await game.touch(kv.ui.popup.find('LackGoToShop/Content/Go')!)
  expect([game.popups(), game.page.inside('Lib').active]).toEqual([[], true])
  await game.touch(game.tab(TabIndex.HERO))
  await game.open()
  expect(game.popups()).toEqual(['CardDetail'])
})

describe('however often he is told to rise, he does so once', () => {
  test.each<[string, (game: Awaited<ReturnType<typeof openDetail>>) => unknown, number, number]>([
    ['when the answer is late', () => kv.util.delay(2), 4, 2],
    ['when the service refuses', () => ({ code: 1, msg: '等一下' }), 1, 1],
    ['when its result can’t be shown', game => void game.broken('Home/Popup/CardUpgrade'), 1, 2],
  ])('%s', async (_, answer, seconds, level) => {
    const game = await openDetail('02', { cnt: 100 }, { gold: PLENTY })
    const asked = vi.fn()
    game.service.meddle = command => {
      if (command !== 'hero_upgrade') return undefined
      asked()
      return answer(game) as any
    }
    game.tap(game.part('Buttons/Upgrade'))
    await game.touch(game.part('Buttons/Upgrade'), seconds)
    expect([asked.mock.calls.length, game.hero().level]).toEqual([1, level])
    game.service.meddle = undefined
    if (game.popups().includes('CardUpgrade')) await game.closeResult()
    expect(game.seen()).toContain(`${level}级`)
    await game.touch(game.part('Buttons/Upgrade'))
    expect(game.hero().level).toBe(level + 1)
  })
})

test.each<[string, string, Partial<HeroEntry>, number, string[], boolean]>([
  ['cards and gold for one level', '02', { cnt: 2 }, PLENTY, ['Upgrade'], false],
  ['for several', '02', { cnt: 100 }, PLENTY, ['Upgrade', 'UpgradeMax'], false],
  ['too few cards', '02', { cnt: 1 }, PLENTY, ['Lacking'], false],
  ['the highest level', '02', { level: MAX_HERO }, PLENTY, [], true],
  ['a hero of somebody else', '15', {}, PLENTY, [], false],
])('%s', async (_, id, own, gold, buttons, isTop) => {
  const game = await openDetail(id, own, { gold })
  expect([game.buttons(), game.part('MaxLevel').active]).toEqual([buttons, isTop])
  expect(game.part('ProgressBar').active).toBe(id === '02')
})

test('a skin can be looked at, is earned by videos, and worn from then on', async () => {
  const game = await openDetail('15', {}, { mgg: 3 }, true)
  const skins = () => game.part('SkinInfo/Skins').children
  const model = () => game.part('Model').children[0]!.name
  expect([skins().length, model()]).toEqual([2, 'LvBu'])
  await game.touch(skins()[1]!)
  expect([model(), game.hero().skin, game.seen().includes('0/3')]).toEqual(['LvBuRed', 0, true])
  for (const _ of [1, 2, 3]) await game.touch(game.part('SkinInfo/Ad'))
  expect([game.hero().skin, game.part('SkinInfo/Ad').active, gb.memory.mgg]).toEqual([1, false, 0])
  await game.touch(game.part('Buttons/Use'))
  expect([game.popups(), game.page.formLayouter.getAllItemNodes().at(-1)!.get<Card>('Card')!.getHeroId()]).toEqual([
    [],
    '15',
  ])
  await game.touch(game.tab(TabIndex.CHALLENGE))
  expect(gb.Fight.inst.getPlayerByID('15')!.arguments.prefab).toMatch(/LvBuRed$/)
})

test('the skins of a hero whom the player does not own can only be looked at', async () => {
  const game = await openDetail('15', {}, {})
  await game.touch(game.part('SkinInfo/Skins').children[1]!)
  expect([game.part('Model').children[0]!.name, game.part('SkinInfo/Ad').active]).toEqual(['LvBuRed', false])
})

test('a touch of the soul tells what it does, and a touch beside it ends that', async () => {
  const game = await openDetail('02', {})
  const tips = () => game.part('SoulTips').active
  await game.touch(game.part('Soul'))
  expect([tips(), game.seen().includes(kv.localization.getText('soul_desc_3'))]).toEqual([true, true])
  game.tap(game.part('Level').worldPos)
  await game.run(0.1)
  expect([tips(), game.popups()]).toEqual([false, ['CardDetail']])
})

test('the arrows lead around all heroes of the list', async () => {
  const game = await openDetail('02', {})
  const names: string[] = []
  for (const arrow of ['Prev', 'Next', 'Next']) {
    await game.touch(game.part(`Arrow${arrow}`))
    names.push(game.part('Title/Label').get<any>('Label').text)
  }
  expect(names).toEqual(['04', '02', '03'].map(id => gb.Database.hero.getName(id)))
})
