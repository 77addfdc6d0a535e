import { afterEach, describe, expect, test, vi } from 'vitest'
import { kv } from '#framework/kv'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { Card } from '#home/heroes/Card'
import type { PageCard } from '#home/heroes/PageCard'
import { loseAnswer } from './badLine'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

/** Everybody is owned; the formation holds 02, 03 and 04, its last place is free. */
async function openHeroes(settings = { tester: true }) {
  const game = await playHome({ settings })
  await game.touch(game.tab(TabIndex.HERO))
  const page = game.home.getPageByIndex<PageCard>(TabIndex.HERO)!
  const list = page.libLayouter
  return {
    ...game,
    page,
    slot: (place: number) => page.formLayouter.getItemNode(place)!,
    /** His card in the library. */
    lib: (id: string) => list.getAllItemNodes().find(node => node.get<Card>('Card')!.getHeroId() === id)!,
    async use(id: string): Promise<void> {
      const below = 600 - this.lib(id).worldPos.y // where there is room for his buttons
      page.scroll.scrollTo(0, page.scroll.offset.y + Math.max(0, below))
      await game.touch(this.lib(id), 0.4)
      await game.touch(this.lib(id).find('Content/Buttons/Use')!)
    },
    /** Placing a hero isn't answered until this is called. */
    hold() {
      const answers: (() => void)[] = []
      game.service.meddle = command =>
        command === 'hero_add_to_group' ? new Promise<any>(go => answers.push(() => go(undefined))) : undefined
      return async () => {
        answers.pop()!()
        await game.run(1)
      }
    },
    form: () => page.formLayouter.getAllItemNodes().map(node => node.get<Card>('Card')!.getHeroId()),
    models: () =>
      page.node.find('ScrollView/view/content/Top/Models')!.children.map(s => s.find('Model')!.children[0]?.name),
  }
}

test('a hero takes the free place, the next one the place that the player chooses', async () => {
  const game = await openHeroes()
  const [first, second] = ['15', '21']
  await game.use(first)
  expect([game.form(), game.models()]).toEqual([
    ['02', '03', '04', first],
    ['02', '03', '04', first],
  ])
  expect([game.page.curLib.includes(first), game.lib(first)]).toEqual([false, undefined])

  await game.use(second)
  expect(game.seen()).toContain('点上面的一个位置，让他上阵')
  await game.touch(game.slot(0))
  expect([game.form(), game.models()]).toEqual([
    [second, '03', '04', first],
    [second, '03', '04', first],
  ])
  expect(game.page.curLib).toContain('02')
  expect(gb.memory.getFightFormation()).toEqual(game.form())

  await game.touch(game.tab(TabIndex.CHALLENGE))
  expect(gb.Fight.inst.players.map(({ arguments: { id } }) => id).toSorted()).toEqual(game.form().toSorted())
})

test('a soul that is chosen before the answer comes keeps all its heroes', async () => {
  const game = await openHeroes()
  const [id] = game.page.curLib as [string]
  const answer = game.hold()
  await game.use(id)
  const other = [1, 2, 3, 4].find(soul => String(soul) !== gb.Database.hero.getSoul(id))!
  await game.touch(game.page.inside('Top/TitleLib/Filter').children[[0, 4, 3, 2, 1].indexOf(other)]!)
  const before = [...game.page.curLib]
  await answer()
  expect([game.form()[3], game.page.curLib]).toEqual([id, before])
})

