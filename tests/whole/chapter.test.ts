import { afterEach, describe, expect, test, vi } from 'vitest'
import { clock, scene, storage } from '#engine'
import { HitParam } from '#fight/runtime/combat/hits'
import { Events, FightEvents } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { NetSync } from '#fight/runtime/NetSync'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { playChapters } from './chapter'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const level = () => Fight.inst.config.chapter.level
const lord = () => Fight.inst.getPlayerByID('01')!
const fell = () => lord().onDead(null, new HitParam())

test('a chapter is won, and its fight is cheap', async () => {
  const game = await playChapters()
  await game.begin()
  const [from, worked] = [kv.main.getClientTime(), process.cpuUsage()]
  await game.fight()
  const { user, system } = process.cpuUsage(worked)
  const minutes = (kv.main.getClientTime() - from) / 60_000
  expect((user + system) / 1e6 / minutes).toBeLessThan(2.4) // s; twice the bench's limit, as other tests share the cores

  const { settled, opened } = game.seen
  expect(settled).toMatchObject({ chapter: 1, wave: 20, new: true })
  expect(settled!.rewards[0]).toEqual({ type: 'gold', id: '', cnt: Math.round(Fight.inst.config.coin) })
  expect(gb.memory).toMatchObject({ wave: 20, tzCnt: 1 })
  for (const view of ['RelicView', 'BonusView', 'DecisionView', 'TurnplateView']) expect(opened).toContain(view)
})

describe('when the lord falls', () => {
  test('the chapter is lost, and the levels before it count', async () => {
    const game = await playChapters()
    await game.begin()
    await game.fight(() => level() === 2 && Fight.inst.enemies.length)
    fell()
    await game.fight()
    expect(game.seen.settled).toMatchObject({ wave: 2, new: true })
    expect(game.seen.opened.slice(-2)).toEqual(['ReviveView', 'SettleView'])
  })

  test('he may rise once, and all others with another star', async () => {
    const game = await playChapters()
    game.seen.revives = true
    await game.begin()
    await game.fight(() => Fight.inst.enemies.length)
    const { attribute } = Fight.inst.getPlayerByID('02')!
    const stars = attribute.level
    fell()
    await game.run(1)
    expect([lord().isAlive(), attribute.level, level()]).toEqual([true, stars + 1, 0])
    await game.fight(() => level() === 1 && Fight.inst.enemies.length)
    fell()
    await game.fight()
    expect(game.seen.opened.filter(view => view === 'ReviveView')).toHaveLength(1)
    expect(game.seen.settled).toMatchObject({ wave: 1 })
  })
})

test('whoever gives up keeps what he has', async () => {
  const game = await playChapters()
  await game.begin()
  await game.fight(() => level() === 1 && Fight.inst.enemies.length)
  Fight.inst.pause()
  void Fight.inst.end()
  await game.run(1)
  expect(game.seen.settled).toMatchObject({ wave: 1 })
  expect(gb.memory.gold).toBeGreaterThan(100)
})

test.each(['the question', 'the answer'])('a connection that loses %s loses no fight', async lost => {
  const game = await playChapters()
  const { service } = game
  await game.begin()
  await game.fight(() => level() === 1 && Fight.inst.enemies.length)
  if (lost === 'the answer')
    service.meddle = command => {
      if (command !== 'fight_stage_end') return
      service.meddle = undefined
      service.cut()
      service.down = true
    }
  else {
    service.down = true
    service.cut()
  }
  void Fight.inst.end()
  await game.run(5)
  expect(game.seen.settled).toBeNull()
  service.down = false
  await game.run(5)
  expect(game.seen.settled).toMatchObject({ wave: 1 })
  const { info } = (await service.players.find(gb.memory.playerId))!
  expect(gb.memory.gold).toBe(info.gold)
})

