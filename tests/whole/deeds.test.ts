// All that spends, grants or uses something up, in one table: whatever happens to the answer, it is done once, and the
// player gets the same as on a good line.
import { afterEach, expect, test, vi } from 'vitest'
import { sealPayload } from '#fight/setup/payload'
import { kv } from '#framework/kv'
import { MazeCellState, MazeCellType } from '#game/constants'
import { gb } from '#game/gb'
import type { SavedFight } from '#shared/fight'
import type { Player } from '../../service/Player'
import { deeds as counted } from '../../service/player/progressCounts'
import { mishaps } from './badLine'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

const NOW = Date.UTC(2026, 0, 1, 12)
const { Jingli, Monster, Relic, Shop, SoulRuins, Spring } = MazeCellType

type Protocol = typeof gb.Protocol
type Change = (how: (player: Player) => unknown) => Promise<void>
/** What is done, and what had to happen before. */
type Deed = [does: (p: Protocol) => Promise<unknown>, before?: (p: Protocol, change: Change) => Promise<unknown>]

const activity = ({ info }: Player, id: string) => info.activity.list.find(each => each.id === id)!
const has =
  (what: (player: Player) => unknown): Deed[1] =>
  (_, change) =>
    change(what)
const inFight: Deed[1] = p => p.stageBegin(1)
/** `s` tells whether the player has chosen the stone already. */
const at =
  (c: MazeCellType, s = MazeCellState.Doing): Deed[1] =>
  async (p, change) => {
    await p.mazeGetDetail()
    await change(({ srv }) => Object.assign(srv.maze!.runs[0]!.map[1]![0]!, { c, s, m: undefined }))
    if (s) await p.mazeSelectCell(1, 0)
  }
const inMaze =
  (run: object): Deed[1] =>
  async (p, change) => {
    await p.mazeGetDetail()
    await change(({ srv }) => Object.assign(srv.maze!.runs[0]!, run))
  }
const seal = () => sealPayload({ heroes: [] })
/** Given up in the first level. */
const lost: SavedFight = {
  heroes: { front: [], back: [], lord: [] },
  coin: 0,
  exp: 0,
  water: 0,
  chapter: { chapter: 1, level: 0 },
  speedUp: { active: false, speed: 1 },
  treasure: { remain: 0, keys: 0, closed: false },
  items: [],
  decision: 0,
  revive: 0,
  task_data: { max_stars: {}, kill_monster: 3, use_hero_skill: 0, use_junshi_skill: 0 },
  six_ears: { times: 0, heroId: '' },
  player: { pets: [] },
}
let id = '' // of what `before` has found or begun
const rival: Deed[1] = async p => {
  await p.arenaEnterMain()
  id = (await p.arenaGetOpponents())!.list[0]!.id
}

