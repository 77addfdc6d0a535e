import { afterEach, describe, expect, test, vi } from 'vitest'
import { assets, host, Label, scene, screen } from '#engine'
import { kv } from '#framework/kv'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { Dialog } from '#game/views/Dialog'
import type { TestService } from '../../service/inMemory'
import { loseAnswer } from './badLine'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

const rest = (service: TestService, command: string, answer: unknown = { code: 1, msg: '服务器正在维护' }) => {
  const asked: unknown[] = []
  service.meddle = (name, ask) => {
    if (name !== command) return undefined
    asked.push(ask)
    return answer as never
  }
  return asked
}
const idleFight = () => ({
  runs: gb.Fight.inst.fighting && !gb.Fight.inst.pausing,
  shows: scene.find('FightArea')!.active,
})

test('home opens on the next chapter, and its fight rests while another page shows', async () => {
  const game = await playHome()
  expect(game.seen()).toEqual(expect.arrayContaining(['1.桃林古道', '最佳 0/20 波', '挑战', '关卡']))
  expect([game.pages(), idleFight()]).toEqual([['PageChallenge'], { runs: true, shows: true }])
  await game.touch(game.tab(TabIndex.HERO))
  expect([game.pages(), idleFight()]).toEqual([['PageCard'], { runs: false, shows: false }])
  expect(kv.custom.uiBg.chapterSprite.node.active).toBe(false)
  await game.touch(game.tab(TabIndex.CHALLENGE))
  expect([game.pages(), idleFight()]).toEqual([['PageChallenge'], { runs: true, shows: true }])
})

test('portraits are drawn ahead while home stands idle, never under a finger', async () => {
  const game = await playHome()
  const drawn = () => assets.list('frame', 'Textures/Home/Hero').filter(path => assets.get('frame', path)).length
  const before = drawn()
  for (let i = 0; i < 8; i++) {
    game.tap({ x: 375, y: 900 }) // nothing stands there
    await game.run(0.5)
  }
  expect(drawn()).toBe(before)
  await game.run(3)
  expect(drawn()).toBeGreaterThan(before + 9)
})

describe('a tab', () => {
  test('that can’t be opened says why, and the player stays', async () => {
    const game = await playHome()
    await game.touch(game.tab(TabIndex.SHOP), 0.5)
    expect(game.seen()).toContain('通过第1章第10波后，商店开张')
    expect([game.pages(), game.home.getCurTabIndex()]).toEqual([['PageChallenge'], TabIndex.CHALLENGE])
  })

  test('whose page does not load leads back', async () => {
    const game = await playHome()
    kv.res.release('Home/View/PageCard', 'prefab') // home has it ready
    game.broken('Home/View/PageCard')
    await game.touch(game.tab(TabIndex.HERO))
    expect([game.pages(), game.home.getCurTabIndex()]).toEqual([['PageChallenge'], TabIndex.CHALLENGE])
    expect(idleFight()).toEqual({ runs: true, shows: true })
  })

  test('whose page never comes says so, and leads back', async () => {
    const game = await playHome()
    kv.res.release('Home/View/PageCard', 'prefab')
    game.late('Home/View/PageCard', 1000)
    await game.touch(game.tab(TabIndex.HERO), 2.5)
    expect(game.seen()).toContain('网络有点慢，正在加载……')
    await game.run(10)
    expect(game.seen()).toContain('没能加载好，请看看网络，再点一次')
    expect([game.pages(), game.home.getCurTabIndex()]).toEqual([['PageChallenge'], TabIndex.CHALLENGE])
  })

  test('whose page still loads leaves the old one standing, which no tap reaches any more', async () => {
    const game = await playHome()
    kv.res.release('Home/View/PageCard', 'prefab')
    game.late('Home/View/PageCard', 1)
    await game.touch(game.tab(TabIndex.HERO), 0.2)
    expect([game.pages(), game.home.getCurTabIndex()]).toEqual([['PageChallenge'], TabIndex.HERO])
    for (const other of [game.tab(TabIndex.CHALLENGE), 'Middle/PageChallenge/Chapter/Image', game.CHALLENGE]) {
      const { x, y, w, h } = (typeof other === 'string' ? game.at(other) : other).worldRect()
      game.tap({ x: x + w / 2, y: y + h / 2 })
    }
    await game.run(1.5)
    expect([game.pages(), game.popups(), game.home.atHome]).toEqual([['PageCard'], [], true])
  })

  test('with news shines until it is looked at', async () => {
    const game = await playHome({ settings: { tester: true } })
    const shines = () => game.home.bottomTab.bgLayouter!.getItemNode(TabIndex.PET)!.find('Bright')!.active
    expect(shines()).toBe(true)
    void game.home.bottomTab.removeBright(TabIndex.PET)
    await game.run(0.2)
    game.home.bottomTab.onRefresh()
    expect([shines(), gb.memory.pet!.bright]).toEqual([false, false])
  })
})