test('a fight that was left goes on: after the first level, between two late ones, in the last', async () => {
  let game = await playChapters()
  /** The page is closed and opened again. */
  const reopen = async () => {
    const kept = storage.get('tovr')!
    const closed = clock.wall()
    vi.restoreAllMocks()
    game = await playChapters({
      service: game.service,
      before(page) {
        storage.set('tovr', kept)
        return page.hide((closed - clock.wall()) / 1000) // the day goes on
      },
    })
  }
  const state = () => {
    const { config, players } = Fight.inst
    const heroes = players.map(({ arguments: { id }, attribute }) => [id, attribute.level, Math.round(attribute.hp)])
    return { water: config.water, coin: config.coin, relics: config.relics, heroes: heroes.sort() }
  }
  await game.begin()
  const moments: [level: number, is: () => unknown][] = [
    [1, () => level() === 0 && Fight.inst.logic.autoMoving && Fight.inst.logic.levelFinishing],
    [14, () => level() === 13 && Fight.inst.logic.autoMoving && Fight.inst.logic.levelFinishing],
  ]
  for (const [next, isThere] of moments) {
    await game.fight(isThere)
    await game.run(0.2)
    const before = state()
    await reopen()
    expect(gb.memory.backInfo).toEqual({ chapter: 1, level: next })
    await game.goOn()
    expect(state()).toEqual(before)
  }
  await game.fight(() => level() === 19 && Fight.inst.enemies.length)
  await reopen()
  await game.goOn()
  expect(level()).toBe(19)
  await game.fight()
  expect(game.seen.settled).toMatchObject({ wave: 20 })
  expect(game.seen.settled!.rewards[0]).toMatchObject({ type: 'gold', cnt: Math.round(Fight.inst.config.coin) })
})

test('the same draws give the same fight', async () => {
  const record = async () => {
    const game = await playChapters()
    await game.begin()
    const moments: string[] = []
    for (let i = 0; i < 40; i++) {
      await game.fight(() => true)
      await game.run(1)
      const fighters = [...Fight.inst.players, ...Fight.inst.enemies]
      moments.push(fighters.map(f => [f.arguments.id, f.x, f.z, f.attribute.hp].join()).join(' '))
    }
    vi.restoreAllMocks()
    return moments
  }
  expect(await record()).toEqual(await record())
})

/** Timers that fights have set and that have yet to fire; the channel minds its own. */
function countTimers(): () => number {
  const pending = new Map<() => void, () => void>()
  const isOfFight = () => /\/src\/fight\//.test(new Error().stack!) && !/\/net\//.test(new Error().stack!)
  const { main } = kv
  const { scheduleOnce, schedule, unschedule } = main
  vi.spyOn(main, 'scheduleOnce').mockImplementation((fn, seconds) => {
    const fire = () => {
      pending.delete(fn)
      fn()
    }
    if (isOfFight()) pending.set(fn, fire)
    scheduleOnce.call(main, pending.get(fn) ?? fn, seconds)
  })
  vi.spyOn(main, 'schedule').mockImplementation((fn, every) => {
    if (isOfFight()) pending.set(fn, fn)
    schedule.call(main, fn, every)
  })
  vi.spyOn(main, 'unschedule').mockImplementation(fn => {
    unschedule.call(main, pending.get(fn!) ?? fn)
    pending.delete(fn!)
  })
  return () => pending.size
}

test('one fight after another: each finds the field as the first did', async () => {
  const game = await playChapters()
  const timers = countTimers()
  const names = Object.values({ ...FightEvents, ...Events, ...EventId })
  const left = () => ({
    entities: NetSync.inst.getEntities().length,
    fighters: Fight.inst.players.length + Fight.inst.enemies.length,
    shown: scene.find('FightArea')!.children.length,
    listeners: names.reduce((sum, name) => sum + kv.event.getHandlers(name).length, 0),
    timers: timers(),
  })
  const before = left()
  expect(before).toMatchObject({ entities: 0, fighters: 0, shown: 0, timers: 0 })

  const rounds: unknown[] = []
  for (let round = 0; round < 2; round++) {
    await game.idle()
    await game.run(15)
    const { players, enemies } = Fight.inst
    rounds.push([players.map(({ arguments: { id }, x, z }) => [id, x, z]), enemies.length > 0])
    await Fight.inst.end()
    await game.run(1)
    expect(left()).toEqual(before)

    await game.begin()
    await game.fight(() => level() === 1 && Fight.inst.enemies.length)
    rounds.push(Fight.inst.players.map(({ arguments: { id }, preferPos }) => [id, preferPos]))
    fell()
    await game.fight()
    Fight.inst.clear()
    await Promise.all([gb.FightLoading.inst.backToHome(async () => {}), game.run(2)])
    kv.ui.kill(kv.ui.popup, 'Checkin') // the day's calendar greets who comes home
    expect(left()).toEqual(before)
  }
  expect(rounds.slice(2)).toEqual(rounds.slice(0, 2))
})
