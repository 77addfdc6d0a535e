import { afterEach, describe, expect, test, vi } from 'vitest'
import { assets } from '#engine'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { Load } from '#fight/setup/loading/Load'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playChapters } from './chapter'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

type Game = Awaited<ReturnType<typeof playChapters>>
const begun = { chapter: 1, treasure_remain: 0, six_ears: { times: 0 } }

/** What the caller hears, in order. */
function start(): (string | undefined)[] {
  const heard: (string | undefined)[] = []
  gb.FightLoading.inst.startChapter(begun, null, error => void heard.push(error))
  return heard
}

/** As if no fight had needed it yet. */
function forget(path: string): void {
  kv.pool.clear()
  for (const kind of ['prefab', 'frame'] as const) assets.free(kind, path)
}

/** Answers how to mend it. */
type Trouble = (game: Game) => () => void
const broken =
  (path: string, seconds = Number.POSITIVE_INFINITY): Trouble =>
  game => {
    forget(path)
    game.late(path, seconds)
    return () => game.late(path, 0)
  }
const troubles: [string, string, number, Trouble][] = [
  ['a fighter', '加载模型出错', 1, broken('@bd_huanggai/HuangGai')],
  ['the ground', '加载战斗背景出错', 1, broken('Textures/FightBg/1')],
  ['the fight’s screen', '加载战斗界面出错', 1, game => game.lose('FightView')],
  ['anything, for ever', '超时', 61, broken('@bd_xushu/XuShu', 70)],
]
test.each(troubles)('without %s the player stays where he is, and may try again', async (_, text, seconds, cause) => {
  const game = await playChapters()
  const mend = cause(game)
  const toast = vi.spyOn(gb.UIHelper, 'showToast').mockResolvedValue()
  const heard = start()
  await game.run(seconds, seconds > 10 ? 0.25 : undefined)
  expect([heard, Fight.inst.fighting, !!kv.custom.showingLoading]).toEqual([[text], false, false])
  expect(toast).toHaveBeenCalledWith(kv.localization.getText('fight_error'))
  mend()
  await game.run(10) // what comes too late changes nothing
  expect([heard.length, Fight.inst.fighting]).toEqual([1, false])
  const again = start()
  await game.run(2)
  expect([again, Fight.inst.fighting]).toEqual([[undefined], true])
})

test('a fight that begins meanwhile takes the place of the other, who hears of it', async () => {
  const game = await playChapters()
  broken('@bd_xushu/XuShu', 2)(game)
  const idle: (string | undefined)[] = []
  void gb.FightLoading.inst.startHomeFight(null, error => void idle.push(error))
  await game.run(1)
  const chapter = start()
  await game.run(5)
  expect(idle).toEqual([expect.any(String)])
  expect([chapter, Fight.inst.type, Fight.inst.players.length]).toEqual([[undefined], 1, 4])
})

test('a player who leaves the game in the moment in which his fight has loaded is not in it', async () => {
  const game = await playChapters()
  const heard = start()
  const { end } = Load.prototype
  vi.spyOn(Load.prototype, 'end').mockImplementation(function (this: Load, error) {
    const isNow = !this.over
    end.call(this, error)
    if (isNow) gb.FightLoading.inst.callOff()
  })
  await game.run(2)
  expect([heard, Fight.inst.type, Fight.inst.fighting]).toEqual([[expect.any(String)], FightType.home, false])
})

test('the bar only grows, up to its end', async () => {
  const game = await playChapters()
  const progress: number[] = []
  gb.FightLoading.inst.startChapter(begun, share => void progress.push(share))
  await game.run(3)
  expect(progress).toEqual([...progress].sort((a, b) => a - b))
  expect(progress.at(-1)).toBeCloseTo(1)
})

describe('nobody waits for a fight that can’t be', () => {
  test('because nobody fights, or nobody is to be fought', async () => {
    await playChapters()
    gb.memory.tujianData.gj_ids = []
    const done = vi.fn()
    void gb.FightLoading.inst.startHomeFight(null, done)
    gb.memory.heroData.groups = [['', '', '', '']]
    gb.FightLoading.inst.startChapter(begun, null, done)
    void gb.FightLoading.inst.startHomeFight(null, done)
    expect(done.mock.calls).toEqual([['怪物为空'], ['英雄为空'], ['英雄为空']])
  })
  test('or because a monster is in no table', async () => {
    const game = await playChapters()
    gb.memory.tujianData.gj_ids = ['nobody']
    const done = vi.fn()
    void gb.FightLoading.inst.startHomeFight(null, done)
    expect([done.mock.calls, game.errors().length]).toEqual([[[expect.any(String)]], 1])
  })
  test('or for a way home that fails', async () => {
    const game = await playChapters()
    const uncover = vi.spyOn(gb.FightLoading.inst, 'hideCutScene')
    void gb.FightLoading.inst.backToHome(() => Promise.reject(new Error('no home')))
    await game.run(1)
    expect([game.errors().length, uncover.mock.calls.length]).toEqual([1, 1])
  })
})

test('a chapter that still runs is left to the service when another fight begins', async () => {
  const game = await playChapters()
  await game.begin()
  const sent: string[] = []
  game.service.meddle = command => void sent.push(command)
  await game.idle()
  expect([Fight.inst.type, sent.includes('fight_stage_end')]).toEqual([0, false])
  await game.run(1)
  await game.goOn()
  expect(Fight.inst.type).toBe(1)
})