const deeds: Partial<Record<keyof Protocol, Deed>> = {
  // heroes
  addHeroToGroup: [p => p.addHeroToGroup('05', 1, 0)],
  setCurGroup: [p => p.setCurGroup(1)],
  setCurSkin: [p => p.setCurSkin('02', 0)],
  upgradeHero: [p => p.upgradeHero('02', false)],
  watchSkinAd: [p => p.watchSkinAd('15', 1)],
  heroGetPassGive: [p => p.heroGetPassGive(), has(({ info }) => info.hero.pass_give.push('15'))],
  tzjqGetSelectionHeroes: [p => p.tzjqGetSelectionHeroes()],

  // the lord
  getLevelRewards: [p => p.getLevelRewards(5, '02')],
  upLevelGet: [p => p.upLevelGet(true), has(({ srv }) => void (srv.levelPaid = 5))],
  setJunshiSkill: [p => p.setJunshiSkill('1')],
  upgradeJunshiSkill: [p => p.upgradeJunshiSkill('1'), has(({ info }) => void (info.junshi.skills[0]!.cnt = 100))],
  upgradeTalent: [p => p.upgradeTalent('1'), has(({ info }) => void (info.junshi.talents[0]!.level = 1))],
  upgradeRune: [p => p.upgradeRune()],
  upStarRune: [p => p.upStarRune('1'), has(({ info }) => void (info.junshi.runes[0]!.level = 1))],
  upgradeSoul: [p => p.upgradeSoul('1')],

  // pets
  petSetToBattle: [p => p.petSetToBattle('a', 1)],
  petUnuse: [p => p.petUnuse('a'), p => p.petSetToBattle('a', 1)],
  petUpgrade: [p => p.petUpgrade('a', false)],
  petDowngrade: [p => p.petDowngrade('a', true)],
  petEvolution: [p => p.petEvolution('a', [{ type: 0, uid: 'b' }])],
  petQuickEvolution: [p => p.petQuickEvolution()],

  // chapters, and what they offer
  stageBegin: [p => p.stageBegin(1)],
  stageEnd: [
    p => p.stageEnd({ ...lost, fight_id: id }, false),
    async p => void (id = (await p.stageBegin(1))!.data!.fight_id!),
  ],
  stageBack: [p => p.stageBack(false), inFight],
  stageCancel: [p => p.stageCancel(), inFight],
  stageSweep: [p => p.stageSweep(1)],
  stageAdGetMulti: [
    p => p.stageAdGetMulti(),
    has(({ srv }) => (srv.doubles['chapter'] = [{ type: 'gold', id: '', cnt: 100 }])),
  ],
  fightDiamondRevive: [p => p.fightDiamondRevive(), inFight],
  brightTujian: [
    p => p.brightTujian('05'),
    has(({ info }) => void (info.tujian.list.find(({ id }) => id === '05')!.state = 0)),
  ],
  getSpinInfo: [p => p.getSpinInfo(), inFight],
  openSpin: [p => p.openSpin(), async p => [await p.stageBegin(1), await p.getSpinInfo()]],
  selelctSpinHero: [
    p => p.selelctSpinHero('02'),
    async (p, change) => [await p.stageBegin(1), await change(({ srv }) => void (srv.fight!.heroCards = 10))],
  ],
  getTreasureInfo: [p => p.getTreasureInfo(), inFight],
  openTreasure: [p => p.openTreasure(3), async p => [await p.stageBegin(1), await p.getTreasureInfo()]],
  adAddTreasureKey: [p => p.adAddTreasureKey(), async p => [await p.stageBegin(1), await p.getTreasureInfo()]],

  // the chest, the book, videos
  guajiGetRewards: [p => p.guajiGetRewards(true)],
  getFastGuajiRewards: [p => p.getFastGuajiRewards(true)],
  getTujianRewards: [p => p.getTujianRewards('01')],
  getAdDoubleRewards: [p => p.getAdDoubleRewards([], 1, 43, {}), p => p.stageSweep(1)],
  useIgnoreAd: [p => p.useIgnoreAd()],
  incAdCnt: [p => p.incAdCnt('ad_revive'), inFight],

  // the shop
  lackAdTili: [p => p.lackAdTili()],
  lackBuyTili: [p => p.lackBuyTili()],
  lackArenaTicket: [p => p.lackArenaTicket(false, '')],
  shopBuy: [p => p.shopBuy('2')],
  shopBuyEgg: [p => p.shopBuyEgg('15', 4)],
  payCreateOrder: [p => p.payCreateOrder('kv_test', '201')],
  payClientNotify: [
    p => p.payClientNotify(id, {}),
    async p => void (id = (await p.payCreateOrder('kv_test', '201'))!.data!.order_id),
  ],
  fuliAdBuy: [p => p.fuliAdBuy('1', '02', '1')],

  // gifts, letters, the player himself
  checkinGetReward: [p => p.checkinGetReward(false, '02')],
  checkinAdGetAgain: [p => p.checkinAdGetAgain(1, '02'), p => p.checkinGetReward(false, '02')],
  getCrlbRewards: [p => p.getCrlbRewards(), has(({ info }) => Object.assign(info.misc.crlb, { et: 1, got: false }))],
  xrcjGetReward: [p => p.xrcjGetReward('1', true)],
  getAchieveReward: [
    p => p.getAchieveReward(id),
    async p => void (id = (await p.getAchieveData())!.list.find(each => each.state === 2)!.id),
  ],
  getShareChapterRewards: [p => p.getShareChapterRewards(1)],
  getShareHeroRewards: [p => p.getShareHeroRewards('02')],
  getSharePetRewards: [p => p.getSharePetRewards('1')],
  friendGetInviteReward: [
    p => p.friendGetInviteReward('1', '02'),
    async (p, change) => [await change(({ info, srv }) => (srv.inviter = info.player_id)), await p.getMyInfo()],
  ],
  updateUserInfo: [p => p.updateUserInfo({ nick: '黄盖', head: '', cache: null })],
  updateAudioSetting: [p => p.updateAudioSetting(), async () => kv.audio.setMusicOn(false)],
  setNickname: [p => p.setNickname('黄盖')],
  setAvatarAndFrame: [p => p.setAvatarAndFrame('2', '1')],
  unlockHeadFrame: [
    p => p.unlockHeadFrame(id),
    async p => void (id = (await p.getHeadsAndFrames())!.frames.find(each => each.ad)!.id),
  ],
  doSubscribe: [p => p.doSubscribe(['idle_full'])],
  doSubscribeRank: [p => p.doSubscribeRank()],
  mailOpenOne: [p => p.mailOpenOne(), has(({ srv }) => (srv.letters = [{ uid: 'a', desc: '你好', rewards: [] }]))],
  mailGetReward: [p => p.mailGetReward(id, '02'), async p => void (id = (await p.mailOpenOne())!.mail.uid)],
  cdkExchange: [p => p.cdkExchange('NIREN666')],

  // the arena
  arenaBeginFight: [p => p.arenaBeginFight(id), rival],
  arenaRevenge: [
    p => p.arenaRevenge(id),
    async (p, change) => {
      await rival(p, change)
      const fight = await p.arenaBeginFight(id)
      await p.arenaEndFight(fight!.fight_id, false, seal())
      id = (await p.arenaGetRecords())!.list[0]!.id
    },
  ],
  arenaEndFight: [
    p => p.arenaEndFight(id, true, seal()),
    async (p, change) => {
      await rival(p, change)
      id = (await p.arenaBeginFight(id))!.fight_id
    },
  ],
  arenaSetAttackForm: [p => p.arenaSetAttackForm('05', 0)],
  arenaSetDefendForm: [p => p.arenaSetDefendForm('05', 0)],
  arenaGetRewards: [p => p.arenaGetRewards(false), has(({ srv }) => (srv.dues = [{ of: 'day', end: 5, rank: 4 }]))],

  // demon king, bounty, warpath
  mowangChallenge: [p => p.mowangChallenge()],
  mowangSettle: [
    p => p.mowangSettle('12345', seal(), id),
    async p => void (id = (await p.mowangChallenge())!.data!.fight_id!),
  ],
  mowangGetPoint: [p => p.mowangGetPoint('')],
  mwjsGetReward: [p => p.mwjsGetReward(), has(({ srv }) => (srv.dues = [{ of: 'king', end: 5, rank: 4, king: '2' }]))],
  sjslBegin: [p => p.sjslBegin()],
  sjslAdRand: [p => p.sjslAdRand()],
  sjslSettle: [p => p.sjslSettle(0.5, id), async p => void (id = (await p.sjslBegin())!.data!.fight_id!)],
  sjslAdGetMulti: [p => p.sjslAdGetMulti(), async p => [await p.sjslBegin(), await p.sjslSettle(0.5, undefined!)]],
  warpathBeginFight: [p => p.warpathBeginFight()],
  warpathEndFight: [
    p => p.warpathEndFight(id, true, seal()),
    async p => void (id = (await p.warpathBeginFight())!.fight_id),
  ],
  warpathSweep: [
    p => p.warpathSweep(),
    async (p, change) => [await p.warpathGetShopData(), await change(({ srv }) => void (srv.warpath!.best = 40))],
  ],
  warpathRefreshShop: [p => p.warpathRefreshShop()],
  warpathShopBuy: [
    p => p.warpathShopBuy(id),
    async p => void (id = (await p.warpathGetShopData())!.list.find(({ unlock }) => unlock)!.id),
  ],

  // the maze
  mazeClickCell: [p => p.mazeClickCell(1, 0), at(Jingli, MazeCellState.NotDo)],
  mazeSelectCell: [p => p.mazeSelectCell(1, 0), at(Shop, MazeCellState.NotDo)],
  mazeEndFight: [
    p => {
      const cell = { row: 1, col: 0 }
      const state = { hpp: 1, mpp: 0, ratio: 1, summon: false, soulStatus: {} }
      const sync_datas = [{ ...cell, ...state, uid: id, id: '02', type: 0 }]
      return p.mazeEndFight({ ...cell, win: true, payload: seal(), sync_datas, pet_status: {} })
    },
    async (p, change) => {
      await at(Monster, MazeCellState.NotDo)!(p, change)
      id = (await p.mazeGetDetail())!.hero_states.find(each => each.id === '02')!.uid
      await p.mazeClickCell(1, 0)
    },
  ],
  mazeUseSpring: [p => p.mazeUseSpring(1, 0), at(Spring)],
  mazeUseSoulRuins: [p => p.mazeUseSoulRuins(1, 0), at(SoulRuins)],
  mazeSelectRelic: [p => p.mazeSelectRelic(1, 0, 1), at(Relic)],
  mazeRefreshRelic: [p => p.mazeRefreshRelic(1, 0), at(Relic)],
  mazeBuyItem: [p => p.mazeBuyItem(1, 0, 1), at(Shop)],
  mazeDropShop: [p => p.mazeDropShop(1, 0), at(Shop)],
  mazeSetFormHero: [p => p.mazeSetFormHero('05', -1), inMaze({ form: ['02'] })],
  mazeBuyJingli: [p => p.mazeBuyJingli(false), inMaze({})],
  mazeDoRevive: [
    p => p.mazeDoRevive(false),
    inMaze({ form: ['02'], states: { '02': { hpp: 0, mpp: 0, soulStatus: {} } } }),
  ],
  mazeOpenBox: [p => p.mazeOpenBox(4), inMaze({ key: 3 })],
  mazeAdGetBoxKey: [
    p => p.mazeAdGetBoxKey(),
    async (p, change) => {
      await inMaze({ key: 3 })!(p, change)
      for (const box of [0, 1, 2]) await p.mazeOpenBox(box)
    },
  ],
  mazeResetBox: [
    p => p.mazeResetBox(),
    async (p, change) => [await inMaze({ key: 3 })!(p, change), await p.mazeOpenBox(0)],
  ],
  mazeNextLevel: [
    p => p.mazeNextLevel(),
    async (p, change) => {
      await p.mazeGetDetail()
      await change(({ srv: { maze } }) => void (maze!.runs[0]!.pos = [maze!.runs[0]!.map.length - 1, 0]))
    },
  ],

  // the challenge pass
  tzjqAdUpLevel: [p => p.tzjqAdUpLevel()],
  tzjqGetReward: [p => p.tzjqGetReward(0, false, '02')],
  tzjqUnlockReward: [p => p.tzjqUnlockReward(0), has(({ info }) => void (info.tzjq.reward_states[0]!.h = 1))],
  tzjqAdUnlockTask: [
    p => p.tzjqAdUnlockTask(id, true),
    has(({ info }) => {
      const [task] = info.tzjq.daily_tasks
      Object.assign(task!, { lock: true, next: false })
      id = task!.uid
    }),
  ],
}