test('of two boxes that are tapped one after the other only the first opens, though its file comes late', async () => {
  const game = await playHome()
  game.late('Home/Popup/JunshiLevel', 1)
  await game.touch('TopAttr/Level/Button', 0.2)
  await game.touch('Middle/PageChallenge/Chapter/Image')
  expect(game.popups()).toEqual(['JunshiLevel'])
})

test('a box that comes late doesn’t open over another tab', async () => {
  const game = await playHome()
  game.late('Home/Popup/SelectChapter', 1)
  await game.touch('Middle/PageChallenge/Chapter/Image', 0.2)
  await game.touch(game.tab(TabIndex.HERO), 2)
  expect(game.popups()).toEqual([])
  await game.touch(game.tab(TabIndex.CHALLENGE))
  await game.touch('Middle/PageChallenge/Chapter/Image')
  expect(game.popups()).toEqual(['SelectChapter'])
})

describe('a chapter that can’t be started leaves home as it was', () => {
  const gaps: [string, (game: Awaited<ReturnType<typeof playHome>>) => unknown][] = [
    ['the service refuses', ({ service }) => rest(service, 'fight_stage_begin')],
    [
      'the service says nothing new',
      ({ service }) => rest(service, 'fight_stage_begin', { code: 100, msg: '', data: {} }),
    ],
    ['the answer is empty', ({ service }) => rest(service, 'fight_stage_begin', { code: 0, msg: '' })],
    ['the fight does not load', ({ broken }) => broken('Fight/UI/Views/FightView')],
  ]
  test.each(gaps)('when %s', async (_, spoil) => {
    const game = await playHome()
    spoil(game)
    await game.touch(game.CHALLENGE, 3)
    expect([game.home.atHome, game.home.atBattle, game.home.node.active]).toEqual([true, false, true])
    expect(idleFight()).toEqual({ runs: true, shows: true })
    await game.touch(game.tab(TabIndex.HERO))
    expect(game.pages()).toEqual(['PageCard'])
  })

  test('when the service stays silent: the player hears that he has to wait, and then of the line', async () => {
    const game = await playHome()
    game.service.meddle = command => (command === 'fight_stage_begin' ? new Promise(() => {}) : undefined)
    await game.touch(game.CHALLENGE, 2)
    expect(game.seen()).toContain('网络有点慢，正在加载……')
    await game.until(() => game.seen().includes('一直连不上服务器，请看看网络'), 15) // home stands still until then
  })

  test('and costs nothing, even the last stamina', async () => {
    const game = await playHome()
    const player = (await game.service.players.find(gb.memory.playerId))!
    Object.assign(player.info, { tz_cnt: 1, tili: 5 }) // only the first fight is free
    await game.service.players.store(player)
    gb.memory.refresh(await gb.Protocol.getMyInfo())
    game.broken('Fight/UI/Views/FightView')
    await game.touch(game.CHALLENGE, 3)
    expect([game.home.atHome, gb.memory.tili]).toEqual([true, 5])
    expect((await gb.Protocol.getMyInfo())!.tili).toBe(5)
  })

  test.each<[string, (game: Awaited<ReturnType<typeof playHome>>) => unknown]>([
    ['its button', game => game.touch(game.CHALLENGE, 5)],
    [
      'the map of chapters',
      async game => {
        await game.touch('Middle/PageChallenge/Chapter/Image')
        await game.touch(kv.ui.popup.find('SelectChapter/Content/Buttons/Enter')!, 5)
      },
    ],
  ])('because its answer got lost: the last stamina still brings him into it by %s', async (_, enter) => {
    const game = await playHome()
    await game.alter(({ info }) => void Object.assign(info, { tz_cnt: 1, tili: 5 }))
    const { service } = game
    loseAnswer(service, 'fight_stage_begin', () => {
      service.down = true
      service.cut()
    })
    await game.touch(game.CHALLENGE, 15)
    service.down = false
    await game.run(5)
    expect([game.home.isStarting, gb.memory.tili]).toEqual([false, 0])
    await enter(game)
    expect([game.home.atHome, game.popups()]).toEqual([false, []])
  })

  test('because the line breaks while it loads: the last stamina comes back with the line', async () => {
    const game = await playHome()
    await game.alter(({ info }) => void Object.assign(info, { tz_cnt: 1, tili: 5 }))
    const { service } = game
    game.broken('Fight/UI/Views/FightView')
    await game.touch(game.CHALLENGE, 0.05)
    service.down = true
    service.cut()
    await game.run(90)
    service.down = false
    game.late('Fight/UI/Views/FightView', 0)
    await game.run(3)
    expect(gb.memory.tili).toBe(5)
    await game.touch(game.CHALLENGE, 5)
    expect([game.home.atHome, game.popups()]).toEqual([false, []])
  })

  test('again and again: then the player may open the page anew, for it may be older than its files', async () => {
    const restart = vi.spyOn(host, 'restart').mockReturnValue()
    const game = await playHome()
    game.broken('Fight/UI/Views/FightView')
    for (const popups of [[], ['Dialog']]) {
      await game.touch(game.CHALLENGE, 3)
      expect([game.popups(), restart.mock.calls.length]).toEqual([popups, 0])
    }
    game.tap(scene.find('Canvas/Popup/Dialog')!.get<Dialog>('Dialog')!.btnLayouter.getItemNode(1)!)
    await game.run(0.1)
    expect(restart).toHaveBeenCalledTimes(1)
  })

  test('when nobody would fight: it costs nothing', async () => {
    const game = await playHome()
    const asked = rest(game.service, 'fight_stage_begin')
    gb.memory.heroData.cur_group = 1
    await game.touch(game.CHALLENGE)
    expect(game.seen()).toContain('先请一位英雄上阵吧')
    expect(asked).toEqual([])
  })

  test('when there is no stamina left', async () => {
    const game = await playHome()
    const lack = vi.spyOn(gb.UIHelper, 'popupLack').mockReturnValue()
    gb.memory.tili = 4
    const asked = rest(game.service, 'fight_stage_begin')
    await game.touch(game.CHALLENGE)
    expect([lack.mock.calls.length, asked]).toEqual([1, []])
  })
})

