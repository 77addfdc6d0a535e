import { expect, test } from 'vitest'
import { HitParam } from '#fight/runtime/combat/hits'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { MazeCellType } from '#game/constants'
import { gb } from '#game/gb'
import { playMaze } from './maze'

const guarded = [MazeCellType.Monster, MazeCellType.EliteMonster, MazeCellType.Boss]

/** From 0 to below 1. */
function chanceOf(seed: number) {
  let state = seed
  return () => (state = (state * 48271) % 2147483647) / 2147483647
}

test('ten floors by chance: service, map and fight agree after each step', async () => {
  const random = chanceOf(2)
  const game = await playMaze({ random })
  await game.enter()
  const maze = gb.mazeLogic
  const one = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)]!
  const lose = (after: number) => {
    game.service.meddle = command => {
      if (!command.startsWith('maze_') || command === 'maze_get_detail' || after-- > 0) return undefined
      game.service.meddle = undefined
      queueMicrotask(game.service.cut) // it is done, and the answer gets lost
      return undefined
    }
  }

  while (maze.getLevel() <= 10) {
    await game.endow({ energy: 50, revives: 3 })
    if (!game.open().length) {
      await game.nextFloor()
      continue
    }
    if (random() < 0.25) lose(3 * random())
    if (random() < 0.15)
      await game.exchange(one(maze.getLibHeroes().filter(({ hpp }) => hpp > 0)).id, one([0, 1, 2, 3]))
    await game.scroll(1500 * random())
    const at = one(game.open())
    if (guarded.includes(maze.getCellData(...at).type)) {
      await game.tap(at)
      if (game.popup('MazeRevive')) {
        game.popup('MazeRevive').kill()
        await game.revive()
      } else if (random() < 0.2) {
        game.ultimates()
        await game.run(2 * random())
        if (game.isFighting()) Fight.inst.logic.resetMaze() // the player leaves it
      } else await game.fightOn()
      await game.settled()
    } else await game.use(at, one([0, 1, 2]))
    if (game.popup('MazeKeyBox')) {
      game.popup('MazeKeyBox').kill()
      gb.mazeLogic.setDetailData((await game.answer(gb.Protocol.mazeResetBox()))!.mgtx)
    }
    expect(await game.differences(), `${maze.getLevel()}: ${at}`).toEqual([])
  }
})

test('wounds, energy, souls and pets go on with the heroes, on another day too', async () => {
  const before = await playMaze()
  await before.enter()
  await before.tap([1, 0])
  for (const pet of Fight.inst.playerPets) Object.assign(pet.petStatus, { cding: true, cd: 60_000, cdMax: 60_000 })
  Fight.inst.players[0]!.soulStatus['1'] = { triggered: true }
  await before.fightOn()
  await before.settled()
  const pets = Object.values(gb.mazeLogic.getPetStatus())
  expect(pets).toEqual(pets.map(() => expect.objectContaining({ cding: true })))
  const [hero] = gb.mazeLogic.getFormHeroes()
  expect([pets.length, hero!.soulStatus['1']]).toEqual([3, { triggered: true }])

  const game = await playMaze({ service: before.service })
  await game.enter()
  expect([gb.mazeLogic.getCurPos(), gb.mazeLogic.getFormHeroes()[0]]).toEqual([[1, 0], hero])
  expect(await game.differences()).toEqual([])
  expect(Fight.inst.players[0]!.soulStatus['1']).toEqual({ triggered: true })
  expect(Fight.inst.playerPets.map(pet => pet.petStatus)).toEqual(pets)
})

