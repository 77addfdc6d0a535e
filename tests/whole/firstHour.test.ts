import { afterEach, expect, test, vi } from 'vitest'
import { type FunnelArgs, FunnelStep } from '#app/telemetry/Stat'
import { storage } from '#engine'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { NewbieFlag, NewbieStep } from '#game/constants'
import { gb } from '#game/gb'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

const settings = { tutorial: true, dragon: true }
/** Does what the screen says, and nothing else. */
const obedient = { idles: true }

const has = (flag: NewbieFlag) => !!gb.NewbieHelper.withNewbieFlag(flag)
const inFight = (level: number) => () => {
  const { fighting, type, config } = gb.Fight.inst
  return fighting && type === FightType.barrier && config.chapter.level === level
}
/** The player closes the page, and opens it again. */
function reopen({ service }: Awaited<ReturnType<typeof playHome>>) {
  const kept = storage.get('tovr')!
  return playHome({ service, before: () => storage.set('tovr', kept) })
}
const inSecondFight = () => gb.memory.getChallengedCnt() === 1 && inFight(0)()

test('who does what the screen says learns it all, meets the dragon, and comes to his second fight', async () => {
  const game = await playHome({ settings })
  const begun = game.service.notes.length
  await game.play(inSecondFight, obedient)
  const told = game.service.notes.slice(begun).flatMap(({ what, record }) => (what === 'funnel' ? record : []))
  const steps = [...new Set(told.map(step => FunnelStep[(step as FunnelArgs).step]!))]
  const skill = steps.indexOf('SKILL_TOTURIAL')
  expect(['ENTER_LEVEL_2', 'ENTER_LEVEL_3']).toContain(steps[skill - 1]) // whichever lasts long enough for its lesson
  expect(steps.splice(skill, 3)).toEqual(['SKILL_TOTURIAL', 'SKILL_DRAGGED', 'DO_SKILL'])
  expect(steps).toEqual([
    ...['FIRST_HERO_TOTURIAL', 'FIRST_HERO_IN', 'SECOND_HERO_TOTURIAL', 'SECOND_HERO_DRAGGED', 'SECOND_HERO_IN'],
    ...['LEVEL_UP_TORURIAL', 'LEVEL_UP_DRAGGED', 'DO_LEVEL_UP', 'ULTIMATE_TOTURIAL', 'ULTIMATE_DRAGGED', 'DO_ULTIMATE'],
    ...['MEET_LORD', 'MEET_LORD_TOTURIAL', 'RELIC_SHOW', 'RELIC'],
    ...['ENTER_LEVEL_2', 'RELIC_SHOW_2', 'SELECT_HERO_3'],
    ...[
      'ENTER_LEVEL_3',
      'END_LEVEL_3',
      'ENTER_LEVEL_4',
      'END_LEVEL_4',
      'ENTER_LEVEL_5',
      'FAIL_FIGHT',
      'FIRST_SETTLE_VIEW',
    ],
    ...['JSDJ_GUIDE', 'JSDJ_ENTER', 'JSDJ_OPEN_BOX', 'JSDJ_GET_HYY', 'JSDJ_CLOSED_BOX', 'JSDJ_BACK'],
    ...['TAB_HERO', 'HYY_CARD', 'HYY_CLICK_USE', 'HYY_SEND', 'HG_CARD', 'HG_UPGRADE_BTN', 'HG_DO_UPGRADE'],
    ...['CLOSE_HG_UPGRADE', 'CLOSE_HG_DETAIL', 'TAB_CHALLENGE', 'HOME_CHALLENGE_AGAIN'],
  ])
})

test.each([
  ['loses', { idles: true }],
  ['wins', {}],
])('who rises as he %s his first fight is led on after that news', async (_, mood) => {
  const game = await playHome({ settings: { tutorial: true } })
  const player = (await game.service.players.find(gb.memory.playerId))!
  player.info.junshi.exp = gb.Database.junshi_level.getLevelExp(2) - 1 // so that he rises however the fight goes
  await game.service.players.store(player)
  await game.play(() => gb.memory.getChallengedCnt() > 0, mood)
  expect(gb.memory.level).toBeGreaterThan(1)
  await game.play(() => has(NewbieFlag.CHALLENGE_2), obedient, 100)
  expect([has(NewbieFlag.SEND_HYY), has(NewbieFlag.UP_HUANGGAI)]).toEqual([true, true])
})

test('who closes the page comes back to where he was', async () => {
  let game = await playHome({ settings })
  const isGuided = () => gb.memory.showingNewbieGuide
  const moments: [when: string, () => unknown][] = [
    ['before his first card', isGuided],
    ['in the second level', inFight(1)],
    ['in the third level', inFight(2)],
    ['before his present', () => gb.memory.getNewbieData().step === 10 && isGuided()],
    ['with a new hero', () => has(NewbieFlag.NEWBIE_HERO)],
    ['with the hero in his place', () => has(NewbieFlag.SEND_HYY)],
    ['with a higher level', () => has(NewbieFlag.UP_HUANGGAI)],
  ]
  for (const [when, isSo] of moments) {
    await game.play(isSo, obedient).catch(error => expect.fail(`${when}: ${error.message}`))
    await game.run(0.5)
    game = await reopen(game)
  }
  await game.play(inSecondFight, obedient)
})