describe('while a place is chosen', () => {
  async function choosing() {
    const game = await openHeroes()
    await game.use(game.page.curLib[0]!)
    await game.use(game.page.curLib[0]!)
    return game
  }
  const isOn = (game: Awaited<ReturnType<typeof choosing>>) => game.page.chooseNode.active

  test('a refusal changes nothing, and he goes on waiting', async () => {
    const game = await choosing()
    const before = game.form()
    game.service.meddle = command => (command === 'hero_add_to_group' ? { code: 1, msg: '不行' } : undefined)
    await game.touch(game.slot(1))
    expect([game.form(), isOn(game)]).toEqual([before, true])
    game.service.meddle = undefined
    await game.touch(game.slot(1))
    expect([game.form()[1] !== before[1], isOn(game)]).toEqual([true, false])
  })

  test('a late answer shows who stands there, even when nobody waits for it', async () => {
    const game = await choosing()
    const answer = game.hold()
    await game.touch(game.slot(1))
    await game.touch(game.page.chooseNode)
    await answer()
    expect(game.form()).toEqual(gb.memory.getFightFormation())
    expect(game.page.curLib).toContain('03')
  })

  test.each<[string, (game: Awaited<ReturnType<typeof choosing>>) => unknown]>([
    ['a tap beside the formation', game => game.touch(game.page.chooseNode)],
    ['another tab', game => game.touch(game.tab(TabIndex.CHALLENGE)).then(() => game.touch(game.tab(TabIndex.HERO)))],
  ])('%s ends it', async (_, end) => {
    const game = await choosing()
    const before = game.form()
    await end(game)
    expect([isOn(game), game.form(), game.page.scroll.vertical]).toEqual([false, before, true])
    expect(game.seen()).toContain('英雄库')
  })

  test('a finger that drags the list at once keeps no place out of sight', async () => {
    const game = await openHeroes()
    await game.use(game.page.curLib[0]!)
    const { page } = game
    page.scroll.scrollTo(0, page.scroll.maxOffset.y)
    const last = game.lib(page.curLib.at(-1)!)
    await game.touch(last)
    await game.touch(last.find('Content/Buttons/Use')!, 0.05)
    await game.drag({ x: 375, y: 500 }, { x: 375, y: 560 }, 0.1)
    await game.run(0.5)
    expect([isOn(game), page.scroll.offset.y]).toEqual([true, 0])
  })
})

test('the last hero of the library shows both his buttons above the tabs', async () => {
  const { page, ...game } = await openHeroes()
  const id = page.curLib.at(-1)!
  page.scroll.scrollTo(0, page.scroll.maxOffset.y)
  await game.touch(game.lib(id))
  await game.touch(game.lib(id).find('Content/Buttons/Use')!)
  expect(game.form()).toContain(id)
})

test('an impatient finger places him once', async () => {
  const game = await openHeroes()
  const asked = vi.fn()
  game.service.meddle = command => void (command === 'hero_add_to_group' && asked())
  const [id] = game.page.curLib as [string]
  await game.touch(game.lib(id), 0.4)
  const use = game.lib(id).find('Content/Buttons/Use')!
  game.tap(use)
  game.tap(use)
  await game.run(1)
  expect([asked.mock.calls.length, game.form()[3]]).toEqual([1, id])
})

test('his card shows his level also while it flies to the place', async () => {
  const game = await openHeroes()
  await game.use('15')
  await game.use('21')
  game.tap(game.slot(0))
  const read = new Set<string>()
  for (let frame = 0; frame < 20; frame++) {
    await game.run(1 / 60)
    for (const text of game.seen()) read.add(text)
  }
  expect([...read].filter(text => text.includes('{'))).toEqual([])
})

test('two heroes in a row find their places, however quick the finger', async () => {
  const game = await openHeroes()
  await game.touch(game.page.groupLayouter.getItemNode(1)!)
  for (const place of [0, 1]) {
    const id = game.page.curLib[0]!
    await game.touch(game.lib(id), 0.05)
    game.tap(game.lib(id).find('Content/Buttons/Use')!)
    await game.until(() => game.form()[place] === id, 1)
  }
})

test('who is placed in a hurry joins the fight behind home', async () => {
  const game = await openHeroes()
  const [id] = game.page.curLib as [string]
  const answer = game.hold()
  await game.use(id)
  await game.touch(game.tab(TabIndex.CHALLENGE))
  await answer()
  expect(gb.Fight.inst.getPlayerByID(id)).toBeTruthy()
})

test('what a lost answer has done is seen when the connection is back', async () => {
  const game = await openHeroes()
  const [id] = game.page.curLib as [string]
  loseAnswer(game.service, 'hero_add_to_group')
  await game.use(id)
  await game.run(2)
  expect(game.form()).toEqual(['02', '03', '04', id])
  expect(game.page.curLib).not.toContain(id)
})