test('an impatient finger starts one fight', async () => {
  const game = await playHome()
  const asked = rest(game.service, 'fight_stage_begin', new Promise(() => {}))
  const { x, y, w, h } = game.at(game.CHALLENGE).worldRect()
  for (let i = 0; i < 5; i++) {
    game.tap({ x: x + w / 2, y: y + h / 2 })
    await game.run(0.1)
  }
  expect(asked).toHaveLength(1)
})

describe('the fight behind the chapter tab', () => {
  test('does not take the place of a chapter that loads', async () => {
    const game = await playHome()
    game.late('Fight/UI/Views/FightView', 1)
    await game.touch(game.CHALLENGE, 0.3)
    void game.home.pageChallenge!.show() // as by a tap on the tab just before
    await game.run(3)
    expect([game.home.atHome, gb.Fight.inst.config.chapter.chapter, kv.custom.showingLoading]).toEqual([
      false,
      1,
      false,
    ])
  })

  test('is not waited for when it can’t load', async () => {
    const game = await playHome({ before: page => page.broken('@bd_huanggai/HuangGai') })
    expect([game.starts, idleFight().runs]).toEqual([1, false])
    await game.touch(game.tab(TabIndex.HERO))
    await game.touch(game.tab(TabIndex.CHALLENGE))
    expect(game.pages()).toEqual(['PageChallenge'])
  })

  test('begins as soon as there are heroes', async () => {
    const game = await playHome()
    await gb.Protocol.setCurGroup(1)
    void gb.Push.startAnew()
    await game.until(() => game.starts === 2 && !kv.custom.showingLoading, 10)
    expect(idleFight().runs).toBe(false)
    await gb.Protocol.addHeroToGroup('02', 1, 0).then(answer => gb.memory.refresh({ hero: answer!.hero_data }))
    await game.touch(game.tab(TabIndex.HERO))
    await game.touch(game.tab(TabIndex.CHALLENGE))
    expect(idleFight()).toEqual({ runs: true, shows: true })
  })

  test('begins when its tab is back, with whoever has been chosen meanwhile', async () => {
    const game = await playHome({ settings: { tester: true } })
    const { home } = game
    home.pageChallenge!.delFight()
    void home.pageChallenge!.checkShowFight()
    void home.pageChallenge!.hide()
    await game.run(1)
    expect(idleFight().runs).toBe(false)
    await gb.Protocol.addHeroToGroup('15', 0, 0).then(answer => gb.memory.refresh({ hero: answer!.hero_data }))
    await home.selectTab(TabIndex.CHALLENGE)
    await game.run(1)
    expect(idleFight()).toEqual({ runs: true, shows: true })
    expect(gb.Fight.inst.players.map(({ arguments: { id } }) => id)).toEqual(['15', '03', '04'])
  })

  test('stands where the tab leaves room, however the screen is turned', async () => {
    const game = await playHome()
    const places = () => gb.Fight.inst.players.map(({ x, z }) => [x, z].map(m => Math.round(10 * m)))
    const before = places()
    game.resize(1200, 800)
    await game.run(0.1)
    const { camera } = gb.Fight.inst.camera
    const anchors = game.home.pageChallenge!.getHeroAnchors()
    for (const [i, { x, z }] of gb.Fight.inst.players.entries()) {
      const seen = camera.toScreen({ x, y: 0, z })
      expect([Math.round(seen.x), Math.round(seen.y)]).toEqual([Math.round(anchors[i]!.x), Math.round(anchors[i]!.y)])
    }
    game.resize(750, 1334)
    await game.run(0.1)
    expect(places()).toEqual(before)
  })
})

