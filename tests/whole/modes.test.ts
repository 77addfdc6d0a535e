import { afterEach, describe, expect, test, vi } from 'vitest'
import { scene } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { FightMoWangLogic } from '#fight/modes/demonKing/FightMoWangLogic'
import { HitParam } from '#fight/runtime/combat/hits'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { NetSync } from '#fight/runtime/NetSync'
import type { ArenaOpponentConfig } from '#fight/runtime/types'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { ActivityBrief } from '#shared/player'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

type Game = Awaited<ReturnType<typeof playHome>>

const settle = {
  winner_score_from: 1206,
  winner_score_to: 1230,
  winner_rank_from: 10,
  winner_rank_to: 7,
  loser_score_from: 1248,
  loser_score_to: 1224,
  loser_rank_from: 4,
  loser_rank_to: 6,
}

/** At home, with a service that settles each kind of fight. */
async function playModes(answers: Record<string, unknown> = {}) {
  const game = await playHome()
  const asked: Record<string, any> = {}
  game.service.meddle = (command, ask) => {
    if (!(command in answers)) return undefined
    asked[command] = ask
    return { code: 0, msg: '', data: answers[command] }
  }
  return { ...game, asked }
}

/** As strong as the player, times this. */
function rival(strength: number): ArenaOpponentConfig {
  const heroes = gb.memory.getFightHeroes().map(({ id, skin, attrs }) => {
    const { life, attack } = attrs
    return { id, skin, attrs: { ...attrs, life: life * strength, attack: attack * strength } }
  })
  return { name: '虎牢守门员', avatar: '1', avatarFrame: '1', score: 1248, heroes, rune: {}, souls: [], pets: [] }
}

async function enterArena({ home, until }: Game, opponent: ArenaOpponentConfig): Promise<void> {
  let error: string | null | undefined = null
  void gb.FightLoading.inst.startArena('f7', opponent, heard => {
    error = heard
    void home.enterArena()
  })
  await until(() => error !== null, 10)
  expect(error).toBeUndefined()
}

describe('the arena', () => {
  test.each<[string, number, string[], string[]]>([
    ['won', 0.2, ['擂台得胜', '1230', '(+24)', '8', '(-24)'], ['惜败一招', '炫耀']],
    ['lost', 5, ['惜败一招', '1224', '(-24)', '7', '2'], ['擂台得胜', '炫耀', '1230']],
  ])('is %s, tells it, and leads home', async (_, strength, words, others) => {
    const game = await playModes({ arena_end_fight: { info: {}, rewards: [{ type: 'gold', id: '', cnt: 5 }], settle } })
    await enterArena(game, rival(strength))
    await game.until(() => game.asked['arena_end_fight'], 70)
    await game.run(3)
    expect(game.asked['arena_end_fight']).toMatchObject({ fight_id: 'f7', win: strength < 1 })
    for (const word of words) expect(game.seen()).toContain(word)
    for (const word of others) expect(game.seen()).not.toContain(word)
    expect(scene.find('FightArea')!.children.length).toBeGreaterThan(0) // they stand behind the result
    await leave(game, 'ArenaSettleView/Content/Close/Body/Button')
  })

  test('is won at once where nobody defends', async () => {
    const game = await playModes({ arena_end_fight: { info: {}, rewards: [], settle } })
    await enterArena(game, { ...rival(1), heroes: [] })
    await game.until(() => game.asked['arena_end_fight']?.win, 5)
  })

  test('without an answer it leads home, and nobody stays on the field', async () => {
    const game = await playModes({ arena_end_fight: null })
    await enterArena(game, rival(0.2))
    await game.until(() => game.home.atHome, 90)
    await game.run(1)
    expect([Fight.inst.enemies, NetSync.inst.getEntities()]).toEqual([[], []])
    await goesOn(game)
  })

  test('that is given up is settled as lost', async () => {
    const game = await playModes({ arena_end_fight: { info: {}, rewards: [], settle } })
    await enterArena(game, rival(1))
    await game.run(5)
    void gb.FightLoading.inst.startHomeFight()
    await game.run(2)
    expect(game.asked['arena_end_fight'].win).toBe(false)
    expect([Fight.inst.type, Fight.inst.fighting, scene.find('Canvas/View/ArenaSettleView')]).toEqual([0, true, null])
  })
})

describe('the demon king', () => {
  const settled = { info: {}, last_top: '9007199254740993', rank: 2, next_damage: '9007199254740995', next_rank: 1 }
  /** Until he stands there, and he is the first of them. */
  async function meet(game: Game): Promise<void> {
    const { activityData } = gb.memory
    gb.memory.refresh({ activity: { ...activityData, list: [{ id: 'mwtz', mw: '1' } as ActivityBrief] } })
    expect(await game.home.mowangFightBegin()).toBe(true)
    await game.until(() => Fight.inst.fighting && Fight.inst.type === FightType.mowang, 10)
  }
  const challenge = { mowang_challenge: {}, mowang_settle: { ...settled, damage: '9007199254740994' } }

  test('takes all harm of a minute, to the last point, and leads home', async () => {
    const game = await playModes(challenge)
    let harm = 0n
    const { onEnemyDamage } = FightMoWangLogic.prototype
    vi.spyOn(FightMoWangLogic.prototype, 'onEnemyDamage').mockImplementation(function (this: FightMoWangLogic, dealt) {
      harm += BigInt(-dealt)
      onEnemyDamage.call(this, dealt)
    })
    await meet(game)
    await game.until(() => game.asked['mowang_settle'], 70)
    expect(harm).toBeGreaterThan(0n)
    expect(game.asked['mowang_settle'].damage).toBe(String(harm))
    await game.run(6)
    for (const word of ['9,007,199,254,740,994', '历史最高：9,007,199,254,740,993', '新纪录', '第3名'])
      expect(game.seen()).toContain(word)
    await leave(game, 'MoWangSettleView/Content/Close')
  })

  test('ends when the lord falls', async () => {
    const game = await playModes(challenge)
    await meet(game)
    await game.run(4)
    const { lord } = Fight.inst
    ;(lord as _FighterBase).onDead(null, new HitParam())
    await game.run(1)
    expect(game.asked['mowang_settle']).toBeDefined()
  })
})

test('without heroes no fight begins, and who asked for it hears why', async () => {
  const game = await playModes()
  gb.memory.heroData.groups = [['', '', '', '']]
  const heard = vi.fn()
  void gb.FightLoading.inst.startMoWangFight(heard)
  void gb.FightLoading.inst.startArena('f7', rival(1), heard)
  await game.run(0.1)
  expect(heard.mock.calls).toEqual([['英雄为空'], ['英雄为空']])
})

/** From a result, by its button. */
async function leave(game: Game, button: string): Promise<void> {
  game.tap(`Canvas/View/${button}`)
  await game.run(3)
  expect([Fight.inst.fighting, game.home.atHome]).toEqual([false, true])
  await goesOn(game)
}

/** The idle fight at home and a chapter run as before. */
async function goesOn(game: Game): Promise<void> {
  await game.touch(game.tab(TabIndex.CHALLENGE), 3)
  expect([Fight.inst.type, Fight.inst.fighting]).toEqual([FightType.home, true])
  void game.home.beginChallenge(1)
  await game.until(() => Fight.inst.fighting && Fight.inst.type === FightType.barrier, 10)
  await game.run(5)
  expect(Fight.inst.enemies.length).toBeGreaterThan(0)
}