test('the table holds every deed', () => {
  const files = import.meta.glob('../../src/game/protocol/*.ts', { eager: true, query: '?raw', import: 'default' })
  const named = Object.values(files).flatMap(text =>
    [...`${text}`.matchAll(/(\w+) = deed[.\w]*\(/g)].map(([, name]) => name),
  )
  expect(Object.keys(deeds).sort()).toEqual(named.sort())
})

const pet = (uid: string) => ({ uid, id: '1', level: 5, grade: 1, subGrade: 0, pos: -1, red: 0 }) as const

/** Somebody who can do all of it, on a clock that stands still. */
async function play(luck = 0.5) {
  const game = await playHome({ settings: { tester: true, payments: true }, now: () => NOW, random: () => luck })
  const { players } = game.service
  const find = async () => (await players.find(gb.memory.playerId))!
  const change: Change = async how => {
    const player = await find()
    how(player)
    await players.store(player)
  }
  await change(player => {
    const { info, srv } = player
    Object.assign(info, { mgg: 5, tili: 50 })
    info.gj.bt -= 7200
    Object.assign(info.pet, { pets: [pet('a'), pet('b'), pet('c')], food: { 1: 1e6, 2: 1e6, 3: 1e6, 4: 1e6 } })
    Object.assign(activity(player, 'warpath'), { coin: 1e5 })
    srv.done = Object.fromEntries(Object.values(counted).map(what => [what, 50]))
  })
  const settled = async <T>(promise: Promise<T>): Promise<T> => {
    let result: [T] | undefined
    void promise.then(value => (result = [value]))
    await game.until(() => result, 10)
    return result![0]
  }
  return { ...game, find, change, settled }
}

/** For these a video is watched: each brings the next VIP level nearer. */
const watched = new Set(
  `adAddTreasureKey checkinAdGetAgain fuliAdBuy getAdDoubleRewards getTujianRewards guajiGetRewards incAdCnt
  lackAdTili mazeAdGetBoxKey mazeRefreshRelic mowangGetPoint shopBuy sjslAdGetMulti sjslAdRand stageAdGetMulti
  tzjqAdUnlockTask tzjqUnlockReward unlockHeadFrame upLevelGet upgradeTalent watchSkinAd xrcjGetReward`.split(/\s+/),
)

const SPEAKS = new Set(['login', 'reconnect', 'heartbeat'])

test.each(Object.entries(deeds))('%s is done once, and answered as on a good line', async (name, [does, before]) => {
  const game = await play()
  const { service, settled } = game
  /** What the player gets, and what he has then. Home asks for nothing meanwhile. */
  const carryOut = async (mishap?: (typeof mishaps)[keyof typeof mishaps]) => {
    const asked: string[] = []
    service.meddle = sent => {
      if (SPEAKS.has(sent)) return undefined
      if (asked.length && sent !== asked[0]) return { code: 1, msg: '' }
      asked.push(sent)
      if (mishap && asked.length === 1) queueMicrotask(() => mishap(service))
      return undefined
    }
    const answer = await settled(does(gb.Protocol))
    service.meddle = undefined
    const { info, srv } = await game.find()
    return { asked, answer, has: { info, srv: { ...srv, answers: [] } } }
  }

  await settled(before?.(gb.Protocol, game.change) ?? Promise.resolve())
  const player = JSON.stringify(await game.find())
  const told = vi.spyOn(gb.UIHelper, 'showToast')
  const good = await carryOut()
  expect(good.answer).toBeTruthy()
  expect(good.has.info.ad_cnt - JSON.parse(player).info.ad_cnt).toBe(watched.has(name) ? 1 : 0)
  for (const mishap of Object.values(mishaps)) {
    await service.players.store(JSON.parse(player))
    const bad = await carryOut(mishap)
    expect(bad.asked).toEqual([good.asked[0], good.asked[0]])
    expect(bad.has).toEqual(good.has)
    expect(bad.answer).toMatchObject(good.answer as object)
  }
  expect(told.mock.calls.flat()).not.toContain('服务器没有回音，请再试一次')
})

test('on a line that brings no answers nothing is done twice, however much is asked for', async () => {
  const { service, find, run, settled } = await play()
  const { socket } = service
  let isDeaf = false
  vi.spyOn(service, 'socket').mockImplementation(url => {
    const line = socket(url)
    return { ...line, onData: tell => line.onData(data => isDeaf || tell(data)) }
  })
  service.cut()
  await run(1)
  const pay = async (names: string[], wait = 0) => {
    const { diamond } = (await find()).info
    const answers = Promise.all(names.map(name => gb.Protocol.setNickname(name)))
    isDeaf = wait > 0
    await run(wait)
    isDeaf = false
    await settled(answers)
    return diamond - (await find()).info.diamond
  }
  const price = await pay(['黄盖'])
  const names = Array.from({ length: 20 }, (_, i) => `黄盖${i}`)
  expect(await pay(names, 4)).toBe(names.length * price)
})

type Purse = 'gold' | 'diamond' | 'tili' | 'jingshi' | 'xinghun' | 'mw_blood' | 'mgg'
const prices: [keyof typeof deeds, Purse][] = [
  ['upgradeHero', 'gold'],
  ['upgradeJunshiSkill', 'gold'],
  ['petUpgrade', 'gold'],
  ['upgradeRune', 'jingshi'],
  ['upStarRune', 'xinghun'],
  ['upgradeSoul', 'mw_blood'],
  ['stageBegin', 'tili'],
  ['stageSweep', 'tili'],
  ['useIgnoreAd', 'mgg'],
  ['fightDiamondRevive', 'diamond'],
  ['getFastGuajiRewards', 'diamond'],
  ['lackBuyTili', 'diamond'],
  ['lackArenaTicket', 'diamond'],
  ['shopBuyEgg', 'diamond'],
  ['setNickname', 'diamond'],
  ['warpathRefreshShop', 'diamond'],
  ['mazeBuyItem', 'diamond'],
  ['mazeBuyJingli', 'diamond'],
  ['mazeDoRevive', 'diamond'],
  ['tzjqAdUpLevel', 'diamond'],
]
test.each(prices)('%s is paid in %s, and refused with one less than it costs', async (name, purse) => {
  const game = await play()
  const [does, before] = deeds[name]!
  await game.settled(before?.(gb.Protocol, game.change) ?? Promise.resolve())
  const player = await game.find()
  await game.settled(does(gb.Protocol))
  const price = player.info[purse] - (await game.find()).info[purse]
  expect(price).toBeGreaterThan(0)
  await game.service.players.store({ ...player, info: { ...player.info, [purse]: price - 1 } })
  await game.settled(does(gb.Protocol))
  const poor = await game.find()
  expect([poor.info[purse], poor.srv.done]).toEqual([price - 1, player.srv.done])
})

test.each([
  ['upgradeHero', ['heroLevels']],
  ['petUpgrade', ['petLevels']],
  ['shopBuy', ['purchases']],
  ['shopBuyEgg', ['purchases']],
  ['warpathShopBuy', ['purchases']],
  ['mazeBuyItem', ['purchases']],
  ['openSpin', ['boxes']],
  ['guajiGetRewards', ['idleClaims']],
  ['getFastGuajiRewards', ['idleClaims']],
  ['arenaBeginFight', ['entries']],
  ['mowangChallenge', ['entries']],
  ['sjslBegin', ['entries']],
  ['warpathEndFight', ['entries']],
  ['arenaEndFight', ['duels', 'arenaWins']],
  ['mowangSettle', ['duels']],
  ['sjslSettle', ['bounties']],
  ['mazeUseSpring', ['mazeCells']],
] as const)('%s counts for tasks and achievements', async (name, what) => {
  const game = await play()
  const [does, before] = deeds[name]!
  await game.settled(before?.(gb.Protocol, game.change) ?? Promise.resolve())
  const { done } = (await game.find()).srv
  await game.settled(does(gb.Protocol))
  const now = (await game.find()).srv.done
  expect(Object.keys(now).filter(each => now[each] !== done[each])).toEqual(what)
})

test.each([
  ['a chest', 'shopBuy'],
  ['the wheel', 'openSpin'],
  ['a treasure', 'openTreasure'],
  ['a bounty', 'sjslSettle'],
  ['a won duel', 'arenaEndFight'],
] as const)('the gold of %s grows with the player', async (_, name) => {
  const won = async (chapter: number) => {
    const game = await play(0.1)
    await game.change(({ info }) => Object.assign(info, { chapter, wave: 0 }))
    const [does, before] = name === 'shopBuy' ? [(p: Protocol) => p.shopBuy('3')] : deeds[name]!
    await game.settled(before?.(gb.Protocol, game.change) ?? Promise.resolve())
    const { gold } = (await game.find()).info
    await game.settled(does(gb.Protocol))
    return (await game.find()).info.gold - gold
  }
  const early = await won(2)
  expect(early).toBeGreaterThan(0)
  expect(await won(20)).toBeGreaterThan(2 * early)
})