test('no tap beside a notch reaches what lies below a page', async () => {
  const game = await playHome()
  game.resize(390, 844, { left: 0, right: 0, top: 47, bottom: 34 })
  for (const name of ['Setting', 'SelectChapter'] as const) await kv.ui.show(kv.ui.popup, `Home/Popup/${name}`, name)
  await game.run(1)
  for (const y of [10, screen.h - 10]) game.tap({ x: 375, y })
  await game.run(1)
  expect(game.popups()).toEqual(['Setting', 'SelectChapter'])
})

test('a player who was sent away finds everything as at first', async () => {
  const game = await playHome()
  Object.assign(game.home, { atBattle: true, atMaze: true })
  void gb.Push.startAnew()
  await game.until(() => game.starts === 2 && !kv.custom.showingLoading, 10)
  expect(game.home).toMatchObject({ atHome: true, atBattle: false, atMaze: false, tabing: false })
  expect([game.pages(), idleFight()]).toEqual([['PageChallenge'], { runs: true, shows: true }])
})

test('the medals of a fight fill the pass level by level, and a newer gain takes over', async () => {
  const game = await playHome({ settings: { tester: true } })
  const pass = gb.memory.tiaozhanJinquan!
  const bar = game.at('Middle/PageChallenge/Left/Jinquan/ProgressBar')
  const reads = () => [bar.find('Circle/Label'), bar.find('Label')].map(node => node!.get(Label)!.text).join(' ')
  const own = reads()
  const needed = gb.Database.tzjq_reward.getNeedMedal(pass.level)
  const gain = (medals: number, level = pass.level) =>
    game.home.pageChallenge!.doAddMedalEffect(pass, {
      ...pass,
      level,
      medal: 3,
      total_medal: pass.total_medal + medals,
    })

  void gain(needed + 3, pass.level + 1)
  const seen = new Set<string>()
  for (let i = 0; i < 180; i++) {
    await game.run(1 / 60)
    seen.add(reads())
  }
  // A frame need not fall on the full bar itself, only right before it.
  const full = [needed - 1, needed].map(medals => `1 ${medals}/${needed}`)
  expect(full.some(read => seen.has(read))).toBe(true)
  expect([...seen].at(-1)).toBe(`2 3/${gb.Database.tzjq_reward.getNeedMedal(1)}`)
  expect(reads()).toBe(own)

  void gain(5)
  await game.run(0.5)
  void gain(0)
  gb.memory.refresh({ tzjq: { ...pass, medal: 7 } })
  await game.run(0.1)
  expect(reads()).toContain('7/')
  await game.run(2)
  expect(reads()).toContain('7/')
})