test.each([
  ['has found his place', 'hero_add_to_group', 'when the line is back', false],
  ['has found his place', 'hero_add_to_group', 'when he opens the page again', true],
  ['has risen', 'hero_upgrade', 'when the line is back', false],
  ['has risen', 'hero_upgrade', 'when he opens the page again', true],
])('whose hero %s, but the answer to %s got lost, is led on %s', async (_, lost, __, reopens) => {
  let game = await playHome({ settings })
  const { service } = game
  let times = 0
  const breakLine = () => {
    times++
    service.down = reopens // else the line is back at once
    service.cut()
  }
  service.meddle = command => void (command === lost && !times && queueMicrotask(breakLine))
  await game.play(() => times, obedient)
  service.down = false
  if (reopens) game = await reopen(game)
  await game.play(() => has(NewbieFlag.CHALLENGE_2), obedient)
  expect([times, has(NewbieFlag.SEND_HYY), has(NewbieFlag.UP_HUANGGAI)]).toEqual([1, true, true])
})

test('who takes another card than the shown one gets his third hero all the same', async () => {
  const game = await playHome({ settings })
  await game.play(() => inFight(1)() && kv.ui.view.find('RelicView')?.active && gb.memory.showingNewbieGuide, obedient)
  await game.run(0.5) // the cards move apart
  await gb.NewbieHelper.hideNewbie()
  game.tap(kv.ui.view.find('RelicView/Relics')!.children.find(card => card.active)!)
  await game.play(inFight(2), obedient)
  expect([gb.Fight.inst.getPlayerByID('04')?.isAlive(), gb.NewbieHelper.newbieFight()]).toEqual([true, false])
})

test('who flicks cards onto the field, as on a slow phone, reads about the monster while all stand still', async () => {
  const game = await playHome({ settings: { tutorial: true } })
  game.late('Fight/UI/Views/NewMonsterView', 0.5)
  await game.until(() => kv.ui.popup.find('Newbie/MoveHand')?.activeInTree, 60)
  const { x, y } = Fight.inst.view!.getActionGrid(0)!.worldPos
  for (const _ of [1, 2]) {
    game.press(x, y)
    game.move(x, y + 400)
    game.lift()
    await game.run(0.2)
  }
  await game.until(() => kv.ui.view.find('NewMonsterView')?.active, 10)
  await game.run(0.5)
  expect(Fight.inst.isStopped).toBe(true)
})

test('whose finger lies on the card as its hero gets ready for his ultimate fires it, and all go on', async () => {
  const game = await playHome({ settings: { tutorial: true } })
  const { inst: fight } = Fight
  await game.play(() => fight.getPlayerByID('02')?.isAlive() && !fight.isStopped, obedient, 60)
  const { x, y } = fight.view!.getActionGrid(0)!.worldPos
  game.press(x, y)
  await game.run(0.1)
  const { attribute } = fight.getPlayerByID('02')!
  attribute.healEnergy(attribute.maxEnergy)
  await game.until(() => gb.memory.showingNewbieGuide, 1)
  await game.run(0.1)
  game.lift()
  await game.run(1)
  expect([fight.isStopped, attribute.fullEnergy()]).toEqual([false, false])
})

test('what he has learnt without a line reaches the service later', async () => {
  const { service, run } = await playHome({ settings })
  service.down = true
  service.cut()
  gb.NewbieHelper.setNewbieFlag(NewbieFlag.USE_SKILL)
  gb.NewbieHelper.setNewbieStep(NewbieStep.FIGHTEND)
  service.down = false
  const learnt = { step: NewbieStep.FIGHTEND, data: { [NewbieFlag.USE_SKILL]: true } }
  await run(3)
  const { info } = (await service.players.find(gb.memory.playerId))!
  expect([info.newbie, gb.memory.getNewbieData()]).toMatchObject([learnt, learnt])
})

const beside = [40, 375, 700].flatMap(x => [60, 400, 900, 1290].map(y => ({ x, y })))

test.each([
  ['taps beside every guide, and before its words are out', 'clumsy', 0],
  // in the middle of other steps each time
  ['has a line that breaks again and again', 'offline', 0],
  ['loses his line at other moments', 'offline', 18],
  ['loses his line right after the first fight', 'offline', 60],
])('who %s gets there, too', async (_, how, begin) => {
  const game = await playHome({ settings })
  let turns = begin
  const disturb = () => {
    turns++
    if (how === 'offline') {
      game.service.down = turns % 70 < 15
      if (turns % 70 === 0) game.service.cut()
    } else if (gb.memory.showingNewbieGuide && !has(NewbieFlag.UP_HUANGGAI)) game.tap(beside[turns % beside.length]!)
  }
  kv.main.schedule(disturb, 0.1)
  await game.play(() => has(NewbieFlag.CHALLENGE_2), obedient)
})