test('a card that is opened before the answer comes stays open, unless it is his', async () => {
  const game = await openHeroes()
  await game.touch(game.page.groupLayouter.getItemNode(1)!)
  const opened = () =>
    game.page.libLayouter.getAllItemNodes().flatMap(node => (node.find('Highlight')!.active ? node : []))
  const answer = game.hold()
  for (const [first, next, left] of [
    [0, 2, 1],
    [0, 0, -1],
  ] as const) {
    await game.use(game.page.curLib[first]!)
    const card = game.lib(game.page.curLib[next]!)
    await game.touch(card)
    await answer()
    expect([opened(), game.page.curLibSel]).toEqual([left < 0 ? [] : [card], left])
  }
})

test('another formation shows its own heroes, and fights from then on', async () => {
  const game = await openHeroes()
  await game.touch(game.page.groupLayouter.getItemNode(1)!)
  expect([game.form(), game.models()]).toEqual([
    ['', '', '', ''],
    [undefined, undefined, undefined, undefined],
  ])
  expect(game.page.curLib).toHaveLength(gb.Database.hero.getTotalCnt())
  const [id] = game.page.curLib as [string]
  await game.use(id)
  await game.touch(game.page.groupLayouter.getItemNode(0)!)
  expect(game.form()).toEqual(['02', '03', '04', ''])
  expect((await gb.Protocol.getMyInfo())!.hero.groups[1]![0]).toBe(id)
})

test('of several changes of formation the last one counts, however late the answers; other news in them arrives', async () => {
  const game = await openHeroes()
  await game.alter(({ info }) => void Object.assign(info, { tili: 3, tili_bt: Math.floor(Date.now() / 1000) }))
  const player = (await game.service.players.find(gb.memory.playerId))!
  player.info.tili_bt -= 3600 // some has grown back: the first answer tells it
  await game.service.players.store(player)
  game.service.meddle = command => (command === 'hero_set_cur_group' ? (kv.util.delay(0.5) as any) : undefined)
  for (const group of [2, 0, 1]) await game.touch(game.page.groupLayouter.getItemNode(group)!, 0.2)
  await game.run(2)
  const { info } = (await game.service.players.find(gb.memory.playerId))!
  expect([game.page.curGroup, info.hero.cur_group]).toEqual([1, 1])
  expect([gb.memory.tili, info.tili > 3]).toEqual([info.tili, true])
})

test('two fingers choose another formation and open a hero of the one before: nothing lies over the page', async () => {
  const game = await openHeroes()
  await game.touch(game.slot(0))
  const info = ['Info', 'Upgrade']
    .map(name => game.slot(0).find(`Content/Buttons/${name}`)!)
    .find(({ active }) => active)!
  game.tap(game.page.groupLayouter.getItemNode(1)!)
  await game.touch(info)
  expect([game.popups(), game.page.curGroup]).toEqual([[], 1])
})

test('a formation that is chosen stays when an answer to something before it comes', async () => {
  const game = await openHeroes()
  await game.alter(({ info }) => void (info.hero.red_ids = ['02']))
  game.service.meddle = () => kv.util.delay(0.6) as any
  await game.touch(game.slot(0), 0.3) // he is new no longer
  await game.touch(game.page.groupLayouter.getItemNode(1)!, 0.4)
  expect([gb.memory.heroData.red_ids, game.page.curGroup, game.form()]).toEqual([[], 1, ['', '', '', '']])
})

test('a formation that is chosen while the line is away is the one that shows and fights when it is back', async () => {
  const game = await openHeroes()
  const { service, page } = game
  service.down = true
  service.cut()
  await game.run(1)
  await game.touch(page.groupLayouter.getItemNode(1)!, 15)
  service.down = false
  await game.run(3)
  const { info } = (await service.players.find(gb.memory.playerId))!
  expect([page.curGroup, info.hero.cur_group]).toEqual([1, 1])
  expect(page.groupLayouter.getItemNode(1)!.find('On')!.active).toBe(true)
})