test('who leaves a fight finds everybody as before', async () => {
  const game = await playMaze()
  await game.enter()
  const souls = () => Fight.inst.players.map(hero => structuredClone(hero.soulStatus))
  const pets = () => Fight.inst.playerPets.map(pet => structuredClone(pet.petStatus))
  const [soulsBefore, petsBefore] = [souls(), pets()]
  for (let i = 0; i < 2; i++) {
    await game.tap([1, 0])
    Fight.inst.players[0]!.soulStatus['1'] = { triggered: true }
    for (const pet of Fight.inst.playerPets) Object.assign(pet.petStatus, { disabled: true })
    Fight.inst.logic.resetMaze()
    await game.settled()
    expect([souls(), pets()]).toEqual([soulsBefore, petsBefore])
    expect(await game.differences()).toEqual([])
  }
  await game.tap([1, 0])
  await game.fightOn()
  await game.settled()
  expect(gb.mazeLogic.getCurPos()).toEqual([1, 0])
})

test('a period that ends during a fight still takes its result, and then asks the player to leave', async () => {
  const game = await playMaze()
  await game.enter()
  const session = gb.mazeLogic.getSessionId()
  await game.tap([1, 0])
  const player = (await game.service.players.find(gb.memory.playerId))!
  player.srv.delta += 3 * 86400
  await game.service.players.store(player)
  gb.memory.refresh(await gb.Protocol.getMyInfo())
  await game.fightOn()
  await game.run(3)
  expect([gb.mazeLogic.getSessionId(), gb.mazeLogic.getCurPos()]).toEqual([session, [1, 0]])
  await game.until(() => game.seen().includes('云海重新聚拢'), 5)
  void kv.custom.mazePanel!.hide()
  await game.run(3)
  expect(game.home.atHome).toBe(true)
  await game.enter()
  expect(gb.mazeLogic.getSessionId()).not.toBe(session)
  expect(await game.differences()).toEqual([])
})

test('however many are born in a fight, it is settled', async () => {
  const game = await playMaze()
  await game.enter()
  await game.tap([1, 0])
  const [parent] = Fight.inst.mazeEnemies
  for (let i = 0; i < 300; i++) gb.mazeApi.createClientModelInfo(parent!, true) // they have fallen by now
  await game.fightOn()
  await game.settled()
  expect(gb.mazeLogic.getCurPos()).toEqual([1, 0])
  expect(await game.differences()).toEqual([])
})

test('who is born in a fight takes the name of nobody who outlived one before the page was opened', async () => {
  const before = await playMaze()
  await before.enter()
  await before.tap([1, 0])
  const { uid } = gb.mazeApi.createClientModelInfo(Fight.inst.mazeEnemies[0]!, true)
  const { map } = (await before.service.players.find(gb.memory.playerId))!.srv.maze!.runs[0]!
  map[1]![0]!.m!.push({ ...map[1]![0]!.m![0]!, uid, summon: true })
  await before.endow({ map })

  const game = await playMaze({ service: before.service })
  await game.enter()
  await game.tap([1, 0])
  expect(Fight.inst.mazeEnemies).toContain(uid)
  expect(gb.mazeApi.createClientModelInfo(uid, true).uid).not.toBe(uid)
})

test('small mushrooms that outlive a fight are no stronger when the player comes back', async () => {
  const game = await playMaze()
  await gb.Protocol.mazeGetDetail() // builds the floor
  const { map } = (await game.service.players.find(gb.memory.playerId))!.srv.maze!.runs[0]!
  for (const monster of map[1]![0]!.m!) monster.id = '11'
  await game.endow({ map })
  await game.enter()
  await game.tap([1, 0])
  const { inst } = Fight
  const fallen = [...inst.enemies.filter(({ arguments: { uid } }) => inst.mazeEnemies.includes(uid!)), ...inst.players]
  for (const fighter of fallen) fighter.onDead(null, new HitParam())
  await game.settled()
  const lives = () =>
    inst.enemies.flatMap(({ arguments: { info }, attribute }) => (info!['summon'] ? attribute.maxHp : []))
  const before = lives()
  void kv.custom.mazePanel!.hide()
  await game.run(3)
  await game.enter()
  expect(lives()).toEqual(before)
  expect(before.length).toBeGreaterThan(0)
})
