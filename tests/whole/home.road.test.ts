// The way of a player, by touches alone: home, formation, a chapter, and back.
import { afterEach, expect, test, vi } from 'vitest'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

test('a chapter won: its rewards are there, and the next chapter is shown', async () => {
  const game = await playHome()
  await game.alter(() => {}) // else guides lead on to what opens with the second chapter
  await game.touch(game.CHALLENGE, 3)
  expect(game.home.atHome).toBe(false)
  const { gold } = gb.memory
  const touched = await game.play(() => game.popups().includes('UnlockNewChapter'))
  expect(touched).toEqual(
    expect.arrayContaining([
      'hero 02',
      'ultimate 03',
      'skill 1',
      'RelicView/Relics',
      'SettleView/Content/Buttons/Claim',
    ]),
  )
  expect([gb.memory.chapter, gb.memory.wave, gb.memory.gold > gold]).toEqual([1, 20, true])

  // what else has opened is told, too
  await game.play(() => !game.popups().length && !gb.EventHub.instance.running)
  await game.run(1)
  expect(game.seen()).toEqual(expect.arrayContaining(['2.竹海迷雾', '最佳 0/20 波', '挑战']))
  expect([gb.Fight.inst.fighting, game.home.atBattle, game.popups()]).toEqual([true, false, []])
  await game.touch(game.tab(TabIndex.HERO))
  expect(game.pages()).toEqual(['PageCard'])
  await game.touch(game.tab(TabIndex.CHALLENGE))
  await game.touch(game.CHALLENGE, 3)
  expect(gb.Fight.inst.config.chapter.chapter).toBe(2)
})

test('a chapter lost, gone on with after a revival, and given up: home counts the waves', async () => {
  const game = await playHome()
  const player = (await game.service.players.find(gb.memory.playerId))!
  player.info.junshi.exp = gb.Database.junshi_level.getLevelExp(2) - 1 // so that he rises however the fight goes
  await game.service.players.store(player)
  await game.touch(game.CHALLENGE, 3)
  const { diamond } = gb.memory
  await game.play(() => gb.memory.diamond < diamond, { idles: true, revives: true })
  const touched = await game.play(() => game.home.atHome, { givesUp: true })
  expect(touched).toEqual(expect.arrayContaining(['pause', 'PauseView/Content/Home', 'Dialog']))
  await game.run(1)
  const { wave } = gb.memory
  expect([wave > 0 && wave < 20, game.popups()]).toEqual([true, ['JunshiUpgradeNotice']])
  expect(game.seen()).toEqual(expect.arrayContaining(['1.桃林古道', `最佳 ${wave}/20 波`]))
})