test('a soul leaves out all that have another, until the tab opens again', async () => {
  const game = await openHeroes()
  const filter = game.page.node.find('ScrollView/view/content/Top/TitleLib/Filter')!
  const all = game.page.curLib.length
  await game.touch(filter.children[2]!)
  const { curLib } = game.page
  expect(curLib.length).toBeLessThan(all)
  expect(new Set(curLib.map(id => gb.Database.hero.getSoul(id)))).toEqual(new Set(['3']))
  const faded = game.form().map((id, i) => [id !== '' && gb.Database.hero.getSoul(id) !== '3', game.slot(i).opacity])
  expect(faded.every(([isOther, opacity]) => opacity === (isOther ? 128 : 255))).toBe(true)
  await game.touch(game.tab(TabIndex.HERO))
  expect(game.page.curLib).toHaveLength(all)
})

test('a hero who was looked at is new no longer, wherever his card stands when the answer comes', async () => {
  const game = await openHeroes()
  const soulOf = (id: string) => Number(gb.Database.hero.getSoul(id))
  const [first, ...others] = game.page.curLib as [string]
  const id = others.find(id => soulOf(id) !== soulOf(first))!
  await game.alter(({ info }) => void (info.hero.red_ids = [id]))
  await game.touch(game.tab(TabIndex.HERO))
  const isNew = () => game.lib(id).find('Red')!.active
  game.service.meddle = command => (command === 'hero_del_card_red' ? (kv.util.delay(1) as any) : undefined)
  await game.touch(game.lib(id), 0.2)
  await game.touch(game.page.inside('Top/TitleLib/Filter').children[[0, 4, 3, 2, 1].indexOf(soulOf(id))]!, 0.2)
  expect(isNew()).toBe(true)
  await game.run(1)
  expect(isNew()).toBe(false)
})

test('a hero who was won elsewhere opens at the first tap', async () => {
  const game = await openHeroes()
  const id = game.page.curLib[0]!
  const won = gb.memory.findHeroInfo(id)!
  await game.alter(({ info }) => void (info.hero.list = info.hero.list.filter(hero => hero.id !== id)))
  await game.touch(game.slot(0)) // something changes while the tab shows
  await game.touch(game.tab(TabIndex.CHALLENGE))
  await game.alter(({ info }) => void info.hero.list.push(won))
  await game.touch(game.tab(TabIndex.HERO))
  await game.touch(game.lib(id))
  expect([game.page.curLib[game.page.curLibSel], game.seen().includes('上阵')]).toEqual([id, true])
})

test('who isn’t owned says where he can be found, and can’t be chosen', async () => {
  const game = await openHeroes({ tester: false })
  const [id] = game.page.curLib as [string]
  expect(game.seen()).toContain(gb.Database.hero.getFrom(id))
  await game.touch(game.lib(id), 0.4)
  expect([game.page.curLibSel, game.seen().includes('上阵')]).toEqual([-1, false])
})

test('cards that are won on the level road over the page count at once: their hero can rise', async () => {
  const game = await openHeroes()
  await game.alter(({ info }) => {
    for (const hero of info.hero.list) hero.cnt = 5 // one too few
  })
  await game.touch(game.tab(TabIndex.HERO))
  const ready = () =>
    [...game.page.formLayouter.getAllItemNodes(), ...game.page.libLayouter.getAllItemNodes()]
      .filter(card => card.find('Content/ProgressBar/Arrow')!.activeInTree)
      .map(card => card.get<Card>('Card')!.getHeroId())
  expect(ready()).toEqual([])
  await game.touch('TopAttr/Level/Button')
  await game.touch(kv.ui.popup.find('JunshiLevel/ScrollView/view/content/Row/Place/Event')!) // a chest
  await game.play(() => game.popups().join() === 'JunshiLevel')
  const risen = gb.memory.heroData.list.flatMap(({ id, cnt }) => (cnt > 5 ? id : []))
  expect(risen.length).toBeGreaterThan(0)
  expect(ready().sort()).toEqual(risen.sort())
})

test('a change of formation that the service refuses is taken back', async () => {
  const game = await openHeroes()
  const before = game.form()
  game.service.meddle = command => (command === 'hero_set_cur_group' ? { code: 1, msg: '请稍候' } : undefined)
  await game.touch(game.page.groupLayouter.getItemNode(1)!)
  expect([gb.memory.heroData.cur_group, game.form()]).toEqual([0, before])
})
